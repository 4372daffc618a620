import type { Node } from '../node'
import type { Pointing } from '../pointer/pointing'
import { CellView } from '../scroll/cell_view'
import { fillNodes } from '../scroll/rows'

/** A cell with the named nodes of its layout. */
export type ListCell<F> = Node & F

/** A row's data by the names of the cell's nodes. Rows that a page builds may carry more, for itself. */
export type ListRow<F> = unknown extends F ? object : { readonly [K in keyof F]?: unknown }

/** Rows of data, each in a cell from one template. Taps can select a row. */
export class List<F = unknown> extends CellView<ListCell<F>> {
  private rows: readonly ListRow<F>[] | undefined
  private selected = -1
  private canSelect = false
  private listening = false
  private render: ((cell: ListCell<F>, index: number) => void) | undefined
  private pointed: ((event: Pointing, index: number, hit: Node) => void) | undefined
  private chose: ((index: number) => void) | undefined

  /**
   * A record for each row, keyed by the names of the cell's nodes: a plain value sets their text, skin or value, a
   * record their properties. The place and the cells in view stay when rows are appended.
   */
  get array(): readonly ListRow<F>[] {
    return this.rows ?? []
  }
  set array(rows: readonly ListRow<F>[] | null | undefined) {
    this.rows = rows ?? []
    this.length = this.rows.length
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

  protected override fillCell(cell: ListCell<F>, index: number) {
    const row = this.rows?.[index]
    if (row) fillNodes(cell, row)
    this.render?.(cell, index)
  }

  protected override cellMade(cell: ListCell<F>) {
    if (this.listening) this.hear(cell)
  }

  private drawCells() {
    if (!this.render || !this.length) return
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
}
