import { clock } from '../../clock/clock'
import { CSDKError } from '../base/error'
import { getLogger } from '../log/logger'
import type { ParamReqProto, ParamRespProto } from './envelope'
import { toHash } from './hash'

interface CCacheData {
  /** The answer as JSON, so that every caller gets a copy of its own. */
  respProto: string
  /** On the server's clock, in ms. */
  timeOut: number
  respHash: number
}

interface SavedCache {
  timeDistance: number
  timeOutDistance: number
  protoMap: { key: string; value: CCacheData }[]
}

type Question = Pick<ParamReqProto, 'proto' | 'reqData'>

/** Keeps the last answer to each request for a while, and tells whether a new one changed anything. */
export class CProtoCacheManager {
  private readonly answers = new Map<string, CCacheData>()
  /** Local time less the server's, in ms; known from the first answer on. */
  private timeDistance: number | undefined
  private timeOutDistance = 10 * 60_000
  private checksTimeOut = true

  /** What an answer is kept under: path and data count, headers and domain don't. */
  getKey({ proto, reqData }: Question): string {
    return proto + (reqData && Object.keys(reqData).length ? toHash(reqData) : 0)
  }

  /** The kept answer, unless it has expired. */
  getProto(request: Question): ParamRespProto | undefined {
    const key = this.getKey(request)
    const kept = this.answers.get(key)
    if (!kept) return undefined
    if (this.checksTimeOut && this.getServerNowTime() >= kept.timeOut) {
      this.answers.delete(key)
      return undefined
    }
    const setTimeOut = (moment: number) => {
      kept.timeOut = toMs(moment)
    }
    return { ...(JSON.parse(kept.respProto) as ParamRespProto), setTimeOut }
  }

  /** Keeps an answer and tells whether its data is new. Known data doesn't make the kept answer live longer. */
  setProto(request: Question, answer: ParamRespProto): boolean {
    const serverTime = toMs(answer.time)
    if (!serverTime) {
      getLogger().error('协议没有返回time属性:{0}', request)
      return false
    }
    this.timeDistance ??= clock.now() - serverTime
    const key = this.getKey(request)
    const respHash = toHash(answer.respData)
    if (this.answers.get(key)?.respHash === respHash) return false
    const respProto = JSON.stringify({ ...answer, isCache: true })
    this.answers.set(key, { respProto, timeOut: serverTime + this.timeOutDistance, respHash })
    return true
  }

  deleteProto(request: Question) {
    this.answers.delete(this.getKey(request))
  }

  clearProto() {
    this.answers.clear()
  }

  /** How long answers live that are kept from now on, in ms. */
  setTimeOutDistance(ms: number) {
    this.timeOutDistance = ms
  }

  /** Off: nothing expires. */
  setCheckTimeOut(checks: boolean) {
    this.checksTimeOut = checks
  }

  /** The server's clock, in ms. */
  getServerNowTime(): number {
    return clock.now() - (this.timeDistance ?? 0)
  }

  /** All answers as text; empty if there are none. */
  async serialize(): Promise<string> {
    if (!this.answers.size) return ''
    const saved: SavedCache = {
      timeDistance: this.timeDistance ?? 0,
      timeOutDistance: this.timeOutDistance,
      protoMap: [...this.answers].map(([key, value]) => ({ key, value })),
    }
    return JSON.stringify(saved)
  }

  /** Takes saved answers back in. */
  async deserialze(text: string): Promise<boolean> {
    if (!text) throw new CSDKError('ProtoCacheManager不能序列化空字符串')
    const { timeDistance, timeOutDistance, protoMap } = JSON.parse(text) as Partial<SavedCache>
    if (timeDistance == null || timeOutDistance == null || protoMap == null) {
      throw new CSDKError('ProtoCacheManager序列化数据格式错误')
    }
    this.timeDistance = timeDistance
    this.timeOutDistance = timeOutDistance
    for (const { key, value } of protoMap) this.answers.set(key, value)
    return true
  }
}

/** Some services tell the time in whole seconds. 0 if there is none. */
function toMs(time: number | string | undefined): number {
  const value = Number.parseInt(`${time}`, 10) || 0
  return value < 1e11 ? value * 1000 : value
}
