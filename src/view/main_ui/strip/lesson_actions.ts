/*
 * Gives each button of a lesson's card its words, its colour and its action, and marks those that
 * move. An action gets the lesson and the place where its card is shown. Several hand both to
 * `UIHelper` with the button's name for the reports; others open a page, or send a report first.
 * `explain` and `sumUp` are function declarations, so the table can name them before they appear.
 */
import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import { ESHOWWIN_STATE } from '../../../common/lessons/lessons'
import { type E_CARD_WHERE, E_CARD_WHERE_NAME } from '../../../common/lessons/states'
import { SENSOR } from '../../../core/analytics/sensor'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { CRequestData } from '../../../model/lesson/CRequestData'
import { E_HOMEWORK, UIHelper } from '../../../model/lesson/UIHelper'
import type { CourseRecord, LessonButton } from '../../../model/live_lesson/lesson'
import { NewMainControl } from '../../../model/new_main/NewMainControl'
import { openPage } from '../../../model/open_page'
import { lessonVideo, playVideo } from '../../../model/play_video'

type Act = (lesson: CourseRecord, where: E_CARD_WHERE) => unknown

/**
 * The table reads this and `enter` while it is being built, so both must stand above it.
 */
const preview: Act = (lesson, where) => UIHelper.openNativePreviewCourse(lesson, '预习按钮（课程卡片）', where)
const enter: Act = (lesson, where) => UIHelper.enbleNativeLiveCourse(lesson, '进入课堂按钮（课程卡片）', where)

/** The buttons of a lesson's card: what they say, how they look, and what they do. */
export const lessonActions: Record<LessonButton, { text: string; colour: ButtonColour; motion?: true; act: Act }> = {
  PREVIEW: { text: '预热一下', colour: 'BLUE', act: preview },
  PREVIEW_2: { text: '预热一下', colour: 'LIGHT_ORANGE', act: preview },
  READY: { text: '进入课堂', colour: 'ORANGE', motion: true, act: enter },
  COURSING: { text: '进入课堂', colour: 'ORANGE', motion: true, act: enter },
  ASK_FOR_LEAVE: {
    text: '已经请假',
    colour: 'GRAY',
    // Needs neither the lesson nor the place: it only opens a window that tells of the leave.
    act: () => openPage('pop_windows', { nums: ESHOWWIN_STATE.COURSE_LEAVE }),
  },
  REVIEW: {
    text: '课件复习',
    colour: 'BLUE',
    act: (lesson, where) => UIHelper.openNativeReviewCourse(lesson, '课件复习按钮（课程卡片）', where),
  },
  WORK: {
    text: '内容巩固',
    colour: 'BLUE',
    act: (lesson, where) =>
      UIHelper.openNativeHomeWorkCourse(lesson, E_HOMEWORK.LIVE, '课后练习按钮（课程卡片）', where),
  },
  LETTLE_TEACHER: { text: '小老师视频', colour: 'BLUE', act: explain },
  RECORD: {
    text: '课堂回放',
    colour: 'BLUE',
    act: (lesson, where) => UIHelper.openNativePlayBackCourse(lesson, '课堂回放按钮（课程卡片）', where),
  },
  DATE_COURSE: {
    text: '预约AI补课',
    colour: 'ORANGE',
    act: (lesson, where) => {
      // `reportOf` is a const further down. It can be used here because the arrow runs on a tap,
      // long after the module has loaded.
      SENSOR.STUDENT['预约AI补课按钮（课程卡片）'](reportOf(lesson, where))
      return openPage('missedlessons')
    },
  },
  AI_COURSE: {
    text: '学习AI课',
    colour: 'ORANGE',
    act: (lesson, where) => UIHelper.enableLearnAICourse(lesson, '学习AI课按钮（课程卡片）', where),
  },
  SUMMARY: { text: '课堂总结', colour: 'BLUE', act: sumUp },
  COURSE_REPORT: {
    text: '课程详情',
    colour: 'GREEN',
    act: (lesson, where) => NewMainControl.getInstance().openDetailPage(lesson, where),
  },
}

export type ButtonColour = 'GREEN' | 'ORANGE' | 'BLUE' | 'LIGHT_ORANGE' | 'GRAY'

/** What reports say about a lesson. */
export const reportOf = ({ courseCategory, chapterName, liveId, courseStep }: CourseRecord, where: E_CARD_WHERE) => ({
  courseCategory,
  courseName: chapterName,
  courseID: `${liveId}`,
  courseStep,
  page_source: E_CARD_WHERE_NAME[where],
})

/** The child explains the lesson to others. */
function explain(lesson: CourseRecord) {
  // If the host doesn't pass this check, the tap ends here, with no report and no page.
  if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.LITTLE_TEACHER)) return
  const { courseCategory, chapterName, courseStep, liveId, subjectType, littleTeacher } = lesson
  const subject = UIHelper.getCourseString(subjectType)
  // Not from `reportOf`: this report has the subject and no page source, as `explain` doesn't take
  // the place.
  const report = { courseCategory, courseName: chapterName, courseStep, courseID: `${liveId}`, subject }
  SENSOR.HOME['课程卡片-小老师按钮'](report)
  // A lesson without `littleTeacher` still opens, with status and star undefined.
  const { userLittleTeacherStatus: status, littleTeacherScore: star } = littleTeacher ?? {}
  return UIHelper.openNativeLittleTeacherCourse(lesson, { status, star })
}

/** A video, if there is one, or else the host's page. */
async function sumUp(lesson: CourseRecord, where: E_CARD_WHERE) {
  // Sent before the choice below, so a tap is reported with or without a video.
  SENSOR.STUDENT['课堂总结按钮（课程卡片）'](reportOf(lesson, where))
  // On this way nothing is marked as read here.
  if (!lesson.summaryUrl) return UIHelper.openNativeSummaryCourse(lesson)
  // The summary counts as read only when `playVideo` resolves with something truthy, and only for
  // a lesson with a liveId; if playing rejects, the mark isn't sent either.
  if ((await playVideo(lessonVideo(lesson.summaryUrl, false))) && lesson.liveId)
    CRequestData.setReadSummary(lesson.liveId)
}
