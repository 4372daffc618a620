import { AlphaMask, BigPool, type Container } from 'pixi.js'
import type { Node } from './node'

/** Cuts by how opaque the mask is drawn: at its own size, with all that it holds, with smooth edges. */
class CutOut extends AlphaMask {
  override init(mask: Container) {
    super.init(mask)
    // The renderer would take a sprite's bare texture at its natural size.
    this.renderMaskToTexture = true
    mask.renderable = true
    mask.includeInBuild = false
  }
}

/** Lets a node's view show only what lies under the mask, which joins the view's own pictures. */
export function applyMask(view: Container, mask: Node) {
  view.addChildAt(mask.view, 0)
  view.setMask({ channel: 'alpha' })
  view.mask = BigPool.get(CutOut as never, mask.view)
}

/** Undoes `applyMask`; the mask may be drawn as a picture again. */
export function releaseMask(view: Container, mask: Node) {
  view.mask = null
  view.removeChild(mask.view)
  mask.view.includeInBuild = true
}
