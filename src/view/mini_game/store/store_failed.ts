import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { store_failed as layout } from '../../../ui/mini_game/store/store_failed'
import { closer } from '../common_win/window'

/** There are too few stars. Any tap closes it. */
export class store_failed extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    this.on('click', this, closer(open, this.board, this.bg))
    open.pagePrepared()
  }
}
