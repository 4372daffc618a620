/*
 * Opens and closes a row of tools by fading it, and remembers in one flag which of the two it did
 * last. A call that would change nothing returns early, so it is neither reported nor drawn twice.
 * Both ways go through turn() before they touch the fade.
 */
import { SENSOR } from '../../../core/analytics/sensor'
import type { NodesOf } from '../../../core/layout/layout'
import { stopTweens, tween } from '../../../engine/tween'
import type { static_main_view } from '../../../ui/main_ui/static_main_view'

/** The tools in the upper right corner, which can be folded away. */
export class ToolBar {
  private mHelpBannerShow = false

  constructor(private readonly nodes: NodesOf<typeof static_main_view>) {
    nodes.btnShowTopRight.on('click', nodes.imgFold, () => this.unfold())
    nodes.btnHideTopRight.on('click', nodes.imgFold, () => this.fold())
    // The flag still says closed here, so this call goes through and is reported like a click.
    this.unfold(true)
  }

  unfold(atOnce = false) {
    if (this.mHelpBannerShow) return
    SENSOR.STUDENT.学生端_首页_收藏夹_开({})
    this.turn(true)
    const { imgFold } = this.nodes
    imgFold.visible = true
    if (atOnce) imgFold.alpha = 1
    else tween(imgFold, { alpha: 1 }, 300)
  }

  fold() {
    if (!this.mHelpBannerShow) return
    SENSOR.STUDENT.学生端_首页_收藏夹_关({})
    this.turn(false)
    const { imgFold } = this.nodes
    // Hidden only when the fade has ended, or it would vanish at once.
    tween(imgFold, { alpha: 0 }, 200, { done: () => (imgFold.visible = false) })
  }

  /** Takes the notice of the authorities out; the others move up. */
  closePublicity() {
    const { nodes } = this
    // A second call must end here, or the others would move up twice.
    if (!nodes.btnPublicity.visible) return
    nodes.btnPublicity.visible = nodes.textPublicity.visible = false
    const { btnSetting, textSetting, btnCheck, textCheck, btnEyeProtect, textEyeProtect, btnFlush, textFlush } = nodes
    // With the notice at 300 and the settings at 420, all that follow move by 120.
    const width = btnSetting.x - nodes.btnPublicity.x
    nodes.imgFold.width -= width
    for (const node of [
      btnSetting,
      textSetting,
      btnCheck,
      textCheck,
      btnEyeProtect,
      textEyeProtect,
      btnFlush,
      textFlush,
    ])
      node.x -= width
    nodes.imgFlush.x -= width
  }

  private turn(isOpen: boolean) {
    const { imgFold, btnShowTopRight, btnHideTopRight } = this.nodes
    this.mHelpBannerShow = isOpen
    btnShowTopRight.visible = !isOpen
    btnHideTopRight.visible = isOpen
    // Callers start their own tween after this; one started before would be stopped as well.
    stopTweens(imgFold)
  }
}
