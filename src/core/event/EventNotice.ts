import type { Owner } from '../../clock/timers'
import { Emitter } from '../../engine/emitter'

// biome-ignore lint/suspicious/noExplicitAny: a listener names its own parameters
type Listener = (...args: any[]) => unknown

/** The app's event bus: pages, models and controls tell each other what happened, and know nothing of each other. */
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
  Emit(name: string, data?: unknown): boolean {
    const args = Array.isArray(data) ? data : data === undefined ? [] : [data]
    return this.bus.event(name, ...args)
  }

  /**
   * Calls `fn` on `caller` at each event, with `arg` (if any) before the event's own data. Adding the same again
   * replaces it.
   */
  AddNotice(name: string, caller: Owner, fn: Listener, arg?: unknown) {
    this.bus.on(name, caller, fn, arg ? [arg] : [])
  }

  /** The same for the next event only. */
  AddOnceNotice(name: string, caller: Owner, fn: Listener, arg?: unknown) {
    this.bus.once(name, caller, fn, arg ? [arg] : [])
  }

  /** Removes what was added with the same caller and function; with `onceOnly` just if it was for the next event. */
  RemoveNotice(name: string, caller: Owner, fn: Listener, onceOnly = false) {
    this.bus.off(name, caller, fn, onceOnly)
  }

  /** Adds a table of listeners, by the names of their events. */
  AddNotices(caller: Owner, listeners: Readonly<Record<string, Listener>>) {
    for (const [name, fn] of Object.entries(listeners)) this.AddNotice(name, caller, fn)
  }

  RemoveNotices(caller: Owner, listeners: Readonly<Record<string, Listener>>) {
    for (const [name, fn] of Object.entries(listeners)) this.RemoveNotice(name, caller, fn)
  }

  /** Removes every listener of an event. */
  RemoveAllNotice(name: string) {
    this.bus.offAll(name)
  }

  /** How many listeners there are, for leak tests. */
  get listenerCount(): number {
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
