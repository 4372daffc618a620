import { Container, Rectangle } from 'pixi.js'
import { redraw } from './frame'
import type { Node } from './node'
import { stage } from './stage'

/**
 * A node with its children as a PNG in a data URL: unscaled, unturned and as large as the node, however it stands on
 * the stage. What lies outside of its rectangle is cut off.
 */
export async function capture(node: Node): Promise<string> {
  const { renderer } = stage
  const { resolution, screen } = renderer
  const { width, height } = screen
  // Texts are painted for the screen; on a small one they would be too coarse for the picture.
  const coarse = resolution < 1
  if (coarse) renderer.resize(width, height, 1)
  const picture = alone(node.view, (target) =>
    renderer.extract.base64({
      target,
      frame: new Rectangle(0, 0, Math.ceil(node.width), Math.ceil(node.height)),
      resolution: 1,
    }),
  )
  if (coarse) renderer.resize(width, height, resolution)
  // At once, as a resized canvas is empty.
  redraw()
  stage.draw()
  return picture
}

/** Takes a view out of its surroundings and to the origin for as long as `draw` runs. */
function alone<T>(view: Container, draw: (holder: Container) => T): T {
  const { parent, x, y, rotation, pivot } = view
  const { x: scaleX, y: scaleY } = view.scale
  const index = parent?.getChildIndex(view)
  const holder = new Container()
  holder.addChild(view)
  view.position.copyFrom(pivot)
  view.scale.set(1)
  view.rotation = 0
  try {
    return draw(holder)
  } finally {
    view.position.set(x, y)
    view.scale.set(scaleX, scaleY)
    view.rotation = rotation
    if (parent) parent.addChildAt(view, index!)
    else holder.removeChild(view)
    holder.destroy()
  }
}
