import { clock } from '../../../../clock/clock'
import { CLASS_RETURN, E_CLASS_EVENT, STATUS } from '../../../../common/playground/exercise'
import { SENSOR } from '../../../../core/analytics/sensor'
import { EventNotice } from '../../../../core/event/EventNotice'
import { Page } from '../../../../core/layout/page'
import { keepMusic } from '../../../../core/sound/keep_music'
import { playPkBtnSound } from '../../../../core/sound/playPkBtnSound'
import { debug, log } from '../../../../core/tools/log'
import { sound } from '../../../../engine/sound/sound'
import { listOf, tellFailed } from '../../../../model/answers'
import { loading } from '../../../../model/loading'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import { isOtherReady } from '../../../../model/mini_game/class_exercise/chapters'
import { playFilm } from '../../../../model/mini_game/class_exercise/play_film'
import type { ClassLevel, ExerciseEnd, ClassMap as Kept } from '../../../../model/mini_game/class_exercise/records'
import { toTower } from '../../../../model/mini_game/class_exercise/ways'
import { openPage } from '../../../../model/open_page'
import { newWish } from '../../../../model/while_here'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import type { ClassMapLayout } from '../../../../ui/mini_game/class_exercise/class_map'
import type { MapPlan } from '../../../../ui/mini_game/class_exercise/plans'
import { fitCorners } from '../fit_corners'
import { backFromHost } from './back_from_host'
import { MapDone } from './MapDone'
import { MapRoad } from './MapRoad'
import { map_item } from './map_item'

/** A map has room for so many levels. */
const LEVELS = 8

