import { E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'

/** A cell of a puzzle, with the marks that its kind has. */
export interface PuzzleCell {
  /** The given digit; 0 is open. */
  value: number
  row?: number
  column?: number
  /** Number of its region, cage or necklace; 0 for none. */
  area?: number
  /** Of its cage, from 1 to 5. */
  color?: number
  /** Sum of its cage, told by one cell of it. */
  sum?: number
  /** Where the next bead of its necklace lies, from 1 to 8; 0 for none. */
  link?: number
  /** Signs towards the cell to the right (1, 2) and below (3, 4); 0 for none. */
  arrow?: number
  arrow2?: number
  /** 1: it holds an even digit. */
  parity?: number
}

export interface Puzzle {
  id: string
  /** Cells row by row. */
  sudoNodeAry: readonly PuzzleCell[]
  /** Digits of its pieces, if they aren't 1 to the size. */
  num?: readonly string[]
  /** Size and rank; plain puzzles go without. */
  type?: number
  rank?: number
}

/** A plain puzzle with its solution. */
export interface ClassicPuzzle extends Puzzle {
  rightArr: readonly number[]
}

/** A puzzle as the tournament plays it. */
export interface KingPuzzle extends Puzzle {
  /** Six digits, of which the first three name the bank; a text for plain puzzles, as the server wants it back. */
  uid: number | string
  /** The size; for plain puzzles its number in their bank. */
  type: number
  rank: number
}

/** A record of a bank's file: all texts. */
export type BankRecord = Record<string, string>

/** What stands in a cell's text after its digit. */
const MARKS: Partial<Record<string, readonly (keyof PuzzleCell)[]>> = {
  [E_NEW_SUDOKU_TYPE.JUCHI]: ['area'],
  [E_NEW_SUDOKU_TYPE.SHASHOU]: ['area', 'color', 'sum'],
  [E_NEW_SUDOKU_TYPE.XIANGLIAN]: ['area', 'link'],
  [E_NEW_SUDOKU_TYPE.BUDENGHAO]: ['arrow', 'arrow2'],
  [E_NEW_SUDOKU_TYPE.JIOU]: ['parity'],
}

/** Reads a record of any bank but the plain one. Files have cells for their widest board: the rest is left out. */
export function toPuzzle(bank: string, record: BankRecord): Puzzle & { type: number; rank: number } {
  const size = Number(record.type)
  const marks = MARKS[bank] ?? []
  const sudoNodeAry = Array.from({ length: size ** 2 }, (_, i): PuzzleCell => {
    const [value, ...extras] = (record[i + 1] ?? '').split(',').map((text) => Number(text) || 0)
    const own = marks.map((mark, at) => [mark, extras[at] ?? 0])
    return { row: Math.floor(i / size) + 1, column: (i % size) + 1, value, ...Object.fromEntries(own) }
  })
  const num = record.num ? { num: record.num.split(',') } : {}
  return { id: record.id, type: size, rank: Number(record.rank), ...num, sudoNodeAry }
}

/** Reads a record of the plain bank. */
export function toClassicPuzzle({ id, question, answer }: BankRecord): ClassicPuzzle {
  const digits = (text: string) => text.split(',').map(Number)
  return { id, rightArr: digits(answer), sudoNodeAry: digits(question).map((value) => ({ value })) }
}
