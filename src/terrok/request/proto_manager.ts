import { Velth } from '../../velth/velth'
import type { IDispose } from '../base/dispose'
import { CSDKError, E_SDK_ERROR_TYPE } from '../base/error'
import { getStartupInfoSyn } from '../config/startup_info'
import { dropFromRam, LONGEST_START, loadJsonDataFromRam, saveJsonDataToRam, unwrapStored } from '../config/storage'
import type { IHostEngine } from '../engine'
import { getLogger } from '../log/logger'
import type { CMessageManager } from '../message/message_manager'
import { message } from '../message/names'
import { E_RESP_CODE, type ParamReqProto, type ParamRespProto, type ServerReply, toAnswer } from './envelope'
import { type CookieParam, type LoginHeaders, loginHeaders } from './login_headers'
import { CProtoCacheManager } from './response_cache'

const HEADERS_KEY = 'proto_headers'
const CACHE_KEY = 'proto_state'
/** Nobody answered. */
const NO_REPLY = 404
const NO_NETWORK_TEXT = '你的网络可能有问题, 请检查网络是否正确连接'

/** Sends the client's requests with the user's login, and answers from what it kept where it can. */
export class CProtoManager implements IDispose {
  private disposed = false
  private headers: LoginHeaders | undefined
  private cache: CProtoCacheManager | undefined

  constructor(
    private readonly engine: IHostEngine,
    private readonly messages: CMessageManager,
  ) {}

  /** Asks the service. Fails with the whole answer as the error's data, so that callers can tell codes apart. */
  async reqData<T = unknown>(request: ParamReqProto): Promise<ParamRespProto<T>> {
    this.mustBeLive()
    const { cache, headers } = this
    const kept = cache?.getProto(request)
    if (kept && !request.isForceRequest) {
      getLogger().debug('从缓存获取协议: {0}', request.proto)
      return kept as ParamRespProto<T>
    }
    const reply = await this.send(request)
    this.mustBeLive()
    // Somebody else may have signed in meanwhile: the answer isn't theirs.
    const isSameLogin = isSameUser(headers, this.headers)
    if (reply.code === E_RESP_CODE.COOKIE_OUTDATA)
      throw this.outdated(request, reply, isSameLogin && !isRenewed(headers, this.headers))
    if (reply.code !== E_RESP_CODE.SUCCESS)
      throw cache || request.isQuiet ? failure(reply) : this.networkFailure(request, reply)
    getLogger().debug('收到协议: {0}', request.proto)
    const answer = toAnswer(request.proto, reply)
    return (cache && isSameLogin ? keep(cache, request, answer) : answer) as ParamRespProto<T>
  }

  /** Signs a user in: from now on requests carry this login. Answers for the one before are forgotten. */
  setCookieSyn(param?: CookieParam) {
    this.forgetLogin()
    this.headers = loginHeaders(param)
  }

  /** The headers of the login, with `uid`, `time` and `token` beside them; nothing if nobody is signed in. */
  getCookieSyn(): LoginHeaders | undefined {
    const { headers } = this
    if (!headers) return undefined
    const { qolo_ol_home_uid: uid, qolo_ol_home_time: time, qolo_ol_home_token: token } = headers
    return { uid, time, token, ...headers }
  }

  /** Signs the user out, also from what the host keeps for the next start. */
  clearCookieSyn() {
    this.forgetLogin()
    dropFromRam(HEADERS_KEY)
    dropFromRam(CACHE_KEY)
  }

  /** Keeps answers from now on, each for `lifetime` ms or else for ten minutes. */
  activeCache(lifetime?: number) {
    this.cache = new CProtoCacheManager()
    if (lifetime) this.cache.setTimeOutDistance(lifetime)
  }

  clearCache() {
    this.cache?.clearProto()
  }

  /** Has the host keep the login, and gives the kept answers as text. */
  async serialize(): Promise<string> {
    if (this.headers) {
      const saved = saveJsonDataToRam({ key: HEADERS_KEY, value: JSON.stringify(this.headers) })
      saved.then(
        () => getLogger().info('保存proto_headers成功'),
        () => {},
      )
    } else dropFromRam(HEADERS_KEY)
    if (!this.cache) throw new Error('CProtoManager没有开启cache')
    return this.cache.serialize()
  }

