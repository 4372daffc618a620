import { addMaskLocalBounds, type Bounds, Container, type RenderGroup, type WebGLRenderer } from 'pixi.js'
import { keep, letGo, Reason } from './kept'
import type { Node } from './node'
import { type Drawn, eraseAround } from './nodes/eraser'
import { Painted, type PaintedPipe } from './text/painted'

/**
 * Lets a node's view show only what lies under the mask, which joins the view's own pictures. It cuts by how opaque the
 * mask is drawn: at its own size, with all that it holds, with smooth edges.
 */
export function applyMask(view: Container, mask: Node) {
  const cut = new CutOut(view, mask)
  view.addChildAt(cut.holder, 0)
  keep(view, cut)
}

/** Undoes `applyMask`; the mask may be drawn as a picture again. */
export function releaseMask(view: Container) {
  const cut = view.effects!.find((effect) => effect instanceof CutOut)!
  letGo(view, cut)
  cut.holder.removeChildren()
  cut.holder.destroy()
}

class CutOut extends Reason {
  readonly priority = 0
  /** Has the mask in the view's own space. */
  readonly holder = new Container({ isRenderGroup: true })

  constructor(
    view: Container,
    private readonly mask: Node,
  ) {
    super(view)
    this.holder.includeInBuild = this.holder.measurable = false
    this.holder.addChild(mask.view)
  }

  override get tool(): Container | undefined {
    return this.isPainted ? undefined : this.holder
  }

  override finish(renderer: WebGLRenderer) {
    if (!this.isMissing) eraseAround(this.shape(renderer), pictureOf(this.view.renderGroup), renderer)
  }

  addLocalBounds(bounds: Bounds, root: Container) {
    if (!this.isMissing) addMaskLocalBounds(this.holder, bounds, root)
  }

  /** Whether the mask's picture hasn't come: better uncut than lost, should it never come. An empty drawing hides all. */
  private get isMissing(): boolean {
    return !this.mask.drawnShape && !this.holder.getLocalBounds().isPositive
  }

  /** Whether the mask is nothing but one drawing that lies straight: its own texture does then. */
  private get isPainted(): boolean {
    const { view } = this.mask
    const { scale, rotation, alpha, visible, children, effects } = view
    const isPlain = scale.x === 1 && scale.y === 1 && !rotation && alpha === 1 && visible
    return view instanceof Painted && isPlain && !children.length && !effects!.length
  }

  private shape({ renderPipes }: WebGLRenderer): Drawn {
    const { view } = this.mask
    if (!this.isPainted) return pictureOf(this.holder.renderGroup)
    const { painted } = renderPipes as unknown as { painted: PaintedPipe }
    painted.prepare(view as Painted)
    const { texture, visualBounds } = view as Painted
    return { texture, x: view.x - view.pivot.x + visualBounds.minX, y: view.y - view.pivot.y + visualBounds.minY }
  }
}

const pictureOf = ({ texture, _textureBounds: at }: RenderGroup): Drawn => ({ texture: texture!, x: at!.x, y: at!.y })
