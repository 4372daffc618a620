import type { Node } from '../engine/node'
import type { Image } from '../engine/nodes/image'

/** Fills a frame with an image's picture, as it is and not squeezed; tells whether there is a picture. */
export function fillFrame(image: Image, frame: Node): boolean {
  const { naturalWidth: width, naturalHeight: height } = image
  if (!width) return false
  const scale = Math.max(frame.width / width, frame.height / height)
  image.size(width * scale, height * scale)
  return true
}
