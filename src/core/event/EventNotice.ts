import type { Owner } from '../../clock/timers'
import { Emitter } from '../../engine/emitter'

/** What the events carry, by their names: see `model/event_values.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled where the records are known
export interface EventValues {}

// biome-ignore lint/suspicious/noExplicitAny: nobody knows what a name that is made at run time carries
type Anything = any[]
type Values<K> = K extends keyof EventValues ? EventValues[K] : Anything
type Listener<V extends unknown[] = Anything> = (...values: V) => unknown
/** A value by itself, or several as a list. */
type Data<V extends unknown[]> = V extends [] ? [] : [] extends V ? [data?: V | V[0]] : [data: V | OnlyOne<V>]
type OnlyOne<V> = V extends [infer One] ? One : never
type Listeners<T> = { readonly [K in keyof T]: Listener<Values<K>> }

/**
 * The app's event bus: pages, models and controls tell each other what happened, and know nothing of each other. Who is
 * `destroyed` hears nothing more, and needn't remove what it has added.
 */
export class EventNotice {
  private static one: EventNotice | undefined
  private readonly bus = new Bus()

  static instance(): EventNotice {
    return (EventNotice.one ??= new EventNotice())
  }

  /**
   * Raises an event; tells whether anyone listened. A list goes to the listeners as their arguments, one by one: to
   * hand over a list itself, wrap it in another.
   */
  Emit<K extends string>(name: K, ...data: Data<Values<K>>): boolean
  Emit(name: string, data?: unknown): boolean {
    const args = Array.isArray(data) ? data : data === undefined ? [] : [data]
    return this.bus.event(name, ...args)
  }

  /**
   * Calls `fn` on `caller` at each event, with `arg` (if any) before the event's own data. Adding the same again
   * replaces it.
   */
  AddNotice<K extends string>(name: K, caller: Owner, fn: Listener<Values<K>>): void
  AddNotice<K extends string, A>(name: K, caller: Owner, fn: Listener<[arg: A, ...Values<K>]>, arg: A): void
  AddNotice(name: string, caller: Owner, fn: Listener, arg?: unknown) {
    this.bus.sweep()
    this.bus.on(name, caller, fn, arg ? [arg] : [])
  }

  /** Calls `fn` as `AddNotice` does, but at the next event only. */
  AddOnceNotice<K extends string>(name: K, caller: Owner, fn: Listener<Values<K>>): void
  AddOnceNotice<K extends string, A>(name: K, caller: Owner, fn: Listener<[arg: A, ...Values<K>]>, arg: A): void
  AddOnceNotice(name: string, caller: Owner, fn: Listener, arg?: unknown) {
    this.bus.sweep()
    this.bus.once(name, caller, fn, arg ? [arg] : [])
  }

  /** Removes what was added with the same caller and function; with `onceOnly` just if it was for the next event. */
  RemoveNotice(name: string, caller: Owner, fn: Listener, onceOnly = false) {
    this.bus.off(name, caller, fn, onceOnly)
  }

  /** Adds a table of listeners, by the names of their events. */
  AddNotices<T extends Listeners<T>>(caller: Owner, listeners: T) {
    for (const [name, fn] of Object.entries<Listener>(listeners)) this.AddNotice(name, caller, fn)
  }

  /** Removes all that a caller has added. */
  forget(caller: Owner) {
    this.bus.offOwner(caller)
  }

  /** Removes every listener of an event. */
  RemoveAllNotice(name: string) {
    this.bus.offAll(name)
  }

  /** How many listeners there are, for leak tests. */
  get listenerCount(): number {
    this.bus.sweep()
    return this.bus.listenerCount
  }
}

/** One page's mistake must not keep an event from the others, nor stop whoever raised it. */
class Bus extends Emitter {
  protected override deliver(...call: Parameters<Emitter['deliver']>) {
    try {
      super.deliver(...call)
    } catch (error) {
      console.error(error)
    }
  }
}
