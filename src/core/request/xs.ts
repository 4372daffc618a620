import { clock } from '../../clock/clock'
import { mMaskDomainList } from '../../common/request_paths'
import { E_ENVIRONMENT_TYPE, servers } from '../../common/servers'
import {
  E_RESP_CODE,
  type ParamReqProto,
  type ParamRespProto,
  type ServerReply,
  toAnswer,
} from '../../terrok/request/envelope'
import { terrok } from '../../terrok/terrok'
import type { Headers } from '../../velth/http_client'
import { SENSOR } from '../analytics/sensor'
import { CPlayerInfo } from '../session/CPlayerInfo'
import { debug, warn } from '../tools/log'
import { formatPath, post, timedOut } from './direct'
import { failure, isAnswer, markArrived, silently } from './failures'
import { commonHeaders } from './headers'

/** Version of the playground's API that this client speaks. */
const API_VERSION = '1.0.2'
/** A request that nobody answers in time is sent so many times. */
const MOST_TRIES = 3

export interface ParkRequest<T> extends ParamReqProto {
  /** Gets an answer that came when nobody waited any longer, if the request is one that is sent once. */
  late?(data: T): void
}

/**
 * Asks the playground's server, always from the page itself. The server has stand-ins: when one doesn't answer, this
 * and all later requests go to the next. A request that costs the child something is never sent twice.
 */
export class ParkClient {
  private environment = E_ENVIRONMENT_TYPE.PRODUCTION
  private current: string | undefined
  private named: readonly string[] | undefined
  /** Requests of which nobody knows whether they have arrived. */
  private readonly unanswered = new Set<string>()

  /** Base address. */
  get mDomain(): string {
    // Pages that open again at a start may ask before anybody else has.
    CPlayerInfo.instance().updatePlatform()
    return this.current ?? servers.environments[this.environment].park[0]
  }

  /** The server and its stand-ins, in order. */
  get mCDNList(): readonly string[] {
    return this.named ?? servers.environments[this.environment].park
  }

  /** Takes the servers of an environment; one that doesn't exist changes nothing. */
  updateDomain(environment: E_ENVIRONMENT_TYPE | undefined) {
    if (environment === undefined || !servers.environments[environment]) return
    this.environment = environment
    this.current = this.getIsRelease() ? this.named?.[0] : undefined
  }

  /** Takes the servers that the service names. Those for tests stay where they are, and only get other stand-ins. */
  updateCDNList(list: readonly string[] | null | undefined) {
    if (!list?.[0]) return warn('多CDN列表为空，执行本地cdn列表')
    this.named = list
    if (this.getIsRelease()) this.current = list[0]
  }

  /** Whether children play here, not testers. */
  getIsRelease(): boolean {
    return this.environment === E_ENVIRONMENT_TYPE.PRODUCTION
  }

  /** Whether a request may be sent again to another address. */
  getReqCDNStatus(path: string): boolean {
    const isSafe = !mMaskDomainList.has(path)
    if (!isSafe) debug(`${path}接口不需要走多CDN列表`)
    return isSafe
  }

  /**
   * Settles with what came of the last try. Fails with the whole answer as the error's data, or without data when
   * nobody answered in time. What is refused after a try that nobody answered counts as arrived: see `hadArrived`.
   */
  async reqProto<T = unknown>({ proto, reqData, late, isQuiet }: ParkRequest<T>): Promise<ParamRespProto<T>> {
    const request = { proto, reqData }
    const path = formatPath(proto)
    const login = this.headers()
    const key = JSON.stringify([login.qolo_ol_home_uid, path, reqData])
    const mayRepeat = this.getReqCDNStatus(path)
    const onLate = ({ code, data }: ServerReply) => {
      if (code === E_RESP_CODE.SUCCESS) late?.(data as T)
    }
    const tried: string[] = []
    const began = clock.now()
    for (;;) {
      const server = this.mDomain
      tried.push(server)
      // Whoever has signed in since the first try didn't ask for this.
      const headers = { ...login, timestamp: clock.now() }
      const sent = { request, url: server + path, headers, emptyBody: '666' } as const
      const reply = await post(sent, mayRepeat ? undefined : onLate)
      const hadArrived = this.hadArrived(key, reply)
      if (reply?.code === E_RESP_CODE.SUCCESS) {
        terrok.getLogger().sdk('收到协议: {0}', proto)
        return toAnswer(proto, reply as ServerReply<T>)
      }
      const next = this.after(server)
      const again = mayRepeat && (reply ? isUnreachable(reply) && !tried.includes(next) : tried.length < MOST_TRIES)
      if (again) this.current = next
      if (!reply) SENSOR.RURIRE.游乐园接口网络超时({ agreement: this.mDomain + path, timestamp: began })
      if (again) continue
      const error = reply ? (isQuiet ? silently(failure) : failure)(sent, reply) : timedOut(request)
      throw hadArrived ? markArrived(error) : error
    }
  }

  /** Notes what came of a try. Tells whether it is the first answer after tries that nobody answered. */
  private hadArrived(key: string, reply: ServerReply | undefined): boolean {
    if (!reply || !isAnswer(reply)) this.unanswered.add(key)
    // Whoever isn't signed in any more hears nothing about its requests.
    else if (reply.code !== E_RESP_CODE.COOKIE_OUTDATA) return this.unanswered.delete(key)
    return false
  }

  private headers(): Headers {
    return {
      ...commonHeaders(),
      VERSION_NUMBER: terrok.getCookieSyn()?.VERSION_NUMBER,
      'api-version': API_VERSION,
    }
  }

  private after(server: string): string {
    const list = this.mCDNList
    return list[(list.indexOf(server) + 1) % list.length]
  }
}

export const xs = new ParkClient()

const isUnreachable = ({ code }: ServerReply) => code === E_RESP_CODE.NO_NETWORK_3
