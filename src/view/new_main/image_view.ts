import { Page } from '../../core/layout/page'
import { onShowTips } from '../../core/tools/overlays'
import type { Given } from '../../model/pages/all'
import { fitAgain } from '../../runtime/keep_fitting'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { image_view as layout } from '../../ui/new_main/image_view'

/** A small picture isn't drawn larger than this: it would only be blurred. */
const LARGEST = 1.6

/** One picture from the web, as large as the stage allows. Its frame fits it. */
export class image_view extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { url }: Given<'image_view'>) {
    this.btn_preClose.on('click', this, () => this.close())
    this.preImg.on('loaded', this, this.fit).on('failed', this, () => onShowTips('加载图片失败'))
    this.preImg.skin = url
  }

  private fit() {
    const { preImg, image_box: frame } = this
    const { naturalWidth: width, naturalHeight: height } = preImg
    const scale = Math.min(frame.width / width, frame.height / height, LARGEST)
    preImg.scale(scale)
    frame.size(width * scale, height * scale)
    fitAgain(frame)
  }
}
