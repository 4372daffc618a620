import { Container } from 'pixi.js'
import { clock } from '../clock/clock'
import { Emitter } from './emitter'
import type { NodeEvents } from './events'
import { redraw } from './frame'
import { type Pins, placeAxis } from './placement'

/** Takes what is still written to destroyed nodes, so that a late answer harms nothing. */
const grave = new Container()

/**
 * Where a node is and how large: position, size, scale, anchor, and the pins that keep it at its parent's edges.
 *
 * A pin wins over `x`, `y`, `width` and `height` on its axis. Without a size of its own a node is as large as what it
 * shows. It is placed again whenever its own or its parent's size changes.
 */
export abstract class Body extends Emitter<NodeEvents> implements Pins {
  /** What the renderer draws for this node. Only the engine touches it. */
  view: Container
  /** Asked after an `await`: whether the node is gone. */
  destroyed = false
  /** When it came onto the stage or out of hiding, by the clock. */
  seenSince = 0
  /** The size that was given, if any; `width` and `height` answer the measured one without it. */
  fixedWidth: number | undefined
  fixedHeight: number | undefined
  abstract readonly parent: Body | null
  /** Where it was last drawn, to tell whether its size really changed. */
  private lastWidth = 0
  private lastHeight = 0
  private anchoredX: number | undefined
  private anchoredY: number | undefined
  private ownPins: Pins | undefined
  private arranging = false
  private ownAlpha = 1
  private fadedTo = 1

  constructor(view: Container = new Container()) {
    super()
    this.view = view
  }

  get x(): number {
    return this.view.x
  }
  set x(value: number) {
    if (this.ownPins && this.pinnedX) return
    this.view.x = value
    this.parent?.childMoved()
  }

  get y(): number {
    return this.view.y
  }
  set y(value: number) {
    if (this.ownPins && this.pinnedY) return
    this.view.y = value
    this.parent?.childMoved()
  }

  /** Unscaled. `undefined` lets it follow what the node shows. */
  get width(): number {
    return this.fixedWidth ?? this.measureWidth()
  }
  set width(value: number | undefined) {
    if (value === this.fixedWidth || (this.ownPins?.left !== undefined && this.ownPins.right !== undefined)) return
    this.fixedWidth = Number.isNaN(value) ? undefined : value
    this.arrange()
  }

  get height(): number {
    return this.fixedHeight ?? this.measureHeight()
  }
  set height(value: number | undefined) {
    if (value === this.fixedHeight || (this.ownPins?.top !== undefined && this.ownPins.bottom !== undefined)) return
    this.fixedHeight = Number.isNaN(value) ? undefined : value
    this.arrange()
  }

  /** Negative mirrors. */
  get scaleX(): number {
    return this.view.scale.x
  }
  set scaleX(value: number) {
    this.view.scale.x = value
    if (this.ownPins) this.arrange()
    else this.parent?.childMoved()
  }

  get scaleY(): number {
    return this.view.scale.y
  }
  set scaleY(value: number) {
    this.view.scale.y = value
    if (this.ownPins) this.arrange()
    else this.parent?.childMoved()
  }

  /** Degrees clockwise. */
  get rotation(): number {
    return this.view.angle
  }
  set rotation(value: number) {
    this.view.angle = value
  }

  get alpha(): number {
    return this.ownAlpha
  }
  set alpha(value: number) {
    this.ownAlpha = value
    this.view.alpha = value * this.fadedTo
  }

  /** So much of `alpha` is drawn: for what fades a node whose `alpha` is others'. */
  set drawnShare(value: number) {
    this.fadedTo = value
    this.view.alpha = this.ownAlpha * value
  }

  get visible(): boolean {
    return this.view.visible
  }
  set visible(value: boolean) {
    if (value && !this.view.visible) this.seenSince = clock.at()
    this.view.visible = value
    this.parent?.childMoved()
  }

  /** The point that `x` and `y` place and that it turns about, as a share of its size. */
  get anchorX(): number {
    return this.anchoredX ?? 0
  }
  set anchorX(value: number | undefined) {
    this.anchoredX = value
    this.arrange(true)
  }

  get anchorY(): number {
    return this.anchoredY ?? 0
  }
  set anchorY(value: number | undefined) {
    this.anchoredY = value
    this.arrange(true)
  }

  /** The point that `x` and `y` place, in pixels. */
  get pivotX(): number {
    return this.view.pivot.x
  }
  set pivotX(value: number) {
    this.anchoredX = undefined
    this.view.pivot.x = value
    if (this.ownPins) this.arrange()
  }

  get pivotY(): number {
    return this.view.pivot.y
  }
  set pivotY(value: number) {
    this.anchoredY = undefined
    this.view.pivot.y = value
    if (this.ownPins) this.arrange()
  }

