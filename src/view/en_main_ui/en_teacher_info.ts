/*
 * Shows a teacher's name and certificate, and the certificate once more in large on a tap. `load`
 * needs the name's answer to keep the page open: a failed or empty one gives a tip and closes it.
 * The picture comes separately through `showPicture`, and `enlarge` reuses what that has set.
 */
import { studentApi } from '../../common/student_api'
import { Page } from '../../core/layout/page'
import { getIsSmall } from '../../core/tools/device'
import { warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { fetchProto } from '../../model/fetchProto'
import { loading } from '../../model/loading'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { en_teacher_info as layout } from '../../ui/en_main_ui/en_teacher_info'

interface Certificate {
  name?: string
  certificateUrl?: string
}

/** What a teacher has learnt. */
export class en_teacher_info extends Page(layout) {
  constructor() {
    super()
    if (!getIsSmall()) return
    this.boxScaleAll.scale(0.75)
    // The layout has to give a `centerY`: 25 less than undefined would be NaN.
    this.boxScaleAll.centerY! -= 25
    this.boxScale.scale(0.62)
  }

  override setPageData(open: ParamRespOpenUI, { teacherId }: Given<'en_teacher_info'>) {
    this.btnClose.on('click', this, () => this.close())
    this.btnScaleBig.on('click', this, this.enlarge)
    this.btnCloseBig.on('click', this, () => {
      this.imgBigInfo.visible = false
    })
    this.load(open, teacherId)
  }

  private async load(open: ParamRespOpenUI, teacherId: number | string | undefined) {
    const asking = fetchProto[studentApi.enTeacherCertificate]<Certificate | null>({ teacherId }, { force: true })
    try {
      const { data } = await this.still(loading(asking))
      // An empty answer is thrown, so that it ends like a failed request, with the tip and the
      // closed page.
      if (!data) throw new Error('没有老师信息')
      this.labTeacherName.text = data.name ?? ''
      // Not awaited: the name can be read while the picture is on its way, and a lost picture is
      // only logged and doesn't close the page.
      if (data.certificateUrl) this.showPicture(open.loadURLImage(data.certificateUrl))
    } catch (failure) {
      warn(failure)
      onShowTips('加载失败，请重试')
      this.close()
    }
  }

  private async showPicture(coming: Promise<string>) {
    const picture = await this.still(coming).catch(warn)
    if (picture) this.imgInfo.skin = picture
  }

  private enlarge() {
    // Until there is a certificate to show, a tap does nothing instead of opening an empty large
    // view.
    if (!this.imgInfo.skin) return
    this.imgBigInfo.skin = this.imgInfo.skin
    this.imgBigInfo.visible = true
  }
}
