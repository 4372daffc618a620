import { EVENT_TYPE } from '../../common/node_events'
import { EventNotice } from '../../core/event/EventNotice'
import { pageOf } from '../../core/tools/page_of'
import type { Node } from '../../engine/node'
import type { QoInputImage } from './QoInputImage'
import { QoKeyboardEvent } from './QoKeyboardEvent'
import { SelectBox } from './SelectBox'

/** A group of answer cells, of which one takes the keys. Its `answerStr` is the right text of each cell, "1,2". */
export class InputBox extends SelectBox {
  /** Where it stands, or stood until just now. */
  page: Node | undefined

  constructor() {
    super()
    this.on('display', this, this.listen)
    this.on('undisplay', this, this.leave)
  }

  /** Always 1, whatever a layout says. */
  override get selCount(): number {
    return 1
  }
  override set selCount(_) {}

  /** The cell at an index. */
  getFontImage(index: number): QoInputImage {
    return this.childAt(index) as QoInputImage
  }

  /** No cell is selected any more. */
  clearSelect() {
    for (const name of this.getSelAry().splice(0)) this.unselect(name)
  }

  /** Whether every cell shows exactly its text. */
  override judge(): boolean {
    const right = this.answerStr?.split(',') ?? []
    return this.children.every((cell, i) => (cell as QoInputImage).fontClipValue === right[i])
  }

  private listen() {
    this.page = pageOf(this)
    EventNotice.instance().AddNotice(QoKeyboardEvent.KEYBOARD_HIDE, this, this.clearSelect)
  }

  /** The keyboards hang on the stage, not on the page: they must be told that it goes. */
  private leave() {
    EventNotice.instance().RemoveNotice(QoKeyboardEvent.KEYBOARD_HIDE, this, this.clearSelect)
    EventNotice.instance().Emit(EVENT_TYPE.HIDE_BOARD, this)
  }
}
