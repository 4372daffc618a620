import { Rectangle, Texture, type TextureSource } from 'pixi.js'

/** An atlas file (`.atlas`, JSON): where each picture lies in the images beside it. */
export interface AtlasFile {
  frames: Record<string, AtlasFrame>
  meta: {
    /** File names, comma separated. */
    image: string
    /** A picture's path is this and its frame's name. */
    prefix: string
  }
}

export interface AtlasFrame {
  /** `idx` says which of the images. */
  frame: { x: number; y: number; w: number; h: number; idx?: number }
  /** Transparent edges are cut off: where the rest lies in the picture, and the picture's whole size. */
  spriteSourceSize: { x: number; y: number }
  sourceSize: { w: number; h: number }
}

/** Paths of an atlas's images. */
export function atlasImages(path: string, file: AtlasFile): string[] {
  const folder = path.slice(0, path.lastIndexOf('/') + 1)
  return file.meta.image.split(',').map((name) => folder + name.trim())
}

/** A picture of an atlas. */
export function frameTexture({ frame, spriteSourceSize, sourceSize }: AtlasFrame, pages: TextureSource[]): Texture {
  const { x, y, w, h, idx = 0 } = frame
  const whole = sourceSize.w === w && sourceSize.h === h
  return new Texture({
    source: pages[idx],
    frame: new Rectangle(x, y, w, h),
    orig: new Rectangle(0, 0, sourceSize.w, sourceSize.h),
    trim: whole ? undefined : new Rectangle(spriteSourceSize.x, spriteSourceSize.y, w, h),
  })
}
