import { CZinnyBox } from '../../runtime/CZinnyBox'

/** A cell of a `DragView`. Hidden ones take pieces too: most boards draw their cells as one picture beneath. */
export class DropObj extends CZinnyBox {
  /** Name of the piece that is right here. */
  rightDragObjName = ''
  /** It takes only pieces of the same group; 5 and "5" are the same. */
  group: number | string | undefined
  /** Free for the page: mostly what lies here, 0 for nothing. */
  cusAttribute: unknown = ''
  /** Another one: mostly the region that it belongs to. */
  cusAttribute1: unknown = ''
  private area: number | undefined

  constructor() {
    super()
    this.anchorX = this.anchorY = 0.5
    // Not even its touch area takes taps: that only tells where pieces may fall.
    this.mouseEnabled = false
    this.once('display', this, () => (this.name ||= `drop${this.parent?.childIndex(this)}`))
  }

  /** Number of a region that the page's rules give it. */
  getArea(): number | undefined {
    return this.area
  }
  setArea(area: number | undefined) {
    this.area = area
  }
}
