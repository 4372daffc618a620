import type { IDispose } from '../base/dispose'
import type { IHostEngine } from '../engine'
import type { ParamReqOpenUI } from '../ui/open_request'
import { CAtlasManager } from './atlases'
import { CImageManager } from './images'
import type { Handle } from './reference_map'
import type { Resource, ResourceMap } from './resource'
import { CTempletManager } from './templets'

/** Whoever holds resources for as long as a page lives. */
export interface ResourceOwner {
  addDisposeAfterPageRemove(disposable: IDispose): void
}

/** Finds and loads the files that pages show. */
export class PageResources {
  readonly images: CImageManager
  readonly atlases: CAtlasManager
  readonly templets: CTempletManager

  constructor(engine: IHostEngine) {
    this.images = new CImageManager(engine)
    this.atlases = new CAtlasManager(engine)
    this.templets = new CTempletManager(engine)
  }

  /** Has a picture loaded, from an atlas if one holds it. Whoever shows it disposes the result afterwards. */
  async loadImage(path: string): Promise<IDispose> {
    const frame = this.atlases.getImageInAtlas(path)
    if (frame) return frame
    const handle = this.images.get(path)
    try {
      await handle.obj.load()
    } catch (error) {
      handle.dispose()
      throw error
    }
    return handle
  }

  /** Takes what a page names for as long as it lives; returns the loads that it has to wait for. */
  collectNeedList({ atlas = [], templet = [] }: ParamReqOpenUI, owner: ResourceOwner): Promise<string>[] {
    const loads: Promise<string>[] = []
    for (const path of atlas) this.collectAtlas(path, owner, loads)
    for (const path of templet) this.collectTemplet(path, owner, loads)
    return loads
  }

  collectAtlas(path: string, owner: ResourceOwner, loads: Promise<string>[]) {
    return collect(this.atlases, path, owner, loads)
  }

  collectTemplet(path: string, owner: ResourceOwner, loads: Promise<string>[]) {
    return collect(this.templets, path, owner, loads)
  }
}

function collect<T extends Resource>(
  map: ResourceMap<T>,
  path: string,
  owner: ResourceOwner,
  loads: Promise<string>[],
): Handle<T> {
  // A page doesn't wait for what another has asked for already, unless that failed.
  const known = map.get(path, false)
  const handle = known ?? map.get(path)
  if (!known || handle.obj.idle) loads.push(handle.obj.load())
  // Last, because an owner that is gone gives it back at once.
  owner.addDisposeAfterPageRemove(handle)
  return handle
}
