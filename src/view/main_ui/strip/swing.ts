import { quartIn } from '../../../engine/ease'
import type { Node } from '../../../engine/node'
import { chain, stopTweens } from '../../../engine/tween'

/** Has a sign swing on its card, so that the child looks there; or lets it hang still. */
export function swing(sign: Node, isOn: boolean) {
  stopTweens(sign)
  sign.rotation = isOn ? 10 : 0
  if (!isOn) return
  const turns = [-10, 10].map((rotation) => [{ rotation }, 1000, { ease: quartIn }] as [object, number, object])
  chain(sign, turns, true)
}
