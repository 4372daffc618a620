/*
 * Finds solutions by backtracking, with sets of digits held as bits of a number: digit d is bit d.
 * The givens go in first, each checked by `fitting`; then `search` fills the open cell with the
 * fewest options and calls itself. `put` keeps the board, the used digits of the groups and the
 * rest of the cages in step, so a digit must be taken back by the same call with sign -1.
 */
import type { Dice } from './dice.ts'
import { type Puzzle, range } from './puzzle.ts'

/**
 * Finds solutions by trying, `most` at most: two tell that a puzzle is no good. With dice it fills an open board by
 * chance.
 */
export function solutions(puzzle: Puzzle, most = 2, dice?: Dice): number[][] {
  const { digits, groups, greater, even, cages } = puzzle
  const count = puzzle.size ** 2
  const [least, largest] = [Math.min(...digits), Math.max(...digits)]
  const groupsOf = range(count).map((cell) => range(groups.length).filter((group) => groups[group].includes(cell)))
  const below = range(count).map((cell) => greater.filter(([high]) => high === cell).map(([, low]) => low))
  const above = range(count).map((cell) => greater.filter(([, low]) => low === cell).map(([high]) => high))
  const cageOf = range(count).map((cell) => cages.findIndex(({ cells }) => cells.includes(cell)))
  const allowed = range(count).map((cell) => bits(even.includes(cell) ? digits.filter((d) => d % 2 === 0) : digits))

  const board = new Array<number>(count).fill(0)
  const used = new Array<number>(groups.length).fill(0)
  const left = cages.map(({ cells, sum }) => ({ cells: cells.length, sum }))
  const found: number[][] = []

  function put(cell: number, digit: number, sign: 1 | -1) {
    board[cell] = sign > 0 ? digit : 0
    // XOR both marks and clears, so a digit may go in only while the group lacks it.
    for (const group of groupsOf[cell]) used[group] ^= 1 << digit
    // A cell in no cage has index -1, which finds nothing here.
    const cage = left[cageOf[cell]]
    if (!cage) return
    cage.cells -= sign
    cage.sum -= sign * digit
  }

  /** The digits that fit into an open cell, as bits. */
  function fitting(cell: number): number {
    let mask = allowed[cell]
    for (const group of groupsOf[cell]) mask &= ~used[group]
    for (const other of below[cell]) if (board[other]) mask &= ~0 << (board[other] + 1)
    for (const other of above[cell]) if (board[other]) mask &= (1 << board[other]) - 1
    const cage = left[cageOf[cell]]
    if (cage) {
      // The cage's other open cells take between `least` and `largest` each: with 10 left for two
      // cells and digits 1 to 6, this one needs 4 to 9, capped at 6 below. For the last cell both
      // ends are the rest itself.
      const [low, high] = [cage.sum - (cage.cells - 1) * largest, cage.sum - (cage.cells - 1) * least]
      if (high < least) return 0
      if (low > 0) mask &= ~0 << low
      mask &= (2 << Math.min(high, largest)) - 1
    }
    return mask
  }

  function search() {
    let best = -1
    let options = 0
    let fewest = 10
    // One option or none ends the scan early; with none, the loop below tries nothing and the
    // search goes back.
    for (let cell = 0; cell < count && fewest > 1; cell++) {
      if (board[cell]) continue
      const mask = fitting(cell)
      const ways = size(mask)
      if (ways < fewest) [best, options, fewest] = [cell, mask, ways]
    }
    if (best < 0) {
      // A copy, since going back empties the board.
      found.push([...board])
      return
    }
    for (const digit of dice?.shuffled(digits) ?? digits) {
      if (!(options & (1 << digit))) continue
      put(best, digit, 1)
      search()
      put(best, digit, -1)
      if (found.length >= most) return
    }
  }

  for (const cell of range(count)) {
    const digit = puzzle.given[cell]
    if (!digit) continue
    if (!(fitting(cell) & (1 << digit))) return []
    put(cell, digit, 1)
  }
  search()
  return found
}

/** Digits as bits of one number. */
export const bits = (digits: readonly number[]) => digits.reduce((mask, digit) => mask | (1 << digit), 0)

/** How many digits a mask holds. */
export function size(mask: number): number {
  let count = 0
  for (let rest = mask; rest; rest &= rest - 1) count++
  return count
}
