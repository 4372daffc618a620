/*
 * Plays the sign-in pages of the host with made-up answers, so that no real account is needed.
 * They share one child, taken from a new family when the module loads, whose id and cookie stand
 * for a known user. The two logins of others get their buttons from `outcomes`, while the
 * remaining pages list their own messages.
 */
import { cookieOf, newFamily } from '../../service/family'
import { hostPage, hostPages, type Message } from '../host_page'

const [child] = newFamily().children
const { id } = child.record
const identity = { openid: 'open', unionid: 'union', thirdPartyOpenId: 'open' }

/** What a login of others tells: known to the service, or not yet bound to a phone. */
const outcomes = (message: string, known: string) => (): Record<string, Message[]> => {
  // Put together when the page's outcomes are asked for, not when the module loads. Only a known
  // user gets this part; without it the client receives the bare identity.
  const linked = { userInfo: { id, is_new_user: 0 }, unificationInfo: { unificationId: 7 }, cookie: cookieOf(child) }
  return {
    [known]: [[message, { param: { data: { ...identity, ...linked } } }]],
    'Not bound yet': [[message, { param: { data: identity } }]],
    Back: [],
  }
}

/** Pages of the host around the sign-in. */
export default hostPages({
  weixin_login: hostPage({
    title: 'WeChat',
    about: 'Asks WeChat who this is.',
    outcomes: outcomes('wechat_loginSuccess', 'Known user'),
  }),
  apple_login: hostPage({
    title: 'Apple',
    about: 'Asks Apple who this is.',
    outcomes: outcomes('apple_loginSuccess', 'Known user'),
  }),
  req_onekey_login: hostPage({
    title: 'One-key login',
    about: 'The phone company knows the number of this phone.',
    // One message name serves all three buttons, and `status` tells them apart: 1 signs in, 0
    // fails with a text to show, 2 is a return without a try.
    outcomes: () => ({
      'Sign in': [['resp_login_result', { status: 1, isSupport: 1, data: { id }, cookie: cookieOf(child) }]],
      Failed: [['resp_login_result', { status: 0, isSupport: 1, isShow: 1, msg: '一键登录失败，请换一种方式' }]],
      Back: [['resp_login_result', { status: 2, isSupport: 1 }]],
    }),
  }),
  open_NTVerifyCode_View: hostPage({
    title: 'Slider',
    about: 'Shows that a person asks for the code.',
    // `result` 1 comes with a `validate` value, 0 with a message instead.
    outcomes: () => ({
      Solved: [['back_NTVerify_Code', { result: 1, validate: 'proof' }]],
      'Out of order': [['back_NTVerify_Code', { result: 0, message: 'offline' }]],
    }),
  }),
  req_agreement_list: hostPage<{ protoStr: string }>({
    title: 'Terms',
    about: 'What parents agree to before the first sign-in.',
    outcomes: () => ({ Agree: [['disk:is_privacy_policy', 1]], Leave: [['event_exit_app']] }),
  }),
})
