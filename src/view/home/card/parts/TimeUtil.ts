import { TICK_3_HOURS, TICK_15_MINS } from '../../../../common/lessons/cards'
import { ONE_MINITE_TICK } from '../../../../common/time'

/** Each part of the day with the hour at which it ends. */
const PARTS = [
  [6, '凌晨'],
  [8, '早晨'],
  [12, '上午'],
  [14, '中午'],
  [18, '下午'],
  [25, '晚上'],
] as const

/** Parts of the day, and how long before a lesson its card changes, in ms. */
export class TimeUtil {
  /** The countdown is shown. */
  static readonly TICK_3_HOURS = TICK_3_HOURS
  /** The classroom opens. */
  static readonly TICK_15_MINS = TICK_15_MINS
  /** The preview is no longer recalled. */
  static readonly TICK_10_MINS = 10 * ONE_MINITE_TICK

  static formatAmorPm(hour: number): string {
    return (hour >= 0 && PARTS.find(([end]) => hour < end)?.[1]) || '上午'
  }
}
