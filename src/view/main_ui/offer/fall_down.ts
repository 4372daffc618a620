import { cubicInOut } from '../../../engine/ease'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'
import { tween } from '../../../engine/tween'

/** Has a board fall in from above, a little too far, and back to the middle. */
export function fallDown(board: Node) {
  const middle = stage.height / 2
  board.y = -board.height
  const settle = () => tween(board, { y: middle }, 250, { ease: cubicInOut })
  tween(board, { y: middle + 80 }, 300, { ease: cubicInOut, done: settle })
}
