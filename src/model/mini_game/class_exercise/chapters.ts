import { chapterStatus } from '../../../common/playground/exercise'
import type { Chapter } from './records'

const { SHOW, LOCK } = chapterStatus
const DONE = 2

/** A map that is open, not begun yet, and not the one where the child is. */
export const isNew = (chapter: Chapter, mapCode: string | undefined) =>
  chapter.chapterStatus === SHOW && chapter.totalMark === 0 && chapter.mapCode !== mapCode

export const isOtherReady = (chapters: readonly Chapter[], mapCode: string | undefined) =>
  chapters.some((chapter) => isNew(chapter, mapCode))

/** Nothing is left to do, and nothing waits for a lesson. */
export const areAllDone = (chapters: readonly Chapter[]) =>
  chapters.every(({ chapterStatus: state, status }) => state !== LOCK && (state !== SHOW || status === DONE))

/** A map opens after the next lesson. */
export const isOneLocked = (chapters: readonly Chapter[]) => chapters.some(({ chapterStatus: state }) => state === LOCK)
