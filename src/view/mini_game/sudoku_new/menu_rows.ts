import { CLASSIC_KINDS, SUDOKU_KINDS } from '../../../common/playground/sudoku'
import { listOf } from '../../../model/answers'

/** How far the child is with a difficulty, as the server says. */
export interface Progress {
  /** The kind's place in the menu, from 1. */
  subGameType: number
  /** 0 is shut. */
  status: number
  /** Stars, up to 3. */
  bestMark: number
  level: number
}

const art = (name: string) => `new_sudoku/main_page/${name}.png`
/** In the menu's order. */
const KIND_ICONS = ['i3', 'i4', 'i5', 'ijuchi', 'img_17', 'img_27', 'img_0', 'img_10', 'ijiou', 'i6', 'i9'].map(art)
/** By rank, from 1 on. */
const RANK_ICONS = ['', 'img_4', 'img_2', 'img_28', 'img_1', 'img_7'].map(art)

/** The server's list by kind. The entries of a kind are in the menu's order; numbers may come as texts. */
export const grouped = (list: readonly Progress[]): Progress[][] =>
  SUDOKU_KINDS.map((_, row) => listOf(list).filter(({ subGameType }) => Number(subGameType) === row + 1))

export const isShut = (entry: Progress | undefined) => !Number(entry?.status)
const isVariant = (row: number) => !CLASSIC_KINDS.includes(SUDOKU_KINDS[row].kind)

/** What the list shows. */
export const menuRows = (progress: readonly (readonly Progress[])[]) =>
  SUDOKU_KINDS.map(({ name, entries }, row) => ({
    imgTypeIcon: KIND_ICONS[row],
    labName: name,
    listAll: { array: entries.map(({ rank }, i) => entryRow(rank, progress[row][i], isVariant(row))) },
  }))

function entryRow(rank: number, entry: Progress | undefined, isNewKind: boolean) {
  const shut = isShut(entry)
  const stars = entry?.bestMark ?? 0
  return {
    imgLittleIcon: RANK_ICONS[rank],
    imgLock: { visible: shut, rotation: 0, alpha: 1, scaleX: 1, scaleY: 1 },
    imgMask: { visible: shut, alpha: 1 },
    jiang1: { visible: stars >= 1 },
    jiang2: { visible: stars >= 2 },
    jiang3: { visible: stars >= 3 },
    imgNew: { visible: isNewKind && !shut && stars < 3 },
  }
}

/** What to try next among the kinds with marks: the lowest open level without all stars, the upper left one of several. */
export function nextToTry(progress: readonly (readonly Progress[])[]): Place | undefined {
  let found: Place | undefined
  let lowest = Number.POSITIVE_INFINITY
  progress.forEach((entries, row) => {
    if (!isVariant(row)) return
    // Within a row the last one counts.
    entries.forEach((one, entry) => {
      const isBetter = one.level < lowest || (one.level === lowest && found?.row === row)
      if (isShut(one) || one.bestMark >= 3 || !isBetter) return
      found = { row, entry }
      lowest = one.level
    })
  })
  return found
}

/** The first difficulty that has opened meanwhile. */
export function firstOpened(before: readonly (readonly Progress[])[], now: readonly (readonly Progress[])[]) {
  for (const [row, entries] of now.entries())
    for (const [entry, one] of entries.entries()) {
      const old = before[row]?.[entry]
      if (old && isShut(old) && !isShut(one)) return { row, entry }
    }
}

export interface Place {
  row: number
  entry: number
}
