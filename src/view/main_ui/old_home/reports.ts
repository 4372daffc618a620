import { ALILOG } from '../../../core/analytics/alilog'
import { SENSOR } from '../../../core/analytics/sensor'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { E_PARAM_PASS_TYPE } from '../../../terrok/ui/open_request'

/** The old home opens. */
export function reportOpening(passType: E_PARAM_PASS_TYPE | undefined) {
  const session = CPlayerInfo.instance()
  SENSOR.NIBOSMALL['青栗商城（学生端）_首页']({ page_name: '学生端首页' })
  if (session.getIsStartApp() && passType !== E_PARAM_PASS_TYPE.RECOVER)
    SENSOR.STUDENT.渠道应用下载打开量({ channel_id: session.getChannelID(), page_name: '首页' })
}

/** How many ms it took to learn who the child is; with a reason, nobody could tell. */
export function reportUser(ms: string, reason?: string) {
  const hasFailed = reason !== undefined
  const Isitsuccessful = hasFailed ? '失败' : '成功'
  SENSOR.STUDENT.请求myinfo接口完成埋点({ spent_Time: ms, Isitsuccessful, ...(hasFailed && { reason }) })
  const state = hasFailed ? 0 : 1
  ALILOG.STUDENT['请求my/info接口完成埋点']({ total_times: ms, state, ...(hasFailed && { error_msg: reason }) })
}
