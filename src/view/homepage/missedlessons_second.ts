/*
 * Shows the terms of a make-up lesson and opens the question that books it. The details are asked
 * for twice: once on opening, for the label with the price, and again on each yes, so that the
 * question gets fresh data. What happened is gathered in `apply`, either from the result of the
 * question or from EVENT_BOOKING_TOLD. Closing passes it on to the lists together with the values
 * the page was opened with.
 */
import { EVENT_BOOKING_TOLD, EVENT_REFRESH_MISSEDLESSON } from '../../common/events'
import { ESHOWWIN_STATE } from '../../common/lessons/lessons'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { log } from '../../core/tools/log'
import { oneAtATime } from '../../core/tools/one_at_a_time'
import { replyOf } from '../../model/answers'
import { askMakeUp, type MakeUpInfo } from '../../model/homepage/make_up'
import { loading } from '../../model/loading'
import { openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import { newWish } from '../../model/while_here'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { missedlessons_second as layout } from '../../ui/homepage/missedlessons_second'

type Params = Given<'missedlessons_second'>

/** Leads to the booking of a lesson that makes up for a missed one. Lists of lessons hear of it when it closes. */
export class missedlessons_second extends Page(layout) {
  private params!: Params
  /** The child has seen the terms: it may have booked. */
  private apply = false

  override setPageData(_open: ParamRespOpenUI, params: Given<'missedlessons_second'>) {
    this.params = params
    const close = () => this.leave()
    for (const button of [this.btn_return, this.btn_none]) button.on('click', this, close)
    this.btn_sure.on('click', this, this.book)
    EventNotice.instance().AddNotice(EVENT_BOOKING_TOLD, this, () => {
      // After a restart of the client it has forgotten that.
      this.apply = true
      // The event also ends this page, so a result window that is closed takes the terms away with
      // it.
      close()
    })
    this.load().then((info) => {
      if (info?.consumeHourFloat !== undefined) this.lab_hour.text = `消耗${info.consumeHourFloat}个正课课时/每节课`
    })
  }

  private async load(): Promise<MakeUpInfo | undefined> {
    try {
      return await this.still(askMakeUp(this.params.nums))
    } catch (error) {
      // Failures end here: the child sees the message, and the callers get undefined, which leaves
      // the label as it is and stops a booking.
      const { msg } = replyOf(error)
      log(`获取补课课程信息失败 :${msg}`)
      openPage('pop_windows', { nums: ESHOWWIN_STATE.ORDER_FAILED, str: msg })
    }
  }

  private readonly book = oneAtATime(async () => {
    const isWanted = newWish(this)
    const data = await loading(this.load(), this)
    // The child may have gone elsewhere while the details were loading; then no question pops up.
    if (!data || !isWanted()) return
    // Once true, `apply` stays true. It is read after the wait, so an event that arrived while the
    // question was open still counts.
    this.apply = (await openPage('missedlessons_pop_win', { data, cardData: this.params.nums })) || this.apply
  })

  private async leave() {
    const { states, classify } = this.params
    // A close that does not go through sends no refresh.
    if (await this.close()) EventNotice.instance().Emit(EVENT_REFRESH_MISSEDLESSON, [states, classify, this.apply])
  }
}
