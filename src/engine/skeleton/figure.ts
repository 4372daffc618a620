import { Rectangle, Texture } from 'pixi.js'
import type { SkeletonClip, SkeletonFile, SkeletonKey, SkeletonPart, SkeletonPicture, SkeletonTrack } from './format'

export type Property = SkeletonTrack['property']

/** A skeleton file made ready for drawing. All skeletons of a file share it. */
export interface Figure {
  joints: Joint[]
  /** In the order of their indices. */
  skins: Skin[]
  clips: Clip[]
  textures: Texture[]
}

/** A view to draw: it hangs on the joint before it that `parent` names, or on none if that is -1. */
export interface Joint {
  part: SkeletonPart
  parent: number
  /** Whether it shows its part's picture. */
  shown: boolean
}

export interface Skin {
  name: string
  /** What each joint shows. */
  looks: (Look | undefined)[]
}

/** A picture, and where it lies from its joint. */
export interface Look {
  texture: Texture
  minX: number
  minY: number
  maxX: number
  maxY: number
}

export interface Clip {
  name: string
  length: number
  tracks: Track[]
}

/** What a property of a joint does during a clip, and its value at rest. */
export interface Track {
  joint: number
  property: Property
  keys: SkeletonKey[]
  rest: number
}

/** Throws if the file makes no sense. */
export function figureOf(file: SkeletonFile, textures: Texture[]): Figure {
  const joints = jointsOf(file.parts)
  return {
    joints,
    skins: Object.entries(file.skins).map(([name, pictures]) => {
      const looks = joints.map(({ part, shown }) => {
        const picture = shown && pictures[part.name]
        return picture ? lookOf(picture, textures[picture.texture]) : undefined
      })
      return { name, looks }
    }),
    clips: file.clips.map((clip) => clipOf(clip, joints)),
    textures,
  }
}

/** The value of a property at a time of its clip. */
export function valueAt(keys: SkeletonKey[], time: number): number {
  let next = 0
  while (next < keys.length && keys[next][0] <= time) next++
  if (next === 0) return keys[0][1]
  // Read by index: taking keys apart would leave garbage in each tick.
  const from = keys[next - 1]
  if (next === keys.length || from[2] === 'jump') return from[1]
  const to = keys[next]
  const share = (time - from[0]) / (to[0] - from[0])
  return from[1] + (to[1] - from[1]) * (from[2] === 'smooth' ? share * share * (3 - 2 * share) : share)
}

/**
 * A tree is drawn branch by branch, but a file may draw a hand after a head that came after its arm. Such a part hangs
 * on a second, empty joint of its parent, which moves like the first.
 */
function jointsOf(parts: SkeletonPart[]): Joint[] {
  const joints: Joint[] = []
  const jointOf = (name: string | undefined): number => {
    const latest = joints.findLastIndex(({ part }) => part.name === name)
    if (latest < 0) return -1
    for (let i = joints.length - 1; i >= 0; i = joints[i].parent) if (i === latest) return i
    const { part } = joints[latest]
    return joints.push({ part, parent: jointOf(part.parent), shown: false }) - 1
  }
  for (const part of parts) joints.push({ part, parent: jointOf(part.parent), shown: true })
  return joints
}

function lookOf({ frame, x, y, scale = 1 }: SkeletonPicture, { source }: Texture): Look {
  const [left, top, width, height] = frame
  const texture = new Texture({ source, frame: new Rectangle(left, top, width, height) })
  return { texture, minX: x, minY: y, maxX: x + width * scale, maxY: y + height * scale }
}

function clipOf({ name, length, tracks }: SkeletonClip, joints: Joint[]): Clip {
  const moves = tracks.flatMap(({ part, property, keys }) =>
    joints.flatMap((joint, index): Track[] => {
      if (joint.part.name !== part || !keys.length) return []
      const own = keys.map(([time, value, ease]): SkeletonKey => [time, value * unitOf(property), ease])
      return [{ joint: index, property, keys: own, rest: restOf(joint.part, property) }]
    }),
  )
  return { name, length, tracks: moves }
}

/** What a property is when no clip moves it. */
export function restOf(part: SkeletonPart, property: Property): number {
  const usual = property === 'x' || property === 'y' || property === 'rotation' ? 0 : 1
  return (part[property] ?? usual) * unitOf(property)
}

/** Files have angles in degrees, the renderer has them in radians. */
function unitOf(property: Property): number {
  return property === 'rotation' ? Math.PI / 180 : 1
}
