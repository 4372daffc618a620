import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getIsAndroid, getIsPc } from '../../core/tools/device'
import { CEnOpenPage } from './CEnOpenPage'
import type { CourseRemain, EnglishLesson } from './records'

/** Kinds of a child's English tasks. */
export enum taskType {
  /** Lessons can be booked. */
  ONE = 1,
  /** There is something to do. */
  TWO = 2,
  /** Before a lesson. */
  THREE = 3,
  /** After it. */
  FOUR = 4,
  /** The test of a stage. */
  FIVE = 5,
  /** The test of the month. */
  SIX = 6,
}

export interface EnglishTask {
  type: taskType
  title?: string
  /** "试听" for a free lesson. */
  desc?: string
  /** A lesson, or a test by its address; nothing in it if there is nothing to do. */
  data?: unknown
}

/** The lessons that can be booked are free ones. */
export const isTrial = (task: EnglishTask | undefined) => task?.desc === '试听'

export const hasToDo = ({ data }: EnglishTask) => !!data && !['{}', '[]'].includes(JSON.stringify(data))

/** Nothing else counts for a child who has lessons left but none to do anything for. */
export const mustBook = (tasks: readonly EnglishTask[], { mainRemain = 0, intensiveRemain = 0 }: CourseRemain) =>
  mainRemain + intensiveRemain !== 0 && tasks.length < 2

const urlOf = ({ data }: EnglishTask) => (data as { value?: string }).value

/** A task that leads somewhere: what it says when there is nothing to do, and how its tap is reported. */
export const PLANS: Partial<Record<taskType, { none: string; said: string; open: (task: EnglishTask) => unknown }>> = {
  [taskType.THREE]: {
    none: '暂无要完成的预习任务',
    said: '预习任务',
    open: (task) =>
      getIsAndroid() ? CEnOpenPage.openPreClass(task) : CEnOpenPage.openPreReviewCourse(task.data as EnglishLesson),
  },
  [taskType.FOUR]: {
    none: '暂无要完成的练习任务',
    said: '练习任务',
    open: (task) =>
      getIsAndroid() ? CEnOpenPage.openReviewClass(task) : CEnOpenPage.openPreReviewCourse(task.data as EnglishLesson),
  },
  [taskType.FIVE]: {
    none: '暂无要完成的阶段测试',
    said: '阶段测试任务',
    open: (task) => (getIsPc() ? CEnOpenPage.onOpenMergePhase(urlOf(task)) : CEnOpenPage.onOpenEvaluationCenter(task)),
  },
  [taskType.SIX]: {
    none: '暂无要完成的月度测试',
    said: '月度测试任务',
    open(task) {
      // Too old a host says so itself.
      if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.EN_MONTH_PANEL)) return false
      return getIsPc() ? CEnOpenPage.onOpenMergeMonthly(urlOf(task)) : CEnOpenPage.onOpenEvaluationMonth(task)
    },
  },
}
