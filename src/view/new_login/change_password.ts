/*
 * Sets a new password from a phone number, a code sent to it and the password itself, then signs
 * the user in with the service's answer. Phone number, area code and code request live in a
 * `PhoneForm`, which is given `updateLoginButton` as its `changed` callback. A tap on the change
 * button runs `reqLogin`, which checks the input, builds the form for home or abroad and sends it.
 * After a success the login is kept first and handed over once the note is done. After a failure
 * `mBoolStop` is cleared, so that the user can try again.
 */
import { EVENT_PLAY_ANIMATION } from '../../common/events'
import { E_SMS_CODE_TYPE } from '../../common/login'
import { reqAbroadMap, reqMap } from '../../common/request_paths'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { AreaConfig } from '../../core/session/AreaConfig'
import { warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { loading } from '../../model/loading'
import { errorSmsLoginFailAbroad } from '../../model/new_login/abroad_failures'
import { askForLogin, refusalOf } from '../../model/new_login/accounts'
import { LoginData } from '../../model/new_login/LoginData'
import { keepLogin } from '../../model/new_login/sign_in'
import { handOver } from '../../model/new_login/signed_in'
import { TipTool } from '../../model/new_login/TipTool'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { change_password as layout } from '../../ui/new_login/change_password'
import { enable } from './enable'
import { faultOfPassword } from './PasswordForm'
import { PhoneForm } from './PhoneForm'

/** What the service says of a phone that nobody has registered. */
const NOBODY = '对不起，当前手机暂无注册账号，无法找回密码。'

/** A new password for somebody who has forgotten the old one. */
export class change_password extends Page(layout) {
  /** The new password is on its way. */
  private mBoolStop = false
  /**
   * Field initialisers run right after the base constructor, so the layout's nodes must already
   * exist there: `btnDeletePhoneNum` is read at once.
   */
  private readonly phone = new PhoneForm(this, {
    clearPhone: this.btnDeletePhoneNum,
    name: '注册账号页面',
    refusal: '验证码：',
    old: { type: E_SMS_CODE_TYPE.OTHER },
    hasBox: true,
    changed: () => this.updateLoginButton(),
  })

  override setPageData(open: ParamRespOpenUI) {
    this.txtPassword.on('input', this, this.updateLoginButton)
    this.btnDeletePassword.on('click', this, () => {
      this.txtPassword.text = ''
      // Called by hand, so that clearing from code doesn't depend on the field raising `input`
      // itself.
      this.updateLoginButton()
    })
    this.btnChange.on('click', this, this.reqLogin)
    this.btnClose.on('click', this, this.close)
    this.btnRemove.on('click', this, this.close)
    this.phone.setAreaCode(LoginData.instance().areaCode)
    this.phone.listen(open)
    EventNotice.instance().AddNotice(EVENT_PLAY_ANIMATION, this, this.close)
  }

  override onPageClose(how?: { shutdownUI?: boolean }) {
    this.phone.close(how)
  }

  private updateLoginButton() {
    const { text } = this.txtPassword
    this.btnDeletePassword.visible = text !== ''
    enable(this.btnChange, this.phone.phone !== '' && (this.txtAuthCode.text !== '' || !faultOfPassword(text)))
  }

  private async reqLogin() {
    // Stays set after a success too: a second tap while the note shows sends nothing.
    if (this.mBoolStop) return
    const { isAbroad } = AreaConfig.instance()
    // One fault is told at a time, and the phone's comes before the password's.
    const fault = this.phone.fault ?? faultOfPassword(this.txtPassword.text)
    if (fault) return onShowTips(fault)
    // Only the form for abroad carries this token, so at home nothing is asked of it.
    if (isAbroad && !this.phone.request.mVerificationCodeToken) return onShowTips('请先获取验证码')
    const form = isAbroad ? this.formAbroad() : this.formAtHome()
    // Set only after the checks, because an early return above would otherwise lock the button for
    // good.
    this.mBoolStop = true
    try {
      const answer = await loading(askForLogin((isAbroad ? reqAbroadMap : reqMap).findPassword, form))
      // The host may end the client while the note shows.
      keepLogin({ ...answer, data: answer.respData })
      // The service's own words win; the fixed text serves when they are empty or missing.
      this.sayDone(answer.msg || '密码修改成功', () => handOver(answer))
    } catch (error) {
      this.mBoolStop = false
      warn(`请求数据出错${error}`)
      if (isAbroad) errorSmsLoginFailAbroad(error, this.clearInputCacheText, form)
      else this.explain(refusalOf(error).msg)
    }
  }

  private formAtHome() {
    const { txtPassword, txtAuthCode, phone } = this
    return {
      mobile: phone.number,
      password: txtPassword.text,
      smsCode: txtAuthCode.text,
      areaCode: phone.mAreaCode,
    }
  }

  private formAbroad() {
    const { txtPassword, txtAuthCode, phone } = this
    // `cipherParams` must name exactly the keys above that end in `Cipher`; a renamed key has to
    // change in both places. The values are put in here as typed.
    return {
      mobileCipher: phone.number,
      areaCode: phone.mAreaCode,
      smsCodeCipher: txtAuthCode.text,
      verificationCodeToken: phone.request.mVerificationCodeToken,
      passwordCipher: txtPassword.text,
      cipherParams: ['mobileCipher', 'smsCodeCipher', 'passwordCipher'],
    }
  }

  /** The child reads it before the sign-in goes on. If another tip still stands, it goes on at once. */
  private sayDone(str: string, next: () => void) {
    onShowTips(str, true, next, next)
  }

  private explain(msg: string | undefined) {
    // The whole sentence is compared, so any other wording from the service ends up as a plain
    // tip.
    if (msg !== NOBODY) return onShowTips(msg || '网络请求错误')
    TipTool.openSignInTips()
  }

  /**
   * An arrow field, since `reqLogin` hands it over as a bare function and it must keep its `this`.
   */
  private readonly clearInputCacheText = () => {
    this.phone.clear()
    this.txtPassword.text = ''
    this.txtPassword.scale(1)
    this.updateLoginButton()
  }
}
