/*
 * Checks the text formatting by itself, then the two ways a line can go: to the console, or to a
 * host as a message. `startLogger` chooses by `Velth.nativeInstance`, so a test has to set that
 * first.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import type { Transport } from '../../velth/transport'
import { Velth } from '../../velth/velth'
import { E_OS, marvoly } from '../config/marvoly'
import { formatString, timeStamp } from './format'
import { getLogger, startLogger } from './logger'

const lines: unknown[][] = []

beforeEach(() => {
  clock.stop()
  lines.length = 0
  for (const channel of ['info', 'warn', 'error'] as const) {
    vi.spyOn(console, channel).mockImplementation((...items) => void lines.push([channel, ...items]))
  }
})

// The host and the error switch are shared by the whole program and would otherwise carry over
// into the next test.
afterEach(() => {
  vi.restoreAllMocks()
  Velth.nativeInstance = undefined
  marvoly.LOG_ERROR = true
})

// Only the first {0} is replaced, "$&" stays literal, an eleventh value is ignored, and a mark
// without a value remains.
test.each([
  ['{1} - {0}', ['a', 'b'], 'b - a'],
  ['{0} and {0}', ['x'], 'x and {0}'],
  ['{0}{1}{2}{3}', [1, '$&', { a: 1 }], '1$&{"a":1}{3}'],
  ['{9}{10}', [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10], '9{10}'],
  ['{0}', [], '{0}'],
])('%s with %j reads %s', (text, values, result) => expect(formatString(text, ...values)).toBe(result))

// 3,723,045 ms are 1 h, 2 min, 3 s and 45 ms. The milliseconds are not padded, hence ".45".
test('the time since the start stands before each line', () => {
  expect(timeStamp(3_723_045)).toBe('^^ [01:02:03.45]')
  expect(timeStamp(7)).toBe('^^ [00:00:00.7]')
})

test('without a host the log goes to the console', () => {
  startLogger()
  clock.advance(1000)
  getLogger().sdk('开始{0}', 1)
  getLogger().warn({ token: 'abc' }, 2)
  marvoly.LOG_ERROR = false
  getLogger().error('silent')
  expect(marvoly.ENV_OS).toBe(E_OS.H5)
  expect(lines).toEqual([
    ['info', '启动H5记录器'],
    ['info', '^^ SDK LOG ', '^^ [00:00:01.0]', '开始1'],
    ['warn', '^^ [00:00:01.0]', { token: '***' }, 2],
  ])
})

// Values after a record are left out. An error sends two messages, the second with the call trace,
// which names this test file.
test('a host gets each line as a message', () => {
  const callNative = vi.fn()
  Velth.nativeInstance = { type: 'AndroidNative', callNative } as unknown as Transport
  startLogger()
  const record = { a: 1 }
  getLogger().debug(record, 'dropped')
  getLogger().sdk('开始{0}', 1)
  getLogger().error('broken')
  expect(marvoly.ENV_OS).toBe(E_OS.ANDROID)
  const time = '^^ [00:00:00.0]'
  expect(callNative.mock.calls).toEqual([
    ['action_log', { time, message: record, type: 4 }, undefined, undefined],
    ['action_log', { tag: '^^ SDK LOG ', time, message: '开始1', type: 3 }, undefined, undefined],
    ['action_log', { time, message: 'broken', type: 2 }, undefined, undefined],
    ['action_log', { time, message: expect.stringContaining('logger.test'), type: 2 }, undefined, undefined],
  ])
})
