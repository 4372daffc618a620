import { isEmptyObject } from '../../common/convert'
import { servers } from '../../common/servers'
import { isGateway, isLost } from '../../core/request/failures'
import { HttpUtils } from '../../core/request/HttpUtils'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { pause } from '../../core/tools/at_most'
import { debug } from '../../core/tools/log'
import type { CSDKError } from '../../terrok/base/error'
import type { ParamRespProto, ServerReply } from '../../terrok/request/envelope'
import { ask } from '../ask'
import { firstIn, whileOutside } from './door'
import { handOver, type SignedIn } from './signed_in'

/** Ms for which a form waits for its answer. Whoever filled it can then try again, or another way. */
const PATIENCE = 15_000

/**
 * Asks the service about an account: the only way for codes and passwords out of this client. They leave the device as
 * they were typed, so the connection must be a private one.
 */
export async function askAccounts<T>(proto: string, reqData: Record<string, unknown>): Promise<ParamRespProto<T>> {
  if (!isPrivate(addressOfAccounts())) throw new Error('网络连接不安全，请检查网络')
  return whileOutside(ask.accounts<T>(proto, reqData))
}

/** Asks the service to sign somebody in. An answer that comes when the form is free again still lets its child in. */
export async function askForLogin(proto: string, reqData: Record<string, unknown>): Promise<ParamRespProto<SignedIn>> {
  const asking = firstIn(askAccounts<SignedIn>(proto, reqData).then(orNobody))
  // Whom another was quicker than hears no more of it, not even that.
  const answer = await Promise.race([asking, whileOutside(pause(PATIENCE))])
  if (answer) return answer
  asking.then((late) => late.respData && handOver(late), debug)
  throw new Error('登录没有回答')
}

/** A server in trouble may send an empty list or a text in the place of a user, and no login. */
function orNobody(answer: ParamRespProto<SignedIn>): ParamRespProto<SignedIn> {
  const { respData: user, cookie } = answer
  const isUser = typeof user === 'object' && !isEmptyObject(user)
  return isUser || cookie ? answer : { ...answer, respData: undefined as never }
}

/** What the service said when it refused; nothing if nobody answered. */
export const replyOf = (error: unknown): ServerReply | undefined =>
  (error as Partial<CSDKError> | undefined)?.data as ServerReply | undefined

/** The same for parents to read: what a gateway says, "[502]", is no word for them. */
export function refusalOf(error: unknown): Partial<ServerReply> {
  const reply = replyOf(error) ?? {}
  return isGateway(reply) ? { ...reply, msg: '' } : reply
}

/** Whether the service was never reached: what was typed may be right. */
export function isOffline(error: unknown): boolean {
  const reply = replyOf(error)
  return !reply || [0, 404].includes(Number(reply.code)) || isLost(reply) || isGateway(reply)
}

/** Whether nobody on the way can read along: encrypted, or on this very device. */
export function isPrivate(address: string | undefined, page = globalThis.location?.href): boolean {
  if (!address) return true
  const { protocol, hostname } = new URL(address, page)
  return protocol === 'https:' || /^(localhost|127\.0\.0\.1|\[::1\])$/.test(hostname)
}

/** None if a native host sends the request to an address of its own. */
function addressOfAccounts(): string | undefined {
  if (AreaConfig.instance().isAbroad) return HttpUtils.ins().mDomain
  return CPlayerInfo.instance().getIsH5() ? servers.main : undefined
}
