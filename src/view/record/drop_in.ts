import { tweenWnd } from '../../core/tools/windows'
import type { Node } from '../../engine/node'
import { stage } from '../../engine/stage'
import { tween } from '../../engine/tween'

const E_TIME_POPBACK = 300

interface Note {
  readonly bg: Node
  readonly box_board: Node
  close(): Promise<boolean>
}

/**
 * Has a note drop in from above, and gives what takes it away again. That does what the child has chosen, if anything,
 * and closes the page; only the first choice counts.
 */
export function drop(page: Note) {
  const { bg, box_board } = page
  // There it stays when the window changes its shape.
  const rest = { stay: () => (box_board.centerY = 0) }
  tweenWnd(box_board, stage.height / 2, rest, 'stay')
  let leaving = false
  return (choice?: () => void) => {
    if (leaving) return
    leaving = true
    tween(bg, { alpha: 0 }, E_TIME_POPBACK)
    box_board.centerY = undefined
    const done = () => {
      choice?.()
      page.close()
    }
    tween(box_board, { y: -stage.height / 2 }, E_TIME_POPBACK, { done })
  }
}
