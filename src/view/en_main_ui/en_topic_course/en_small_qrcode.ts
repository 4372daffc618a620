/*
 * Shows the picture of a booking code in a box that falls into the page. The box comes at once and
 * doesn't wait for the picture, which `showCode` puts in when it has loaded; if it is lost, that
 * is logged and the page stays open.
 */
import { Page } from '../../../core/layout/page'
import { warn } from '../../../core/tools/log'
import { loading } from '../../../model/loading'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { en_small_qrcode as layout } from '../../../ui/en_main_ui/en_topic_course/en_small_qrcode'
import { fallDown } from '../../main_ui/offer/fall_down'

/** The code with which parents book a topic course. It is opened with the address of its picture. */
export class en_small_qrcode extends Page(layout) {
  override setPageData(open: ParamRespOpenUI, address: Given<'en_small_qrcode'>) {
    this.btnClose.on('click', this, () => this.close())
    fallDown(this.boxTween)
    // Opened without an address, the page shows its box alone and loads nothing.
    if (typeof address === 'string' && address) this.showCode(loading(open.loadURLImage(address)))
  }

  private async showCode(picture: Promise<string>) {
    const code = await this.still(picture).catch(warn)
    if (code) this.imgQrCode.skin = code
  }
}
