import { clock } from '../../../clock/clock'
import { E_MESSAGE_KEY } from '../../../common/host_messages'
import { EVENT_RECEIVE_BOX, EVENT_UPDATE_10SPRITE_DATA } from '../../../common/playground/game_events'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY, type EventKey } from '../../../core/analytics/event_keys'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { debug, log } from '../../../core/tools/log'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { tween } from '../../../engine/tween'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openPublicTextPop } from '../../../model/mini_game/openers/park'
import { ASK_AGAIN } from '../../../model/mini_game/qlSprite/ask_pet'
import { getOpenSpriteWnd } from '../../../model/mini_game/qlSprite/openers'
import { GROWN } from '../../../model/mini_game/qlSprite/qlInfo'
import { switchPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { keepFitting } from '../../../runtime/keep_fitting'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { inTen, qlOne as layout } from '../../../ui/mini_game/qlSprite/qlOne'
import { click } from './care/click'
import { park } from './map/leave_home'
import { Care } from './seedling/Care'
import { Films } from './seedling/Films'
import { drawRing, Garden, tenSound, write } from './seedling/Garden'
import { Gifts } from './seedling/Gifts'
import { NeedPanel } from './seedling/NeedPanel'
import { Seedling } from './seedling/Seedling'
import { Wisdom } from './seedling/Wisdom'

/** When it is asked for, and how often its news. */
const [FIRST, AGAIN, NEWS] = [1000, 5000, 120_000]
/** Ms in which the curtains close for a new level, and where they hang then and else. */
const CURTAIN = 800
const CLOSED = { y: -300, bottom: -210 }
const OPEN = { y: -569, bottom: -510 }

/** `growAttr` of one that grows quickly, and the most of one that has stopped. */
const [QUICK, STOPPED] = [15, 3]
const ASLEEP = '青栗精灵已经睡啦，明天再来吧'

/** The pet before it wakes: a seedling with four needs, which grows with each that the child sees to. */
export class qlOne extends Page(layout) {
  private readonly pet = CGameInfo.instance().getQlInfo
  private readonly seedling = new Seedling(this)
  private readonly needs = new NeedPanel(this)
  private readonly garden = new Garden(this)
  private readonly gifts = new Gifts(this)
  private readonly wisdom = new Wisdom(this)
  private readonly films = new Films(this, () => this.pose())
  private readonly care = new Care(this, this.pet, this.seedling, this.needs, {
    earned: (box) => this.gifts.earn(box),
    asleep: () => openPublicTextPop(ASLEEP),
    ask: () => this.reset(true),
    changed: () => this.updateStatus(),
  })
  private open!: ParamRespOpenUI
  private mType: unknown
  private isAnswered = false
  private isShown = false
  private isGrowing = false
  private readonly told = {
    [EVENT_UPDATE_10SPRITE_DATA]: () => this.updateData(),
    [EVENT_RECEIVE_BOX]: this.gifts.OnReceiveBox,
  }

  override setPageData(open: ParamRespOpenUI, params: Given<'qlOne'>) {
    this.open = open
    this.mType = params[1]
    this.films.noteIn(params)
    keepFitting(this, () => this.fit())
    this.btnHelp.mouseEnabled = false
    this.btnBreak.on('click', this, this.leave)
    this.btnHelp.on('click', this, this.help)
    this.tqImg.on('click', this, this.garden.tell)
    this.imgS.on('click', this, this.playStatSound)
    open.onMessage(E_MESSAGE_KEY.EVENT_FINISH_PLAY, this.films.closed, this)
    EventNotice.instance().AddNotices(this, this.told)
    this.gifts.restore()
    clock.once(FIRST, this, () => {
      this.care.askPrices()
      this.reset()
    })
    clock.once(AGAIN, this, () => this.reset())
  }

  /** After a night nobody waits for the next news. */
  override onPageUnfold() {
    if (this.isShown && !this.films.arePlaying) this.pet.reqIndex().catch(debug)
  }

  override onPageClose() {
    clock.clearAll(this)
    sound.stopAll()
  }

  /** The panel keeps to the lower edge of the screen. */
  private fit() {
    const { map, imgBox } = this
    imgBox.top = map.fromStage(0, stage.height).y - imgBox.height
  }

  /** Asks for the seedling, unless it is known. */
  private async reset(isForced = false) {
    if (this.isAnswered && !isForced) return
    const { pet } = this
    const asking = pet.reqIndex().then(
      () => true,
      () => false,
    )
    const isKnown = await this.still(asking)
    // Another request may have been answered first.
    if (this.isShown) return
    if (!isKnown) return clock.once(ASK_AGAIN, this, this.askAgain)
    this.isAnswered = true
    this.isShown = true
    const { growFrequency = 0, isNew, sleep } = pet.getSeedling() ?? {}
    this.seedling.isAsleep = !!sleep
    clock.loop(NEWS, this, () => pet.reqIndex().catch(debug))
    if (growFrequency > 0) clock.loop(growFrequency * 1000, this, () => this.wisdom.playZhzAni())
    if (this.canGrow) return void this.upLeavel()
    if (!isNew && !this.films.isOn('arrival')) return this.initWnd()
    this.report(EVENT_KEY.BEAN_CLAIM)
    sound.stopMusic()
    // Between its films the child sees it already.
    write(this.levelFont, pet.getSeedling()?.level)
    write(this.starFont, pet.getSeedling()?.star)
    this.garden.show(pet.getWeather())
    this.films.play('arrival', () => this.initWnd())
  }

  private readonly askAgain = () => this.reset()

  /** Shows the seedling and its garden. */
  private initWnd(mayGrow = true) {
    const { seedling, pet, garden } = this
    const { level = 0, growSpeed = 0, growAttr = 0 } = pet.getSeedling() ?? {}
    seedling.level = level
    const isSad = growSpeed < 3
    if (isSad) sound.play(tenSound('jrts.wav'))
    seedling.face(isSad ? 'biaoqing02' : 'biaoqing01')
    this.report(EVENT_KEY.BEAN_LOGIN)
    this.btnHelp.mouseEnabled = true
    this.badge(growAttr === QUICK ? 'czjs' : growAttr <= STOPPED ? 'cztz' : undefined)
    garden.show(pet.getWeather())
    garden.playMusic(seedling.isAsleep)
    this.updateData(mayGrow)
    if (!seedling.isAsleep) return this.care.rest()
    sound.stopEffects()
    seedling.sleep()
    this.imgBox.gray = true
  }

  /** Shows what the server says. */
  private updateData(mayGrow = true) {
    const one = this.pet.getSeedling()
    if (!one || !this.isShown) return
    if (this.seedling.isAsleep && !one.sleep) return this.wakeUp(mayGrow)
    if (one.level >= GROWN) return this.awake()
    const { startWisdom = 0, nextWisdom = 0 } = this.pet.getOneLevelLimit() ?? {}
    this.seedling.level = one.level
    write(this.levelFont, one.level)
    write(this.starFont, one.star)
    if (!drawRing(this, one.wisdom - startWisdom, nextWisdom - startWisdom))
      log('接口数据不足,无法计算出当前数值与度数')
    this.needs.initPro(one)
    this.updateStatus()
    if (mayGrow && this.canGrow) this.upLeavel()
  }

  /** The page was open over night. */
  private wakeUp(mayGrow: boolean) {
    this.seedling.isAsleep = false
    this.imgBox.gray = false
    sound.stopEffects()
    this.initWnd(mayGrow)
  }

  private updateStatus() {
    if (this.imgBox.gray) return
    const { needs, seedling } = this
    const { fine } = needs
    needs.mark()
    seedling.idle(fine < 4)
    this.badge(fine === 4 ? 'czjs' : fine === 3 ? undefined : 'cztz')
    if (!this.care.becomes(fine === 4)) return
    sound.stopEffects()
    sound.play(tenSound('zc.wav'))
    seedling.face('biaoqing01')
  }

  /** Whether it grows quickly or has stopped. */
  private badge(name: 'czjs' | 'cztz' | undefined) {
    this.imgS.visible = !!name
    if (name) this.bqImg.skin = inTen(`jl10_pic_${name}`)
  }

  private playStatSound() {
    sound.stopEffects()
    sound.play(tenSound(this.bqImg.skin.includes('czjs') ? 'change.wav' : 'stop.wav'))
  }

  private get canGrow(): boolean {
    const { wisdom = 0 } = this.pet.getSeedling() ?? {}
    const { nextWisdom } = this.pet.getOneLevelLimit() ?? {}
    return nextWisdom !== undefined && nextWisdom <= wisdom
  }

  /** It has learnt enough for its next level. */
  private async upLeavel() {
    if (this.isGrowing) return
    this.isGrowing = true
    const { pet, seedling } = this
    const old = pet.getSeedling()?.level ?? 0
    const growing = pet.sprite10Upgrade().then(
      () => true,
      () => false,
    )
    const isUp = await this.still(growing)
    if (isUp && (pet.getSeedling()?.level ?? 0) >= GROWN) return this.films.play('waking', () => this.wake())
    if (isUp) {
      seedling.level = old
      await this.still(this.celebrate())
    }
    this.isGrowing = false
    // Turned down, it is asked again with the next news only.
    this.initWnd(isUp)
    if (isUp) this.curtains(OPEN)
  }

  /** The server knows it as a pet already: the answer that said so got lost. */
  private awake() {
    if (this.isGrowing) return
    this.isGrowing = true
    this.films.play('waking', () => this.wake())
  }

  private celebrate(): Promise<void> {
    const { seedling, needs } = this
    for (let i = 0; i < 4; i++) needs.sign(i, false)
    seedling.ready()
    return new Promise((resolve) => {
      this.curtains(CLOSED, () => {
        for (const name of ['37_elf_level1', '38_elf_level2']) sound.play(`ql_sprite/sound/${name}.wav`)
        seedling.grow(resolve)
      })
    })
  }

  /** The next level may close them while they still open. */
  private curtains({ y, bottom }: typeof OPEN, done?: () => void) {
    tween(this.upImg, { y }, CURTAIN, { done })
    tween(this.downImg, { bottom }, CURTAIN)
  }

  /** It is a pet from now on, and has a home. */
  private wake() {
    switchPage(this.open, getOpenSpriteWnd(true))
  }

  /** As it waits for the child's first touch. */
  private pose() {
    this.idleSke.visible = true
    this.seedling.loop('daiji01', 0)
    this.seedling.face('biaoqing01', 0)
  }

  private help() {
    sound.stopAll()
    click()
    this.films.play('help', () => this.garden.playMusic(this.seedling.isAsleep))
  }

  private leave() {
    if (this.mType === 1) this.close()
    else switchPage(this.open, park())
  }

  private report(eventKey: EventKey) {
    const reqObj = { elflv: this.pet.getSeedling()?.level, login_type: this.mType }
    CDataStatistics.reqAddDoc({ eventKey, reqObj })
  }
}
