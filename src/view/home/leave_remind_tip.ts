import { Page } from '../../core/layout/page'
import { leave_remind_tip as layout } from '../../ui/home/leave_remind_tip'

/** Tells that a lesson can't be entered, as the child is on leave. */
export class leave_remind_tip extends Page(layout) {
  override setPageData() {
    for (const button of [this.btn_qd, this.btnClose]) button.on('click', this, () => this.close())
  }
}
