/*
 * Makes a moving figure or effect for a path from the words in its file name. Effects are tried
 * first, then people, then icons, and a fox is the last resort, so a word that fits two of these
 * goes to the earlier one. Whatever is built is also handed the clip names that the sources play.
 */
import { layers, share } from '../kit/drawing.ts'
import { drawnAs, kinds, type Who } from '../kit/figures/characters.ts'
import { named } from '../kit/motion/motions.ts'
import { burst, type Move, moving } from '../kit/motion/moving.ts'
import { puppet } from '../kit/motion/puppet.ts'
import type { Skeleton } from '../kit/motion/skeleton.ts'
import { paints } from '../kit/palette.ts'
import { pictogram } from '../kit/pictograms.ts'
import { area } from '../kit/shapes.ts'
import { iconFor, wordsIn } from './looks.ts'
import { sources } from './uses.ts'

/** A figure or an effect for a path without a recipe, from the words in its name. */
export function guessSkeleton(path: string): Skeleton {
  const names = wordsIn(path.slice(path.lastIndexOf('/') + 1))
  // These names don't tell which skeleton they belong to, so each guess gets all of them.
  const asked = sources().clips
  const effect = effects.find(({ when }) => names.some((name) => when.test(name)))
  // With `idle` in front, an effect has a name even when the sources play no clip.
  if (effect) return effect.make(['idle', ...asked])
  const animal = names.map((name) => people[name]).find(Boolean)
  if (animal) return puppet(animal, { clips: named(asked) })
  const icon = iconFor(names)
  if (icon) return moving(200, 200, drawnAs(icon), ways, aliases(asked, 'idle'))
  return puppet('fox', { clips: named(asked) })
}

const ways: Move[] = ['float', 'pulse', 'hop', 'sway', 'pop']

const effects: { when: RegExp; make: (names: string[]) => Skeleton }[] = [
  { when: /^(star|xing|bao|xingxing|liuguang)$/, make: (names) => burst(pictogram('star'), { names }) },
  { when: /^(aixin|xin)$/, make: (names) => burst(pictogram('red-heart'), { names, count: 6 }) },
  { when: /^(rain)$/, make: (names) => burst(pictogram('droplet'), { names, count: 10, reach: 260 }) },
  { when: /^(click)$/, make: (names) => moving(120, 120, ring, ['flash'], aliases(names, 'flash')) },
  { when: /^(jiantou|jt)$/, make: (names) => moving(90, 90, pictogram('down-arrow'), ['hop'], aliases(names, 'hop')) },
]

/**
 * May stand below `effects`, because it is read only when an effect is made, after the module has
 * loaded.
 */
const ring = layers(area(paints.yellow.face, 9999, 0.8), share(0.18, 0.18, 0.64, 0.64, area('#ffffff')))
/**
 * The clip itself needs no alias: `idle` and `flash` with the clip `flash` give just `{ idle:
 * 'flash' }`.
 */
const aliases = (names: string[], clip: string) =>
  Object.fromEntries(names.filter((name) => name !== clip).map((name) => [name, clip]))

/** Whom the names mean. */
const people: Record<string, Who> = {
  ...(Object.fromEntries(Object.keys(kinds).map((name) => [name, name])) as Record<Who, Who>),
  qingli: 'fox',
  ql: 'fox',
  jingling: 'fox',
  maomao: 'cat',
  mao: 'cat',
  mimimao: 'cat',
  pph: 'pig',
  pphs: 'pig',
  dlx: 'bear',
  dlxf: 'bear',
  cml: 'deer',
  cmls: 'deer',
  cmlf: 'deer',
  doni: 'rabbit',
  duoni: 'rabbit',
  tu: 'rabbit',
}
