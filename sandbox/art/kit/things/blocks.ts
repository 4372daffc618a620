/*
 * Builds pictures of toy-block buildings as SVG paths. The small helpers turn a position and a
 * size into a path with a colour, the table stacks such blocks into buildings, and two functions
 * draw an entry of it: in full colour, or as a flat silhouette. Blocks are painted in list order,
 * so a later one covers an earlier one where they overlap.
 */
import { type Drawing, round } from '../drawing.ts'
import { drawn } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'

// Buildings of toy blocks, which can be told by their outlines alone. Each stands in a box of 4 to 3 (300 to 225).

type Block = [d: string, colour: Colour]

/**
 * SVG's y grows downwards, so heights are subtracted from this line: a block 22 high standing 110
 * up spans y 80 to 102.
 */
const GROUND = 212
/** A block that stands `up` above the ground. */
const brick = (x: number, up: number, w: number, h: number, colour: Colour): Block => [
  `M${x} ${GROUND - up - h} h${w} v${h} h${-w}Z`,
  colour,
]
const roof = (x: number, up: number, w: number, h: number, colour: Colour): Block => [
  `M${x} ${GROUND - up} L${x + w / 2} ${GROUND - up - h} L${x + w} ${GROUND - up}Z`,
  colour,
]
/**
 * A half circle, so its height is half its width: 56 wide rises 28.
 */
const dome = (x: number, up: number, w: number, colour: Colour): Block => [
  `M${x} ${GROUND - up} a${w / 2} ${w / 2} 0 0 1 ${w} 0Z`,
  colour,
]
/** A block with a way through. */
const gate = (x: number, w: number, h: number, hole: number, colour: Colour): Block => {
  // The hole is centred: for x 60, width 180 and hole 46 it starts at 127, with an arch of radius
  // 23.
  const [left, r] = [x + (w - hole) / 2, hole / 2]
  // The way through is a notch in the outline, not a painted patch, so the silhouette shows it
  // too. It rises 0.3 of the height plus half the hole: 27 + 23 = 50 of the cottage's 90.
  return [
    `M${x} ${GROUND} v${-h} h${w} v${h} H${left + hole} v${-h * 0.3} a${r} ${r} 0 0 0 ${-hole} 0 v${h * 0.3}Z`,
    colour,
  ]
}
/** Teeth along the top of a wall. */
const teeth = (x: number, up: number, w: number, colour: Colour): Block => {
  // Five equal steps give three teeth with two gaps between them; a gap goes down only 0.6 of a
  // step, so the teeth stay joined.
  const s = w / 5
  return [
    `M${x} ${GROUND - up} v${-s} h${s} v${s * 0.6} h${s} v${-s * 0.6} h${s} v${s * 0.6} h${s} v${-s * 0.6} h${s} v${s}Z`,
    colour,
  ]
}
const sail = (turn: number): Block => {
  const a = (turn * Math.PI) / 180
  // Turns a point about (150, 92), the middle of the mill's top edge. At 0 degrees `along` points
  // straight up, and larger angles go clockwise.
  const at = (along: number, aside: number) =>
    `${round(150 + Math.sin(a) * along + Math.cos(a) * aside)} ${round(92 - Math.cos(a) * along + Math.sin(a) * aside)}`
  return [`M${at(6, -4)} L${at(84, -4)} L${at(84, 22)} L${at(24, 22)}Z`, 'red']
}

/**
 * `up` is the sum of the heights beneath: the tower's gate is 110 high, its brick 22, so its roof
 * starts at 132.
 */
export const buildings = {
  cottage: [gate(60, 180, 90, 46, 'yellow'), roof(36, 90, 228, 92, 'red')],
  tower: [gate(104, 92, 110, 40, 'blue'), brick(92, 110, 116, 22, 'yellow'), roof(98, 132, 104, 74, 'purple')],
  mill: [
    ['M108 212 L124 92 H176 L192 212Z', 'cream'],
    dome(122, 118, 56, 'blue'),
    sail(45),
    sail(135),
    sail(225),
    sail(315),
  ],
  twins: [
    brick(40, 0, 60, 130, 'green'),
    brick(200, 0, 60, 130, 'green'),
    brick(100, 80, 100, 26, 'yellow'),
    roof(30, 130, 80, 58, 'orange'),
    roof(190, 130, 80, 58, 'orange'),
  ],
  steps: [
    brick(36, 0, 228, 50, 'purple'),
    brick(70, 50, 160, 50, 'pink'),
    brick(106, 100, 88, 50, 'yellow'),
    dome(116, 150, 68, 'red'),
  ],
  farm: [
    gate(30, 130, 86, 44, 'red'),
    roof(16, 86, 158, 62, 'blue'),
    brick(188, 0, 70, 118, 'cream'),
    dome(188, 118, 70, 'green'),
  ],
  keep: [
    gate(30, 240, 74, 50, 'yellow'),
    teeth(30, 74, 80, 'orange'),
    teeth(190, 74, 80, 'orange'),
    brick(114, 74, 72, 76, 'blue'),
    roof(100, 150, 100, 56, 'red'),
  ],
  watch: [
    gate(30, 240, 74, 50, 'yellow'),
    brick(30, 74, 72, 76, 'blue'),
    roof(16, 150, 100, 56, 'red'),
    teeth(110, 74, 160, 'orange'),
  ],
  fort: [
    gate(30, 240, 74, 50, 'yellow'),
    brick(30, 74, 60, 52, 'blue'),
    brick(210, 74, 60, 52, 'blue'),
    teeth(24, 126, 72, 'red'),
    teeth(204, 126, 72, 'red'),
    teeth(104, 74, 92, 'orange'),
  ],
  arch: [gate(20, 260, 100, 150, 'orange'), brick(20, 100, 260, 22, 'red')],
  arches: [gate(20, 130, 70, 84, 'green'), gate(150, 130, 70, 84, 'green'), brick(10, 70, 280, 24, 'yellow')],
  hanging: [
    brick(10, 40, 280, 22, 'blue'),
    brick(64, 0, 26, 170, 'purple'),
    brick(210, 0, 26, 170, 'purple'),
    ['M84 50 Q150 150 216 50 L216 62 Q150 172 84 62Z', 'yellow'],
    ['M70 56 L10 148 L24 150 L78 70Z M230 56 L290 148 L276 150 L222 70Z', 'yellow'],
  ],
} satisfies Record<string, Block[]>

export type Building = keyof typeof buildings

export const building = (name: Building): Drawing =>
  drawn(
    300,
    225,
    buildings[name]
      .map(([d, colour]) => {
        const { face, edge } = paints[colour]
        return `<path d="${d}" fill="${face}" stroke="${edge}" stroke-width="6" stroke-linejoin="round"/>`
      })
      .join(''),
  )

/** Its outline alone: what is missing. */
export const outline = (name: Building): Drawing => {
  // The wide white strokes all come before the grey ones. Grey then hides the white seams between
  // blocks, and a rim of 8 - 3 = 5 stays round the whole.
  const all = (look: string) => buildings[name].map(([d]) => `<path d="${d}" ${look}/>`).join('')
  return drawn(
    300,
    225,
    all('fill="#fff" stroke="#fff" stroke-width="16" stroke-linejoin="round"') +
      all('fill="#9DB4C4" stroke="#9DB4C4" stroke-width="6" stroke-linejoin="round"'),
  )
}
