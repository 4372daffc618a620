import { clock } from '../../clock/clock'
import { E_AGREEN_TYPE } from '../../common/login'
import { updataPassword } from '../../core/tools/texts'
import type { TextInput } from '../../engine/input/text_input'
import type { Node } from '../../engine/node'
import { LoginControl } from '../../model/new_login/LoginControl'
import type { ImageRunTime } from '../../runtime/ImageRunTime'

/** The nodes with which an account abroad gets its password and its owner's consent. */
export interface PasswordNodes extends Node {
  readonly txtPassword: TextInput
  readonly btnBoolPassword: ImageRunTime
  readonly imgUseAgreen: Node
  readonly imgUseAgreenYes: Node
  readonly imgUseAgreenNo: Node
  readonly imgNoUsetip: Node
  readonly labUserAgreen: Node
  readonly labUserPrivacy: Node
  readonly btnBindPhone: Node
}

/** Ms that the reminder shows. */
const REMINDER = 2000

/** A new password, and consent to the terms before anything is sent. */
export class PasswordForm {
  private mIsAgreenUserTips = false

  /** `act` runs when all is agreed to; `changed` whenever something was typed. */
  constructor(
    private readonly page: PasswordNodes,
    private readonly act: () => void,
    changed = () => {},
  ) {
    const { txtPassword } = page
    txtPassword.on('input', page, changed)
    txtPassword.on('enter', page, () => {
      txtPassword.blur()
      this.submit()
    })
    page.btnBindPhone.on('click', page, () => this.submit())
    page.btnBoolPassword.on('click', page, () => this.showPassword(txtPassword.type === 'password'))
    page.imgUseAgreen.on('click', page, () => this.agree(!this.mIsAgreenUserTips))
    const { USEER, PRIVACY } = E_AGREEN_TYPE
    page.labUserAgreen.on('click', page, () => LoginControl.instance().onAgreemenAndPrivacy(USEER, '登录页'))
    page.labUserPrivacy.on('click', page, () => LoginControl.instance().onAgreemenAndPrivacy(PRIVACY, '登录页'))
  }

  /** The password if it can be one, else nothing. */
  get password(): string {
    return updataPassword(this.page.txtPassword.text)
  }

  /** What is missing or wrong. */
  get fault(): string | undefined {
    return faultOfPassword(this.page.txtPassword.text)
  }

  clear() {
    const { txtPassword } = this.page
    txtPassword.text = ''
    txtPassword.scale(1)
  }

  /** The button and the keyboard's own do the same. */
  private submit() {
    const { imgNoUsetip } = this.page
    if (this.mIsAgreenUserTips) return this.act()
    imgNoUsetip.visible = true
    clock.once(REMINDER, imgNoUsetip, this.endReminder)
  }

  private readonly endReminder = () => (this.page.imgNoUsetip.visible = false)

  private agree(isAgreed: boolean) {
    this.mIsAgreenUserTips = isAgreed
    this.page.imgUseAgreenYes.visible = isAgreed
    this.page.imgUseAgreenNo.visible = !isAgreed
    if (isAgreed) this.endReminder()
  }

  private showPassword(isShown: boolean) {
    const { txtPassword, btnBoolPassword } = this.page
    btnBoolPassword.skin = `pages/new_login/assets/img_visible_${isShown ? 0 : 1}.png`
    txtPassword.type = isShown ? 'text' : 'password'
    // Letters have their full size, dots are small.
    if (!txtPassword.focused) txtPassword.event('blur')
  }
}

/** What is missing or wrong about a new password. */
export function faultOfPassword(text: string): string | undefined {
  if (!text) return '请输入密码'
  return updataPassword(text) ? undefined : '密码格式不正确'
}
