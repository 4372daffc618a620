import { clock } from '../../clock/clock'
import type { Owner } from '../../clock/timers'
import type { Node } from '../node'
import type { Voice } from './voice'

export interface PlayOptions {
  /** How often it plays; 0 is until it is stopped. */
  times?: number
  /** Second at which it begins. */
  from?: number
  /**
   * Runs once after the last time, and never after a stop. A sound that can't be played is over at once: `played` is
   * false then.
   */
  done?: (played: boolean) => void
  /** `done` no longer runs when this is destroyed. */
  owner?: Owner
  /** It falls silent when this leaves the stage. */
  page?: Node
}

/** Ms after which nobody waits for a file any more. */
export const PATIENCE = 5000

/**
 * One sound, from the call until its end.
 *
 * The clock tells when it ends, not the loudspeaker: a device that may not make a sound yet, or has none, keeps nobody
 * waiting, and a test can step over it.
 */
export class Playback {
  /** It has ended or was stopped for good. */
  destroyed = false
  private voice: Voice | undefined
  private left: number
  private readonly asked = clock.time
  private began = 0
  private heldAt: number | undefined

  constructor(
    readonly path: string,
    private readonly options: PlayOptions,
    /** Whether the browser lets it be heard. */
    private audible: boolean,
    private readonly over: (playback: Playback) => void,
  ) {
    this.left = options.times || Number.POSITIVE_INFINITY
    options.page?.on('undisplay', this, this.stop)
    if (!this.endless) clock.once(PATIENCE, this, this.fail)
  }

  /** Whether it is silent now: paused, stopped or at its end. */
  get stopped(): boolean {
    return this.destroyed || this.heldAt !== undefined
  }

  /** Whether it plays until it is stopped. */
  get endless(): boolean {
    return this.left === Number.POSITIVE_INFINITY
  }

  /** Ms since it was asked for. */
  get age(): number {
    return clock.time - this.asked
  }

  /** Stands still until `resume`. */
  pause() {
    if (this.stopped) return
    this.heldAt = this.voice ? (clock.time - this.began) / 1000 : this.start
    clock.clear(this, this.round)
    this.voice?.hush()
  }

  /** Goes on where it was paused. */
  resume() {
    const at = this.heldAt
    if (this.destroyed || at === undefined) return
    this.heldAt = undefined
    this.run(at)
  }

  /** Sounds again if it should and something else has silenced it. */
  wake() {
    if (!this.voice || this.stopped) return
    this.voice.hush()
    this.run((clock.time - this.began) / 1000)
  }

  /** Ends it for good, without `done`. */
  stop() {
    if (this.destroyed) return
    this.end()
    this.voice?.hush()
  }

  /** From 0 to 1, from now on. */
  setVolume(value: number) {
    if (this.voice) this.voice.volume = value
  }

  /** Its file is there, or never will be. */
  arrive(voice: Voice | undefined) {
    if (this.destroyed) return
    if (!voice) return this.fail()
    clock.clear(this, this.fail)
    this.voice = voice
    if (!this.stopped) this.run(this.start)
  }

  /** The browser lets it be heard from now on: begins anew. */
  unlock() {
    this.audible = true
    if (!this.stopped) this.run(this.start)
  }

  private get start(): number {
    return this.options.from ?? 0
  }

  private run(from: number) {
    const { voice, endless } = this
    if (!voice) return
    const at = endless ? from % (voice.length || 1) : from
    this.began = clock.time - at * 1000
    if (!endless) clock.once(Math.max(0, voice.length - at) * 1000, this, this.round)
    if (this.audible) voice.sing(at, endless)
  }

  private end() {
    this.destroyed = true
    clock.clearAll(this)
    this.options.page?.off('undisplay', this, this.stop)
    this.over(this)
  }

  private finish(played: boolean) {
    this.end()
    const { done, owner } = this.options
    if (!owner?.destroyed) done?.(played)
  }

  private readonly round = () => {
    if (--this.left > 0) this.run(0)
    else this.finish(true)
  }

  private readonly fail = () => this.finish(false)
}
