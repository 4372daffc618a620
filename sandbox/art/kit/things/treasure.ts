/*
 * Draws gems and keys for a treasure chest in a chosen cut or bow and a palette colour. Both lay a
 * copy in the edge colour a few units lower and the face colour over it, which gives the piece its
 * thickness.
 */
import type { Drawing } from '../drawing.ts'
import { line } from '../figures/family/strokes.ts'
import { drawn } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'

// What lies in a chest, each in a square box of 200.

const cuts = {
  diamond: ['M40 70 L72 34 H128 L160 70 L100 168Z', 'M40 70 H160 M72 34 L82 70 L100 168 L118 70 L128 34'],
  round: [
    'M100 28 L150 50 L172 100 L150 150 L100 172 L50 150 L28 100 L50 50Z',
    'M74 74 H126 V126 H74Z M74 74 L50 50 M126 74 L150 50 M126 126 L150 150 M74 126 L50 150',
  ],
  drop: [
    'M100 24 C124 62 154 88 154 122 A54 50 0 0 1 46 122 C46 88 76 62 100 24Z',
    'M100 24 L78 110 L100 170 L122 110Z M48 112 H152',
  ],
} as const

export const gem = (cut: keyof typeof cuts, colour: Colour): Drawing => {
  const { face, edge, pale } = paints[colour]
  // Each cut is a pair: a closed outline, filled twice, and open facet lines that are only
  // stroked. Their corners coincide, so change the two together.
  const [outer, facets] = cuts[cut]
  return drawn(
    200,
    200,
    `<path d="${outer}" transform="translate(0 7)" fill="${edge}" stroke="${edge}" stroke-width="12" stroke-linejoin="round"/><path d="${outer}" fill="${face}" stroke="${face}" stroke-width="12" stroke-linejoin="round"/><path d="${facets}" stroke="${pale}" stroke-width="6" stroke-linejoin="round" fill="none" opacity=".8"/>${line('M66 62 L80 48', '#fff', 9)}`,
  )
}

/** A key: its bow tells it from the others, and its bit has as many teeth. */
export const key = (bow: 'round' | 'heart' | 'clover', colour: Colour): Drawing => {
  const { face, edge } = paints[colour]
  const bows = {
    round: '<circle cx="100" cy="58" r="34"/>',
    heart: '<path d="M100 96 C50 64 60 22 82 22 C93 22 100 31 100 36 C100 31 107 22 118 22 C140 22 150 64 100 96Z"/>',
    clover: '<circle cx="100" cy="38" r="22"/><circle cx="76" cy="68" r="22"/><circle cx="124" cy="68" r="22"/>',
  }
  // One tooth for the round bow, two for the heart and three for the clover, given as heights on
  // the stem, which ends at y 180.
  const teeth = { round: [150], heart: [134, 160], clover: [126, 144, 162] }[bow]
  // Each tooth is a separate stroke from the stem to the right; the heart gives "M100 92 V180 M100
  // 134 H132 M100 160 H132".
  const stem = `M100 92 V180${teeth.map((y) => ` M100 ${y} H132`).join('')}`
  const draw = (colour: string, y: number) =>
    `<g transform="translate(0 ${y})" stroke="${colour}" stroke-linecap="round" stroke-linejoin="round"><path d="${stem}" stroke-width="17" fill="none"/><g fill="none" stroke-width="17">${bows[bow]}</g></g>`
  return drawn(200, 200, draw(edge, 6) + draw(face, 0))
}
