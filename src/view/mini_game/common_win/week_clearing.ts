/*
 * Shows a score and, if there is one, a rank, under the title picture of the game. The button
 * closes the window, and an event may follow once the page is gone.
 */
import { E_PK_GAME_TYPE } from '../../../common/playground/arena'
import { EVENT_WEEKCLEANING_CAL } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { log } from '../../../core/tools/log'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { week_clearing as layout } from '../../../ui/mini_game/common_win/week_clearing'
import { closer } from './window'

const NO_RANK = 9999

/** How last week's matches of a game went. */
export class week_clearing extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, { scores = 0, ranks = 0, bool, gameType }: Given<'week_clearing'>) {
    // A missing rank defaults to 0. Both 0 and anything from NO_RANK up hide the rank and show wei
    // in its place.
    const isRanked = ranks !== 0 && ranks < NO_RANK
    this.fcScore.value = scores
    this.fcRank.value = ranks
    this.fcRank.visible = this.imgRank.visible = isRanked
    this.wei.visible = !isRanked
    const name = gameType === E_PK_GAME_TYPE.SUDOKU ? 'sdtc' : 'jsdr'
    this.imgGameName.skin = `game_res/start_pk/startimg/tc_font_${name}.png`
    const close = closer(this, this.board, this.bg)
    this.btnSure.on('click', this, async () => {
      if (!(await close())) return
      // Sent only after the close succeeded, so a second tap can't send it twice. The event names
      // COUNT whatever gameType was shown.
      if (bool) EventNotice.instance().Emit(EVENT_WEEKCLEANING_CAL, [E_PK_GAME_TYPE.COUNT, false])
      log('周结算关闭成功')
    })
  }
}
