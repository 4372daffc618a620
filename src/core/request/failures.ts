import { CSDKError, E_SDK_ERROR_TYPE } from '../../terrok/base/error'
import { message } from '../../terrok/message/names'
import { E_RESP_CODE, type ServerReply } from '../../terrok/request/envelope'
import { terrok } from '../../terrok/terrok'
import { warn } from '../tools/log'
import type { DirectRequest } from './direct'
import { gatewayHeaders } from './headers'

/** Makes the error of an answer that isn't a success, and tells whoever else must know. */
export type Failure = (sent: DirectRequest, reply: ServerReply) => CSDKError

export const NO_NETWORK_TEXT = '你的网络可能有问题, 请检查网络是否正确连接'
/** Code 0 is none of them: a server that can't be reached is its page's business, which has a tip of its own. */
const NO_NETWORK_CODES = [E_RESP_CODE.NO_NETWORK, E_RESP_CODE.NO_NETWORK_2]

/** The framework's own code for a host that brought no answer; a server's has words. */
const HOST_SILENT = 404

/** An expired login signs the user out; a lost network is told to the child; all else is its caller's. */
export const failure: Failure = (sent, reply) => {
  if (reply.code !== E_RESP_CODE.COOKIE_OUTDATA) return otherFailure(sent, reply)
  signOut(sent)
  return tips('Cookie过期', reply)
}

/** For whoever polls in the background: as `failure`, but an expired login signs no child out. */
export const quietFailure: Failure = (sent, reply) =>
  reply.code === E_RESP_CODE.COOKIE_OUTDATA ? tips('Cookie过期', reply) : otherFailure(sent, reply)

/** For whatever is sent in the background: nobody is told but of an expired login, which is one for all requests. */
export const silently =
  (failure: Failure): Failure =>
  (sent, reply) =>
    reply.code === E_RESP_CODE.COOKIE_OUTDATA ? failure(sent, reply) : tips(textOf(reply, sent.url), reply)

/** The gateway's own words for the same. */
export const gatewayFailure: Failure = (sent, reply) => {
  const { code, msg = '' } = reply
  let text = msg
  if (code === E_RESP_CODE.COOKIE_OUTDATA) {
    text += 'Cookie过期'
    signOut(sent)
  } else if (code === UNAUTHORIZED) text += '未授权！'
  else {
    if (isLost(reply)) {
      text = NO_NETWORK_CODES.includes(code) ? '网络异常，请检查网络！' : '网络异常，请检查网络 500'
      tellChild(sent, reply, text)
    }
    const asked = JSON.stringify(sent.request)
    warn(`h5/http_utils 网络错误 返回code:${code} 错误信息:${text}, 请求参数${asked}`)
  }
  return tips(`服务器返回错误, code: ${code}, msg:${text}, url:${sent.url}`, reply)
}

let isBesides = false

/** For listeners of `EVENT_NETWORK_ERROR`: it was the playground, the mall or the messages; the lessons need none. */
export const isBesidesLessons = () => isBesides

/** The gateway knows the user, who may not do this. */
const UNAUTHORIZED = 666

function otherFailure(sent: DirectRequest, reply: ServerReply): CSDKError {
  if (isLost(reply)) {
    reply.msg = NO_NETWORK_TEXT
    tellChild(sent, reply, NO_NETWORK_TEXT)
  }
  isBesides = true
  try {
    terrok.sendMessageSyn({ messageName: message.EVENT_NETWORK_ERROR, data: reply.msg })
  } finally {
    isBesides = false
  }
  return tips(textOf(reply, sent.url), reply)
}

const textOf = ({ code, msg = '' }: ServerReply, url: string) =>
  `服务器返回错误数据, 错误代码: ${code}, 消息:${msg}, url:${url}`

export function isLost({ code, msg }: ServerReply): boolean {
  return NO_NETWORK_CODES.includes(code) || !!msg?.includes('[500]') || (code === HOST_SILENT && !msg)
}

/** A status in place of an answer: a gateway gave up, but the server behind it may have done what it was asked. */
export const isGateway = ({ msg }: Partial<ServerReply>): boolean => /^\[5\d\d\]/.test(msg ?? '')

/** Whether the server itself has answered; otherwise nobody knows whether a request has arrived. */
export function isAnswer({ code, msg }: Partial<ServerReply>): boolean {
  return !!code && code !== E_RESP_CODE.SERVER_NO_RESP && !isLost({ code, msg }) && !isGateway({ msg })
}

/** Refusals of what had arrived before. */
const late = new WeakSet<object>()

/** The request was refused after a try that nobody had answered. */
export function markArrived(error: Error): Error {
  late.add(error)
  return error
}

/**
 * Whether the server refused a request after an earlier try that nobody had answered. If it is something that the
 * server does once, such as a reward, then that try had arrived, and its answer got lost.
 */
export const hadArrived = (error: unknown): boolean => late.has(Object(error))

function tellChild({ request }: DirectRequest, { code }: ServerReply, errMsg: string) {
  terrok.getEngine()?.onNetworkTimeOut({ ...request, errCode: code, errMsg })
}

/** Unless somebody else has signed in since the request was sent, or the host has renewed the authorization. */
function signOut({ request, headers }: DirectRequest) {
  const { qolo_ol_home_token: token, qolo_ol_home_auth: auth } = gatewayHeaders()
  if (headers.qolo_ol_home_token !== token) return
  if (headers.qolo_ol_home_auth && headers.qolo_ol_home_auth !== auth) return
  terrok.sendMessageSyn({ messageName: message.EVENT_COOKIE_OUTDATA, data: request })
}

const tips = (text: string, reply: ServerReply) => new CSDKError(text, E_SDK_ERROR_TYPE.TIPS, reply)
