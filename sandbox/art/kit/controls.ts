import { at, type Drawing, empty, round } from './drawing.ts'
import { C, type Colour, mix, paints } from './palette.ts'
import { pictogram } from './pictograms.ts'
import { type Picture, picture } from './picture.ts'
import type { Sign } from './shapes.ts'
import { words } from './words.ts'

// One maker for all that stretches, and each says itself how it may be stretched. What is raised (buttons, boards,
// badges) has the same rim, edge and shadow; what is written into (fields, rows) lies flat within a thin line.

/** The edges that a nine-slice picture doesn't stretch, as a page's picture takes them. */
export interface Borders {
  top: number
  right: number
  bottom: number
  left: number
}

/** A control for any box that has room for its borders: corners, rim, edge and shadow all lie within them. */
export interface Control {
  draw: Drawing
  borders: Borders
  /** Its smallest picture: store this one, and stretch it by its borders. */
  picture: Picture
}

/** Room round each control for its shadow, the rim's width, and the depth of the edge below. */
export const AIR = 12
const RIM = 8
const EDGE = 10

interface Make {
  /** Of the outer corners. */
  radius: number
  face: string
  rim?: string
  edge?: string
  /** Lies on the ground, without rim, edge and shadow: fields and rows. */
  flat?: boolean
  light?: boolean
}

const box = (x: number, y: number, w: number, h: number, r: number, fill: string, more = '') =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(w)}" height="${round(h)}" rx="${round(Math.max(0, Math.min(r, w / 2, h / 2)))}" fill="${fill}" ${more}/>`

const SHADOW = `<defs><filter id="lifted" x="-15%" y="-15%" width="130%" height="140%"><feDropShadow dx="0" dy="5" stdDeviation="3.2" flood-color="${C.shadow}" flood-opacity=".24"/></filter></defs>`

function control({ radius, face, rim = '#FFFFFF', edge = '#CFDFE8', flat, light }: Make): Control {
  const low = flat ? 0 : EDGE
  // The border holds the whole corner, so that no curve is ever stretched.
  const side = AIR + radius
  const borders = { top: side, right: side, bottom: side + low, left: side }
  const draw: Drawing = (w, h) => {
    const [bw, bh] = [w - AIR * 2, h - AIR * 2]
    const inner = [AIR + RIM, AIR + RIM, bw - RIM * 2, bh - low - RIM * 2, radius - RIM] as const
    if (flat) return box(AIR, AIR, bw, bh, radius, rim) + box(AIR + 4, AIR + 4, bw - 8, bh - 8, radius - 4, face)
    const glint = light && box(AIR + radius * 0.72, AIR + RIM + 9, bw - radius * 1.44, 11, 6, '#fff', 'opacity=".38"')
    return `${SHADOW}<g filter="url(#lifted)">${box(AIR, AIR + low, bw, bh - low, radius, edge)}</g>${box(AIR, AIR, bw, bh - low, radius, rim)}${box(...inner, face)}${glint || ''}`
  }
  const size = side * 2 + 4
  return { draw, borders, picture: picture(size, size + low, draw) }
}

/** The one rule for words: white on a colour, outlined in its edge (darker on yellow); ink on anything pale. */
export const label = (text: string | number, colour: Colour | 'paper' = 'paper', size?: number): Drawing => {
  const pale = colour === 'paper' || colour === 'white' || colour === 'cream'
  const outline =
    colour === 'yellow' ? '#C07A00' : !pale && mix(paints[colour].edge, C.ink, colour === 'grey' ? 0.5 : 0.12)
  return words(text, { size, fill: pale ? C.ink : '#fff', ...(outline && { outline }) })
}

/** A pill for one height: the large one, in a colour, is what to do; the small white one what else can be done. */
export const button = (colour: Colour = 'green', height = 152): Control => {
  const radius = (height - AIR * 2 - EDGE) / 2
  if (colour === 'white') return control({ radius, face: '#E6F4FC', edge: '#A6C8DA' })
  return control({ radius, face: paints[colour].face, edge: paints[colour].edge, light: true })
}

/** A board for notes and pages; a coloured rim says what it is about. */
export const board = (colour: Colour = 'white', radius = 72): Control =>
  control({
    radius,
    face: C.paper,
    ...(colour !== 'white' && { rim: paints[colour].face, edge: paints[colour].edge }),
  })

/** Where something is typed or chosen; orange while it is in use. */
export const field = (active = false, height = 124): Control =>
  control({
    radius: (height - AIR * 2) / 2,
    face: active ? '#FFFFFF' : '#EFF7FB',
    rim: active ? paints.orange.face : '#CBDFE9',
    flat: true,
  })

/** One line of a list; the chosen one is green. */
export const row = (chosen = false): Control =>
  control({
    radius: 40,
    face: chosen ? paints.green.pale : '#F4FAFD',
    rim: chosen ? paints.green.face : '#DCEAF1',
    flat: true,
  })

/** A small pill for a state or a count. */
export const badge = (colour: Colour = 'orange', height = 80): Control =>
  control({ radius: (height - AIR * 2 - EDGE) / 2, face: paints[colour].face, edge: paints[colour].edge })

/** A control at a place, with what stands on it, seen from its upper left corner. The room for its shadow lies outside. */
export const put = (x: number, y: number, w: number, h: number, of: Control, ...content: Drawing[]): Drawing =>
  at(x - AIR, y - AIR, w + AIR * 2, h + AIR * 2, of.draw, () => at(AIR, AIR, w, h, ...content)(w, h))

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
