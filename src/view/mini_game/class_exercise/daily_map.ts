import { clock } from '../../../clock/clock'
import { E_FLAG, E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { BOX, DAILY_RETURN, DAILY_STEP, E_DAILY_EVENT, STATUS } from '../../../common/playground/exercise'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { keepMusic } from '../../../core/sound/keep_music'
import { getIsOther } from '../../../core/tools/device'
import { debug, log } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { tween } from '../../../engine/tween'
import { listOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { difficultyOf } from '../../../model/mini_game/class_exercise/DAILY_PRACTICE'
import type { DailyLevel, ExerciseEnd } from '../../../model/mini_game/class_exercise/records'
import { toTower } from '../../../model/mini_game/class_exercise/ways'
import { mark } from '../../../model/mini_game/marks'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { newWish } from '../../../model/while_here'
import { fitInto } from '../../../runtime/fit'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { daily_map as layout } from '../../../ui/mini_game/class_exercise/daily_map'
import { daily } from '../../../ui/mini_game/class_exercise/plans'
import { backFromHost } from './base/back_from_host'
import { MapRoad } from './base/MapRoad'
import { map_item_daily } from './base/map_item_daily'
import { DailyTips } from './DailyTips'
import { fitCorners } from './fit_corners'

const TUNE = 'class_exercise/music/daily_map.mp3'
const { EVENT_CUT_DIF, EVENT_COMPLETE_TIP, EVENT_UPDATEMAP } = E_DAILY_EVENT

/** The way has room for so many levels. */
const LEVELS = 28

/** The way on the map, which a finger draws aside; it begins below what lies in the stage's corners. */
const WAY = { top: 315, bottom: 1155 }
const LARGEST = 1.3
const CORNERS = 150

/** The map of the daily practice: up to 28 levels at one of two difficulties. */
export class daily_map extends Page(layout) {
  override readonly ready = 'later'
  private readonly model = CGameInfo.instance().dailyInfo
  private readonly tips = new DailyTips(this)
  private readonly road = new MapRoad<DailyLevel>(this, {
    spots: daily.spots,
    birth: daily.birth,
    next: STATUS.NOW,
    item: (spot) => new map_item_daily(spot),
    tapped: (level) => this.senData(level),
  })
  private open!: ParamRespOpenUI
  /** The child is here for the first time. */
  private isFirst = false
  /** Ends when the map is as the last play has left it. */
  private renewed: Promise<unknown> = Promise.resolve()
  private readonly told = {
    [EVENT_CUT_DIF]: (index: number) => this.cutMapLevel(index),
    [EVENT_COMPLETE_TIP]: () => this.resultSeen(),
    [EVENT_UPDATEMAP]: (level: number) => this.updateRewardBoxState(level),
  }

  constructor() {
    super()
    fitCorners(this.btnBack, this.btnDif)
    fitInto(this.pan, { part: WAY, above: CORNERS, most: LARGEST })
    // Wide stages are low: in the middle, where the figure stands, the button would cover the next level's arrow.
    if (getIsOther()) Object.assign(this.btnDif, { y: 80, centerX: stage.width / 2 - 210 })
  }

  override setPageData(open: ParamRespOpenUI, { isPlay = false }: Given<'daily_map'>) {
    this.open = open
    this.isFirst = isPlay
    open.onMessage(DAILY_RETURN, this.returnH5, this)
    backFromHost(open, () => keepMusic(TUNE))
    mark(`${E_FLAG.SUBJECT_VIDEO_START_}daily_map`, E_FLAG_SUBJECT.DAILY)
    EventNotice.instance().AddNotices(this, this.told)
    this.road.listen()
    this.btnBack.on('click', this, this.closeThis)
    this.btnDif.on('click', this, () => this.openSelectWin())
    this.initAllData()
    SENSOR.RURIRE.游乐园_每日一练_地图加载完成(who())
  }

  override onPageClose() {
    sound.stopMusic()
    this.road.stop()
  }

  // Loading

  /** The child's own map. One that has none yet gets that of its grade, or chooses. */
  private async initAllData() {
    const coming = loading(this.load()).catch((error) => {
      debug(error)
      return this.backUpsFlush()
    })
    const isThere = await this.still(coming)
    if (isThere) this.initMap()
    else if (!(await this.openSelectWin())) this.giveUp()
  }

  /** Tells whether there is a map; if not, the child has to choose one. */
  private async load(): Promise<boolean> {
    await this.model.reqUserEva()
    const { grade } = this.model.getUserEvaStep() ?? {}
    await this.model.reqMapProgress()
    if (this.model.getMapProgress()) return true
    if (!grade) return false
    await this.model.reqMapProgress(grade >= DAILY_STEP.HARD ? DAILY_STEP.HARD : DAILY_STEP.NORMAL)
    return true
  }

  /** Without an answer the map that the host kept serves. */
  private async backUpsFlush(): Promise<true> {
    const map = await this.model.loadBackUpData().catch(() => {
      log('读取备份数据失败,重试')
      return this.model.loadBackUpData().catch(() => {
        onShowTips('多次读取备份关卡数据失败')
        return null
      })
    })
    this.model.setMapData(map)
    return true
  }

  /** Nothing can be shown: back to the tower, where the child can go on. */
  private giveUp() {
    onShowTips('您的网络好像有问题')
    this.open.pagePrepared()
    toTower(this.open)
  }

  // The map

  private initMap() {
    const levels = this.model.getMapProgressLevel()
    if (!levels.length || levels.length > LEVELS) {
      log('后端数据异常,检查教研配置')
      return this.giveUp()
    }
    const step = this.model.getMapProgress()?.step ?? 1
    this.labDif.text = difficultyOf(step)
    this.road.walk.dress(step)
    keepMusic(TUNE)
    this.road.draw(levels, this.model.getMapProgressRewardLevel())
    this.open.pagePrepared()
    clock.onceTicks(5, this, this.changeView)
    this.tips.changeTipBoxSK(levels[0].step)
    if (this.isFirst) this.tips.welcome()
  }

  /** Shows the figure in the middle, as far as the map reaches. */
  private changeView() {
    const { scroll, width } = this.pan
    scroll.stop()
    tween(scroll, { value: Math.max(0, Math.min(scroll.max, this.spiritSk.x - width / 2)) }, 500)
  }

  /** Shows a map that was asked for; what was there stays if none comes. */
  private async show(asking: Promise<unknown>) {
    const isNew = await this.still(loading(this.model.renew(asking))).catch(debug)
    if (isNew) this.initMap()
    // There may be nothing yet: the child had just chosen its first map.
    else if (!this.model.getMapProgress()) this.giveUp()
  }

  /** A box was opened: it looks so at once, and what else has changed follows. */
  private updateRewardBoxState(level: number) {
    for (const item of this.road.items) if (item.isBox && item.level === level) item.rewardStates = BOX.OPENED
    this.show(this.model.reqMapProgress())
  }

  /** The child comes back from the host. */
  private async returnH5(end: ExerciseEnd | null) {
    keepMusic(TUNE)
    if (end?.backCode === 1) this.openSettle(end)
    this.renewed = this.show(this.model.reqMapProgress())
  }

  private async openSettle(bData: ExerciseEnd) {
    const isWanted = newWish(this)
    try {
      const { respData } = await loading(this.model.reqGetAnswerData(bData.logId))
      if (isWanted() && listOf(respData?.detail).length)
        openPage('settle_win_daily', { bData }, { comesByItself: true })
    } catch (error) {
      debug(error)
    }
  }

  private async resultSeen() {
    await this.still(this.renewed)
    this.tips.judgeShowTip()
  }

  // The difficulty

  /** Tells whether the child can choose now. */
  private async openSelectWin(): Promise<boolean> {
    if (!this.road.walk.isOver()) return true
    const [first] = this.model.getMapProgressLevel()
    const show = first ? (first.step === DAILY_STEP.NORMAL ? 1 : 2) : -1
    const stands = await openPage('diff_select', { show })
    this.open.pagePrepared()
    return stands
  }

  private cutMapLevel(index: number) {
    openPage('null_scene')
    const step = index ? DAILY_STEP.HARD : DAILY_STEP.NORMAL
    this.tips.changeTipBoxSK(step)
    this.show(this.model.reqMapProgress(step))
  }

  // The way out

  private closeThis() {
    if (!this.road.walk.isOver()) return
    this.model.reqLeaveMAP(this.model.getMapProgress()?.step)
    SENSOR.RURIRE.游乐园_每日一练_离开地图({})
    toTower(this.open)
  }

  private senData(level: DailyLevel | undefined) {
    const stage = `${this.model.getMapProgressLevel().indexOf(level!) + 1}`
    SENSOR.RURIRE.游乐园_每日一练_点击关卡按钮({ ...who(), stage })
  }
}

const who = () => ({
  grade: `S${CGameInfo.instance().getUserInfo()?.data?.attendClass ?? 'undefine'}`,
  park_time: `${clock.now()}`,
})
