import { reqAbroadMap, reqMap } from '../../common/request_paths'
import { E_IS_NEW_USER } from '../../common/student'
import { ALILOG } from '../../core/analytics/alilog'
import { SENSOR } from '../../core/analytics/sensor'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { atMost } from '../../core/tools/at_most'
import { warn } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import { onShowTips } from '../../core/tools/overlays'
import type { ParamRespProto } from '../../terrok/request/envelope'
import { loading } from '../loading'
import { askForLogin, replyOf } from './accounts'
import { LoginModel } from './LoginModel'
import type { SignedIn } from './signed_in'

/** Ms for which a registration waits to hear whether the phone has an account: the service refuses a second one itself. */
const PATIENCE = 4000

/** What an account abroad is made of. The service reads fields whose names end in "Cipher" as they are. */
export interface AccountAbroad {
  mobileCipher?: string
  areaCode?: string
  smsCodeCipher?: string
  verificationCodeToken?: string
  passwordCipher: string
  /** Where the app was got from. */
  source?: unknown
}

/** Makes an account at home; its password comes by text message. */
export const registerAtHome = (form: { mobile: string; smsCode: string; areaCode: string }) =>
  register(reqMap.accountRegister, { ...form, apiVersion: '1.0', source: CPlayerInfo.instance().getChannelID() })

/** Makes an account abroad. Not every page reports why that failed. */
export const registerAbroad = (form: AccountAbroad, reportsFailure = true) =>
  register(
    reqAbroadMap.verifyCodeRegister,
    { ...form, cipherParams: ['mobileCipher', 'smsCodeCipher', 'passwordCipher'] },
    reportsFailure,
  )

/** Whether a phone abroad has an account; its owner is then told so. While nobody can tell, it has none. */
export async function isTaken(phone = '', areaCode = ''): Promise<boolean> {
  try {
    if (!(await loading(atMost(PATIENCE, LoginModel.instance().isRegistered(phone, areaCode))))) return false
    onShowTips('该账号已注册，可以直接登录！')
    return true
  } catch (error) {
    warn(`网络注册前检测账号 ${(error as Error).stack}`)
    return false
  }
}

/** Fails as the request does. */
async function register(
  proto: string,
  form: Record<string, unknown>,
  reportsFailure = true,
): Promise<ParamRespProto<SignedIn>> {
  const began = getNowTime().getTime()
  const spent = () => getNowTime().getTime() - began
  try {
    const answer = await loading(askForLogin(proto, form))
    if (answer.respData) answer.respData.is_new_user ??= E_IS_NEW_USER.NEW
    report(spent())
    SENSOR.STUDENT.完成注册({ register_type: '手机号' })
    return answer
  } catch (error) {
    const { code = 9999, msg = '' } = replyOf(error) ?? {}
    if (reportsFailure) SENSOR.NAGATIVE.注册失败({ code, reason: replyOf(error) ? msg : '未知原因' })
    report(spent(), msg)
    throw error
  }
}

/** With a reason, even an empty one, it failed. */
function report(ms: number, reason?: string) {
  const failed = reason !== undefined
  const register_type = '短信注册'
  const Isitsuccessful = failed ? '失败' : '成功'
  SENSOR.STUDENT.提交注册请求({ register_type, spent_Time: ms, Isitsuccessful, reason: reason ?? '' })
  const error = failed ? { error_msg: reason } : {}
  ALILOG.STUDENT.提交注册请求({ register_type, total_times: `${ms}`, state: failed ? 0 : 1, ...error })
}
