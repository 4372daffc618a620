import type { Node } from '../node'
import type { Direction } from './drag'

type Both<T> = Record<Direction, T>

/** How the cells of a list lie. `lines` follow each other in its main direction, `across` cells lie side by side in one. */
export class Grid {
  main: Direction = 'y'
  /** The template's size, unscaled, its place and its scale. */
  readonly cell: Both<number> = { x: 0, y: 0 }
  readonly origin: Both<number> = { x: 0, y: 0 }
  readonly scale: Both<number> = { x: 1, y: 1 }
  readonly space: Both<number> = { x: 0, y: 0 }
  /** How many cells the list was told to show. */
  readonly told: Both<number | undefined> = { x: undefined, y: undefined }
  /** The list's own size, as far as it was given one. */
  readonly size: Both<number | undefined> = { x: undefined, y: undefined }
  /** Number of items. */
  count = 0

  private form = ''

  /** Learns from the first cell, as it was built, how they are. */
  learn(cell: Node) {
    Object.assign(this.origin, { x: cell.x, y: cell.y })
    Object.assign(this.scale, { x: cell.scaleX, y: cell.scaleY })
    this.measure(cell)
  }

  measure(cell: Node) {
    Object.assign(this.cell, { x: cell.width, y: cell.height })
  }

  /** Tells whether cells lie elsewhere than when it was last asked. */
  get changed(): boolean {
    const before = this.form
    const { main, across, origin } = this
    this.form = [main, across, this.pitch('x'), this.pitch('y'), origin.x, origin.y].join()
    return this.form !== before
  }

  /** From one cell to the next. */
  pitch(axis: Direction): number {
    return Math.max(1, this.cell[axis] + this.space[axis])
  }

  /** Length of so many cells. */
  length(axis: Direction, count: number): number {
    return count > 0 ? count * this.pitch(axis) - this.space[axis] : 0
  }

  /** How many cells lie in the list's size at once and whole; all of them where it has none. */
  whole(axis: Direction): number {
    const size = this.size[axis]
    if (size !== undefined) {
      // The last one is as large as it is drawn.
      const spare = this.space[axis] + this.cell[axis] * (1 - this.scale[axis])
      return Math.max(1, Math.floor((size + spare) / this.pitch(axis) + 1e-6))
    }
    return this.told[axis] ?? (axis === this.main ? Math.max(1, this.lines) : 1)
  }

  get across(): number {
    const aside = this.main === 'x' ? 'y' : 'x'
    return Math.max(1, this.told[aside] ?? this.whole(aside))
  }

  get lines(): number {
    return Math.ceil(this.count / this.across)
  }

  /** Length of the part in view. */
  get view(): number {
    return this.size[this.main] ?? this.length(this.main, this.whole(this.main))
  }

  /** Length of all lines. `strip`: it scrolls sideways. */
  reach(strip: boolean): number {
    const { main, lines, view } = this
    const whole = this.whole(main)
    if (lines <= whole) return this.length(main, lines)
    // A strip of cards that shows a part of one more ends with whole cards from its left edge on.
    if (strip && this.told.x === whole + 1) return (lines - whole) * this.pitch(main) + view
    return this.length(main, lines) + Math.max(0, this.cell[main] * (this.scale[main] - 1))
  }

  /** The line that is the first in view at a place. */
  lineAt(value: number): number {
    return Math.max(0, Math.min(Math.floor(value / this.pitch(this.main) + 1e-6), this.lines - 1))
  }

  /** Lines that need cells at a place: all that can be seen, and as many as the list was told to show. */
  needed(value: number): [from: number, to: number] {
    const { main, lines } = this
    const told = this.told[main] ?? 0
    const from = Math.max(0, Math.min(this.lineAt(value), lines - told))
    const seen = Math.ceil((value + this.view) / this.pitch(main) - 1e-6)
    return [from, Math.min(lines, Math.max(seen, from + told))]
  }

  /** Where the cell of an item lies. */
  place(index: number): { x: number; y: number } {
    const line = Math.floor(index / this.across)
    const seat = index % this.across
    const [x, y] = this.main === 'x' ? [line, seat] : [seat, line]
    return { x: this.origin.x + x * this.pitch('x'), y: this.origin.y + y * this.pitch('y') }
  }
}
