/*
 * Draws the feedback flap and a small red dot. The flap's rectangles start 40 left of the picture,
 * further than their corner radius, so the rounding shows on the right side alone.
 */
import type { Recipes } from '../../book.ts'
import { at, type Drawing } from '../../kit/drawing.ts'
import { paints } from '../../kit/palette.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { margin, shadow } from '../../kit/shapes.ts'
import { words } from '../../kit/words.ts'

/**
 * The edge colour is painted first and the face over it, 6 shorter to the right and below; that
 * strip stays visible as a rim.
 */
const { face, edge } = paints.orange

/** Grows out of the screen's left edge. */
const flap: Drawing = (w, h) =>
  shadow(
    margin(w, h),
    `<rect x="-40" y="6" width="${w + 32}" height="${h - 16}" rx="30" fill="${edge}"/><rect x="-40" y="6" width="${w + 26}" height="${h - 22}" rx="28" fill="${face}"/>`,
  )

/**
 * The bubble and the words share the middle line x = 37 (14 + 23 and 7 + 30), and the words begin
 * at 60, where the bubble ends. Line breaks set the characters one below the other. The dot
 * reaches 11 + 1.5 = 12.5 from its centre, just inside the 13 there are.
 */
export default {
  'pages/feedback/img_feedback.png': picture(
    85,
    209,
    flap,
    at(14, 14, 46, 46, pictogram('speech-balloon')),
    at(7, 60, 60, 136, words('意\n见\n反\n馈', { size: 28, fill: '#fff' })),
  ),
  'pages/feedback/point.png': picture(
    26,
    26,
    (w, h) => `<circle cx="${w / 2}" cy="${h / 2}" r="11" fill="${paints.red.face}" stroke="#fff" stroke-width="3"/>`,
  ),
} satisfies Recipes
