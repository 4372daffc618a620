import { Component } from '../component'
import { stage } from '../stage'

const PALE = 0.45
/** Ms in which it wakes. */
const WAKING = 200

/**
 * Shows that a node doesn't hear the finger that taps on there: it is pale, whatever its page does with it, and wakes when
 * it hears.
 */
export class Doze extends Component {
  private share = 1

  protected override update(ms: number) {
    if (stage.pointer.isAsleep(this.owner)) this.show(PALE)
    else if (this.share < 1) this.show(Math.min(1, this.share + ((1 - PALE) * ms) / WAKING))
    // A row is pale only when it has just come.
    else if (!this.owner.final) this.destroy()
  }

  protected override disable() {
    this.show(1)
  }

  private show(share: number) {
    this.share = share
    this.owner.drawnShare = share
  }
}
