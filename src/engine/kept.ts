import {
  type Bounds,
  CLEAR,
  type Container,
  type Effect,
  ExtensionType,
  executeInstructions,
  extensions,
  type InstructionSet,
  Matrix,
  RenderGroup,
  RenderGroupPipe,
  ViewContainer,
  type WebGLRenderer,
} from 'pixi.js'
import { changed } from './changes'

/** Why a view is kept as a picture. It may change what was drawn. */
export abstract class Reason implements Effect {
  readonly pipe = 'kept'
  /** Filters have 1: what is lower takes what they leave. */
  abstract readonly priority: number
  /** What its work needs to have drawn first. */
  readonly tool: Container | undefined = undefined

  constructor(protected readonly view: Container) {}

  /** Changes the picture, which was drawn just now and is bound. */
  finish?(renderer: WebGLRenderer): void

  /** For a filter around it: the renderer forgets where a group with effects stands in the group around it. */
  addBounds(bounds: Bounds) {
    const { renderGroup, parentRenderGroup } = this.view
    if (!renderGroup || !parentRenderGroup || drawing === renderGroup || reasons(this.view)[0] !== this) return
    bounds.applyMatrix(parentRenderGroup.inverseWorldTransform)
    bounds.applyMatrix(renderGroup.worldTransform)
  }

  destroy() {}
}

const reasons = (view: Container) => view.effects!.filter((effect) => effect instanceof Reason)

/**
 * Draws a view into a picture of its own, and again only when something in it has changed: each frame shows it as one
 * plain picture. Masks and filters would take two to five passes of every frame, and the renderer's own masks are lost
 * under filters. This speaks to its cached textures, whose names and fields its version may change.
 */
export function keep(view: Container, reason: Reason) {
  if (!reasons(view).length) {
    view.isRenderGroup = true
    view.renderGroup!.renderPipeId = 'kept'
    // Its alpha counts for the whole group: its own picture would have it twice.
    view.onRender = () => (view.groupColorAlpha = 0xffffffff)
    // What was prepared for its own picture stands at its place in another group.
    if (view instanceof ViewContainer) view.unload()
  }
  view.addEffect(reason)
}

/** The reason has gone. Without any the view is drawn with the others again. */
export function letGo(view: Container, reason: Reason) {
  view.removeEffect(reason)
  if (reasons(view).length) return
  // It stays a group of its own, as it may have been one before.
  view.renderGroup!.renderPipeId = 'renderGroup'
  view.renderGroup!.disableCacheAsTexture()
  if (view.parentRenderGroup) view.parentRenderGroup.structureDidChange = true
}

/** The group whose picture is being drawn. */
let drawing: RenderGroup | undefined

/** Something to do between the pictures of a group. */
interface Step {
  renderPipeId: string
  canBundle: boolean
  run(): void
}

/** Draws the kept pictures that are out of date, before the frame that shows them. */
class KeptPipe extends RenderGroupPipe {
  static override extension = { type: [ExtensionType.WebGLPipes], name: 'kept' } as never
  /** Pictures that were drawn with other ones are out of date. */
  private options = {}
  private stale: RenderGroup[] = []
  /** Has a frame begin with the stale ones: within a filter the renderer would draw them in a wrong place. */
  private readonly beginning: Effect = { pipe: 'kept', priority: 0, destroy() {} }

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
    if (effect instanceof Reason && effect.finish) this.add(instructions, () => effect.finish!(this.renderer))
  }

  override execute(step: RenderGroup | Step) {
    if (!(step instanceof RenderGroup)) return step.run()
    const { root } = step
    root.groupColorAlpha = root.groupColor + (((root.groupAlpha * 255) | 0) << 24)
    super.execute(step)
  }

  protected prerender(frame: { container: Container; clear: unknown }) {
    const { container } = frame
    this.stale = []
    this.findStale(container.renderGroup, container)
    if (!this.stale.length) return
    container.addEffect(this.beginning)
    // Whatever is drawn before the others would have to be fetched again after them.
    frame.clear = CLEAR.NONE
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
    if (group.renderPipeId !== 'kept') return
    if (!isSeen(group.root, root)) {
      // A long strip would fill the memory with what is out of view.
      if (group.isCachedAsTexture) group.disableCacheAsTexture()
      return
    }
    const isStale = this.isStale(group)
    for (const { tool } of reasons(group.root)) {
      if (!tool) continue
      // What moves needs it in each frame, and what rests not at all.
      if (!isStale) tool.renderGroup.disableCacheAsTexture()
      else if (this.isStale(tool.renderGroup)) this.stale.push(tool.renderGroup)
    }
    if (isStale) this.stale.push(group)
  }

  private isStale(group: RenderGroup): boolean {
    if (!group.isCachedAsTexture || group.textureOptions !== this.options) group.enableCacheAsTexture(this.options)
    else if (changed(group)) group.textureNeedsUpdate = true
    return group.textureNeedsUpdate
  }

  private drawStale() {
    if (!this.stale.length) return
    const { renderTarget } = this.renderer
    for (const group of this.stale) this.drawPicture(group)
    this.stale = []
    drawing = undefined
    renderTarget.clear()
  }

  private drawPicture(group: RenderGroup) {
    const { globalUniforms, renderTarget, renderPipes } = this.renderer
    const { texture, _textureBounds: place, _batchableRenderGroup: shown } = group
    drawing = group
    group.textureNeedsUpdate = false
    renderTarget.push({ target: texture!, clear: true, frame: texture!.frame })
    globalUniforms.push({
      worldTransformMatrix: new Matrix().translate(-place!.x, -place!.y),
      worldColor: 0xffffffff,
      offset: { x: 0, y: 0 },
    })
    executeInstructions(group, renderPipes as never)
    renderTarget.finishRenderPass()
    renderTarget.pop()
    globalUniforms.pop()
    // Between two pixels it would be blurred.
    if (shown) shown.roundPixels = 1
  }

  private add(instructions: InstructionSet, run: () => void) {
    this.renderer.renderPipes.batch.break(instructions)
    instructions.add({ renderPipeId: 'kept', canBundle: false, run } as Step)
  }
}

function isSeen(view: Container, root: Container): boolean {
  for (let at: Container | null = view; at && at !== root; at = at.parent)
    if (!at.visible || !at.renderable) return false
  return true
}

extensions.add(KeptPipe)
