/*
 * Checks which buttons a lesson's card offers and how near a lesson counts as being. Each row of
 * the table changes a waiting lesson, places its start in ms relative to one fixed moment, and
 * compares the buttons, in order, with a string. The second test calls `getKeyTime` directly, at
 * its limits and with other statuses.
 */
import { expect, test } from 'vitest'
import { E_COURSE_STATUS, E_DAILY_TIME } from '../../common/lessons/states'
import { buttonsOf, type CourseRecord, EX_KEY_TIME, getKeyTime } from './lesson'

const { WAITTING, COURSING, OVER, CANCEL } = E_COURSE_STATUS
const { SIGN, ASK_FOR_LEAVE, CUT_CLASSES } = E_DAILY_TIME
const [MINUTE, HOUR, DAY] = [60_000, 3_600_000, 86_400_000]
const NOW = Date.UTC(2026, 4, 4)

/**
 * Nothing is left to do here, so a row gets the recording or the report unless it reopens a step.
 */
const present = { status: OVER, checkStatus: SIGN, reviewStatus: 1, onlineWorkStatus: 1, onlineWorkId: 1 }
const away = { status: OVER, checkStatus: ASK_FOR_LEAVE, reviewStatus: 1, onlineWorkStatus: 1 }
/**
 * With `expire` 7, a start 6.5 days ago is floored to 7 days and still gives `RECORD`; 7.5 days
 * ago makes 8 and gives the report. An `expire` of 0 sets no limit.
 */
const recorded = (status: number, expire = 0) => ({ ...present, playback: { data: { status, expire } } })
/**
 * No deadline here; the row with `limitTime` 1 ends one second after the epoch, long before `NOW`,
 * so homework comes next.
 */
const teacher = { littleTeacherStatus: 1, userLittleTeacherStatus: 0, limitTime: 0 }

test.each<[string, number, Partial<CourseRecord>]>([
  // Before it
  ['PREVIEW', 2 * HOUR, {}],
  ['PREVIEW_2 READY', 15 * MINUTE, {}],
  ['READY', 3 * DAY, { isPrepareStatus: 0 }],
  ['READY', 0, {}],
  ['COURSING', HOUR, { status: COURSING }],
  ['', HOUR, { status: OVER }],
  // After it
  ['LETTLE_TEACHER', -DAY, { ...present, subjectType: 1, littleTeacher: teacher, onlineWorkStatus: 0 }],
  ['WORK', -DAY, { ...present, subjectType: 0, littleTeacher: teacher, onlineWorkStatus: 0 }],
  ['WORK', -DAY, { ...present, subjectType: 1, littleTeacher: { ...teacher, limitTime: 1 }, onlineWorkStatus: 0 }],
  ['REVIEW', -DAY, { ...present, onlineWorkStatus: 0, onlineWorkId: 0, reviewStatus: 0 }],
  ['SUMMARY', -DAY, { ...present, summaryStatus: 1, readSummary: 0 }],
  ['SUMMARY', -DAY, recorded(2)],
  ['RECORD', -6.5 * DAY, recorded(4, 7)],
  ['COURSE_REPORT', -7.5 * DAY, recorded(4, 7)],
  ['RECORD', -700 * DAY, recorded(4)],
  ['COURSE_REPORT', -DAY, present],
  ['COURSE_REPORT', -DAY, { ...recorded(4), checkStatus: CUT_CLASSES }],
  // On leave
  ['PREVIEW', HOUR, { checkStatus: ASK_FOR_LEAVE }],
  ['PREVIEW_2 ASK_FOR_LEAVE', 10 * MINUTE, { checkStatus: ASK_FOR_LEAVE }],
  ['ASK_FOR_LEAVE', -MINUTE, { checkStatus: ASK_FOR_LEAVE, status: COURSING }],
  ['DATE_COURSE', -DAY, { ...away, missedLessonStatus: 0 }],
  ['AI_COURSE', -DAY, { ...away, missedLessonStatus: 1 }],
  ['COURSE_REPORT', -DAY, { ...away, missedLessonStatus: 3, playback: { data: { status: 4 } } }],
  ['RECORD', -DAY, { ...away, missedLessonStatus: 4, playback: { data: { status: 4 } } }],
])('a card offers "%s"', (kinds, left, change) => {
  // `change` is spread last so that a row overrides these defaults.
  const lesson = { startTime: '', status: WAITTING, checkStatus: 0, ...change }
  expect(buttonsOf(lesson, NOW + left, NOW).join(' ')).toBe(kinds)
})

test('a lesson draws near in steps, and only the service ends it', () => {
  // A value equal to a limit belongs to the nearer step: `DAY` gives 1, `DAY + 1` still 0.
  const lefts = [DAY + 1, DAY, 3 * HOUR, 15 * MINUTE, 1, 0, -DAY]
  expect(lefts.map((left) => getKeyTime(left, WAITTING))).toEqual([0, 1, 2, 3, 3, 4, 4])
  expect([getKeyTime(DAY, OVER), getKeyTime(2 * HOUR, COURSING), getKeyTime(-1, CANCEL)]).toEqual([
    EX_KEY_TIME.COURSE_END,
    EX_KEY_TIME.COURSE_STARTED,
    EX_KEY_TIME.COURSE_TIME_START_BUT_TEACHER_NOT_IN,
  ])
})
