import { round } from './drawing.ts'

/** The outline of a star round its middle, as an SVG path. */
export const starPath = (x: number, y: number, r: number) =>
  `M${Array.from({ length: 10 }, (_, i) => {
    const [a, far] = [(i * Math.PI) / 5, i % 2 ? r * 0.5 : r]
    return `${round(x + far * Math.sin(a))} ${round(y - far * Math.cos(a))}`
  }).join('L')}Z`

/** The golden star with its glint, as SVG. */
export const star = (x: number, y: number, r: number) =>
  `<path d="${starPath(x + r * 0.05, y + r * 0.12, r)}" fill="#F3A51B" stroke="#F3A51B" stroke-width="${r * 0.36}" stroke-linejoin="round"/><path d="${starPath(x, y, r)}" fill="#FED836" stroke="#FED836" stroke-width="${r * 0.32}" stroke-linejoin="round"/><ellipse cx="${x - r * 0.3}" cy="${y - r * 0.2}" rx="${r * 0.2}" ry="${r * 0.11}" transform="rotate(-35 ${x - r * 0.3} ${y - r * 0.2})" fill="#fff" opacity=".8"/>`
