import type { Drawing } from '../drawing.ts'
import { face, pair, shut, skull } from '../figures/family/face.ts'
import { type Piece, pieces } from '../figures/family/joints.ts'
import { kind, type Who } from '../figures/family/kinds.ts'
import { INK, oval } from '../figures/family/strokes.ts'
import { drawn, onGround } from '../land/land.ts'
import { faces, motions } from './motions.ts'
import { type Clip, type Part, type Skeleton, skeleton } from './skeleton.ts'

export interface Puppet {
  /** Pixels from the feet to the top of the head; ears may reach further. */
  height?: number
  /** Where it stands: its feet, from the skeleton's own (0, 0). */
  x?: number
  y?: number
  /** Pixels kept for each pixel shown, for one that a page enlarges. */
  density?: number
  /** Clips beside the ready ones, or other names for them: `{ xh: 'idle' }`. */
  clips?: Record<string, Clip | string>
  /** Held in the right hand. */
  holds?: Drawing
  /** More parts, drawn last; their parents may be the figure's: place, all, torso, armL, handL, armR, handR, head. */
  parts?: Record<string, Part>
}

/** One of the family with its joints and all that `motions` has. Its face goes with what it does. */
export function puppet(
  who: Who,
  { height = 400, x = 0, y = 0, density = 1, clips, holds, parts }: Puppet = {},
): Skeleton {
  const s = height / 321
  const { face: usual, ...rest } = pieces(who, {})
  const other = (svg: string): Piece => ({ ...usual, svg, alpha: 0 })
  const moods = faces.map((mood) => [mood, other(face(who, mood))] as const)
  const all = Object.entries(rest).flatMap(([name, piece]) =>
    name === 'skull'
      ? [[name, piece] as const, ['face', usual] as const, ['lids', other(lids(who))] as const, ...moods]
      : [[name, piece] as const],
  )
  const thing = holds && { x: -45 * s, y: -45 * s, width: 90 * s, height: 90 * s, draw: holds, density }
  return skeleton({
    parts: {
      place: { x, y },
      shade: {
        parent: 'place',
        look: { x: -75 * s, y: -10 * s, width: 168 * s, height: 20 * s, draw: shade, density },
      },
      ...Object.fromEntries(all.map(([name, piece]) => [name, part(piece, s, density)])),
      ...(thing && { held: { parent: 'handR', y: 36 * s, look: thing } }),
      ...parts,
    },
    clips: { ...motions(s), ...clips },
  })
}

function part(
  { svg, box = [0, 0, 1, 1], parent = 'place', x = 0, y = 0, ...pose }: Piece,
  s: number,
  density: number,
): Part {
  const [left, top, width, height] = box.map((length) => length * s)
  const draw: Drawing = (w) => `<g transform="scale(${w / box[2]}) translate(${-box[0]} ${-box[1]})">${svg}</g>`
  return {
    parent,
    x: x * s,
    y: y * s,
    ...pose,
    ...(svg && { look: { x: left, y: top, width, height, draw, density } }),
  }
}

/** Stays on the ground when the figure hops. */
const shade = drawn(168, 20, onGround(75, 10, 150, 20))

/** Closed eyes on a piece of fur that covers the open ones. */
function lids(who: Who): string {
  const { eyes = [34, 2], lash = INK } = kind(who)
  const [x, y] = eyes
  return `<clipPath id="lids-${who}">${pair(x, (side) => oval(side, y, 16, 19, INK))}</clipPath><g clip-path="url(#lids-${who})">${skull(who)}</g>${pair(x, (side) => shut(side, y, lash))}`
}
