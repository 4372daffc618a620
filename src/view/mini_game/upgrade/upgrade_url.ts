/*
 * Shows one picture, fitted into the space the layout gives it without distortion, and scales the
 * board down on low screens.
 */
import { Page } from '../../../core/layout/page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { upgrade_url as layout } from '../../../ui/mini_game/upgrade/upgrade_url'

export class upgrade_url extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, { imgUrl }: Given<'upgrade_url'>) {
    this.btnClose.on('click', this, () => this.close())
    const { titleImg } = this
    // Noted before loading, because the handler overwrites both sizes; the scale of the board also
    // needs the first height.
    const { width, height } = titleImg
    titleImg.on('loaded', this, () => {
      // The smaller ratio wins: a 1200 by 400 picture in a 600 by 400 space gets 0.5 and becomes
      // 600 by 200.
      const share = Math.min(width / titleImg.naturalWidth, height / titleImg.naturalHeight)
      titleImg.width = titleImg.naturalWidth * share
      titleImg.height = titleImg.naturalHeight * share
    })
    titleImg.skin = imgUrl ?? ''
    // Phones are lower than the picture with its cross.
    this.box_board.scale(Math.min(1, (this.height - 70) / height))
  }
}
