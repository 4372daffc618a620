import { at, type Drawing, round } from '../drawing.ts'
import { drawn } from '../land/land.ts'
import { type Colour, mix, paints } from '../palette.ts'
import { pictogram, type Sign } from '../pictograms.ts'
import { star, starPath } from '../star.ts'

// One family of medals. The shape says what for, the metal how well, the motif which one, the ribbon goes with it; so
// hundreds need no list: `medal(medalOf('explorer', 7))` is the seventh explorer's medal.

const turn = (count: number, r: number, from = 0) =>
  Array.from({ length: count }, (_, i) => {
    const a = from + (i * 2 * Math.PI) / count
    return [round(r * Math.sin(a)), round(-r * Math.cos(a))] as const
  })
const corners = (points: (readonly [number, number])[]) => `M${points.map((point) => point.join(' ')).join('L')}Z`

/** Round (0, 0), about 70 to each side. Their corners get round by a stroke. */
const shapes = {
  round: 'M0 -70 A70 70 0 1 1 -.1 -70Z',
  shield: 'M0 -72 C20 -60 42 -56 62 -58 C68 -2 52 48 0 76 C-52 48 -68 -2 -62 -58 C-42 -56 -20 -60 0 -72Z',
  hexagon: corners(turn(6, 76)),
  diamond: 'M0 -82 C26 -62 56 -34 80 0 C56 34 26 62 0 82 C-26 62 -56 34 -80 0 C-56 -34 -26 -62 0 -82Z',
  flower: `M${turn(8, 62, Math.PI / 8)
    .map(([x, y], i, all) => {
      const [nx, ny] = all[(i + 1) % 8]
      return `${i ? '' : `${x} ${y}`}A27 27 0 0 1 ${nx} ${ny}`
    })
    .join('')}Z`,
  star: corners(turn(10, 1).map(([x, y], i) => [round(x * (i % 2 ? 58 : 84)), round(y * (i % 2 ? 58 : 84))] as const)),
}
export type Shape = keyof typeof shapes

const metals = {
  bronze: { face: '#EDAA76', edge: '#B86B3D', light: '#FFDCC0' },
  silver: { face: '#CFDCE6', edge: '#879FB0', light: '#FFFFFF' },
  gold: { face: '#FED836', edge: '#E59A10', light: '#FFF6BF' },
}
export type Metal = keyof typeof metals

export interface Medal {
  shape?: Shape
  metal?: Metal
  /** What stands on it: a pictogram or any drawing. */
  motif?: Sign
  /** Of the ribbon and the enamel. */
  colour?: Colour
  /** How it hangs: plain, with a stripe, or as a bow. */
  ribbon?: 'plain' | 'stripe' | 'bow'
  /** 1 to 3 on the lower edge. */
  stars?: number
}

const band = (colour: Colour, kind: Medal['ribbon']): string => {
  const { face, edge, pale } = paints[colour]
  if (kind === 'bow')
    return `<path d="M84 62 L58 118 L88 108 L104 126 L112 66Z" fill="${edge}"/><path d="M116 62 L142 118 L112 108 L96 126 L88 66Z" fill="${face}"/><path d="M100 44 C70 8 28 18 34 50 C38 80 76 72 100 52Z" fill="${face}"/><path d="M100 44 C130 8 172 18 166 50 C162 80 124 72 100 52Z" fill="${edge}"/><path d="M52 44 Q66 34 84 44" stroke="${pale}" stroke-width="7" stroke-linecap="round" fill="none"/><rect x="84" y="30" width="32" height="36" rx="13" fill="${mix(face, edge, 0.5)}"/>`
  const stripe = kind === 'stripe' ? pale : mix(face, edge, 0.25)
  return `<path d="M150 6 H112 L78 104 H116Z" fill="${edge}"/><path d="M136 6 H126 L92 104 H102Z" fill="${mix(stripe, edge, 0.35)}"/><path d="M50 6 H88 L122 104 H84Z" fill="${face}"/><path d="M64 6 H74 L108 104 H98Z" fill="${stripe}"/><rect x="42" y="0" width="116" height="17" rx="8" fill="${edge}"/><rect x="42" y="0" width="116" height="11" rx="5.5" fill="${face}"/>`
}

