import { stage } from '../../engine/stage'
import { getIsPhone } from '../tools/device'

/** Letters have at least so many pixels of the window. */
const LEAST = 12
/** So many times as large they become at most: where a board has more room than that, its layout says so. */
const MOST = 1.3

/**
 * The size for words that are drawn at this scale. Layouts are made for pads and PCs; on phones, which show everything
 * smaller, small words are written larger. What code writes itself it asks for, too.
 */
export function legible(fontSize: number, scale = 1): number {
  const shown = fontSize * scale * stage.zoom
  if (shown >= LEAST || !getIsPhone()) return fontSize
  return Math.ceil(fontSize * Math.min(MOST, LEAST / shown))
}
