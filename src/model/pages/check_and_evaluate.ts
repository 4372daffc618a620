import type { ECLASS_TYPE, ECLASS_TYPE_NEW } from '../../common/lessons/subjects'
import { opens } from '../../core/layout/opens'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { Evaluation } from '../check_and_evaluate/evaluations'
import type { GradeEvaluation } from '../home/home_records'
import type { TopicEvaluation, TopicLesson } from '../lesson/studentPageManage'

const { LAYER_1, LAYER_3, TIPS } = E_UI_TYPE

const model = 'check_and_evaluate'
const MAIN = 'pages/main_ui/assets.atlas'
const GUIDE = 'pages/check_and_evaluate/guide.atlas'
const page = { model, type: LAYER_3, atlas: [MAIN, 'pages/check_and_evaluate/sonimg.atlas'] }

export interface LessonBefore extends TopicLesson {
  missedLessonStatus?: number
  liveId?: number
  remedialTeachChapterId?: number
}

/** A topic to explore, with the lessons that come before it. The new home's cards have the exploration apart. */
export interface TopicToOpen extends TopicEvaluation {
  status?: number
  unLockStatus?: number | boolean
  courseList?: readonly LessonBefore[] | null
  categoryId?: number
  evaluation?: TopicToOpen | null
}

/** Evaluations. */
export const check_and_evaluate = {
  assessment_center: opens({ ...page, type: LAYER_1, playTrans: true }),
  sudoku_score_assess: opens<{ type?: ECLASS_TYPE | ECLASS_TYPE_NEW; match?: boolean }>({
    ...page,
    image: ['pages/check_and_evaluate/sonimg/levelbg.png'],
  }),
  topic_assessment_fold: opens<{ _type?: number; _lableTip?: string; step?: number | null }>(page),
  /** All topics; takes their category. */
  topic_big_list: opens<number>({ ...page, type: TIPS }),
  /** Takes the child's grade, for the host. */
  stage_assess: opens<number | null | undefined>(page),
  /** Only the host hears the category. */
  assess_mathe_finish: opens<{ courseType?: ECLASS_TYPE | ECLASS_TYPE_NEW }>(page),
  lead_assess: opens<Record<string, never>>({ ...page, type: TIPS }),
  /** Some stages aren't done yet. */
  stage_evaluate_pop: opens<{ cardInfos?: Evaluation[]; timestamp?: number }>({ model, type: TIPS, atlas: [GUIDE] }),
  /** What a topic still needs; `pageWhere` is the `E_CARD_WHERE` that it was tapped at. */
  evaluate_precondition: opens<{ cardInfo?: TopicToOpen; pageWhere?: number }>({
    ...page,
    type: TIPS,
    atlas: [GUIDE, 'common_module/explore.atlas'],
  }),
  chinese_evaluation_tips: opens<{ text?: string }>({ model, type: TIPS, atlas: [MAIN] }),
  /** Asks whether an evaluation shall begin anew; 2 if it lies over another question's page. */
  confirm_window: opens<1 | 2>({ model, type: TIPS, isQuestion: true, atlas: [MAIN] }),
  /** Leads to the evaluation that finds the grade. */
  type_guide: opens<{ data?: GradeEvaluation; lesson?: Evaluation }>({
    model,
    type: LAYER_3,
    atlas: [GUIDE, MAIN],
    image: ['pages/background_image_small/bg_sky.jpg'],
  }),
}
