/*
 * Fills a dialog with a line of text and lets its board pop up. The button and the text are set
 * first; then the board is hidden, and a clock callback shows it a moment later, grows it past its
 * size and lets it shrink back.
 */
import { clock } from '../../../clock/clock'
import { Page } from '../../../core/layout/page'
import { cubicInOut } from '../../../engine/ease'
import { tween } from '../../../engine/tween'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { dialog_audition as layout } from '../../../ui/main_ui/offer/dialog_audition'

/** Thanks for claiming the free lesson, in the service's words if it has any. */
export class dialog_audition extends Page(layout) {
  private mOriScale = 1

  override setPageData(_open: ParamRespOpenUI, text: Given<'dialog_audition'>) {
    this.btn_ok.on('click', this, () => this.close())
    if (typeof text === 'string' && text) this.labSucc.text = text
    this.grow()
  }

  private grow() {
    const { box_board } = this
    this.mOriScale = box_board.scaleX
    box_board.visible = false
    const to = (share: number, done?: () => void) => {
      // Shares are of the scale the board had before: from 1.5 it grows to 1.65 and settles at
      // 1.5.
      const scale = this.mOriScale * share
      tween(box_board, { scaleX: scale, scaleY: scale }, 300, { ease: cubicInOut, done })
    }
    clock.once(33, this, () => {
      box_board.visible = true
      box_board.scale(0, 0)
      to(1.1, () => to(1))
    })
  }
}
