import { fonts } from './fonts'

/** How a run of text looks. */
export interface Look {
  font: string
  fontSize: number
  bold: boolean
  italic: boolean
  color: string
  /** Width of the outline; 0 for none. */
  stroke: number
  strokeColor: string
  underline: boolean
  /** The text's colour if empty. */
  underlineColor: string
  letterSpacing: number
}

type Shape = Pick<Look, 'font' | 'fontSize'> & Partial<Pick<Look, 'bold' | 'italic' | 'letterSpacing'>>

/** What a canvas and a style sheet call a font. */
export function fontOf(look: Shape): string {
  return `${look.italic ? 'italic ' : ''}${look.bold ? 'bold ' : ''}${look.fontSize}px ${fonts.list(look.font)}`
}

let context: CanvasRenderingContext2D | undefined
let current = ''
let version = 0

/** Width of a text in one line. */
export function measureText(text: string, look: Shape): number {
  if (!text) return 0
  context ??= document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D
  const font = fontOf(look)
  if (font !== current || version !== fonts.version) {
    context.font = current = font
    version = fonts.version
  }
  const { width } = context.measureText(text)
  return look.letterSpacing ? width + look.letterSpacing * [...text].length : width
}
