import { E_LOGIN_STATUS } from '../../common/login'
import { reqAbroadMap, reqMap } from '../../common/request_paths'
import { E_IS_NEW_USER } from '../../common/student'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { LoginCookie } from '../../core/session/records'
import { atMost } from '../../core/tools/at_most'
import { getNowTime } from '../../core/tools/now'
import type { ParamRespProto, ServerReply } from '../../terrok/request/envelope'
import { askForLogin } from './accounts'
import { LoginData } from './LoginData'
import { reportSignedIn, reportSignInFailed } from './sign_in_reports'
import type { SignedIn } from './signed_in'
import { reqUserInfo } from './user_info'

/** Ms after which the child goes in, whether or not anybody has said who it is. */
const LONGEST_WAIT = 15_000

/** What the login page has been told. */
export interface LoginForm {
  tab: E_LOGIN_STATUS
  phone: string
  areaCode: string
  smsCode: string
  password: string
  /** Proof of the code that was sent abroad. */
  verificationCodeToken: string | undefined
}

/** A sign-in in any of the forms in which it reaches the login page. */
export interface Credentials {
  cookie?: unknown
  data?: SignedIn | null
  protoData?: (ServerReply<unknown> & { qolo_ol_home_auth?: string }) | undefined
}

/**
 * Signs in with a phone and its code or password. Whoever it is, requests carry that login from then on, and the next
 * start finds it.
 */
export async function signIn(form: LoginForm): Promise<ParamRespProto<SignedIn>> {
  const from = getNowTime().getTime()
  const spent = () => getNowTime().getTime() - from
  try {
    const answer = await send(form)
    if (!answer.respData) throw new Error('没有用户信息')
    reportSignedIn(form.tab, spent())
    return answer
  } catch (error) {
    reportSignInFailed(form.tab, spent(), error)
    throw error
  }
}

/** Lets the session know who has signed in. */
export async function enter(form: LoginForm, { respData: data, cookie, protoData }: ParamRespProto<SignedIn>) {
  const player = CPlayerInfo.instance()
  if (data.id) player.setUserId(data.id)
  if (data.attend_class) player.setUserStep(Number(data.attend_class))
  player.updateAccounts(form.phone, form.areaCode)
  keepLogin({ cookie, data, protoData })
  if (AreaConfig.instance().isAbroad) data.is_new_user = (await askWho()).is_new_user ?? data.is_new_user
}

/** Abroad only the user's own record tells whether the child is new. Without it the child goes home. */
export async function askWho(): Promise<SignedIn> {
  const asking = reqUserInfo(false).catch(() => undefined)
  const user = await atMost(LONGEST_WAIT, asking)
  const isNew = !!user && LoginData.instance().isNewUser
  return { ...user, id: user?.id ?? undefined, is_new_user: isNew ? E_IS_NEW_USER.NEW : undefined }
}

/** Takes authorization and cookie, in this order, so that they go out together. */
export function keepLogin({ cookie, data, protoData }: Credentials) {
  const player = CPlayerInfo.instance()
  if (protoData?.qolo_ol_home_auth) player.setAuthorIzation(protoData.qolo_ol_home_auth)
  const login = (cookie ?? data?.cookie) as LoginCookie | undefined
  const { qolo_ol_home_token: token } = login ?? {}
  if (!login || !token || token === 'undefined') return
  player.setMyCookie(login)
  player.saveMyCookie()
}

function send(form: LoginForm): Promise<ParamRespProto<SignedIn>> {
  const { phone, areaCode, smsCode, password, verificationCodeToken } = form
  const isCode = form.tab === E_LOGIN_STATUS.SMS
  if (!AreaConfig.instance().isAbroad) {
    const source = CPlayerInfo.instance().getChannelID()
    const home = { loginType: isCode ? 2 : 1, mobile: phone, password, smsCode, areaCode, apiVersion: '1.0', source }
    return askForLogin(reqMap.accountLogin, home)
  }
  const abroad = { mobileCipher: phone, areaCode, source: AreaConfig.instance().channelId }
  if (!isCode) {
    const cipherParams = ['mobileCipher', 'passwordCipher']
    return askForLogin(reqAbroadMap.passwordLogin, { ...abroad, passwordCipher: password, cipherParams })
  }
  const cipherParams = ['mobileCipher', 'smsCodeCipher']
  const code = { smsCodeCipher: smsCode, verificationCodeToken, cipherParams }
  return askForLogin(reqAbroadMap.verifyCodeLogin, { ...abroad, ...code })
}
