import type { NodesOf } from '../../../../../core/layout/layout'
import { getIsOther, getIsSmall } from '../../../../../core/tools/device'
import type { Node } from '../../../../../engine/node'
import { stage } from '../../../../../engine/stage'
import type { eatMode } from '../../../../../ui/mini_game/qlSprite/care/eatMode'
import { TRAY } from '../../../../../ui/mini_game/qlSprite/care/scene'

/** Left free below the tray. */
const FOOT = 15
/** Tabs stand on the tray's upper edge. */
const OVERLAP = 22
/** On phones they are so much larger than the tray is. */
const PHONE_TABS = 1.2
/** A stage with so many rows has room for the whole tray. */
const ROWS = 1100
/** On a low one a larger tray would hide the pet. */
const LEAST = 0.8
/** On a high one what the pet is given is larger. */
const MOST = 1.2
/** Where the shop ends, from the tray's left, and where the buttons at the stage's right edge begin. */
const SHOP = 1410
const BUTTONS = { wide: 150, pad: 250 }

type Nodes = Pick<NodesOf<typeof eatMode>, 'map' | 'boxS' | 'selBox' | 'imgBox'>

/** Has a room's tray stand at the screen's foot, in its middle or beside the buttons. */
export function fitRoom(page: Node & Nodes) {
  const { map, boxS, selBox, imgBox } = page
  const size = trayScale() / Math.min(map.scaleX, 1)
  const tabs = getIsSmall() ? size * PHONE_TABS : size
  const right = boxS.fromStage(stage.width - (getIsOther() ? BUTTONS.wide : BUTTONS.pad), 0).x
  const foot = boxS.fromStage(0, stage.height - FOOT).y
  imgBox.scale(size)
  selBox.scale(tabs)
  imgBox.pos(Math.min((map.width - TRAY.width * size) / 2, right - SHOP * size), foot - TRAY.height * size)
  selBox.pos(imgBox.x + (TRAY.width * size - selBox.width * tabs) / 2, imgBox.y - selBox.height * tabs + OVERLAP * size)
}

function trayScale(): number {
  if (getIsSmall()) return Math.min(MOST, Math.max(LEAST, stage.height / ROWS))
  return getIsOther() ? 1 : MOST
}
