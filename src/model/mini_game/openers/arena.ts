import type { E_PK_GAME_TYPE } from '../../../common/playground/arena'
import { E_STUDENT_TYPE } from '../../../common/student'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { openPage } from '../../open_page'

/** Opens this week's ranking of a game. */
export async function openRankings(type: E_PK_GAME_TYPE) {
  if (await openPage('new_pk_rank', { type })) CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.RANK_LIST_SHOW })
}

/** Where stars become tickets, for children who take lessons; then the game starts if one was to. */
export const openTickets = (isOpGm: boolean) =>
  CPlayerInfo.instance().getUserInfo()?.data?.studentType === E_STUDENT_TYPE.NORMAL
    ? openPage('common_win', '你还没有学习过青栗课程呢！快去报读吧')
    : openPage('pk_conversion', { isOpGm })
