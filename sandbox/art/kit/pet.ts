/*
 * Builds the companion from strings of SVG, all laid out in the same square of 200, and offers it
 * in two ways. `pet` joins the strings into one still picture with a chosen mood and pose.
 * `livingPet` wraps the same strings as separate parts of a skeleton and adds clips that move
 * them. The moods lie over one another there as layers, of which a clip makes one visible through
 * its alpha. Moving a shape in the square therefore changes both forms, and the boxes given in
 * `livingPet` have to follow it.
 */
import type { SkeletonKey } from '../../../src/engine/skeleton/format.ts'
import { type Drawing, round } from './drawing.ts'
import { drawn, onGround } from './land.ts'
import { type Clip, clip, keys, type Moves, type Part, type Skeleton, skeleton } from './skeleton.ts'

// The child's companion: a green chestnut with a leaf on its head. Lengths are those of a square of 200.

const INK = '#2E3F46'
/**
 * The lit shape, symmetrical about x = 100. It ends at y = 178, while the darker one that `body`
 * paints beneath goes down to 186, so a strip of 8 stays visible as shade.
 */
const BODY = 'M100 28 C146 44 180 84 177 122 C174 162 140 178 100 178 C60 178 26 162 23 122 C20 84 54 44 100 28Z'

/**
 * Hands over each eye's centre instead of mirroring one eye, so the glints sit on the same side in
 * both.
 */
const eyes = (draw: (x: number) => string) => draw(76) + draw(124)
/**
 * A path is filled by default in SVG, so `fill="none"` keeps a curved mouth or brow from closing
 * into a black patch.
 */
const line = (d: string, width = 5) =>
  `<path d="${d}" stroke="${INK}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" fill="none"/>`
/**
 * Each eye is drawn round its own (0, 0) and moved afterwards, so `size` scales it about its
 * centre. With (2, -4, 1.06) the left eye stands at (78, 114) and not at (76, 118).
 */
const open = (dx = 0, dy = 0, size = 1) =>
  eyes(
    (x) =>
      `<g transform="translate(${x + dx} ${118 + dy}) scale(${size})"><ellipse rx="10" ry="13" fill="${INK}"/><circle cx="3.5" cy="-5" r="4.2" fill="#fff"/><circle cx="-3.4" cy="5.6" r="2" fill="#fff" opacity=".7"/></g>`,
  )
/**
 * The control point lies 18 above the ends, and such a curve rises half of that: from 122 up to
 * 113.
 */
const arches = eyes((x) => line(`M${x - 11} 122 Q${x} 104 ${x + 11} 122`, 5.6))
const smile = line('M88 136 Q100 150 112 136')
/**
 * The outline has the colour of the fill; with its round joins it only softens the corners of the
 * mouth.
 */
const laugh = `<path d="M84 134 Q100 140 116 134 C117 150 109 159 100 159 C91 159 83 150 84 134Z" fill="#8E3A45" stroke="#8E3A45" stroke-width="3" stroke-linejoin="round"/><path d="M90 151 Q100 143 110 151 Q106 158 100 158 Q94 158 90 151Z" fill="#FF8D8D"/>`
/** Wide open for the next bite. */
const wide = `<path d="M79 133 Q100 140 121 133 C123 154 112 166 100 166 C88 166 77 154 79 133Z" fill="#8E3A45" stroke="#8E3A45" stroke-width="3" stroke-linejoin="round"/><path d="M87 156 Q100 143 113 156 Q108 165 100 165 Q92 165 87 156Z" fill="#FF8D8D"/>`

/**
 * Eyes and mouth in the coordinates of the whole square, so that a mood can be laid on the body
 * without being moved. `pet` takes each key as it is, but `livingPet` lists its faces by hand: a
 * clip that is to show `content` there needs a part of that name from `parts`.
 */
const moods = {
  smiling: open() + smile,
  happy: open() + laugh,
  laughing: arches + laugh,
  content: arches + line('M85 136 Q100 154 115 136'),
  /** Looks at what comes from the upper right. */
  hungry: `${open(2, -4, 1.06)}${wide}`,
  sad: `${open(0, 2)}${line('M90 145 Q100 136 110 145')}${line('M64 100 Q72 98 82 92 M136 100 Q128 98 118 92', 4.4)}`,
  asleep: eyes((x) => line(`M${x - 10} 119 Q${x} 130 ${x + 10} 119`)) + line('M92 140 Q100 148 108 140'),
}
type Mood = keyof typeof moods

