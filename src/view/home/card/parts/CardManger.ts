import { type CARD_NULL, E_HOME_CARD_TYPE } from '../../../../common/lessons/home_cards'
import { E_SUBJECT_TYPE } from '../../../../common/lessons/subjects'
import type { Layout } from '../../../../core/layout/layout'
import { error } from '../../../../core/tools/log'
import type { Node } from '../../../../engine/node'
import type { HomeCard, Lesson } from '../../../../model/home/home_records'
import { asHome, homeVariant } from '../../as_home'
import { card_audition_home } from '../card_audition_home'
import { card_course_art } from '../card_course_art'
import { card_course_cn } from '../card_course_cn'
import { card_course_math } from '../card_course_math'
import { card_enter_task } from '../card_enter_task'
import { card_enter_train } from '../card_enter_train'
import { card_grade_eval } from '../card_grade_eval'
import { card_guide } from '../card_guide'
import { card_null } from '../card_null'
import { card_review } from '../card_review'
import { card_review_cn } from '../card_review_cn'
import { card_stage_eval } from '../card_stage_eval'

/** A card of the class tab. It is given its data once, when it stands. */
export type UICard = Node & { initData(card: HomeCard<never>): void }
type CardClass = (new () => UICard) & { readonly layout: Layout }

const { GUID, GUID_PRE, GUID_AUDITION, AUDITION, ENTER_TASK, ENTER_TRAIN } = E_HOME_CARD_TYPE
const { GRADE_EVAL, STAGE_EVAL, REVIEW_MATH, REVIEW_CN, COURSE } = E_HOME_CARD_TYPE
const { CHINESE, CHINESE_AB, ART } = E_SUBJECT_TYPE

const KINDS: { [kind: number]: CardClass } = {
  [GUID]: card_guide,
  [GUID_PRE]: card_guide,
  [GUID_AUDITION]: card_guide,
  [AUDITION]: card_audition_home,
  [ENTER_TASK]: card_enter_task,
  [ENTER_TRAIN]: card_enter_train,
  [GRADE_EVAL]: card_grade_eval,
  [STAGE_EVAL]: card_stage_eval,
  [REVIEW_MATH]: card_review,
  [REVIEW_CN]: card_review_cn,
  [COURSE]: card_course_math,
}

/** Subjects whose lessons have cards of their own. */
const LESSONS: { [subject: number]: CardClass } = {
  [CHINESE]: card_course_cn,
  [CHINESE_AB]: card_course_cn,
  [ART]: card_course_art,
}

function kindOf({ cardType, cardData }: HomeCard): CardClass | undefined {
  const { subject } = (cardData ?? {}) as Partial<Lesson>
  return (cardType === COURSE && LESSONS[subject!]) || KINDS[cardType]
}

/** Builds the cards, in the home's own layout. */
export class CardManger {
  /** A new card for a record; none if its kind has no card. */
  static createCard(card: HomeCard): UICard | undefined {
    const Kind = kindOf(card)
    if (!Kind) return void error(`该类型卡片未配置，卡片类型${card.cardType}`)
    return asHome(() => new Kind())
  }

  /** How wide a record's card will be; 0 if it gets none. */
  static widthOf(card: HomeCard): number {
    return Number(kindOf(card)?.layout.tree(homeVariant()).props.width ?? 0)
  }

  /** Stands in for the cards of an empty tab. */
  static createCardNull(tab: CARD_NULL): card_null {
    return asHome(() => new card_null(tab))
  }
}
