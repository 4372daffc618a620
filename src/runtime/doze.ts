import { Component } from '../engine/component'
import { stage } from '../engine/stage'

const PALE = 0.45
/** Ms in which it wakes. */
const WAKING = 200

/** Shows that a `final` node doesn't hear taps yet: it is pale, whatever its page does with it, and wakes when it does. */
export class Doze extends Component {
  private share = 1

  protected override enable() {
    this.update(0)
  }

  protected override update(ms: number) {
    if (stage.pointer.isAsleep(this.owner)) this.show(PALE)
    else if (this.share < 1) this.show(Math.min(1, this.share + ((1 - PALE) * ms) / WAKING))
  }

  protected override disable() {
    this.show(1)
  }

  private show(share: number) {
    this.share = share
    this.owner.drawnShare = share
  }
}
