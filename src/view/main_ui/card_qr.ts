/*
 * Shows a text at once and a code's picture when it has loaded; the object in shown tells whether
 * a late result still belongs to this card.
 */
import { warn } from '../../core/tools/log'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { card_qr as layout } from '../../ui/main_ui/card_qr'
import { Card } from './strip/Card'

const FAILED = '预约课二维码获取失败'

/** Shows a code with which parents book a lesson. */
export class card_qr extends Card(layout) {
  private shown: object | undefined

  async setData(_where: number, code: { content: string; url: string }, open: ParamRespOpenUI): Promise<this> {
    this.shown = code
    // Removes bare p tags alone; other markup stays in the text.
    this.labelDesc.text = code.content.replaceAll('<p>', '').replaceAll('</p>', '')
    try {
      const picture = await open.loadURLImage(code.url)
      // Meanwhile the card may show another one.
      if (this.shown === code) this.imgQR.skin = picture
    } catch {
      warn(FAILED)
      if (this.shown === code) this.labelDesc.text = FAILED
    }
    return this
  }

  clearData() {
    // A picture still loading then fails the comparison in setData and isn't put on the cleared
    // card.
    this.shown = undefined
    this.imgQR.skin = ''
  }
}
