import type { EENTRANCE_TYPE } from '../../common/lessons/lessons'
import {
  REQ_COURSE_CENTER,
  REQ_GET_STUDENT_CONTENT,
  REQ_NEW_COURSE_LIST,
  REQ_TASK,
  reqMap,
} from '../../common/request_paths'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getImageResizerUrl } from '../../core/tools/texts'
import type { ParamRespProto } from '../../terrok/request/envelope'
import { ask } from '../ask'
import { askAndRefresh, latch, type Receiver } from './refresh'

/** Names a lesson. */
interface LessonId {
  liveCnListId?: number
  liveStudentId?: number
  liveId?: number
}

/** Which chapters of a recorded course. */
export interface ChapterQuery extends Record<string, unknown> {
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
const dataOnly = { deliver: ({ respData }: ParamRespProto) => [respData ?? [], true] }

/**
 * The data of lessons and courses. The first operations tell a page at once what the client keeps, by calling its
 * method `funName` with the answer and true, and once more if the service has something newer. They give null when the
 * request fails.
 */
export class CRequestData {
  // Recorded courses

  static getCateList(entranceType: EENTRANCE_TYPE, caller: Receiver, funName?: string) {
    const request = { proto: `${INDEX}/record/cateList`, reqData: { entranceType } }
    return askAndRefresh(request, caller, funName, { ...dataOnly, number: 2 })
  }

  /** The camps of one kind of recorded lessons. The method gets their data alone. */
  static getNewCateList(entranceType: EENTRANCE_TYPE, caller: Receiver, funName?: string) {
    const request = { proto: `${INDEX}/record/newCateList`, reqData: { entranceType } }
    return askAndRefresh(request, caller, funName, { ...dataOnly, number: 3 })
  }

  /** The chapters of a camp. */
  static getChapterList(reqData: ChapterQuery, caller: Receiver, funName?: string) {
    const unchanged = latch(caller, 'mBRequestList', 'checkRequestFin')
    const request = { proto: `${INDEX}/record/chapterList`, reqData }
    return askAndRefresh(request, caller, funName, { unchanged, number: 4 })
  }

  /** The evaluation of a camp. */
  static getEvaInfo(evaId: number, caller: Receiver, funName?: string) {
    const unchanged = latch(caller, 'mBRequestEvaData', 'checkRequestFin')
    const request = { proto: `${INDEX}/evaluation_center/getEvaInfo`, reqData: { userId: userId(), evaId } }
    return askAndRefresh(request, caller, funName, { unchanged, number: 9 })
  }

  /** Whether lessons of a kind, an `E_EVALUATE_TYPE`, can be evaluated; 1 is yes. */
  static async checkEvaluateDimension(type: number): Promise<number | undefined> {
    const proto = 'api_index.php/student/evaluate_dimension/checkEvaluateDimension'
    return (await ask.lessons<{ status?: number } | null>(proto, { type })).protoData.data?.status
  }

  // The course centre

  /** The method also gets what was asked, and `addSign`. */
  static getCourseCenter(data: Record<string, unknown>, caller: Receiver, funName?: string, addSign?: unknown) {
    data.limit ??= ALL_COURSES
    const deliver = (answer: ParamRespProto) => [answer, true, data, addSign]
    const unchanged = latch(caller, 'bRequestLiveCard', 'checkIsIniList')
    const request = { proto: REQ_COURSE_CENTER, reqData: data }
    return askAndRefresh(request, caller, funName, { deliver, unchanged, number: 5 })
  }

  static getTask(caller: Receiver, funName?: string) {
    const unchanged = latch(caller, 'bRequestRwCard', 'checkIsIniList')
    return askAndRefresh({ proto: REQ_TASK }, caller, funName, { unchanged, number: 6 })
  }

  static getNewCouseList(type: number | undefined, caller: Receiver, funName?: string) {
    const request = { proto: REQ_NEW_COURSE_LIST, reqData: { courseType: type || 1 } }
    return askAndRefresh(request, caller, funName, { number: 7 })
  }

  /** The months in which there are lessons. */
  static getLiveMonth(catePid: number, caller: Receiver, funName?: string) {
    const unchanged = latch(caller, 'bRequestMonthList', 'checkIsIniList')
    const request = { proto: `${INDEX}/my/getLiveMonth`, reqData: { catePid } }
    return askAndRefresh(request, caller, funName, { unchanged, number: 11 })
  }

  // One lesson

  static getCourseDetail({ liveCnListId, liveStudentId }: LessonId, caller: Receiver, funName?: string) {
    const request = { proto: reqMap.getCourseDetail, reqData: { liveCnListId, liveStudentId } }
    return askAndRefresh(request, caller, funName, { number: 8 })
  }

  static getGuide({ liveCnListId, liveStudentId, liveId }: LessonId, caller: Receiver, funName?: string) {
    const reqData = { liveCnListId, liveStudentId, liveId }
    const request = { proto: `${INDEX}/evaluation_center/getGuide`, reqData }
    return askAndRefresh(request, caller, funName, { number: 10 })
  }

  /** The terms on which missed lessons are made up for. */
  static getStudentContent(caller: Receiver, funName?: string) {
    const request = { proto: REQ_GET_STUDENT_CONTENT, reqData: { title: '补课条款' } }
    return askAndRefresh(request, caller, funName, { number: 1 })
  }

  // What the service is told; nobody waits for it

  /** The summary of a lesson was read. */
  static setReadSummary(liveId: number) {
    const reqData = { userId: userId(), liveId }
    for (const proto of [`${INDEX}/my/setReadSummary`, 'api_index.php/student/live/setUserViewSummary'])
      ask.lessons(proto, { ...reqData }).catch(() => {})
  }

  static setUserReviewTime(subjectId: number) {
    const reqData = { userId: userId(), subjectId, type: REVIEW }
    ask.lessons(`${INDEX}/review/setUserReviewTime`, reqData).catch(() => {})
  }

  /** What the last lesson won. */
  static checkItemsAfterClass(): Promise<ParamRespProto> {
    return ask.lessons('app/message/checkItemsAfterClass')
  }

  /** The covers of courses, made small. */
  static getNextWndImg(list?: readonly { coverUrl: string }[] | null): string[] {
    return (list ?? []).map(({ coverUrl }) => getImageResizerUrl(coverUrl))
  }
}

/** As the service sent it. */
const userId = () => CPlayerInfo.instance().getPlayerInfo().id
