import { at, type Drawing, layers, share } from './drawing.ts'
import { type Lettering, words } from './words.ts'

/** A picture of its natural size, which pages rely on. */
export interface Picture {
  kind: 'picture'
  width: number
  height: number
  draw: Drawing
}

/** A picture from drawings over each other. */
export const picture = (width: number, height: number, ...drawings: Drawing[]): Picture => ({
  kind: 'picture',
  width,
  height,
  draw: layers(...drawings),
})

/** With fewer pixels, for large pictures whose nodes say how large they are: they take most of a tablet's memory. */
export const coarse = (scale: number, { width, height, draw }: Picture): Picture =>
  picture(width * scale, height * scale, () => `<g transform="scale(${scale})">${draw(width, height)}</g>`)

/** The states of a button or box, one below the other, each `height` high: normal, (over,) pressed. */
export const states = (width: number, height: number, ...drawings: Drawing[]): Picture =>
  picture(width, height * drawings.length, ...drawings.map((draw, i) => at(0, i * height, width, height, draw)))

/** A font strip: one cell of equal size for each character of `sheet`, side by side. */
export function glyphs(
  width: number,
  height: number,
  sheet: string,
  look: Lettering | ((character: string) => Drawing) = {},
): Picture {
  const characters = [...sheet]
  const glyph = typeof look === 'function' ? look : (c: string) => share(0.04, 0.04, 0.92, 0.92, words(c, look))
  return picture(
    width * characters.length,
    height,
    ...characters.map((c, i) => at(i * width, 0, width, height, glyph(c))),
  )
}

/** Pictures for a numbered range of paths: `numbered('x/#.png', 0, 9, (n) => picture(…))`. */
export const numbered = <T>(path: string, from: number, to: number, make: (n: number) => T): Record<string, T> =>
  Object.fromEntries(
    Array.from({ length: to - from + 1 }, (_, i) => [path.replace('#', String(from + i)), make(from + i)]),
  )

export const svg = ({ width, height, draw }: Picture) =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${draw(width, height)}</svg>`
