import { clock } from '../../../../../clock/clock'
import { EVENT_VIOCE_CLOSE, EVENT_VOICE_LITTLE } from '../../../../../common/playground/game_events'
import { GOSPIRIT } from '../../../../../common/playground/pet'
import { ENTER_TYPE } from '../../../../../common/playground/playground'
import { CDataStatistics } from '../../../../../core/analytics/CDataStatistics'
import { EVENT_KEY, type EventKey } from '../../../../../core/analytics/event_keys'
import { EventNotice } from '../../../../../core/event/EventNotice'
import { Page } from '../../../../../core/layout/page'
import { CPlayerInfo } from '../../../../../core/session/CPlayerInfo'
import { setLocalStorage } from '../../../../../core/session/noted_today'
import { CSound } from '../../../../../core/sound/CSound'
import { debug, log } from '../../../../../core/tools/log'
import { getNowTime } from '../../../../../core/tools/now'
import { onShowTips } from '../../../../../core/tools/overlays'
import type { Node } from '../../../../../engine/node'
import { CGameInfo } from '../../../../../model/mini_game/CGameInfo'
import { E_RED_DOC_TYPE } from '../../../../../model/mini_game/CRedDoc'
import { openStore } from '../../../../../model/mini_game/openers/park'
import { VIOCE_EXIT_TYPE } from '../../../../../model/mini_game/qlSprite/care'
import {
  getCloseQlSpriteParam,
  getOpenSpriteWnd,
  openSpriteWnd,
  showSleepTip,
} from '../../../../../model/mini_game/qlSprite/openers'
import { type Room, roomPage, washRoom } from '../../../../../model/mini_game/qlSprite/rooms'
import { E_ITEM_TYPE } from '../../../../../model/mini_game/store/CSTORE'
import { closeIfOpen, openPage, switchPage } from '../../../../../model/open_page'
import { playVideo } from '../../../../../model/play_video'
import { E_UI_TYPE } from '../../../../../terrok/ui/open_request'
import { publicWnd as layout } from '../../../../../ui/mini_game/qlSprite/care/publicWnd'
import { click } from '../click'

/** The help video. */
const HELP = 'xsyd_2020423.mp4'

/** What the pages of the pet do when the overlay needs them. */
type Host = Node & {
  /** Leaves the pet. */
  remove?(): void
  /** The child has found the way to a room: nothing need point there. */
  setSzTipShow?(page: string): void
}

/** The ways between the pet's rooms, and out of them. */
export abstract class PetDoors extends Page(layout) {
  /** The page that it lies on; none before `init`. */
  mModel = ''
  mPage = ''
  protected mParent: Host | undefined
  private mBRequest = true
  /** Another page is on its way: a second tap must not bring one more. */
  private isLeaving = false

  /** Whether the pet is still in the hands of the page beneath. */
  getIsResquest = () => this.mBRequest

  /** Ends the overlay. */
  protected abstract clear(): void
  /** Folds the doors at once. */
  protected abstract initBoxBtn(): void

  protected get pet() {
    return CGameInfo.instance().getQlInfo
  }

  /** Whether it lies on the pet's home and not on a room beside it. */
  protected get isAtHome(): boolean {
    return this.mPage.includes('mainSprite')
  }

  protected settle(model: string, page: string, parent: Node) {
    this.mModel = model
    this.mPage = page
    this.mParent = parent
  }

  // The rooms. `bMain`: the child tapped the thing itself and not its button.

