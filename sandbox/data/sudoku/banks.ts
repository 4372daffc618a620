import { Dice } from './dice.ts'
import { type Draft, KINDS, withSigns } from './drafts.ts'
import { effortOf } from './effort.ts'
import { type Puzzle, range } from './puzzle.ts'
import { solutions } from './solve.ts'

export type Bank = keyof typeof KINDS

/** Puzzles of one size and rank, with the least and most digits that they give. */
type Group = [size: number, rank: number, count: number, least: number, most: number]

/** What each bank holds, in the order of its file. */
export const GROUPS: Record<Bank, { prefix: number; widest: number; groups: readonly Group[] }> = {
  oldSudo: {
    prefix: 101,
    widest: 9,
    groups: [
      [3, 1, 30, 2, 6],
      [4, 2, 30, 4, 8],
      [4, 1, 15, 8, 8],
      [5, 2, 30, 13, 21],
      [5, 3, 15, 12, 16],
      [6, 2, 30, 25, 27],
      [6, 3, 15, 18, 18],
      [6, 4, 15, 10, 17],
      [6, 5, 15, 9, 14],
      [9, 2, 30, 61, 70],
      [9, 3, 15, 36, 57],
      [9, 4, 15, 35, 45],
      [9, 5, 15, 35, 36],
    ],
  },
  inequality: {
    prefix: 102,
    widest: 5,
    groups: [
      [3, 1, 20, 0, 3],
      [4, 2, 20, 1, 6],
      [5, 4, 10, 4, 6],
      [5, 3, 20, 9, 17],
    ],
  },
  diagonal: {
    prefix: 103,
    widest: 9,
    groups: [
      [5, 2, 20, 5, 11],
      [6, 3, 19, 8, 16],
      [9, 4, 8, 22, 24],
      [9, 5, 15, 23, 24],
    ],
  },
  sawtooth: {
    prefix: 104,
    widest: 5,
    groups: [
      [3, 1, 16, 2, 3],
      [4, 2, 20, 3, 4],
      [5, 4, 12, 4, 6],
      [5, 3, 12, 9, 11],
    ],
  },
  oddeven: {
    prefix: 105,
    widest: 4,
    groups: [
      [3, 1, 20, 3, 6],
      [4, 3, 16, 2, 6],
      [4, 2, 20, 2, 8],
    ],
  },
  killer: {
    prefix: 106,
    widest: 6,
    groups: [
      [4, 3, 20, 0, 2],
      [6, 5, 20, 0, 0],
      [6, 4, 20, 0, 0],
    ],
  },
  necklace: {
    prefix: 107,
    widest: 6,
    groups: [
      [5, 2, 21, 8, 16],
      [6, 3, 20, 23, 26],
      [6, 4, 20, 9, 25],
    ],
  },
}

/** So many times the puzzles that are needed are made, for each rank to have those that suit it. */
const CHOICE = 3

interface Made extends Draft {
  answer: readonly number[]
  effort: number
}

/** A puzzle as its bank's file has it: names and values in their order, all of them texts. */
export type Row = [name: string, value: string][]

/** Makes all that a bank holds. Harder ranks of a size always take more effort. */
export function makeBank(bank: Bank): Row[] {
  const { groups } = GROUPS[bank]
  const made = new Map<Group, Made[]>()
  for (const group of [...groups].sort(([a, rank], [b, other]) => a - b || rank - other)) {
    const easier = groups.filter(([size, rank]) => size === group[0] && rank < group[1])
    const hardest = Math.max(0, ...easier.flatMap((other) => made.get(other)!.map(({ effort }) => effort)))
    const isLast = !groups.some(([size, rank]) => size === group[0] && rank > group[1])
    made.set(group, makeGroup(bank, group, hardest, isLast))
  }
  const ids: Record<number, number> = {}
  return groups
    .flatMap((group) => made.get(group)!.map((one) => ({ ...one, rank: group[1] })))
    .map((one, i) => {
      const { size } = one.puzzle
      ids[size] = (ids[size] ?? 0) + 1
      return bank === 'oldSudo' ? classicRow(one, i + 1) : row(bank, one, i + 1, ids[size])
    })
}

function classicRow({ puzzle, answer, rank }: Made & { rank: number }, number: number): Row {
  return [
    ['uid', `${GROUPS.oldSudo.prefix * 1000 + number}`],
    ['id', `${number}`],
    ['rank', `${rank}`],
    ['type', `${[3, 4, 5, 6, 9].indexOf(puzzle.size) + 1}`],
    ['question', `${puzzle.given}`],
    ['answer', `${answer}`],
  ]
}

function row(bank: Bank, { puzzle, marks, rank }: Made & { rank: number }, number: number, id: number): Row {
  const { prefix, widest } = GROUPS[bank]
  return [
    ['uid', `${prefix * 1000 + number}`],
    ['type', `${puzzle.size}`],
    ['rank', `${rank}`],
    ['id', `${id}`],
    ...(bank === 'inequality' || bank === 'oddeven' ? [['num', `${puzzle.digits}`] as Row[0]] : []),
    // All records of a file have as many cells as its largest board.
    ...range(widest ** 2).map((cell): Row[0] => [
      `${cell + 1}`,
      cell < puzzle.size ** 2 ? `${[puzzle.given[cell], ...marks[cell]]}` : '',
    ]),
  ]
}

/** Makes more than are needed. A size's hardest rank takes the hardest of them, the others take what comes easiest. */
function makeGroup(bank: Bank, group: Group, hardest: number, isLast: boolean): Made[] {
  const [size, rank, count, least, most] = group
  const dice = new Dice(GROUPS[bank].prefix * 100 + size * 10 + rank)
  const made = new Map<string, Made>()
  for (let tries = 0; made.size < count * CHOICE && (tries < 20000 || made.size < count); tries++) {
    const draft = KINDS[bank](dice, size)
    const one = draft && thinned(draft, dice, dice.from(least, most), rank)
    if (one && one.effort > hardest) made.set(`${one.puzzle.given} ${one.marks.join(';')}`, one)
  }
  const sorted = [...made.values()].sort((a, b) => a.effort - b.effort)
  return isLast ? sorted.slice(-count) : sorted.slice(0, count)
}

/** Takes digits away, and signs, as long as there is one answer that can be found without guessing. */
function thinned({ puzzle, marks }: Draft, dice: Dice, digits: number, rank: number): Made | undefined {
  const answer = puzzle.given
  let left: Puzzle = puzzle
  for (const cell of dice.shuffled(range(answer.length))) {
    if (left.given.filter(Boolean).length === digits) break
    const given = left.given.with(cell, 0)
    if (isSound({ ...left, given })) left = { ...left, given }
  }
  if (left.given.filter(Boolean).length !== digits) return undefined
  // Few signs are harder to read for a beginner than many.
  const signs = Math.ceil(puzzle.greater.length * (1 - 0.15 * rank))
  for (const sign of dice.shuffled(puzzle.greater)) {
    if (left.greater.length <= signs) break
    const greater = left.greater.filter((other) => other !== sign)
    if (isSound({ ...left, greater })) left = { ...left, greater }
  }
  const effort = effortOf(left)
  if (effort === undefined) return undefined
  return { answer, effort, puzzle: left, marks: puzzle.greater.length ? withSigns(left).marks : marks }
}

const isSound = (puzzle: Puzzle) => solutions(puzzle).length === 1
