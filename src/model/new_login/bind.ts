/*
 * Builds the request that ties a phone to a WeChat or Apple identity, sends it as a login and
 * reports how it went. A table holds what differs between the two kinds; bindRequest picks the
 * home or abroad shape from it, and bind sends that result. Nothing here checks the identity on
 * the way, so faultOfIdentity has to be asked before. The region is read anew when building and
 * when reporting a failure, so the two agree only while it stays the same.
 */
import { E_NEW_CHANNEL_ID } from '../../common/app'
import { BINDING_TYPE, E_ERROR_CODE_ABROAD } from '../../common/login'
import { reqAbroadMap } from '../../common/request_paths'
import { hideSecrets } from '../../common/secrets'
import { ALILOG } from '../../core/analytics/alilog'
import { SENSOR } from '../../core/analytics/sensor'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { log } from '../../core/tools/log'
import { getNowTime } from '../../core/tools/now'
import type { ParamRespProto } from '../../terrok/request/envelope'
import { loading } from '../loading'
import { askForLogin, replyOf } from './accounts'
import type { SignedIn } from './signed_in'

/** Who signed in with WeChat or Apple, as their answer names them. */
export interface Identity {
  openid?: string
  unionid?: string
  /**
   * What an Apple binding is identified by. For WeChat the abroad form fills its field of this
   * name with openid instead.
   */
  thirdPartyOpenId?: string
}

export interface PhoneToBind {
  areaCode: string
  phone: string
  code: string
  /** Abroad: a new password, and the proof of the code. */
  password?: string
  verificationCodeToken?: string
}

const MODE = '普通方式登录'

interface Kind {
  name: string
  /** The field that the binding can't do without, and what to say if it is missing. */
  id(identity: Identity): string | undefined
  missing: string
  /**
   * The form leaves out areaCode, because bindRequest adds it for both kinds.
   */
  home: { path: string; form(identity: Identity, phone: PhoneToBind): object }
  abroad: string
}

/**
 * Typed as a full Record, so a new binding type doesn't compile until it has an entry here.
 */
const KINDS: Record<BINDING_TYPE, Kind> = {
  [BINDING_TYPE.WECHAT]: {
    name: '微信',
    id: ({ openid }) => openid,
    missing: '微信sdk参数 openid 为空!',
    home: {
      path: 'api_index.php/index/account/wxOpenPlatformBind',
      form: ({ unionid, openid }, { phone: mobile, code: smsCode }) => ({ unionid, openid, mobile, smsCode }),
    },
    abroad: reqAbroadMap.wechatBind,
  },
  [BINDING_TYPE.APPLE]: {
    name: '苹果',
    id: ({ thirdPartyOpenId }) => thirdPartyOpenId,
    missing: 'apple sdk参数 thirdPartyOpenId 为空!',
    home: {
      path: 'route_student/login/appleBind',
      // This path takes the code as verificationCode, where WeChat's takes smsCode, and it sends a
      // fixed source, while the abroad form uses the channel of the region.
      form: ({ thirdPartyOpenId }, { phone: mobile, code: verificationCode }) => ({
        thirdPartyOpenId,
        mobile,
        verificationCode,
        source: Number(E_NEW_CHANNEL_ID.APP_IOS_PHONE),
      }),
    },
    abroad: reqAbroadMap.appleBind,
  },
}

/** What an identity lacks to be bound, if anything. */
export const faultOfIdentity = (type: BINDING_TYPE, identity: Identity): string | undefined =>
  KINDS[type].id(identity) ? undefined : KINDS[type].missing

/** The request that binds a phone to an identity. */
export function bindRequest(type: BINDING_TYPE, identity: Identity, phone: PhoneToBind) {
  const { home, abroad, id } = KINDS[type]
  const { areaCode } = phone
  // Password and token are dropped at home: a WeChat binding with code "1234" sends just areaCode,
  // unionid, openid, mobile and smsCode "1234".
  if (!AreaConfig.instance().isAbroad) return { proto: home.path, form: { areaCode, ...home.form(identity, phone) } }
  // Both kinds share this form. Its cipherParams repeats three of the keys as text, so a key
  // renamed above must be renamed there too.
  const form = {
    areaCode,
    unionid: identity.unionid,
    mobileCipher: phone.phone,
    passwordCipher: phone.password,
    verificationCodeCipher: phone.code,
    verificationCodeToken: phone.verificationCodeToken,
    source: AreaConfig.instance().channelId,
    thirdPartyOpenId: id(identity),
    cipherParams: ['mobileCipher', 'verificationCodeCipher', 'passwordCipher'],
  }
  return { proto: abroad, form }
}

/** Sends it. Fails as the request does. */
export async function bind(
  type: BINDING_TYPE,
  { proto, form }: ReturnType<typeof bindRequest>,
): Promise<ParamRespProto<SignedIn>> {
  const { name } = KINDS[type]
  const began = getNowTime().getTime()
  // The form carries the phone, its code and, abroad, the password, so it goes through hideSecrets
  // before it is logged.
  log(`绑定${name}请求参数：${JSON.stringify(hideSecrets(form))}`)
  try {
    // askForLogin gives up after 15 seconds. An answer that comes later has already been reported
    // as a failure here, even if it still lets the child in.
    const answer = await loading(askForLogin(proto, form as Record<string, unknown>))
    reportBound(type, getNowTime().getTime() - began)
    return answer
  } catch (error) {
    reportFailure(type, getNowTime().getTime() - began, error)
    throw error
  }
}

/**
 * Unlike the failure report, this one also runs abroad. An Apple binding stops after the first
 * step, so its success is only kept for the home.
 */
function reportBound(type: BINDING_TYPE, ms: number) {
  keepForHome(type, ms, '成功', '')
  if (type !== BINDING_TYPE.WECHAT) return
  reportToLog(ms, { state: 1 })
  reportCode('成功')
}

/** Abroad nothing is told. At home an unknown phone or a wrong code is the child's affair, not the service's. */
function reportFailure(type: BINDING_TYPE, ms: number, error: unknown) {
  if (AreaConfig.instance().isAbroad) return
  // Without a reply, as after a timeout, the reason is empty and code is undefined. Number then
  // gives NaN, which never equals NO_REGISTER, so 不成功 is still reported.
  const { code, msg: reason = '' } = replyOf(error) ?? {}
  keepForHome(type, ms, '失败', reason)
  if (type === BINDING_TYPE.WECHAT) reportToLog(ms, { state: 0, error_msg: reason })
  if (Number(code) !== E_ERROR_CODE_ABROAD.NO_REGISTER) reportCode('不成功')
}

function keepForHome(type: BINDING_TYPE, spent_Time: number, Isitsuccessful: string, reason: string) {
  const login_type = `${KINDS[type].name}登录`
  CPlayerInfo.instance().setLoginSensorData({ login_mode: MODE, login_type, spent_Time, Isitsuccessful, reason })
}

/**
 * The duration goes out as text here but stays a number in keepForHome: 2400 ms becomes "2400".
 */
const reportToLog = (ms: number, outcome: { state: number; error_msg?: string }) =>
  ALILOG.STUDENT.主动登录({ login_mode: MODE, login_type: '短信登录', total_times: `${ms}`, ...outcome })

const reportCode = (test_codeacquire: string) =>
  SENSOR.STUDENT.学生端_语音验证码({ button_name: '绑定并登录', page_name: '绑定手机页面', test_codeacquire })
