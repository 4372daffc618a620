/*
 * Turns the pieces of a figure into the scaled parts of a skeleton and fits its clips to them.
 * Each face is a part of its own, and clips switch between them by alpha alone. Arms, hands and
 * reaches move together in the clips, so their lists of keys must stay equally long. Parts and
 * clips that the caller gives come last and replace those of the same name.
 */
import type { Drawing } from './drawing.ts'
import { face, pair, shut, skull } from './family/face.ts'
import { type Piece, pieces, REACH } from './family/joints.ts'
import { kind, type Who } from './family/kinds.ts'
import { INK, oval } from './family/strokes.ts'
import type { Figure } from './figure.ts'
import { motions } from './motions.ts'
import { also, type Moves, type Part, type Skeleton, skeleton } from './skeleton.ts'

/**
 * The figure with its joints and motions, as the kit's `figure` makes it. Its face goes with what it does: `face` is
 * its usual one, and a clip shows another by the alpha of both.
 */
export function puppet(who: Who, { height = 400, x = 0, y = 0, clips, holds, parts }: Figure = {}): Skeleton {
  // The pieces keep their own size at a height of 321; the usual 400 makes them about 1.246 times
  // as large.
  const s = height / 321
  const { eyes = [34, 2], lash = INK } = kind(who)
  // The lids are the skull again, seen only through ovals at the eyes, with the closed eyes over
  // it. The clip's id names `who`, so that different figures don't share it.
  const lids = `<clipPath id="lids-${who}">${pair(eyes[0], (x) => oval(x, eyes[1], 16, 19, INK))}</clipPath><g clip-path="url(#lids-${who})">${skull(who)}</g>${pair(eyes[0], (x) => shut(x, eyes[1], lash))}`
  const own = pieces(who, {})
  // Takes box, parent and place from the usual face, so it lies exactly over it, and stays hidden
  // until a clip raises its alpha.
  const other = (svg: string): Piece => ({ ...own.face, svg, alpha: 0 })
  const { face: usual, ...rest } = own
  // Puts all faces right after the skull, under the names that the clips use.
  const all = Object.entries(rest).flatMap(([name, piece]) =>
    name === 'skull'
      ? [
          [name, piece] as const,
          ['face', usual] as const,
          ['lids', other(lids)] as const,
          ['laughing', other(face(who, 'laughing'))] as const,
          ['sad', other(face(who, 'sad'))] as const,
          ['asleep', other(face(who, 'asleep'))] as const,
        ]
      : [[name, piece] as const],
  )
  const part = ({ svg, box = [0, 0, 1, 1], parent = 'place', x = 0, y = 0, ...pose }: Piece): Part => {
    const [left, top, width, height] = box.map((length) => length * s)
    // Fits the piece's box to the width asked for: a box 80 wide from x -40, drawn 100 wide, is
    // scaled by 1.25 with its left edge at 0.
    const draw: Drawing = (w) => `<g transform="scale(${w / box[2]}) translate(${-box[0]} ${-box[1]})">${svg}</g>`
    // A piece without markup gets no look and serves only as a joint.
    return { parent, x: x * s, y: y * s, ...pose, ...(svg && { look: { x: left, y: top, width, height, draw } }) }
  }
  const ready = motions(s)
  // Equal values at both ends hold the mood for the whole clip.
  const shows = (mood: string): Moves => ({ 'face.alpha': [0, 0], [`${mood}.alpha`]: [1, 1] })
  // Five keys, to go with the five of the arms in `cheer`: the hands move out while the arms are
  // up.
  const long = [0, REACH * s, REACH * s, REACH * s, 0]
  return skeleton({
    parts: {
      place: { x, y },
      ...Object.fromEntries(all.map(([name, piece]) => [name, part(piece)])),
      ...(holds && {
        held: {
          parent: 'handR',
          y: 36 * s,
          look: { x: -45 * s, y: -45 * s, width: 90 * s, height: 90 * s, draw: holds },
        },
      }),
      ...parts,
    },
    clips: {
      ...ready,
      wave: also(ready.wave, {
        'armR.rotation': [0, -118, -100, -126, -100, -118, 0],
        'handR.y': [0, ...Array(5).fill(REACH * s), 0],
        'reachR.alpha': [0, 1, 1, 1, 1, 1, 0],
      }),
      cheer: also(ready.cheer, {
        ...shows('laughing'),
        'armL.rotation': [0, 118, 108, 118, 0],
        'armR.rotation': [0, -118, -108, -118, 0],
        'handL.y': long,
        'handR.y': long,
        'reachL.alpha': [0, 1, 1, 1, 0],
        'reachR.alpha': [0, 1, 1, 1, 0],
      }),
      sad: also(ready.sad, { ...shows('sad'), 'lids.alpha': [0, 0] }),
      sleep: also(ready.sleep, { ...shows('asleep'), 'lids.alpha': [0, 0] }),
      ...clips,
    },
  })
}
