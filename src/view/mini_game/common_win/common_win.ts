import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { common_win as layout } from '../../../ui/mini_game/common_win/common_win'
import { closer, darken } from './window'

/** So many characters fit on its board in large letters. */
const SHORT = 34

/** The message box of all games. It is opened with the bare text. */
export class common_win extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, text: unknown) {
    if (typeof text === 'string') this.labText.text = text
    if (this.labText.text.length > SHORT) this.labText.fontSize = 50
    const close = closer(this, this.board, this.bg)
    for (const node of [this.btnClose, this.bg]) node.on('click', this, close)
    darken(this.bg)
  }
}
