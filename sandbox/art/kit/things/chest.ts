/*
 * Draws a treasure chest, shut or open, and a burst of light to go with it. Both states share the
 * trunk, the gold bands and the rim, and differ in the lid and in what lies inside. Depth comes
 * from the order of painting alone.
 */
import type { Drawing } from '../drawing.ts'
import { drawn, onGround } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'
import { star } from '../star.ts'

interface Wood {
  face: string
  edge: string
  lid: string
  lidEdge: string
}

const woods = {
  brown: { face: '#D98A4A', edge: '#B86A33', lid: '#EBA25F', lidEdge: '#C97A3E' },
  pink: { face: '#F58FB0', edge: '#D4668C', lid: '#FFB0C8', lidEdge: '#E5829F' },
} satisfies Record<string, Wood>
const gold = paints.yellow

/**
 * Both end at the trunk's foot, 184. From 38 they run over the closed lid as well; from 98 they
 * cover the trunk only.
 */
const bands = (top: number) =>
  `<path d="M56 ${top} H80 V184 H56Z" fill="${gold.face}"/><path d="M160 ${top} H184 V184 H160Z" fill="${gold.edge}"/>`

/**
 * The darker side has a square top corner, which the gold rim hides, so the rim must be drawn
 * after the trunk.
 */
const trunk = ({ face, edge }: Wood) =>
  `<rect x="30" y="98" width="180" height="86" rx="14" fill="${face}"/><path d="M152 98 H210 V170 a14 14 0 0 1 -14 14 H152Z" fill="${edge}"/>`

/** A box with a reward, closed or open: 240 × 220. */
export const chest = (colour: keyof typeof woods = 'brown', isOpen = false): Drawing => {
  const wood = woods[colour]
  const { lid, lidEdge } = wood
  const shut = `${onGround(124, 184, 200, 34)}${trunk(wood)}<path d="M30 102 V78 Q32 34 78 34 H162 Q208 34 210 78 V102Z" fill="${lid}"/><path d="M152 34 H162 Q208 34 210 78 V102 H152Z" fill="${lidEdge}"/>${bands(38)}<rect x="24" y="92" width="192" height="18" rx="9" fill="${gold.face}"/><circle cx="120" cy="106" r="29" fill="#fff"/>${star(120, 107, 15)}`
  const treasure: [number, number, number, Colour][] = [
    [70, 92, 20, 'blue'],
    [170, 92, 19, 'pink'],
    [120, 84, 24, 'green'],
  ]
  // The trunk follows the treasure and covers its lower part, so the balls seem to lie inside.
  const open = `${onGround(124, 184, 200, 34)}<path d="M34 92 L22 34 Q24 14 48 12 H192 Q216 14 218 34 L206 92Z" fill="${lidEdge}"/><path d="M44 92 L34 38 Q36 26 52 24 H188 Q204 26 206 38 L196 92Z" fill="#8A523C"/><ellipse cx="120" cy="96" rx="92" ry="26" fill="#FFF3A8"/>${treasure.map(([x, y, r, paint]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${paints[paint].face}"/><circle cx="${x - r * 0.3}" cy="${y - r * 0.35}" r="${r * 0.25}" fill="#fff" opacity=".8"/>`).join('')}${star(94, 72, 16)}${star(146, 70, 17)}${trunk(wood)}${bands(98)}<rect x="24" y="92" width="192" height="18" rx="9" fill="${gold.face}"/>`
  return drawn(240, 220, isOpen ? open : shut)
}

/** Light round something precious: as wide as its box. */
export const shine: Drawing = (w, h) => {
  const rays = Array.from({ length: 12 }, (_, i) => `<path d="M0 0 L-14 -100 H14Z" transform="rotate(${i * 30})"/>`)
  // Rays about 100 long are scaled to half the shorter side: a 240 by 220 box gives 1.1. The disc
  // hides where they meet.
  return `<g transform="translate(${w / 2} ${h / 2}) scale(${Math.min(w, h) / 200})"><g fill="#FFF3A8" opacity=".75">${rays.join('')}</g><circle r="70" fill="#FFF8D6" opacity=".8"/></g>`
}
