import { toInt } from '../../common/convert'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'

/** What the launcher reads of a lesson's record. The host's pages get the whole of it. */
export interface LessonCard {
  /** 0 while the lesson has no date. */
  liveId?: number
  liveStudentId?: number
  /** The lesson's place in a list of courses, if it stands in one. */
  liveCnListId?: number
  catePid?: number
  cateSid?: number
  cnId?: number
  courseCategory?: number | string
  chapterName?: string | null
  courseStep?: number | string
  /** An `E_SUBJECT_TYPE`; some records have it under the other name. */
  subject?: number
  subjectType?: number
  remedialTeachChapterId?: number
  onlineWorkId?: number
  courseResourceId?: number
  onlineWorkStatus?: number
  /** The room in which it was recorded. */
  roomId?: number | string
  cid?: number | string
  playback?: unknown
}

/** Who studies what, for the host's learning data. What a record lacks is left out. */
export interface StudyInfo {
  userId: number
  catePid?: number
  cateSid?: number
  lectureId?: number
  liveId?: number
  coursewareId?: number
  coursewareName?: string
  coursewareCode?: string
  textId?: number
  studyStage?: number
}

/** Stages of learning that the host tells apart. */
export const STAGE = { REVIEW: 5, PLAYBACK: 6, LITTLE_TEACHER: 8, TOPIC_REVIEW: 9, AI_RECORD: 14 } as const

/** 0 when nobody is signed in. */
export const studyInfo = (what: Omit<StudyInfo, 'userId'>): StudyInfo => ({
  userId: toInt(CPlayerInfo.instance().getUserId()),
  ...what,
})

export const lectureOf = ({ catePid, cateSid, cnId }: LessonCard) => ({ catePid, cateSid, lectureId: cnId })
