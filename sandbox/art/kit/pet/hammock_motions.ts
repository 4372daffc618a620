/*
 * Makes the clips for a pet that sits, falls asleep and wakes in its hammock. They fit together by
 * the turn of `all`: `nod` leads from upright to lying, `settle`, `doze` and `dream` start and end
 * lying, and `stretch` leads back upright. Played in another order, the body would jump at the
 * seam.
 */
import { type Clip, clip, keys, type Moves } from '../motion/skeleton.ts'

/** The pet in its hammock, as `livingPet` with the parts `ropes` and `cloth`; lengths times `s`. */
export function hammockMotions(s: number): Record<string, Clip> {
  const by = (...lengths: number[]) => lengths.map((length) => length * s)
  const usual: Moves = { 'footL.alpha': [0, 0], 'footR.alpha': [0, 0], 'ground.alpha': [0, 0] }
  // Turns `place`, so all that hangs from it swings as one, and comes back to 0 for the next
  // round.
  const sways = (wide: number): Moves => ({ 'place.rotation': [0, wide, 0, -wide, 0] })
  const asleep: Moves = { ...usual, 'face.alpha': [0, 0], 'asleep.alpha': [1, 1] }
  /** Lies on its side. */
  const LIES = -24
  // Where a face changes within a clip, both alphas jump at the same moment, 1100 in `nod` and 600
  // in `stretch`. In `doze` the `zzz` is invisible at both ends, which hides its return from -20
  // to 10.
  return {
    empty: clip(3600, { ...usual, ...sways(1.4), 'all.alpha': [0, 0] }),
    sit: clip(3200, {
      ...usual,
      ...sways(1.2),
      'armL.rotation': [0, 14, 0],
      'armR.rotation': [0, -14, 0],
      'eyes.x': by(0, 0, 6, 6, 0, -6, -6, 0),
      'eyes.scaleY': keys([0, 1], [1500, 1], [1570, 0.1], [1670, 1]),
    }),
    nod: clip(2000, {
      ...usual,
      'face.alpha': [0, 0],
      'tired.alpha': keys([0, 1, 'jump'], [1100, 0]),
      'asleep.alpha': keys([0, 0, 'jump'], [1100, 1]),
      'all.rotation': [0, 6, -6, LIES * 0.6, LIES],
    }),
    settle: clip(1500, {
      ...asleep,
      'all.rotation': [LIES, LIES + 7, LIES - 4, LIES],
      'all.scaleY': [1, 0.96, 1.02, 1],
    }),
    doze: clip(3600, {
      ...asleep,
      ...sways(0.8),
      'all.rotation': [LIES, LIES],
      'all.scaleY': [0.98, 1.02, 0.98],
      'zzz.alpha': [0, 1, 1, 0],
      'zzz.y': by(10, 0, -10, -20),
    }),
    dream: clip(4200, {
      ...asleep,
      ...sways(0.8),
      'all.rotation': [LIES, LIES + 3, LIES],
      'all.scaleY': [0.98, 1.02, 0.98],
      'leaf.rotation': [0, 14, 0, 14, 0],
      'zzz.alpha': [0, 0.8, 0.8, 0],
    }),
    stretch: clip(2000, {
      ...usual,
      'face.alpha': [0, 0],
      'asleep.alpha': keys([0, 1, 'jump'], [600, 0]),
      'laughing.alpha': keys([0, 0, 'jump'], [600, 1]),
      'all.rotation': [LIES, -6, 4, -3, 0],
      'all.scaleY': [0.96, 1.1, 1.1, 0.98, 1],
      'armL.rotation': [0, 110, 120, 60, 0],
      'armR.y': by(0, -26, -30, -10, 0),
    }),
  }
}
