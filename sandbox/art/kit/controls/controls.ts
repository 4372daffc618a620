import { AIR, EDGE, formOf, type Control as Name, RIM } from '../../../../src/component/look/controls.ts'
import { outlines } from '../../../../src/component/look/words.ts'
import { at, type Drawing, empty, layers, round } from '../drawing.ts'
import { C, type Colour, mix, type Paint, paints, pressed } from '../palette.ts'
import { type Sign, sign } from '../pictograms.ts'
import { type Picture, picture, states } from '../picture.ts'
import { words } from '../words.ts'

// One maker for all that is pressed, read or written on. What is raised has the same rim, edge and shadow; what is
// written into lies flat within a thin line. Drawn in a box they look as the client shows them stretched to it.

/** A drawing that knows which of the family it is. */
export type Control = Drawing & { form: Name }

interface Make {
  face: string
  rim?: string
  edge?: string
  /** Light along the top. */
  light?: boolean
  down?: boolean
}

const control = (form: Name, make: Make): Control =>
  Object.assign(
    (w: number, h: number) => {
      const s = shrink(form, w, h)
      const draw = formOf(form).flat ? flat : raised
      return scaled(s, draw(w / s, h / s, formOf(form).radius, make))
    },
    { form },
  )

const scaled = (s: number, svg: string) => `<g transform="scale(${Math.round(s * 10000) / 10000})">${svg}</g>`

/** A box that is smaller than a control's borders makes all of it smaller, as the client does. */
function shrink(form: Name, w: number, h: number) {
  const { top, right, bottom, left } = formOf(form).borders
  return Math.min(1, w / (left + right), h / (top + bottom))
}

const flat = (w: number, h: number, radius: number, { face, rim = '#FFFFFF' }: Make) =>
  box(0, 0, w, h, radius, rim) + box(4, 4, w - 8, h - 8, radius - 4, face)

function raised(w: number, h: number, radius: number, { face, rim = '#FFFFFF', edge = '#CFDFE8', light, down }: Make) {
  const [bw, bh, top] = [w - AIR * 2, h - AIR * 2 - EDGE, AIR + (down ? EDGE * 0.6 : 0)]
  const low = AIR + bh + EDGE - top
  const glint = light && box(AIR + radius * 0.72, top + RIM + 9, bw - radius * 1.44, 11, 6, '#fff', 'opacity=".38"')
  // The edge begins just below the rim's own: its colour would shine through there.
  return `${SHADOW}<g filter="url(#lifted)">${box(AIR, top + 1, bw, low - 1, radius, edge)}</g>${box(AIR, top, bw, bh, radius, rim)}${box(AIR + RIM, top + RIM, bw - RIM * 2, bh - RIM * 2, radius - RIM, face)}${glint || ''}`
}

const SHADOW = `<defs><filter id="lifted" x="-15%" y="-15%" width="130%" height="140%"><feDropShadow dx="0" dy="5" stdDeviation="3.2" flood-color="${C.shadow}" flood-opacity=".24"/></filter></defs>`

const box = (x: number, y: number, w: number, h: number, r: number, fill: string, more = '') =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(Math.max(0, w))}" height="${round(Math.max(0, h))}" rx="${round(Math.max(0, Math.min(r, w / 2, h / 2)))}" fill="${fill}" ${more}/>`

/** A pill: the large one, in a colour, is what to do; the smaller white or quiet one what else can be done. */
export const button = (colour: Colour = 'green', { down = false, quiet = false } = {}): Control => {
  if (colour === 'white') return control('button', { face: '#E6F4FC', edge: '#A6C8DA', down })
  const { face, edge, pale } = down ? pressed(paints[colour]) : paints[colour]
  if (quiet) return control('button', { face: pale, edge: mix(pale, face, 0.55), down })
  return control('button', { face, edge, light: true, down })
}

/** A board for notes and pages; a coloured rim says what it is about. */
export const board = (colour: Colour = 'white', body: string = C.paper): Control =>
  control('board', {
    face: body,
    ...(colour !== 'white' && { rim: paints[colour].face, edge: paints[colour].edge }),
  })

/** Where something is typed or chosen; orange while it is in use. */
export const field = (colour: Colour = 'white'): Control =>
  control(
    'field',
    colour === 'white' ? { face: '#EFF7FB', rim: '#CBDFE9' } : { face: '#FFFFFF', rim: paints[colour].face },
  )

/** One line of a list; the chosen one is green. */
export const row = (colour: Colour = 'white'): Control =>
  control(
    'row',
    colour === 'white' ? { face: '#F4FAFD', rim: '#DCEAF1' } : { face: paints[colour].pale, rim: paints[colour].face },
  )

/** A small pill for a state or a count. */
export const badge = (colour: Colour = 'orange'): Control =>
  control('badge', { face: paints[colour].face, edge: paints[colour].edge })

/** Round, in the middle of its box, with what stands on it: for closing, going back, and whatever has a pictogram. */
export const disc =
  (icon: Sign = '', colour: Colour | Pick<Paint, 'face' | 'edge'> = 'cream'): Drawing =>
  (w, h) => {
    const { radius } = formOf('button')
    const [width, height] = [(radius + AIR) * 2, (radius + AIR) * 2 + EDGE]
    const s = Math.min(w / width, h / height)
    const { face, edge } = typeof colour === 'string' ? paints[colour] : colour
    const inner = radius * 1.24
    const place = AIR + radius - inner / 2
    const all = layers(control('button', { face, edge }), at(place, place, inner, inner, sign(icon)))
    return `<g transform="translate(${round((w - width * s) / 2)} 0) scale(${round(s * 1000) / 1000})">${all(width, height)}</g>`
  }

