import { EVENT_CLOSE_JG_POP } from '../../../common/events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { jg_win as layout } from '../../../ui/mini_game/common_win/jg_win'
import { closer, darken } from './window'

/** Tells that the pet has yet to move; the home page moves it if the child agrees. */
export class jg_win extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    const close = closer(open, this.board, this.bg)
    let answered = false
    const answer = (ok: boolean) => () => {
      if (!answered) EventNotice.instance().Emit(EVENT_CLOSE_JG_POP, [ok])
      answered = true
      close()
    }
    this.btnOk.on('click', this, answer(true))
    this.bg.on('click', this, answer(false))
    darken(this.bg)
  }
}
