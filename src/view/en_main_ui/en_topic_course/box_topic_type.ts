import { clock } from '../../../clock/clock'
import { Page } from '../../../core/layout/page'
import { getBLen } from '../../../core/tools/texts'
import type { Label } from '../../../engine/nodes/label'
import { tween } from '../../../engine/tween'
import { showHand } from '../../../runtime/hand'
import { box_topic_type as layout } from '../../../ui/en_main_ui/en_topic_course/box_topic_type'

/** A longer name runs. */
const LONGEST = 8
const APART = 120
/** Ms for a pixel, by which the second copy is later, and for which both stand. */
const [PACE, LATER, REST] = [15, 400, 1000]
const [CHOSEN, OTHER] = ['#FFF21E', '#FFFFFF']

/** A category's tab. */
export class box_topic_type extends Page(layout) {
  constructor() {
    super()
    showHand(this)
  }

  show(name: string) {
    const { labOne, labTwo } = this
    labOne.text = name
    if (getBLen(name) <= LONGEST) return
    labTwo.text = name
    labOne.size(undefined, undefined)
    labOne.align = 'left'
    labOne.x = 0
    labTwo.x = labOne.width + APART
    this.run(labOne, labTwo)
  }

  set isSelected(value: boolean) {
    for (const mark of [this.imgSel, this.imgStar, this.imgLine]) mark.visible = value
    for (const label of [this.labOne, this.labTwo]) label.color = value ? CHOSEN : OTHER
  }

  /** The name leaves its window, and its other copy comes in; then they change their parts. */
  private run(first: Label, second: Label) {
    const ms = first.width * PACE
    tween(first, { x: -first.width }, ms)
    const next = () => {
      first.x = second.width + APART
      this.run(second, first)
    }
    tween(second, { x: 0 }, ms + LATER, { done: () => clock.once(REST, this, next) })
  }
}