  /** Takes back the answers that were kept. */
  async deserialze(text: string): Promise<boolean> {
    if (!this.cache) throw new Error('CProtoManager没有开启cache')
    return this.cache.deserialze(text)
  }

  /** Takes back the login that the host kept. */
  async restoreLogin() {
    const { value } = await loadJsonDataFromRam({ key: HEADERS_KEY }, LONGEST_START)
    const kept = JSON.parse(unwrapStored(HEADERS_KEY, value) as string) as LoginHeaders
    // The host may have renewed it while the client was away: with the old one the server would sign the child out.
    const { authorization } = getStartupInfoSyn()
    this.headers = authorization ? { ...kept, qolo_ol_home_auth: authorization } : kept
    getLogger().info('cookie还原成功')
  }

  /** What is kept for the next start stays. */
  dispose() {
    if (this.disposed) return
    this.disposed = true
    this.forgetLogin()
  }

  private mustBeLive() {
    if (this.disposed) throw new CSDKError('CProtoManager 已经释放, 请求数据失败')
  }

  private send({ proto, reqData, headers, domain }: ParamReqProto): Promise<ServerReply> {
    getLogger().debug('发送协议: {0}', proto)
    const all = headers ? { ...headers, ...this.headers } : this.headers
    return new Promise((resolve) => {
      const onReply = (reply: unknown) => resolve((reply as ServerReply | undefined) ?? { code: NO_REPLY })
      Velth.requestDataByPath(proto, reqData, onReply, all, domain)
    })
  }

  private outdated(request: ParamReqProto, reply: ServerReply, isCurrent: boolean) {
    if (isCurrent) this.messages.send(message.EVENT_COOKIE_OUTDATA, request)
    return new CSDKError('Cookie过期', E_SDK_ERROR_TYPE.TIPS, reply)
  }

  /** While no answers are kept, the pages have nothing to show: the child is told, and the pages too. */
  private networkFailure(request: ParamReqProto, reply: ServerReply) {
    if (isNetworkCode(reply.code) || reply.msg?.includes('[500]')) {
      reply.msg = NO_NETWORK_TEXT
      this.engine.onNetworkTimeOut({ ...request, errCode: reply.code, errMsg: reply.msg })
    }
    this.messages.send(message.EVENT_NETWORK_ERROR, reply.msg)
    return serverError(reply)
  }

  private forgetLogin() {
    this.headers = undefined
    this.cache?.clearProto()
  }
}

/** The same login may be set again while a request is out. */
const isSameUser = (before: LoginHeaders | undefined, now: LoginHeaders | undefined) =>
  (['qolo_ol_home_uid', 'qolo_ol_home_token'] as const).every((name) => `${before?.[name]}` === `${now?.[name]}`)

/** The host may renew a login of the same user while a request with the old one is out. */
const isRenewed = (before: LoginHeaders | undefined, now: LoginHeaders | undefined) =>
  (['qolo_ol_home_auth', 'X-USER-TOKEN'] as const).some((name) => before?.[name] && before[name] !== now?.[name])

/** Keeps an answer and gives it as it is kept, marked if its data was known. */
function keep(cache: CProtoCacheManager, request: ParamReqProto, answer: ParamRespProto): ParamRespProto {
  getLogger().debug('添加到缓存: {0}', request.proto)
  const isNew = cache.setProto(request, answer)
  // An answer without a time isn't kept; what is kept for its request is then an older one.
  const kept = answer.time ? cache.getProto(request) : undefined
  return kept ? { ...kept, time: answer.time, isCache: !isNew } : answer
}

function failure(reply: ServerReply): CSDKError {
  if (isNetworkCode(reply.code)) {
    reply.msg ||= '未知错误'
    return new CSDKError(reply.msg, E_SDK_ERROR_TYPE.TIPS, reply)
  }
  if (reply.code === E_RESP_CODE.CHECK_NUM_ERROR) return new CSDKError('验证码错误', E_SDK_ERROR_TYPE.TIPS, reply)
  return serverError(reply)
}

function serverError(reply: ServerReply) {
  const text = `服务器返回错误数据, 错误代码: ${reply.code}, 消息:${reply.msg ?? ''}`
  return new CSDKError(text, E_SDK_ERROR_TYPE.TIPS, reply)
}

const isNetworkCode = (code: number) => code === E_RESP_CODE.NO_NETWORK || code === E_RESP_CODE.NO_NETWORK_2
