import { at, type Drawing, layers, share } from './drawing.ts'
import { motions } from './motions.ts'
import { pictogram } from './pictograms.ts'
import { area } from './shapes.ts'
import { type Clip, type Look, type Part, type Skeleton, skeleton } from './skeleton.ts'

/** A figure's colours, and where its pictogram's eyes are (in its 32 × 32 box), so that it can blink. */
interface Animal {
  head: string
  fur: string
  belly: string
  dark: string
  eyes: [left: number, right: number, y: number]
  lid: string
}

export const animals = {
  fox: { head: 'fox', fur: '#FF8A2B', belly: '#FFE2B0', dark: '#222222', eyes: [12, 19, 18.5], lid: '#FF822D' },
  bear: { head: 'bear', fur: '#A5694F', belly: '#E7C4AE', dark: '#6B4032', eyes: [12, 20, 16.5], lid: '#A56953' },
  panda: { head: 'panda', fur: '#2E2E38', belly: '#FFFFFF', dark: '#1B1B22', eyes: [12, 20, 16.5], lid: '#635994' },
  rabbit: {
    head: 'rabbit-face',
    fur: '#CDC4D6',
    belly: '#F6F1FA',
    dark: '#A79CB5',
    eyes: [12, 20, 18.5],
    lid: '#CDC4D6',
  },
  cat: { head: 'cat-face', fur: '#FFB02E', belly: '#FFE3A8', dark: '#E07F1C', eyes: [12, 20, 18.5], lid: '#FFB02E' },
  dog: { head: 'dog-face', fur: '#F3C07B', belly: '#FFE3B8', dark: '#6D4534', eyes: [13, 19, 13.5], lid: '#F3C07B' },
  tiger: {
    head: 'tiger-face',
    fur: '#FF822D',
    belly: '#FFE9D2',
    dark: '#2B2B2B',
    eyes: [12, 20, 15.6],
    lid: '#FF822D',
  },
  lion: { head: 'lion', fur: '#F3AD61', belly: '#FFE3B8', dark: '#6D4534', eyes: [12, 20, 14.5], lid: '#FFB02E' },
  monkey: {
    head: 'monkey-face',
    fur: '#7D4533',
    belly: '#E39D89',
    dark: '#5C3022',
    eyes: [13, 19, 15.5],
    lid: '#E39D89',
  },
  pig: { head: 'pig-face', fur: '#FF8687', belly: '#FFC9C2', dark: '#D9606B', eyes: [11, 19, 15.5], lid: '#FF8687' },
  hamster: { head: 'hamster', fur: '#F3AD61', belly: '#FFE9CF', dark: '#C9823A', eyes: [12, 20, 18.5], lid: '#F3AD61' },
  mouse: {
    head: 'mouse-face',
    fur: '#CDC4D6',
    belly: '#F6F1FA',
    dark: '#A79CB5',
    eyes: [12, 20, 22.5],
    lid: '#CDC4D6',
  },
} as const satisfies Record<string, Animal>

export type AnimalName = keyof typeof animals

export interface Figure {
  /** Pixels from the feet to the tips of the ears. */
  height?: number
  /** Where it stands: its feet, from the skeleton's own (0, 0). */
  x?: number
  y?: number
  /** Clips beside the ready ones, or other names for them: `{ xh: 'idle' }`. */
  clips?: Record<string, Clip | string>
  /** Held in the right hand. */
  holds?: Drawing
  /** More parts, drawn last; their parents may be the figure's: place, all, torso, armL, body, armR, head. */
  parts?: Record<string, Part>
}

/** A figure from parts with the ready motions: idle, wave, walk, cheer, bounce, talk, sad, sleep, in, out. */
export function figure(name: AnimalName, { height = 400, x = 0, y = 0, clips, holds, parts }: Figure = {}): Skeleton {
  const { head, fur, belly, dark, eyes, lid }: Animal = animals[name]
  const s = height / 321
  const look = (lx: number, ly: number, w: number, h: number, draw: Drawing): Look => ({
    x: lx * s,
    y: ly * s,
    width: w * s,
    height: h * s,
    draw,
  })
  const joint = (parent: string, jx: number, jy: number, drawn?: Look, more: Part = {}): Part => ({
    parent,
    x: jx * s,
    y: jy * s,
    ...(drawn && { look: drawn }),
    ...more,
  })
  const arm = look(-17, -10, 34, 80, area(fur))
  const mood = (icon: string) => joint('head', 70, -150, look(-34, -34, 68, 68, pictogram(icon)), { alpha: 0 })
  return skeleton({
    parts: {
      place: { x, y },
      all: { parent: 'place' },
      footL: joint('all', -34, -20, look(-34, -20, 68, 40, oval(dark))),
      footR: joint('all', 34, -20, look(-34, -20, 68, 40, oval(dark))),
      torso: joint('all', 0, -32),
      armL: joint('torso', -56, -86, arm, { rotation: 20 }),
      body: joint('torso', 0, 0, look(-80, -136, 160, 146, trunk(fur, belly))),
      armR: joint('torso', 56, -86, arm, { rotation: -20 }),
      ...(holds && { held: joint('armR', 0, 66, look(-45, -45, 90, 90, holds)) }),
      head: joint('torso', 0, -122, look(-95, -167, 190, 190, pictogram(head))),
      lids: joint('head', 0, 0, look(-95, -167, 190, 190, lids(eyes, lid)), { alpha: 0 }),
      zzz: mood('zzz'),
      tear: mood('sweat-droplets'),
      stars: mood('sparkles'),
      ...parts,
    },
    clips: { ...motions(s), ...clips },
  })
}

/** A figure that only stands there, for pictures: from its feet to the tips of its ears it fills the box. */
export const standing =
  (name: AnimalName): Drawing =>
  (w, h) => {
    const { head, fur, belly, dark }: Animal = animals[name]
    const foot = (x: number) => at(x, 281, 68, 40, oval(dark))
    const arm = (x: number, turn: number): Drawing => {
      const hanging = at(-17, -10, 34, 80, area(fur))
      return (w, h) => `<g transform="translate(${x} 203) rotate(${turn})">${hanging(w, h)}</g>`
    }
    const body = at(15, 153, 160, 146, trunk(fur, belly))
    const all = layers(foot(27), foot(95), arm(39, 20), body, arm(151, -20), at(0, 0, 190, 190, pictogram(head)))
    return `<g transform="scale(${w / 190} ${h / 321})">${all(190, 321)}</g>`
  }

const oval =
  (fill: string): Drawing =>
  (w, h) =>
    `<ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="${fill}"/>`

const trunk = (fur: string, belly: string): Drawing =>
  layers(
    (w, h) =>
      `<path transform="scale(${w / 160} ${h / 146})" d="M80 0 C154 0 164 80 156 120 C150 154 10 154 4 120 C-4 80 6 0 80 0Z" fill="${fur}"/>`,
    share(0.225, 0.315, 0.55, 0.63, oval(belly)),
  )

/** Closed eyes, drawn over the open ones. */
const lids =
  ([left, right, y]: Animal['eyes'], colour: string): Drawing =>
  (w) =>
    `<g transform="scale(${w / 32})">${[left, right]
      .map(
        (x) =>
          `<rect x="${x - 1.35}" y="${y - 1.95}" width="2.7" height="3.8" rx="1.35" fill="${colour}"/><path d="M${x - 1.3} ${y} q1.3 1.3 2.6 0" stroke="#222" stroke-width=".6" fill="none" stroke-linecap="round"/>`,
      )
      .join('')}</g>`
