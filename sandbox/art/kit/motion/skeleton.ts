import type {
  SkeletonClip,
  SkeletonFile,
  SkeletonKey,
  SkeletonPart,
  SkeletonPicture,
} from '../../../../src/engine/skeleton/format.ts'
import { at, type Drawing } from '../drawing.ts'
import { MaxRectsPacker } from '../packer.ts'
import { type Picture, picture } from '../picture.ts'

/** A `.sk` file and its texture, which lies beside it under the same name. */
export interface Skeleton {
  kind: 'skeleton'
  file: (texture: string) => SkeletonFile
  texture: Picture
}

/** A part's picture, and where its upper left corner lies from the joint. */
export interface Look {
  x: number
  y: number
  width: number
  height: number
  draw: Drawing
  /** Pixels kept for each pixel shown: 0.5 for large, soft things. */
  density?: number
}

/** A part: its joint in its parent's space, its rest pose and its look, or one look for each skin. */
export interface Part extends Omit<SkeletonPart, 'name'> {
  look?: Look | Record<string, Look>
}

type Property = 'x' | 'y' | 'rotation' | 'scaleX' | 'scaleY' | 'alpha'

/**
 * What a part's property does, seen from its rest pose: places and angles are added to it, scales multiply it, alpha
 * replaces it. Plain numbers are spread evenly over the clip and eased; keys say their own times.
 */
export type Moves = Partial<Record<`${string}.${Property}`, number[] | SkeletonKey[]>>

export interface Clip {
  length: number
  moves: Moves
}

export const clip = (length: number, moves: Moves = {}): Clip => ({ length, moves })

/** Keys with times of their own. */
export const keys = (...all: SkeletonKey[]) => all

/** A clip with more moves, or with others instead. */
export const also = ({ length, moves }: Clip, more: Moves): Clip => clip(length, { ...moves, ...more })

export interface SkeletonRecipe {
  /** Drawn in this order, parents first. */
  parts: Record<string, Part>
  /** A clip, or the name of another one that serves for it too. */
  clips: Record<string, Clip | string>
}

/** A skeleton from its parts and clips; the texture is packed by itself. */
export function skeleton({ parts, clips }: SkeletonRecipe): Skeleton {
  const own = (look: Part['look'], skin: string) => (look && !isLook(look) ? look[skin] : look) as Look | undefined
  const named = Object.values(parts).flatMap(({ look }) => (look && !isLook(look) ? Object.keys(look) : []))
  const names = named.length ? [...new Set(named)] : ['default']
  const looks = names.flatMap((name) => Object.values(parts).map(({ look }) => own(look, name)))
  const sheet = pack([...new Set(looks)].filter((look) => look !== undefined))
  const skins = names.map((name) => {
    const shown = Object.entries(parts).map(([part, { look }]) => [part, sheet.frames.get(own(look, name)!)] as const)
    return [name, Object.fromEntries(shown.filter(([, frame]) => frame))]
  })
  return {
    kind: 'skeleton',
    texture: sheet.texture,
    file: (texture) => ({
      version: 1,
      textures: [texture],
      parts: Object.entries(parts).map(([name, { look, ...pose }]) => ({ name, ...pose })),
      skins: Object.fromEntries(skins),
      clips: Object.entries(clips).map(([name, own]) =>
        played(name, typeof own === 'string' ? clips[own] : own, parts),
      ),
    }),
  }
}

const isLook = (look: Look | Record<string, Look>): look is Look => typeof look.draw === 'function'

function played(name: string, clip: Clip | string | undefined, parts: Record<string, Part>): SkeletonClip {
  if (typeof clip !== 'object') throw new Error(`The clip "${name}" is another name for one that isn't there`)
  const { length, moves } = clip
  const tracks = Object.entries(moves).map(([target, values]) => {
    const [part, property] = target.split('.') as [string, Property]
    const pose = parts[part]
    if (!pose) throw new Error(`The clip "${name}" moves "${part}", which is no part`)
    const scaling = property === 'scaleX' || property === 'scaleY'
    const rest = property === 'alpha' ? 0 : (pose[property] ?? (scaling ? 1 : 0))
    const keys = spread(values!, length).map(([time, value, ease]): SkeletonKey => {
      const absolute = Math.round((scaling ? rest * value : rest + value) * 1000) / 1000
      return ease ? [time, absolute, ease] : [time, absolute]
    })
    return { part, property, keys }
  })
  return { name, length, tracks }
}

const spread = (values: number[] | SkeletonKey[], length: number): SkeletonKey[] =>
  values.map((value, i) =>
    typeof value === 'number' ? [Math.round((i * length) / Math.max(1, values.length - 1)), value, 'smooth'] : value,
  )

/** Pixels left empty around each picture: an edge that is drawn up to its frame's gets steps when the part turns. */
const MARGIN = 1

function pack(looks: Look[]): { texture: Picture; frames: Map<Look, SkeletonPicture> } {
  const packer = new MaxRectsPacker<{ width: number; height: number; x: number; y: number; look: Look }>(
    2048,
    2048,
    2,
    {
      pot: false,
      square: false,
    },
  )
  packer.addArray(
    looks.map((look) => {
      const density = look.density ?? 1
      const [width, height] = [look.width, look.height].map((length) => Math.ceil(length * density) + MARGIN * 2)
      return { width, height, x: 0, y: 0, look }
    }),
  )
  if (packer.bins.length > 1)
    throw new Error('The parts do not fit into one texture: give the large ones a lower density')
  const rects = packer.bins[0]?.rects ?? []
  return {
    texture: picture(
      packer.bins[0]?.width || 4,
      packer.bins[0]?.height || 4,
      ...rects.map(({ x, y, width, height, look }) =>
        at(x + MARGIN, y + MARGIN, width - MARGIN * 2, height - MARGIN * 2, scaled(look)),
      ),
    ),
    frames: new Map(
      rects.map(({ x, y, width, height, look }) => {
        const scale = 1 / (look.density ?? 1)
        const place = { x: look.x - MARGIN * scale, y: look.y - MARGIN * scale }
        return [look, { texture: 0, frame: [x, y, width, height], ...place, ...(scale !== 1 && { scale }) }]
      }),
    ),
  }
}

const scaled =
  ({ width, height, draw }: Look): Drawing =>
  (w, h) =>
    `<svg width="${w}" height="${h}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${draw(width, height)}</svg>`
