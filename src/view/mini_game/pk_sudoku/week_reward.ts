import { E_MESSAGE } from '../../../common/playground/arena'
import { EVENT_WEEK_REWARD_TAKEN } from '../../../common/playground/game_events'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { debug } from '../../../core/tools/log'
import { taps } from '../../../engine/pointer/taps'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { WeekReward } from '../../../model/mini_game/pk_sudoku/CPK'
import { week_reward as layout } from '../../../ui/mini_game/pk_sudoku/week_reward'
import { closer } from '../common_win/window'

/** From here on, and 0, a place doesn't count as one. */
const NO_RANK = 9999

/** Stars for last week's places, one game after the other. What was shown counts as read. */
export class week_reward extends Page(layout) {
  override readonly ready = 'never'
  /** Kept, as later news may have none of it while this still shows. */
  private rewardData: readonly WeekReward[] = []
  private currentIndex = 0

  override setPageData() {
    this.rewardData = (CGameInfo.instance().pk.getNewPKWeekReward() ?? []).filter(({ message }) => message)
    const close = closer(this, this.board)
    this.btnSure.on('click', this, () => this.judge(close))
    this.updataUI()
    if (!this.rewardData.length) close()
  }

  override onPageClose() {
    EventNotice.instance().Emit(EVENT_WEEK_REWARD_TAKEN)
    // The stars were given when the child had read of them.
    CGameInfo.instance().reqSpriteInfo(debug).catch(debug)
  }

  private judge(close: () => void) {
    if (++this.currentIndex >= this.rewardData.length) return close()
    // Whoever drums sees the next one, too.
    taps.replaced()
    this.board.openSelf()
    this.updataUI()
  }

  private updataUI() {
    const reward = this.rewardData[this.currentIndex]
    if (!reward) return
    const { rank, gameName, gameId, items } = reward.message
    const stars = items?.[0]?.itemValue ?? 0
    const isRanked = rank !== 0 && rank < NO_RANK
    this.fcScore.value = `${stars}`
    this.gameName.text = gameName
    this.imgRank.text = `上周排行:${rank}`
    this.imgRank.visible = isRanked
    this.wei.visible = !isRanked
    CGameInfo.instance().pk.reqReadMessage(reward.id, E_MESSAGE.GAME_PK_WEEKLY_RANKING).catch(debug)
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.WEEK_RANK_REWARD, reqObj: { starNumber: stars, gameType: gameId } })
    const userId = CPlayerInfo.instance().getPlayerInfo().id
    SENSOR.RURIRE.游乐园_星星获取({ amount: stars, gameType: `${gameId}`, userId })
  }
}
