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
    const x = { left: 0, middle: w / 2, right: w }[align]
    return lines
      .map((line, i) => {
        const y = h / 2 + (i - (lines.length - 1) / 2) * fitting * 1.2
        const draw = (colour: string, more = '') =>
          `<text font-size="${round(fitting)}" fill="${colour}" text-anchor="${anchors[align]}" ${more}>${spans(line, x, y, fitting)}</text>`
        const edge = `stroke="${outline}" stroke-width="${round(fitting * 0.17)}" stroke-linejoin="round"`
        return (outline ? draw(outline, edge) : '') + draw(fill)
      })
      .join('')
  }

/** How wide a line is, in its own size. */
export const ems = (line: string) => [...line].reduce((sum, c) => sum + (isLatin(c) ? latinWidth(c) : 1), 0)

const anchors = { left: 'start', middle: 'middle', right: 'end' }
/** The minus sign too: the display font's is crooked. */
const isLatin = (c: string) => c.codePointAt(0)! < 0x2000 || c === '−'
const latinWidth = (c: string) => (/[ilI.,:;!|' ]/.test(c) ? 0.28 : /[MW@%m]/.test(c) ? 0.85 : 0.58)

/** Runs of one font each, all standing with the middle of their characters on y. */
function spans(line: string, x: number, y: number, size: number): string {
  const runs = line.match(/[ -\u1fff−]+|[^ -\u1fff−]+/g) ?? []
  return runs
    .map((run, i) => {
      const latin = isLatin(run)
      const place = `${i ? '' : `x="${round(x)}" `}y="${round(y + size * (latin ? 0.35 : 0.37))}"`
      return `<tspan ${place} font-family="${latin ? 'Fredoka' : 'ZCOOL KuaiLe'}">${escaped(run)}</tspan>`
    })
    .join('')
}

const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;')
