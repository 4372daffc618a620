import { guarded } from '../../clock/timers'
import type { CDisposableSet, IDispose } from './dispose'
import { type CIterator, CList } from './list'

export type Listener<T> = (value: T) => void

/** Told as listeners come and go, so that an emitter can itself listen only while somebody listens to it. */
export interface EmitterHooks<T> {
  onFirstListenerAddBefore?(emitter: CEventEmitter<T>): void
  onFirstListenerAddAfter?(emitter: CEventEmitter<T>): void
  onListenerAddAfter?(emitter: CEventEmitter<T>, listener: Listener<T>, receiver?: unknown): void
  /** Also when the emitter is disposed while it has listeners. */
  onLastListenerRemoveAfter?(emitter: CEventEmitter<T>): void
}

interface Entry<T> {
  listener: Listener<T>
  receiver: unknown
}

/**
 * Delivers events whole and in the order in which they were fired: what a listener fires meanwhile waits
 * until all have heard the event before it. One that throws keeps nothing from the others, nor from whoever fired.
 */
export class CEventEmitter<T = unknown> implements IDispose {
  /** Does nothing; the `dispose` of subscriptions that never began. */
  static readonly EMPTY_DISPOSE = () => {}

  private disposed = false
  private readonly listeners = new CList<Entry<T>>()
  private readonly pending = new CList<{ entry: Entry<T>; value: T }>()

  constructor(
    readonly eventName: string,
    private readonly hooks: EmitterHooks<T> = {},
  ) {}

  get isDisposed(): boolean {
    return this.disposed
  }

  /** Subscribes until the result is disposed. Can be handed on by itself; `container` takes the result as well. */
  readonly event = (listener: Listener<T>, receiver?: unknown, container?: CDisposableSet | IDispose[]): IDispose => {
    if (this.disposed) return { dispose: CEventEmitter.EMPTY_DISPOSE }
    const first = this.listeners.empty
    if (first) this.hooks.onFirstListenerAddBefore?.(this)
    const place = this.listeners.push_back({ listener, receiver })
    if (first) this.hooks.onFirstListenerAddAfter?.(this)
    this.hooks.onListenerAddAfter?.(this, listener, receiver)
    const subscription = this.subscription(place)
    if (Array.isArray(container)) container.push(subscription)
    else container?.add(subscription)
    return subscription
  }

  /** Calls everybody who listens at this moment, in the order of subscription. */
  fire(value: T) {
    const all = this.listeners.iterator()
    while (all.next()) this.pending.push_back({ entry: all.value!, value })
    // A fire within this loop empties the queue itself, first what is left of this event, then its own.
    while (!this.pending.empty) {
      const { entry, value } = this.pending.pop_front()!
      guarded(entry.listener, entry.receiver as object, value)
    }
  }

  /** Drops all listeners and whatever still waits for delivery. */
  dispose() {
    if (this.disposed) return
    this.disposed = true
    const heard = !this.listeners.empty
    this.listeners.clear()
    this.pending.clear()
    if (heard) this.hooks.onLastListenerRemoveAfter?.(this)
  }

  private subscription(place: CIterator<Entry<T>>): IDispose {
    let ended = false
    return {
      dispose: () => {
        if (ended || this.disposed) return
        ended = true
        this.listeners.remove_by_iterator(place)
        if (this.listeners.empty) this.hooks.onLastListenerRemoveAfter?.(this)
      },
    }
  }
}
