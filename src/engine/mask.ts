import {
  addMaskLocalBounds,
  type Bounds,
  type Container,
  type Effect,
  ExtensionType,
  extensions,
  type InstructionSet,
  RenderGroup,
  RenderGroupPipe,
  type Texture,
  TexturePool,
  ViewContainer,
  type WebGLRenderer,
} from 'pixi.js'
import { changed } from './changes'
import type { Node } from './node'
import { eraseAround } from './nodes/eraser'

/**
 * Lets a node's view show only what lies under the mask, which joins the view's own pictures.
 *
 * What is cut out is drawn into a texture of its own, and again only when something in it has changed: each frame shows
 * it as one plain picture. The renderer's own masks take four passes a frame, and are lost under filters. This speaks to
 * its cached textures, whose names and fields its version may change.
 */
export function applyMask(view: Container, mask: Node) {
  view.addChildAt(mask.view, 0)
  mask.view.includeInBuild = mask.view.measurable = false
  keepDrawn(view)
  view.addEffect(new CutOut(view, mask))
}

/** The same for a view with filters, which would take two passes or more in each frame. They reach so far beyond it. */
export function keepFiltered(view: Container, margin: number) {
  releaseFiltered(view)
  keepDrawn(view)
  view.addEffect(new Filtered(view, margin))
}

/** Undoes `keepFiltered`. */
export function releaseFiltered(view: Container) {
  const filtered = view.effects?.find((effect) => effect instanceof Filtered)
  if (!filtered) return
  view.removeEffect(filtered)
  if (!isCut(view)) letDraw(view)
}

function keepDrawn(view: Container) {
  view.isRenderGroup = true
  view.renderGroup!.renderPipeId = 'cutOut'
  // Its alpha counts for the whole group: its own picture would have it twice.
  view.onRender = () => (view.groupColorAlpha = 0xffffffff)
  // What was prepared for its own picture stands at its place in another group.
  if (view instanceof ViewContainer) view.unload()
}

function letDraw(view: Container) {
  // It stays a group of its own, as it may have been one before.
  view.renderGroup!.renderPipeId = 'renderGroup'
  view.renderGroup!.disableCacheAsTexture()
  if (view.parentRenderGroup) view.parentRenderGroup.structureDidChange = true
}

const isCut = (view: Container) => view.effects!.some((effect) => effect instanceof CutOut)

/** Undoes `applyMask`; the mask may be drawn as a picture again. */
export function releaseMask(view: Container, mask: Node) {
  const cut = view.effects!.find((effect) => effect instanceof CutOut)
  view.removeEffect(cut!)
  if (!view.effects!.some((effect) => effect instanceof Filtered)) letDraw(view)
  view.removeChild(mask.view)
  mask.view.includeInBuild = mask.view.measurable = true
}

/** The group whose texture is being drawn. */
let drawing: RenderGroup | undefined

/** Cuts by how opaque the mask is drawn: at its own size, with all that it holds, with smooth edges. */
class CutOut implements Effect {
  readonly pipe = 'cutOut'
  /** Filters have a higher one: it cuts what they leave. */
  readonly priority = 0

  constructor(
    private readonly view: Container,
    readonly mask: Node,
  ) {}

  /** Whether the mask's picture hasn't come: better uncut than lost, should it never come. An empty drawing hides all. */
  get isMissing(): boolean {
    return !this.mask.drawnShape && !this.mask.view.getLocalBounds().isPositive
  }

  addLocalBounds(bounds: Bounds, root: Container) {
    if (!this.isMissing) addMaskLocalBounds(this.mask.view, bounds, root)
  }

  addBounds(bounds: Bounds) {
    addBounds(this.view, bounds)
  }

  destroy() {}
}

/** What filters add around a view belongs to its picture. */
class Filtered implements Effect {
  readonly pipe = 'cutOut'
  readonly priority = -1

  constructor(
    private readonly view: Container,
    private readonly margin: number,
  ) {}

  addLocalBounds(bounds: Bounds) {
    bounds.pad(this.margin)
  }

  addBounds(bounds: Bounds) {
    if (!isCut(this.view)) addBounds(this.view, bounds)
  }

  destroy() {}
}

