/*
 * Makes a few samples for the sheet: two rings, a board, a key, a finger and a skeleton to play
 * with. The skeleton has one part with three looks, and its clips move that part by its name, so
 * 'toy' has to be the same in both.
 */
import type { Recipes } from '../book.ts'
import { board, button } from '../kit/controls/controls.ts'
import { at, type Drawing } from '../kit/drawing.ts'
import { moves } from '../kit/motion/moving.ts'
import { skeleton } from '../kit/motion/skeleton.ts'
import { paints } from '../kit/palette.ts'
import { pictogram } from '../kit/pictograms.ts'
import { picture } from '../kit/picture.ts'
import { words } from '../kit/words.ts'

/**
 * The stroke reaches 0.07 beyond the radius of 0.42, so the ring ends at 0.49 of the width, just
 * inside the picture.
 */
const ring =
  (colour: string): Drawing =>
  (w) =>
    `<circle cx="${w / 2}" cy="${w / 2}" r="${w * 0.42}" fill="none" stroke="${colour}" stroke-width="${w * 0.14}"/>`

/**
 * Starting at -75, half of 150, puts the middle of the picture on the part's origin.
 */
const look = (name: string) => ({ x: -75, y: -75, width: 150, height: 150, draw: pictogram(name) })

/** What the sheet shows the client's own controls with. */
export default {
  'sheet/ring.png': picture(160, 160, ring(paints.green.face)),
  'sheet/ring_empty.png': picture(160, 160, ring('#D4E4EA')),
  'sheet/board.png': picture(420, 260, board('orange'), at(60, 70, 300, 120, words('通知'))),
  'sheet/key.png': picture(110, 110, button('blue')),
  'sheet/finger.png': picture(90, 90, pictogram('backhand-index-pointing-up')),
  'sheet/toy.sk': skeleton({
    parts: { toy: { look: { balloon: look('balloon'), kite: look('kite'), gift: look('wrapped-gift') } } },
    clips: { idle: moves.float('toy'), hop: moves.hop('toy'), shake: moves.shake('toy') },
  }),
} satisfies Recipes
