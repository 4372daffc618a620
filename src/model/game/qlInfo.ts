import { loadProto } from '../../common/convert'
import { EVENT_UPDATE_10SPRITE_DATA, EVENT_UPDATE_SPRITE_DATA } from '../../common/game_events'
import { CDataStatistics } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { onHideLoading, onShowTips } from '../../core/tools/overlays'
import type { ServerReply } from '../../terrok/request/envelope'
import { terrok } from '../../terrok/terrok'
import { askPark, loading, replyOf, tellWhy } from './ask'
import { openGamePage } from './pages'
import { type BagEntry, type LevelLimit, type PetInfo, SPRITE_INFO, type SpriteInfo } from './pet_records'

/** Whether the pet's data were moved to the new playground. */
export enum E_STATUS {
  /** There was nothing to move. */
  NEW_USER = 0,
  END = 1,
  /** The child must agree first. */
  WAIT = 2,
}

/** From this level on the pet lives in its home; before, it is a seedling. */
export const GROWN = 4

const FULL: LevelLimit = { hunger: 100, mood: 100, clean: 100, weary: 100 }

/** What a new level brings. */
export interface LevelUp extends PetInfo {
  unlockedItems?: { name: string; iconFileUrl: string }[] | null
}

/** Device, after the user's id: the pet's level, to show before the server answers. */
export const levelKey = () => `${CPlayerInfo.instance().getUserId()}_spirit_level`

/** The pet. */
export class qlInfo {
  private mLevel: number | undefined
  private mSpriteInfo: SpriteInfo | undefined
  private mLevelLimit: LevelLimit | undefined
  private mBagList: BagEntry[] = []
  private mSeedling: unknown
  private mMigrateTime: number | undefined
  private vioceIsOpne = false

  /** Asks for the pet and the child's things. */
  async reqBaglist() {
    this.updateData((await told(loading(askPark<PetInfo | null>(SPRITE_INFO)))).protoData)
  }

  /** Gives the pet its next level. */
  async spriteUpgrade(): Promise<ServerReply<LevelUp>> {
    const { level = 0, wisdom = 0 } = this.mSpriteInfo ?? {}
    const reqObj = { elflv: level, exp: wisdom, elflv_add: level + 1 }
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ELF_ELFLEVEL, reqObj })
    const { protoData } = await told(loading(askPark<LevelUp>('/app/sprite/upgrade')))
    this.updateData(protoData)
    return protoData
  }

  /** How far it has grown; not known before the server has answered. */
  getLevel = () => this.mLevel
  getSpriteInfo = () => this.mSpriteInfo
  getLevelLimit = () => this.mLevelLimit
  getBagList = (): readonly BagEntry[] => this.mBagList
  /** Whether the pet sleeps. */
  getSpiteIsSleep = (): boolean => this.mSpriteInfo?.sleep === 1

  /** Asks how far the pet has grown; `getLevel` has it then. */
  async reqLevel() {
    this.mLevel = (await told(askPark<{ level: number }>('app/sprite/level')).finally(onHideLoading)).respData.level
  }

  /** Asks for the seedling. */
  async reqIndex() {
    const { respData } = await told(loading(askPark<{ seedling?: unknown }>('/app/seedling/index')))
    this.mSeedling = respData.seedling
    EventNotice.instance().Emit(EVENT_UPDATE_10SPRITE_DATA)
  }
  getSeedling = () => this.mSeedling

  /** Takes new data of the pet, and offers the next level if it has learnt enough. */
  initData(levelLimit: LevelLimit | null | undefined, sprite: SpriteInfo) {
    const limit = levelLimit ?? FULL
    const { level = 0, wisdom = 0 } = sprite
    this.mLevel = sprite.level
    this.mLevelLimit = limit
    this.mSpriteInfo = sprite
    terrok.saveJsonDataToHardDisk({ key: levelKey(), value: sprite.level })
    EventNotice.instance().Emit(EVENT_UPDATE_SPRITE_DATA)
    if (limit.nextWisdom && limit.nextWisdom <= wisdom && level >= GROWN) openGamePage('upgrade_wnd')
  }

  /** Whether the story box is open; its voice must not be interrupted. */
  getChangeVioceOpen = () => this.vioceIsOpne
  setChangeVioceOpen(isOpen: boolean) {
    this.vioceIsOpne = isOpen
  }

  // The move to the new playground

  /** Whether the pet can be visited. The child is told if that can't be asked. */
  async checkStatus(): Promise<E_STATUS> {
    try {
      const { respData } = await askPark<{ status: E_STATUS; migratedTime?: number }>('/app/trans/status')
      this.mMigrateTime = respData.migratedTime
      onHideLoading()
      return respData.status
    } catch (error) {
      const { code, msg } = replyOf(error)
      onShowTips(code && msg ? msg : '请检查您的网络!')
      throw error
    }
  }

  /** When its data were moved, in seconds. */
  getMigrateTime = () => this.mMigrateTime

  async migrate() {
    await told(askPark('/app/trans/migrate')).finally(onHideLoading)
  }

  /** What became of the old things. */
  async migrateLog(): Promise<ServerReply> {
    return (await told(loading(askPark('/app/trans/migrateLog')))).protoData
  }

  private updateData(reply: ServerReply<PetInfo | null>) {
    const { bag, levelLimit, sprite } = loadProto(reply)?.data ?? {}
    this.mBagList = (bag ?? []).filter(({ count = 0 }) => count > 0)
    if (sprite) this.initData(levelLimit, sprite)
  }
}

/** The child hears why it failed. */
async function told<T>(asking: Promise<T>): Promise<T> {
  try {
    return await asking
  } catch (error) {
    tellWhy(error)
    throw error
  }
}
