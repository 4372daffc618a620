import type { E_KING_STATUS } from '../../../../common/playground/tournament'

// What the playground's server answers about the tournament. Lists that are empty may come as nothing.

export interface KingStage {
  /** One of `gzSdCode`. */
  code: string
  status: E_KING_STATUS
  /** The child's place and points; 0 for none. */
  rank?: number
  credit?: number
  /** "2021-07-18 09:00:00" */
  playStartTime?: string
  playEndTime?: string
}

export interface KingActivity {
  /** Children who have signed up. */
  totalApplyCount: number
  /** Whether this one has. */
  applied: boolean
  /** The tournament is over. */
  ended: boolean
  activityInfo?: KingStage[] | null
}

export interface KingPlay {
  playId: number
  gameType: unknown
  /** Numbers of its puzzles, in order. */
  questions?: (number | string)[] | null
}

/** A solved puzzle. */
export interface KingResult {
  question_id: number | string
  level: number
  sub_game_type: number | undefined
  /** Seconds. */
  time: number
}

export interface KingEntry {
  rank: number
  userName: string
  userAge: number
  playCount: number
  credit: number
  /** −1 invalid, 0 not qualified, 1 taking part, 2 out, 3 in the next stage. */
  statusCs: number
}

export interface MyKingEntry extends Partial<Omit<KingEntry, 'statusCs'>> {
  myRankStatus?: number
}

export interface KingRanking {
  list?: KingEntry[] | null
  my?: MyKingEntry | null
  /** The child's own entry in the ranking of votes. */
  my_rank?: MyKingEntry | null
}

export interface KingScore {
  credit?: number
  playCount?: number
  /** Solved puzzles by kind. */
  questions?: { title: string; count?: number }[] | null
}
