import { ALILOG } from '../core/analytics/alilog'
import { SENSOR } from '../core/analytics/sensor'

const DONE = '成功'
const FAILED = '失败'

/** How long signing in with the stored login took; with a reason, it failed. */
export function reportSignIn(ms: number, reason?: string) {
  const failed = reason !== undefined
  const Isitsuccessful = failed ? FAILED : DONE
  const spent = { spent_Time: `${ms}`, Isitsuccessful }
  const total = { total_times: `${ms}`, state: failed ? 0 : 1 }
  SENSOR.STUDENT.请求myinfo接口完成埋点({ ...spent, ...(failed && { reason }) })
  SENSOR.NAGATIVE.自动登录({ spent_Time: ms, Isitsuccessful, reason: reason ?? '' })
  ALILOG.STUDENT.自动登录({ ...total, ...(failed && { error_msg: reason }) })
  ALILOG.STUDENT['请求my/info接口完成埋点']({ ...total, ...(failed && { error_msg: reason }) })
}

/** How long a fresh start took. */
export function reportStart(ms: number) {
  SENSOR.STUDENT.engineH5启动完成埋点({ spent_Time: `${ms}`, Isitsuccessful: DONE })
  ALILOG.STUDENT.engineH5启动完成埋点({ total_times: `${ms}`, state: 1 })
  ALILOG.STUDENT.h5页面加载完成开云({ total_times: `${ms}`, state: 1 })
}

/** How long it took until the pages of last time stood again. */
export function reportRestore(ms: number) {
  SENSOR.STUDENT.H5状态还原({ spent_Time: ms, Isitsuccessful: DONE, reason: '' })
}
