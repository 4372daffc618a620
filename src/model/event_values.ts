/*
 * Types what travels over the event bus, by merging one entry for each event into the interface of
 * the EventNotice module. The key is the event's constant itself, and the value is a tuple: `[]`
 * for an event without arguments, a `?` where the sender may leave one out. All imports are
 * type-only and the rest is a declaration, so nothing here runs. The groups are for readers; to
 * the compiler it is one flat interface.
 */
import type * as event from '../common/events'
import type { HomeConst } from '../common/home'
import type { EN_CARD, EN_EVENT } from '../common/lessons/english'
import type { ECLASS_TYPE } from '../common/lessons/subjects'
import type { E_CLASS_EVENT, E_DAILY_EVENT } from '../common/playground/exercise'
import type * as game from '../common/playground/game_events'
import type { E_GOODS_TYPE_LIST_VALUE, E_NIBOS_EVENT } from '../common/playground/mall'
import type { GOSPIRIT } from '../common/playground/pet'
import type { LoginCookie } from '../core/session/records'
import type { ServerReply } from '../terrok/request/envelope'
import type { ActivityPop } from './home/home_records'
import type { SPIRITA_STATE } from './mini_game/arena/levels'
import type { Refund } from './mini_game/pk_sudoku/refund'
import type { VIOCE_EXIT_TYPE } from './mini_game/qlSprite/care'
import type { AttributeKey } from './mini_game/qlSprite/needs'
import type { BillRecord } from './mini_game/store/bill'
import type { SignedIn } from './new_login/signed_in'
import type { Chapter } from './record/chapters'

/**
 * What each event of the bus carries: the arguments of its listeners. What it means stands beside its name. A name
 * that is only known at run time may carry anything.
 */
declare module '../core/event/EventNotice' {
  // The imports make the file a module, which is why this block adds to the existing interface.
  // The labels in the tuples are only hints: position and type are what the compiler checks.
  interface EventValues {
    // Login
    [event.EVENT_PLAY_ANIMATION]: [login: { data?: SignedIn; cookie?: LoginCookie; protoData: ServerReply }]
    [event.EVENT_SMS_UPDATE]: []
    /**
     * Only these three words compile, whereas the confirm events further down answer with plain
     * numbers.
     */
    [event.EVENT_TIP_ANSWERED]: [answer: 'left' | 'right' | 'center']
    [event.EVENT_TYPE_AGAIN]: [isAgain: boolean]
    [event.EVENT_PUZZLE_SOLVED]: [digest: string]
    [event.EVENT_PASSWORD_TOLD]: []
    [event.EVENT_TIP_GONE]: []
    [event.EVENT_LESSON_RATED]: [chapter: Chapter]
    [event.EVENT_DEST_LOGIN_VIEW]: []
    /**
     * Carries nothing, as listeners only drop what belonged to the child: CGameInfo makes new
     * models, and Backup clears its map.
     */
    [event.EVENT_CHILD_LEFT]: []

    // Home and its cards
    [event.EVENT_DEST_UN_MAIN]: []
    /**
     * The first two are both numbers, so swapping them would still compile.
     */
    [event.EVENT_REFRESH_MISSEDLESSON]: [state: number, classify: number, applied: boolean]
    [event.EVENT_BOOKING_TOLD]: []
    [event.EVENT_MOVE_HOMEPAGE_ITEM]: []
    [event.EVENT_MOUSE_DOWN]: []
    [event.EVENT_MOUSE_UP]: []
    [event.EVENT_CLOSE_ACTIVITY_CARD]: []
    [event.EVENT_EFFSHOW]: []
    [event.EVENT_SPRITE_STATUS]: []
    [event.EVENT_REFRESH_CARD_TIME]: []
    /**
     * The type promises no fields, so a listener must narrow the card before reading it, and cope
     * without one.
     */
    [event.EVENT_FLUSH_CARD]: [card?: object]
    [event.EVENT_FLUSH_CARD_NOW]: [card?: object]
    [event.EVENT_FLUSH_MAIN_PAGE_CARDS]: []
    [event.EVENT_CLOSE_PAGE_FOR_JIANYI]: []
    /**
     * `true` is no record: test for it before reading prizes.
     */
    [event.EVENT_UPDATE_TICKETS]: [prizes: object | true]
    /**
     * Carries a function for the listener to call. Its result is unknown and may be a promise.
     */
    [event.EVENT_OPEN_RURIRE]: [open: () => unknown]
    [event.EVENT_CLOSE_JG_POP]: [ok: boolean]
    [event.EVENT_DOWNLOAD_RESOURCE_END]: []
    [event.EVENT_DOWNLOAD_END_BYCARD]: [target: string]
    /**
     * Either field may be missing, and an indexSel of 0 is a value, so compare with undefined.
     */
    [event.EVENT_BIG_LIVE_SEL_STEP_CROSS]: [grade: { indexSel?: number; classSel?: string }]
    [event.EVENT_CLOSE_EXPIRED_COURSE]: []
    [event.CLOSE_UPGRADE_LETTER]: []
    [event.SHARE_UPGRADE_PNG]: []
    [event.ECLOSE_POPUP]: [text: string, index: number, kind: string]
    [event.E_NEW_EVENT.EVENT_BIG_LIVE_ERROR_RESET]: []
    [event.E_NEW_EVENT.EVENT_SHOW_ACTIVITY_ICON]: [activity?: ActivityPop]
    [event.E_NEW_EVENT.EVENT_RECEIVE_ENGLISH_LESSON]: [text: string]
    [event.E_NEW_EVENT.EVENT_RECEIVE_ENGLISH_LESSON_CLOSE]: []
    [event.E_NEW_EVENT.EVENT_POP_CLOSE]: []
    [event.E_NEW_EVENT.EVENT_EVAL_TYPEGUIDE_CLOSE]: []
    [HomeConst.EVENT_HOME_PANEL_MOVE_STOP]: []
    [HomeConst.EVENT_HOME_CREATE_CARD_OVER]: []
    [HomeConst.EVENT_HOME_CLASS_CARD_NET_EEROR]: []
    [HomeConst.EVENT_HOME_ADVICE_DATA_NET_EEROR]: []
    [HomeConst.EVENT_HOME_REFRESH_BTN_CLICK]: []

