import type { CourseStatus, E_EN_CARD_TYPE } from '../../common/lessons/english'

/** One English lesson. The cards move its state on as time passes. */
export interface EnglishLesson {
  courseId: number | string
  courseStatus: CourseStatus
  /** The state in words. */
  courseStatusDesc: string
  /** In ms. */
  startTime: number
  endTime: number
  topic?: string | null
  picture?: string | null
  /** An `E_EN_COURSE_TYPE`, or another kind. */
  courseType: number
  /** What the child has done. */
  preview?: boolean | number
  review?: boolean | number
  joinClass?: boolean | number
  evaluated?: boolean | number
  /** Its teacher has a certificate to show. */
  certificate?: boolean | number
  teacherId?: number | string
  /** A lesson with the computer's teacher: 1 there is none, 3 the child should see it. */
  chineseTeacherAi?: number
  level?: number
  unit?: number
  lesson?: number
  /** From where the child went on; for the host's own reports. */
  pageFrom?: string
}

/** A record of the English home: lessons in one state, or one other card. */
export interface CardRecord {
  type: E_EN_CARD_TYPE
  desc?: string
  data?: unknown
}

export interface CardAnswer {
  list?: CardRecord[] | null
  /** For the host, which reads them. */
  currentTimestamp?: number
  prepareTime?: number
}

/** A page of lessons. */
export interface LessonPage {
  list?: EnglishLesson[] | null
  page?: number
  pageSize?: number
  /** How many lessons there are on all pages. */
  pageTotal?: number
}

/** Which lessons of the child are asked for. What was chosen and taken back is `null`. */
export interface LessonFilter {
  page: number
  courseType: number
  level?: number | null
  stage?: number | null
  year?: number | null
  month?: number | null
  topic?: string | null
}

/** The video about how a lesson goes. */
export interface GuideVideo {
  url?: string
  /** False until it was played. */
  popup?: boolean
  /** False until the film that opens the English area was played. */
  popupAnimation?: boolean
}

/** What the child has left, and how far it is. */
export interface CourseRemain {
  /** Nothing above 0 before somebody has found it. */
  level?: number | null
  levelStage?: string
  /** The account. */
  user?: string
  mainRemain?: number
  campRemain?: number
  intensiveRemain?: number
  /** Address of the test that finds the level. */
  rankLevel?: string
}
