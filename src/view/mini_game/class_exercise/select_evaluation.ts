/*
 * Wires three buttons: one just closes, one switches to the evaluation page, and one goes on to
 * the game. Both choices reach other parts of the program through events, so this window needs no
 * reference to them.
 */
import { E_FLAG, E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { E_DAILY_EVENT } from '../../../common/playground/exercise'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { mark } from '../../../model/mini_game/marks'
import { switchPage } from '../../../model/open_page'
import { pageRequest } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { select_evaluation as layout } from '../../../ui/mini_game/class_exercise/select_evaluation'

/** Which evaluation it is: that of thinking. */
const THINKING = 36

/** Invites a child without an evaluation to take one, or to practise right away. */
export class select_evaluation extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    this.btnClose.on('click', this, () => this.close())
    this.btnGoEva.on('click', this, async () => {
      // The tower is told to close after the switch has succeeded; otherwise no event goes out.
      if (await switchPage(open, pageRequest('sudoku_score_assess', { type: THINKING })))
        EventNotice.instance().Emit(E_DAILY_EVENT.EVENT_CLOSE_TOWER)
    })
    this.btnGoGame.on('click', this, () => {
      EventNotice.instance().Emit(E_DAILY_EVENT.EVENT_ENTER_GAME)
      this.close()
      // Set on this path alone: closing the window or going to the evaluation leaves the flag as
      // it was.
      mark(E_FLAG.EVA_WIN_SHOW, E_FLAG_SUBJECT.DAILY, 'true')
    })
  }
}
