/*
 * Draws a square grid of 21 by 21 cells as SVG rectangles: fixed arithmetic picks the dark ones,
 * so the pattern is the same each time.
 */
import type { Drawing } from './drawing.ts'
import { C } from './palette.ts'

/** What a phone's camera reads; this one leads nowhere. */
export const code: Drawing = (w) => {
  const [cells, unit] = [21, w / 21]
  // An eye is 7 cells wide, so the far ones begin at cell 14.
  const isEye = (x: number, y: number) => (x < 7 && y < 7) || (x > 13 && y < 7) || (x < 7 && y > 13)
  const eye = (x: number, y: number) =>
    `<rect x="${x * unit}" y="${y * unit}" width="${7 * unit}" height="${7 * unit}" fill="${C.ink}"/><rect x="${(x + 1) * unit}" y="${(y + 1) * unit}" width="${5 * unit}" height="${5 * unit}" fill="#fff"/><rect x="${(x + 2) * unit}" y="${(y + 2) * unit}" width="${3 * unit}" height="${3 * unit}" fill="${C.ink}"/>`
  // Index 29 is x 8, y 1: 56 + 13 + 8 = 77 leaves 2, so it stays white.
  const dark = Array.from({ length: cells * cells }, (_, i) => [i % cells, Math.floor(i / cells)])
    .filter(([x, y]) => !isEye(x, y) && (x * 7 + y * 13 + x * y) % 5 < 2)
    .map(([x, y]) => `<rect x="${x * unit}" y="${y * unit}" width="${unit}" height="${unit}" fill="${C.ink}"/>`)
  return `<rect width="${w}" height="${w}" fill="#fff"/>${dark.join('')}${eye(0, 0)}${eye(14, 0)}${eye(0, 14)}`
}