/**
 * Here (x, y) is the middle of the arm, not the shoulder, and `long` is half its length. An
 * ellipse looks the same after half a turn, so -150 degrees gives the same picture as 30.
 */
const arm = (x: number, y: number, turn: number, long = 20) =>
  `<ellipse cx="${x}" cy="${y}" rx="11.5" ry="${long}" transform="rotate(${turn} ${x} ${y})" fill="#1FAE6B"/>`
const poses = {
  rest: arm(20, 130, 28) + arm(180, 122, -150),
  wave: arm(20, 132, 28) + arm(188, 92, 32, 25),
  cheer: arm(13, 90, -34, 25) + arm(187, 90, 34, 25),
  /** Its hands are drawn by whoever lays them on something. */
  none: '',
}

const ground = onGround(104, 190, 130, 15)
/**
 * Their middles lie at y = 186, the height that `livingPet` takes as its zero.
 */
const feet =
  '<ellipse cx="72" cy="186" rx="22" ry="11" fill="#12805F"/><ellipse cx="128" cy="186" rx="22" ry="11" fill="#12805F"/>'
const cheek = (x: number) => `<ellipse cx="${x}" cy="139" rx="10.5" ry="7" fill="#FFA7A0"/>`
const body = `<path d="M100 28 C146 44 180 84 177 126 C174 170 140 186 100 186 C60 186 26 170 23 126 C20 84 54 44 100 28Z" fill="#1FAE6B"/><path d="${BODY}" fill="#3DD283"/>
<path d="M58 62 C72 46 86 40 96 37" stroke="#A8F0C6" stroke-width="9" stroke-linecap="round" fill="none"/><circle cx="46" cy="76" r="4.6" fill="#A8F0C6"/>
<ellipse cx="100" cy="128" rx="60" ry="42" fill="#FFF4D6"/>${cheek(56)}${cheek(144)}`
const leaf =
  '<path d="M100 34 C98 22 100 14 106 6" stroke="#A5694F" stroke-width="7" stroke-linecap="round" fill="none"/><path d="M104 16 C118 -2 140 0 150 12 C138 28 118 30 104 16Z" fill="#8EDB57"/><path d="M112 14 Q128 6 142 12" stroke="#5FB83F" stroke-width="2.6" fill="none" stroke-linecap="round"/>'

export interface Pet {
  mood?: Mood
  pose?: keyof typeof poses
  /** Hidden where it sits behind or in something. */
  feet?: boolean
}

/** The companion as it stands there; as large as fits. */
export const pet = ({ mood = 'smiling', pose = 'rest', feet: stands = true }: Pet = {}): Drawing => {
  // The order is the order of painting: the body covers the inner ends of the arms and the tops of
  // the feet, and the face comes after the body.
  const all = drawn(200, 200, `${stands ? ground + feet : ''}${poses[pose]}${body}${moods[mood]}${leaf}`)
  return (w, h) => {
    // The shorter side decides and the rest is shared out evenly: in a box of 300 by 200 the pet
    // is 200 large and starts at x = 50.
    const size = Math.min(w, h)
    return `<g transform="translate(${round((w - size) / 2)} ${round((h - size) / 2)})">${all(size, size)}</g>`
  }
}

interface Living {
  /** Of the square that it fills. */
  size?: number
  /** Where it stands, from the skeleton's own (0, 0). */
  x?: number
  /**
   * Like `x`, it is used as given; `size` does not scale it.
   */
  y?: number
  /** Clips beside the ready ones, or other names for them. */
  clips?: Record<string, Clip | string>
  /** What it has with it, above all else. */
  parts?: Record<string, Part>
}

