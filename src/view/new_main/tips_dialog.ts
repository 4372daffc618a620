import { Page } from '../../core/layout/page'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { tips_dialog as layout } from '../../ui/new_main/tips_dialog'
import { closePage } from '../close_page'

/** Tells that a call for help has arrived. */
export class tips_dialog extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    for (const button of [this.btn_ok, this.btn_close]) button.on('click', this, () => closePage(open))
    open.pagePrepared()
  }
}
