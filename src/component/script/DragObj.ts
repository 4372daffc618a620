import { EVENT_TYPE } from '../../common/node_events'
import type { Node } from '../../engine/node'
import type { Pointing } from '../../engine/pointer/pointing'
import { sound } from '../../engine/sound/sound'
import { stage } from '../../engine/stage'
import { CZinnyBox } from '../../runtime/CZinnyBox'
import type { DropObj } from './DropObj'

/** So near to the stage's edge a piece falls out of the hand. */
const BOUNDART_OFF = 50

/** A piece of a `DragView`: it follows the finger that takes it, and the board decides where it comes to rest. */
export class DragObj extends CZinnyBox {
  readonly type = 'drag'
  /** It lands only in cells of the same group; 5 and "5" are the same. */
  group: number | string | undefined
  /** Free for the page: a digit, or a kind of thing. */
  cusAttribute: unknown
  cusAttribute1: unknown
  /** For layouts that name its cell; the answer is checked by the cell's `rightDragObjName`. */
  rightDropObjName: string | undefined
  /** Whether it looks selected in the hand and in a cell. */
  canSelect = false
  /** Look of the glow of a piece that has no "bg". */
  filterColor = '#ffff00'
  filterBlur = 6
  /** Played when it is taken. */
  soundPath = ''
  /** The cell in which it lies. */
  mCurDrop: DropObj | undefined
  /** The cell from which it was taken last. */
  mFrontDrop: DropObj | undefined
  /** Its place in the child order before anybody took it. */
  mIndex = 0
  /** Free for the page. */
  hasDrop = false
  private mIsSelect = false
  private mBg: Node | undefined
  /** How it was before it was taken; while it is held only. */
  private before: { x: number; y: number; isSelect: boolean } | undefined
  /** The hand has been away from the stage's edge: a piece that lies there must be movable too. */
  private leftEdge = false

  constructor() {
    super()
    this.anchorX = this.anchorY = 0.5
    this.once('display', this, this.introduce)
    this.on('undisplay', this, this.putBack)
  }

  /** Shows its child "bg", or glows. Does nothing while `canSelect` is off. */
  get isSelect(): boolean {
    return this.mIsSelect
  }
  set isSelect(value: boolean) {
    if (!this.canSelect) return
    this.mIsSelect = value
    const { bg } = this
    if (bg) bg.visible = value
    else this.glow = value ? { color: this.filterColor, blur: this.filterBlur } : undefined
  }

  /** Names another node as its selected look. */
  setBg(bg: Node) {
    this.mBg = bg
  }

  /** Lies in no cell, isn't selected and in nobody's hand. */
  init() {
    this.mCurDrop = this.mFrontDrop = undefined
    this.isSelect = false
    this.release()
  }

  getCurDrop(): DropObj | undefined {
    return this.mCurDrop
  }
  setCurDrop(cell: DropObj | undefined) {
    this.mCurDrop = cell
  }
  getFrontDrop(): DropObj | undefined {
    return this.mFrontDrop
  }
  setFrontDrop(cell: DropObj | undefined) {
    this.mFrontDrop = cell
  }

  /** Its middle on the board. */
  getPos(): { x: number; y: number } {
    return { x: this.x, y: this.y }
  }
  setPos({ x, y }: { x: number; y: number }) {
    this.pos(x, y)
  }

  /** Nobody hears of it any more, and it can't be taken. */
  clearLis() {
    this.offAll()
  }

  private get bg(): Node | undefined {
    return this.mBg ?? this.childByName('bg')
  }

  /** The `DragView`, which knows its pieces and so can't be named here. */
  private get board(): Node | undefined {
    const board = this.parent?.parent
    return board && 'changePos' in board ? board : undefined
  }

  private introduce() {
    this.mIndex = this.parent?.childIndex(this) ?? 0
    this.name ||= `drag${this.mIndex}`
    const { bg } = this
    if (bg) bg.visible = this.mIsSelect
    if (!this.board) throw new Error('父节点的父节点没使用DragView组件')
    this.on('press', this, this.take)
  }

  private take({ x, y }: Pointing) {
    const { board } = this
    if (!board) return
    if (this.soundPath) sound.play(this.soundPath)
    this.before = { x: this.x, y: this.y, isSelect: this.isSelect }
    this.leftEdge = !isAtEdge(x, y)
    this.moveTo(x, y)
    // Not the nodes' events: a page may stop those, and the piece would stick to the finger for ever.
    stage.pointer.on('move', this, this.follow)
    stage.pointer.on('up', this, (isCancelled) => (isCancelled ? this.putBack() : this.letGo()))
    stage.on('leave', this, this.letGo)
    board.event(EVENT_TYPE.DRAG_DOWN, this)
    board.event(EVENT_TYPE.DRAG_START, this)
  }

  private follow(x: number, y: number) {
    this.moveTo(x, y)
    if (!isAtEdge(x, y)) this.leftEdge = true
    else if (this.leftEdge) this.letGo()
  }

  private moveTo(x: number, y: number) {
    const at = this.board?.fromStage(x, y)
    if (at) this.pos(at.x, at.y)
  }

  private letGo() {
    this.release()
    this.board?.event(EVENT_TYPE.DRAG_END, this)
  }

  /** Its page or the finger goes while it is held: nothing was dropped, so it lies where the page believes it to be. */
  private putBack() {
    const { before } = this
    this.release()
    if (before) Object.assign(this, before)
  }

  private release() {
    this.before = undefined
    stage.pointer.offOwner(this)
    stage.off('leave', this, this.letGo)
  }
}

function isAtEdge(x: number, y: number): boolean {
  const { width, height } = stage
  return x < BOUNDART_OFF || y < BOUNDART_OFF || x > width - BOUNDART_OFF || y > height - BOUNDART_OFF
}
