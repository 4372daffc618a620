import { loader } from '../loader/loader'
import type { Node } from '../node'

/** The mouse's cursor: the one of the topmost node under it that names one, else the one that was set. */
export class Cursor {
  /** Touch screens have none, and none is ever set there. */
  private mouse = false
  private base = 'auto'
  private shown = ''

  constructor(private readonly place: { surface: HTMLElement }) {}

  /** Takes a CSS name or a picture's path. */
  set(cursor: string, under: readonly Node[]) {
    this.base = cursor
    this.show(under)
  }

  follow(under: readonly Node[], native: PointerEvent) {
    this.mouse = native.pointerType === 'mouse'
    this.show(under)
  }

  private show(under: readonly Node[]) {
    if (!this.mouse) return
    const cursor = under.find((node) => node.cursor)?.cursor ?? this.base
    if (cursor === this.shown) return
    this.shown = cursor
    // A picture that doesn't come, or that is too large for the system, leaves the usual arrow.
    this.place.surface.style.cursor = cursor.includes('.') ? `url("${loader.url(cursor)}"), auto` : cursor
  }
}
