import { getIsOther } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'

/** The part of a board's page on which something lies. */
export type Extent = Readonly<Record<'left' | 'right' | 'top' | 'bottom', number>>

/** Of plain boards of nine. On pads their name is above them, and the corner's buttons stand beside them. */
export const plainNine = (): Extent =>
  getIsOther() ? { left: 247, right: 1725, top: 255, bottom: 1282 } : { left: 90, right: 1725, top: 125, bottom: 1282 }

/** Wide stages with fewer rows need them for the board: it goes without its name, and the clock is smaller. */
const NAMED = 1150
export const isLow = () => !!getIsOther() && stage.height < NAMED

/** Boards are drawn on such a page, whose ground covers the stage. */
const PAGE = { width: 2048, height: 1536 }
/** So much larger they are at most. */
const MOST = 1.5
/** Free at the stage's edges: on pads the clock is above the board, on wide ones it lies over nothing that is used. */
const PAD = { left: 20, right: 20, top: 100, bottom: 20 }
/** The corner's buttons are at the left. */
const WIDE = { left: 205, right: 16, top: 12, bottom: 12 }

/** Gives a board what room the stage has. One with a ground of its own never shows the stage's edge. */
export function fitBoard(board: Node, { left, right, top, bottom }: Extent, hasGround = false) {
  const free = getIsOther() ? WIDE : PAD
  const [width, height] = [stage.width - free.left - free.right, stage.height - free.top - free.bottom]
  const fitting = Math.min(MOST, width / (right - left), height / (bottom - top))
  const scale = hasGround ? Math.max(fitting, stage.width / PAGE.width, stage.height / PAGE.height) : fitting
  const x = Math.max(free.left, (stage.width - (right - left) * scale) / 2) - left * scale
  const y = free.top + (height - (bottom - top) * scale) / 2 - top * scale
  const within = (at: number, least: number) => (hasGround ? Math.min(0, Math.max(at, least)) : at)
  const parent = board.parent!
  board.centerX = board.centerY = undefined
  board.scale(scale / parent.scaleX)
  board.pos(
    (within(x, stage.width - PAGE.width * scale) - parent.x) / parent.scaleX,
    (within(y, stage.height - PAGE.height * scale) - parent.y) / parent.scaleY,
  )
}
