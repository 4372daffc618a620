import type { AtlasData, IHostEngine } from '../engine'
import { E_UI_TYPE, type ParamReqOpenUI } from '../ui/open_request'
import type { BuiltPage, IUIPage, PageView } from '../ui/page_contract'

export interface FakeView extends PageView {
  name: string
}

/** An engine without pictures: it notes what is loaded, and which nodes stand on which layer. */
export class FakeEngine implements IHostEngine {
  readonly layers: FakeView[][] = Array.from({ length: E_UI_TYPE.MAX }, () => [])
  /** What the pages and the clouds were told, such as "a.fold". */
  readonly log: string[] = []
  /** Paths in the loader. */
  readonly loaded: string[] = []
  /** Picture names by atlas. */
  readonly atlases: Record<string, string[]> = {}
  /** Paths and pages that can't be loaded. */
  readonly broken = new Set<string>()
  /** Further behaviour of a page, by its name. */
  readonly scripts: Record<string, Partial<IUIPage>> = {}
  /** Paths whose loads wait until `arrive`. */
  readonly slow = new Set<string>()
  private arrivals: (() => void)[] = []
  /** What the clouds do when they are to cover; at first they do so at once. */
  onEnter = (covered: () => void) => covered()
  readonly notices: unknown[] = []
  touchLocks = 0

  /** Names of the pages that are seen, from the back to the front, without backgrounds. */
  get seen(): string {
    const pages = this.layers.flat().filter((view) => view.visible && !view.name.endsWith('_bg'))
    return pages.map((view) => view.name).join(' ')
  }

  view(name: string): FakeView | undefined {
    return this.layers.flat().find((view) => view.name === name)
  }

  arrive() {
    this.slow.clear()
    for (const go of this.arrivals.splice(0)) go()
  }

  async loadPage(request: ParamReqOpenUI): Promise<BuiltPage> {
    const { page: name, type } = request
    await this.wait(name)
    const note = (what: string) => () => void this.log.push(`${name}.${what}`)
    const pageView: FakeView = {
      name,
      visible: true,
      setPageData: note('data'),
      onPageClose: (param) => void this.log.push(`${name}.close${param ? JSON.stringify(param) : ''}`),
      onPageFold: note('fold'),
      onPageUnfold: note('unfold'),
      event: (event: string, covered?: () => void) => {
        this.log.push(event)
        if (event === 'enter_anima') this.onEnter(covered!)
      },
      ...this.scripts[name],
    }
    this.layers[type].push(pageView)
    return { ...request, pageView }
  }

  unloadPageSyn({ page, type }: ParamReqOpenUI) {
    const place = this.layers[type].findIndex((view) => view.name === page)
    if (place >= 0) this.layers[type].splice(place, 1)
  }

  async loadPlist(path: string): Promise<AtlasData> {
    await this.fetch(path)
    const frames = Object.fromEntries((this.atlases[path] ?? []).map((name) => [name, {}]))
    return { frames, meta: { prefix: 'pics/' } }
  }

  loadImage = (path: string) => this.fetch(path)
  loadTemplet = (path: string) => this.fetch(path)
  unloadPlistSyn = (path: string) => this.unload(path)
  unloadImageSyn = (path: string) => this.unload(path)
  unloadTemplet = (path: string) => this.unload(path)

  screenTouchable(value: boolean) {
    this.touchLocks += value ? -1 : 1
  }

  onNetworkTimeOut(param: unknown) {
    this.notices.push(param)
  }

  async setEngineRenderState(isWork: boolean) {
    this.log.push(isWork ? 'draws' : 'rests')
  }

  captureUsingTextures = () => ({
    list: this.loaded.map((url) => ({ url, width: 1, height: 1, ram: 4_194_304, count: 1 })),
  })
  getLength = (type: E_UI_TYPE) => this.layers[type].length
  getUIByName = (type: E_UI_TYPE, name: string) => this.layers[type].find((view) => view.name === name) ?? null
  updateSize() {}
  fetchPage() {}
  dispose() {}
  playVideo() {}
  clearResUnused() {}

  private async fetch(path: string) {
    await this.wait(path)
    this.loaded.push(path)
    return path
  }

  private async wait(path: string) {
    if (this.slow.has(path)) await new Promise<void>((resolve) => this.arrivals.push(resolve))
    if (this.broken.has(path)) throw new Error(`加载失败:${path}`)
  }

  private unload(path: string) {
    const place = this.loaded.indexOf(path)
    if (place >= 0) this.loaded.splice(place, 1)
  }
}