/** The map of a textbook: eight levels to walk to, with a box after each lesson. All four maps are this one, each with its own land. */
export const ClassMap = (layout: ClassMapLayout, { spots, birth }: MapPlan) => {
  abstract class ClassMapPage extends Page(layout) {
    private readonly hub = CGameInfo.instance()
    private readonly model = this.hub.classInfo
    private readonly done = new MapDone(
      this,
      () => this.open,
      () => this.playBGM(),
    )
    private readonly road = new MapRoad<ClassLevel>(this, {
      spots,
      birth,
      item: (spot) => new map_item(spot),
      next: STATUS.UNLOCK,
      tapped: (level) => this.senData(level),
    })
    private open!: ParamRespOpenUI
    private textBookId: number | undefined
    /** Ends when the map is as the last play has left it. */
    private renewed: Promise<unknown> = Promise.resolve()
    /** The map that the host kept was tried already: a server without lessons must not be asked for ever. */
    private triedBackup = false
    private readonly told = {
      [E_CLASS_EVENT.EVENT_UPDATE_MAP]: (lesson: number) => this.updateRewardBoxState(lesson),
      [E_CLASS_EVENT.EVENT_COMPLETE_TIP]: () => this.resultSeen(),
    }

    constructor() {
      super()
      fitCorners(this.btnBack, this.btnVideo, this.btnVideoXiaBoard, this.img_box)
    }

    override setPageData(open: ParamRespOpenUI, { textbookId }: { textbookId?: number }) {
      this.open = open
      this.textBookId = textbookId
      open.onMessage(CLASS_RETURN, this.returnH5, this)
      backFromHost(open, () => this.playBGM())
      EventNotice.instance().AddNotices(this, this.told)
      this.road.listen()
      this.bind()
      this.initMap()
      const map = this.model.getMapProgress()
      if (!map) return
      const topic = this.model.calculateMapCodeNum(map.mapCode) ?? ''
      SENSOR.RURIRE.游乐园_同步练习_地图加载完成({ grade: `${map.step}`, topic, ...who() })
    }

    override onPageUnfold() {
      this.updateMapList()
    }

    override onPageClose() {
      sound.stopMusic()
      this.road.stop()
    }

    private bind() {
      const { walk } = this.road
      this.btnBack.on('click', this, () => walk.isOver() && this.leave())
      this.btnVideo.on('click', this, () => walk.isOver() && playFilm(this.model.getStartAni(), 0))
      this.btnVideoXia.on('click', this, () => walk.isOver() && playFilm(this.model.getMapProgress()?.endVideoUrl, 0))
      this.img_box.on('click', this, this.mapListBtnClick)
    }

    private async leave() {
      playPkBtnSound()
      if (await toTower(this.open)) SENSOR.RURIRE.游乐园_同步练习_离开地图({ userId: who().userId })
    }

    // The map

    private initMap() {
      const map = this.model.getMapProgress()
      const levels = this.model.getMapProgressLevel()
      if (!levels.length) return void this.updateMapByCache()
      this.textBookId = map?.textbookId
      this.playBGM()
      if (levels.length > LEVELS) return log('当前后台返回关卡数据超过地图关卡数!!')
      this.road.walk.dress(this.model.getUserInfoToAttendClass())
      this.road.draw(levels, this.model.getMapProgressRewardLevel())
      this.done.showEndFilm()
      this.updateMapList()
    }

    private async playBGM() {
      await this.still(this.model.book.load())
      const music = this.model.getMapRenderDataByMapCode(this.model.getMapProgress()?.mapCode)?.exclusiveBGM
      if (music) keepMusic(music)
      else debug('json配置bgm出现错误!')
    }

    /**
     * After the host had closed the client, nobody knows the map: the one that the host kept for a play says which it is.
     * If there was no play yet, it is the one that the child is on.
     */
    private async updateMapByCache() {
      if (this.triedBackup) return
      this.triedBackup = true
      await loading(this.findMap(), this)
    }

    private async findMap() {
      const kept = await this.model.loadBackUpData().catch(() => null)
      if (kept?.mapCode === this.open.page) this.textBookId = kept.textbookId
      await this.forceFlushUI()
    }

    /** Asks for the map anew, once more if that fails. */
    private async forceFlushUI() {
      const step = await this.model.getUserInfoToAttendClassByCache()
      const ask = () => this.model.reqMapProgress(step, this.textBookId)
      await this.draw(ask().catch(ask))
    }

    /** The child comes back from the host. */
    private async returnH5(end: ExerciseEnd | null) {
      this.playBGM()
      try {
        const kept = await this.still(this.model.loadBackUpData())
        if (end?.backCode === 1) this.openSettle(end)
        this.keep(kept)
      } catch (error) {
        debug(error)
      }
      this.renewed = this.forceFlushUI()
    }

    private async resultSeen() {
      await this.still(this.renewed)
      this.done.judgeShowTip()
    }

    private keep(map: Kept) {
      this.model.setMapData(map)
      this.textBookId = map.textbookId
    }

    private async openSettle(end: ExerciseEnd) {
      const isWanted = newWish(this)
      try {
        const { respData } = await loading(this.model.reqGetAnswerData(end.logId))
        if (isWanted() && listOf(respData?.detail).length) openPage('settle_win', end, { comesByItself: true })
      } catch (error) {
        debug(error)
      }
    }

    /** A box was opened: it looks so at once, and what else has changed follows. */
    private async updateRewardBoxState(lesson: number) {
      for (const item of this.road.items as map_item[]) if (item.isBox && item.cnids === lesson) item.rewardStates = 2
      const { step } = this.model.getMapProgress() ?? {}
      if (!step) return
      // Of this textbook: the child may be on an older map than its latest.
      await this.draw(this.model.reqMapProgress(step, this.textBookId))
    }

    /** Shows a map that was asked for; what was there stays if none comes. */
    private async draw(asking: Promise<unknown>) {
      const isNew = await this.still(loading(this.model.renew(asking))).catch(debug)
      if (isNew) this.initMap()
    }

    // The other maps

    /** The map's name, and whether another one waits. */
    private async updateMapList() {
      const { step, mapCode } = this.model.getMapProgress() ?? {}
      if (!step) return
      const ask = () => this.model.reqGetChapterListData(step)
      try {
        const asking = ask().catch(() => {
          log('专题列表接口重试')
          return ask()
        })
        await this.still(asking)
      } catch {
        this.img_box.visible = false
        return
      }
      const chapters = this.model.getMapListData()
      this.labTitle.text = chapters.find(({ textbookId }) => textbookId === this.textBookId)?.textbookName ?? ''
      this.img_boxTip.visible = isOtherReady(chapters, mapCode)
      this.img_box.visible = true
    }

    private async mapListBtnClick() {
      const { step, mapCode } = this.model.getMapProgress() ?? {}
      if (!step || !this.road.walk.isOver()) return
      const isWanted = newWish(this)
      try {
        await loading(this.model.reqGetChapterListData(step))
        if (isWanted()) openPage('select_win', { mapCode, isAni: this.img_boxTip.visible })
      } catch (error) {
        if (isWanted()) tellFailed(error)
      }
    }

    private senData(level: ClassLevel | undefined) {
      const { step, mapCode } = this.model.getMapProgress() ?? {}
      const stage = `${this.model.getMapProgressLevel().indexOf(level!) + 1}`
      const topic = this.model.calculateMapCodeNum(mapCode) ?? ''
      SENSOR.RURIRE.游乐园_同步练习_点击关卡按钮({ grade: `${step}`, topic, stage, ...who() })
    }
  }
  return ClassMapPage
}

const who = () => ({
  userId: `${CGameInfo.instance().getUserInfo()?.data?.id ?? 'undefine'}`,
  park_time: `${clock.now()}`,
})
