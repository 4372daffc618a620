import { getIsOther, getIsSmall } from '../core/tools/device'
import type { Node } from '../engine/node'
import { stage } from '../engine/stage'
import { keepFitting } from './keep_fitting'

/** A part of a node, by its edges. Without columns it doesn't matter how much is seen sideways. */
export interface Part {
  top: number
  bottom: number
  left?: number
  right?: number
}

/** What of a node must be seen, in its own pixels. */
type Seen =
  /** So many rows, and perhaps columns: those of a card, say, and enough of the next one to tell that there is more. */
  | { rows: number; columns?: number }
  /** This part; the rest may lie beyond the stage's edge. */
  | { part: Part }

/** What is free for a node, what of it must be seen there, and how large it is at most. */
export type Room = Seen & {
  /** Rows and columns of the stage that belong to what lies around it. */
  above?: number
  below?: number
  left?: number
  right?: number
  most?: number
}

/**
 * Shows a node as large as its room is, and in the middle of it, whatever shape the window takes. Its parent must be as
 * large as the stage. `told` hears of each change.
 */
export function fitInto(node: Node, room: Room | (() => Room), told = () => {}) {
  keepFitting(node, () => {
    place(node, typeof room === 'function' ? room() : room)
    told()
  })
}

function place(node: Node, room: Room) {
  const { above = 0, below = 0, left = 0, right = 0, most = Number.POSITIVE_INFINITY } = room
  const [width, height] = [stage.width - left - right, stage.height - above - below]
  if ('rows' in room) {
    node.scale(Math.min(most, height / room.rows, room.columns ? width / room.columns : most))
    // One that is pinned to the page's edges has more rows there.
    if ((node.top ?? node.bottom) === undefined) node.centerY = (above - below) / 2
    return
  }
  const { top, bottom, left: from, right: to } = room.part
  const columns = from === undefined || to === undefined ? 0 : to - from
  const scale = Math.min(most, height / (bottom - top), columns ? width / columns : most)
  node.scale(scale)
  node.y = above + height / 2 - ((top + bottom) / 2 - node.pivotY) * scale
  if (from === undefined || to === undefined) return
  // In the stage's middle, or as near to it as there is room.
  const half = (columns / 2) * scale
  const x = Math.min(Math.max(stage.width / 2, left + half), stage.width - right - half)
  node.x = x - ((from + to) / 2 - node.pivotX) * scale
}

/** Has a node cover the stage, which shows its middle. */
export function cover(node: Node) {
  keepFitting(node, () => {
    const { width, height, parent } = node
    // What it lies in may have a place and a size of its own.
    const [from, to] = [
      { x: 0, y: 0 },
      { x: stage.width, y: stage.height },
    ].map(({ x, y }) => parent?.fromStage(x, y) ?? { x, y })
    const scale = Math.max((to.x - from.x) / width, (to.y - from.y) / height)
    node.scale(scale)
    node.pos((from.x + to.x - width * scale) / 2, (from.y + to.y - height * scale) / 2)
  })
}

/** So far a board stays from the stage's edges, and at its sides, where arrows and its cross stand out. */
const AIR = 12
const SIDE = 90

export interface Board {
  /** So many rows of its own stay free above it, for figures that come once it is open. */
  headroom?: number
  /** On pads it takes what room it has, up to so many times its size. */
  onPads?: number
}

/**
 * Fits a board that is alone over its page. It stands where its layout says and is as large as that says, if there is
 * room. Phones show everything smaller, so it grows there until it is about as large as on a pad.
 */
export function fitBoard(board: Node, { headroom = 0, onPads = 1 }: Board = {}, told = () => {}) {
  // Where it stands when it rests: it may be on its way there when the window changes.
  const { scaleX, scaleY, centerY } = board
  keepFitting(board, () => {
    // Light behind the board may be cut off.
    const above = board.children.filter((c) => c.visible && c.width < board.width).map((c) => c.pivotY * c.scaleY - c.y)
    const wanted = getIsSmall() ? likePads() : scaleX * (getIsOther() ? 1 : onPads)
    const grown = Math.max(scaleX, Math.min(wanted, widest(board)))
    const scale = Math.min(grown, highest(board, Math.max(headroom, ...above), centerY))
    board.scale(scale, (scale * scaleY) / scaleX)
    told()
  })
}

/** How large a board will be on a phone, as far as that is known before it has its children: their words must be legible there. */
export const boardScale = (board: Node, { headroom = 0 }: Board = {}) =>
  Math.min(likePads(), widest(board), highest(board, headroom, board.centerY))

/** Window pixels to one of the stage's on a pad. Tablets with a phone's shape have rows to spare. */
const likePads = () => Math.max(0.5 / stage.zoom, stage.height / 1000)

const widest = ({ width }: Node) => (stage.width - 2 * SIDE) / width

function highest({ height }: Node, above: number, centerY = 0): number {
  const half = stage.height / 2 - AIR
  return Math.min((half + centerY) / (height / 2 + above), (half - centerY) / (height / 2))
}
