import { Page } from '../../../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../../../terrok/ui/page_contract'
import { vioce_help as layout } from '../../../../../ui/mini_game/qlSprite/care/vioce_help'
import { closePage } from '../../../../close_page'

export class vioce_help extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    this.closeBtn.on('click', this, () => closePage(open))
  }
}
