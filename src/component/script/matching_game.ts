import { EVENT_TYPE } from '../../common/node_events'
import { Node } from '../../engine/node'
import { stage } from '../../engine/stage'
import { CZinnyBox } from '../../runtime/CZinnyBox'
import { matching_item } from './matching_item'
import { matching_line } from './matching_line'

/** What stands for the name of no item. */
const NOBODY = 'abcdefg'

/**
 * A question whose items, `matching_item`, are joined by lines: by a tap on one and then on the other, or by a finger
 * that goes from one to the other. A tap on a line takes it away.
 *
 * It raises "line" with both items and the line, then "right" with the same if both are right now, then "allright" if
 * all are; and "wrong" when a tapped item doesn't go with the selected one and is selected in its place.
 */
export class matching_game extends CZinnyBox {
  /** 0: the sides stand beside each other; any other: one above the other. */
  direction = 0
  /** Called with the lines' box and the line, after a tap took it away. */
  clickHideLineHanler: ((lines: Node, line: Node) => void) | undefined
  private skin = 'game_res/game_zycg/share/progress.png'
  private thickness = 15
  private boxLines: Node | undefined
  /** Pressed or tapped last. */
  private currItem: matching_item | undefined
  /** Waits for a partner. */
  private lastItem: matching_item | undefined
  /** Under the finger since it came down. */
  private pressed: matching_item | undefined

  constructor() {
    super()
    this.once('display', this, this.createLines)
  }

  /** Picture of the lines. */
  get lineSkin(): string {
    return this.skin
  }
  set lineSkin(path: string) {
    if (!path) return
    this.skin = path
    for (const line of this.lines) line.skin = path
  }

  /** How thick the lines are. */
  get lineWidth(): number {
    return this.thickness
  }
  set lineWidth(value: number) {
    this.thickness = value
    for (const line of this.lines) line.thickness = value
  }

  /** Name of the item that was pressed or tapped last; "abcdefg" without one. */
  get currItemName(): string {
    return this.currItem?.name ?? NOBODY
  }
  set currItemName(name: string) {
    this.currItem = this.itemOf(name)
  }

  /** Name of the item that waits for a partner; "abcdefg" without one. */
  get lastItemName(): string {
    return this.lastItem?.name ?? NOBODY
  }
  set lastItemName(name: string) {
    this.lastItem = this.itemOf(name)
  }

  /** Whether every item is joined as it must be. */
  get allRight(): boolean {
    return this.items.every((item) => item.isRight)
  }

  getAnwser(): boolean {
    return this.allRight
  }

  /** Parts all items. */
  reset() {
    this.hideAllLines()
    for (const item of this.items) item.clear()
    this.forget()
  }

  /** Only hides the lines: what is joined stays joined. */
  hideAllLines() {
    for (const line of this.lines) line.visible = false
  }

  /** Makes the lines anew, hidden, after items have moved. */
  reCreateLines() {
    if (!this.boxLines) return
    this.boxLines.removeChildren(true)
    this.createLines()
  }

  /** A finger came down on an item. */
  onMouseDown(item: matching_item) {
    this.currItem = this.pressed = item
    // It may be lifted where no item hears of it.
    stage.pointer.once('up', this, () => (this.pressed = undefined))
  }

  /** A finger was lifted from an item. On the one that it pressed that is a tap, which follows. */
  onMouseUp(item: matching_item) {
    const { pressed } = this
    if (pressed === item) {
      this.currItem = undefined
      return
    }
    if (pressed && !item.hasLine) {
      if (this.lastItem) this.lastItem.isSelected = false
      this.lastItem = pressed
    }
    this.onClick(item)
  }

  /** An item was tapped: joins it with the one that waits, or lets it wait. */
  onClick(item: matching_item) {
    this.currItem = item
    if (item.hasLine) return
    const last = this.lastItem
    if (last) last.isSelected = false
    const line = last && this.lineBetween(last, item)
    if (line && last.canConnectWith(item) && item.canConnectWith(last)) return this.join(last, item, line)
    this.lastItem = item
    item.isSelected = true
    if (last) this.event(EVENT_TYPE.WRONG, item, item)
  }

  private join(last: matching_item, item: matching_item, line: matching_line) {
    line.grow()
    item.duiyingName = last.name
    last.duiyingName = item.name
    this.event(EVENT_TYPE.LINE, last, item, line)
    if (last.isRight && item.isRight) this.event(EVENT_TYPE.RIGHT, last, item, line)
    if (this.allRight) this.event(EVENT_TYPE.ALLRIGHT, last, item)
    this.forget()
  }

  private onLineClick(line: matching_line) {
    const { front, back } = line
    line.visible = false
    front.delDuiyingName(back.name)
    back.delDuiyingName(front.name)
    this.forget()
    if (this.boxLines) this.clickHideLineHanler?.(this.boxLines, line)
  }

  /** Nobody waits any more. */
  private forget() {
    if (this.lastItem) this.lastItem.isSelected = false
    this.lastItem = this.currItem = undefined
  }

  private get items(): matching_item[] {
    return this.children.filter((child) => child instanceof matching_item)
  }

  private get lines(): matching_line[] {
    return (this.boxLines?.children ?? []) as matching_line[]
  }

  private itemOf(name: string): matching_item | undefined {
    return this.items.find((item) => item.name === name)
  }

  private lineBetween(one: matching_item, other: matching_item): matching_line | undefined {
    return this.lines.find(({ front, back }) => (front === one && back === other) || (front === other && back === one))
  }

  /** One for each pair that can be joined; their pictures are there when the first is shown. */
  private createLines() {
    // Beneath the items, and behind them in the child order, by which pages find them.
    this.boxLines ??= this.addChild(Object.assign(new Node(), { name: 'boxLines', zOrder: -1 }))
    const axis = this.direction ? 'y' : 'x'
    for (const one of this.items)
      for (const other of this.items) {
        const goes = `${one.camp}` !== `${other.camp}` && one.camps.includes(`${other.camp}`)
        if (!goes || this.lineBetween(one, other)) continue
        const [front, back] = one[axis] < other[axis] ? [one, other] : [other, one]
        const line = this.boxLines.addChild(new matching_line(front, back, this.direction))
        line.skin = this.skin
        line.thickness = this.thickness
        line.on('click', this, () => this.onLineClick(line))
      }
  }
}
