import { clock } from '../clock/clock'
import { Velth } from '../velth/velth'
import { CDisposableSet, type IDispose } from './base/dispose'
import { CSDKError, E_SDK_ERROR_TYPE } from './base/error'
import { getEngine, setEngine } from './config/current_engine'
import { E_ERROR_CODE } from './config/error_code'
import { createObject, mixinSyn, once } from './config/helpers'
import { E_ENGINE_VERSION_MAJOR, E_OS, marvoly } from './config/marvoly'
import { addPreDefineUI, getPreDefine, removePreDefineUI } from './config/predefined_pages'
import { requestMap } from './config/request_map'
import { getDevicePerformanceSyn, getStartupInfoSyn } from './config/startup_info'
import * as storage from './config/storage'
import type { IHostEngine, VideoRequest } from './engine'
import { followHost, type Running } from './host/lifecycle'
import { forgetPages, saveStates } from './host/saved_state'
import { formatString } from './log/format'
import { getLogger, startLogger } from './log/logger'
import { CMessageManager } from './message/message_manager'
import { message } from './message/names'
import type { ParamReqProto, ParamRespProto } from './request/envelope'
import { toHash } from './request/hash'
import type { CookieParam } from './request/login_headers'
import { CProtoManager } from './request/proto_manager'
import type { E_RESOLUTION_TYPE, ParamReqCloseUI, ParamReqOpenUI } from './ui/open_request'
import { RepeatGuard, TAPPED_TWICE } from './ui/repeat_guard'
import { CUIManager, OPENED_BY_HOST } from './ui/ui_manager'

export interface InitParam {
  engine: IHostEngine
  /** Layout variant of the device. */
  resolution: E_RESOLUTION_TYPE
  /** Reports the textures that each closed page leaves behind. */
  isCheckTextureLeak?: boolean
  engineMajorVersion?: E_ENGINE_VERSION_MAJOR
  /** Signs in with what the device keeps, for pages of last time whose login the host has lost. */
  signIn?(): Promise<void>
}

export interface MessageParam {
  messageName: string
  data?: unknown
  subjectType?: number
}

/** Sends a text message; it gets the gateway's key only when its caller says so. */
const SMS_PATH = 'api_index.php/index/sms/sends'

/** The one object through which the client uses its framework. */
class Terrok {
  readonly message = message
  readonly requestMap = requestMap
  readonly saveJsonDataToRam = storage.saveJsonDataToRam
  readonly saveJsonDataToHardDisk = storage.saveJsonDataToHardDisk
  readonly loadJsonDataFromRam = storage.loadJsonDataFromRam
  readonly loadJsonDataFromHardDisk = storage.loadJsonDataFromHardDisk
  readonly clearJsonDataToRam = storage.clearJsonDataToRam
  readonly clearJsonDataToHardDisk = storage.clearJsonDataToHardDisk
  readonly getStartupInfoSyn = getStartupInfoSyn
  readonly getDevicePerformanceSyn = getDevicePerformanceSyn
  readonly addPreDefineUI = addPreDefineUI
  readonly removePreDefineUI = removePreDefineUI
  readonly getPreDefine = getPreDefine
  readonly getEngine = getEngine
  readonly getLogger = getLogger
  readonly formatString = formatString
  readonly toHash = toHash
  readonly once = once
  readonly mixinSyn = mixinSyn
  readonly createObject = createObject

  private started = false
  private release = new CDisposableSet()
  private running: Running | undefined
  private readonly guard = new RepeatGuard()

  /** Starts the framework, once the bridge has started. `recover` tells whether the pages of last time stand again. */
  async init(param: InitParam): Promise<{ recover: boolean }> {
    if (this.started) {
      getLogger().sdk('terrok 库已经初始化, 无需重复初始化')
      return { recover: true }
    }
    this.started = true
    const running = this.start(param)
    try {
      running.ui.init()
      const recover = await followHost(running, {
        openUI: (request) => this.openUI(request),
        reopenUI: (request) => this.open(request),
        destroy: () => this.destroy(),
        signIn: async () => param.signIn?.(),
      })
      getLogger().sdk('terrok 库初始化成功')
      return { recover }
    } catch (error) {
      const { name, message: msg } = error as Error
      getLogger().error('terrok 库初始化失败:{0} - {1}', name, msg)
      const failed = { code: E_ERROR_CODE.TERROK_INIT_FAILED, msg, action: '初始化Terrok SDK失败', param: {} }
      running.messages.send(message.H52NT_FAILED, failed)
      throw error
    }
  }

  /** Ends the framework so that the next start brings its pages back. */
  async leave() {
    const { ui, requests } = this.live
    await saveStates(ui, requests)
    await this.destroy()
  }

  /** Closes everything and releases it; `init` can start afresh. */
  async destroy() {
    if (!this.started) return
    if (marvoly.ENGINE_VERSION_MAJOR === E_ENGINE_VERSION_MAJOR.V1 && marvoly.ENV_OS === E_OS.IOS) {
      getLogger().sdk('iOS上的V1引擎不释放资源')
      return
    }
    getLogger().sdk('释放SDK占用资源')
    this.started = false
    const { engine } = this.live
    try {
      this.release.dispose({ shutdownUI: true })
    } finally {
      engine.dispose()
    }
    await new Promise<void>((resolve) => clock.once(10, engine, () => resolve()))
    engine.clearResUnused(true)
  }

