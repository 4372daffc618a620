import type { EENTRANCE_TYPE } from '../../common/lessons/lessons'
import {
  REQ_COURSE_CENTER,
  REQ_GET_STUDENT_CONTENT,
  REQ_ITEMS_AFTER_CLASS,
  REQ_NEW_COURSE_LIST,
  REQ_TASK,
  reqMap,
} from '../../common/request_paths'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getImageResizerUrl } from '../../core/tools/texts'
import type { ParamRespProto } from '../../terrok/request/envelope'
import { ask } from '../ask'
import type { Question } from '../kept_first'
import { loading } from '../loading'
import { latch, type Receiver, tellTwice } from './tell_twice'

/** Names a lesson. */
interface LessonId {
  liveCnListId?: number
  liveStudentId?: number
  liveId?: number
}

/** Which chapters of a recorded course. */
interface ChapterQuery {
  recordCid?: number
  campId?: number
  getStudyStatus?: number
  keyword?: string
}

const INDEX = 'api_index.php/index'
const ALL_COURSES = 500
/** Who finished a review, and not an exploration. */
const REVIEW = 2

/** Null is left for a request that fails. */
const dataOnly = ({ respData }: ParamRespProto) => [respData ?? [], true]

/** As the service sent it. */
const userId = () => CPlayerInfo.instance().getPlayerInfo().id

/**
 * The data of lessons and courses. Pages take a question and load it with `KeptFirst`. The operations below it ask the
 * same, and tell an object by the name of its method: with what the client keeps and true, once more if the service has
 * something newer, and with null whenever it doesn't answer. They end when the object knows all.
 */
export class CRequestData {
  static readonly question = {
    /** The camps of one kind of recorded lessons. */
    newCateList: (entranceType: EENTRANCE_TYPE): Question => [`${INDEX}/record/newCateList`, { entranceType }],
    /** The chapters of a camp. */
    chapterList: (query: ChapterQuery): Question => [`${INDEX}/record/chapterList`, query],
    /** The evaluation of a camp. */
    evaInfo: (evaId: number): Question => [`${INDEX}/evaluation_center/getEvaInfo`, { userId: userId(), evaId }],
    /** The terms on which missed lessons are made up for. */
    studentContent: (): Question => [REQ_GET_STUDENT_CONTENT, { title: '补课条款' }],
  }

  // Recorded courses

  static getCateList(entranceType: EENTRANCE_TYPE, caller: Receiver, funName?: string) {
    const question = [`${INDEX}/record/cateList`, { entranceType }] as const
    return tellTwice(question, caller, funName, { deliver: dataOnly, number: 2 })
  }

  /** The method gets the data alone. */
  static getNewCateList(entranceType: EENTRANCE_TYPE, caller: Receiver, funName?: string) {
    const question = CRequestData.question.newCateList(entranceType)
    return tellTwice(question, caller, funName, { deliver: dataOnly, number: 3 })
  }

  static getChapterList(query: ChapterQuery, caller: Receiver, funName?: string) {
    const same = latch(caller, 'mBRequestList', 'checkRequestFin')
    return loading(tellTwice(CRequestData.question.chapterList(query), caller, funName, { same, number: 4 }))
  }

  static getEvaInfo(evaId: number, caller: Receiver, funName?: string) {
    const same = latch(caller, 'mBRequestEvaData', 'checkRequestFin')
    return tellTwice(CRequestData.question.evaInfo(evaId), caller, funName, { same, number: 9 })
  }

  /** Whether lessons of a kind, an `E_EVALUATE_TYPE`, can be evaluated; 1 is yes. */
  static async checkEvaluateDimension(type: number): Promise<number | undefined> {
    const path = 'api_index.php/student/evaluate_dimension/checkEvaluateDimension'
    return (await ask.lessons<{ status?: number } | null>(path, { type })).respData?.status
  }

  // The course centre

  /** The method also gets what was asked, and `addSign`. */
  static getCourseCenter(
    data: object & { limit?: number | null },
    caller: Receiver,
    funName?: string,
    addSign?: unknown,
  ) {
    data.limit ??= ALL_COURSES
    const deliver = (answer: ParamRespProto) => [answer, true, data, addSign]
    const same = latch(caller, 'bRequestLiveCard', 'checkIsIniList')
    return tellTwice([REQ_COURSE_CENTER, data], caller, funName, { deliver, same, number: 5 })
  }

  static getTask(caller: Receiver, funName?: string) {
    const same = latch(caller, 'bRequestRwCard', 'checkIsIniList')
    return tellTwice([REQ_TASK], caller, funName, { same, number: 6 })
  }

  static getNewCouseList(type: number | undefined, caller: Receiver, funName?: string) {
    return tellTwice([REQ_NEW_COURSE_LIST, { courseType: type || 1 }], caller, funName, { number: 7 })
  }

  /** The months in which there are lessons. */
  static getLiveMonth(catePid: number, caller: Receiver, funName?: string) {
    const same = latch(caller, 'bRequestMonthList', 'checkIsIniList')
    return tellTwice([`${INDEX}/my/getLiveMonth`, { catePid }], caller, funName, { same, number: 11 })
  }

  // One lesson

  static getCourseDetail({ liveCnListId, liveStudentId }: LessonId, caller: Receiver, funName?: string) {
    const question = [reqMap.getCourseDetail, { liveCnListId, liveStudentId }] as const
    return tellTwice(question, caller, funName, { number: 8 })
  }

  static getGuide({ liveCnListId, liveStudentId, liveId }: LessonId, caller: Receiver, funName?: string) {
    const question = [`${INDEX}/evaluation_center/getGuide`, { liveCnListId, liveStudentId, liveId }] as const
    return tellTwice(question, caller, funName, { number: 10 })
  }

  static getStudentContent(caller: Receiver, funName?: string) {
    return tellTwice(CRequestData.question.studentContent(), caller, funName, { number: 1 })
  }

  // What the service is told; nobody waits for it

  /** The summary of a lesson was read. */
  static setReadSummary(liveId: number) {
    const body = { userId: userId(), liveId }
    for (const path of [`${INDEX}/my/setReadSummary`, 'api_index.php/student/live/setUserViewSummary'])
      ask.lessons(path, body).catch(() => {})
  }

  static setUserReviewTime(subjectId: number) {
    ask.lessons(`${INDEX}/review/setUserReviewTime`, { userId: userId(), subjectId, type: REVIEW }).catch(() => {})
  }

  /** What the last lesson won. */
  static checkItemsAfterClass(): Promise<ParamRespProto> {
    return ask.lessons(REQ_ITEMS_AFTER_CLASS)
  }

  /** The covers of courses, made small. */
  static getNextWndImg(list?: readonly { coverUrl: string }[] | null): string[] {
    return (list ?? []).map(({ coverUrl }) => getImageResizerUrl(coverUrl))
  }
}
