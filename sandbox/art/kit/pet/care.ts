import { at, type Drawing, layers } from '../drawing.ts'
import { drawn } from '../land/land.ts'
import { C, type Colour, paints } from '../palette.ts'
import { type Sign, sign } from '../pictograms.ts'
import { shadow } from '../shapes.ts'

// What lies over the pet's rooms: its needs as glasses, and round buttons. Each need has one pictogram everywhere.

export const needs = {
  food: 'bowl-with-spoon',
  mood: 'red-heart',
  clean: 'soap',
  rest: 'bed',
  wisdom: 'light-bulb',
} as const

/** An empty glass; its water is a picture of its own, which rises and falls in it. */
export const glass: Drawing = drawn(
  160,
  160,
  `${shadow(10, '<circle cx="80" cy="82" r="70" fill="#CFDFE8"/>')}<circle cx="80" cy="78" r="70" fill="#fff"/><circle cx="80" cy="78" r="59" fill="#EDF6FA"/>`,
)

/** Two waves, the far one paler. */
export const water = (colour: Colour): Drawing => {
  const face = colour === 'green' ? '#7FE0A2' : paints[colour].face
  const wave = (y: number, alpha: number, dip: number) =>
    `<path d="M0 ${y} Q40 ${y - dip} 80 ${y} T160 ${y} V150 H0Z" fill="${face}" opacity="${alpha}"/>`
  return drawn(160, 150, wave(8, 0.45, -9) + wave(13, 1, 9))
}

/** Shines round a glass that is nearly empty. */
export const alarm: Drawing = drawn(
  180,
  180,
  `<circle cx="90" cy="90" r="88" fill="${paints.red.face}" opacity=".4"/><circle cx="90" cy="90" r="80" fill="${paints.red.face}"/>`,
)

/** The ring that fills with wisdom, and the ground of it with the place for a face. */
const arc = (colour: string, width: number) =>
  `<path d="M36.9 164 A96 96 0 1 1 203.1 164" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" fill="none"/>`
export const ringGround: Drawing = drawn(
  240,
  240,
  `${shadow(10, '<circle cx="120" cy="122" r="112" fill="#CFDFE8"/>')}<circle cx="120" cy="116" r="114" fill="#fff"/><circle cx="120" cy="116" r="80" fill="#DDF8E6"/>${arc('#DCE9EF', 22)}`,
)
export const ring: Drawing = drawn(240, 232, arc(paints.yellow.edge, 22) + arc(paints.yellow.face, 14))

/** A round button of the pet's pages: white with what it is about. */
export const careButton = (icon: Sign, colour: Colour | undefined = undefined): Drawing => {
  const { face, edge } = colour ? paints[colour] : { face: C.cream, edge: '#CFDFE8' }
  return layers(
    drawn(
      170,
      180,
      `${shadow(11, `<circle cx="85" cy="92" r="74" fill="${edge}"/>`)}<circle cx="85" cy="82" r="74" fill="#fff"/><circle cx="85" cy="82" r="65" fill="${face}"/>`,
    ),
    (w, h) => at((w * 38) / 170, (h * 35) / 180, (w * 94) / 170, (h * 94) / 180, sign(icon))(0, 0),
  )
}

/** A plate for whatever is to be used. */
export const plate: Drawing = (w, h) =>
  `<ellipse cx="${w * 0.53}" cy="${h * 0.62}" rx="${w * 0.47}" ry="${h * 0.36}" fill="${C.shadow}" opacity=".2"/><ellipse cx="${w / 2}" cy="${h * 0.54}" rx="${w / 2}" ry="${h * 0.4}" fill="#C9DCE6"/><ellipse cx="${w / 2}" cy="${h * 0.46}" rx="${w / 2}" ry="${h * 0.4}" fill="#fff"/><ellipse cx="${w / 2}" cy="${h * 0.47}" rx="${w * 0.36}" ry="${h * 0.26}" fill="#EAF4F9"/>`
