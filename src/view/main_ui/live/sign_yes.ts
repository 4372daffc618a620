/*
 * Shows the course, day and hours from the data the page was opened with, and signs up when the
 * child confirms. On success the sign-up page beneath closes, the success tips open, and then this
 * page closes. A falsy answer brings a short tip, a thrown failure opens the other tips with the
 * service's message, and in both cases this page stays until it is closed by a button or by the
 * reset event.
 */
import { E_NEW_EVENT } from '../../../common/events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { error } from '../../../core/tools/log'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { onShowTips } from '../../../core/tools/overlays'
import { replyOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { E_BIG_LIVE_SIGN_POPUP_TYPE, lessonDay, openBigLiveTips, signUp } from '../../../model/main_ui/big_live'
import type { Given } from '../../../model/pages/all'
import type { Choice } from '../../../model/pages/main_ui'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { sign_yes as layout } from '../../../ui/main_ui/live/sign_up'
import { fitLines } from '../../fit_text'
import { closeSignUp } from './close_sign_up'

const { SIGN_IN_SUCC, CLASS_TIME_INSUFFICIENT } = E_BIG_LIVE_SIGN_POPUP_TYPE
const { EVENT_BIG_LIVE_ERROR_RESET } = E_NEW_EVENT

/** Shows once more what the child signs up for, and signs it up. */
export class sign_yes extends Page(layout) {
  private sdata!: Choice

  override setPageData(_open: ParamRespOpenUI, { sdata }: Given<'sign_yes'>) {
    this.sdata = sdata
    const { courseName = '', courseTime, day, text } = sdata
    this.htmMy1.text = `课程名称：${courseName}`
    // Fitting comes after the text is set, since it has to work on the words that will be shown.
    fitLines(this.htmMy1)
    this.labCourseDate.text = lessonDay(day, courseTime)
    this.labAddTime.text = lessonDay(day, courseTime, 1)
    this.labFeeClassHour.text = `消耗${text}课时`
    for (const button of [this.btnClose, this.btnAgainThink]) button.on('click', this, this.close)
    this.btnToSign.on('click', this, this.yesSign)
    EventNotice.instance().AddNotice(EVENT_BIG_LIVE_ERROR_RESET, this, this.close)
  }

  private readonly yesSign = oneAtATime(async () => {
    const { timgId, courseId } = this.sdata
    try {
      if (await loading(signUp(timgId, courseId))) {
        await closeSignUp()
        // The day is read back from the label that setPageData filled, so the tips name the same
        // day as this page.
        await openBigLiveTips(SIGN_IN_SUCC, this.labCourseDate.text)
        await this.close()
      } else onShowTips('请检查您的网络!')
    } catch (failure) {
      error(failure)
      await openBigLiveTips(CLASS_TIME_INSUFFICIENT, replyOf(failure).msg || '请检查您的网络!')
    }
  })
}
