import { studentApi } from '../../common/student_api'
import { listOf } from '../answers'
import { orSeen } from '../claim'
import { fetchProto } from '../fetchProto'
import { recordsIn } from '../live_lesson/course_centre'
import { CEnReqProto } from './CEnReqProto'
import type { EnglishLesson } from './records'

interface Category {
  /** The stars that it is for. */
  score: number[]
  tags: string[]
}

/** What can be said of a lesson. */
export interface Opinions {
  teacher?: { category?: Category[] }
  network?: { category?: Category[] }
}

export interface Opinion {
  teacherScore: number
  /** 0 if nothing was said of it. */
  networkScore: number
  teacherComment: string
  teacherTags: string[]
  networkTags: string[]
}

/** The tags for a number of stars; the later of two categories holds. */
export const tagsFor = (about: { category?: Category[] } | undefined, stars: number): string[] =>
  listOf(recordsIn(about?.category).findLast(({ score }) => listOf(score).includes(stars))?.tags)

/** Below four stars parents must say what was wrong. */
export const saysTooLittle = ({ teacherScore, teacherComment }: Opinion) =>
  teacherScore < 4 && (teacherComment.length < 10 || !teacherComment.trim())

export async function askOpinions({ startTime }: EnglishLesson): Promise<Opinions> {
  return (await fetchProto[studentApi.enEvaOption]<Opinions>({ courseTime: `${startTime}` })).data ?? {}
}

/** Tells whether the server has it. Only the answer may have got lost: then the child's list of lessons tells. */
export const sendOpinion = (lesson: EnglishLesson, opinion: Opinion): Promise<boolean> => {
  const body = { courseTime: lesson.startTime, courseType: lesson.courseType, ...opinion }
  const sending = fetchProto[studentApi.enEvaSubmit](body, { force: true })
  return orSeen(sending, () => isRated(lesson))
}

async function isRated({ startTime, courseType, topic }: EnglishLesson): Promise<boolean> {
  const day = new Date(startTime)
  const filter = { page: 1, courseType, year: day.getFullYear(), month: day.getMonth() + 1, topic }
  const { list } = await CEnReqProto.reqCourseList(filter)
  return !!listOf(list).find((lesson) => lesson.startTime === startTime)?.evaluated
}

/**
 * Where tags of these widths lie in a grid: in two rows at most. Once one is in the second, all others follow it, so
 * that a long second row may leave the grid.
 */
export function placesFor(widths: readonly number[], gridWidth: number): { x: number; y: number }[] {
  const GAP = 28
  const SECOND = 105
  let [x, y] = [0, 0]
  return widths.map((width, i) => {
    if (i && !y && x + width >= gridWidth) [x, y] = [0, SECOND]
    const place = { x, y }
    x += width + GAP
    return place
  })
}
