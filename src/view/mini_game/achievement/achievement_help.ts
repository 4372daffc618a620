import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { achievement_help as layout } from '../../../ui/mini_game/achievement/achievement_help'
import { closePage } from '../../close_page'

export class achievement_help extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    this.closeBtn.on('click', this, () => closePage(open))
  }
}
