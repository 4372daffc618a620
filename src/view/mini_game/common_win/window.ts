import type { Node } from '../../../engine/node'
import { tween } from '../../../engine/tween'
import type { win_runTime } from '../../../runtime/win_runTime'

/** Darkens what lies behind a window. The dark takes taps once it is there: a quick second tap shouldn't close the window. */
export function darken(bg: Node, ms = 300) {
  bg.alpha = 0
  bg.mouseEnabled = false
  tween(bg, { alpha: 1 }, ms, { done: () => (bg.mouseEnabled = true) })
}

interface Closing {
  close(): Promise<boolean>
}

/**
 * Gives what closes a window: the dark goes, the board springs shut, then the page is closed. Only the first call does
 * so, and tells whether the page was still there.
 */
export function closer(page: Closing, board: win_runTime, bg?: Node): () => Promise<boolean> {
  let leaving = false
  return async () => {
    if (leaving) return false
    leaving = true
    if (bg) await new Promise<void>((done) => tween(bg, { alpha: 0 }, 80, { done: () => done() }))
    await new Promise<void>((done) => board.closeSelf(done))
    return page.close()
  }
}
