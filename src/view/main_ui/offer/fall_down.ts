import { cubicInOut } from '../../../engine/ease'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'
import { tween } from '../../../engine/tween'

/** Has a board fall in from above, a little too far, and back to the middle. */
export function fallDown(board: Node, beyond = 80, back = 250) {
  const middle = stage.height / 2
  board.y = -board.height
  // There it stays when the window changes its shape.
  const done = () => (board.centerY = 0)
  const settle = () => tween(board, { y: middle }, back, { ease: cubicInOut, done })
  tween(board, { y: middle + beyond }, 300, { ease: cubicInOut, done: settle })
}