/** The medal without its ribbon, round (0, 0). */
function body({ shape = 'round', metal = 'gold', motif = 'star', colour = 'blue', stars = 0 }: Medal): string {
  const { face, edge, light } = metals[metal]
  const layer = (scale: number, fill: string, dy = 0, more = '') =>
    `<path d="${shapes[shape]}" transform="translate(${more ? 7 : 0} ${dy}) scale(${scale})" fill="${fill}" stroke="${fill}" stroke-width="12" stroke-linejoin="round" ${more}/>`
  const size = shape === 'diamond' || shape === 'star' ? 72 : 82
  const sign = typeof motif === 'string' ? pictogram(motif) : motif
  const [reach, low] = [12 + stars * 14, mix(paints[colour].edge, '#36515B', 0.25)]
  const marks = stars
    ? `<path d="M${-reach} 56 Q0 ${64 + stars * 4} ${reach} 56 L${reach + 4} 92 Q0 ${100 + stars * 4} ${-reach - 4} 92Z" fill="${low}" stroke="${low}" stroke-width="8" stroke-linejoin="round"/>${Array.from({ length: stars }, (_, i) => star((i - (stars - 1) / 2) * 31, stars === 3 && i !== 1 ? 77 : 81, 12)).join('')}`
    : ''
  const glint = shape === 'diamond' ? 'M-42 -42 Q-26 -58 -12 -68' : 'M-46 -50 Q-30 -63 -10 -67'
  return `${layer(1, '#2B5A70', 14, 'opacity=".15"')}${layer(1, edge, 6)}${layer(1, face)}${shape === 'star' ? '' : `<path d="${glint}" stroke="${light}" stroke-width="6" stroke-linecap="round" fill="none"/>`}${layer(0.8, edge)}${layer(0.78, paints[colour].face, 1)}${layer(0.66, paints[colour].pale, 1)}${at(-size / 2, -size / 2, size, size, sign)(0, 0)}${marks}`
}

/** In a box of 5 to 6: the ribbon above, the medal below. */
export const medal = (look: Medal = {}): Drawing => {
  const { colour = 'blue', ribbon = 'plain' } = look
  return drawn(200, 240, `${band(colour, ribbon)}<g transform="translate(100 152)">${body(look)}</g>`)
}

/** Without a ribbon, in a square: for tabs, lists and small places. */
export const token = (look: Medal = {}): Drawing => drawn(190, 190, `<g transform="translate(95 92)">${body(look)}</g>`)

/** Where a medal will hang: its shape is known, the rest is a surprise. */
export const waiting = (shape: Shape = 'round', next = false): Drawing =>
  drawn(
    200,
    240,
    `<g transform="translate(100 152)"><path d="${shapes[shape]}" fill="${next ? '#FFF6CF' : '#E4F1F8'}" stroke="${next ? paints.orange.face : '#B5D3E3'}" stroke-width="7" stroke-dasharray="19 14" stroke-linecap="round" stroke-linejoin="round"/><path d="${starPath(0, 3, 27)}" fill="${next ? '#FFE27A' : '#C9E0EC'}" stroke="${next ? '#FFE27A' : '#C9E0EC'}" stroke-width="11" stroke-linejoin="round"/></g>`,
  )

/** What medals are for; each has its shape, its colours and its motifs. */
export const kinds = {
  explorer: {
    shape: 'shield',
    colour: 'blue',
    motifs: ['compass', 'sailboat', 'rocket', 'telescope', 'camping', 'world-map'],
  },
  task: {
    shape: 'diamond',
    colour: 'green',
    motifs: ['check-mark-button', 'calendar', 'pencil', 'books', 'alarm-clock', 'key'],
  },
  appraisal: {
    shape: 'hexagon',
    colour: 'purple',
    motifs: ['abacus', 'light-bulb', 'puzzle-piece', 'magnifying-glass-tilted-left', 'input-numbers', 'graduation-cap'],
  },
  spirit: {
    shape: 'round',
    colour: 'pink',
    motifs: ['red-heart', 'strawberry', 'soap', 'bed', 'seedling', 'teddy-bear'],
  },
  ground: {
    shape: 'flower',
    colour: 'orange',
    motifs: ['ferris-wheel', 'trophy', 'kite', 'soccer-ball', 'balloon', 'castle'],
  },
  deed: {
    shape: 'star',
    colour: 'red',
    motifs: ['handshake', 'sun', 'speech-balloon', 'sunflower', 'rainbow', 'gem-stone'],
  },
} as const satisfies Record<string, { shape: Shape; colour: Colour; motifs: readonly string[] }>
export type Kind = keyof typeof kinds

/** The nth medal of its kind, from 0: six motifs, each in bronze, silver and gold, then with one to three stars. */
export function medalOf(kind: Kind, n: number): Medal {
  const { shape, colour, motifs } = kinds[kind]
  const grade = Math.floor(n / motifs.length)
  return {
    shape,
    colour,
    motif: motifs[n % motifs.length],
    metal: (['bronze', 'silver', 'gold'] as const)[grade % 3],
    ribbon: (['plain', 'stripe', 'bow'] as const)[n % 3],
    stars: Math.min(3, Math.floor(grade / 3)),
  }
}
