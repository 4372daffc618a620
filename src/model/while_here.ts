import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { onHideLoading } from '../core/tools/overlays'
import { terrok } from '../terrok/terrok'
import { E_UI_TYPE } from '../terrok/ui/open_request'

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
  return whileStill(() => outs === sign.outs, answer)
}

/** Waits for an answer that somebody wants only as long as something holds. After that it never comes. */
export function whileStill<T>(holds: () => boolean, answer: Promise<T>): Promise<T> {
  const ifWanted =
    <V>(settle: (value: V) => void) =>
    (value: V) => {
      if (holds()) settle(value)
    }
  return new Promise((resolve, reject) => answer.then(ifWanted(resolve), ifWanted(reject)))
}

/** The full screen that the child is on. Windows and notes over it come and go by themselves, so they don't count. */
const screen = () => terrok.debugGetUIManager().pages.slice(0, E_UI_TYPE.TIPS).flat().at(-1)

/** For a tap that has to wait for an answer: tells then whether the child is still on the same screen. */
export function newWish(): () => boolean {
  const here = screen()
  return () => here === screen()
}
