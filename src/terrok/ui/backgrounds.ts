import { E_PERFORMANCE, getDevicePerformanceSyn } from '../config/startup_info'
import type { IHostEngine } from '../engine'
import { getLogger } from '../log/logger'
import type { PageResources } from '../resource/page_resources'
import { BACKGROUD_RESOLUTION, BACKGROUD_RESOLUTION_SMALL } from './background_table'
import { askHost } from './host_answer'
import type { E_RESOLUTION_TYPE, E_UI_TYPE, ParamReqOpenUI } from './open_request'
import type { PageView } from './page_contract'
import { CUIPage } from './page_record'

/** The sky, clouds and grass behind the pages, one a layer. Built once, and seen together with the layer's pages. */
export class Backgrounds {
  /** By layer: a page (perhaps still loading), null for none, absent if not tried yet. */
  readonly slots: (CUIPage | null | undefined)[] = []

  constructor(
    private readonly resolution: E_RESOLUTION_TYPE,
    private readonly engine: IHostEngine,
    private readonly resources: PageResources,
  ) {}

  /** What shows a layer's background, once it is built. */
  viewOf(layer: E_UI_TYPE): PageView | undefined {
    return this.slots[layer]?.mPageNode
  }

  /** Builds a layer's background, hidden. Resolves with whether there is one; it isn't tried a second time. */
  async load(layer: E_UI_TYPE): Promise<boolean> {
    if (this.slots[layer] !== undefined) return this.slots[layer] !== null
    const isSlow = getDevicePerformanceSyn() === E_PERFORMANCE.E_LOW
    const entry = (isSlow ? BACKGROUD_RESOLUTION_SMALL : BACKGROUD_RESOLUTION)[this.resolution][layer]
    this.slots[layer] = null
    if (!entry) return false
    const request = { ...entry, resolution: this.resolution, comesByItself: true }
    const page = new CUIPage(request, this.engine)
    this.slots[layer] = page
    try {
      await this.build(request, page)
      return true
    } catch (error) {
      getLogger().warn('加载背景页面失败:{0} {1}', request.page, error)
      if (page.isDisposed) return false
      this.slots[layer] = null
      page.dispose()
      return false
    }
  }

  /** Removes all of them; from then on they can be built again. */
  clear(param?: unknown) {
    for (const page of this.slots.splice(0).reverse()) page?.dispose(param)
  }

  private async build(request: ParamReqOpenUI, page: CUIPage) {
    const { isInClient } = await askHost(request)
    if (!isInClient) throw new Error(`查找背景资源失败, 类型${request.type}`)
    const { pageView } = await page.build(this.resources)
    pageView.visible = false
  }
}
