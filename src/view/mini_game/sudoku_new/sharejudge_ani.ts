/*
 * Plays the verdict on a board and turns it into events for the running game. After a right answer
 * EVENT_SUDO_CLEAR comes first, and soduku_control stops its clock and keeps the time;
 * EVENT_SUDO_CROSS follows, and it goes on to the next puzzle or asks for the result. The answer
 * is also reported to two statistics services, without waiting for the animation to end.
 */
import { E_PK_GAME_TYPE, KING_NAME } from '../../../common/playground/arena'
import { EVENT_SUDO_CLEAR, EVENT_SUDO_CROSS } from '../../../common/playground/game_events'
import { RANK_NAMES, sudokuName } from '../../../common/playground/sudoku'
import { KING_GAME_TYPE } from '../../../common/playground/tournament'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { kingGame, sudokuGame } from '../../../model/mini_game/sudoku_new/running_game'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { sharejudge_ani as layout } from '../../../ui/mini_game/sudoku_new/sharejudge_ani'
import { showVerdict } from './show_verdict'

type Verdict = Given<'sharejudge_ani'>

/** The companion tells whether the board is right. The game goes on when it has finished. */
export class sharejudge_ani extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { isRight, configId }: Given<'sharejudge_ani'>) {
    // Read once, so that done, which may run five seconds later, still decides by the game that
    // was judged.
    const { mIsKingSud } = kingGame
    const figure = this.aniOneQo
    const bus = EventNotice.instance()
    const done = () => {
      // A wrong board moves on only in the tournament, where the event carries true. In an
      // ordinary game nothing is emitted: the page closes and the same puzzle stays.
      if (isRight) bus.Emit(EVENT_SUDO_CROSS)
      else if (mIsKingSud) bus.Emit(EVENT_SUDO_CROSS, true)
      this.close()
    }
    showVerdict(figure, isRight, () => bus.Emit(EVENT_SUDO_CLEAR), done)
    if (isRight && mIsKingSud) openPage('right_tip')
    report(isRight, configId)
  }

  override onPageClose() {
    this.aniOneQo.clear()
  }
}

function report(isRight: boolean, configId: Verdict['configId']) {
  const { mIsKingSud } = kingGame
  const { newSudoType, mNewSudoRankEnum } = sudokuGame
  const gameMold = sudokuName(newSudoType)
  // Both games count their own puzzles, so the number must come from the one being played.
  const { customs } = mIsKingSud ? kingGame : sudokuGame
  CDataStatistics.reqAddDoc({
    eventKey: EVENT_KEY.NEW_PK_GAME_QUEST,
    reqObj: {
      gameType: E_PK_GAME_TYPE.NEWSUDOKU,
      gameMold,
      gameStage: mIsKingSud ? '' : mNewSudoRankEnum,
      gameQuest_No: customs,
      gameQuest_An: isRight ? 1 : 0,
    },
  })
  // Here numbers go as text, puzzle 2 as '2', and a rank that is undefined falls back to the first
  // name.
  SENSOR.RURIRE.游乐园_PK竞技场_答题结果({
    gameType: `${mIsKingSud ? KING_GAME_TYPE : E_PK_GAME_TYPE.NEWSUDOKU}`,
    gameMold: mIsKingSud ? '' : gameMold,
    gameStage: mIsKingSud ? '' : RANK_NAMES[mNewSudoRankEnum ?? 0],
    gameQuestNo: `${customs}`,
    gameQuestId: configId,
    gameQuestAn: isRight,
    tournament: mIsKingSud ? KING_NAME : '否',
    userId: CPlayerInfo.instance().getPlayerInfo().id,
  })
}
