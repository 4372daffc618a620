import type { Node } from '../node'
import type { Pointing } from '../pointer/pointing'
import { Drag } from '../scroll/drag'
import { Scroll } from '../scroll/scroll'

/** Lets a finger move a text that is higher than its box. */
export class TextScroll extends Scroll {
  private readonly follower: Drag

  /** `shift` draws the text at its new place; `lengths` answers the height of the text and of its box. */
  constructor(
    private readonly node: Node,
    shift: () => void,
    private readonly lengths: () => [text: number, box: number],
  ) {
    super({ shift, measure: () => this.measure() })
    this.follower = new Drag(
      node,
      () => this,
      () => 'y',
    )
    node.on('grab', this, this.grabbed).on('wheel', this, this.wheeled)
  }

  /** The text or its box is new. */
  measure() {
    this.fit(...this.lengths(), false)
  }

  override destroy() {
    this.follower.end()
    this.node.offOwner(this)
    super.destroy()
  }

  private grabbed(event: Pointing) {
    this.follower.begin(event)
  }

  private wheeled(event: Pointing) {
    const { deltaY, deltaMode } = event.native as WheelEvent
    if (this.wheel((deltaY / (deltaMode ? 1 : 100 / 3)) * this.wheelStep)) event.stop()
  }
}
