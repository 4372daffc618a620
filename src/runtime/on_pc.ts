import type { Node } from '../engine/node'
import { getStartupInfoSyn } from '../terrok/config/startup_info'

/** Whether the child has a mouse. */
export function isPc(): boolean {
  return ['win', 'H5', 'mac'].includes(getStartupInfoSyn().platform)
}

/** Shows a hand over a control, where there is a mouse. */
export function showHand(node: Node) {
  if (isPc()) node.cursor = 'pointer'
}
