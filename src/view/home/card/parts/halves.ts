import type { Node } from '../../../../engine/node'

/** Shows the halves of a card that there is something for; one alone stands in the middle. */
export function showHalves(left: Node, right: Node, [hasLeft, hasRight]: [boolean, boolean]) {
  left.visible = hasLeft
  right.visible = hasRight
  if (!hasLeft) right.centerX = 0
  if (!hasRight) left.centerX = 0
}
