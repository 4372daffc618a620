import { clock } from '../clock/clock'
import type { Owner } from '../clock/timers'
import { type Ease, linear } from './ease'

/** End values of the target's own numeric properties. */
export type Goal<T> = { [K in keyof T as number extends T[K] ? K : never]?: number }

export interface TweenOptions {
  ease?: Ease
  /** Ms before it begins; start values are taken then. */
  delay?: number
  /** Runs on the target when it has arrived, and never when another tween took over or it was stopped. */
  done?: () => void
}

/** One step of `chain`: where to, in how many ms, and how. */
export type Step<T> = [to: Goal<T>, ms: number, options?: TweenOptions]

const running = new WeakMap<object, Set<Tween>>()

/**
 * Moves numeric properties of a target to new values. When it starts, it takes over the properties that it names from
 * older tweens. It ends with its target.
 */
export function tween<T extends Owner>(target: T, to: Goal<T>, ms: number, options: TweenOptions = {}): Tween {
  return new Tween(target, { ...to } as Record<string, number>, ms, options)
}

/** Runs steps one after the other, for ever if `loop` says so. `stopTweens` ends it at any step. */
export function chain<T extends Owner>(target: T, steps: Step<T>[], loop = false) {
  const run = (i: number) => {
    if (i === steps.length && !loop) return
    const [to, ms, options] = steps[i % steps.length]
    const done = () => {
      options?.done?.call(target)
      run((i % steps.length) + 1)
    }
    tween(target, to, ms, { ...options, done })
  }
  if (steps.length) run(0)
}

/** Ends all tweens of a target where they stand. */
export function stopTweens(target: object) {
  for (const t of [...(running.get(target) ?? [])]) t.stop()
}

/** Takes all tweens of a target to their end values at once. */
export function finishTweens(target: object) {
  for (const t of [...(running.get(target) ?? [])]) t.finish()
}

export class Tween {
  private from: Record<string, number> | undefined
  private begin: number

  constructor(
    private readonly target: Owner,
    private readonly to: Record<string, number>,
    private readonly ms: number,
    private readonly options: TweenOptions,
  ) {
    this.begin = clock.time + (options.delay ?? 0)
    if (target.destroyed) return
    const others = running.get(target) ?? new Set<Tween>()
    running.set(target, others)
    others.add(this)
    if (!options.delay) this.takeOver()
    clock.loopTicks(1, this, this.step)
  }

  /** Its clock asks this: a tween lives as long as its target. */
  get destroyed() {
    return !!this.target.destroyed
  }

  /** Whether it still waits or moves. */
  get active() {
    return !this.destroyed && !!running.get(this.target)?.has(this)
  }

  /** Ends it where it stands. */
  stop() {
    running.get(this.target)?.delete(this)
    clock.clear(this, this.step)
  }

  /** Jumps to its end values. */
  finish() {
    if (!this.active) return
    this.stop()
    Object.assign(this.target, this.to)
    this.options.done?.call(this.target)
  }

  private takeOver() {
    for (const other of [...(running.get(this.target) ?? [])]) {
      if (other === this) return
      other.release(this.to)
    }
  }

  /** Lets go of properties that a newer tween moves. */
  private release(taken: Record<string, number>) {
    for (const key in taken) delete this.to[key]
    for (const _ in this.to) return
    this.stop()
  }

  private readonly step = () => {
    const passed = clock.time - this.begin
    if (passed < 0) return
    const target = this.target as unknown as Record<string, number>
    if (!this.from) {
      this.takeOver()
      this.from = {}
      // A property that was never set (an unused pin, say) has no way to go: it starts at its end.
      for (const key in this.to) this.from[key] = Number.isFinite(target[key]) ? target[key] : this.to[key]
    }
    if (passed >= this.ms - 1e-6) return this.finish()
    const share = (this.options.ease ?? linear)(passed / this.ms)
    for (const key in this.to) target[key] = this.from[key] + (this.to[key] - this.from[key]) * share
  }
}
