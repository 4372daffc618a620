import { EVENT_TYPE } from '../../common/node_events'
import type { Node } from '../../engine/node'
import { DragObj } from './DragObj'
import type { DropObj } from './DropObj'

/** The board's own settings; read at each drop. */
export interface DragRules {
  changePos: boolean
  bSameScale: boolean
  bDragChange: boolean
}

/** What a reset brings back. */
type Start = Pick<DragObj, 'x' | 'y' | 'alpha' | 'scaleX' | 'scaleY' | 'mIndex'>

/**
 * The rules of a `DragView`: what lies where, and where a piece comes to rest.
 *
 * The board and its two boxes share one space: a piece in a cell has the cell's `x` and `y`.
 */
export class dragViewTool {
  private readonly boxDrag: Node
  private readonly boxDrop: Node
  private readonly mBoxDragData = new WeakMap<Node, Start>()

  constructor(private readonly view: Node & DragRules) {
    const [boxDrag, boxDrop] = [view.childByName('box_drag'), view.childByName('box_drop')]
    if (!boxDrag || !boxDrop) throw new Error('------box_drop或box_drag命名不对----------')
    this.boxDrag = boxDrag
    this.boxDrop = boxDrop
    view.on(EVENT_TYPE.DRAG_START, this, this.onDragStart)
    view.on(EVENT_TYPE.DRAG_END, this, this.onDragEnd)
    for (const piece of this.pieces) {
      if (!(piece instanceof DragObj)) continue
      piece.mCurDrop = this.getDragOnDropObj(piece)
      this.setDragData(piece)
    }
  }

  getBoxDrag(): Node {
    return this.boxDrag
  }

  getBoxDrop(): Node {
    return this.boxDrop
  }

  checkDropOnAllDragIsRight(): boolean {
    return this.cells.every((cell) => this.checkDropOnDragIsRight(cell))
  }

  checkDropOnDragIsRight(cell: DropObj): boolean {
    const piece = this.getDropOnDrag(cell)
    return piece instanceof DragObj && piece.name === cell.rightDragObjName
  }

  checkDropOnAllDrag(): boolean {
    return this.cells.every((cell) => this.getDropOnDrag(cell))
  }

  getDropOnDrag(cell: DropObj | undefined, skip?: Node): DragObj | undefined {
    return cell && this.pieces.find((piece) => piece !== skip && this.liesOn(piece, cell))
  }

  /** All pieces in a cell. */
  getAllOnDrop(cell: DropObj | undefined, skip?: Node): DragObj[] {
    return cell ? this.pieces.filter((piece) => piece !== skip && this.liesOn(piece, cell)) : []
  }

  getDragOnDropObj(piece: Node | undefined): DropObj | undefined {
    if (!piece) return
    const { x, y } = this.view.toStage(piece.x, piece.y)
    return this.cells.find((cell) => cell.isHit(x, y))
  }

  /** The first other piece whose middle lies on this one. */
  getDragOnDrag(piece: Node): DragObj | undefined {
    return this.pieces.find((other) => other !== piece && this.liesOn(other, piece))
  }

  setDragData(piece: DragObj) {
    const { x, y, alpha, scaleX, scaleY, mIndex } = piece
    this.mBoxDragData.set(piece, { x, y, alpha, scaleX, scaleY, mIndex })
  }

  removeDragData(piece: DragObj) {
    this.mBoxDragData.delete(piece)
  }

  resetDrag(piece: DragObj | undefined) {
    if (!piece) return
    piece.init()
    Object.assign(piece, this.mBoxDragData.get(piece))
    if (this.view.bDragChange) piece.mCurDrop = this.getDragOnDropObj(piece)
  }

  resetAllDrag() {
    // From the lowest up, so that each finds those below it in their places.
    const pieces = this.pieces.filter((piece) => this.mBoxDragData.has(piece)).sort((a, b) => a.mIndex - b.mIndex)
    for (const piece of pieces) {
      this.boxDrag.setChildIndex(piece, piece.mIndex)
      this.resetDrag(piece)
    }
  }

  /** A mere picture in their box counts too: it blocks the cell that it lies on. */
  private get pieces(): DragObj[] {
    return this.boxDrag.children as DragObj[]
  }

  private get cells(): DropObj[] {
    return this.boxDrop.children as DropObj[]
  }

  private liesOn(node: Node, place: Node): boolean {
    const { x, y } = this.view.toStage(node.x, node.y)
    return place.isHit(x, y)
  }

  private onDragStart(piece: DragObj) {
    // Above all others.
    piece.parent?.addChild(piece)
    piece.isSelect = true
  }

  private onDragEnd(piece: DragObj) {
    const cell = this.getDragOnDropObj(piece)
    piece.mFrontDrop = piece.mCurDrop
    piece.mCurDrop = cell
    const other = this.getDropOnDrag(cell, piece)
    const free = !other || (this.view.changePos && other instanceof DragObj)
    if (!cell || !free || `${cell.group ?? ''}` !== `${piece.group ?? ''}`) return this.sendBack(piece, other)
    if (other) this.swap(piece, other)
    else {
      piece.pos(cell.x, cell.y)
      piece.scale(cell.scaleX, cell.scaleY)
    }
    this.view.event(EVENT_TYPE.DRAG_SUCCESS, piece, other, cell)
  }

  /** The piece takes the place of the other one, which goes to where the piece came from, or home. */
  private swap(piece: DragObj, other: DragObj) {
    const from = piece.mFrontDrop
    piece.pos(other.x, other.y)
    other.mFrontDrop = other.mCurDrop
    other.mCurDrop = from
    this.moveTo(other, from)
    other.isSelect = !!from
    this.fit(piece)
    this.fit(other)
  }

  private sendBack(piece: DragObj, other: DragObj | undefined) {
    const { bDragChange } = this.view
    const from = piece.mFrontDrop
    this.moveTo(piece, bDragChange ? from : undefined)
    piece.mCurDrop = bDragChange ? this.getDragOnDropObj(piece) : undefined
    piece.isSelect = false
    this.fit(piece)
    this.view.event(EVENT_TYPE.DRAG_FAIL, piece, other, from)
    piece.mFrontDrop = undefined
  }

  /** To a cell, else home. */
  private moveTo(piece: DragObj, cell: DropObj | undefined) {
    const place = cell ?? this.mBoxDragData.get(piece)
    if (place) piece.pos(place.x, place.y)
  }

  /** As large as its cell, or as at home. */
  private fit(piece: DragObj) {
    const place = piece.mCurDrop ?? this.mBoxDragData.get(piece)
    if (place && this.view.bSameScale) piece.scale(place.scaleX, place.scaleY)
  }
}
