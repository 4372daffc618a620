import { clock } from '../clock/clock'
import { brief } from './brief'
import type { ClientMessage, HandshakeConfig, HostMessage, NativeInfo, Reply } from './envelope'
import { ignoreAnswer } from './envelope'
import { EventBus, guarded } from './event_bus'

export type TransportType = 'DefaultNative' | 'AndroidNative' | 'IOSNative' | 'WebNative'

/** Raises every message of the host as "native_msg_<action>". */
export const eventBus = new EventBus()

/** Ms until a host that hasn't answered is greeted again. */
const AGAIN = 5000

/** Numbers the messages of one run, over all actions. */
let lastId = 0

/** One way to the host: an envelope in each direction, and answers matched to their requests by id. */
export abstract class Transport {
  abstract readonly type: TransportType
  /** The host's start-up record; absent until the host has answered the handshake. */
  nativeInfo?: NativeInfo
  private readonly replies = new Map<string, Reply>()

  constructor(
    private readonly config: HandshakeConfig,
    private readonly onReady: Reply<NativeInfo>,
  ) {}

  /** Begins the handshake. */
  start() {
    this.greet('initH5', this.config, (info) => {
      if (!info) return false
      this.nativeInfo = info as NativeInfo
      this.onReady(this.nativeInfo)
    })
  }

  /**
   * Greets the host until it gives an answer that `reply` doesn't refuse with `false`: it may not listen yet, or lose a
   * message, and without an answer nothing ever shows.
   */
  protected greet(action: string, data: object, reply: (data: unknown) => unknown) {
    const sent: string[] = []
    const send = () =>
      sent.push(
        this.callNative(action, data, 0, (answer) => {
          if (reply(answer) === false) return
          clock.clearAll(sent)
          for (const msgid of sent) this.forget(msgid)
        }),
      )
    clock.loop(AGAIN, sent, send)
    send()
  }

  /** Sends a message, and hands the data of its answer to `reply`; returns the id under which that is awaited. */
  callNative(action: string, data?: object, subjectType?: number, reply?: Reply): string {
    const msgid = reply ? `${action}_${++lastId}` : ''
    if (reply && reply !== ignoreAnswer) this.replies.set(msgid, reply)
    const message: ClientMessage = {
      action,
      msgid,
      data: data ?? {},
      ...(subjectType !== undefined && { subjectType }),
    }
    if (!isUnlogged(action, data)) console.debug(`${this.type} send to native: ${brief(message)}`)
    // What didn't get out will never be answered.
    if (!this.sent(message)) this.forget(msgid)
    return msgid
  }

  /** Takes a message of the host; tells whether someone waited for it. */
  onNativeCall(message: HostMessage): boolean {
    console.debug(`${this.type} native call: ${brief(message)}`)
    eventBus.event(`native_msg_${message.action}`, message)
    const reply = this.replies.get(message.msgid)
    if (!reply) return false
    this.forget(message.msgid)
    guarded(() => reply(message.data))
    return true
  }

  /** Stops waiting for an answer. */
  forget(msgid: string) {
    this.replies.delete(msgid)
  }

  /** How many answers are awaited, for leak tests. */
  get waiting(): number {
    return this.replies.size
  }

  /** Hands an envelope to the host; false when no answer can come. */
  protected abstract doCallNative(message: ClientMessage): boolean

  private sent(message: ClientMessage) {
    try {
      return this.doCallNative(message)
    } catch (error) {
      console.debug(error)
      return false
    }
  }
}

/** Lines of the log are read at the host, and large pictures are kept out of it by their sender. */
const isUnlogged = (action: string, data: object | undefined) =>
  action === 'action_log' || !!(data as { unlog?: boolean } | undefined)?.unlog
