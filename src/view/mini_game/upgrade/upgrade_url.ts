import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { upgrade_url as layout } from '../../../ui/mini_game/upgrade/upgrade_url'
import { closePage } from '../../new_main/close_page'

export class upgrade_url extends Page(layout) {
  override setPageData(open: ParamRespOpenUI, { imgUrl }: { imgUrl?: string }) {
    this.btnClose.on('click', this, () => closePage(open))
    this.titleImg.skin = imgUrl ?? ''
  }
}
