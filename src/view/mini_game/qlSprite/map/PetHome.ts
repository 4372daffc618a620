import { clock } from '../../../../clock/clock'
import { E_MESSAGE_KEY } from '../../../../common/host_messages'
import { EVENT_SPRITE_SLEEP, EVENT_SPRITE_UNSLEEP } from '../../../../common/playground/game_events'
import { E_NIBOS_EVENT } from '../../../../common/playground/mall'
import { CDataStatistics } from '../../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../../core/analytics/event_keys'
import { EventNotice } from '../../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../../core/session/CPlayerInfo'
import { debug } from '../../../../core/tools/log'
import { getNowTime } from '../../../../core/tools/now'
import type { Pointing } from '../../../../engine/pointer/pointing'
import { sound } from '../../../../engine/sound/sound'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import { setMarkFlag } from '../../../../model/mini_game/openers/lessons'
import { ASK_AGAIN } from '../../../../model/mini_game/qlSprite/ask_pet'
import { fade } from '../../../../model/mini_game/qlSprite/fade'
import { enterQlSprite } from '../../../../model/mini_game/qlSprite/openers'
import { isNight } from '../../../../model/mini_game/qlSprite/pictures'
import { PET_MODEL } from '../../../../model/mini_game/qlSprite/rooms'
import { openPage } from '../../../../model/open_page'
import type { Given } from '../../../../model/pages/all'
import { playVideo } from '../../../../model/play_video'
import { newWish } from '../../../../model/while_here'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { inPublic } from '../../../../ui/mini_game/qlSprite/map_nodes'
import { click } from '../care/click'
import { publicWnd } from '../care/publicWnd'
import { PageSounds } from '../care/room/PageSounds'
import { Camera } from './Camera'
import { Hints } from './Hints'
import { leaveHome } from './leave_home'
import type { HomeNodes, Spot } from './nodes'
import { PetLife } from './PetLife'

const MINUTE = 60_000
/** Shown once in the child's life. */
const FILM = 'xsyd_2020423.mp4'
/** Ms after which news may come, and after which the pet may ask for help. */
const NEWS = 1500
const PLEA = 6000

/** What the homes of strong and of slow devices differ in. */
export interface HomeRules {
  page: 'mainSprite' | 'mainSprite_low'
  /** When the pet is asked for, in ms; later ones only if no answer has come. The last one is repeated if it says so. */
  asks: readonly number[]
  repeat?: number
  /** Ms from the answer to the overlay. */
  overlay: number
  /** Shows the land by day or night, and who lies in the hammock. */
  draw(time: 'day' | 'night', isAsleep: boolean): void
}

/** With "noSound" the pet comes without a word. */
export type HomeParams = Given<'mainSprite'>

/** The grown pet's home: asks for the pet, lets time pass, and opens what the child taps. */
export class PetHome {
  private readonly sounds = new PageSounds()
  private readonly camera: Camera
  private readonly hints: Hints
  private readonly life: PetLife
  private readonly pet = CGameInfo.instance().getQlInfo
  private overlay: publicWnd | undefined
  private open!: ParamRespOpenUI
  private origin: HomeParams[1]
  private begun = 0
  private isSilent = false
  private isAnswered = false
  /** The first visit's film plays; what follows it. */
  private film: (() => void) | undefined
  private readonly told = {
    [EVENT_SPRITE_SLEEP]: () => this.rest(),
    [EVENT_SPRITE_UNSLEEP]: () => {
      this.rest()
      if (this.nodes.visible) this.life.wake()
    },
  }

  constructor(
    private readonly nodes: HomeNodes,
    private readonly rules: HomeRules,
  ) {
    this.camera = new Camera(nodes.panel, nodes.boxBg)
    this.hints = new Hints(nodes, () => this.camera.scale)
    this.life = new PetLife(nodes, this.camera, this.hints, this.pet, () => !!this.overlay?.getIsResquest())
  }

  setPageData(open: ParamRespOpenUI, { 0: greeting, 1: origin }: HomeParams) {
    const { nodes, rules } = this
    this.open = open
    this.origin = origin
    this.isSilent = greeting === 'noSound'
    this.begun = getNowTime().getTime()
    nodes.btnTv.skin = inPublic(isNight() ? 'xxjm_pic_yx_blue' : 'xxjm_pic_yx_red')
    this.rest()
    this.bind()
    EventNotice.instance().AddNotices(this, this.told)
    open.onMessage(E_MESSAGE_KEY.EVENT_FINISH_PLAY, () => this.onCloseVideo(), nodes)
    enterQlSprite()
    for (const ms of rules.asks) clock.once(ms, nodes, () => this.resetRequest())
    clock.once(NEWS, nodes, () => this.updateAchievement())
    EventNotice.instance().Emit(E_NIBOS_EVENT.EVENT_CLOSE_NIBOS_MAIN)
  }

  onPageFold() {
    this.sounds.end()
  }

  async onPageUnfold(isAlone: boolean) {
    if (!this.overlay) return
    const before = this.condition
    // The bag and the mall open the pet's rooms above its home, and these take the overlay along.
    if (this.overlay.destroyed) this.attach()
    if (!isAlone) this.overlay.showButton(false)
    this.sounds.beginMusic(tune())
    try {
      await this.nodes.still(this.pet.reqBaglist())
    } catch (error) {
      return debug(error)
    }
    if (!isAlone || this.condition !== before) this.life.wake()
    this.rest()
  }

  onPageClose() {
    EventNotice.instance().forget(this)
    this.life.end()
    this.hints.found()
    this.sounds.end()
  }

  /** The child has found the way to a room. */
  setSzTipShow(page: Spot) {
    this.hints.found(page)
  }

