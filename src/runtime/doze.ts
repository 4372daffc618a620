import { Component } from '../engine/component'
import { stage } from '../engine/stage'
import { tween } from '../engine/tween'

const PALE = 0.45
/** Ms in which it wakes. */
const WAKING = 200

/** Shows that a `final` node doesn't hear taps yet: it is pale, and wakes when it does. */
export class Doze extends Component {
  private dozes = false

  protected override enable() {
    this.update()
  }

  protected override update() {
    const { owner, dozes } = this
    this.dozes = stage.pointer.isAsleep(owner)
    if (this.dozes === dozes) return
    if (this.dozes) owner.alpha = PALE
    else tween(owner, { alpha: 1 }, WAKING)
  }
}
