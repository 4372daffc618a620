import { EVENT_CLOSE_RANK_KING } from '../../../../common/playground/game_events'
import { EventNotice } from '../../../../core/event/EventNotice'
import { Page } from '../../../../core/layout/page'
import { oneAtATime } from '../../../../core/tools/one_at_a_time'
import { signUp } from '../../../../model/mini_game/sudoku_new/nsudo_king/sign_up'
import { closeIfOpen, openPage } from '../../../../model/open_page'
import { king_sign_tip as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/king_sign_tip'

/** Signs the child up for the tournament, or lets it practise. */
export class king_sign_tip extends Page(layout) {
  override setPageData() {
    this.btnClose.on('click', this, () => this.close())
    this.btnSign.on('click', this, () => this.kingSign())
    this.btnEva.on('click', this, () => this.toEva())
  }

  /** Who can't sign up stays, and may practise. So may who doesn't want to wait for the answer. */
  private readonly kingSign = oneAtATime(async () => {
    const answer = await this.still(signUp([0], this))
    if (answer === undefined) return
    this.boxMouse.mouseEnabled = false
    await this.close()
  })

  /** The menu of sudokus takes the place of everything about the tournament. */
  private async toEva() {
    if (!(await openPage('nsudo_main', undefined, { playTrans: true }))) return
    closeIfOpen('sudoku_king_main')
    this.close()
    EventNotice.instance().Emit(EVENT_CLOSE_RANK_KING)
  }
}
