import type { Node } from '../../engine/node'
import { setProperty } from './setters'
import type { Timeline } from './tree'

/** A named state of a page: values that several of its nodes take at once. */
export class LayoutState {
  constructor(
    private readonly state: Timeline,
    private readonly nodes: ReadonlyMap<number, Node>,
  ) {}

  /** Gives the nodes the state's values. */
  play() {
    for (const { target, keyframes } of this.state.nodes) {
      const node = this.nodes.get(target)
      if (node) for (const key in keyframes) setProperty(node, key, keyframes[key][0]?.value)
    }
  }
}