  /** Opens a page. If that fails nothing of it stays, and the next tap can try again. */
  async openUI(request: ParamReqOpenUI): Promise<void> {
    const { engine } = this.live
    engine.screenTouchable(false, request.page)
    try {
      if (!this.guard.accept(request)) throw new CSDKError(TAPPED_TWICE)
      await this.open(request).catch((error) => {
        // A page of the host did open: a second tap would open it twice.
        if (error?.message !== OPENED_BY_HOST) this.guard.release(request)
        throw error
      })
    } finally {
      engine.screenTouchable(true, request.page)
    }
  }

  /** Has a page's code and files come before the page is opened. Whoever asks gives them back when it stands. */
  fetchUI(request: ParamReqOpenUI) {
    return this.live.ui.fetchUI(request)
  }

  /** Closes a page, or all of a layer. */
  closeUI(request: ParamReqCloseUI): Promise<ParamReqCloseUI> {
    return this.live.ui.closeUI(request)
  }

  /** Closes all pages but those of the static layers. */
  closeAllUI(): Promise<void> {
    return this.live.ui.closeAllUI()
  }

  /** Puts one page in the place of another, behind clouds. */
  async switchUI(close: ParamReqCloseUI, open: ParamReqOpenUI): Promise<void> {
    const { ui } = this.live
    const request = { ...open, playTrans: false }
    await new Promise<void>((resolve) => ui.showTransAnima(request, resolve))
    try {
      await ui.closeUI(close).catch((error) => getLogger().warn(error))
      await this.openUI(request)
    } finally {
      ui.hideTransAnima(request)
    }
  }

  /** Asks the service. Fails with the service's answer as the error's data. */
  reqProto<T = unknown>(request: ParamReqProto): Promise<ParamRespProto<T>> {
    const { proto, reqData } = request
    const { requests } = this.live
    if (proto === SMS_PATH && reqData?.isArkKey !== true) return requests.reqData(request)
    return requests.reqData({ ...request, reqData: { ...reqData, arkKey: requestMap[proto] } })
  }

  /** Keeps the service's answers from now on, each for `lifetime` ms or else for ten minutes. */
  activeProtoCache(lifetime?: number) {
    this.live.requests.activeCache(lifetime)
  }

  /** Signs a user in: requests carry this login from now on. */
  setCookieSyn(param?: CookieParam) {
    this.live.requests.setCookieSyn(param)
  }

  getCookieSyn() {
    return this.running?.requests.getCookieSyn()
  }

  /** Signs the user out. The next one doesn't get this one's pages back either, nor those that are just coming back. */
  clearCookieSyn() {
    const { requests, ui } = this.live
    requests.clearCookieSyn()
    ui.isRestoring = false
    forgetPages()
  }

  /** Address of the service, for requests that no host relays. */
  setDomainSyn({ url }: { url: string }) {
    Velth.domain = url
  }

  playVideoSyn(param: VideoRequest) {
    this.live.engine.playVideo(param)
  }

  /** To the host, and to every page that listens. */
  sendMessageSyn({ messageName, data, subjectType }: MessageParam) {
    this.live.messages.send(messageName, data, subjectType)
  }

  /** Has a picture loaded. Whoever shows it disposes the result afterwards. */
  loadImage(path: string): Promise<IDispose> {
    return path ? this.live.ui.resources.loadImage(path) : Promise.reject(new Error('no path'))
  }

  /** Lists the pictures in use, of one atlas or of all. */
  logAtlasUseImages(atlas?: string) {
    this.live.ui.resources.atlases.logAtlasUseImages(atlas)
  }

  /** Lists the single pictures in use. */
  logUseImages() {
    this.live.ui.resources.images.logUseImages()
  }

  /** Which pages are open, and which one is in front. */
  get stack(): Pick<CUIManager, 'pages' | 'isRestoring' | 'getPage' | 'getTopPage' | 'getTopPageLevel'> {
    return this.live.ui
  }

  /** All of it, for inspection only. */
  debugGetUIManager(): CUIManager {
    return this.live.ui
  }

  private start({ engine, resolution, isCheckTextureLeak, engineMajorVersion }: InitParam): Running {
    marvoly.ENGINE_VERSION_MAJOR = engineMajorVersion ?? E_ENGINE_VERSION_MAJOR.V2
    if (isCheckTextureLeak) {
      marvoly.IS_CHECK_PAGE_TEXUTRE_LEAK = true
      console.info('开启纹理泄漏查找机制')
    }
    setEngine(engine)
    startLogger()
    const messages = new CMessageManager()
    const ui = new CUIManager(resolution, messages, engine)
    const requests = new CProtoManager(engine, messages)
    this.release = new CDisposableSet()
    for (const manager of [requests, ui, messages]) this.release.add(manager)
    this.running = { engine, ui, requests, messages }
    return this.running
  }

  private async open(request: ParamReqOpenUI) {
    const { ui } = this.live
    await ui.reqOpenUI(request)
    await ui.openUI(request)
  }

  private get live(): Running {
    if (!this.running) throw new CSDKError('terrok 库没有初始化', E_SDK_ERROR_TYPE.THROW)
    return this.running
  }
}

export const terrok = new Terrok()
