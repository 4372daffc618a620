/*
 * Adds the diagonals to the common rules, which ask for them only once the board is full and right
 * otherwise.
 */
import { E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import type { SudokuBoard } from './board'
import { sudo_default } from './sudo_default'

/** No digit stands twice on a diagonal. The board itself shows them. */
export class sudo_diagonal extends sudo_default {
  /**
   * Boxes count for sizes 6 and 9, not for 5.
   */
  constructor(wnd: SudokuBoard, line: number, bPalaceEqual: boolean, mSudoRank: number) {
    super(wnd, line, bPalaceEqual || line > 5, mSudoRank, E_NEW_SUDOKU_TYPE.DUIJIAOXIAN)
  }

  /**
   * Size 5 takes cells 0, 6, 12, 18, 24, then 4, 8, 12, 16, 20; two passes let the middle cell
   * count in both.
   */
  protected override myTypeJudge(): boolean {
    const { mLine } = this
    return (
      this.areDifferent((_, i) => (i % (mLine + 1) === 0 ? 1 : undefined)) &&
      this.areDifferent((_, i) => (Math.floor(i / mLine) + (i % mLine) === mLine - 1 ? 1 : undefined))
    )
  }
}
