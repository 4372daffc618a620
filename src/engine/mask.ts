import { AlphaMask, type Container } from 'pixi.js'
import type { Node } from './node'

/** Lets a node's view show only what lies under the mask, which joins the view's own pictures. */
export function applyMask(view: Container, mask: Node) {
  view.addChildAt(mask.view, 0)
  // A drawn shape cuts by stencil, which is cheap; a picture by its alpha, which keeps round and soft edges.
  if (mask.drawnShape) view.mask = mask.view
  else {
    view.setMask({ channel: 'alpha' })
    view.mask = new AlphaMask({ mask: mask.view }) as never
  }
}

/** Undoes `applyMask`; the mask may be drawn as a picture again. */
export function releaseMask(view: Container, mask: Node) {
  view.mask = null
  view.removeChild(mask.view)
  mask.view.renderable = true
}
