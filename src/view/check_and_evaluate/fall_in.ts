import { ETWEENSPEED } from '../../core/tools/windows'
import { backOut } from '../../engine/ease'
import type { Node } from '../../engine/node'
import { stage } from '../../engine/stage'
import { tween } from '../../engine/tween'

/** A note that stands in the middle comes down from above the stage. */
export function fallIn(board: Node) {
  board.centerY = -stage.height
  tween(board, { centerY: 0 }, stage.height / ETWEENSPEED, { ease: backOut })
}
