import { getIsPc } from '../core/tools/device'
import type { Node } from '../engine/node'

/** Shows a hand over a control, where there is a mouse. */
export function showHand(node: Node) {
  if (getIsPc()) node.cursor = 'pointer'
}
