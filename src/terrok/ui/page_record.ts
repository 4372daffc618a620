import { CDisposableSet, type IDispose } from '../base/dispose'
import { CSDKError } from '../base/error'
import { marvoly } from '../config/marvoly'
import type { IHostEngine } from '../engine'
import { getLogger } from '../log/logger'
import type { PageResources } from '../resource/page_resources'
import { CCaptureTexture, megabytes } from '../resource/texture_capture'
import type { ParamReqOpenUI } from './open_request'
import type { BuiltPage, PageView } from './page_contract'

/** What an open fails with that nobody misses: the page stands already, or was closed meanwhile, or the child has gone. */
export class Needless extends CSDKError {}

/** An open page: its request, its view once that is built, and all that has to go with it. */
export class CUIPage implements IDispose {
  /** The node that shows it. */
  mPageNode: PageView | undefined
  private readonly mDisposeBeforePageRemove = new CDisposableSet()
  private readonly mDisposeAfterPageRemove = new CDisposableSet()
  private readonly mTextureSnap: CCaptureTexture | undefined

  constructor(
    readonly mParamReqOpenUI: ParamReqOpenUI,
    private readonly engine: IHostEngine,
  ) {
    if (!marvoly.IS_CHECK_PAGE_TEXUTRE_LEAK) return
    this.mTextureSnap = new CCaptureTexture(() => engine.captureUsingTextures()).start()
  }

  /** Whether it was removed, or is being removed. */
  get isDisposed(): boolean {
    return this.mDisposeAfterPageRemove.isDisposed
  }

  /** Loads what the page names and has the engine build its view. Fails if the page is closed meanwhile. */
  async build(resources: PageResources): Promise<BuiltPage> {
    const request = this.mParamReqOpenUI
    this.mustBeOpen()
    this.engine.fetchPage(request)
    await Promise.all(resources.collectNeedList(request, this))
    this.mustBeOpen()
    const built = await this.engine.loadPage(request)
    const isLate = request.isWanted?.() === false
    if (this.isDisposed || isLate) this.engine.unloadPageSyn(request)
    this.mustBeOpen()
    if (isLate) throw new Needless(`没有人再等待页面:${request.page}`)
    this.mPageNode = built.pageView
    built.pageView.mParamRespOpenUI = built
    return built
  }

  /** Whoever opens a page asks this after every wait. */
  mustBeOpen() {
    if (this.isDisposed) throw new Needless(`页面实体不存在:${this.mParamReqOpenUI.page}`)
  }

  /** Tells the page that it was hidden or is seen again. Its trouble with that keeps no other page from coming or going. */
  tell(what: 'onPageFold' | 'onPageUnfold', isAlone?: boolean) {
    const { page } = this.mParamReqOpenUI
    const view = this.mPageNode
    if (view && !view[what]) getLogger().warn(`此页面没有继承接口${what}: {0}`, page)
    attempt(`页面${what}报错[${page}]:`, () => view?.[what]?.(isAlone))
  }

  /** Released while the view still exists. */
  addDisposeBeforePageRemove(disposable: IDispose | undefined) {
    this.mDisposeBeforePageRemove.add(disposable)
  }

  /** Released after the view is gone. */
  addDisposeAfterPageRemove(disposable: IDispose | undefined) {
    this.mDisposeAfterPageRemove.add(disposable)
  }

  /** Removes the page. Whatever fails on the way is logged and stops nothing: a page that is closed must go. */
  dispose(param?: unknown) {
    if (this.isDisposed) return
    const { page } = this.mParamReqOpenUI
    const view = this.mPageNode
    attempt(`关闭页面deafen报错[${page}]:`, () => view?.deafen?.())
    attempt(`关闭页面onPageClose报错[${page}]:`, () => view?.onPageClose?.(param))
    attempt(`释放页面资源报错[${page}]:`, () => this.mDisposeBeforePageRemove.dispose())
    // Without a view of its own, the node of that name may be another page's.
    attempt(`卸载页面unloadPageSyn报错[${page}]:`, () => view && this.engine.unloadPageSyn(this.mParamReqOpenUI))
    attempt(`释放页面资源报错[${page}]:`, () => this.mDisposeAfterPageRemove.dispose())
    if (view) view.mParamRespOpenUI = undefined
    this.mPageNode = undefined
    this.reportLeak()
  }

  private reportLeak() {
    const more = this.mTextureSnap?.end().diff().more
    if (more?.length) getLogger().warn(`纹理内存泄漏: ${megabytes(more)}  MB,\n${JSON.stringify(more, null, 2)}`)
  }
}

function attempt(failure: string, step: () => void) {
  try {
    step()
  } catch (error) {
    getLogger().warn(`${failure}{0}`, error)
  }
}
