import type { Drawing } from '../drawing.ts'
import { C } from '../palette.ts'

/** As lines in a box of 60 × 68. */
const LINES: Record<string, string> = {
  '>': 'M14 13 L46 34 L14 55',
  '<': 'M46 13 L14 34 L46 55',
  '=': 'M9 23 H51 M9 45 H51',
  '+': 'M30 13 V55 M9 34 H51',
  '-': 'M9 34 H51',
  x: 'M13 17 L47 51 M47 17 L13 51',
  '/': 'M9 34 H51 M30 13 h.1 M30 55 h.1',
}

/** One of > < = + - x /, the last two as × and ÷: as thick as a digit's lines, and larger than a font has it. */
export const sign =
  (character: string, fill: string = C.ink): Drawing =>
  (w, h) => {
    const scale = Math.min(w / 60, h / 68)
    return `<g transform="translate(${(w - 60 * scale) / 2} ${(h - 68 * scale) / 2}) scale(${scale})"><path d="${LINES[character]}" stroke="${fill}" stroke-width="11" fill="none" stroke-linecap="round" stroke-linejoin="round"/></g>`
  }
