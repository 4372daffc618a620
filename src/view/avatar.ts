import { warn } from '../core/tools/log'
import type { Node } from '../engine/node'
import type { Image } from '../engine/nodes/image'
import { terrok } from '../terrok/terrok'
import { fillFrame } from './fill_frame'

/** Until there is a picture of the child. */
const NOBODY = 'pages/home/icon_head.png'

/**
 * Shows a child's picture in its frame, as it is and not squeezed. The old one stays until the new one is here; if there
 * is none, or it can't be loaded, the usual one comes.
 */
export async function showAvatar(image: Image, frame: Node, address: string, isWanted: () => boolean): Promise<void> {
  const picture = await terrok.loadImage(address).catch(() => undefined)
  if (isWanted()) cover(image, frame, picture ? address : '')
  picture?.dispose()
}

function cover(image: Image, frame: Node, address: string) {
  if (address) image.skin = address
  if (address && fillFrame(image, frame)) return
  warn(address ? '头像加载出错, 使用默认头像' : '头像路径为空, 使用默认头像')
  image.skin = NOBODY
  image.size(frame.width, frame.height)
}
