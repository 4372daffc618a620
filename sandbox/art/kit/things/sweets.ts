/*
 * Draws biscuits, doughnuts and cakes as SVG strings in a box of 160 by 126. Depth comes from
 * layering: a darker shape goes down first and a lighter one covers most of it, so the order
 * inside the templates matters. Biscuit and cake choose among named forms, while the doughnut
 * varies by its icing and the colours of its sprinkles.
 */
import type { Drawing } from '../drawing.ts'
import { oval } from '../figures/family/strokes.ts'
import { drawn } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'
import { starPath } from '../star.ts'

// Biscuits, rings and cakes of several forms, each in a box of 4 to 3 with its foot on the lower edge.

const forms = {
  triangle: 'M80 12 L146 104 Q148 112 138 112 H22 Q12 112 14 104Z',
  star: starPath(80, 66, 56),
  diamond: 'M80 6 L142 62 L80 116 L18 62Z',
  round: 'M24 62 a56 54 0 1 0 112 0 a56 54 0 1 0 -112 0Z',
  oval: 'M6 66 a74 42 0 1 0 148 0 a74 42 0 1 0 -148 0Z',
  flower: [0, 1, 2, 3, 4, 5]
    .map((i) => {
      const [x, y] = [80 + Math.sin(i * 1.0472) * 34, 62 - Math.cos(i * 1.0472) * 34]
      // A circle takes two half turns, since an arc that ends where it starts draws nothing.
      // Petals and centre wind the same way, so their overlaps stay filled.
      return `M${x - 23} ${y} a23 23 0 1 0 46 0 a23 23 0 1 0 -46 0Z`
    })
    .join('M58 62 a22 22 0 1 0 44 0 a22 22 0 1 0 -44 0Z'),
}

/** A biscuit; the dots are chocolate. */
export const biscuit = (form: keyof typeof forms): Drawing => {
  const d = forms[form]
  const shape = (fill: string, more = '') =>
    `<path d="${d}" fill="${fill}" stroke="${fill}" stroke-width="12" stroke-linejoin="round" ${more}/>`
  const dots = [
    [62, 58],
    [96, 56],
    [80, 82],
    [80, 40],
  ]
  // The lighter inside is scaled about (80, 62), by moving that point to the origin and back; a
  // bare scale would pull it towards the upper left corner.
  return drawn(
    160,
    126,
    `${shape('#B9773A', 'transform="translate(0 6)"')}${shape('#F0B463')}<path d="${d}" fill="#FFCF85" transform="translate(80 62) scale(.82) translate(-80 -62)"/>${dots.map(([x, y]) => oval(x, y, 7.5, 6.5, '#7A4526')).join('')}`,
  )
}

/** A ring with icing and sprinkles. */
export const doughnut = (icing: string, sprinkles: readonly string[]): Drawing => {
  // Without sprinkles there is no colour to pick, and `i % 0` would give NaN as an index.
  const bits = sprinkles.length
    ? Array.from({ length: 12 }, (_, i) => {
        const a = i * 0.5236 + 0.2
        // Odd sprinkles lie on a wider ellipse than even ones, in a zigzag round the hole. The
        // first, at angle 0.2, lands near (87, 31.5).
        const [x, y] = [80 + Math.sin(a) * (i % 2 ? 46 : 36), 58 - Math.cos(a) * (i % 2 ? 36 : 27)]
        return `<rect x="${x - 7}" y="${y - 3}" width="14" height="6" rx="3" transform="rotate(${i * 47} ${x} ${y})" fill="${sprinkles[i % sprinkles.length]}"/>`
      })
    : []
  // The hole is painted in a fixed pale blue, not cut out, so what lies behind the ring doesn't
  // show through it.
  return drawn(
    160,
    126,
    `${oval(80, 68, 72, 54, '#C98544')}${oval(80, 62, 72, 53, '#F0B463')}<path d="M12 58 C12 24 44 8 80 8 C116 8 148 24 148 58 C146 78 132 74 124 84 C114 96 104 86 92 94 C80 102 70 88 58 92 C44 96 40 80 28 80 C16 78 12 70 12 58Z" fill="${icing}"/>${oval(80, 56, 22, 16, '#C98544')}${oval(80, 59, 20, 13, '#E8F4FB')}${bits.join('')}<path d="M34 38 Q46 24 64 20" stroke="#fff" stroke-width="7" stroke-linecap="round" fill="none" opacity=".6"/>`,
  )
}

/** A cake with a cherry: round, a block, or in two tiers. */
export const cake = (form: 'round' | 'block' | 'tiers', colour: Colour = 'pink'): Drawing => {
  const { face, edge } = paints[colour]
  const layer = (x: number, y: number, w: number, h: number, r: number) =>
    `<path d="M${x} ${y} h${w} v${h - r} a${r} ${r} 0 0 1 ${-r} ${r} h${-(w - r * 2)} a${r} ${r} 0 0 1 ${-r} ${-r}Z" fill="#FFE0A8"/><path d="M${x} ${y + h * 0.52} h${w}" stroke="${edge}" stroke-width="7"/>`
  // The count of scallops is rounded and their width then fitted, so that the arcs, run from right
  // to left, end exactly under the start: a width of 116 gives 4 scallops of 124 / 4 = 31.
  const cream = (x: number, y: number, w: number) => {
    const n = Math.round(w / 26)
    const s = (w + 8) / n
    return `<path d="M${x - 4} ${y} h${w + 8} v10 ${Array.from({ length: n }, () => `a${s / 2} ${s / 2} 0 0 1 ${-s} 0`).join(' ')}Z" fill="${face}"/>`
  }
  const cherry = (y: number) =>
    `<path d="M80 ${y} Q84 ${y - 14} 94 ${y - 18}" stroke="#4DB45C" stroke-width="4" fill="none" stroke-linecap="round"/>${oval(80, y + 6, 12, 12, paints.red.face)}${oval(76, y + 2, 3.4, 3, '#fff')}`
  // In tiers the lower cake and its cream come first, as the upper cake's foot at y 72 overlaps
  // the cream that starts at 70.
  const kinds = {
    round: `${oval(80, 100, 62, 20, '#E9BE7A')}<path d="M18 56 V100 a62 20 0 0 0 124 0 V56Z" fill="#FFE0A8"/><path d="M18 82 a62 20 0 0 0 124 0" stroke="${edge}" stroke-width="7" fill="none"/><path d="M14 52 a66 22 0 0 1 132 0 v10 a11 11 0 0 1 -22 4 a11 11 0 0 1 -22 6 a11 11 0 0 1 -22 1 a11 11 0 0 1 -22 -1 a11 11 0 0 1 -22 -6 a11 11 0 0 1 -22 -4Z" fill="${face}"/>${oval(80, 50, 60, 17, '#FFD5DE')}${cherry(38)}`,
    block: `${layer(22, 48, 116, 70, 8)}${cream(22, 42, 116)}${cherry(26)}`,
    tiers: `${layer(14, 76, 132, 44, 8)}${cream(14, 70, 132)}${layer(44, 36, 72, 36, 4)}${cream(44, 30, 72)}${cherry(14)}`,
  }
  return drawn(160, 126, kinds[form])
}
