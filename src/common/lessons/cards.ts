import { ONE_DAY_TICK, ONE_HOUR_TICK, ONE_MINITE_TICK } from '../time'

/** Kinds of cards on a strip of lessons. */
export enum E_CARD_TYPE {
  EVALUATION = 0,
  NO_COURSE = 1,
  QR_COURSE_ORDER = 2,
  /** A free lesson. */
  AUDITION = 3,
  COURSE_INTRO = 4,
  /** A live lesson. */
  COURSE = 5,
  /** What the child should do now. */
  TASK = 6,
  /** The review of a topic; the big one takes two places. */
  CAMP = 7,
  CAMP_BIG = 8,
  ACTIVITY_AD = 9,
  /** A recorded course for beginners. */
  COURSE_ABC = 10,
  /** The evaluation of a topic. */
  EVALUATION_PRO = 11,
  CHINESE_EVALUATION = 12,
  DEVICE_WARN = 13,
  /** Parents book lessons themselves. */
  SELF_HELP = 14,
  /** A live lesson for parents. */
  PERENTS = 15,
  /** Says which lessons follow. */
  SPLIT = 16,
  STAGE_EVALUATION = 17,
  EMPTY = 18,
  /** How many kinds there are. */
  MAX = 19,
}

/** Places that a card takes on its strip, by its kind. */
export const CARD_SLOT_USE: readonly number[] = Array.from({ length: E_CARD_TYPE.MAX + 1 }, (_, kind) =>
  kind === E_CARD_TYPE.MAX ? 0 : kind === E_CARD_TYPE.CAMP_BIG ? 2 : 1,
)

/** Before that a lesson is on another day, in ms. */
export const TICK_24_HOURS = ONE_DAY_TICK
/** Before that a lesson counts as far away. */
export const TICK_3_HOURS = 3 * ONE_HOUR_TICK
/** So long before it begins the classroom opens. */
export const TICK_15_MINS = 15 * ONE_MINITE_TICK

/** `courseType` of a live lesson. */
export enum E_COURSE_TYPE {
  NORMAL = 1,
  TRY = 2,
  /** An activity, in whatever language. */
  ENGLISH = 4,
  PAREANTS = 10,
}

/** Whether something about a lesson was done. */
export enum E_WORK_STATUS {
  NO = 0,
  YES = 1,
}

/** The recording of a lesson. */
export enum E_PLAYBACK_STATUS {
  UN_RECORD = 0,
  IN_RECORD = 1,
  RECORD_COMP = 2,
  IN_SYNTHESIS = 3,
  /** It can be watched. */
  SYNTHESIS_COMP = 4,
}