    // Evaluations and reviews
    [event.EVENT_CLOSE_CONFIRM]: [answer: number]
    /**
     * A number of 0 is falsy, so compare the answer explicitly instead of testing its truth.
     */
    [event.EVENT_DOWN_CONFIRM]: [answer: number]
    [event.EVENT_TOPIC_BIG_LIST]: []
    [event.EVENT_ASSESSMENT_SCREEN]: [category: ECLASS_TYPE]
    [event.EVENT_ASS_RECORD_OPEN_MTACH]: []
    [event.EVENT_EXPLORE_DETAIL]: []
    [event.EVENT_EXPLORE_LIST]: []
    [event.EVENT_EXPLORE_DETAIL_RIGHT]: []
    [event.EVENT_CLOSE_PLORE]: []

    // The English area
    [EN_CARD.FLUSH_MAIN_VIEW]: []
    [EN_CARD.FLUSH_MY_COURSE]: []
    [EN_EVENT.EVENT_SET_ENGLISH_NAME]: [name: string]
    /**
     * Unlike the event before it, this one doesn't bring the name, so listeners must get it
     * elsewhere.
     */
    [EN_EVENT.EVENT_FLUSH_ENGLISH_NAME]: []

    // Any game
    [game.EVENT_QUIT_CURRENTGAME]: [no: false]
    [game.EVENT_CLOSE_TWO_PK]: []
    /**
     * Three kinds of value may come, or none. 'king_rank' is truthy like true, so compare with the
     * word before testing for a plain yes.
     */
    [game.PK_SELT_YES]: [next?: boolean | 'king_rank']
    [game.PK_SELT_OPEN]: []
    [game.EVENT_RETURN_PICKET_YES]: [refund: Refund]
    [game.EVENT_RETURN_PICKET_YES_AGAIN_TIP]: [refund: Refund]
    [game.EVENT_BUYAFTER_OPGM]: []
    [game.EVENT_BUYAFTER_OPGM_TIP]: []
    /**
     * CGameInfo stores the new count in starCount before it emits, so listeners can read it there.
     */
    [game.EVENT_UPDATE_TICKETS_NUMBER]: []
    [game.EVENT_OPEN_RANKLIST]: []
    [game.EVENT_WEEK_REWARD_TAKEN]: []
    [game.EVENT_PEN_RANK_PK]: []
    [game.EVENT_UPDATE_LEVEL]: []
    [game.EVENT_WEEKCLEANING_CAL]: [game: number, no: false]

    // Sudoku, and the tournament
    [game.EVENT_SUDO_CLEAR]: [size?: number]
    /**
     * A number may stand for the boolean, so a comparison with `=== true` would miss 1.
     */
    [game.EVENT_SUDO_CROSS]: [isFailed?: boolean | number]
    [game.EVENT_SHOW_JB]: []
    /**
     * A credit of 0 differs from none given, though both are falsy.
     */
    [game.EVENT_END_SUDO_PK]: [credit?: number]
    [game.PK_NEW_SD_CL_ADMIN]: []
    [game.EVENT_CROSS_NEW_SUDOKU_ADMIN]: [round: number]
    [game.EVENT_NEW_SUDOKU_ADMIN_RIGHT]: []
    [game.EVENT_RESET_TIPE_YES_SUDOKU]: []
    [game.EVENT_KING_SKIP_CROSS]: []
    [game.EVENT_START_GAME]: []
    [game.EVENT_START_GAME_FAILED]: []
    [game.EVENT_START_GAME_OLD]: []
    [game.EVENT_START_GAME_BY_RANKKING]: []
    [game.EVENT_CLOSE_RANK_KING]: []
    [game.SUDOKU_TIME_OUT]: []
    [game.EVENT_CLEAR_TIME_SUDOKU]: []
    [game.PK_SUDO_CLI]: []
    [game.EVENT_RESET_SUDOKU_PK]: []

