import { clock } from '../../clock/clock'
import { E_MESSAGE_KEY } from '../../common/host_messages'
import {
  EVENT_ACHIEVEMENT_BY_CLOSE,
  EVENT_CLOSE_TASK,
  EVENT_INFORM_ACHIEVEMENT,
  EVENT_STORE_GO,
  EVENT_TASK_GO,
} from '../../common/playground/game_events'
import { E_DAY, ENTER_TYPE } from '../../common/playground/playground'
import { E_RES_TYPE } from '../../common/playground/tickets'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { atMost } from '../../core/tools/at_most'
import { getIsOther, getIsSmall } from '../../core/tools/device'
import { debug } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import type { Node } from '../../engine/node'
import { sound } from '../../engine/sound/sound'
import { Ahead } from '../../model/ahead'
import { E_RED_DOC_TYPE } from '../../model/mini_game/CRedDoc'
import { ASK_AGAIN, askThings, countOf } from '../../model/mini_game/qlSprite/ask_pet'
import { GROWN } from '../../model/mini_game/qlSprite/qlInfo'
import { dayAt, isDeviceStrong } from '../../model/mini_game/scenes'
import type { Given } from '../../model/pages/all'
import { keepFitting } from '../../runtime/keep_fitting'
import { E_PARAM_PASS_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { Buildings, onBuilding } from './park/Buildings'
import { MapDrag } from './park/map_drag'
import { tellOfMove } from './park/migration'
import { ParkNews } from './park/ParkNews'
import { PetBadge } from './park/PetBadge'

/** Ms for which another sky is waited for. */
const LONGEST_DAWN = 3000
/** Lets the map arrive before anything else is asked for. */
const SETTLED = 1500

/** So much larger are the buildings' names on phones. */
const PHONE_NAMES = 1.16
/** No phone shows the map larger than so. Tablets of their shape do, and the purse would cover a name. */
const PHONE_MAP = 0.72
/** The map stays behind its clouds until the pet is known. */
const first = new Ahead({ things: askThings })

/** The playground: a map to wander in, with a building for each of its rooms. */
export class property extends ParkNews {
  override readonly ready = 'later'
  private readonly drag = new MapDrag(this.map)
  private readonly buildings = new Buildings(this, this.aniBox, (type) => this.buildResponse(type))
  private readonly badge = new PetBadge(this)
  private readonly isStrong = isDeviceStrong()
  /** Whether it was day or night when the map was drawn. */
  private hour = dayAt(getNowTime())
  /** What the page hears while it is open. */
  private readonly told = {
    [EVENT_TASK_GO]: this.taskGoType,
    [EVENT_STORE_GO]: this.useBought,
    [EVENT_CLOSE_TASK]: this.onBoardClose,
    [EVENT_INFORM_ACHIEVEMENT]: this.achievementHandler,
    [EVENT_ACHIEVEMENT_BY_CLOSE]: this.onHallClose,
  }

  static override askAhead() {
    first.ask('things')
  }

  override setPageData(open: ParamRespOpenUI, [, , , , isMigrated]: Given<'property'>) {
    this.open = open
    sound.stopEffects()
    keepFitting(this, () => this.fit())
    this.drawMap(this.hour === E_DAY.DAY)
    clock.loop(1000, this, this.followHour)
    this.enlargeNames()
    this.bind()
    this.hub.updateEntryConfig()
    // News only once, though the map comes back with the same parameters.
    const isNews = !!isMigrated && open.paramsPassType !== E_PARAM_PASS_TYPE.RECOVER
    tellOfMove(this.hub.getQlInfo, isNews).catch(debug)
    this.spiritTip.visible = !CPlayerInfo.instance().getSpriteHome()
    this.getRedDocState()
    this.enter()
    this.checkKingBtn()
    clock.once(SETTLED, this, this.allUnreadMessage)
    open.onMessage(E_MESSAGE_KEY.EVENT_DOWN_LOAD_NOTNE_RESOURCE_END, this.openMapByresDownLoadEnd, this)
    this.showKeptLevel()
    this.askForPet()
  }

  override onPageFold() {
    sound.stopEffects()
  }

  override onPageUnfold() {
    this.getRedDocState()
  }

  override onPageClose() {
    sound.stopEffects()
    this.buildings.clear()
    this.sp.clear()
    this.hub.pk.setInGround(false)
  }

  override changeSpirit() {
    const { getQlInfo: pet } = this.hub
    this.badge.show(pet)
    this.showPurse(pet.getSpriteInfo()?.star, countOf({ bag: pet.getBagList() }, E_RES_TYPE.TICKETS))
  }

  /** A board where stars are won or spent has closed. */
  private onBoardClose() {
    this.onTaskClose()
    this.askForPurse()
  }

  /** The child comes from its medals; a new level of them brings stars. */
  private onHallClose() {
    this.updateAchievementRed()
    this.askForPurse()
  }

  private askForPurse() {
    const { hub } = this
    const show = () => this.showPurse(hub.stars, hub.tickets)
    hub.reqSpriteInfo().then(show, debug)
  }

  private showPurse(stars: number | undefined, tickets: number | undefined) {
    this.labStars.text = `${stars ?? ''}`
    this.labTickets.text = `${tickets ?? ''}`
  }

  /** Puts all that keeps to an edge where the screen ends. */
  private fit() {
    // Beside each other they would cover a building's name on wide screens, one below the other on pads.
    const { x, y } = this.boxStars
    this.boxTickets.pos(...(getIsOther() ? ([x, y + 82] as const) : ([x + 218, y] as const)))
    // The arena's name stands further left on pads.
    this.btnKing.y = getIsOther() ? 445 : 880
    const board = this.btnBoard
    const isNoticed = this.hub.redDocInfo.getNotice()
    this.btnNotice.visible = isNoticed
    board.x = this.width - board.width * board.scaleX + (isNoticed ? 0 : this.btnMail.width * board.scaleX)
  }

  /** The buildings' names are pictures, which phones show small. News stand at their right ends. */
  private enlargeNames() {
    if (!getIsSmall() || this.map.scaleX > PHONE_MAP) return
    for (const name of this.names.children) {
      name.x -= name.width * (PHONE_NAMES - 1)
      name.scale(PHONE_NAMES)
    }
  }

  /** Slow devices get a map that has the buildings painted in. */
  private halvesOf(isDay: boolean): string[] {
    const time = isDay ? 'day' : 'night'
    const ends = this.isStrong ? ['', ''] : ['_static', '_static_v2']
    return ends.map((end, i) => `game_res/game_homepage/page/map_${time}_1024_${i + 1}${end}.jpg`)
  }

  private drawMap(isDay: boolean) {
    const [left, right] = this.halvesOf(isDay)
    this.imgBgLeft.skin = left
    this.imgBgRight.skin = right
    if (this.isStrong) this.buildings.show(isDay)
  }

  /** The map may be open when its day begins or ends, or when the tablet wakes in the morning. */
  private async followHour() {
    const hour = dayAt(getNowTime())
    if (hour === this.hour) return
    this.hour = hour
    // The rooms that are entered from here look at it, too.
    CPlayerInfo.instance().setDayType(hour)
    const isDay = hour === E_DAY.DAY
    // The old sky goes at once, so the new one is brought first.
    const coming = Promise.all(this.halvesOf(isDay).map((path) => this.open.loadURLImage(path)))
    await this.still(atMost(LONGEST_DAWN, coming)).catch(debug)
    this.drawMap(isDay)
  }

  private bind() {
    onBuilding(this.boxClick, this, (type, { x }) => {
      this.newWish()
      if (this.isStrong) this.buildings.tap(type, this.drag.isMoved(x))
      else this.buildResponse(type)
    })
    this.onButton(this.btnBack, this.returnFun)
    this.onButton(this.btnNotice, this.openNotice)
    this.onButton(this.btnTask, this.openTask)
    this.onButton(this.btnKing, () => this.openArena(true))
    EventNotice.instance().AddNotices(this, this.told)
    this.listen()
  }

  /** The last tap counts: what a building was about to open would lie under it, or above. */
  private onButton(button: Node, act: () => unknown) {
    button.on('click', this, () => {
      this.newWish()
      this.buildings.forget()
      act.call(this)
    })
  }

  private getRedDocState() {
    this.imgNotice.visible = this.hub.redDocInfo.getRedDocStatus(E_RED_DOC_TYPE.NOTICE)
  }

  /** Notes the visit. */
  private enter() {
    const { hub } = this
    hub.setEnterStartTime(getNowTime().getTime())
    hub.pk.setInGround(true)
    const entrance = { [ENTER_TYPE.STUDENT]: '首页主入口', [ENTER_TYPE.SPIRIT]: '精灵之家' }[
      hub.getEnterType() as number
    ]
    if (entrance) SENSOR.RURIRE.游乐园_进入游乐园({ entrance, userId: CPlayerInfo.instance().getPlayerInfo().id })
  }

  /** That of the last visit, until the server tells today's. */
  private async showKeptLevel() {
    const level = await this.still(this.hub.getQlInfo.readKeptLevel())
    if (!level || this.level.visible) return
    this.level.value = level
    this.lv.visible = this.level.visible = true
  }

  /** A grown pet has needs and tasks, a seedling hasn't. */
  private readonly askForPet = async () => {
    const { getQlInfo: pet } = this.hub
    const asking = pet.reqBaglist(first.take('things')).then(
      () => true,
      () => false,
    )
    const isKnown = await this.still(asking)
    this.lv.visible = this.level.visible = isKnown
    const isGrown = (pet.getSpriteInfo()?.level ?? 0) >= GROWN
    if (isKnown) this.btnTask.visible = isGrown
    if (isKnown && isGrown) this.onButton(this.btnInfo, this.openInfo)
    if (!isKnown) clock.once(ASK_AGAIN, this, this.askForPet)
    this.open.pagePrepared()
  }
}
