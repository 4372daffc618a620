import { clock } from '../../clock/clock'
import { EVENT_TIP_GONE } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { stage } from '../../engine/stage'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { tips_view as layout } from '../../ui/new_main/tips_view'

/** Ms until it goes by itself. */
const SHOWN = 3000

/** Plates and icons: something was done, or something is in the way. */
const LOOKS = {
  success: { icon: 'pages/main_ui/assets/img_icon_10.png', plate: 'pages/main_ui/assets/img_bg_18.png' },
  failure: { icon: 'pages/main_ui/assets/img_icon_11.png', plate: 'pages/main_ui/assets/img_bg_19.png' },
}

/** A short text over everything. It goes at the first tap, or by itself. */
export class tips_view extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { str, isSuccess, isBeside }: Given<'tips_view'>) {
    const { icon, plate } = LOOKS[isSuccess ? 'success' : 'failure']
    this.imgIcon.skin = icon
    this.imgBg.skin = plate
    this.labelTips.text = typeof str === 'string' ? str : ''
    this.fitPlate()
    if (isBeside) this.letThrough()
    else this.btnClose.on('click', this, this.close)
    clock.once(SHOWN, this, this.close)
  }

  /** Whoever closes it: a sign-in may wait until the text has gone. */
  override onPageClose(how?: { shutdownUI?: boolean }) {
    if (!how?.shutdownUI) EventNotice.instance().Emit(EVENT_TIP_GONE)
  }

  private letThrough() {
    this.mouseThrough = true
    this.btnClose.visible = false
    stage.on('press', this, this.close)
  }

  /** The plate is as wide and high as its words ask. */
  private fitPlate() {
    const { textWidth, textHeight } = this.labelTips
    this.imgBg.size(textWidth + 260, Math.max(178, textHeight + 90))
  }
}
