import { clock } from '../../clock/clock'
import type { ParamReqOpenUI } from './open_request'

/** Two taps of the same page count as one within this time. */
const ONE_TAP = 1000

/** What an open fails with when it is a repetition: the page is open, or about to be. */
export const TAPPED_TWICE = '请不要快速连点同一个UI打开'

/** A child taps more than once; the page is opened once. */
export class RepeatGuard {
  private tag = ''
  private time = 0

  /** False for the page that was accepted last, if that was a moment ago. */
  accept(request: ParamReqOpenUI): boolean {
    // Not the time of day, which the device may set back.
    const now = Math.round(clock.time)
    const tag = tagOf(request)
    if (tag === this.tag && now - this.time < ONE_TAP) return false
    this.tag = tag
    this.time = now
    return true
  }

  /** The page didn't open, so the next tap isn't a repeated one. */
  release(request: ParamReqOpenUI) {
    if (this.tag === tagOf(request)) this.tag = ''
  }
}

const tagOf = ({ model, page }: ParamReqOpenUI) => `${model}-${page}`
