/*
 * Checks how moments turn into texts and server times into the device's own, in zones on both
 * sides of UTC. Cases set TZ before they build a date, since the same date parts name another
 * moment in each zone. Expected values tell two readings apart: a bare text given to the
 * constructor is on the device's clock, whereas createTimeFromLocalTime and ownTime take it as the
 * server's, eight hours ahead of UTC.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { E_FORMAT_DATE_TYPE } from '../../common/time'
import { CPlayerInfo } from '../session/CPlayerInfo'
import { CTimeTool } from './CTimeTool'
import { DateUtils } from './DateUtils'
import { formatDate, formatTime, getFormtTimeStr, isToday } from './dates'

const MORNING = '2021-03-05 09:07'
const { ALL, MONTH, DATE, HOURS, MINURES } = E_FORMAT_DATE_TYPE

// Otherwise the zone of one case would still hold for later tests, which build dates from local
// parts.
afterEach(() => void vi.unstubAllEnvs())

// The joined text is empty just if all four are, so no "NaN" may slip into any of them.
test('a moment that nobody told has no text', () => {
  const time = new CTimeTool(new Date(Number.NaN))
  const texts = [time.getYearDateString('点'), time.getDateString(), time.getWeekDayString(), time.getTimeString()]
  expect(texts.join('')).toBe('')
})

// Kathmandu adds an offset that isn't a whole hour, 5:45, and Kiritimati one of 14 hours, where
// the date is often a day ahead. `morning` is a function so that its date is built after the zone
// is set.
describe.each(['UTC', 'Asia/Shanghai', 'America/New_York', 'Asia/Kathmandu', 'Pacific/Kiritimati'])(
  'on a device in %s',
  (zone) => {
    /** 5 March 2021, 09:07:02 on this device's clock. */
    const morning = () => new Date(2021, 2, 5, 9, 7, 2)

    // Guards the cases below: if TZ had no effect, they would all run in the machine's own zone
    // and prove little.
    test('the zone counts', () => {
      vi.stubEnv('TZ', zone)
      expect(new Intl.DateTimeFormat('en', { timeZone: zone, hour: 'numeric', hour12: false }).format(morning())).toBe(
        '09',
      )
    })

    // The number is what must be added to reach UTC: 10:00 with 5 is 15:00Z. Without it eight
    // hours are taken off, so a bare day begins at 16:00Z on the day before. Seconds are dropped.
    test.each([
      ['2021-03-05 10:00', undefined, '2021-03-05T02:00Z'],
      ['2021-03-05 10:00:59', undefined, '2021-03-05T02:00Z'],
      ['2021-03-05', undefined, '2021-03-04T16:00Z'],
      // New York's clocks know no 02:30 on this day.
      ['2021-03-14 02:30', undefined, '2021-03-13T18:30Z'],
      ['2021-03-05 10:00', 5, '2021-03-05T15:00Z'],
    ])('the server\'s "%s" is one moment everywhere', (text, from, moment) => {
      vi.stubEnv('TZ', zone)
      expect(CTimeTool.createTimeFromLocalTime(text, from).getDate()).toEqual(new Date(moment))
    })

    test("texts show the device's clock", () => {
      vi.stubEnv('TZ', zone)
      const time = new CTimeTool(MORNING)
      expect([
        time.getDateString(),
        time.getTimeString(),
        time.getHoursString(),
        time.getWeekDayString(),
        time.getYearDateString(),
        time.getYearDateString('点'),
        time.getYearDateString('中文'),
        CTimeTool.timeStampToDateString(morning().getTime() / 1000),
      ]).toEqual(['3月05日', '09:07', '09', '周五', '2021-03-05', '2021.03.05', '2021年3月05日', '3月5日 周五 09:07'])
      // formatTime takes seconds as well as milliseconds. The flags of getFormtTimeStr switch on
      // parts from the year to the minute, and a month alone keeps its dash.
      expect([
        DateUtils.format2(morning()),
        getFormtTimeStr(morning(), true, true, true, true, true),
        getFormtTimeStr(morning(), true, true, true),
        getFormtTimeStr(morning(), false, true),
        formatTime(morning().getTime() / 1000, '{y}-{m}-{d}'),
        formatTime(morning().getTime(), '{h}:{i}:{s}'),
      ]).toEqual(['2021-03-05 09:07:02', '2021-03-05 09:07', '2021-03-05', '03-', '2021-03-05', '09:07:02'])
      expect([ALL, MONTH, DATE, HOURS, MINURES].map((kind) => formatDate(morning(), kind))).toEqual([
        '2021-03-05 09:07:02',
        '2021-03',
        '2021-03-05',
        '2021-03-05 09',
        '2021-03-05 09:07',
      ])
    })

    // The answer is a code: 0 for the same day, 1 if the second moment falls on a later day, 2 if
    // on an earlier one. One minute across midnight is enough.
    test("a day ends at the device's midnight", () => {
      vi.stubEnv('TZ', zone)
      const at = (...time: [number, number, number]) => new Date(2021, 2, ...time).getTime()
      expect(isToday(at(5, 0, 0), at(5, 23, 59))).toBe(0)
      expect(isToday(at(5, 23, 59), at(6, 0, 0))).toBe(1)
      expect(isToday(at(6, 0, 0), at(5, 23, 59))).toBe(2)
    })
  },
)

