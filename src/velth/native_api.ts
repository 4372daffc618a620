import { DefaultNative } from './default_native'
import { AndroidNative, type HostClasses, IOSNative } from './device_native'
import type { HandshakeConfig, HostMessage, NativeInfo, Reply } from './envelope'
import { type BusWindow, busWindowOf, loadBus, type WindowMember } from './mp'
import type { Transport } from './transport'
import { WebNative } from './web_native'

type Page = Partial<BusWindow> & { hostClasses?: HostClasses; MP?: WindowMember }

/** The page's global object, where hosts leave what they offer. */
const page = globalThis as unknown as Page

/** Chooses the way to the host, once a run. */
export class NativeAPI {
  /** The chosen way; absent until `init`. */
  static instance: Transport | undefined

  /** Chooses by what the page offers, and begins the handshake. */
  static init(config: HandshakeConfig, onResult: Reply<NativeInfo>): Transport {
    NativeAPI.instance = choose(config, onResult)
    // Begun only now, as a host may answer within the call.
    NativeAPI.instance.start()
    return NativeAPI.instance
  }
}

/** The host's way in: an envelope as an object or as JSON text. */
export function nativeCallJS(msg: unknown) {
  const message = typeof msg === 'string' ? parse(msg) : msg
  if (isHostMessage(message)) NativeAPI.instance?.onNativeCall(message)
  else console.warn('Native msg type error. The msg structure must be {action, msgid, data}.')
}

/** The host's way in for an envelope as JSON text in Base64. */
export function nativeCallJSB64(msg: string) {
  nativeCallJS(decode2Str(msg))
}

/** The UTF-8 text that a code holds; empty for anything but readable Base64. */
export function decode2Str(str: string, code = 'base64'): string {
  if (code.toLowerCase() !== 'base64') return ''
  try {
    return new TextDecoder().decode(Uint8Array.from(atob(str), (letter) => letter.charCodeAt(0)))
  } catch {
    return ''
  }
}

/** Parameters of the page's address, as they stand there. */
export function getUrlParam(): Record<string, string | undefined> {
  const items = globalThis.location?.href.split('?')[1]?.split('&') ?? []
  return Object.fromEntries(items.map((item) => item.split('=').slice(0, 2)))
}

function choose(config: HandshakeConfig, onResult: Reply<NativeInfo>): Transport {
  const { nativeVersion, onRunner } = getUrlParam()
  // In the PC shell the pages above this one have begun a bus, which tells that the shell is there.
  if (page.window && busWindowOf(page as BusWindow)) loadBus(page as BusWindow)
  if (Object.hasOwn(page, 'MP')) return new WebNative(page.MP, config, onResult)
  const classes = onRunner ? undefined : page.hostClasses
  const Device = classes && { Android: AndroidNative, iOS: IOSNative }[classes.os]
  if (!Device) return new DefaultNative(config, onResult)
  return new Device(classes.find(Device.hostClass), nativeVersion === '2', config, onResult)
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

function isHostMessage(message: unknown): message is HostMessage {
  const { action, msgid } = (message ?? {}) as HostMessage
  return typeof action === 'string' && !!action && typeof msgid === 'string' && !!msgid
}
