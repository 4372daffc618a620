import type { BOX, chapterStatus, STATUS } from '../../../common/playground/exercise'

/** A level of any map. */
export interface Level {
  /** On a map of lessons the first or second of its lesson; else its number on the map. */
  level: number
  /** A `STATUS`. */
  status: STATUS
  /** Most hearts won, up to 3; 0 while it wasn't played. */
  bestMark?: number
  /** State of the box behind it, if there is one. */
  rewardStatus?: BOX
  levelName?: string
  olChapterId?: number
}

export interface ClassLevel extends Level {
  /** Its lesson. */
  olCnId: number
}

export interface DailyLevel extends Level {
  /** Its difficulty. */
  step: number
}

/** The map of a textbook. */
export interface ClassMap {
  mapCode?: string
  /** The grade that it is for. */
  step?: number
  textbookId?: number
  /** 2 when all of it is passed. */
  status?: number
  startVideoUrl?: string
  endVideoUrl?: string
  /** Its lessons, two levels each. */
  chapterNumbers?: { levels?: ClassLevel[] }[]
}

/** The map of the daily practice. */
export interface DailyMap {
  /** Its difficulty: 2 normal, 4 hard. */
  step?: number
  levels?: DailyLevel[]
}

/** A map in the list of those of a grade. */
export interface Chapter {
  textbookId: number
  textbookName: string
  mapCode: string
  chapterStatus: chapterStatus
  storyName: string
  storyIconUrl: string
  /** What it teaches. */
  point: string[]
  /** Hearts won, of 24. */
  totalMark: number
  isFinish: number
  /** 2 when it is done. */
  status: number
  chapterNumbers?: unknown[]
}

/** What the server gives for a play that begins. */
export interface Play {
  playId: number
  olChapterId?: number
  chapterInfo?: { gameUrl?: string; courseConfig?: unknown; courseResourceId?: number }
}

export interface Rewards {
  rewards?: { name: string; count: number; iconFileUrl: string }[]
}

/** How a play was answered. */
export interface Answers {
  /** `answer` is 1 if it was right, 0 if not. */
  detail?: { answer: number; questionIndex: number; questionList?: unknown }[]
  /** Seconds. */
  total?: number
  /** The lesson. */
  cnId?: number
  /** The level. */
  testSort: number
  testSortName?: string
  chapterId?: number
  gameUrl?: string
  courseConfig?: unknown
  courseResourceId?: number
}

/** What the host tells when the child comes back from it. */
export interface ExerciseEnd {
  /** 1 if the play was finished. */
  backCode?: number
  /** Names the play's answers. */
  logId?: number | string
  /** Stars won, and how many the child has now. */
  star?: number
  currStar?: number
  /** The textbook. */
  tId?: number
}

/** What the statistics get to know of a level. */
export interface LevelFields {
  grade: string
  topic: string
  stage: string
}
