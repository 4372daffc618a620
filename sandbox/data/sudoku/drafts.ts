import type { Dice } from './dice.ts'
import { columnOf, diagonals, grouped, lines, type Puzzle, range, rowOf } from './puzzle.ts'
import { solutions } from './solve.ts'

/** A solved board with its kind's marks: all digits are still given. */
export interface Draft {
  puzzle: Puzzle
  /** What the bank's file says about each cell beside its digit. */
  marks: readonly (readonly number[])[]
}

type Kind = (dice: Dice, size: number) => Draft | undefined

const DIGITS = (size: number) => range(size).map((i) => i + 1)

/** The runs of three that small boards may have in place of 1, 2, 3. */
const RUNS = [
  [1, 2, 3],
  [4, 5, 6],
  [7, 8, 9],
  [2, 3, 4],
  [3, 4, 5],
]

/** An empty board; a puzzle's further rules are added to it. */
const empty = (size: number, groups: readonly (readonly number[])[], digits = DIGITS(size)): Puzzle => ({
  size,
  digits,
  given: range(size * size).map(() => 0),
  groups,
  greater: [],
  even: [],
  cages: [],
})

/** Fills a board by chance. */
function filled(dice: Dice, puzzle: Puzzle): Puzzle | undefined {
  const [given] = solutions(puzzle, 1, dice)
  return given && { ...puzzle, given }
}

function draft(puzzle: Puzzle | undefined, marks: (cell: number) => readonly number[] = () => []): Draft | undefined {
  return puzzle && { puzzle, marks: puzzle.given.map((_, cell) => marks(cell)) }
}

/** Boards without marks: with boxes wherever the size has some. */
const classic: Kind = (dice, size) => draft(filled(dice, empty(size, lines(size, true))))

const diagonal: Kind = (dice, size) => draft(filled(dice, empty(size, [...lines(size, size > 5), ...diagonals(size)])))

/** Regions of any shape in place of boxes. */
const sawtooth: Kind = (dice, size) => {
  const regions = range(size * size).map((cell) => rowOf(cell, size) + 1)
  for (let i = 0; i < 400; i++) {
    const [one, other] = [dice.from(0, regions.length - 1), dice.from(0, regions.length - 1)]
    const before = [regions[one], regions[other]]
    ;[regions[other], regions[one]] = before
    const cellsOf = (region: number) => range(regions.length).filter((cell) => regions[cell] === region)
    if (before.some((region) => !isWhole(cellsOf(region), size))) [regions[one], regions[other]] = before
  }
  // Rows and columns are no regions of their own.
  const shapes = grouped(regions)
  const isLine = (of: typeof rowOf) => shapes.some((cells) => new Set(cells.map((cell) => of(cell, size))).size === 1)
  if (size > 3 && (isLine(rowOf) || isLine(columnOf))) return undefined
  if (size === 3 && shapes.every((cells) => new Set(cells.map((cell) => rowOf(cell, size))).size === 1))
    return undefined
  // Numbered as they are met, so that each board's first region has the first colour.
  const numberOf = (cell: number) => shapes.findIndex((cells) => cells.includes(cell)) + 1
  return draft(filled(dice, empty(size, [...lines(size, false), ...shapes])), (cell) => [numberOf(cell)])
}

/** Cages that tell their sums; no digit stands twice in one, though the rules would allow it. */
const killer: Kind = (dice, size) => {
  const puzzle = filled(dice, empty(size, lines(size, size === 6)))!
  const cageOf: (number | undefined)[] = range(size * size).map(() => undefined)
  let count = 0
  for (const start of dice.shuffled(range(size * size))) {
    if (cageOf[start] !== undefined) continue
    const cells = [start]
    for (const length = dice.pick([2, 2, 3, 3, 3, 4]); cells.length < length; ) {
      const next = cells
        .flatMap((cell) => beside(cell, size))
        .filter((cell) => cageOf[cell] === undefined && cells.every((c) => puzzle.given[c] !== puzzle.given[cell]))
      if (!next.length) break
      cells.push(dice.pick(next))
    }
    for (const cell of cells) cageOf[cell] = count
    count++
  }
  if (count > 17) return undefined
  const cages = grouped(cageOf).map((cells) => ({
    cells,
    sum: cells.reduce((sum, cell) => sum + puzzle.given[cell], 0),
  }))
  const colours = coloured(
    cages.map(({ cells }) => cells),
    size,
    dice,
  )
  return draft({ ...puzzle, cages }, (cell) => {
    const cage = cages.findIndex(({ cells }) => cells.includes(cell))
    const { cells, sum } = cages[cage]
    return [cage + 1, colours[cage], ...(cells[0] === cell ? [sum] : [])]
  })
}

/** One of five colours for each cage: none touches another of its colour, not even at a corner if that can be. */
function coloured(cages: readonly number[][], size: number, dice: Dice): number[] {
  for (const corners of [true, false]) {
    const near = cages.map((cage) => new Set(cage.flatMap((cell) => (corners ? around : beside)(cell, size))))
    const colours: number[] = []
    const paint = (cage: number): boolean => {
      if (cage === cages.length) return true
      for (const colour of dice.shuffled([1, 2, 3, 4, 5])) {
        if (colours.some((other, i) => other === colour && cages[i].some((cell) => near[cage].has(cell)))) continue
        colours[cage] = colour
        if (paint(cage + 1)) return true
        colours.length = cage
      }
      return false
    }
    if (paint(0)) return colours
  }
  throw new Error('Five colours are enough for any board')
}

