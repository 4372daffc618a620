/*
 * Announces that the review of a topic is open, with a title and a sound, and reports to the
 * service that it did. From here goReview sends the child either into the review or to the lessons
 * that are still to be done first. The unit handed to setPageData serves the title, the reports
 * and that choice.
 */
import { E_NEW_EVENT } from '../../common/events'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { E_DAILY_TIME, E_MISSED_COURSE_STATUS } from '../../common/lessons/states'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { error, log } from '../../core/tools/log'
import { getBLen } from '../../core/tools/texts'
import { sound } from '../../engine/sound/sound'
import { ask } from '../../model/ask'
import { studentPageManage } from '../../model/lesson/studentPageManage'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { explore_open as layout } from '../../ui/common_module/explore_open'

/** So much fits into the title's line. Longer names stay whole: they are written smaller, in two lines. */
const LINE = 34
const OPENING = 'common_module/sound/reviewClassOpen.wav'

type Unit = Given<'explore_open'>

/** Tells that a topic can be reviewed. The service learns that it was said. */
export class explore_open extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, unit: Given<'explore_open'>) {
    this.lab_name.text = `《${unit.subjectName ?? ''}》复习课已开启`
    // Measured on the whole title, with its brackets and ending, so the text must be set before.
    if (getBLen(this.lab_name.text) > LINE) this.lab_name.fontSize = 50
    SENSOR.STUDENT.复习课通知弹窗(about(unit))
    openSuccessNoticeBackGround(unit)
    sound.play(OPENING)
    this.btn_review.on('click', this, () => goReview(unit))
    this.btn_close.on('click', this, async () => {
      // The notice goes out after the page has closed, and not at all if close() gives a falsy
      // answer.
      if (await this.close()) EventNotice.instance().Emit(E_NEW_EVENT.EVENT_POP_CLOSE)
    })
  }

  override onPageClose() {
    // Leaving early would otherwise let the opening sound play on over the next page.
    sound.stop(OPENING)
  }
}

function goReview(unit: Unit) {
  // Where the check fails, nothing opens and no tap is reported.
  if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.NEW_REVIEW_CLASS)) return
  const lessons = unit.courseList ?? []
  // A lesson is done if the child was there or has made it up since.
  const isDone = ({ checkStatus, missedLessonStatus }: (typeof lessons)[number]) =>
    checkStatus === E_DAILY_TIME.SIGN || missedLessonStatus === E_MISSED_COURSE_STATUS.COURSED
  // One open lesson is enough to lead to the details: two attended and one on leave, not made up,
  // go there. An empty list passes every(), so a unit without lessons goes straight to the review.
  if (lessons.every(isDone)) studentPageManage.goReviewClass(unit)
  else studentPageManage.openRelatedCourseDetails(lessons)
  SENSOR.STUDENT['前往复习（复习课通知弹窗）'](about(unit))
}

function openSuccessNoticeBackGround({ subjectId }: Unit) {
  // Nobody waits for this. Both outcomes are just logged, so a failed reminder doesn't disturb the
  // page.
  ask.lessons('api_index.php/student/review/remind', { subjectId }).then(
    () => log(`复习课提醒页面后台通知成功，专题ID:${subjectId}`),
    () => error(`复习课提醒页面后台通知失败，专题ID:${subjectId}`),
  )
}

const about = ({ courseCategory, subjectName, subjectId }: Unit) => ({
  courseCategory,
  UnitName: subjectName,
  UnitID: `${subjectId}`,
})
