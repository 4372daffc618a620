import type { Recipes } from '../../../book.ts'
import { row, tile } from '../../../kit/controls/controls.ts'
import { at } from '../../../kit/drawing.ts'
import { paints } from '../../../kit/palette.ts'
import { numbered, picture } from '../../../kit/picture.ts'
import { area } from '../../../kit/shapes.ts'

/** Lies askew between two things: without a free pixel all round, its edges would have steps. */
const line = (colour: string) => picture(60, 15, at(1, 1, 58, 13, area(colour)))

/** What pieces, cells and lines of questions are drawn with, and what the sheet shows them with. */
export default {
  'game_res/game_calculate/pages/jsdr_line_xian.png': line(paints.orange.face),
  'game_res/game_zycg/share/progress.png': line(paints.green.face),
  'sheet/cell.png': picture(140, 140, row()),
  ...numbered('sheet/tile_#.png', 1, 5, (n) => picture(130, 130, tile(n))),
} satisfies Recipes
