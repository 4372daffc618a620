import { type Drawing, round, turned } from './drawing.ts'
import { C, type Colour, paints } from './palette.ts'
import { words } from './words.ts'

/** The room that a raised thing leaves round itself for its shadow. */
export const margin = (w: number, h: number) => Math.min(10, Math.min(w, h) * 0.05)

/** A plain round-cornered area; `radius` defaults to a pill. */
export const area =
  (fill: string, radius = 9999, alpha = 1): Drawing =>
  (w, h) =>
    box(0, 0, w, h, radius, fill, alpha === 1 ? '' : `opacity="${alpha}"`)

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
  (right: boolean, face: string = right ? paints.green.face : paints.red.face): Drawing =>
  (w, h) => {
    const s = Math.min(w, h)
    const lines = right ? 'M28 52 L44 68 L73 34' : 'M32 32 L68 68 M68 32 L32 68'
    return `<g transform="translate(${(w - s) / 2} ${(h - s) / 2}) scale(${s / 100})"><circle cx="50" cy="50" r="48" fill="#fff"/><circle cx="50" cy="50" r="42" fill="${face}"/><path d="${lines}" stroke="#fff" stroke-width="12" fill="none" stroke-linecap="round" stroke-linejoin="round"/></g>`
  }

/** One soft blue-grey shadow, for a thing that leaves `m` pixels round itself. */
export function shadow(m: number, shape: string): string {
  const id = `soft${Math.round(m * 10)}`
  return `<defs><filter id="${id}" x="-10%" y="-10%" width="120%" height="125%"><feDropShadow dx="0" dy="${round(m * 0.6)}" stdDeviation="${round(m * 0.45)}" flood-color="${C.shadow}" flood-opacity=".26"/></filter></defs><g filter="url(#${id})">${shape}</g>`
}

const box = (x: number, y: number, w: number, h: number, radius: number, fill: string, more = '') =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(Math.max(w, 0))}" height="${round(Math.max(h, 0))}" rx="${round(Math.max(0, Math.min(radius, w / 2, h / 2)))}" fill="${fill}" ${more}/>`

const placed = (x: number, y: number, w: number, h: number, drawing: Drawing | '' | false) =>
  drawing ? `<g transform="translate(${round(x)} ${round(y)})">${drawing(w, h)}</g>` : ''
