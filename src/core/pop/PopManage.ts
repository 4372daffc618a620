import { clock } from '../../clock/clock'
import { E_NEW_EVENT, EVENT_CHILD_LEFT } from '../../common/events'
import type { POP_PRIORITY } from '../../common/pop_ups'
import { terrok } from '../../terrok/terrok'
import { EventNotice } from '../event/EventNotice'
import { debug } from '../tools/log'

interface PopUp {
  /** Event that has whoever listens open it. */
  notice: string
  priority: POP_PRIORITY
  page: number
  params: unknown
}

/** So long the home stands alone before something pops up. */
const FIRST_DELAY = 500

/**
 * Several things may want to greet the child on the home page. They come one at a time, the most important first, each
 * when the one before has raised "popwin_close" and nothing lies over the home.
 */
export class PopManage {
  private static one: PopManage | undefined

  destroyed = false
  /** The next one stands last. */
  private readonly mPopList: PopUp[] = []
  /** The home page stands. */
  private isReady = false
  private isStopped = false
  /** Nothing is popping up: the next one begins after a delay. */
  private isFirst = true
  private isDelayPop = false

  private constructor() {
    EventNotice.instance().AddNotice(E_NEW_EVENT.EVENT_POP_CLOSE, this, this.popEnd)
    EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, this, this.childLeft)
  }

  static instance(): PopManage {
    return (PopManage.one ??= new PopManage())
  }

  /** Forgets the queue; the next `instance()` is a new one. */
  static destroy() {
    const { one } = PopManage
    PopManage.one = undefined
    if (!one) return
    one.reset()
    one.destroyed = true
  }

  /** Queues a pop-up, unless its notice waits already. `params` is the notice's data. */
  push(notice: string, priority: POP_PRIORITY, page = 1, params?: unknown) {
    if (this.mPopList.some((pop) => pop.notice === notice)) return
    this.mPopList.push({ notice, priority, page, params })
    this.mPopList.sort((a, b) => b.priority - a.priority)
    debug(`PopManage ${this.mPopList.map((pop) => pop.notice)}`)
    if (this.isReady) this.begin()
  }

  /** Nothing pops up over this home: it would cover what the family must do first. */
  stop() {
    this.isStopped = true
  }

  /** The home page stands, and the host's own pop-ups are done. */
  ready() {
    if (this.isStopped) return
    this.isReady = true
    if (this.mPopList.length) this.begin()
  }

  /** The home page is seen again: what kept still while it was covered has its turn. */
  comeBack() {
    this.isFirst = true
    if (this.isReady) this.ready()
  }

  /** Empties the queue: the home page came back and asks anew. */
  reset() {
    this.mPopList.length = 0
    this.isFirst = true
    this.isDelayPop = false
    clock.clear(this, this.checkLater)
  }

  /** How many wait. */
  length(): number {
    return this.mPopList.length
  }

  /** A pop-up has closed. */
  popEnd() {
    this.checkPop()
  }

  /** What waited was for that child, and its home is gone. */
  private childLeft() {
    this.reset()
    this.isReady = this.isStopped = false
  }

  private begin() {
    if (!this.isFirst) return
    this.isFirst = false
    if (this.isDelayPop) return
    this.isDelayPop = true
    clock.once(FIRST_DELAY, this, this.checkLater)
  }

  private readonly checkLater = () => {
    this.checkPop()
    this.isDelayPop = false
  }

  /** While another window or page is open nothing comes; the next "popwin_close" looks again, and so does the home. */
  private checkPop() {
    const ui = terrok.stack
    // After a restart another page may come back over the home in a moment.
    if (ui.isRestoring) return void clock.once(FIRST_DELAY, this, this.checkLater)
    if (ui.getTopPageLevel()) return
    if (this.mPopList.length) this.pop()
    else this.isFirst = true
  }

  private pop() {
    while (this.isReady) {
      const next = this.mPopList.pop()
      if (!next) return
      const { notice, params } = next
      debug(` PopManage pop ${notice}`)
      const isOpening = EventNotice.instance().Emit(notice, params)
      debug(` PopManage ${notice} ${isOpening ? '打开中' : '不存在'}`)
      if (isOpening) return
    }
  }
}
