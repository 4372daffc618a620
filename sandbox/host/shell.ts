import type { NativeInfo } from '../../src/velth/envelope'
import { devices, readSettings, type Settings, saveSettings, startupRecord } from './device'
import { element } from './dom'
import { Feed } from './feed'
import type { Message } from './host_page'
import { serviceFeed } from './service_feed'
import { settingsPanel } from './settings_panel'
import { findHostPage, showHostPage } from './show_page'

/** How the client has the host show that something loads, and take that away. */
const LOADING = /^(show|dismiss)_loading_(?:cloud_)?animation$/

/** `/?client=/app/index.html` runs a client that was built. */
const CLIENT = new URLSearchParams(location.search).get('client') ?? '/client.html'

/** The page around the client: a device that it runs in, and a panel that shows and sets what the host knows. */
export class Shell {
  /** The window that the client runs in. */
  readonly client = element('iframe', { title: 'The client', allow: 'autoplay; fullscreen' })
  /** Called before the client starts, also when it starts again because a setting changed. */
  onStart?: (record: NativeInfo) => void
  private settings = readSettings()
  private readonly screen = element('div', { className: 'screen' }, this.client)
  private readonly room = element('main', {}, element('div', { className: 'device' }, this.screen))
  private readonly asked = new Feed('Asked of the host', 'Nothing yet')

  constructor() {
    const panel = settingsPanel(
      this.settings,
      (change) => this.set(change),
      () => this.start(),
    )
    document.body.append(this.room, element('aside', {}, panel, this.asked.view, serviceFeed()))
    new ResizeObserver(() => this.fit()).observe(this.room)
  }

  /** What the host says about itself. */
  get record(): NativeInfo {
    return startupRecord(this.settings)
  }

  /** Starts the client, or starts it again. */
  start() {
    this.asked.clear()
    for (const page of this.screen.querySelectorAll('.host-page')) page.remove()
    this.screen.classList.remove('loading')
    this.screen.classList.add('starting')
    this.onStart?.(this.record)
    this.client.src = CLIENT
    this.fit()
  }

  /** Changes the start-up record and starts the client with it. */
  set(change: Partial<Settings>) {
    Object.assign(this.settings, change)
    saveSettings(this.settings)
    this.start()
  }

  /** Adds a section to the side panel, below the device's. */
  addPanel(view: HTMLElement) {
    document.querySelector('aside')!.firstElementChild!.after(view)
  }

  /** A page of the client stands: from now on only the client says when something loads. */
  started() {
    this.screen.classList.remove('starting')
  }

  /** Lists a message of the client. */
  noteAsked(action: string, data?: unknown) {
    this.asked.add(action, data)
  }

  /**
   * Shows a page of the host, and tells what the host then has to send to the client. A page without a file here is
   * only listed.
   */
  openPage(name: string, param: unknown): Promise<Message[]> | undefined {
    const loading = LOADING.exec(name)
    if (loading) this.screen.classList.toggle('loading', loading[1] === 'show')
    const page = findHostPage(name)
    return page && showHostPage(this.screen, name, page, param)
  }

  /** The device keeps its true size in pixels and is only shown smaller. */
  private fit() {
    const { width, height } = devices[this.settings.device]
    const { clientWidth, clientHeight } = this.room
    const zoom = Math.min(1, (clientWidth - 88) / width, (clientHeight - 88) / height)
    this.screen.style.cssText = `width:${width}px;height:${height}px;zoom:${zoom}`
  }
}
