import type { Drawing } from '../drawing.ts'
import { mix } from '../palette.ts'

/** What shines goes on to do so: lamps behind doors and windows, stars, the moon. */
const SHINING = new Set(['#ffe27a', '#fed836', '#fff6cf', '#ffc93c'])

const DARK = '#1d4596'
/** How much of red, green and blue the lamps of a house leave it. */
const LAMPS = [0.78, 0.68, 0.92]

/** The land by night: bluer and darker, but for what shines. */
export const atNight = (...drawings: Drawing[]) => recoloured(drawings, (colour) => mix(colour, DARK, 0.45))

/** A house by night keeps its own colour, so that it is known. */
export const lampLit = (...drawings: Drawing[]) =>
  recoloured(drawings, (colour) => {
    const part = (i: number) => Math.round(Number.parseInt(colour.slice(i * 2 + 1, i * 2 + 3), 16) * LAMPS[i])
    return `#${[0, 1, 2].map((i) => part(i).toString(16).padStart(2, '0')).join('')}`
  })

const recoloured =
  (drawings: Drawing[], change: (colour: string) => string): Drawing =>
  (w, h) =>
    drawings
      .map((draw) => draw(w, h))
      .join('')
      .replace(/"#fff"/g, '"#ffffff"')
      .replace(/#[0-9a-f]{6}\b/gi, (colour) => {
        const plain = colour.toLowerCase()
        return SHINING.has(plain) ? plain : change(plain)
      })
