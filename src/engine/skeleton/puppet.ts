import { Container } from 'pixi.js'
import { Picture } from '../nodes/picture'
import { type Clip, type Figure, type Look, type Property, restOf, valueAt } from './figure'

/** What is drawn of one skeleton: one of the renderer's objects for each joint of its figure. It begins naked. */
export class Puppet {
  private readonly views: Container[] = []

  constructor(
    readonly figure: Figure,
    root: Container,
  ) {
    figure.joints.forEach(({ part, parent }, i) => {
      const view = figure.skins.some(({ looks }) => looks[i]) ? new PartView() : new Container()
      for (const property of PROPERTIES) set(view, property, restOf(part, property))
      this.views.push(view)
      const above = this.views[parent] ?? root
      above.addChild(view)
    })
  }

  /** Shows the pictures of a skin. */
  wear(skin: number) {
    this.figure.skins[skin]?.looks.forEach((look, i) => {
      const view = this.views[i]
      if (view instanceof PartView) view.wear(look)
    })
  }

  /** Takes the pose of a clip at a time. What the clip doesn't move stays as it is. */
  pose({ tracks }: Clip, time: number) {
    for (let i = 0; i < tracks.length; i++) {
      const { joint, property, keys } = tracks[i]
      set(this.views[joint], property, valueAt(keys, time))
    }
  }

  /** Puts back what a clip has moved. */
  rest({ tracks }: Clip) {
    for (const { joint, property, rest } of tracks) set(this.views[joint], property, rest)
  }
}

const PROPERTIES: Property[] = ['x', 'y', 'rotation', 'scaleX', 'scaleY', 'alpha']

/** The renderer takes no notice of a value that is there already. */
function set(view: Container, property: Property, value: number) {
  if (property === 'scaleX') view.scale.x = value
  else if (property === 'scaleY') view.scale.y = value
  else view[property] = value
}

const NOWHERE = { minX: 0, minY: 0, maxX: 0, maxY: 0 }

/** A part's picture, anywhere about its joint. */
class PartView extends Picture {
  private look: Look | undefined

  wear(look: Look | undefined) {
    this.look = look
    this.show(look?.texture)
    this.onViewUpdate()
  }

  override get alpha(): number {
    return super.alpha
  }
  override set alpha(value: number) {
    const appears = value > 0 !== super.alpha > 0
    super.alpha = value
    if (appears) this.onViewUpdate()
  }

  /** Empty while it is transparent: closed eyes over open ones would cost the device all the pixels they cover. */
  override get visualBounds() {
    return this.look && super.alpha > 0 ? this.look : NOWHERE
  }

  protected override updateBounds() {
    const { minX, minY, maxX, maxY } = this.visualBounds
    this._bounds.clear()
    if (maxX > minX) this._bounds.addFrame(minX, minY, maxX, maxY)
  }
}
