import { clock } from '../../clock/clock'
import { quadOut } from '../ease'
import { Emitter } from '../emitter'
import { stopTweens } from '../tween'
import { pullFor, stretched } from './rubber'
import { Trail } from './trail'

export interface ScrollEvents {
  /** At each step, whoever moves it. */
  change: [value: number]
  /** A finger or the wheel begins to move it. */
  start: []
  /** It rests again, once for each `start`. `step` is the finger's last way: above 0 to the right or down. */
  rest: [step: number]
  /** Its ends moved. */
  range: []
}

/** What it moves: told of each step, and asked to measure itself before the range is read. */
export interface Scrolled {
  shift(value: number): void
  measure(): void
}

/** Share of its speed that a strip keeps from tick to tick: it glides on for a second or two. */
const INERTIA = 0.93
/** Pixels a ms: it has come to rest; it turns round beyond its end; no finger is faster. */
const SLOW = 0.05
const TURN = 0.4
const FAST = 8
/** Ms that a pressed button takes at most to grow back. */
const PRESS = 300
/** Ms without a turn after which the wheel has come to rest. */
const WHEEL_REST = 150

/**
 * Where a list, panel or bar stands, how far it goes and how it feels.
 *
 * A finger may pull it beyond its ends, from where it springs back; values set by code stay within them. To move it
 * smoothly, tween its `value`; the finger takes over at once.
 */
export class Scroll extends Emitter<ScrollEvents> {
  destroyed = false
  /** So far a finger can pull it beyond its ends; 0 for not at all. */
  elasticDistance = 100
  /** Ms that it takes to spring back. */
  elasticTime = 250
  /** Share of its speed that it keeps from tick to tick when the finger has left; 0 stops it at once. */
  inertia = INERTIA
  /** So far a line of the mouse wheel moves it; a notch has three. 0 switches the wheel off. */
  wheelStep = 33
  private at = 0
  private low = 0
  private high = 0
  /** Length of what it moves, and of the part in view. */
  private content = 0
  private view = 0
  /** Whether code has set the ends: they then hold until the content changes. */
  private chosen = false
  private phase: 'still' | 'held' | 'gliding' | 'returning' | 'wheeled' = 'still'
  /** Where it would be without a rubber band. */
  private pulled = 0
  private speed = 0
  /** Whether `start` was raised and `rest` is still to come. */
  private owesRest = false
  private step = 0
  private readonly trail = new Trail()
  /** When the finger left it. */
  private left = Number.NEGATIVE_INFINITY
  /** Where and when it began to spring back. */
  private from = 0
  private since = 0

  constructor(private readonly moves?: Scrolled) {
    super()
  }

  /** Pixels by which its content is moved to the left or up. */
  get value(): number {
    return this.at
  }
  set value(value: number) {
    if (this.destroyed || !Number.isFinite(value)) return
    this.moves?.measure()
    this.pulled = this.within(value)
    // Code takes over what still glides; a finger that is down goes on from the new place.
    const { glides } = this
    if (glides) this.settle()
    this.move(this.pulled)
    if (glides) this.raiseRest()
  }

  /** Its ends. They follow the content; ends that code sets hold until other content comes. */
  get min(): number {
    this.moves?.measure()
    return this.low
  }
  set min(value: number) {
    this.setRange(value, this.max)
  }
  get max(): number {
    this.moves?.measure()
    return this.high
  }
  set max(value: number) {
    this.setRange(this.min, value)
  }

  /** How much of the content is in view. */
  get visibleLength(): number {
    return this.view
  }

  /** Whether a finger is on it, or was until a moment ago: buttons that it pressed may still be smaller than usual. */
  get touched(): boolean {
    return this.phase === 'held' || clock.time < this.left + PRESS
  }

  /** Ends all movement, tweens too, where it stands. */
  stop() {
    if (this.glides) {
      this.settle()
      this.move(this.within(this.at))
      this.raiseRest()
    }
    // Last, as whoever heard that it rests may have begun to move it.
    stopTweens(this)
  }

  /** For its owner: how long the content is and how much of it is in view. `others`: other content came. */
  fit(content: number, view: number, others: boolean) {
    if (others) this.chosen = false
    const before = Math.max(0, this.content - this.view)
    if (!this.chosen) this.content = content
    const resized = view !== this.view
    this.view = view
    const room = Math.max(0, this.content - view)
    // Ends that code has set move along when the view changes its size.
    this.keepRange(this.chosen ? this.low : 0, this.chosen ? this.high + room - before : room, resized)
  }

  /** A finger comes down on it: what moves is caught. */
  grab() {
    if (this.destroyed) return
    this.moves?.measure()
    this.settle()
    this.phase = 'held'
    this.pulled = this.beyond(this.at, pullFor)
    this.step = 0
    this.trail.begin()
  }

