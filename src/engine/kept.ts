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
  updateRenderGroupTransform,
  ViewContainer,
  type WebGLRenderer,
} from 'pixi.js'
import { changed } from './changes'
import { redraw } from './frame'

/** Why a view is kept as a picture. It may change what was drawn. */
export abstract class Reason implements Effect {
  readonly pipe = 'kept'
  /** Filters have 1: what is lower takes what they leave. */
  abstract readonly priority: number
  /** What its work needs to have drawn first. */
  get tool(): Container | undefined {
    return undefined
  }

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
  /** Pictures of which something has changed. One a frame is drawn anew, as each takes a pass: who waits longest. */
  private late = new Set<RenderGroup>()
  /** What this frame draws before all else. */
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

  protected prerender(frame: { container: Container; target: unknown; clear: unknown }) {
    const { container } = frame
    const seen: RenderGroup[] = []
    this.findSeen(container.renderGroup, container, seen)
    const due = seen.filter((group) => group.textureNeedsUpdate)
    const others = seen.filter((group) => !due.includes(group) && (this.late.has(group) || changed(group)))
    if (frame.target === this.renderer.view.renderTarget) {
      this.late = new Set([...this.late, ...others].filter((group) => others.includes(group)))
      due.push(...[...this.late].slice(0, 1))
    }
    // A capture shows all as it is.
    else due.push(...others)
    for (const group of due) this.renew(group)
    if (this.late.size) redraw()
    this.stale = seen.flatMap((group) => [...this.toolsOf(group), ...(group.textureNeedsUpdate ? [group] : [])])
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

  /** The innermost first, as others show them. Those that have no picture yet, or none that fits, need one at once. */
  private findSeen(group: RenderGroup, root: Container, seen: RenderGroup[]) {
    for (const child of group.renderGroupChildren) this.findSeen(child, root, seen)
    if (group.renderPipeId !== 'kept') return
    if (isSeen(group.root, root)) {
      this.needPicture(group)
      seen.push(group)
    }
    // A long strip would fill the memory with what is out of view.
    else if (group.isCachedAsTexture) group.disableCacheAsTexture()
  }

  private needPicture(group: RenderGroup) {
    if (!group.isCachedAsTexture || group.textureOptions !== this.options) group.enableCacheAsTexture(this.options)
  }

  /** It is a picture's turn, and with it that of those that show it. */
  private renew(group: RenderGroup) {
    for (let at: RenderGroup | null = group; at; at = at.renderGroupParent) {
      if (at.renderPipeId === 'kept') at.textureNeedsUpdate = true
      this.late.delete(at)
    }
  }

  /** Tools that have to be drawn first. What moves needs them in each frame, and what rests not at all. */
  private toolsOf(group: RenderGroup): RenderGroup[] {
    const tools = reasons(group.root).flatMap(({ tool }) => tool?.renderGroup ?? [])
    for (const tool of tools) {
      if (group.textureNeedsUpdate) this.needPicture(tool)
      else if (!this.late.has(group)) tool.disableCacheAsTexture()
      if (tool.isCachedAsTexture && changed(tool)) tool.textureNeedsUpdate = true
    }
    return tools.filter((tool) => group.textureNeedsUpdate && tool.textureNeedsUpdate)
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
    group.worldAlpha = 1
    fade(group)
    // Filters draw into another one first, and then clear it themselves.
    renderTarget.push({ target: texture!, clear: !group.root.filters?.length, frame: texture!.frame })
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

/** Groups in a picture have the transparency of all around them, which counts only where the picture is shown. */
function fade(picture: RenderGroup) {
  for (const group of picture.renderGroupChildren) {
    updateRenderGroupTransform(group)
    if (group.renderPipeId !== 'kept') fade(group)
  }
}

function isSeen(view: Container, root: Container): boolean {
  for (let at: Container | null = view; at && at !== root; at = at.parent)
    if (!at.visible || !at.renderable) return false
  return true
}

extensions.add(KeptPipe)
