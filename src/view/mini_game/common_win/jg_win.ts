import { EVENT_CLOSE_JG_POP } from '../../../common/events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { jg_win as layout } from '../../../ui/mini_game/common_win/jg_win'
import { closer, darken } from './window'

/** Tells that the pet has yet to move; the home page moves it if the child agrees. */
export class jg_win extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    const close = closer(this, this.board, this.bg)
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
