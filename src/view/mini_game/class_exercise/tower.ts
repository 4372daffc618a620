/*
 * Runs the tower page, from its optional film to its doors and its way out. `setPageData` wires
 * everything first, then either leaves the start to the film's end message or calls `begin`
 * itself, which starts the music and declares the page prepared. The doors check whether they are
 * open, and the lessons' door also whether the child may enter, before they lead on. Whether
 * leaving closes the page or goes to the playground depends on a value kept on the device, so it
 * survives a trip to a map.
 */
import { clock } from '../../../clock/clock'
import { E_FLAG, E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { E_DAILY_EVENT } from '../../../common/playground/exercise'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofDevice } from '../../../core/session/of_device'
import { keepMusic } from '../../../core/sound/keep_music'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { sayAlone } from '../../../core/sound/say_alone'
import { log } from '../../../core/tools/log'
import { sound } from '../../../engine/sound/sound'
import { HomeData } from '../../../model/home/HomeData'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { goDailyWorkJudge, openDailyMap } from '../../../model/mini_game/class_exercise/daily_gate'
import { enterMap } from '../../../model/mini_game/class_exercise/enter_map'
import { playFilm } from '../../../model/mini_game/class_exercise/play_film'
import { switchOrStay } from '../../../model/mini_game/class_exercise/ways'
import { mark } from '../../../model/mini_game/marks'
import { takesPaidLessons } from '../../../model/new_login/user_info'
import { openPage } from '../../../model/open_page'
import { type Given, pageRequest } from '../../../model/pages/all'
import { newWish } from '../../../model/while_here'
import { E_PARAM_PASS_TYPE } from '../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { tower as layout } from '../../../ui/mini_game/class_exercise/tower'
import { backFromHost } from './base/back_from_host'
import { fitCorners } from './fit_corners'
import { WayIn } from './WayIn'

const MUSIC = 'class_exercise/music'
const TUNE = `${MUSIC}/towerBGM.mp3`
const { INTO_TOWER, EVENT_CLOSE_TOWER } = E_DAILY_EVENT

/** Why a door stays shut. */
const ERR_MESSAGE = {
  notPaid: '小朋友,上完正课才能开始冒险哦,快让爸爸妈妈先去预约课程吧!',
  notOpen: '小朋友，该功能还没有开放哦。',
}

/** The castle of wisdom: the way to the lessons' maps and to the daily practice. */
export class tower extends Page(layout) {
  /**
   * Goes with the `pagePrepared` call in `begin`: a path that never gets there leaves the page
   * unprepared.
   */
  override readonly ready = 'later'
  private readonly hub = CGameInfo.instance()
  private readonly wayIn = new WayIn(this)
  private open!: ParamRespOpenUI
  private videoUrl = ''
  private closeSelf = false
  /**
   * Decides what an end message does: while false it begins the page, afterwards it only brings
   * the music back.
   */
  private isPlayedVideo = false

  constructor() {
    super()
    fitCorners(this.btnBack, this.btnAni, this.btnRule)
  }

  override async setPageData(open: ParamRespOpenUI, { isPlay, videoUrl, closeSelf = false, backSave }: Given<'tower'>) {
    this.open = open
    this.closeSelf = closeSelf
    // A return from a map passes `backSave` and must not overwrite the stored choice. Opened with
    // `closeSelf` true, the tower stores true; reopened with only `backSave`, `closeSelf` defaults
    // to false but is not written, so the back button still closes the page.
    if (!backSave) ofDevice.run.write(INTO_TOWER, closeSelf)
    this.bind()
    // Registered before the film is asked for, so that its end message finds a listener.
    backFromHost(open, () => this.filmEnded())
    EventNotice.instance().AddNotice(EVENT_CLOSE_TOWER, this, this.closeTower)
    const park_time = `${clock.now()}`
    SENSOR.RURIRE.游乐园_进入智慧城堡({ userId: CPlayerInfo.instance().getUserId(), park_time })
    this.hub.classInfo.book.load()
    if (videoUrl) this.videoUrl = videoUrl
    else this.askForFilm()
    // Many a host ends the client under its film: after a restart it was seen.
    const isDue = isPlay && open.paramsPassType !== E_PARAM_PASS_TYPE.RECOVER
    // `askForFilm` is not awaited, so a film whose address has yet to be fetched does not start by
    // itself; the address then serves only the film button.
    if (isDue && this.videoUrl && !CPlayerInfo.instance().getIsH5()) {
      const plays = playFilm(this.videoUrl)
      mark(E_FLAG.WORLD_ANI_PLAYED, E_FLAG_SUBJECT.CLASS)
      // Its end is told by a message. If there is none, nobody should wait for it.
      if (await this.still(plays)) return
      // The film did not start, so a later end message must not begin the page a second time.
      this.isPlayedVideo = true
    }
    this.begin()
  }

