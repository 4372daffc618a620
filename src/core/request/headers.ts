import { clock } from '../../clock/clock'
import { terrok } from '../../terrok/terrok'
import type { Headers } from '../../velth/http_client'
import { CPlayerInfo } from '../session/CPlayerInfo'
import { formatDate } from '../tools/dates'
import { getIsPc } from '../tools/device'
import { getNowTime } from '../tools/now'

/** Who asks, with what, and when, for requests that the page itself sends. What has no value isn't sent. */
export function commonHeaders(): Headers {
  const { device_type, uuid } = terrok.getStartupInfoSyn()
  return {
    ...loginHeaders(),
    WEBSOCKET: terrok.getCookieSyn()?.WEBSOCKET,
    device_type,
    timestamp: clock.now(),
    datetime: formatDate(getNowTime()),
    device_id: uuid,
    ...(!getIsPc() && { 'user-agent': globalThis.navigator?.userAgent }),
  }
}

/** Headers for what lies behind the gateway. */
export function gatewayHeaders(): Headers {
  return {
    ...commonHeaders(),
    VERSION_NUMBER: terrok.getStartupInfoSyn().version,
    qolo_ol_home_auth: CPlayerInfo.instance().getRequestAuthorization(),
    'x-auth-type': 'user',
  }
}

/** The framework's login, or the session's while the framework has none. */
function loginHeaders() {
  const pushed = terrok.getCookieSyn()
  const login = pushed?.qolo_ol_home_uid ? pushed : CPlayerInfo.instance().getPlayerCookie()
  const { qolo_ol_home_uid, qolo_ol_home_time, qolo_ol_home_token } = login ?? {}
  return { qolo_ol_home_uid, qolo_ol_home_time, qolo_ol_home_token }
}
