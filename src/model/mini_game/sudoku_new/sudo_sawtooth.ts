/*
 * Colours each cell's ground by its region and stores that region on the cell while a puzzle is
 * laid. The judging reads it back from the cells, so laying has to come first.
 */
import { E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import { onShowTips } from '../../../core/tools/overlays'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { SudokuBoard } from './board'
import { sudo_default } from './sudo_default'

/** No digit stands twice in a region; each region has its own colour. */
export class sudo_sawtooth extends sudo_default {
  constructor(wnd: SudokuBoard, line: number, bPalaceEqual: boolean, mSudoRank: number) {
    super(wnd, line, bPalaceEqual, mSudoRank, E_NEW_SUDOKU_TYPE.JUCHI)
  }

  protected override applyMyself() {
    const grounds = this.mWnd.boxAreaImg!.children as CZinnyImage[]
    grounds.forEach((ground, i) => {
      const { area } = this.puzzleCells[i]
      // The tip doesn't stop the laying: such a cell goes on with an empty skin.
      if (!area) onShowTips('此关卡区配置有问题')
      this.cells[i].setArea(area)
      ground.visible = true
      ground.skin = area ? `new_sudoku/config_1/sd1_pic_change_${area}.png` : ''
    })
  }

  protected override myTypeJudge(): boolean {
    // Cells without a region share the key 0.
    return this.areDifferent((cell) => cell.getArea() ?? 0)
  }
}
