import { clock } from '../clock/clock'
import { debug } from '../core/tools/log'
import type { Node } from '../engine/node'
import { stage } from '../engine/stage'
import { HomeControl } from '../model/home/HomeControl'
import { HomeModel } from '../model/home/HomeModel'
import { ASK_AGAIN } from '../model/home/home_start'
import { withoutRing } from '../model/loading'
import { openPages } from '../model/while_here'
import { message } from '../terrok/message/names'
import type { ParamRespOpenUI } from '../terrok/ui/page_contract'

/** Ms after which what a page shows may be over. */
const OLD = 10 * 60_000
/** Ms to which the pauses grow while nobody answers: a service that is down must not hear of every home all the time. */
const LONGEST_PAUSE = 2 * 60_000
/** Ms within which all that tells of one return is one. */
const BURST = 2000

/**
 * Has a home ask again by itself when the host has shown the client, or when its latest answer is old: after a night it
 * would else show the lessons of yesterday. It looks each second at the time of day, as timers stand still while a tablet
 * sleeps.
 *
 * A home that is covered waits until it is seen. Meanwhile the pages that are seen look whether something has changed, by
 * their `onPageUnfold`, once no finger has come for so long: whoever is at work there isn't disturbed.
 */
export class Freshness {
  private until = clock.now() + OLD
  private asked = clock.at()
  /** Ms until the next try. */
  private pause = ASK_AGAIN
  /** Whose last answer got lost: that about the lessons, or to what is asked beside them. */
  private readonly lost = { lessons: false, beside: false }

  /** `ask` is for nobody who waits: it shows no ring, tells of no failure, and leaves what is as it was. */
  constructor(
    private readonly page: Node,
    ask: () => void,
  ) {
    clock.loop(1000, page, () => {
      if (!this.isOld || !stage.visible) return
      this.pause = this.isLost ? Math.min(2 * this.pause, LONGEST_PAUSE) : ASK_AGAIN
      this.lasts(OLD)
      if (page.visible) ask()
      else this.tellOthers().catch(debug)
    })
    stage.pointer.on('up', page, () => {
      // What got lost, or is due in a moment, was old before this finger came.
      if (!page.visible && !this.lost.lessons && this.until - clock.now() > ASK_AGAIN) this.lasts(OLD)
    })
  }

  /** Hears of the host, as long as the page is open. */
  listen(open: ParamRespOpenUI) {
    open.onMessage(message.H52NT_SHOW_UI_SUCCESS, () => {
      // Not at once: what it tells next may have the home ask anyway.
      if (this.page.visible && clock.since(this.asked) > BURST) this.until = clock.now() + BURST / 2
    })
    open.onMessage(message.H52NT_FLUSH_TOP_UI_SUCCESS, () => {
      // The page in front has looked just now.
      if (!this.page.visible) this.lasts(OLD)
    })
  }

  /**
   * The home asks, whoever wanted it. What fails, or gives `false`, is asked for again soon, whatever else has come
   * meanwhile: a tablet that wakes has no network yet.
   */
  note<T>(answer: Promise<T>, about: keyof typeof this.lost = 'lessons'): Promise<T> {
    this.lost[about] = false
    // What it asks while it is covered says nothing to the pages over it.
    if (this.page.visible && !this.isLost) this.lasts(OLD)
    const missed = () => {
      this.lost[about] = true
      this.lasts(this.pause)
    }
    answer.then((came) => came === false && missed(), missed)
    return answer
  }

  /** The host has to know of the next lesson, too, wherever the child is. Without a network all waits. */
  private async tellOthers() {
    await this.note(HomeModel.instance().checkTaskInfo(true))
    if (this.page.visible) return
    // They draw the sky by it.
    HomeControl.instance().setDayType()
    withoutRing(() => {
      for (const page of openPages()) if (page.mPageNode?.visible) page.tell('onPageUnfold', true)
    })
  }

  private lasts(ms: number) {
    this.until = clock.now() + ms
    this.asked = clock.at()
  }

  private get isLost(): boolean {
    return this.lost.lessons || this.lost.beside
  }

  private get isOld(): boolean {
    const left = this.until - clock.now()
    // The device's clock may have been set back.
    return left <= 0 || left > OLD
  }
}
