/*
 * Fills a dialog with a title and a question, and tells the answer through the event bus instead
 * of a callback.
 */
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { general_tips as layout } from '../../ui/new_main/general_tips'

/** Asks before something is done; whoever asks listens to "tips_sure" on the event bus. */
export class general_tips extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { title, info }: Given<'general_tips'>) {
    this.txt_title.text = title
    this.txt_info.text = info
    const close = () => this.close()
    this.btn_quren.on('click', this, () => {
      // Sent before the dialog closes. The other two buttons send nothing, so whoever asked hears
      // only of a yes.
      EventNotice.instance().Emit('tips_sure')
      close()
    })
    for (const button of [this.btn_quxiao, this.btn_close]) button.on('click', this, close)
  }
}
