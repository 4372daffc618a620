/*
 * Builds one skeleton that holds the seedling at four ages at once, each under a hidden parent
 * `g0` to `g3` with a body, a shoot and its faces. A clip made by `as` reveals one age and one
 * face, so changing level means playing another clip on the same skeleton. `growing` scales the
 * parts it is given as `signs`, such as those from `sign`, `thought` and `starsAround`, but passes
 * clips on untouched; moves over a distance must therefore be scaled beforehand, as `bursting`
 * does with `s`.
 */
import { at, type Drawing } from '../drawing.ts'
import { drawn, onGround } from '../land/land.ts'
import { shown } from '../motion/moving.ts'
import { type Clip, clip, keys, type Moves, type Part, type Skeleton, skeleton } from '../motion/skeleton.ts'
import { pictogram } from '../pictograms.ts'
import { star } from '../star.ts'
import { arm, leaf, type Mood, moods } from './pet.ts'

// The companion before it wakes: a chestnut in the earth that becomes greener and larger with each of four levels.

const husk = '#A5694F'
/**
 * A pair of leaves from one point, with tips 1.1 times `size` to either side: at 101 with size 18
 * they reach from 81.2 to 120.8.
 */
const two = (x: number, y: number, size: number) => {
  // `side` is -1 or 1 and mirrors the leaf by its sign, which also picks the colour.
  const half = (side: number) =>
    `<path d="M${x} ${y} C${x + side * size * 0.3} ${y - size * 0.9} ${x + side * size} ${y - size * 0.9} ${x + side * size * 1.1} ${y - size * 0.5} C${x + side * size * 0.8} ${y + size * 0.1} ${x + side * size * 0.3} ${y + size * 0.1} ${x} ${y}Z" fill="${side > 0 ? '#8EDB57' : '#6CCB63'}"/>`
  return half(-1) + half(1)
}
/**
 * Leaves its tag open, without a fill, so the caller must add the fill and the closing `/>`.
 * `wide` is half the width. The bottom stays at 198 whatever the size, so the ages stand on the
 * same level.
 */
const seed = (top: number, wide: number) =>
  `<path d="M100 ${top} C${100 + wide * 0.8} ${top + 8} ${100 + wide} ${top + 46} ${100 + wide} 160 C${100 + wide} 190 ${100 + wide * 0.5} 198 100 198 C${100 - wide * 0.5} 198 ${100 - wide} 190 ${100 - wide} 160 C${100 - wide} ${top + 46} ${100 - wide * 0.8} ${top + 8} 100 ${top}Z"`
/**
 * The lighter shape is four narrower on each side and shifted by -2, -4. With `wide` at 64 it runs
 * from 38 to 158 inside 36 to 164, which leaves a dark rim of 2 on the left, 6 on the right and 4
 * at the bottom.
 */
const green = (top: number, wide: number) =>
  `${seed(top, wide)} fill="#1FAE6B"/>${seed(top, wide - 4)} fill="#3DD283" transform="translate(-2 -4)"/>`
const shine = (x: number, y: number) =>
  `<path d="M${x} ${y} q10 -16 24 -22" stroke="#fff" stroke-width="8" stroke-linecap="round" fill="none" opacity=".5"/>`
const patch = (y: number, rx: number) => `<ellipse cx="100" cy="${y}" rx="${rx}" ry="${rx * 0.7}" fill="#FFF4D6"/>`
const cheeks = (y: number, dx: number) =>
  [-dx, dx].map((x) => `<ellipse cx="${100 + x}" cy="${y}" rx="8" ry="5" fill="#FFA7A0"/>`).join('')
/** What is left of its shell. */
const shell = (y: number, wide: number) =>
  `<path d="M${100 - wide} ${y} L${100 - wide * 0.7} ${y + 14} L${100 - wide * 0.4} ${y - 2} L100 ${y + 14} L${100 + wide * 0.4} ${y - 2} L${100 + wide * 0.7} ${y + 14} L${100 + wide} ${y} Q${100 + wide * 0.9} 200 100 200 Q${100 - wide * 0.9} 200 ${100 - wide} ${y}Z" fill="${husk}"/>`

interface Age {
  body: string
  /** What grows on its head, from the point where it begins. */
  shoot: string
  /**
   * Where the shoot is fastened and about which it turns; it should be where the drawing of
   * `shoot` begins, or a turn would pull the stem off the head.
   */
  top: [x: number, y: number]
  /** The middle of its face, and how large that is. */
  face: [y: number, scale: number]
}

const stem = (from: number, to: number) =>
  `<path d="M100 ${from} Q97 ${(from + to) / 2} 101 ${to}" stroke="#5FB83F" stroke-width="8" stroke-linecap="round" fill="none"/>`

