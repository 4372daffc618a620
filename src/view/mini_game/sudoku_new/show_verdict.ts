import { clock } from '../../../clock/clock'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'

/** So long after a right answer the board counts as solved. */
const SOLVED = 800

/**
 * The companion says whether a board is right. Games rely on hearing `solved` before `done`, however short its
 * animation is; and if it can't be loaded, it ends at once.
 */
export function showVerdict(figure: QoSkeleton, isRight: boolean, solved: () => void, done: () => void) {
  const count = () => {
    clock.clear(figure, count)
    solved()
  }
  if (isRight) clock.once(SOLVED, figure, count)
  figure.visible = true
  figure.addStopEvent(figure, () => {
    figure.visible = false
    if (clock.has(figure, count)) count()
    done()
  })
  figure.play(isRight ? 'right' : 'wrong')
}