/** The one rule for words: white on a colour, with its outline; ink on anything pale. */
export const label = (text: string | number, colour: Colour | 'paper' = 'paper', size?: number): Drawing => {
  const outline = colour === 'paper' ? undefined : outlines[colour]
  return words(text, { size, fill: outline ? '#fff' : C.ink, outline })
}

/** A button with its words, and a pictogram before them if asked. */
export const worded =
  (text: string, colour: Colour = 'green', { icon = '' as Sign, down = false } = {}): Drawing =>
  (w, h) => {
    const s = shrink('button', w, h)
    const [left, top] = [AIR * s, (AIR + (down ? EDGE * 0.6 : 0)) * s]
    const [width, face] = [w - left * 2, h - (AIR * 2 + EDGE) * s]
    const size = Math.min(face * 0.48, (width - face * (icon ? 1.3 : 0.6)) / Math.max(text.length, 1))
    const room = icon ? face * (text ? 0.66 : 0.56) : 0
    const wide = text.length * size * 0.92
    const start = left + (width - room - wide) / 2
    return layers(
      button(colour, { down }),
      at(start, top + face * 0.22, face * 0.56, face * 0.56, sign(icon)),
      at(start + room - 20, top, wide + 40, face, label(text, colour, size)),
    )(w, h)
  }

/** The states of a button below each other, each `height` high: normal, (over,) pressed. */
export const buttonStates = (width: number, height: number, text = '', colour: Colour = 'green', count = 2): Picture =>
  states(width, height, ...Array.from({ length: count }, (_, i) => worded(text, colour, { down: i === count - 1 })))

/** A board's piece or a keyboard's key, with what stands on it. */
export const tile =
  (
    text: string | number = '',
    { colour = 'white' as Colour, fill = C.ink as string, icon = '' as Sign } = {},
  ): Drawing =>
  (w, h) => {
    const { edge, pale } = paints[colour]
    const face = colour === 'cream' ? paints.yellow.pale : paints[colour].face
    const s = Math.min(1, Math.min(w, h) / TILE)
    const [left, low] = [AIR * s, (AIR + EDGE) * s]
    return layers(
      (w, h) =>
        scaled(
          s,
          raised(w / s, h / s, TILE * 0.22, { face, rim: colour === 'white' ? face : mix(face, pale, 0.5), edge }),
        ),
      at(
        left * 2.2,
        left + h * 0.08,
        w - left * 4.4,
        h - left - low - h * 0.16,
        icon ? sign(icon) : text === '' ? empty : words(text, { fill }),
      ),
    )(w, h)
  }

/** Smaller tiles are smaller as a whole. */
const TILE = 190

/** A badge with its words. */
export const tag =
  (text: string | number, colour: Colour = 'orange'): Drawing =>
  (w, h) =>
    layers(badge(colour), at(h * 0.24, h * 0.16, w - h * 0.48, h * 0.56, label(text, colour)))(w, h)

/** The smallest picture of a control that layouts stretch by its borders. */
export const stretching = (form: Name, colour: Colour): Picture => stretchingAs(family[form](colour))

/** The smallest picture of any control that stretches: `stretchingAs(button('green', { quiet: true }))`. */
export function stretchingAs(of: Control): Picture {
  const { top, right, bottom, left } = formOf(of.form).borders
  return picture(left + 4 + right, top + 4 + bottom, of)
}

const family: Record<Name, (colour: Colour) => Control> = { button, board, field, row, badge }

/** A control whose corners lie within a border that isn't the family's own: where a page's borders are given. */
export const within =
  (border: number, of: Control): Drawing =>
  (w, h) => {
    const s = Math.min(1, border / formOf(of.form).borders.bottom)
    return scaled(s, of(w / s, h / s))
  }

/** A control at a place, with what stands on it, seen from its upper left corner. The room for its shadow lies outside. */
export const put = (x: number, y: number, w: number, h: number, of: Control, ...content: Drawing[]): Drawing => {
  const air = airOf(of.form, h)
  return at(x - air, y - air, w + air * 2, h + air * 2, of, at(air, air, w, h, ...content))
}

function airOf(form: Name, h: number) {
  const { borders, flat } = formOf(form)
  return flat ? 0 : AIR * Math.min(1, h / (borders.top + borders.bottom - AIR * 2))
}

/** `worded` at a place, as `put` has it. */
export const pressable = (
  x: number,
  y: number,
  w: number,
  h: number,
  text: string,
  colour: Colour = 'green',
  icon: Sign = '',
): Drawing => {
  const air = airOf('button', h)
  return at(x - air, y - air, w + air * 2, h + air * 2, worded(text, colour, { icon }))
}

/** `disc` at a place: 96 and larger. */
export const roundButton = (x: number, y: number, size: number, colour: Colour, icon: Drawing): Drawing => {
  const { radius } = formOf('button')
  const s = size / (radius * 2)
  return at(x - AIR * s, y - AIR * s, size + AIR * 2 * s, size + (AIR * 2 + EDGE) * s, disc(icon, colour))
}
