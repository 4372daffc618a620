import { E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import type { FontClip } from '../../../engine/nodes/font_clip'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import { digitOf, type SudokuBoard } from './board'
import { sudo_default } from './sudo_default'

/** Share of its own size to which a cell shrinks, so that its cage and sum stay in sight. */
const ROOM = 0.8

const grounds = (scene: number, ...names: string[]) => names.map((name) => `new_sudoku/config_${scene}/${name}.png`)

/** Grounds of cages by scene; their colours count from 1. */
const CAGES: Record<number, readonly string[]> = {
  4: grounds(4, 'sd4_pic_change_1', 'sd4_pic_y3', 'sd4_pic_y7', 'sd4_pic_y8', 'sd4_pic_y9'),
  5: grounds(
    5,
    'shudu_pic4_shashouhaung',
    'shudu_pic4_shashoulan',
    'shudu_pic4_shashoufen',
    'shudu_pic4_shashoulv',
    'shudu_pic4_shashouzi',
  ),
  6: grounds(
    6,
    'shudu_pic6_shashoufen',
    'shudu_pic6_shashouhaung',
    'shudu_pic6_shashoulv',
    'shudu_pic6_shashouzi',
    'shudu_pic_shashoulan',
  ),
}

/** The digits of a cage make its sum. */
export class sudo_killer extends sudo_default {
  /** The cells' size on the layout; another puzzle on the same board starts from it, too. */
  // Only declared: a field would be emptied after the base has laid the first puzzle.
  declare private mScale: number | undefined

  constructor(wnd: SudokuBoard, line: number, _bPalaceEqual: boolean, mSudoRank: number) {
    super(wnd, line, line === 6, mSudoRank, E_NEW_SUDOKU_TYPE.SHASHOU)
  }

  protected override applyMyself() {
    this.mScale ??= this.cells[0].scaleX
    this.mWnd.boxAreaImg!.children.forEach((cage, i) => {
      const { area, color, sum } = this.puzzleCells[i]
      const cell = this.cells[i]
      cell.setArea(area)
      cell.scale(this.mScale! * ROOM)
      // Its digit stands aside of the sum, and falls wherever it is let go on the ground.
      const [x, y, width, height] = [cage.x - cell.x, cage.y - cell.y, cage.width, cage.height].map(
        (n) => n / cell.scaleX,
      )
      cell.touchAreas = [{ x: x + cell.pivotX, y: y + cell.pivotY, width, height }]
      cage.childByName<CZinnyImage>('bgSsa')!.skin = (color && CAGES[this.mWnd.zOrder]?.[color - 1]) || ''
      const label = cage.childByName<FontClip>('fontson')!
      label.visible = !!sum
      label.value = sum ?? 0
    })
  }

  protected override myTypeJudge(): boolean {
    const left = new Map<number, number>()
    this.cells.forEach((cell, i) => {
      const area = cell.getArea() ?? 0
      left.set(area, (left.get(area) ?? 0) + (this.puzzleCells[i].sum ?? 0) - digitOf(cell))
    })
    return [...left.values()].every((rest) => rest === 0)
  }
}
