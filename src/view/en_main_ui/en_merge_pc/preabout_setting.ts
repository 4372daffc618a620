/*
 * Shows the phone number for parents until its button closes it.
 */
import { settings } from '../../../common/settings'
import { Page } from '../../../core/layout/page'
import { preabout_setting as layout } from '../../../ui/en_main_ui/en_merge_pc/tips'

/** Whom parents can call. */
export class preabout_setting extends Page(layout) {
  override setPageData() {
    // Without a hotline the label keeps the layout's text.
    if (settings.hotline) this.labPhone.text = `有问题请致电客服电话：${settings.hotline}`
    this.btnYes.on('click', this, () => this.close())
  }
}