  /** The finger that holds it moves by so much. */
  pull(distance: number) {
    if (this.phase !== 'held') return
    stopTweens(this)
    this.raiseStart()
    this.trail.add(distance)
    this.step = this.trail.last || this.step
    this.drag(-distance)
  }

  /** The finger leaves it. `glidesOn`: it may go on by itself. */
  letGo(glidesOn = true) {
    if (this.phase !== 'held') return
    this.speed = glidesOn && this.inertia > 0 ? Math.max(-FAST, Math.min(FAST, -this.trail.speed)) : 0
    this.phase = 'gliding'
    this.left = clock.time
    if (Math.abs(this.speed) > SLOW) clock.loopTicks(1, this, this.tick)
    else this.comeBack()
  }

  /** The mouse wheel moves it by so much; tells whether it could. */
  wheel(distance: number): boolean {
    if (this.destroyed || this.phase === 'held') return false
    this.moves?.measure()
    const before = this.at
    this.settle()
    stopTweens(this)
    this.phase = 'wheeled'
    this.raiseStart()
    this.step = -distance
    this.move(this.within(this.at + distance))
    clock.once(WHEEL_REST, this, this.comeToRest)
    return this.at !== before
  }

  destroy() {
    this.destroyed = true
    this.phase = 'still'
    clock.clearAll(this)
    stopTweens(this)
    this.offAll()
  }

  /** Whether it moves although no finger is on it. */
  private get glides(): boolean {
    return this.phase !== 'still' && this.phase !== 'held'
  }

  private setRange(low: number, high: number) {
    if (this.destroyed || !Number.isFinite(low) || !Number.isFinite(high)) return
    this.chosen = true
    this.keepRange(low, high)
  }

  private keepRange(low: number, high: number, resized = false) {
    if (low === this.low && high === this.high && !resized) return
    this.low = low
    this.high = high
    this.event('range')
    if (this.phase === 'still') this.move(this.within(this.at))
  }

  private within(value: number): number {
    return Math.max(this.low, Math.min(value, this.high))
  }

  private move(value: number) {
    if (value === this.at || this.destroyed) return
    this.at = value
    this.moves?.shift(value)
    this.event('change', value)
  }

  /** Moves it as if it hung on a rubber band beyond its ends. */
  private drag(distance: number) {
    const end = this.within(this.pulled + distance)
    const over = Math.min(Math.abs(this.pulled + distance - end), pullFor(this.elasticDistance, this.elasticDistance))
    this.pulled = end + Math.sign(this.pulled + distance - end) * over
    this.move(this.beyond(this.pulled, stretched))
  }

  /** Applies `law` to the part of a place that lies beyond the ends. */
  private beyond(place: number, law: (over: number, most: number) => number): number {
    const end = this.within(place)
    return end + Math.sign(place - end) * law(Math.abs(place - end), this.elasticDistance)
  }

  private readonly tick = (ms: number) => {
    if (this.phase === 'gliding') this.glide(ms)
    else this.springBack()
  }

  private glide(ms: number) {
    const end = this.within(this.pulled)
    const outwards = this.pulled !== end && Math.sign(this.pulled - end) === Math.sign(this.speed)
    const kept = Math.min(outwards ? 0.5 : 0.99, this.inertia)
    const tick = 1000 / clock.rate
    const remains = kept ** (ms / tick)
    const distance = (this.speed * tick * (remains - 1)) / Math.log(kept)
    this.speed *= remains
    const before = this.at
    this.drag(distance)
    // Whoever heard of the step may have stopped or caught it.
    if (this.phase !== 'gliding') return
    if (Math.abs(this.speed) < (outwards ? TURN : SLOW) || this.at === before) this.comeBack()
  }

  /** It moves no more by itself: springs back if it is beyond an end. */
  private comeBack() {
    if (this.at === this.within(this.at)) return this.comeToRest()
    this.phase = 'returning'
    this.from = this.at
    this.since = clock.time
    clock.loopTicks(1, this, this.tick)
  }

  private springBack() {
    const end = this.within(this.from)
    const share = Math.min(1, (clock.time - this.since) / Math.max(1, this.elasticTime) + 1e-6)
    this.move(share === 1 ? end : this.from + (end - this.from) * quadOut(share))
    if (this.phase === 'returning' && share === 1) this.comeToRest()
  }

  private readonly comeToRest = () => {
    this.settle()
    this.raiseRest()
  }

  private settle() {
    this.phase = 'still'
    clock.clear(this, this.tick)
    clock.clear(this, this.comeToRest)
  }

  private raiseStart() {
    if (this.owesRest) return
    this.owesRest = true
    this.event('start')
  }

  private raiseRest() {
    if (!this.owesRest) return
    this.owesRest = false
    this.event('rest', this.step)
  }
}
