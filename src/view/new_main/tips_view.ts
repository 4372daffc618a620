import { clock } from '../../clock/clock'
import { closePage } from '../../core/layout/close_page'
import { Page } from '../../core/layout/page'
import { stage } from '../../engine/stage'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { tips_view as layout } from '../../ui/new_main/tips_view'

/** Ms until it goes by itself. */
const SHOWN = 3000

/** Plates and icons: something was done, or something is in the way. */
const LOOKS = {
  success: { icon: 'pages/main_ui/assets/img_icon_10.png', plate: 'pages/main_ui/assets/img_bg_18.png' },
  failure: { icon: 'pages/main_ui/assets/img_icon_11.png', plate: 'pages/main_ui/assets/img_bg_19.png' },
}

interface Tip {
  str?: unknown
  isSuccess?: boolean
  /** Taps go through to the window that it belongs to. */
  isBeside?: boolean
  /** Called when it has gone. */
  callback?: () => void
}

/** A short text over everything. It goes at the first tap, or by itself. */
export class tips_view extends Page(layout) {
  private open: ParamRespOpenUI | undefined
  private callback: Tip['callback']

  override setPageData(open: ParamRespOpenUI, { str, isSuccess, isBeside, callback }: Tip) {
    this.open = open
    this.callback = callback
    const { icon, plate } = LOOKS[isSuccess ? 'success' : 'failure']
    this.imgIcon.skin = icon
    this.imgBg.skin = plate
    this.labelTips.text = typeof str === 'string' ? str : ''
    this.fitPlate()
    if (isBeside) this.letThrough()
    else this.btnClose.on('click', this, this.leave)
    clock.once(SHOWN, this, this.leave)
  }

  private letThrough() {
    this.mouseThrough = true
    this.btnClose.visible = false
    stage.on('press', this, this.leave)
  }

  /** The plate is as wide and high as its words ask. */
  private fitPlate() {
    const { textWidth, textHeight } = this.labelTips
    this.imgBg.size(textWidth + 260, Math.max(178, textHeight + 90))
  }

  private readonly leave = async () => {
    const { open, callback } = this
    if (!open) return
    this.open = undefined
    if (await closePage(open)) callback?.()
  }
}
