/*
 * Decides what a tap on a step of a card leads to. The class step is answered by tapClass, which
 * settles leave, absence, too early and already over with tips or a way to make up, and lets only
 * the rest into the classroom. The other steps load the lesson's set-up first and then open their
 * page.
 */
import { E_NATIVE_VERSION } from '../../../../common/host_abilities'
import { STUDEY_STATUS } from '../../../../common/lessons/home_cards'
import { ESHOWWIN_STATE } from '../../../../common/lessons/lessons'
import {
  type E_CARD_WHERE,
  E_COURSE_STATUS,
  E_DAILY_TIME,
  E_MISSED_COURSE_STATUS,
} from '../../../../common/lessons/states'
import { SENSOR } from '../../../../core/analytics/sensor'
import { CPlayerInfo } from '../../../../core/session/CPlayerInfo'
import { onShowTips } from '../../../../core/tools/overlays'
import type { Node } from '../../../../engine/node'
import { HomeControl } from '../../../../model/home/HomeControl'
import type { Lesson } from '../../../../model/home/home_records'
import { E_HOMEWORK, UIHelper } from '../../../../model/lesson/UIHelper'
import { CardTool } from './CardTool'
import { reportBooking } from './CourseBtnComp'
import { withConfig } from './lesson_config'
import { TimeUtil } from './TimeUtil'

const { WAITTING, OVER } = E_COURSE_STATUS

/** A step of a lesson was tapped on its card. */
export function tapStep(card: Node, lesson: Lesson, step: STUDEY_STATUS, where: E_CARD_WHERE) {
  if (step === STUDEY_STATUS.CLASS) return tapClass(card, lesson, where)
  // The reports are sent inside the callback, so a tap whose set-up fails to load, or whose card
  // is gone by then, isn't reported.
  withConfig(card, lesson, () => {
    const report = CardTool.getSensorParam(lesson)
    // Handled before the class's end is looked at, since the preview opens whether or not the
    // class is over.
    if (step === STUDEY_STATUS.PREVIEW) {
      SENSOR.HOME['课程卡片-预习icon'](report)
      return UIHelper.openNativePreviewCourse(lesson, null, where)
    }
    // Read once the set-up has come rather than at the tap.
    const isOver = CardTool.getIsClassEnd(lesson)
    if (step === STUDEY_STATUS.LINE_WORK) {
      if (!isOver) return
      SENSOR.HOME['课程卡片-巩固icon'](report)
      return UIHelper.openNativeHomeWorkCourse(lesson, E_HOMEWORK.LIVE, null, where)
    }
    // Whatever step is left lands here. The version check stands first, so it runs even while the
    // class isn't over.
    if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.LITTLE_TEACHER) || !isOver) return
    SENSOR.HOME['课程卡片-小老师icon'](report)
    return UIHelper.openNativeLittleTeacherCourse(lesson, lesson.littleTeacher?.teacherVideoStatus)
  })
}

function tapClass(card: Node, lesson: Lesson, where: E_CARD_WHERE) {
  const { liveStatus, checkStatus } = lesson
  // Looked at before the state of the class, so that a child on leave never gets as far as the
  // classroom below.
  if (checkStatus === E_DAILY_TIME.ASK_FOR_LEAVE) {
    const isOver = liveStatus === OVER || liveStatus === E_COURSE_STATUS.CANCEL
    return isOver ? makeUp(card, lesson, where) : HomeControl.instance().openLeaveTip()
  }
  if (checkStatus === E_DAILY_TIME.CUT_CLASSES) return onShowTips('真遗憾，这节课你旷课了。', true)
  // With 20 minutes to go the child gets the tip; with exactly 15, or 10, the tap goes on to the
  // classroom.
  if (liveStatus === WAITTING && CardTool.getDiffTime(lesson.startTime) > TimeUtil.TICK_15_MINS)
    return onShowTips('课前15分钟才可以进入课堂', true)
  // Children on leave or absent have been answered above, so the words about having signed in can
  // be used here.
  if (liveStatus === OVER) return onShowTips('课程已结束，您已签到完成', true)
  withConfig(card, lesson, () => {
    SENSOR.HOME['课程卡片-上课icon'](CardTool.getSensorParam(lesson))
    return UIHelper.enbleNativeLiveCourse(lesson, null, where)
  })
}

/** The child was on leave: what makes up for the lesson, if anything does. */
function makeUp(card: Node, lesson: Lesson, where: E_CARD_WHERE) {
  // LOST and WAITTING_DATE are answered without the set-up; any other status, a missing one too,
  // goes on to the AI lesson, which waits for it.
  switch (lesson.missedLessonStatus) {
    case E_MISSED_COURSE_STATUS.LOST:
      return HomeControl.instance().openPopWindowsTips(ESHOWWIN_STATE.COURSE_LEAVE_EC)
    case E_MISSED_COURSE_STATUS.WAITTING_DATE:
      reportBooking(lesson, where)
      return HomeControl.instance().openAIMissLessonsView()
  }
  withConfig(card, lesson, () => UIHelper.enableLearnAICourse(lesson, '学习AI课按钮（课程卡片）', where))
}
