import { clock } from '../../../../../clock/clock'
import { E_MESSAGE_KEY } from '../../../../../common/host_messages'
import { EVENT_UPDATE_SPRITE_DATA } from '../../../../../common/playground/game_events'
import { E_NIBOS_EVENT } from '../../../../../common/playground/mall'
import { EventNotice } from '../../../../../core/event/EventNotice'
import type { NodesOf } from '../../../../../core/layout/layout'
import { speak } from '../../../../../core/sound/CSound'
import { debug } from '../../../../../core/tools/log'
import type { Node } from '../../../../../engine/node'
import type { Image } from '../../../../../engine/nodes/image'
import { sound } from '../../../../../engine/sound/sound'
import { CGameInfo } from '../../../../../model/mini_game/CGameInfo'
import { openStore } from '../../../../../model/mini_game/openers/park'
import { ASK_AGAIN } from '../../../../../model/mini_game/qlSprite/ask_pet'
import type { AttributeKey } from '../../../../../model/mini_game/qlSprite/needs'
import type { BagEntry, PROP_TYPE } from '../../../../../model/mini_game/qlSprite/records'
import { PET_MODEL, type Room } from '../../../../../model/mini_game/qlSprite/rooms'
import type { E_ITEM_TYPE } from '../../../../../model/mini_game/store/CSTORE'
import { keepFitting } from '../../../../../runtime/keep_fitting'
import { E_UI_TYPE } from '../../../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../../../terrok/ui/page_contract'
import type { eatMode } from '../../../../../ui/mini_game/qlSprite/care/eatMode'
import { WISDOM } from '../../../../../ui/mini_game/qlSprite/care/scene'
import { click } from '../click'
import { publicWnd } from '../publicWnd'
import { showOnce } from './Actor'
import { fitRoom } from './fit_room'
import { HandGuide, Hint } from './HandGuide'
import { isCovered } from './is_covered'
import { leaveRoom } from './leave_room'
import type { Sign } from './Needs'
import { PageSounds } from './PageSounds'
import { Plate } from './Plate'
import { PropTray, type Taker } from './PropTray'

const ASLEEP = '41_elf_sleep'
/** Most icons of wisdom that one thing sends. */
const MOST_WISDOM = 5

/** What the rooms differ in. */
export interface CareRules {
  page: Room
  prop: PROP_TYPE
  shelf: E_ITEM_TYPE
  music: string
  /** When the bag is asked for, in ms; later ones only if no answer has come. */
  asks: readonly number[]
  /** The need that it is about, as the overlay and the server call it. */
  need: { key: AttributeKey; sign: Sign; field: 'hunger' | 'clean' }
  /** What the pet says when it has had enough, and while it is busy. */
  full: string
  busy: string
  /** Ms that a tapped thing flies, and how large it grows on the plate. */
  flight: number
  grown: number
  /** Slow devices: the tray stays above all else once it was there, the music goes on, and all ways lead home. */
  isWeak?: boolean
}

/** The page itself: what the pet does with what it gets. */
export interface Carer extends Pick<Taker, 'takes'>, Partial<Pick<Taker, 'feels' | 'letsGo'>> {
  /** Whether the pet is still busy with the last thing. */
  readonly isBusy: boolean
  /** Shows whether it is day. */
  showHour(): void
  /** The pet is known: it shows, or its bed if it sleeps. */
  onDisPlay(isAsleep: boolean): void
  /** A thing waits on the plate. */
  onPlate(item: BagEntry): void
}

type Nodes = Omit<NodesOf<typeof eatMode>, 'czImg' | 'plateImg' | 'bg'>

/** A room in which the pet is fed or washed. */
export class CareRoom implements Taker {
  readonly sounds = new PageSounds()
  readonly plate: Plate
  readonly tray: PropTray
  readonly guide: HandGuide
  private open!: ParamRespOpenUI
  private mFromView: unknown
  private mBRequest = false
  private isLeaving = false

  constructor(
    private readonly page: Node & Nodes & Carer,
    private readonly rules: CareRules,
    picture: Image,
  ) {
    this.plate = new Plate(page, picture, page.plateHit, rules.grown)
    this.tray = new PropTray(page, () => this.pet, rules.prop, this.plate, this, rules.flight)
    this.tray.landed = (item) => this.landed(item)
    this.guide = new HandGuide(page, this.sounds, () => this.chooseHint())
  }

  get pet() {
    return CGameInfo.instance().getQlInfo
  }

  setPageData(open: ParamRespOpenUI, [, from]: [prop?: PROP_TYPE, from?: unknown] = []) {
    const { page, rules } = this
    page.showHour()
    this.open = open
    this.mFromView = from
    page.boxS1.zOrder = 50
    keepFitting(page, () => fitRoom(page))
    // Whatever the server does, the way back is there at once.
    page.btnBreak.on('click', page, () => this.remove())
    page.btnShop.on('click', page, () => this.onBtnShopClick())
    open.onMessage(E_MESSAGE_KEY.EVENT_FINISH_PLAY, () => this.sounds.playMusic(rules.music), page)
    for (const ms of rules.asks) clock.once(ms, page, () => this.request())
    EventNotice.instance().Emit(E_NIBOS_EVENT.EVENT_CLOSE_NIBOS_MAIN)
  }

