/*
 * Shows the picture behind a given link on a board over a darkened background; the button and the
 * background both close it.
 */
import { Page } from '../../../core/layout/page'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { qrcode_win as layout } from '../../../ui/mini_game/common_win/qrcode_win'
import { closer, darken } from './window'

/** Shows a code for the parents' phone. */
export class qrcode_win extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, { linkUrl = '' }: Given<'qrcode_win'>) {
    this.pic.skin = linkUrl
    const close = closer(this, this.board, this.bg)
    for (const node of [this.btnSure, this.bg])
      node.on('click', this, () => {
        // Sounds on each tap, even while the window is closing, since closer ignores only the
        // repeated close.
        playPkBtnSound()
        close()
      })
    darken(this.bg)
  }
}
