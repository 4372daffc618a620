import { Page } from '../../../core/layout/page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { upgrade_rule as layout } from '../../../ui/mini_game/upgrade/upgrade_rule'
import { closer, darken } from '../common_win/window'

/** Takes the address of the picture. */
export class upgrade_rule extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, url: Given<'upgrade_rule'>) {
    this.btnClose.on('click', this, closer(this, this.board, this.bg))
    darken(this.bg)
    // As wide as the panel, and as high as that makes it.
    const { resImg } = this
    resImg.on('loaded', this, () => (resImg.height = (resImg.width * resImg.naturalHeight) / resImg.naturalWidth))
    if (typeof url === 'string') resImg.skin = url
  }
}
