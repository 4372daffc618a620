import { Page } from '../../core/layout/page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { publicity as layout } from '../../ui/record/publicity'

/** Shows what parents should know about a camp. */
export class publicity extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { fileUrl, qrcodeUrl, isScale }: Given<'publicity'>) {
    this.btnClose.on('click', this, () => this.close())
    this.titleImg.skin = fileUrl
    this.imgQrCode.visible = !!qrcodeUrl
    if (qrcodeUrl) this.imgQrCode.skin = qrcodeUrl
    // The picture alone: the veil covers the whole stage.
    if (isScale) this.boxPicture.scale(isScale, isScale)
  }
}
