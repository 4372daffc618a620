import { at, type Drawing } from '../../drawing.ts'
import type { Part } from '../../motion/skeleton.ts'
import { type Colour, mix, paints } from '../../palette.ts'
import { pictogram } from '../../pictograms.ts'
import { clothes } from './clothes.ts'
import { face, type Mood, skull } from './face.ts'
import { kind, type Outfit, type Who } from './kinds.ts'
import { INK, line, oval } from './strokes.ts'

/** What can be chosen for a figure; the rest is its own. */
export interface Choice {
  mood?: Mood
  wears?: Partial<Outfit>
  hat?: Drawing
  /** A pictogram in the right hand. */
  holds?: string
}

/** A part as a skeleton has it, but drawn from its joint. */
export interface Piece extends Omit<Part, 'look'> {
  svg?: string
  /** What it covers, from its joint. */
  box?: [x: number, y: number, width: number, height: number]
}

/** How far a thing is moved so that the hand has it by its string or stem. */
const grips: Record<string, [x: number, y: number]> = {
  balloon: [12, -36],
  tulip: [0, -22],
  sunflower: [0, -22],
  lollipop: [-24, -26],
}

/** Raised arms lie behind the head, and are long enough for their hands to be seen beside it. */
export const REACH = 46

const HEAD: Piece['box'] = [-140, -160, 280, 245]
/** Small, as a puppet has several; the elephant's trunk lies within it, too. */
const FACE: Piece['box'] = [-80, -52, 160, 145]
const hidden = { alpha: 0 }

/** The parts as a skeleton has them: in the order of drawing, each from its joint. */
export function pieces(who: Who, { mood = 'smiling', wears, hat, holds }: Choice): Record<string, Piece> {
  const { fur, edge, paw, arm, ears = '', tail = '', seat = [-56, 70], wears: own } = kind(who)
  const outfit = { ...own, ...wears }
  const limb = arm ?? mix(fur, edge, 0.25)
  const hand = paw ?? limb
  const palm = arm ?? hand
  const trousers = outfit.cut === 'overalls' ? paints[outfit.colour].edge : limb
  const sleeve = { shirt: outfit.colour, dress: outfit.colour, overalls: outfit.under ?? 'white', scarf: '', bow: '' }[
    outfit.cut
  ] as Colour | ''
  const cloth = sleeve && (sleeve === 'white' ? '#DDE8EE' : mix(paints[sleeve].face, paints[sleeve].edge, 0.5))
  const upper = `${line('M0 0 V34', limb, 25)}${sleeve && `<path d="M-14 0 A14 14 0 0 1 14 0 V20 H-14Z" fill="${cloth}" stroke="${cloth}" stroke-width="4" stroke-linejoin="round"/>`}`
  const long = line(`M0 38 V${35 + REACH}`, limb, 25)
  const fore = `${line('M0 0 V29', limb, 25)}${oval(0, 32, 14.5, 14.5, palm)}`
  const bent = `${line('M0 0 L14 28', limb, 25)}${sleeve && `<path d="M-14 -4 A15 15 0 0 1 15 -2 L21 14 Q14 28 -5 24Z" fill="${cloth}"/>`}${line('M14 30 L-16 -2', limb, 24)}${oval(-19, -7, 14.5, 14.5, palm)}`
  const leg = line('M0 -24 V-8', trousers, 31)
  const foot = (turn: number) => `${leg}${oval(turn, 0, 27, 15, mix(hand, INK, 0.2))}${oval(turn, -3, 26, 13.5, hand)}`
  const sole = `${oval(0, 0, 25, 28, mix(hand, INK, 0.18))}${oval(0, -2, 24, 26, hand)}${oval(0, 5, 12, 10, '#FFC9C4')}${[-12, 0, 12].map((x) => oval(x, -13 - (x ? 0 : 3), 4.4, 5, '#FFC9C4')).join('')}`
  const over = `${oval(0, 3, 20, 18, mix(palm, INK, 0.2))}${oval(0, 0, 20, 18, palm)}${line('M-6 5 V12 M6 5 V12', mix(palm, INK, 0.3), 3.5)}`
  const size = seat[1] * 1.25
  const grip = (holds && grips[holds]) || [0, 0]
  const thing = holds && at(grip[0] - 46, grip[1] - 46, 92, 92, pictogram(holds))(0, 0)
  const joint = (parent: string, x: number, y: number, svg = '', box?: Piece['box'], more: Piece = {}): Piece => ({
    parent,
    x,
    y,
    ...(svg && { svg, box }),
    ...more,
  })
  const icon = (name: string) =>
    joint('head', 104, -146, at(-30, -30, 60, 60, pictogram(name))(0, 0), [-32, -32, 64, 64], hidden)
  return {
    all: {},
    torso: joint('all', 0, -34),
    tail: joint('torso', 28, -8, tail, [-20, -110, 165, 165]),
    footL: joint('all', -26, -14, foot(-4), [-40, -42, 80, 62]),
    footR: joint('all', 26, -14, foot(4), [-40, -42, 80, 62]),
    body: joint('torso', 0, 0, clothes(who, outfit), [-76, -110, 152, 130]),
    head: joint('torso', 0, -90),
    ears: joint('head', 0, -60, ears, HEAD),
    armL: joint('torso', -41, -74, upper, [-20, -20, 40, 76], { rotation: 24 }),
    reachL: joint('armL', 0, 0, long, [-16, 0, 32, 100], hidden),
    handL: joint('armL', 0, 35),
    foreL: joint('handL', 0, 0, fore, [-20, -20, 40, 74]),
    armR: joint('torso', 41, -74, upper, [-20, -20, 40, 76], { rotation: -24 }),
    reachR: joint('armR', 0, 0, long, [-16, 0, 32, 100], hidden),
    handR: joint('armR', 0, 35),
    finger: joint('handR', 0, 0, line('M-2 30 V52', palm, 12), [-10, 20, 20, 50], hidden),
    held: joint('handR', 0, 36, thing || '', [-60, -90, 130, 150]),
    foreR: joint('handR', 0, 0, fore, [-20, -20, 40, 74]),
    skull: joint('head', 0, -60, skull(who), HEAD),
    face: joint('head', 0, -60, face(who, mood), FACE),
    hat: joint('head', 0, -60 + seat[0], hat && at(-size / 2, -size * 0.8, size, size, hat)(0, 0), [
      -size / 2,
      -size,
      size,
      size * 1.3,
    ]),
    chin: joint('torso', 41, -70, bent, [-60, -40, 100, 90], hidden),
    soleL: joint('all', -46, -24, sole, [-28, -32, 56, 64], hidden),
    soleR: joint('all', 46, -24, sole, [-28, -32, 56, 64], hidden),
    pawL: joint('torso', -70, -82, over, [-24, -24, 48, 50], hidden),
    pawR: joint('torso', 70, -82, over, [-24, -24, 48, 50], hidden),
    tear: icon('sweat-droplets'),
    zzz: icon('zzz'),
    stars: icon('sparkles'),
  }
}
