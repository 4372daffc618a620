import { Page } from '../../../core/layout/page'
import { error } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { tween } from '../../../engine/tween'
import { replyOf } from '../../../model/answers'
import { cancelSignUp } from '../../../model/home/openers/big_live'
import { loading } from '../../../model/loading'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { sign_cancel as layout } from '../../../ui/main_ui/live/sign_up'
import { closePage } from '../../close_page'
import { closeSignUp } from './close_sign_up'

const FADE = 200

/** Gives up a sign-up, so that another time can be chosen. */
export class sign_cancel extends Page(layout) {
  private isBusy = false

  override setPageData(open: ParamRespOpenUI, params: object) {
    const [mTime, mCourseId] = params as [number, number | string]
    for (const button of [this.btnClose, this.btnCloseTwo, this.btnToSign])
      button.on('click', this, () => closePage(open))
    this.btnAgainThink.on('click', this, () => this.yesSign(mTime, mCourseId))
    open.pagePrepared()
  }

  private async yesSign(startTime: number, activeId: number | string) {
    if (this.isBusy) return
    this.isBusy = true
    const isCancelled = await loading(cancelSignUp(startTime, activeId)).catch((failure) => {
      error(failure)
      return replyOf(failure).msg || false
    })
    if (isCancelled !== true) {
      onShowTips(isCancelled || '请检查您的网络!')
      this.isBusy = false
      return
    }
    await this.still(closeSignUp())
    this.boxCacel.mouseEnabled = false
    this.boxCacelEnd.visible = true
    tween(this.boxCacel, { alpha: 0 }, FADE, { done: () => (this.boxCacel.visible = false) })
    tween(this.boxCacelEnd, { alpha: 1 }, FADE)
  }
}
