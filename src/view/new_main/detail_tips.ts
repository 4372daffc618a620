/*
 * Leafs through a lesson's materials, one large picture at a time. The buttons call `show` with a
 * neighbouring index, and `show` alone moves `index`, so picture, play button, arrows and page
 * number change together.
 */
import { Page } from '../../core/layout/page'
import { getIsOther } from '../../core/tools/device'
import type { Given } from '../../model/pages/all'
import { lessonVideo, playVideo } from '../../model/play_video'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { detail_tips as layout } from '../../ui/new_main/detail_tips'

type Shown = Given<'detail_tips'>

/** The things that a lesson uses, large, one at a time. */
export class detail_tips extends Page(layout) {
  private tools: Shown['textbookData'] = []
  private index = 0

  override setPageData(_open: ParamRespOpenUI, { textbookData, clickIndex }: Given<'detail_tips'>) {
    this.tools = textbookData
    if (getIsOther()) this.box_preImg.scale(0.65)
    this.btn_left.on('click', this, () => this.show(this.index - 1))
    this.btn_right.on('click', this, () => this.show(this.index + 1))
    // Reads `index` at the tap, so it plays the item on view and not the one that the page opened
    // with.
    this.btn_play.on('click', this, () => playVideo(lessonVideo(this.tools[this.index].url ?? '', true)))
    this.btn_preClose.on('click', this, () => this.close())
    // A child leafs faster than a button that opens a page may be tapped.
    this.btn_left.mCanScale = this.btn_right.mCanScale = false
    this.show(clickIndex)
  }

  /**
   * `index` must lie within `tools`. The arrows keep to that by hiding at the ends: of three
   * items, index 0 shows only the right one, and "1/3".
   */
  private show(index: number) {
    const { tools } = this
    const { cover, type } = tools[index]
    this.index = index
    this.preImg.skin = cover ?? ''
    this.btn_play.visible = type === 'video'
    this.btn_left.visible = index > 0
    this.btn_right.visible = index < tools.length - 1
    this.lab_page.text = `${index + 1}/${tools.length}`
  }
}
