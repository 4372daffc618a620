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

/** Where the clock begins, and how large it is. */
const clockPlace = () => ({ y: isLow() ? 4 : getIsOther() ? 14 : 56, scale: getIsOther() ? 0.75 : 1 })
const CLOCK_HEIGHT = 122
const AIR = 10

/** Boards reach high on wide screens, and far to the right: the clock has the corner beside them. */
export function fitClock(boxTime: Node) {
  const { y, scale } = clockPlace()
  boxTime.pos(stage.width, y)
  boxTime.scale(scale)
}

/** What stands in the clock's corner goes below it, with what sticks out so far above it. */
export function keepBelowClock(node: Node, above: number) {
  const { y, scale } = clockPlace()
  const top = node.toStage(0, -above).y
  const size = node.toStage(0, 1).y - node.toStage(0, 0).y
  const hidden = y + CLOCK_HEIGHT * scale + AIR - top
  if (hidden > 0) node.y += (hidden / size) * node.scaleY
}
