import { clock } from '../../clock/clock'
import { ONE_DAY_TICK, ONE_SECOND_TICK } from '../../common/time'

/** What the letters of a pattern stand for. */
const parts: Record<string, (date: Date) => number> = {
  Y: (date) => date.getFullYear(),
  m: (date) => date.getMonth() + 1,
  d: (date) => date.getDate(),
  H: (date) => date.getHours(),
  M: (date) => date.getMinutes(),
  S: (date) => date.getSeconds(),
}

/** Texts in any pattern, and days that pass on the device's own clock, which may differ from the server's. */
export class DateUtils {
  /**
   * A date in a pattern such as "Y-mm-dd HH:MM:SS"; the usual ones are `formatDate`'s. A repeated letter asks for leading zeros; a letter that stands a
   * second time elsewhere stays as it is.
   */
  static dateFormat(pattern: string, date: Date): string {
    if (Number.isNaN(date.getTime())) return ''
    const done = new Set<string>()
    return pattern.replace(/Y+|m+|d+|H+|M+|S+/g, (run) => {
      const [letter] = run
      if (done.has(letter)) return run
      done.add(letter)
      return `${parts[letter](date)}`.padStart(run.length, '0')
    })
  }

  /** "2021-03-05 09:07:02". */
  static format2(date: Date): string {
    return DateUtils.dateFormat('Y-mm-dd HH:MM:SS', date)
  }

  /** Now, in ms. */
  static timestamp(): number {
    return clock.now()
  }

  /** Now, in whole seconds. */
  static timestampSec(): number {
    return Math.floor(clock.now() / ONE_SECOND_TICK)
  }

  /** So many times 24 hours after a moment. */
  static afterNDayTimestamp(time: number, days = 1): number {
    return time + days * ONE_DAY_TICK
  }

  /** Whether `later` is so many days after `time`, or more. */
  static isAfterNDay(time: number, later: number, days = 1): boolean {
    return later >= DateUtils.afterNDayTimestamp(time, days)
  }

  /** Whether so many days have passed since. */
  static isAfterNDayNow(time: number, days = 1): boolean {
    return DateUtils.isAfterNDay(time, clock.now(), days)
  }
}
