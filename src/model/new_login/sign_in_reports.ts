/*
 * Reports how sign-ins and registrations went, to two analytics services at once. The tab picks
 * the names from `WAYS`, and the time spent goes out as a number to `SENSOR` but as text to
 * `ALILOG`. Results of the code and password tabs are also left with `CPlayerInfo` for later.
 */
import { E_LOGIN_STATUS } from '../../common/login'
import { ALILOG } from '../../core/analytics/alilog'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { replyOf } from './accounts'

/** How each tab of the login page is called in reports. */
const WAYS = {
  [E_LOGIN_STATUS.SMS]: { name: '短信登录', key: EVENT_KEY.TEXT_LOGIN, failed: '短信登录失败' },
  [E_LOGIN_STATUS.PASSWORD]: { name: '密码登录', key: EVENT_KEY.PASSWORD_LOGIN, failed: '密码登录失败' },
  [E_LOGIN_STATUS.WEIXIN]: { name: '微信登录', key: EVENT_KEY.WECHAT_LOGIN, failed: '微信登录失败' },
} as const

const MODE = '普通方式登录'

/**
 * Only a success is also counted under the tab's own key by `CDataStatistics`.
 */
export function reportSignedIn(tab: E_LOGIN_STATUS, spent_Time: number) {
  const { name: login_type, key } = WAYS[tab]
  CDataStatistics.reqDataStatistics(E_DATA_TYPE.ONE, key)
  SENSOR.STUDENT.完成登录({ login_type })
  keepForHome(tab, { spent_Time, Isitsuccessful: '成功', reason: '' })
  ALILOG.STUDENT.主动登录({ login_mode: MODE, login_type, total_times: `${spent_Time}`, state: 1 })
}

export function reportSignInFailed(tab: E_LOGIN_STATUS, spent_Time: number, error: unknown) {
  const { name: login_type, failed } = WAYS[tab]
  // An error without a server's reply, such as one thrown by the app itself, is reported as code
  // 9999 with an empty reason.
  const { code = 9999, msg: reason = '' } = replyOf(error) ?? {}
  SENSOR.NAGATIVE[failed]({ code, reason })
  keepForHome(tab, { spent_Time, Isitsuccessful: '失败', reason })
  const time = { total_times: `${spent_Time}`, state: 0, error_msg: reason }
  ALILOG.STUDENT.主动登录({ login_mode: MODE, login_type, ...time })
}

/** A phone that signs in for the first time is registered by that; `reason` tells why it failed. */
export function reportRegistered(spent_Time: number, reason?: string) {
  const register_type = '短信注册'
  // Only a missing reason means success: an empty one, as from a failure without a message, still
  // gives state 0.
  const Isitsuccessful = reason === undefined ? '成功' : '失败'
  SENSOR.STUDENT.提交注册请求({ register_type, spent_Time, Isitsuccessful, reason: reason ?? '' })
  const state = reason === undefined ? { state: 1 } : { state: 0, error_msg: reason }
  ALILOG.STUDENT.提交注册请求({ register_type, total_times: `${spent_Time}`, ...state })
}

/** The home page reports it once the child is in. */
function keepForHome(tab: E_LOGIN_STATUS, result: object) {
  // A WeChat sign-in must leave here, or its result would be kept for the home page like those of
  // the other tabs.
  if (tab === E_LOGIN_STATUS.WEIXIN) return
  CPlayerInfo.instance().setLoginSensorData({ login_mode: MODE, login_type: WAYS[tab].name, ...result })
}
