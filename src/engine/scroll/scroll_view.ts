import { Container, Texture } from 'pixi.js'
import { Node } from '../node'
import { Picture } from '../nodes/picture'
import type { Pointing } from '../pointer/pointing'
import { type Direction, Drag } from './drag'
import { Scroll } from './scroll'
import { ScrollBar } from './scroll_bar'

/** So far a finger pulls beyond the ends where `elasticEnabled` names no distance. */
const ELASTIC = 100

/**
 * A window on its children: what lies outside of it is neither drawn nor tapped, and a finger can move them in one
 * direction. `Panel` and `List` are made of it.
 */
export abstract class ScrollView extends Node {
  /** Where it stands, how far it goes and how it feels. */
  readonly scroll: Scroll
  /** Moved as a whole, which costs nothing however much hangs in it. */
  private readonly moving = new Container({ isRenderGroup: true })
  private readonly frame = new Container()
  private readonly cut = new Picture()
  private readonly drag: Drag
  private scrolls: Direction | undefined
  private shownBar: ScrollBar | undefined

  constructor() {
    super()
    this.scroll = new Scroll({ shift: (value) => this.shift(value), measure: () => this.measureContent() })
    this.drag = new Drag(
      this,
      () => this.scroll,
      () => this.axis,
    )
    this.frame.addChild(this.moving)
    this.cut.show(Texture.WHITE)
    this.cut.visible = false
    this.view.addChild(this.cut, this.frame)
  }

  /** The direction in which a finger moves it; without one it only cuts off what lies outside. */
  get direction(): Direction | undefined {
    return this.scrolls
  }
  set direction(value: Direction | undefined) {
    if (value === this.scrolls || this.destroyed) return
    this.scrolls = value
    if (this.shownBar) pinBar(this.shownBar, this.axis)
    if (value) this.on('grab', this, this.grabbed).on('wheel', this, this.wheeled)
    else this.off('grab', this, this.grabbed).off('wheel', this, this.wheeled)
    this.shift(this.scroll.value)
    this.contentChanged()
  }

  /** Picture of the vertical bar's track. An empty one scrolls as well and draws nothing; `undefined` doesn't scroll. */
  get vScrollBarSkin(): string | undefined {
    return this.scrolls === 'y' ? (this.shownBar?.skin ?? '') : undefined
  }
  set vScrollBarSkin(skin: string | undefined) {
    this.setBar('y', skin)
  }

  /** Picture of the horizontal bar's track, as `vScrollBarSkin` is that of the vertical one. */
  get hScrollBarSkin(): string | undefined {
    return this.scrolls === 'x' ? (this.shownBar?.skin ?? '') : undefined
  }
  set hScrollBarSkin(skin: string | undefined) {
    this.setBar('x', skin)
  }

  /** Whether a finger can pull it beyond its ends. */
  get elasticEnabled(): boolean {
    return this.scroll.elasticDistance > 0
  }
  set elasticEnabled(value: boolean) {
    if (value !== this.elasticEnabled) this.scroll.elasticDistance = value ? ELASTIC : 0
  }

  /** Its visible bar, for the thumb's picture and length. */
  get bar(): ScrollBar {
    return (this.shownBar ??= this.makeBar())
  }

  /** The direction in which its content is moved, also by code alone. */
  protected get axis(): Direction {
    return this.scrolls ?? 'y'
  }

  /** Whether anything could lie outside. */
  protected abstract readonly cuts: boolean
  /** Tells `scroll` how long the content is, if that may have changed. */
  protected abstract measureContent(): void
  /** Something that the content's length depends on has changed. */
  protected abstract contentChanged(): void

  protected override get childrenView(): Container {
    return this.moving
  }

  protected override get followers(): Node[] {
    return this.shownBar ? [...super.followers, this.shownBar] : super.followers
  }

  protected shift(value: number) {
    const horizontal = this.axis === 'x'
    this.moving.position.set(horizontal ? -value : 0, horizontal ? 0 : -value)
  }

  protected override fitView() {
    const { width, height } = this
    this.clip = { x: 0, y: 0, width, height }
    this.cut.fill(width, height)
    this.applyCut()
    this.contentChanged()
  }

  /** Draws the frame only where something needs it. */
  protected applyCut() {
    const { cuts, cut, frame } = this
    if (cuts === cut.visible || this.destroyed) return
    cut.visible = cuts
    frame.mask = cuts ? cut : null
  }

  protected override releaseHeld() {
    // First of all: nobody needs to hear any more that it comes to rest.
    this.scroll.destroy()
    this.drag.end()
    this.shownBar?.destroy()
    this.frame.mask = null
    this.moving.destroy()
    this.frame.destroy()
    this.cut.destroy()
  }

  private setBar(direction: Direction, skin: string | undefined) {
    if (skin === undefined || skin === null) {
      if (this.scrolls === direction) this.direction = undefined
      if (this.shownBar) this.shownBar.skin = ''
      return
    }
    this.direction = direction
    if (skin || this.shownBar) this.bar.skin = skin
  }

  private makeBar(): ScrollBar {
    const bar = new ScrollBar()
    bar.parent = this
    bar.scroll = this.scroll
    pinBar(bar, this.axis)
    this.view.addChild(bar.view)
    return bar
  }

  private grabbed(event: Pointing) {
    const { shownBar } = this
    const lever = shownBar?.isHit(event.x, event.y) ? shownBar.lever(event) : 1
    if (lever) this.drag.begin(event, lever)
  }

  private wheeled(event: Pointing) {
    const { deltaX, deltaY, deltaMode } = event.native as WheelEvent
    // A notch is 100 pixels or three lines.
    const lines = (deltaY || deltaX) / (deltaMode ? 1 : 100 / 3)
    const { wheelStep } = this.scroll
    if (wheelStep && this.scroll.wheel(lines * wheelStep)) event.stop()
  }
}

/** To the lower edge, or to the right one. */
function pinBar(bar: ScrollBar, direction: Direction) {
  bar.direction = direction
  bar.right = bar.bottom = 0
  bar.left = direction === 'x' ? 0 : undefined
  bar.top = direction === 'y' ? 0 : undefined
}