/** The way from a bead to the next, as steps down and right, in the order of its code. */
const WAYS = [
  [0, 1],
  [1, 0],
  [0, -1],
  [-1, 0],
  [1, 1],
  [1, -1],
  [-1, -1],
  [-1, 1],
] as const

/** Closed strings of beads, three and more: a necklace holds no digit twice. */
const necklace: Kind = (dice, size) => {
  const puzzle = filled(dice, empty(size, lines(size, false)))!
  const marks: number[][] = range(size * size).map(() => [0, 0])
  /** Corners between four cells through which a string runs already. */
  const crossed = new Set<number>()
  const necklaces: number[][] = []
  for (let tries = 0; tries < 60 && necklaces.length < size; tries++) {
    const isFree = (cell: number) => !marks[cell][0]
    const beads = closed(dice, puzzle, dice.from(3, size), isFree, crossed)
    if (!beads) continue
    necklaces.push(beads)
    beads.forEach((cell, i) => {
      const next = beads[(i + 1) % beads.length]
      const corner = cornerOf(cell, next, size)
      if (corner !== undefined) crossed.add(corner)
      const way = WAYS.findIndex(([down, right]) => cell + down * size + right === next)
      marks[cell] = [necklaces.length, way + 1]
    })
  }
  if (necklaces.length < 3) return undefined
  return draft({ ...puzzle, groups: [...puzzle.groups, ...necklaces] }, (cell) => marks[cell])
}

/** A way through free cells that comes back to where it began, and crosses no other. */
function closed(
  dice: Dice,
  { given, size }: Puzzle,
  length: number,
  isFree: (cell: number) => boolean,
  crossed: ReadonlySet<number>,
): number[] | undefined {
  const beads = [dice.from(0, size * size - 1)]
  if (!isFree(beads[0])) return undefined
  const corners = new Set(crossed)
  const canGo = (from: number, to: number) => {
    const corner = cornerOf(from, to, size)
    return corner === undefined || !corners.has(corner)
  }
  while (beads.length < length) {
    const last = beads[beads.length - 1]
    const next = dice
      .shuffled(around(last, size))
      .find((cell) => isFree(cell) && canGo(last, cell) && beads.every((bead) => given[bead] !== given[cell]))
    if (next === undefined) return undefined
    const corner = cornerOf(last, next, size)
    if (corner !== undefined) corners.add(corner)
    beads.push(next)
  }
  const last = beads[length - 1]
  return around(last, size).includes(beads[0]) && canGo(last, beads[0]) ? beads : undefined
}

/** The corner through which a string runs between two cells that lie across. */
function cornerOf(one: number, other: number, size: number): number | undefined {
  const isAcross = rowOf(one, size) !== rowOf(other, size) && columnOf(one, size) !== columnOf(other, size)
  return isAcross
    ? (rowOf(one, size) + rowOf(other, size)) * 2 * size + columnOf(one, size) + columnOf(other, size)
    : undefined
}

/** Signs between neighbours; `withoutSigns` takes some away later. */
const inequality: Kind = (dice, size) => {
  const puzzle = filled(dice, empty(size, lines(size, size === 4), size === 3 ? dice.pick(RUNS) : undefined))!
  const greater = range(size * size).flatMap((cell) =>
    [
      ...(columnOf(cell, size) < size - 1 ? [cell + 1] : []),
      ...(rowOf(cell, size) < size - 1 ? [cell + size] : []),
    ].map((next): [number, number] => (puzzle.given[cell] > puzzle.given[next] ? [cell, next] : [next, cell])),
  )
  return withSigns({ ...puzzle, greater })
}

/** The marks follow from the signs: 1 and 2 for the cell to the right, 3 and 4 for the one below. */
export const withSigns = (puzzle: Puzzle): Draft =>
  draft(puzzle, (cell) =>
    [1, puzzle.size].flatMap((step, i) => {
      const sign = puzzle.greater.find(([high, low]) => [cell, cell + step].every((c) => c === high || c === low))
      return sign ? [2 * i + (sign[0] === cell ? 1 : 2)] : []
    }),
  )!

/** All even digits are marked: a child takes the others for odd. */
const oddeven: Kind = (dice, size) => {
  const puzzle = filled(dice, empty(size, lines(size, size === 4), size === 3 ? dice.pick(RUNS) : undefined))!
  const even = range(size * size).filter((cell) => puzzle.given[cell] % 2 === 0)
  return draft({ ...puzzle, even }, (cell) => (even.includes(cell) ? [1] : []))
}

export const KINDS = { diagonal, inequality, killer, necklace, oddeven, sawtooth, oldSudo: classic }

function beside(cell: number, size: number): number[] {
  return around(cell, size).filter(
    (other) => rowOf(other, size) === rowOf(cell, size) || columnOf(other, size) === columnOf(cell, size),
  )
}

/** All neighbours, those across too. */
function around(cell: number, size: number): number[] {
  return range(size * size).filter(
    (other) =>
      other !== cell &&
      Math.abs(rowOf(other, size) - rowOf(cell, size)) <= 1 &&
      Math.abs(columnOf(other, size) - columnOf(cell, size)) <= 1,
  )
}

/** All cells hang together by their sides. */
function isWhole(cells: readonly number[], size: number): boolean {
  const reached = [cells[0]]
  for (const cell of reached)
    reached.push(...beside(cell, size).filter((next) => cells.includes(next) && !reached.includes(next)))
  return reached.length === cells.length
}
