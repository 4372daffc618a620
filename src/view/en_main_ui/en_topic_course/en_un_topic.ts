/*
 * Shows the text it is given, lets either of two buttons close the page and hands its box to
 * `fallDown`.
 */
import { Page } from '../../../core/layout/page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { en_un_topic as layout } from '../../../ui/en_main_ui/en_topic_course/en_un_topic'
import { fallDown } from '../../main_ui/offer/fall_down'

/** Why a topic course can't be booked. */
export class en_un_topic extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, params?: Given<'en_un_topic'>) {
    // Without params or without a text the label is emptied.
    this.labDetail.text = params?.text ?? ''
    for (const button of [this.btnYes, this.btnClose]) button.on('click', this, () => this.close())
    fallDown(this.boxTween)
  }
}
