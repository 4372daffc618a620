/*
 * Offers two buttons that only close the page and one that also goes on to the practice, which it
 * announces by an event before it records the child's decision.
 */
import { E_FLAG, E_FLAG_SUBJECT } from '../../../common/playground/arena'
import { E_DAILY_EVENT } from '../../../common/playground/exercise'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { mark } from '../../../model/mini_game/marks'
import { low_evaluation as layout } from '../../../ui/mini_game/class_exercise/low_evaluation'

/** Tells a child whose evaluation was low that the practice may be hard. */
export class low_evaluation extends Page(layout) {
  override setPageData() {
    for (const button of [this.btnClose, this.btnCancel]) button.on('click', this, () => this.close())
    this.btnGoGame.on('click', this, () => {
      // The closing is not awaited, so the event goes out in the same turn as the tap.
      this.close()
      EventNotice.instance().Emit(E_DAILY_EVENT.EVENT_ENTER_GAME)
      mark(E_FLAG.LOW_LEVEL, E_FLAG_SUBJECT.DAILY)
    })
  }
}
