import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { class_help as layout } from '../../../ui/mini_game/class_exercise/class_help'
import { closePage } from '../../close_page'

/** How the maps work, in pictures. */
export class class_help extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    this.closeBtn.on('click', this, () => closePage(open))
    open.pagePrepared()
  }
}
