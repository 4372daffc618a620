import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { help_view as layout } from '../../../ui/mini_game/common_win/help_view'
import { closePage } from '../../close_page'

export class help_view extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    this.closeBtn.on('click', this, () => closePage(open))
  }
}
