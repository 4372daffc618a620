import { clock } from '../../../clock/clock'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'

/** So long after a right answer the board counts as solved. */
const SOLVED = 800
/** More than the companion needs. Its file may never come, and the board is locked meanwhile. */
const LONGEST = 5000

/**
 * The companion says whether a board is right. Games rely on hearing `solved` before `done`, however short its
 * animation is.
 */
export function showVerdict(figure: QoSkeleton, isRight: boolean, solved: () => void, done: () => void) {
  const count = () => {
    clock.clear(figure, count)
    solved()
  }
  const end = () => {
    clock.clear(figure, end)
    figure.clearStopEvent(figure, end)
    figure.visible = false
    if (clock.has(figure, count)) count()
    done()
  }
  if (isRight) clock.once(SOLVED, figure, count)
  clock.once(LONGEST, figure, end)
  figure.visible = true
  figure.addStopEvent(figure, end)
  figure.play(isRight ? 'right' : 'wrong')
}
