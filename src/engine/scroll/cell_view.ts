import type { Node } from '../node'
import { Doze } from '../pointer/doze'
import { taps } from '../pointer/taps'
import { stage } from '../stage'
import { tween } from '../tween'
import { Cells } from './cells'
import type { Direction } from './drag'
import { Grid } from './grid'
import { ScrollView } from './scroll_view'

/** Ms of an animated scroll, if none are named. */
const SCROLL = 200

/**
 * Cells from one template, in lines that follow each other in the direction in which they scroll. There are only as
 * many as can be seen: one stays with its item as long as that is in view, then it is used for another.
 */
export abstract class CellView<C extends Node> extends ScrollView {
  /** Each item keeps its cell for good, wherever it is scrolled; for pages that move the cells themselves. */
  keepCells = false
  protected readonly cells = new Cells<C>(() => this.makeCell())
  private readonly grid = new Grid()
  private make: (() => Node) | undefined
  /** Number of items; without one it shows `repeatX` × `repeatY` cells as they were built. */
  private count: number | undefined

  /** Builds a cell. Layouts set it; another one replaces all cells. */
  get itemRender(): (() => Node) | undefined {
    return this.make
  }
  set itemRender(make: (() => Node) | undefined) {
    if (make === this.make || this.destroyed) return
    this.cells.clear()
    this.make = make
    this.renew(true)
  }

  /** Cells side by side; without a number, as many as its width holds. */
  get repeatX(): number {
    return this.repeat('x')
  }
  set repeatX(value: number | undefined) {
    this.tell('told', 'x', value)
  }
  get repeatY(): number {
    return this.repeat('y')
  }
  set repeatY(value: number | undefined) {
    this.tell('told', 'y', value)
  }

  /** Between two cells; negative lets them overlap. */
  get spaceX(): number {
    return this.grid.space.x
  }
  set spaceX(value: number) {
    this.tell('space', 'x', value)
  }
  get spaceY(): number {
    return this.grid.space.y
  }
  set spaceY(value: number) {
    this.tell('space', 'y', value)
  }

  /** Number of rows. Set it where the rows have no data, and the cells are filled by `onRender` or by hand. */
  get length(): number {
    return this.count ?? 0
  }
  set length(count: number) {
    if (this.destroyed) return
    const isFewer = count < this.length
    this.count = count
    this.cells.keepOnly(0, count)
    this.refresh()
    this.renew(true)
    if (isFewer) this.closeUp()
  }

  /** The first row in view. Setting it scrolls there. */
  get startIndex(): number {
    return this.grid.lineAt(this.scroll.value) * this.grid.across
  }
  set startIndex(index: number) {
    // At the end of a strip the first cell may lie just out of view: asking for that one must not pull it back.
    const [first] = this.grid.needed(this.scroll.value)
    if (index !== this.startIndex && index !== first * this.grid.across) this.scrollTo(index)
  }

  /** From one line of cells to the next. */
  get pitch(): number {
    return this.grid.pitch(this.axis)
  }

  /** How many times its view the rows fill. */
  get pageCount(): number {
    return Math.ceil(this.length / (this.grid.whole('x') * this.grid.whole('y')))
  }

  /** The cell that shows a row, if it is in view. */
  getCell(index: number): C | undefined {
    return this.cells.get(index)
  }

  /** Puts a row first in view, as far as the list goes. */
  scrollTo(index: number) {
    this.scroll.stop()
    this.scroll.value = this.placeOf(index)
  }

  /** Glides to a row. `done` runs on arrival, and never if a finger or another scroll took over. */
  tweenTo(index: number, ms = SCROLL, done?: () => void) {
    this.scroll.stop()
    const value = Math.max(this.scroll.min, Math.min(this.placeOf(index), this.scroll.max))
    tween(this.scroll, { value }, ms, { done })
  }

  /** Sets the data of a row anew, or of all. */
  refresh(index?: number) {
    if (this.count === undefined) return
    for (const i of index === undefined ? this.cells.indexes : [index]) {
      const cell = this.cells.get(i)
      if (cell) this.fillCell(cell, i)
    }
  }

  /** A cell got an item, or its item other data. */
  protected abstract fillCell(cell: C, index: number): void
  /** A new cell was built. */
  protected abstract cellMade(cell: C): void

