import { getIsOther } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'
import { fillStage } from '../fill_stage'
import { isLow } from './fit_board'

/** Lays the board's map and the clock out for the screen. */
export function fitGame({ map, boxTime }: { map: Node; boxTime: Node }) {
  fillStage(map)
  // Boards reach high on wide screens.
  boxTime.pos(stage.width, isLow() ? 2 : getIsOther() ? 14 : 56)
  if (isLow()) boxTime.scale(0.75)
}
