import type { Node } from '../node'

/** What a pointer listener gets: where the finger is, and on what. */
export class Pointing {
  /** The node that was hit; parents hear the same event after it. */
  readonly target: Node
  /** The node whose listeners hear it at this moment. */
  current: Node
  /** Set by `stop`. */
  stopped = false

  constructor(
    readonly type: string,
    target: Node,
    /** Point on the stage. */
    readonly x: number,
    readonly y: number,
    /** The browser's own event: point in the window, wheel steps. */
    readonly native: PointerEvent | WheelEvent,
  ) {
    this.target = target
    this.current = target
  }

  /** Parents don't hear this event any more. */
  stop() {
    this.stopped = true
  }
}
