/*
 * Drops a small box onto the screen with the reason it was given, and goes at a tap on its cross.
 * Without a text the layout's own stays.
 */
import { Page } from '../../core/layout/page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { chinese_evaluation_tips as layout } from '../../ui/check_and_evaluate/chinese_evaluation_tips'
import { fallIn } from './fall_in'

/** Tells why an evaluation is still closed. */
export class chinese_evaluation_tips extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { text }: Given<'chinese_evaluation_tips'>) {
    if (text) this.lab_txt.text = text
    this.btnx.on('click', this, () => this.close())
    fallIn(this.boxDown)
  }
}
