/*
 * Waits 1000 on the clock, then emits the cloud event that its own listener answers: the opener is
 * told that the page is prepared, and the page closes 500 later.
 */
import { clock } from '../../../clock/clock'
import { E_DAILY_EVENT } from '../../../common/playground/exercise'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { null_scene as layout } from '../../../ui/mini_game/class_exercise/null_scene'

const { EVENT_CLOSE_CLOUD } = E_DAILY_EVENT

/** Keeps the clouds closed for a moment, while the map beneath becomes another one. */
export class null_scene extends Page(layout) {
  override readonly ready = 'later'
  private mParam!: ParamRespOpenUI

  override setPageData(open: ParamRespOpenUI) {
    this.mParam = open
    // Registered before the timer starts, so the Emit below finds its listener.
    EventNotice.instance().AddNotice(EVENT_CLOSE_CLOUD, this, this.clear)
    clock.once(1000, this, () => EventNotice.instance().Emit(EVENT_CLOSE_CLOUD))
  }

  private clear() {
    this.mParam.pagePrepared()
    // Counted from the opening, pagePrepared comes at 1000 and the close at 1500.
    clock.once(500, this, () => this.close())
  }
}
