import type { Recipes } from '../book.ts'
import { board, button, buttonStates, within } from '../kit/controls/controls.ts'
import { sign } from '../kit/controls/signs.ts'
import { glyphs, picture } from '../kit/picture.ts'
import { area } from '../kit/shapes.ts'

/** What the sheet of controls shows besides the client's own pictures. */
export default {
  'sheet/btn_orange.png': buttonStates(240, 100, '', 'orange', 3),
  'sheet/tab_chosen.png': picture(240, 100, button('orange')),
  'sheet/plate.png': picture(120, 120, within(56, board())),
  'sheet/track.png': picture(20, 60, area('#D4E4EA')),
  'sheet/digits.png': glyphs(60, 90, '0123456789'),
  'sheet/signs.png': glyphs(60, 90, '><=+-x/', (character) => sign(character)),
} satisfies Recipes
