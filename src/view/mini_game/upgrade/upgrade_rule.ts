import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { upgrade_rule as layout } from '../../../ui/mini_game/upgrade/upgrade_rule'
import { closePage } from '../../new_main/close_page'

/** Takes the address of the picture. */
export class upgrade_rule extends Page(layout) {
  override setPageData(open: ParamRespOpenUI, url: unknown) {
    this.btnClose.on('click', this, () => closePage(open))
    if (typeof url === 'string') this.resImg.skin = url
  }
}
