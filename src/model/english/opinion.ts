import { fetchProto } from '../../core/request/fetchProto'
import { listOf } from '../ask'
import { recordsIn } from '../cards/course_centre'
import { whileHere } from '../while_here'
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
  const body = { courseTime: `${startTime}` }
  return (await whileHere(fetchProto['/api_index.php/stellan/course/evaOption']<Opinions>(body))).data ?? {}
}

/** Always reaches the server, also when the same was said before. */
export const sendOpinion = ({ startTime, courseType }: EnglishLesson, opinion: Opinion) => {
  const body = { courseTime: startTime, courseType, ...opinion }
  return whileHere(fetchProto['/api_index.php/stellan/course/evaSubmit'](body, { force: true }))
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
