import { getIsOther, getIsPc, getIsSmall } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'
import { fillStage } from '../fill_stage'

/** A board fills a long phone's stage, which has so many rows. */
const ROWS = 887
/** On higher ones it can be so much larger: its letters would lie under the corner's buttons. */
const MOST = 1.12

/** Lays the board's map and the clock out for the screen. */
export function fitGame({ map, boxTime }: { map: Node; boxTime: Node }) {
  fillStage(map, getIsSmall() ? Math.max(1, Math.min(MOST, stage.height / ROWS)) : 1)
  // Boards reach high on wide screens.
  boxTime.pos(stage.width, getIsPc() ? 34 : getIsOther() ? 14 : 56)
}
