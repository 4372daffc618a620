import type { ClientMessage } from '../../velth/envelope'
import { NativeAPI } from '../../velth/native_api'
import { Transport } from '../../velth/transport'
import { Velth } from '../../velth/velth'
import type { ServerReply } from '../request/envelope'

/** Plays the host of a PC, with its two stores and the service behind it. */
export class FakeHost extends Transport {
  readonly type = 'WebNative'
  /** All that came from the client. */
  readonly received: ClientMessage[] = []
  readonly app = new Map<string, unknown>()
  readonly disk = new Map<string, unknown>()
  /** What the service answers, by path; nothing for others. */
  service: Record<string, ServerReply | undefined> = {}
  /** Pages that the host refuses (by code) or shows itself. */
  readonly views: Record<string, { returnCode?: number; type?: string }> = {}
  /** Actions whose answers are kept back until `answerHeld`. */
  readonly holds = new Set<string>()
  private held: ClientMessage[] = []

  constructor() {
    super({ common_version: '0', sdk_version: '0', proj_version: '0' }, () => {})
    this.nativeInfo = { version: '1', platform: 'win', release: 'test', device_type: 'PcStudent' } as never
    Velth.nativeInstance = NativeAPI.instance = this
  }

  /** Data of all messages of one name, in order. */
  heard(action: string): unknown[] {
    return this.received.filter((message) => message.action === action).map((message) => message.data)
  }

  /** Sends a message to the client. */
  say(action: string, data?: unknown) {
    this.onNativeCall({ action, msgid: 'host', data })
  }

  /** Gives the answers that were kept back. */
  answerHeld() {
    this.holds.clear()
    for (const message of this.held.splice(0)) this.answer(message)
  }

  protected doCallNative(message: ClientMessage) {
    this.received.push(message)
    if (this.holds.has(message.action)) this.held.push(message)
    else this.answer(message)
    return true
  }

  private answer({ action, msgid, data }: ClientMessage) {
    const reply = this.replyTo(action, data as Asked)
    if (msgid && reply) this.onNativeCall({ action: `${action}Result`, msgid, data: reply })
  }

  private replyTo(action: string, asked: Asked) {
    const store = asked.type === 'app' ? this.app : this.disk
    if (action === 'requestOpenView') return this.views[asked.subModule] ?? { returnCode: 0, type: 'H5' }
    if (action === 'requestData') return { param: structuredClone(this.service[asked.path]) }
    if (action === 'setLocalData') store.set(asked.key, asked.value)
    else if (action === 'getLocalData')
      return { returnCode: store.has(asked.key) ? 0 : 300, value: store.get(asked.key) }
    else if (action === 'rmLocalData') return { returnCode: store.delete(asked.key) ? 0 : 300 }
    else return undefined
    return { returnCode: 0, key: asked.key }
  }
}

interface Asked {
  type: string
  key: string
  value: unknown
  subModule: string
  path: string
}
