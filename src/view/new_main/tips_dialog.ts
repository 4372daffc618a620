import { Page } from '../../core/layout/page'
import { tips_dialog as layout } from '../../ui/new_main/tips_dialog'

/** Tells that a call for help has arrived. */
export class tips_dialog extends Page(layout) {
  override setPageData() {
    for (const button of [this.btn_ok, this.btn_close]) button.on('click', this, () => this.close())
  }
}
