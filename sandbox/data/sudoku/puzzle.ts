/** A sudoku with all that its rules ask for. Cells are numbered from 0, row by row. */
export interface Puzzle {
  size: number
  /** What may stand in a cell: mostly 1 to `size`. */
  digits: readonly number[]
  /** A digit for each cell; 0 is open. */
  given: readonly number[]
  /** Cells that hold no digit twice: rows, columns, and what else the kind has. */
  groups: readonly (readonly number[])[]
  /** The first cell's digit is the greater one. */
  greater: readonly (readonly [number, number])[]
  /** Cells with an even digit. */
  even: readonly number[]
  /** Cells whose digits make a sum; a digit may come twice as far as the groups allow. */
  cages: readonly { cells: readonly number[]; sum: number }[]
}

/** Rows and columns of the boxes that each size has. */
export const BOXES: Record<number, readonly [rows: number, columns: number]> = { 4: [2, 2], 6: [2, 3], 9: [3, 3] }

export const range = (count: number) => Array.from({ length: count }, (_, i) => i)

/** The cells by a number that each belongs to; those with none are left out. */
export function grouped(numbers: readonly (number | undefined)[]): number[][] {
  const groups = new Map<number, number[]>()
  numbers.forEach((number, cell) => {
    if (number !== undefined) groups.set(number, [...(groups.get(number) ?? []), cell])
  })
  return [...groups.values()]
}

export const rowOf = (cell: number, size: number) => Math.floor(cell / size)
export const columnOf = (cell: number, size: number) => cell % size

/** Rows and columns, and the boxes where the kind has them. */
export function lines(size: number, boxes: boolean): number[][] {
  const cells = range(size * size)
  const [high, wide] = BOXES[size] ?? []
  const box = (cell: number) => Math.floor(rowOf(cell, size) / high) * size + Math.floor(columnOf(cell, size) / wide)
  return [
    ...grouped(cells.map((cell) => rowOf(cell, size))),
    ...grouped(cells.map((cell) => columnOf(cell, size))),
    ...(boxes && high ? grouped(cells.map(box)) : []),
  ]
}

/** Both diagonals. */
export const diagonals = (size: number) => [
  range(size).map((i) => i * size + i),
  range(size).map((i) => i * size + size - 1 - i),
]
