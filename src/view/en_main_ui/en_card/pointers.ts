import type { Node } from '../../../engine/node'
import { chain, type Step, stopTweens } from '../../../engine/tween'

/** Has an arrow come, point twice towards `away`, go and come again, for ever. Null takes it off. */
export function point(arrow: Node, axis: 'x' | 'y', rest: number, away: number | null) {
  stopTweens(arrow)
  Object.assign(arrow, { [axis]: rest, alpha: 0, visible: away !== null })
  if (away === null) return
  const to = (place: number, ms = 500): Step<Node> => [{ [axis]: place }, ms]
  chain(arrow, [to(rest, 1000), [{ alpha: 1 }, 500], to(away), to(rest), to(away), to(rest), [{ alpha: 0 }, 500]], true)
}

/** Has a light sweep from one end to the other, again and again. */
export function sweep(light: Node, from: number, to: number | null) {
  stopTweens(light)
  light.x = from
  if (to === null) return
  chain<Node>(
    light,
    [
      [{ x: to }, 3000],
      [{ x: from }, 0],
    ],
    true,
  )
}
