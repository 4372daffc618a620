import { E_FLAG, E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { ENTER_TYPE, type GamePage } from '../../../common/playground/playground'
import { settings } from '../../../common/settings'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getIsAndroid, getIsIos } from '../../../core/tools/device'
import { debug } from '../../../core/tools/log'
import { isNewVersion } from '../../../core/tools/versions'
import { loading } from '../../loading'
import { CGameInfo } from '../../mini_game/CGameInfo'
import { goDailyWorkJudge, openDailyMap, tellOnce } from '../../mini_game/class_exercise/daily_gate'
import { askForTower, towerFilm } from '../../mini_game/class_exercise/tower'
import { mark } from '../../mini_game/marks'
import { openPublicTextPop } from '../../mini_game/openers/park'
import { openSpriteWnd } from '../../mini_game/qlSprite/openers'
import { E_STATUS } from '../../mini_game/qlSprite/records'
import { isDeviceStrong, sceneImages } from '../../mini_game/scenes'
import { askFor, openPage, openRequest } from '../../open_page'
import { newWish } from '../../while_here'

/** The doors of the playground's rooms, each with what must be settled before it opens. */
export abstract class ParkEntrances {
  /** Which room to open once its packages are here. */
  abstract setPageName(target?: GamePage): void

  // The playground

  /** Opens the map; `isMigrated` has it tell the child at once that the pet has moved. */
  async onOpenPlayGround(isMigrated?: boolean) {
    SENSOR.STUDENT.学生端_首页_青栗游乐园({})
    const player = CPlayerInfo.instance()
    if (settings.padReview) return void openPage('prak_view')
    const isHosted = getIsIos() || getIsAndroid()
    if (isHosted && !isNewVersion(player.getH5Version(), player.getNewVersion())) return void openPage('version_update')
    CGameInfo.instance().setEnterType(ENTER_TYPE.STUDENT)
    const image = this.getSourceImg()
    const opening = openPage('property', [player.getDayType(), false, undefined, undefined, isMigrated], { image })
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
    const isWanted = newWish()
    try {
      const status = await loading(pet.checkStatus())
      if (!isWanted()) return
      if (status === E_STATUS.WAIT) return this.openJgPop()
      if (status !== E_STATUS.NEW_USER && status !== E_STATUS.END) return
      await loading(pet.reqLevel())
    } catch (error) {
      // The child was told.
      return debug(error)
    }
    if (isWanted()) openSpriteWnd('', undefined, undefined, 1)
  }

  /** Tells that the pet will move to the new playground. */
  openJgPop() {
    openPage('jg_win')
  }

  // The tower

  /** Opens the tower; the first time its film plays. */
  async judgeTowerWorldAni() {
    const isWanted = newWish()
    const params = await askForTower()
    if (params && isWanted()) this.showTower(params)
  }

  /** `isPlay`: the child has yet to see its film. */
  async openTower(isPlay: boolean) {
    const isWanted = newWish()
    const videoUrl = await askFor('tower', towerFilm())
    if (videoUrl !== undefined && isWanted()) this.showTower({ isPlay, videoUrl })
  }

  private showTower(params: { isPlay: boolean; videoUrl: string | null }) {
    const closeSelf = !CPlayerInfo.instance().getIsH5()
    openPage('tower', { ...params, ...(closeSelf && { closeSelf }) })
  }

  // The daily practice

  goDailyWorkJudge(): Promise<void> {
    return goDailyWorkJudge(() => this.enterGame())
  }

  /** Past the gate. */
  async enterGame() {
    mark(E_FLAG.EVA_ENTERGAME, E_FLAG_SUBJECT.DAILY)
    await this.judgeSubjectVideoToDaily()
  }

  /** Who has no evaluation yet is told so, once; all others are past the gate. */
  openSelectEva(): Promise<void> {
    return tellOnce('select_evaluation', () => this.enterGame())
  }

  /** The same for a low one. */
  openLowLevelWin(): Promise<void> {
    return tellOnce('low_evaluation', () => this.enterGame())
  }

  /** Opens its map; who hasn't been there sees the beginning. */
  judgeSubjectVideoToDaily(): Promise<void> {
    return openDailyMap(openRequest)
  }

  /** `isPlay`: the child has yet to see the beginning. */
  openDailyMap(isPlay: boolean): Promise<void> {
    return openDailyMap(openRequest, false, isPlay)
  }

  /** The message box of all games. */
  openDeafaulWin(text: string) {
    openPublicTextPop(text)
  }
}
