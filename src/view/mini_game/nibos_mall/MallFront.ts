/*
 * Asks for the notice and the banners when `load` is called, and puts each on the page as its
 * answer comes. A notice wider than its window runs through it again and again; a shorter one
 * stands in the middle. Banners are laid side by side for the strip, which turns them and calls
 * back so that the dots follow.
 */
import { debug } from '../../../core/tools/log'
import type { Node } from '../../../engine/node'
import { Image } from '../../../engine/nodes/image'
import { chain } from '../../../engine/tween'
import { listOf } from '../../../model/answers'
import { NibosMallControl } from '../../../model/mini_game/nibos_mall/NibosMallControl'
import { NibosMallModel } from '../../../model/mini_game/nibos_mall/NibosMallModel'
import type { Banner, Notice } from '../../../model/mini_game/nibos_mall/records'
import type { MallNodes } from './nodes'
import { TurningStrip } from './TurningStrip'

/** Ms for each pixel of a notice that passes by. */
const PACE = 15
/** A swipe that is longer turns the banners. */
const FAR = 170

const dot = (isOn: boolean) => `pages/main_ui/assets/img_${isOn ? 'bai' : 'hei'}.png`

/** The shop's front: a notice that passes by, and banners that turn. */
export class MallFront {
  private readonly strip: TurningStrip

  constructor(private readonly page: MallNodes) {
    this.strip = new TurningStrip(page.panBanner, FAR, () => this.markDots())
  }

  load() {
    const model = NibosMallModel.getInstance()
    // Each request has its own failure handler, so one that fails does not keep the other from
    // being shown.
    this.page.still(model.reqLeftScrollNotice()).then((notice) => this.showNotice(notice), debug)
    this.page.still(model.reqRightBannerList()).then((banners) => this.showBanners(listOf(banners?.list)), debug)
  }

  private showNotice(notice: Notice | null) {
    const { boxLabelPanel, labPanelScroll } = this.page
    if (!notice?.content) return
    const { width } = this.window
    const { content, url } = notice
    labPanelScroll.text = content
    boxLabelPanel.visible = true
    // The text must be set before this, as its width decides whether it runs.
    if (labPanelScroll.textWidth > width) this.pass()
    else Object.assign(labPanelScroll, { width, align: 'center' })
    if (url)
      boxLabelPanel.on('click', this.page, () =>
        NibosMallControl.getInstance().goToBrowerByLink(url, '青栗商城（学生端）-公告'),
      )
  }

  private get window(): Node {
    return this.page.labPanelScroll.parent!
  }

  /** The first time from where it stands, then from the right edge on. */
  private pass() {
    const { labPanelScroll: words } = this.page
    const { textWidth } = words
    const again = () => {
      words.x = this.window.width
    }
    // A text of 600 pixels takes 600 * 15 = 9000 ms. `again` then moves it to the window's right
    // edge, where the next pass begins.
    chain(words, [[{ x: -textWidth }, textWidth * PACE, { done: again }]], true)
  }

  private showBanners(banners: readonly Banner[]) {
    const { boxPan, boxThree, panBanner } = this.page
    const { width, height } = panBanner
    // The strip scrolls to index * panel width, so each banner must be exactly as wide as the
    // panel: with 500 pixels the third one stands at 1000.
    boxPan.width = width * banners.length
    banners.forEach(({ imgPath, link }, i) => {
      const banner = Object.assign(new Image(), { skin: imgPath, x: i * width, width, height })
      boxPan.addChild(banner)
      if (link)
        banner.on('click', this.page, () =>
          NibosMallControl.getInstance().goToBrowerByLink(link, '青栗商城（学生端）-banner'),
        )
      // A single banner never turns and gets no dot. Dots are added in the banners' order, which
      // `markDots` relies on.
      if (banners.length > 1) boxThree.addChild(Object.assign(new Image(), { skin: dot(!i), x: 40 * i }))
    })
    // Comes last because `start` calls `markDots` at once, and that walks the dots added above.
    this.strip.start(banners.length)
  }

  private markDots() {
    this.page.boxThree.children.forEach((child, i) => {
      ;(child as Image).skin = dot(i === this.strip.index)
    })
  }
}