/**
 * The index is the level: `growing` builds its part names from it and `as` expects the same
 * number, 0 to 3. A face scaled by 0.56 about 156 takes up 132.5 to 179.5 in height, so body,
 * patch and face have to be changed together.
 */
const ages: Age[] = [
  {
    body: `${seed(112, 44)} fill="${husk}"/>${shine(72, 140)}${patch(160, 32)}${cheeks(168, 24)}`,
    shoot: stem(114, 92) + two(101, 92, 18),
    top: [100, 114],
    face: [156, 0.56],
  },
  {
    body: `${seed(92, 54)} fill="${husk}"/>${shine(66, 126)}${patch(150, 40)}${cheeks(160, 30)}`,
    shoot: stem(94, 62) + two(101, 62, 27),
    top: [100, 94],
    face: [146, 0.7],
  },
  {
    body: `${arm(40, 140, 32, 17)}${arm(160, 140, -32, 17)}${green(64, 64)}${shine(62, 102)}${patch(138, 50)}${cheeks(148, 38)}${shell(170, 60)}`,
    shoot: stem(66, 36) + two(101, 42, 24) + two(101, 26, 17),
    top: [100, 66],
    face: [133, 0.84],
  },
  {
    body: `${arm(26, 128, 32, 20)}${arm(174, 128, -32, 20)}${green(34, 77)}${shine(54, 78)}${patch(130, 60)}${cheeks(141, 44)}${shell(178, 68)}`,
    shoot: leaf,
    top: [101, 34],
    face: [125, 1],
  },
]

const soil = drawn(
  260,
  70,
  '<ellipse cx="130" cy="40" rx="126" ry="28" fill="#8A5A3C"/><ellipse cx="130" cy="33" rx="118" ry="23" fill="#B97F4E"/><path d="M60 26 q14 -8 28 0 M150 38 q16 -9 30 0 M110 22 q8 -5 16 0" stroke="#8A5A3C" stroke-width="5" stroke-linecap="round" fill="none"/>',
)

/** A bag of what makes it grow. */
export const sack: Drawing = drawn(
  100,
  100,
  `${onGround(50, 92, 70, 10)}<path d="M30 26 Q8 60 18 88 Q50 98 82 88 Q92 60 70 26Z" fill="#E0AE78"/><path d="M62 26 Q84 60 76 90 Q90 86 84 60 Q80 42 70 26Z" fill="#C98A56"/><path d="M24 10 Q50 20 76 10 L68 28 Q50 34 32 28Z" fill="#F0C48F"/><path d="M30 27 Q50 35 70 27" stroke="#EF713A" stroke-width="6" stroke-linecap="round" fill="none"/><path d="M50 80 V56 M50 64 C40 60 34 50 36 46 C46 46 50 54 50 64 C50 54 56 44 66 46 C66 54 58 62 50 64Z" stroke="#3D9A4B" stroke-width="4" stroke-linejoin="round" fill="#6CCB63"/>`,
)

/**
 * Each of these becomes a part for each age, 28 in all, and `as` accepts no other face.
 */
const FACES = ['smiling', 'happy', 'laughing', 'content', 'sad', 'pouting', 'asleep'] as const
type Face = (typeof FACES)[number]

interface Growing {
  size?: number
  density?: number
  /** More parts, after the seedling, in lengths of the square. */
  signs?: Record<string, Part>
}

/** The seedling at every age, with the clips that `make` says; its foot is the skeleton's own point. */
export function growing(make: Record<string, Clip>, { size = 900, density = 0.5, signs = {} }: Growing = {}): Skeleton {
  const s = size / 200
  // Cuts a box out of the square and places it relative to the joint, which becomes the part's own
  // point. At the usual size `s` is 4.5, and the body's box gives x -405, y -792, width 810 and
  // height 819. The drawing scales by the width that it is asked for, so it doesn't depend on `s`
  // or `density`.
  const look = (svg: string, [x, y, w, h]: [number, number, number, number], [jx, jy]: [number, number]) => ({
    x: (x - jx) * s,
    y: (y - jy) * s,
    width: w * s,
    height: h * s,
    density,
    draw: ((wide) => `<g transform="scale(${wide / w}) translate(${-x} ${-y})">${svg}</g>`) as Drawing,
  })
  // All ages share the pictures of their faces.
  const faces = Object.fromEntries(FACES.map((mood) => [mood, look(moods[mood as Mood], [58, 86, 84, 84], [100, 128])]))
  const parts: Record<string, Part> = {}
  for (const [level, { body, shoot, top, face }] of ages.entries()) {
    parts[`g${level}`] = { alpha: 0 }
    const [tx, ty] = top
    // The box ends four lengths below the joint, which leaves room for the round end of a stem 8
    // wide. The shoot is added before the body, as later parts lie above earlier ones.
    parts[`shoot${level}`] = {
      parent: `g${level}`,
      x: (tx - 100) * s,
      y: (ty - 196) * s,
      look: look(shoot, [40, -8, 130, ty + 12], top),
    }
    parts[`body${level}`] = { parent: `g${level}`, look: look(body, [10, 20, 180, 182], [100, 196]) }
    // The pictures have their point at the middle of the face, 100, 128, so the scale shrinks them
    // around it and `y` alone sets the height.
    for (const mood of FACES)
      parts[`${mood}${level}`] = {
        parent: `g${level}`,
        y: (face[0] - 196) * s,
        scaleX: face[1],
        scaleY: face[1],
        alpha: 0,
        look: faces[mood],
      }
  }
  const placed = Object.entries(signs).map(([name, part]) => [name, scaled(part, s, density)])
  // The soil comes after the ages and so covers their feet; the signs come last and lie above
  // both.
  return skeleton({
    parts: {
      ...parts,
      soil: { look: { x: -130 * s, y: -26 * s, width: 260 * s, height: 70 * s, draw: soil, density } },
      ...Object.fromEntries(placed),
    },
    clips: make,
  })
}

