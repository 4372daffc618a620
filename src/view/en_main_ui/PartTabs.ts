import { clock } from '../../clock/clock'
import type { SelectableObj } from '../../component/script/SelectableObj'
import type { Node } from '../../engine/node'
import type { Panel } from '../../engine/nodes/panel'
import { tween } from '../../engine/tween'

/** So often the tabs follow a finger at most, and so long a way to another part takes. */
const PAUSE = 300
const WAY = 500

interface Parts {
  startOf(part: number): number
  /** Which part is seen at a place; none where that isn't clear. */
  partAt(place: number): number | undefined
}

/** The tabs of a long page: each leads to its part, and they follow when a finger goes there. */
export class PartTabs {
  private isResting = false
  /** Where the page was when they followed last. */
  private seen = 0

  constructor(
    private readonly page: Node,
    private readonly panel: Panel,
    private readonly tabs: readonly SelectableObj[],
    private readonly parts: Parts,
  ) {
    for (const [part, tab] of tabs.entries()) tab.clickHanler = () => this.goTo(part)
    panel.scroll.on('change', this, this.follow)
  }

  private goTo(part: number) {
    const { scroll } = this.panel
    scroll.stop()
    // They look again after that: a finger may have stopped it on the way.
    this.rest(WAY + PAUSE)
    tween(scroll, { value: this.parts.startOf(part) }, WAY, { done: () => (this.seen = scroll.value) })
  }

  private follow() {
    if (this.isResting) return
    this.seen = this.panel.scroll.value
    this.rest(PAUSE)
    const part = this.parts.partAt(this.seen)
    if (part !== undefined) this.tabs[part].isSelected = true
  }

  private rest(ms: number) {
    this.isResting = true
    clock.once(ms, this.page, this.wake)
  }

  private readonly wake = () => {
    this.isResting = false
    if (this.panel.scroll.value !== this.seen) this.follow()
  }
}
