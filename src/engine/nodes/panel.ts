import { clock } from '../../clock/clock'
import type { Node } from '../node'
import { ScrollView } from '../scroll/scroll_view'

/**
 * A window on its children. With a `direction` (or a bar's skin), a finger scrolls them as far as they reach.
 *
 * Their `x` and `y` don't change by that. Pins place them in the window's rectangle, as it is before any scrolling.
 */
export class Panel extends ScrollView {
  /** What has happened to its children since they were measured. */
  private news: 'none' | 'moved' | 'others' = 'none'
  private reach = 0
  private isCut = true

  /** Whether what lies outside is hidden. One that fills the stage needn't hide it, and is drawn quicker. */
  get cuts(): boolean {
    return this.isCut
  }
  set cuts(value: boolean) {
    this.isCut = value
    this.applyCut()
  }

  override addChildAt<T extends Node>(child: T, index: number): T {
    if (child.parent !== this) this.news = 'others'
    return super.addChildAt(child, index)
  }

  override removeChild<T extends Node>(child: T): T {
    if (child.parent === this) this.news = 'others'
    return super.removeChild(child)
  }

  override childMoved() {
    if (this.fixedWidth === undefined || this.fixedHeight === undefined) this.arrange()
    this.contentChanged()
  }

  protected override contentChanged() {
    if (this.destroyed) return
    if (this.news === 'none') this.news = 'moved'
    // Once, however many children are added; whoever reads or sets the ends before that has them measured at once.
    clock.later(this, this.measure)
  }

  protected override measureContent() {
    if (this.news === 'none' || this.destroyed) return
    const reach = this.measureReach()
    // A pressed button is smaller for a moment. At the end of a strip that must not make the strip shorter.
    if (this.news === 'moved' && reach < this.reach && this.scroll.touched) {
      clock.onceTicks(5, this, this.measure)
      return
    }
    const others = this.news === 'others'
    this.news = 'none'
    this.reach = reach
    this.scroll.fit(reach, this.axis === 'x' ? this.width : this.height, others)
  }

  private readonly measure = () => this.measureContent()

  /** Where its last child ends. One that is pinned to the far edge or the middle depends on the window itself. */
  private measureReach(): number {
    const horizontal = this.axis === 'x'
    let reach = 0
    for (const c of this.children) {
      if (!c.visible || (horizontal ? (c.right ?? c.centerX) : (c.bottom ?? c.centerY)) !== undefined) continue
      const [at, size, pivot, scale] = horizontal
        ? [c.x, c.width, c.pivotX, c.scaleX]
        : [c.y, c.height, c.pivotY, c.scaleY]
      reach = Math.max(reach, at + (scale < 0 ? -pivot : size - pivot) * scale)
    }
    return reach
  }
}
