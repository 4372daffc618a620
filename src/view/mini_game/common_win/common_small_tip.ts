import { clock } from '../../../clock/clock'
import { Page } from '../../../core/layout/page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { common_small_tip as layout } from '../../../ui/mini_game/common_win/common_small_tip'
import { closer } from './window'

/** Ms until it goes by itself. */
const SHOWN = 3000
/** From so many characters on a text needs a second line. */
const LONG = 18

/** A short tip that goes by itself. It is opened with the bare text. */
export class common_small_tip extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, text: Given<'common_small_tip'>) {
    if (text && typeof text === 'string') this.labText.text = text
    if (this.labText.text.length >= LONG) this.labText.height *= 2
    const close = closer(this, this.board)
    this.bg.on('click', this, close)
    clock.once(SHOWN, this, close)
  }
}
