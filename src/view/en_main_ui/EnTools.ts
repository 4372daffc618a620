/*
 * Runs the tool box at the top right of the English main view. Each tool ties a button to the name
 * it is reported under and to its action, most of them pages of the host. Two more buttons unfold
 * and fold the box, and both ways pass through turn, which holds the state and lets a repeated
 * call do nothing.
 */
import { SENSOR } from '../../core/analytics/sensor'
import type { NodesOf } from '../../core/layout/layout'
import { getIsPc } from '../../core/tools/device'
import { warn } from '../../core/tools/log'
import type { Node } from '../../engine/node'
import { stopTweens, tween } from '../../engine/tween'
import { CEnOpenPage } from '../../model/en_main_ui/CEnOpenPage'
import { CEnPlayerInfo } from '../../model/en_main_ui/CEnPlayerInfo'
import { openHostPage } from '../../model/host_page'
import { openPage } from '../../model/open_page'
import { E_SUBJECT_TYPE } from '../../terrok/ui/open_request'
import type { en_main_view } from '../../ui/en_main_ui/en_main_view'

const { ENGLISH, MATHEMATICS } = E_SUBJECT_TYPE

/** The box of tools for parents, which folds away. */
export class EnTools {
  private mHelpBannerShow = false

  constructor(
    page: Node,
    private readonly on: NodesOf<typeof en_main_view>,
    flush: () => void,
  ) {
    const tools: [Node, string, () => void][] = [
      [on.btnFlush, '刷新', flush],
      [on.btnHelp, '帮助', () => (getIsPc() ? openPage('preabout_setting') : openHostPage('en_help', {}, ENGLISH))],
      [on.btnClassGuide, '上课指导', showGuide],
      [on.btnSetting, '预约设置', () => openHostPage('en_system_setting', {}, ENGLISH)],
      [on.btnCheck, '设备检测', () => openHostPage('en_device_testing', {}, MATHEMATICS)],
      [on.btnEyeProtect, '护眼模式', () => openHostPage('en_eye_protect', {}, MATHEMATICS)],
    ]
    for (const [button, button_name, open] of tools)
      button.on('click', page, () => {
        // Reported before the action runs, so the report doesn't depend on whether a page opens.
        SENSOR.ENGLISH.工具盒子点击({ levelEn: CEnPlayerInfo.instance().getUserLevelStage(), button_name })
        open()
      })
    on.btnShowTopRight.on('click', page, () => this.onUnfoldHelpBanner())
    on.btnHideTopRight.on('click', page, () => this.onFoldHelpBanner())
  }

  onUnfoldHelpBanner(isAnimated = true) {
    if (!this.turn(true)) return
    const { imgFold } = this.on
    // Must be visible before the fade, which would otherwise run unseen.
    imgFold.visible = true
    // Animated, it goes on from the present alpha: a fold caught at 0.4 fades back from 0.4 to 1.
    // Without animation it is set to 1 at once.
    imgFold.alpha = isAnimated ? imgFold.alpha : 1
    if (isAnimated) tween(imgFold, { alpha: 1 }, 300)
  }

  onFoldHelpBanner() {
    if (!this.turn(false)) return
    const { imgFold } = this.on
    tween(imgFold, { alpha: 0 }, 200, {
      done: () => {
        // Hidden when the fade has ended, not before, or the fade couldn't be seen.
        imgFold.visible = false
      },
    })
  }

  /** Tells whether it wasn't so already. */
  private turn(isOpen: boolean): boolean {
    if (isOpen === this.mHelpBannerShow) return false
    this.mHelpBannerShow = isOpen
    this.on.btnShowTopRight.visible = !isOpen
    this.on.btnHideTopRight.visible = isOpen
    // Ends a fade still under way, so that folding and unfolding don't both work on the same
    // alpha.
    stopTweens(this.on.imgFold)
    return true
  }
}

/** The video about lessons. Its card goes once it was seen. */
async function showGuide() {
  try {
    await CEnOpenPage.openClassGuideVideo()
    // Runs after openClassGuideVideo has succeeded; if that fails, the cards aren't asked for
    // again and a warning is logged.
    CEnPlayerInfo.instance().getEnCardData().reqEnCardList(false)
  } catch (error) {
    warn((error as Error).message)
  }
}
