import type { IHostEngine } from '../engine'
import { CReferenceMap } from './reference_map'

/** A file that the engine holds. */
export abstract class Resource {
  private loaded = false
  private pending: Promise<string> | undefined

  constructor(
    readonly path: string,
    protected readonly engine: IHostEngine,
  ) {}

  /** The load that is on its way. */
  get loading(): Promise<string> | undefined {
    return this.pending
  }

  /** Neither loaded nor on its way: it is new, or its load failed. */
  get idle(): boolean {
    return !this.loaded && !this.pending
  }

  /** Resolves with the path. After a failure it can be tried again. */
  load(): Promise<string> {
    if (this.loaded) return Promise.resolve(this.path)
    this.pending ??= this.fetch().then(
      () => {
        this.pending = undefined
        this.loaded = true
        return this.path
      },
      (error) => {
        this.pending = undefined
        throw error
      },
    )
    return this.pending
  }

  unload() {
    if (!this.loaded) return
    this.loaded = false
    this.release()
  }

  protected abstract fetch(): Promise<unknown>
  protected abstract release(): void
}

/** Files by path; each stays loaded as long as somebody refers to it. */
export abstract class ResourceMap<T extends Resource> extends CReferenceMap<string, T> {
  /** Given up while they were loading. They go when they have arrived, unless somebody wants them again by then. */
  private readonly leaving = new Map<string, T>()

  constructor(protected readonly engine: IHostEngine) {
    super()
  }

  protected abstract make(path: string): T

  protected createObject(path: string): T {
    const known = this.leaving.get(path)
    this.leaving.delete(path)
    return known ?? this.make(path)
  }

  protected destroyObject(path: string, resource: T) {
    if (!resource.loading) return resource.unload()
    this.leaving.set(path, resource)
    const leave = () => {
      if (this.leaving.get(path) !== resource) return
      this.leaving.delete(path)
      resource.unload()
    }
    resource.loading.then(leave, leave)
  }
}
