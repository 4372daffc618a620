/*
 * Checks `gapOf` against a table of strips: a row gives card widths, window, usual gap and resting
 * card, then the gap that must come out.
 */
import { expect, test } from 'vitest'
import { gapOf } from './strip_gap'

/** Cards in units of the strip: narrow and wide ones, on wide stages and on pads. */
const [n, w, N, W] = [360, 720, 550, 1096]
const newcomer = [n, w, n, n, w, w]

// In the first row the usual gap of 88 lets the fourth card end at 2152, hiding only 19 beyond
// 2133; with 108 it ends at 2232 and hides 99.
test.each([
  ['a new child on a long phone: the fourth card would end at the edge', newcomer, 2133, 88, 0, 108],
  ['on a small phone', newcomer, 1600, 88, 0, 88],
  ['on a PC, where it is cut anyway', newcomer, 1920, 88, 0, 84],
  ['on a pad: the third card would show nothing but its edge', [N, W, N, N, W, W], 2048, 104, 0, 80],
  ['two lessons that just fit get some air', [w, w], 1600, 88, 0, 64],
  ['two lessons with room to spare', [w, w], 1920, 88, 0, 88],
  ['three lessons, of which two would just fit', [w, w, w], 1600, 88, 0, 124],
  ['a lesson in the middle, its neighbours cut', [w, w, w, w], 1920, 88, 2, 88],
  ['a lesson in the middle with a narrow one beside it', [w, w, w, n, w], 1600, 88, 2, 124],
  ['one card', [w], 1920, 88, 0, 88],
])('%s', (_, widths, window, usual, centre, gap) => {
  expect(gapOf(widths, window, usual, centre)).toBe(gap)
})
