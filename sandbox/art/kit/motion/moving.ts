import type { Drawing } from '../drawing.ts'
import { type Clip, clip, keys, type Part, type Skeleton, skeleton } from './skeleton.ts'

/** Ways in which one picture moves; each is a clip that can loop. */
export const moves = {
  float: (part: string) => clip(3000, { [`${part}.y`]: [0, -14, 0], [`${part}.rotation`]: [-2, 2, -2] }),
  pulse: (part: string) => clip(900, { [`${part}.scaleX`]: [1, 1.12, 1], [`${part}.scaleY`]: [1, 1.12, 1] }),
  sway: (part: string) => clip(2600, { [`${part}.rotation`]: [-3, 3, -3] }),
  spin: (part: string) =>
    clip(6000, {
      [`${part}.rotation`]: keys([0, 0], [6000, 360]),
    }),
  hop: (part: string) => clip(700, { [`${part}.y`]: [0, -26, 0] }),
  shake: (part: string) => clip(600, { [`${part}.rotation`]: [0, -12, 12, -8, 8, 0] }),
  pop: (part: string) =>
    clip(500, {
      [`${part}.scaleX`]: [0, 1.2, 0.95, 1],
      [`${part}.scaleY`]: [0, 1.2, 0.95, 1],
      [`${part}.alpha`]: keys([0, 1]),
    }),
  flash: (part: string) =>
    clip(500, { [`${part}.scaleX`]: [0.3, 1, 1.3], [`${part}.scaleY`]: [0.3, 1, 1.3], [`${part}.alpha`]: [0, 1, 0] }),
  stay: () => clip(1000),
} satisfies Record<string, (part: string) => Clip>

export type Move = keyof typeof moves

/** One picture that moves: its middle is the skeleton's (0, 0). The first move is also its clip `idle`. */
export function moving(
  width: number,
  height: number,
  draw: Drawing,
  ways: Move[] = ['float'],
  clips: Record<string, Clip | string> = {},
): Skeleton {
  return skeleton({
    parts: { picture: shown(0, 0, width, height, draw) },
    clips: {
      idle: moves[ways[0]]('picture'),
      ...Object.fromEntries(ways.map((way) => [way, moves[way]('picture')])),
      ...clips,
    },
  })
}

const answers = {
  jump: clip(620, {
    'toy.scaleY': [1, 0.86, 1.1, 0.95, 1],
    'toy.scaleX': [1, 1.08, 0.94, 1.03, 1],
    'toy.y': [0, 0, -46, 0, 0],
  }),
  shake: clip(800, { 'toy.rotation': [0, -9, 9, -7, 6, -3, 0] }),
  grow: clip(800, { 'toy.scaleX': [1, 1.2, 0.94, 1.08, 1], 'toy.scaleY': [1, 1.24, 0.92, 1.06, 1] }),
  turn: clip(900, { 'toy.scaleX': [1, 0, -1, 0, 1] }),
}

/** One picture that stands on its foot, the skeleton's (0, 0): it breathes or sways, and answers a touch. */
export const standing = (
  width: number,
  height: number,
  draw: Drawing,
  answer: keyof typeof answers = 'jump',
  sways = false,
  density = 1,
): Skeleton =>
  skeleton({
    parts: { toy: { look: { x: -width / 2, y: -height * 0.95, width, height, draw, density } } },
    clips: {
      idle: sways
        ? clip(3200, { 'toy.rotation': [-2.5, 2.5, -2.5] })
        : clip(2800, { 'toy.scaleY': [1, 1.025, 1], 'toy.scaleX': [1, 0.99, 1] }),
      click: answers[answer],
    },
  })

/** A part whose joint is in the middle of its picture. */
export const shown = (x: number, y: number, width: number, height: number, draw: Drawing, more: Part = {}): Part => ({
  x,
  y,
  look: { x: -width / 2, y: -height / 2, width, height, draw },
  ...more,
})

/** A burst of small pictures from the middle, once: stars for a win, petals, hearts. */
export function burst(draw: Drawing, { count = 8, reach = 180, size = 70, names = ['idle'] } = {}): Skeleton {
  const look = { x: -size / 2, y: -size / 2, width: size, height: size, draw }
  const each = Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * Math.PI * 2 - Math.PI / 2
    return { name: `bit${i}`, x: Math.cos(angle) * reach, y: Math.sin(angle) * reach }
  })
  const out = clip(900, {
    ...Object.fromEntries(
      each.flatMap(({ name, x, y }) => [
        [`${name}.x`, [0, x * 0.8, x]],
        [`${name}.y`, [0, y * 0.8, y]],
        [`${name}.scaleX`, [0.2, 1, 0.6]],
        [`${name}.scaleY`, [0.2, 1, 0.6]],
        [`${name}.alpha`, [0, 1, 0]],
      ]),
    ),
  })
  return skeleton({
    parts: Object.fromEntries(each.map(({ name }) => [name, { look, alpha: 0 }])),
    clips: Object.fromEntries(names.map((name) => [name, out])),
  })
}
