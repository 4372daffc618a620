import { Page } from '../../core/layout/page'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { successorfailure_win as layout } from '../../ui/homepage/successorfailure_win'
import { closePage } from '../close_page'

interface Result {
  /** Whether it is booked. */
  status?: boolean
  /** Why it failed, in the service's words. */
  msg?: string
  callback?: () => void
}

/** Tells what became of a booking. */
export class successorfailure_win extends Page(layout) {
  override setPageData(open: ParamRespOpenUI, { status, msg = '', callback }: Result) {
    this.img_status_top.skin = `pages/main_ui/assets/img_icon_${status ? 15 : 14}.png`
    this.lab_title.text = status ? '预约补课成功' : '预约补课失败'
    this.lab_note.text = status ? '您的互动AI课已预约成功,快去进行学习吧' : msg
    const close = async () => {
      // After a restart of the client nobody waits for it any more.
      if ((await closePage(open)) && typeof callback === 'function') callback()
    }
    for (const node of [this.btn_known, this.btn_close, this.img_bg]) node.on('click', this, close)
    open.pagePrepared()
  }
}
