/*
 * Finishes a registration abroad for which only the password is still to come. `setPageData` keeps
 * the phone it was given and wires the controls; the password form then starts `reqRegist`, which
 * joins that phone with the code proof held in `failed.request` and passes the new account to
 * `handOver`. The page closes when `EVENT_PLAY_ANIMATION` is raised, on the cross, on the login
 * label, or after `changePhone`.
 */
import { EVENT_PLAY_ANIMATION } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { onShowTips } from '../../core/tools/overlays'
import type { Node } from '../../engine/node'
import { errorSmsLoginFailAbroad } from '../../model/new_login/abroad_failures'
import { LoginControl } from '../../model/new_login/LoginControl'
import { isTaken, registerAbroad } from '../../model/new_login/register'
import { handOver } from '../../model/new_login/signed_in'
import { failed } from '../../model/new_login/TipTool'
import type { Given } from '../../model/pages/all'
import type { PhoneToRegister } from '../../model/pages/new_login'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { sign_in_phone as layout } from '../../ui/new_login/sign_in_phone'
import { enable } from './enable'
import { PasswordForm } from './PasswordForm'

/** Makes an account abroad for the phone that was just tried: only a password is missing. */
export class sign_in_phone extends Page(layout) {
  private mRequestMap: PhoneToRegister = {}
  /**
   * Both callbacks read `this.password` when they run, not when they are made. The field has no
   * value until this constructor returns, so neither may be called before that.
   */
  private readonly password = new PasswordForm(
    this,
    () => this.reqRegist(),
    () => enable(this.btnBindPhone, this.password.password !== ''),
  )

  override setPageData(_open: ParamRespOpenUI, request: Given<'sign_in_phone'>) {
    this.mRequestMap = request
    for (const way of [this.btnClose, this.labLogin] as Node[]) way.on('click', this, this.close)
    this.labChangePhone.on('click', this, this.changePhone)
    const { areaCode, mobileCipher } = request
    if (areaCode && mobileCipher) this.labPhone.text = `+${areaCode}  ${mobileCipher}`
    // There is no password yet; the form's second callback enables the button once the field isn't
    // empty.
    enable(this.btnBindPhone, false)
    EventNotice.instance().AddNotice(EVENT_PLAY_ANIMATION, this, this.close)
  }

  private async reqRegist() {
    const { areaCode, mobileCipher } = this.mRequestMap
    // A phone that is taken ends the attempt before the password is even judged.
    if (await isTaken(mobileCipher, areaCode)) return
    const { fault } = this.password
    if (fault) return onShowTips(fault)
    // The code isn't asked for again: its proof comes from the sign-in that just failed, so this
    // page depends on that request still being held.
    const { smsCodeCipher, verificationCodeToken, source } = failed.request
    const proof = { smsCodeCipher, verificationCodeToken, source } as Record<string, string>
    try {
      const passwordCipher = this.txtPassword.text
      handOver(await registerAbroad({ mobileCipher, areaCode, passwordCipher, ...proof }))
    } catch (error) {
      errorSmsLoginFailAbroad(error, () => this.password.clear())
    }
  }

  private changePhone() {
    LoginControl.instance().openAccountRegistView()
    this.close()
  }
}
