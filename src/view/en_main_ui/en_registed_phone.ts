import { Page } from '../../core/layout/page'
import { getIsPhoneX } from '../../core/tools/device'
import { stage } from '../../engine/stage'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { FIRST, en_registed_phone as layout, SECOND, THIRD } from '../../ui/en_main_ui/en_registed_phone'
import { offerCourse } from './course_offer'
import { PartTabs } from './PartTabs'

const HEIGHT = 1000
/** From one tab to the next. */
const TABS = 180
/** Just before its end the first part isn't clearly seen, nor is the second. */
const [SECOND_TO, FIRST_FROM] = [150, 20]

/** Presents the English course on phones, as high as the stage is. Its parts stand from right to left. */
export class en_registed_phone extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    const { panOne } = this
    const size = stage.height / HEIGHT
    this.fit(size)
    const end = panOne.scroll.max
    const starts = [end, SECOND * size, THIRD * size, 0]
    const tabs = [this.sel1, this.sel2, this.sel3, this.sel4]
    panOne.scroll.value = end
    new PartTabs(this, panOne, tabs, {
      startOf: (part) => starts[part],
      partAt(place) {
        if (place < starts[2]) return 3
        if (place < starts[1]) return 2
        if (place < end - SECOND_TO * size) return 1
        return place >= end - FIRST_FROM * size ? 0 : undefined
      },
    })
    offerCourse(this, open, { btnBack: this.btnBack, btnLing: this.btnLing, btnVideo: this.btnOpenVideo }, 1)
  }

  private fit(size: number) {
    const { height } = stage
    const { boxStage, boxBigScale, panOne, selBoxOne, labTitle, btnBack } = this
    // On long phones the first part is alone, too, with air on both sides.
    const air = Math.max(0, panOne.width / size - (boxBigScale.width - FIRST))
    boxBigScale.width += air
    for (const node of [this.imgScale1, this.btnOpenVideo]) node.x += air / 2
    boxBigScale.scale(size)
    boxStage.size(boxBigScale.width * size, height)
    panOne.height = selBoxOne.height = height
    for (const [i, tab] of selBoxOne.children.entries()) tab.y = height / 2 + (i - 1.5) * TABS
    // A notch needs room.
    if (getIsPhoneX()) return
    labTitle.left = -106
    btnBack.left = 46
  }
}
