import { Page } from '../../core/layout/page'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { leave_remind_tip as layout } from '../../ui/home/leave_remind_tip'
import { closePage } from '../close_page'

/** Tells that a lesson can't be entered, as the child is on leave. */
export class leave_remind_tip extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    for (const button of [this.btn_qd, this.btnClose]) button.on('click', this, () => closePage(open))
    open.pagePrepared()
  }
}
