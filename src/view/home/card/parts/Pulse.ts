import { clock } from '../../../../clock/clock'
import { backInOut } from '../../../../engine/ease'
import type { Node } from '../../../../engine/node'
import { chain } from '../../../../engine/tween'

/** Ms from one beat to the next, and of one half of it. */
const BEAT = 1500
const HALF = 500

/** Has a node shrink a little and come back, over and over, so that the child looks at it. */
export class Pulse {
  private isOn = false
  /** A beat may begin before the last one has ended, or under a finger. */
  private readonly size: number

  constructor(
    private readonly node: Node,
    private readonly smallest: number,
  ) {
    this.size = node.scaleX
  }

  run(on: boolean) {
    if (on === this.isOn) return
    this.isOn = on
    if (on) clock.loop(BEAT, this.node, this.beat)
    else clock.clear(this.node, this.beat)
  }

  private readonly beat = () => {
    const { size } = this
    const [small, full] = [this.smallest, 1].map((share) => ({ scaleX: size * share, scaleY: size * share }))
    chain(this.node, [
      [small, HALF, { ease: backInOut }],
      [full, HALF, { ease: backInOut }],
    ])
  }
}
