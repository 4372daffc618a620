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

/** 0 if two moments fall on one day of the device's calendar; else 1 if the first is earlier, 2 if it is later. */
export function isToday(a: number, b: number): 0 | 1 | 2 {
  if (new Date(a).toDateString() === new Date(b).toDateString()) return 0
  return a < b ? 1 : 2
}
