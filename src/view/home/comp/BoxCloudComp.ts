import { clock } from '../../../clock/clock'
import type { NodesOf } from '../../../core/layout/layout'
import { Component } from '../../../engine/component'
import type { Node } from '../../../engine/node'
import type { home_enter } from '../../../ui/home/home_enter'

/** Pixels a second. */
const BALLOON_SPEED = 12.5
const CLOUD_SPEED = 6.33

/** They are so slow that a step of a pixel now and then will do; each has the whole stage drawn anew. */
const STEP = 80

/** How far they drift before they turn. */
const BALLOON_WAY = 152
const CLOUD_WAY = 38

interface Drift {
  node: Node
  from: number
  to: number
  /** Pixels a second, negative on the way back. */
  speed: number
}

/** A balloon and two clouds that drift to and fro in the home's sky. */
export class BoxCloudComp extends Component {
  private drifts: Drift[] = []
  private moving = false

  constructor(private readonly nodes: NodesOf<typeof home_enter>) {
    super()
  }

  /** Lets them go. */
  startTween() {
    this.moving = true
  }

  protected override awake() {
    const { img_ballon, img_cloud_1, img_cloud_2 } = this.nodes
    const { width } = this.owner
    const right = width - img_cloud_2.width
    this.drifts = [
      { node: img_ballon, from: width / 2, to: width / 2 + BALLOON_WAY, speed: BALLOON_SPEED },
      { node: img_cloud_1, from: 0, to: CLOUD_WAY, speed: CLOUD_SPEED },
      { node: img_cloud_2, from: right - CLOUD_WAY, to: right, speed: CLOUD_SPEED },
    ]
    for (const { node, from } of this.drifts) node.x = from
  }

  protected override enable() {
    clock.loop(STEP, this, this.drift)
  }

  protected override disable() {
    clock.clear(this, this.drift)
  }

  private readonly drift = (ms: number) => {
    if (!this.moving || !this.owner.visible) return
    for (const drift of this.drifts) {
      const { node, from, to } = drift
      if (node.x <= from) drift.speed = Math.abs(drift.speed)
      else if (node.x >= to) drift.speed = -Math.abs(drift.speed)
      node.x += (drift.speed * ms) / 1000
    }
  }
}
