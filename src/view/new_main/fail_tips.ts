import { Page } from '../../core/layout/page'
import { getIsPc } from '../../core/tools/device'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { fail_tips as layout } from '../../ui/new_main/fail_tips'

/** Warns that the device may be too weak for something; the callback learns that the child goes on. */
export class fail_tips extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, [text, callback]: [text?: string, callback?: (sure: true) => void]) {
    if (text) this.labelTips.text = text
    if (getIsPc()) this.imgScale.scale(0.8)
    this.btnRemove.on('click', this, () => {
      callback?.(true)
      this.close()
    })
    this.btnClose.on('click', this, () => this.close())
  }
}
