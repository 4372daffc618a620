import { getIsOther } from '../../../core/tools/device'
import { log } from '../../../core/tools/log'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'

/** Watch games are laid out for pads. A wide stage is filled from side to side, and shows their middle. */
export function fillStage(all: Node) {
  const { width, height } = all
  let scale = getIsOther() ? all.scaleX : 1
  if (getIsOther() && height) {
    scale = stage.height / height
    if (width * scale < stage.width) scale = stage.width / width
  }
  all.scale(scale, scale)
  if (getIsOther()) all.pos((stage.width - width * scale) / 2, (stage.height - height * scale) / 2)
  else all.pos(0, 0)
  log(`当前舞台分辨率${stage.width}${stage.height}`)
  log(`当前all实际大小(尺寸x缩放系数)${width * scale}${height * scale}`)
}
