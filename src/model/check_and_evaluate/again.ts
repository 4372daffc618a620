import { EVENT_CLOSE_CONFIRM, EVENT_DOWN_CONFIRM } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { openPage } from '../open_page'

const YES = 2

/**
 * Asks whether an evaluation shall be done again, which takes its old report away. The answer goes to all who listen:
 * only whoever has asked acts on it, and on the evaluation that it asked about, wherever that stands by now.
 */
export class Again {
  private asked: number | undefined

  /** Pages that lie over another one ask for answers of their own. */
  constructor(
    private readonly start: (id: number) => void,
    private readonly isOnTop = false,
  ) {}

  async ask(id: number) {
    this.asked = id
    EventNotice.instance().AddOnceNotice(this.event, this, this.answered)
    if (!(await openPage('confirm_window', this.isOnTop ? 2 : 1))) this.forget()
  }

  /** The page closes: whatever the answer, it is too late. */
  forget() {
    this.asked = undefined
    EventNotice.instance().RemoveNotice(this.event, this, this.answered)
  }

  private get event() {
    return this.isOnTop ? EVENT_DOWN_CONFIRM : EVENT_CLOSE_CONFIRM
  }

  private answered(answer: number) {
    const { asked } = this
    this.asked = undefined
    if (asked !== undefined && answer === YES) this.start(asked)
  }
}
