/*
 * Checks the way from a puzzle's number and type to its board, scene art and voice, and that
 * puzzles without a board give undefined.
 */
import { expect, test } from 'vitest'
import type { KingPuzzle } from '../puzzle'
import { boardOf, kingSoundUrlArr, kingTimeBoxArr, sceneFor } from './boards'

const puzzle = (uid: number, type: number) => ({ uid, type }) as KingPuzzle

test.each([
  ['a plain one of three', 101001, 1, 2, ['three', 3, 9, 'img2', '3x3/t3']],
  ['an odd-even one, also of the size that the menu lacks', 105001, 5, 3, ['oddeven', 5, 6, 'img7', 'jiou/s5']],
  ['a large one with diagonals', 103062, 9, 1, ['diagonal', 9, 1, 'img2', 'duijiaoxian/s9']],
])('%s has a board, a clock and a voice', (_, uid, type, world, expected) => {
  const { kind, size, scene } = sceneFor(puzzle(uid, type), world)
  const slash = kingTimeBoxArr[scene]?.timgXie.match(/(\w+)\.png$/)?.[1]
  // Voices count from 0 but worlds from 1, so world 2 reads index 1.
  const voice = kingSoundUrlArr[kind][size][world - 1].match(/newsound\/(.+)\.wav$/)?.[1]
  expect([kind, size, scene, slash, voice]).toEqual(expected)
})

// Type 6 of the plain bank lies past its five sizes, so no size is found.
test.each([
  [101001, 6],
  [106001, 5],
  [999001, 3],
])('a puzzle %d of type %d has none', (uid, type) => expect(boardOf(puzzle(uid, type))).toBeUndefined())
