import { drawn, onGround } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'

/** What somebody stands on who is to be seen. */
export const podium = (colour: Colour) =>
  drawn(
    344,
    124,
    `${onGround(164, 100, 330, 40)}<path d="M14 30 V84 Q20 108 160 110 Q300 108 306 84 V30Z" fill="${paints[colour].face}"/><path d="M214 30 H306 V84 Q300 104 214 109Z" fill="${paints[colour].edge}"/><ellipse cx="160" cy="32" rx="146" ry="28" fill="#fff"/><ellipse cx="160" cy="31" rx="126" ry="21" fill="${paints[colour].pale}"/>`,
  )