/** The companion with its motions: idle, wave, greet (waves now and then), cheer, talk, eat, sad, sleep, hop. */
export function livingPet({ size = 200, x = 0, y = 0, clips, parts }: Living = {}): Skeleton {
  const s = size / 200
  // `box` is x, y, width and height in the square of 200. Subtracting (100, 186) puts the
  // skeleton's zero on the ground between the feet: at full size the body's box starts at (-82,
  // -162). What `more` holds wins over the parent set here.
  const part = (svg: string, box: [number, number, number, number], more: Part = {}): Part => ({
    parent: 'all',
    look: {
      ...{ x: (box[0] - 100) * s, y: (box[1] - 186) * s, width: box[2] * s, height: box[3] * s },
      // Read from right to left: the box's corner goes to (0, 0), then everything grows by the
      // width alone, so the proportions stay.
      draw: (w) => `<g transform="scale(${w / box[2]}) translate(${-box[0]} ${-box[1]})">${svg}</g>`,
    },
    ...more,
  })
  /** An arm from its joint; the hand is up or down. */
  const joint = (jx: number, jy: number, rotation: number, hand: number): Part => ({
    ...{ parent: 'all', x: (jx - 100) * s, y: (jy - 186) * s, rotation },
    look: {
      ...{ x: -13 * s, y: (hand < 0 ? -46 : -4) * s, width: 26 * s, height: 50 * s },
      // The joint is the part's own (0, 0), with the arm's middle 20 above or below it. Turned by
      // 28 degrees, the left one has its middle near (20, 130), just where the pose `rest` draws
      // it.
      draw: (w) => `<g transform="scale(${w / 26}) translate(13 ${hand < 0 ? 46 : 4})">${arm(0, hand, 0, 21)}</g>`,
    },
  })
  // Invisible until a clip raises its alpha; one box serves all the faces, so they lie exactly on
  // one another.
  const face = (mood: Mood) => part(moods[mood], [58, 86, 84, 84], { alpha: 0 })
  // `ground` hangs from `place` and not from `all`, so the shadow stays on the floor when a clip
  // lifts the body. Entries of `parts` and `clips` come last and replace ready ones of the same
  // name.
  return skeleton({
    parts: {
      place: { x, y },
      ground: { ...part(ground, [34, 180, 140, 20]), parent: 'place' },
      all: { parent: 'place' },
      feet: part(feet, [48, 174, 104, 24]),
      armL: joint(29, 112, 28, 20),
      armR: joint(170, 139, 30, -20),
      body: part(body, [18, 24, 164, 164]),
      face: { ...face('smiling'), alpha: 1 },
      happy: face('happy'),
      laughing: face('laughing'),
      hungry: face('hungry'),
      sad: face('sad'),
      asleep: face('asleep'),
      leaf: { ...part(leaf, [94, -4, 62, 42]), x: 0, y: 0 },
      ...parts,
    },
    clips: { ...petMotions(s), ...clips },
  })
}

/**
 * Two equal values hold an alpha for the whole clip. The smiling face is the part called `face`,
 * so this is for the other moods.
 */
const shows = (mood: Mood): Moves => ({ 'face.alpha': [0, 0], [`${mood}.alpha`]: [1, 1] })

/** The hand of `greet`, which waves at the end. */
const greeting: SkeletonKey[] = [
  [0, 0],
  [7200, 0, 'smooth'],
  ...[-24, 14, -24, 14, -24].map((turn, i): SkeletonKey => [7500 + i * 250, turn, 'smooth']),
  [8800, 0],
  [9000, 0],
]

/**
 * Only lengths are multiplied by `s`; turns, scales and alphas suit any size. Each track ends on
 * the value it starts with, so a clip can repeat without a jerk. In `greet` both faces change with
 * a jump at the same two moments, 7200 and 8800, so there is neither a gap nor an overlap.
 */
function petMotions(s: number): Record<string, Clip> {
  // Negative is upwards; half as large a pet lifts its hand by 12.
  const up = -24 * s
  return {
    idle: clip(2600, { 'all.scaleY': [1, 1.025, 1], 'armL.rotation': [0, 8, 0], 'armR.rotation': [0, -8, 0] }),
    wave: clip(1600, {
      ...shows('happy'),
      'armR.y': [0, up, up, up, up, 0],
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
      'all.y': [0, -34 * s, 0, -34 * s, 0],
      'armL.rotation': [0, 110, 96, 110, 0],
      'armR.y': [0, up, up, up, 0],
      'armR.rotation': [0, -10, 10, -10, 0],
    }),
    talk: clip(900, { ...shows('happy'), 'all.rotation': [0, 2, -2, 0], 'all.scaleY': [1, 1.03, 1, 1.03, 1] }),
    eat: clip(900, { ...shows('hungry'), 'all.scaleY': [1, 0.96, 1.03, 1] }),
    sad: clip(2400, { ...shows('sad'), 'all.scaleY': [0.97, 0.95, 0.97], 'leaf.rotation': [8, 12, 8] }),
    sleep: clip(3000, { ...shows('asleep'), 'all.scaleY': [0.96, 1, 0.96] }),
    hop: clip(700, { 'all.y': [0, -30 * s, 0], 'all.scaleY': [0.95, 1.05, 0.95] }),
  }
}
