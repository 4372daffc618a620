import {
  Bounds,
  CanvasPool,
  ExtensionType,
  extensions,
  GCManagedHash,
  getPo2TextureFromSource,
  type InstructionSet,
  type Renderer,
  Sprite,
  SpritePipe,
  Texture,
  TexturePool,
} from 'pixi.js'
import type { Area } from '../pointer/touch_area'

/** Whoever draws a `Painted`. */
export interface Painter {
  /** What the drawing covers; nothing if there is nothing to draw. */
  paintedArea(): Area | undefined
  paint(context: CanvasRenderingContext2D): void
}

/** Textures beyond this size don't work on every device; the drawing is then a little blurred instead. */
const LARGEST = 4096

/**
 * A picture that is painted on a canvas when it is first seen, and again after each change: always at the screen's own
 * resolution, larger where it is shown larger, and never while it is hidden.
 */
export class Painted extends Sprite {
  override readonly renderPipeId = 'painted'
  /** Who draws it; set right after it is made. */
  painter!: Painter
  private stale = true
  private readonly seen = new Bounds(0, 0, 0, 0)

  constructor() {
    super(Texture.EMPTY)
    this.allowChildren = true
    // Between two pixels all letters are blurred.
    this.roundPixels = true
  }

  /** It is painted again before the next frame that shows it. */
  repaint() {
    this.stale = true
    this.onViewUpdate()
  }

  override get visualBounds(): Bounds {
    return this.seen
  }

  override updateBounds() {
    const area = this.painter.paintedArea()
    this._bounds.set(area?.x ?? 0, area?.y ?? 0, area ? area.x + area.width : 0, area ? area.y + area.height : 0)
  }

  /** Called by the renderer before it draws; tells whether there is anything to draw. */
  update(renderer: Renderer): boolean {
    if (this.stale) this.render(renderer)
    return this._texture !== Texture.EMPTY
  }

  /** Gives its texture back; it is painted again when it is seen again. */
  free() {
    if (this._texture !== Texture.EMPTY) giveBack(this._texture)
    this._texture = Texture.EMPTY
    this.stale = true
  }

  private render(renderer: Renderer) {
    const area = this.painter.paintedArea()
    if (!area || area.width <= 0 || area.height <= 0) {
      this.free()
      this.stale = false
      return
    }
    this.stale = false
    const { a, b } = this.worldTransform
    const sharp = renderer.resolution * Math.max(1, Math.hypot(a, b))
    const scale = Math.min(sharp, LARGEST / area.width, LARGEST / area.height)
    // On whole pixels from the node's origin on, else all letters are blurred.
    const left = Math.floor(area.x * scale)
    const top = Math.floor(area.y * scale)
    const width = Math.ceil((area.x + area.width) * scale) - left
    const height = Math.ceil((area.y + area.height) * scale) - top
    const sheet = CanvasPool.getOptimalCanvasAndContext(width, height)
    const { canvas, context } = sheet
    context.setTransform(scale, 0, 0, scale, -left, -top)
    this.painter.paint(context as CanvasRenderingContext2D)
    const { source } = this._texture
    if (
      this._texture !== Texture.EMPTY &&
      source.pixelWidth === canvas.width &&
      source.pixelHeight === canvas.height &&
      source.resolution === scale
    ) {
      // The same texture again: the renderer's lists stay as they are, which makes a running countdown cheap.
      source.resource = canvas
      this._texture.frame.width = width / scale
      this._texture.frame.height = height / scale
      this._texture.updateUvs()
      source.update()
    } else {
      if (this._texture !== Texture.EMPTY) giveBack(this._texture)
      this._texture = getPo2TextureFromSource(canvas, width, height, scale)
      renderer.texture.initSource(this._texture.source)
    }
    CanvasPool.returnCanvasAndContext(sheet)
    this.seen.set(left / scale, top / scale, (left + width) / scale, (top + height) / scale)
  }
}

function giveBack(texture: Texture) {
  texture.source.resource = null
  texture.source.uploadMethodId = 'unknown'
  texture.source.alphaMode = 'premultiply-alpha-on-upload'
  TexturePool.returnTexture(texture)
}

/** Has each painted picture painted before it is drawn, and its texture taken away when it wasn't seen for long. */
export class PaintedPipe extends SpritePipe {
  static override extension = { type: [ExtensionType.WebGLPipes], name: 'painted' } as never
  private readonly views: GCManagedHash<Painted>

  constructor(private readonly renderer: Renderer) {
    super(renderer)
    renderer.runners.resolutionChange.add(this)
    renderer.runners.contextChange.add(this)
    this.views = new GCManagedHash({ renderer, type: 'renderable', onUnload: (view) => view.free(), name: 'painted' })
  }

  /** Has it painted now, for those who draw with its texture themselves; tells whether there is anything to draw. */
  prepare(view: Painted): boolean {
    const isDrawn = view.update(this.renderer)
    if (isDrawn) this.views.add(view)
    return isDrawn
  }

  override addRenderable(view: Painted, instructions: InstructionSet) {
    if (this.prepare(view)) super.addRenderable(view, instructions)
  }

  override validateRenderable(view: Painted): boolean {
    if (view.globalDisplayStatus !== 7) return false
    const drawn = view.texture !== Texture.EMPTY
    if (view.update(this.renderer) !== drawn) return true
    return drawn && super.validateRenderable(view)
  }

  override updateRenderable(view: Painted) {
    if (view.texture !== Texture.EMPTY) super.updateRenderable(view)
  }

  override destroy() {
    this.views.destroy()
    super.destroy()
  }

  protected resolutionChange() {
    for (const id in this.views.items) this.views.items[id]?.repaint()
  }

  protected contextChange() {
    for (const id in this.views.items) this.views.items[id]?.unload()
  }
}

extensions.add(PaintedPipe)
