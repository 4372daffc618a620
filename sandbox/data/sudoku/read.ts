import type { Bank } from './banks.ts'
import { diagonals, grouped, lines, type Puzzle, range } from './puzzle.ts'

/** A puzzle as it stands in a bank's file. */
export type Written = Record<string, string>

const numbers = (text: string) => text.split(',').map(Number)

/** A puzzle with all that its kind's rules ask for, from its file alone. */
export function puzzleOf(bank: Bank, written: Written): Puzzle {
  const size = bank === 'oldSudo' ? [3, 4, 5, 6, 9][Number(written.type) - 1] : Number(written.type)
  const cells = range(size ** 2).map((cell) =>
    bank === 'oldSudo' ? [numbers(written.question)[cell]] : numbers(written[cell + 1]),
  )
  const marked = (place: number) => cells.map((cell) => cell[place] || undefined)
  const boxes = { oldSudo: true, diagonal: size > 5, killer: size === 6, inequality: size === 4, oddeven: size === 4 }
  return {
    size,
    digits: written.num ? numbers(written.num) : range(size).map((i) => i + 1),
    given: cells.map(([digit]) => digit),
    groups: [
      ...lines(size, bank in boxes && boxes[bank as keyof typeof boxes]),
      ...(bank === 'diagonal' ? diagonals(size) : []),
      ...(bank === 'sawtooth' || bank === 'necklace' ? grouped(marked(1)) : []),
    ],
    greater:
      bank === 'inequality'
        ? cells.flatMap(([, ...signs], cell) => signs.filter(Boolean).map((sign) => ordered(cell, sign, size)))
        : [],
    even: bank === 'oddeven' ? range(size ** 2).filter((cell) => cells[cell][1]) : [],
    cages:
      bank === 'killer'
        ? grouped(marked(1)).map((cage) => ({ cells: cage, sum: cage.reduce((sum, c) => sum + (cells[c][3] ?? 0), 0) }))
        : [],
  }
}

/** The greater cell before the smaller: 1 and 2 compare a cell with the one to the right, 3 and 4 with the one below. */
function ordered(cell: number, sign: number, size: number): [number, number] {
  const next = cell + (sign < 3 ? 1 : size)
  return sign % 2 ? [cell, next] : [next, cell]
}
