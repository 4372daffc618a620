import { extensions, NineSliceSpritePipe, Texture, ViewContainer } from 'pixi.js'

extensions.add(NineSliceSpritePipe)

/** Widths of the edges that a nine-slice picture doesn't stretch. */
export interface Borders {
  top: number
  right: number
  bottom: number
  left: number
}

/**
 * The renderer's object for one picture at any size, plain or nine-slice, with children above it.
 *
 * It speaks to the renderer's own sprite and nine-slice pipes, whose names and fields its version may change. Compared
 * with the renderer's sprites it needs no scale for its size, changes its kind in place, and costs nothing when empty.
 */
export class Picture extends ViewContainer {
  override renderPipeId = ''
  override allowChildren = true
  readonly batched = true
  _texture = Texture.EMPTY
  private borders: Borders | undefined
  private fullWidth = 0
  private fullHeight = 0

  constructor() {
    super({})
  }

  /** Draws this texture, or nothing. */
  show(texture: Texture | undefined) {
    const next = texture ?? Texture.EMPTY
    if (next === this._texture) return
    // The renderer's list of this group's textures may still name the old one, which is perhaps about to end.
    if (next.source !== this._texture.source) this.restructure()
    this._texture = next
    this.choosePipe()
  }

  /** At this size. */
  fill(width: number, height: number) {
    this.fullWidth = width
    this.fullHeight = height
    this.onViewUpdate()
  }

  /** Stretches only what lies between the borders. */
  slice(borders: Borders | undefined) {
    this.borders = borders
    this.choosePipe()
  }

  /** What the sprite pipe draws: the texture without the transparent edges that its atlas cut off. */
  get visualBounds() {
    const { orig, trim } = this._texture
    const x = this.fullWidth / orig.width
    const y = this.fullHeight / orig.height
    if (!trim) return { minX: 0, minY: 0, maxX: this.fullWidth, maxY: this.fullHeight }
    return { minX: trim.x * x, minY: trim.y * y, maxX: (trim.x + trim.width) * x, maxY: (trim.y + trim.height) * y }
  }

  // The nine-slice pipe asks for the following. Edges that the atlas cut off stay empty there, too.
  override get width(): number {
    const { orig, trim } = this._texture
    return trim ? Math.max(0, this.fullWidth - orig.width + trim.width) : this.fullWidth
  }
  override get height(): number {
    const { orig, trim } = this._texture
    return trim ? Math.max(0, this.fullHeight - orig.height + trim.height) : this.fullHeight
  }
  get originalWidth(): number {
    return this._texture.orig.width
  }
  get originalHeight(): number {
    return this._texture.orig.height
  }
  get trim() {
    return this._texture.trim
  }
  get anchor() {
    return { x: -(this.trim?.x ?? 0) / (this.width || 1), y: -(this.trim?.y ?? 0) / (this.height || 1) }
  }
  get leftWidth(): number {
    return Math.max(0, this.borders!.left - (this.trim?.x ?? 0))
  }
  get topHeight(): number {
    return Math.max(0, this.borders!.top - (this.trim?.y ?? 0))
  }
  get rightWidth(): number {
    const { orig, trim } = this._texture
    return Math.max(0, this.borders!.right - (trim ? orig.width - trim.x - trim.width : 0))
  }
  get bottomHeight(): number {
    const { orig, trim } = this._texture
    return Math.max(0, this.borders!.bottom - (trim ? orig.height - trim.y - trim.height : 0))
  }

  protected override updateBounds() {
    this._bounds.clear()
    if (this.renderPipeId) this._bounds.addFrame(0, 0, this.fullWidth, this.fullHeight)
  }

  protected override onViewUpdate() {
    // An empty one has no pipe that could take the news.
    if (this.renderPipeId) super.onViewUpdate()
    else this._boundsDirty = true
  }

  private choosePipe() {
    const pipe = this._texture === Texture.EMPTY ? '' : this.borders ? 'nineSliceSprite' : 'sprite'
    if (pipe !== this.renderPipeId) {
      // What the old pipe keeps for this picture means nothing to the new one.
      if (this.renderPipeId) this.unload()
      this.renderPipeId = pipe
      this.restructure()
    }
    this.onViewUpdate()
  }

  private restructure() {
    const group = this.renderGroup ?? this.parentRenderGroup
    if (group) group.structureDidChange = true
  }
}
