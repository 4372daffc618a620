import { SelectableObj } from '../../../component/script/SelectableObj'
import type { SelectBox } from '../../../component/script/SelectBox'
import type { Label } from '../../../engine/nodes/label'

/** The mall's tabs: those that are open stand side by side from the left. */
export class MallTabs {
  private readonly tabs: SelectableObj[]
  /** Where the first, second, … open tab stands. */
  private readonly slots: number[]
  private open: boolean[] = []

  constructor(group: SelectBox, tapped: (place: number) => void) {
    this.tabs = group.children.filter((child) => child instanceof SelectableObj)
    this.slots = this.tabs.map(({ x }) => x)
    this.tabs.forEach((tab, place) => {
      tab.clickHanler = () => tapped(place)
    })
  }

  /** Shows those that are open. */
  show(open: boolean[]) {
    this.open = open
    let slot = 0
    this.tabs.forEach((tab, place) => {
      tab.visible = open[place]
      if (open[place]) tab.x = this.slots[slot++]
    })
  }

  /** The tab itself if it is open, else the first that is. */
  nearest(place: number): number | undefined {
    const found = this.open[place] ? place : this.open.indexOf(true)
    return found < 0 ? undefined : found
  }

  /** Marks the one that is shown. */
  mark(place: number) {
    this.tabs.forEach((tab, at) => {
      const isShown = at === place
      if (isShown) tab.isSelected = true
      tab.childByName('grayBg')!.visible = !isShown
      tab.childByName('imgMask')!.scaleY = isShown ? 1.1 : 1
      const name = tab.childByName<Label>('labName')!
      name.color = isShown ? '#FFC837' : '#FFFFFF'
      name.scale(isShown ? 1.1 : 1)
    })
  }
}
