import { fontOf } from './measure'
import type { Block, Piece } from './typeset'

/** Where a line's letters stand in its height: the same for all fonts, so that a late font doesn't shift a text. */
export const BASELINE = 0.86

/** Draws a block of text, with its lines laid out in `width` from `x` on. */
export function paintBlock(
  context: CanvasRenderingContext2D,
  { lines }: Block,
  x: number,
  y: number,
  width: number,
  /** 0 lays them to the left, 1 to the right. */
  share: number,
  leading: number,
) {
  context.textBaseline = 'alphabetic'
  context.lineJoin = 'round'
  let top = y
  for (const line of lines) {
    const left = x + (width - line.width) * share
    const base = top + line.height * BASELINE
    // Outlines first, so that none covers its neighbour's letters.
    for (const piece of line.pieces) if (piece.look.stroke) paintPiece(context, piece, left + piece.x, base, true)
    for (const piece of line.pieces) paintPiece(context, piece, left + piece.x, base, false)
    top += line.height + leading
  }
}

function paintPiece(context: CanvasRenderingContext2D, piece: Piece, x: number, y: number, outline: boolean) {
  const { look, text } = piece
  context.font = fontOf(look)
  if (outline) {
    context.strokeStyle = look.strokeColor
    context.lineWidth = look.stroke
  } else context.fillStyle = look.color
  const draw = (letters: string, at: number) =>
    outline ? context.strokeText(letters, at, y) : context.fillText(letters, at, y)
  if (look.letterSpacing) {
    let at = x
    for (const letter of text) {
      draw(letter, at)
      at += context.measureText(letter).width + look.letterSpacing
    }
  } else draw(text, x)
  if (!look.underline || outline) return
  context.fillStyle = look.underlineColor || look.color
  context.fillRect(x, y + look.fontSize * 0.08, piece.width, Math.max(1, look.fontSize / 16))
}
