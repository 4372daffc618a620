import type { Image } from '../../../engine/nodes/image'
import type { Panel } from '../../../engine/nodes/panel'

/** Shows a picture that is here in the whole width of a panel, which scrolls over its height. */
export function showTall(panel: Panel, picture: string) {
  const image = panel.childAt(0) as Image
  image.skin = picture
  const scale = image.naturalWidth ? panel.width / image.naturalWidth : 1
  image.scale(scale, scale)
  panel.scroll.stop()
  panel.scroll.value = 0
}
