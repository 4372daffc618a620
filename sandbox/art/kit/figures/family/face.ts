/*
 * Draws a head and the face on it as SVG text, around a middle line at x = 0 with y growing
 * downwards. The skull goes first and the face over it. For the face, the kind's measures are
 * handed to one entry of the moods table, which returns finished eyes and a function for the
 * mouth; that is called afterwards with the mouth's own height and width.
 */
import { round } from '../../drawing.ts'
import { mix } from '../../palette.ts'
import { kind, type Who } from './kinds.ts'
import { BLUSH, both, INK, line, oval, shape } from './strokes.ts'

export type Mood = keyof typeof moods

const eye = (x: number, y: number, size = 1) =>
  `<g transform="translate(${x} ${y}) scale(${round(size * 1.12)})">${oval(0, 0, 10.5, 13.5, INK)}${oval(3.4, -5, 4.4, 4.9, '#fff')}${oval(-3.6, 6, 2, 2.3, '#ffffffB0')}</g>`
const arch = (x: number, y: number, lash: string) =>
  line(`M${x - 12} ${y + 5} Q${x} ${y - 15} ${x + 12} ${y + 5}`, lash, 6)
export const shut = (x: number, y: number, lash: string) =>
  line(`M${x - 11} ${y + 1} Q${x} ${y + 12} ${x + 11} ${y + 1}`, lash, 5.5)
const smile = (y: number, k: number) => line(`M${-13 * k} ${y - 1} Q0 ${y + 7 + 7 * k} ${13 * k} ${y - 1}`, INK, 4.8)
/**
 * The depth stops at y = 60, so a low mouth opens less: at y = 36 there is room for 24 and most
 * holds it to 19, while at y = 45 only 15 are left.
 */
const open = (y: number, k: number, most = 19) => {
  const deep = Math.min(most, 60 - y)
  return `<path d="M${-14 * k} ${y - 1} Q0 ${y + 4} ${14 * k} ${y - 1} C${14 * k} ${y + deep * 0.7} ${7 * k} ${y + deep} 0 ${y + deep} C${-7 * k} ${y + deep} ${-14 * k} ${y + deep * 0.7} ${-14 * k} ${y - 1}Z" fill="#8E3A45" stroke="#8E3A45" stroke-width="3" stroke-linejoin="round"/><path d="M${-8 * k} ${y + deep * 0.76} Q0 ${y + deep * 0.34} ${8 * k} ${y + deep * 0.76} Q${5 * k} ${y + deep} 0 ${y + deep} Q${-5 * k} ${y + deep} ${-8 * k} ${y + deep * 0.76}Z" fill="#FF8D8D"/>`
}

interface Eyes {
  x: number
  y: number
  size: number
  lash: string
  /** Drawn at a height of its own, from the eyes. */
  brow: (line: string, side?: -1 | 1) => string
}

/** The eyes with their brows, then the mouth. Its corners point up in all moods but one. */
export const moods = {
  smiling: ({ x, y, size }) => [pair(x, (x) => eye(x, y, size)), smile],
  happy: ({ x, y, size }) => [pair(x, (x) => eye(x, y, size)), (m, k) => open(m, k)],
  laughing: ({ x, y, lash }) => [pair(x, (x) => arch(x, y, lash)), (m, k) => open(m, k * 1.15, 23)],
  proud: ({ x, y, lash, brow }) => [
    pair(x, (x) => arch(x, y + 2, lash)) + brow('M-7 2 Q2 -4 11 2'),
    (m, k) => line(`M${-18 * k} ${m - 3} Q0 ${m + 18} ${18 * k} ${m - 3}`, INK, 4.8),
  ],
  // The tear hangs from x + 13, so it falls from one eye only. The mouth's ends lie lower than its
  // middle, which turns the corners down.
  sad: ({ x, y, size, brow }) => [
    `${pair(x, (x) => eye(x, y + 2, size))}${brow('M-12 -1 Q0 0 11 7')}<path d="M${x + 13} ${y + 14} C${x + 22} ${y + 26} ${x + 20} ${y + 34} ${x + 13} ${y + 34} C${x + 6} ${y + 34} ${x + 4} ${y + 26} ${x + 13} ${y + 14}Z" fill="#6CC6FF"/>`,
    (m, k) => line(`M${-10 * k} ${m + 9} Q0 ${m - 2} ${10 * k} ${m + 9}`, INK, 4.8),
  ],
  surprised: ({ x, y, size, brow }) => [
    pair(x, (x) => eye(x, y, size * 1.16)) + brow('M-8 -2 Q1 -9 10 -2'),
    (m) => oval(0, m + 8, 7.5, 9.5, '#8E3A45') + oval(0, m + 13, 4.5, 3.5, '#FF8D8D'),
  ],
  // Both eyes shift the same way, 3 to the right and 4 up, and each side has a brow of its own.
  thinking: ({ x, y, size, brow }) => [
    pair(x, (x) => eye(x + 3, y - 4, size)) + brow('M-7 -5 Q4 -12 13 -4', 1) + brow('M-9 -1 L10 0', -1),
    (m, k) => line(`M${-7 * k} ${m + 4} Q${4 * k} ${m + 7} ${11 * k} ${m}`, INK, 4.8),
  ],
  asleep: ({ x, y, lash }) => [
    pair(x, (x) => shut(x, y, lash)),
    (m, k) => line(`M${-8 * k} ${m + 1} Q0 ${m + 10} ${8 * k} ${m + 1}`, INK, 4.8),
  ],
} satisfies Record<string, (eyes: Eyes) => [string, (y: number, wide: number) => string]>

/**
 * Draws twice instead of mirroring, so the shine sits on the same side of both eyes.
 */
export const pair = (x: number, draw: (x: number) => string) => draw(-x) + draw(x)

export function skull(who: Who): string {
  const { head, fur, edge, light, marks = '', nose } = kind(who)
  const inner = 'translate(0 -3.5) scale(.985 .95)'
  // The fur is shrunk and raised over the edge colour, leaving a rim that is widest below. Head
  // shapes belong to their kind, so the clip's id carries who: with a shared id, marks could be
  // cut to another figure's head.
  return `${shape(head, edge)}<g transform="${inner}">${shape(head, fur)}<clipPath id="head-${who}"><path d="${head}" transform="scale(1.05 1.06)"/></clipPath><g clip-path="url(#head-${who})">${marks}</g></g>${line('M-58 -30 Q-48 -46 -31 -52', light, 8)}${nose}`
}

export function face(who: Who, mood: Mood): string {
  const { eyes = [34, 2], cheeks = [57, 28], mouth: [m, k = 1] = [36], edge, lash = INK, trunk = '' } = kind(who)
  const [x, y, size = 1] = eyes
  // Above the dark fur round the eyes, if there is any.
  const above = y - (lash === INK ? 24 : 36)
  // Strokes are given around (0, 0) and moved above the eye: for an eye at y = 2 that is -22, or
  // -34 with a lash colour other than INK. Without a side the brow is drawn on both; -1 mirrors it
  // to the left alone.
  const brow = (d: string, side?: number) => {
    const one = `<g transform="translate(${x} ${above})">${line(d, mix(edge, INK, 0.45))}</g>`
    return side ? `<g transform="scale(${side} 1)">${one}</g>` : both(one)
  }
  const [look, mouth] = moods[mood]({ x, y, size, lash, brow })
  // Blush lies lowest, and the trunk comes last because it hangs over the mouth.
  return `${both(oval(...cheeks, 10.5, 7, BLUSH))}${look}${mouth(m, k)}${trunk}`
}
