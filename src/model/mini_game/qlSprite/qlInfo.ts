import { loadProto } from '../../../common/convert'
import { EVENT_UPDATE_SPRITE_DATA } from '../../../common/playground/game_events'
import * as path from '../../../common/playground/pet_paths'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { EventNotice } from '../../../core/event/EventNotice'
import { ofChild } from '../../../core/session/of_child'
import { onShowTips } from '../../../core/tools/overlays'
import type { ServerReply } from '../../../terrok/request/envelope'
import { isRefused, listOf, mustTell, orTell, replyOf, tellFailed } from '../../answers'
import { ask } from '../../ask'
import { loading } from '../../loading'
import { openPage } from '../../open_page'
import { pay, tellUnpaid } from '../../pay'
import { askPet, askThings, awaitPet, awaitThings, claimForPet, countOf, whole } from './ask_pet'
import { PetNeeds } from './needs'
import type { BagEntry, E_STATUS, LevelLimit, LevelUp, PetInfo, PROP_TYPE, PropertyRules, SpriteInfo } from './records'
import { SeedlingCare } from './SeedlingCare'
import { Stories } from './Stories'
import { Visit } from './Visit'

/** From this level on the pet lives in its home; before, it is a seedling. */
export const GROWN = 4

const FULL: LevelLimit = { hunger: 100, mood: 100, clean: 100, weary: 100 }

/** Device, child: the pet's level, to show before the server answers. */
const LEVEL = 'spirit_level'

/** The pet: all that pages read of it, and all that they ask the server to do for it. */
export class qlInfo extends PetNeeds {
  /** Tells the server that the child is with the pet. */
  readonly visit = new Visit((enter, exit) => this.heartBeat(enter, exit))
  private readonly care = new SeedlingCare()
  private readonly stories = new Stories()
  private mLevel: number | undefined
  private mSpriteInfo: SpriteInfo | undefined
  private mLevelLimit: LevelLimit | undefined
  private mPropertyRules: PropertyRules | undefined
  private mBagList: BagEntry[] = []
  /** Ends with the last use of a thing. */
  private using: Promise<unknown> = Promise.resolve()
  private mMigrateTime: number | undefined
  private mBFirst = false
  private vioceIsOpne = false

  /** How far it has grown; not known before the server has answered. */
  getLevel = () => this.mLevel
  /** Its level as this device saw it last, to show until the server has answered. */
  readKeptLevel = () => ofChild.disk.read<number>(LEVEL)
  getSpriteInfo = () => this.mSpriteInfo
  getLevelLimit = () => this.mLevelLimit
  getPropertyRules = () => this.mPropertyRules

  /** Asks how far the pet has grown; `getLevel` has it then. */
  async reqLevel() {
    const asking = ask.park<{ level: number }>('app/sprite/level')
    this.mLevel = await orTell(
      asking.then(({ respData }) => Number(mustTell(respData, 'level').level)),
      tellFailed,
    )
  }

  /** Asks for the pet and the child's things. */
  async reqBaglist(asking?: ReturnType<typeof askThings>) {
    const { protoData } = await awaitThings(asking)
    this.mPropertyRules = protoData.data?.propertyRules ?? undefined
    this.updateData(protoData)
  }

  /** Gives the pet one of the child's things, after those that it was given before. */
  useItem(itemId: number): Promise<void> {
    const using = this.using.then(() => this.use(itemId))
    this.using = using.catch(() => {})
    return using
  }

  /** If it fails, the bag is asked for anew: it may show too much. */
  private async use(itemId: number) {
    let data: PetInfo = { bag: this.mBagList }
    const rest = () => -countOf(data, itemId)
    const read = async (asking: ReturnType<typeof askThings>) => {
      data = (await asking).respData
      return rest()
    }
    try {
      await pay({
        name: `use_${itemId}`,
        order: itemId,
        price: undefined,
        isSmall: true,
        shown: rest(),
        look: () => read(askThings()),
        send: () => read(whole(ask.park<PetInfo>(path.USE_ITEM, { item_id: itemId }))),
      })
      this.updateData({ code: 200, data })
    } catch (error) {
      tellUnpaid(error)
      this.reqBaglist().catch(() => {})
      throw error
    }
  }