  protected override get axis(): Direction {
    const { told } = this.grid
    return this.direction ?? (told.y === 1 && told.x !== 1 ? 'x' : 'y')
  }

  protected get cuts(): boolean {
    return !!this.direction || this.scroll.max > this.scroll.min
  }

  /** A list's length comes from its rows and is always known. */
  protected measureContent() {}
  override childMoved() {}

  protected contentChanged() {
    this.renew(false)
  }

  protected override shift(value: number) {
    super.shift(value)
    this.cover()
  }

  protected override measureWidth(): number {
    return this.measure('x')
  }

  protected override measureHeight(): number {
    return this.measure('y')
  }

  protected override releaseHeld() {
    super.releaseHeld()
    this.cells.clear()
  }

  private measure(axis: Direction): number {
    const { grid } = this
    return axis === grid.main ? grid.view : grid.length(axis, grid.across)
  }

  private repeat(axis: Direction): number {
    const { grid, direction } = this
    // One that scrolls shows a part of one more.
    return grid.told[axis] ?? grid.whole(axis) + (axis === direction ? 1 : 0)
  }

  private tell(what: 'told' | 'space', axis: Direction, value: number | undefined) {
    if (this.grid[what][axis] === value) return
    this.grid[what][axis] = value as number
    this.renew(true)
  }

  /** Rows have gone. Whoever taps on there doesn't mean the one that has moved up: it is pale until it hears. */
  private closeUp() {
    const { pointer } = stage
    // Whoever chose another tab or filter sees other rows.
    if (!this.onStage || pointer.wasBeside(this)) return
    const cell = this.cells.all.find((one) => one.visible && one.isHit(pointer.x, pointer.y))
    if (!cell) return
    taps.replaced(this)
    if (!cell.component(Doze)) cell.addComponent(new Doze())
  }

  /** Lays everything out anew. `others`: other rows or cells came, for which ends that a page set don't hold. */
  private renew(others: boolean) {
    const { grid, cells, make } = this
    if (!make || this.destroyed) return
    cells.prepare()
    grid.main = this.axis
    grid.size.x = this.fixedWidth
    grid.size.y = this.fixedHeight
    grid.count = this.count ?? (grid.told.x ?? 1) * (grid.told.y ?? 1)
    if (grid.changed) for (const index of cells.indexes) this.put(index)
    this.scroll.fit(grid.reach(this.direction === 'x'), grid.view, others)
    this.applyCut()
    this.cover()
    this.arrange()
  }

  /** Gives a cell to all rows in view. */
  private cover() {
    if (!this.make || this.destroyed) return
    const { grid, cells } = this
    const [first, last] = grid.needed(this.scroll.value)
    const from = first * grid.across
    const to = Math.min(last * grid.across, grid.count)
    if (!this.cuts) cells.keepOnly(from, to)
    const entered = cells.cover(from, to, !this.keepCells)
    if (entered.length) this.stack(entered)
    for (const index of entered) {
      this.put(index)
      this.refresh(index)
    }
  }

  private makeCell(): C {
    const cell = this.make!() as C
    if (!this.cells.all.length) {
      this.grid.learn(cell)
      // Without a size of its own it may still wait for a picture.
      if (!cell.width || !cell.height) cell.on('resize', this, this.sized, [cell])
    }
    this.cellMade(cell)
    return this.addChild(cell)
  }

  private sized(cell: Node) {
    if (!cell.width || !cell.height) return
    cell.off('resize', this, this.sized)
    this.grid.measure(cell)
    this.renew(true)
  }

  private put(index: number) {
    const { x, y } = this.grid.place(index)
    this.cells.get(index)?.pos(x, y)
  }

  /** Where cells overlap, a later row lies above an earlier one, wherever it is scrolled. */
  private stack(entered: number[]) {
    const { indexes } = this.cells
    // Beginning where no cell entered, as few as possible move.
    const down = entered[0] === indexes[0]
    let last = down ? this.numChildren : -1
    for (const index of down ? indexes.reverse() : indexes) {
      const cell = this.cells.get(index)!
      const at = this.childIndex(cell)
      if (down ? at > last : at < last) this.setChildIndex(cell, last)
      else last = at
    }
  }

  private placeOf(index: number): number {
    return Math.floor(index / this.grid.across) * this.pitch
  }
}
