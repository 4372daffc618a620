/*
 * Builds the clips that the companion can play, as a table from a clip's name to its moves. The
 * moves are keyed `part.property`, and the parts are those that `livingPet` names, so renaming a
 * part there means renaming it here. Small pieces such as `shows`, `hands` and `propeller` are
 * spread into several clips; in an object a later key replaces an equal earlier one, so what a
 * clip writes after them wins. `livingPet` passes the same `s` by which it sizes its parts, and
 * takes from the table the clips it wants.
 */
import type { SkeletonKey } from '../../../../src/engine/skeleton/format.ts'
import { type Clip, clip, keys, type Moves } from '../motion/skeleton.ts'
import type { Mood } from './pet.ts'

/** Another face than the usual one. Those with open eyes are `smiling` and `happy`. */
const shows = (mood: Exclude<Mood, 'smiling'>): Moves => ({ 'face.alpha': [0, 0], [`${mood}.alpha`]: [1, 1] })
/** Both arms before the belly. */
const hands: Moves = {
  'armL.alpha': [0, 0],
  'armR.alpha': [0, 0],
  'handL.alpha': [1, 1],
  'handR.alpha': [1, 1],
}
/**
 * Shuts the open eyes to a tenth of their height and opens them again, starting at the time `at`:
 * `blink(1700)` is still open at 1700, shut at 1770 and open at 1870. The clip must therefore last
 * beyond `at + 170`. The part `eyes` hangs on `face`, so a blink can't be seen together with
 * `shows`, which hides that face; `idle`, `tilt` and `handUp` keep the usual one.
 */
const blink = (at: number): Moves => ({
  'eyes.scaleY': keys([0, 1], [at, 1], [at + 70, 0.1], [at + 170, 1]),
})
/**
 * Repeats a group of values in one flat list. `times(4, 24, -12)` gives eight values; `clap` adds
 * a last 24, which makes nine, as many as its `all.y` has, and ends the clip on the value it began
 * with.
 */
const times = (count: number, ...values: number[]) => Array.from({ length: count }, () => values).flat()

/** The hand of `greet`, which waves at the end. */
const greeting: SkeletonKey[] = [
  [0, 0],
  [7200, 0, 'smooth'],
  ...[-24, 14, -24, 14, -24].map((turn, i): SkeletonKey => [7500 + i * 250, turn, 'smooth']),
  [8800, 0],
  [9000, 0],
]

