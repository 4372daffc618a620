import { CDisposableSet, type IDispose } from '../base/dispose'
import { CSDKError, E_SDK_ERROR_TYPE } from '../base/error'
import { E_ERROR_CODE } from '../config/error_code'
import type { IHostEngine } from '../engine'
import { formatString } from '../log/format'
import { getLogger } from '../log/logger'
import type { CMessageManager } from '../message/message_manager'
import { message } from '../message/names'
import { PageResources } from '../resource/page_resources'
import { Backgrounds } from './backgrounds'
import { fillPage } from './fill_page'
import { askHost } from './host_answer'
import { type E_RESOLUTION_TYPE, E_UI_TYPE, type ParamReqCloseUI, type ParamReqOpenUI } from './open_request'
import type { ParamRespOpenUI } from './page_contract'
import { PageLayers } from './page_layers'
import { CUIPage, Needless } from './page_record'
import { addServices } from './page_services'
import { readPages, writePages } from './saved_pages'
import { PageTransition } from './transition'

/** What an open fails with when the host shows the page itself; callers take it as the normal end. */
export const OPENED_BY_HOST = '打开原生页面'

/** Opens and closes pages. An open that fails leaves nothing behind, so that the next tap can try again. */
export class CUIManager implements IDispose {
  readonly resources: PageResources
  isDisposed = false
  /** The pages of last time are opening, one after the other. Once it is `false`, those that are left stay away. */
  isRestoring = false
  private readonly backgrounds: Backgrounds
  private readonly layers = new PageLayers((layer) => this.backgrounds.viewOf(layer))
  /** Files that come before their pages are opened. */
  private readonly fetching = new Map<string, Promise<unknown>>()
  private readonly transition = new PageTransition(() => this.backgrounds.viewOf(E_UI_TYPE.TRANSLATE))

  constructor(
    private readonly resolution: E_RESOLUTION_TYPE,
    private readonly messages: CMessageManager,
    private readonly engine: IHostEngine,
  ) {
    this.resources = new PageResources(engine)
    this.backgrounds = new Backgrounds(resolution, engine, this.resources)
  }

  /** The open pages by layer, from the back to the front. */
  get pages(): readonly (readonly CUIPage[])[] {
    return this.layers.pages
  }

  /** The background of each layer: absent if not tried yet, null for none. */
  get bgPages(): readonly (CUIPage | null | undefined)[] {
    return this.backgrounds.slots
  }

  /** Builds the clouds. The start doesn't wait for them, and without them pages change all the same. */
  async init() {
    if (!(await this.backgrounds.load(E_UI_TYPE.TRANSLATE))) getLogger().warn('初始化背景页面失败')
  }

  /** First step of an open: takes the page's place and asks the host whether the client may show it. */
  async reqOpenUI(request: ParamReqOpenUI): Promise<ParamReqOpenUI & { result: number }> {
    const { model, page: name, type, playTrans } = request
    request.zOrder ??= 0
    if (model && this.getPage(model, name, type)) throw new Needless(`${name}已经存在, 打开失败`)
    getLogger().debug('打开页面:{0}', name)
    const page = new CUIPage(request, this.engine)
    // A page that the host shows has no place here, but it may want the clouds.
    if (model) this.layers.add(page)
    try {
      if (playTrans) await this.cover(page)
      page.mustBeOpen()
      const answer = await askHost(request)
      page.mustBeOpen()
      if (!answer.isInClient) throw this.refusal(name, answer.returnCode)
      if (!model) page.dispose()
      return { ...request, result: answer.returnCode }
    } catch (error) {
      this.layers.remove(page)
      page.dispose()
      throw error
    }
  }

  /** Second step: loads what the page needs, builds and shows it, and gives it its data. */
  async openUI(request: ParamReqOpenUI): Promise<ParamRespOpenUI> {
    const { model, page: name, type } = request
    const page = this.getPage(model, name, type)
    if (!page) throw new Needless(`页面实体不存在:${name}`)
    request.isForThisScreen ||= request.resolution === undefined
    if (request.isForThisScreen) request.resolution = this.resolution
    let bringBack = () => {}
    try {
      if (this.bgPages[type] === undefined) await this.loadBackground(type)
      await this.fetching.get(name)
      const response = addServices(
        await page.build(this.resources),
        page,
        this.resources,
        this.messages,
        this.transition,
      )
      bringBack = this.layers.remember()
      if (type < E_UI_TYPE.TIPS) for (let below = 0; below < type; below++) this.layers.show(below, false)
      this.layers.show(type, true)
      this.hand(response, request)
      return response
    } catch (error) {
      this.layers.remove(page)
      bringBack()
      throw error
    }
  }

  /** Has a page's code and files come before the page is opened. Whoever asks gives them back when it stands. */
  fetchUI(request: ParamReqOpenUI): IDispose & { arrived: Promise<unknown> } {
    const files = new CDisposableSet()
    const owner = { addDisposeAfterPageRemove: (file: IDispose) => files.add(file) }
    this.engine.fetchPage(request)
    const arrived = Promise.allSettled(this.resources.collectNeedList(request, owner))
    this.fetching.set(request.page, arrived)
    arrived.then(() => this.fetching.get(request.page) === arrived && this.fetching.delete(request.page))
    return { arrived, dispose: () => files.dispose() }
  }

