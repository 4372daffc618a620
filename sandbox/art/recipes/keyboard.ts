/*
 * Draws the parts of an on-screen number keyboard as separate pictures: frames, keys without a
 * digit or sign, and the digits and signs themselves. Keys with an icon carry it in the same
 * picture, whereas the other glyphs share one size of 60 by 68, so they can be exchanged on a key.
 * The eraser and the bin are written in units of 100 and scaled by fitted to the box they get. On
 * the tall eraser key that box is 52 wide with 13 free on both sides, which centres it across the
 * width of 78.
 */
import type { Recipes } from '../book.ts'
import { board, tile, within } from '../kit/controls/controls.ts'
import { sign } from '../kit/controls/signs.ts'
import { at, type Drawing } from '../kit/drawing.ts'
import { paints } from '../kit/palette.ts'
import { numbered, picture } from '../kit/picture.ts'
import { words } from '../kit/words.ts'

/** Its corners lie within a border, and its keys within its rim. */
const frame = (border: number) => within(border, board('white', paints.blue.pale))

/** What stands on a key: a little above the middle, as a key's face is above its edge. */
const glyph = (drawing: Drawing) => picture(60, 68, at(0, -4, 60, 68, drawing))

/** A drawing of 100 × 100, as large as fits. */
const fitted =
  (content: string): Drawing =>
  (w, h) => {
    // The shorter side decides the scale, so the drawing keeps its proportions. A box of 60 by 68
    // gives a size of 60, a scale of 0.6 and a shift of 0 and 4, which centres it.
    const size = Math.min(w, h)
    // The shift stands before the scale and so is measured in the box's units, not in hundredths
    // of the drawing.
    return `<g transform="translate(${(w - size) / 2} ${(h - size) / 2}) scale(${size / 100})">${content}</g>`
  }

/** At work: half of the line is gone. */
const eraser = fitted(
  `<path d="M8 86 H50" stroke="#fff" stroke-width="9" stroke-linecap="round"/>
  <g transform="rotate(-42 56 46)"><rect x="12" y="27" width="88" height="40" rx="11" fill="#fff"/>
  <path d="M12 38 a11 11 0 0 1 11 -11 H44 V67 H23 a11 11 0 0 1 -11 -11z" fill="${paints.pink.face}"/></g>`,
)

/**
 * The slits come last, as they must lie on the white body. They use the orange edge colour because
 * the bin stands on an orange tile; on a key of another colour they would no longer match.
 */
const bin = fitted(
  `<path d="M14 24 H86 M40 12 H60" stroke="#fff" stroke-width="11" stroke-linecap="round"/>
  <path d="M22 36 H78 L73 86 a8 8 0 0 1 -8 7 H35 a8 8 0 0 1 -8 -7z" fill="#fff"/>
  <path d="M41 50 L43 78 M59 50 L57 78" stroke="${paints.orange.edge}" stroke-width="7" stroke-linecap="round"/>`,
)

/** Frames are shown twice as large, keys as they are. */
export default {
  'game_res/key_board/blue/kuang1.png': picture(185, 73, frame(20)),
  'game_res/key_board/blue/kuang2.png': picture(351, 120, frame(30)),
  'game_res/key_board/blue/btn1.png': picture(100, 92, tile()),
  'game_res/key_board/blue/ruber3.png': picture(78, 184, tile('', { colour: 'orange' }), at(13, 60, 52, 52, eraser)),
  'game_res/key_board/blue/ruber1.png': picture(100, 92, tile('', { colour: 'orange', icon: eraser })),
  'game_res/key_board/blue/clear1.png': picture(100, 92, tile('', { colour: 'orange', icon: bin })),
  ...numbered('game_res/key_board/blue/#.png', 0, 9, (digit) => glyph(words(digit, { size: 72 }))),
  'game_res/key_board/blue/dayu.png': glyph(sign('>')),
  'game_res/key_board/blue/xiaoyu.png': glyph(sign('<')),
  'game_res/key_board/blue/dengyu.png': glyph(sign('=')),
  'game_res/key_board/blue/jia.png': glyph(sign('+')),
  'game_res/key_board/blue/jian.png': glyph(sign('-')),
  'game_res/key_board/blue/cheng.png': glyph(sign('x')),
  'game_res/key_board/blue/chu.png': glyph(sign('/')),

  'game_res/key_board/bigblue/kuang2.png': picture(180, 65, frame(20)),
  'game_res/key_board/bigblue/btn1.png': picture(100, 92, tile('', { colour: 'blue' })),
  'game_res/key_board/bigblue/cheng2.png': glyph(sign('x', '#fff')),
  'game_res/key_board/bigblue/chu2.png': glyph(sign('/', '#fff')),
  'game_res/key_board/bigblue/dengyu2.png': glyph(sign('=', '#fff')),
} satisfies Recipes
