import { getRandomNoRepetition } from '../../../core/tools/random'
import { type Equation, either, from, minus, noTen, plus, until } from './draw'

export type Pair = [Equation, Equation]

const twice = (draw: () => Equation) => (): Pair => [draw(), draw()]

/** The two equations whose results the child types, by level. */
export const fillIn: Record<2 | 3 | 4 | 5 | 7, () => Pair> = {
  /** Results from 1 to 9. */
  2: twice(() => {
    if (either()) {
      const a = from(1, 8)
      return plus(a, from(1, 9 - a))
    }
    const least = from(3, 9)
    return minus(from(least, 9), from(1, least - 1))
  }),

  /** Up to 20, and the ones neither carry nor borrow. */
  3: twice(() => {
    if (either()) {
      const a = noTen(from(1, 19))
      return plus(a, from(1, (a > 10 ? 19 : 9) - a))
    }
    const a = noTen(from(2, 19))
    return minus(a, from(1, a > 10 ? a % 10 : a - 1))
  }),

  /** Sums that carry; the second begins with a number of its own. */
  4: () => {
    const a = from(1, 9)
    const first = plus(a, from(10 - a, 9))
    const c = getRandomNoRepetition(9, 1, [first.a, first.b])
    return [first, plus(c, from(10 - c, 9))]
  },

  /** Differences that borrow. */
  5: twice(() => {
    const a = from(10, 19)
    const ones = a % 10
    return minus(
      a,
      until(
        (b) => b > ones,
        20,
        () => from(ones, 10),
        1,
      ),
    )
  }),

  /** Numbers below 100. */
  7: twice(() => {
    const isPlus = either()
    const a = from(1, 99)
    return isPlus ? plus(a, from(0, 99 - a)) : minus(a, from(1, a))
  }),
}
