/*
 * Draws a sun hat, glasses or a shoe, each as a drawing of 300 by 250 with a colour and one
 * further trait to choose. The three functions look up the colour's face and edge shades, build
 * the trait with the small helpers, and join all layers from back to front in one string. Depth
 * comes from a layer in the edge shade under one in the face shade that lies a little higher.
 */
import type { Drawing } from '../drawing.ts'
import { drawn } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'
import { starPath } from '../star.ts'
import { both, line, oval } from './family/strokes.ts'

// Hats, glasses and shoes with parameters, for games that ask for the one right picture.

const flower = (x: number, y: number, r: number, fill: string) =>
  `${[0, 1, 2, 3, 4].map((i) => oval(x + Math.sin(i * 1.2566) * r, y - Math.cos(i * 1.2566) * r, r * 0.72, r * 0.72, fill)).join('')}${oval(x, y, r * 0.6, r * 0.6, paints.yellow.face)}`
/**
 * Drawn for an `r` of 20 and scaled, the outline included: 26 gives a factor of 1.3, so a stroke
 * of 3 becomes 3.9.
 */
const bow = (x: number, y: number, r: number, { face, edge }: { face: string; edge: string }) =>
  `<g transform="translate(${x} ${y}) scale(${r / 20})"><path d="M0 0 C-16 -24 -34 -20 -32 0 C-34 20 -16 24 0 0Z M0 0 C16 -24 34 -20 32 0 C34 20 16 24 0 0Z" fill="${face}" stroke="${edge}" stroke-width="3"/><circle r="8" fill="${edge}"/></g>`
/**
 * The stroke rounds the points and adds 0.15 of `r` outside them, 3.9 for an `r` of 26.
 */
const starAt = (x: number, y: number, r: number, fill = '#FFF6CF') =>
  `<path d="${starPath(x, y, r)}" fill="${fill}" stroke="${fill}" stroke-width="${r * 0.3}" stroke-linejoin="round"/>`

/** A sun hat in a box of 6 to 5. */
export const sunHat = (colour: Colour, with_: 'flower' | 'bow' | 'star'): Drawing => {
  const { face, edge } = paints[colour]
  // All three are built at each call, and `with_` picks one.
  const signs = {
    flower: flower(196, 150, 22, '#FFFFFF'),
    bow: bow(196, 150, 26, paints.yellow),
    star: starAt(196, 150, 26, paints.yellow.face),
  }
  return drawn(
    300,
    250,
    `${oval(150, 190, 138, 36, edge)}${oval(150, 182, 136, 34, face)}<path d="M74 182 C74 50 226 50 226 182 Q150 206 74 182Z" fill="${edge}"/><path d="M74 176 C74 46 226 46 226 176 Q150 200 74 176Z" fill="${face}"/><path d="M74 144 Q150 168 226 144 V174 Q150 200 74 174Z" fill="#FFFDF6"/><path d="M106 122 Q114 98 138 90" stroke="#fff" stroke-width="10" stroke-linecap="round" fill="none" opacity=".6"/>${signs[with_]}`,
  )
}

/** Glasses in a box of 6 to 5. */
export const glasses = (colour: Colour, form: 'round' | 'flower' | 'star'): Drawing => {
  const { face, edge } = paints[colour]
  // The rim has no colour of its own, as it is painted twice in groups of different fill. The
  // second value is the radius of the lens, small enough to leave some rim round it.
  const [rim, lens] = {
    round: ['<circle cx="64" r="50"/>', 38],
    flower: [`<path d="${petals(64, 0, 44, 23)}"/><circle cx="64" r="34"/>`, 30],
    star: [`<path d="${starPath(64, 2, 52)}"/>`, 25],
  }[form]
  // `more` is put in as whole attributes, which the rim inherits; `both` adds the other eye.
  const frame = (more: string) => both(`<g ${more} stroke-linejoin="round">${rim}</g>`)
  return drawn(
    300,
    250,
    `<g transform="translate(150 128)">${both(line('M104 -14 L136 -34', edge, 13))}${line('M-20 -6 Q0 -22 20 -6', edge, 13)}${frame(`transform="translate(0 5)" fill="${edge}" stroke="${edge}" stroke-width="8"`)}${frame(`fill="${face}" stroke="${face}" stroke-width="8"`)}${both(oval(64, 2, lens as number, lens as number, '#DDF5FF') + line('M50 -4 Q54 -12 62 -14', '#fff', 7))}</g>`,
  )
}

/** Round leaves about a middle, as one outline. */
const petals = (x: number, y: number, far: number, r: number) =>
  [0, 1, 2, 3, 4, 5]
    .map((i) => {
      // Steps of 1.0472, a sixth of a turn. A `far` of 44 puts the middles 31.68 out and as far
      // from each other, so leaves with a radius of 23 overlap.
      const [px, py] = [x + Math.sin(i * 1.0472) * far * 0.72, y - Math.cos(i * 1.0472) * far * 0.72]
      // Starts at the leaf's left end and goes round in two half circles, as a single arc cannot
      // end where it began.
      return `M${px - r} ${py} a${r} ${r} 0 1 0 ${r * 2} 0 a${r} ${r} 0 1 0 ${-r * 2} 0Z`
    })
    .join('')

/** A shoe in a box of 6 to 5. */
export const shoe = (colour: Colour, sign: 'star' | 'heart' | ''): Drawing => {
  const { face, edge } = paints[colour]
  // One outline for both layers, so that the edge shade shows evenly below the upper.
  const body = 'M50 184 C40 130 48 96 62 78 C84 92 108 90 124 74 C140 108 172 122 212 128 C250 134 262 158 258 184Z'
  const heart =
    '<path d="M104 166 C70 144 78 118 92 118 C99 118 104 125 104 128 C104 125 109 118 116 118 C130 118 138 144 104 166Z" fill="#FF6B5E" stroke="#fff" stroke-width="6"/>'
  return drawn(
    300,
    250,
    `<path d="${body}" fill="${edge}" stroke="${edge}" stroke-width="12" stroke-linejoin="round"/><path d="${body}" transform="translate(0 -4)" fill="${face}" stroke="${face}" stroke-width="8" stroke-linejoin="round"/><path d="M208 126 C250 134 262 158 258 182 H210 C196 166 196 142 208 126Z" fill="#FFFDF6"/><rect x="38" y="178" width="228" height="26" rx="13" fill="#FFFDF6" stroke="#CBDCE4" stroke-width="5"/>${line('M138 98 L162 84 M158 112 L180 96 M180 122 L200 106', '#FFFDF6', 9)}${sign === 'star' ? starAt(104, 142, 27) : sign && heart}`,
  )
}
