/*
 * Maps image paths to the controls around a board: round buttons, clocks with their dividers, and
 * the cup in its two states. Each clock is one wide board with a stopwatch drawn on it, and its
 * divider is a separate picture, in the same colour for the first three.
 */
import type { Recipes } from '../../../book.ts'
import { board, disc } from '../../../kit/controls/controls.ts'
import { at, faded, grey, share } from '../../../kit/drawing.ts'
import { type Colour, paints } from '../../../kit/palette.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { area, arrow } from '../../../kit/shapes.ts'

/** The clock's ground, on which the digits of its scene can be read; a small clock stands at its left end. */
const clock = (colour: Colour, body: string) =>
  picture(600, 122, board(colour, body), at(26, 22, 66, 66, pictogram('stopwatch')))
/**
 * The radius of 3 is half the width of 6, so both ends are fully round.
 */
const divider = (colour: string) => picture(6, 62, area(colour, 3))

/**
 * Shared by both states below, so the grey cup and the won one cover exactly the same spot: on 73
 * units it starts at about 5.8 and is about 61.3 wide.
 */
const cup = share(0.08, 0.08, 0.84, 0.84, pictogram('trophy'))

/**
 * The cup not yet won is greyed first and then faded to 0.45, which lets the ground behind it show
 * through.
 */
export default {
  'new_sudoku/config_share/btn_back.png': picture(150, 158, disc(arrow(180), 'blue')),
  'new_sudoku/config_share/btn_sound.png': picture(150, 158, disc('speaker-high-volume')),

  'new_sudoku/config_share/sd1_pic_jsd.png': clock('orange', '#FFFDF6'),
  'new_sudoku/config_share/sd2_pic_js.png': clock('blue', '#FFFFFF'),
  'new_sudoku/config_share/sd3_pic_sjk.png': clock('green', '#FFFFFF'),
  'new_sudoku/config_share/sd4_pic_sj.png': clock('white', '#8A2F49'),
  'new_sudoku/config_share/shudu_pic4_timedk.png': clock('white', '#6A55B8'),
  'new_sudoku/config_share/sd1_pic_shu.png': divider(paints.orange.face),
  'new_sudoku/config_share/sd2_pic_shu1.png': divider(paints.blue.face),
  'new_sudoku/config_share/sd3_pic_shu.png': divider(paints.green.face),
  'new_sudoku/config_share/sd4_pic_sjs.png': divider('#F3ADC6'),
  'new_sudoku/config_share/shudu_pic4_time_zhongjian.png': divider('#B79BFF'),

  'new_sudoku/config_share/sudu_jiangbei_di.png': picture(73, 73, faded(0.45, grey(cup))),
  'new_sudoku/config_share/sudu_jiangbei_1.png': picture(73, 73, cup),
} satisfies Recipes
