import { Page } from '../../core/layout/page'
import { getIsPc } from '../../core/tools/device'
import { tween } from '../../engine/tween'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { en_registed as layout, STARTS } from '../../ui/en_main_ui/en_registed'
import { art } from '../../ui/en_main_ui/offer_parts'
import { offerCourse } from './course_offer'
import { PartTabs } from './PartTabs'

/** So long the hint that there is more below can be seen: at first, and after a tap on a tab. */
const [AT_FIRST, LATER] = [3000, 1500]

/** Presents the English course on pads and computers. */
export class en_registed extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    const { panOne, sel1, sel2, sel3, sel4 } = this
    const tabs = [sel1, sel2, sel3, sel4]
    new PartTabs(this, panOne, tabs, {
      startOf: (part) => STARTS[part],
      // Pulled down, it begins before its first part.
      partAt: (place) =>
        Math.max(
          0,
          STARTS.findLastIndex((start) => place >= start),
        ),
    })
    for (const tab of tabs) tab.on('click', this, () => this.showHint(LATER))
    panOne.elasticEnabled = !getIsPc()
    panOne.bar.thumb.skin = art('img_gum')
    panOne.bar.thumb.sizeGrid = '7,0,11,0'
    panOne.bar.thumbLength = 120
    this.showHint(AT_FIRST)
    offerCourse(this, open, { btnBack: this.btnBack, btnLing: this.btnLing, btnVideo: this.btnPlay }, 0)
  }

  private showHint(ms: number) {
    const hint = this.imgHua
    hint.visible = true
    hint.alpha = 1
    const done = () => {
      hint.visible = false
      hint.alpha = 1
    }
    tween(hint, { alpha: 0 }, ms, { done })
  }
}
