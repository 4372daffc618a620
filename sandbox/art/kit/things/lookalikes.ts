import type { Drawing } from '../drawing.ts'
import { character } from '../figures/characters.ts'
import { REACH } from '../figures/family/joints.ts'
import { kinds, type Print, type Who } from '../figures/family/kinds.ts'
import { type Still, tailLeft } from '../figures/family/poses.ts'
import { hats } from '../figures/hats.ts'
import { type Colour, paints } from '../palette.ts'

// Games that ask for the one right picture among near-alikes: one figure, and each differs in one thing as large as a hat.

/** Everything that can tell one picture of the family from the next. */
export interface LookAlike {
  who?: Who
  hat?: keyof typeof hats | ''
  hatColour?: Colour
  shirt?: Colour
  pattern?: Print | ''
  pose?: keyof typeof poses
  /** A pictogram in the hand. */
  holds?: string
  mirrored?: boolean
}

/** One picture, in a box of 8 to 9. The right hand is free to hold a thing. */
export const alike = (look: LookAlike): Drawing => {
  const { who = 'bear', hat, hatColour = 'red', shirt = 'blue', pattern = '', pose = 'stand', holds, mirrored } = look
  const figure = character(who, {
    pose: poses[pose],
    wears: { cut: 'shirt', colour: shirt, pattern },
    ...(hat && { hat: hats[hat](hatColour) }),
    ...(holds && { holds }),
  })
  return (w, h) =>
    `<g transform="translate(${mirrored ? w * 1.05 : -w * 0.05} 0)${mirrored ? ' scale(-1 1)' : ''}">${figure(w, h)}</g>`
}

/** The picture that is looked for, and its near-alikes: each says only what is different. */
export const lookalikes = (right: LookAlike, ...changes: LookAlike[]): Drawing[] =>
  [right, ...changes.map((change) => ({ ...right, ...change }))].map(alike)

/**
 * Sets for games by their name and number, so that hundreds of pictures need no list: `member('cl', 3)` is the third of
 * the set "cl". The first seven changes touch one thing each; later ones touch two.
 */
export function member(set: string, number: number): LookAlike {
  const one = <T>(all: readonly T[], what: string, next = 0) => all[(chance(set + what) + next) % all.length]
  const who = one(Object.keys(kinds) as Who[], 'who')
  // A dye like the fur would hide what is worn.
  const seen = dyes.filter((dye) => distance(paints[dye].face, kinds[who].fur) > 120)
  const of = (next: number) => ({
    hat: one(['party', 'cap', 'crown', 'beanie', 'straw', 'bow'] as const, 'hat', next),
    holds: one(things, 'thing', next),
    pattern: one(['star', 'stripes', 'heart', 'dots'] as const, 'pattern', next),
    shirt: one(seen, 'shirt', next),
    pose: one(['stand', 'wave', 'show'] as const, 'pose', next),
  })
  const first = of(0)
  const second = of(1)
  const hatColour = one(
    seen.filter((dye) => dye !== first.shirt && dye !== second.shirt),
    'dye',
  )
  const changes: LookAlike[] = [
    {},
    { hat: second.hat },
    { holds: second.holds },
    { shirt: second.shirt },
    { pattern: second.pattern },
    { holds: '' },
    { hat: '' },
    { pose: second.pose },
  ]
  const [step, round] = [(number - 1) % 8, Math.floor((number - 1) / 8)]
  const more = round ? { hat: of(1 + round).hat, shirt: of(1 + round).shirt } : {}
  return { who, hatColour, ...first, ...more, ...changes[step] }
}

const dyes = ['blue', 'yellow', 'red', 'green', 'purple', 'pink', 'orange'] as const
const things = ['balloon', 'red-apple', 'soccer-ball', 'tulip', 'wrapped-gift', 'sunflower', 'books', 'carrot']

/** A number that always comes out alike for the same words. */
const chance = (words: string) =>
  [...words].reduce((sum, letter) => Math.imul(sum ^ letter.codePointAt(0)!, 16777619) >>> 0, 2166136261) >>> 8

const distance = (a: string, b: string) =>
  Math.hypot(...[1, 3, 5].map((i) => Number.parseInt(a.slice(i, i + 2), 16) - Number.parseInt(b.slice(i, i + 2), 16)))

const holding: Still = { 'armR.rotation': -34, ...tailLeft }
const up: Still = { 'armL.rotation': 118, 'handL.y': REACH, 'reachL.alpha': 1 }
const poses = {
  stand: holding,
  wave: { ...holding, ...up },
  cheer: { ...tailLeft, ...up, 'armR.rotation': -76, 'handR.y': 14, 'all.y': -16 },
  show: { ...tailLeft, 'armR.rotation': -82, 'handR.y': 16 },
  dance: {
    'armL.rotation': 80,
    'handL.y': 10,
    ...tailLeft,
    'armR.rotation': -44,
    'torso.rotation': -7,
    'head.rotation': 5,
  },
} satisfies Record<string, Still>
