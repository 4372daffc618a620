import { type Equation, either, from, minus, noTen, plus, shuffled, until } from './draw'

/** An equation, and the four numbers of which one is its result. */
export interface Choice {
  equation: Equation
  options: number[]
}

/** Wrong numbers near the result; the ends of the range have their own. */
const near =
  (ends: Record<number, number[]>) =>
  (r: number): number[] =>
    ends[r] ?? [r + 2, r + 1, r - 1]

const below100 = near({ 99: [98, 97, 96], 98: [99, 97, 96], 1: [2, 3, 4], 0: [1, 2, 3] })

const withOptions = (equation: Equation, wrong: (result: number) => number[]): Choice => ({
  equation,
  options: shuffled([equation.result, ...wrong(equation.result)]),
})

/** What the child chooses the result of, by level. */
export const chosen: Record<2 | 3 | 4 | 5 | 7, () => Choice> = {
  2: () => {
    const isMinus = either()
    const a = isMinus ? from(2, 9) : from(1, 9)
    const equation = isMinus ? minus(a, from(1, a - 1)) : plus(a, from(1, 10 - a))
    return withOptions(equation, (r) => (r >= 8 ? [5, 6, 7] : [r + 3, r + 1, r + 2]))
  },

  3: () => {
    const wrong = near({ 0: [1, 2, 3], 1: [2, 3, 4], 20: [18, 19, 17] })
    if (!either()) {
      const a = from(10, 19)
      return withOptions(plus(a, from(1, 20 - a)), wrong)
    }
    const a = noTen(from(1, 19))
    const b = Math.floor(a / 10) * 10 + from(1, a % 10) - 1
    return withOptions(minus(a, b || 1), wrong)
  },

  4: () => {
    const a = from(1, 9)
    const b = until(
      (second) => a + second >= 10,
      30,
      () => from(1, 9),
      1,
    )
    return withOptions(plus(a, b), (r) => [from(0, r - 1), r + 1, r + 2])
  },

  5: () => {
    const a = from(10, 19)
    const b = until(
      (second) => a - second >= 1 && a - second <= 9,
      30,
      () => from(1, 19),
      1,
    )
    return withOptions(minus(a, b), near({}))
  },

  7: () => {
    if (either()) {
      const a = from(1, 99)
      return withOptions(minus(a, from(0, a)), below100)
    }
    const a = from(1, 98)
    return withOptions(plus(a, from(1, 99 - a)), below100)
  },
}

/** Two numbers below each other: level 8 adds, and its ones mostly carry; level 9 subtracts, and they mostly borrow. */
export function columns(level: 8 | 9): Equation {
  if (level === 8) {
    const [tens, ones] = [from(1, 8), from(0, 9)]
    const below = from(9 - ones, 9)
    return plus(tens * 10 + ones, from(0, 8 - tens) * 10 + below)
  }
  const [tens, ones] = [from(1, 9), from(0, 8)]
  const below = from(ones, 9)
  return minus(tens * 10 + ones, from(0, tens - 1) * 10 + below)
}

export const columnChoice = (level: 8 | 9): Choice => withOptions(columns(level), below100)
