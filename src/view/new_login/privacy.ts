/*
 * Shows one of two privacy texts, chosen by the kind that the page is opened with. The text comes
 * from the service as HTML, is broken into lines that fit the device and fills the list with one
 * row per line.
 */
import { E_DIALOG_TYPE } from '../../common/login'
import { REQ_GET_STUDENT_CONTENT } from '../../common/request_paths'
import { legible } from '../../core/layout/legible'
import { Page } from '../../core/layout/page'
import { getIsOther } from '../../core/tools/device'
import { warn } from '../../core/tools/log'
import { measurerOf } from '../../engine/text/measure'
import { ask } from '../../model/ask'
import { loading } from '../../model/loading'
import { linesOfHtml } from '../../model/new_login/text_lines'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { LINE, privacy as layout } from '../../ui/new_login/privacy'

/** The service's text about privacy, or the one about children's. */
export class privacy extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, kind: E_DIALOG_TYPE) {
    this.btnOk.on('click', this, this.close)
    const isForChildren = kind === E_DIALOG_TYPE.CHILDREN_PRIVACY
    if (isForChildren) this.img_title.skin = 'pages/new_login/assets/img_privacy_tips2.png'
    loading(this.read(isForChildren ? '儿童隐私协议政策' : '隐私协议'), this)
  }

  private async read(title: string) {
    try {
      const { respData } = await this.still(ask.public<{ content?: string } | null>(REQ_GET_STUDENT_CONTENT, { title }))
      // An answer without content is shown as an empty text. A failed request is only logged, and
      // the list is left alone.
      this.show(respData?.content ?? '')
    } catch (error) {
      warn(`请求数据出错${error}`)
    }
  }

  private show(html: string) {
    const { width, fontSize } = getIsOther() ? LINE.wide : LINE.pad
    // Measures with the size that legible returns, because the line breaks depend on it.
    const measure = measurerOf({ font: 'PingFang', fontSize: legible(fontSize) })
    this.mList.array = linesOfHtml(html, width, measure).map((label) => ({ label }))
  }
}
