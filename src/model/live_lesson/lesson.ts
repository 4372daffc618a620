import { E_PLAYBACK_STATUS, E_WORK_STATUS, TICK_3_HOURS, TICK_15_MINS, TICK_24_HOURS } from '../../common/lessons/cards'
import { E_COURSE_STATUS, E_DAILY_TIME, E_MISSED_COURSE_STATUS } from '../../common/lessons/states'
import { E_SUBJECT_TYPE } from '../../common/lessons/subjects'
import { ONE_DAY_TICK } from '../../common/time'
import type { LessonCard } from '../lesson/study_info'

const { WAITTING, COURSING, OVER } = E_COURSE_STATUS
const { NOT_SIGN, SIGN, ASK_FOR_LEAVE, CUT_CLASSES } = E_DAILY_TIME
const { WAITTING_DATE, DATED, OPEN, COURSED } = E_MISSED_COURSE_STATUS
const { NO, YES } = E_WORK_STATUS

/** A live lesson as the course centre has it. The host's lesson pages get the whole record. */
export interface CourseRecord extends LessonCard {
  /** "2021-03-05 18:00", in the server's zone. */
  startTime: string
  /** An `E_COURSE_STATUS`. */
  status: number
  /** An `E_DAILY_TIME`. */
  checkStatus: number
  /** An `E_COURSE_TYPE`. */
  courseType?: number
  coverUrl?: string | null
  /** Stars won. */
  score?: number | null
  /** 1: the child has said how it liked the lesson. */
  isEvaluate?: number
  /** Whether there is a preview, and homework; unless it is 0 or less there is. */
  isPrepareStatus?: unknown
  isOnlineWorkStatus?: unknown
  /** `E_WORK_STATUS` each. */
  prepareLessons?: number
  reviewStatus?: number
  summaryStatus?: number
  readSummary?: number
  summaryUrl?: string | null
  /** `expire` are the days for which it can be watched; 0 stands for always. */
  playback?: { data?: { status?: number; expire?: number } | null } | null
  /** An `E_MISSED_COURSE_STATUS`. */
  missedLessonStatus?: number
  littleTeacher?: LittleTeacher | null
}

/** The child explains the lesson in a video; `limitTime` is the deadline in seconds, 0 for none. */
interface LittleTeacher {
  /** Above 0 the lesson has it. */
  littleTeacherStatus?: number
  limitTime?: number
  /** An `E_WORK_STATUS`. */
  userLittleTeacherStatus?: number
  littleTeacherScore?: number
}

/** How near a lesson is. */
export enum EX_KEY_TIME {
  OUT_OF_24_HOURS = 0,
  IN_24_HOURS = 1,
  IN_3_HOURS = 2,
  IN_15_MINS = 3,
  /** It should have begun. */
  COURSE_TIME_START_BUT_TEACHER_NOT_IN = 4,
  COURSE_STARTED = 5,
  COURSE_END = 6,
}

/** How near a lesson is that begins in so many ms. */
export function getKeyTime(left: number, status: number): EX_KEY_TIME {
  if (status === COURSING) return EX_KEY_TIME.COURSE_STARTED
  if (status === OVER) return EX_KEY_TIME.COURSE_END
  if (left > TICK_24_HOURS) return EX_KEY_TIME.OUT_OF_24_HOURS
  if (left > TICK_3_HOURS) return EX_KEY_TIME.IN_24_HOURS
  if (left > TICK_15_MINS) return EX_KEY_TIME.IN_3_HOURS
  return left > 0 ? EX_KEY_TIME.IN_15_MINS : EX_KEY_TIME.COURSE_TIME_START_BUT_TEACHER_NOT_IN
}

// What belongs to a lesson

const isOffered = (flag: unknown) => !(Number(flag) <= 0)
export const hasPreview = ({ isPrepareStatus }: CourseRecord) => isOffered(isPrepareStatus)
export const hasWork = ({ isOnlineWorkStatus }: CourseRecord) => isOffered(isOnlineWorkStatus)

/** Only lessons of Chinese have one. */
export const hasLittleTeacher = ({ subjectType, littleTeacher }: CourseRecord) =>
  (subjectType === E_SUBJECT_TYPE.CHINESE || subjectType === E_SUBJECT_TYPE.CHINESE_AB) &&
  (littleTeacher?.littleTeacherStatus ?? 0) > 0

