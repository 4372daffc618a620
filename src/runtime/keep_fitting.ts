import { Component } from '../engine/component'
import type { Node } from '../engine/node'
import { stage } from '../engine/stage'

class Fitting extends Component {
  private rows = stage.height

  constructor(readonly lay: () => void) {
    super()
  }

  protected override enable() {
    stage.on('resize', this, this.check)
    // The window may have changed while the node was away.
    this.check()
  }

  protected override disable() {
    stage.off('resize', this, this.check)
  }

  private check() {
    if (stage.height === this.rows) return
    this.rows = stage.height
    this.lay()
  }
}

/**
 * Fits a node to the screen now, and again whenever the window has changed its shape, as long as the node is there. A
 * node has one way to fit: another takes its place. `lay` finds the node as it left it, so it sets sizes and places, and
 * never changes them by a share.
 */
export function keepFitting(node: Node, lay: () => void) {
  node.component(Fitting)?.destroy()
  lay()
  node.addComponent(new Fitting(lay))
}

/** Fits a node once more: what is on it has changed. */
export const fitAgain = (node: Node) => node.component(Fitting)?.lay()
