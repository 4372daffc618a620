import type { ClientMessage } from '../../velth/envelope'
import { NativeAPI } from '../../velth/native_api'
import { Transport } from '../../velth/transport'
import { Velth } from '../../velth/velth'
import type { ServerReply } from '../request/envelope'

const { fetch } = globalThis

/** Plays the host of a PC, with its two stores, and the servers, whichever way they are asked. */
export class FakeHost extends Transport {
  readonly type = 'WebNative'
  /** All that came from the client. */
  readonly received: ClientMessage[] = []
  readonly app = new Map<string, unknown>()
  readonly disk = new Map<string, unknown>()
  /**
   * What the servers answer, by path or by its end: an answer, or only its data; a number refuses with that code. A
   * function gets what was asked, and a promise takes its time. Nothing for others.
   */
  service: Record<string, unknown> = {}
  /** What they were asked, in order. */
  readonly requests: { path: string; body: Record<string, unknown> }[] = []
  /** Pages that the host refuses (by code) or shows itself. */
  readonly views: Record<string, { returnCode?: number; type?: string }> = {}
  /** Actions whose answers are kept back until `answerHeld`. */
  readonly holds = new Set<string>()
  private held: ClientMessage[] = []

  constructor() {
    super({ common_version: '0', sdk_version: '0', proj_version: '0' }, () => {})
    this.nativeInfo = { version: '1', platform: 'win', release: 'test', device_type: 'PcStudent' } as never
    Velth.nativeInstance = NativeAPI.instance = this
    // Some servers are asked by the page itself.
    globalThis.fetch = async (url, init) => {
      const [, path] = /^\/service\/(?:park|gateway)(\/.*)/.exec(`${url}`) ?? []
      if (!path) return fetch(url, init)
      const body = JSON.parse(`${init?.body}`)
      // Who has nothing to say sends a number.
      const reply = await this.serve(path, body instanceof Object ? body : {})
      return { ok: true, json: async () => reply } as Response
    }
  }

  /** Data of all messages of one name, in order. */
  heard(action: string): unknown[] {
    return this.received.filter((message) => message.action === action).map((message) => message.data)
  }

  /** Answers the next question to a path so, and those after it as before. */
  answerNext(path: string, answer: unknown) {
    const usual = this.service[path]
    this.service[path] = () => {
      this.service[path] = usual
      return answer
    }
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
    const give = (reply: object | undefined) => {
      if (msgid && reply) this.onNativeCall({ action: `${action}Result`, msgid, data: reply })
    }
    const asked = data as Asked
    if (action !== 'requestData') return give(this.replyTo(action, asked))
    const reply = this.serve(asked.path, asked.param ?? {})
    if (reply instanceof Promise) reply.then((param) => give({ param }))
    else give({ param: reply })
  }

  private serve(path: string, body: Record<string, unknown>) {
    this.requests.push({ path, body })
    const end = Object.keys(this.service).find((end) => path.endsWith(`/${end}`))
    const given = this.service[path] ?? this.service[end ?? path]
    const answer = typeof given === 'function' ? given(body) : given
    return answer instanceof Promise ? answer.then(toReply) : toReply(answer)
  }

  private replyTo(action: string, asked: Asked) {
    const store = asked.type === 'app' ? this.app : this.disk
    if (action === 'requestOpenView') return this.views[asked.subModule] ?? { returnCode: 0, type: 'H5' }
    if (action === 'setLocalData') store.set(asked.key, asked.value)
    else if (action === 'getLocalData')
      return { returnCode: store.has(asked.key) ? 0 : 300, value: store.get(asked.key) }
    else if (action === 'rmLocalData') return { returnCode: store.delete(asked.key) ? 0 : 300 }
    else return undefined
    return { returnCode: 0, key: asked.key }
  }
}

function toReply(answer: unknown): ServerReply | undefined {
  if (answer === undefined) return undefined
  if (typeof answer === 'number') return { code: answer, msg: `no ${answer}` }
  const isWhole = typeof (answer as ServerReply | null)?.code === 'number'
  return structuredClone(isWhole ? (answer as ServerReply) : { code: 200, data: answer })
}

interface Asked {
  type: string
  key: string
  value: unknown
  subModule: string
  path: string
  param?: Record<string, unknown>
}
