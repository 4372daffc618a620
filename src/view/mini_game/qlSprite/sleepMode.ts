/*
 * Runs a room page where tapping the pet switches it between lying asleep and sitting awake.
 * Opening paints day or night and registers the exit and the event handlers; the pet and the
 * television respond only once the pet's data has come from the server. The sleep status is held
 * on the page and in the shared pet model, and a tap changes both together. Music, the pointing
 * finger and the story box give way to each other through events and a few flags. Closing takes
 * the page's calls off the stage and the clock and ends a running story.
 */
import { clock } from '../../../clock/clock'
import { E_MESSAGE_KEY } from '../../../common/host_messages'
import { FINGER_RATIO } from '../../../common/motion'
import {
  EVENT_QOS_VIOCE_VIS,
  EVENT_SPRITE_SLEEP,
  EVENT_SPRITE_UNSLEEP,
  EVENT_VIOCE_CLOSE,
  EVENT_VOICE_CLOSE_OPEN_MUSIC,
  EVENT_VOICE_LITTLE,
  EVENT_VOICE_OPEN_STOP_MUSIC,
  EVENT_VOICE_VISIBLE_FALSE,
} from '../../../common/playground/game_events'
import { E_NIBOS_EVENT } from '../../../common/playground/mall'
import { TIP_TEXT } from '../../../common/playground/pet'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { ofDevice } from '../../../core/session/of_device'
import { speak } from '../../../core/sound/CSound'
import { DateUtils } from '../../../core/tools/DateUtils'
import { debug } from '../../../core/tools/log'
import { getNowTime } from '../../../core/tools/now'
import { openTextTip } from '../../../core/tools/pages'
import type { Image } from '../../../engine/nodes/image'
import type { Pointing } from '../../../engine/pointer/pointing'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { stopTweens, tween } from '../../../engine/tween'
import { replyOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { ASK_AGAIN } from '../../../model/mini_game/qlSprite/ask_pet'
import { E_TIP_TIME, VIOCE_EXIT_TYPE } from '../../../model/mini_game/qlSprite/care'
import { isNight } from '../../../model/mini_game/qlSprite/pictures'
import { E_SLEEP_STATUS } from '../../../model/mini_game/qlSprite/records'
import { PET_MODEL } from '../../../model/mini_game/qlSprite/rooms'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { newWish } from '../../../model/while_here'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { inPublic } from '../../../ui/mini_game/qlSprite/map_nodes'
import { inSleep, sleepMode as layout } from '../../../ui/mini_game/qlSprite/sleepMode'
import { click } from './care/click'
import { publicWnd } from './care/publicWnd'
import { showOnce } from './care/room/Actor'
import { leaveRoom } from './care/room/leave_room'
import { PageSounds } from './care/room/PageSounds'
import { Bed } from './rest/Bed'

const { UNSLEEP, SLEEP } = E_SLEEP_STATUS
const MUSIC = '05_rest_bgm.mp3'
/** The server's word for a pet that isn't tired. */
const RESTED = 30020
/** Device: the child knows the television. */
const TV_IS_KNOWN = 'isFirstOpenTv'
/** So long a child may be kept waiting for a slow server before it can leave. */
const PATIENCE = 3000

/** Where the pet rests: a tap puts it to bed or wakes it, and the television tells stories. */
export class sleepMode extends Page(layout) {
  private readonly pet = CGameInfo.instance().getQlInfo
  private readonly bed = new Bed(this.qlSke, this.hdSke)
  private readonly sounds = new PageSounds()
  private open!: ParamRespOpenUI
  private mFromView: unknown
  private mSleepStatus = UNSLEEP
  /**
   * False while a story is told. The message for a finished playback checks it, so the room's
   * music doesn't start over the story.
   */
  private isCanPlayMusic = true
  private voiceIsOpen = false
  /**
   * Stops a second exit from starting. It is set back only when leaving didn't succeed, and work
   * that resumes after a wait looks at it first.
   */
  private isLeaving = false
  private readonly told = {
    [EVENT_VOICE_OPEN_STOP_MUSIC]: () => this.hush(),
    [EVENT_VOICE_CLOSE_OPEN_MUSIC]: () => {
      this.isCanPlayMusic = true
      this.sounds.playMusic(MUSIC)
    },
    // A call without an argument counts as open; only a truthy `isClose` marks the box as closed.
    [EVENT_VOICE_LITTLE]: (isClose?: boolean) => {
      this.voiceIsOpen = !isClose
    },
    // endStories emits this same event without a kind, so ending a story doesn't by itself make
    // the child leave.
    [EVENT_VIOCE_CLOSE]: (kind?: VIOCE_EXIT_TYPE) => {
      if (kind === VIOCE_EXIT_TYPE.BACK) this.closeMySelView()
    },
    [EVENT_QOS_VIOCE_VIS]: (isPlay: boolean) => {
      this.aniVoicePlay.visible = isPlay
    },
  }

  override setPageData(open: ParamRespOpenUI, { 1: from }: Given<'sleepMode'>) {
    this.open = open
    this.mFromView = from
    this.showHour()
    // Registered before the server is asked, unlike the pet and the television, which wait for
    // onDisPlay.
    this.btnBreak.on('click', this, this.remove)
    EventNotice.instance().AddNotices(this, this.told)
    open.onMessage(E_MESSAGE_KEY.EVENT_FINISH_PLAY, () => this.isCanPlayMusic && this.sounds.playMusic(MUSIC), this)
    this.startClock()
    this.ask()
    EventNotice.instance().Emit(E_NIBOS_EVENT.EVENT_CLOSE_NIBOS_MAIN)
  }

  /** The pet may have slept here all night. */
  override async onPageUnfold(isAlone = false) {
    // A failed request is only logged; what follows then works with what the pet model already
    // holds.
    await this.still(this.pet.reqBaglist().catch(debug))
    // While it lies down or gets up nothing of it can be tapped.
    if (this.isLeaving || !this.mouseEnabled || !this.plateHit.mouseEnabled) return
    // Taken before showHour overwrites `bed.hour`. Both pairs are compared as joined strings,
    // because two separate arrays are never equal with `===`. With `isAlone` set and status and
    // hour unchanged, the figure and its sounds are left as they are.
    const before = [this.mSleepStatus, this.bed.hour]
    this.showHour()
    this.mSleepStatus = this.pet.getSleepStatus()
    if (isAlone && `${before}` === `${[this.mSleepStatus, this.bed.hour]}`) return
    if (this.mSleepStatus === SLEEP) return this.bed.lie()
    this.silence('13_elf_tired', '35_elf_sleep1')
    this.bed.stopDreams()
    this.bed.sit()
  }

  /**
   * The stage and the clock outlive the page, so a listener or timer left on them would call into
   * a closed page.
   */
  override onPageClose() {
    stage.off('click', this, this.onStageClick)
    clock.clearAll(this)
    this.bed.stopDreams()
    this.hideTip()
    this.sounds.end()
    this.endStories()
  }

  private showHour() {
    const hour = isNight() ? 'night' : 'day'
    this.bed.hour = hour
    this.day.visible = hour === 'day'
    this.night.visible = hour === 'night'
    this.bg.skin = inSleep(`${hour}_0012_tian.jpg`)
    this.hImg.skin = inSleep(`${hour}_0006_h.png`)
    this.jlImg.skin = inSleep(`${hour}_0005_jl.png`)
    this.btnTv.skin = inSleep(hour === 'day' ? 'xxjm_pic_yx_red.png' : 'xxjm_pic_yx_blue.png')
  }

  /**
   * The request is turned into true or false, so a failure doesn't throw here. Without sprite info
   * it asks again after ASK_AGAIN, and repeats until the info is there or the child leaves. With
   * older info but a failed request, the pet counts as awake.
   */
  private readonly ask = async () => {
    const asking = this.pet.reqBaglist().then(
      () => true,
      () => false,
    )
    const isKnown = await this.still(asking)
    if (this.isLeaving) return
    if (!this.isTelling) this.sounds.beginMusic(MUSIC)
    if (!this.pet.getSpriteInfo()) return clock.once(ASK_AGAIN, this, this.ask)
    this.mSleepStatus = isKnown ? this.pet.getSleepStatus() : UNSLEEP
    this.onDisPlay()
  }

  /** After a restart the story box may stand before the pet is known. */
  private get isTelling() {
    return this.pet.getChangeVioceOpen()
  }

  /**
   * Reached once, because ask stops repeating as soon as the pet is known; the click handlers are
   * therefore added a single time.
   */
  private onDisPlay() {
    if (!this.isTelling) {
      this.waitForTip()
      stage.on('click', this, this.onStageClick)
    }
    this.czImg.on('click', this, this.comfort)
    this.btnTv.on('click', this, this.openTv)
    this.plateHit.on('click', this, this.toggle)
    if (this.mSleepStatus === SLEEP) {
      this.bed.lie()
      if (!this.isTelling) this.sounds.play('13_elf_tired', 0)
    } else this.bed.sit()
    publicWnd.instance().init(PET_MODEL, 'sleepMode', this)
  }

  // The clock on the wall

  private startClock() {
    // The first tick is made by hand, or the clock would show no current time for its first
    // second.
    this.tick()
    clock.loop(1000, this, this.tick)
  }

  private tick() {
    this.timeClip.value = DateUtils.dateFormat('HH:MM:SS', getNowTime())
  }

  // Sleeping and waking

  private toggle() {
    // The whole page goes deaf so that a second tap can't start the opposite change midway. Both
    // branches must end in listen, or the page would stay deaf.
    this.mouseEnabled = false
    this.bed.stopDreams()
    if (this.mSleepStatus === SLEEP) this.wake()
    else this.putToBed()
  }

  /**
   * Doesn't wait for the server: the status changes at once, and a failed goWakeup is only logged.
   * The page hears again when the bed calls `listen`.
   */
  private wake() {
    this.silence('13_elf_tired', '35_elf_sleep1')
    this.sounds.play('36_elf_sleep2')
    this.bed.wakeUp(this.listen)
    this.pet.goWakeup().catch(debug)
    this.settle(UNSLEEP)
    EventNotice.instance().Emit(EVENT_SPRITE_UNSLEEP)
  }

  /**
   * The pet counts as asleep before the server agrees, and a failure turns that back. Two locks
   * are at work: the page's ends after PATIENCE at the latest, the pet's only in free. With an
   * answer after 5000 ms the child can leave from 3000 ms on, but can't tap the pet until it has
   * fallen asleep.
   */
  private async putToBed() {
    const { pet } = this
    const isWanted = newWish(this)
    this.sounds.play('13_elf_tired')
    this.settle(SLEEP)
    // The pet itself can't be tapped before the server has answered, but the child can leave.
    this.plateHit.mouseEnabled = false
    clock.once(PATIENCE, this, this.listen)
    try {
      await loading(pet.goSleep(), this)
    } catch (error) {
      // This refusal also shows that the local strength is out of date, so it is raised to its
      // maximum. The tip depends on isWanted, but the correction is made in either case.
      if (replyOf(error).code === RESTED) {
        pet.setAttributeValue('StrengthValue', pet.getAttributeMaxValue('StrengthValue'))
        if (isWanted()) openTextTip(TIP_TEXT.TLCP)
      }
      // Comes before the look at `destroyed`, since the pet model lives on without this page and
      // must not keep a sleep that was refused.
      this.settle(UNSLEEP)
      // A child that didn't wait is at home again.
      if (this.destroyed) EventNotice.instance().Emit(EVENT_SPRITE_UNSLEEP)
      return this.free()
    }
    // Emitted even when the page is gone; the steps after the next check need its nodes.
    EventNotice.instance().Emit(EVENT_SPRITE_SLEEP)
    if (this.destroyed) return
    // After a slow answer the timer has already let the page hear again, so it is deafened anew
    // for the falling asleep. After a quick one the timer is still pending, and would end the
    // deafness midway if it weren't cleared.
    this.mouseEnabled = false
    clock.clear(this, this.listen)
    this.silence('36_elf_sleep2')
    this.sounds.play('35_elf_sleep1')
    this.bed.fallAsleep(() => this.free())
  }

  /** The rooms and the home know it at once. */
  private settle(status: E_SLEEP_STATUS) {
    this.mSleepStatus = status
    this.pet.setSleepStatus(status)
  }

  /**
   * Can be reached after the page was closed, from a late refusal, hence the check.
   */
  private free() {
    if (this.destroyed) return
    this.plateHit.mouseEnabled = true
    this.listen()
  }

  /**
   * An arrow field, so that the bed can call it without its object, and so that `clock.clear` gets
   * the same function that `clock.once` was given.
   */
  private readonly listen = () => {
    clock.clear(this, this.listen)
    this.mouseEnabled = true
  }

  /**
   * Takes bare names: '36_elf_sleep2' stops 'ql_sprite/sound/36_elf_sleep2.wav'.
   */
  private silence(...names: string[]) {
    for (const name of names) sound.stop(`ql_sprite/sound/${name}.wav`)
  }

  private comfort({ x, y }: Pointing) {
    const at = this.map.fromStage(x, y)
    this.clickSke.pos(at.x, at.y)
    showOnce(this.clickSke, 'click')
    speak('19_elf_sad')
  }

  // A finger for a child who does nothing

  private onStageClick() {
    // Any tap on the stage counts as doing something, so the finger goes and the wait begins
    // again.
    this.hideTip()
    this.waitForTip()
  }

  private waitForTip() {
    clock.once(E_TIP_TIME, this, this.startGuideTip)
  }

  private startGuideTip() {
    // A sleeping pet gets the finger for waking. An awake one gets the other finger only if it
    // needs sleep; otherwise nothing is shown, and the next tap on the stage starts a new wait.
    const isAsleep = this.mSleepStatus === SLEEP
    if (!isAsleep && !this.pet.getIsNeedSleep()) return
    const finger = isAsleep ? this.tipImg2 : this.tipImg1
    this.szClickAni.pos(finger.x, finger.y)
    this.szClickAni.visible = finger.visible = true
    this.szClickAni.play('click', true)
    this.sounds.again('31_guidance_click')
    this.press(finger)
  }

  /**
   * Repeats without end: 300 ms down to 0.9 of FINGER_RATIO, 300 ms back to 1, then itself again.
   * hideTip breaks the chain by stopping the tweens.
   */
  private press(finger: Image) {
    const scale = (skin: string, size: number, done: () => void) => {
      finger.skin = inPublic(skin)
      tween(finger, { scaleX: size * FINGER_RATIO, scaleY: size * FINGER_RATIO }, 300, { done })
    }
    scale('jsqje_pic_shouzhi2', 0.9, () => scale('jsqje_pic_shouzhi', 1, () => this.press(finger)))
  }

  private hideTip() {
    for (const finger of [this.tipImg1, this.tipImg2]) {
      stopTweens(finger)
      finger.visible = false
    }
    this.szClickAni.stop()
    this.szClickAni.visible = false
  }

  // Stories

  private async openTv() {
    click()
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ELF_TVTIME })
    ofDevice.disk.write(TV_IS_KNOWN, true)
    if (this.voiceIsOpen) EventNotice.instance().Emit(EVENT_VOICE_VISIBLE_FALSE)
    else {
      // If the page closes during this wait, onPageClose has run endStories too early to catch the
      // new box, so it is called once more.
      await openPage('vioce_box')
      if (this.destroyed) this.endStories()
    }
  }

  /** A child that left while the box was on its way couldn't get back to it. */
  private endStories() {
    if (this.pet.getChangeVioceOpen()) EventNotice.instance().Emit(EVENT_VIOCE_CLOSE)
  }

  /** A story is told: nothing else is heard or asked for. */
  private hush() {
    // Set before the sounds are stopped, so that a playback message can't bring the music back.
    this.isCanPlayMusic = false
    stage.off('click', this, this.onStageClick)
    clock.clear(this, this.startGuideTip)
    this.hideTip()
    this.silence('35_elf_sleep1', '36_elf_sleep2')
    sound.stopAll()
  }

  // Leaving

  private remove() {
    // With the box open nothing is left yet: the exit page is shown, and this page goes when
    // EVENT_VIOCE_CLOSE arrives with BACK.
    if (this.voiceIsOpen) openPage('exit_vioce', { exitType: VIOCE_EXIT_TYPE.BACK })
    else this.closeMySelView()
  }

  private async closeMySelView() {
    if (this.isLeaving) return
    this.isLeaving = true
    // A falsy result means the child stays, so the flag is released and the shared window is set
    // up for this room again.
    if (await this.still(leaveRoom(this, this.open, this.mFromView))) return
    this.isLeaving = false
    publicWnd.instance().init(PET_MODEL, 'sleepMode', this)
  }
}
