import { getIsOther, getIsSmall } from '../../core/tools/device'
import { log } from '../../core/tools/log'
import type { Node } from '../../engine/node'
import { stage } from '../../engine/stage'
import { keepFitting } from '../../runtime/keep_fitting'

/**
 * Games are laid out for pads. On a wide stage they are as wide as it is, and their middle is seen. High ones take a
 * smaller share of it.
 */
export function fillStage(all: Node, share = 1) {
  const { width, height } = all
  const scale = getIsOther() ? Math.max(stage.width / width, stage.height / height) * share : 1
  all.scale(scale)
  if (getIsOther()) all.pos((stage.width - width * scale) / 2, (stage.height - height * scale) / 2)
  else all.pos(0, 0)
  log(`当前舞台分辨率${stage.width}x${stage.height}, 页面${width * scale}x${height * scale}`)
}

/** What stands before a scene of its own needs so many rows. */
const ROWS = 1000

/** Fills the stage with what stands before a scene: phones have fewer rows, and all of it must be seen. */
export const fitStage = (all: Node, share = 1) => fillStage(all, Math.min(share, stage.height / ROWS))

/** What lies in the corners of such pages is smaller on wide stages, which are lower. To be called before they show. */
export function fitCorners(...corners: Node[]) {
  if (getIsOther()) for (const corner of corners) corner.scale(0.8)
}

/** A high window in the middle is smaller on wide stages, too. */
export function fitWindow(board: Node) {
  if (getIsOther()) board.scale(0.86)
}

/** So far a board stays from the stage's edges; its cross stands out at its side. */
const [SIDE, AIR] = [40, 20]
const MOST = 1.5

/**
 * Gives a board with a list what room the stage has. On pads it becomes higher, too, so that more rows show: by so many
 * pixels as `grow` is told.
 */
export function fillBoard(board: Node, grow: (more: number) => void) {
  const own = board.height
  keepFitting(board, () => {
    const [width, height] = [stage.width - 2 * SIDE, stage.height - 2 * AIR]
    const scale = Math.min(MOST, width / board.width, height / own)
    const more = Math.floor(height / scale - own)
    board.scale(scale)
    board.height = own + more
    grow(more)
  })
}

/** The end of a match on phones: with the star on its board's edge it needs so many rows. */
export function fitMatchEnd(all: Node) {
  if (getIsSmall()) all.scale(Math.min(0.95, stage.height / 1000))
}
