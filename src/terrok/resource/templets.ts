/*
 * Loads and unloads skeleton files through the engine; the base classes share one object per path
 * and track its state.
 */
import { Resource, ResourceMap } from './resource'

/** A skeleton file. */
export class CTemplet extends Resource {
  protected fetch() {
    return this.engine.loadTemplet(this.path, 'TERROK_SPINE')
  }

  protected release() {
    this.engine.unloadTemplet(this.path)
  }
}

export class CTempletManager extends ResourceMap<CTemplet> {
  protected make(path: string) {
    return new CTemplet(path, this.engine)
  }
}
