import type { ParamReqProto } from './request/envelope'
import type { E_UI_TYPE, ParamReqOpenUI } from './ui/open_request'
import type { BuiltPage, PageView } from './ui/page_contract'

/** What an atlas holds: a picture's path is the prefix and its frame's name. */
export interface AtlasData {
  frames?: Record<string, unknown>
  meta: { prefix: string }
}

/** Textures of one address in the graphics memory. */
export interface TextureRecord {
  url: string
  width: number
  height: number
  /** Bytes of one of them. */
  ram: number
  count: number
}

export interface VideoRequest {
  url: string
  showControler?: boolean
  autoPlay?: boolean
}

/**
 * All that the framework knows of the 2D engine.
 * Paths are those of files under the client's root; a `group` names who loads them.
 */
export interface IHostEngine {
  /** The stage has a new size. */
  updateSize(): void
  /** Removes all layers and all resources. */
  dispose(): void
  loadPlist(path: string, group: string): Promise<AtlasData>
  unloadPlistSyn(path: string): void
  loadImage(path: string): Promise<string>
  unloadImageSyn(path: string): void
  /** Loads a skeleton file. */
  loadTemplet(path: string, group: string): Promise<string>
  unloadTemplet(path: string): void
  /** Begins to bring a page's code, which is needed once its files are here. The page may ask for its data meanwhile. */
  fetchPage(request: ParamReqOpenUI): void
  /** Builds a page, names it after itself and puts it on its layer. */
  loadPage(param: ParamReqOpenUI): Promise<BuiltPage>
  /** Removes the page's node from its layer and destroys it; fine if there is none. */
  unloadPageSyn(param: ParamReqOpenUI): void
  /** What lies in the graphics memory, to find leaks. */
  captureUsingTextures(): { list: TextureRecord[] }
  /** Shows a video above everything. */
  playVideo(param: VideoRequest): void
  /** Stops and resumes drawing. */
  setEngineRenderState(isWork: boolean): Promise<void>
  /** Tells the child that the network is gone. */
  onNetworkTimeOut(param: ParamReqProto & { errCode: number; errMsg: string }): void
  /** Destroys whatever nothing refers to. */
  clearResUnused(forceLock: boolean): void
  /** Blocks and allows taps; `tag` says for whom. */
  screenTouchable(value: boolean, tag?: string): void
  /** Nodes on a layer. */
  getLength(type: E_UI_TYPE): number
  /** The first node of that name on a layer. */
  getUIByName(type: E_UI_TYPE, name: string): PageView | null
}
