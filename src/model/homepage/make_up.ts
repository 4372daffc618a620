import { E_MISSED_COURSE_STATUS } from '../../common/lessons/states'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { formatDate } from '../../core/tools/dates'
import { replyOf } from '../answers'
import { ask } from '../ask'
import { orSeen, seen } from '../claim'
import { ProtoRequest } from '../lesson/ProtoRequest'
import { recordsIn } from '../live_lesson/course_centre'
import type { CourseRecord } from '../live_lesson/lesson'

const PATH = 'api_index.php/index/missed_lesson'

/** A lesson that was missed. */
export type MissedLesson = CourseRecord & { chapterId?: number; missedLessonStatus: E_MISSED_COURSE_STATUS }

/** What makes up for it, and what that costs. */
export interface MakeUpInfo {
  /** Lesson hours; can be a fraction. */
  consumeHourFloat: number
  chapterName?: string
  startTime: string
  liveId: number
  remedialTeachChapterId: number
}

const ALL = -1

/** Which missed lessons to list; -1 stands for all. */
export interface MissedFilter {
  subjectType: number
  typeCatePid: number
  missedLessonStatus: number
}

export interface Choice {
  name: string
  value: number
}

/** What the list can be filtered by. A subject has its courses under one of two names. */
export interface MissedOptions {
  courseCateType: (Choice & { subjectType?: Choice[]; typeCatePid?: Choice[] })[]
  missedLessonStatus: Choice[]
}

/** The lessons, and whether there are terms to read; nothing instead of them when they couldn't be had. */
export async function askMissed(filter: MissedFilter): Promise<{ lessons?: MissedLesson[]; hasTerms: boolean }> {
  try {
    const { respData, protoData } = await ask.lessons<MissedLesson[] | null>(`${PATH}/list`, filter)
    return {
      lessons: respData ? recordsIn(respData) : undefined,
      hasTerms: !!(protoData as { contentStatus?: unknown }).contentStatus,
    }
  } catch (error) {
    const { data } = replyOf(error) as { data?: { contentStatus?: unknown } | null }
    return { hasTerms: !!data?.contentStatus }
  }
}

export async function askMissedOptions(): Promise<MissedOptions | undefined> {
  return (await ask.lessons<MissedOptions>(`/${PATH}/getConfigOptions`).catch(() => undefined))?.respData
}

/** Fails with the service's words if there is nothing that makes up for the lesson. */
export async function askMakeUp(lesson: Partial<MissedLesson>): Promise<MakeUpInfo> {
  return (await ask.lessons<MakeUpInfo>(...ProtoRequest.question.liveInfo(lesson))).respData
}

/**
 * Fails with the service's words if it can't be booked, and gives `false` as long as nobody knows whether it is. Whoever
 * has tried before, `again`, may have booked it already: then it is sent only if the child's lessons say that it isn't.
 */
export async function bookMakeUp({ liveId, remedialTeachChapterId }: MakeUpInfo, again = false): Promise<boolean> {
  const isBooked = async () => {
    const { lessons } = await askMissed({ subjectType: ALL, typeCatePid: ALL, missedLessonStatus: ALL })
    if (!lessons) throw new Error('补课列表请求失败')
    const { WAITTING_DATE, LOST } = E_MISSED_COURSE_STATUS
    const lesson = lessons.find((one) => `${one.liveId}` === `${liveId}`)
    return !!lesson && ![WAITTING_DATE, LOST].includes(lesson.missedLessonStatus)
  }
  const known = again ? await seen(isBooked) : false
  if (known !== false) return !!known
  return orSeen(ask.lessons(`${PATH}/reserveMissedLesson`, { liveId, remedialTeachChapterId, type: 1 }), isBooked)
}

/** "2021-03-05 18:00:00", on the device's clock. */
export function timeOf(startTime: string): string {
  const date = CTimeTool.createTimeFromLocalTime(startTime).getDate()
  return Number.isNaN(date.getTime()) ? '' : formatDate(date)
}
