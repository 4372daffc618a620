import type { AtlasFile, AtlasFrame } from '../../src/engine/loader/atlas.ts'
import { at } from './kit/drawing.ts'
import { MaxRectsPacker } from './kit/packer.ts'
import { type Picture, picture } from './kit/picture.ts'

const largest = 2048
/** Backgrounds stay loose files: they would crowd everything else out. */
const tooLarge = 1000

/** Packs the pictures that lie below an atlas's folder into one texture beside it. */
export function packAtlas(path: string, pictures: Map<string, Picture>): { file: AtlasFile; texture: Picture } {
  const prefix = path.replace(/\.atlas$/, '/')
  const packer = new MaxRectsPacker<Packed>(largest, largest, 2, { smart: true, pot: false, square: false })
  packer.addArray(
    fitting([...pictures].filter(([name]) => name.startsWith(prefix))).map(([name, of]) => ({
      name: name.slice(prefix.length),
      of,
      width: Math.ceil(of.width),
      height: Math.ceil(of.height),
      x: 0,
      y: 0,
    })),
  )

  // What does not fit into the first texture stays loose too.
  const bin = packer.bins[0]
  const rects = bin?.rects ?? []
  const frames = rects.map(({ name, x, y, width: w, height: h }): [string, AtlasFrame] => [
    name,
    { frame: { x, y, w, h, idx: 0 }, spriteSourceSize: { x: 0, y: 0 }, sourceSize: { w, h } },
  ])
  return {
    file: {
      frames: Object.fromEntries(frames.sort(([a], [b]) => (a < b ? -1 : 1))),
      meta: { image: prefix.slice(prefix.lastIndexOf('/', prefix.length - 2) + 1, -1).concat('.png'), prefix },
    },
    texture: picture(
      bin?.width || 4,
      bin?.height || 4,
      ...rects.map(({ x, y, width, height, of }) => at(x, y, width, height, clipped(of))),
    ),
  }
}

interface Packed {
  name: string
  of: Picture
  width: number
  height: number
  x: number
  y: number
}

/** The smallest first, as many as the texture has room for: they are the ones that save requests. */
function fitting(pictures: [string, Picture][]): [string, Picture][] {
  let room = largest * largest * 0.85
  return pictures
    .filter(([, { width, height }]) => Math.max(width, height) <= tooLarge)
    .sort(([, a], [, b]) => a.width * a.height - b.width * b.height)
    .filter(([, { width, height }]) => (room -= width * height) > 0)
}

/** A frame may not draw into its neighbours. */
const clipped =
  ({ draw }: Picture) =>
  (w: number, h: number) =>
    `<svg width="${w}" height="${h}" viewBox="0 0 ${w} ${h}">${draw(w, h)}</svg>`
