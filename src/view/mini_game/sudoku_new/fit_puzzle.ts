import { getIsOther } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'
import { fitInto, type Part } from '../../../runtime/fit'

/** The part of a board's page on which something lies. */
export type Extent = Required<Part>

/** Of plain boards of nine. On pads their name is above them, and the corner's buttons stand beside them. */
export const plainNine = (): Extent =>
  getIsOther() ? { left: 247, right: 1725, top: 255, bottom: 1282 } : { left: 90, right: 1725, top: 125, bottom: 1282 }

/** Wide stages with fewer rows need them for the board: it goes without its name. */
const NAMED = 1150
export const isLow = () => !!getIsOther() && stage.height < NAMED

/** Free at the stage's edges: on pads the clock is above the board, on wide ones it lies over nothing that is used. */
const PAD = { left: 20, right: 20, above: 100, below: 20 }
/** The corner's buttons are at the left. */
const WIDE = { left: 205, right: 16, above: 12, below: 12 }

/** Gives a board what room the stage has. */
export const fitPuzzle = (board: Node, extent: () => Extent, told?: () => void) =>
  fitInto(board, () => ({ part: extent(), ...(getIsOther() ? WIDE : PAD), most: 1.5 }), told)
