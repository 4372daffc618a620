import type { EENTRANCE_TYPE } from '../../common/lessons/lessons'
import { opens } from '../../core/layout/opens'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { Camp, ListParams } from '../record/camps'
import type { CampRecord, Chapter } from '../record/chapters'
import type { LessonCopy, Place } from '../record/start_part'

const { LAYER_1, LAYER_2, LAYER_3, TIPS } = E_UI_TYPE

const model = 'record'
const MAIN = 'pages/main_ui/assets.atlas'
const RECORD = 'pages/record/chi_record.atlas'
const inRecord = (...names: string[]) => names.map((name) => `pages/record/chi_record/${name}.png`)

const page = { model, type: LAYER_2, atlas: [RECORD, MAIN] }
const tip = { model, type: TIPS, atlas: [MAIN] }

/** The first two were an answer that its opener had; nobody brings one. */
type CampParams = [
  answer: unknown,
  isFinal: boolean,
  camp: Pick<Camp, 'id' | 'campId'> & Partial<Camp>,
  entrance: EENTRANCE_TYPE,
  isExpired?: boolean,
]

/** A chapter of a camp. */
export interface LessonAbout {
  /** The chapter's place in the camp. */
  courseIndex: number
  data: CampRecord
  /** 1: lessons can be rated. */
  isEvaluateDimension: number
  prType: EENTRANCE_TYPE
}

/** What the child wanted to do, with a camp that has this lesson alone, or with the lesson itself. */
export type ChapterWish = Place & ({ text: '确定上课'; data: LessonCopy } | { text: '确定巩固'; data: Chapter })

/** Recorded lessons. */
export const record = {
  record_selview: opens({ ...page, type: LAYER_1, playTrans: true }),
  /** Points at the code of a camp's teacher. */
  record_point: opens({
    model,
    type: TIPS,
    comesByItself: true,
    atlas: [RECORD],
    image: inRecord('img_tishi', 'dhk111'),
  }),
  ai_view: opens<ListParams>(page),
  expired_course: opens<ListParams>({ ...page, atlas: [RECORD] }),
  parents_class: opens<ListParams>(page),
  cousel_view: opens<CampParams>({
    ...page,
    type: LAYER_3,
    image: inRecord('already_unlock', 'bg', 'bg2', 'not_unlock', 'report', 'lqbgicon'),
  }),
  /** What a lesson is about. */
  class_info: opens<LessonAbout>({ ...tip, atlas: [MAIN, RECORD], image: inRecord('img_tip_bg') }),
  cousel_panle_detail: opens<{ dataBig: { respData: CampRecord } }>(tip),
  /** A chapter is locked. */
  pop_lock: opens<[title: string, note: string]>(tip),
  /** Asks whether the child wants to begin without what comes first. */
  pop_pre: opens<ChapterWish>(tip),
  /** What parents should know about a camp, and a code on it, if there is one. */
  publicity: opens<{ fileUrl: string; qrcodeUrl?: string; isScale?: number }>({ ...tip, comesByItself: true }),
}
