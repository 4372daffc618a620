/** The pet, as the playground's server knows it. Needs are high when all is well. */
export interface SpriteInfo {
  level?: number
  name?: string
  birthday?: string
  /** What it has learnt in all. */
  wisdom?: number
  /** The child's stars. */
  star?: number
  /** 1 while it sleeps. */
  sleep?: number
  hunger?: number
  mood?: number
  clean?: number
  /** Its strength. */
  weary?: number
}

/** The most that its needs can be at its level. */
export interface LevelLimit {
  hunger?: number
  mood?: number
  clean?: number
  weary?: number
  /** Wisdom with which this level began, and with which the next one begins. */
  wisdom?: number
  nextWisdom?: number
}

/** A thing in the child's bag. */
export interface BagEntry {
  /** 1 are the tickets. */
  rurireItemId?: number
  /** An `E_BAD_TYPE`. */
  type?: number
  subType?: number
  count?: number
  name?: string
  iconUrl?: string
  [more: string]: unknown
}

/** All that the server tells about the pet at once. */
export interface PetInfo {
  sprite?: SpriteInfo | null
  levelLimit?: LevelLimit | null
  bag?: BagEntry[] | null
  propertyRules?: unknown
}

export const SPRITE_INFO = 'app/sprite/info'
