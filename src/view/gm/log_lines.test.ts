/*
 * Checks that a filter holds for lines added before and after it is set, and which limits stepping
 * goes through.
 */
import { beforeEach, expect, test } from 'vitest'
import { LogLines } from './log_lines'

let log: LogLines
beforeEach(() => {
  log = new LogLines()
})

test.each([
  ['', 'info: a(b\nERROR: c\n'],
  ['error', 'ERROR: c\n'],
  ['^info|x', 'info: a(b\n'],
  ['A(', 'info: a(b\n'],
  ['nothing', ''],
])('the filter "%s"', (filter, shown) => {
  log.add('info: a(b\n')
  log.filter = filter
  log.add('ERROR: c\n')
  expect(log.text).toBe(shown)
})

test('the line after the last that is kept begins afresh', () => {
  log.filter = 'b'
  const most: number[] = []
  // Four rounds are needed to see the wrap: after 1000 the limit goes to 500, not back to 100.
  for (let i = 0; i < 4; i++) {
    most.push(log.most)
    for (let j = 0; j < log.most; j++) log.add('a')
    log.add('b')
    expect(log.text).toBe('b')
    log.clear()
    log.stepMost()
  }
  expect(most).toEqual([100, 500, 1000, 500])
})
