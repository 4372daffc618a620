import { clock } from '../../../clock/clock'
import { EVENT_RESUME_TIMER } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { calculate_feedback_win as layout } from '../../../ui/mini_game/common_win/calculate_feedback_win'
import { closer } from './window'

/** The match goes on so many ms after the tap. */
const PAUSE = 500

/** Says whether an answer is right, until the child taps: then the match goes on. */
export class calculate_feedback_win extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, answer?: Given<'calculate_feedback_win'>) {
    const isRight = answer === true
    this.pic.skin = `game_res/game_public/page/${isRight ? 'win' : 'lose'}.png`
    clock.loop(100, this, () => this.light.rotation++)
    const close = closer(this, this.board)
    const goOn = () => {
      for (const node of [this.bg, this.board]) node.off('click', this, goOn)
      clock.once(PAUSE, this, () => {
        // The next question is seen while the board still springs shut: a finger that taps there means it.
        this.bg.visible = this.mouseEnabled = false
        this.mouseThrough = true
        EventNotice.instance().Emit(EVENT_RESUME_TIMER, isRight)
        close()
      })
    }
    for (const node of [this.bg, this.board]) node.on('click', this, goOn)
  }

  override onPageClose() {
    clock.clearAll(this)
  }
}
