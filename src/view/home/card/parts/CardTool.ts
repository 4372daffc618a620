import { btnStatus, CardConst, type STUDEY_STATUS } from '../../../../common/lessons/home_cards'
import {
  E_COMPLETE_STATUS,
  E_COURSE_STATUS,
  E_DAILY_TIME,
  E_MISSED_COURSE_STATUS,
} from '../../../../common/lessons/states'
import { E_SUBJECT_NAME, E_SUBJECT_TYPE } from '../../../../common/lessons/subjects'
import { CTimeTool } from '../../../../core/tools/CTimeTool'
import { getNowTime } from '../../../../core/tools/now'
import type { Node } from '../../../../engine/node'
import type { Lesson } from '../../../../model/home/home_records'
import { joint, Step } from './Step'
import { TimeUtil } from './TimeUtil'

const { WAITTING, COURSING, OVER, CANCEL } = E_COURSE_STATUS
const { SIGN, ASK_FOR_LEAVE, CUT_CLASSES } = E_DAILY_TIME
const { NOT_COMPLETE, COMPLETED } = E_COMPLETE_STATUS
const { WAITTING_DATE, DATED, OPEN, LOST } = E_MISSED_COURSE_STATUS
const { COLOR_LIGHT, COLOR_GRAY, IMG_POINT_LIGHT, IMG_POINT_GRAY, IMG_ICON_FINISH } = CardConst
const { TICK_15_MINS, TICK_10_MINS } = TimeUtil

const ICON_CLASS = 'pages/card/icon_4.png'
const ICON_IN_CLASS = 'pages/card/icon_9.png'
/** Every step that isn't reached. */
const ICON_CLOSED = 'pages/card/icon_11.png'
const MARK_LEAVE = 'pages/card/icon_8.png'
const MARK_ERROR = 'pages/card/icon_error.png'

/** How the class shows among a lesson's steps. */
interface ClassLook {
  txt: string
  course_skin: string
  title_color: string
  /** The small sign at it, once the class has ended. */
  finish_skin: string
  /** What joins it to the step before. */
  point_color: string
}

/** Reads a lesson's record for its card. */
export class CardTool {
  /** A lesson that was cancelled while the child was on leave has ended, too. */
  static getIsClassEnd({ liveStatus, checkStatus }: Pick<Lesson, 'liveStatus' | 'checkStatus'>): boolean {
    return liveStatus === OVER || (liveStatus === CANCEL && checkStatus === ASK_FOR_LEAVE)
  }

  /** Ms until a lesson begins, negative once it has; without a date it never does. */
  static getDiffTime(startTime: string | null | undefined): number {
    const start = startTime ? CTimeTool.createTimeFromLocalTime(startTime).getDate().getTime() : Number.NaN
    return Number.isNaN(start) ? Number.POSITIVE_INFINITY : start - getNowTime().getTime()
  }

  /** Whether the child can still send its own explanation of the lesson. */
  static getLittleTeacherLimitTime(task: Lesson['littleTeacher']): boolean {
    return !!task && (!task.limitTime || task.limitTime * 1000 > getNowTime().getTime())
  }

  static isChinese({ subject }: Pick<Lesson, 'subject'>): boolean {
    return subject === E_SUBJECT_TYPE.CHINESE || subject === E_SUBJECT_TYPE.CHINESE_AB
  }

  /** The class among the lesson's steps. */
  static getClassProgressStatus(lesson: Lesson): ClassLook {
    const lit = {
      txt: '',
      course_skin: ICON_CLASS,
      title_color: COLOR_LIGHT,
      finish_skin: IMG_ICON_FINISH,
      point_color: IMG_POINT_LIGHT,
    }
    if (CardTool.getIsClassEnd(lesson)) return { ...lit, ...CardTool.getClassStatus(lesson) }
    if (lesson.liveStatus === COURSING) return { ...lit, txt: '上课中', course_skin: ICON_IN_CLASS }
    if (lesson.liveStatus !== WAITTING) return lit
    if (CardTool.getDiffTime(lesson.startTime) <= TICK_15_MINS) return { ...lit, txt: '待上课' }
    return { ...lit, txt: '未开课', course_skin: ICON_CLOSED, title_color: COLOR_GRAY, point_color: IMG_POINT_GRAY }
  }

