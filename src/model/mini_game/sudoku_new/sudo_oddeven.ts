/*
 * Paints and judges a sudoku in which some cells take only even digits. The base receives the size
 * and kind. Grounds, puzzle cells and board cells are matched by index, so all three must keep one
 * order.
 */
import { E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import { digitOf, type SudokuBoard } from './board'
import { sudo_default } from './sudo_default'

/** Grounds of free and of marked cells, by scene. */
const GROUNDS: Record<number, readonly [free: string, marked: string]> = {
  4: ['new_sudoku/config_4/sd4_pic_y3.png', 'new_sudoku/config_4/sd4_pic_y4.png'],
  5: ['new_sudoku/config_5/shudu_pic4_jioudikaung2.png', 'new_sudoku/config_5/shudu_pic4_jioudikaung1.png'],
  6: ['new_sudoku/config_6/shudu_pic6_jiou.png', 'new_sudoku/config_6/shudu_pic6_jiou1.png'],
}

/** Marked cells hold even digits. It is played on the boards of `sudo_inequality`. */
export class sudo_oddeven extends sudo_default {
  /**
   * The box flag handed in is ignored: size 4 passes true to the base, any other size false.
   */
  constructor(wnd: SudokuBoard, line: number, _bPalaceEqual: boolean, mSudoRank: number) {
    super(wnd, line, line === 4, mSudoRank, E_NEW_SUDOKU_TYPE.JIOU)
    wnd.labMu!.text = '奇偶数独'
  }

  protected override applyMyself() {
    const grounds = this.mWnd.bgBox!.children as CZinnyImage[]
    grounds.forEach((ground, i) => {
      // A scene without an entry in GROUNDS leaves the skin empty.
      ground.skin = GROUNDS[this.mWnd.zOrder]?.[this.puzzleCells[i].parity ? 1 : 0] ?? ''
    })
  }

  protected override myTypeJudge(): boolean {
    // Unmarked cells pass with whatever they hold; a marked 3 fails, as 3 % 2 is 1.
    return this.cells.every((cell, i) => !this.puzzleCells[i].parity || digitOf(cell) % 2 === 0)
  }
}
