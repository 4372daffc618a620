import type { Recipes } from '../book.ts'
import { C, paints } from '../kit/palette.ts'
import { numbered, picture } from '../kit/picture.ts'
import { arrow, card, tile } from '../kit/shapes.ts'
import { words } from '../kit/words.ts'

const frame = (radius: number) => card({ body: paints.blue.pale, rim: '#fff', radius, border: 4 })
const glyph = (sign: string, fill: string = C.ink) => picture(60, 68, words(sign, { size: 66, fill }))

/** Frames are shown twice as large, keys as they are. */
export default {
  'game_res/key_board/blue/kuang1.png': picture(185, 73, frame(20)),
  'game_res/key_board/blue/kuang2.png': picture(351, 120, frame(28)),
  'game_res/key_board/blue/btn1.png': picture(100, 92, tile()),
  'game_res/key_board/blue/ruber3.png': picture(84, 190, tile('', { colour: 'orange', icon: arrow(180) })),
  ...numbered('game_res/key_board/blue/#.png', 0, 9, (digit) => glyph(String(digit))),
  'game_res/key_board/blue/dayu.png': glyph('>'),
  'game_res/key_board/blue/xiaoyu.png': glyph('<'),
  'game_res/key_board/blue/dengyu.png': glyph('='),
  'game_res/key_board/blue/jia.png': glyph('+'),
  'game_res/key_board/blue/jian.png': glyph('−'),

  'game_res/key_board/bigblue/kuang2.png': picture(180, 65, frame(20)),
  'game_res/key_board/bigblue/btn1.png': picture(100, 92, tile('', { colour: 'blue' })),
  'game_res/key_board/bigblue/cheng2.png': glyph('×', '#fff'),
  'game_res/key_board/bigblue/chu2.png': glyph('÷', '#fff'),
  'game_res/key_board/bigblue/dengyu2.png': glyph('=', '#fff'),
} satisfies Recipes
