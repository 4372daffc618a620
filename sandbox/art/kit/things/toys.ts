/*
 * Draws a gift, a house, an ice cream, a robot and a rocket from a few options, so that two
 * pictures can differ in a single trait. Each builder turns its options into small SVG pieces and
 * joins them into one string for `toy`, which sets the square box. Pieces that come later cover
 * earlier ones, and the builders use this to hide feet and joints. Solid parts are often drawn
 * twice, in the edge colour and then a little higher in the face colour, which leaves a darker rim
 * below.
 */
import type { Drawing } from '../drawing.ts'
import { INK, line, oval } from '../figures/family/strokes.ts'
import { drawn } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'
import { starPath } from '../star.ts'

// Things with parameters, each in a square box of 280, for games that ask for the one right picture.

const toy = (svg: string): Drawing => drawn(280, 280, svg)
const rect = (x: number, y: number, w: number, h: number, r: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}"/>`
/**
 * The stroke in the fill's own colour rounds the corners and makes the shape 4 larger on every
 * side, so leave room for that when placing points.
 */
const poly = (d: string, fill: string) =>
  `<path d="${d}" fill="${fill}" stroke="${fill}" stroke-width="8" stroke-linejoin="round"/>`

export interface Gift {
  box: Colour
  ribbon: Colour
  top?: 'bow' | 'star' | 'flower'
  dots?: boolean
}

export const gift = ({ box, ribbon, top = 'bow', dots = false }: Gift): Drawing => {
  const [b, r] = [paints[box], paints[ribbon]]
  // Kept clear of the ribbon, which runs from x 120 to 160: with a radius of 9 the nearest dots
  // end at 105 and begin again at 177.
  const spots = [
    [66, 168],
    [66, 218],
    [96, 194],
    [186, 194],
    [214, 168],
    [214, 218],
  ]
  // The three share the middle x 140, and each reaches down to the lid's top at y 86 or close to
  // it. The flower's five petals stand a fifth of a turn apart, the first straight up at (140,
  // 32).
  const tops = {
    bow: `<path d="M140 84 C112 28 62 34 68 66 C72 90 112 94 140 84Z M140 84 C168 28 218 34 212 66 C208 90 168 94 140 84Z" fill="${r.face}" stroke="${r.edge}" stroke-width="6"/>${oval(140, 82, 16, 14, r.edge)}`,
    star: `<path d="${starPath(140, 56, 40)}" fill="${r.face}" stroke="${r.edge}" stroke-width="7" stroke-linejoin="round"/>`,
    flower: `${[0, 1, 2, 3, 4].map((i) => oval(140 + Math.sin(i * 1.2566) * 26, 58 - Math.cos(i * 1.2566) * 26, 20, 20, r.face)).join('')}${oval(140, 58, 17, 17, r.edge)}`,
  }
  // The lid follows the box and its ribbon and covers their upper edge, so its own piece of ribbon
  // has to be drawn again on top. Box and lid both show 8 of the edge colour below.
  return toy(
    `${rect(38, 128, 204, 134, 16, b.edge)}${rect(38, 124, 204, 130, 16, b.face)}${dots ? spots.map(([x, y]) => oval(x, y, 9, 9, '#fff')).join('') : ''}${rect(120, 124, 40, 130, 0, r.face)}${rect(26, 90, 228, 52, 14, b.edge)}${rect(26, 86, 228, 48, 14, b.face)}${rect(120, 86, 40, 48, 0, r.face)}${tops[top]}`,
  )
}

export interface House {
  roof: Colour
  door?: Colour
  /** Above the door. */
  window?: 'round' | 'heart'
  chimney?: boolean
}

export const house = ({ roof, door = 'blue', window = 'round', chimney = true }: House): Drawing => {
  const [r, d] = [paints[roof], paints[door]]
  const heart =
    '<path d="M140 142 C112 124 118 104 129 104 C136 104 140 109 140 112 C140 109 144 104 151 104 C162 104 168 124 140 142Z" fill="#DDF5FF" stroke="#fff" stroke-width="6"/>'
  // The chimney comes first because its foot at y 104 must vanish behind the roof, whose slope
  // passes x 186 at about y 65 and x 218 at about y 93.
  return toy(
    `${chimney ? rect(186, 34, 32, 70, 6, '#D98F6A') : ''}${rect(54, 118, 172, 144, 10, '#F3DDB7')}${rect(54, 118, 172, 138, 10, '#FFF3DC')}${poly('M140 28 L248 126 H32Z', r.edge)}${poly('M140 24 L246 118 H34Z', r.face)}<path d="M112 256 V194 a28 28 0 0 1 56 0 V256Z" fill="${d.face}" stroke="${d.edge}" stroke-width="6"/>${oval(156, 222, 5, 5, '#FFF3A8')}${window === 'heart' ? heart : `<circle cx="140" cy="122" r="20" fill="#DDF5FF" stroke="#fff" stroke-width="7"/>`}${rect(68, 180, 32, 34, 6, '#BDE7FF')}${rect(180, 180, 32, 34, 6, '#BDE7FF')}`,
  )
}

export interface Ice {
  /** From below. */
  scoops: readonly [Colour, Colour]
  top?: 'cherry' | 'star'
  /** A wafer cone, or a cup. */
  cup?: boolean
}

