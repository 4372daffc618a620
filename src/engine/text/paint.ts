import { fontOf } from './measure'
import type { Block, Piece } from './typeset'

/** Where a line's letters stand in its height: the same for all fonts, so that a late font doesn't shift a text. */
export const BASELINE = 0.86

/**
 * Draws a block of text with its lines laid out in an area, to the left with `share` 0, to the right with 1. With
 * `cutAt`, only what stands between 0 and there can be seen.
 */
export function paintBlock(
  context: CanvasRenderingContext2D,
  { lines }: Block,
  area: { x: number; y: number; width: number },
  share: number,
  leading: number,
  cutAt?: number,
) {
  context.textBaseline = 'alphabetic'
  context.lineJoin = 'round'
  let top = area.y
  for (const line of lines) {
    const left = area.x + (area.width - line.width) * share
    const base = top + line.height * BASELINE
    // A long text that scrolls is drawn anew at each step.
    const inSight = cutAt === undefined || (top < cutAt && top + 2 * line.height > 0)
    top += line.height + leading
    if (!inSight) continue
    // Outlines first, so that none covers its neighbour's letters.
    for (const piece of line.pieces) if (piece.look.stroke) paintPiece(context, piece, left + piece.x, base, true)
    for (const piece of line.pieces) paintPiece(context, piece, left + piece.x, base, false)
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
