import { getIsOther } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'
import { fillStage } from '../fill_stage'
import { isLow } from './fit_board'

/** Lays the board's map and the clock out for the screen. */
export function fitGame({ map, boxTime }: { map: Node; boxTime: Node }) {
  fillStage(map)
  fitClock(boxTime)
}

/** Boards reach high on wide screens, and far to the right: the clock has the corner beside them. */
export function fitClock(boxTime: Node) {
  boxTime.pos(stage.width, isLow() ? 4 : getIsOther() ? 14 : 56)
  if (getIsOther()) boxTime.scale(0.75)
}
