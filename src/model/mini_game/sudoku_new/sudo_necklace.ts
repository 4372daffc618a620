import { E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { SudokuBoard } from './board'
import { sudo_default } from './sudo_default'

/** How a string is turned towards the next bead, by the link's number from 1. */
const TURNS = [0, 90, 180, 270, 45, 135, 225, 315]

/** No digit stands twice on a necklace. */
export class sudo_necklace extends sudo_default {
  constructor(wnd: SudokuBoard, line: number, bPalaceEqual: boolean, mSudoRank: number) {
    super(wnd, line, bPalaceEqual, mSudoRank, E_NEW_SUDOKU_TYPE.XIANGLIAN)
  }

  protected override applyMyself() {
    const layer = this.mWnd.boxAreaImg!
    layer.removeChildren(true)
    this.puzzleCells.forEach(({ area, link }, i) => {
      const { x, y, width } = this.cells[i]
      this.cells[i].setArea(area)
      if (!link) return
      const rotation = TURNS[link - 1] ?? 0
      const string = Object.assign(new CZinnyImage(), { anchorY: 0.5, sizeGrid: '0,15,0,15', rotation })
      string.skin = `new_sudoku/config_1/x${area}.png`
      string.width = this.reach(link)
      const bead = Object.assign(new CZinnyImage(), { anchorX: 0.5, anchorY: 0.5, zOrder: 1 })
      bead.skin = `new_sudoku/config_1/d${area}.png`
      // As large as the cell, so that it is seen round a digit.
      bead.size(width, width)
      for (const mark of [string, bead]) {
        mark.pos(x, y)
        layer.addChild(mark)
      }
    })
    layer.visible = true
  }

  protected override myTypeJudge(): boolean {
    return this.areDifferent((cell) => cell.getArea() || undefined)
  }

  /** From a bead to the next. */
  private reach(link: number): number {
    const [{ x, y }, right] = this.cells
    if (link === 1 || link === 3) return right.x - x
    const next = this.cells[link > 4 && link <= 8 ? this.mLine + 1 : this.mLine]
    return Math.hypot(next.x - x, next.y - y)
  }
}
