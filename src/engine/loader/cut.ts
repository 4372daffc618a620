import { Rectangle, Texture } from 'pixi.js'

const strips = new WeakMap<Texture, Map<string, Texture[]>>()

/**
 * Cuts a picture into equal parts, row by row: a button's states, a clip's frames, a strip's glyphs. All who ask for
 * the same cut share its parts.
 */
export function cut(texture: Texture, columns: number, rows: number): Texture[] {
  let cuts = strips.get(texture)
  if (!cuts) strips.set(texture, (cuts = new Map()))
  const key = `${columns},${rows}`
  let parts = cuts.get(key)
  if (!parts) {
    parts = []
    const width = texture.orig.width / columns
    const height = texture.orig.height / rows
    for (let i = 0; i < columns * rows; i++)
      parts.push(part(texture, (i % columns) * width, Math.floor(i / columns) * height, width, height))
    cuts.set(key, parts)
  }
  return parts
}

/** A part of a picture. Its transparent edges may be missing in the atlas, so only what is there is drawn. */
function part(texture: Texture, x: number, y: number, width: number, height: number): Texture {
  const { source, frame } = texture
  const trim = texture.trim ?? new Rectangle(0, 0, frame.width, frame.height)
  const left = Math.max(x, trim.x)
  const top = Math.max(y, trim.y)
  const right = Math.min(x + width, trim.x + trim.width)
  const bottom = Math.min(y + height, trim.y + trim.height)
  if (right <= left || bottom <= top)
    return new Texture({
      source,
      frame: new Rectangle(),
      orig: new Rectangle(0, 0, width, height),
      trim: new Rectangle(),
    })
  return new Texture({
    source,
    frame: new Rectangle(frame.x + left - trim.x, frame.y + top - trim.y, right - left, bottom - top),
    orig: new Rectangle(0, 0, width, height),
    trim: new Rectangle(left - x, top - y, right - left, bottom - top),
  })
}
