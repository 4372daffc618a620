/*
 * Shows success or failure of a booking by icon, picture and text, all chosen by `status`. A
 * failure shows the message it was given, or nothing if there is none. Closing sends the event on
 * which the page with the terms closes too.
 */
import { EVENT_BOOKING_TOLD } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { successorfailure_win as layout } from '../../ui/homepage/successorfailure_win'

/** Tells what became of a booking. The window that led to it closes with it. */
export class successorfailure_win extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { status, msg = '' }: Given<'successorfailure_win'>) {
    this.img_status_top.skin = `pages/main_ui/assets/img_icon_${status ? 15 : 14}.png`
    this.img_status.skin = `pages/main_ui/assets/${status ? 'img_succ' : 'img_err'}.png`
    this.lab_title.text = status ? '预约补课成功' : '预约补课失败'
    this.lab_note.text = status ? '您的互动AI课已预约成功,快去进行学习吧' : msg
    const close = async () => {
      // Told only when the close went through, so that the event does not go out while the result
      // is still on screen.
      if (await this.close()) EventNotice.instance().Emit(EVENT_BOOKING_TOLD)
    }
    for (const node of [this.btn_known, this.btn_close, this.img_bg]) node.on('click', this, close)
  }
}
