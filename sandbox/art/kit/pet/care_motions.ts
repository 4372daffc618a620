/*
 * Makes the clips for eating and bathing by laying small sets of tracks over one another. The sets
 * hold what several clips share: the pose behind the table, the hand at the mouth, one visible
 * face and the rhythm of chewing. Where two sets name the same track, the later one replaces the
 * whole track. Parts are addressed by name, so the skeleton that plays these clips has to have
 * parts such as `handL`, `footL`, `content` and `wish`.
 */
import { type Clip, clip, type Moves } from '../motion/skeleton.ts'

/**
 * The name is a plain string, so the compiler does not notice one that belongs to no face.
 */
const face = (name: string): Moves => ({ 'face.alpha': [0, 0], [`${name}.alpha`]: [1, 1] })

/** What the companion does at the table and in the tub; lengths are those of a square of 200, times `s`. */
export function careMotions(s: number): Record<string, Clip> {
  // For lengths only: with `s` at 0.5, by(10, 4, 10) gives 5, 2, 5, while angles and scales are
  // written without it.
  const by = (...lengths: number[]) => lengths.map((length) => length * s)
  /** Behind a table, on which its hands lie. */
  const seated: Moves = {
    'footL.alpha': [0, 0],
    'footR.alpha': [0, 0],
    'ground.alpha': [0, 0],
    'armL.alpha': [0, 0],
    'armR.alpha': [0, 0],
    'handL.alpha': [1, 1],
    'handR.alpha': [1, 1],
    'handL.y': by(34, 34),
    'handR.y': by(34, 34),
    'handL.rotation': [24, 24],
    'handR.rotation': [-24, -24],
  }
  /** A hand at the mouth. */
  const spoon: Moves = { ...seated, 'handR.y': by(10, 4, 10), 'handR.rotation': [16, 34, 16] }
  // Two values for each bite and one to finish, so the row starts and ends at rest: munch(2) gives
  // 1, 0.965, 1, 0.965, 1.
  const munch = (count: number): Moves => {
    const bites = Array.from({ length: count * 2 + 1 }, (_, i) => (i % 2 ? 0.965 : 1))
    // As the body gets lower it gets wider by as much, 0.965 against 1.035, which looks soft and
    // not shrunken.
    return { 'all.scaleY': bites, 'all.scaleX': bites.map((bite) => 2 - bite) }
  }
  // Each track returns to its first value, so clips may repeat. Those at the table start from
  // `seated` or `spoon`; those in the tub leave the arms in view, except that `scrub` swaps the
  // left one for the free hand.
  return {
    // At the table
    sit: clip(2600, { ...seated, 'all.scaleY': [1, 1.02, 1], 'leaf.rotation': [0, 5, 0, -5, 0] }),
    beg: clip(1600, { ...seated, ...face('hungry'), 'all.rotation': [0, -3, 3, 0], 'all.y': by(0, -5, 0, -5, 0) }),
    hungrySit: clip(2600, { ...seated, ...face('hungry'), 'wish.alpha': [1, 1], 'wish.scaleY': [0.96, 1.04, 0.96] }),
    bite: clip(700, { ...spoon, ...face('hungry'), 'all.rotation': [0, 5, 0] }),
    biteTwice: clip(1000, { ...spoon, ...face('hungry'), 'all.rotation': [0, 5, 0, 5, 0] }),
    chew: clip(1000, { ...seated, ...face('content'), ...munch(3) }),
    chewLong: clip(1400, { ...seated, ...face('content'), ...munch(4), 'all.rotation': [0, 3, -3, 0] }),
    swallow: clip(700, { ...seated, ...face('laughing'), 'all.scaleY': [1, 1.06, 0.97, 1] }),
    relish: clip(900, {
      ...seated,
      ...face('laughing'),
      'all.rotation': [0, 5, -5, 0],
      'leaf.rotation': [0, 16, -16, 0],
    }),
    drink: clip(1500, { ...spoon, ...face('content'), 'all.rotation': [0, -7, -7, -7, 0], ...munch(2) }),
    thank: clip(1300, {
      ...seated,
      ...face('laughing'),
      'all.y': by(0, -16, 0, -16, 0),
      'handL.rotation': [24, 70, 24],
    }),

    // In the tub
    bathe: clip(2600, { 'all.scaleY': [1, 1.02, 1], 'all.rotation': [0, 2, 0, -2, 0], 'armL.rotation': [0, 10, 0] }),
    enjoy: clip(1800, { ...face('content'), 'all.rotation': [0, -5, 5, 0], 'leaf.rotation': [0, 10, -10, 0] }),
    scrub: clip(2200, {
      ...face('laughing'),
      'armL.alpha': [0, 0],
      'handL.alpha': [1, 1],
      'handL.rotation': [0, -30, 10, -30, 10, -30, 0],
      'all.rotation': [0, 6, -6, 6, -6, 0],
    }),
    splash: clip(2200, {
      ...face('laughing'),
      'armL.rotation': [0, 90, 40, 90, 40, 90, 0],
      'armR.rotation': [0, 40, -10, 40, -10, 40, 0],
      'all.y': by(0, -10, 0, -10, 0, -10, 0),
    }),
  }
}
