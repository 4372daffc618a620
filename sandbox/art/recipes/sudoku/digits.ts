/*
 * Builds the sudoku's sheets of digits and letters, together with a few empty marks. Each sheet is
 * a string of characters handed to `glyphs` with a cell size and a function that draws one
 * character. `tiles` uses that for the square stones and the ring laid over them, `marks` for the
 * round labels of rows and columns, and `small` for plain digits without a tile.
 */
import type { Recipes } from '../../book.ts'
import { at, type Drawing, layers } from '../../kit/drawing.ts'
import { C, mix, paints } from '../../kit/palette.ts'
import { glyphs, type Picture, picture } from '../../kit/picture.ts'
import { area } from '../../kit/shapes.ts'
import { words } from '../../kit/words.ts'

/** A digit's own colour, on the tiles that the child moves. */
const COLOURS = ['#D9506A', '#2E8FE0', '#149D7D', '#E06A1F', '#7E5BE0', '#B5652A', '#CF3B3B', '#1C7F9C', '#5A7A1F']
/**
 * Adding 8 before the remainder turns 1 to 9 into indexes 0 to 8 and keeps 0 in range: '1' gives 9
 * % 9 = 0, and '0' gives 8, the same colour as '9'.
 */
const colourOf = (digit: string) => COLOURS[(Number(digit) + 8) % 9]

/** A small tile with a digit: white ones are given, yellow ones are the child's own. */
const stone =
  (face: string, edge: string, draw: Drawing): Drawing =>
  (w, h) => {
    // Both this and the depth below are shares of the tile, so one drawing serves cells of 90 and
    // of 64.
    const radius = w * 0.28
    // How far the edge shows under the face. Both plates are h - low tall and the edge one is
    // moved down by `low`, so at 90 a strip of 6.3 is left visible at the bottom.
    const low = h * 0.07
    return layers(
      at(0, low, w, h - low, area(edge, radius)),
      at(0, 0, w, h - low, area(face, radius)),
      at(w * 0.1, h * 0.03, w * 0.8, h * 0.86, draw),
    )(w, h)
  }

const given = (digit: string) => stone('#FFFFFF', '#C3D5DF', words(digit, { fill: C.ink }))
/**
 * Only the child's own digits take a colour by value; given ones are all drawn in ink.
 */
const own = (digit: string) => stone(paints.yellow.pale, paints.yellow.edge, words(digit, { fill: colourOf(digit) }))

/** Laid over a white tile: it turns yellow round the digit, whichever that is. */
const ring: Drawing = (w, h) => {
  const line = w * 0.1
  // The height of 0.93 matches the stone's face, which is h less 0.07 of h, so the ring leaves the
  // lower edge free. Taking the inset off the corner radius keeps the curves parallel to the
  // tile's.
  const box = (inset: number, colour: string, width: number) =>
    `<rect x="${inset}" y="${inset}" width="${w - inset * 2}" height="${h * 0.93 - inset * 2}" rx="${w * 0.28 - inset}" fill="none" stroke="${colour}" stroke-width="${width}"/>`
  // A stroke is centred on its path, so an inset of half the line keeps the outer side at 0. At 90
  // the dark band covers 0 to 9, and the lighter one, 4.5 wide at an inset of 5.58, covers about
  // 3.3 to 7.8, inside it.
  return box(line / 2, paints.yellow.edge, line) + box(line * 0.62, mix(paints.yellow.face, '#FFFFFF', 0.3), line * 0.5)
}

const tiles = (sheet: string, look: (digit: string) => Drawing, size = 90): Picture => glyphs(size, size, sheet, look)

/**
 * The order of characters is the order of cells: in `TEN` the 0 comes last, after the 9.
 */
const [SIX, NINE, TEN] = ['123456', '123456789', '1234567890']

/** A round mark for the letter of a row or the number of a column. */
const mark = (colour: string): Drawing =>
  layers(at(2, 5, 56, 55, area(mix(colour, C.ink, 0.3))), at(2, 1, 56, 55, area(colour)))
