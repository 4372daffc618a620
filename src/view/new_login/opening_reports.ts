/*
 * Sends the reports that belong to the opening of the login page. reportOpening tells how long the
 * page took, and reportFirstStart uses a note on the disk to let a device through once. None of
 * their results come back to the page.
 */
import { reqMap } from '../../common/request_paths'
import { E_LOCAL_DATA } from '../../common/storage_keys'
import { ALILOG } from '../../core/analytics/alilog'
import { CDataStatistics } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ofDevice } from '../../core/session/of_device'
import { ask } from '../../model/ask'
import { E_PARAM_PASS_TYPE } from '../../terrok/ui/open_request'

/** The login page stands, after so many ms. */
export function reportOpening(passType: E_PARAM_PASS_TYPE | undefined, ms: number) {
  const player = CPlayerInfo.instance()
  // A page that was recovered is no new opening of the app and is left out of this count.
  if (player.getIsStartApp() && passType !== E_PARAM_PASS_TYPE.RECOVER)
    SENSOR.STUDENT.渠道应用下载打开量({ channel_id: player.getChannelID(), page_name: '登录页' })
  SENSOR.STUDENT.登录页首页加载完成埋点({ spent_Time: `${ms}`, Isitsuccessful: '成功' })
  ALILOG.STUDENT['登录页/首页加载完成埋点']({ total_times: `${ms}`, state: 1 })
}

/** Reports the first start on this device; asked once, whatever comes of it. */
export async function reportFirstStart() {
  const key = E_LOCAL_DATA.ACTIVATE_CLIENT
  if (await ofDevice.disk.read(key, true)) return
  // Written before the service is asked, so a failed request is not repeated at the next start.
  ofDevice.disk.write(key, 1)
  const deviceId = CPlayerInfo.instance().getDeviceID()
  // Without an id the service cannot be asked, and the start is reported as a first one.
  if (!deviceId) return report()
  ask.public<{ isFirst?: unknown } | null>(reqMap.checkDeviceStartApp, { deviceId }).then(
    ({ respData }) => respData?.isFirst && report(),
    () => {},
  )
}

function report() {
  const reqObj = { appversion: CPlayerInfo.instance().getNativeVersion() }
  CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ACTIVATE_STUDENT_CLIENT, reqObj })
  SENSOR.STUDENT.激活({})
}
