/*
 * Gives the buttons of a page that presents the English course their work, and reports that the
 * page was shown. A claim asks the server, lets the app know of the token, emits the news for
 * those who lead on to English, and closes the page. If it fails, a tip says so and the page stays
 * open for another tap.
 */
import { E_NEW_EVENT } from '../../common/events'
import { settings } from '../../common/settings'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { closePage } from '../../core/layout/close_page'
import { oneAtATime } from '../../core/tools/one_at_a_time'
import { onShowTips } from '../../core/tools/overlays'
import { wholeAddress } from '../../core/tools/whole_address'
import type { Node } from '../../engine/node'
import { tellFailed } from '../../model/answers'
import { claimEnglishLesson, NOT_CLAIMED } from '../../model/en_main_ui/claim'
import { HomeControl } from '../../model/home/HomeControl'
import { loading } from '../../model/loading'
import { playVideo } from '../../model/play_video'
import { newWish } from '../../model/while_here'
import type { ImageRunTime } from '../../runtime/ImageRunTime'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'

const PAGE = { page_name: '落地页' }

interface Buttons {
  btnBack: Node
  btnLing: ImageRunTime
  btnVideo: Node
}

/** What both pages that present the English course offer: a video, and the first lesson. */
export function offerCourse(
  page: Node,
  open: ParamRespOpenUI,
  { btnBack, btnLing, btnVideo }: Buttons,
  playType: 0 | 1,
) {
  const claim = async () => {
    SENSOR.ENGLISH.领取按钮点击(PAGE)
    // Taken before the wait and asked after it, so that a late answer doesn't lead away someone
    // who has gone elsewhere.
    const isWanted = newWish(page)
    try {
      const news = await loading(claimEnglishLesson())
      if (!news) return onShowTips(NOT_CLAIMED)
      // Comes before the check below, because the lesson is claimed even if nobody waits for it
      // here.
      HomeControl.instance().noticeZOrvuTokenToApp()
      // It leads there, and so does the next tap on the way to English.
      if (!isWanted()) return
      EventNotice.instance().Emit(E_NEW_EVENT.EVENT_RECEIVE_ENGLISH_LESSON, news)
      await closePage(open)
    } catch (failure) {
      tellFailed(failure, NOT_CLAIMED)
    }
  }
  btnLing.motion = true
  // Further taps while a claim is under way don't start a second one.
  btnLing.on('click', page, oneAtATime(claim))
  btnBack.on('click', page, () => closePage(open))
  btnVideo.on('click', page, () => {
    playVideo({
      videoUrl: wholeAddress(settings.englishVideo),
      videoFullScreen: 0,
      needCloseButton: 1,
      needSkipButton: 0,
      needControlBar: 1,
      playType,
      autoPlay: 1,
      startSecond: 1,
      autoCloseOfFinished: 1,
    })
  })
  SENSOR.ENGLISH.英语落地页展示(PAGE)
}
