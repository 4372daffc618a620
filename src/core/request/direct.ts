import { clock } from '../../clock/clock'
import { isEmptyObject } from '../../common/convert'
import { E_RESP_CODE, type ParamReqProto, type ServerReply } from '../../terrok/request/envelope'
import type { Headers } from '../../velth/http_client'
import { HttpRequest } from '../../velth/http_request'

/** A child doesn't wait longer for an answer. */
const LONGEST_WAIT = 15_000

/** A request that the page itself sends, past the framework and the host. */
export interface DirectRequest {
  request: ParamReqProto
  url: string
  headers: Headers
  /** Some servers want a body in any case: what they get in place of none. */
  emptyBody: '666' | null
}

/**
 * Sends it; nothing comes back when nobody answers in time, and code 0 when nobody can be reached. An answer after that
 * time is for `late`.
 */
export function post(
  { request, url, headers, emptyBody }: DirectRequest,
  late?: (reply: ServerReply) => void,
): Promise<ServerReply | undefined> {
  const { reqData } = request
  const body = isEmptyObject(reqData) ? emptyBody : reqData
  return new Promise((resolve) => {
    const wait = {}
    let take = resolve as (reply: ServerReply) => void
    clock.once(LONGEST_WAIT, wait, () => {
      take = late ?? take
      resolve(undefined)
    })
    const onReply = (reply: unknown) => {
      clock.clearAll(wait)
      take((reply as ServerReply | null | undefined) ?? { code: E_RESP_CODE.NO_NETWORK_3 })
    }
    HttpRequest.send(url, body, onReply, 'post', 'json', headers)
  })
}

export const timedOut = ({ proto }: ParamReqProto) => new Error(`发送协议超时:${proto}`)

export const formatPath = (path: string) => (path.startsWith('/') ? path : `/${path}`)
