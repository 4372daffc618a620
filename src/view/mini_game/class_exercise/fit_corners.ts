import { getIsOther } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'

/** What lies in the corners of maps is smaller on wide stages, which are lower. To be called before they show. */
export function fitCorners(...corners: Node[]) {
  if (getIsOther()) for (const corner of corners) corner.scale(0.8)
}
