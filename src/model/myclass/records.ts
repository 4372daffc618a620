import type { CourseRecord } from '../live_lesson/lesson'
import type { MYCLASS_CARD } from './MyClassConst'

/** A course that the child has. */
export interface MyClassCategory {
  id: number
  name?: string
  desc?: string
  coverUrl?: string
  /** An `E_SUBJECT_TYPE`. */
  subjectType?: number
  /** 1 is a main course, 2 goes beyond it. */
  type?: number
  gradeList?: Grade[]
}

export interface Grade {
  id: number
  name?: string
}

export interface CategoryList {
  list?: MyClassCategory[] | null
  /** Lessons that something could still make up for. */
  missedLessonCount?: number
}

/** A unit of a course. */
export interface Subject {
  id: number
  name?: string
  desc?: string
  /** 1: the child is at it. */
  studyStatus?: number
}

/** A lesson, a camp or an evaluation. What isn't read here passes through to the pages that it opens. */
export interface MyClassRecord extends Partial<CourseRecord> {
  myclasstype?: MYCLASS_CARD
  name?: string
  courseName?: string
  gameUrl?: string
  startTimeWeek?: string
  /** 3: it can be watched again. */
  recordStatus?: number
  /** Of a stage's evaluation. */
  step?: number
}

/** One page of a unit's lessons, as the service has it. */
export interface CourseList {
  /** Only the first one counts. */
  list?: {
    studyStatus?: number
    subjectDesc?: string
    subjectId?: number
    subjectName?: string
    liveList?: MyClassRecord[]
  }[]
  camp?: MyClassRecord[]
  subjectList?: MyClassRecord[]
  stage?: MyClassRecord[]
  page?: { page: number; limit: number; total: number } | null
  limit?: number
}

export interface MyClassSubjectInfo {
  /** The unit that was asked for. */
  unionId: number
  studyStatus?: number
  subjectDesc?: string
  subjectId?: number
  subjectName?: string
}

/** All of a unit's lessons that have come so far. */
export interface MyClassCoursePage {
  isEndPage: boolean
  info: MyClassSubjectInfo | undefined
  list: MyClassRecord[]
  /** The lessons by the service's pages, from 1 on: one that comes again takes its own place. */
  pages: MyClassRecord[][]
}

/** How often the child was there: 1, was absent: 2, was on leave: 3, or missed a lesson: 4. */
export interface SignCount {
  type: number
  count: number
}
