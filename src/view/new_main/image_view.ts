import { Page } from '../../core/layout/page'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { image_view as layout } from '../../ui/new_main/image_view'
import { closePage } from './close_page'

/** One picture from the web, as large as its frame allows. */
export class image_view extends Page(layout) {
  override setPageData(open: ParamRespOpenUI, { url }: { url: string }) {
    this.btn_preClose.on('click', this, () => closePage(open))
    this.preImg.on('loaded', this, this.fit)
    this.preImg.skin = url
    open.pagePrepared()
  }

  private fit() {
    const { preImg, image_box: frame } = this
    preImg.scale(Math.min(frame.width / preImg.naturalWidth, frame.height / preImg.naturalHeight))
  }
}
