import { AIR, formOf, RIM } from '../../../../src/component/look/controls.ts'
import type { Drawing } from '../drawing.ts'
import { type Colour, paints } from '../palette.ts'
import { picture } from '../picture.ts'
import { board } from './controls.ts'

/** Where the coloured band ends. */
const BAND = 142

/** A card's ground: paper with a white rim, under a band in the colour of what it is about. */
const ground =
  (colour: Colour, tone: 'face' | 'edge'): Drawing =>
  (w, h) => {
    const [m, r] = [AIR + RIM, formOf('board').radius - RIM]
    const band = `M${m} ${BAND} V${m + r} a${r} ${r} 0 0 1 ${r} -${r} H${w - m - r} a${r} ${r} 0 0 1 ${r} ${r} V${BAND}z`
    return `${board()(w, h)}<path d="${band}" fill="${paints[colour][tone]}"/>`
  }

/** Cards stretch what lies between the corners, below the band. */
export const whole = (colour: Colour, tone: 'face' | 'edge' = 'face') => picture(172, 244, ground(colour, tone))

/** Rounds off the corners of a picture beneath it. */
export const frame: Drawing = (w, h) =>
  `<path fill-rule="evenodd" fill="#FFFDF6" d="M0 0H${w}V${h}H0Z M34 6H${w - 34}a28 28 0 0 1 28 28V${h - 34}a28 28 0 0 1 -28 28H34a28 28 0 0 1 -28 -28V34a28 28 0 0 1 28 -28Z"/>`
