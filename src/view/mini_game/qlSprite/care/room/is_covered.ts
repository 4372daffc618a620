import { terrok } from '../../../../../terrok/terrok'
import { E_UI_TYPE } from '../../../../../terrok/ui/open_request'

/** Whether the child is at another page, above this layer, such as the store: the pet doesn't call it away. */
export function isCovered(layer: E_UI_TYPE): boolean {
  const engine = terrok.getEngine()
  for (let above = layer + 1; above <= E_UI_TYPE.STATIC_TOP; above++) if (engine?.getLength(above)) return true
  return false
}
