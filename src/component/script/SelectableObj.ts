import type { Glow } from '../../engine/filters'
import { Node } from '../../engine/node'
import type { Pointing } from '../../engine/pointer/pointing'
import { SelectBox } from './SelectBox'

/**
 * A choice, alone or in a `SelectBox`. Its child "bg" shows while it is selected and its child "fg" while it isn't;
 * without a "bg" it glows.
 */
export class SelectableObj extends Node {
  /** Whether a tap on the selected choice unselects it. */
  isChange = true
  /** Look of the glow. */
  filterColor = '#ffff00'
  filterBlur = 6
  /** Free for the page: a kind or code that goes with the choice. */
  cus1: unknown
  cus2: unknown
  /** Called after each tap. */
  clickHanler: ((choice: SelectableObj) => void) | undefined
  private mIsSelected = false
  private shown = false

  constructor() {
    super()
    this.anchorX = this.anchorY = 0.5
    this.on('click', this, this.onClick)
    this.once('display', this, this.introduce)
  }

  /** Setting it tells the group. Before it is first shown it only remembers. */
  get isSelected(): boolean {
    return this.mIsSelected
  }
  set isSelected(value: boolean) {
    this.setSelected(value)
    if (this.shown && this.parent instanceof SelectBox) this.parent.onClick(this)
  }

  /** Selects it, or not, without telling anyone. */
  setSelected(value: boolean) {
    this.mIsSelected = value
    if (!this.shown) return
    const [bg, fg] = [this.childByName('bg'), this.childByName('fg')]
    if (bg) bg.visible = value
    if (fg) fg.visible = !value
    this.glow = value && !bg ? this.glowFilter : undefined
  }

  get glowFilter(): Glow {
    return { color: this.filterColor, blur: this.filterBlur }
  }

  /** Its children and its place in the group are there now. */
  private introduce() {
    this.shown = true
    this.name ||= `sel${this.parent?.childIndex(this)}`
    this.isSelected = this.mIsSelected
  }

  private onClick(pointing: Pointing) {
    pointing.stop()
    this.isSelected = !this.isChange || !this.mIsSelected
    this.clickHanler?.(this)
  }
}
