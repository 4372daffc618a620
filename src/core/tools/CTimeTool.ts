import {
  DATE_PAD,
  ONE_DAY_TICK,
  ONE_HOUR_TICK,
  ONE_MINITE_TICK,
  ONE_SECOND_TICK,
  TIME_PAD,
  WEEK_PAD,
} from '../../common/time'
import { warn } from './log'
import { getNowTime } from './now'

/** The server writes times as its own clocks show them: eight hours ahead of UTC. Counted as the platform does. */
const SERVER_ZONE = -8
/** "2021-03-05 10:00" */
const MOMENT = /\d{4}[-/.]\d\d[-/.]\d\d[ T]\d\d:\d\d/

/** A moment, and the texts in which cards and pages show it. They are read on the device's clock. */
export class CTimeTool {
  private readonly mNowDate: Date

  /**
   * Without a moment it is now, on the server's clock. A text (2021-03-05 10:00) is taken as it stands, and so shown
   * the same everywhere; `createTimeFromLocalTime` reads one of the server as the moment that it means.
   */
  constructor(moment?: Date | number | string) {
    if (!moment) this.mNowDate = getNowTime()
    else if (typeof moment === 'string') this.mNowDate = new Date(...fieldsOf(moment))
    else this.mNowDate = moment instanceof Date ? moment : new Date(moment)
  }

  /** The moment at which clocks of a zone show this text; the server's zone if none is given. */
  static createTimeFromLocalTime(text: string, zone?: number): CTimeTool {
    return new CTimeTool(dateOf(text, zone))
  }

  /**
   * The server's text of a moment as the family's own clock shows it, in the same form. What tells no hour is a day
   * everywhere, and stays as it is, as all else does.
   */
  static ownTime(text: string | null | undefined): string {
    return `${text ?? ''}`.replace(MOMENT, (moment) => {
      const own = new CTimeTool(dateOf(moment))
      const parts = `${own.getYearDateString()} ${own.getTimeString()}`.match(/\d+/g) ?? []
      return moment.replace(/\d+/g, () => parts.shift()!)
    })
  }

  /** "1天02:03:04", and "00:03:04" if less than a day is left. */
  static tickToTimeString(ms: number): string {
    const left = Math.max(0, ms)
    const days = Math.floor(left / ONE_DAY_TICK)
    const clockText = [
      Math.floor((left % ONE_DAY_TICK) / ONE_HOUR_TICK),
      Math.floor((left % ONE_HOUR_TICK) / ONE_MINITE_TICK),
      Math.floor((left % ONE_MINITE_TICK) / ONE_SECOND_TICK),
    ]
      .map((part) => TIME_PAD[part])
      .join(':')
    return days ? `${days}天${clockText}` : clockText
  }

  /** "3月5日 周五 09:07", of a time in seconds. */
  static timeStampToDateString(seconds: number): string {
    const moment = new CTimeTool(new Date(seconds * 1000))
    const date = moment.getDate()
    return `${date.getMonth() + 1}月${date.getDate()}日 ${moment.getWeekDayString()} ${moment.getTimeString()}`
  }

  getDate(): Date {
    return this.mNowDate
  }

  /** What `createTimeFromLocalTime` reads, as a date. The moment that this object holds doesn't matter. */
  getTimeFromLocalTime(text: string, zone?: number): Date {
    return dateOf(text, zone)
  }

  /** Ms from this moment to another; negative if that is over. */
  getTimeDistance(date: Date): number {
    return date.getTime() - this.mNowDate.getTime()
  }

  /** "3月05日" */
  getDateString(): string {
    return this.written(`${DATE_PAD[this.mNowDate.getMonth()]}月${TIME_PAD[this.mNowDate.getDate()]}日`)
  }

  /** "09:07" */
  getTimeString(): string {
    return this.written(`${this.getHoursString()}:${TIME_PAD[this.mNowDate.getMinutes()]}`)
  }

  /** "09" */
  getHoursString(): string {
    return this.written(TIME_PAD[this.mNowDate.getHours()])
  }

  /** "周五" */
  getWeekDayString(): string {
    return this.written(WEEK_PAD[this.mNowDate.getDay()])
  }

  /** Morning, afternoon, or evening and night. */
  getTimeIntervalString(): string {
    const hours = this.mNowDate.getHours()
    if (hours >= 5 && hours <= 12) return '上午'
    return this.written(hours >= 13 && hours <= 18 ? '下午' : '晚上')
  }

  /** "2021-03-05", with dots ("点"), or in words ("中文": 2021年3月05日). */
  getYearDateString(format: '横线' | '点' | '中文' = '横线'): string {
    const year = this.mNowDate.getFullYear()
    if (format === '中文') return this.written(`${year}年${this.getDateString()}`)
    const mark = format === '点' ? '.' : '-'
    return this.written([year, TIME_PAD[this.mNowDate.getMonth() + 1], TIME_PAD[this.mNowDate.getDate()]].join(mark))
  }

  /** A moment that the service didn't tell, or that can't be read, has no text. */
  private written(text: string): string {
    return Number.isNaN(this.mNowDate.getTime()) ? '' : text
  }
}

/** No date if the service sent anything but a text. */
function dateOf(text: string, zone = SERVER_ZONE): Date {
  if (typeof text !== 'string') {
    warn(`时间不是文本: ${text}`)
    return new Date(Number.NaN)
  }
  // Not by way of the device's own clock, which skips an hour in spring.
  return new Date(Date.UTC(...fieldsOf(text)) + zone * ONE_HOUR_TICK)
}

/** By their places, whatever stands between them; a date without a time of day begins at midnight. */
function fieldsOf(text: string): [year: number, month: number, day: number, hours: number, minutes: number] {
  const field = (from: number, to: number) => Number.parseInt(text.slice(from, to), 10)
  return [field(0, 4), field(5, 7) - 1, field(8, 10), field(11, 13) || 0, field(14, 16) || 0]
}
