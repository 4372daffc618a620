import { E_UI_TYPE } from './open_request'
import type { PageView } from './page_contract'
import type { CUIPage } from './page_record'

/** The open pages by layer, from the back to the front, and which of them are seen. */
export class PageLayers {
  readonly pages: CUIPage[][] = Array.from({ length: E_UI_TYPE.MAX }, () => [])

  /** `backgroundOf` gives what is seen behind a layer's pages, if there is something. */
  constructor(private readonly backgroundOf: (layer: E_UI_TYPE) => PageView | undefined) {}

  /**
   * The highest layer with a page that stands. Beneath one that still loads, and beneath short notes and sheets for taps,
   * all is seen.
   */
  get topLevel(): E_UI_TYPE | undefined {
    const layer = this.pages
      .slice(0, E_UI_TYPE.ANIMA)
      .findLastIndex((pages) => pages.some(({ mPageNode }) => mPageNode))
    return layer < 0 ? undefined : layer
  }

  find(model: string, page: string, layer: E_UI_TYPE): CUIPage | undefined {
    return this.pages[layer].find(({ mParamReqOpenUI: request }) => request.page === page && request.model === model)
  }

  /** In front of all others of its layer with the same or a lower order. */
  add(page: CUIPage) {
    const { type, zOrder = 0 } = page.mParamReqOpenUI
    const pages = this.pages[type]
    const above = pages.findIndex((other) => (other.mParamReqOpenUI.zOrder ?? 0) > zOrder)
    pages.splice(above < 0 ? pages.length : above, 0, page)
  }

  /** Removes a page, unless that was done already. */
  remove(page: CUIPage, param?: unknown) {
    const pages = this.pages[page.mParamReqOpenUI.type]
    const place = pages.indexOf(page)
    if (place < 0) return
    // Taken out first: a page may close itself once more while it is being closed.
    pages.splice(place, 1)
    page.dispose(param)
  }

  /** Removes all pages of a layer, the front one first; tells whether it had any. */
  clear(layer: E_UI_TYPE, param?: unknown): boolean {
    const pages = [...this.pages[layer]]
    for (const page of pages.reverse()) this.remove(page, param)
    return pages.length > 0
  }

  /** Shows or hides a layer's pages together with their background, and tells them. */
  show(layer: E_UI_TYPE, show: boolean) {
    for (const page of [...this.pages[layer]]) showPage(page, show)
    if (this.pages[layer].length && (show || layer !== E_UI_TYPE.STATIC_BACK)) this.showBackground(layer, show)
  }

  showBackground(layer: E_UI_TYPE, show: boolean) {
    const view = this.backgroundOf(layer)
    if (view) view.visible = show
  }

  /** Notes what is seen; the result brings that back, as far as it is still there. */
  remember(): () => void {
    const pages = this.pages.flat().map((page) => ({ page, seen: page.mPageNode?.visible }))
    const backgrounds = this.pages.map((_, layer) => this.backgroundOf(layer)?.visible)
    return () => {
      for (const { page, seen } of pages) if (seen !== undefined) showPage(page, seen)
      for (const [layer, seen] of backgrounds.entries()) if (seen !== undefined) this.showBackground(layer, seen)
    }
  }
}

function showPage(page: CUIPage, show: boolean) {
  const { mPageNode: view } = page
  // Still loading: it is shown when it is built.
  if (!view || view.visible === show) return
  view.visible = show
  page.tell(show ? 'onPageUnfold' : 'onPageFold')
}
