import { E_LOGIN_TIP } from '../../common/login'
import type { PageRequest } from '../../core/layout/opens'
import { onShowTips } from '../../core/tools/overlays'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { openRequest } from '../open_page'
import { LoginControl } from './LoginControl'

type Action = () => void

const MAIN_ATLAS = 'pages/main_ui/assets.atlas'

/** Questions that sign-in pages ask when the service refuses. The first answer empties the page's form. */
export class TipTool {
  static openComomDoubleTips(title: string, msg: string, leftClick?: Action, rightClick?: Action) {
    open({ type: E_LOGIN_TIP.DOUBLE, title, msg, leftClick, rightClick })
  }

  static openComomSingleTips(title: string, msg: string, centerClick?: Action) {
    open({ type: E_LOGIN_TIP.SINGIN, title, msg, centerClick })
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
}

const open = (params: object) =>
  openRequest(<PageRequest>{
    proto: '',
    model: 'new_login',
    page: 'common_tips',
    type: E_UI_TYPE.TIPS,
    atlas: [MAIN_ATLAS],
    params,
  })

const register = () => LoginControl.instance().openAccountRegistView()

/** What the phone registration needs. Pages' parameters are told to the host; functions aren't. */
export interface PhoneToRegister {
  areaCode?: string
  mobileCipher?: string
  /** The request that failed, with its code and the code's proof. */
  request(): Record<string, unknown>
}

function registerPhone(request: Record<string, unknown>) {
  const { areaCode, mobileCipher } = request as Partial<PhoneToRegister>
  const params: PhoneToRegister = { areaCode, mobileCipher, request: () => request }
  const page = { proto: '', model: 'new_login', page: 'sign_in_phone', type: E_UI_TYPE.LAYER_2 }
  const atlas = [MAIN_ATLAS, 'pages/new_login/assets.atlas']
  openRequest(<PageRequest>{ ...page, atlas, params }, () => onShowTips('打开手机注册帐号错误'))
}
