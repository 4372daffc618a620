import { getIsOther } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'
import { keepFitting } from '../../../runtime/keep_fitting'
import { fillStage } from '../fill_stage'
import { isLow } from './fit_board'

/** Lays the board's map and the clock out for the screen. */
export function fitGame(page: Node & { map: Node; boxTime: Node }) {
  keepFitting(page, () => {
    fillStage(page.map)
    fitClock(page.boxTime)
  })
}

/** Where the clock begins, and how large it is. */
const clockPlace = () => ({ y: isLow() ? 4 : getIsOther() ? 14 : 56, scale: getIsOther() ? 0.75 : 1 })
const CLOCK_HEIGHT = 122
const AIR = 16

/** Boards reach high on wide screens, and far to the right: the clock has the corner beside them. */
function fitClock(boxTime: Node) {
  const { y, scale } = clockPlace()
  boxTime.pos(stage.width, y)
  boxTime.scale(scale)
}

/** What sticks out of the button for skips: how many are left. */
const COUNT = { right: 16, top: 30 }

/** The button for skips stands below the clock, beside the board. */
export function placeSkips(button: Node) {
  const { y, scale } = clockPlace()
  const corner = button.toStage(button.width + COUNT.right, -COUNT.top)
  const zoom = (button.toStage(1, 0).x - button.toStage(0, 0).x) / button.scaleX
  button.x += (stage.width - AIR - corner.x) / zoom
  button.y += (y + CLOCK_HEIGHT * scale + AIR - corner.y) / zoom
}
