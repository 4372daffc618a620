import { Timers } from './timers'

/** Ticks a second: enough for smooth motion, and half the work of a full frame rate on a cheap tablet. */
export const TICK_RATE = 30

/** Ms by which an event may come late at most; some browsers count its time from elsewhere. */
const LATEST = 5000

/** Ms without a tick after which the client was hidden, or too busy to draw. */
const LONG = 500

/**
 * The one clock. Timers, tweens, skeletons and frame callbacks run from it, and nothing else in `src/`
 * asks the platform for the time or for a callback. A test steps it with `advance`.
 */
export class Clock extends Timers {
  /** Nominal ticks a second. */
  readonly rate = TICK_RATE
  private shift = 0
  private stopped: number | undefined = Date.now()
  private frame = 0
  /** When the browser drew the frame of the last tick. */
  private drawn = 0

  /** After a long time without a tick the present: what begins before the next one would be over with it. */
  override get time(): number {
    const now = this.at()
    return now - this.ticked > LONG ? now : this.ticked
  }

  /** Time of day in ms. It leaps when the device has slept, or its clock is set: `at` measures. */
  now(): number {
    return Math.round(this.stopped ?? Date.now() + this.shift)
  }

  /**
   * Ms since the clock was made, between two ticks, too; at an event if one is given, which a busy page hears late. This
   * is what measures: it goes on while the client is hidden, and nobody moves it who sets the device's clock, as `now` is
   * moved. Some tablets hold it while they are asleep. The time of day would tell how long, but a night can't be told
   * from a clock that was set ahead, and nobody may lose a match by that; whoever plays sees nothing on a dark screen.
   */
  at(event?: { readonly timeStamp: number }): number {
    if (this.stopped !== undefined) return this.ticked
    const now = performance.now()
    const late = now - (event?.timeStamp ?? now)
    return this.ticked + (now - this.drawn - (late > 0 && late < LATEST ? late : 0)) * this.speed
  }

  /** Whole ms since a moment that `at` told. */
  since(moment: number): number {
    return Math.round(this.at() - moment)
  }

  /** Follows the browser's frames from here on. */
  start() {
    if (this.stopped === undefined) return
    this.shift = this.stopped - Date.now()
    this.stopped = undefined
    this.drawn = performance.now()
    // A display may run at 60, 90 or 120 Hz: a tick falls on the first frame at which it is due.
    const due = 1000 / this.rate - 4
    const onFrame = (at: number) => {
      this.frame = requestAnimationFrame(onFrame)
      const ms = at - this.drawn
      if (ms < due) return
      this.drawn = at
      this.tick(ms * this.speed)
    }
    this.frame = requestAnimationFrame(onFrame)
  }

  /** Stands still until `advance` or `start`; a test begins with this. */
  stop() {
    if (this.stopped !== undefined) return
    this.stopped = this.now()
    cancelAnimationFrame(this.frame)
  }

  /** Runs every tick of the next `ms` milliseconds at once, and moves the time of day along. */
  advance(ms: number) {
    const step = 1000 / this.rate
    const count = Math.ceil(ms / step - 1e-6)
    // Counted from here on, as adding up thousands of fractions would drift.
    const { stopped, shift, ticked } = this
    let done = 0
    for (let i = 1; i <= count; i++) {
      const next = Math.min(ms, i * step)
      if (stopped === undefined) this.shift = shift + next
      else this.stopped = stopped + next
      this.tick((next - done) * this.speed)
      if (this.speed === 1) this.ticked = ticked + next
      done = next
    }
  }

  /** Moves the time of day alone, as a night's sleep does, or a parent who sets the device's clock ahead or back. */
  leap(ms: number) {
    if (this.stopped === undefined) this.shift += ms
    else this.stopped += ms
  }
}

export const clock = new Clock()
