import type { PageRequest } from '../../core/layout/opens'
import { Page } from '../../core/layout/page'
import { openRequest } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { sign_in_tips as layout } from '../../ui/new_login/sign_in_tips'

/** Nothing, for what is opened is saved, and a phone number has no place there; what the page does next, told whether the child wants to type again; a password was wrong. */
type Failed = [phone?: null, next?: ((isClear?: boolean) => void) | null, isPassword?: boolean]

/** No account has this phone and code, or password: type again, or register. */
export class sign_in_tips extends Page(layout) {
  private open: ParamRespOpenUI | undefined
  private next: Failed[1]

  override setPageData(open: ParamRespOpenUI, params: Given<'sign_in_tips'>) {
    const [, next, isPassword] = params as Failed
    this.open = open
    this.next = next
    this.htmlTips.visible = false
    this.labelTips.text = `手机号或${isPassword ? '密码' : '验证码'}有误，请重新输入或注册账号`
    this.btnClose.on('click', this, this.onclose)
    this.btnSignIn.on('click', this, this.onSignIn)
    this.btnRemove.on('click', this, () => {
      this.next?.(true)
      this.onclose()
    })
  }

  /** To the registration. If it doesn't open, the tip stays. */
  private async onSignIn() {
    const page = { proto: '', model: 'new_login', page: 'sign_in_accounts', type: E_UI_TYPE.LAYER_2 }
    const atlas = ['pages/main_ui/assets.atlas', 'pages/new_login/assets.atlas']
    if (!(await openRequest(<PageRequest>{ ...page, atlas, image: ['pages/main_ui/bg/img_03_ipad.png'] }))) return
    this.next?.()
    this.onclose()
  }

  private onclose() {
    if (this.open) this.close()
    this.open = undefined
  }
}
