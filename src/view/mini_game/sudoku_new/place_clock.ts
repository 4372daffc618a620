import { getIsOther } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'

/** Where the clock begins, and how large it is. */
const clockPlace = () => (getIsOther() ? { y: 4, scale: 0.75 } : { y: 56, scale: 1 })
const CLOCK_HEIGHT = 122
const AIR = 16

/** Boards reach high on wide screens, and far to the right: the clock has the corner beside them. */
export function placeClock(boxTime: Node) {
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
