import type { ECLASS_TYPE } from '../../common/lessons/subjects'
import { ask } from '../ask'
import { openHostPage } from '../host_page'
import { ProtoRequest } from '../lesson/ProtoRequest'
import { type EvaluationItem, UIHelper } from '../lesson/UIHelper'

/** One evaluation of a list. The host gets the whole record, with its kind. */
export interface Evaluation extends EvaluationItem {
  /** An `E_EVALUATION`; anything else counts as not begun. */
  status?: number
  testImgUrl?: string
  /** 1: the teachers recommend it. */
  isRecommend?: number
  /** 2: it can be done again. */
  gradeType?: number
  step?: number | string
  courseNames?: string
  subjectTypePro?: number
  /** The full report stands; until then there is only a result. */
  reportGenerateStatus?: number | boolean
  chineseReportUrl?: string
  /** Its month, "2019-08". */
  time?: string
}

/** Kinds of evaluations, as the host and the service know them. */
export enum KIND {
  TOPIC = 2,
  CAMP_OLD = 3,
  GRADE = 4,
  STAGE = 5,
  CAMP = 6,
}

export const CENTER = 'api_index.php/index/evaluation_center'

/** The evaluations of an answer. Without a list it is no answer at all. */
export function evaluationsIn(list: unknown): Evaluation[] {
  if (!Array.isArray(list)) throw new TypeError('没有测评列表')
  return list.filter((item) => item && typeof item === 'object')
}

/** Has the host run an evaluation. What the client keeps of the list stays as the service sent it. */
export const startEvaluationOf = (item: Evaluation, categoryId: KIND): Promise<boolean> =>
  UIHelper.openNativeEvaluationLesson({ ...item, categoryId } as Evaluation)

export const openReportOf = (item: Evaluation, categoryId: KIND): Promise<boolean> =>
  openHostPage('open_evaluation_report', { ...item, categoryId })

/** The evaluations of stages, as they are now. */
export const askStages = async (): Promise<Evaluation[] | null> =>
  (await ask.lessons<Evaluation[] | null>(...ProtoRequest.question.stageEvaluationList)).respData

/** Whether a category can be chosen now; without an answer it can't. */
export async function isCategoryOn(what: 'checkGradeEvaType' | 'checkSubjectEvaType', type: ECLASS_TYPE) {
  try {
    const { respData } = await ask.lessons<{ status?: number | string } | null>(`${CENTER}/${what}`, { type })
    return Number.parseInt(`${respData?.status}`, 10) === 1
  } catch {
    return undefined
  }
}
