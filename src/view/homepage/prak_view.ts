import { Page } from '../../core/layout/page'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { prak_view as layout } from '../../ui/homepage/prak_view'
import { closePage } from '../close_page'

/** Says that the playground is being built. */
export class prak_view extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    this.btn_return.on('click', this, () => closePage(open))
    open.pagePrepared()
  }
}