  /** Gives the pet its next level. */
  async spriteUpgrade(): Promise<ServerReply<LevelUp>> {
    const { level = 0, wisdom = 0 } = this.mSpriteInfo ?? {}
    const reqObj = { elflv: level, exp: wisdom, elflv_add: level + 1 }
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ELF_ELFLEVEL, reqObj })
    const hasGrown = async () => ((await askThings()).respData.sprite?.level ?? 0) > level
    const claiming = loading(claimForPet<LevelUp>(path.UPGRADE, undefined, hasGrown))
    const { protoData }: { protoData: ServerReply<LevelUp> } = (await claiming) ?? (await awaitThings())
    this.updateData(protoData)
    return protoData
  }

  goSleep = () => this.rest(path.SLEEP)
  goWakeup = () => this.rest(path.WAKEUP)

  /** Tells the server that the child comes, goes, or with neither is still here. */
  heartBeat(enter: boolean, exit: boolean) {
    // A line that breaks is told by whatever the child asks for next, and not anew each minute.
    ask
      .park(path.HEARTBEAT, { enter, exit }, { isQuiet: true })
      .catch((error) => isRefused(error) && tellFailed(error, ''))
  }

  /** Takes new data of the pet, and offers the next level if it has learnt enough. */
  initData(levelLimit: LevelLimit | null | undefined, sprite: SpriteInfo) {
    const limit = levelLimit ?? FULL
    this.takeNeeds(sprite, limit)
    this.mLevel = sprite.level
    this.mLevelLimit = limit
    this.mSpriteInfo = sprite
    ofChild.disk.write(LEVEL, sprite.level)
    EventNotice.instance().Emit(EVENT_UPDATE_SPRITE_DATA)
    this.offerLevel()
  }

  /** Opens the window of the next level if the pet has earned it. */
  offerLevel() {
    const { level = 0, wisdom = 0 } = this.mSpriteInfo ?? {}
    const { nextWisdom } = this.mLevelLimit ?? {}
    if (nextWisdom && nextWisdom <= wisdom && level >= GROWN) openPage('upgrade_wnd')
  }

  // The bag

  getBagList = (): readonly BagEntry[] => this.mBagList

  /** What the pet can be given, by number; `subType` 0 stands for all. */
  getSubTypeList(type: PROP_TYPE, subType: number): BagEntry[] {
    return this.mBagList
      .filter((item) => item.type === type && (!subType || item.subType === subType))
      .sort((a, b) => (a.rurireItemId ?? 0) - (b.rurireItemId ?? 0))
  }
  getPropInfoByItemId = (itemId: number): BagEntry | null =>
    this.mBagList.find(({ rurireItemId }) => rurireItemId === itemId) ?? null

  // The seedling

  reqIndex = this.care.reqIndex
  reqPropConf = this.care.reqPropConf
  usingProp = this.care.usingProp
  getBoxReward = this.care.getBoxReward
  getSeedling = this.care.getSeedling
  getOneLevelLimit = this.care.getOneLevelLimit
  getWeather = this.care.getWeather
  getPrice = this.care.getPrice
  getQl10Info = this.care.getQl10Info

  async sprite10Upgrade() {
    this.mLevel = await this.care.upgrade()
  }

  // Its stories

  reqVioceList = this.stories.reqVioceList
  reqVioceType = this.stories.reqVioceType
  reqViocePlay = this.stories.reqViocePlay
  reqViocePlayEnd = this.stories.reqViocePlayEnd
  reqVioceBuy = this.stories.reqVioceBuy
  getVioceList = this.stories.getVioceList

  /** Whether the story box is open; its voice must not be interrupted. */
  getChangeVioceOpen = () => this.vioceIsOpne
  setChangeVioceOpen(isOpen: boolean) {
    this.vioceIsOpne = isOpen
  }

  /** Whether the child was shown the home for the first time, since the client started. */
  getBFirst = () => this.mBFirst
  setBFirst(isShown: boolean) {
    this.mBFirst = isShown
  }

  // The move to the new playground

  /** Whether the pet can be visited. The child is told if that can't be asked. */
  async checkStatus(): Promise<E_STATUS> {
    try {
      const { respData } = await ask.park<{ status: E_STATUS; migratedTime?: number }>('/app/trans/status')
      this.mMigrateTime = respData.migratedTime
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
    await askPet('/app/trans/migrate')
  }

  /** What became of the old things. */
  async migrateLog(): Promise<ServerReply> {
    return (await awaitPet(path.MIGRATELOG)).protoData
  }

  private async rest(what: string) {
    const turn = {}
    this.turn = turn
    try {
      // It has done so, whatever it says of the pet's strength.
      const { respData } = await askPet<{ weary?: number } | null>(what)
      const strength = Number(respData?.weary ?? Number.NaN)
      if (Number.isFinite(strength)) this.setAttributeValue('StrengthValue', strength)
    } finally {
      if (turn === this.turn) this.turn = undefined
    }
  }

  private updateData(reply: ServerReply<PetInfo>) {
    const data = loadProto(reply)?.data
    if (!data) throw new Error('没有精灵信息')
    this.mBagList = listOf(data.bag).filter(({ count = 0 }) => count > 0)
    if (data.sprite) this.initData(data.levelLimit, data.sprite)
  }
}
