/*
 * Plays a spoken question and, on a yes, claims the lesson and hands the news of it to whoever
 * listens for the event. Every way out closes the page, and closing stops the sound.
 */
import { E_NEW_EVENT } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { oneAtATime } from '../../core/tools/one_at_a_time'
import { sound } from '../../engine/sound/sound'
import { tellFailed } from '../../model/answers'
import { claimEnglishLesson, NOT_CLAIMED } from '../../model/en_main_ui/claim'
import { loading } from '../../model/loading'
import { newWish } from '../../model/while_here'
import { get_encourse_pop as layout } from '../../ui/homepage/get_encourse_pop'

/** Asks before the first English lesson is claimed. */
export class get_encourse_pop extends Page(layout) {
  override setPageData() {
    for (const node of [this.imgBg, this.btnClose, this.btn_cancel]) node.on('click', this, () => this.close())
    this.btn_confirm.on('click', this, () => this.claim())
    sound.stopAll()
    sound.play('en_student_res/sound/get_en_course.wav')
  }

  override onPageClose() {
    sound.stopAll()
  }

  /**
   * Wrapped in oneAtATime so that repeated taps do not start claims side by side.
   */
  private readonly claim = oneAtATime(async () => {
    const isWanted = newWish(this)
    try {
      const news = await loading(claimEnglishLesson())
      // Without news, or when the wish taken before the request no longer holds, the page just
      // closes and no event goes out.
      if (news && isWanted()) EventNotice.instance().Emit(E_NEW_EVENT.EVENT_RECEIVE_ENGLISH_LESSON, news)
      await this.close()
    } catch (failure) {
      // Closes before the failure is told, so that the message does not have to share the screen
      // with this question.
      await this.close()
      tellFailed(failure, NOT_CLAIMED)
    }
  })
}
