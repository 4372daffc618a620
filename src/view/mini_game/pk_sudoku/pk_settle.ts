/*
 * Shows how a match went: the page fills itself in one pass from the result it is opened with,
 * reports that result to the statistics, and then waits for a tap. Both buttons go through one
 * shared way out, which runs once and differs only in whether rankings follow. The score's
 * animation runs on the clock beside all this and holds nothing up.
 */
import { clock } from '../../../clock/clock'
import { E_PK_GAME_TYPE, KING_NAME, type MatchResult } from '../../../common/playground/arena'
import { PK_SELT_OPEN, PK_SELT_YES } from '../../../common/playground/game_events'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { debug } from '../../../core/tools/log'
import { sound } from '../../../engine/sound/sound'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openRankings } from '../../../model/mini_game/openers/arena'
import { kingGame } from '../../../model/mini_game/sudoku_new/running_game'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { pk_settle as layout } from '../../../ui/mini_game/pk_sudoku/pk_settle'

/** The score is counted up in so many steps, one a frame. */
const STEPS = 20
/** Where the first button stands beside the second. */
const BESIDE = 591

/** The end of every match. It tells the game below when it opens, and then which button was pressed: the game closes. */
export class pk_settle extends Page(layout) {
  /**
   * Set by the first tap and not reset: closing takes time, and a second tap meanwhile would emit
   * the answer again.
   */
  private answered = false

  override setPageData(_open: ParamRespOpenUI, result: Given<'pk_settle'>) {
    EventNotice.instance().Emit(PK_SELT_OPEN)
    sound.play('game_res/start_pk/bgsound/win2.wav')
    const { type, numScore, cross = 0, times = 0 } = result
    // A match without a score but with solved questions gets words instead. With neither,
    // `Number(undefined)` is NaN, which fails `score > 0` and so hides the score just as 0 does.
    if (numScore === undefined && cross) this.cheer('太棒了！')
    else this.showScore(Number(numScore))
    this.labCount.text = `通过:${cross}题`
    this.labTime.text = `用时:${times}秒`
    const isRanked = type !== E_PK_GAME_TYPE.NEWSUDOKU && type !== E_PK_GAME_TYPE.SUDOKU
    // For both sudoku types the rankings button is hidden, and the first button keeps its place
    // from the layout.
    this.btnLookRa.visible = this.tips.visible = isRanked
    if (isRanked) this.btnGet.x = BESIDE
    this.btnGet.on('click', this, () => this.leave())
    this.btnLookRa.on('click', this, () => this.leave(type))
    report(result)
  }

  private showScore(score: number) {
    if (score > 0) {
      this.cheer('')
      this.countUp(score)
    } else {
      this.labFen.visible = this.star.visible = false
      this.friend.play('wave', true)
    }
  }

  private cheer(words: string) {
    this.imgAgain.visible = false
    this.labFen.text = words
    this.friend.play('cheer', true)
    this.star.play('pop')
  }

  private countUp(score: number) {
    // Up to 20 points show in full on the first tick. Above that, 50 gives 20 steps of 2: the
    // label runs 2, 4 and so on to 38, and the last step sets 50 itself, as the rounded-down steps
    // would end at 40.
    const steps = score > STEPS ? STEPS : 1
    const step = Math.floor(score / steps)
    let done = 0
    const count = () => {
      done++
      this.labFen.text = `${done < steps ? step * done : score}分`
      if (done === steps) clock.clear(this, count)
    }
    clock.loopTicks(1, this, count)
  }

  /** The game closes first; with a game's number, its rankings follow. */
  private async leave(rankings?: E_PK_GAME_TYPE) {
    if (this.answered) return
    this.answered = true
    playPkBtnSound()
    EventNotice.instance().Emit(PK_SELT_YES, !!rankings)
    await this.close()
    // The rankings don't wait for this, and a failure is only logged.
    CGameInfo.instance().reqSpriteInfo().catch(debug)
    if (rankings) openRankings(rankings)
  }
}

function report({ type, times, dif = 0 }: MatchResult) {
  const { pk } = CGameInfo.instance()
  const [gameMold, gameStage] = [pk.getGameMold(type, dif), pk.getGameStage(type, dif)]
  const reqObj = { gameType: type, gameMold, timeLong: times, gameStage }
  CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.GAME_COMPLETE_COUNT, reqObj })
  const userId = CPlayerInfo.instance().getPlayerInfo().id
  // Read from the shared `kingGame`, not from the result, so it must still hold this match's state
  // when the page opens.
  const tournament = kingGame.mIsKingSud ? KING_NAME : '否'
  const fields = { gameType: `${type}`, gameMold, gameStage: `${gameStage}`, userId, tournament }
  SENSOR.RURIRE.游乐园_PK竞技场_闯关成功(fields)
}
