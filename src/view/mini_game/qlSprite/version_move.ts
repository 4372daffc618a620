/*
 * Fills a page with two star counts and a list of things, falling back to zeros and an empty list
 * when no data is given. One button swaps the list with a notice image, and two others close the
 * page.
 */
import { Page } from '../../../core/layout/page'
import { listOf } from '../../../model/answers'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { version_move as layout } from '../../../ui/mini_game/qlSprite/version_move'
import { closer, darken } from '../common_win/window'

/** Tells what became of a child's things from the old playground. */
export class version_move extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { data, bFirst }: Given<'version_move'>) {
    const items = listOf(data?.items)
    this.starCount.text = `${data?.itemStars ?? 0}`
    this.backCount.text = `${data?.givingStars ?? 0}`
    this.mList.bar.visible = items.length > 0
    this.mList.array = items.map(({ itemName, number, star, icon_url }) => ({
      iconName: itemName,
      iconCount: `${number}`,
      iconJg: `${star}`,
      img: icon_url,
    }))
    this.boxBc.visible = !!bFirst
    const close = closer(this, this.boxVersion, this.bg)
    this.btnClose.on('click', this, close)
    this.btnOk.on('click', this, () => this.close())
    this.btnImg.on('click', this, () => this.show(!this.ggImg.visible))
    darken(this.bg)
  }

  /** The notice, or the list of all things. */
  private show(isNotice: boolean) {
    // Notice and list are never visible together. The button's text names what the next tap
    // brings: the list while the notice is shown, the notice while the list is.
    this.ggImg.visible = isNotice
    this.mList.visible = !isNotice
    this.textImg.text = isNotice ? '看看都有什么' : '返回通知'
  }
}
