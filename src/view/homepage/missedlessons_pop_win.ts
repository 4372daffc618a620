/*
 * Shows what a make-up lesson costs and sends the booking if the child agrees. Yes and no both
 * pass through `answer`, so a booking under way and a farewell do not run side by side. The
 * outcome goes to a result window, which sends EVENT_BOOKING_TOLD when it closes; this page sends
 * the same event itself if the child leaves after a booking was sent. Whether one was sent is kept
 * in the params, not in a field.
 */
import { EVENT_BOOKING_TOLD } from '../../common/events'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY, type EventKey } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { NO_NETWORK_TEXT } from '../../core/request/failures'
import { warn } from '../../core/tools/log'
import { oneAtATime } from '../../core/tools/one_at_a_time'
import { onShowTips } from '../../core/tools/overlays'
import { replyOf } from '../../model/answers'
import { bookMakeUp, timeOf } from '../../model/homepage/make_up'
import { loading } from '../../model/loading'
import { openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { missedlessons_pop_win as layout } from '../../ui/homepage/missedlessons_pop_win'
import { dropIn, flyOut } from './drop_in'

type Params = Given<'missedlessons_pop_win'>

/** Asks whether to book, and books. */
export class missedlessons_pop_win extends Page(layout) {
  private params!: Params
  /** The child says yes or no, once. */
  private readonly answer = oneAtATime((act: () => Promise<unknown>) => act())

  override setPageData(_open: ParamRespOpenUI, params: Given<'missedlessons_pop_win'>) {
    this.params = params
    const { consumeHourFloat, chapterName, startTime } = params.data
    this.lab_title.text = `课程开放划扣${consumeHourFloat}个正课课时！`
    this.lab_1.text = '补课方式:互动AI课'
    this.lab_2.text = `补课课程《${chapterName}》`
    this.lab_3.text = `缺课时间:${timeOf(startTime)}`
    this.btn_sure.on('click', this, () => this.answer(() => this.book()))
    for (const node of [this.btn_close, this.img_bg, this.btn_none])
      node.on('click', this, () => this.answer(() => this.leave()))
    // Comes last, when the texts are set; the dark background takes no taps until the drop has
    // ended.
    dropIn(this.box_board, this.img_bg)
  }

  private async book() {
    const { data, cardData, isSent } = this.params
    // Set before the request, so that the mark stands even if no answer ever comes. The old value
    // was read above: bookMakeUp must learn whether an earlier attempt was made, not that this one
    // is starting.
    this.params.isSent = true
    const { courseCategory, chapterName: courseName, courseStep, chapterId } = cardData
    SENSOR.STUDENT.预约补课({ courseCategory, courseName, courseStep, courseID: `${chapterId}` })
    // A rejection becomes a result as well, so three cases remain: true is booked, undefined is
    // refused with the message of the reply, and false means that the outcome is unknown.
    const result = await loading(bookMakeUp(data, isSent)).then(
      (status) => ({ status, msg: undefined }),
      (error) => ({ status: undefined, msg: replyOf(error).msg }),
    )
    if (result.status) this.report(EVENT_KEY.REDO_CLASS)
    else warn(`预约补课失败:${result.msg}`)
    // As long as nobody knows, the child can try again.
    const isShown =
      result.status === false ? onShowTips(NO_NETWORK_TEXT) : await openPage('successorfailure_win', result)
    // Where nothing tells of it, the child can at least go on.
    if (isShown) await this.close()
  }

  private async leave() {
    this.report(EVENT_KEY.REDO_CLASS_FAIL)
    // Waits until the board is gone, since closing at once would cut the animation short.
    await new Promise<void>((done) => flyOut(this.box_board, this.img_bg, done))
    // Who leaves without an answer sees in the list whether it is booked.
    if ((await this.close()) && this.params.isSent) EventNotice.instance().Emit(EVENT_BOOKING_TOLD)
  }

  private report(eventKey: EventKey) {
    const { data, cardData } = this.params
    const reqObj = { courseName: data.chapterName, courseStep: cardData.courseResourceId }
    CDataStatistics.reqAddDoc({ type: E_DATA_TYPE.FOUR, eventKey, reqObj })
  }
}
