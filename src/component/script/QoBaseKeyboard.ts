import { EVENT_TYPE } from '../../common/node_events'
import { EventNotice } from '../../core/event/EventNotice'
import { lookupClass } from '../../core/layout/registry'
import { pageOf } from '../../core/tools/page_of'
import { Node } from '../../engine/node'
import type { Pointing } from '../../engine/pointer/pointing'
import { stage } from '../../engine/stage'
import type { InputBox } from './InputBox'
import { EDIR, type QoInputImage } from './QoInputImage'
import { type AnswerCell, QoKeyboardEvent } from './QoKeyboardEvent'

/**
 * Stands in a page's layout for a keyboard. The keyboard itself lies on the stage above all pages, and opens beside
 * the cell that asks for it.
 */
export class QoBaseKeyboard extends Node {
  /** Which layout: `ui/key_board/KeyBoard<pattern>UI`. */
  pattern = 1
  /** Once open, it stays. */
  fixed = false
  /** Serves the cells of the same camp only. */
  camp: number | string | undefined
  private mView: Node | undefined
  private page: Node | undefined

  constructor() {
    super()
    this.anchorX = this.anchorY = 0.5
    this.on('display', this, this.setUp)
  }

  /** A cell was tapped: opens beside it, or closes if the cell belongs to another keyboard. */
  onShow(cell: AnswerCell, middle: { x: number; y: number }) {
    const view = this.mView
    if (!view) return
    const serves = `${cell.camp}` === `${this.camp}`
    if (serves) {
      const keys = view.childByName('keysBox')!
      const [width, height] = [keys.width * view.scaleX, keys.height * view.scaleY]
      const { x, y } = beside(cell, middle, width, height)
      view.pos(x, y)
    }
    this.open(serves)
  }

  /** A tap reached the stage, so it was on neither cell nor key. */
  onHide() {
    if (this.fixed) return
    EventNotice.instance().Emit(QoKeyboardEvent.KEYBOARD_HIDE)
    this.open(false)
  }

  /** Takes the keyboard off the stage for good; a group of cells that leaves takes only its own along. */
  removeBoard(group?: InputBox) {
    if (group && !this.belongsTo(group)) return
    QoKeyboardEvent.instance().offOwner(this)
    EventNotice.instance().RemoveNotice(EVENT_TYPE.HIDE_BOARD, this, this.removeBoard)
    stage.offOwner(this)
    this.mView?.destroy()
    this.mView = undefined
  }

  protected override releaseHeld() {
    this.removeBoard()
    super.releaseHeld()
  }

  private setUp() {
    this.page = pageOf(this)
    if (this.mView) return
    const layout = lookupClass(`ui.key_board.KeyBoard${this.pattern}UI`)
    if (!layout) throw new Error(`键盘样式${this.pattern}不存在`)
    const view = new layout() as Node
    // A finger that misses a key by a little must neither close the keyboard nor tap what lies beneath.
    view.on('click', this, (tap: Pointing) => tap.stop())
    this.mView = stage.addChild(view)
    this.size(view.width, view.height)
    this.open(false)
    this.visible = this.fixed
    const keyboards = QoKeyboardEvent.instance()
    keyboards.on(QoKeyboardEvent.HIDE_KEYBOARDS, this, this.onHide)
    keyboards.on(QoKeyboardEvent.KEYBOARD_SHOW, this, this.onShow)
    EventNotice.instance().AddNotice(EVENT_TYPE.HIDE_BOARD, this, this.removeBoard)
    stage.on('click', this, this.onHide)
  }

  private belongsTo({ page, children }: InputBox): boolean {
    return page === this.page && children.some((cell) => `${(cell as QoInputImage).camp}` === `${this.camp}`)
  }

  private open(value: boolean) {
    this.visible = value
    if (this.mView) this.mView.visible = value
  }
}

/**
 * Upper left corner of a keyboard beside a cell with this middle, whole on the stage: keys beyond the edge could never
 * be tapped. Where its own side lacks room it opens on the other, so that the child sees what it types.
 */
function beside(cell: AnswerCell, { x, y }: { x: number; y: number }, width: number, height: number) {
  const side = Number(cell.arrowDirection)
  const across = { x: within(x - width / 2, stage.width - width), y: within(y - height / 2, stage.height - height) }
  if (side === EDIR.UP || side === EDIR.DOWN)
    return { x: across.x, y: clear(y, cell.height / 2, height, stage.height, side === EDIR.UP) }
  if (side === EDIR.LEFT || side === EDIR.RIGHT)
    return { x: clear(x, cell.width / 2, width, stage.width, side === EDIR.LEFT), y: across.y }
  return { x: within(x, stage.width - width), y: within(y, stage.height - height) }
}

/** Where something of a size begins on one side of a cell; where neither side has room, on the roomier one. */
function clear(middle: number, half: number, size: number, room: number, after: boolean): number {
  const [before, behind] = [middle - half - size, middle + half]
  const fits = after ? behind + size <= room : before >= 0
  const roomier = room - behind > middle - half
  const other = after ? before >= 0 : behind + size <= room
  return within((fits ? after : other ? !after : roomier) ? behind : before, room - size)
}

const within = (value: number, most: number) => Math.max(0, Math.min(value, most))
