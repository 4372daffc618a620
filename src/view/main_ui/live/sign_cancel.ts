/*
 * Cancels a sign-up on the service and, once that has worked, closes the sign-up page beneath and
 * fades from the question to the notice that it is done. If it fails, a tip appears and the
 * question stays, so it can be answered again.
 */
import { Page } from '../../../core/layout/page'
import { error } from '../../../core/tools/log'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { onShowTips } from '../../../core/tools/overlays'
import { tween } from '../../../engine/tween'
import { replyOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { cancelSignUp } from '../../../model/main_ui/big_live'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { sign_cancel as layout } from '../../../ui/main_ui/live/sign_up'
import { closeSignUp } from './close_sign_up'

const FADE = 200

/** Gives up a sign-up, so that another time can be chosen. */
export class sign_cancel extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, [time, course = '']: Given<'sign_cancel'>) {
    for (const button of [this.btnClose, this.btnCloseTwo, this.btnToSign]) button.on('click', this, () => this.close())
    this.btnAgainThink.on('click', this, () => this.yesSign(time, course))
  }

  private readonly yesSign = oneAtATime(async (startTime: number, activeId: number | string) => {
    const isCancelled = await loading(cancelSignUp(startTime, activeId)).catch((failure) => {
      error(failure)
      // A failure becomes its message or false, and only a literal true passes the check below: a
      // refusal with a msg shows that msg, one without shows the network hint.
      return replyOf(failure).msg || false
    })
    if (isCancelled !== true) return onShowTips(isCancelled || '请检查您的网络!')
    await this.still(closeSignUp())
    // The question still lies there while it fades, so it stops taking taps first and is hidden
    // only at the end.
    this.boxCacel.mouseEnabled = false
    this.boxCacelEnd.visible = true
    tween(this.boxCacel, { alpha: 0 }, FADE, { done: () => (this.boxCacel.visible = false) })
    tween(this.boxCacelEnd, { alpha: 1 }, FADE)
  })
}
