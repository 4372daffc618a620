import type { Node } from '../node'

/**
 * The cells of a list by the index of the item that they show. A cell stays with its item as long as that is in view;
 * only then it is used again, and before that no new one is built.
 */
export class Cells<C extends Node> {
  private readonly byIndex = new Map<number, C>()
  /** Cells without an item; hidden. */
  private readonly spare: C[] = []

  /** `build` makes one and adds it to the list. */
  constructor(private readonly build: () => C) {}

  get(index: number): C | undefined {
    return this.byIndex.get(index)
  }

  /** Indexes of the items that have a cell, in order. */
  get indexes(): number[] {
    return [...this.byIndex.keys()].sort((a, b) => a - b)
  }

  /** All of them, also those without an item. */
  get all(): C[] {
    return [...this.byIndex.values(), ...this.spare]
  }

  indexOf(cell: Node): number {
    for (const [index, other] of this.byIndex) if (other === cell) return index
    return -1
  }

  /** Builds the first one, so that the size of a cell is known. */
  prepare() {
    if (this.byIndex.size || this.spare.length) return
    const cell = this.build()
    cell.visible = false
    this.spare.push(cell)
  }

  /** Gives all items from `from` up to `to` a cell and tells which ones got it just now. */
  cover(from: number, to: number, reuse: boolean): number[] {
    const entered: number[] = []
    for (let i = from; i < to; i++) if (!this.byIndex.has(i)) entered.push(i)
    if (!entered.length) return entered
    const left = reuse ? this.indexes.filter((i) => i < from || i >= to) : []
    for (const index of entered) {
      const cell = this.spare.pop() ?? this.take(left.pop()) ?? this.build()
      cell.visible = true
      this.byIndex.set(index, cell)
    }
    return entered
  }

  /** Takes the cells of all other items away. */
  keepOnly(from: number, to: number) {
    for (const [index, cell] of this.byIndex) {
      if (index >= from && index < to) continue
      this.byIndex.delete(index)
      cell.visible = false
      this.spare.push(cell)
    }
  }

  /** Destroys all of them. */
  clear() {
    for (const cell of this.all) cell.destroy()
    this.byIndex.clear()
    this.spare.length = 0
  }

  private take(index: number | undefined): C | undefined {
    if (index === undefined) return
    const cell = this.byIndex.get(index)
    this.byIndex.delete(index)
    return cell
  }
}
