import { type Puzzle, range } from './puzzle.ts'
import { bits, size } from './solve.ts'

/** What a step costs a child, by what it must see. */
const COST = { lastOfGroup: 1, lastOfCage: 2, onlyPlace: 2, onlyDigit: 3, sums: 4, pairs: 6 }

/**
 * How hard a puzzle is for a child who never guesses: the costs of all steps on the easiest way. Nothing if it can't be
 * solved without guessing.
 */
export function effortOf(puzzle: Puzzle): number | undefined {
  const notes = new Notes(puzzle)
  let effort = 0
  while (notes.open) {
    const step = notes.step()
    if (!step) return undefined
    effort += COST[step]
  }
  return effort
}

/** A board with the digits that are still possible noted small in each open cell. */
class Notes {
  open: number
  private readonly notes: number[]
  private readonly board: number[]
  /** Groups in which every digit has its place. */
  private readonly full: (readonly number[])[]
  /** Other groups of a cell's groups: what a digit in it rules out. */
  private readonly peers: Set<number>[]

  constructor(private readonly puzzle: Puzzle) {
    const { digits, given, groups, even } = puzzle
    this.open = given.length
    this.board = given.map(() => 0)
    this.notes = given.map((_, cell) => bits(even.includes(cell) ? digits.filter((d) => d % 2 === 0) : digits))
    this.full = groups.filter((group) => group.length === digits.length)
    this.peers = given.map((_, cell) => new Set(groups.filter((group) => group.includes(cell)).flat()))
    given.forEach((digit, cell) => {
      if (digit) this.put(cell, digit)
    })
    this.compare()
  }

  /** Takes the easiest step that there is, and tells which. */
  step(): keyof typeof COST | undefined {
    for (const group of this.full) if (this.isLast(group)) return 'lastOfGroup'
    for (const { cells, sum } of this.puzzle.cages) if (this.isLast(cells, sum)) return 'lastOfCage'
    for (const group of this.full)
      for (const digit of this.puzzle.digits) {
        const places = this.places(group, digit)
        if (places.length === 1 && this.write(places[0], digit)) return 'onlyPlace'
      }
    for (const cell of range(this.board.length))
      if (!this.board[cell] && size(this.notes[cell]) === 1 && this.write(cell, Math.log2(this.notes[cell])))
        return 'onlyDigit'
    for (const { cells, sum } of this.puzzle.cages) if (this.fitSums(cells, sum)) return 'sums'
    return this.confined() || this.twins() ? 'pairs' : undefined
  }

  /** Writes the one digit that a full group or a cage lacks. */
  private isLast(cells: readonly number[], sum?: number): boolean {
    const open = cells.filter((cell) => !this.board[cell])
    if (open.length !== 1) return false
    const there = cells.reduce((total, cell) => total + this.board[cell], 0)
    const all = this.puzzle.digits.reduce((total, digit) => total + digit, 0)
    return this.write(open[0], (sum ?? all) - there)
  }

  private write(cell: number, digit: number): boolean {
    if (!(this.notes[cell] & (1 << digit))) return false
    this.put(cell, digit)
    this.compare()
    return true
  }

  private put(cell: number, digit: number) {
    this.board[cell] = digit
    this.notes[cell] = 1 << digit
    this.open--
    for (const peer of this.peers[cell]) if (!this.board[peer]) this.notes[peer] &= ~(1 << digit)
  }

  /** Strikes out what the signs between cells forbid. */
  private compare() {
    for (let changed = true; changed; ) {
      changed = false
      for (const [high, low] of this.puzzle.greater) {
        const least = this.notes[low] & -this.notes[low]
        const most = 1 << (31 - Math.clz32(this.notes[high]))
        if (this.strike(high, (least << 1) - 1)) changed = true
        if (this.strike(low, ~(most - 1))) changed = true
      }
    }
  }

  private strike(cell: number, mask: number): boolean {
    const before = this.notes[cell]
    if (!this.board[cell]) this.notes[cell] &= ~mask
    return this.notes[cell] !== before
  }

  private places(group: readonly number[], digit: number): number[] {
    if (group.some((cell) => this.board[cell] === digit)) return []
    return group.filter((cell) => !this.board[cell] && this.notes[cell] & (1 << digit))
  }

  /** Strikes out digits with which a cage can't make its sum. */
  private fitSums(cells: readonly number[], sum: number): boolean {
    let changed = false
    for (const cell of cells) {
      if (this.board[cell]) continue
      // The sums that the other cells can make, as bits.
      let sums = 1
      for (const other of cells) if (other !== cell) sums = this.added(sums, this.notes[other])
      const bad = this.puzzle.digits.filter((digit) => digit > sum || !(sums & (1 << (sum - digit))))
      if (this.strike(cell, bits(bad))) changed = true
    }
    return changed
  }

  private added(sums: number, notes: number): number {
    return this.puzzle.digits.reduce((all, digit) => (notes & (1 << digit) ? all | (sums << digit) : all), 0)
  }

  /** All places of a digit in a full group lie in another group, too: it is nowhere else there. */
  private confined(): boolean {
    for (const group of this.full)
      for (const digit of this.puzzle.digits) {
        const places = this.places(group, digit)
        if (places.length < 2) continue
        for (const other of this.puzzle.groups) {
          if (other === group || !places.every((cell) => other.includes(cell))) continue
          const rest = other.filter((cell) => !places.includes(cell))
          if (rest.filter((cell) => this.strike(cell, 1 << digit)).length) return true
        }
      }
    return false
  }

  /** Two cells of a group have the same two digits left: no other cell has them. */
  private twins(): boolean {
    for (const group of this.puzzle.groups)
      for (const one of group) {
        if (this.board[one] || size(this.notes[one]) !== 2) continue
        const twins = group.filter((cell) => this.notes[cell] === this.notes[one])
        if (twins.length !== 2) continue
        const rest = group.filter((cell) => !twins.includes(cell))
        if (rest.filter((cell) => this.strike(cell, this.notes[one])).length) return true
      }
    return false
  }
}