  /** How the class looks once it has ended: whether the child was there. */
  static getClassStatus({
    checkStatus,
    missedLessonStatus = LOST,
  }: Pick<Lesson, 'checkStatus'> & Partial<Pick<Lesson, 'missedLessonStatus'>>): Omit<ClassLook, 'point_color'> {
    const closed = { course_skin: ICON_CLOSED, title_color: COLOR_GRAY }
    switch (checkStatus) {
      case SIGN:
        return { txt: '签到', course_skin: ICON_CLASS, title_color: COLOR_LIGHT, finish_skin: IMG_ICON_FINISH }
      case ASK_FOR_LEAVE:
        if (missedLessonStatus === LOST) return { txt: '请假', ...closed, finish_skin: MARK_LEAVE }
        return { txt: 'AI补课', course_skin: ICON_IN_CLASS, title_color: COLOR_LIGHT, finish_skin: MARK_LEAVE }
      case CUT_CLASSES:
        return { txt: '旷课', ...closed, finish_skin: MARK_ERROR }
      case E_DAILY_TIME.CANCEL:
        return { txt: '取消', ...closed, finish_skin: MARK_ERROR }
      default:
        return { txt: '', course_skin: '', title_color: COLOR_LIGHT, finish_skin: '' }
    }
  }

  /** What the card's button offers, so many ms before the lesson begins; nothing leaves it as it is. */
  static getBtnStatusStyle(lesson: Lesson, time: number): btnStatus | undefined {
    const { liveId, liveStatus, checkStatus, previewStatus } = lesson
    if (!liveId) {
      if (time < TICK_15_MINS || liveStatus === COURSING) return btnStatus.START_CLASS
      return liveStatus === OVER ? undefined : btnStatus.READY_CLASS
    }
    if (CardTool.getIsClassEnd(lesson)) return afterClass(lesson)
    const isOnLeave = checkStatus === ASK_FOR_LEAVE
    const enter = isOnLeave ? btnStatus.ASK_FOR_LEAVE_TIP : btnStatus.START_CLASS
    if (liveStatus === COURSING) return enter
    if (time < TICK_15_MINS) return time > TICK_10_MINS && previewStatus === NOT_COMPLETE ? btnStatus.PRVIEW_TIP : enter
    if (previewStatus === NOT_COMPLETE) return btnStatus.GO_PREVIEW
    if (previewStatus !== COMPLETED) return undefined
    return isOnLeave ? btnStatus.ASK_FOR_LEAVE : btnStatus.READY_CLASS
  }

  /** One of a lesson's steps. */
  static createLearnStateIconView(
    icon: string,
    mark: string,
    text: string,
    hasMark: boolean,
    position: number,
    status: STUDEY_STATUS,
    color: string,
  ): Step {
    return new Step({ icon, text, color, ...(hasMark && { mark }) }, position, status)
  }

  /** What joins it to the step before. */
  static createLearnStateIconPonit = (skin: string, position: number): Node => joint(skin, position)

  /** What reports say about the lesson. */
  static getSensorParam(lesson: Lesson) {
    const { courseCategory, chapterName, courseStep, liveId, subject } = lesson
    return {
      courseCategory,
      courseName: chapterName,
      courseStep,
      courseID: `${liveId}`,
      subject: E_SUBJECT_NAME[subject],
    }
  }
}

/** First what makes up for a leave, then homework and the child's own explanation; in Chinese the other way round. */
function afterClass(lesson: Lesson): btnStatus {
  const { checkStatus, missedLessonStatus: missed, aiCourseStatus } = lesson
  if (aiCourseStatus === NOT_COMPLETE && checkStatus === ASK_FOR_LEAVE) {
    if (missed === WAITTING_DATE || missed === DATED) return btnStatus.DATE_COURSE
    if (missed === OPEN) return btnStatus.AI_COURSE
  }
  const homework = lesson.onlineWorkStatus === NOT_COMPLETE && btnStatus.START_HOMEWORK
  const teacher =
    lesson.littleTeacherStatus === NOT_COMPLETE &&
    CardTool.getLittleTeacherLimitTime(lesson.littleTeacher) &&
    btnStatus.LITTLE_TEACHER
  const [first, second] = CardTool.isChinese(lesson) ? [teacher, homework] : [homework, teacher]
  return first || second || btnStatus.COURSE_DETAILS
}
