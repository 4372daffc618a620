/*
 * Shows the text it is given, with a picture only on success, and closes at either of two buttons;
 * without the picture the text moves up by 130.
 */
import { Page } from '../../../core/layout/page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { nibos_buy_success_tip as layout } from '../../../ui/mini_game/nibos_mall/nibos_buy_success_tip'

/** Tells what became of an exchange. */
export class nibos_buy_success_tip extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { isSuccess, tipText }: Given<'nibos_buy_success_tip'>) {
    this.labTextTip.text = tipText
    this.imgSuccessShow.visible = isSuccess
    if (!isSuccess) this.labTextTip.y -= 130
    for (const button of [this.btnClose, this.btnKnow]) button.on('click', this, () => this.close())
  }
}
