import { clock } from '../../clock/clock'
import { backOut } from '../../engine/ease'
import type { Node } from '../../engine/node'
import { tween } from '../../engine/tween'
import { terrok } from '../../terrok/terrok'
import type { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { PageView } from '../../terrok/ui/page_contract'
import { warn } from './log'

/** How windows slide in: with a small swing at the end, and so many px a ms. */
export const EASETYPE = backOut
export const ETWEENSPEED = 2

/** Lets a new window be laid out before it moves. */
const FIRST_FRAME = 33

/** Slides a window in from above the stage, and calls a method of `caller` when it stands. */
export function tweenWnd<T extends object>(wnd: Node, y: number, caller?: T, method?: keyof T) {
  wnd.y = -rootOf(wnd).height
  clock.once(FIRST_FRAME, wnd, () => {
    wnd.visible = true
    const ms = Math.floor(Math.abs(y - wnd.y) / ETWEENSPEED)
    const end = method && caller?.[method]
    tween(wnd, { y }, ms, { ease: EASETYPE, done: () => typeof end === 'function' && end.call(caller) })
  })
}

/** Where on the stage a node's middle lies. */
export function getGlobalPoint(node: Node | null | undefined): { x: number; y: number } | undefined {
  return node?.toStage(node.width / 2, node.height / 2)
}

/** An open page, by its layer and name. */
export function getUIByName<T extends PageView = PageView>(layer: E_UI_TYPE, name: string): T | undefined {
  return (terrok.getEngine()?.getUIByName(layer, name) as T | null | undefined) ?? undefined
}

/** Gives a node's picture as a PNG in a data URL, or an empty text if it can't be made. PNGs know no `quality`. */
export async function getBase64Png(node: Node, _quality: number, callback: (base64: string) => void) {
  // Few children ever share a picture, so what makes it is loaded when it is needed.
  const picture = import('../../engine/capture').then(({ capture }) => capture(node))
  callback(
    await picture.catch((error) => {
      warn(error)
      return ''
    }),
  )
}

/** The stage, for all that stands on it. */
function rootOf(node: Node): Node {
  return node.parent ? rootOf(node.parent) : node
}
