/*
 * Fills a panel with one row of nodes, which a callback makes from records, a few in each tick.
 * `show` can be called again while a row is still being made: it stops that work before it empties
 * the panel, so cards of an earlier list can't land among those of a later one. Each card's place
 * follows from the widths of those before it, and the row moves to the middle once the last one
 * stands.
 */
import { builtIn } from '../../core/layout/legible'
import type { Node } from '../../engine/node'
import type { Panel } from '../../engine/nodes/panel'
import { MyClassControl } from '../../model/myclass/MyClassControl'
import { Gradually } from './Gradually'

/** Between two cards, and before the first. */
const SPACE = { pad: 62, wide: 59 }

/** Cards side by side, or a picture that says that there are none. */
export class CardRow<R> {
  private readonly work: Gradually

  constructor(
    private readonly panel: Panel,
    private readonly make: (record: R, index: number) => Node,
  ) {
    panel.hScrollBarSkin = ''
    this.work = new Gradually(panel)
  }

  static get space() {
    return MyClassControl.ins().isIpad ? SPACE.pad : SPACE.wide
  }

  show(records: readonly R[]) {
    const { panel, work } = this
    work.stop()
    panel.removeChildren(true)
    panel.scroll.value = 0
    panel.visible = true
    if (!records.length) return void panel.addChild(MyClassControl.ins().createNoCourseImg())
    let x = CardRow.space
    work.start(records.length, (i) => {
      const made = builtIn(panel, () => this.make(records[i], i))
      const card = panel.addChild(Object.assign(made, { x, centerY: 0 }))
      x += card.width + CardRow.space
      if (i === records.length - 1) this.centre(x)
    })
  }

  /** Few cards stand in the middle. */
  private centre(width: number) {
    // The width has a space at both ends. Two cards of 200 with spaces of 59 make 577, so in a
    // panel of 1000 each card moves by 211.5. A row wider than the panel stays at its start and is
    // scrolled.
    const free = this.panel.width - width
    if (free > 0) for (const card of this.panel.children) card.x += free / 2
  }
}
