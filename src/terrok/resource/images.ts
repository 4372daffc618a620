import { getLogger } from '../log/logger'
import { Resource, ResourceMap } from './resource'

/** A picture in a file of its own. */
export class CImage extends Resource {
  protected fetch() {
    return this.engine.loadImage(this.path)
  }

  protected release() {
    this.engine.unloadImageSyn(this.path)
  }
}

export class CImageManager extends ResourceMap<CImage> {
  /** Lists the pictures in use. */
  logUseImages() {
    for (const [path, { count }] of this.entries()) getLogger().warn(`ooo ${count} - ${path}`)
  }

  protected make(path: string) {
    return new CImage(path, this.engine)
  }
}
