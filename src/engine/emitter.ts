import type { Owner } from '../clock/timers'

/** Arguments of each event by its name. Events that the table doesn't name may carry anything. */
export type EventTable = Record<never, unknown[]>

// biome-ignore lint/suspicious/noExplicitAny: a listener names its own parameters for events of its own
type Anything = any[]
type Heard<E, K> = (...args: K extends keyof E ? (E[K] extends unknown[] ? E[K] : never) : Anything) => void

interface Listener {
  owner: Owner
  fn: (...args: Anything) => unknown
  args: unknown[] | undefined
  once: boolean
  gone: boolean
}

/**
 * Raises events, delivered within the call in the order of registration.
 *
 * Binding the same owner and function again replaces the old binding and moves it to the end. A listener that is
 * removed during a delivery is not called any more; one that is added during a delivery waits for the next.
 */
export class Emitter<E extends object = EventTable> {
  private listeners?: Map<string, Listener[]>

  /** Calls `fn` on `owner` at each event, with `args` (if any) before the event's own. */
  on<K extends string>(type: K | (keyof E & string), owner: Owner, fn: Heard<E, K>): this
  on(type: string, owner: Owner, fn: (...args: Anything) => void, args: unknown[]): this
  on(type: string, owner: Owner, fn: (...args: Anything) => void, args?: unknown[]): this {
    return this.addListener(type, owner, fn, args, false)
  }

  /** Calls `fn` as `on` does, but at the next event only. */
  once<K extends string>(type: K | (keyof E & string), owner: Owner, fn: Heard<E, K>): this
  once(type: string, owner: Owner, fn: (...args: Anything) => void, args: unknown[]): this
  once(type: string, owner: Owner, fn: (...args: Anything) => void, args?: unknown[]): this {
    return this.addListener(type, owner, fn, args, true)
  }

  /** Removes one binding; with `onceOnly` just if it was for the next event. */
  off(type: string, owner: Owner, fn: (...args: Anything) => void, onceOnly = false): this {
    this.dropListeners(type, (l) => l.owner === owner && l.fn === fn && (l.once || !onceOnly))
    return this
  }

  /** Removes every binding of one event, or of all. */
  offAll(type?: string): this {
    for (const name of type === undefined ? [...(this.listeners?.keys() ?? [])] : [type])
      this.dropListeners(name, () => true)
    return this
  }

  /** Removes every binding of one owner. */
  offOwner(owner: Owner): this {
    for (const name of [...(this.listeners?.keys() ?? [])]) this.dropListeners(name, (l) => l.owner === owner)
    return this
  }

  /** Removes those whose owners have ended. They hear nothing in any case; this gives back what they hold. */
  sweep() {
    const isOver = ({ owner }: Listener) => !!owner.destroyed
    for (const [name, list] of [...(this.listeners ?? [])]) if (list.some(isOver)) this.dropListeners(name, isOver)
  }

  /** Raises an event; tells whether anyone listened. */
  event<K extends string>(
    type: K | (keyof E & string),
    ...args: K extends keyof E ? (E[K] extends unknown[] ? E[K] : never) : Anything
  ): boolean {
    const list = this.listeners?.get(type)
    if (!list) return false
    let heard = false
    for (const listener of [...list]) {
      if (listener.gone) continue
      if (listener.once || listener.owner.destroyed) this.dropListeners(type, (l) => l === listener)
      if (listener.owner.destroyed) continue
      heard = true
      this.deliver(listener.fn, listener.owner, listener.args ? [...listener.args, ...args] : args)
    }
    return heard
  }

  /** Whether anyone listens to this event. */
  listens(type: string): boolean {
    return !!this.listeners?.has(type)
  }

  /** How many bindings there are, for leak tests. */
  get listenerCount(): number {
    let count = 0
    for (const list of this.listeners?.values() ?? []) count += list.length
    return count
  }

  protected deliver(fn: Listener['fn'], owner: Owner, args: unknown[]) {
    fn.apply(owner, args)
  }

  private addListener(
    type: string,
    owner: Owner,
    fn: Listener['fn'],
    args: unknown[] | undefined,
    once: boolean,
  ): this {
    if ((this as Owner).destroyed || owner.destroyed) return this
    this.off(type, owner, fn)
    this.listeners ??= new Map()
    const list = this.listeners.get(type)
    const listener = { owner, fn, args, once, gone: false }
    if (list) list.push(listener)
    else this.listeners.set(type, [listener])
    return this
  }

  private dropListeners(type: string, which: (listener: Listener) => boolean) {
    const list = this.listeners?.get(type)
    if (!list) return
    const left = list.filter((l) => {
      const gone = which(l)
      if (gone) l.gone = true
      return !gone
    })
    if (left.length) this.listeners?.set(type, left)
    else this.listeners?.delete(type)
  }
}
