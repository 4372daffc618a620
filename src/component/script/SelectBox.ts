import { Node } from '../../engine/node'

/** What a group asks of its children. */
export interface Choice extends Node {
  readonly isSelected: boolean
  /** Changes its state and look, and tells nobody. */
  setSelected(value: boolean): void
  /** Takes no more keys; answer cells have it. */
  clearEvent?(): void
}

/** A group of choices: it knows which are selected, and keeps them from being too many. */
export class SelectBox extends Node {
  /** Names of the right choices, "sel0,sel3". */
  answerStr: string | undefined
  private mSelCount: number | undefined
  private readonly selected: string[] = []

  /** Set by the page: called with each choice that was tapped or set, before the group counts it. */
  clickHandler?(choice: Choice): void

  /** How many may be selected at once; the first then gives way. Without it, any number. */
  get selCount(): number | undefined {
    return this.mSelCount
  }
  set selCount(value: number | undefined) {
    this.mSelCount = value
  }

  /** Names of the selected choices, in the order in which they were selected. */
  getSelAry(): string[] {
    return this.selected
  }

  /** Whether enough choices are selected, and only right ones. */
  judge(): boolean {
    const right = this.answerStr?.split(',') ?? []
    return this.selected.length >= (this.selCount ?? 0) && this.selected.every((name) => right.includes(name))
  }

  getAnwser(): boolean {
    return this.judge()
  }

  /** A choice tells that it was tapped or set. */
  onClick(choice: Choice) {
    this.clearEvent()
    this.clickHandler?.(choice)
    const at = this.selected.indexOf(choice.name)
    if (choice.isSelected && at < 0) this.selected.push(choice.name)
    if (!choice.isSelected && at >= 0) this.selected.splice(at, 1)
    if (this.selected.length > (this.selCount ?? Number.POSITIVE_INFINITY)) this.unselect(this.selected.shift()!)
  }

  /** No child takes keys any more. */
  clearEvent() {
    for (const child of this.children) (child as Choice).clearEvent?.()
  }

  protected unselect(name: string) {
    this.childByName<Choice>(name)?.setSelected(false)
  }
}
