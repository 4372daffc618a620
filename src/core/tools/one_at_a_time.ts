import { clock } from '../../clock/clock'
import type { Node } from '../../engine/node'
import { taps } from '../../engine/pointer/taps'

/**
 * For a tap that begins something which takes its time: until that has ended, well or not, further taps do nothing. Nor
 * does a finger that is lifted just after: what it came down for may cost more by now.
 *
 *     this.btn_boil.on('click', this, this.boil)
 *
 *     private readonly boil = oneAtATime(async () => { … })
 *
 * Buttons that exclude each other share one. A `button` is grey meanwhile; what must stay off afterwards is made
 * `disabled` by the work. What closes its page waits for that, too: else it could begin once more on the way out.
 */
export function oneAtATime<Args extends unknown[]>(work: (...args: Args) => unknown, button?: Node) {
  let isOn = false
  let ended = Number.NEGATIVE_INFINITY
  return async (...args: Args): Promise<void> => {
    if (isOn || taps.beganBefore(ended)) return
    isOn = true
    if (button) button.gray = true
    try {
      await work(...args)
    } finally {
      isOn = false
      ended = clock.at()
      if (button) button.gray = false
    }
  }
}
