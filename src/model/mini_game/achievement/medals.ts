/** A medal of the hall. */
export interface Medal {
  id: number
  name: string
  /** An `ACHIEVEMENT_TYPE`. */
  type: number
  iconUrl: string
}

export interface MedalLevel {
  achievementName?: string
  achievementDesc?: string
  desc: string
  iconUrl: string
  medalExper: number
}

/** How far the child has come. There is no next level after the last one. */
export interface MedalUser {
  level: number
  exper: number
  ranking?: number | null
  nextLevel?: { exper: number; items?: { itemIcon: string; itemValue: number }[] | null } | null
}

/** What a child got at the end of a stage. */
export interface StagePack {
  prize?: { prizeName?: string; sendTime?: number; picture?: string } | null
  info?: { picture?: string } | null
  letter?: { picture?: string } | null
  vipTime?: number
}
