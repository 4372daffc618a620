import { type Drawing, round, share, turned } from './drawing.ts'
import { C, type Colour, type Paint, paints, pressed } from './palette.ts'
import { pictogram } from './pictograms.ts'
import { words } from './words.ts'

/** What stands on a button or tile: a pictogram by its name, or any drawing. */
export type Sign = string | Drawing

const sign = (of: Sign) => (typeof of === 'string' ? of && pictogram(of) : of)

/** The room that a raised thing leaves round itself for its shadow. */
export const margin = (w: number, h: number) => Math.min(10, Math.min(w, h) * 0.05)

/** A plain round-cornered area; `radius` defaults to a pill. */
export const area =
  (fill: string, radius = 9999, alpha = 1): Drawing =>
  (w, h) =>
    box(0, 0, w, h, radius, fill, alpha === 1 ? '' : `opacity="${alpha}"`)

/** The big round button: edge below, light along the top, white words outlined in the edge's colour. */
export const button =
  (label = '', colour: Colour = 'green', { down = false, icon = '' as Sign } = {}): Drawing =>
  (w, h) => {
    const paint: Paint = down ? pressed(paints[colour]) : paints[colour]
    const m = margin(w, h)
    const [bw, bh] = [w - m * 2, h - m * 2.4]
    const edge = bh * 0.09
    const face = bh - edge
    const sink = down ? edge * 0.6 : 0
    const room = icon ? face * 0.8 : 0
    const light = box(
      m + face * 0.32,
      m + sink + face * 0.1,
      bw - face * 0.64,
      face * 0.17,
      9999,
      '#fff',
      'opacity=".35"',
    )
    return (
      shadow(m, box(m, m + sink, bw, bh - sink, bh / 2, paint.edge)) +
      box(m, m + sink, bw, face, face / 2, paint.face) +
      light +
      placed(
        label ? m + face * 0.3 : w / 2 - face * 0.36,
        m + sink + face * 0.14,
        face * 0.72,
        face * 0.72,
        sign(icon),
      ) +
      placed(
        m + face * 0.35 + room,
        m + sink + face * 0.17,
        bw - face * 0.7 - room,
        face * 0.7,
        label && words(label, { fill: colour === 'white' ? C.ink : '#fff', outline: outline(colour) }),
      )
    )
  }

/** A card or board: white rim, coloured body, soft shadow. Stretches well. */
export const card =
  ({ body = C.paper as string, rim = '#fff', radius = 54, border = 10 } = {}): Drawing =>
  (w, h) => {
    const m = margin(w, h)
    const r = Math.min(radius, (h - m * 2) / 2, (w - m * 2) / 2)
    const b = Math.min(border, r / 2)
    return (
      shadow(m, box(m, m, w - m * 2, h - m * 2.4, r, rim)) +
      box(m + b, m + b, w - (m + b) * 2, h - m * 2.4 - b * 2, r - b, body)
    )
  }

/** A card with a coloured band along its top, and its title on it. */
export const titledCard =
  (title: string, colour: Colour = 'blue', { body = C.paper as string, radius = 54, band = 96 } = {}): Drawing =>
  (w, h) => {
    const m = margin(w, h) + 10
    const r = Math.min(radius, h / 2) - 10
    const [left, right] = [m, w - m]
    const top = `M${left} ${m + band} V${m + r} a${r} ${r} 0 0 1 ${r} -${r} H${right - r} a${r} ${r} 0 0 1 ${r} ${r} V${m + band}z`
    return (
      card({ body, radius })(w, h) +
      `<path d="${top}" fill="${paints[colour].face}"/>` +
      placed(
        m + r,
        m + band * 0.12,
        w - (m + r) * 2,
        band * 0.76,
        title && words(title, { fill: '#fff', outline: outline(colour) }),
      )
    )
  }

