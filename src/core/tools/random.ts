import { getLogger } from '../../terrok/log/logger'

/** So many draws mean that there is nothing left to draw. */
const MOST_DRAWS = 1000

/** A whole number from `low` to `high`, both included. Mind the order. */
export function getRandom(high: number, low: number): number {
  return low + Math.floor(Math.random() * (high - low + 1))
}

/** A whole number from `low` to `high`, but none of `taken` as long as another one is left. */
export function getRandomNoRepetition(high: number, low: number, taken: readonly number[] = []): number {
  let number = getRandom(high, low)
  let draws = 1
  for (; taken.includes(number) && draws < MOST_DRAWS; draws++) number = getRandom(high, low)
  if (taken.length) getLogger().debug(`计算${draws}次`)
  return number
}
