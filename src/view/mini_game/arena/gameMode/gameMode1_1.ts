/*
 * Draws how many things there are and gives each a kind and that kind's picture. The kind travels
 * on the piece itself as `cusAttribute`, so `isSorted` can judge from what lies in the cells,
 * without a list of its own.
 */
import type { DragObj } from '../../../../component/script/DragObj'
import type { DropObj } from '../../../../component/script/DropObj'
import { Page } from '../../../../core/layout/page'
import type { Image } from '../../../../engine/nodes/image'
import { kinds } from '../../../../model/mini_game/arena/compare'
import { from } from '../../../../model/mini_game/arena/draw'
import { ITEMPIC, ITEMPIC2 } from '../../../../model/mini_game/arena/levels'
import { sorting as layout } from '../../../../ui/mini_game/arena/gameMode/groups'
import { ask } from './ask'

const [FEWEST, ITEM_MAX] = [5, 10]

/** Things of two kinds, which are sorted onto two boards. */
export class gameMode1_1 extends Page(layout) {
  override readonly ready = 'never'
  private itemCountNum = 0

  override setPageData() {
    this.itemCountNum = from(FEWEST, ITEM_MAX)
    // One picture for each kind: kind 1 takes the first, kind 2 the second, hence `kind - 1`
    // below.
    const skins = [ITEMPIC, ITEMPIC2].map((all) => all[from(0, all.length - 1)])
    const pieces = this.dv.childByName('box_drag')!.children as DragObj[]
    for (const [i, kind] of kinds(this.itemCountNum).entries()) {
      // The layout needs at least `ITEM_MAX` pieces, as the drawn count can reach that.
      Object.assign(pieces[i], { cusAttribute: kind, visible: true })
      pieces[i].childByName<Image>('picture')!.skin = skins[kind - 1]
    }
    const title = '请你将图中物品按种类分成两堆吧。'
    ask(this, { level: 1, index: 1, title }, () => this.isSorted())
  }

  /** All things lie on the boards, and each board has one kind. */
  private isSorted(): boolean {
    const lying = (this.dv.childByName('box_drop')!.children as DropObj[]).map((cell) => this.dv.getDropOnDrag(cell))
    // The first ten cells are one board and the rest the other; empty cells are dropped.
    const boards = [lying.slice(0, ITEM_MAX), lying.slice(ITEM_MAX)].map((board) => board.filter((piece) => !!piece))
    // An empty board has 0 kinds and fails, so piling everything on one board is wrong.
    const isPure = (board: DragObj[]) => new Set(board.map((piece) => piece.cusAttribute)).size === 1
    // Of 7 things, 4 and 3 pass if each board is pure; 4 and 2 don't, as one is still outside.
    return boards[0].length + boards[1].length === this.itemCountNum && boards.every(isPure)
  }
}
