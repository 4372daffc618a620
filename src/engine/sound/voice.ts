import type { Howl } from 'howler'

/** What makes one sound heard. */
export interface Voice {
  /** Seconds. */
  readonly length: number
  /** From 0 to 1. */
  volume: number
  /** Sounds from a second on, once or over and over. */
  sing(from: number, loop: boolean): void
  hush(): void
}

/** An effect: decoded, so that it comes at once and several may sound together. */
export class Effect implements Voice {
  private id: number | undefined
  private loudness = 1

  constructor(private readonly howl: Howl) {}

  get volume(): number {
    return this.loudness
  }
  set volume(value: number) {
    this.loudness = value
    if (this.id !== undefined) this.howl.volume(value, this.id)
  }

  get length(): number {
    return this.howl.duration()
  }

  sing(from: number, loop: boolean) {
    const id = this.howl.play()
    this.id = id
    this.howl.volume(this.loudness, id)
    if (loop) this.howl.loop(true, id)
    if (from) this.howl.seek(from, id)
  }

  hush() {
    if (this.id !== undefined) this.howl.stop(this.id)
    this.id = undefined
  }
}
