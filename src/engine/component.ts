import { clock } from '../clock/clock'
import type { Node } from './node'
import { still } from './still'

/**
 * A behaviour of a node. Its hooks run inside the call that puts the node on the stage, so that the next line may
 * already use it. A hidden node's components go on updating.
 */
export class Component {
  /** The node that it belongs to; set before `awake`. */
  owner!: Node
  destroyed = false
  private awoken = false
  private enabled = false

  /** Once, when the owner first comes on the stage. */
  protected awake() {}
  /** Each time the owner comes on the stage or becomes active. */
  protected enable() {}
  /** In each tick while enabled, with the ms since the last. */
  protected update?(ms: number): void
  /** Each time the owner leaves the stage or becomes inactive. */
  protected disable() {}
  /** At its end, also when it never was on the stage. */
  protected release() {}

  /** Called by the owner. */
  switch(on: boolean) {
    if (this.destroyed || on === this.enabled) return
    this.enabled = on
    if (on && !this.awoken) {
      this.awoken = true
      this.awake()
    }
    // `awake` may have taken the owner off the stage again.
    if (this.enabled !== on) return
    // First, as `disable` may throw.
    if (!on) clock.clear(this, this.tick)
    if (on) this.enable()
    else this.disable()
    if (this.enabled && this.update) clock.loopTicks(1, this, this.tick)
  }

  /** Waits for something as long as this component is there; see `Node`. */
  still<T>(work: Promise<T>, topic?: string): Promise<T> {
    return still(this, work, topic)
  }

  /** Takes it off its owner for good. */
  destroy() {
    if (this.destroyed) return
    this.switch(false)
    this.destroyed = true
    clock.clearAll(this)
    this.owner.components.splice(this.owner.components.indexOf(this), 1)
    this.release()
  }

  private readonly tick = (ms: number) => this.update?.(ms)
}
