import { createRequire } from 'node:module'
import { type Drawing, round } from './drawing.ts'
import { C } from './palette.ts'

const { resolve } = createRequire(import.meta.url)

/** Chinese in the display font; digits and Latin letters in Fredoka, as the display font's own are hard to read. */
export const fontFiles = {
  chinese: resolve('@expo-google-fonts/zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf'),
  latin: resolve('@expo-google-fonts/fredoka/500Medium/Fredoka_500Medium.ttf'),
}

export interface Lettering {
  /** Pixels; as large as fits if it isn't given. */
  size?: number
  fill?: string
  outline?: string
  align?: 'left' | 'middle' | 'right'
}

/** Words in the middle of their box. A line break starts a new line. */
export const words =
  (text: string | number, { size, fill = C.ink, outline, align = 'middle' }: Lettering = {}): Drawing =>
  (w, h) => {
    const lines = String(text).split('\n')
    const widest = Math.max(...lines.map(ems))
    const fitting = size ?? Math.min((h / lines.length) * 0.8, (w * 0.94) / Math.max(widest, 0.5))
    const left = (line: string) => (w - ems(line) * fitting) * { left: 0, middle: 0.5, right: 1 }[align]
    return lines
      .map((line, i) => {
        const y = h / 2 + (i - (lines.length - 1) / 2) * fitting * 1.2
        const draw = (colour: string, more = '') =>
          `<text xml:space="preserve" font-size="${round(fitting)}" fill="${colour}" ${more}>${spans(line, left(line), y, fitting)}</text>`
        const edge = `stroke="${outline}" stroke-width="${round(fitting * 0.17)}" stroke-linejoin="round"`
        return (outline ? draw(outline, edge) : '') + draw(fill)
      })
      .join('')
  }

/** How wide a line is, in its own size. */
export const ems = (line: string) =>
  [...line].reduce((sum, c) => sum + (isLatin(c) ? (latinWidths[c.codePointAt(0)! - 32] ?? 55) / 100 : 0.92), 0)

/** The minus sign too: the display font's is crooked. */
const isLatin = (c: string) => c.codePointAt(0)! < 0x2000 || c === '−'

/** Of the characters from the space on, in hundredths of their size. */
const latinWidths =
  '25 24 36 76 46 81 71 19 37 37 49 52 23 42 21 51 58 39 59 58 55 51 53 54 55 53 23 22 54 46 54 49 83 71 63 66 68 62 63 71 68 22 54 59 56 82 70 73 60 80 62 55 66 70 73 96 69 64 58 34 51 34 50 80 37 57 57 51 57 54 39 56 55 23 24 50 29 81 56 56 56 56 42 46 39 55 55 76 51 54 54 37 21 37 55'
    .split(' ')
    .map(Number)

/**
 * Runs of one font each, side by side, all standing with the middle of their characters on y. Each has a place of its
 * own: in one flowing line the renderer takes the Chinese font for everything.
 */
function spans(line: string, left: number, y: number, size: number): string {
  const runs = line.match(/[ -\u1fff−]+|[^ -\u1fff−]+/g) ?? []
  return runs
    .map((run) => {
      const [drop, font] = isLatin(run) ? [0.35, 'Fredoka'] : [0.37, 'ZCOOL KuaiLe']
      const span = `<tspan x="${round(left)}" y="${round(y + size * drop)}" font-family="${font}">${escaped(run)}</tspan>`
      left += ems(run) * size
      return span
    })
    .join('')
}

const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;')
