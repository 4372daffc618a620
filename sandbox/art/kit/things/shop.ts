/*
 * Draws the scenery of a shop: a fixed coin, a striped awning and a wall with its floor. The coin
 * has a set box of 100, while awning and wall are worked out from the width and height they are
 * given. The wall returns a plain string, the awning a Drawing to be called later.
 */
import { type Drawing, round } from '../drawing.ts'
import { drawn } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'
import { shadow } from '../shapes.ts'

/** The client's own coin: a leaf on gold. */
export const coin: Drawing = drawn(
  100,
  100,
  '<circle cx="50" cy="54" r="45" fill="#E59A10"/><circle cx="50" cy="48" r="45" fill="#FED836"/><circle cx="50" cy="48" r="34" fill="#F3B21B"/><circle cx="50" cy="50" r="32" fill="#FFC82E"/><path d="M34 62 C30 40 46 26 68 30 C72 52 56 68 34 62Z" fill="#fff"/><path d="M34 62 Q46 50 56 42" stroke="#F3B21B" stroke-width="5" stroke-linecap="round" fill="none"/><path d="M17 34 A36 36 0 0 1 32 19" stroke="#FFF3B0" stroke-width="7" stroke-linecap="round" fill="none"/>',
)

/** Cloth over a shop's front, its stripes round at the lower edge. */
export const awning =
  (colour: Colour): Drawing =>
  (w, h) => {
    const { face, edge } = paints[colour]
    // The odd count of 13 puts a coloured stripe at both ends, as even indexes take the face
    // colour.
    const step = w / 13
    // The sides stop half a stripe above `h` and a half circle fills the rest: at w 390 and h 200
    // a stripe is 30 wide, its sides end at 185 and its tip touches 200.
    const stripe = (i: number, from: number, fill: string, more = '') =>
      `<path d="M${round(i * step)} ${from} H${round((i + 1) * step)} V${h - step / 2} A${step / 2} ${step / 2} 0 0 1 ${round(i * step)} ${h - step / 2}Z" fill="${fill}" ${more}/>`
    const all = Array.from({ length: 13 }, (_, i) => i)
    const cloth = all.map((i) => stripe(i, 0, i % 2 ? '#fff' : face)).join('')
    const folds = all.map((i) => stripe(i, h - step / 2 - 26, i % 2 ? '#F3DCDC' : edge, 'opacity=".45"')).join('')
    return `${shadow(22, cloth)}${folds}`
  }

/** The shop's wall, with soft light from the upper left, and its floor. */
export const shopWall = (w: number, h: number) =>
  `<defs><linearGradient id="shop" x2="0" y2="1"><stop stop-color="#FFE9DC"/><stop offset="1" stop-color="#FFD9C4"/></linearGradient></defs><rect width="${w}" height="${h}" fill="url(#shop)"/><rect y="${h - 96}" width="${w}" height="96" fill="#E9B48E"/><rect y="${h - 96}" width="${w}" height="10" fill="#F6CDAE"/>`
