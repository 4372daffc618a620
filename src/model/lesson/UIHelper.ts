/*
 * Turns a tap on a lesson card into a page of the host. Most openers follow one path: report the
 * tap, work out with `studyInfo` what is being studied, then hand a page name and parameters to
 * `open`, which resolves to false if the host refuses. The live classroom goes through
 * `openLiveCourse` instead, and a make-up lesson first asks the service what to show. Reports go
 * out before the page is asked for, so they count taps, not openings. Nothing is kept here between
 * calls, but two methods write into the object they are given.
 */
import { E_MODULE_CHARS } from '../../common/host_abilities'
import { E_MESSAGE_KEY } from '../../common/host_messages'
import { GET_AI_CARDINFO_ERROR } from '../../common/lessons/lessons'
import { type E_CARD_WHERE, E_CARD_WHERE_NAME } from '../../common/lessons/states'
import { E_SUBJECT_TYPE } from '../../common/lessons/subjects'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR, type StudentEvent } from '../../core/analytics/sensor'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { CourseConfig } from '../../core/session/records'
import { log, warn } from '../../core/tools/log'
import { terrok } from '../../terrok/terrok'
import { ask } from '../ask'
import { openHostPage, sayClosed } from '../host_page'
import { loading } from '../loading'
import { newWish } from '../while_here'
import { CRequestData } from './CRequestData'
import { openLiveCourse } from './live_course'
import { ProtoRequest } from './ProtoRequest'
import { type LessonCard, lectureOf, STAGE, type StudyInfo, studyInfo } from './study_info'

/** A report to send with the tap; none if it is empty. */
type Event = StudentEvent | '' | null

/** Homework of a live lesson, or of a chapter of a recorded course. */
export enum E_HOMEWORK {
  /**
   * These numbers reach the host as `type`, so renumbering them would change what it is told.
   */
  LIVE = 1,
  CHAPTER = 2,
}

interface Chapter {
  chapterId?: number
  subjectId?: number
}

/** A chapter of a recorded course, or a topic to review. */
export interface ChapterCard {
  chapterId?: number
  campChapterId?: number
  /**
   * `firstChapter` reads the first entry alone; the host still gets the whole list with the card.
   */
  chapterList?: readonly Chapter[] | null
}

/** An evaluation. It carries its `studyInfoData` once it was opened. */
export interface EvaluationItem {
  id?: number
  name?: string
  code?: string
  catePid?: number
  cateSid?: number
  studyInfoData?: StudyInfo
}

/** What makes up for a missed lesson. */
interface MakeUp {
  cnId?: number
  /**
   * Not optional: an answer without it throws in `enableLearnAICourse`, which then tells the
   * child.
   */
  courseConfig: { recordChapterConfig: { aiType?: number | null } }
}

/**
 * Opens the lessons, all of which run in pages of the host. Every opener tells whether its page opened, and none fails:
 * if the host refuses, the child is told.
 */
