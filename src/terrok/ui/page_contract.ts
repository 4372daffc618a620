import type { IDispose } from '../base/dispose'
import type { ParamReqOpenUI } from './open_request'

/** When the first content of a page stands. The clouds open then, and the host lifts its own cover. */
export type Ready =
  /** As soon as `setPageData` has run, with all that it awaits. */
  | 'at once'
  /** When the page says so, by `open.pagePrepared()`; also when loading has failed. */
  | 'later'
  /** The host hears nothing of it. */
  | 'never'

/** What every page implements. */
export interface IUIPage {
  ready: Ready
  /** Once, when the page has been built and shown, with what it is given: only the page itself knows the type of that. */
  setPageData(response: ParamRespOpenUI, params: never): unknown
  /** Before `onPageClose`: from here on it hears no events, also none that its closing causes. */
  deafen(): void
  /** Before the page is removed; `{ shutdownUI: true }` if the client ends, so that it saves what it will need again. */
  onPageClose(param?: unknown): void
  /** It was hidden by a page above. */
  onPageFold(): void
  /**
   * It is seen again, or should look whether something changed. `isAlone`: nobody has been anywhere or touched it, so what
   * is as before stays as it is, and sounds on.
   */
  onPageUnfold(isAlone?: boolean): void
}

/** A page's node, as far as the framework knows it. */
export interface PageView extends Partial<IUIPage> {
  visible: boolean
  /** What the page was opened with, as long as it is open. */
  mParamRespOpenUI?: (BuiltPage & Partial<ParamRespOpenUI>) | undefined
  /** Raises an event on the node. */
  event(type: string, ...args: unknown[]): unknown
}

/** A request together with the view that the engine built for it. */
export interface BuiltPage<P extends object = object> extends ParamReqOpenUI<P> {
  pageView: PageView
}

/** What a page gets: its request, its view, and what it can do for as long as it lives. */
export interface ParamRespOpenUI<P extends object = object> extends BuiltPage<P> {
  /** Loads a picture from the web; resolves with a path that can be shown. */
  loadURLImage(url: string): Promise<string>
  /** Loads further atlases. */
  loadAtlas(paths?: string[]): Promise<void>
  /** Listens to a message of the host or of the client, until the page is removed. */
  onMessage<T = unknown>(messageName: string, listener: (data: T) => void, receiver?: unknown): IDispose
  /** The first content stands: clouds open and the host lifts its own cover. Also to be called when loading failed. */
  pagePrepared(): void
  /** Released while the page's view still exists. */
  addDisposeBeforePageRemove(disposable: IDispose | undefined): void
  /** Released after the page's view is gone. */
  addDisposeAfterPageRemove(disposable: IDispose | undefined): void
}
