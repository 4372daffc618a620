import { EVENT_TYPE_AGAIN } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import { SIGN_IN } from '../../model/pages/new_login'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { sign_in_tips as layout } from '../../ui/new_login/sign_in_tips'

/** No account has this phone and code, or password: type again, or register. Whoever asks hears `EVENT_TYPE_AGAIN`. */
export class sign_in_tips extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { isPassword }: Given<'sign_in_tips'>) {
    this.htmlTips.visible = false
    this.labelTips.text = `手机号或${isPassword ? '密码' : '验证码'}有误，请重新输入或注册账号`
    this.btnClose.on('click', this, this.close)
    this.btnSignIn.on('click', this, this.onSignIn)
    this.btnRemove.on('click', this, () => this.answer(true))
  }

  /** To the registration. If it doesn't open, the tip stays. */
  private async onSignIn() {
    if (await openPage('sign_in_accounts', undefined, { image: SIGN_IN })) this.answer(false)
  }

  private answer(isAgain: boolean) {
    EventNotice.instance().Emit(EVENT_TYPE_AGAIN, isAgain)
    this.close()
  }
}
