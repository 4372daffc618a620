import type { ECLASS_STAUS, ELOCK_STATUS, ESTUDY_STATUS } from '../../common/lessons/lessons'
import type { CourseConfig } from '../../core/session/records'

/** A chapter of a camp: a lesson, and perhaps something before and after it. The host's pages get the whole record. */
export interface Chapter {
  chapterId: number
  chapterName: string
  coverUrl: string
  /** "2021-03-05 19:30", in the server's zone. */
  unlockTime: string
  lockStatus: ELOCK_STATUS
  /** How far the child got in the lesson itself. */
  studyStatus: ESTUDY_STATUS | ECLASS_STAUS
  /** What comes before the lesson, if anything does, and whether it is done. */
  previewId?: number
  prepareStatus?: boolean
  /** What comes after the lesson, if anything does, and whether it is done. */
  onlineWorkId?: number
  onlineWorkStatus?: boolean
  /** Three for each part, nine at most. */
  getStarNum?: number
  playNum?: number
  /** 5 is an interactive video, which needs a host that knows it. */
  type?: number
  /** The host names it so when its lesson has ended. */
  relationId?: number
  /** An `E_EVALUATE_STATUS`. */
  isEvaluate?: number
  campChapterId?: number
  /** A piece of HTML. */
  about?: string | null
  reportId?: number
}

/** A camp with its chapters, or with those that a search has found. */
export interface CampRecord {
  id: number
  campId: number
  name: string
  /** 1: its lessons are marked as studied as soon as they end. */
  newRole?: number
  /** How many chapters there will be. */
  presetNum?: number
  chapterList: Chapter[]
  /** The challenge at the end of the camp, if there is one, and whether it is open. */
  campEvalId?: number
  campEvalStatus?: boolean
  noticeBeforeClassStatus?: number
  noticeBeforeClassImgUrl?: string[]
  moreDetailStatus?: number
  moreDetailUrl?: string
  evaStatus?: number
  /** Came with the answer; pages of the host want it. */
  publicConfig?: CourseConfig
}

export const INTERACTIVE = 5

/** What there is to read or do before the camp begins: a notice, a self-evaluation, details, or some of them. */
export enum RECORD_RELETYPE {
  XUZHI = 1,
  ASSESS = 2,
  DETAIL = 3,
  NULLYE = 4,
  XA = 5,
  XD = 6,
  XAD = 7,
  DA = 8,
}

type Flags = Pick<CampRecord, 'noticeBeforeClassStatus' | 'moreDetailStatus' | 'evaStatus'>

/** By notice, details and self-evaluation. */
const KINDS: { [flags: string]: RECORD_RELETYPE } = {
  '100': RECORD_RELETYPE.XUZHI,
  '110': RECORD_RELETYPE.XD,
  '101': RECORD_RELETYPE.XA,
  '111': RECORD_RELETYPE.XAD,
  '010': RECORD_RELETYPE.DETAIL,
  '001': RECORD_RELETYPE.ASSESS,
  '000': RECORD_RELETYPE.NULLYE,
  '011': RECORD_RELETYPE.DA,
}

export const materialOf = ({ noticeBeforeClassStatus, moreDetailStatus, evaStatus }: Flags): RECORD_RELETYPE =>
  KINDS[[noticeBeforeClassStatus, moreDetailStatus, evaStatus].map((flag) => (flag === 1 ? 1 : 0)).join('')]

/** Studied to its end. */
export const isStudied = ({ studyStatus }: Pick<Chapter, 'studyStatus'>) => studyStatus === 2