/** A round button or badge: white ring on a coloured edge, usually with a pictogram. */
export const disc =
  (icon: Sign = '', colour: Colour | Pick<Paint, 'face' | 'edge'> = 'cream'): Drawing =>
  (w, h) => {
    const m = margin(w, h)
    const r = (Math.min(w, h) - m * 2.4) / 2 / 1.035
    const [cx, cy] = [w / 2, m + r]
    const { face, edge } = typeof colour === 'string' ? paints[colour] : colour
    return (
      shadow(m, circle(cx, cy + r * 0.07, r, edge)) +
      circle(cx, cy, r, '#fff') +
      circle(cx, cy, r * 0.88, face) +
      placed(cx - r * 0.62, cy - r * 0.62, r * 1.24, r * 1.24, sign(icon))
    )
  }

/** A board's piece or a keyboard's key, with what stands on it. */
export const tile =
  (
    text: string | number = '',
    { colour = 'white' as Colour, fill = C.ink as string, icon = '' as Sign } = {},
  ): Drawing =>
  (w, h) => {
    const m = margin(w, h)
    const [bw, bh] = [w - m * 2, h - m * 2.4]
    const edge = Math.min(bw, bh) * 0.06
    const r = Math.min(bw, bh) * 0.26
    const paint = paints[colour]
    const face = colour === 'cream' ? paints.yellow.pale : paint.face
    const content = icon ? sign(icon) : text !== '' && words(text, { fill })
    return (
      shadow(m, box(m, m, bw, bh, r, paint.edge)) +
      box(m, m, bw, bh - edge, r, face) +
      placed(m + bw * 0.12, m + (bh - edge) * 0.1, bw * 0.76, (bh - edge) * 0.8, content)
    )
  }

/** One of several choices: the chosen one is a button, the others are quiet words. */
export const tab = (label: string, chosen: boolean, colour: Colour = 'orange'): Drawing =>
  chosen ? button(label, colour) : share(0.1, 0.2, 0.8, 0.56, words(label, { fill: C.soft }))

/** A flat pill for a small word or a count. */
export const badge =
  (text: string | number = '', colour: Colour = 'green', pale = false): Drawing =>
  (w, h) => {
    const { face, edge, pale: ground } = paints[colour]
    const label = words(text, { fill: pale ? edge : '#fff' })
    return area(pale ? ground : face)(w, h) + placed(h * 0.3, h * 0.14, w - h * 0.6, h * 0.72, text !== '' && label)
  }

/** A bar that is filled to a share of its width. */
export const gauge =
  (full: number, colour: Colour = 'yellow'): Drawing =>
  (w, h) => {
    const rim = h * 0.12
    const inner = h - rim * 2
    return (
      area('#FFFFFF')(w, h) +
      box(rim, rim, w - rim * 2, inner, 9999, '#DCE9EF') +
      (full > 0 ? box(rim, rim, Math.max(inner, (w - rim * 2) * full), inner, 9999, paints[colour].face) : '')
    )
  }

/** A sunk field for typing or for a value. */
export const field =
  ({ fill = '#EFF6F9', line = '#D4E4EA', radius = 9999 } = {}): Drawing =>
  (w, h) =>
    box(2, 2, w - 4, h - 4, radius, fill, `stroke="${line}" stroke-width="4"`)

/** A speech bubble; the tip points down, or up if asked, and stands at a share of the width. */
export const bubble =
  (text = '', { fill = '#fff', ink = C.ink as string, tip = 0.3, up = false } = {}): Drawing =>
  (w, h) => {
    const m = margin(w, h)
    const point = Math.min(h * 0.2, 34)
    const [x, bh] = [m + (w - m * 2) * tip, h - m * 2.4 - point]
    const y = up ? m + point : m
    const tail = up
      ? `M${x - point} ${y + 4} L${x} ${m} L${x + point} ${y + 4}z`
      : `M${x - point} ${y + bh - 4} L${x} ${y + bh + point} L${x + point} ${y + bh - 4}z`
    const r = Math.min(bh / 2, 40)
    const shape = `${box(m, y, w - m * 2, bh, r, fill)}<path d="${tail}" fill="${fill}" stroke="${fill}" stroke-width="4" stroke-linejoin="round"/>`
    return (
      shadow(m, shape) + placed(m + r / 2, y + bh * 0.12, w - m * 2 - r, bh * 0.76, text && words(text, { fill: ink }))
    )
  }

