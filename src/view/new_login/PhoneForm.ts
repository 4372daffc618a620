import { clock } from '../../clock/clock'
import { EVENT_SMS_UPDATE } from '../../common/events'
import { E_NEW_APP_EVENT } from '../../common/host_messages'
import { EventNotice } from '../../core/event/EventNotice'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { LATEST_READ, ofDevice } from '../../core/session/of_device'
import { getIsPc } from '../../core/tools/device'
import { updataPhoneNumber, updataSMSCode } from '../../core/tools/texts'
import type { TextInput } from '../../engine/input/text_input'
import type { Node } from '../../engine/node'
import type { Label } from '../../engine/nodes/label'
import { type CodePage, CodeRequest, type CodeState, type SliderAnswer } from '../../model/new_login/CodeRequest'
import { LoginControl } from '../../model/new_login/LoginControl'
import { readPhone } from '../../model/new_login/phone_number'
import { openPage } from '../../model/open_page'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'

/** The nodes of a form with a phone number and the code that is sent to it. */
export interface PhoneNodes extends Node {
  readonly imgCode: Node
  readonly labelCode: Label
  readonly txtNumber: TextInput
  readonly txtAuthCode: TextInput
  readonly btnDeleteSMSCode: Node
  readonly btnSMSCode: Node
  readonly labelSMSCode: Label
  readonly labVoiceTips: Node
  readonly lab_voice_code: Node
}

interface About extends Pick<CodePage, 'name' | 'refusal' | 'old' | 'refuseHome'> {
  /** Empties the phone number. */
  clearPhone: Node
  /** A PC shows the dial codes in a small box beside the field. */
  hasBox?: boolean
  /** Something was typed or emptied. */
  changed(): void
}

/** What parents find again who read their code in another app, while the host ended the client. */
interface Kept {
  mobile: string
  areaCode: string
  isChosen: boolean
  smsCode: string
  request: CodeState
}

/** Colours of the words on the button that asks for a code. */
const FREE = '#40AE94'
const WAITING = '#80888D'

/** A phone number and its code: what is typed, and the way to a code. */
export class PhoneForm {
  readonly request: CodeRequest
  /** The dial code, without "+". */
  mAreaCode = '86'
  private readonly codeSize: number
  /** Somebody has said which dial code it is. */
  private isChosen = false
  /** Where the host keeps the form, and whether it has said what it kept. */
  private key = ''
  private isKnown = false

  constructor(
    private readonly page: PhoneNodes,
    private readonly about: About,
  ) {
    const { txtNumber, txtAuthCode } = page
    this.codeSize = page.labelCode.fontSize
    this.request = new CodeRequest({
      ...about,
      phone: () => this.number,
      areaCode: () => this.mAreaCode,
      busy: (isBusy) => this.showBusy(isBusy),
      counted: (seconds) => this.showWait(seconds),
      left: () => this.keep(),
    })
    txtNumber.restrict = '0-9+'
    txtAuthCode.restrict = '0-9'
    txtNumber.on('input', page, this.takeAreaCode)
    txtNumber.on('blur', page, this.tidy)
    for (const [field, clear] of [
      [txtNumber, about.clearPhone],
      [txtAuthCode, page.btnDeleteSMSCode],
    ] as const) {
      field.on('input', page, this.check)
      clear.on('click', page, () => this.empty(field))
    }
    page.imgCode.on('click', page, () => this.selectCode())
    page.btnSMSCode.on('click', page, () => this.request.reqSMSCode())
    page.lab_voice_code.on('click', page, () => this.request.onVoiceCode())
    clock.loop(1000, page, (ms) => this.request.update(ms))
  }

  /**
   * Hears the host's slider and the choice of another dial code, as long as the page is open. What was typed before the
   * host ended the client is there again.
   */
  listen(open: ParamRespOpenUI) {
    const { page } = this
    this.key = `phone_form_${open.page}`
    const found = this.find()
    open.onMessage<SliderAnswer>(E_NEW_APP_EVENT.EVENT_BACK_NTVERIFY_CODE, async (data) => {
      // A form that was just begun anew only then knows whether it has asked for the slider.
      if (!this.isBegun) await found
      this.request.sliderVerifyResp(data)
    })
    EventNotice.instance().AddNotice(EVENT_SMS_UPDATE, page, this.updateCode)
  }

  /** To be told when the page closes, and how. */
  close(how?: { shutdownUI?: boolean }) {
    if (!how?.shutdownUI) ofDevice.run.forget(this.key)
    // Ended again before that, it has nothing better to keep.
    else if (this.isKnown || this.isBegun) this.keep()
  }

