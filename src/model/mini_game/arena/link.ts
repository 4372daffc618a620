import { type Equation, either, from, minus, noTen, plus, shuffled, until } from './draw'

/** How many things each of three pictures shows. */
export function counts(): number[] {
  const second = from(1, 10)
  return [
    from(1, 9),
    second,
    until(
      (count) => count !== second,
      20,
      () => from(1, 10),
      1,
    ),
  ]
}

/** What a level draws for one equation: its first number, and the range of the second. */
interface Rule {
  a: number
  isMinus: boolean
  b: () => number
}

/** Three equations; the later ones draw their second number again while their result is there already. */
function apart(rule: (place: number) => Rule, most: number, lastResort: (a: number) => number): Equation[] {
  const made: Equation[] = []
  for (let place = 0; place < 3; place++) {
    const { a, isMinus, b } = rule(place)
    const equation = (second: number) => (isMinus ? minus(a, second) : plus(a, second))
    const isNew = (second: number) => made.every(({ result }) => result !== equation(second).result)
    made.push(equation(until(isNew, most, b, lastResort(a))))
  }
  return made
}

/** The three equations that the child joins with their results, by level. */
export const linked: Record<2 | 3 | 4 | 5 | 7, () => Equation[]> = {
  2: () =>
    apart(
      () => {
        const isMinus = either()
        const a = isMinus ? from(2, 9) : from(1, 9)
        return { a, isMinus, b: () => from(1, isMinus ? a : 10 - a) }
      },
      30,
      () => 1,
    ),

  3: () =>
    apart(
      (place) => {
        if (either()) {
          const a = noTen(from(5, 19))
          return { a, isMinus: true, b: () => (a > 10 ? from(10, a - 1) : from(1, a - 1)) }
        }
        const a = from(10, place === 2 ? 18 : 19)
        return { a, isMinus: false, b: () => from(1, 19 - a) }
      },
      30,
      () => 1,
    ),

  /** Sums that carry, of numbers that differ, so that no two look alike. */
  4: () => {
    const a = from(1, 9)
    const first = plus(a, from(10 - a, 9))
    const c = from(1, 9)
    const isOther = (b: number) => c !== first.a && b !== first.b
    const second = plus(
      c,
      until(isOther, 30, () => from(10 - c, 9), 1),
    )
    const e = from(2, 9)
    const suits = (b: number) =>
      e + b >= 10 &&
      ![first.result, second.result].includes(e + b) &&
      ![first.b, second.b].includes(b) &&
      e !== second.a
    return [
      first,
      second,
      plus(
        e,
        until(suits, 20, () => from(10 - e, 9), 1),
      ),
    ]
  },

  5: () =>
    apart(
      () => {
        const a = from(10, 19)
        return { a, isMinus: true, b: () => from((a % 10) + 1, 9) }
      },
      20,
      (a) => a % 10,
    ),

  7: () =>
    Array.from({ length: 3 }, () => {
      const isPlus = either()
      const a = from(1, 99)
      return isPlus ? plus(a, from(1, 99 - a)) : minus(a, from(1, a))
    }),
}

/** Values in any order below their questions, with the names that each side accepts: equal values serve each other. */
export function placed(values: readonly number[]) {
  const shown = shuffled(values)
  const names = (list: readonly number[], value: number, first: number) =>
    list.flatMap((other, i) => (other === value ? `item${first + i}` : [])).join('|')
  return {
    shown,
    ofQuestions: values.map((value) => names(shown, value, values.length)),
    ofNumbers: shown.map((value) => names(values, value, 0)),
  }
}