  async openQlMainWnd() {
    if (this.asksFirst(VIOCE_EXIT_TYPE.MAIN)) return
    click()
    if (this.isAtHome || this.isLeaving) return
    this.isLeaving = true
    CSound.instance().clean()
    const host = { proto: '', model: this.mModel, page: this.mPage, type: E_UI_TYPE.LAYER_2 }
    if (await switchPage(host, getOpenSpriteWnd())) {
      CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ELF_CLICKMOOD })
      this.clear()
    } else this.comeBack()
  }

  openSleepWnd(_e?: unknown, bMain = false) {
    click()
    if (this.mPage !== 'sleepMode')
      this.enter('sleepMode', bMain ? EVENT_KEY.ELF_CLICKHAMMOCK : EVENT_KEY.ELF_CLICKPOWER)
  }

  openEatWnd(_e?: unknown, bMain = false) {
    click()
    if (this.pet.getSpiteIsSleep()) return this.showSleepTip()
    if (this.asksFirst(VIOCE_EXIT_TYPE.EAT) || this.mPage === 'eatMode') return
    this.enter('eatMode', bMain ? EVENT_KEY.ELF_CLICKTABLE : EVENT_KEY.ELF_CLICKFULL)
  }

  openCleanWnd(_e?: unknown, bMain = false) {
    click()
    if (this.pet.getSpiteIsSleep()) return this.showSleepTip()
    if (this.asksFirst(VIOCE_EXIT_TYPE.CLEAN) || this.mPage.includes('cleanMode')) return
    this.enter(washRoom(), bMain ? EVENT_KEY.ELF_CLICKCISTERN : EVENT_KEY.ELF_CLICKCLEAN)
  }

  /** Says that the pet can't come now, and where it lies. */
  showSleepTip() {
    showSleepTip()
  }

  private async enter(room: Room, eventKey: EventKey) {
    if (this.isLeaving) return
    this.isLeaving = true
    if (!(await switchPage(getCloseQlSpriteParam(), roomPage(room)))) return this.comeBack()
    CDataStatistics.reqAddDoc({ eventKey })
    this.closeUpWnd(room === 'cleanMode_low' ? 'cleanMode' : room)
  }

  /** The new page didn't open. What had to close for it opens again: the child must not stand outside. */
  private comeBack() {
    this.isLeaving = false
    if (this.destroyed && this.mPage) openSpriteWnd()
  }

  /** Another room has opened: this overlay ends, and so does the room that it lay on. */
  private closeUpWnd(page: string) {
    const { mModel: model, mPage, mParent, isAtHome } = this
    CSound.instance().clean()
    if (isAtHome && !mParent?.destroyed) mParent?.setSzTipShow?.(page)
    setLocalStorage(page)
    if (!this.destroyed) this.initBoxBtn()
    this.mBRequest = false
    this.clear()
    if (!mPage || isAtHome || mPage === page) return
    closeIfOpen({ proto: '', model, page: mPage, type: E_UI_TYPE.LAYER_2 })
  }

  // A story that is being told isn't cut off unasked

  private asksFirst(exitType: VIOCE_EXIT_TYPE): boolean {
    if (!this.pet.getChangeVioceOpen()) return false
    openPage('exit_vioce', { exitType })
    return true
  }

  /** Somebody sends the child there. */
  protected judgeOpen(to: GOSPIRIT) {
    if (to === GOSPIRIT.CLEAN) this.openCleanWnd()
    if (to === GOSPIRIT.EAT) this.openEatWnd()
  }

  /** The story has stopped: the child goes on where it wanted to. */
  protected chuTypeGo(kind?: VIOCE_EXIT_TYPE) {
    if (kind === VIOCE_EXIT_TYPE.MAIN) this.openQlMainWnd()
    if (kind === VIOCE_EXIT_TYPE.CLEAN) this.openCleanWnd()
    if (kind === VIOCE_EXIT_TYPE.EAT) this.openEatWnd()
  }

  protected openHelpVideo() {
    if (this.pet.getChangeVioceOpen()) {
      this.pet.setChangeVioceOpen(false)
      EventNotice.instance().Emit(EVENT_VIOCE_CLOSE)
      EventNotice.instance().Emit(EVENT_VOICE_LITTLE, true)
    }
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ELF_CLICKHELP })
    click()
    playVideo({
      videoUrl: CPlayerInfo.instance().getLocalRes(HELP),
      videoFullScreen: 1,
      needCloseButton: 0,
      needSkipButton: 1,
      needControlBar: 1,
      playType: 0,
      autoPlay: 1,
      startSecond: 0,
      autoCloseOfFinished: 1,
    })
  }

  // Tasks

  /** Goes where a task is done. */
  protected judgeEvent(event: string) {
    const { redDocInfo } = CGameInfo.instance()
    if (event.startsWith('course.')) clock.once(500, this, () => this.mParent?.remove?.())
    else if (event === 'sprite.feed') this.openEatWnd()
    else if (event === 'sprite.shower') this.openCleanWnd()
    else if (event === 'mall.shopping') openStore(E_ITEM_TYPE.FOOD)
    else if (event === 'game.playing_pk') redDocInfo.getPK() ? this.openMySt() : openPage('task_tip', '功能已被关闭!')
    else if (event === 'activity.opening_notice') redDocInfo.getNotice() ? this.openNotice() : onShowTips('暂无公告')
  }

  /** A dot says that a reward waits. */
  protected async updatTask() {
    const { task } = CGameInfo.instance()
    try {
      await task.reqUnreadCount()
    } catch {
      return this.dot(false)
    }
    this.dot((task.getmUureadCount() ?? 0) > 0)
    this.onTaskClose()
  }

  protected async onTaskClose() {
    const { task } = CGameInfo.instance()
    const isKnown = await task.reqTaskData().then(
      () => true,
      () => false,
    )
    this.dot(isKnown && task.hasReward())
  }

  private dot(isShown: boolean) {
    if (!this.destroyed) this.redTask.visible = isShown
  }

  private async openMySt() {
    const hub = CGameInfo.instance()
    hub.setEnterType(ENTER_TYPE.SPIRIT)
    if (!(await openPage('new_pkmain'))) return log('打开pk竞技场失败')
    debug('打开pk竞技场成功')
    CDataStatistics.updateTimeByKey(EVENT_KEY.PARK_VISITSEVA_ELF)
    hub.setEnterStartTime(getNowTime().getTime())
    if (this.isAtHome) this.mParent?.remove?.()
  }

  private openNotice() {
    CGameInfo.instance().redDocInfo.updateRedDocStatus(E_RED_DOC_TYPE.NOTICE, false)
    openPage('notice')
  }
}
