import type { IDispose } from '../base/dispose'
import { once } from '../config/helpers'
import { marvoly } from '../config/marvoly'
import type { IHostEngine } from '../engine'
import { getLogger } from '../log/logger'
import { Resource, ResourceMap } from './resource'

/** Which loaded atlas holds a picture. Of two that hold it, the one that was loaded last. */
type FrameIndex = Map<string, CAtlas>

/** Many pictures in one file. */
export class CAtlas extends Resource {
  private users = 0
  /** Its pictures, each with the number of its users while leaks are looked for. */
  private readonly images = new Map<string, number>()

  constructor(
    path: string,
    engine: IHostEngine,
    private readonly index: FrameIndex,
  ) {
    super(path, engine)
  }

  /** How many hold one of its pictures. */
  getUserCount(): number {
    return this.users
  }

  /** Notes a user of one picture until the result is disposed. That alone doesn't keep the atlas loaded. */
  useImage(url: string): IDispose {
    this.count(url, 1)
    return { dispose: once(() => this.count(url, -1)) }
  }

  /** Lists its pictures in use. */
  logUseImages() {
    for (const [url, users] of this.images) if (users > 0) getLogger().warn(`${url}还有${users}个引用`)
  }

  protected async fetch() {
    const { frames, meta } = await this.engine.loadPlist(this.path, 'TERROK_PLIST')
    for (const name of Object.keys(frames ?? {})) {
      this.images.set(meta.prefix + name, 0)
      this.index.set(meta.prefix + name, this)
    }
  }

  protected release() {
    if (this.users > 0) {
      getLogger().warn(`图集${this.path}还被占用[${this.users}], 强制卸载, 请检查页面是否释放`)
      this.logUseImages()
    }
    // Also those that another atlas holds: they are then loaded as single pictures.
    for (const url of this.images.keys()) this.index.delete(url)
    this.images.clear()
    this.engine.unloadPlistSyn(this.path)
  }

  private count(url: string, change: number) {
    this.users += change
    if (!marvoly.IS_CHECK_PAGE_TEXUTRE_LEAK) return
    const users = this.images.get(url)
    if (users === undefined) getLogger().warn(`没有找到图片:${url}`)
    else this.images.set(url, users + change)
  }
}

export class CAtlasManager extends ResourceMap<CAtlas> {
  private readonly index: FrameIndex = new Map()

  /** Notes a user of a picture that lies in a loaded atlas; nothing if it lies in none. */
  getImageInAtlas(url: string): IDispose | undefined {
    return this.index.get(url)?.useImage(url)
  }

  /** Lists the pictures in use, of one atlas or of all. */
  logAtlasUseImages(atlas?: string) {
    for (const [path, { obj }] of this.entries()) if (!atlas || atlas === path) obj.logUseImages()
  }

  protected make(path: string) {
    return new CAtlas(path, this.engine, this.index)
  }
}
