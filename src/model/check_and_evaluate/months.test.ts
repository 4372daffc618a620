/*
 * Checks with one mixed list how byMonth groups and sorts evaluations.
 */
import { expect, test } from 'vitest'
import { byMonth } from './months'

test('the newest month comes first, and what has none last, under no heading', () => {
  // Each id is a position in this list, so '0,3' also shows that a month keeps the order of its
  // input.
  const items = ['2025-12', 'soon', '2026-01', '2025-12', undefined].map((time, id) => ({ id, time }))
  const seen = byMonth(items).map(({ year, month, items }) => [year, month, items.map(({ id }) => id).join()])
  expect(seen).toEqual([
    ['2026', '01', '2'],
    ['2025', '12', '0,3'],
    ['', '', '1,4'],
  ])
})
