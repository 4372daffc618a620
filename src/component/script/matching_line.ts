import { tween } from '../../engine/tween'
import { CZinnyImage } from '../../runtime/CZinnyImage'
import type { matching_item } from './matching_item'

/** Pixels that a new line grows in a ms. */
const SPEED = 2
/** So wide is the strip along a line that takes taps, as a finger is wider than the line. */
const TAP_WIDTH = 60

/** The line between two items of a `matching_game`. While it is shown, they are joined. */
export class matching_line extends CZinnyImage {
  private readonly length: number

  /** `direction` 0: from the right edge of `front` to the left edge of `back`; any other: from lower to upper edge. */
  constructor(
    readonly front: matching_item,
    readonly back: matching_item,
    direction: number,
  ) {
    super()
    const [from, to] = direction ? [edge(front, 0.5, 1), edge(back, 0.5, 0)] : [edge(front, 1, 0.5), edge(back, 0, 0.5)]
    const [dx, dy] = [to.x - from.x, to.y - from.y]
    this.length = Math.hypot(dx, dy)
    this.name = `${front.name}_${back.name}`
    this.visible = false
    this.anchorY = 0.5
    this.pos(from.x, from.y)
    this.rotation = (Math.atan2(dy, dx) * 180) / Math.PI
    this.on('loaded', this, this.keepEnds)
  }

  /** Shows it; it grows out of its front item. */
  grow() {
    this.visible = true
    this.width = 0
    tween<matching_line>(this, { width: this.length }, Math.floor(this.length / SPEED))
  }

  /** How thick it is. */
  set thickness(value: number) {
    this.size(this.length, value)
    this.touchAreas = [{ x: 0, y: (value - TAP_WIDTH) / 2, width: this.length, height: TAP_WIDTH }]
  }

  /** Only its very middle is stretched: its ends keep their form. */
  private keepEnds() {
    const half = this.naturalWidth / 2
    this.sizeGrid = `0,${half + 1},0,${half - 1}`
  }
}

/** A point of an item, as shares of its size, in the question's space. */
function edge(item: matching_item, shareX: number, shareY: number): { x: number; y: number } {
  return { x: item.x - item.pivotX + item.width * shareX, y: item.y - item.pivotY + item.height * shareY }
}