/** Days since a moment, begun ones included. */
export const daysSince = (moment: number, now: number) => Math.abs(Math.floor((moment - now) / ONE_DAY_TICK))

// What a lesson's card offers

/** What the buttons of a lesson's card can be. */
export type LessonButton =
  | 'PREVIEW'
  /** Beside a larger one. */
  | 'PREVIEW_2'
  | 'READY'
  | 'COURSING'
  | 'ASK_FOR_LEAVE'
  | 'REVIEW'
  | 'WORK'
  | 'LETTLE_TEACHER'
  | 'RECORD'
  | 'DATE_COURSE'
  | 'AI_COURSE'
  | 'SUMMARY'
  | 'COURSE_REPORT'

type Todo = 'LETTLE_TEACHER' | 'WORK' | 'REVIEW' | 'SUMMARY'

/** Whether something is left to do after a lesson. */
const TODO: Record<Todo, (lesson: CourseRecord, now: number) => boolean> = {
  LETTLE_TEACHER: (lesson, now) => {
    const { limitTime, userLittleTeacherStatus } = lesson.littleTeacher ?? {}
    return hasLittleTeacher(lesson) && userLittleTeacherStatus === NO && (!limitTime || limitTime * 1000 > now)
  },
  WORK: (lesson) => lesson.onlineWorkId !== 0 && lesson.onlineWorkStatus === NO && hasWork(lesson),
  REVIEW: ({ reviewStatus }) => reviewStatus === NO,
  SUMMARY: ({ summaryStatus, readSummary }) => summaryStatus === YES && readSummary === NO,
}

/** The one or two things that a child can do about a lesson that begins at `start`. */
export function buttonsOf(lesson: CourseRecord, start: number, now: number): LessonButton[] {
  const first = (...steps: Todo[]) => steps.find((step) => TODO[step](lesson, now))
  const attended = () => first('LETTLE_TEACHER', 'WORK', 'REVIEW', 'SUMMARY') ?? recordingOf(lesson, start, now)
  switch (lesson.checkStatus) {
    case NOT_SIGN:
      return before(lesson, start - now)
    case SIGN:
      return [attended()]
    case CUT_CLASSES:
      return [first('LETTLE_TEACHER', 'WORK', 'REVIEW', 'SUMMARY') ?? 'COURSE_REPORT']
    case ASK_FOR_LEAVE:
      break
    default:
      return []
  }
  if (lesson.status !== OVER) return onLeave(lesson, start - now)
  switch (lesson.missedLessonStatus) {
    case WAITTING_DATE:
      return ['DATE_COURSE']
    case DATED:
    case OPEN:
      return ['AI_COURSE']
    case COURSED:
      return [first('LETTLE_TEACHER', 'WORK', 'SUMMARY') ?? 'COURSE_REPORT']
    default:
      return [attended()]
  }
}

function before(lesson: CourseRecord, left: number): LessonButton[] {
  if (lesson.status === COURSING) return ['COURSING']
  // It can't be over without a word about the child: there is nothing to offer then.
  if (lesson.status !== WAITTING) return []
  if (!hasPreview(lesson) || left <= 0) return ['READY']
  return left > TICK_15_MINS ? ['PREVIEW'] : ['PREVIEW_2', 'READY']
}

function onLeave(lesson: CourseRecord, left: number): LessonButton[] {
  const canPreview = hasPreview(lesson) && left > 0
  if (canPreview && left > TICK_15_MINS) return ['PREVIEW']
  if (lesson.status !== WAITTING && lesson.status !== COURSING) return []
  return canPreview ? ['PREVIEW_2', 'ASK_FOR_LEAVE'] : ['ASK_FOR_LEAVE']
}

/** The recording, as long as it can be watched; the summary while it is made. */
function recordingOf({ playback }: CourseRecord, start: number, now: number): LessonButton {
  const { status, expire } = playback?.data ?? {}
  const { IN_RECORD, RECORD_COMP, IN_SYNTHESIS, SYNTHESIS_COMP } = E_PLAYBACK_STATUS
  if (status === IN_RECORD || status === RECORD_COMP || status === IN_SYNTHESIS) return 'SUMMARY'
  return status === SYNTHESIS_COMP && !(expire && daysSince(start, now) > expire) ? 'RECORD' : 'COURSE_REPORT'
}
