import type { Node } from '../node'

/** What a pointer listener gets: where the finger is, and on what. */
export class Pointing {
  /** The node whose listeners hear it at this moment. */
  current: Node
  /** Set by `stop`. */
  stopped = false

  constructor(
    readonly type: string,
    /** The node that was hit; parents hear the same event after it. */
    readonly target: Node,
    /** Point on the stage. */
    readonly x: number,
    readonly y: number,
    /** The browser's own event: point in the window, wheel steps. */
    readonly native: PointerEvent | WheelEvent,
  ) {
    this.current = target
  }

  /** Parents don't hear this event any more; those that follow it, such as the click after a press, they do. */
  stop() {
    this.stopped = true
  }

  /** Where it is in a node's own space, such as the page's. */
  pointIn(node: Node): { x: number; y: number } {
    return node.fromStage(this.x, this.y)
  }
}
