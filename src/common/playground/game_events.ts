/** Names on the event bus that the games and the playground use; see `../events.ts`. */

// Any game

/** The child wants to leave the game. */
export const EVENT_QUIT_CURRENTGAME = 'quit_game'
/** The child confirmed it. */
export const EVENT_CLOSE_TWO_PK = 'close_tip_two'
/** The result has closed: so does the game. The child may want the rankings next. */
export const PK_SELT_YES = 'pk_selt_yes'
/** The result page opened. */
export const PK_SELT_OPEN = 'pk_selt_open'
/** The child plays on with the ticket that was given back. */
export const EVENT_RETURN_PICKET_YES = 'return_picket_yes'
export const EVENT_RETURN_PICKET_YES_AGAIN_TIP = 'return_picket_yes_tip_again'
/** A ticket was bought for stars: the game starts. */
export const EVENT_BUYAFTER_OPGM = 'buyafter_open_game'
export const EVENT_BUYAFTER_OPGM_TIP = 'buyafter_open_game_tip'
/** Tickets or stars have other numbers. */
export const EVENT_UPDATE_TICKETS_NUMBER = 'update_tickets_number'
export const EVENT_OPEN_RANKLIST = 'open_rank'
/** The child has taken last week's stars. */
export const EVENT_WEEK_REWARD_TAKEN = 'week_reward_taken'
export const EVENT_PEN_RANK_PK = 'pen_pk_rank'
export const EVENT_UPDATE_LEVEL = 'update_level'
/** The week's results are cleared. */
export const EVENT_WEEKCLEANING_CAL = 'week_cleaning_cal'

// Sudoku, and the tournament

/** The round is solved: the clock stops and the reward plays. */
export const EVENT_SUDO_CLEAR = 'sodu_main_clear'
/** On to the next round; in the tournament this one may have failed. Classic boards tell their number. */
export const EVENT_SUDO_CROSS = 'cross_change'
/** The reward has played: the next round shows. */
export const EVENT_SHOW_JB = 'show_jb'
/** The credit for the game. */
export const EVENT_END_SUDO_PK = 'pk_sudo_end_ev'
export const PK_NEW_SD_CL_ADMIN = 'pk_new_admin_close'
/** The number of the round to jump to. */
export const EVENT_CROSS_NEW_SUDOKU_ADMIN = 'ev_new_sd_admin_cross'
export const EVENT_NEW_SUDOKU_ADMIN_RIGHT = 'ev_new_sd_admin_judge'
/** The child confirmed that the board be cleared. */
export const EVENT_RESET_TIPE_YES_SUDOKU = 'sudoku_reset_yes'
export const EVENT_KING_SKIP_CROSS = 'king_skip_cross'
/** The puzzles are here: the first board can be built. */
export const EVENT_START_GAME = 'start_game'
/** They can't be had. */
export const EVENT_START_GAME_FAILED = 'start_game_failed'
export const EVENT_START_GAME_OLD = 'start_game_old'
export const EVENT_START_GAME_BY_RANKKING = 'start_game_byrank'
export const EVENT_CLOSE_RANK_KING = 'close_rank_king'
export const SUDOKU_TIME_OUT = 'sudokuTimeOut'
export const EVENT_CLEAR_TIME_SUDOKU = 'clear_time_sudoku'
export const PK_SUDO_CLI = 'pk_sudo_cli'
export const EVENT_RESET_SUDOKU_PK = 'reset_susoku_pk'

// Calculation

/** A question was answered. */
export const EVENT_CALCULATE_ANSWER = 'calculate_answer'
/** The clock runs on. */
export const EVENT_RESUME_TIMER = 'event_resume_timer'
/** What the sprite beside the question does. */
export const EVENT_SPIRIT_ANI = 'spirit_ani'
/** Testers jump to a question, and hear whether it opened. */
export const EVENT_CUT_LEVEL = 'cut_level'
export const EVENT_CUT_LEVEL_OVER = 'cut_level_over'
export const EVENT_PK_OP_EV = 'open_pk_m_ev'

// Watch games

/** A question was answered. */
export const EVENT_WATCH_GAME_JUDGE = 'watch_game_judge'
/** The question has played: the clock starts. */
export const EVENT_WATCH_GAME_ANI_COMPLETE = 'watch_game_ani_complete'
/** Time is up, on to the next question. */
export const EVENT_WATCH_GAME_NEXT = 'watch_game_next'
/** The question is read out. */
export const EVENT_WATCH_GAME_SOUND = 'watch_game_sound'
export const EVENT_WATCH_GAME_END = 'watch_game_end'
export const EVENT_WATCH_GAME_UPDATE = 'watch_game_update'

// The pet

export const EVENT_UPDATE_SPRITE_DATA = 'update_sprite_data'
export const EVENT_UPDATE_10SPRITE_DATA = 'update_10sprite_data'
/** The gauge that changed. */
export const EVENT_UPDATE_ATTRIBUTE = 'update_attribute'
/** The child opened a box; it may have been empty, or used up. */
export const EVENT_RECEIVE_BOX = 'receive_box'
/** The pet hides for its sleep, and shows again. */
export const EVENT_SPRITE_SLEEP = 'sprite_sleep'
export const EVENT_SPRITE_UNSLEEP = 'sprite_unsleep'
/** The finger left the screen. */
export const EPUBLIC_MOUSE_UP = 'public_mouse_up'
export const EVENT_PARK_INTO_SPITIT = 'park_to_spirit'

// The pet's voice box

/** The stories are here; with the apply flag. */
export const EVENT_VIOCE_LIST = 'vioce_list'
/** The way in which the box was left: it stops. */
export const EVENT_VIOCE_CLOSE = 'vioce_close'
/** Whether the notes dance. */
export const EVENT_QOS_VIOCE_VIS = 'event_vioce_vis_is_b'
/** The box opens: the room's own music stops, and plays again when it closes. */
export const EVENT_VOICE_OPEN_STOP_MUSIC = 'event_voice_open_ms'
export const EVENT_VOICE_CLOSE_OPEN_MUSIC = 'event_voice_close_ms'
/** The box is small now: the notes dance. */
export const EVENT_VOICE_LITTLE = 'ev_vioce_little_ch'
/** The box shows again. */
export const EVENT_VOICE_VISIBLE_FALSE = 'ev_vioce_vis_fal'
export const EVENT_QOS_HELP_RES = 'ev_vioce_help_res'
/** A story was bought. */
export const EVENT_BUY_SUCCESS_CLOSE = 'close_buy_music_success'

// Stores, tasks, achievements

/** What was bought. */
export const EVENT_ITEM_DISPATCHER = 'item_dispatcher'
/** Go where it is used. */
export const EVENT_STORE_GO = 'store_go'
export const EVENT_APPLY_BAD = 'apply_bad_list'
export const EVENT_UPDATE_TASK = 'update_task'
/** Go where the task is done; the second one within the pet's pages. */
export const EVENT_TASK_GO = 'task_go'
export const EVENT_SPIRIT_TASK_GO = 'spirit_task_go'
export const EVENT_CLOSE_TASK = 'close_task'
/** The challenge's new credit. */
export const EVENT_UPDATE_SCORE = 'update_score'
export const EVENT_INFORM_ACHIEVEMENT = 'inform_achievement'
export const EVENT_ACHIEVEMENT_BY_CLOSE = 'achievement_close'
