import { EVENT_RESET_TIPE_YES_SUDOKU } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { reset_tip as layout } from '../../../ui/mini_game/sudoku_new/reset_tip'

/** Asks whether the board shall be emptied; its rules hear the yes. */
export class reset_tip extends Page(layout) {
  override setPageData() {
    this.btnNo.on('click', this, () => this.close())
    this.btnYes.on('click', this, () => {
      EventNotice.instance().Emit(EVENT_RESET_TIPE_YES_SUDOKU)
      this.close()
    })
  }
}
