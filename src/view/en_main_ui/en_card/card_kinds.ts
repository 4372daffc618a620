/*
 * Tells for each type of English record which card shows it and how its records are told apart.
 * Types without an entry, such as SPLIT, are passed over by EnCardContainer. Finished and coming
 * lessons share one factory.
 */
import { E_EN_CARD_TYPE } from '../../../common/lessons/english'
import { CardFactory } from '../../main_ui/strip/card_factory'
import { en_card_course } from './en_card_course'
import { en_card_empty } from './en_card_empty'
import { en_card_evaluation } from './en_card_evaluation'
import { en_card_guide } from './en_card_guide'
import { en_card_task } from './en_card_task'

interface Lesson {
  courseId?: unknown
  startTime?: number
}

/** On the home a lesson lies within its record, so that there one follows the other by their order. */
const course = new CardFactory('en_card_course', en_card_course, {
  key: ({ courseId }: Lesson) => courseId,
  // A record without a start time of its own gets 0. Sorting leaves equal ones in their order, so
  // lessons of the home stay as they came.
  priority: ({ startTime }) => startTime ?? 0,
})
/**
 * For cards that are told apart by their description, with the type for comparing what they show.
 */
const byType = {
  key: ({ desc }: { desc?: unknown; type?: unknown }) => desc,
  same: ({ type }: { type?: unknown }) => [type],
}

/** The kinds of English cards. */
export const cardKinds: Record<number, CardFactory<never>> = {
  [E_EN_CARD_TYPE.EMPTY]: new CardFactory('en_card_empty', en_card_empty, {
    key: ({ uniqueID }: { uniqueID?: unknown }) => uniqueID,
  }),
  [E_EN_CARD_TYPE.COURSE_END]: course,
  [E_EN_CARD_TYPE.TASK]: new CardFactory('en_card_task', en_card_task, { key: () => true }),
  [E_EN_CARD_TYPE.EVALUATION]: new CardFactory('en_card_evaluation', en_card_evaluation, byType),
  [E_EN_CARD_TYPE.COURSE_INTRO]: new CardFactory('en_card_guide', en_card_guide, byType),
  [E_EN_CARD_TYPE.COURSE]: course,
}
