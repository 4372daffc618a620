import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { CourseConfig } from '../../core/session/records'
import { E_HOMEWORK, UIHelper } from '../lesson/UIHelper'
import { keepCard, type Part } from './card_record'
import { type CampRecord, type Chapter, INTERACTIVE } from './chapters'

/** Which chapter is started: by its camp, and its place in the whole of it. */
export interface Place {
  campId: number
  index: number
}

/** A camp with one chapter, as the host's lessons take it. */
export type LessonCopy = Omit<CampRecord, 'chapterList'> & { chapterList: [Chapter] }

/** The camp's plain fields: what hangs on it isn't sent for a single lesson. */
export const lessonCopy = (camp: CampRecord, chapter: Chapter): LessonCopy => {
  const plain = Object.entries(camp).filter(([, value]) => typeof value !== 'object')
  return { ...(Object.fromEntries(plain) as unknown as CampRecord), chapterList: [chapter] }
}

/** What a lesson asks for first. */
export const lacksPreview = ({ previewId, prepareStatus }: Chapter) => !!previewId && !prepareStatus

export function startPreview(place: Place, chapter: Chapter) {
  leave(place, chapter, 'yx')
  return UIHelper.openNativeRecordCourse(chapter, CPlayerInfo.instance().getPublicConfig())
}

/** `type` 1 for lessons that answer the child, 2 for all others. */
export async function startLesson(place: Place, copy: LessonCopy, publicConfig: CourseConfig | undefined, type: 1 | 2) {
  const [chapter] = copy.chapterList
  const isVideo = chapter.type === INTERACTIVE
  if (isVideo && !CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.INTERACTIVE_VIDEO)) return false
  leave(place, chapter, 'stu')
  const page = isVideo ? 'ai_record_course_video' : 'ai_record_course'
  return UIHelper.openNativeAIRecordCourse(copy, page, publicConfig, place.index, type)
}

export function startExercise(place: Place, chapter: Chapter) {
  leave(place, chapter, 'work')
  // The host's page takes whatever the service says about it, here as for live lessons.
  const card = chapter as unknown as Parameters<typeof UIHelper.openNativeHomeWorkCourse>[0]
  return UIHelper.openNativeHomeWorkCourse(card, E_HOMEWORK.CHAPTER, '课后练习按钮（课程详情）')
}

export function leave({ campId, index }: Place, { getStarNum = 0 }: Chapter, sign: Part) {
  keepCard(campId, { index, starNumber: getStarNum, sign })
}
