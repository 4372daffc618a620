import { Page } from '../../../core/layout/page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { common_text_tip as layout } from '../../../ui/mini_game/common_win/common_text_tip'
import { closer, darken } from './window'

/** A text that a tap beside it closes. It is opened with the bare text. */
export class common_text_tip extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, text: Given<'common_text_tip'>) {
    if (typeof text === 'string') this.labText.text = text
    this.bg.on('click', this, closer(this, this.board, this.bg))
    darken(this.bg, 1)
  }
}
