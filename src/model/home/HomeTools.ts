import { warn } from '../../core/tools/log'
import { backInOut, backOut } from '../../engine/ease'
import type { Node } from '../../engine/node'
import { chain, stopTweens } from '../../engine/tween'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { leadToHost, tellRefusal } from '../host_page'

/** One half of the shake, in ms. */
const SHAKE = 500

/** Small helpers of the home's pages. */
export class HomeTools {
  /** Notes what went wrong in a method of the class `owner`; by name, as a release shortens the names of classes. */
  static errWarn(owner: string, label: string, error?: unknown) {
    warn(`模块:${owner}-方法${label}-:${describe(error)}`)
  }

  /** Opens a page of the host; the child hears of it if the host refuses. */
  static openNativeUI(page: string, type = E_UI_TYPE.STATIC_TOP, params?: object) {
    leadToHost({ page, type, ...(params && { params }) }).catch(tellRefusal)
  }

  /** Makes a node nod, to catch the child's eye. */
  static ShakeEffect(node: Node) {
    const size = node.scaleX
    stopTweens(node)
    chain(node, [
      [{ scaleX: size * 0.6, scaleY: size * 0.6, rotation: 15 }, SHAKE, { ease: backInOut }],
      [{ scaleX: size, scaleY: size, rotation: 0 }, SHAKE, { ease: backOut }],
    ])
  }

  /** 0, false and the empty text are something. */
  static isNotNull(value: unknown): boolean {
    return value !== null && value !== undefined
  }
}

/** An error's trace if it has one, else its message. */
export function describe(error: unknown): string {
  const { stack, message } = (error ?? {}) as Partial<Error>
  return stack || message || ''
}