    // Calculation
    [game.EVENT_CALCULATE_ANSWER]: [isRight: boolean]
    [game.EVENT_RESUME_TIMER]: [isRight: boolean]
    [game.EVENT_SPIRIT_ANI]: [state: SPIRITA_STATE]
    [game.EVENT_CUT_LEVEL]: [level: number, index: number]
    /**
     * The same level and index as in the event before, but moved one place on by hasOpened.
     */
    [game.EVENT_CUT_LEVEL_OVER]: [hasOpened: boolean, level: number, index: number]
    [game.EVENT_PK_OP_EV]: []

    // Watch games
    [game.EVENT_WATCH_GAME_JUDGE]: [isRight: boolean]
    [game.EVENT_WATCH_GAME_ANI_COMPLETE]: []
    [game.EVENT_WATCH_GAME_NEXT]: [no: false]
    [game.EVENT_WATCH_GAME_SOUND]: []
    [game.EVENT_WATCH_GAME_END]: []
    [game.EVENT_WATCH_GAME_UPDATE]: []

    // Maps of exercises
    [E_CLASS_EVENT.EVENT_MOVE_START]: [place: number]
    [E_CLASS_EVENT.EVENT_MOVE_ONCE]: [place: number]
    [E_CLASS_EVENT.EVENT_MOVE_COMPLETE]: []
    [E_CLASS_EVENT.EVENT_UPDATE_MAP]: [lesson: number]
    [E_CLASS_EVENT.EVENT_COMPLETE_TIP]: []
    [E_DAILY_EVENT.EVENT_UPDATEMAP]: [level: number]
    [E_DAILY_EVENT.EVENT_COMPLETE_TIP]: []
    /**
     * Needs no argument: the daily gate keeps the function that lets the child in, and calls it
     * when this comes.
     */
    [E_DAILY_EVENT.EVENT_ENTER_GAME]: []
    [E_DAILY_EVENT.EVENT_CUT_DIF]: [difficulty: number]
    [E_DAILY_EVENT.EVENT_CLOSE_CLOUD]: []
    [E_DAILY_EVENT.EVENT_CLOSE_TOWER]: []

    // The pet
    [game.EVENT_UPDATE_SPRITE_DATA]: []
    [game.EVENT_UPDATE_10SPRITE_DATA]: []
    [game.EVENT_UPDATE_ATTRIBUTE]: [key: AttributeKey]
    [game.EVENT_RECEIVE_BOX]: [box: number, isGone: boolean]
    [game.EVENT_SPRITE_SLEEP]: []
    [game.EVENT_SPRITE_UNSLEEP]: []
    [game.EPUBLIC_MOUSE_UP]: []
    [game.EVENT_PARK_INTO_SPITIT]: [to: GOSPIRIT]

    // The pet's voice box
    [game.EVENT_VIOCE_LIST]: [isApply: boolean]
    /**
     * The way of closing may be left out, so listeners need a case for undefined.
     */
    [game.EVENT_VIOCE_CLOSE]: [how?: VIOCE_EXIT_TYPE]
    [game.EVENT_QOS_VIOCE_VIS]: [isPlaying: boolean]
    [game.EVENT_VOICE_OPEN_STOP_MUSIC]: []
    [game.EVENT_VOICE_CLOSE_OPEN_MUSIC]: []
    [game.EVENT_VOICE_LITTLE]: [isClosing?: boolean]
    [game.EVENT_VOICE_VISIBLE_FALSE]: []
    [game.EVENT_QOS_HELP_RES]: []
    [game.EVENT_BUY_SUCCESS_CLOSE]: [story: number]

    // Stores, tasks, achievements
    [game.EVENT_ITEM_DISPATCHER]: [bill: BillRecord]
    /**
     * Goes by a number, while the two events that lead to tasks go by a string.
     */
    [game.EVENT_STORE_GO]: [itemType: number]
    [game.EVENT_APPLY_BAD]: []
    [game.EVENT_UPDATE_TASK]: []
    [game.EVENT_TASK_GO]: [task: string]
    [game.EVENT_SPIRIT_TASK_GO]: [task: string]
    [game.EVENT_CLOSE_TASK]: []
    /**
     * The answer is unknown and optional: check its shape before using it.
     */
    [game.EVENT_UPDATE_SCORE]: [answer?: unknown]
    [game.EVENT_INFORM_ACHIEVEMENT]: []
    [game.EVENT_ACHIEVEMENT_BY_CLOSE]: []

    // The coin mall
    [E_NIBOS_EVENT.EVENT_FLUSH_WALLET]: []
    [E_NIBOS_EVENT.EVENT_CLOSE_NIBOS_MAIN]: []
    /**
     * Limited to the values of the goods list, so an arbitrary number or string won't compile.
     */
    [E_NIBOS_EVENT.EVENT_LOCATION_TAB]: [tab: E_GOODS_TYPE_LIST_VALUE]
  }
}
