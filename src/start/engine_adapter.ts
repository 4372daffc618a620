import type { Built } from '../core/layout/page'
import { loadPage, lookupPageClass } from '../core/layout/registry'
import { log, warn } from '../core/tools/log'
import { onShowTips } from '../core/tools/overlays'
import { loader } from '../engine/loader/loader'
import { textures } from '../engine/loader/textures'
import { Node } from '../engine/node'
import { Video } from '../engine/nodes/video'
import { sound } from '../engine/sound/sound'
import { stage } from '../engine/stage'
import type { AtlasData, IHostEngine, TextureRecord, VideoRequest } from '../terrok/engine'
import { getLogger } from '../terrok/log/logger'
import type { ParamReqProto } from '../terrok/request/envelope'
import { E_UI_TYPE, type ParamReqOpenUI } from '../terrok/ui/open_request'
import type { BuiltPage } from '../terrok/ui/page_contract'
import { buildPage, type PageNode } from './build_page'

/** Atlases that come and go with nearly every page: only their textures are let go. */
const lockRes = ['pages/main_ui/assets.atlas', 'pages/main_ui/cards.atlas', 'pages/main_ui/cards_en.atlas']

/**
 * The name under which the framework has a file loaded. Each has its own: a picture may bring the atlas that it lies in,
 * which must not go with it if a page has asked for that atlas.
 */
const groupOf = (path: string) => `terrok ${path}`

/** The framework's way to the engine: pages on their layers, and the files that they show. */
export class CEngineAdapter implements IHostEngine {
  /** The layers that all pages lie on, by `E_UI_TYPE`; a higher one is drawn above. */
  readonly mUILayer: Node[] = []
  /** The stage's height before it changed last. */
  private height = stage.height

  constructor() {
    for (let type = 0; type < E_UI_TYPE.MAX; type++) {
      const layer = Object.assign(new Node(), { name: E_UI_TYPE[type], top: 0, bottom: 0, left: 0, right: 0 })
      layer.mouseThrough = true
      this.mUILayer.push(stage.addChild(layer))
    }
    stage.on('resize', this, this.updateSize)
  }

  /** The layers follow the stage by themselves; pages without pins do here, if they are as high as it was. */
  updateSize() {
    const { height, design } = stage
    log(`舞台高度:${height}`)
    for (const { children } of this.mUILayer)
      for (const page of children) if (page.height === this.height || page.height >= design.height) page.height = height
    this.height = height
  }

  dispose() {
    stage.off('resize', this, this.updateSize)
    for (const layer of this.mUILayer.splice(0)) layer.destroy()
    loader.releaseAll()
    // What pages of this run still wait for may be wanted by the next run.
    this.unloadImageSyn = this.unloadPlistSyn = this.unloadTemplet = () => {}
  }

  // Pages

  fetchPage({ page, params = {} }: ParamReqOpenUI) {
    const ask = () => (lookupPageClass(page) as Partial<Built> | undefined)?.askAhead?.(params)
    loadPage(page).then(ask).catch(warn)
  }

  async loadPage(request: ParamReqOpenUI): Promise<BuiltPage> {
    const pageView = await buildPage(request)
    await textures.ready()
    try {
      const layer = this.mUILayer[request.type]
      if (!layer) throw new Error(`层级不存在:${request.type}`)
      layer.addChild(pageView)
    } catch (error) {
      // It may have broken as it woke up, and would lie there for ever and take all taps.
      pageView.destroy()
      throw error
    }
    return { ...request, pageView }
  }

  unloadPageSyn({ type, page }: ParamReqOpenUI) {
    this.getUIByName(type, page)?.destroy()
    stage.releaseSpares()
  }

  getLength(type: E_UI_TYPE): number {
    return this.mUILayer[type]?.numChildren ?? 0
  }

  getUIByName(type: E_UI_TYPE, name: string): PageNode | null {
    return this.mUILayer[type]?.childByName<PageNode>(name) ?? null
  }

  // Files

  async loadPlist(path: string): Promise<AtlasData> {
    getLogger().debug('加载图集:{0}', path)
    const atlas = await loader.load(path, { kind: 'atlas', group: groupOf(path) })
    if (!atlas) throw new Error(`图集加载失败:${path}`)
    return atlas.data as AtlasData
  }

  unloadPlistSyn(path: string) {
    getLogger().debug('卸载图集:{0}', path)
    if (lockRes.includes(path)) loader.releaseAtlasTextures(path, groupOf(path))
    else loader.releaseFor(groupOf(path), path)
  }

  async loadImage(path: string): Promise<string> {
    const isHere = loader.has(path)
    if (!(await loader.load(path, { kind: 'image', group: groupOf(path) }))) throw new Error(`图片加载失败:${path}`)
    getLogger().debug(isHere ? '图片已存在:{0}, 无需加载' : '加载图片:{0}', path)
    return path
  }

  unloadImageSyn(path: string) {
    getLogger().debug('卸载图片:{0}', path)
    loader.releaseFor(groupOf(path), path)
  }

  async loadTemplet(path: string): Promise<string> {
    if (!(await loader.load(path, { kind: 'binary', group: groupOf(path) })))
      throw new Error(`骨骼动画载入失败:${path}`)
    return path
  }

  unloadTemplet(path: string) {
    getLogger().debug('卸载骨骼动画:{0}', path)
    loader.releaseFor(groupOf(path), path)
  }

  clearResUnused() {
    loader.releaseUnused()
  }

  captureUsingTextures(): { list: TextureRecord[] } {
    const list = textures.list().map(({ address: url, width, height, bytes: ram }) => ({ url, width, height, ram }))
    return { list: list.map((texture) => ({ ...texture, count: 1 })) }
  }

  // The stage

  playVideo({ url, showControler = false, autoPlay = false }: VideoRequest) {
    const film = Object.assign(new Video(), { address: url, controls: showControler, autoplay: autoPlay })
    this.mUILayer[E_UI_TYPE.TRANSLATE].addComponent(film)
  }

  /** A client that nobody sees isn't heard either: the child may sit in a lesson of the host. */
  async setEngineRenderState(isWork: boolean) {
    stage.visible = isWork
    sound.muted = !isWork
  }

  /** Pages guard themselves against a second tap. */
  screenTouchable() {}

  onNetworkTimeOut({ errCode, proto }: ParamReqProto & { errCode: number }) {
    getLogger().warn('服务器无响应, 错误码:{0}, 超时请求为:{1}', errCode, proto)
    onShowTips('网络超时, 请重试~')
  }
}
