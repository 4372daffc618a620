import { clock } from '../../clock/clock'

/**
 * Where a clip stands. Nothing has to move it on: it knows when it began.
 *
 * It owns its timer itself, so that a page that clears a skeleton's timers doesn't take the clip's end along.
 */
export class Playhead {
  destroyed = false
  /** Whether the clip is running. */
  running = false
  private from = 0
  private span = 0
  private loop = false
  private began = 0
  private held = 0

  constructor(private readonly ended: () => void) {}

  /** Ms from the clip's beginning. */
  get time(): number {
    if (!this.running) return this.held
    const passed = clock.time - this.began
    return this.from + (this.loop ? passed % (this.span || 1) : Math.min(passed, this.span))
  }

  /** Runs from one time of the clip to another, once or over and over. */
  start(from: number, to: number, loop: boolean) {
    this.from = from
    this.span = Math.max(0, to - from)
    this.loop = loop
    this.began = clock.time
    this.running = true
    if (loop) clock.clear(this, this.end)
    else clock.once(this.span, this, this.end)
  }

  /** Stands still from here on, at this time of the clip if one is given. */
  stop(at = this.time) {
    this.held = at
    this.running = false
    clock.clear(this, this.end)
  }

  destroy() {
    this.stop()
    this.destroyed = true
  }

  private readonly end = () => {
    this.stop()
    this.ended()
  }
}
