import { at, type Drawing, empty, layers } from '../drawing.ts'
import { character, type Who } from '../figures/characters.ts'
import { type Colour, mix, paints } from '../palette.ts'
import { type Sign, sign } from '../pictograms.ts'
import { area, cloud } from '../shapes.ts'
import { words } from '../words.ts'

/** A quiet ground with two soft hills, for whatever stands on it. */
export const ground =
  (colour: Colour): Drawing =>
  (w, h) => {
    const { face, pale } = paints[colour]
    const hill = mix(pale, face, 0.45)
    return `<rect width="${w}" height="${h}" fill="${pale}"/><ellipse cx="${w * 0.2}" cy="${h * 1.08}" rx="${w * 0.5}" ry="${h * 0.32}" fill="${hill}"/><ellipse cx="${w * 0.82}" cy="${h * 1.12}" rx="${w * 0.52}" ry="${h * 0.4}" fill="${mix(pale, face, 0.6)}"/>`
  }

/** The way into a room of the client: what waits there, who is there already, and its name in a band below. */
export const door =
  (colour: Colour, name: string, icon: Sign, who?: Who): Drawing =>
  (w, h) => {
    if (h < w / 2) return low(colour, name, icon)(w, h)
    const band = h > 400 ? 124 : 84
    const free = h - band
    const size = Math.min(w * 0.74, free * (who ? 0.46 : 0.74))
    const friend = free * 0.46
    const clip = `door${w}-${h}`
    const { face, edge } = paints[colour]
    const scene = layers(
      at(0, 0, w, free + 8, ground(colour)),
      at(w * 0.08, free * 0.1, w * 0.24, w * 0.15, cloud(0.8)),
      at(w * 0.74, free * 0.2, w * 0.18, w * 0.11, cloud(0.6)),
      at((w - size) / 2, who ? free * 0.1 : (free - size) / 2, size, size, sign(icon)),
      at(
        (w - friend * 0.89) / 2,
        free * 0.53,
        friend * 0.89,
        friend,
        who ? character(who, { pose: 'wave', mood: 'happy' }) : empty,
      ),
      at(0, free, w, band, area(face, 0)),
      at(w * 0.08, free + band * 0.18, w * 0.84, band * 0.6, words(name, { fill: '#fff', outline: edge })),
    )
    return framed(clip, scene)(w, h)
  }

/** A low door has its name beside the picture: both are larger so. */
const low =
  (colour: Colour, name: string, icon: Sign): Drawing =>
  (w, h) => {
    const { face, edge } = paints[colour]
    const side = h * 1.05
    const scene = layers(
      area(face, 0),
      at(0, 0, side, h, ground(colour)),
      at(side * 0.16, h * 0.16, side * 0.72, h * 0.68, sign(icon)),
      at(side + h * 0.1, h * 0.22, w - side - h * 0.25, h * 0.56, words(name, { fill: '#fff', outline: edge })),
    )
    return framed(`low${w}-${h}`, scene)(w, h)
  }

/** Round corners and a white rim; `clip` is a name for its outline. */
const framed =
  (clip: string, scene: Drawing): Drawing =>
  (w, h) =>
    `<clipPath id="${clip}"><rect width="${w}" height="${h}" rx="48"/></clipPath><g clip-path="url(#${clip})">${scene(w, h)}</g><rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="44" fill="none" stroke="#fff" stroke-width="10"/>`