export class UIHelper {
  /** Into the live classroom. */
  static async enbleNativeLiveCourse(card: LessonCard, event?: Event, where?: E_CARD_WHERE): Promise<boolean> {
    log(`h5/enbleNativeLiveCourse cardInfo:${JSON.stringify(card)}`)
    const config = session().getNormalCourseConfig()
    // Sent before the wait, so a tap is reported even if the classroom then stays shut.
    report(event, card, where)
    try {
      await openLiveCourse(card, config)
    } catch (error) {
      // Logged and nothing more, since `openLiveCourse` has dealt with telling the child by the
      // time it fails.
      warn(`进入课堂失败:${(error as Error)?.stack}`)
      return false
    }
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.ONE, EVENT_KEY.CLASS_PREPARE)
    return true
  }

  /** Into the recorded lesson that makes up for a missed one. Those that a machine made need a host that knows them. */
  static async enableLearnAICourse(card: LessonCard, event?: Event, where?: E_CARD_WHERE): Promise<boolean> {
    const asking = ask.lessons<MakeUp>(...ProtoRequest.question.liveInfo(card))
    // Taken before the wait, so that the check after it can tell whether the child still wants
    // this lesson.
    const isWanted = newWish()
    try {
      const { respData } = await loading(asking)
      if (!isWanted()) return false
      const { aiType } = respData.courseConfig.recordChapterConfig
      // Null and missing both become -1 and mean not made by a machine. 0 is a real kind: `(0 ??
      // -1) !== -1` is true.
      const isMadeByMachine = (aiType ?? -1) !== -1
      if (isMadeByMachine && !session().getUpdateCheckNew(E_MODULE_CHARS.AI_AUTO_GENERATE)) return false
      // The `await` keeps a late failure inside this `try`; a bare `return` would let it past the
      // `catch`.
      return await UIHelper.openNativeLearnAICourse(card, event, respData, where)
    } catch (error) {
      warn(`${GET_AI_CARDINFO_ERROR}${(error as Error).stack}`)
      // A refusal by the host doesn't come here, because `openHostPage` tells the child itself and
      // resolves to false. This covers a failed request or an answer without the expected fields.
      sayClosed()
      return false
    }
  }

  static openNativeLearnAICourse(card: LessonCard, event: Event | undefined, makeUp: MakeUp, where?: E_CARD_WHERE) {
    // Replaces the text that `report` makes of the id with the number itself: 5, not '5'.
    report(event, card, where, { courseID: card.liveId })
    // `lectureId` comes after the spread, so the recorded lesson's id wins over the one of the
    // missed lesson.
    const studyInfoData = studyInfo({ ...lectureOf(card), lectureId: makeUp.cnId })
    return open('makeup_missed_lesson', 'openNativeLearnAICourse AI补课', { data: makeUp, studyInfoData })
  }

  /** What warms up for a lesson. */
  static openNativePreviewCourse(card: LessonCard, event?: Event, where?: E_CARD_WHERE) {
    // `subjectType` counts only if `subject` is null or missing; a `subject` of 0 is kept.
    const subject = UIHelper.getCourseString(card.subject ?? card.subjectType)
    report(event, card, where, { courseID: card.liveId, subject })
    const publicConfig = session().getNormalCourseConfig()
    const studyInfoData = studyInfo(lectureOf(card))
    return open('course_preview', 'openNativePreviewCourse 预习按钮', { publicConfig, data: card, studyInfoData })
  }

  /** The pages that the teacher showed. */
  static openNativeReviewCourse(card: LessonCard, event?: Event, where?: E_CARD_WHERE) {
    report(event, card, where)
    const publicConfig = session().getNormalCourseConfig()
    const studyInfoData = studyInfo({ ...lectureOf(card), studyStage: STAGE.REVIEW })
    return open('course_review', 'openReviewCourse 课件复习按钮（课程卡片）', {
      data: card,
      publicConfig,
      studyInfoData,
    })
  }

  static openNativeHomeWorkCourse(
    card: LessonCard & ChapterCard,
    type: E_HOMEWORK,
    event?: Event,
    where?: E_CARD_WHERE,
  ) {
    log(`ui_helper/openNativeHomeWork 课后练习 cardInfo:${JSON.stringify(card)}`)
    report(event, card, where)
    const { campChapterId, chapterId, onlineWorkId, courseResourceId, onlineWorkStatus } = card
    // For a chapter the camp's id takes the place of the live lesson's. With `campChapterId` 70
    // and `chapterId` 8 the host gets `liveId` 70 and `campChapterId` 70, while `studyInfo` gets
    // `coursewareId` 8. For a live lesson the key `campChapterId` is left out altogether, as
    // spreading false adds nothing.
    const isChapter = type === E_HOMEWORK.CHAPTER
    const lesson = type === E_HOMEWORK.LIVE ? lectureOf(card) : isChapter ? { coursewareId: chapterId } : {}
    return open('online_homework', 'openNativeHomeWork 课后练习', {
      liveId: isChapter ? campChapterId : card.liveId,
      type,
      onlineWorkId,
      courseResourceId,
      onlineWorkStatus,
      ...(isChapter && { campChapterId }),
      studyInfoData: studyInfo(lesson),
    })
  }

  /** What the lesson was about. It counts as read once it opened. */
  static async openNativeSummaryCourse(card: LessonCard, opened?: () => void, failed?: () => void): Promise<boolean> {
    const publicConfig = session().getPublicConfig()
    const params = { data: card, publicConfig, studyInfoData: studyInfo(lectureOf(card)) }
    const isOpen = await open('course_summary', 'openNativeSummaryCourse 课后总结', params)
    // Waits for the host's answer, so a refused page leaves the summary unread. A `liveId` of 0 or
    // none marks nothing.
    if (isOpen && card.liveId) CRequestData.setReadSummary(card.liveId)
    const after = isOpen ? opened : failed
    after?.()
    return isOpen
  }

  /** The lesson as it was recorded. */
  static openNativePlayBackCourse(card: LessonCard, event?: Event, where?: E_CARD_WHERE, studyStage?: number) {
    report(event, card, where)
    // A `studyStage` of 0 or undefined spreads to nothing, and whatever `lectureOf` gave stays as
    // it is.
    const studyInfoData = studyInfo({ ...lectureOf(card), ...(studyStage && { studyStage }) })
    const params = { data: card, playback: card.playback, studyInfoData }
    return open('course_playback', 'openNativePlayBackCourse 课后回放', params)
  }

  /** The child explains the lesson in a video of its own. `teacherVideoStatus` tells the host how far that got. */
  static openNativeLittleTeacherCourse(
    card: LessonCard,
    teacherVideoStatus: unknown,
    event?: Event,
    button_name?: string,
    page_name?: string,
  ) {
    const step = session().getAttendClassString()
    // Doesn't go through `report`: this event carries the step of the session and the button, and
    // the caller names the page itself instead of passing a place.
    if (event) SENSOR.STUDENT[event]({ step, button_name, courseName: card.chapterName, page_name })
    const publicConfig = session().getPublicConfig()
    const studyInfoData = studyInfo({ ...lectureOf(card), studyStage: STAGE.LITTLE_TEACHER })
    const params = { data: card, publicConfig, teacherVideoStatus, studyInfoData }
    return open('little_teacher', 'openNativeLittleTeacherCourse 小老师信息', params)
  }

  // Recorded courses, reviews and evaluations

  /** A recorded lesson that answers the child; `page` depends on the kind of its chapters. */
  static openNativeAIRecordCourse(
    card: ChapterCard,
    page: 'ai_record_course' | 'ai_record_course_video',
    publicConfig: CourseConfig | undefined,
    courseIndex: number,
    type: number,
  ) {
    // Without a chapter this warns and goes on: the page is still asked for, with `coursewareId`
    // undefined. `openNativeReviweWareCourse` stops in the same case.
    const chapter = firstChapter(card, 'openNativeRecordCourse 录播课（课前预习）')
    const studyInfoData = studyInfo({ coursewareId: chapter?.chapterId, studyStage: STAGE.AI_RECORD })
    const params = { publicConfig, data: card, courseIndex, type, studyInfoData }
    return open(page, 'openNativeAICourse AI录播课', params)
  }

  /**
   * Takes the id from the card itself, not from its list of chapters, so an empty list doesn't
   * matter here.
   */
  static openNativeRecordCourse(card: ChapterCard, publicConfig: CourseConfig | undefined) {
    const studyInfoData = studyInfo({ coursewareId: card.chapterId })
    return open('record_preview', 'openNativeAICourse 录播课', { publicConfig, data: card, studyInfoData })
  }

  /** The review of a topic. */
  static async openNativeReviweWareCourse(data: ChapterCard, type: number): Promise<boolean> {
    log(`ui_helper/openNativeReviweCourseWare 参数:${JSON.stringify(data)}`)
    const chapter = firstChapter(data, 'openNativeReviweWareCourse  专题复习 学情数据参数异常')
    // The host isn't asked, so no tip is shown from here either; the caller just gets false.
    if (!chapter) return false
    const publicConfig = session().getPublicConfig()
    const studyInfoData = studyInfo({ textId: chapter.subjectId, studyStage: STAGE.TOPIC_REVIEW })
    const params = { publicConfig, data, type, studyInfoData }
    return open('open_ReviweCourseWare', 'openNativeReviweCourseWare 专题复习', params)
  }

  static openNativeEvaluationLesson(item: EvaluationItem) {
    const { id, name, code, catePid, cateSid } = item
    const studyInfoData = studyInfo({ catePid, cateSid, lectureId: id, coursewareName: name, coursewareCode: code })
    // Writes into the caller's `item` and sends that same object. The field is there before the
    // host answers, and stays if it refuses.
    const params = Object.assign(item, { studyInfoData })
    return open('evaluation_lesson', 'openNativeEvaluationLesson 专题测评', params)
  }

  // No page

  /** Has the host remind of a lesson that starts in `time` ms. */
  static sendNativeLiveTask(time: number, card: LessonCard) {
    // Changes the caller's card too: `businessCourseware` remains on it after the message is sent.
    const cardData = Object.assign(card, { businessCourseware: 2 })
    const studyInfoData = studyInfo({ ...lectureOf(card), liveId: card.liveId })
    log(`ui_helper/sendNativeLiveTask 上课提醒 mStudyInfoData:${JSON.stringify(studyInfoData)}`)
    const data = { time, cardData, publicConfig: session().getPublicConfig(), studyInfoData }
    // Nothing is handed back, so a caller can't learn from this whether the host took the
    // reminder.
    terrok.sendMessageSyn({ messageName: E_MESSAGE_KEY.EVENT_CLASS_TIME_OFF, data })
  }

  /** A subject's name in reports. */
  static getCourseString(subject?: E_SUBJECT_TYPE | number): string {
    // A missing subject looks up -1. Whatever the table doesn't hold gives '', so reports never
    // get undefined as a name.
    return SUBJECT_NAMES[subject ?? -1] ?? ''
  }
}

