/** Maps that the client has, by the codes under which the server names them. */
export const MAPSRC = ['pupil_1', 'pupil_2', 'infant_1', 'infant_2'] as const

/** State of a level on a map. */
export enum STATUS {
  LOCK = 0,
  /** Open, and not passed yet. */
  UNLOCK = 1,
  PASS = 2,
  /** On the map of the daily practice: the one to do now. */
  NOW = 3,
}

/** State of a box on a map. */
export enum BOX {
  /** Not earned yet. */
  SHUT = 0,
  /** Earned, and not opened. */
  READY = 1,
  OPENED = 2,
}

/** State of a map in the list of chapters. */
export enum chapterStatus {
  SHOW = 1,
  LOCK = 2,
  /** Ends the list: what comes isn't there yet. */
  LASTONE = 3,
  /** The child hasn't signed up for it. */
  NOTSIGN = 4,
}

/** Whose finger shows the way. */
export enum TOWERGUIDESTATUS {
  DAILY = 0,
  CLASS = 1,
  NOT = 2,
}

/** Difficulties of the daily practice, as its maps and requests name them. */
export enum DAILY_STEP {
  NORMAL = 2,
  HARD = 4,
}

/** Places of its levels that have a box behind them, from 0. */
export const rewardArray: readonly number[] = [1, 3, 6, 8, 10, 13, 15, 17, 20, 22, 24, 27]

/** What a box belongs to. */
export enum rewardType {
  class = 1,
  daily = 2,
}

/** Pages of the host that play the exercises of the lessons. */
export const class_exercise_action = {
  GO_GAME: 'open_class_exercise_park',
  /** Only what was answered wrongly. */
  GO_WRONG_GAME: 'class_exercise_wrong_park',
  /** Explains a question. */
  DETIL: 'class_exercise_analysis_park',
} as const

/** Pages of the host that play the daily practice. */
export const daily_exercise_action = {
  GO_GAME: 'open_dailyPractice_park',
  GO_WRONG_GAME: 'class_dailyPractice_wrong_park',
  DETIL: 'class_dailyPractice_analysis_park',
} as const

/** Host messages: the child came back from one of these pages, with an `ExerciseEnd`. */
export const CLASS_RETURN = 'class_exercise_returnH5_park'
export const DAILY_RETURN = 'daily_exercise_returnH5_park'

/** Names on the event bus that the maps use. Only one map is open at a time, so both kinds share the walk's. */
const WALK = {
  /** The child wants to go there. */
  EVENT_MOVE_START: 'move_start',
  /** The figure has come there. */
  EVENT_MOVE_ONCE: 'move_once',
  /** The figure stands where the child wanted it. */
  EVENT_MOVE_COMPLETE: 'move_complete',
} as const

export const E_CLASS_EVENT = {
  ...WALK,
  /** Its box was opened. */
  EVENT_UPDATE_MAP: 'update_map',
  /** A result was seen: is the whole map done? */
  EVENT_COMPLETE_TIP: 'complete_tip',
} as const

export const E_DAILY_EVENT = {
  ...WALK,
  /** Its box was opened. */
  EVENT_UPDATEMAP: 'update_map_D',
  EVENT_COMPLETE_TIP: 'complete_tip_D',
  /** Past the evaluation, into the daily practice. */
  EVENT_ENTER_GAME: 'enter_game',
  /** The difficulty that was chosen. */
  EVENT_CUT_DIF: 'cut_dif',
  /** The clouds may open. */
  EVENT_CLOSE_CLOUD: '_closecloud',
  /** Something else stands in the tower's place. */
  EVENT_CLOSE_TOWER: 'close_tower',
  /** No event but a key of the app's store: whether the way out of the tower leads to the page beneath it. */
  INTO_TOWER: 'into_tower',
} as const
