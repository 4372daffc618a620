import { createRequire } from 'node:module'
import { type Drawing, empty } from './drawing.ts'

const require = createRequire(import.meta.url)
const set = require('@iconify-json/fluent-emoji-flat/icons.json') as { icons: Record<string, { body: string }> }

/** One of the flat emoji by its name, as large as fits, in the middle. */
export function pictogram(name: string): Drawing {
  if (!hasPictogram(name)) throw new Error(`There is no pictogram "${name}"`)
  return (w, h) => {
    const size = Math.min(w, h)
    return `<svg x="${(w - size) / 2}" y="${(h - size) / 2}" width="${size}" height="${size}" viewBox="0 0 32 32" overflow="visible">${body(name)}</svg>`
  }
}

/** What stands on a control: a pictogram by its name, or any drawing. */
export type Sign = string | Drawing
export const sign = (of: Sign): Drawing => (typeof of === 'string' ? (of ? pictogram(of) : empty) : of)

export const hasPictogram = (name: string) => name in set.icons

/** Ids carry the pictogram's name: many share one drawing, and the same one twice does no harm. */
function body(name: string): string {
  const own = name.replace(/[^a-z0-9]/g, '')
  return set.icons[name].body
    .replace(/id="([^"]+)"/g, `id="${own}-$1"`)
    .replace(/url\(#([^)]+)\)/g, `url(#${own}-$1)`)
    .replace(/href="#([^"]+)"/g, `href="#${own}-$1"`)
}
