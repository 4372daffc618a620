import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { ngrade_dif as layout } from '../../../ui/mini_game/sudoku_new/ngrade_dif'
import { closePage } from '../../close_page'

export class ngrade_dif extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    this.btnClose.on('click', this, () => closePage(open))
    open.pagePrepared()
  }
}
