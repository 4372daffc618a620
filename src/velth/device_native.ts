import { isPlain } from '../common/plain'
import type { ClientMessage, HandshakeConfig, NativeInfo, Reply } from './envelope'
import { Transport } from './transport'

/** The web view's way to the host app's own classes, a global of the page on phones and pads. */
export interface HostClasses {
  readonly os: 'Android' | 'iOS'
  /** A class of the host app by its full name. */
  find(className: string): HostClass | undefined
}

export interface HostObject {
  /** Calls a method by name with one text. */
  call(method: string, argument: string): void
}

export interface HostClass extends HostObject {
  create(): HostObject
}

/** Talks to a class of the host app, or to one instance of it. */
abstract class DeviceNative extends Transport {
  protected abstract readonly method: string
  private readonly host: HostObject | undefined

  constructor(
    hostClass: HostClass | undefined,
    isStatic: boolean,
    config: HandshakeConfig,
    onReady: Reply<NativeInfo>,
  ) {
    config.nativeMode = isStatic ? 2 : 1
    super(config, onReady)
    this.host = isStatic ? hostClass : hostClass?.create()
  }

  protected doCallNative(message: ClientMessage) {
    if (this.host) this.host.call(this.method, toJson(message))
    else console.warn('NativeObj is missing.')
    return !!this.host
  }
}

export class AndroidNative extends DeviceNative {
  static readonly hostClass = 'com.qolo.js.JSCommonAPI'
  readonly type = 'AndroidNative'
  protected readonly method = 'msgH5'
}

export class IOSNative extends DeviceNative {
  static readonly hostClass = 'h5_game'
  readonly type = 'IOSNative'
  // The colon names the form with one argument.
  protected readonly method = 'msgH5:'
}

/** A page's parameters may hold nodes, which only the page itself can use; their circles must not keep it shut. */
function toJson(message: ClientMessage): string {
  try {
    return JSON.stringify(message)
  } catch {
    return JSON.stringify(message, (_, field) =>
      typeof field !== 'object' || !field || isPlain(field) ? field : undefined,
    )
  }
}
