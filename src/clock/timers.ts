/** Whoever a timer belongs to: a node, a page, a class, the app. Its timers end when it is destroyed. */
export type Owner = object & { readonly destroyed?: boolean }

/** Called on its owner, with the ms that have passed since the timer last ran (or was set). */
export type Callback = (ms: number) => void

interface Timer {
  owner: Owner
  fn: Callback
  /** Time or tick at which it runs next. */
  due: number
  /** Ms or ticks between two runs; 0 runs once. */
  period: number
  ticks: boolean
  /** When it last ran, for the ms that its callback gets. */
  last: number
  ended: boolean
}

/**
 * Timers with owners. Setting one again for the same owner and function replaces it; a new closure adds one.
 * A callback that throws is reported and doesn't stop the others.
 */
export class Timers {
  /** Ms since the clock was made, as of this tick. */
  protected ticked = 0
  /** Ticks since the clock was made. */
  ticks = 0
  /** 1 is real time; 2 runs everything twice as fast. */
  speed = 1
  /** The stage draws here, when all else of a tick is done. */
  afterTick: (() => void) | undefined
  private readonly owners = new Map<Owner, Map<Callback, Timer>>()
  private readonly latest = new Map<Owner, Set<Callback>>()
  private queue: Timer[] = []

  /** Ms since the clock was made, from which all that begins now counts: those of this tick, so that it stays in step. */
  get time(): number {
    return this.ticked
  }

  /** Once, after `ms`. */
  once(ms: number, owner: Owner, fn: Callback) {
    this.add(owner, fn, ms, 0, false)
  }

  /** Every `ms`, first after one period; at most once a tick, so that 1 means every tick. */
  loop(ms: number, owner: Owner, fn: Callback) {
    this.add(owner, fn, ms, Math.max(ms, 1), false)
  }

  /** Once, after so many ticks. */
  onceTicks(ticks: number, owner: Owner, fn: Callback) {
    this.add(owner, fn, Math.max(ticks, 1), 0, true)
  }

  /** Every so many ticks; 1 runs in each. */
  loopTicks(ticks: number, owner: Owner, fn: Callback) {
    this.add(owner, fn, Math.max(ticks, 1), Math.max(ticks, 1), true)
  }

  /** Once at the end of this tick (outside of a tick: of the next), however often it is asked for. */
  later(owner: Owner, fn: Callback) {
    if (owner.destroyed) return
    let fns = this.latest.get(owner)
    if (!fns) this.latest.set(owner, (fns = new Set()))
    fns.add(fn)
  }

  /** Ends one timer; one that doesn't run is fine. */
  clear(owner: Owner, fn: Callback) {
    const timers = this.owners.get(owner)
    const timer = timers?.get(fn)
    if (timer) {
      timer.ended = true
      timers?.delete(fn)
      if (!timers?.size) this.owners.delete(owner)
    }
    this.latest.get(owner)?.delete(fn)
  }

  /** Ends all timers of an owner. */
  clearAll(owner: Owner) {
    for (const timer of this.owners.get(owner)?.values() ?? []) timer.ended = true
    this.owners.delete(owner)
    this.latest.delete(owner)
  }

  /** Whether this timer still waits or runs. */
  has(owner: Owner, fn: Callback): boolean {
    return !!this.owners.get(owner)?.has(fn) || !!this.latest.get(owner)?.has(fn)
  }

  /** How many timers wait or run, for leak tests. */
  get count(): number {
    let count = 0
    for (const timers of this.owners.values()) count += timers.size
    for (const fns of this.latest.values()) count += fns.size
    return count
  }

  protected tick(ms: number) {
    this.ticked += ms
    this.ticks++
    const queue = this.queue
    // Timers that are set from here on have their turn in the next tick.
    const count = queue.length
    for (let i = 0; i < count; i++) {
      const timer = queue[i]
      if (!timer.ended && timer.due <= (timer.ticks ? this.ticks : this.ticked + 1e-6)) this.run(timer)
    }
    // Filtered afterwards, as callbacks add to the queue while it runs.
    if (queue.some((t) => t.ended)) this.queue = queue.filter((t) => !t.ended)
    this.runLatest()
    this.afterTick?.()
  }

  private add(owner: Owner, fn: Callback, wait: number, period: number, ticks: boolean) {
    if (owner.destroyed) return
    this.clear(owner, fn)
    let timers = this.owners.get(owner)
    if (!timers) this.owners.set(owner, (timers = new Map()))
    const due = (ticks ? this.ticks : this.time) + wait
    const timer = { owner, fn, due, period, ticks, last: this.time, ended: false }
    timers.set(fn, timer)
    this.queue.push(timer)
  }

  private run(timer: Timer) {
    const owner = timer.owner
    if (owner.destroyed) return this.clearAll(owner)
    // After a busy time the browser may tell a frame that was due before the timer was set.
    const ms = Math.max(0, this.ticked - timer.last)
    timer.last = Math.max(timer.last, this.ticked)
    if (timer.period) {
      const now = timer.ticks ? this.ticks : this.ticked
      // Stays on its beat; beats that a slow tick missed are not made up for.
      timer.due += timer.period * Math.max(1, Math.floor((now - timer.due) / timer.period + 1e-6) + 1)
    } else this.clear(owner, timer.fn)
    guarded(timer.fn, owner, ms)
  }

  private runLatest() {
    // Asked for while these run, a callback has its turn in the same tick, up to a bound that stops endless circles.
    for (let round = 0; this.latest.size && round < 10; round++) {
      const all = [...this.latest]
      this.latest.clear()
      for (const [owner, fns] of all) for (const fn of fns) if (!owner.destroyed) guarded(fn, owner, 0)
    }
  }
}

/** Calls a stranger: what it throws is reported, and whoever calls goes on. */
export function guarded<Args extends unknown[]>(fn: (...args: Args) => void, owner: object, ...args: Args) {
  try {
    fn.apply(owner, args)
  } catch (error) {
    console.error(error)
  }
}
