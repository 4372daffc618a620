/** Kinds of sudoku. The value names the kind's puzzles, its boards and its voices. */
export enum E_NEW_SUDOKU_TYPE {
  THREE = 'three',
  FOUR = 'four',
  FIVE = 'five',
  SIX = 'six',
  NINE = 'nine',
  /** Regions of any shape. */
  JUCHI = 'sawtooth',
  /** Cages that tell their sums. */
  SHASHOU = 'killer',
  /** Strings of beads. */
  XIANGLIAN = 'necklace',
  /** Signs between cells. */
  BUDENGHAO = 'inequality',
  DUIJIAOXIAN = 'diagonal',
  /** Marked cells are even. */
  JIOU = 'oddeven',
  /** The bank of the five plain kinds; no kind itself. */
  OLDSUDO = 'oldSudo',
}

/** Kinds without a rule of their own, one for each size, in the order in which their bank numbers them from 1. */
export const CLASSIC_KINDS: readonly E_NEW_SUDOKU_TYPE[] = [
  E_NEW_SUDOKU_TYPE.THREE,
  E_NEW_SUDOKU_TYPE.FOUR,
  E_NEW_SUDOKU_TYPE.FIVE,
  E_NEW_SUDOKU_TYPE.SIX,
  E_NEW_SUDOKU_TYPE.NINE,
]

export enum E_RANK {
  EASY = 1,
  MID = 2,
  DIFFICULTY = 3,
  EXPERT = 4,
  MASTER = 5,
}

/** Names of the ranks, from 1 on. */
export const RANK_NAMES = ['', '初级', '中级', '高级', '专家', '大师'] as const

/** A kind as the menu shows it; `entries` are its difficulties. */
export interface SudokuKind {
  kind: E_NEW_SUDOKU_TYPE
  name: string
  entries: readonly { rank: E_RANK; size: number }[]
}

const row = (kind: E_NEW_SUDOKU_TYPE, name: string, first: E_RANK, ...sizes: number[]): SudokuKind => ({
  kind,
  name,
  entries: sizes.map((size, i) => ({ rank: first + i, size })),
})

/** All kinds in the menu's order. The server numbers them from 1. */
export const SUDOKU_KINDS: readonly SudokuKind[] = [
  row(E_NEW_SUDOKU_TYPE.THREE, '3x3数独', 1, 3),
  row(E_NEW_SUDOKU_TYPE.FOUR, '四宫数独', 1, 4, 4),
  row(E_NEW_SUDOKU_TYPE.FIVE, '5x5数独', 2, 5, 5),
  row(E_NEW_SUDOKU_TYPE.JUCHI, '锯齿数独', 1, 3, 4, 5, 5),
  row(E_NEW_SUDOKU_TYPE.SHASHOU, '杀手数独', 3, 4, 6, 6),
  row(E_NEW_SUDOKU_TYPE.XIANGLIAN, '项链数独', 2, 5, 6, 6),
  row(E_NEW_SUDOKU_TYPE.BUDENGHAO, '不等号数独', 1, 3, 4, 5, 5),
  row(E_NEW_SUDOKU_TYPE.DUIJIAOXIAN, '对角线数独', 2, 5, 6, 9, 9),
  row(E_NEW_SUDOKU_TYPE.JIOU, '奇偶数独', 1, 3, 4, 4),
  row(E_NEW_SUDOKU_TYPE.SIX, '六宫数独', 2, 6, 6, 6, 6),
  row(E_NEW_SUDOKU_TYPE.NINE, '九宫数独', 2, 9, 9, 9, 9),
]

/** What a kind is called; nothing for what is none. */
export const sudokuName = (kind: string | undefined) => SUDOKU_KINDS.find((one) => one.kind === kind)?.name ?? ''