/** All that the companion can do; lengths are those of a square of 200, times `s`. */
export function petMotions(s: number): Record<string, Clip> {
  // Distances go through here, as the parts are placed and sized by the same `s`: with `s` at 0.5,
  // `by(0, -34, 0)` gives 0, -17, 0. Rotations, scales and alphas don't depend on the size and are
  // written as they are.
  const by = (...lengths: number[]) => lengths.map((length) => length * s)
  // Upwards is negative. This is already multiplied by `s`, so it must not go through `by` as
  // well; `comeOn` takes a share of it directly, `up * 0.3`, for a hand that is half lowered.
  const up = -24 * s
  // The raised arm of `wave`, `handUp` and `flower`. Its six values match the six of
  // `armR.rotation` in `wave` and `flower` one for one: the arm is down at the first and last,
  // where the turn is 0, and up for the four swings between.
  const lifted: Moves = { 'armR.y': [0, up, up, up, up, 0] }
  /** The leaf turns so quickly that it carries the rest. */
  const propeller: Moves = { 'leaf.scaleX': [...times(6, 1, -1), 1], 'ground.scaleX': [0.7, 0.62, 0.7] }
  // Feet that hang loose, for `hover`; `fly` trails them backwards with turns of its own. They end
  // on the turns they began with, so a repeated clip doesn't jerk, and they differ a little so
  // that the feet don't swing as one.
  const dangling: Moves = { 'footL.rotation': [12, 22, 12], 'footR.rotation': [6, 18, 6] }
  // The nine names in `USUAL` of `living_pet.ts` are looked up here and must stay. A part that
  // starts with alpha 0 needs an alpha move in a chosen clip, or `shownBy` drops it with its
  // picture. Several clips depend on times or counts that agree: in `greet` the happy face comes
  // at 7200, the arm is up from 7500 to 8500 while `greeting` turns it at 7500, 7750, 8000, 8250
  // and 8500, and the usual face is back at 8800. `flies` hides `all` and `ground` but still shows
  // smudges and flies, because those hang on `place`.
  return {
    idle: clip(2600, {
      'all.scaleY': [1, 1.025, 1],
      'armL.rotation': [0, 8, 0],
      'armR.rotation': [0, -8, 0],
      ...blink(1700),
    }),
    wave: clip(1600, {
      ...shows('happy'),
      ...lifted,
      'armR.rotation': [0, -24, 14, -24, 14, 0],
      'all.rotation': [0, -3, -3, 0],
    }),
    // Stands still for most of the time, as a still screen costs a cheap tablet nothing.
    greet: clip(9000, {
      'face.alpha': keys([0, 1, 'jump'], [7200, 0, 'jump'], [8800, 1, 'jump'], [9000, 1]),
      'happy.alpha': keys([0, 0, 'jump'], [7200, 1, 'jump'], [8800, 0, 'jump'], [9000, 0]),
      'armR.y': keys([0, 0], [7200, 0, 'smooth'], [7500, up], [8500, up, 'smooth'], [8800, 0], [9000, 0]),
      'armR.rotation': greeting,
      'all.rotation': keys([0, 0], [7200, 0, 'smooth'], [7500, -3], [8500, -3, 'smooth'], [8800, 0], [9000, 0]),
    }),
    cheer: clip(1200, {
      ...shows('laughing'),
      'all.y': by(0, -34, 0, -34, 0),
      'armL.rotation': [0, 110, 96, 110, 0],
      'armR.y': [0, up, up, up, 0],
      'armR.rotation': [0, -10, 10, -10, 0],
    }),
    talk: clip(900, { ...shows('happy'), 'all.rotation': [0, 2, -2, 0], 'all.scaleY': [1, 1.03, 1, 1.03, 1] }),
    eat: clip(900, { ...shows('hungry'), 'all.scaleY': [1, 0.96, 1.03, 1] }),
    sad: clip(2400, { ...shows('sad'), 'all.scaleY': [0.97, 0.95, 0.97], 'leaf.rotation': [8, 12, 8] }),
    sleep: clip(3000, { ...shows('asleep'), 'all.scaleY': [0.96, 1, 0.96] }),
    hop: clip(700, { 'all.y': by(0, -30, 0), 'all.scaleY': [0.95, 1.05, 0.95] }),

    // Glad
    jump: clip(1500, {
      ...shows('laughing'),
      'all.y': by(0, 0, -46, 0, 0, -46, 0, 0),
      'all.scaleY': [1, 0.88, 1.06, 0.92, 0.88, 1.06, 0.92, 1],
      'armL.rotation': [0, 20, 112, 30, 20, 112, 30, 0],
      'armR.y': [0, 0, up, 0, 0, up, 0, 0],
      'ground.scaleX': [1, 1, 0.7, 1, 1, 0.7, 1, 1],
    }),
    clap: clip(1600, {
      ...shows('happy'),
      ...hands,
      'handL.rotation': [...times(4, 24, -12), 24],
      'handR.rotation': [...times(4, -24, 12), -24],
      'all.y': by(0, -6, 0, -6, 0, -6, 0, -6, 0),
    }),
    smile: clip(1800, {
      ...shows('content'),
      'all.rotation': [0, -5, 5, -5, 0],
      'leaf.rotation': [0, 8, -8, 8, 0],
    }),
    comeOn: clip(1500, {
      ...shows('happy'),
      'armL.rotation': [0, 96, 60, 104, 60, 104, 0],
      'armR.y': [0, up, up * 0.3, up, up * 0.3, up, 0],
      'all.scaleY': [1, 0.95, 1.04, 0.95, 1.04, 1],
      'all.y': by(0, 0, -16, 0, -16, 0),
    }),
    glad: clip(1500, {
      ...shows('happy'),
      'all.y': by(0, -14, 0, -14, 0),
      'all.rotation': [0, -4, 0, 4, 0],
      'armL.rotation': [0, 30, 0, 30, 0],
      'armR.rotation': [0, -30, 0, -30, 0],
    }),

    // About itself
    lookAround: clip(2800, {
      'eyes.x': by(0, -7, -7, 0, 7, 7, 0),
      'all.rotation': [0, -3, -3, 0, 3, 3, 0],
      'leaf.rotation': [0, 6, 0, -6, 0],
    }),
    crouch: clip(1600, {
      ...shows('happy'),
      'all.scaleY': [1, 0.78, 0.78, 1.08, 1],
      'all.scaleX': [1, 1.1, 1.1, 0.96, 1],
      'all.y': by(0, 0, 0, -18, 0),
    }),
    legL: clip(1300, {
      'all.rotation': [0, 6, 6, 6, 0],
      'footL.x': by(0, -14, -4, -14, 0),
      'footL.y': by(0, -12, -4, -12, 0),
      'armL.rotation': [0, 36, 20, 36, 0],
    }),
    legR: clip(1300, {
      'all.rotation': [0, -6, -6, -6, 0],
      'footR.x': by(0, 14, 4, 14, 0),
      'footR.y': by(0, -12, -4, -12, 0),
      'armR.rotation': [0, -30, -12, -30, 0],
    }),
    tilt: clip(1600, { 'all.rotation': [0, -9, -9, 8, 8, 0], 'leaf.rotation': [0, 14, 8, -14, -8, 0], ...blink(700) }),
    handUp: clip(1500, { ...lifted, ...blink(900), 'all.rotation': [0, -4, -4, 0] }),
    watchBird: clip(2800, {
      'bird.alpha': [0, 1, 1, 1, 1, 0],
      'bird.x': by(40, 10, -60, -130, -170, -220),
      'bird.y': by(-30, 0, -26, -6, -30, -60),
      'eyes.x': by(4, 7, 2, -5, -7, -7),
      'eyes.y': by(-4, -3, -6, -4, -5, -6),
    }),
    think: clip(2800, {
      ...shows('thinking'),
      'armR.alpha': [0, 0],
      'handR.alpha': [1, 1],
      'handR.rotation': [-8, 0, -8],
      'question.alpha': [0, 1, 1, 1, 0],
      'question.rotation': [-10, 8, -8, 8, -10],
      'all.rotation': [0, 3, 3, 0],
    }),
    peer: clip(1600, {
      'armL.alpha': [0, 0],
      'handL.alpha': [1, 1],
      'handL.rotation': [-40, -48, -40],
      'handL.y': by(-30, -32, -30),
      'all.rotation': [0, 5, 5, -5, 0],
      'eyes.x': by(0, 6, 6, -6, 0),
    }),
    flower: clip(1600, {
      ...shows('happy'),
      ...lifted,
      'armR.rotation': [0, -16, 10, -16, 10, 0],
      'flower.alpha': [0, 1, 1, 1, 1, 0],
      'flower.rotation': [0, -12, 10, -12, 10, 0],
    }),

    // In the air; it looks to the left
    hover: clip(1600, {
      ...propeller,
      ...dangling,
      'all.y': by(-22, -36, -22),
      'armL.rotation': [30, 46, 30],
      'armR.rotation': [10, -10, 10],
    }),
    fly: clip(800, {
      ...shows('happy'),
      ...propeller,
      'all.y': by(-26, -36, -26),
      'all.rotation': [-13, -16, -13],
      'armL.rotation': [56, 64, 56],
      'armR.rotation': [66, 74, 66],
      'footL.rotation': [-24, -34, -24],
      'footR.rotation': [-24, -34, -24],
      'footL.x': by(8, 12, 8),
      'footR.x': by(8, 12, 8),
    }),

    // In need of something
    hungry: clip(2600, {
      ...shows('hungry'),
      ...hands,
      'wish.alpha': [0.9, 1, 0.9],
      'wish.scaleX': [0.96, 1.04, 0.96],
      'wish.scaleY': [0.96, 1.04, 0.96],
      'all.scaleY': [1, 0.97, 1],
      'handL.rotation': [0, 10, 0, 10, 0],
      'handR.rotation': [0, -10, 0, -10, 0],
    }),
    cry: clip(2200, {
      ...shows('crying'),
      'tears.alpha': [0, 1, 1, 0, 0, 1, 1, 0],
      'tears.y': by(-4, 0, 16, 28, -4, 0, 16, 28),
      'all.scaleY': [1, 0.96, 1, 0.96, 1],
      'all.rotation': [0, -1.5, 1.5, -1.5, 1.5, 0],
      'leaf.rotation': [16, 20, 16],
    }),
    mope: clip(1800, { ...shows('sad'), 'all.rotation': [0, 4, 4, 0], 'leaf.rotation': [0, 18, 18, 0] }),
    pout: clip(1800, { ...shows('pouting'), ...hands, 'all.rotation': [0, -5, 5, -5, 0] }),
    sigh: clip(2000, { ...shows('sad'), 'all.scaleY': [1, 1.05, 0.9, 0.9, 1], 'all.scaleX': [1, 0.98, 1.04, 1.04, 1] }),
    dizzy: clip(2200, {
      ...shows('dizzy'),
      'stars.alpha': [0, 1, 1, 1, 0],
      'stars.scaleX': [1, -1, 1, -1, 1],
      'all.rotation': [0, 7, -7, 7, -7, 0],
    }),
    yawn: clip(2600, {
      ...shows('tired'),
      'armR.alpha': [0, 0],
      'handR.alpha': [1, 1],
      'handR.rotation': [0, 14, 14, 0],
      'all.scaleY': [0.97, 1.05, 1.05, 0.97],
    }),
    nodOff: clip(2600, {
      ...shows('asleep'),
      'all.rotation': [0, 8, 10, -2, 0],
      'all.scaleY': [1, 0.93, 0.92, 1.02, 1],
    }),

    /** Only its flies and what they like, to be laid over it. */
    flies: clip(2400, {
      'all.alpha': [0, 0],
      'ground.alpha': [0, 0],
      'smudges.alpha': [1, 1],
      'fly0.alpha': [1, 1],
      'fly1.alpha': [1, 1],
      'fly2.alpha': [1, 1],
      'fly0.x': by(0, 40, 80, 30, 0),
      'fly0.y': by(0, -22, 6, 24, 0),
      'fly1.x': by(0, -46, -90, -30, 0),
      'fly1.y': by(0, 20, -8, -24, 0),
      'fly2.x': by(0, -26, 8, 20, 0),
      'fly2.y': by(0, -40, -70, -20, 0),
    }),
  }
}
