import { catalogue } from './catalogue'
import { ENGLISH, HOME, NIBOSMALL } from './events/home'
import { RURIRE } from './events/playground'
import { STUDENT } from './events/student'
import { tellHostOrLog } from './host'

/** What went wrong at a sign-in, and how the client performs. */
const NAGATIVE = {
  短信登录失败: 'message_login_failed',
  密码登录失败: 'password_login_failed',
  // The collector has no id for it, so that reporting it does nothing.
  微信登录失败: '',
  注册失败: 'registration_failed',
  自动登录: 'login_Automatic',
  重要模块帧率: 'FPS_module',
} as const

/** Of these the collector takes all fields as one text. */
const FAILURES: readonly string[] = [NAGATIVE.短信登录失败, NAGATIVE.密码登录失败, NAGATIVE.注册失败]

/** A report on its way to the collector. */
export interface SensorReport {
  eventKey: string
  param: object
}

export const createSensorService = (send: (report: SensorReport) => void) =>
  catalogue({ RURIRE, STUDENT, NIBOSMALL, HOME, NAGATIVE, ENGLISH }, (eventKey, fields) =>
    send({ eventKey, param: FAILURES.includes(eventKey) ? { reason: JSON.stringify(fields) } : fields }),
  )

/** Tells what children do and see: `SENSOR.STUDENT.完成登录({ login_type: '短信登录' })`. */
export const SENSOR = createSensorService((report) => tellHostOrLog('sensorsdata_statistics', report))

/** An event that a screen passes on for another to report. */
export type StudentEvent = keyof typeof SENSOR.STUDENT
