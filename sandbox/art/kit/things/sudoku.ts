import { board, within } from '../controls/controls.ts'
import { at, type Drawing, layers } from '../drawing.ts'
import { C, type Colour, mix, paints } from '../palette.ts'
import { glyphs, type Picture, picture } from '../picture.ts'
import { area } from '../shapes.ts'
import { words } from '../words.ts'

// What sudoku boards are made of: plates, grounds of cells, digits on tiles, and marks for rows and columns.

/** A picture whose corners keep within the borders that its layout gives: "top,right,bottom,left". */
export function bordered(borders: string, draw: Drawing): Picture {
  const [top, right, bottom, left] = borders.split(',').map(Number)
  return picture(left + 8 + right, top + 8 + bottom, draw)
}

export const plate = (borders: string, colour: Colour, body: string = C.paper) =>
  bordered(borders, within(Math.min(...borders.split(',').map(Number)), board(colour, body)))

/** Where a digit's pieces lie, and a cell that is still empty. */
export const hollow =
  (face: string, radius = 26): Drawing =>
  (w, h) =>
    layers(area(mix(face, C.ink, 0.16), radius), at(0, 5, w, h - 5, area(face, radius)))(w, h)

/** Along the middle of a line between boxes; its ends keep their form. */
export const line = (colour: string) => picture(60, 10, area(colour, 5))

/** A digit's own colour, on the tiles that the child moves. */
const COLOURS = ['#D9506A', '#2E8FE0', '#149D7D', '#E06A1F', '#7E5BE0', '#B5652A', '#CF3B3B', '#1C7F9C', '#5A7A1F']
const colourOf = (digit: string) => COLOURS[(Number(digit) + 8) % 9]

/** A small tile with a digit: white ones are given, yellow ones are the child's own. */
const stone =
  (face: string, edge: string, draw: Drawing): Drawing =>
  (w, h) => {
    const radius = w * 0.28
    const low = h * 0.07
    return layers(
      at(0, low, w, h - low, area(edge, radius)),
      at(0, 0, w, h - low, area(face, radius)),
      at(w * 0.1, h * 0.03, w * 0.8, h * 0.86, draw),
    )(w, h)
  }

export const given = (digit: string) => stone('#FFFFFF', '#C3D5DF', words(digit, { fill: C.ink }))
export const own = (digit: string) =>
  stone(paints.yellow.pale, paints.yellow.edge, words(digit, { fill: colourOf(digit) }))

/** Laid over a white tile: it turns yellow round the digit, whichever that is. */
export const ring: Drawing = (w, h) => {
  const line = w * 0.1
  const box = (inset: number, colour: string, width: number) =>
    `<rect x="${inset}" y="${inset}" width="${w - inset * 2}" height="${h * 0.93 - inset * 2}" rx="${w * 0.28 - inset}" fill="none" stroke="${colour}" stroke-width="${width}"/>`
  return box(line / 2, paints.yellow.edge, line) + box(line * 0.62, mix(paints.yellow.face, '#FFFFFF', 0.3), line * 0.5)
}

export const tiles = (sheet: string, look: (digit: string) => Drawing, size = 90): Picture =>
  glyphs(size, size, sheet, look)

export const [SIX, NINE, TEN] = ['123456', '123456789', '1234567890']

/** A round mark for the letter of a row or the number of a column. */
export const mark = (colour: string): Drawing =>
  layers(at(2, 5, 56, 55, area(mix(colour, C.ink, 0.3))), at(2, 1, 56, 55, area(colour)))
export const marks = (sheet: string, colour: string, name: (character: string) => string = (c) => c): Picture =>
  glyphs(60, 60, sheet, (character) => layers(mark(colour), at(8, 6, 44, 44, words(name(character), { fill: '#fff' }))))

/** Rows are counted, but show letters. */
export const letter = (digit: string) => 'ABCDEFGHI'[Number(digit) - 1]