/**
 * `sheet` holds the characters by which cells are looked up, and `name` says what is painted
 * there: with `letter`, the cell for '1' shows A. The mark's numbers are absolute and fill a cell
 * of 60, its shade ending at 5 + 55.
 */
const marks = (sheet: string, colour: string, name: (character: string) => string = (c) => c): Picture =>
  glyphs(60, 60, sheet, (character) => layers(mark(colour), at(8, 6, 44, 44, words(name(character), { fill: '#fff' }))))

/** Rows are counted, but show letters. */
const letter = (digit: string) => 'ABCDEFGHI'[Number(digit) - 1]
const small = (colour: string) => glyphs(24, 30, TEN, { fill: colour, size: 31 })

/**
 * The four empty marks near the end use the same colours as the lettered sheets of their own
 * folders, so a change to one colour has to be made in both places.
 */
export default {
  'new_sudoku/config_1/sd1_pic_xzdj.png': tiles(SIX, given),
  'new_sudoku/config_1/sd1_pic_zxtxdj.png': tiles(SIX, own),
  'new_sudoku/config_2/sd2_pic_ys.png': tiles(SIX, given),
  'new_sudoku/config_2/sd2_pic_zx.png': tiles(SIX, () => ring),
  'new_sudoku/config_3/sd4_pic_szd.png': tiles(TEN, given),
  'new_sudoku/config_3/sd4_pic_xzsz.png': tiles(TEN, own),
  'new_sudoku/config_share/sd_pic_33_44_55_66.png': tiles(TEN, given),
  'new_sudoku/config_share/sd_pic_33_44_55_66xz.png': tiles(TEN, own),
  'new_sudoku/config_share/sd_pic_99.png': tiles(TEN, given, 64),
  'game_res/start_pk/startimg/sudu_pic_shuzi_baise.png': tiles(NINE, given),

  'new_sudoku/config_1/sd1_pic_abcde.png': marks(NINE, '#FF9A3C', letter),
  'new_sudoku/config_2/sd2_pic_abcd.png': marks(NINE, '#5BB8FF', letter),
  'new_sudoku/config_3/sd3_pic_abcd.png': marks(NINE, '#38B6C9', letter),
  'new_sudoku/config_4/sd4_pic_abcd.png': marks(SIX, '#FF8FA3', letter),
  'new_sudoku/config_5/shudu_pic4_zimu.png': marks(SIX, '#B79BFF', letter),
  'new_sudoku/config_5/shudu_pic4_shuzi.png': marks(SIX, '#B79BFF'),
  'new_sudoku/config_6/shudu_pic_zimu.png': marks(NINE, '#27C46B', letter),
  'new_sudoku/config_6/shudu_pic6_shuzi.png': marks(NINE, '#27C46B'),
  'game_res/start_pk/startimg/sudu_pic_ai.png': marks('abcdefghi', '#FF9A3C', (c) => c.toUpperCase()),
  'game_res/start_pk/startimg/sudu_pic_19.png': marks(NINE, '#5BB8FF'),

  'new_sudoku/config_1/sd1_pic_borad_dk02.png': picture(60, 60, mark('#FF9A3C')),
  'new_sudoku/config_2/sd2_pic_dk.png': picture(60, 60, mark('#5BB8FF')),
  'new_sudoku/config_3/sd3_pic_k.png': picture(60, 60, mark('#38B6C9')),
  'new_sudoku/config_4/sd4_pic_lx.png': picture(60, 60, mark('#FF8FA3')),

  'new_sudoku/config_4/sd4_pic_xsz.png': small('#8A2F49'),
  'new_sudoku/config_5/shudu_pic_shahoushuzi.png': small('#3F2A86'),
  'new_sudoku/config_share/shudu_pic_shahoushuzi.png': small(C.ink),
} satisfies Recipes
