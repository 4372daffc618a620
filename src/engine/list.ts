import type { Node } from './node'
import type { Pointing } from './pointer/pointing'
import { Cells } from './scroll/cells'
import type { Direction } from './scroll/drag'
import { Grid } from './scroll/grid'
import { fillCell } from './scroll/rows'
import { ScrollView } from './scroll/scroll_view'
import { tween } from './tween'

/** A cell with the named nodes of its layout. */
export type ListCell<F> = Node & F

/** Ms of an animated scroll, if none are named. */
const SCROLL = 200

/**
 * Rows of data, each in a cell from one template. There are only as many cells as can be seen: one stays with its item
 * as long as that is in view, then it is used for another.
 *
 * Cells lie in lines, which follow each other in the direction in which the list scrolls. Until there is data, a list
 * shows `repeatX` × `repeatY` cells as they were built.
 */
export class List<F = unknown> extends ScrollView {
  /** Each row keeps its cell for good, wherever it is scrolled; for pages that move the cells themselves. */
  keepCells = false
  private readonly grid = new Grid()
  private readonly cells = new Cells<ListCell<F>>(() => this.makeCell())
  private make: (() => Node) | undefined
  private rows: readonly object[] | undefined
  private hasData = false
  private selected = -1
  private canSelect = false
  private listening = false
  private render: ((cell: ListCell<F>, index: number) => void) | undefined
  private pointed: ((event: Pointing, index: number, hit: Node) => void) | undefined
  private chose: ((index: number) => void) | undefined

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

  /**
   * A record for each row, keyed by the names of the cell's nodes: a plain value sets their text, skin or value, a
   * record their properties. The place and the cells in view stay when rows are appended.
   */
  get array(): readonly object[] {
    return this.rows ?? []
  }
  set array(rows: readonly object[] | null | undefined) {
    this.take(rows ?? [], rows?.length ?? 0)
  }

  /** Number of rows. Set it where the rows have no data, and the cells are filled by `onRender` or by hand. */
  get length(): number {
    return this.hasData ? this.grid.count : 0
  }
  set length(count: number) {
    this.take(undefined, count)
  }

  /** Whether a tap selects a row. */
  get selectEnable(): boolean {
    return this.canSelect
  }
  set selectEnable(value: boolean) {
    this.canSelect = value
    if (value) this.listen()
  }

  /** The selected row; −1 for none. */
  get selectedIndex(): number {
    return this.selected
  }
  set selectedIndex(index: number) {
    if (index === this.selected || this.destroyed) return
    this.selected = index
    this.chose?.(index)
    this.drawCells()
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

  /** Called for each cell when it gets a row, after its data was set, and for all in view when the selection changes. */
  onRender(render: (cell: ListCell<F>, index: number) => void) {
    this.render = render
    this.drawCells()
  }

  /** Called when a cell is pressed, released, clicked, or the pointer comes over it or leaves it. */
  onPointer(pointed: (event: Pointing, index: number, hit: Node) => void) {
    this.pointed = pointed
    this.listen()
  }

  /** Called when another row is selected, by a tap or by code. */
  onSelect(chose: (index: number) => void) {
    this.chose = chose
  }

  /** The cell that shows a row, if it is in view. */
  getCell(index: number): ListCell<F> | undefined {
    return this.cells.get(index)
  }

  /** Puts a row first in view, as far as the list goes. */
  scrollTo(index: number) {
    this.scroll.stop()
    this.scroll.value = this.placeOf(index)
  }

  /** The same smoothly. `done` runs on arrival, and never if a finger or another scroll took over. */
  tweenTo(index: number, ms = SCROLL, done?: () => void) {
    this.scroll.stop()
    const value = Math.max(this.scroll.min, Math.min(this.placeOf(index), this.scroll.max))
    tween(this.scroll, { value }, ms, { done })
  }

  /** Sets the data of a row anew, or of all. */
  refresh(index?: number) {
    for (const i of index === undefined ? this.cells.indexes : [index]) this.fill(i)
  }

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

  private take(rows: readonly object[] | undefined, count: number) {
    if (this.destroyed) return
    this.rows = rows
    this.hasData = true
    this.grid.count = count
    this.cells.keepOnly(0, count)
    this.refresh()
    this.renew(true)
  }

  /** Lays everything out anew. `others`: other rows or cells came, for which ends that a page set don't hold. */
  private renew(others: boolean) {
    const { grid, cells, make } = this
    if (!make || this.destroyed) return
    cells.prepare()
    grid.main = this.axis
    grid.size.x = this.fixedWidth
    grid.size.y = this.fixedHeight
    if (!this.hasData) grid.count = (grid.told.x ?? 1) * (grid.told.y ?? 1)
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
    for (const index of cells.cover(from, to, !this.keepCells)) {
      this.put(index)
      this.fill(index)
    }
  }

  private makeCell(): ListCell<F> {
    const cell = this.make!() as ListCell<F>
    if (!this.cells.all.length) {
      this.grid.learn(cell)
      // Without a size of its own it may still wait for a picture.
      if (!cell.width || !cell.height) cell.on('resize', this, this.sized, [cell])
    }
    if (this.listening) this.hear(cell)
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

  private fill(index: number) {
    const cell = this.cells.get(index)
    if (!cell || !this.hasData) return
    const row = this.rows?.[index]
    if (row) fillCell(cell, row)
    this.render?.(cell, index)
  }

  private drawCells() {
    if (!this.render || !this.hasData) return
    for (const index of this.cells.indexes) {
      const cell = this.cells.get(index)
      if (cell) this.render(cell, index)
    }
  }

  /** From now on cells take taps. */
  private listen() {
    if (this.listening) return
    this.listening = true
    for (const type of ['press', 'release', 'click'] as const) this.on(type, this, this.heard)
    for (const cell of this.cells.all) this.hear(cell)
  }

  private hear(cell: Node) {
    // Pages drop all listeners of a cell when they bind their own: it takes taps without any.
    cell.inputSet ??= true
    // Parents aren't told that the pointer went from one child to another.
    cell.on('over', this, this.heard).on('out', this, this.heard)
  }

  private heard(event: Pointing) {
    let cell: Node | null = event.target
    while (cell && cell.parent !== (this as Node)) cell = cell.parent
    const index = cell ? this.cells.indexOf(cell) : -1
    if (index < 0) return
    if (event.type === 'click' && this.canSelect) this.selectedIndex = index
    this.pointed?.(event, index, event.target)
  }

  private placeOf(index: number): number {
    return Math.floor(index / this.grid.across) * this.pitch
  }
}
