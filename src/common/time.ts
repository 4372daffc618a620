const upTo = (count: number) => [...Array(count).keys()]

/** "00" to "59". */
export const TIME_PAD: readonly string[] = upTo(60).map((n) => `${n}`.padStart(2, '0'))

/** "1" to "12", by the month's index. */
export const DATE_PAD: readonly string[] = upTo(12).map((n) => `${n + 1}`)

/** By weekday, from Sunday. */
export const WEEK_PAD = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'] as const

/** Spans in ms. */
export const ONE_SECOND_TICK = 1000
export const ONE_MINITE_TICK = 60 * ONE_SECOND_TICK
export const ONE_HOUR_TICK = 60 * ONE_MINITE_TICK
export const ONE_DAY_TICK = 24 * ONE_HOUR_TICK

/** How much of a moment a text shows. */
export enum E_FORMAT_DATE_TYPE {
  ALL = 1,
  MONTH = 2,
  DATE = 3,
  HOURS = 4,
  MINURES = 5,
}