  /** What was typed, without the dial code that address books put before it. */
  get number(): string {
    return readPhone(this.page.txtNumber.text, this.mAreaCode).number
  }

  /** The number if it can be one, else nothing. */
  get phone(): string {
    return updataPhoneNumber(this.number, this.mAreaCode === '86')
  }

  /** The code if it can be one, else nothing. */
  get code(): string {
    return updataSMSCode(this.page.txtAuthCode.text)
  }

  /** What is missing or wrong, the first thing first; nothing if all may be right. */
  get fault(): string | undefined {
    const { txtNumber, txtAuthCode } = this.page
    if (!txtNumber.text) return '请输入手机号'
    if (!this.phone) return '手机号码格式不正确'
    if (!txtAuthCode.text) return '请输入验证码'
    return this.code ? undefined : '验证码格式不正确'
  }

  setAreaCode(code: string) {
    const { labelCode } = this.page
    this.mAreaCode = code
    labelCode.text = `+${code}`
    labelCode.fontSize = code.length > 4 ? this.codeSize * 0.75 : this.codeSize
    this.check()
  }

  /** The dial code of the place, if nobody has begun to fill the form. */
  suggestAreaCode(code: string) {
    if (!this.isChosen && !this.page.txtNumber.text) this.setAreaCode(code)
  }

  /** Empties it for another try; abroad that may begin with another code. */
  clear() {
    const { isAbroad } = AreaConfig.instance()
    if (isAbroad) this.request.endWait()
    this.page.txtNumber.text = this.page.txtAuthCode.text = ''
    this.setAreaCode(isAbroad ? '65' : '86')
  }

  private readonly check = () => {
    const { txtNumber, txtAuthCode, btnDeleteSMSCode } = this.page
    this.about.clearPhone.visible = txtNumber.text !== ''
    btnDeleteSMSCode.visible = txtAuthCode.text !== '' && !this.code
    this.about.changed()
  }

  /** A number that begins with a dial code chooses it. */
  private readonly takeAreaCode = () => {
    const { areaCode } = readPhone(this.page.txtNumber.text, this.mAreaCode)
    if (areaCode !== this.mAreaCode) this.chooseAreaCode(areaCode)
  }

  /** The dial code stands beside the number already. */
  private readonly tidy = () => {
    this.page.txtNumber.text = this.number
    this.check()
  }

  private readonly updateCode = () => this.chooseAreaCode(CPlayerInfo.instance().getCode())

  private chooseAreaCode(code: string) {
    this.isChosen = true
    this.setAreaCode(code)
  }

  /** Somebody has typed or asked for something since it opened. */
  private get isBegun() {
    return this.isChosen || this.page.txtNumber.text !== '' || this.request.smsCodeNum !== undefined
  }

  private keep() {
    const { txtNumber, txtAuthCode } = this.page
    const { mAreaCode: areaCode, isChosen, request } = this
    const typed = { mobile: txtNumber.text, smsCode: txtAuthCode.text }
    ofDevice.run.write(this.key, { ...typed, areaCode, isChosen, request: request.state } satisfies Kept)
  }

  private async find() {
    const { page, request } = this
    const kept = await page.still(ofDevice.run.read<Kept>(this.key, LATEST_READ))
    this.isKnown = true
    // Who was quicker than the host has begun anew.
    if (!kept?.areaCode || this.isBegun) return
    page.txtNumber.text = kept.mobile
    page.txtAuthCode.text = kept.smsCode
    this.isChosen = kept.isChosen
    this.setAreaCode(kept.areaCode)
    request.resume(kept.request)
  }

  private empty(field: TextInput) {
    field.text = ''
    this.check()
  }

  private selectCode() {
    // The table marks the code that stands here, not the one that somebody chose on another page.
    CPlayerInfo.instance().updateCode(this.mAreaCode)
    if (!this.about.hasBox || !getIsPc()) return LoginControl.instance().selectAreaCode()
    const { imgCode } = this.page
    openPage('sms_code_select', imgCode.toStage(0, imgCode.height + 20))
  }

  private showBusy(isBusy: boolean) {
    const { btnSMSCode, labelSMSCode } = this.page
    btnSMSCode.mouseEnabled = !isBusy
    labelSMSCode.color = isBusy ? WAITING : FREE
  }

  private showWait(seconds: number) {
    const { labelSMSCode, labVoiceTips } = this.page
    this.showBusy(seconds > 0)
    labVoiceTips.visible = seconds === 0
    labelSMSCode.text = seconds ? `获取验证码(${seconds}s)` : '重新获取'
  }
}