/** A cloud that fills its box. */
export const cloud =
  (alpha = 1, fill = '#fff'): Drawing =>
  (w, h) =>
    `<g transform="scale(${round(w / 182)} ${round(h / 114)}) translate(91 80)" fill="${fill}" opacity="${alpha}"><ellipse rx="90" ry="34"/><circle cx="-34" cy="-20" r="36"/><circle cx="18" cy="-34" r="46"/><circle cx="58" cy="-12" r="30"/></g>`

/** A white arrow for buttons, pointing right unless turned: 90 is down, 180 left. */
export const arrow = (degrees = 0, fill = '#fff'): Drawing =>
  turned(degrees, (w, h) => {
    const s = Math.min(w, h)
    return `<g transform="translate(${(w - s) / 2} ${(h - s) / 2}) scale(${s / 100})"><path d="M16 50 H76 M52 24 L80 50 L52 76" stroke="${fill}" stroke-width="15" fill="none" stroke-linecap="round" stroke-linejoin="round"/></g>`
  })

/** A white cross for closing. */
export const cross =
  (fill = '#fff'): Drawing =>
  (w, h) => {
    const s = Math.min(w, h)
    return `<g transform="translate(${(w - s) / 2} ${(h - s) / 2}) scale(${s / 100})"><path d="M26 26 L74 74 M74 26 L26 74" stroke="${fill}" stroke-width="17" stroke-linecap="round"/></g>`
  }

/** The check mark and the cross that tell right from wrong. */
export const mark =
  (right: boolean): Drawing =>
  (w, h) => {
    const s = Math.min(w, h)
    const lines = right ? 'M28 52 L44 68 L73 34' : 'M32 32 L68 68 M68 32 L32 68'
    return `<g transform="translate(${(w - s) / 2} ${(h - s) / 2}) scale(${s / 100})"><circle cx="50" cy="50" r="48" fill="#fff"/><circle cx="50" cy="50" r="42" fill="${right ? paints.green.face : paints.red.face}"/><path d="${lines}" stroke="#fff" stroke-width="12" fill="none" stroke-linecap="round" stroke-linejoin="round"/></g>`
  }

/** One soft blue-grey shadow, for a thing that leaves `m` pixels round itself. */
export function shadow(m: number, shape: string): string {
  const id = `soft${Math.round(m * 10)}`
  return `<defs><filter id="${id}" x="-10%" y="-10%" width="120%" height="125%"><feDropShadow dx="0" dy="${round(m * 0.6)}" stdDeviation="${round(m * 0.45)}" flood-color="${C.shadow}" flood-opacity=".26"/></filter></defs><g filter="url(#${id})">${shape}</g>`
}

/** White words on a colour get its edge as their outline, a darker one on light yellow; pale grounds need none. */
const outline = (colour: Colour) =>
  colour === 'white' || colour === 'cream' ? undefined : colour === 'yellow' ? '#C98300' : paints[colour].edge

const box = (x: number, y: number, w: number, h: number, radius: number, fill: string, more = '') =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(Math.max(w, 0))}" height="${round(Math.max(h, 0))}" rx="${round(Math.max(0, Math.min(radius, w / 2, h / 2)))}" fill="${fill}" ${more}/>`

const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${round(r)}" fill="${fill}"/>`

const placed = (x: number, y: number, w: number, h: number, drawing: Drawing | '' | false) =>
  drawing ? `<g transform="translate(${round(x)} ${round(y)})">${drawing(w, h)}</g>` : ''
