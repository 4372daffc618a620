import { clock } from '../../../clock/clock'
import { E_PK_GAME_TYPE, type MatchResult } from '../../../common/playground/arena'
import {
  EVENT_QUIT_CURRENTGAME,
  EVENT_WATCH_GAME_ANI_COMPLETE,
  EVENT_WATCH_GAME_END,
  EVENT_WATCH_GAME_JUDGE,
  EVENT_WATCH_GAME_NEXT,
  EVENT_WATCH_GAME_SOUND,
  EVENT_WATCH_GAME_UPDATE,
  PK_SELT_YES,
} from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { atMost } from '../../../core/tools/at_most'
import { getIsOther } from '../../../core/tools/device'
import { sound } from '../../../engine/sound/sound'
import { isRefused, tellFailed } from '../../../model/answers'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openRankings } from '../../../model/mini_game/openers/arena'
import { reportAnswer } from '../../../model/mini_game/pk_sudoku/report_answer'
import type { WatchLevel } from '../../../model/mini_game/pk_sudoku/Standings'
import { watchGame } from '../../../model/mini_game/watch_game/pages'
import { LIVES, TOPIC_TIME, topicMax, topicScore, VERDICT } from '../../../model/mini_game/watch_game/score'
import { closeIfOpen, openPage, openRequest } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { game_main as layout } from '../../../ui/mini_game/watch_game/game_main'
import { keepPictures } from './keep_pictures'

const main = (name: string) => `watch_game/main/${name}.png`
const heartRes = [main('heart_light'), main('heart_gary')] as const
const winRes = [main('win'), main('lose')] as const
const RIGHT = 'watch_game/music/succ.wav'
const WRONG = 'watch_game/music/lose.wav'

const SECOND = 1000
/** Ms for which the child waits for a game's pictures at most. */
const LONGEST_LOAD = 3000
/** Ms for which the child waits until the server has its result; also until one that nobody answered is sent again. */
const LONGEST_SAVING = 3000
/** A play with more points counts as finished. */
const FINISHED = 30

/** A play of a watch game: clock, lives and score of four topics, which the page below shows, and then the result. */
export class game_main extends Page(layout) {
  override readonly ready = 'later'
  private mParam!: ParamRespOpenUI
  private currentLevel = 1
  private currentLevelData: WatchLevel | undefined
  private currentScore = 0
  private currentLift = LIVES
  private currentTopic = 1
  /** Seconds of this topic. */
  private currentTime = 0
  private currentRightNum = 0
  /** Ms of each topic, and of those that were answered right. */
  private readonly topicTimes: number[] = []
  private readonly rightTimes: number[] = []
  /** The play has ended, and the server doesn't know it yet. */
  private isUnsaved = false
  private isShown = false
  private isLeaving = false

  private readonly notices = {
    [EVENT_WATCH_GAME_JUDGE]: this.changUIAndData,
    [EVENT_QUIT_CURRENTGAME]: this.closeThis,
    [PK_SELT_YES]: this.accountEnd,
    [EVENT_WATCH_GAME_ANI_COMPLETE]: this.startTimeLoop,
  }

  constructor() {
    super()
    this.btnBack.on('click', this, this.openQuitWin)
    this.btnSound.on('click', this, this.playSound)
    EventNotice.instance().AddNotices(this, this.notices)
  }

  override setPageData(open: ParamRespOpenUI, level: Given<'game_main'>) {
    this.mParam = open
    this.currentLevel = Number(level) || 1
    this.currentLevelData = CGameInfo.instance().pk.getWatchGameProgress()?.[this.currentLevel - 1]
    keepPictures(open, [...heartRes, ...winRes])
    this.initUI()
    this.startTimeLoop()
    this.loadGame()
  }

  override onPageClose() {
    // Perhaps the host has closed it: what still waits for an answer opens nothing any more.
    this.isLeaving = true
    sound.stopEffects()
    clock.clearAll(this)
    tellMenu()
  }

  private initUI() {
    // There is less room above the game.
    if (getIsOther()) for (const corner of [this.boxLeft, this.boxRight]) corner.scale(0.8, 0.8)
    this.showHearts()
    clock.loop(100, this, this.turnLight)
  }

  private turnLight() {
    this.light.rotation++
  }

  /** The clouds stay until the game can be seen; the first topic's time begins anew then. */
  private async loadGame() {
    const game = watchGame(this.currentLevel)
    const isOpen = await openRequest(game)
    // The child left while it was loading: nothing else would close it.
    if (this.isLeaving) return closeIfOpen(game)
    if (isOpen) await atMost(LONGEST_LOAD, keepPictures(this.mParam, game.image))
    if (this.isLeaving) return
    this.mParam.pagePrepared()
    if (!isOpen || this.currentTopic > 1) return
    this.currentTime = 0
    this.startTimeLoop()
  }

  // A topic

  private startTimeLoop() {
    this.countDown.text = '00:00'
    clock.loop(SECOND, this, this.timeLoop)
  }

