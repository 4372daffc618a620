import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { listOf } from '../../answers'
import { ask } from '../../ask'
import { claim } from '../../claim'

/** Kinds of tasks. */
export enum DATA_TYPE {
  courseTask = 1,
  dailyTask = 2,
}

/** How far a task's reward is. */
export enum TASK_REWARD_STATE {
  UNFINISHED = 0,
  /** The task is done, its reward waits. */
  UNCLAIMED = 1,
  GETED = 2,
}

export interface Task {
  taskType: DATA_TYPE
  state: TASK_REWARD_STATE
  /** Where the child does it. */
  event?: string
  [more: string]: unknown
}

interface TaskData {
  allTaskList?: Task[] | null
  planList?: Task[] | null
}

const IN_PLAN = 1

/** The child's tasks and its plan. */
export class CTASK {
  private data: TaskData | undefined
  private reward: unknown
  private unread: number | undefined
  private guided = false

  /** Asks for all tasks. Without data in the answer those from before stay. */
  async reqTaskData() {
    const answer = await ask.park<TaskData | null>('/app/task/index', {})
    if (answer.respData) this.data = answer.respData
    return answer
  }

  getmTaskData = () => this.data
  getmAllTaskData = () => this.data?.allTaskList ?? undefined
  getmPlanTaskData = () => this.data?.planList ?? undefined
  getmCourseTaskData = () => this.ofType(DATA_TYPE.courseTask)
  getmDailyTaskData = () => this.ofType(DATA_TYPE.dailyTask)

  /** Whether a reward waits, in the list or in the plan. */
  hasReward(): boolean {
    const tasks = [...listOf(this.data?.allTaskList), ...listOf(this.data?.planList)]
    return tasks.some(({ state }) => state === TASK_REWARD_STATE.UNCLAIMED)
  }

  /** Asks how many tasks are news. */
  async reqUnreadCount() {
    const body = { type: 1, subject: 'task' }
    const { respData } = await ask.park<unknown[] | null>('/app/message/unreadMessageList', body)
    if (respData) this.unread = respData.length
  }

  getmUureadCount = () => this.unread
  setmUureadCount(num: number) {
    this.unread = num
  }

  /** The child has seen the news. */
  async reqReadMassage() {
    await ask.park('/app/message/readMessage', { subject: 'task' })
  }

  /** Moves a task into the plan (1) or back (0). */
  async reqTransCategory(task_id: number, category: 0 | 1) {
    await ask.park('/app/task/transCategory', { task_id, category })
    if (category === IN_PLAN) CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.SET_TASKBUTTON })
  }

  /** Takes a task's reward; `getmReward` has it then. */
  async reqTakeReward(task_id: number) {
    const answer = await claim(
      () => ask.park<{ rewards?: unknown }>('/app/task/getReward', { task_id }),
      () => this.isRewardTaken(task_id),
    )
    this.reward = answer?.respData?.rewards
  }

  getmReward = () => this.reward

  /** Whether the board's finger has shown what to do; once a run is enough. */
  getIsPlayFingerAni = () => this.guided
  setIsPlayFingerAni(value: boolean) {
    this.guided = value
  }

  private async isRewardTaken(task_id: number): Promise<boolean> {
    const { respData } = await this.reqTaskData()
    const tasks = [...listOf(respData?.allTaskList), ...listOf(respData?.planList)]
    // Some tasks are gone with their reward.
    return !!respData && !tasks.some(({ id, state }) => id === task_id && state !== TASK_REWARD_STATE.GETED)
  }

  private ofType(type: DATA_TYPE): Task[] | undefined {
    return this.data?.allTaskList?.filter(({ taskType }) => taskType === type)
  }
}
