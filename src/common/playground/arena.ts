/** Games of the arena, by the numbers under which the playground's server and the statistics know them. */
export enum E_PK_GAME_TYPE {
  /** The old sudoku match. Every sudoku ends with its number, so that its times count. */
  SUDOKU = 3,
  /** Calculation. */
  COUNT = 4,
  NEWSUDOKU = 5,
  /** The watch games. */
  WATCH = 6,
}

/** What the result page shows of a match. */
export interface MatchResult {
  type: E_PK_GAME_TYPE
  /** Points; none if only the server knows them, and its answer got lost. */
  numScore?: number | string
  /** Questions answered right, or boards solved. */
  cross?: number
  /** Seconds. */
  times?: number
  /** Its level or difficulty, for the statistics. */
  dif?: number
}

/** Sizes of the old sudoku's boards: 3×3, 4×4, 5×5, 6×6 and 9×9. The others have no boards. */
export enum E_PK_TYPE {
  ONE = 1,
  TWO = 2,
  THREE = 3,
  FOUR = 4,
  FIVE = 5,
  SIX = 6,
  SEVEN = 7,
  EIGHT = 8,
  NINE = 9,
  TEN = 10,
  MAX = TEN,
}

/** Which sudoku a control page runs. */
export enum E_PK_SUDOKU_TYPE {
  SUDOKUOLD = 1,
  SUDOKUNEW = 2,
}

/** Subjects of the playground's news. */
export const E_MESSAGE = {
  ACHIEVEMENT: 'achievement',
  ACHIEVEMENT_BADGE: 'achievement_badge',
  ACHIEVEMENT_LEVEL_UP: 'achievement_level_up',
  GAME_PK_WEEKLY_RANKING: 'game_pk_weekly_ranking',
  TASK: 'task',
  UPGRADE2021: 'upgrade_2021',
} as const
export type MessageSubject = (typeof E_MESSAGE)[keyof typeof E_MESSAGE]

/** What the server notes once for a child. Names that end in "_" are followed by the code of a map. */
export const E_FLAG = {
  TOWER_GUIDE: 'towerGuide',
  WORLD_ANI_PLAYED: 'world_ani_played',
  SUBJECT_VIDEO_START_: 'subject_video_start_',
  SUBJECT_VIDEO_END_: 'subject_video_end_',
  DAILY_GUIDE: 'daily_guide',
  CLASS_GUIDE: 'class_guide',
  EVA_ENTERGAME: 'eva_entergame',
  LOW_LEVEL: 'low_level',
  EVA_WIN_SHOW: 'eva_win_show',
} as const

/** What the marks are about. */
export const E_FLAG_SUBJECT = {
  CLASS: 'class_exercise',
  DAILY: 'daily_exercise',
  TOWER: 'tower_guide',
} as const

/** The arena's activities, and their codes in the server's list. */
export enum activiytArrayIndex {
  UPGRADE = 0,
  CHALLENGE = 1,
  SODUKU_KING = 2,
}
export const activiytCode: readonly string[] = ['gz-pk-ysxtzs-3', 'gz-pk-hjbtzs', 'gz-pk-sdds-1']

/** What the sudoku tournament is called where the child and the statistics read it. */
export const KING_NAME = 'zevaz'

/** State of a watch game's level. */
export enum E_WATCHGGAME_PROGRESS_STATUS {
  LOCK = 0,
  UN_PASS = 1,
  PASS = 2,
}

/** State of a gift for a finished stage. */
export enum E_STUDENT_UPGRADE_GIFTS {
  NONE = -1,
  UNRECEIVED = 0,
  RECEIVED = 1,
}
