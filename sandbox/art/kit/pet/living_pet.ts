import { drawn } from '../land/land.ts'
import { type Clip, type Part, type Skeleton, skeleton } from '../motion/skeleton.ts'
import { careMotions } from './care_motions.ts'
import { petMotions } from './motions.ts'
import { arm, body, foot, ground, laugh, leaf, type Mood, moods, open, smile } from './pet.ts'
import { flies, signs, smudges } from './signs.ts'

export interface Living {
  /** Of the square that it fills. */
  size?: number
  /** Where it stands, from the skeleton's own (0, 0). */
  x?: number
  y?: number
  /** Pixels kept for each pixel, for one that is shown smaller than it is. */
  density?: number
  /** Clips beside the ready ones, or other names for them. */
  clips?: Record<string, Clip | string>
  /** What it has with it, above all else. */
  parts?: Record<string, Part>
  /** What it sits in or stands before. Parts of both may hang on `place`. */
  behind?: Record<string, Part>
}

type Box = [x: number, y: number, width: number, height: number]

/**
 * The companion with its motions, which are all in `motions.ts` and `care_motions.ts`. Its parts, drawn in lengths of a square of 200:
 * place > all > feet, arms, body, one face for each mood, hands before the belly, leaf; and signs around it.
 */
export function livingPet({ size = 200, x = 0, y = 0, density = 1, clips, parts, behind }: Living = {}): Skeleton {
  const s = size / 200
  /** A piece of the drawing, which turns about a point of it: the ground between its feet, unless given. */
  const part = (svg: string, [left, top, width, height]: Box, more: Part = {}, [jx, jy] = [100, 186]): Part => ({
    parent: 'all',
    look: {
      x: (left - jx) * s,
      y: (top - jy) * s,
      width: width * s,
      height: height * s,
      density,
      draw: (w) => `<g transform="scale(${w / width}) translate(${-left} ${-top})">${svg}</g>`,
    },
    ...more,
    x: (jx - 100 + (more.x ?? 0)) * s,
    y: (jy - 186 + (more.y ?? 0)) * s,
  })
  /** An arm from its joint; the hand is up or down. */
  const joint = (jx: number, jy: number, rotation: number, hand: number, more: Part = {}): Part => ({
    parent: 'all',
    x: (jx - 100) * s,
    y: (jy - 186) * s,
    rotation,
    look: {
      x: -13 * s,
      y: (hand < 0 ? -46 : -4) * s,
      width: 26 * s,
      height: 50 * s,
      density,
      draw: (w) => `<g transform="scale(${w / 26}) translate(13 ${hand < 0 ? 46 : 4})">${arm(0, hand, 0, 21)}</g>`,
    },
    ...more,
  })
  const FACE: Box = [58, 86, 84, 84]
  const face = (mood: Mood) => part(moods[mood], FACE, { alpha: 0 })
  /** Open eyes that blink and look about belong to the mouth that they are drawn over. */
  const eyes = (parent: string) => part(open(), [64, 103, 72, 30], { parent }, [100, 118])
  const sign = (name: keyof typeof signs) => {
    const { box, svg, at } = signs[name]
    return part(svg, box, { alpha: 0 }, at)
  }
  const motions = chosen({ ...petMotions(s), ...careMotions(s) }, clips)
  return skeleton({
    clips: motions,
    parts: shownBy(motions, {
      place: { x, y },
      ...behind,
      ground: { ...part(ground, [34, 180, 140, 20]), parent: 'place' },
      all: { parent: 'place' },
      footL: part(foot(72), [48, 174, 48, 24], {}, [72, 178]),
      footR: part(foot(128), [104, 174, 48, 24], {}, [128, 178]),
      armL: joint(29, 112, 28, 20),
      armR: joint(170, 139, 30, -20),
      body: part(body, [18, 24, 164, 164]),
      face: part(smile, FACE),
      eyes: eyes('face'),
      happy: part(laugh, FACE, { alpha: 0 }),
      happyEyes: eyes('happy'),
      ...Object.fromEntries(FACES.map((mood) => [mood, face(mood)])),
      tears: sign('tears'),
      handL: joint(38, 134, -64, 20, { alpha: 0 }),
      handR: joint(162, 134, 64, 20, { alpha: 0 }),
      leaf: part(leaf, [94, -4, 62, 42], {}, [101, 34]),
      wish: sign('wish'),
      question: sign('question'),
      zzz: sign('zzz'),
      stars: sign('stars'),
      bird: sign('bird'),
      flower: sign('flower'),
      smudges: { ...part(smudges, [30, 40, 140, 140], { alpha: 0 }), parent: 'place' },
      ...Object.fromEntries(
        flies.map(([fx, fy], i) => [
          `fly${i}`,
          {
            parent: 'place',
            x: (fx - 100) * s,
            y: (fy - 186) * s,
            alpha: 0,
            look: { x: -12 * s, y: -10 * s, width: 24 * s, height: 20 * s, density, draw: fly },
          },
        ]),
      ),
      ...parts,
    }),
  })
}

/** Every companion can do these; of the others it has those that `clips` names. */
const USUAL = ['idle', 'wave', 'greet', 'cheer', 'talk', 'eat', 'sad', 'sleep', 'hop']

function chosen(motions: Record<string, Clip>, clips: Living['clips'] = {}): Record<string, Clip | string> {
  const named = Object.entries(clips).map(([name, clip]) => [
    name,
    typeof clip === 'string' ? (motions[clip] ?? clip) : clip,
  ])
  return { ...Object.fromEntries(USUAL.map((name) => [name, motions[name]])), ...Object.fromEntries(named) }
}

/** Leaves out what no clip ever shows: the texture is smaller without it. */
function shownBy(clips: Record<string, Clip | string>, parts: Record<string, Part>): Record<string, Part> {
  const moved = Object.values(clips).flatMap((one) => (typeof one === 'string' ? [] : Object.keys(one.moves)))
  const isNeeded = (name?: string): boolean =>
    !name || ((parts[name]?.alpha !== 0 || moved.includes(`${name}.alpha`)) && isNeeded(parts[name]?.parent))
  return Object.fromEntries(Object.entries(parts).filter(([name]) => isNeeded(name)))
}

const FACES = [
  ...(['laughing', 'content', 'hungry', 'sad', 'crying', 'dizzy', 'tired', 'thinking', 'pouting', 'asleep'] as const),
]

/** One of those that come when it hasn't washed. */
const fly = drawn(
  24,
  20,
  '<ellipse cx="7" cy="7" rx="7" ry="4.4" transform="rotate(28 7 7)" fill="#DCEBF2"/><ellipse cx="17" cy="7" rx="7" ry="4.4" transform="rotate(-28 17 7)" fill="#DCEBF2"/><ellipse cx="12" cy="12" rx="6" ry="5.4" fill="#4B5A63"/><circle cx="9.6" cy="11" r="1.7" fill="#fff"/><circle cx="14.4" cy="11" r="1.7" fill="#fff"/>',
)
