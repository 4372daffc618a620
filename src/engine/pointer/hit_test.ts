import { Point } from 'pixi.js'
import type { Node } from '../node'

/** The topmost node that takes a tap, and whether it is deaf: then the tap ends there and nobody hears it. */
export interface Hit {
  node: Node
  deaf: boolean
}

/** The press that still lasts, as far as it matters to what the finger hits. */
export interface Held {
  /** The pressed node, then its parents. They count as hearing although one of them may have gone deaf since. */
  path: readonly Node[]
  /** The finger has hardly moved: it is still on the pressed node, also if that has shrunk or slipped away. */
  still: boolean
}

const LISTENED = ['press', 'release', 'click', 'move', 'over', 'out', 'wheel', 'grab'] as const
const point = new Point()

/**
 * Finds what takes a tap at a point of the parent's space.
 *
 * A node does if somebody listens to its pointer, if it has touch areas or if it says so; all others let the tap reach
 * what lies beneath. What nothing on a page took, the page's root takes.
 */
export function hitTest(node: Node, x: number, y: number, held?: Held): Hit | undefined {
  const { view } = node
  if (!view.visible) return
  const deaf = !node.hears && !held?.path.includes(node)
  const takes = node.mouseThrough !== true && (deaf ? listensToPointer(node) : isTarget(node))
  const covers = node.coversTaps && node.mouseThrough !== true
  if (!takes && !covers && (deaf || !node.children.length)) return

  toOwnSpace(node, x, y)
  const { x: ownX, y: ownY } = point
  if (isCutOff(node, ownX, ownY)) return
  if (!deaf) {
    for (let i = node.drawn.length - 1; i >= 0; i--) {
      const hit = hitTest(node.drawn[i], ownX, ownY, held)
      if (hit) return hit
    }
  }
  if (takes && ((held?.still && node === held.path[0]) || node.covers(ownX, ownY))) return { node, deaf }
  if (covers && isDrawnAt(node, ownX, ownY)) return { node, deaf }
  return
}

function isTarget(node: Node): boolean {
  return node.mouseThrough === false || node.inputSet === true || !!node.touchAreas?.length || listensToPointer(node)
}

function listensToPointer(node: Node): boolean {
  for (const type of LISTENED) if (node.listens(type)) return true
  return false
}

/** Leaves the result in `point`. The view's own transform is right before any draw, its world transform isn't. */
function toOwnSpace(node: Node, x: number, y: number) {
  const { view, parent } = node
  view.updateLocalTransform()
  point.set(x, y)
  // What a panel scrolls hangs in a view of its own, which is only moved.
  if (view.parent && view.parent !== parent?.view) point.set(x - view.parent.x, y - view.parent.y)
  view.localTransform.applyInverse(point, point)
}

function isCutOff(node: Node, x: number, y: number): boolean {
  const { clip, mask } = node
  if (clip && !(x >= clip.x && y >= clip.y && x < clip.x + clip.width && y < clip.y + clip.height)) return true
  if (!mask) return false
  toOwnSpace(mask, x, y)
  return !mask.covers(point.x, point.y)
}

/** Whether a page shows anything at a point: its dim mask may reach beyond its root. */
function isDrawnAt(node: Node, x: number, y: number): boolean {
  if (node.covers(x, y)) return true
  return node.children.some((child) => {
    if (!child.visible) return false
    toOwnSpace(child, x, y)
    const { x: ownX, y: ownY } = point
    return !isCutOff(child, ownX, ownY) && isDrawnAt(child, ownX, ownY)
  })
}