  /** The room may have been open over night: the pet needs something again, and isn't asleep any more. */
  async onPageUnfold() {
    const { page, pet } = this
    if (!this.mBRequest) return
    page.showHour()
    await page.still(pet.reqBaglist().catch(debug))
    if (!page.isBusy && !this.isLeaving) page.onDisPlay(pet.getSpiteIsSleep())
  }

  onPageClose() {
    EventNotice.instance().forget(this)
    this.guide.end()
    this.sounds.end(this.rules.isWeak)
  }

  /** Back to the pet's home, or to the mall that the child came from. The room stays if there is no way. */
  async remove() {
    if (this.isLeaving) return
    this.isLeaving = true
    const from = this.rules.isWeak ? undefined : this.mFromView
    if (await this.page.still(leaveRoom(this.page, this.open, from))) return
    this.isLeaving = false
    this.attach()
  }

  /** The pet gets something; what it gives shows when the server has counted it. */
  async use(item: BagEntry): Promise<void> {
    const { tray, pet, rules } = this
    this.plate.stars.hideAllSke()
    this.guide.hide()
    tray.use(item)
    try {
      await pet.useItem(item.rurireItemId!)
    } finally {
      tray.settle(item)
    }
    if (!this.page.destroyed && !this.isLeaving) this.setProValue(item)
    if (pet.getAttributeIsSame(rules.need.key)) this.onFull()
  }

  /** Set by the page: the need is met to the last point. */
  onFull = () => {}

  // What the tray asks

  refuses(): boolean {
    this.guide.cancel()
    this.sounds.play('33_click_food')
    if (this.pet.getSpiteIsSleep()) {
      sound.stopEffects()
      this.sounds.play(ASLEEP)
    } else if (this.pet.getAttributeIsBeyond(this.rules.need.key)) speak(this.rules.full)
    else if (!this.page.isBusy) return false
    else speak(this.rules.busy)
    this.guide.wait()
    return true
  }

  browses() {
    this.guide.onStageChange()
  }
  feels: Taker['feels'] = (...moved) => this.page.feels?.(...moved)
  takes: Taker['takes'] = (...dropped) => this.page.takes(...dropped)
  letsGo() {
    this.guide.wait()
    this.page.letsGo?.()
  }

  private async request() {
    if (this.mBRequest) return
    const asking = this.pet.reqBaglist().then(
      () => true,
      () => false,
    )
    const isKnown = await this.page.still(asking)
    // The first answer counts.
    if (this.mBRequest || this.isLeaving) return
    this.sounds.beginMusic(this.rules.music)
    if (!this.pet.getSpriteInfo()) return clock.once(ASK_AGAIN, this.page, this.askAgain)
    this.mBRequest = true
    const isAsleep = this.pet.getSpiteIsSleep()
    if (isKnown && isAsleep) this.sounds.play(ASLEEP)
    EventNotice.instance().AddNotice(EVENT_UPDATE_SPRITE_DATA, this, () => this.tray.initList())
    this.guide.start()
    this.attach()
    this.tray.initList()
    this.page.onDisPlay(isAsleep)
  }

  private readonly askAgain = () => this.request()

  private attach() {
    publicWnd.instance().init(PET_MODEL, this.rules.page, this.page)
  }

  private landed(item: BagEntry) {
    this.guide.onStageChange()
    this.page.onPlate(item)
  }

  private chooseHint(): Hint | undefined {
    const { tray, pet } = this
    if (!this.mBRequest || tray.isHolding || this.page.isBusy || pet.getSpiteIsSleep()) return undefined
    if (isCovered(E_UI_TYPE.LAYER_2)) return undefined
    if (tray.isEmpty) return Hint.SHOP
    if (this.plate.item) return Hint.PLATE
    return pet.getAttributeIsBeyond(this.rules.need.key) ? undefined : Hint.TAKE
  }

  /** Its needs rise, and wisdom flies to its face. */
  private setProValue(item: BagEntry) {
    const { sign, field } = this.rules.need
    const overlay = publicWnd.instance()
    overlay.addAngle(sign, Number(item[field] ?? 0))
    overlay.addAngle('mood', Number(item.mood ?? 0))
    const level = Number(item.level ?? 0)
    const count = level ? Math.min(level + (Math.random() > 0.5 ? 1 : 0), MOST_WISDOM) : 0
    for (const [i, place] of WISDOM.slice(0, count).entries()) {
      const { x, y } = this.page.map.toStage(place.x, place.y)
      overlay.zhzIconFly(overlay.fromStage(x, y), Number(item.wisdom ?? 0), i * 500)
    }
    debug(`精灵使用道具${item.rurireItemId}`)
  }

  private onBtnShopClick() {
    click()
    openStore(this.rules.shelf)
  }
}

/** Shows where the child has tapped the pet. */
export function ripple(page: Node & Pick<Nodes, 'clickSke'>, x: number, y: number) {
  const place = page.fromStage(x, y)
  page.clickSke.pos(place.x, place.y)
  showOnce(page.clickSke, 'click')
}
