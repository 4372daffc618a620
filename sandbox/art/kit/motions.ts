/*
 * Makes a table of clips for a figure of a given scale, and maps other clip names onto that table.
 * `named` needs only the table's keys and the patterns in `meanings`; its result holds names, not
 * clips.
 */
import { type Clip, clip, type Moves } from './skeleton.ts'

/** What every figure can do. `s` is its scale: lengths are in the pixels of a figure of 321. */
export function motions(s: number): Record<string, Clip> {
  // Y grows downwards, so a height becomes a negative offset: 46 at s 0.5 gives -23.
  const up = (...heights: number[]) => heights.map((height) => -height * s)
  // These keys carry their own times: the lids shut at 1500 and open at 1640, so a clip that uses
  // them has to last longer than that.
  const blink: Moves = {
    'lids.alpha': [
      [0, 0, 'jump'],
      [1500, 1, 'jump'],
      [1640, 0, 'jump'],
    ],
  }
  // Apart from `in` and `out`, clips end on the values they start with, so they can repeat without
  // a jerk. The exception is `zzz.y` in `sleep`, which rises by 40 * s; its return is hidden
  // because `zzz.alpha` is 0 at both ends.
  return {
    idle: clip(2400, {
      'torso.scaleY': [1, 1.03, 1],
      'head.rotation': [0, 3, 0, -3, 0],
      'armL.rotation': [0, 6, 0],
      'armR.rotation': [0, -6, 0],
      ...blink,
    }),
    wave: clip(1600, {
      'armR.rotation': [0, -135, -110, -145, -110, -145, 0],
      'all.rotation': [0, -4, -4, 0],
      'head.rotation': [0, 6, 6, 0],
    }),
    walk: clip(800, {
      'all.y': up(0, 8, 0, 8, 0),
      'footL.x': [0, -14 * s, 0, 14 * s, 0],
      'footR.x': [0, 14 * s, 0, -14 * s, 0],
      'footL.y': up(0, 0, 0, 16, 0),
      'footR.y': up(0, 16, 0, 0, 0),
      'armL.rotation': [0, 30, 0, -6, 0],
      'armR.rotation': [0, 6, 0, -30, 0],
      'all.rotation': [0, 3, 0, -3, 0],
    }),
    cheer: clip(1200, {
      'all.y': up(0, 46, 0, 46, 0),
      'armL.rotation': [0, 130, 115, 130, 0],
      'armR.rotation': [0, -130, -115, -130, 0],
      'torso.scaleY': [1, 1.05, 0.94, 1.05, 1],
      'stars.alpha': [0, 1, 1, 1, 0],
    }),
    bounce: clip(700, { 'all.y': up(0, 34, 0), 'torso.scaleY': [0.93, 1.06, 0.93] }),
    talk: clip(900, {
      'head.rotation': [0, 5, -3, 4, 0],
      'armR.rotation': [0, -45, -30, -45, 0],
      'torso.scaleY': [1, 1.03, 1, 1.03, 1],
    }),
    sad: clip(2400, {
      'head.rotation': [10, 14, 10],
      'head.y': [6 * s, 9 * s, 6 * s],
      'torso.scaleY': [0.95, 0.93, 0.95],
      'lids.alpha': [1, 1],
      'tear.alpha': [0, 1, 0],
    }),
    sleep: clip(3000, {
      'head.rotation': [14, 18, 14],
      'torso.scaleY': [0.95, 1, 0.95],
      'lids.alpha': [1, 1],
      'zzz.alpha': [0, 1, 0],
      'zzz.y': up(-20, 0, 20),
    }),
    in: clip(600, { 'all.scaleX': [0, 1.1, 0.96, 1], 'all.scaleY': [0, 1.15, 0.95, 1] }),
    out: clip(400, { 'all.scaleX': [1, 1.1, 0], 'all.scaleY': [1, 1.1, 0] }),
  }
}

/** Clips by the names that pages ask for, each played by the ready motion that fits its name best. */
export function named(names: string[]): Record<string, string> {
  // The scale doesn't matter here, as only the names are looked at.
  const ready = motions(1)
  return Object.fromEntries(
    names
      .filter((name) => !(name in ready))
      .map((name) => [name, meanings.find(([, words]) => words.test(name))?.[0] ?? 'idle']),
  )
}

/**
 * The first match wins, so order counts: `happy_walk` becomes `cheer`, not `walk`. The patterns
 * for `in` and `out` want a whole word between underscores, so `door_in` fits but `spin` falls
 * back to `idle`. Leave out the `g` flag: `test` would then remember its position between names.
 */
const meanings: [string, RegExp][] = [
  ['cheer', /happy|gaoxing|right|win|cheer|smile|jiangli|jiayou|come_on|_r$/i],
  ['sad', /sad|wrong|lose|cry|hungry|tired|ku$|_w$/i],
  ['sleep', /sleep|xiuxi|shui/i],
  ['walk', /walk|run|zou|pao|fly/i],
  ['wave', /wave|hello|hi$|click|naotou|welcome/i],
  ['talk', /talk|speak|shuo|chi|eat|drink/i],
  ['in', /(^|_)(in|ru|enter|chuxian)(_|\d|$)/i],
  ['out', /(^|_)(out|cu|exit|leave|xiaoshi)(_|\d|$)/i],
]
