import { E_FORMAT_DATE_TYPE } from '../../common/time'
import { DateUtils } from './DateUtils'

const patterns: Record<E_FORMAT_DATE_TYPE, string> = {
  [E_FORMAT_DATE_TYPE.ALL]: 'Y-mm-dd HH:MM:SS',
  [E_FORMAT_DATE_TYPE.MONTH]: 'Y-mm',
  [E_FORMAT_DATE_TYPE.DATE]: 'Y-mm-dd',
  [E_FORMAT_DATE_TYPE.HOURS]: 'Y-mm-dd HH',
  [E_FORMAT_DATE_TYPE.MINURES]: 'Y-mm-dd HH:MM',
}

/** "2021-03-05 09:07:02", or as much of it as `kind` says. */
export function formatDate(date: Date, kind = E_FORMAT_DATE_TYPE.ALL): string {
  return DateUtils.dateFormat(patterns[kind] ?? '', date)
}

/** The chosen parts of "2021-03-05 09:07", each with the mark that follows it. */
export function getFormtTimeStr(date: Date, year = false, month = false, day = false, hour = false, minute = false) {
  const parts = [year && 'Y-', month && 'mm-', day && 'dd', hour && ' HH:', minute && 'MM']
  return DateUtils.dateFormat(parts.filter(Boolean).join(''), date)
}

/** What the letters of `formatTime` are in a pattern of `DateUtils`. */
const letters: Record<string, string> = { y: 'Y', m: 'mm', d: 'dd', h: 'HH', i: 'MM', s: 'SS' }

/** A moment in a pattern such as "{y}-{m}-{d}" or "{h}:{i}:{s}". With ten digits it is in seconds, else in ms. */
export function formatTime(time: number | string, pattern: string): string {
  const date = new Date(Number(time) * (`${time}`.length === 10 ? 1000 : 1))
  return pattern.replace(/{([ymdhis])}/g, (_, letter) => DateUtils.dateFormat(letters[letter], date))
}

/** 0 if two moments fall on one day of the device's calendar; else 1 if the first is earlier, 2 if it is later. */
export function isToday(a: number, b: number): 0 | 1 | 2 {
  if (new Date(a).toDateString() === new Date(b).toDateString()) return 0
  return a < b ? 1 : 2
}
