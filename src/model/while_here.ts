import { clock } from '../clock/clock'
import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { endLoading } from '../core/tools/overlays'
import { whileStill } from '../engine/still'
import { terrok } from '../terrok/terrok'
import { E_UI_TYPE } from '../terrok/ui/open_request'
import { hostVisits } from './host_page'

const sign = { outs: 0 }
const place = { turns: 0 }

EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, sign, () => {
  sign.outs++
  // Whoever would have ended the loading animation waits no longer.
  endLoading()
})

/** Tells later whether the child who is signed in now has stayed. */
export function whileSignedIn(): () => boolean {
  const { outs } = sign
  return () => outs === sign.outs
}

/**
 * Waits for an answer about the child who is signed in. Once it has left, the answer never comes: it isn't the next
 * child's, and the pages that waited for it are gone. Only `missed` gets it then.
 */
export const whileHere = <T>(answer: Promise<T>, missed?: (value: T) => void): Promise<T> =>
  whileStill(whileSignedIn(), answer, missed)

/**
 * For a tap that has to wait for an answer: tells then whether the child still waits, too. Whoever opens something late,
 * here or in the host, asks it first:
 *
 *     const isWanted = newWish(this)
 *     const lesson = await loading(askForLesson())
 *     if (isWanted()) openLesson(lesson)
 *
 * A wish ends when the child leaves the screen or its tab, something else opens there or in the host, or the child signs
 * out. What the tap itself opens or closes at once is no matter. Windows often close by the tap, so a wish outlives them,
 * unless it is given the window: then it ends with that.
 */
export function newWish(window?: { readonly destroyed: boolean }): () => boolean {
  const isOnScreen = whileOnScreen()
  const isAlone = sinceTap(
    () => ({ pages: openPages(), visits: hostVisits.count, outs: sign.outs }),
    ({ pages, visits, outs }) =>
      visits === hostVisits.count && outs === sign.outs && openPages().every((page) => pages.includes(page)),
  )
  return () => !window?.destroyed && isOnScreen() && isAlone()
}

/** Tells later whether the child has neither gone back from the screen that it is on, nor on to another one, or a tab. */
export const whileOnScreen = () =>
  sinceTap(
    () => ({ before: screen(), turns: place.turns }),
    ({ before, turns }) => before === screen() && turns === place.turns,
  )

/** The child has turned to another tab of the screen that it is on. */
export const turnTab = () => void place.turns++

/** Compares what is there with what the tap has left when it had done all that it does at once. */
function sinceTap<T>(look: () => T, isSame: (then: T) => boolean): () => boolean {
  let then: T | undefined
  clock.once(0, {}, () => (then = look()))
  return () => then === undefined || isSame(then)
}

const layers = () => terrok.stack.pages

/** The full page in front; one that is still on its way isn't seen yet. */
const screen = () =>
  layers()
    .slice(0, E_UI_TYPE.TIPS)
    .flat()
    .findLast(({ mPageNode }) => mPageNode)

/** Short notes don't count, nor do pages that are a part of another. */
export const openPages = () =>
  layers()
    .slice(0, E_UI_TYPE.ANIMA)
    .flat()
    .filter(({ mParamReqOpenUI }) => !mParamReqOpenUI.isPart)
