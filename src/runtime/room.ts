import { getIsOther, getIsSmall } from '../core/tools/device'
import type { Node } from '../engine/node'
import { stage } from '../engine/stage'
import { keepFitting } from './keep_fitting'

/** So far a board stays from the stage's edges, and at its sides, where arrows and its cross stand out. */
const AIR = 6
const SIDE = 90
/** Wide layouts are drawn for so many. */
const ROWS = 1000
/** Window pixels to one of the stage's on a pad. */
const PAD_ZOOM = 0.5

/**
 * How large a board can be on a phone's stage, with `headroom` rows of its own free above it. Known before it has its
 * children, whose words must be legible there.
 */
export function phoneScale({ width, height, centerY = 0 }: Node, headroom = 0): number {
  // Its cross stands out a little.
  const half = stage.height / 2 - 2 * AIR
  return Math.min(
    // Tablets with a phone's shape have rows to spare.
    Math.max(PAD_ZOOM / stage.zoom, stage.height / ROWS),
    (stage.width - 2 * SIDE) / width,
    (half + centerY) / (height / 2 + headroom),
    (half - centerY) / (height / 2),
  )
}

/**
 * How much of its size a board about its page's middle can have, with its cross and who looks over its edge. Phones are
 * lower than a high board. They also show everything smaller, so it takes what room it has there until it is as large
 * as on a pad. There it grows to so many times its size as its layout says.
 */
function roomShare(board: Node, headroom: number, onPads: number): number {
  const { parent, centerY = 0, height, width, scaleX, scaleY } = board
  if (!parent) return 1
  // Light behind the board may be cut off.
  const above = board.children.filter((c) => c.visible && c.width < width).map((c) => c.pivotY * c.scaleY - c.y)
  const half = parent.height / 2 - AIR
  const up = (height / 2 + Math.max(0, ...above)) * scaleY
  const down = (height / 2) * scaleY
  const onPad = getIsOther() ? 1 : Math.min(onPads, (parent.width - 2 * SIDE) / (width * scaleX))
  const wanted = Math.max(1, getIsSmall() ? phoneScale(board, headroom) / scaleX : onPad)
  return Math.min(wanted, (half + centerY) / up, (half - centerY) / down)
}

/** Keeps a board in its room whatever shape the window takes, and says so each time. */
export function keepRoom(board: Node, headroom = 0, onPads = 1, told = () => {}) {
  const { scaleX, scaleY } = board
  keepFitting(board, () => {
    board.scale(scaleX, scaleY)
    const share = roomShare(board, headroom, onPads)
    board.scale(scaleX * share, scaleY * share)
    told()
  })
}

/** Gives a board that doesn't spring open what room wide screens have. To be called once, when its page stands. */
export function takeRoom(board: Node) {
  if (getIsOther()) keepRoom(board)
}

/** What a page leaves free, and what is to fill it. */
export interface Room {
  /** Rows of the page that belong to what lies above and below. */
  above: number
  below: number
  /** Rows of its own that it needs. */
  rows: number
  /** Columns of its own that must be seen at once: a card, say, and enough of the next one to tell that there is more. */
  columns?: number
}

/**
 * Shows what a page is about as large as the room is, and in its middle. Screens of one layout differ: a tablet's has
 * 1200 rows where a long phone's has 890.
 */
export function fillRoom(node: Node, { above, below, rows, columns }: Room) {
  keepFitting(node, () => {
    const free = stage.height - above - below
    node.scale(Math.min(free / rows, columns ? stage.width / columns : Number.POSITIVE_INFINITY))
    node.centerY = (above - below) / 2
  })
}
