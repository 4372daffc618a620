import { Velth } from '../../velth/velth'

/** Who is signed in. */
export interface CookieParam {
  uid?: string | number
  /** When the user signed in. */
  time?: string | number
  token?: string
  USER_AGENT?: string
  WEBSOCKET?: string | number
  VERSION_NUMBER?: string
  /** Login of the English course. */
  'X-USER-TOKEN'?: string
  /** Login that all services share. */
  qolo_ol_home_auth?: string
  /** Accepted, and not sent. */
  DEVICEID?: string
}

/** Headers that tell the service who asks. */
export type LoginHeaders = Record<string, string | number | undefined>

/** Nobody in particular. */
const nobody: CookieParam = {
  uid: '',
  time: '',
  token: '',
  USER_AGENT: 'USER_AGENT',
  WEBSOCKET: 0,
  VERSION_NUMBER: '2.0.0',
}

export function loginHeaders(param: CookieParam = nobody): LoginHeaders {
  const userToken = param['X-USER-TOKEN']
  return {
    qolo_ol_home_uid: param.uid,
    qolo_ol_home_time: param.time,
    qolo_ol_home_token: param.token,
    USER_AGENT: param.USER_AGENT,
    WEBSOCKET: param.WEBSOCKET,
    VERSION_NUMBER: param.VERSION_NUMBER,
    device_type: Velth.nativeInfo?.device_type,
    ...(userToken && { 'X-USER-TOKEN': userToken }),
    ...(param.qolo_ol_home_auth && { qolo_ol_home_auth: param.qolo_ol_home_auth }),
  }
}
