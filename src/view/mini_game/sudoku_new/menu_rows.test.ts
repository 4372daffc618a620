/*
 * Checks the menu's rules on plain data, without a page: which entry the finger points at, which
 * one has just opened, and which pictures a cell shows. `kinds` turns short texts into the
 * server's list and sends it through `grouped`, so the expected rows are indexes from 0.
 */
import { expect, test } from 'vitest'
import { firstOpened, grouped, menuRows, nextToTry, type Progress } from './menu_rows'

/** A kind's entries by status and stars: "1:3 1:0 0:0"; levels count from 1. */
const kinds = (rows: Record<number, string>) =>
  grouped(
    Object.entries(rows).flatMap(([kind, entries]) =>
      entries.split(' ').map((entry, i): Progress => {
        const [status, bestMark] = entry.split(':').map(Number)
        return { subGameType: Number(kind), status, bestMark, level: i + 1 }
      }),
    ),
  )

// In the first case kind 4 has level 2 left and kind 5 level 1, so the lower level wins: kind 5 is
// row 4, entry 0.
test.each([
  ['the lowest level that has no three stars', { 4: '1:3 1:1', 5: '1:0' }, { row: 4, entry: 0 }],
  ['the upper row of two', { 5: '1:2', 4: '1:2', 9: '1:0' }, { row: 3, entry: 0 }],
  ['never a plain kind', { 1: '1:0', 2: '1:0 0:0' }, undefined],
  ['nothing that is shut', { 4: '1:3 0:0' }, undefined],
])('the finger shows %s', (_, rows, place) => expect(nextToTry(kinds(rows))).toEqual(place))

test('entries that are empty, or have texts for numbers, shut nothing else', () => {
  const entry = { subGameType: '4', status: '0', bestMark: '0', level: '1' }
  const list = [null, entry, { ...entry, status: '1', bestMark: '2' }] as unknown as Progress[]
  // The `null` drops out, so the entry after it fills the first cell. Its status '0' is a truthy
  // text and must still count as shut.
  const [{ imgLock }, { imgLock: open, jiang2 }] = menuRows(grouped(list))[3].listAll.array
  expect([imgLock.visible, open.visible, jiang2.visible]).toEqual([true, false, true])
})

test('the first difficulty that opened is found', () => {
  const before = kinds({ 4: '1:0 0:0', 5: '0:0', 6: '0:0' })
  expect(firstOpened(before, kinds({ 4: '1:3 0:0', 5: '1:0', 6: '1:0' }))).toEqual({ row: 4, entry: 0 })
  expect(firstOpened(before, before)).toBeUndefined()
  expect(firstOpened([], before)).toBeUndefined()
})

test('locks, stars and news', () => {
  // The digits stand for lock, three stars and news. Row 4 has no entries from the server, which
  // reads as shut: 10000.
  const entry = (row: number, i: number) => {
    const { imgLock, jiang1, jiang2, jiang3, imgNew } = menuRows(kinds({ 1: '1:0', 4: '1:2 0:0 1:3' }))[row].listAll
      .array[i]
    return [imgLock, jiang1, jiang2, jiang3, imgNew].map(({ visible }) => Number(visible)).join('')
  }
  expect([entry(0, 0), entry(3, 0), entry(3, 1), entry(3, 2), entry(4, 0)]).toEqual([
    '00000',
    '01101',
    '10000',
    '01110',
    '10000',
  ])
})
