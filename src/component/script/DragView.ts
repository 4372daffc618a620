import type { Node } from '../../engine/node'
import { CZinnyBox } from '../../runtime/CZinnyBox'
import type { DragObj } from './DragObj'
import type { DropObj } from './DropObj'
import { type DragRules, dragViewTool } from './dragViewTool'

/**
 * A board on which pieces are dragged into cells: `DragObj` in its box "box_drag", `DropObj` in its box "box_drop".
 *
 * It raises "dragSuccess" with the piece, the piece that had the cell, and the cell; and "dragFail" with the piece, the
 * piece in its way, and the cell that it came from. Everything has its new place by then. What follows can be asked
 * once the board has been shown; it knows each piece's start from that moment.
 */
export class DragView extends CZinnyBox implements DragRules {
  /** A piece that is dropped on another one swaps places with it; otherwise it goes back. */
  changePos = false
  /** Pieces that swap or go back become as large as their cell, or as at home. In a free cell they always do. */
  bSameScale = false
  /** A piece goes back to the cell that it came from; otherwise home. */
  bDragChange = false
  private tool!: dragViewTool

  constructor() {
    super()
    this.once('display', this, () => (this.tool = new dragViewTool(this)))
  }

  /** Whether each cell, hidden ones too, holds its right piece. */
  getAnwser(): boolean {
    return this.checkDropOnAllDragIsRight()
  }

  checkDropOnAllDragIsRight(): boolean {
    return this.tool.checkDropOnAllDragIsRight()
  }

  /** Whether a cell holds its right piece. */
  checkDropOnDragIsRight(cell: DropObj): boolean {
    return this.tool.checkDropOnDragIsRight(cell)
  }

  /** Whether each cell holds a piece. */
  checkDropOnAllDrag(): boolean {
    return this.tool.checkDropOnAllDrag()
  }

  /** The first piece in a cell, `skip` left aside; with `bOnly` off a list, if there are several. */
  getDropOnDrag(cell: DropObj | undefined, skip?: Node, bOnly?: true): DragObj | undefined
  getDropOnDrag(cell: DropObj | undefined, skip: Node | undefined, bOnly: false): DragObj | DragObj[] | undefined
  getDropOnDrag(cell: DropObj | undefined, skip?: Node, bOnly = true) {
    if (bOnly) return this.tool.getDropOnDrag(cell, skip)
    const all = this.tool.getAllOnDrop(cell, skip)
    return all.length > 1 ? all : all[0]
  }

  /** How many pieces lie in a cell. */
  getDropOnDragCount(cell: DropObj | undefined): number {
    return this.tool.getAllOnDrop(cell).length
  }

  /** The cell under a piece. */
  getDragOnDropObj(piece: DragObj | undefined): DropObj | undefined {
    return this.tool.getDragOnDropObj(piece)
  }

  /** Makes a piece's present state its start: for one that a page adds, or moves for good. */
  setDragData(piece: DragObj) {
    this.tool.setDragData(piece)
  }

  /** Forgets its start. */
  removeDragData(piece: DragObj) {
    this.tool.removeDragData(piece)
  }

  /** Puts a piece back to its start. */
  resetDrag(piece: DragObj | undefined) {
    this.tool.resetDrag(piece)
  }

  /** Puts all pieces back, in their first order. */
  resetAllDrag() {
    this.tool.resetAllDrag()
  }
}
