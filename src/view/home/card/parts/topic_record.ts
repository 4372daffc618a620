import type { ReviewUnit, TopicEvaluation, TopicLesson } from '../../../../model/lesson/studentPageManage'

/** What opens only after the lessons of a topic. */
interface Locked {
  /** 0 is locked. */
  unLockStatus?: number
  /** 2 is done, with a report. */
  status?: number
  courseList?: readonly TopicLesson[]
  courseConfig?: unknown
}

/** To go over the lessons once more. */
export interface TopicReview extends Locked, ReviewUnit {
  /** 1 once the child did it. */
  reviewStatus?: number
  gameUrl?: string
}

/** To explore; the child's answers are evaluated. */
export interface TopicExploration extends Locked, TopicEvaluation {
  /** Names the lessons of a Chinese topic. */
  courses?: string | null
  categoryId?: number
}

/** A topic's card. Its report and what opens it read more. */
export interface Topic {
  name?: string
  courses?: string | null
  courseList?: readonly TopicLesson[]
  evaId?: number
  subjectId?: number
  subjectName?: string
  courseCategory?: number | string
  courseStep?: number | string
  review?: TopicReview | null
  evaluation?: TopicExploration | null
}
