import type { QoSkeleton } from '../../../../../runtime/QoSkeleton'

/** A figure that does one thing after the other. Whatever interrupts it, it forgets what was to follow. */
export class Actor {
  private next: (() => void) | undefined

  constructor(private readonly figure: QoSkeleton) {}

  /** Goes on with this until it is told something else. What it does over and over already doesn't begin anew. */
  loop(clip: string) {
    this.next = undefined
    this.figure.play(clip, true, !this.figure.bLoop)
  }

  /** Does this once. */
  play(clip: string, then?: () => void) {
    this.next = then
    this.figure.play(clip)
    this.figure.addStopEvent(this, this.ended)
  }

  /** Whether something follows what it does. */
  get isBusy(): boolean {
    return !!this.next
  }

  /** Holds still until it is told something else. */
  still() {
    this.next = undefined
    this.figure.stop()
  }

  private readonly ended = () => {
    const { next } = this
    this.next = undefined
    next?.()
  }
}

/** Shows a figure for as long as one clip takes. */
export function showOnce(figure: QoSkeleton, clip: string) {
  figure.visible = true
  figure.play(clip)
  figure.addStopEvent(figure, hide)
}

function hide(this: QoSkeleton) {
  this.visible = false
}
