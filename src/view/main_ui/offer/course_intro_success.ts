/*
 * Lets the box with the good news fall into place and adds the picture of the code as soon as it
 * has loaded. Both buttons close the page.
 */
import { Page } from '../../../core/layout/page'
import { debug } from '../../../core/tools/log'
import { loading } from '../../../model/loading'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { course_intro_success as layout } from '../../../ui/main_ui/offer/course_intro_success'
import { fallDown } from './fall_down'

/** The free lesson is theirs: with this code parents reach the adviser. */
export class course_intro_success extends Page(layout) {
  override setPageData(open: ParamRespOpenUI, { qrCodeUrl }: Given<'course_intro_success'>) {
    for (const button of [this.btnYes, this.btnClose]) button.on('click', this, () => this.close())
    fallDown(this.boxTween)
    if (qrCodeUrl) this.showCode(loading(open.loadURLImage(qrCodeUrl)))
  }

  private async showCode(picture: Promise<string>) {
    const code = await this.still(picture).catch(debug)
    // A failed load is logged and the image stays as it was; the page is usable without it.
    if (code) this.imgQrcode.skin = code
  }
}
