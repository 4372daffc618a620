/*
 * Runs a match's countdown and a puzzle's stopwatch through the same 15 seconds of play, with a
 * jump of the clock or a hidden client in between, and checks that both count the same time.
 */
import { expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { hide } from '../../clock/testing'
import { MatchClock } from './arena/MatchClock'
import { GameClock } from './sudoku_new/GameClock'

const HOUR = 3_600_000

test.each([
  ['is set back', () => clock.leap(-HOUR), 15],
  ['is set ahead by a day', () => clock.leap(24 * HOUR), 15],
  ['goes on while the client is hidden', () => hide(60_000), 75],
])('a clock that %s: a match is charged what has passed', (_, happens, passed) => {
  const shown: string[] = []
  const match = new MatchClock(
    180,
    (minutes, seconds) => shown.push(`${minutes}:${seconds}`),
    () => shown.push('over'),
  )
  const [labMin, labSecond] = [{ text: '' }, { text: '' }]
  const puzzle = new GameClock({ labMin, labSecond } as never)
  match.run()
  puzzle.begin()
  clock.advance(10_000)
  happens()
  clock.advance(5000)
  // The 10 and 5 seconds around the event make 15, so 165 are left, shown as 02:45. With 60 hidden
  // seconds it is 75, and 01:45.
  const left = 180 - passed
  expect(shown.at(-1)).toBe(`0${Math.floor(left / 60)}:${left % 60}`)
  expect([labMin.text, labSecond.text]).toEqual([`0${Math.floor(passed / 60)}`, '15'])
  match.pause()
  expect([match.used, Math.floor(puzzle.stop() / 1000)]).toEqual([passed, passed])
})