/** For a filter around it: the renderer forgets where a group with effects stands in the group around it. */
function addBounds({ renderGroup, parentRenderGroup }: Container, bounds: Bounds) {
  if (!renderGroup || !parentRenderGroup || drawing === renderGroup) return
  bounds.applyMatrix(parentRenderGroup.inverseWorldTransform)
  bounds.applyMatrix(renderGroup.worldTransform)
}

/** Something to do between the pictures of a group. */
interface Step {
  renderPipeId: string
  canBundle: boolean
  run(): void
}

/** Draws what is cut out, before the frame that shows it. */
class CutOutPipe extends RenderGroupPipe {
  static override extension = { type: [ExtensionType.WebGLPipes], name: 'cutOut' } as never
  /** Textures that were drawn with other ones are out of date. */
  private options = {}
  private stale: RenderGroup[] = []
  /** Has a frame begin with the stale ones: within a filter the renderer would draw them in a wrong place. */
  private readonly beginning: Effect = { pipe: 'cutOut', priority: 0, destroy() {} }

  constructor(private readonly renderer: WebGLRenderer) {
    super(renderer)
    for (const event of ['prerender', 'resolutionChange', 'contextChange'] as const) renderer.runners[event].add(this)
  }

  /** Called by the renderer before the content of a view with an effect. */
  push(effect: Effect, _view: Container, instructions: InstructionSet) {
    if (effect === this.beginning) this.add(instructions, () => this.drawStale())
  }

  /** Called by the renderer after it. */
  pop(effect: Effect, _view: Container, instructions: InstructionSet) {
    if (!(effect instanceof CutOut) || effect.isMissing) return
    const { renderTarget } = this.renderer
    let picture: Texture
    let shape: Texture
    this.add(instructions, () => {
      picture = renderTarget.renderSurface as Texture
      const { frame, source } = picture
      shape = TexturePool.getOptimalTexture({ width: frame.width, height: frame.height, resolution: source.resolution })
      renderTarget.bind({ target: shape, clear: true })
    })
    const { view } = effect.mask
    view.includeInBuild = true
    view.collectRenderables(instructions, this.renderer, null as never)
    view.includeInBuild = false
    this.add(instructions, () => {
      eraseAround(shape, picture, this.renderer)
      TexturePool.returnTexture(shape)
    })
  }

  override execute(step: RenderGroup | Step) {
    if (!(step instanceof RenderGroup)) return step.run()
    const { root } = step
    root.groupColorAlpha = root.groupColor + (((root.groupAlpha * 255) | 0) << 24)
    super.execute(step)
  }

  protected prerender({ container }: { container: Container }) {
    this.stale = []
    this.findStale(container.renderGroup, container)
    if (this.stale.length) container.addEffect(this.beginning)
  }

  protected resolutionChange() {
    this.options = {}
  }

  protected contextChange() {
    this.options = {}
  }

  /** The innermost first, as others show them. */
  private findStale(group: RenderGroup, root: Container) {
    for (const child of group.renderGroupChildren) this.findStale(child, root)
    if (group.renderPipeId !== 'cutOut') return
    if (!isSeen(group.root, root)) {
      // A long strip would fill the memory with what is out of view.
      if (group.isCachedAsTexture) group.disableCacheAsTexture()
      return
    }
    if (!group.isCachedAsTexture || group.textureOptions !== this.options) group.enableCacheAsTexture(this.options)
    else if (changed(group)) group.textureNeedsUpdate = true
    if (group.textureNeedsUpdate) this.stale.push(group)
  }

  private drawStale() {
    for (const group of this.stale) {
      const sprite = group._batchableRenderGroup
      // Nothing shows a mask's own cut-out while that mask's picture is missing.
      if (!sprite) continue
      // Between two pixels it would be blurred.
      sprite.roundPixels = 1
      drawing = group
      this.execute(group)
    }
    drawing = undefined
  }

  private add(instructions: InstructionSet, run: () => void) {
    this.renderer.renderPipes.batch.break(instructions)
    instructions.add({ renderPipeId: 'cutOut', canBundle: false, run } as Step)
  }
}

function isSeen(view: Container, root: Container): boolean {
  for (let at: Container | null = view; at && at !== root; at = at.parent)
    if (!at.visible || !at.renderable) return false
  return true
}

extensions.add(CutOutPipe)
