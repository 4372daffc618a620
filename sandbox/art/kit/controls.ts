import {
  AIR,
  type Colour as Dye,
  EDGE,
  formOf,
  type Control as Name,
  RIM,
} from '../../../src/component/look/controls.ts'
import { at, type Drawing, empty, round } from './drawing.ts'
import { C, type Colour, mix, paints } from './palette.ts'
import { pictogram } from './pictograms.ts'
import { type Picture, picture } from './picture.ts'
import type { Sign } from './shapes.ts'
import { words } from './words.ts'

// One maker for all that stretches. What is raised (buttons, boards, badges) has the same rim, edge and shadow; what is
// written into (fields, rows) lies flat within a thin line.

/** A control for any box that has room for its corners, with what it leaves free round itself for its shadow. */
export interface Control {
  draw: Drawing
  air: number
}

interface Make {
  /** Of the outer corners. */
  radius: number
  face: string
  rim?: string
  edge?: string
  /** Lies on the ground, without rim, edge and shadow. */
  flat?: boolean
  light?: boolean
}

const box = (x: number, y: number, w: number, h: number, r: number, fill: string, more = '') =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(w)}" height="${round(h)}" rx="${round(Math.max(0, Math.min(r, w / 2, h / 2)))}" fill="${fill}" ${more}/>`

const SHADOW = `<defs><filter id="lifted" x="-15%" y="-15%" width="130%" height="140%"><feDropShadow dx="0" dy="5" stdDeviation="3.2" flood-color="${C.shadow}" flood-opacity=".24"/></filter></defs>`

const flat = ({ radius, face, rim = '#FFFFFF' }: Make): Control => ({
  air: 0,
  draw: (w, h) => box(0, 0, w, h, radius, rim) + box(4, 4, w - 8, h - 8, radius - 4, face),
})

const raised = ({ radius, face, rim = '#FFFFFF', edge = '#CFDFE8', light }: Make): Control => ({
  air: AIR,
  draw: (w, h) => {
    const [bw, bh] = [w - AIR * 2, h - AIR * 2]
    const inner = [AIR + RIM, AIR + RIM, bw - RIM * 2, bh - EDGE - RIM * 2, radius - RIM] as const
    const glint = light && box(AIR + radius * 0.72, AIR + RIM + 9, bw - radius * 1.44, 11, 6, '#fff', 'opacity=".38"')
    // The edge begins just below the rim's own: its colour would shine through there.
    return `${SHADOW}<g filter="url(#lifted)">${box(AIR, AIR + 1, bw, bh - 1, radius, edge)}</g>${box(AIR, AIR, bw, bh - EDGE, radius, rim)}${box(...inner, face)}${glint || ''}`
  },
})

/** A pill's corners for its height, the room for its shadow included. */
const pill = (height: number) => (height - AIR * 2 - EDGE) / 2

/** The one rule for words: white on a colour, outlined in its edge (darker on yellow); ink on anything pale. */
export const label = (text: string | number, colour: Colour | 'paper' = 'paper', size?: number): Drawing => {
  const pale = colour === 'paper' || colour === 'white' || colour === 'cream'
  const outline =
    colour === 'yellow' ? '#C07A00' : !pale && mix(paints[colour].edge, C.ink, colour === 'grey' ? 0.5 : 0.12)
  return words(text, { size, fill: pale ? C.ink : '#fff', ...(outline && { outline }) })
}

/** A pill for one height: the large one, in a colour, is what to do; the small white one what else can be done. */
export const button = (colour: Colour = 'green', height = 178): Control => {
  const radius = pill(height)
  if (colour === 'white') return raised({ radius, face: '#E6F4FC', edge: '#A6C8DA' })
  return raised({ radius, face: paints[colour].face, edge: paints[colour].edge, light: true })
}

/** A board for notes and pages; a coloured rim says what it is about. */
export const board = (colour: Colour = 'white', radius = formOf('board').radius): Control =>
  raised({ radius, face: C.paper, ...(colour !== 'white' && { rim: paints[colour].face, edge: paints[colour].edge }) })

/** Where something is typed or chosen; orange while it is in use. */
export const field = (colour: Colour = 'white', height = 116): Control =>
  flat({
    radius: height / 2,
    face: colour === 'white' ? '#EFF7FB' : '#FFFFFF',
    rim: colour === 'white' ? '#CBDFE9' : paints[colour].face,
  })

/** One line of a list; the chosen one is green. */
export const row = (colour: Colour = 'white'): Control =>
  flat({
    radius: formOf('row').radius,
    face: colour === 'white' ? '#F4FAFD' : paints[colour].pale,
    rim: colour === 'white' ? '#DCEAF1' : paints[colour].face,
  })

/** A small pill for a state or a count. */
export const badge = (colour: Colour = 'orange', height = 94): Control =>
  raised({ radius: pill(height), face: paints[colour].face, edge: paints[colour].edge })

const family: Record<Name, (colour: Colour) => Control> = { button, board, field, row, badge }

/** The smallest picture of a control that layouts stretch by its borders. */
export function stretching(name: Name, colour: Dye = 'white'): Picture {
  const { top, right, bottom, left } = formOf(name).borders
  return picture(left + 4 + right, top + 4 + bottom, family[name](colour).draw)
}

/** A control at a place, with what stands on it, seen from its upper left corner. The room for its shadow lies outside. */
export const put = (x: number, y: number, w: number, h: number, of: Control, ...content: Drawing[]): Drawing =>
  at(x - of.air, y - of.air, w + of.air * 2, h + of.air * 2, of.draw, at(of.air, of.air, w, h, ...content))

/** A button with its words, and a pictogram before them if asked. */
export const pressable = (
  x: number,
  y: number,
  w: number,
  h: number,
  text: string,
  colour: Colour = 'green',
  icon: Sign = '',
): Drawing => {
  const face = h - EDGE
  const sign = typeof icon === 'string' ? icon && pictogram(icon) : icon
  const size = Math.min(face * 0.44, (w - face * (sign ? 1.3 : 0.6)) / Math.max(text.length, 1))
  const room = sign ? face * 0.66 : 0
  const start = (w - room - text.length * size * 0.92) / 2
  return put(
    x,
    y,
    w,
    h,
    button(colour, h + AIR * 2),
    at(start - face * 0.04, face * 0.22, face * 0.56, face * 0.56, sign || empty),
    at(start + room - 20, 0, text.length * size * 0.92 + 40, face, label(text, colour, size)),
  )
}

/** Round, for closing and going back: 96 and larger. */
export const roundButton = (x: number, y: number, size: number, colour: Colour, icon: Drawing): Drawing =>
  put(
    x,
    y,
    size,
    size + EDGE,
    badge(colour, size + EDGE + AIR * 2),
    at(size * 0.2, size * 0.2, size * 0.6, size * 0.6, icon),
  )
