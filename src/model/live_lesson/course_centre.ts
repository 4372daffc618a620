import { REQ_COURSE_CENTER, REQ_TASK } from '../../common/request_paths'
import { ONE_DAY_TICK } from '../../common/time'
import type { CourseConfig } from '../../core/session/records'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { log } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import { ask } from '../ask'
import { DataPoolEx } from '../home/DataPoolEx'
import type { TaskRecord } from '../main_ui/tasks'
import type { CourseRecord } from './lesson'

/** What of a course is asked for. */
export interface CourseFilter {
  catePid?: number
  /** From 1 on; the service decides what a page holds. */
  page?: number
  grade?: number | string
  year?: number
  month?: number
  keyword?: string
}

/** Lessons that belong together. */
interface Series {
  subjectId: number
  subjectName: string
  liveList: CourseRecord[]
}

/** One page of a course. */
export interface CentrePage {
  list: Series[]
  /** Reviews; `cardType` 2 is small, 3 is large. */
  camp: { cardType: number; subjectId: number; chapterName?: string }[]
  /** Evaluations of topics, of Chinese topics and of stages. */
  subjectList: object[]
  chineseSubject: object[]
  stage: object[]
  cateList: { name: string; grade: number | string }[]
  yearList: { year: number | string; month: string[] }[]
  publicConfig?: CourseConfig
}

/** Asks for a page of a course. Other pages that show its topics hear of it. */
export async function askCentre(filter: CourseFilter): Promise<CentrePage> {
  const { respData } = await ask.lessons<Partial<CentrePage> | null>(REQ_COURSE_CENTER, filter)
  if (!respData) throw new Error('没有课程数据')
  DataPoolEx.set(DataPoolEx.MY_COURSE_KEY, respData)
  const { list, camp, subjectList, chineseSubject, stage, cateList, yearList, publicConfig } = respData
  const series = recordsIn(list).map((each) => ({ ...each, liveList: recordsIn(each.liveList) }))
  for (const { liveList } of series) liveList.forEach(noteLesson)
  return {
    list: series,
    camp: recordsIn(camp),
    subjectList: recordsIn(subjectList),
    chineseSubject: recordsIn(chineseSubject),
    stage: recordsIn(stage),
    cateList: recordsIn(cateList),
    yearList: recordsIn(yearList).filter(({ month }) => Array.isArray(month)),
    publicConfig,
  }
}

/** The records of a list, whatever else the service may have put there, or in its place. */
export const recordsIn = <R extends object>(list: readonly (R | null)[] | null | undefined): R[] =>
  Array.isArray(list) ? list.filter((each) => each && typeof each === 'object') : []

/** What the child should do now; nothing if the service doesn't say. */
export async function askTasks(): Promise<TaskRecord | undefined> {
  try {
    return recordsIn([(await ask.lessons<TaskRecord | null>(REQ_TASK)).respData])[0]
  } catch {
    return undefined
  }
}

/** So that it can be seen later what a child was shown about lessons near to today. */
function noteLesson({ startTime, chapterName, prepareLessons, onlineWorkStatus, reviewStatus }: CourseRecord) {
  const away = CTimeTool.createTimeFromLocalTime(startTime).getDate().getTime() - getNowTime().getTime()
  if (Math.abs(Math.floor(away / ONE_DAY_TICK)) <= 30)
    log(`我的课程卡片信息==${chapterName} 预习:${prepareLessons} 练习:${onlineWorkStatus} 复习:${reviewStatus}`)
}
