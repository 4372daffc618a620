import { CLASSIC_KINDS, E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import type { SudokuBoard } from './board'
import type { sudo_default } from './sudo_default'
import { sudo_diagonal } from './sudo_diagonal'
import { sudo_inequality } from './sudo_inequality'
import { sudo_killer } from './sudo_killer'
import { sudo_necklace } from './sudo_necklace'
import { sudo_number } from './sudo_number'
import { sudo_oddeven } from './sudo_oddeven'
import { sudo_sawtooth } from './sudo_sawtooth'

const VARIANTS = {
  [E_NEW_SUDOKU_TYPE.BUDENGHAO]: sudo_inequality,
  [E_NEW_SUDOKU_TYPE.DUIJIAOXIAN]: sudo_diagonal,
  [E_NEW_SUDOKU_TYPE.JUCHI]: sudo_sawtooth,
  [E_NEW_SUDOKU_TYPE.SHASHOU]: sudo_killer,
  [E_NEW_SUDOKU_TYPE.XIANGLIAN]: sudo_necklace,
  [E_NEW_SUDOKU_TYPE.JIOU]: sudo_oddeven,
}

/** Plain kinds in whose boxes each digit stands once. */
const BOXED: readonly E_NEW_SUDOKU_TYPE[] = [E_NEW_SUDOKU_TYPE.FOUR, E_NEW_SUDOKU_TYPE.SIX, E_NEW_SUDOKU_TYPE.NINE]

/** Lays a puzzle of a kind, size and rank on its board, and watches over it. */
export function createRules(kind: E_NEW_SUDOKU_TYPE, board: SudokuBoard, size: number, rank: number): sudo_default {
  if (CLASSIC_KINDS.includes(kind)) return new sudo_number(board, size, BOXED.includes(kind), rank, kind)
  return new VARIANTS[kind as keyof typeof VARIANTS](board, size, false, rank)
}
