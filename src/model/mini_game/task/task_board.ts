import type { DATA_TYPE, Task } from './CTASK'

/** A task as the board shows it. */
export interface BoardTask extends Task {
  id: number
  name?: string
  dec?: string
  progressCurrent: number
  progressCount: number
  iconUrl?: string
  /** 1 when it may go into the plan. */
  transferable?: number
  rewards?: { itemName: string; itemIcon: string; itemValue: number }[] | null
  /** Until when, in seconds; none without. */
  limit?: number
}

/** Where a reward is taken: in the list, or in the plan. */
export enum TENTER_TYPE {
  TASK = 0,
  PLAN = 1,
}

/** Places of the plan. */
export const MOST_PLANNED = 6

/** How far a task is, from 0 to 1. */
export const shareOf = ({ progressCurrent, progressCount }: BoardTask): number =>
  progressCount > 0 ? Math.max(0, Math.min(progressCurrent / progressCount, 1)) : 0

/** The stars that a task brings. */
export const starsOf = ({ rewards }: BoardTask): number => rewards?.[0]?.itemValue ?? 0

export const ofType = (tasks: readonly BoardTask[], type: DATA_TYPE | undefined) =>
  type ? tasks.filter(({ taskType }) => taskType === type) : [...tasks]
