import { getRandom } from '../../../core/tools/random'

/** A whole number from `low` to `high`, both included. An empty range yields `low`: 9 + 1 and 19 + 1 come from that. */
export const from = (low: number, high: number) => getRandom(high, low)

export const either = () => from(0, 1) === 1

/** Draws until the number suits, at most so many times; then it takes the last resort. */
export function until(suits: (value: number) => boolean, most: number, draw: () => number, lastResort: number): number {
  for (let i = 0; i < most; i++) {
    const value = draw()
    if (suits(value)) return value
  }
  return lastResort
}

/** The same things in any order, each equally likely. */
export function shuffled<T>(items: readonly T[]): T[] {
  const left = [...items]
  return items.map(() => left.splice(from(0, left.length - 1), 1)[0])
}

/** A sum or a difference. */
export interface Equation {
  a: number
  b: number
  isMinus: boolean
  result: number
}

export const plus = (a: number, b: number): Equation => ({ a, b, isMinus: false, result: a + b })
export const minus = (a: number, b: number): Equation => ({ a, b, isMinus: true, result: a - b })

/** Ten is a poor number to add without carrying: twelve stands in for it. */
export const noTen = (number: number) => (number === 10 ? 12 : number)
