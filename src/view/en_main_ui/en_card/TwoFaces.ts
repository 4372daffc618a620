/*
 * Draws the eye to a button by an endless round: the first face wiggles, the second takes its
 * place, and the first returns. Each step sets up the next one through the clock or the end of a
 * tween, so `stop` has to end both kinds.
 */
import { clock } from '../../../clock/clock'
import { quintOut } from '../../../engine/ease'
import { chain, stopTweens, tween } from '../../../engine/tween'
import type { ImageRunTime } from '../../../runtime/ImageRunTime'

/** Frames for which a face stays. */
const SHORT = 30
const LONG = 60

/** Two buttons in one place that take turns, so that the child looks there. Both must do the same. */
export class TwoFaces {
  constructor(
    private readonly first: ImageRunTime,
    private readonly second: ImageRunTime,
  ) {}

  start() {
    // Ends a round that is still running, so that starting twice doesn't let two of them overlap.
    this.stop()
    this.wiggle()
  }

  stop() {
    // All three turns are scheduled with `first` as their owner, also the one that hides the
    // second face, so clearing them there misses none.
    for (const turn of [this.wiggle, this.showSecond, this.showFirst]) clock.clear(this.first, turn)
    for (const face of [this.first, this.second]) {
      stopTweens(face)
      Object.assign(face, { scaleX: 1, scaleY: 1, alpha: 1, rotation: 0 })
    }
    this.second.visible = false
  }

  private readonly wiggle = () => {
    chain(this.first, [
      [{ rotation: 2 }, 100],
      [{ rotation: -2 }, 200],
      [{ rotation: 2 }, 100],
      [{ rotation: 0 }, 100, { done: () => clock.onceTicks(SHORT, this.first, this.showSecond) }],
    ])
  }

  private readonly showSecond = () =>
    swap(this.first, this.second, () => clock.onceTicks(SHORT, this.first, this.showFirst))

  private readonly showFirst = () => swap(this.second, this.first, () => clock.onceTicks(LONG, this.first, this.wiggle))
}

/** One goes, over the other that comes. */
function swap(from: ImageRunTime, to: ImageRunTime, done: () => void) {
  from.zOrder = 1
  to.zOrder = 0
  Object.assign(to, { visible: true, alpha: 1, scaleX: 0.1, scaleY: 0.1 })
  const gone = () => Object.assign(from, { visible: false, alpha: 1 })
  // The one that goes is hidden after 220 ms, well before the other has grown at 500 ms and `done`
  // starts the next turn.
  tween(from, { scaleX: 0.6, scaleY: 0.6, alpha: 0.4 }, 220, { done: gone })
  tween(to, { scaleX: 1, scaleY: 1 }, 500, { ease: quintOut, done })
}
