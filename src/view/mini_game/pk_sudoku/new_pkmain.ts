import { clock } from '../../../clock/clock'
import { E_MESSAGE_KEY } from '../../../common/host_messages'
import { E_MESSAGE, E_PK_GAME_TYPE } from '../../../common/playground/arena'
import {
  EVENT_OPEN_RANKLIST,
  EVENT_UPDATE_TICKETS_NUMBER,
  EVENT_WEEK_REWARD_TAKEN,
} from '../../../common/playground/game_events'
import { E_STUDENT_TYPE } from '../../../common/student'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { keepMusic } from '../../../core/sound/keep_music'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { debug } from '../../../core/tools/log'
import { getNowTime } from '../../../core/tools/now'
import type { Node } from '../../../engine/node'
import { sound } from '../../../engine/sound/sound'
import { tween } from '../../../engine/tween'
import { tellFailed } from '../../../model/answers'
import { openHostPage } from '../../../model/host_page'
import { forgetWish, keepWish, keptWish } from '../../../model/kept_wish'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openRankings } from '../../../model/mini_game/openers/arena'
import { openPublicTextPop } from '../../../model/mini_game/openers/park'
import { sceneImages } from '../../../model/mini_game/scenes'
import { askFor, openPage, switchPage } from '../../../model/open_page'
import { type Given, type PageName, pageRequest } from '../../../model/pages/all'
import { newWish } from '../../../model/while_here'
import { terrok } from '../../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { new_pkmain as layout } from '../../../ui/mini_game/pk_sudoku/new_pkmain'
import { showCount } from '../show_count'
import { ArenaActivities } from './ArenaActivities'
import { ArenaShow } from './ArenaShow'
import { ARENA_MUSIC } from './arena_music'

const { COUNT, NEWSUDOKU } = E_PK_GAME_TYPE

const SPOKEN = 'game_res/start_pk/bgsound/qljl.wav'
/** The host may have to fetch the watch games' pictures. */
const WATCH_PACKAGE = 'watch_game_h5_res'
/** Ms between two looks at what the child does. */
const LOOK = 250

type HubParams = Given<'new_pkmain'>

/** The arena: the way into each of its matches. */
export class new_pkmain extends Page(layout) {
  private readonly show = new ArenaShow(this)
  private readonly activities = new ArenaActivities(
    this,
    () => this.mKingOpenType,
    () => this.news,
  )
  private news: Promise<void> | undefined
  private mKingOpenType: HubParams['openSudoKing']
  private stayTime = 0
  private leaving = false
  /** How far the way to the watch games is, whose pictures may have to be fetched. */
  private watch: 'closed' | 'fetching' | 'opening' = 'closed'
  private isWatchWanted = () => false

  constructor() {
    super()
    clock.once(1000, this, () => this.activities.check())
    this.bind()
  }

