import { clock } from '../../clock/clock'
import { E_FLAG, E_FLAG_SUBJECT } from '../../common/arena'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { ENTER_TYPE, type GamePage } from '../../common/playground'
import { settings } from '../../common/settings'
import { CDataStatistics } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getIsAndroid, getIsIos } from '../../core/tools/device'
import { debug, warn } from '../../core/tools/log'
import { onHideLoading, onShowLoading, onShowTips } from '../../core/tools/overlays'
import { isNewVersion } from '../../core/tools/versions'
import { terrok } from '../../terrok/terrok'
import { CGameInfo } from '../game/CGameInfo'
import { openGamePage } from '../game/pages'
import { isDeviceStrong, sceneImages } from '../game/scenes'
import { isTowerNew, towerFilm } from '../game/tower'
import { openSpriteWnd } from '../pet/openers'
import { E_STATUS } from '../pet/records'
import { openKnown } from './pages'

const { DAILY, TOWER } = E_FLAG_SUBJECT

/** The doors of the playground's rooms, each with what must be settled before it opens. */
export abstract class ParkEntrances {
  /** Which room to open once its packages are here. */
  abstract setPageName(target?: GamePage): void

  // The playground

  /** Opens the map; `isMigrated` has it tell the child at once that the pet has moved. */
  async onOpenPlayGround(isMigrated?: boolean) {
    SENSOR.STUDENT.学生端_首页_青栗游乐园({})
    const player = CPlayerInfo.instance()
    if (settings.padReview) return void openKnown('prak_view')
    const isHosted = getIsIos() || getIsAndroid()
    if (isHosted && !isNewVersion(player.getH5Version(), player.getNewVersion()))
      return void openGamePage('version_update')
    CGameInfo.instance().setEnterType(ENTER_TYPE.STUDENT)
    const params = [player.getDayType(), false, undefined, undefined, isMigrated]
    const opening = openGamePage('property', params, this.getSourceImg())
    CDataStatistics.updateTimeByKey(EVENT_KEY.PARK_VISITSEVA_STUDENT)
    if (await opening) this.setPageName()
  }

  /** Pictures that load along with the map. */
  getSourceImg = (): string[] => sceneImages()

  /** Whether the device can draw moving scenes. */
  getMachinePerformance = (): boolean => isDeviceStrong()

  // The pet

  /** Opens the pet's home; if the pet has yet to move, the child is asked first. */
  async onOpenZinnySpirit() {
    const pet = CGameInfo.instance().getQlInfo
    try {
      const status = await pet.checkStatus()
      if (status === E_STATUS.WAIT) return this.openJgPop()
      if (status !== E_STATUS.NEW_USER && status !== E_STATUS.END) return
      await pet.reqLevel()
    } catch (error) {
      // The child was told.
      return debug(error)
    }
    openSpriteWnd('', undefined, undefined, 1)
  }

  /** Tells that the pet will move to the new playground. */
  openJgPop() {
    openGamePage('jg_win')
  }

  // The tower

  /** Opens the tower; the first time its film plays. */
  async judgeTowerWorldAni() {
    onShowLoading()
    await this.openTower(await isTowerNew())
  }

  async openTower(isPlay: boolean) {
    const videoUrl = await towerFilm()
    onHideLoading()
    if (videoUrl === undefined) return
    const closeSelf = !CPlayerInfo.instance().getIsH5()
    openGamePage('tower', { isPlay, videoUrl, ...(closeSelf && { closeSelf }) })
  }

  // The daily practice: how it begins depends on the evaluation of the child's grade

  async goDailyWorkJudge() {
    SENSOR.RURIRE.游乐园_每日一练_点击闯关入口({ park_time: `${clock.now()}` })
    if (!CPlayerInfo.instance().getStudentPayStatus()) return this.openDeafaulWin('每日一练还没开启，先去预约课程吧。')
    const { dailyInfo } = CGameInfo.instance()
    try {
      await dailyInfo.reqUserEva()
      const { grade } = dailyInfo.getUserEvaStep()!
      if (grade === null) await this.openSelectEva()
      else if (grade === 1) await this.openLowLevelWin()
      else await this.enterGame()
    } catch (error) {
      debug(error)
      onShowTips('您的网络好像有问题')
    }
  }

  /** Offers the evaluation, once. */
  async openSelectEva() {
    if (await this.isMarked(E_FLAG.EVA_WIN_SHOW, DAILY)) await this.enterGame()
    else openGamePage('select_evaluation')
  }

  /** Explains a low result, once. */
  async openLowLevelWin() {
    if (await this.isMarked(E_FLAG.LOW_LEVEL, DAILY)) await this.enterGame()
    else openGamePage('low_evaluation')
  }

  async enterGame() {
    this.mark(E_FLAG.EVA_ENTERGAME, DAILY)
    await this.judgeSubjectVideoToDaily()
  }

  async judgeSubjectVideoToDaily() {
    // If nobody knows, the child has seen the beginning.
    await this.openDailyMap(!(await this.isMarked(`${E_FLAG.SUBJECT_VIDEO_START_}daily_map`, DAILY, true)))
  }

  async openDailyMap(isPlay: boolean) {
    if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.DAILY_EXERCISE)) return
    if (!(await openGamePage('daily_map', { isPlay }))) return
    terrok.saveJsonDataToRam({ key: 'into_tower', value: false }).catch(warn)
    this.mark(E_FLAG.DAILY_GUIDE, TOWER)
    SENSOR.RURIRE.游乐园_每日一练_进入地图({ entrance: '智慧城堡', park_time: `${clock.now()}` })
  }

  /** Tells the child something in the games' message box. */
  openDeafaulWin(text: string) {
    openGamePage('common_win', text)
  }

  private async isMarked(name: string, subject: string, unknown = false): Promise<boolean> {
    try {
      return !!(await CGameInfo.instance().pk.getMarkFlag(name, subject)).respData
    } catch {
      return unknown
    }
  }

  private mark(name: string, subject: string) {
    CGameInfo.instance()
      .pk.setMarkFlag(name, true, subject)
      .catch(() => {})
  }
}
