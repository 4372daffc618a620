/*
 * Draws a flower-like pattern by turning one petal about the middle of a square box. Petals,
 * pearls and centre are all drawn round (0, 0) and moved to (140, 140) together at the end.
 */
import { type Drawing, round } from '../drawing.ts'
import { drawn } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'
import { starPath } from '../star.ts'

export interface Rosette {
  petals?: 5 | 6 | 8
  form?: 'round' | 'pointed' | 'heart'
  colour: Colour
  /** Of every second petal. */
  other?: Colour
  middle?: 'dot' | 'star' | 'ring'
  /** Pearls between the petals. */
  pearls?: boolean
}

/**
 * Each petal points straight up and starts 20 from the middle, so the centre pieces, with radii of
 * 27 and more, hide the tips.
 */
const forms = {
  round: 'M0 -20 C-40 -50 -36 -112 0 -118 C36 -112 40 -50 0 -20Z',
  pointed: 'M0 -20 C-34 -52 -28 -84 0 -124 C28 -84 34 -52 0 -20Z',
  heart: 'M0 -20 C-44 -56 -44 -114 -18 -116 C-6 -116 0 -106 0 -98 C0 -106 6 -116 18 -116 C44 -114 44 -56 0 -20Z',
}

/** What a kaleidoscope shows, in a square box: alike at first sight. */
export const rosette = ({
  petals = 6,
  form = 'round',
  colour,
  other = colour,
  middle = 'dot',
  pearls = false,
}: Rosette): Drawing => {
  const turn = (i: number) => round((i * 360) / petals)
  const leaf = (i: number) => {
    // Colours alternate only for an even count. With five petals the first and the last are
    // neighbours and would match, so `other` is ignored.
    const { face, edge } = paints[i % 2 && petals % 2 === 0 ? other : colour]
    return `<path d="${forms[form]}" transform="rotate(${turn(i)})" fill="${face}" stroke="${edge}" stroke-width="6" stroke-linejoin="round"/>`
  }
  // Half a step past its petal: with six petals, at 30, 90, 150 degrees and so on.
  const pearl = (i: number) =>
    `<circle cy="-110" r="14" transform="rotate(${round(turn(i) + 180 / petals)})" fill="#fff" stroke="#F3B21B" stroke-width="5"/>`
  const all = Array.from({ length: petals }, (_, i) => i)
  const middles = {
    dot: '<circle r="27" fill="#FED836" stroke="#F3B21B" stroke-width="7"/>',
    star: `<circle r="32" fill="#fff"/><path d="${starPath(0, 2, 20)}" fill="#FF6B5E" stroke="#FF6B5E" stroke-width="6" stroke-linejoin="round"/>`,
    ring: '<circle r="28" fill="#fff"/><circle r="22" fill="none" stroke="#5BB8FF" stroke-width="12"/>',
  }
  return drawn(
    280,
    280,
    `<g transform="translate(140 140)">${pearls ? all.map(pearl).join('') : ''}${all.map(leaf).join('')}${middles[middle]}</g>`,
  )
}
