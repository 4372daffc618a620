/*
 * Checks the lines between two cards, straight or round a corner, by exact numbers. Each end at a
 * card stays 68 short of its middle: from 246 to 402 is 156, less 136 leaves 20.
 */
import { expect, test, vi } from 'vitest'
import { linkPath } from './link_path'

const card = { x: 246, y: 235 }

test.each([
  ['right', { x: 402, y: 235 }, [{ x: 314, y: 235, width: 20, rotation: 0 }]],
  ['left', { x: 89, y: 235 }, [{ x: 178, y: 235, width: 21, rotation: 180 }]],
  ['up', { x: 246, y: 84 }, [{ x: 246, y: 167, width: 15, rotation: -90 }]],
  ['down', { x: 246, y: 538 }, [{ x: 246, y: 303, width: 167, rotation: 90 }]],
])('a card %s of another is linked by one line', (_, other, line) => expect(linkPath(card, other)).toEqual(line))

test.each([
  [
    0,
    [
      { x: 314, y: 235, width: 245, rotation: 0 },
      { x: 559, y: 235, width: 84, rotation: 90 },
    ],
  ],
  [
    0.9,
    [
      { x: 246, y: 303, width: 84, rotation: 90 },
      { x: 246, y: 387, width: 245, rotation: 0 },
    ],
  ],
])('any other is linked round one of two corners, by chance', (chance, lines) => {
  // Fixes the choice of corner: 0 goes along the row first, 0.9 down the column first.
  vi.spyOn(Math, 'random').mockReturnValue(chance)
  expect(linkPath(card, { x: 559, y: 387 })).toEqual(lines)
})
