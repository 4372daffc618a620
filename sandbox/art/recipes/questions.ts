import type { Recipes } from '../book.ts'
import { paints } from '../kit/palette.ts'
import { numbered, picture } from '../kit/picture.ts'
import { area, field, tile } from '../kit/shapes.ts'

/** What pieces, cells and lines of questions are drawn with, and what the sheet shows them with. */
export default {
  'game_res/game_calculate/pages/jsdr_line_xian.png': picture(60, 15, area(paints.orange.face)),
  'game_res/game_zycg/share/progress.png': picture(60, 15, area(paints.green.face)),
  'sheet/cell.png': picture(140, 140, field({ radius: 36 })),
  ...numbered('sheet/tile_#.png', 1, 5, (n) => picture(130, 130, tile(n))),
} satisfies Recipes
