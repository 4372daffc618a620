import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { onHideLoading } from '../core/tools/overlays'

const sign = { outs: 0 }

EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, sign, () => {
  sign.outs++
  // Whoever would have ended the loading animation waits no longer.
  onHideLoading()
})

/**
 * Waits for an answer about the child who is signed in. Once it has left, the answer never comes: it isn't the next
 * child's, and the pages that waited for it are gone.
 */
export function whileHere<T>(answer: Promise<T>): Promise<T> {
  const { outs } = sign
  const ifHere =
    <V>(settle: (value: V) => void) =>
    (value: V) => {
      if (outs === sign.outs) settle(value)
    }
  return new Promise((resolve, reject) => answer.then(ifHere(resolve), ifHere(reject)))
}