/**
 * Brings a part from lengths of the square to the skeleton's size. The part must have a look, as
 * its box is read without a check. The density given to `growing` replaces the part's own, while
 * its alpha, parent and scales stay as they are.
 */
function scaled({ look, x = 0, y = 0, ...more }: Part, s: number, density: number): Part {
  const one = look as NonNullable<typeof look> & { x: number; y: number; width: number; height: number; draw: Drawing }
  const sized = { x: one.x * s, y: one.y * s, width: one.width * s, height: one.height * s, draw: one.draw, density }
  return { ...more, x: x * s, y: y * s, look: sized }
}

/** A pictogram beside it, hidden until a clip shows it. */
export const sign = (name: string | Drawing, x: number, y: number, size: number): Part => ({
  ...shown(x, y, size, size, typeof name === 'string' ? pictogram(name) : name),
  alpha: 0,
})

/** A thing that it thinks of, hidden until a clip shows it. */
export const thought = (thing: string | Drawing, x: number, y: number): Part =>
  sign(
    (w, h) =>
      `<ellipse cx="${w / 2}" cy="${h * 0.46}" rx="${w * 0.48}" ry="${h * 0.42}" fill="#fff"/><circle cx="${w * (x < 0 ? 0.78 : 0.22)}" cy="${h * 0.92}" r="${w * 0.07}" fill="#fff"/>${at(w * 0.22, h * 0.14, w * 0.56, h * 0.6, typeof thing === 'string' ? pictogram(thing) : thing)(0, 0)}`,
    x,
    y,
    64,
  )

/**
 * Eight stars on one spot, hidden. Their names and number must match those that `bursting` moves.
 */
export const starsAround: Record<string, Part> = Object.fromEntries(
  Array.from({ length: 8 }, (_, i) => [`star${i}`, sign(() => star(22, 21, 15), 0, -80, 44)]),
)
/**
 * Sends the stars outwards from the time `from` until the clip's end at `length`. They fade in
 * over 100 and out over the last 200, so `length` must be more than `from + 300`: with 500 and
 * 1500 they are fully visible from 600 to 1300. `s` has to be the skeleton's size divided by 200.
 */
export const bursting = (from: number, length: number, s: number): Moves =>
  Object.fromEntries(
    Array.from({ length: 8 }, (_, i) => {
      // An eighth of a turn between neighbours. Star 0 flies right and star 2 down, by 495 and 405
      // when `s` is 4.5, so the ring is wider than it is high.
      const a = (i / 8) * Math.PI * 2
      return [
        [`star${i}.alpha`, keys([0, 0], [from, 0], [from + 100, 1], [length - 200, 1], [length, 0])],
        [`star${i}.x`, keys([0, 0], [from, 0, 'smooth'], [length, Math.cos(a) * 110 * s])],
        [`star${i}.y`, keys([0, 0], [from, 0, 'smooth'], [length, Math.sin(a) * 90 * s])],
      ]
    }).flat(),
  )

/** One age with one face, and what else moves. */
export const as = (level: number, face: Face, length: number, moves: Moves = {}): Clip => {
  // Lets callers write `g.` and `shoot.` without a level: at level 2 `shoot.rotation` becomes
  // `shoot2.rotation`. The pattern has one group, so `$12.` is read as that group followed by a 2.
  // Other names, such as `star0.x`, pass unchanged, and a face must be named with its level.
  const own = Object.entries(moves).map(([name, values]) => [name.replace(/^(g|shoot)\./, `$1${level}.`), values])
  // The caller's moves come last, so a `g.alpha` among them replaces the constant 1 and can fade
  // the seedling.
  return clip(length, { [`g${level}.alpha`]: [1, 1], [`${face}${level}.alpha`]: [1, 1], ...Object.fromEntries(own) })
}