// New York is 13 hours behind the server in early March, so 10:00 becomes 21:00 the day before.
// Kiritimati is six ahead, so 18:00 crosses into the new year. Slashes and seconds stay as they
// came.
test.each([
  ['Asia/Shanghai', '2021-03-05 10:00', '2021-03-05 10:00'],
  ['America/New_York', '2021-03-05 10:00:59', '2021-03-04 21:00:59'],
  ['Pacific/Kiritimati', '2021/12/31 18:00', '2022/01/01 00:00'],
  // A day is one everywhere.
  ['America/New_York', '2021-03-05', '2021-03-05'],
  ['America/New_York', '长期有效', '长期有效'],
  ['America/New_York', null, ''],
])('a family in %s reads the server\'s "%s" as "%s"', (zone, text, own) => {
  vi.stubEnv('TZ', zone)
  expect(CTimeTool.ownTime(text)).toBe(own)
})

// Parts of a second are cut, not rounded. 90,061,000 ms are one day, one hour, one minute and one
// second.
test.each([
  [0, '00:00:00'],
  [59_999, '00:00:59'],
  [3_600_000, '01:00:00'],
  [86_399_999, '23:59:59'],
  [90_061_000, '1天01:01:01'],
  // A lesson that has begun.
  [-5000, '00:00:00'],
])('%i ms are left: %s', (ms, text) => expect(CTimeTool.tickToTimeString(ms)).toBe(text))

// Both ends of each span are tried at minute 59, so 12:59 still belongs to the morning and 4:59 to
// the night.
test.each([
  ['晚上', [0, 4, 19, 23]],
  ['上午', [5, 12]],
  ['下午', [13, 18]],
])('%s at %j', (name, hours) => {
  for (const hour of hours) expect(new CTimeTool(new Date(2021, 2, 5, hour, 59)).getTimeIntervalString()).toBe(name)
})

// The length of a run is the least number of digits, filled with zeros. Small m is the month and
// capital M the minute, and a second run of the same letter stays as it is.
test.each([
  ['Y-m-d', '2021-3-5'],
  ['YYYY-mm-dd', '2021-03-05'],
  ['HH:MM:SS', '09:07:02'],
  ['YYYYYY m mm', '002021 3 mm'],
])('the pattern %s gives %s', (pattern, text) =>
  expect(DateUtils.dateFormat(pattern, new Date(2021, 2, 5, 9, 7, 2))).toBe(text),
)

// One millisecond short of 48 hours is not enough; exactly 48 hours are.
test('two days have passed after 48 hours, not before', () => {
  const time = clock.now() - 2 * 86_400_000
  expect([1, 0].map((early) => DateUtils.isAfterNDayNow(time + early, 2))).toEqual([false, true])
})

test("without a moment it is now, on the server's clock", () => {
  const now = new Date(2020, 1, 1)
  vi.spyOn(CPlayerInfo.instance(), 'getNowDate').mockReturnValue(now)
  for (const nothing of [undefined, 0, '']) expect(new CTimeTool(nothing).getDate()).toBe(now)
  // The distance is the argument less the tool's own moment, so a later argument gives a positive
  // number.
  expect(new CTimeTool(now).getTimeDistance(new Date(2020, 1, 1, 0, 0, 1))).toBe(1000)
})
