import { getIsOther } from '../../../core/tools/device'
import { log } from '../../../core/tools/log'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'

/** Shows the middle of what was made for pads: as wide as the stage, and cut off above and below. */
export function changResolution(all: Node) {
  if (!getIsOther()) return
  const { width, height } = stage
  const ratio = Math.min(height, all.height) / Math.max(height, all.height)
  const scale = all.width * ratio < width ? width / all.width : ratio
  all.scale(scale)
  all.pos((width - all.width * scale) / 2, (height - all.height * scale) / 2)
  log(`舞台${width}x${height}, 页面${all.width * scale}x${all.height * scale}`)
}
