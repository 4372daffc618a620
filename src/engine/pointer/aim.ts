import type { Node } from '../node'
import type { Stage } from '../stage'
import { type Held, type Hit, hitTest } from './hit_test'

/** So near, in pixels of the window, a press counts for what listens if nothing took it: small fingers miss small buttons. */
const NEAR = [4, 8]
const AROUND = Array.from({ length: 8 }, (_, i) => ({ x: Math.cos((i * Math.PI) / 4), y: Math.sin((i * Math.PI) / 4) }))
const TAPS = ['press', 'release', 'click'] as const
/** This share of the stage may stay free at each side of what fills it. */
const EDGE = 0.02

/** What lies there. What nothing else takes, the stage does; outside of the window there is nothing else. */
export function hitOn(stage: Stage, x: number, y: number, held?: Held): Hit {
  return (stage.covers(x, y) && hitTest(stage, x, y, held)) || { node: stage, deaf: false }
}

/** What a press there is for. */
export function aimAt(stage: Stage, x: number, y: number): Hit {
  const hit = hitOn(stage, x, y)
  if (hit.deaf || isHeard(stage, hit)) return hit
  for (const distance of NEAR)
    for (const way of AROUND) {
      const reach = distance / stage.zoom
      const near = hitOn(stage, x + way.x * reach, y + way.y * reach)
      if (!near.deaf && isHeard(stage, near)) return near
    }
  return hit
}

/** Who hears of the pointer there. */
export function pathOf(hit: Hit): Node[] {
  const path: Node[] = []
  for (let node = hit.deaf ? hit.node.parent : hit.node; node; node = node.parent) path.push(node)
  return path
}

/** The page on which something lies, or the sheet over that if it has come since; with `parts`, any part of these. */
export function groundOf(stage: Stage, path: readonly Node[], parts = false): Node {
  const page = path.findIndex(({ coversTaps }) => coversTaps)
  const grounds = path.slice(0, page + 1).filter((node) => parts || isGround(stage, node))
  return grounds.reduce<Node>((last, node) => (node.seenSince >= last.seenSince ? node : last), grounds[0] ?? stage)
}

/** Whether somebody waits for a tap on it, other than the page itself and what fills it. */
function isHeard(stage: Stage, hit: Hit): boolean {
  const listener = pathOf(hit).find((node) => TAPS.some((type) => node.listens(type)))
  return !!listener && !isGround(stage, listener)
}

function isGround(stage: Stage, node: Node): boolean {
  const { width, height } = stage
  const fills = () => node.isHit(EDGE * width, EDGE * height) && node.isHit((1 - EDGE) * width, (1 - EDGE) * height)
  return node.coversTaps || node === stage || fills()
}
