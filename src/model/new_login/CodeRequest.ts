import { clock } from '../../clock/clock'
import { EVENT_PUZZLE_SOLVED } from '../../common/events'
import { E_NATIVE_VERSION } from '../../common/host_abilities'
import { E_ERROR_CODE, E_MSG_TYPE, E_SMS_TIME } from '../../common/login'
import { reqAbroadMap, reqMap } from '../../common/request_paths'
import { SENSOR } from '../../core/analytics/sensor'
import { answerOf } from '../../core/event/answer_of'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { error, log, warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { OPENED_BY_HOST } from '../../terrok/ui/ui_manager'
import { openPage } from '../open_page'
import { newWish } from '../while_here'
import { askAccounts, refusalOf, replyOf } from './accounts'

/** What a page that asks for codes says about itself. */
export interface CodePage {
  /** The phone number as it was typed, and its dial code. */
  phone(): string
  areaCode(): string
  /** Whether another one can't be asked for just now, as one is on its way. */
  busy?(isBusy: boolean): void
  /** The seconds until the next code changed; at 0 there may be another. */
  counted(seconds: number): void
  /** Parents leave now, to read their code or to solve the host's slider, and the host may end the client meanwhile. */
  left?(): void
  /** Abroad no code goes to phones at home: says so. Without it they are served as well. */
  refuseHome?(): void
  /** Its name in reports. */
  name: string
  /** Stands before the reason why none was sent abroad. */
  refusal?: string
  /** What hosts without a slider send along: what the code is for, an `E_SMS_CODE_TYPE`, and whatever the page adds. */
  old: { type: number; apiVersion?: string; isArkKey?: boolean }
}

/** The host's answer: 1 with a proof, or nothing that the service would take. */
export interface SliderAnswer {
  result?: number | string
  validate?: string
  message?: string
}

/** What goes on where the host ends the client and begins it anew. */
export interface CodeState {
  verificationCodeToken?: string
  /** Seconds until another code, at that time of day. */
  seconds?: number
  at: number
  msgType: E_MSG_TYPE
  /** The host shows its slider, and its answer is still to come. */
  isSliding: boolean
}

/** Why the service wants a slider moved first. */
const SLIDER_FIRST = ['1000103', '1000104']

/**
 * Asks for the code that proves a phone number, by text message or by call. The service may want a slider of the host,
 * or a puzzle of our own, solved before; the request then goes out again with the proof.
 */
export class CodeRequest {
  /** Proof of the last code that was sent abroad: whoever uses the code sends it along. */
  mVerificationCodeToken: string | undefined
  /** Seconds until another code can be asked for; nothing before the first one. */
  smsCodeNum: number | undefined
  private mMsgType = E_MSG_TYPE.SMS
  private isAsking = false
  /** The host's slider was opened for this page. */
  private mWaitVerifyResp = false
  /** The slider didn't work: it isn't shown again, or the child would never get out of it. */
  private isSliderBroken = false

  constructor(private readonly page: CodePage) {}

  /** A text message, if the number can be one. */
  reqSMSCode() {
    if (this.isBusy) return
    const phone = this.page.phone()
    if (!phone) return onShowTips('手机号为空')
    if (this.page.areaCode() === '86' && phone.length < 11)
      return onShowTips('手机号码不足11位，请检查区号或号码是否正确')
    this.begin(E_MSG_TYPE.SMS)
    if (this.canSlide(false)) this.reqSendCodeNew()
    else this.reqSMSCodeOld()
  }

  /** A call. Hosts that are too old for it ask for their update. */
  onVoiceCode() {
    if (this.isBusy || !this.canSlide(true)) return
    this.begin(E_MSG_TYPE.VOICE)
    this.reqSendCodeNew()
  }

  /** The host's slider was solved, or closed. It tells every page, so only the one that opened it goes on. */
  sliderVerifyResp({ result, validate, message }: SliderAnswer) {
    if (!this.mWaitVerifyResp) return
    this.mWaitVerifyResp = false
    log(`滑块验证结果:${result} ${message ?? ''}`)
    if (Number(result) === 1) return this.reqSendCodeNew(validate)
    if (Number(result)) return
    error(`验证页面调用失败:${message}`)
    this.isSliderBroken = true
    this.reqSMSCodeOld()
  }

  /** To be called every second; later after the client was hidden, as by whoever reads the code in another app. */
  update(ms = 1000) {
    if (!this.smsCodeNum) return
    this.smsCodeNum = Math.max(0, this.smsCodeNum - Math.round(ms / 1000))
    this.page.counted(this.smsCodeNum)
  }

  /** The next code can only be asked for after the whole wait, which begins to show at once. */
  startWait() {
    this.smsCodeNum = E_SMS_TIME
    this.page.counted(E_SMS_TIME)
  }

  /** Ends the wait with the next second. */
  endWait() {
    this.smsCodeNum = 1
  }

  get state(): CodeState {
    const { mVerificationCodeToken: verificationCodeToken, smsCodeNum: seconds, mMsgType: msgType } = this
    return { verificationCodeToken, seconds, at: clock.now(), msgType, isSliding: this.mWaitVerifyResp }
  }

  /** Goes on from there. The wait went on meanwhile; whoever set the clock back waits no longer than before. */
  resume({ verificationCodeToken, seconds, at, msgType, isSliding }: CodeState) {
    this.mVerificationCodeToken = verificationCodeToken
    this.mMsgType = msgType
    this.mWaitVerifyResp = isSliding
    if (seconds === undefined) return
    const gone = Math.max(0, Math.round((clock.now() - at) / 1000))
    this.smsCodeNum = Math.max(0, seconds - gone)
    this.page.counted(this.smsCodeNum)
  }

  /** A code is on its way, or was a moment ago: every further tap would send one more. */
  private get isBusy() {
    return this.isAsking || !!this.smsCodeNum
  }

  private async ask<T>(proto: string, form: Record<string, unknown>) {
    this.setAsking(true)
    try {
      return await askAccounts<T>(proto, form)
    } finally {
      this.setAsking(false)
    }
  }

  private setAsking(isAsking: boolean) {
    this.isAsking = isAsking
    this.page.busy?.(isAsking)
  }

  private begin(type: E_MSG_TYPE) {
    this.mMsgType = type
    this.isSliderBroken = false
  }

  private canSlide(tip: boolean): boolean {
    return CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.NT_SLIDER_VERIFY, tip)
  }

  private reqSendCodeNew(nECaptchaValidate?: string) {
    const { page } = this
    const proof = nECaptchaValidate ? { nECaptchaValidate } : {}
    const more = { areaCode: page.areaCode(), msgType: this.mMsgType, ...proof }
    if (!AreaConfig.instance().isAbroad) return this.send(reqMap.sendCode, { mobile: page.phone(), ...more })
    if (page.areaCode() === '86' && page.refuseHome) return page.refuseHome()
    return this.send(reqAbroadMap.sendCode, { mobileCipher: page.phone(), ...more, cipherParams: ['mobileCipher'] })
  }

  private async send(proto: string, reqData: Record<string, unknown>) {
    const button_name = this.buttonName()
    const isWanted = newWish()
    const report = (test_codeacquire: string) =>
      SENSOR.STUDENT.学生端_语音验证码({ button_name, page_name: this.page.name, test_codeacquire })
    try {
      const { msg, respData } = await this.ask<{ verificationCodeToken?: string } | null>(proto, reqData)
      this.mVerificationCodeToken = respData?.verificationCodeToken ?? this.mVerificationCodeToken
      // Nobody could sign in with that code, so there may be another at once.
      if (AreaConfig.instance().isAbroad && !this.mVerificationCodeToken) throw new Error('没有验证码凭证')
      this.sent(msg)
      report('成功')
    } catch (reason) {
      if (!isWanted()) return
      if (SLIDER_FIRST.includes(`${replyOf(reason)?.code}`) && !this.isSliderBroken) return this.openSlider()
      report('不成功')
      this.failed(reason)
    }
  }

  private openSlider() {
    this.mWaitVerifyResp = true
    this.page.left?.()
    const slider = { model: '', page: 'open_NTVerifyCode_View', type: E_UI_TYPE.STATIC_TOP }
    terrok.openUI(slider).catch(({ message }: Error) => {
      // The host shows it, which counts as a failed open; else there is nothing to wait for.
      if (message !== OPENED_BY_HOST) this.sliderVerifyResp({ message })
    })
  }

  /** For hosts without a slider, and where it didn't work. */
  private async reqSMSCodeOld(slideCaptchaTemp?: string) {
    if (AreaConfig.instance().isAbroad) return this.reqSendCodeNew()
    const { page } = this
    const proof = slideCaptchaTemp ? { slideCaptchaTemp } : {}
    const form = { mobile: page.phone(), areaCode: page.areaCode(), login: true, ...page.old }
    const isWanted = newWish()
    try {
      const { msg } = await this.ask(reqMap.smsSend, { ...form, ...proof })
      this.sent(msg)
    } catch (reason) {
      if (!isWanted()) return
      const reply = replyOf(reason)
      if (`${reply?.code}` === E_ERROR_CODE.SMS_SEND) this.openPuzzle(reply?.msg ?? '')
      else this.failed(reason)
    }
  }

  private openPuzzle(msg: string) {
    answerOf(EVENT_PUZZLE_SOLVED, (digest) => this.reqSMSCodeOld(digest))
    openPage('login_verify', [msg])
  }

  private sent(msg: string | undefined) {
    this.smsCodeNum = E_SMS_TIME
    this.page.busy?.(true)
    this.page.left?.()
    if (msg) onShowTips(msg, true)
  }

  private failed(reason: unknown) {
    warn(reason)
    const { msg } = refusalOf(reason)
    const refusal = (AreaConfig.instance().isAbroad && this.page.refusal) || ''
    onShowTips(msg ? refusal + msg : '网络请求错误')
  }

  private buttonName(): string {
    if (this.mMsgType === E_MSG_TYPE.VOICE) return '语音验证码'
    return this.smsCodeNum === 0 ? '重新获取验证码' : '获取验证码'
  }
}
