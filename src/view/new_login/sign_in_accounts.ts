/*
 * Registers a phone number and passes the new user on as a login. A tap on the button or the
 * password form's callback leads to reqRegist, which lets one attempt through per BUSY interval
 * and then takes the way for home or abroad. At home the number and its code are enough; abroad a
 * free number, a password and the token of a requested code are needed as well. The page closes
 * when EVENT_PLAY_ANIMATION tells that somebody is signed in, whichever page caused it.
 */
import { clock } from '../../clock/clock'
import { EVENT_PLAY_ANIMATION } from '../../common/events'
import { E_ERROR_CODE, E_SMS_CODE_TYPE } from '../../common/login'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { AreaConfig } from '../../core/session/AreaConfig'
import { onShowTips } from '../../core/tools/overlays'
import type { Node } from '../../engine/node'
import { errorSmsLoginFailAbroad } from '../../model/new_login/abroad_failures'
import { refusalOf } from '../../model/new_login/accounts'
import { LoginControl } from '../../model/new_login/LoginControl'
import { LoginData } from '../../model/new_login/LoginData'
import { type AccountAbroad, isTaken, registerAbroad, registerAtHome } from '../../model/new_login/register'
import { keepLogin } from '../../model/new_login/sign_in'
import { handOver } from '../../model/new_login/signed_in'
import { TipTool } from '../../model/new_login/TipTool'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { sign_in_accounts as layout } from '../../ui/new_login/sign_in_accounts'
import { enable } from './enable'
import { PasswordForm } from './PasswordForm'
import { PhoneForm } from './PhoneForm'

/** So many ms a second tap is taken for one too many. */
const BUSY = 1500

/** Makes an account from a phone number and its code; abroad from a password, too. */
export class sign_in_accounts extends Page(layout) {
  private isClickFast = false
  private readonly phone = new PhoneForm(this, {
    clearPhone: this.btnDeletePhoneNum,
    name: '注册账号页面',
    old: { type: E_SMS_CODE_TYPE.REGISTER, apiVersion: '1.0' },
    refuseHome: () => TipTool.limitAccountRegist(this.clearInputCacheText),
    // Only the phone number and the code decide whether the button is enabled. The password is
    // checked when the form is sent.
    changed: () => enable(this.btnSignIn, this.phone.phone !== '' && this.txtAuthCode.text !== ''),
  })
  private readonly password = new PasswordForm(this, () => this.reqRegist())

  override setPageData(open: ParamRespOpenUI) {
    const { isAbroad } = AreaConfig.instance()
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.ONE, EVENT_KEY.REGISTER_BOARD, open.paramsPassType)
    SENSOR.STUDENT['学生端-启动协议']({ button_name: '', page_name: '注册页' })
    this.box_abroad.visible = isAbroad
    this.box_bottom.visible = !isAbroad
    this.bindEvent()
    // Set before the form starts to listen. Abroad it begins with the code that LoginData holds,
    // at home with 86.
    this.phone.setAreaCode(isAbroad ? LoginData.instance().areaCode : '86')
    this.phone.listen(open)
    EventNotice.instance().AddNotice(EVENT_PLAY_ANIMATION, this, this.onSignedIn)
  }

  override onPageClose(how?: { shutdownUI?: boolean }) {
    this.phone.close(how)
  }

  private bindEvent() {
    const quit = () => this.onclose(EVENT_KEY.REGISTER_QUIT)
    for (const way of [this.btnClose, this.btnRemove, this.labLogin] as Node[]) way.on('click', this, quit)
    this.btnSignIn.on('click', this, this.reqRegist)
    for (const [link, title] of [
      [this.labelTips, '用户协议'],
      [this.labelPrivacyTips, '隐私协议'],
      [this.labelChildrenTips, '儿童隐私协议政策'],
    ] as const)
      link.on('click', this, () => LoginControl.instance().openTermsOfRegistration(title))
  }

  private async reqRegist() {
    // The clock alone lifts this block, not the answer. After a tap at 0 ms, one at 1000 ms gets
    // the tip and one at 1600 ms is let through.
    if (this.isClickFast) return onShowTips('注册点击太快了哦~')
    this.isClickFast = true
    clock.once(BUSY, this, () => (this.isClickFast = false))
    return AreaConfig.instance().isAbroad ? this.checkAccountAndRegist() : this.reqRegistByNomal()
  }

  private async reqRegistByNomal() {
    const { txtAuthCode, phone } = this
    if (!phone.phone) return onShowTips('手机号码格式不正确')
    if (!txtAuthCode.text) return onShowTips('验证码错误')
    const form = { mobile: phone.phone, smsCode: txtAuthCode.text, areaCode: phone.mAreaCode }
    try {
      const answer = await registerAtHome(form)
      // Parents leave for their messages now, and the host may end the client.
      keepLogin({ ...answer, data: answer.respData })
      LoginControl.instance().openSignInSuccessTips(() => handOver(answer))
    } catch (error) {
      const { code, msg } = refusalOf(error)
      // This refusal starts the wait of the code request, as it does on the login page.
      if (`${code}` === E_ERROR_CODE.CODE_XSE) phone.request.startWait()
      onShowTips(msg || '网络请求错误')
    }
  }

  private async checkAccountAndRegist() {
    const { txtNumber, phone, password } = this
    if (!txtNumber.text) return onShowTips('请输入手机号')
    // Text in the field with an empty phone.phone means that the number was typed but not
    // accepted, hence a tip other than the one for an empty field.
    if (!phone.phone) return onShowTips('手机号码格式不正确')
    // Asked before the remaining checks, so parents whose number already has an account need not
    // first correct a password. Nothing is shown here for a taken number.
    if (await isTaken(phone.phone, phone.mAreaCode)) return
    // A fault of the phone form comes before one of the password, and only one of them is told.
    const fault = phone.fault ?? password.fault
    if (fault) return onShowTips(fault)
    // Numbers under 86 are not registered on the overseas way, however complete the form is.
    if (phone.mAreaCode === '86') return TipTool.limitAccountRegist(this.clearInputCacheText)
    const { mVerificationCodeToken: verificationCodeToken } = phone.request
    // The token comes from asking for a code. A typed code without it is not sent.
    if (!verificationCodeToken) return onShowTips('请先获取验证码')
    const form: AccountAbroad = {
      mobileCipher: phone.phone,
      areaCode: phone.mAreaCode,
      smsCodeCipher: phone.code,
      source: AreaConfig.instance().channelId,
      passwordCipher: password.password,
      verificationCodeToken,
    }
    try {
      handOver(await registerAbroad(form, false))
    } catch (error) {
      // The handler gets a copy of the whole form, together with the function that empties the
      // fields.
      errorSmsLoginFailAbroad(error, this.clearInputCacheText, { ...form })
    }
  }

  private readonly clearInputCacheText = () => {
    // The phone and password forms each empty their own fields, so both have to be called.
    this.phone.clear()
    this.password.clear()
  }

  /** Here or on another page: this one must not stay over the home. */
  private onSignedIn() {
    this.onclose(EVENT_KEY.REGISTER_USER)
  }

  private async onclose(eventKey: typeof EVENT_KEY.REGISTER_QUIT | typeof EVENT_KEY.REGISTER_USER) {
    // Counted only if close() reports success, so a close that does not come about leaves no trace
    // in the statistics.
    if (await this.close()) CDataStatistics.reqDataStatistics(E_DATA_TYPE.ONE, eventKey)
  }
}
