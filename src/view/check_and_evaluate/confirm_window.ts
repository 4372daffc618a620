import { EVENT_CLOSE_CONFIRM, EVENT_DOWN_CONFIRM } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { confirm_window as layout } from '../../ui/check_and_evaluate/confirm_window'
import { fallIn } from './fall_in'

const [NO, YES] = [1, 2]
/** Who is answered, by the page's parameter. */
const EVENTS: Record<number, string> = { 1: EVENT_CLOSE_CONFIRM, 2: EVENT_DOWN_CONFIRM }

/** Asks whether an evaluation shall be done again. The answer goes out once the page has closed. */
export class confirm_window extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, who: Given<'confirm_window'>) {
    const answer = async (value: number) => {
      const event = EVENTS[Number(who)]
      if ((await this.close()) && event) EventNotice.instance().Emit(event, value)
    }
    this.btnOk.on('click', this, () => answer(YES))
    for (const button of [this.benRes, this.btnx]) button.on('click', this, () => answer(NO))
    fallIn(this.boxDown)
  }
}
