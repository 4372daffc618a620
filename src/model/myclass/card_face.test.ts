/*
 * Pins down what `faceOf` makes of a record in each view: its buttons, badge, title and date. Most
 * cases are tables that write a button as "text colour action", so one string shows a change in
 * any of the three. The last tests set the time zone, as dates are shown in the family's own time.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { lessonDay } from '../main_ui/big_live'
import { faceOf, MYCLASS_CARD_ACTION } from './card_face'
import type { MyClassRecord } from './records'

/**
 * `as const` keeps the literal types, which the `view` argument asks for; plain numbers wouldn't
 * compile there.
 */
const [MISSED, TRIAL, SEARCH, LIST] = [0, 1, 2, 3] as const
const [LIVE, CAMP, SUBJECT, STAGE] = [0, 1, 2, 3]

// Without this the time zone of one test would still hold in the next.
afterEach(() => void vi.unstubAllEnvs())

/** Its buttons, with what they do; those that do nothing yet are grey. */
const buttons = (record: MyClassRecord, view: 0 | 1 | 2 | 3 = LIST) =>
  faceOf(record, view).buttons.map(({ text, colour, action }) => `${text} ${colour} ${MYCLASS_CARD_ACTION[action!]}`)

// The order of the checks matters: status 0 wins over a recording that can be watched, and a
// missed state of 2 wins over the same recording.
test.each<[MyClassRecord, string[]]>([
  [{ status: 0, reviewStatus: 0, recordStatus: 3 }, ['前往上课 orange GO_LIVE_COURSE']],
  [{ status: 2, reviewStatus: 0, recordStatus: 3 }, ['内容巩固 blue GO_REVIEW', '课堂回放 blue GO_PLAYBACK']],
  [{ status: 2, reviewStatus: 0 }, ['内容巩固 orange GO_REVIEW']],
  [{ status: 2, reviewStatus: 1, recordStatus: 3, missedLessonStatus: 2 }, ['AI补课 orange GO_AI_LESSON']],
  [{ status: 2, reviewStatus: 1, recordStatus: 3 }, ['课程回放 orange GO_PLAYBACK']],
  [{ status: 1 }, ['课程详情 orange GO_DETAIL']],
])('a live lesson %j offers %s', (lesson, offered) => {
  expect(buttons({ ...lesson, myclasstype: LIVE })).toEqual(offered)
  // The trial view doesn't look at `myclasstype`, so the record goes in without one.
  expect(buttons(lesson, TRIAL)).toEqual(offered)
})

test.each<[MyClassRecord, string]>([
  [{ myclasstype: CAMP, reviewStatus: 0 }, '内容巩固 orange GO_REVIEW'],
  [{ myclasstype: CAMP, reviewStatus: 1 }, '再次巩固 blue GO_REVIEW'],
  [{ myclasstype: CAMP, reviewStatus: 2 }, '即将开始 grey undefined'],
  [{ myclasstype: SUBJECT, reviewStatus: 0 }, '开始测评 orange GO_SUBJECT_EVALUA'],
  [{ myclasstype: SUBJECT, reviewStatus: 1 }, '查看报告 blue GO_SUBJECT_EVALUA_REPORT'],
  [{ myclasstype: STAGE, status: 0 }, '即将开始 grey undefined'],
  [{ myclasstype: STAGE, status: 1 }, '开始测评 orange GO_STAGE_EVALUA'],
  [{ myclasstype: STAGE, status: 2 }, '查看报告 blue GO_STAGE_EVALUA_REPORT'],
])('what is no lesson: %j offers %s', (record, offered) => expect(buttons(record, SEARCH)).toEqual([offered]))

// State 4 is in neither table of `missed`: the text falls back to booking, and there is no action.
test.each([
  [0, '预约补课 orange BOOK'],
  [1, '预约补课 orange BOOKED'],
  [2, '学习AI课 orange GO_AI_LESSON'],
  [3, '再学一次 blue GO_AI_LESSON'],
  [4, '预约补课 orange undefined'],
])('a missed lesson in state %i offers %s', (missedLessonStatus, offered) =>
  expect(buttons({ missedLessonStatus }, MISSED)).toEqual([offered]),
)

// Attendance counts in state 3 only; in the first row the lesson's own state hides it.
test.each([
  [0, 3, 'text_27'],
  [1, 2, 'text_7'],
  [2, 3, 'text_4'],
  [3, 2, 'text_5'],
  [3, 3, 'text_6'],
  [3, 0, undefined],
])('a lesson in state %i with attendance %i has the badge "%s"', (status, checkStatus, badge) =>
  expect(faceOf({ myclasstype: LIVE, status, checkStatus }, LIST).badge).toBe(badge && `pages/myclass/${badge}.png`),
)

test('names are cut where there is little room, and days have their weekday', () => {
  // Seven Chinese letters take 14 places and just fit; the added "x" makes 15 and is cut, but not
  // in the list.
  const title = (chapterName: string, view: 1 | 3) => faceOf({ chapterName, myclasstype: LIVE }, view).title
  expect([title('一二三四五六七', TRIAL), title('一二三四五六七x', TRIAL), title('一二三四五六七x', LIST)]).toEqual([
    '一二三四五六七',
    '一二三四五六七...',
    '一二三四五六七x',
  ])
  vi.stubEnv('TZ', 'Asia/Shanghai')
  const lesson = { startTime: '2021-06-25 19:00', myclasstype: LIVE }
  expect(faceOf({ ...lesson, startTimeWeek: '周五' }, LIST).desc).toBe('2021-06-25 周五 19:00')
  expect(faceOf(lesson, LIST).desc).toBe('2021-06-25 19:00')
  // No time means an empty text, not a weekday standing alone.
  expect(faceOf({ myclasstype: LIVE, startTime: null as never, startTimeWeek: '周五' }, LIST).desc).toBe('')
})

// 09:00 in Beijing is 01:00 UTC: 21:00 the day before in New York, 03:00 the same day in Paris.
// Only where the date changes is the weekday worked out anew.
test.each<[zone: string, lists: string, others: string]>([
  ['Asia/Shanghai', '2021-06-25 周五 09:00', '2021-06-25 09:00'],
  ['America/New_York', '2021-06-24 周四 21:00', '2021-06-24 21:00'],
  ['Europe/Paris', '2021-06-25 周五 03:00', '2021-06-25 03:00'],
])('a family in %s reads its own day and hour of a lesson', (zone, lists, others) => {
  vi.stubEnv('TZ', zone)
  const at = { startTime: '2021-06-25 09:00', startTimeWeek: '周五' }
  const desc = (myclasstype: number, view: 1 | 2 | 3) => faceOf({ ...at, myclasstype }, view).desc
  expect([desc(LIVE, LIST), desc(LIVE, SEARCH), desc(LIVE, TRIAL), desc(CAMP, LIST)]).toEqual([
    lists,
    lists,
    others,
    others,
  ])
  // The large live lesson: its day begins in Beijing, and so do its hours.
  const day = Date.UTC(2021, 5, 24, 16) / 1000
  // "2021-06-24 21:00" gives 6 and 24; as numbers they lose the leading zero, which the large
  // lesson's date doesn't have.
  const [, month, date] = others.split(/\D/).map(Number)
  // Characters 11 and 12 of the list's text are the weekday. The end borrows the hour of the
  // start, "21:" and "40", which works as these zones lie whole hours from Beijing.
  expect(lessonDay(day, '09:00-09:40')).toBe(
    `${month}月${date}日（${lists.slice(11, 13)}）${others.slice(11)}-${others.slice(11, 14)}40`,
  )
})
