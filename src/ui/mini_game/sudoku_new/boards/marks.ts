import { box, fontClip, image } from '../../../../core/layout/makers'
import type { Grid } from './geometry'
import { boxOf, places } from './geometry'
import type { Art, ThemeName } from './themes'

/** Grounds of cells without and with a mark, as the kinds need them. */
interface Grounds {
  plain: Art
  crossed?: Art
  /** The same on boards of five, if they have their own. */
  five?: Art
  /** On boards of nine, where cells are small. */
  small?: readonly [plain: Art, crossed: Art]
}

const config = (scene: number | 'share', name: string) => `new_sudoku/config_${scene}/${name}.png`
const start = (name: string) => `game_res/start_pk/startimg/${name}.png`

const GROUNDS: Record<ThemeName, Grounds> = {
  1: {
    plain: [config(1, 'sd1_pic_change_5'), '38,37,34,36'],
    crossed: [config(1, 'sd1_pic_hsk'), '36,40,38,35'],
    five: [config(1, 'sd1_pic_change_1'), '30,35,37,36'],
    small: [
      [config(1, 'sd1_pic_borad_0222'), '16,19,19,15'],
      [config(1, 'sd1_pic_hsk2'), '19,23,22,22'],
    ],
  },
  2: {
    plain: [config(2, 'sd1_pic_change_3'), '32,35,33,33'],
    crossed: [config(2, 'sd2_pic_lld'), '50,46,40,49'],
    small: [
      [config(2, 'sd2_pic_99'), '17,18,19,16'],
      [config(2, 'sd2_pic_9901'), '16,17,18,16'],
    ],
  },
  3: {
    plain: [config(3, 'sd3_pic_bd'), '37,33,34,41'],
    crossed: [config(1, 'sd1_pic_hsk'), '36,40,38,35'],
    small: [
      [config(3, 'sd3_pic_99'), '17,16,19,16'],
      [config(3, 'sd3_pic_99jc'), '18,19,21,19'],
    ],
  },
  4: { plain: [config(4, 'sd4_pic_change_1'), '31,31,31,31'] },
  5: { plain: [config(5, 'shudu_pic4_jioudikaung2'), '31,31,31,31'] },
  6: { plain: [config(6, 'shudu_pic6_jiou'), '31,31,31,31'] },
  // Neighbouring boxes differ.
  plain: { plain: [start('sudu_pic_di_02_9x9')], crossed: [start('sudu_pic_di_01_9x9')] },
}

/** What lies under the cells of a board, row by row. */
interface Board {
  size: number
  grid: Grid
}
export interface Marked extends Board {
  theme: ThemeName
}

const each = ({ grid, size }: Board, make: (place: { x: number; y: number }, cell: number, side: number) => Art) => {
  // A hair wider than the cell, as a cell is only where pieces may fall.
  const side = Math.round(Math.min(grid.width, grid.height) * grid.scale) + (size < 9 ? 2 : 0)
  return places(grid).map((place, cell) => {
    const [skin, sizeGrid] = make(place, cell, side)
    return image({ name: 'bgSsa', skin, sizeGrid, ...place, anchorX: 0.5, anchorY: 0.5, width: side, height: side })
  })
}

/** All alike. */
export const plainGrounds = (of: Marked) => alike(of, GROUNDS[of.theme].plain)
export const alike = (of: Board, art: Art) => each(of, () => art)

/** With both diagonals. */
export const crossedGrounds = (of: Marked) => {
  const { plain, crossed, five, small } = GROUNDS[of.theme]
  const [free, marked] = of.size === 9 ? small! : [plain, (of.size === 5 && five) || crossed!]
  return each(of, (_, cell) => (isCrossed(cell, of.size) ? marked : free))
}

const isCrossed = (cell: number, size: number) =>
  cell % (size + 1) === 0 || Math.floor(cell / size) + (cell % size) === size - 1

/** In two colours, by boxes. */
export const boxedGrounds = (of: Marked) => inBoxes(of, GROUNDS[of.theme].plain, GROUNDS[of.theme].crossed!)
export const inBoxes = (of: Board, light: Art, dark: Art) =>
  each(of, (_, cell) => (isDark(boxOf(cell, of.size), of.size) ? dark : light))

/** Like a chessboard: of four and of six boxes two stand in a row, of nine three. */
const isDark = (box: number, size: number) => {
  const wide = size === 9 ? 3 : 2
  return (Math.floor((box - 1) / wide) + ((box - 1) % wide)) % 2 === 1
}

/** For regions, whose colours the rules choose. */
export const regionGrounds = (of: Marked) => each(of, () => [config(1, 'sd1_pic_change_1'), '30,35,37,36'])

/** Where the sums' digits are drawn, by theme: on boards of four, and of six. */
const [OWN, SHARED] = [config(5, 'shudu_pic_shahoushuzi'), config('share', 'shudu_pic_shahoushuzi')]
const SUMS: Partial<Record<ThemeName, readonly [four: string, six: string]>> = {
  4: [config(4, 'sd4_pic_xsz'), config(4, 'sd4_pic_xsz')],
  5: [OWN, SHARED],
  6: [SHARED, OWN],
}

/**
 * Where sums stand in their cells by the board's size, and how large they are drawn. They reach out of their cells: a
 * digit that the child laid there must not hide them.
 */
const SUM = { 4: { x: 6, y: -8, scale: 1.62 }, 6: { x: -2, y: -12, scale: 1.5 } }

/** For cages, whose colours and sums the rules choose. */
export const cageGrounds = ({ grid, theme, size }: Marked) => {
  const { x: left, y: top, scale } = SUM[size as 4 | 6]
  const side = Math.round(grid.width * grid.scale) + 3
  return places(grid).map(({ x, y }) =>
    box(
      { x: x - side / 2, y: y - side / 2, width: side, height: side },
      image({ name: 'bgSsa', sizeGrid: '31,31,31,31', width: side, height: side }),
      fontClip({
        name: 'fontson',
        skin: SUMS[theme]![size === 4 ? 0 : 1],
        sheet: '1234567890',
        value: '1',
        spaceX: -9,
        x: left,
        y: top,
        scaleX: scale,
        scaleY: scale,
      }),
    ),
  )
}
