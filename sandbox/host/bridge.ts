import type { ClientMessage, NativeInfo } from '../../src/velth/envelope'
import { connectClient, type Send } from './client_window'
import { logLine } from './log_line'
import type { Shell } from './shell'
import { findHostPage } from './show_page'
import { Stores } from './stores'

type Data = Record<string, unknown>

/** Whoever refuses the terms leaves the app, on a page of the host or of the client. */
const EXIT = 'event_exit_app'

/** Plays the native host for the client in the shell. Tests find it as `window.sandbox`. */
export class HostBridge {
  /** What the host tells about itself at the start. */
  record: NativeInfo
  /** The store that outlives the host app. */
  readonly disk
  /** The store that lives as long as the host app. */
  readonly app
  /** Host pages that the client asked for, the latest last. */
  readonly opened: { page: string; param: unknown }[] = []
  /** The host's next page can't be opened. */
  refusesNext = false
  private readonly stores = new Stores()
  private readonly ordered = new Map<string, unknown>()
  private toClient: Send = () => {}

  constructor(private readonly shell: Shell) {
    this.disk = this.stores.disk
    this.app = this.stores.app
    this.record = shell.record
    shell.onStart = (record) => this.start(record)
  }

  /** Sends the client a message that it didn't ask for. */
  send(action: string, data: unknown = {}) {
    this.toClient({ action, msgid: 'host', data })
  }

  /** From now on the host gives this answer to an action; without one it answers by itself again. */
  answer(action: string, reply?: unknown) {
    if (reply === undefined) this.ordered.delete(action)
    else this.ordered.set(action, reply)
  }

  /** Tells the service what happened outside of the client, for the child whose login is kept. */
  tellService(path: string, param: unknown = {}) {
    return relay({ path, param, headers: this.disk.cookie_info })
  }

  /** Closes the host app and opens it again: what only the app kept is gone. */
  restartApp() {
    this.stores.closeApp()
    this.shell.start()
  }

  private start(record: NativeInfo) {
    this.record = record
    this.opened.length = 0
    if (record.platform === 'iOS') this.disk.wechat_installed ??= 1
    this.toClient = connectClient(this.shell.client, record.platform, (message) => this.hear(message))
  }

  private async hear(message: ClientMessage) {
    const { action, msgid } = message
    const data = message.data as Data
    if (action === 'action_log') return logLine(data)
    this.shell.noteAsked(noteOf(action, data), data)
    const send = this.toClient
    const reply = this.ordered.get(action) ?? (await this.replyTo(action, data))
    // A client that was started again meanwhile has no use for the answers to the one before.
    if (reply && msgid && send === this.toClient) send({ action: `${action}Result`, msgid, data: reply })
    if (action === 'action_page_prepared') this.shell.started()
    if (action === 'action_shutdown_h5_ui_success') this.shell.start()
    if (action === EXIT) this.restartApp()
  }

  private replyTo(action: string, data: Data): unknown {
    if (action === 'H5_status') return { status: 'ready' }
    if (action === 'initH5') return this.record
    if (action === 'requestOpenView') return this.openView(data)
    if (action === 'requestData') return relay(data)
    return this.stores.answer(action, data as { key: string })
  }

  /** The client draws the pages that have a module; all others are the host's. */
  private openView({ module, subModule, param }: Data) {
    if (module) return { returnCode: 0, type: 'H5' }
    const page = String(subModule)
    this.opened.push({ page, param })
    if (this.refusesNext && findHostPage(page)) {
      this.refusesNext = false
      return { returnCode: 1, type: 'native' }
    }
    this.shell.openPage(page, param)?.then(async (messages) => {
      for (const [action, data, then] of messages)
        if (action.startsWith('/')) {
          const { param } = await this.tellService(action, data)
          if (then) this.send(then, param.data)
        } else if (action.startsWith('disk:')) this.disk[action.slice(5)] = data
        else if (action === EXIT) this.restartApp()
        else this.send(action, data)
    })
    return { returnCode: 0, type: 'native' }
  }
}

/** Sends the client's request to the service; without an answer the host tells that there is no network. */
async function relay({ path, param, headers, domain = '/service/main' }: Data) {
  try {
    const request = { method: 'POST', body: JSON.stringify(param), headers: headers as HeadersInit }
    const response = await fetch(`${domain}${path}`, request)
    return { param: response.ok ? await response.json() : { code: response.status, msg: `[${response.status}]` } }
  } catch {
    return { param: { code: 1000, msg: '网络连接失败' } }
  }
}

/** Names the page or the key, so that the list can be read without opening its rows. */
function noteOf(action: string, { subModule, key, path }: Data) {
  const subject = subModule ?? key ?? path
  return subject ? `${action} ${subject}` : action
}
