import { Node } from '../node'

/** A box that lines up its visible children from left to right, by their sizes as drawn. */
export class HBox extends Node {
  private gap = 0
  private lining = false

  /** Between two children. */
  get space(): number {
    return this.gap
  }
  set space(value: number) {
    this.gap = value
    this.childMoved()
  }

  override childMoved() {
    // Each child that is put into its place reports that it moved.
    if (this.lining || this.destroyed) return
    this.lining = true
    let x = 0
    for (const child of this.children) {
      if (!child.visible) continue
      const scale = child.scaleX
      const width = child.width
      child.x = x + (scale < 0 ? child.pivotX - width : child.pivotX) * scale
      x += width * Math.abs(scale) + this.gap
    }
    this.lining = false
    super.childMoved()
  }
}
