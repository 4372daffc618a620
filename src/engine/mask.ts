import { addMaskLocalBounds, type Bounds, Container, type WebGLRenderer } from 'pixi.js'
import { keep, letGo, Reason } from './kept'
import type { Node } from './node'
import { eraseAround } from './nodes/eraser'

/**
 * Lets a node's view show only what lies under the mask, which joins the view's own pictures. It cuts by how opaque the
 * mask is drawn: at its own size, with all that it holds, with smooth edges.
 */
export function applyMask(view: Container, mask: Node) {
  const cut = new CutOut(view, mask)
  view.addChildAt(cut.tool, 0)
  keep(view, cut)
}

/** Undoes `applyMask`; the mask may be drawn as a picture again. */
export function releaseMask(view: Container) {
  const cut = view.effects!.find((effect) => effect instanceof CutOut)!
  letGo(view, cut)
  cut.tool.removeChildren()
  cut.tool.destroy()
}

class CutOut extends Reason {
  readonly priority = 0
  /** Holds the mask, in the view's own space. */
  override readonly tool = new Container({ isRenderGroup: true })

  constructor(
    view: Container,
    private readonly mask: Node,
  ) {
    super(view)
    this.tool.includeInBuild = this.tool.measurable = false
    this.tool.addChild(mask.view)
  }

  override finish(renderer: WebGLRenderer) {
    if (!this.isMissing) eraseAround(this.tool.renderGroup, this.view.renderGroup, renderer)
  }

  addLocalBounds(bounds: Bounds, root: Container) {
    if (!this.isMissing) addMaskLocalBounds(this.tool, bounds, root)
  }

  /** Whether the mask's picture hasn't come: better uncut than lost, should it never come. An empty drawing hides all. */
  private get isMissing(): boolean {
    return !this.mask.drawnShape && !this.tool.getLocalBounds().isPositive
  }
}
