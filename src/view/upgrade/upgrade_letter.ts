import { E_SHARE } from '../../common/app'
import { CLOSE_UPGRADE_LETTER } from '../../common/events'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { onShowTips } from '../../core/tools/overlays'
import { COpenPage } from '../../model/home/openers/COpenPage'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { upgrade_letter as layout } from '../../ui/upgrade/upgrade_letter'
import { Keepsake } from './Keepsake'

/** The teacher's letter, large enough to read. It can be saved, and go on to the card. */
export class upgrade_letter extends Page(layout) {
  private keepsake: Keepsake | undefined

  override setPageData(_open: ParamRespOpenUI, { data = {} }: Given<'upgrade_letter'>) {
    const { img_letter } = this
    const keepsake = new Keepsake(img_letter, { sub: 'letter', isNew: data.isNew })
    this.keepsake = keepsake
    this.show(data.letterUrl)
    this.btn_save.on('click', this, () => {
      if (img_letter.skin) keepsake.give(E_SHARE.SAVE_LOCAL, '保存图片按钮')
      else onShowTips('信还没有送到，请再打开一次')
    })
    // A copy: what is shared later from another page doesn't come from the letter.
    this.btn_share.on('click', this, () => COpenPage.openUpgradeChoicePop({ ...data, isLetterEntrance: true }))
    this.btn_close.on('click', this, async () => {
      if (await this.close()) EventNotice.instance().Emit(CLOSE_UPGRADE_LETTER)
    })
    const letterPage = data.isMainEntrance ? '详情页放大版手写信' : '信箱放大版手写信'
    SENSOR.STUDENT.学生端_升阶礼包_手写信点击({ letterPage })
  }

  override onPageClose() {
    this.keepsake?.end()
  }

  /** A long letter is as long as its picture; the panel scrolls it. */
  private show(url: string | undefined) {
    const { img_letter, lab_load } = this
    img_letter.on('loaded', this, () => {
      lab_load.visible = false
      img_letter.height = (img_letter.width * img_letter.naturalHeight) / img_letter.naturalWidth
    })
    img_letter.on('failed', this, () => (lab_load.visible = false))
    lab_load.visible = !!url
    img_letter.skin = url ?? ''
  }
}
