import type { Node } from '../../engine/node'
import { setProperty } from './setters'

/** A named state of a page: values that several of its nodes take at once. */
export class LayoutState {
  constructor(private readonly values: readonly [node: Node, values: object][]) {}

  /** Gives the nodes the state's values. */
  play() {
    for (const [node, values] of this.values)
      for (const [key, value] of Object.entries(values)) setProperty(node, key, value)
  }
}
