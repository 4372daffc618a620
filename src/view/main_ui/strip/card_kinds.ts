/*
 * Maps each card type to the factory that makes, keeps and compares the cards of that kind. A
 * strip given this table looks up the factory by a record's type. There `key` becomes part of the
 * tag by which a card is found again, `same` decides whether a new record takes over an older
 * one's card, and `priority` sorts lessons by time. The factories are made once, as the module
 * loads, so strips with this table share the cards that wait.
 */
import { E_CARD_TYPE } from '../../../common/lessons/cards'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { card_abc } from '../card_abc'
import { card_activity } from '../card_activity'
import { card_audition } from '../card_audition'
import { card_camp } from '../card_camp'
import { card_camp_big } from '../card_camp_big'
import { card_chinese_evaluation } from '../card_chinese_evaluation'
import { card_course } from '../card_course'
import { card_device_warn } from '../card_device_warn'
import { card_empty } from '../card_empty'
import { card_evaluation } from '../card_evaluation'
import { card_intro_view } from '../card_intro_view'
import { card_no_course } from '../card_no_course'
import { card_parents } from '../card_parents'
import { card_pro_evaluation } from '../card_pro_evaluation'
import { card_qr } from '../card_qr'
import { card_self } from '../card_self'
import { card_split } from '../card_split'
import { card_stage_evaluation } from '../card_stage_evaluation'
import { card_task } from '../card_task'
import { CardFactory } from './card_factory'

const KIND = E_CARD_TYPE

const lesson = {
  key: ({ startTime }: { startTime: string; liveId?: unknown }) => startTime,
  // A lesson moved from 10:00 to 11:00 keeps its card, as the liveId is the same, but its tag
  // changes with the start time.
  same: ({ liveId }: { liveId?: unknown }) => [liveId],
  // If the time can't be read and this is NaN, `getPriority` makes it 0.
  priority: ({ startTime }: { startTime: string }) => CTimeTool.createTimeFromLocalTime(startTime).getDate().getTime(),
}
const evaluation = { key: ({ evaId }: { evaId?: unknown }) => evaId }
/**
 * Two kinds use this, but a camp never takes a card of the other kind: the strip compares types
 * first.
 */
const camp = { key: ({ subjectId }: { subjectId?: unknown }) => subjectId }
/** A strip has one of it, whatever it shows. */
const only = { key: () => true }
/**
 * The order counts: ids 3, 7 and 7, 3 are different activities. Without a list this is undefined,
 * which `isSame` takes as never the same.
 */
const idsOf = ({ list }: { list?: readonly { id?: unknown }[] }) => list?.map(({ id }) => id)

/** All kinds of cards. */
export const cardKinds: Record<number, CardFactory<never>> = {
  [KIND.EVALUATION]: new CardFactory('card_evaluation', card_evaluation, {
    key: ({ type }: { type?: unknown }) => type,
  }),
  [KIND.NO_COURSE]: new CardFactory('card_no_course', card_no_course, only),
  [KIND.QR_COURSE_ORDER]: new CardFactory('card_qr', card_qr, { key: ({ url }: { url?: unknown }) => url }),
  [KIND.AUDITION]: new CardFactory('card_audition', card_audition, {
    // Without a title the tag is card_audition_0.
    key: ({ data }: { data?: { lessonTitle?: string } }) => data?.lessonTitle || 0,
    // Each answer has an offer of its own.
    same: ({ data }) => [data],
  }),
  [KIND.COURSE_INTRO]: new CardFactory('card_intro_view', card_intro_view, { key: ({ id }: { id?: unknown }) => id }),
  [KIND.COURSE]: new CardFactory('card_course', card_course, lesson),
  [KIND.TASK]: new CardFactory('card_task', card_task, only),
  [KIND.CAMP]: new CardFactory('card_camp', card_camp, camp),
  [KIND.CAMP_BIG]: new CardFactory('card_camp_big', card_camp_big, camp),
  [KIND.ACTIVITY_AD]: new CardFactory('card_activity', card_activity, {
    // Ids 3 and 7 give 3-7; without a list the key is empty instead of failing.
    key: (record: { list?: { id?: unknown }[] }) => (idsOf(record) ?? []).join('-'),
    same: idsOf,
  }),
  [KIND.COURSE_ABC]: new CardFactory('card_abc', card_abc, {
    key: ({ campId, recordCid }: { campId?: unknown; recordCid?: unknown }) => `${campId}_${recordCid}`,
    // Compared one by one with ===, so the number 1 and the text 1 differ here, though the key
    // above reads alike for both.
    same: ({ campId, recordCid }) => [campId, recordCid],
  }),
  [KIND.EVALUATION_PRO]: new CardFactory('card_pro_evaluation', card_pro_evaluation, evaluation),
  [KIND.CHINESE_EVALUATION]: new CardFactory('card_chinese_evaluation', card_chinese_evaluation, evaluation),
  [KIND.DEVICE_WARN]: new CardFactory('card_device_warn', card_device_warn, {
    // With no `same` beside it, the key also decides who keeps the card; a change in other fields
    // only has that card filled again.
    key: ({ isShowCard }: { isShowCard?: unknown }) => isShowCard,
  }),
  [KIND.SELF_HELP]: new CardFactory('card_self', card_self, {
    key: ({ qrCodeUrl }: { qrCodeUrl?: unknown }) => qrCodeUrl,
  }),
  [KIND.PERENTS]: new CardFactory('card_parents', card_parents, lesson),
  [KIND.SPLIT]: new CardFactory('card_split', card_split, { key: ({ tips }: { tips?: unknown }) => tips }),
  [KIND.STAGE_EVALUATION]: new CardFactory('card_stage_evaluation', card_stage_evaluation, evaluation),
  [KIND.EMPTY]: new CardFactory('card_empty', card_empty, { key: ({ uniqueID }: { uniqueID?: unknown }) => uniqueID }),
}
