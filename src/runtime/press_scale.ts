import type { Node } from '../engine/node'
import { type Tween, tween } from '../engine/tween'

/** Duration of the way to the pressed size, and of the way back. */
const SCALE_TIME = 100

/** Has a control grow or shrink a little while a finger holds it. */
export class PressScale {
  /** False: it keeps its size, and goes on hearing taps. */
  enabled = true
  private held = false
  private rest: { x: number; y: number } | undefined
  private moving: Tween | undefined

  /** After a release, or when the finger slips off, the control takes no taps for `deaf` ms. */
  constructor(
    private readonly node: Node,
    private readonly factor = 1.05,
    private readonly deaf = 0,
  ) {
    node.on('display', this, this.remember)
    node.on('undisplay', this, this.settle)
    node.on('press', this, this.scaleBig)
    node.on('release', this, this.scaleSmal)
    node.on('out', this, this.scaleSmal)
    // Nothing was tapped, so the next finger is heard at once.
    node.on('cancel', this, this.shrink)
  }

  /** A finger came down. */
  scaleBig() {
    if (!this.enabled || !this.rest) return
    this.held = true
    this.scaleTo(this.factor)
  }

  /** It was lifted, or has left. */
  scaleSmal() {
    if (this.held && this.enabled && this.deaf) this.node.pause(this.deaf)
    this.shrink()
  }

  private shrink() {
    if (!this.held) return
    this.held = false
    this.scaleTo(1)
  }

  /** A page may have given it another size while it was off the stage. */
  private remember() {
    this.rest = { x: this.node.scaleX, y: this.node.scaleY }
  }

  private settle() {
    this.held = false
    this.moving?.stop()
    if (this.rest) this.node.scale(this.rest.x, this.rest.y)
  }

  private scaleTo(factor: number) {
    const { x, y } = this.rest!
    this.moving = tween(this.node, { scaleX: x * factor, scaleY: y * factor }, SCALE_TIME)
  }
}
