/** A finger goes three times as far as the band stretches at most. */
const PULL = 3

/** How far content follows a finger that pulls it beyond its end: gladly at first, then less and less. */
export function stretched(pull: number, most: number): number {
  if (most <= 0) return 0
  const left = 1 - Math.min(1, pull / (PULL * most))
  return most * (1 - left * left)
}

/** How far the finger must have pulled for that. */
export function pullFor(stretch: number, most: number): number {
  if (most <= 0) return 0
  return PULL * most * (1 - Math.sqrt(1 - Math.min(1, stretch / most)))
}
