import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { new_sudohelp as layout } from '../../../ui/mini_game/sudoku_new/new_sudohelp'
import { closePage } from '../../close_page'

export class new_sudohelp extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    Object.assign(this.pan.scroll, { elasticDistance: 200, elasticTime: 300 })
    this.closeBtn.on('click', this, () => closePage(open))
  }
}