export const iceCream = ({ scoops, top = 'cherry', cup = false }: Ice): Drawing => {
  // The highlight is measured in parts of `r`, so it keeps its place on both sizes of scoop; only
  // its stroke stays 8 wide.
  const ball = (y: number, colour: Colour, r: number) =>
    `${oval(140, y + 4, r, r, paints[colour].edge)}${oval(140, y, r, r - 2, paints[colour].face)}<path d="M${140 - r * 0.6} ${y - r * 0.3} q${r * 0.2} -${r * 0.3} ${r * 0.5} -${r * 0.4}" stroke="#fff" stroke-width="8" stroke-linecap="round" fill="none" opacity=".7"/>`
  const base = cup
    ? `${poly('M82 176 H198 L180 262 H100Z', '#2E8FE0')}${poly('M82 172 H198 L181 254 H99Z', '#5BB8FF')}${line('M90 204 H190', '#fff', 9)}`
    : `${poly('M86 172 H194 L140 272Z', '#E09A3E')}<path d="M108 178 L152 244 M140 178 L168 222 M172 178 L128 244 M140 178 L112 222" stroke="#C97F2C" stroke-width="6"/>`
  const end =
    top === 'star'
      ? `<path d="${starPath(140, 34, 24)}" fill="#FED836" stroke="#F3B21B" stroke-width="6" stroke-linejoin="round"/>`
      : `${line('M140 30 Q144 12 158 8', '#4DB45C', 5)}${oval(140, 40, 17, 17, '#FF6B5E')}${oval(134, 34, 5, 4, '#fff')}`
  // Goes from the bottom up: the first scoop hides the rim of the cone or cup, the second rests on
  // the first, and the topping overlaps the upper scoop, whose top is at y 44.
  return toy(`${base}${ball(142, scoops[0], 58)}${ball(88, scoops[1], 46)}${end}`)
}

export interface Robot {
  colour: Colour
  /** On its head. */
  aerial?: 'ball' | 'spring'
  belly?: 'star' | 'dots'
  eyes?: 'two' | 'one'
}

export const robot = ({ colour, aerial = 'ball', belly = 'star', eyes = 'two' }: Robot): Drawing => {
  const { face, edge, pale } = paints[colour]
  const sign =
    belly === 'star'
      ? `<path d="${starPath(140, 202, 20)}" fill="#FED836" stroke="#F3B21B" stroke-width="5" stroke-linejoin="round"/>`
      : [114, 140, 166].map((x, i) => oval(x, 202, 10, 10, ['#FF6B5E', '#FED836', '#27C46B'][i])).join('')
  const looks =
    eyes === 'two'
      ? `${oval(114, 96, 19, 20, '#fff')}${oval(166, 96, 19, 20, '#fff')}${oval(114, 98, 9, 11, INK)}${oval(166, 98, 9, 11, INK)}`
      : `${oval(140, 96, 30, 28, '#fff')}${oval(140, 98, 13, 15, INK)}${oval(145, 92, 5, 5, '#fff')}`
  // Both aerials start a little below the head's top edge and are drawn before the head, which
  // hides their foot.
  const top =
    aerial === 'ball'
      ? line('M140 56 V30', edge, 9) + oval(140, 22, 14, 14, '#FF6B5E')
      : line('M140 58 L126 48 L154 38 L126 28 L154 18 L140 10', edge, 8)
  return toy(
    `${top}${line('M60 176 L40 214 M220 176 L240 214', edge, 20)}${oval(38, 220, 15, 15, face)}${oval(242, 220, 15, 15, face)}${rect(96, 240, 34, 30, 8, edge)}${rect(150, 240, 34, 30, 8, edge)}${rect(72, 152, 136, 100, 22, edge)}${rect(72, 148, 136, 98, 22, face)}${rect(94, 172, 92, 58, 16, pale)}${sign}${rect(62, 54, 156, 92, 28, edge)}${rect(62, 50, 156, 90, 28, face)}${looks}${line('M124 126 Q140 136 156 126', INK, 6)}`,
  )
}

export interface Rocket {
  colour: Colour
  fins?: Colour
  windows?: 1 | 2
  flame?: boolean
}

export const rocket = ({ colour, fins = 'red', windows = 1, flame = true }: Rocket): Drawing => {
  const [c, f] = [paints[colour], paints[fins]]
  // Two windows need the smaller radius: their middles are 54 apart, and with half the stroke each
  // takes 23.5 to a side, 47 together. At a radius of 26 it would be 61 and they would overlap.
  const glass = (y: number) =>
    `<circle cx="140" cy="${y}" r="${windows === 1 ? 26 : 19}" fill="#7FD0FF" stroke="#36515B" stroke-opacity=".25" stroke-width="9"/>`
  const fire = flame
    ? `${poly('M116 226 Q110 254 140 276 Q170 254 164 226Z', '#FF9A3C')}${poly('M128 226 Q126 244 140 258 Q154 244 152 226Z', '#FED836')}`
    : ''
  // Flame and fins lie behind the hull. The hull's edge reaches y 230 with its stroke and so
  // covers the top of the flame, which begins at 222.
  return toy(
    `${fire}${poly('M96 150 L52 214 L54 238 L104 214Z M184 150 L228 214 L226 238 L176 214Z', f.face)}${poly('M140 10 C198 60 200 160 174 226 H106 C80 160 82 60 140 10Z', c.edge)}<path d="M140 10 C196 60 196 158 172 222 H108 C84 158 84 60 140 10Z" fill="${c.face}"/><path d="M140 10 C162 30 176 56 182 82 H98 C104 56 118 30 140 10Z" fill="${f.face}"/>${windows === 1 ? glass(126) : glass(112) + glass(166)}`,
  )
}
