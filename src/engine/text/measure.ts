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

/** The look alone, with changes. It may come from a whole node, whose accessors don't copy. */
export function copyLook(l: Look, changes: Partial<Look>): Look {
  const { font, fontSize, bold, italic, color, stroke, strokeColor, underline, underlineColor, letterSpacing } = l
  const own = { font, fontSize, bold, italic, color, stroke, strokeColor, underline, underlineColor, letterSpacing }
  return Object.assign(own, changes)
}

/** Width of a text in one line. */
export function measureText(text: string, look: Shape): number {
  return text ? measurerOf(look)(text) : 0
}

/** Measures many texts in one look. To be used at once, before anything else is measured. */
export function measurerOf(look: Shape): (text: string) => number {
  const context = measuring(look)
  const { letterSpacing } = look
  if (!letterSpacing) return (text) => context.measureText(text).width
  return (text) => context.measureText(text).width + letterSpacing * [...text].length
}

/** How far a font reaches above and below its base line, in whole pixels as the browser lays out its own texts. */
export function ascentOf(look: Shape): { ascent: number; descent: number } {
  const { fontBoundingBoxAscent, fontBoundingBoxDescent } = measuring(look).measureText(' ')
  const { fontSize } = look
  return {
    ascent: Math.round(fontBoundingBoxAscent ?? fontSize * 0.9),
    descent: Math.round(fontBoundingBoxDescent ?? fontSize * 0.25),
  }
}

let context: CanvasRenderingContext2D | undefined
let current = ''
let version = 0

function measuring(look: Shape): CanvasRenderingContext2D {
  context ??= document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D
  const font = fontOf(look)
  // Setting a font costs more than measuring with it.
  if (font !== current || version !== fonts.version) {
    context.font = current = font
    version = fonts.version
  }
  return context
}
