/**
 * Builds SVG markup and path data as plain strings for the parts of a figure. `oval`, `line` and
 * `shape` give elements, `whole` gives only the `d` of a path, and `both` adds a copy of its
 * markup mirrored about x = 0.
 */
export const INK = '#2E3F46'
export const CREAM = '#FFF4DC'
export const BLUSH = '#FF9F9A'
export const NOSE = '#4B3230'

export const oval = (x: number, y: number, rx: number, ry: number, fill: string, turn = 0) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${turn ? ` transform="rotate(${turn} ${x} ${y})"` : ''}/>`
export const line = (d: string, colour: string, width = 5) =>
  `<path d="${d}" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" fill="none"/>`
/** All corners are round. */
export const shape = (d: string, fill: string) =>
  `<path d="${d}" fill="${fill}" stroke="${fill}" stroke-width="6" stroke-linejoin="round"/>`
export const both = (svg: string) => `${svg}<g transform="scale(-1 1)">${svg}</g>`

/** A shape alike on both sides: from its top down the right side, in curves of six numbers. */
export function whole(top: number, ...curves: number[][]) {
  const ends = [[0, top], ...curves.map((curve) => curve.slice(4))]
  // Walks the right side backwards: the control points swap and x changes its sign, so ROUND's
  // last curve returns as C-46 64 -80 46 -80 6. The last curve has to end at x = 0, where the
  // halves meet.
  const left = curves.map(([a, b, c, d], i) => `C${[-c, d, -a, b, -ends[i][0], ends[i][1]].join(' ')}`).reverse()
  return `M0 ${top}${curves.map((curve) => `C${curve.join(' ')}`).join('')}${left.join('')}Z`
}

export const ROUND = whole(-62, [46, -62, 80, -36, 80, 6], [80, 46, 46, 64, 0, 64])
export const WIDE = whole(-58, [48, -58, 84, -32, 84, 10], [84, 46, 50, 63, 0, 63])
export const TRUNK = whole(-102, [28, -102, 42, -80, 50, -44], [58, -6, 42, 10, 0, 10])
