/**
 * Names on the event bus. What each carries is in `model/event_values.ts`, and the compiler knows it. Those of the games
 * are in `playground/game_events.ts`.
 */

// Login

/** A sign-in ended on another page than the login's. */
export const EVENT_PLAY_ANIMATION = 'play_animation'
/** The answer to a question about a sign-in. */
export const EVENT_TIP_ANSWERED = 'common_tips_answered'
/** The answer to "no account has this phone": whether to type again; else the registration is open. */
export const EVENT_TYPE_AGAIN = 'sign_in_tips_answered'
/** The puzzle before a code is solved. */
export const EVENT_PUZZLE_SOLVED = 'login_verify_solved'
/** The note about the new password was read. */
export const EVENT_PASSWORD_TOLD = 'sign_in_success_tips_read'
/** A recorded lesson was rated. */
export const EVENT_LESSON_RATED = 'class_info_rated'
/** A short text has gone. */
export const EVENT_TIP_GONE = 'tips_view_gone'
/** Another dial code was chosen; the session has it. */
export const EVENT_SMS_UPDATE = 'sms_update'
/** The login page stands again after a sign-out. */
export const EVENT_DEST_LOGIN_VIEW = 'destroyLogin'
/** Nobody is signed in any more: whoever keeps something of the child forgets it. */
export const EVENT_CHILD_LEFT = 'child_left'

// Home and its cards

/** The playground opens: lists of lessons close. */
export const EVENT_DEST_UN_MAIN = 'destroyUnMain'
/** A missed lesson was made up for. */
export const EVENT_REFRESH_MISSEDLESSON = 'refresh_missedlesson'
/** The family has read what became of the booking of such a lesson. */
export const EVENT_BOOKING_TOLD = 'booking_told'
/** The old home's strip was moved from outside: the task card plays its highlight again. */
export const EVENT_MOVE_HOMEPAGE_ITEM = 'homepageItemMove'
/** A finger on the old home's card strip, and its release after a drag. */
export const EVENT_MOUSE_DOWN = 'kapian_mouse_down'
export const EVENT_MOUSE_UP = 'kapian_mouse_up'
export const EVENT_CLOSE_ACTIVITY_CARD = 'closeActivityCard'
/** The task card plays its highlight again. */
export const EVENT_EFFSHOW = 'homepage_eff_show'
/** The rule for the pet's home, or the user, changed. */
export const EVENT_SPRITE_STATUS = 'sprite_status'
export const EVENT_REFRESH_CARD_TIME = 'refresh_card_time'
/** A card's record: its data is stale, or must be fetched at once. */
export const EVENT_FLUSH_CARD = 'flush_card'
export const EVENT_FLUSH_CARD_NOW = 'flush_card_now'
/** The home's cards must be asked for again. */
export const EVENT_FLUSH_MAIN_PAGE_CARDS = 'flush_main_page_cards'
/** A page closed; the feedback icon looks which one is on top. */
export const EVENT_CLOSE_PAGE_FOR_JIANYI = 'close_page_for_jianyi'
/** The last lesson won tickets. */
export const EVENT_UPDATE_TICKETS = 'update_tickets'
/** Fetch what the playground needs, then call it. */
export const EVENT_OPEN_RURIRE = 'open_rurire'
/** The notice about the moved pet was closed. */
export const EVENT_CLOSE_JG_POP = 'close_jg_pop'
/** The packages of a room are here, without a download: the home page opens the room. */
export const EVENT_DOWNLOAD_RESOURCE_END = 'downloadResourceEnd'
/** Fetch what the playground needs, then open the target. */
export const EVENT_DOWNLOAD_END_BYCARD = 'download_end_bycard'
/** The grade for a big live lesson was chosen. */
export const EVENT_BIG_LIVE_SEL_STEP_CROSS = 'biglivesel_step_cross'
export const EVENT_CLOSE_EXPIRED_COURSE = 'close_expired_course'
/** The letter for a finished stage was closed. */
export const CLOSE_UPGRADE_LETTER = 'CLOSE_UPGRADE_LETTER'
/** A card of a finished stage was handed to the host. */
export const SHARE_UPGRADE_PNG = 'SHARE_UPGRADE_PNG'
/** A list of months or grades closed, with what the child chose there. */
export const ECLOSE_POPUP = 'close_popup'

export const E_NEW_EVENT = {
  EVENT_FLUSH_CARD_NOW,
  /** The sign-up for a big live lesson begins anew. */
  EVENT_BIG_LIVE_ERROR_RESET: 'biglivesel_reset_error',
  /** The home may show its icon. */
  EVENT_SHOW_ACTIVITY_ICON: 'show_activity_icon',
  /** A text to show before the English area opens; "\n" in it stands for a line break. */
  EVENT_RECEIVE_ENGLISH_LESSON: 'receive_english_lesson',
  EVENT_RECEIVE_ENGLISH_LESSON_CLOSE: 'receive_english_lesson_close',
  /** A pop-up is done; the next one's turn has come. */
  EVENT_POP_CLOSE: 'popwin_close',
  /** The guide of the grade's evaluation closed. */
  EVENT_EVAL_TYPEGUIDE_CLOSE: 'event_eval_typeguide_close',
} as const

export const E_CHRISTMAS_EVENT = {
  /** The tasks of the activity at the year's end. */
  TASK_LIST: 'taskList',
} as const

// Evaluations and reviews

/** 1 cancel, 2 confirm: the answer to "start again?". */
export const EVENT_CLOSE_CONFIRM = 'confirm'
/** 1 cancel, 2 confirm: the answer to "start again?", asked from the list of topics. */
export const EVENT_DOWN_CONFIRM = 'twoEvent'
export const EVENT_TOPIC_BIG_LIST = 'topicBigList'
/** The category to show. */
export const EVENT_ASSESSMENT_SCREEN = 'assessment_screen'
/** The filter must choose the activities. */
export const EVENT_ASS_RECORD_OPEN_MTACH = 'event_record_match'
export const EVENT_EXPLORE_DETAIL = 'explore_detail'
export const EVENT_EXPLORE_LIST = 'explore_list'
export const EVENT_EXPLORE_DETAIL_RIGHT = 'explore_detail_right'
export const EVENT_CLOSE_PLORE = 'explore_close'
