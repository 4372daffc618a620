/*
 * Maps asset paths to the parts of a card: board, ribbon, button, mask and a sample picture. The
 * ribbon's fold is painted before its band, which hides the fold's upper part. The mask is a
 * filled square with a rounded hole 6 in from the sides; both outlines run the same way round, so
 * without the even-odd rule the hole would be filled as well.
 */
import type { Recipes } from '../book.ts'
import { stretching } from '../kit/controls.ts'
import { at, type Drawing } from '../kit/drawing.ts'
import { paints } from '../kit/palette.ts'
import { pictogram } from '../kit/pictograms.ts'
import { picture } from '../kit/picture.ts'
import { meadow, sky } from '../kit/scene.ts'
import { margin, shadow } from '../kit/shapes.ts'

/** A ribbon that sticks out of a card's upper left corner. */
const ribbon: Drawing = (w, h) =>
  shadow(
    margin(w, h),
    `<path d="M22 ${h - 34} L46 ${h - 8} V${h - 40}Z" fill="${paints.orange.edge}"/><path d="M30 30 H${w - 20} L${w - 46} ${(h + 2) / 2} L${w - 20} ${h - 28} H30 a12 12 0 0 1 -12 -12 V42 a12 12 0 0 1 12 -12Z" fill="${paints.orange.face}"/>`,
  )

/** Rounds off the corners of a picture beneath it. */
const frame: Drawing = (w, h) =>
  `<path fill-rule="evenodd" fill="#FFFDF6" d="M0 0H${w}V${h}H0Z M34 6H${w - 34}a28 28 0 0 1 28 28V${h - 34}a28 28 0 0 1 -28 28H34a28 28 0 0 1 -28 -28V34a28 28 0 0 1 28 -28Z"/>`

/**
 * The ribbon's notch is at (130 + 2) / 2 = 66, halfway between the band's edges at 30 and 102. In
 * the sample picture, sky and meadow come before the books, which are centred: 154 + 70 is half of
 * 448.
 */
export default {
  'pages/main_ui/cards/card_bg_3.png': stretching('board', 'white'),
  'pages/main_ui/cards/card_head_2.png': picture(400, 130, ribbon),
  'pages/main_ui/cards/card_deco_1.png': picture(110, 150, at(0, 40, 104, 104, pictogram('seedling'))),
  'pages/main_ui/cards/card_btn_3.png': stretching('button', 'blue'),
  'pages/main_ui/cards/card_mask_1.png': picture(140, 140, frame),
  'pages/main_ui/cards/card_cont_1.png': picture(448, 252, sky(), meadow(), at(154, 66, 140, 140, pictogram('books'))),
} satisfies Recipes
