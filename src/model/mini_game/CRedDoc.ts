import { E_ACTIVE_STATUS, E_ACTIVE_TYPE } from '../../common/playground/playground'
import { xs } from '../../core/request/xs'
import { ofChild } from '../../core/session/of_child'
import { ofDevice } from '../../core/session/of_device'
import type { ServerReply } from '../../terrok/request/envelope'

/** Whose red dot it is. The first eight are the playground's buildings. */
export enum E_RED_DOC_TYPE {
  TOWER = 0,
  CIRCUS = 1,
  MUSHROOM = 2,
  PAVILION = 3,
  TROPHY = 4,
  EXP = 5,
  BANK = 6,
  GLASS = 7,
  SPIRIT = 8,
  TASK = 9,
  BAG = 10,
  MAIL = 11,
  NOTICE = 12,
  MAX = 13,
}

/** Buildings whose switches `getUnLockStatus` reads. */
export const E_BUILD_NAME = {
  PK_ARENA: 'pkArena',
  HOME: 'home',
  ACTIVITY: 'activity',
  ADVENTURE: 'adventure',
  NOTICE: 'notice',
} as const

const OPEN = 1

/** The child's red dots. */
const DOTS = 'red_doc'
/** Device: a mark that only tools for testers write. */
const ADMIN = 'game_admin'

interface EntryInfo {
  flags?: Record<string, unknown> | null
  activity?: E_ACTIVE_STATUS
  activityId?: E_ACTIVE_TYPE
  [name: string]: unknown
}

/** The playground's red dots, and what of it is open. */
export class CRedDoc {
  private readonly dots: (boolean | undefined)[] = []
  private admin: unknown
  private entry: ServerReply<EntryInfo | null> | undefined

  constructor() {
    // What was set meanwhile is newer.
    ofChild.disk.read(DOTS).then((stored) => {
      if (!Array.isArray(stored)) return
      for (const [type, dot] of stored.entries()) this.dots[type] ??= !!dot
    })
    ofDevice.disk.read(ADMIN).then((stored) => {
      this.admin = stored
    })
  }

  /** Sets a dot. Those that are cleared stay so after a restart. */
  updateRedDocStatus(type: E_RED_DOC_TYPE, status: boolean) {
    this.dots[type] = status
    if (status) return
    const value = Array.from({ length: Math.max(E_RED_DOC_TYPE.MAX, this.dots.length) }, (_, i) => !!this.dots[i])
    ofChild.disk.write(DOTS, value)
  }

  getRedDocStatus = (type: E_RED_DOC_TYPE): boolean => !!this.dots[type]

  /** Whether there is any. */
  getRurireStatus = (): boolean => this.dots.some((dot) => dot)

  /** Takes the server's answer about what is open. */
  setActiveInfoData(entry: ServerReply<EntryInfo | null>) {
    this.entry = entry
    if (this.getNotice()) this.updateRedDocStatus(E_RED_DOC_TYPE.NOTICE, true)
  }

  // What is open. While nobody has said it, some doors are: the child shouldn't wait for a slow server.

  getPK = (): boolean => !this.entry?.data || !!this.switch('pkArena')
  getRole = (): boolean => !this.entry?.data || !!this.switch('userRole')
  getNotice = (): boolean => !!this.switch('notice')
  getUnLockStatus = (key: string): boolean => this.isAdmin() || !!this.switch(key)

  // Null if the server doesn't know the switch: then it is off.

  getUpgrade = (): boolean | null => this.switch('gzPkYsxtzs')
  getKingBtnVisible = (): boolean | null => this.switch('gzPkSdds1')
  getClassExercise = (): boolean | null => this.switch('homework')
  getDailyExercise = (): boolean | null => this.switch('dailywork')

  /** How far the holiday's activity is. */
  getActiveInfo(): E_ACTIVE_STATUS | undefined {
    return this.isAdmin() || !this.entry?.data ? E_ACTIVE_STATUS.ADD : this.entry.data.activity
  }

  getActiveIsChristmas(): boolean {
    return this.isAdmin() || !this.entry?.data || this.entry.data.activityId === E_ACTIVE_TYPE.CHRISTMAS
  }

  /** Whether the server has said what is open, and which marks the child has. */
  isKnown = (): boolean => !!this.entry?.data

  /** A mark that the server keeps for the child. */
  getFlag = (key: string): unknown => this.entry?.data?.flags?.[key] ?? null

  /** Sets it here; the server is told by `setMarkFlag`. */
  setFlag(key: string, value: unknown) {
    const flags = this.entry?.data?.flags
    if (flags) flags[key] = value
  }

  /** Whether a tester may go everywhere; never where children play. */
  isAdmin = (): boolean => !!this.admin && !xs.getIsRelease()

  private switch(name: string): boolean | null {
    const value = this.entry?.data?.[name] ?? null
    return value === null ? null : value === OPEN
  }
}
