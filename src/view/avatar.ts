import { warn } from '../core/tools/log'
import type { Node } from '../engine/node'
import type { Image } from '../engine/nodes/image'
import { terrok } from '../terrok/terrok'

/** Until there is a picture of the child. */
const NOBODY = 'pages/home/icon_head.png'

/**
 * Shows a child's picture in its frame, as it is and not squeezed. The old one stays until the new one is here; if there
 * is none, or it can't be loaded, the usual one comes.
 */
export async function showAvatar(
  image: Image,
  frame: Node,
  address: string,
  isWanted: () => boolean,
  nobody = NOBODY,
): Promise<void> {
  const picture = await terrok.loadImage(address).catch(() => undefined)
  if (isWanted()) cover(image, frame, picture ? address : '', nobody)
  picture?.dispose()
}

function cover(image: Image, frame: Node, address: string, nobody: string) {
  if (address) image.skin = address
  if (address && fillFrame(image, frame)) return
  warn(address ? '头像加载出错, 使用默认头像' : '头像路径为空, 使用默认头像')
  image.skin = nobody
  image.size(frame.width, frame.height)
}

/** As large as the frame, or larger on two sides; tells whether there is a picture. */
function fillFrame(image: Image, frame: Node): boolean {
  const { naturalWidth: width, naturalHeight: height } = image
  if (!width) return false
  const scale = Math.max(frame.width / width, frame.height / height)
  image.size(width * scale, height * scale)
  return true
}