  /** Closes a page, or a whole layer if the page isn't named, and shows the highest layer that is left. */
  async closeUI(request: ParamReqCloseUI): Promise<ParamReqCloseUI> {
    const { model, page, type } = request
    if (model && page) {
      if (!this.removePage(model, page, type)) throw new CSDKError(`关闭页面失败, 页面没有打开${page}`)
    } else if (!this.layers.clear(type)) {
      const name = model || page
      throw new CSDKError(name ? `关闭页面失败, 页面没有打开${name}` : `关闭层级失败, 该成绩没有打开的页面${type}`)
    }
    // One that still loads needs no background yet, which would cover all that lies beneath.
    if (!this.pages[type].some(({ mPageNode }) => mPageNode)) this.layers.showBackground(type, false)
    const top = this.getTopPageLevel()
    if (top !== undefined) this.layers.show(top, true)
    return request
  }

  /** Closes all pages but those of the two static layers. `param` reaches each page's `onPageClose`. */
  async closeAllUI(param?: unknown) {
    for (let layer = E_UI_TYPE.TRANSLATE; layer >= E_UI_TYPE.STATIC_BACK; layer--) {
      if (layer === E_UI_TYPE.STATIC_TOP || layer === E_UI_TYPE.STATIC_BACK) {
        // What belongs to a page that goes now has no reason to stay.
        for (const page of [...this.pages[layer]]) if (page.mParamReqOpenUI.isPart) this.layers.remove(page, param)
        continue
      }
      this.layers.clear(layer, param)
      this.layers.showBackground(layer, false)
    }
    this.layers.show(E_UI_TYPE.STATIC_BACK, true)
  }

  getPage(model: string, page: string, type: E_UI_TYPE): CUIPage | undefined {
    return this.layers.find(model, page, type)
  }

  /** Removes a page without showing what lay beneath; tells whether it was open. */
  removePage(model: string, page: string, type: E_UI_TYPE, param?: unknown): boolean {
    const found = this.getPage(model, page, type)
    getLogger().debug('关闭页面:{0}', page)
    if (found) this.layers.remove(found, param)
    return !!found
  }

  /** Removes every page. */
  clearPage(param?: unknown) {
    for (let layer = E_UI_TYPE.TRANSLATE; layer >= 0; layer--) this.layers.clear(layer, param)
  }

  /** The highest layer with a page that stands. */
  getTopPageLevel(): E_UI_TYPE | undefined {
    return this.layers.topLevel
  }

  /** The front one of those that stand there. */
  getTopPage(): CUIPage | undefined {
    return this.pages[this.getTopPageLevel() ?? 0].findLast(({ mPageNode }) => mPageNode)
  }

  /** Tells the top page that it is seen again: a page of the host that lay over it has closed. */
  async flushTopPage() {
    const top = this.getTopPage()
    if (!top) return getLogger().warn('顶层页面不存在, onPageUnfold失败')
    const { model, page } = top.mParamReqOpenUI
    getLogger().info('刷新最顶层UI:{0}-{1}', model, page)
    top.tell('onPageUnfold')
  }

  /** Covers the screen with the clouds for `owner`, and calls back when it is covered. */
  showTransAnima(owner: object, callback: () => void) {
    this.transition.cover(owner, callback)
  }

  /** `owner` no longer needs the clouds. */
  hideTransAnima(owner: object) {
    this.transition.uncover(owner)
  }

  /** The open pages as text. */
  async serialize(): Promise<string> {
    return writePages(this.pages.map((pages) => pages.map((page) => page.mParamReqOpenUI)))
  }

  /**
   * Opens saved pages one after another with `open`; tells whether there were any.
   * If one fails, those before it are closed again.
   */
  async deserialze(text: string, open: (request: ParamReqOpenUI) => Promise<void>): Promise<boolean> {
    const opened: ParamReqOpenUI[] = []
    this.isRestoring = true
    try {
      for (const request of readPages(text)) {
        if (!this.isRestoring) break
        await open(request).then(
          () => opened.push(request),
          (error) => {
            // A page that came back before it may have opened it already.
            if (this.isDisposed || !(error instanceof Needless)) throw error
          },
        )
      }
      return opened.length > 0
    } catch (error) {
      for (const request of opened.reverse()) await this.closeUI(request).catch(() => {})
      throw error
    } finally {
      this.isRestoring = false
    }
  }

  /** Removes all pages and backgrounds. */
  dispose(param?: unknown) {
    this.isDisposed = true
    this.clearPage(param)
    this.transition.dispose()
    this.backgrounds.clear(param)
  }

  private cover(page: CUIPage): Promise<void> {
    // However the page ends, the clouds don't outlive it.
    page.addDisposeAfterPageRemove({ dispose: () => this.transition.uncover(page) })
    return new Promise((resolve) => this.transition.cover(page, resolve))
  }

  private refusal(page: string, returnCode: number): Error {
    if (returnCode === 0) return new Error(OPENED_BY_HOST)
    const msg = formatString('velth requestOpenView 返回值不为0, 为{1}, 打开{0}失败', page, returnCode)
    const failed = { code: E_ERROR_CODE.OPEN_UI_FAILED, msg, action: 'H5要求打开页面', param: {} }
    this.messages.send(message.H52NT_FAILED, failed)
    return new CSDKError(msg)
  }

  private async loadBackground(layer: E_UI_TYPE) {
    await this.backgrounds.load(layer)
    // Pages that didn't wait for it may be seen already.
    this.layers.showBackground(
      layer,
      this.pages[layer].some((page) => page.mPageNode?.visible),
    )
  }

  private hand(response: ParamRespOpenUI, request: ParamReqOpenUI) {
    const { pageView } = response
    if (!pageView.setPageData) {
      const text = formatString('该页面没有继承IUIPage, 请修改:{0}', request.page)
      throw new CSDKError(text, E_SDK_ERROR_TYPE.THROW, request)
    }
    request.params ??= {}
    fillPage(pageView, response, request.params)
  }
}
