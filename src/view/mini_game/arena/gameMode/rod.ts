import type { Node } from '../../../../engine/node'
import { chain, tween } from '../../../../engine/tween'

/** Beads overlap by so much. */
const OVERLAP = 3

/** One rod of a bead frame: its button adds a bead, a tap on it takes the top one off. */
export class Rod {
  count = 0

  /** While a bead moves the whole page takes no taps. */
  constructor(
    private readonly page: Node,
    private readonly box: Node,
    add: Node,
  ) {
    add.on('click', page, () => this.add())
    box.on('click', page, () => this.remove())
  }

  private add() {
    const bead = this.box.children[this.count]
    if (!bead) return
    this.page.mouseEnabled = false
    const below = this.box.children[this.count - 1]
    const floor = below ? below.y : this.box.height + bead.height / 2
    this.count++
    bead.visible = true
    chain(bead, [
      [{ scaleX: 1.3, scaleY: 1.3, alpha: 1 }, 100],
      [{ scaleX: 1, scaleY: 1 }, 80],
      [{ y: floor - bead.height + OVERLAP }, 200, { done: () => (this.page.mouseEnabled = true) }],
    ])
  }

  private remove() {
    if (!this.count) return
    this.page.mouseEnabled = false
    const bead = this.box.children[--this.count]
    tween(bead, { alpha: 0 }, 150, {
      done: () => {
        bead.visible = false
        bead.y = bead.height / 2
        this.page.mouseEnabled = true
      },
    })
  }
}
