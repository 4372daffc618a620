/*
 * Opens a game's ranking page and reports the view to statistics.
 */
import type { E_PK_GAME_TYPE } from '../../common/arena'
import { CDataStatistics } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { openGamePage } from './pages'

/** Opens this week's ranking of a game. */
export async function openRankings(type: E_PK_GAME_TYPE) {
  // A page that didn't open isn't counted as shown.
  if (await openGamePage('new_pk_rank', { type })) CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.RANK_LIST_SHOW })
}