  /** A ring where something was tapped. */
  ripple(event: Pointing) {
    this.hints.ripple(event.pointIn(this.nodes.boxBg))
  }

  /** Leaves the pet for the page beneath. */
  remove() {
    return leaveHome(this.leaving, 'beneath')
  }

  // The beginning

  private bind() {
    const { nodes } = this
    const doors = { doorClean: 'cleanMode', doorEat: 'eatMode', doorSleep: 'sleepMode' } as const
    for (const [door, room] of Object.entries(doors) as [keyof typeof doors, Spot][])
      nodes[door].on('click', nodes, (event: Pointing) => this.openWnd(room, event))
    nodes.doorPark.on('click', nodes, () => leaveHome(this.leaving, 'park'))
    nodes.btnBreak.on('click', nodes, () => this.onClickClose())
    nodes.lockSke.on('click', nodes, () => nodes.lockSke.play('idle'))
  }

  private async resetRequest() {
    const { nodes, rules, pet } = this
    if (this.isAnswered) return
    if (rules.repeat) clock.once(rules.repeat, nodes, this.askAgain)
    this.open.pagePrepared()
    const asking = pet.reqBaglist().then(
      () => true,
      () => false,
    )
    const isKnown = await nodes.still(asking)
    // Another request may have been answered first.
    if (this.isAnswered) return
    if (!pet.getSpriteInfo()) return clock.once(ASK_AGAIN, nodes, this.askAgain)
    this.isAnswered = true
    clock.clear(nodes, this.askAgain)
    clock.once(rules.overlay, nodes, () => this.attach())
    const begin = () => {
      this.initWnd()
      if (isKnown) clock.loop(MINUTE, nodes, () => fade(pet))
    }
    if (isKnown && this.isFirstVisit()) this.playMp4(begin)
    else begin()
  }
  private readonly askAgain = () => this.resetRequest()

  private attach() {
    this.overlay = publicWnd.instance()
    this.overlay.init(PET_MODEL, this.rules.page, this.nodes)
  }

  /** Whoever isn't known by then has been here before: the film must not greet everybody for ever. */
  private isFirstVisit(): boolean {
    const { redDocInfo } = CGameInfo.instance()
    return redDocInfo.isKnown() && !redDocInfo.getFlag('isFirst') && !this.pet.getBFirst()
  }

  private async playMp4(begin: () => void) {
    const { level, wisdom } = this.pet.getSpriteInfo() ?? {}
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ELF_LOGIN, reqObj: { elflv: level, exp: wisdom } })
    const { redDocInfo } = CGameInfo.instance()
    setMarkFlag('isFirst', true).then(() => redDocInfo.setFlag('isFirst', true), debug)
    this.pet.setBFirst(true)
    this.film = begin
    const stands = await playVideo({
      videoUrl: CPlayerInfo.instance().getLocalRes(FILM),
      videoFullScreen: 1,
      needCloseButton: 0,
      needSkipButton: 1,
      needControlBar: 1,
      playType: 0,
      autoPlay: 1,
      startSecond: 0,
      autoCloseOfFinished: 1,
    })
    if (!stands) this.onCloseVideo()
  }

  /** A film has ended, the first one or that of the help. */
  private onCloseVideo() {
    const { film } = this
    this.film = undefined
    if (film) film()
    else if (this.overlay && !this.overlay.destroyed) this.playMusic()
  }

  private initWnd() {
    const { nodes, life } = this
    this.rest()
    if (!this.isSilent) this.sounds.again('qlSprite')
    clock.once(PLEA, nodes, life.voice.onQlSpritePlayEnd)
    this.playMusic()
    life.enter()
  }

  private playMusic() {
    this.sounds.playMusic(tune())
  }

  /** By which it flies about, waits for something, or sleeps. */
  private get condition(): string {
    const { pet } = this
    return `${[pet.getSpiteIsSleep(), pet.getIsHungryStats(), pet.getIsClean()]}`
  }

  /** Shows whether the pet flies about or lies in its hammock. */
  private rest() {
    const isAsleep = this.pet.getSpiteIsSleep()
    this.life.showSprite(!isAsleep)
    this.rules.draw(isNight() ? 'night' : 'day', isAsleep)
  }

  private async updateAchievement() {
    const { achievement } = CGameInfo.instance()
    const isWanted = newWish(this.nodes)
    await achievement.reqUnreadCount().catch(debug)
    const achievementData = achievement.getmAchievementMessageData()
    if (isWanted() && achievementData.length) openPage('achievement_tip', { achievementData })
  }

  // Ways

  private openWnd(room: Spot, event: Pointing) {
    event.stop()
    this.ripple(event)
    this.hints.found(room)
    const overlay = publicWnd.instance()
    if (room !== 'sleepMode' && this.pet.getSpiteIsSleep()) {
      sound.stopEffects()
      return overlay.showSleepTip()
    }
    if (room === 'cleanMode') overlay.openCleanWnd(null, true)
    else if (room === 'eatMode') overlay.openEatWnd(null, true)
    else overlay.openSleepWnd(null, true)
  }

  private onClickClose() {
    click()
    leaveHome(this.leaving, this.origin === 1 ? 'beneath' : this.origin === 'nibosMall' ? 'mall' : 'park')
  }

  private get leaving() {
    const { open, origin, begun, rules, nodes } = this
    return { open, origin, begun, isWeak: rules.page === 'mainSprite_low', nodes, attach: () => this.attach() }
  }
}

const tune = () => (isNight() ? '02_elfmap_night_bgm.mp3' : '01_elfmap_day_bgm.mp3')
