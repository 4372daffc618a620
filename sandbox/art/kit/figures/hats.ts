/*
 * Draws hats in a square of 100, mostly from the face and edge shades of the colour asked for.
 * `pieces` gives a hat a box with four fifths of its height above the seat, so the line y = 80
 * meets the top of the head and the rest hangs over the forehead.
 */
import { drawn } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'

/** Hats stand on the lower edge of a square of 100; what lies below it goes over the forehead. */
export const hats = {
  // The knob reaches up to 4 - 12 = -8, outside the square, and stays yellow whatever the colour.
  party: (colour: Colour) => {
    const { face, edge } = paints[colour]
    return drawn(
      100,
      100,
      `<path d="M50 4 L82 84 Q50 98 18 84Z" fill="${face}" stroke="${face}" stroke-width="8" stroke-linejoin="round"/><path d="M51 6 L82 84 Q70 90 58 91Z" fill="${edge}" opacity=".55"/><circle cx="46" cy="42" r="6" fill="#fff"/><circle cx="62" cy="62" r="6" fill="#fff"/><circle cx="36" cy="70" r="6" fill="#fff"/><circle cx="50" cy="4" r="12" fill="${paints.yellow.face}"/>`,
    )
  },
  // The peak points to the right and runs past 100 there, so a mirrored cap looks the other way.
  cap: (colour: Colour) => {
    const { face, edge } = paints[colour]
    return drawn(
      100,
      100,
      `<path d="M8 84 C8 34 92 34 92 84Z" fill="${face}"/><path d="M50 46 C66 50 72 66 72 84 H92 C92 58 74 46 50 46Z" fill="${edge}" opacity=".5"/><path d="M4 82 Q50 66 114 84 Q118 98 104 97 Q50 86 10 95 Q0 94 4 82Z" fill="${edge}"/><circle cx="50" cy="45" r="7" fill="${edge}"/>`,
    )
  },
  beanie: (colour: Colour) => {
    const { face, edge } = paints[colour]
    return drawn(
      100,
      100,
      `<path d="M10 82 C10 28 90 28 90 82Z" fill="${face}"/><path d="M36 44 Q32 60 34 80 M64 44 Q68 60 66 80" stroke="${edge}" stroke-width="6" fill="none"/><rect x="2" y="72" width="96" height="25" rx="12.5" fill="${edge}"/><circle cx="50" cy="30" r="17" fill="#FFE27A"/><path d="M62 20 A17 17 0 0 1 42 45 A22 22 0 0 0 62 20Z" fill="#F3B21B"/>`,
    )
  },
  // Takes a colour only so that all hats can be called alike; its own colours are fixed.
  crown: (_: Colour) =>
    drawn(
      100,
      100,
      `<path d="M10 92 L4 40 L30 60 L50 28 L70 60 L96 40 L90 92Z" fill="${paints.yellow.face}" stroke="${paints.yellow.face}" stroke-width="7" stroke-linejoin="round"/><path d="M8 80 H92 L90 94 H10Z" fill="${paints.yellow.edge}"/><circle cx="50" cy="70" r="7" fill="${paints.red.face}"/><circle cx="26" cy="73" r="5" fill="${paints.blue.face}"/><circle cx="74" cy="73" r="5" fill="${paints.blue.face}"/>`,
    ),
  // Only the band takes the colour. It is drawn before and again after the brim, which would
  // otherwise cover its lower part.
  straw: (colour: Colour) =>
    drawn(
      100,
      100,
      `<path d="M22 84 C22 36 78 36 78 84Z" fill="#FFDF8E"/><path d="M22 70 Q50 80 78 70 V86 H22Z" fill="${paints[colour].face}"/><ellipse cx="50" cy="87" rx="58" ry="11" fill="#F3C766"/><ellipse cx="50" cy="84" rx="57" ry="8.5" fill="#FFDF8E"/><path d="M22 72 Q50 82 78 72 V83 Q50 90 22 83Z" fill="${paints[colour].face}"/>`,
    ),
  // Lies in the lower half of the square, round a knot at y = 74, and so sits close to the head.
  bow: (colour: Colour) => {
    const { face, edge } = paints[colour]
    return drawn(
      100,
      100,
      `<path d="M50 74 C30 44 4 48 8 74 C4 100 30 104 50 74Z M50 74 C70 44 96 48 92 74 C96 100 70 104 50 74Z" fill="${face}"/><path d="M18 74 H40 M60 74 H82" stroke="${edge}" stroke-width="6" stroke-linecap="round"/><circle cx="50" cy="74" r="12" fill="${edge}"/>`,
    )
  },
}
