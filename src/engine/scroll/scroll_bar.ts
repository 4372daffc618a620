import { Texture } from 'pixi.js'
import { Node } from '../node'
import { Image } from '../nodes/image'
import type { Pointing } from '../pointer/pointing'
import { type Direction, Drag } from './drag'
import { Scroll } from './scroll'

const ENDS = '8,8,8,8'
/** A child's finger must find the thumb of a long list, too. */
const SHORTEST = 60

/**
 * Shows how far something is scrolled: a track and a thumb that can be dragged. Taps on the track do nothing. It fills
 * the track when there is nothing to scroll, and draws nothing without a skin.
 *
 * Lists and panels have one. One that stands alone follows another's `scroll`, or has its own.
 */
export class ScrollBar extends Node {
  /** Lies under the thumb; as long as the bar. */
  readonly track = new Image()
  /** Give it a `skin` and a `sizeGrid`; without them it is a plain grey bar. */
  readonly thumb = new Image()
  private lies: Direction = 'y'
  private followed: Scroll | undefined
  private fixedLength: number | undefined
  private readonly drag = new Drag(
    this,
    () => this.scroll,
    () => this.direction,
  )

  constructor() {
    super()
    this.addChild(this.track)
    this.addChild(this.thumb)
    this.on('grab', this, this.grabbed)
  }

  get direction(): Direction {
    return this.lies
  }
  set direction(value: Direction) {
    if (value === this.lies) return
    this.lies = value
    this.track.size(undefined, undefined)
    this.thumb.size(undefined, undefined)
    this.draw()
  }

  /** What it shows and moves. */
  get scroll(): Scroll {
    if (!this.followed) this.scroll = new Scroll()
    return this.followed!
  }
  set scroll(value: Scroll) {
    this.followed?.offOwner(this)
    this.followed = value
    value.on('change', this, this.draw).on('range', this, this.draw)
    this.draw()
  }

  /** The track's picture. */
  get skin(): string {
    return this.track.skin
  }
  set skin(value: string) {
    this.track.skin = value
    // Keeps its ends, if they are round. The track may have a grid of its own, too.
    this.track.sizeGrid ||= ENDS
    if (value && !this.thumb.source) {
      this.thumb.source = plainThumb()
      this.thumb.sizeGrid = ENDS
    }
  }

  /** A fixed length of the thumb; otherwise it shows which part of the whole is in view. */
  get thumbLength(): number | undefined {
    return this.fixedLength
  }
  set thumbLength(value: number | undefined) {
    this.fixedLength = value
    this.draw()
  }

  /** Pixels that the content moves for one of a finger that takes the thumb there; 0 where it takes nothing. */
  lever(event: Pointing): number {
    const { x, y } = this.thumb.fromStage(event.x, event.y)
    const free = this.length - this.thumbSize
    const { max, min } = this.scroll
    return free > 0 && this.thumb.covers(x, y) ? (min - max) / free : 0
  }

  protected override measureWidth(): number {
    return this.direction === 'x' ? 0 : Math.max(this.track.width, this.thumb.width)
  }

  protected override measureHeight(): number {
    return this.direction === 'y' ? 0 : Math.max(this.track.height, this.thumb.height)
  }

  protected override fitView() {
    this.draw()
  }

  protected override releaseHeld() {
    this.drag.end()
    this.followed?.offOwner(this)
  }

  private get length(): number {
    return this.direction === 'x' ? this.width : this.height
  }

  private get thumbSize(): number {
    const { length } = this
    const { min, max, visibleLength } = this.scroll
    if (max <= min) return length
    const view = visibleLength || length
    return Math.min(length, this.fixedLength ?? Math.max(SHORTEST, (length * view) / (view + max - min)))
  }

  private draw() {
    if (this.destroyed) return
    const { track, thumb, length, thumbSize } = this
    const { min, max, value } = this.scroll
    const share = max > min ? Math.max(0, Math.min(1, (value - min) / (max - min))) : 0
    const at = share * (length - thumbSize)
    if (this.direction === 'x') {
      track.width = length
      thumb.width = thumbSize
      thumb.pos(at, (this.height - thumb.height) / 2)
    } else {
      track.height = length
      thumb.height = thumbSize
      thumb.pos((this.width - thumb.width) / 2, at)
    }
  }

  private grabbed(event: Pointing) {
    const lever = this.lever(event)
    if (lever) this.drag.begin(event, lever)
  }
}

let plain: Texture | undefined

function plainThumb(): Texture {
  if (plain) return plain
  const canvas = document.createElement('canvas')
  canvas.width = canvas.height = 17
  const context = canvas.getContext('2d')!
  context.fillStyle = '#0003'
  context.beginPath()
  context.arc(8.5, 8.5, 8.5, 0, 7)
  context.fill()
  return (plain = Texture.from(canvas, true))
}
