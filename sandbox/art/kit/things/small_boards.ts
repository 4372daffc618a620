import { sign } from '../controls/signs.ts'
import { at, type Drawing, layers } from '../drawing.ts'
import { C, mix } from '../palette.ts'
import { area } from '../shapes.ts'
import { words } from '../words.ts'

/** A small board that shows one rule, for icons and explanations. */
export interface SmallBoard {
  /** Digits row by row, a space for an open cell. */
  digits: string
  /** A colour for each cell, by the letters of `colours`; pale without one. */
  cells?: string
  /** What lies over or under the digits, in units of a cell. */
  under?: (side: number) => string
  over?: (side: number) => string
}

const colours: Record<string, string> = {
  o: '#FFA85C',
  b: '#A9DCFF',
  y: '#FFE873',
  v: '#A9B6F5',
  g: '#BDEBC4',
  p: '#FFCBD6',
}

export const smallBoard =
  ({ digits, cells = '', under, over }: SmallBoard): Drawing =>
  (w, h) => {
    const size = Math.sqrt(digits.length)
    const side = Math.min(w, h) / size
    const gap = side * 0.04
    const all = [...digits].map((_, i) => {
      const place = [
        (i % size) * side + gap,
        Math.floor(i / size) * side + gap,
        side - gap * 2,
        side - gap * 2,
      ] as const
      return at(...place, area(colours[cells[i]] ?? '#EAF3F8', side * 0.2))
    })
    const shown = [...digits].map((digit, i) =>
      digit === ' '
        ? ''
        : at((i % size) * side, Math.floor(i / size) * side, side, side, words(digit, { size: side * 0.66 }))(0, 0),
    )
    return layers(...all)(w, h) + (under?.(side) ?? '') + shown.join('') + (over?.(side) ?? '')
  }

/** A closed string through cells, as columns and rows, with its beads. */
export const beads =
  (colour: string, ...places: [column: number, row: number][]) =>
  (side: number) => {
    const points = places.map(([x, y]) => [(x + 0.5) * side, (y + 0.5) * side])
    const dark = mix(colour, C.ink, 0.2)
    return `<path d="M${points.map((p) => p.join(' ')).join('L')}Z" fill="none" stroke="${dark}" stroke-width="${side * 0.14}"/>${points
      .map(
        ([x, y]) =>
          `<circle cx="${x}" cy="${y}" r="${side * 0.42}" fill="${mix(colour, '#FFFFFF', 0.7)}" stroke="${dark}" stroke-width="${side * 0.07}"/>`,
      )
      .join('')}`
  }

/** Signs between cells: the middle of each in cells, and whether it stands upright. */
export const signs =
  (...all: [character: '<' | '>', x: number, y: number, turn?: number][]) =>
  (side: number) =>
    all
      .map(([character, x, y, turn = 0]) => {
        const size = side * 0.34
        return `<g transform="translate(${x * side} ${y * side}) rotate(${turn}) translate(${-size / 2} ${-size / 2})">${sign(character)(size, size)}</g>`
      })
      .join('')

/** A cage's sum in the corner of a cell. */
export const sums =
  (...all: [sum: number, column: number, row: number][]) =>
  (side: number) =>
    all
      .map(([sum, x, y]) =>
        at((x + 0.02) * side, (y + 0.03) * side, side * 0.4, side * 0.34, words(sum, { size: side * 0.3 }))(0, 0),
      )
      .join('')
