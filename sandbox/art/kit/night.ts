import type { Drawing } from './drawing.ts'
import { mix } from './palette.ts'

/** What shines goes on to do so: lamps behind doors and windows, stars, the moon. */
const SHINING = new Set(['#ffe27a', '#fed836', '#fff6cf', '#ffc93c'])

const DARK = '#22346f'

/** The same by night: bluer and darker, but for what shines. */
export const atNight =
  (...drawings: Drawing[]): Drawing =>
  (w, h) =>
    drawings
      .map((draw) => draw(w, h))
      .join('')
      .replace(/#[0-9a-f]{6}\b/gi, (colour) => dimmed(colour.toLowerCase()))
      .replace(/"#fff"/g, '"#b9c4ec"')

const dimmed = (colour: string) => (SHINING.has(colour) ? colour : mix(colour, DARK, 0.46))
