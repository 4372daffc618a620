import { ask } from '../ask'

/** What the service has to say about a course. */
export interface CourseContent {
  title?: string
  /** Headings over its facts and over its parts, where both are shown. */
  courseTitle1?: string
  courseTitle2?: string
  courseDetail?: { title: string; value: string }[] | null
  coverUrl?: string
  videoUrl?: string
  /** Its parts, each with a tall picture. */
  courseTitleImg?: { title?: string; img?: string }[] | null
  /** A code with which parents reach the adviser. */
  qrCodeFileUrl?: string
}

export const askCourseContent = (id: unknown, mayBeKept = false) =>
  ask.lessons<CourseContent | null>('api_index.php/index/course_content/contentDetail', { id }, { mayBeKept })
