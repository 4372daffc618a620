import { Page } from '../../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { king_help as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/king_help'
import { closePage } from '../../../close_page'

export class king_help extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    this.closeBtn.on('click', this, () => closePage(open))
    open.pagePrepared()
  }
}
