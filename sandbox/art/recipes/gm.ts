/*
 * Pairs the debug console's image paths with plain discs, boards and fields from the kit.
 */
import type { Recipes } from '../book.ts'
import { board, buttonStates, disc, within } from '../kit/controls/controls.ts'
import { paints } from '../kit/palette.ts'
import { picture } from '../kit/picture.ts'
import { area } from '../kit/shapes.ts'

/**
 * Every measure is a share of the box, so it serves both alone and inside a disc. At 39 by 39 the
 * strokes run from 11.7 to 27.3 and are 3.5 thick.
 */
const cross = (w: number, h: number) =>
  `<path d="M${w * 0.3} ${h * 0.3} L${w * 0.7} ${h * 0.7} M${w * 0.7} ${h * 0.3} L${w * 0.3} ${h * 0.7}"
    stroke="${paints.grey.edge}" stroke-width="${w * 0.09}" stroke-linecap="round"/>`

/** The debug console. Its buttons' words are set by the client. */
export default {
  'pages/gm/btn_13.png': picture(60, 60, disc('', 'purple')),
  'pages/gm/img_mask2.png': picture(120, 120, within(30, board())),
  'pages/gm/img_chakan.png': buttonStates(100, 45, '', 'blue'),
  'pages/gm/img_input.png': picture(60, 60, area(paints.grey.pale, 22)),
  'pages/gm/img_c.png': picture(39, 39, cross),
  'pages/gm/img_close.png': picture(52, 52, disc(cross, 'white')),
} satisfies Recipes
