import type { Node } from '../../engine/node'
import { stage } from '../../engine/stage'
import { tween } from '../../engine/tween'

/** Has a board drop in from above while what lies beneath darkens. The dark takes taps once it is there. */
export function dropIn(board: Node, mask: Node) {
  mask.mouseEnabled = false
  // There it stays when the window changes its shape.
  const done = () => (board.centerY = 0)
  tween(board, { y: stage.height / 2, alpha: 1 }, 400, { done })
  tween(mask, { alpha: 1 }, 500, { done: () => (mask.mouseEnabled = true) })
}

/** Draws the board up again, and calls `done` when it is gone. */
export function flyOut(board: Node, mask: Node, done: () => void) {
  board.centerY = undefined
  tween(board, { y: -500, alpha: 0 }, 500, { done })
  tween(mask, { alpha: 0 }, 400)
}
