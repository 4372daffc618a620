import { EVENT_START_GAME_BY_RANKKING } from '../../../../common/playground/game_events'
import { SENSOR } from '../../../../core/analytics/sensor'
import { EventNotice } from '../../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../../core/session/CPlayerInfo'
import { onShowTips } from '../../../../core/tools/overlays'
import { replyOf } from '../../../answers'
import { loading } from '../../../loading'
import { takesPaidLessons } from '../../../new_login/user_info'
import { openPage } from '../../../open_page'
import { newWish } from '../../../while_here'
import { CGameInfo } from '../../CGameInfo'

/** The server misses something about the child that the parents must fill in. */
const DATA_MISSING = 30_100

/**
 * Signs the child up, and tells it what came of it; the tournament's page then starts a play, unless the child has closed
 * `window`. `lost` are codes that mean a bad network, beside no answer at all. Nothing is asked for children who take no
 * lessons: then there is no answer.
 */
export async function signUp(
  lost: readonly number[],
  window: { readonly destroyed: boolean },
): Promise<boolean | undefined> {
  const session = CPlayerInfo.instance()
  const isWanted = newWish(window)
  if (!session.getUserInfo()?.data || !(await takesPaidLessons()))
    return void onShowTips('只有正式学员才能报名参赛，快让爸爸妈妈去联系班主任吧。')
  const king = CGameInfo.instance().getSudoKingProto
  try {
    await loading(king.reqSubmitApply('rurire'))
  } catch (error) {
    const { code } = replyOf(error)
    if (code === DATA_MISSING && isWanted()) openPage('king_setting')
    else onShowTips(code === undefined || lost.includes(code) ? '请检查您的网络!' : '报名失败,稍后再试吧')
    return false
  }
  const grade = `${session.getUserInfoToAttendClass()}`
  SENSOR.RURIRE.游乐园_数独大赛_报名成功({ entrance: '数独大赛主页面', grade })
  onShowTips('报名成功', true)
  king.mSoduKingIsSign = true
  if (isWanted()) EventNotice.instance().Emit(EVENT_START_GAME_BY_RANKKING)
  return true
}
