/**
 * A skeleton file (`.sk`, JSON): a figure from parts that turn about their joints.
 *
 * Lengths are pixels, angles degrees clockwise, times ms. The figure's own (0, 0) is where its holder places it,
 * usually between its feet or at its middle.
 */
export interface SkeletonFile {
  version: 1
  /** Pictures, named relative to this file's folder; parts cut their frames from them. */
  textures: string[]
  /** Drawn in this order; a part's parent stands before it. */
  parts: SkeletonPart[]
  /** Skins by name: which picture each part shows. The first is shown until another is chosen. */
  skins: Record<string, Record<string, SkeletonPicture>>
  /** Clips in the order of their indices. */
  clips: SkeletonClip[]
}

/** Its joint in the parent's space, and the pose it rests in. */
export interface SkeletonPart {
  name: string
  parent?: string
  x?: number
  y?: number
  rotation?: number
  scaleX?: number
  scaleY?: number
  alpha?: number
}

/**
 * A frame of a texture, and where its upper left corner lies from the part's joint. Its outermost pixels should be
 * transparent, else the part's edges have steps when it turns.
 */
export interface SkeletonPicture {
  texture: number
  frame: [x: number, y: number, width: number, height: number]
  x: number
  y: number
  /** Drawn at this scale; 1 where it isn't given. Lets pictures be stored smaller than they are shown. */
  scale?: number
}

export interface SkeletonClip {
  name: string
  /** Ms. */
  length: number
  tracks: SkeletonTrack[]
}

/** What one property of a part does during a clip. Values replace the rest pose's; between keys it moves. */
export interface SkeletonTrack {
  part: string
  property: 'x' | 'y' | 'rotation' | 'scaleX' | 'scaleY' | 'alpha'
  keys: SkeletonKey[]
}

/** `ease` holds for the way to the next key: `line` (the default), `smooth` (slow at both ends) or `jump`. */
export type SkeletonKey = [time: number, value: number, ease?: 'line' | 'smooth' | 'jump']
