import { EVENT_TIP_ANSWERED, EVENT_TYPE_AGAIN } from '../../common/events'
import { E_LOGIN_TIP } from '../../common/login'
import { answerOf } from '../../core/event/answer_of'
import { onShowTips } from '../../core/tools/overlays'
import { openPage, openRequest } from '../open_page'
import { pageRequest } from '../pages/all'
import type { CommonTip, PhoneToRegister } from '../pages/new_login'
import { LoginControl } from './LoginControl'

type Action = () => void

/** Questions that sign-in pages ask when the service refuses. The first answer empties the page's form. */
export class TipTool {
  static openComomDoubleTips(title: string, msg: string, leftClick?: Action, rightClick?: Action) {
    ask({ type: E_LOGIN_TIP.DOUBLE, title, msg }, { left: leftClick, right: rightClick })
  }

  static openComomSingleTips(title: string, msg: string, centerClick?: Action) {
    ask({ type: E_LOGIN_TIP.SINGIN, title, msg }, { center: centerClick })
  }

  /** The phone has no account: it gets one with what was sent just now, and a password. */
  static noSignTipPhone(clear: Action, request: Record<string, unknown>) {
    TipTool.openComomDoubleTips('该手机号尚未注册', '是否注册新账号', clear, () => registerPhone(request))
  }

  static noSignTip(clear: Action) {
    TipTool.openComomDoubleTips('该手机号尚未注册', '是否注册新账号', clear, register)
  }

  static loginFailByPassword(clear: Action) {
    TipTool.openComomDoubleTips('登录失败', '账号或密码有误，请重新输入或注册新账号', clear, register)
  }

  static loginFailBySmsCode(clear: Action) {
    TipTool.openComomDoubleTips('登录失败', '账号或验证码有误，请重新输入或注册新账号', clear, register)
  }

  static limitAccountLogin(clear: Action) {
    TipTool.openComomSingleTips('抱歉，所在地区暂时不开放登录', '', clear)
  }

  static limitAccountRegist(clear: Action) {
    TipTool.openComomSingleTips('抱歉，所在地区暂时不开放注册', '已有账号可直接登录', clear)
  }

  /** At home: no account has this phone with this code, or password. `answered` hears whether it is typed again. */
  static openSignInTips(isPassword = false, answered: (isAgain: boolean) => void = () => {}) {
    // Also for who needs no answer: that of the tip before, which was closed without one, would be given now.
    answerOf(EVENT_TYPE_AGAIN, answered)
    openPage('sign_in_tips', { isPassword })
  }
}

function ask(tip: CommonTip, actions: Partial<Record<'left' | 'right' | 'center', Action>>) {
  answerOf(EVENT_TIP_ANSWERED, (answer) => actions[answer]?.())
  openPage('common_tips', tip)
}

const register = () => LoginControl.instance().openAccountRegistView()

/** The request that failed, with its code and the code's proof. Pages are told to the host, and it is none of its business. */
export const failed: { request: Record<string, unknown> } = { request: {} }

function registerPhone(request: Record<string, unknown>) {
  const { areaCode, mobileCipher } = request as PhoneToRegister
  failed.request = request
  openRequest(pageRequest('sign_in_phone', { areaCode, mobileCipher }), () => onShowTips('打开手机注册帐号错误'))
}
