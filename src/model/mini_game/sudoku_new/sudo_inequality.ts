/*
 * Draws the signs between neighbouring cells and checks the digits against them. Both steps read a
 * cell's codes through `signsOf` and look up their meaning in one table, so picture and verdict
 * can't disagree.
 */
import { E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import { CZinnyBox } from '../../../runtime/CZinnyBox'
import { CZinnyImage } from '../../../runtime/CZinnyImage'
import { digitOf, type SudokuBoard } from './board'
import { sudo_default } from './sudo_default'

/** What each sign says: which neighbour it looks at, whether this cell is the greater one, and how ">" is turned. */
const SIGNS: Record<number, { below: boolean; greater: boolean; rotation: number }> = {
  1: { below: false, greater: true, rotation: 0 },
  2: { below: false, greater: false, rotation: 180 },
  3: { below: true, greater: true, rotation: 90 },
  4: { below: true, greater: false, rotation: 270 },
}

/** Signs between cells tell which digit is greater. */
export class sudo_inequality extends sudo_default {
  /**
   * The base constructor already lays the puzzle and so calls `applyMyself`: a field set up in
   * this class would not have its value there yet.
   */
  constructor(wnd: SudokuBoard, line: number, _bPalaceEqual: boolean, mSudoRank: number) {
    super(wnd, line, line === 4, mSudoRank, E_NEW_SUDOKU_TYPE.BUDENGHAO)
    wnd.labMu!.text = '不等号数独'
  }

  protected override applyMyself() {
    // Runs again for each puzzle laid on the same board, so the signs of the one before have to go
    // first.
    const layer = this.mWnd.boxAreaImg!
    layer.removeChildren(true)
    const width = this.cells[0].width
    this.cells.forEach((cell, i) => {
      const signs = this.signsOf(i)
      if (!signs.length) return
      const box = Object.assign(new CZinnyBox(), { width: cell.width, height: cell.height, anchorX: 0.5, anchorY: 0.5 })
      box.pos(cell.x, cell.y)
      for (const { below, rotation } of signs) {
        const sign = Object.assign(new CZinnyImage(), { anchorX: 0.5, anchorY: 0.5, rotation })
        sign.skin = 'new_sudoku/config_share/sd4_pic_jt.png'
        // In the middle of the edge towards the neighbour.
        sign.pos(below ? width / 2 : width, below ? width : width / 2)
        box.addChild(sign)
      }
      layer.addChild(box)
    })
    layer.visible = true
  }

  /**
   * Code 2 with 3 here and 5 to the right holds, as 3 <= 5. Equal digits would pass too, but
   * neighbours share a row or column, where repeats were ruled out before this is asked.
   */
  protected override myTypeJudge(): boolean {
    return this.cells.every((cell, i) =>
      this.signsOf(i).every(({ below, greater }) => {
        // Puzzles must have no sign pointing off the board: from the last column, `i + 1` is the
        // first cell of the next row.
        const next = digitOf(this.cells[i + (below ? this.mLine : 1)])
        return greater ? digitOf(cell) >= next : digitOf(cell) <= next
      }),
    )
  }

  private signsOf(cell: number) {
    const { arrow, arrow2 } = this.puzzleCells[cell]
    // Either field may hold either direction, as the code itself tells it. 0, a missing mark or an
    // unknown code adds no sign.
    return [arrow, arrow2].flatMap((code) => (code && SIGNS[code]) || [])
  }
}
