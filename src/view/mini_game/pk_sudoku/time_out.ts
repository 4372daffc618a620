import { EVENT_CLOSE_TWO_PK } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { time_out as layout } from '../../../ui/mini_game/pk_sudoku/time_out'

/** The second question before a sudoku is left; its game hears the yes. */
export class time_out extends Page(layout) {
  override setPageData() {
    this.btnNo.on('click', this, () => this.close())
    this.btnYes.on('click', this, () => {
      playPkBtnSound()
      EventNotice.instance().Emit(EVENT_CLOSE_TWO_PK)
      this.close()
    })
  }
}
