// What the playground's server tells about the pet.

/** Kinds of things in the bag that the pet can use. */
export enum PROP_TYPE {
  FOOT = 1,
  CLEAN = 2,
}

export enum E_SLEEP_STATUS {
  UNSLEEP = 0,
  SLEEP = 1,
}

/** The weather over the seedling. */
export enum E_WEATHER_STATE {
  /** Clear. */
  TQQL = 1,
  /** Rain. */
  XY = 2,
  /** Thunder and rain. */
  LZY = 3,
  /** Clouds. */
  DY = 4,
}

/** Whether the pet's data were moved to the new playground. */
export enum E_STATUS {
  /** There was nothing to move. */
  NEW_USER = 0,
  END = 1,
  /** The child must agree first. */
  WAIT = 2,
}

/** The pet, as the playground's server knows it. Needs are high when all is well. */
export interface SpriteInfo {
  level?: number
  name?: string
  birthday?: string
  /** What it has learnt in all. */
  wisdom?: number
  /** The child's stars. */
  star?: number
  sleep?: E_SLEEP_STATUS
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
  /** An `E_BAD_TYPE`; what the pet uses is a `PROP_TYPE`. */
  type?: number
  subType?: number
  count?: number
  name?: string
  iconUrl?: string
  /** Stars for another one. The server writes it so. */
  bugPrice?: number
  [more: string]: unknown
}

/** How much is lost in a second. */
interface Speed {
  speed: number
}

/** How quickly needs fall; the mood does only while the pet is dirty or hungry. */
export interface PropertyRules {
  clean?: Speed | null
  hunger?: Speed | null
  mood?: { clean?: Speed | null; hunger?: Speed | null } | null
}

/** All that the server tells about the pet at once. */
export interface PetInfo {
  sprite?: SpriteInfo | null
  levelLimit?: LevelLimit | null
  bag?: BagEntry[] | null
  propertyRules?: PropertyRules | null
}

/** What a new level brings. */
export interface LevelUp extends PetInfo {
  unlockedItems?: { name: string; iconFileUrl: string }[] | null
}

// Before it wakes, it is a seedling

/** What a seedling can be given; each is a need from 0 to 100, too. */
export type SeedlingProp = 'sunlight' | 'moisture' | 'health' | 'fertility'

export type SeedlingNeeds = Record<SeedlingProp, number>

export interface Seedling extends SeedlingNeeds {
  level: number
  wisdom: number
  star: number
  sleep: number
  /** Seconds between two waves of wisdom; none with 0. */
  growFrequency?: number
  /** Below 3 it is sad. */
  growSpeed?: number
  /** 15 if it grows quickly, 3 and less if it has stopped. */
  growAttr?: number
  /** The child hasn't seen it yet. */
  isNew?: number | boolean
}

export interface SeedlingLimit {
  startWisdom: number
  nextWisdom: number
}

/** A box that a seedling gives for good care. */
export interface BoxReward {
  boxId: number
  items?: { itemValue: number; [more: string]: unknown }[] | null
}

/** What came of giving it something. */
export interface PropUse extends SeedlingNeeds {
  star: number
  rewards?: BoxReward | null
}
