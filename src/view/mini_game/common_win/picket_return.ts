import { EVENT_RETURN_PICKET_YES, EVENT_RETURN_PICKET_YES_AGAIN_TIP } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { picket_return as layout } from '../../../ui/mini_game/common_win/picket_return'

/** A match broke off. Its ticket pays for the next one, or the child gets it back. */
export class picket_return extends Page(layout) {
  private answered = false

  override setPageData(_open: ParamRespOpenUI, { rpData, isTipAgain }: Given<'picket_return'>) {
    const event = isTipAgain ? EVENT_RETURN_PICKET_YES_AGAIN_TIP : EVENT_RETURN_PICKET_YES
    this.answer(this.btnYes, () => EventNotice.instance().Emit(event, [rpData]))
    for (const button of [this.btnReset, this.btnClose])
      this.answer(button, () => {
        const { gameType, sourceType, sourceId } = rpData
        CGameInfo.instance().reqPkPicketRollBack(gameType!, sourceType, sourceId)
      })
  }

  /** One answer counts: a ticket that pays for a match can't come back as well. */
  private answer(button: typeof this.btnYes, act: () => void) {
    button.on('click', this, () => {
      if (this.answered) return
      this.answered = true
      act()
      this.close()
    })
  }
}
