import { EVENT_TYPE } from '../../common/node_events'
import { EventNotice } from '../../core/event/EventNotice'
import { lookupClass } from '../../core/layout/registry'
import { pageOf } from '../../core/tools/page_of'
import { Node } from '../../engine/node'
import type { Pointing } from '../../engine/pointer/pointing'
import { stage } from '../../engine/stage'
import { keepFitting } from '../../runtime/keep_fitting'
import type { InputBox } from './InputBox'
import { EDIR, type QoInputImage } from './QoInputImage'
import { type AnswerCell, QoKeyboardEvent } from './QoKeyboardEvent'

type Room = Readonly<Record<'x' | 'y' | 'width' | 'height', number>>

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
  /** The part of its page that it fills, whichever cell asks; without one it opens beside the cell. */
  room: Room | undefined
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
      const { width, height } = view.childByName('keysBox')!
      keepFitting(view, () => {
        if (this.room) return this.fill(this.room, view, width, height)
        const { x, y } = beside(cell, middle, width * view.scaleX, height * view.scaleY)
        view.pos(x, y)
      })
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

  private fill(room: Room, view: Node, width: number, height: number) {
    const { x, y } = this.parent!.toStage(room.x, room.y)
    const end = this.parent!.toStage(room.x + room.width, room.y + room.height)
    const scale = Math.min((end.x - x) / width, (end.y - y) / height)
    view.scale(scale)
    view.pos((x + end.x - width * scale) / 2, (y + end.y - height * scale) / 2)
  }

  private belongsTo({ page, children }: InputBox): boolean {
    return page === this.page && children.some((cell) => `${(cell as QoInputImage).camp}` === `${this.camp}`)
  }

  private open(value: boolean) {
    this.visible = value
    if (this.mView) this.mView.visible = value
  }
}

/** Where it is tried to open for each side that a cell can name. */
const TRIED: Record<number, readonly number[] | undefined> = {
  [EDIR.UP]: [EDIR.UP, EDIR.DOWN, EDIR.LEFT, EDIR.RIGHT],
  [EDIR.DOWN]: [EDIR.DOWN, EDIR.UP, EDIR.LEFT, EDIR.RIGHT],
  [EDIR.LEFT]: [EDIR.LEFT, EDIR.RIGHT, EDIR.UP, EDIR.DOWN],
  [EDIR.RIGHT]: [EDIR.RIGHT, EDIR.LEFT, EDIR.UP, EDIR.DOWN],
}

/**
 * Upper left corner of a keyboard beside a cell with this middle, whole on the stage: keys beyond the edge could never
 * be tapped. Where its own side lacks room it opens on another, so that the child sees what it types.
 */
function beside(cell: AnswerCell, { x, y }: { x: number; y: number }, width: number, height: number) {
  const [right, bottom] = [stage.width - width, stage.height - height]
  const [halfWidth, halfHeight] = [cell.width / 2, cell.height / 2]
  const [across, along] = [within(x - width / 2, right), within(y - height / 2, bottom)]
  const places: Record<number, { x: number; y: number }> = {
    [EDIR.UP]: { x: across, y: y + halfHeight },
    [EDIR.DOWN]: { x: across, y: y - halfHeight - height },
    [EDIR.LEFT]: { x: x + halfWidth, y: along },
    [EDIR.RIGHT]: { x: x - halfWidth - width, y: along },
  }
  const tried = TRIED[Number(cell.arrowDirection)]?.map((side) => places[side]) ?? [{ x, y }]
  const free = tried.find((place) => place.x >= 0 && place.y >= 0 && place.x <= right && place.y <= bottom)
  return free ?? { x: within(tried[0].x, right), y: within(tried[0].y, bottom) }
}

const within = (value: number, most: number) => Math.max(0, Math.min(value, most))
