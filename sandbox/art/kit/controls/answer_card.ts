import { at, type Drawing, layers } from '../drawing.ts'
import { type Colour, paints } from '../palette.ts'
import { area, mark } from '../shapes.ts'

/** A question's card: its number stands on it, the badge says how it was answered. 196 × 206. */
export const answerCard = (colour: Colour, isRight: boolean): Drawing => {
  const { face, edge } = paints[colour]
  return layers(
    at(4, 10, 188, 176, area(edge, 44)),
    at(4, 4, 188, 172, area(face, 44)),
    at(18, 16, 160, 14, area('#fff', 7, 0.35)),
    at(122, 132, 74, 74, mark(isRight)),
  )
}
