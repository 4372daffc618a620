/*
 * Collects a phone, its code and, abroad, a password, and binds them to a login that came from
 * WeChat or Apple. `PhoneForm` and `PasswordForm` work on this page's own nodes and report back
 * through callbacks, while `reqLogin` is where each way of submitting ends. It checks the input,
 * sends the binding, hands the result over as a sign-in and closes the page; a failure goes to
 * `explain`, which may empty both forms for another try.
 */
import { clock } from '../../clock/clock'
import { BINDING_TYPE, E_AGREEN_TYPE, E_ERROR_CODE_ABROAD, E_SMS_CODE_TYPE } from '../../common/login'
import { Page } from '../../core/layout/page'
import { AreaConfig } from '../../core/session/AreaConfig'
import { onShowTips } from '../../core/tools/overlays'
import { errorSmsLoginFailAbroad } from '../../model/new_login/abroad_failures'
import { refusalOf } from '../../model/new_login/accounts'
import { bind, bindRequest, faultOfIdentity, type Identity } from '../../model/new_login/bind'
import { LoginControl } from '../../model/new_login/LoginControl'
import { LoginData } from '../../model/new_login/LoginData'
import { handOver } from '../../model/new_login/signed_in'
import { TipTool } from '../../model/new_login/TipTool'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { binding_phone as layout } from '../../ui/new_login/binding_phone'
import { enable } from './enable'
import { PasswordForm } from './PasswordForm'
import { PhoneForm } from './PhoneForm'

/** So many ms a second tap is taken for one too many. */
const BUSY = 1500

/** Gives a WeChat or Apple login without an account its phone. */
export class binding_phone extends Page(layout) {
  private identity: Identity = {}
  private mBindingType = BINDING_TYPE.WECHAT
  /** A binding was sent a moment ago. */
  private mBoolStop = false
  private readonly phone = new PhoneForm(this, {
    clearPhone: this.btnDeletePhoneNum,
    name: '注册账号页面',
    refusal: '验证码：',
    old: { type: E_SMS_CODE_TYPE.OTHER },
    // Wrapped in a function because `clearInputCacheText` is a field set further down and does not
    // exist yet when this line runs.
    refuseHome: () => TipTool.limitAccountRegist(this.clearInputCacheText),
    hasBox: true,
    // Uses `this.phone`, so it must not run while `PhoneForm` is still being constructed.
    changed: () => this.updateLoginButton(),
  })
  private readonly password = new PasswordForm(this, () => this.reqLogin())

  override setPageData(open: ParamRespOpenUI, params: Given<'binding_phone'>) {
    const { isAbroad } = AreaConfig.instance()
    const [identity, type] = params
    this.identity = identity ?? {}
    // `??` keeps a type of 0, which `||` would replace.
    this.mBindingType = type ?? BINDING_TYPE.WECHAT
    this.box_abroad.visible = isAbroad
    this.box_bottom.visible = !isAbroad
    this.btnClose.on('click', this, this.close)
    this.btnLogin.on('click', this, this.reqLogin)
    this.label_agreement.on('click', this, () =>
      LoginControl.instance().onAgreemenAndPrivacy(E_AGREEN_TYPE.USEER, '登录页'),
    )
    // Sets the code without marking it as chosen, so a kept form can still replace it. It also
    // runs the first check, which turns the login button off while the fields are empty.
    this.phone.setAreaCode(isAbroad ? LoginData.instance().areaCode : '86')
    this.phone.listen(open)
  }

  /**
   * `how` has to be passed on: with `shutdownUI` the form is kept for the next start, otherwise it
   * is forgotten.
   */
  override onPageClose(how?: { shutdownUI?: boolean }) {
    this.phone.close(how)
  }

  private updateLoginButton() {
    // A code of the wrong format leaves the button on, so that a tap can say what is wrong.
    enable(this.btnLogin, this.phone.phone !== '' && this.txtAuthCode.text !== '')
  }

  private async reqLogin() {
    const { identity, mBindingType: type, phone } = this
    const { isAbroad } = AreaConfig.instance()
    if (this.mBoolStop) return onShowTips('正在绑定中...')
    // The first fault wins: phone, code, password abroad, then identity.
    const fault = phone.fault ?? (isAbroad ? this.password.fault : undefined) ?? faultOfIdentity(type, identity)
    if (fault) return onShowTips(fault)
    const { mVerificationCodeToken: verificationCodeToken } = phone.request
    if (isAbroad && !verificationCodeToken) return onShowTips('请先获取验证码')
    this.mBoolStop = true
    // Ends the lock by time, whether or not an answer has come; a failure ends it sooner.
    clock.once(BUSY, this, this.endBusy)
    const typed = { phone: phone.number, code: this.txtAuthCode.text, password: this.txtPassword.text }
    const request = bindRequest(type, identity, { ...typed, areaCode: phone.mAreaCode, verificationCodeToken })
    try {
      handOver(await bind(type, request))
      this.close()
    } catch (error) {
      this.endBusy()
      this.explain(error, request.form)
    }
  }

  private readonly endBusy = () => void (this.mBoolStop = false)

  private explain(error: unknown, form: Record<string, unknown>) {
    const { code, msg } = refusalOf(error)
    if (AreaConfig.instance().isAbroad) {
      // The registration that may follow knows the code by another name.
      const request = { ...form, smsCodeCipher: form.verificationCodeCipher }
      return errorSmsLoginFailAbroad(error, this.clearInputCacheText, request)
    }
    // `code` may be text or missing. A missing one becomes NaN, equals nothing and ends in the
    // tip.
    if (Number(code) !== E_ERROR_CODE_ABROAD.NO_REGISTER) return onShowTips(msg || '网络请求错误')
    TipTool.openSignInTips(false, (isAgain) => (isAgain ? this.clearInputCacheText() : this.close()))
  }

  private readonly clearInputCacheText = () => {
    // Also puts the dial code back to 65 abroad or 86 at home. Consent that was given stays.
    this.phone.clear()
    this.password.clear()
  }
}
