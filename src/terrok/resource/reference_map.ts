import type { IDispose } from '../base/dispose'
import { once } from '../config/helpers'

/** One reference to a shared object; whoever takes it gives it back once. */
export interface Handle<T> extends IDispose {
  readonly obj: T
}

/** Shared objects by key: made for the first who asks, destroyed when the last reference is given back. */
export abstract class CReferenceMap<K, T> implements IDispose {
  private disposed = false
  private readonly references = new Map<K, { obj: T; count: number }>()

  /** How many objects are referred to. */
  get size(): number {
    return this.references.size
  }

  /** A reference; none if the object doesn't exist and isn't to be made, or if the map is disposed. */
  get(key: K): Handle<T>
  get(key: K, notExistThenCreate: boolean): Handle<T> | undefined
  get(key: K, notExistThenCreate = true): Handle<T> | undefined {
    let entry = this.references.get(key)
    if (!entry) {
      if (!notExistThenCreate || this.disposed) return undefined
      entry = { obj: this.createObject(key), count: 0 }
      this.references.set(key, entry)
    }
    const held = entry
    held.count++
    return { obj: held.obj, dispose: once(() => this.giveBack(key, held)) }
  }

  /** Forgets all objects. They are still destroyed when their last references are given back. */
  dispose() {
    this.disposed = true
    this.references.clear()
  }

  protected abstract createObject(key: K): T
  protected abstract destroyObject(key: K, obj: T): void

  /** All objects with the number of their references. */
  protected entries(): [K, { obj: T; count: number }][] {
    return [...this.references]
  }

  private giveBack(key: K, entry: { obj: T; count: number }) {
    if (--entry.count > 0) return
    if (this.references.get(key) === entry) this.references.delete(key)
    this.destroyObject(key, entry.obj)
  }
}