/**
 * Stands below the class that uses it, which works because it is read when a method runs, after
 * the module has loaded. Both variants of mathematics share one name, as do both of Chinese.
 */
const SUBJECT_NAMES: Record<number, string> = {
  [E_SUBJECT_TYPE.MATHEMATICS]: '数学',
  [E_SUBJECT_TYPE.MATHEMATICS_AB]: '数学',
  [E_SUBJECT_TYPE.CHINESE]: '语文',
  [E_SUBJECT_TYPE.CHINESE_AB]: '语文',
  [E_SUBJECT_TYPE.ENGLISH]: '英语',
  [E_SUBJECT_TYPE.CODE]: '编程',
}

/**
 * Asks for the instance at every use, so importing this module doesn't touch the session.
 */
const session = () => CPlayerInfo.instance()

/**
 * Sends the report named by `event`, or nothing if that is empty. `more` is spread last, so a
 * caller can replace a standard field such as `courseID` as well as add one like `subject`.
 */
function report(event: Event | undefined, card: LessonCard, where: E_CARD_WHERE | undefined, more?: object) {
  if (!event) return
  const { courseCategory, chapterName: courseName, courseStep, liveId } = card
  // Compared with undefined instead of tested for truth, so that a place numbered 0 would keep its
  // name.
  const page_source = where === undefined ? undefined : E_CARD_WHERE_NAME[where]
  SENSOR.STUDENT[event]({ courseCategory, courseName, courseID: `${liveId}`, courseStep, page_source, ...more })
}

/**
 * The common end of nearly all openers. `what` serves the log alone; `page` is the name the host
 * goes by. The parameters pass through unchanged, and the promise tells whether the page opened.
 */
function open<P extends { studyInfoData?: StudyInfo }>(page: string, what: string, params: P): Promise<boolean> {
  log(`ui_helper/${what} mStudyInfoData:${JSON.stringify(params.studyInfoData)}`)
  return openHostPage(page, params)
}

/**
 * Gives undefined, with a warning, for a list that is null, missing or empty. Whether to go on
 * without a chapter is left to the caller.
 */
function firstChapter({ chapterList }: ChapterCard, what: string): Chapter | undefined {
  const chapter = chapterList?.[0]
  if (!chapter) warn(`ui_helper/${what} is null ${JSON.stringify(chapterList)}`)
  return chapter
}