  /** Distances of its edges from the parent's; `undefined` lets go. */
  get left(): number | undefined {
    return this.ownPins?.left
  }
  set left(value: number | undefined) {
    this.setPin('left', value)
  }
  get right(): number | undefined {
    return this.ownPins?.right
  }
  set right(value: number | undefined) {
    this.setPin('right', value)
  }
  get top(): number | undefined {
    return this.ownPins?.top
  }
  set top(value: number | undefined) {
    this.setPin('top', value)
  }
  get bottom(): number | undefined {
    return this.ownPins?.bottom
  }
  set bottom(value: number | undefined) {
    this.setPin('bottom', value)
  }
  /** Distance of its middle from the parent's. */
  get centerX(): number | undefined {
    return this.ownPins?.centerX
  }
  set centerX(value: number | undefined) {
    this.setPin('centerX', value)
  }
  get centerY(): number | undefined {
    return this.ownPins?.centerY
  }
  set centerY(value: number | undefined) {
    this.setPin('centerY', value)
  }

  /** Both scale factors at once. */
  scale(x: number, y = x) {
    this.scaleX = x
    this.scaleY = y
  }

  /** Position at once. */
  pos(x: number, y: number) {
    this.x = x
    this.y = y
  }

  /** Size at once. */
  size(width: number | undefined, height: number | undefined) {
    this.width = width
    this.height = height
  }

  /** Natural size of what it shows; kinds that show something answer theirs. */
  protected abstract measureWidth(): number
  protected abstract measureHeight(): number
  /** Children that depend on this node's size. */
  protected abstract readonly followers: Iterable<Body>
  /** Its size changed: a kind that draws itself at its size does so here. */
  protected fitView() {}

  /** Places and measures it anew: its content, its pins or its parent changed. */
  arrange(moved = false) {
    if (this.arranging || this.destroyed) return
    this.arranging = true
    if (this.ownPins && this.parent) this.placeByPins(this.ownPins, this.parent)
    const { width, height } = this
    const changed = width !== this.lastWidth || height !== this.lastHeight
    if (changed || moved) {
      this.lastWidth = width
      this.lastHeight = height
      if (this.anchoredX !== undefined) this.view.pivot.x = this.anchoredX * width
      if (this.anchoredY !== undefined) this.view.pivot.y = this.anchoredY * height
    }
    if (changed) {
      this.fitView()
      for (const child of this.followers) if (child.ownPins) child.arrange()
    }
    this.arranging = false
    if (changed) this.event('resize')
    if (changed || moved) this.parent?.childMoved()
  }

  /** A child moved or changed its size: matters to a node that is as large as its children. */
  childMoved() {
    if (this.fixedWidth !== undefined && this.fixedHeight !== undefined) return
    if (this.sizeCounts) this.arrange()
    // Nothing of its own depends on its size, but a panel or a centred box around it may.
    else this.parent?.childMoved()
  }

  /** Whether its own place, or a listener, depends on its size. */
  protected get sizeCounts(): boolean {
    return !!this.ownPins || this.anchoredX !== undefined || this.anchoredY !== undefined || this.listens('resize')
  }

  protected bury() {
    this.destroyed = true
    this.view = grave
    redraw()
  }

  /** Whether its parent places it on this axis, so that the parent's size can't come from it. */
  protected get pinnedX(): boolean {
    const p = this.ownPins
    return p !== undefined && (p.left !== undefined || p.right !== undefined || p.centerX !== undefined)
  }

  protected get pinnedY(): boolean {
    const p = this.ownPins
    return p !== undefined && (p.top !== undefined || p.bottom !== undefined || p.centerY !== undefined)
  }

  private setPin(side: keyof Pins, value: number | undefined) {
    if (!this.ownPins && value === undefined) return
    this.ownPins ??= {}
    if (this.ownPins[side] === value) return
    this.ownPins[side] = Number.isNaN(value) ? undefined : value
    this.arrange()
  }

  private placeByPins(pins: Pins, parent: Body) {
    const { view } = this
    const pivotX = this.anchoredX === undefined ? view.pivot.x : (size: number) => size * (this.anchoredX ?? 0)
    const pivotY = this.anchoredY === undefined ? view.pivot.y : (size: number) => size * (this.anchoredY ?? 0)
    if (this.pinnedX) {
      const x = placeAxis(parent.width, pins.left, pins.right, pins.centerX, this.width, pivotX, view.scale.x)
      if (x?.size !== undefined) this.fixedWidth = x.size
      if (x) view.x = x.at
    }
    if (this.pinnedY) {
      const y = placeAxis(parent.height, pins.top, pins.bottom, pins.centerY, this.height, pivotY, view.scale.y)
      if (y?.size !== undefined) this.fixedHeight = y.size
      if (y) view.y = y.at
    }
  }
}