  override onPageClose() {
    sound.stopMusic()
  }

  private bind() {
    this.btnBack.on('click', this, this.closeThis)
    this.btnRule.on('click', this, () => {
      playPkBtnSound()
      openPage('exercise_help')
    })
    // The address is read at the tap, because `askForFilm` may fill it in long after the buttons
    // were wired.
    this.btnAni.on('click', this, () => playFilm(this.videoUrl))
    this.btnLevel.on('click', this, this.btnAniPlay)
    this.btnDailyWork.on('click', this, () => goDailyWorkJudge(() => this.enterGame()))
    this.btnModelWork.on('click', this, this.goModelWorkJudge)
  }

  private begin() {
    keepMusic(TUNE)
    this.wayIn.show()
    this.open.pagePrepared()
  }

  private filmEnded() {
    if (this.isPlayedVideo) return keepMusic(TUNE)
    this.isPlayedVideo = true
    this.begin()
  }

  private async askForFilm() {
    const { classInfo } = this.hub
    try {
      await this.still(classInfo.reqGetVideoList())
      this.videoUrl = classInfo.getMapVideoData(CPlayerInfo.instance().getUserInfoToAttendClass()) ?? ''
    } catch {
      log('请求视频接口失败,按钮隐藏')
      this.btnAni.visible = false
    }
  }

  // The doors

  /** The castle jumps while the map is asked for. */
  private btnAniPlay() {
    // Off until the jump has ended, so a second tap cannot start another jump and another request.
    // The way to the map does not wait for the jump.
    this.btnLevel.mouseEnabled = false
    this.hm.addStopEvent(this, () => {
      this.hm.play('idle', true)
      this.btnLevel.mouseEnabled = true
    })
    this.hm.play('click')
    this.goMapJudge()
  }

  private async goMapJudge() {
    const player = CPlayerInfo.instance()
    if (!this.hub.redDocInfo.getClassExercise()) return this.openDeafaulWin(ERR_MESSAGE.notOpen)
    // The payment check takes time; a child who has moved on meanwhile gets neither a message nor
    // a map.
    const isWanted = newWish(this)
    const mayEnter = await takesPaidLessons()
    if (!isWanted()) return
    if (!mayEnter) return this.openDeafaulWin(ERR_MESSAGE.notPaid)
    SENSOR.RURIRE.游乐园_同步练习_点击闯关入口({ userId: player.getUserId(), park_time: `${clock.now()}` })
    enterMap({ from: this.open, step: player.getUserInfoToAttendClass(), fromTower: true })
  }

  /** Past the gate of the daily practice. */
  private async enterGame() {
    // The gate calls back later, when the page may already be gone.
    if (this.destroyed) return
    // Marked before the door is checked, so the flag is set even if the door turns out to be shut.
    mark(E_FLAG.DAILY_GUIDE, E_FLAG_SUBJECT.TOWER)
    if (!this.hub.redDocInfo.getDailyExercise()) return this.openDeafaulWin(ERR_MESSAGE.notOpen)
    await openDailyMap((map) => switchOrStay(this.open, map), this.closeSelf)
  }

  private goModelWorkJudge() {
    sayAlone(`${MUSIC}/noOpen.wav`, this)
    this.openDeafaulWin(ERR_MESSAGE.notOpen)
  }

  private openDeafaulWin(text: string) {
    openPage('common_win', text)
  }

  // The way out

  private async closeThis() {
    const home = HomeData.instance()
    // A one-time flag: it is cleared on use, and this exit simply closes, without the button sound
    // or a look at the stored choice.
    if (home.isPageAdviceToCastle) {
      home.isPageAdviceToCastle = false
      return void this.close()
    }
    playPkBtnSound()
    // True means that a page lies beneath, so closing is enough; otherwise the playground page has
    // to be opened.
    if (await ofDevice.run.read(INTO_TOWER)) this.close()
    else {
      const day = CPlayerInfo.instance().getDayType()
      switchOrStay(
        this.open,
        pageRequest('property', [day, false, null, null, false], { image: this.hub.pk.getSourceImg() }),
      )
    }
  }

  private closeTower() {
    this.close()
  }
}
