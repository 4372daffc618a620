import { at, type Drawing, layers } from '../drawing.ts'
import { type Colour, paints } from '../palette.ts'
import { pictogram, type Sign } from '../pictograms.ts'
import { area, arrow, margin, shadow } from '../shapes.ts'
import { words } from '../words.ts'
import { board, disc } from './controls.ts'

/** The way back, in the upper left corner of a page. */
export const back = at(44, 40, 150, 150, disc(arrow(180), 'blue'))

/** A white pill with a pictogram at its left end and a number, for clocks and counts. */
export const count =
  (icon: Sign, text: string | number): Drawing =>
  (w, h) =>
    layers(
      board(),
      at(h * 0.22, h * 0.16, h * 0.62, h * 0.62, typeof icon === 'string' ? pictogram(icon) : icon),
      at(h * 0.9, h * 0.1, w - h * 1.2, h * 0.74, words(text, { size: h * 0.46 })),
    )(w, h)

/** Lives or marks side by side; those that are gone are pale. */
export const hearts =
  (full: number, all = 3): Drawing =>
  (w, h) =>
    Array.from({ length: all }, (_, i) => {
      const size = Math.min(h, w / all)
      return at((w - size * all) / 2 + i * size, (h - size) / 2, size, size, heart(i < full))(0, 0)
    }).join('')

export const heart =
  (full: boolean): Drawing =>
  (w, h) => {
    const shape = 'M50 88 C12 62 6 44 8 32 C11 14 36 8 50 28 C64 8 89 14 92 32 C94 44 88 62 50 88Z'
    const [face, edge] = full ? ['#FF6B7D', '#D9506A'] : ['#DDE6EB', '#C3D0D7']
    return `<g transform="scale(${w / 100} ${h / 100})"><path d="${shape}" transform="translate(0 5)" fill="${edge}"/><path d="${shape}" fill="${face}"/>${full ? '<ellipse cx="28" cy="32" rx="9" ry="6" transform="rotate(-40 28 32)" fill="#fff" opacity=".75"/>' : ''}</g>`
  }

/** The name of a place: a pill in its colour with a white rim, and a small tip towards what it names. */
export const plate =
  (name: string, colour: Colour, tip = true): Drawing =>
  (w, h) => {
    const { face, edge } = paints[colour]
    const m = margin(w, h)
    const low = h - m * 2 - (tip ? h * 0.12 : 0)
    const point = tip
      ? `<path d="M${w / 2 - h * 0.2} ${m + low - 4} L${w / 2} ${h - m * 1.2} L${w / 2 + h * 0.2} ${m + low - 4}Z" fill="#fff" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>`
      : ''
    return (
      shadow(
        m * 2,
        `<rect x="${m}" y="${m}" width="${w - m * 2}" height="${low}" rx="${low / 2}" fill="#fff"/>${point}`,
      ) +
      at(m + 6, m + 6, w - m * 2 - 12, low - 12, area(edge))(0, 0) +
      at(m + 6, m + 6, w - m * 2 - 12, low - 18, area(face))(0, 0) +
      at(
        m + low * 0.35,
        m + 4,
        w - m * 2 - low * 0.7,
        low - 14,
        words(name, { fill: '#fff', outline: colour === 'yellow' ? '#C98300' : edge }),
      )(0, 0)
    )
  }
