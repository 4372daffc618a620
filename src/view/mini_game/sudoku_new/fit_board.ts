import { getIsOther } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'

/** The part of a board's page on which something lies. */
export type Extent = Readonly<Record<'left' | 'right' | 'top' | 'bottom', number>>

/** Of plain boards of nine, which are so high that the corner's buttons stand beside them. */
export const PLAIN_NINE: Extent = { left: 90, right: 1725, top: 125, bottom: 1282 }

/** So much larger boards are at most. */
const MOST = 1.5
/** Left free at the stage's edges, and above the board, where the clock is. */
const AIR = 20
const ABOVE = 100

/** Pads have more rows than a board needs: it takes what room it has there. */
export function fitBoard(board: Node, { left, right, top, bottom }: Extent) {
  if (getIsOther()) return
  const [width, height] = [stage.width - 2 * AIR, stage.height - ABOVE - AIR]
  const scale = Math.min(MOST, width / (right - left), height / (bottom - top))
  board.centerX = board.centerY = undefined
  board.scale(scale)
  board.pos((stage.width - (left + right) * scale) / 2, (stage.height + ABOVE - AIR - (top + bottom) * scale) / 2)
}
