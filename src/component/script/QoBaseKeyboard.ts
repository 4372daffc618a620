import { EVENT_TYPE } from '../../common/node_events'
import { EventNotice } from '../../core/event/EventNotice'
import { lookupClass } from '../../core/layout/registry'
import { Node } from '../../engine/node'
import type { Pointing } from '../../engine/pointer/pointing'
import { stage } from '../../engine/stage'
import { EDIR } from './QoInputImage'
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
      // Keys beyond the edge could never be tapped.
      view.pos(within(x, stage.width - width), within(y, stage.height - height))
    }
    this.open(serves)
  }

  /** A tap reached the stage, so it was on neither cell nor key. */
  onHide() {
    if (this.fixed) return
    EventNotice.instance().Emit(QoKeyboardEvent.KEYBOARD_HIDE)
    this.open(false)
  }

  /** Takes the keyboard off the stage for good. */
  removeBoard() {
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
    EventNotice.instance().AddOnceNotice(EVENT_TYPE.HIDE_BOARD, this, this.removeBoard)
    stage.on('click', this, this.onHide)
  }

  private open(value: boolean) {
    this.visible = value
    if (this.mView) this.mView.visible = value
  }
}

/** Upper left corner of a keyboard beside a cell with this middle. */
function beside(cell: AnswerCell, { x, y }: { x: number; y: number }, width: number, height: number) {
  switch (Number(cell.arrowDirection)) {
    case EDIR.UP:
      return { x: x - width / 2, y: y + cell.height / 2 }
    case EDIR.DOWN:
      return { x: x - width / 2, y: y - cell.height / 2 - height }
    case EDIR.LEFT:
      return { x: x + cell.width / 2, y: y - height / 2 }
    case EDIR.RIGHT:
      return { x: x - cell.width / 2 - width, y: y - height / 2 }
    default:
      return { x, y }
  }
}

const within = (value: number, most: number) => Math.max(0, Math.min(value, most))
