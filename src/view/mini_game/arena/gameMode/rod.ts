import { clock } from '../../../../clock/clock'
import type { Node } from '../../../../engine/node'
import { chain, stopTweens, tween } from '../../../../engine/tween'

/** Beads overlap by so much. */
const OVERLAP = 3
/** Ms in which a bead grows, settles and falls, and in which it fades. */
const [GROWS, SETTLES, FALLS, FADES] = [100, 80, 200, 150]

/**
 * One rod of a bead frame: its button adds a bead, a tap on it takes the top one off. Children count their taps, so each
 * of them counts, also while other beads still move.
 */
export class Rod {
  count = 0
  private restsAt = 0

  constructor(
    page: Node,
    private readonly box: Node,
    add: Node,
  ) {
    add.on('click', page, () => this.add())
    box.on('click', page, () => this.remove())
  }

  /** Ms until its last bead rests. */
  get moves(): number {
    return Math.max(0, this.restsAt - clock.time)
  }

  private add() {
    const bead = this.box.children[this.count]
    if (!bead) return
    this.count++
    this.lift(bead)
    bead.visible = true
    chain(bead, [
      [{ scaleX: 1.3, scaleY: 1.3, alpha: 1 }, GROWS],
      [{ scaleX: 1, scaleY: 1 }, SETTLES],
      [{ y: this.box.height + bead.height / 2 - this.count * (bead.height - OVERLAP) }, FALLS],
    ])
    this.restsAt = clock.time + GROWS + SETTLES + FALLS
  }

  private remove() {
    if (!this.count) return
    const bead = this.box.children[--this.count]
    stopTweens(bead)
    tween(bead, { alpha: 0 }, FADES, { done: () => this.lift(bead) })
    this.restsAt = Math.max(this.restsAt, clock.time + FADES)
  }

  /** Hidden beads wait at the top. */
  private lift(bead: Node) {
    stopTweens(bead)
    Object.assign(bead, { visible: false, alpha: 0, scaleX: 1, scaleY: 1, y: bead.height / 2 })
  }
}

/** Ms until all beads of a frame rest. */
export const untilRest = (rods: readonly Rod[]) => () => Math.max(...rods.map(({ moves }) => moves))
