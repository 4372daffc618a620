import { clock } from '../clock/clock'
import { brief } from './brief'
import type { HandshakeConfig, NativeInfo, Reply } from './envelope'
import type { HostHandler } from './event_bus'
import type { Headers } from './http_client'
import { HttpRequest } from './http_request'
import { NativeAPI, nativeCallJS, nativeCallJSB64 } from './native_api'
import { eventBus, type Transport } from './transport'

/** "disk" outlives the host app, "app" only the web view. */
export type StoreArea = 'disk' | 'app'

/** The host's answer to a call of its store; 0 is done, 300 means that the key holds nothing. */
export interface LocalDataReply {
  returnCode?: number
  key?: string
  value?: unknown
}

/** The host's answer to a page that the client wants to open. */
export interface ParamRespOpenView {
  /** 0, or none, when the page can be opened. */
  returnCode?: number
  /** "H5" when the client shows the page itself. */
  type?: string
  [field: string]: unknown
}

/** The one way from the client to its host. */
export class Velth {
  /** Raises every message of the host as "native_msg_<action>". */
  static readonly eventBus = eventBus
  /** What the host learns about the client at the start. */
  static readonly config: HandshakeConfig = { common_version: '0.1.0', sdk_version: 'none', proj_version: 'none' }
  /** The way to the host that was chosen at the start. */
  static nativeInstance: Transport | undefined

  /** Starts the bridge; resolves when the host has answered. Once a run, before all else. */
  static async init(param: Partial<HandshakeConfig> = {}) {
    console.debug('Velth 初始化')
    Object.assign(Velth.config, param)
    const info = await new Promise<NativeInfo>((resolve) => {
      Velth.nativeInstance = NativeAPI.init(Velth.config, resolve)
    })
    console.debug(`Velth: ${brief(info)}`)
  }

  /** The host's start-up record; absent until `init` has ended. */
  static get nativeInfo(): NativeInfo | undefined {
    return Velth.nativeInstance?.nativeInfo
  }

  /** Sends a message; `onResult` gets the data of the host's answer. */
  static callNative<T = unknown>(action: string, data?: object, onResult?: Reply<T>, subjectType?: number) {
    Velth.nativeInstance?.callNative(action, data, subjectType, onResult as Reply | undefined)
  }

  /** Listens to a message of the host; `args` come before the message. */
  static onNativeMsg<A extends unknown[] = []>(action: string, handler: HostHandler<A>, args?: A) {
    eventBus.on(`native_msg_${action}`, handler, args)
  }

  /** Ends what `onNativeMsg` began. */
  static offNativeMsg<A extends unknown[] = []>(action: string, handler: HostHandler<A>) {
    eventBus.off(`native_msg_${action}`, handler)
  }

  /** Asks the host who shows a page: the client, or the host itself. */
  static requestOpenView(
    module: string,
    subModule: string,
    param: unknown,
    subjectType: number | undefined,
    onResult: Reply<ParamRespOpenView>,
  ) {
    Velth.callNative('requestOpenView', { module, subModule, param }, onResult, subjectType)
  }

  /** Sends a request to a path of the service. */
  static requestDataByPath(path: string, data?: unknown, onResult?: Reply, headers?: Headers, domain?: string) {
    HttpRequest.sendByPath(path, data, onResult, headers, domain)
  }

  /** Base address of the service, for requests that no host relays. */
  static set domain(address: string) {
    HttpRequest.domain = address
  }

  /** Has the host keep a value that JSON can carry. */
  static setLocalData(key: string, value: unknown, type: StoreArea = 'disk') {
    return localData('setLocalData', { type, key, value })
  }

  /** Reads a kept value. Whoever can use a late answer says how many ms it may take. */
  static getLocalData(key: string, type: StoreArea = 'disk', longest?: number) {
    return localData('getLocalData', { type, key }, longest)
  }

  /** Removes a kept value. */
  static rmLocalData(key: string, type: StoreArea = 'disk') {
    return localData('rmLocalData', { type, key })
  }
}

/** A host answers within moments. After this the answer is lost, and whoever waits for it goes on without. */
const LONGEST_WAIT = 5000
/** Code in place of an answer that didn't come. */
const NO_ANSWER = -1

async function localData(
  action: string,
  data: { type: StoreArea; key: string; value?: unknown },
  longest = LONGEST_WAIT,
) {
  const wait = {}
  const reply = await new Promise<LocalDataReply | undefined>((resolve) => {
    clock.once(longest, wait, () => resolve({ returnCode: NO_ANSWER }))
    Velth.callNative(action, data, resolve)
  })
  clock.clearAll(wait)
  return reply
}

/** The names under which the host finds the bridge in the page. */
Object.assign(globalThis, { Velth, velth: { Velth, native: { nativeCallJS, nativeCallJSB64 } } })
