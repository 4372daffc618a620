import { EVENT_CHILD_LEFT } from '../../common/events'
import { E_WORK_STATUS } from '../../common/lessons/cards'
import { E_COURSE_STATUS, E_DAILY_TIME } from '../../common/lessons/states'
import { ONE_DAY_TICK } from '../../common/time'
import { EventNotice } from '../../core/event/EventNotice'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { isToday } from '../../core/tools/dates'
import type { TopicEvaluation } from '../lesson/studentPageManage'
import type { LessonCard } from '../lesson/study_info'
import type { PracticeLevels } from './practice'

/** What a child should do now. The service leaves out what is done. */
export interface TaskRecord {
  /** The next lesson. */
  liveTask?: (LessonCard & { startTime?: string; checkStatus?: number; liveStatus?: number }) | null
  prepareLessonsTask?: { id?: number; startTime?: string } | null
  onlineWorkTask?: (LessonCard & { startTime?: string }) | null
  subjectEvaTask?: (TopicEvaluation & { startTime?: string }) | null
  /** A recorded course for beginners. */
  recordBeginner?: { campId?: number; recordCid?: number } | null
  rurireWorkTask?: PracticeLevels | null
  /** Whether there is a daily practice. */
  rurireWorkTaskSwitch?: unknown
}

/** Kinds of tasks. */
export type TaskKind = 'preview' | 'work' | 'evaluation' | 'beginner'

/** A line of the card. */
export interface Task {
  kind: TaskKind
  text: string
  /** It stands out. */
  isActive: boolean
  /** A tap leads somewhere. */
  canOpen: boolean
}

/** The ages of the first overdue homework and evaluation that were seen; they decide as long as the child is here. */
const oldest = { work: 0, evaluation: 0 }
EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, oldest, () => Object.assign(oldest, { work: 0, evaluation: 0 }))

/** The tasks with the most urgent one first, and whether it is to be pointed at. */
export function tasksOf(record: TaskRecord, now: number): { tasks: Task[]; isUrgent: boolean } {
  const { prepareLessonsTask, onlineWorkTask, subjectEvaTask, recordBeginner } = record
  const isWorkDone = onlineWorkTask?.onlineWorkStatus === E_WORK_STATUS.YES
  const found: (Task & { rank: number })[] = [
    prepareLessonsTask?.id
      ? { ...open('preview', '预热下一节课'), rank: rankOf('preview', prepareLessonsTask.startTime, now) }
      : { ...done('preview', '完成了课程预热'), rank: -10_000 },
    onlineWorkTask?.liveId && !isWorkDone
      ? {
          ...open(
            'work',
            dated(onlineWorkTask.startTime, now, '去做今日巩固', (day) => `去做${day}的巩固`),
          ),
          rank: rankOf('work', onlineWorkTask.startTime, now),
        }
      : { ...done('work', '巩固都完成了'), isActive: !!onlineWorkTask?.liveId, rank: -50_000 },
    subjectEvaTask?.evaId
      ? {
          ...open(
            'evaluation',
            dated(subjectEvaTask.startTime, now, '去做今天的专题探索', (day) => `去做${day}专题探索`),
          ),
          rank: rankOf('evaluation', subjectEvaTask.startTime, now),
        }
      : { ...done('evaluation', '专题探索都完成了'), rank: -80_000 },
  ]
  if (recordBeginner?.campId) found.push({ ...open('beginner', '去学习入门课'), rank: 66_666 })
  found.sort((a, b) => b.rank - a.rank)
  return { tasks: found.map(({ rank: _, ...task }) => task), isUrgent: found[0].rank > 0 }
}

const open = (kind: TaskKind, text: string): Task => ({ kind, text, isActive: true, canOpen: true })
const done = (kind: TaskKind, text: string): Task => ({ kind, text, isActive: false, canOpen: false })

const startOf = (text: string | undefined) => CTimeTool.createTimeFromLocalTime(text ?? '')

/** What has no readable date can be done today. */
function dated(startTime: string | undefined, now: number, today: string, other: (day: string) => string): string {
  const start = startOf(startTime)
  const moment = start.getDate().getTime()
  return Number.isNaN(moment) || isToday(moment, now) === 0 ? today : other(start.getDateString())
}

/** What is of today comes first, then what is still to come, then what is overdue. */
function rankOf(kind: 'preview' | 'work' | 'evaluation', startTime: string | undefined, now: number): number {
  const weight = { preview: 3, work: 2, evaluation: 1 }[kind]
  const start = startOf(startTime).getDate().getTime()
  if (isToday(start, now) === 0) return 30 + weight
  if (start >= now) return kind === 'preview' ? 1 : 20
  if (kind === 'preview') return 10
  oldest[kind] ||= now - start
  if (kind === 'work') return 12
  if (!oldest.work || !oldest.evaluation) return 10
  return oldest.work <= oldest.evaluation ? 11 : 13
}

/** How near the next lesson is, for the card's button. */
export type NextLesson = 'none' | 'over' | 'prepare' | 'countdown' | 'ready' | 'coursing' | 'leave'

/** `window`: so many ms before it begins the child can go in. */
export function nextLessonOf(
  { liveTask }: TaskRecord,
  now: number,
  window: number,
): { state: NextLesson; left: number } {
  if (!liveTask?.liveId) return { state: 'none', left: 0 }
  const { checkStatus, liveStatus, startTime } = liveTask
  const start = startOf(startTime).getDate().getTime()
  const left = start - now
  const at = (state: NextLesson) => ({ state, left })
  if (isToday(start, now) !== 0 || left >= ONE_DAY_TICK) return at('prepare')
  if (checkStatus === E_DAILY_TIME.ASK_FOR_LEAVE || liveStatus === E_COURSE_STATUS.CANCEL) return at('leave')
  if (liveStatus === E_COURSE_STATUS.OVER) return at('over')
  if (liveStatus === E_COURSE_STATUS.COURSING || left <= 0) return at('coursing')
  return at(left <= window ? 'ready' : 'countdown')
}
