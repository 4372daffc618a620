import type { Texture } from 'pixi.js'
import { clock } from '../../clock/clock'
import { loader } from '../loader/loader'
import { textures } from '../loader/textures'
import { Node } from '../node'
import { type Borders, Picture } from './picture'

/** Ms until a picture that nobody answered for is asked for again: at first, and at most. */
const [SOON, LATER] = [3000, 20_000]

/**
 * A picture by its path. Without a size it is as large as the picture; without a picture it is an empty place that
 * can be tapped.
 */
export class Image extends Node {
  private readonly picture: Picture
  private path = ''
  /** A skin that didn't come, but may yet, and the ms after which it is asked for again. */
  private awaited: { path: string; after: number } | undefined
  private given: Texture | undefined
  private seen: Texture | undefined
  private grid = ''

  constructor() {
    const picture = new Picture()
    super(picture)
    this.picture = picture
  }

  /**
   * Path or web address of its picture; empty for none. The old picture goes at once. A picture that can't be loaded
   * leaves it empty, so that the same path may be tried again. Without a network it comes by itself as soon as it can.
   */
  get skin(): string {
    return this.path
  }
  set skin(path: string) {
    const next = path ?? ''
    this.awaited = undefined
    if (next === this.path || this.destroyed) return
    this.path = next
    this.source = undefined
    this.loadSkin(next)
  }

  /** The texture that it draws, wherever it came from. Raises `loaded` when another one comes. */
  get source(): Texture | undefined {
    return this.given
  }
  set source(texture: Texture | undefined) {
    const next = texture ?? undefined
    if (next === this.given || this.destroyed) return
    if (next) textures.hold(next)
    const old = this.given
    this.given = next
    this.refresh()
    if (old) textures.drop(old)
    if (next) this.event('loaded')
  }

  /** Edges that aren't stretched: "top,right,bottom,left". A fifth number (tiling) is accepted and stretches as well. */
  get sizeGrid(): string {
    return this.grid
  }
  set sizeGrid(value: string) {
    if (value === this.grid || this.destroyed) return
    this.grid = value ?? ''
    this.picture.slice(bordersOf(this.grid))
  }

  /** Size of the picture itself; 0 until it has arrived. */
  get naturalWidth(): number {
    return this.seen?.orig.width ?? 0
  }
  get naturalHeight(): number {
    return this.seen?.orig.height ?? 0
  }

  /**
   * Brings the picture of a new skin into `source`; the old one is gone already. With '', also at the node's end, there
   * is nothing to bring. A control that gets its pictures in another way overrides this alone: it checks that `skin` is
   * still the same when one arrives, and calls `skinFailed` when none does.
   */
  protected loadSkin(path: string) {
    if (!path) return
    const known = loader.get(path)?.texture
    if (known) this.source = known
    else
      loader.load(path, { kind: 'image' }).then((resource) => {
        // Another skin may have been set since.
        if (path !== this.path) return
        if (resource?.texture) this.source = resource.texture
        else this.skinFailed()
      })
  }

  /** The present skin has no picture: empties it and raises `failed`, once however often it is tried again. */
  protected skinFailed() {
    const { path, awaited } = this
    this.path = ''
    this.awaited = undefined
    if (loader.mayCome(path)) this.awaited = { path, after: awaited ? Math.min(awaited.after * 2, LATER) : SOON }
    if (!awaited) this.event('failed')
    // Whoever heard of it may have chosen another one.
    if (this.awaited) clock.once(this.awaited.after, this, this.askAgain)
  }

  private askAgain() {
    if (!this.awaited) return
    this.path = this.awaited.path
    this.loadSkin(this.path)
  }

  /** What it draws of its source; a control that draws a part of it overrides this. */
  protected part(source: Texture): Texture | undefined {
    return source
  }

  /** Its source, or the part that it draws, has changed. */
  protected refresh() {
    if (this.destroyed) return
    this.seen = this.given && this.part(this.given)
    this.picture.show(this.seen)
    this.arrange()
  }

  protected override fitView() {
    this.picture.fill(this.width, this.height)
  }

  protected override measureWidth(): number {
    return this.naturalWidth
  }

  protected override measureHeight(): number {
    return this.naturalHeight
  }

  protected override releaseHeld() {
    if (this.given) textures.drop(this.given)
    this.given = undefined
    if (!this.path) return
    this.path = ''
    this.loadSkin('')
  }
}

/** Negative borders would draw outside of the picture. */
function bordersOf(grid: string): Borders | undefined {
  const [top = 0, right = 0, bottom = 0, left = 0] = grid.split(',').map((part) => Math.max(0, Number(part) || 0))
  return top || right || bottom || left ? { top, right, bottom, left } : undefined
}
