/*
 * Reports one answered question twice: as a document with numbers and 1 or 0 for the answer, and
 * as a sensor event with texts and a boolean.
 */
import type { E_PK_GAME_TYPE } from '../../../common/playground/arena'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getGameMold } from './names'

/** Tells the statistics how a question of a match was answered. */
export function reportAnswer(gameType: E_PK_GAME_TYPE, gameStage: number, gameQuest_No: number, isRight: boolean) {
  // The stage serves as the level: stage 2 of `COUNT` gives '10以内数的加减法'. For `SUDOKU` it is
  // undefined in both reports.
  const gameMold = getGameMold(gameType, gameStage)
  const reqObj = { gameType, gameMold, gameStage, gameQuest_No, gameQuest_An: isRight ? 1 : 0 }
  CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.NEW_PK_GAME_QUEST, reqObj })
  SENSOR.RURIRE.游乐园_PK竞技场_答题结果({
    gameType: `${gameType}`,
    gameMold,
    gameStage: `${gameStage}`,
    gameQuestNo: `${gameQuest_No}`,
    gameQuestId: '',
    gameQuestAn: isRight,
    tournament: '否',
    userId: CPlayerInfo.instance().getPlayerInfo().id,
  })
}
