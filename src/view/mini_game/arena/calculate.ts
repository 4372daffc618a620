import { clock } from '../../../clock/clock'
import { EVENT_TYPE } from '../../../common/node_events'
import { E_PK_GAME_TYPE, type MatchResult } from '../../../common/playground/arena'
import {
  EVENT_CALCULATE_ANSWER,
  EVENT_CUT_LEVEL,
  EVENT_CUT_LEVEL_OVER,
  EVENT_OPEN_RANKLIST,
  EVENT_QUIT_CURRENTGAME,
  EVENT_RESUME_TIMER,
  EVENT_SPIRIT_ANI,
  PK_SELT_YES,
} from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { debug, log, warn } from '../../../core/tools/log'
import { getUIByName } from '../../../core/tools/windows'
import type { FontClip } from '../../../engine/nodes/font_clip'
import { sound } from '../../../engine/sound/sound'
import { noteBest } from '../../../model/mini_game/arena/best'
import { from } from '../../../model/mini_game/arena/draw'
import { LEVEL, questionPage, SPIRITA_STATE, sceneOf } from '../../../model/mini_game/arena/levels'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { reportAnswer } from '../../../model/mini_game/pk_sudoku/report_answer'
import { closeIfOpen, openPage, openRequest } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { calculate as layout } from '../../../ui/mini_game/arena/calculate'
import { ARENA_MUSIC } from '../pk_sudoku/arena_music'
import { MatchClock } from './MatchClock'

const { COUNT } = E_PK_GAME_TYPE
/** What the counters count to; as many right answers finish a level. */
const answerMax = 15
/** More wrong answers than these count as these. */
const MOST_WRONG = 10
/** After so many right answers in a row the companion cheers more. */
const STREAK = 3
/** Ms after which nobody waits for a question any more who wants to leave. */
const LATE = 6000
/** For a level that the server doesn't describe. */
const CAL = { t: 180, s: 12, m: answerMax }

/** A match of the calculation arena: one question after the other against the clock, then the result. */
export class calculate extends Page(layout) {
  override readonly ready = 'later'
  private dif = 1
  private cal = CAL
  private time!: MatchClock
  private answerCount = 0
  private count = 0
  private wrong = 0
  private comboNum = 0
  /** No question comes any more. */
  private isOver = false
  private isClosing = false
  /** A question is on its way: whoever left now would leave it behind. */
  private isOpening = false
  /** The child reads whether its answer was right. */
  private isJudging = false

  private readonly notices = {
    [EVENT_CALCULATE_ANSWER]: this.chengComboBox,
    [EVENT_RESUME_TIMER]: this.resumeTimerAndContinueGame,
    [EVENT_QUIT_CURRENTGAME]: () => this.closeGame(false, false),
    [PK_SELT_YES]: (toRankings?: unknown) => this.closeGame(!!toRankings, true),
    [EVENT_CUT_LEVEL]: this.cutLevel,
  }

  constructor() {
    super()
    this.closeBtn.on('click', this, this.openQuitWin)
    EventNotice.instance().AddNotices(this, this.notices)
  }

  /** Takes the level as a bare number. */
  override setPageData(open: ParamRespOpenUI, level?: Given<'calculate'>) {
    // After a restart nobody knows which match it was. Its ticket can be used again.
    if (open.paramsPassType === E_PARAM_PASS_TYPE.RECOVER) return void this.close()
    this.dif = LEVEL[Number(level) - 1] ? Number(level) : 1
    sound.stopMusic()
    this.cal = CGameInfo.instance().pk.getPkData(COUNT)[this.dif - 1]?.cal ?? CAL
    this.changeBG(this.dif)
    openPage('spirit_tip', this.dif)
    this.time = new MatchClock(
      this.cal.t,
      (minutes, seconds) => {
        this.minFc.value = minutes
        this.secFc.value = seconds
      },
      () => this.openStatistics(this.cal.t),
    )
    this.time.run()
    this.openGameMode(this.drawView())
    if (this.isAdmin) openPage('jumplevel_win')
    open.pagePrepared()
  }

  override onPageClose() {
    this.time?.pause()
    // On its layer the arena isn't told that it shows again.
    if (!sound.music && getUIByName(E_UI_TYPE.LAYER_2, 'new_pkmain')) sound.playMusic(ARENA_MUSIC)
  }

  private get isAdmin() {
    return CGameInfo.instance().redDocInfo.isAdmin()
  }

  private changeBG(level: number) {
    this.bg.skin = `game_res/game_calculate/pages/${sceneOf(level).background}`
  }

  // Questions

  private drawView() {
    return `gameMode${this.dif}_${from(1, LEVEL[this.dif - 1].length)}`
  }

