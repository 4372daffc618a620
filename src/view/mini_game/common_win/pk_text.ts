import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { pk_text as layout } from '../../../ui/mini_game/common_win/pk_text'
import { closePage } from '../../close_page'

export class pk_text extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    this.closeBtn.on('click', this, () => closePage(open))
  }
}
