import { catalogue } from './catalogue'
import { tellHostOrLog } from './host'

/** How long the start and the sign-in took, and which screens are slow. */
const STUDENT = {
  engineH5启动完成埋点: 'h5_init_end',
  自动登录: 'login_automatic',
  重要模块帧率: 'fps_module',
  '请求my/info接口完成埋点': 'h5_request_end',
  '登录页/首页加载完成埋点': 'h5_scene_open_end',
  h5页面加载完成开云: 'startup_h5_page_prepared',
  主动登录: 'login_active',
  提交注册请求: 'registration_submit',
} as const

export const createAliLogService = (send: (report: { param: object }) => void) =>
  catalogue({ RURIRE: {}, STUDENT, NAGATIVE: {} }, (event, fields) => send({ param: Object.assign(fields, { event }) }))

/** Tells how the client performs: `ALILOG.STUDENT.主动登录({ total_times: '300', state: 1 })`. */
export const ALILOG = createAliLogService((report) => tellHostOrLog('alilogdata_statistics', report))