  override setPageData(open: ParamRespOpenUI, { openSudoKing }: Given<'new_pkmain'> = {}) {
    CGameInfo.instance().getNewSoduInfo.reqResList()
    open.onMessage(E_MESSAGE_KEY.EVENT_DOWN_LOAD_NOTNE_RESOURCE_END, () => this.openWatchGame())
    this.btnBack.on('click', this, () => this.closeThis(open))
    this.mKingOpenType = openSudoKing
    this.stayTime = getNowTime().getTime()
    this.show.start()
    this.updateUserInfo()
    this.news = this.checkWeekClear()
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ENTER_ARENA })
    const userId = CPlayerInfo.instance().getPlayerInfo().id
    SENSOR.RURIRE.游乐园_进入PK竞技场({ enterArena: '游乐园主页', userId })
    if (open.paramsPassType !== E_PARAM_PASS_TYPE.RECOVER) this.playMusic()
    else this.waitOn()
  }

  override onPageUnfold(isAlone = false) {
    this.activities.draw()
    // A calculation match on the same layer hides nothing.
    if (!isAlone) this.playMusic()
  }

  override onPageClose() {
    this.show.stop()
    sound.stop(ARENA_MUSIC)
    sound.stop(SPOKEN)
    const ParkStayTime = Math.round((getNowTime().getTime() - this.stayTime) / 1000)
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.EXIT_ARENA, reqObj: { ParkStayTime } })
  }

  private bind() {
    const taps: [Node, () => unknown][] = [
      [this.btnSodoku, () => openPage('nsudo_main')],
      [this.btnObserve, () => this.checkWatchGameRes()],
      [this.btnCalculate, () => this.openDiffWin()],
      [this.btnMemory, () => openPublicTextPop('游戏暂未开放')],
      [this.btnList, () => this.openList(NEWSUDOKU)],
      [this.btnList2, () => this.openList(NEWSUDOKU)],
      [this.btnBuy, () => this.onOpenBuy()],
      [this.btnRule, () => this.deafWhile(openPage('pk_text'))],
      [this.btnUpGrade, () => this.activities.openUpgrade()],
      [this.btnSudoKing, () => this.activities.openSudoKing('PK竞技场活动入口')],
    ]
    for (const [button, act] of taps) button.on('click', this, act)
    for (const gate of [this.btnSodoku, this.btnObserve, this.btnCalculate, this.btnMemory])
      for (const [event, scale] of [['over', 1.1] as const, ['out', 1] as const])
        gate.on(event, this, () => tween(gate, { scaleX: scale, scaleY: scale }, 100))
    EventNotice.instance().AddNotice(EVENT_UPDATE_TICKETS_NUMBER, this, this.updateUserInfoUI)
    // Only calculation raises it, and doesn't say so.
    EventNotice.instance().AddNotice(EVENT_OPEN_RANKLIST, this, this.openList)
  }

  // What the child owns

  private updateUserInfo() {
    CGameInfo.instance().reqSpriteInfo().catch(debug)
  }

  private updateUserInfoUI() {
    const hub = CGameInfo.instance()
    showCount(this.starNum, hub.stars)
    showCount(this.ticketNum, hub.tickets)
  }

  /** Last week's stars. It ends when the child has taken them. */
  private async checkWeekClear() {
    const { pk } = CGameInfo.instance()
    const { GAME_PK_WEEKLY_RANKING, ACHIEVEMENT_BADGE } = E_MESSAGE
    await pk.unReadMessage([GAME_PK_WEEKLY_RANKING, ACHIEVEMENT_BADGE]).catch(debug)
    const areThere = () => !!pk.getNewPKWeekReward()?.length
    if (!areThere()) return
    // Who has chosen a game already finds them afterwards.
    await this.until(() => this.isInFront)
    if (!areThere() || !(await openPage('week_reward'))) return
    debug('打开周结算界面成功')
    await new Promise<void>((taken) => EventNotice.instance().AddOnceNotice(EVENT_WEEK_REWARD_TAKEN, this, taken))
  }

  private async onOpenBuy() {
    if (CPlayerInfo.instance().getUserInfo()?.data?.studentType === E_STUDENT_TYPE.NORMAL)
      return openPublicTextPop('你还没有学习过青栗课程呢！快去报读吧')
    this.deafWhile(openPage('pk_conversion'))
  }

  // The games

  private async openDiffWin() {
    const isWanted = newWish(this)
    const isHere = await areHere('difficult_win', CGameInfo.instance().pk.reqProgressNew(COUNT))
    await this.until(() => !this.hasPrize)
    if (isHere && isWanted() && !this.isLeft) openPage('difficult_win', { type: COUNT })
  }

  private checkWatchGameRes() {
    if (this.watch === 'opening') return
    this.watch = 'fetching'
    this.isWatchWanted = newWish(this)
    const session = CPlayerInfo.instance()
    const res_list = session.getAppConfig()?.data?.res_list?.filter(({ name }) => name === WATCH_PACKAGE) ?? []
    if (!res_list.length) return this.openWatchGame()
    const messageName = E_MESSAGE_KEY.EVENT_DOWN_LOAD_NOTNE_RESOURCE_END
    if (session.getIsH5()) return terrok.sendMessageSyn({ messageName, data: { res_list } })
    openHostPage('downloadNotNecessaryResource', { res_list })
    keepWish(WATCH_PACKAGE)
  }

  /** The host has ended the client while it fetched them. */
  private async waitOn() {
    if ((await this.still(keptWish())) !== WATCH_PACKAGE || this.watch !== 'closed') return
    this.watch = 'fetching'
    this.isWatchWanted = newWish(this)
  }

  /** The pictures are here. Somebody else may have fetched some, too. */
  private async openWatchGame() {
    if (this.watch !== 'fetching') return
    this.watch = 'opening'
    forgetWish()
    const isHere = await areHere('difficult_select', CGameInfo.instance().pk.reqWatchGameProgress())
    await this.until(() => !this.hasPrize)
    if (isHere && this.isWatchWanted() && !this.isLeft) {
      sound.stop(ARENA_MUSIC)
      if (!(await openPage('difficult_select'))) this.playMusic()
    }
    this.watch = 'closed'
  }

  private openList(type: E_PK_GAME_TYPE = COUNT) {
    this.show.greet()
    openRankings(type)
  }

  /** How last week's matches of a game went. With `bool` others are told when the child has seen it. */
  openWeekClearingWin(scores = 0, ranks = 0, bool?: boolean, gameType?: E_PK_GAME_TYPE) {
    return openPage('week_clearing', { scores, ranks, bool, gameType })
  }

  // The page itself

  private playMusic() {
    keepMusic(ARENA_MUSIC)
  }

  /** Takes no taps as long as something opens over it. */
  private async deafWhile(opening: Promise<unknown>) {
    this.mouseEnabled = false
    await opening
    this.mouseEnabled = !this.leaving
  }

  /** On the way back to the map nothing opens any more. */
  get isLeft(): boolean {
    return this.destroyed || this.leaving
  }

  /** Whether the child is here: nothing lies over the hub, or is about to. A match leaves it visible. */
  get isInFront(): boolean {
    const top = terrok.stack.pages.slice(0, E_UI_TYPE.ANIMA).flat().at(-1)
    return !this.isLeft && top?.mPageNode === this
  }

  /** Stars wait to be taken. What the child has chosen comes after that, and doesn't lie over them. */
  private get hasPrize(): boolean {
    const windows = terrok.stack.pages[E_UI_TYPE.TIPS]
    return (
      this.drawUpgradeReward.visible || windows.some(({ mParamReqOpenUI }) => mParamReqOpenUI.page === 'week_reward')
    )
  }

  /** Waits for something that the child does, as long as the hub stands. */
  private until(isSo: () => boolean): Promise<void> {
    return new Promise((resolve) => {
      const look = () => {
        if (!isSo()) return
        clock.clear(this, look)
        resolve()
      }
      clock.loop(LOOK, this, look)
      look()
    })
  }

  private closeThis(open: ParamRespOpenUI) {
    if (this.leaving) return
    this.leaving = true
    this.mouseEnabled = false
    playPkBtnSound()
    const day = CPlayerInfo.instance().getDayType()
    switchPage(open, pageRequest('property', [day, false, null, null, false], { image: sceneImages() }))
  }
}

/** Whether a game's levels have come, and the pictures of their page; the child hears why if they haven't. */
const areHere = (page: PageName, levels: Promise<unknown>): Promise<boolean> =>
  askFor(pageRequest(page), levels).then(
    () => true,
    (error) => {
      tellFailed(error)
      return false
    },
  )