  /** If a question can't be had, another one is tried; then the child can at least leave. */
  private async openGameMode(view: string) {
    this.setOpening(true)
    if (!(await this.openView(view)) && !this.isOver) {
      const others = LEVEL[this.dif - 1].map((k) => `gameMode${this.dif}_${k}`).filter((other) => other !== view)
      await this.openView(others[from(0, others.length - 1)])
    }
    this.setOpening(false)
  }

  private async openView(view: string): Promise<boolean> {
    CGameInfo.instance().pk.setGameMode(view)
    const isOpen = await openRequest(questionPage(view))
    // The match ended meanwhile.
    if (isOpen && this.isOver) await closeIfOpen(questionPage(view))
    return isOpen
  }

  private closeView = () => closeIfOpen(questionPage(CGameInfo.instance().pk.getGameMode()))

  private setOpening(isOpening: boolean) {
    this.isOpening = isOpening
    this.closeBtn.gray = isOpening
    clock.clear(this, this.letGo)
    if (isOpening) clock.once(LATE, this, this.letGo)
  }

  private readonly letGo = () => void (this.closeBtn.gray = false)

  // Answers

  private async chengComboBox(isRight: boolean) {
    if (this.isJudging || this.isOver) return
    this.isJudging = true
    this.dataStatistice(isRight)
    this.time.pause()
    if (await openPage('calculate_feedback_win', isRight)) return
    // The child can answer once more.
    this.isJudging = false
    if (!this.isOver) this.time.run()
  }

  private async resumeTimerAndContinueGame(isRight: boolean) {
    this.isJudging = false
    if (this.isOver) return
    this.changePerformanceUI(this.schedule, ++this.answerCount)
    if (isRight) {
      this.changePerformanceUI(this.percents, ++this.count)
      const { RIGHT1, RIGHT2 } = SPIRITA_STATE
      EventNotice.instance().Emit(EVENT_SPIRIT_ANI, ++this.comboNum > STREAK ? RIGHT2 : RIGHT1)
    } else {
      this.comboNum = 0
      this.wrong = Math.min(this.wrong + 1, MOST_WRONG)
    }
    if (this.answerCount >= this.cal.m) return this.openStatistics(this.time.used)
    this.time.run()
    this.setOpening(true)
    await this.closeView()
    if (!this.isOver) await this.openGameMode(this.drawView())
  }

  private changePerformanceUI(counter: FontClip, number: number) {
    counter.value = `${number}/${answerMax}`
  }

  private dataStatistice(isRight: boolean) {
    reportAnswer(COUNT, this.dif, this.answerCount, isRight)
  }

  // The end

  /** `times` in seconds. */
  private async openStatistics(times: number) {
    this.isOver = true
    this.time.stop()
    EventNotice.instance().Emit(EVENT_TYPE.HIDE_BOARD)
    // Perhaps the child was about to leave.
    closeIfOpen('quit_win')
    this.gameEnd()
    const { t, s } = this.cal
    const numScore = this.count && Math.floor((this.count * 120) / (t / s) + 20)
    const result: MatchResult = { type: COUNT, numScore, cross: this.count, times, dif: this.dif }
    // Without it nothing would lead out of the match.
    if (!(await openPage('pk_settle', result))) this.closeGame(false, true)
  }

  /** If it is refused, the match's own model tells the child, and closes all. */
  private gameEnd(hasLeft = false) {
    const counts = { right_count: this.count, wrong_count: this.wrong }
    CGameInfo.instance()
      .pk.reqGameEnd(COUNT, counts, this.count === answerMax, false, hasLeft)
      .catch(debug)
  }

  /** Over a late question nothing is asked: that would come to lie upon it. */
  private openQuitWin() {
    if (this.closeBtn.gray || this.isOver) return
    if (this.isOpening) this.closeGame(false, false)
    else openPage('quit_win')
  }

  /** Closes the match and all that it opened, whatever of it is there. */
  private async closeGame(toRankings: boolean, isSent: boolean) {
    if (this.isClosing) return
    this.isClosing = this.isOver = true
    this.time.pause()
    if (this.isAdmin) closeIfOpen('jumplevel_win')
    if (!isSent) this.gameEnd(true)
    noteBest(this.dif, this.count).catch(warn)
    await closeIfOpen('spirit_tip', 'calculate_feedback_win', 'quit_win')
    await this.closeView()
    await this.close()
    if (toRankings) EventNotice.instance().Emit(EVENT_OPEN_RANKLIST)
  }

  // Testers

  /** Shows any question of any level. The match itself stays what it is. */
  private async cutLevel(level: number, index: number) {
    if (this.isOpening || this.isOver) return
    this.setOpening(true)
    this.changeBG(level)
    await this.closeView()
    const hasOpened = await this.openView(`gameMode${level}_${index}`)
    if (!hasOpened && !this.isOver) await this.openView('gameMode1_1')
    this.setOpening(false)
    log(`跳关${hasOpened}`)
    EventNotice.instance().Emit(EVENT_CUT_LEVEL_OVER, [hasOpened, level, index])
  }
}