  /** What passes while the client is hidden is charged at once, when it is seen again. */
  private timeLoop(ms: number) {
    this.currentTime = Math.min(TOPIC_TIME, this.currentTime + Math.round(ms / SECOND))
    this.countDown.text = clockText(this.currentTime)
    if (this.currentTime < TOPIC_TIME) return
    this.currentLift--
    this.loseGame()
    if (this.endTopic()) EventNotice.instance().Emit(EVENT_WATCH_GAME_NEXT, [false])
  }

  private changUIAndData(isRight: boolean) {
    this.dataStatistice(isRight)
    if (isRight) {
      this.calculateScore()
      this.currentRightNum++
      this.rightTimes.push(this.currentTime * SECOND)
      this.nextGame()
    } else {
      this.currentLift--
      this.loseGame()
    }
    this.endTopic()
  }

  /** Notes a topic's time and stops the clock; tells whether the play goes on. */
  private endTopic(): boolean {
    this.topicTimes.push(this.currentTime * SECOND)
    this.currentTime = 0
    this.currentTopic++
    clock.clear(this, this.timeLoop)
    const goesOn = this.currentTopic <= topicMax && this.currentLift > 0
    if (!goesOn) this.openAccount()
    return goesOn
  }

  private calculateScore() {
    this.currentScore += topicScore(this.currentTime, this.currentLevelData?.cal)
    this.score.text = `${this.currentScore}`
  }

  private dataStatistice(isRight: boolean) {
    reportAnswer(E_PK_GAME_TYPE.WATCH, this.currentLevel, this.currentTopic, isRight)
  }

  // Its verdict

  private nextGame() {
    this.showState(winRes[0])
    sound.play(RIGHT)
  }

  private loseGame() {
    this.showHearts()
    this.showState(winRes[1])
    sound.play(WRONG)
  }

  private showHearts() {
    this.heartBox.children.forEach((heart, i) => {
      ;(heart as CZinnyImage).skin = heartRes[this.currentLift > i ? 0 : 1]
    })
  }

  private showState(skin: string) {
    this.state.skin = skin
    this.light.visible = skin === winRes[0]
    this.stateBox.visible = true
    this.stateBox.openSelf()
    clock.once(VERDICT, this, this.hideState)
  }

  private hideState() {
    this.stateBox.closeSelf(() => (this.stateBox.visible = false))
  }

  // The end

  private openAccount() {
    const bus = EventNotice.instance()
    // Perhaps the child was about to leave.
    closeIfOpen('quit_win')
    this.boxTime.visible = this.boxScore.visible = false
    sound.stopEffects()
    bus.RemoveNotice(EVENT_WATCH_GAME_JUDGE, this, this.changUIAndData)
    bus.RemoveNotice(EVENT_WATCH_GAME_ANI_COMPLETE, this, this.startTimeLoop)
    bus.Emit(EVENT_WATCH_GAME_END)
    this.isUnsaved = true
    clock.once(LONGEST_SAVING, this, this.openResult)
    this.sendResult()
  }

  /** Sends the result until the server has it, or the child leaves: it has paid for it. */
  private async sendResult() {
    const { pk } = CGameInfo.instance()
    const play_id = pk.getWatchGameData()?.playId ?? 0
    const result = { finished: this.currentScore > FINISHED, times: this.rightTimes }
    try {
      await pk.reqWatchGameEnd({ play_id, result })
    } catch (error) {
      if (this.isLeaving) return tellMenu()
      return isRefused(error) ? this.refuse(error) : clock.once(LONGEST_SAVING, this, this.sendResult)
    }
    this.isUnsaved = false
    if (!this.isLeaving) return this.openResult()
    tellMenu()
    // The next play may have begun meanwhile: then the record is that one's.
    if (pk.getWatchGameData()?.playId === play_id) pk.clearLoadGameData()
  }

  /** The server doesn't take it. The record stays, so that the ticket may come back. */
  private refuse(error: unknown) {
    tellFailed(error, '')
    EventNotice.instance().Emit(EVENT_QUIT_CURRENTGAME, [false])
  }

  private async openResult() {
    if (this.isShown) return
    this.isShown = true
    const result: MatchResult = {
      type: E_PK_GAME_TYPE.WATCH,
      numScore: this.currentScore,
      cross: this.currentRightNum,
      times: this.topicTimes.reduce((sum, ms) => sum + ms, 0) / SECOND,
      dif: this.currentLevel,
    }
    this.isShown = await openPage('pk_settle', result)
  }

  /** The result page was left; perhaps for the rankings. */
  private accountEnd(toRank?: unknown) {
    if (toRank) openRankings(E_PK_GAME_TYPE.WATCH)
    this.closeThis()
  }

  // The edges

  private playSound() {
    EventNotice.instance().Emit(EVENT_WATCH_GAME_SOUND)
  }

  private openQuitWin() {
    playPkBtnSound()
    openPage('quit_win')
  }

  private async closeThis() {
    this.isLeaving = true
    closeIfOpen('quit_win')
    if ((await this.close()) && !this.isUnsaved) CGameInfo.instance().pk.clearLoadGameData()
  }
}

/** A level may have been won, and the next one opened. */
const tellMenu = () => EventNotice.instance().Emit(EVENT_WATCH_GAME_UPDATE)

const clockText = (seconds: number) =>
  [Math.floor(seconds / 60), seconds % 60].map((n) => `${n}`.padStart(2, '0')).join(':')
