/*
 * Pins down how a lesson's record and the time left decide what its card shows: the button, the
 * look of the class step and the deadline for the child's own explanation. Cases change a few
 * fields of one base lesson, so a row names only what matters to it. The button's cases pass in
 * the milliseconds left, while the cases that read the time themselves set the server's clock
 * first.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { btnStatus } from '../../../../common/lessons/home_cards'
import {
  E_COMPLETE_STATUS,
  E_COURSE_STATUS,
  E_DAILY_TIME,
  E_MISSED_COURSE_STATUS,
} from '../../../../common/lessons/states'
import { E_SUBJECT_TYPE } from '../../../../common/lessons/subjects'
import { CPlayerInfo } from '../../../../core/session/CPlayerInfo'
import type { Lesson } from '../../../../model/home/home_records'
import { CardTool } from './CardTool'
import { TimeUtil } from './TimeUtil'

const { COURSING, OVER, CANCEL } = E_COURSE_STATUS
const { SIGN, ASK_FOR_LEAVE, CUT_CLASSES, NOT_SIGN } = E_DAILY_TIME
const { No_DISPLAY, COMPLETED, SUCCES_RESERVE } = E_COMPLETE_STATUS
const { DATED, OPEN, COURSED, LOST } = E_MISSED_COURSE_STATUS
const [SECOND, MINUTE] = [1000, 60_000]

/** A lesson that hasn't begun, of which nothing is done. */
const lesson = (change: Partial<Lesson> = {}): Lesson => ({
  liveId: 7,
  liveStatus: 0,
  checkStatus: 0,
  previewStatus: 0,
  onlineWorkStatus: 0,
  littleTeacherStatus: 0,
  aiCourseStatus: 0,
  missedLessonStatus: 0,
  littleTeacher: {},
  subject: 0,
  courseType: 1,
  startTime: '2021-03-05 18:00',
  ...change,
})

/** The server's clock shows a time of 2021-03-05, eight hours ahead of UTC. */
const itIs = (time: string) =>
  vi.spyOn(CPlayerInfo.instance(), 'getNowDate').mockReturnValue(new Date(`2021-03-05T${time}+08:00`))

// Without this the fixed clock and the stubbed time zone would leak into the tests that follow.
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllEnvs()
})

describe('the button', () => {
  const previewed = { previewStatus: COMPLETED }
  const onLeave = { ...previewed, checkStatus: ASK_FOR_LEAVE }
  const ended = { liveStatus: OVER, checkStatus: SIGN }
  // aiCourseStatus stays 0 from the base lesson, so making up for the leave goes before homework,
  // until COURSED, which neither make-up branch matches.
  const missed = { liveStatus: OVER, checkStatus: ASK_FOR_LEAVE }
  // Here the explanation goes before homework. A limitTime of 1 is one second into 1970, long
  // past, so that row falls back to homework.
  const chinese = { ...ended, subject: E_SUBJECT_TYPE.CHINESE_AB }

  // The limits are tried to the millisecond. With 900000 ms left an undone preview is still
  // offered, from 899999 down to 600001 the tip replaces it, and at 600000 the class can be
  // entered. Rows with undefined expect no new state for the button.
  test.each<[left: number, Partial<Lesson>, keyof typeof btnStatus | undefined]>([
    [15 * MINUTE, {}, 'GO_PREVIEW'],
    [15 * MINUTE - 1, {}, 'PRVIEW_TIP'],
    [10 * MINUTE + 1, {}, 'PRVIEW_TIP'],
    [10 * MINUTE, {}, 'START_CLASS'],
    [15 * MINUTE, previewed, 'READY_CLASS'],
    [15 * MINUTE - 1, previewed, 'START_CLASS'],
    [-MINUTE, {}, 'START_CLASS'],
    [15 * MINUTE, { previewStatus: No_DISPLAY }, undefined],
    [15 * MINUTE, { previewStatus: SUCCES_RESERVE }, undefined],
    [15 * MINUTE, onLeave, 'ASK_FOR_LEAVE'],
    [15 * MINUTE - 1, onLeave, 'ASK_FOR_LEAVE_TIP'],
    [-MINUTE, { ...onLeave, liveStatus: COURSING }, 'ASK_FOR_LEAVE_TIP'],
    // A lesson without a date.
    [15 * MINUTE, { liveId: 0 }, 'READY_CLASS'],
    [-MINUTE, { liveId: 0, liveStatus: OVER }, 'START_CLASS'],
    [15 * MINUTE, { liveId: 0, liveStatus: OVER }, undefined],
    // After the class.
    [-MINUTE, ended, 'START_HOMEWORK'],
    [-MINUTE, { ...ended, onlineWorkStatus: COMPLETED }, 'LITTLE_TEACHER'],
    [-MINUTE, { ...ended, onlineWorkStatus: COMPLETED, littleTeacher: null }, 'COURSE_DETAILS'],
    [-MINUTE, chinese, 'LITTLE_TEACHER'],
    [-MINUTE, { ...chinese, littleTeacher: { limitTime: 1 } }, 'START_HOMEWORK'],
    [-MINUTE, missed, 'DATE_COURSE'],
    [-MINUTE, { ...missed, missedLessonStatus: DATED }, 'DATE_COURSE'],
    [-MINUTE, { ...missed, missedLessonStatus: OPEN }, 'AI_COURSE'],
    [-MINUTE, { ...missed, missedLessonStatus: COURSED }, 'START_HOMEWORK'],
    [-MINUTE, { ...missed, liveStatus: CANCEL }, 'DATE_COURSE'],
  ])('%i ms before, %j: %s', (left, change, state) => {
    expect(CardTool.getBtnStatusStyle(lesson(change), left)).toBe(state && btnStatus[state])
  })
})

// Start times are read as eight hours ahead of UTC, whatever zone the device is in.
test.each(['Asia/Shanghai', 'America/New_York', 'UTC'])('a lesson begins at one moment, also in %s', (zone) => {
  vi.stubEnv('TZ', zone)
  itIs('17:45:00')
  // The 59 seconds are dropped: 18:00 less 17:45 is exactly 15 minutes.
  expect(CardTool.getDiffTime('2021-03-05 18:00:59')).toBe(15 * MINUTE)
  // Infinity keeps a lesson without a readable date out of every "minutes before" rule.
  for (const nothing of [undefined, null, '', 'soon']) expect(CardTool.getDiffTime(nothing)).toBe(Infinity)
})

// At 17:44:59 there are 901 seconds left and the step is grey; at 17:45:00 exactly 900, which
// already lights it. The button differs at that same moment: it changes only below 15 minutes.
test.each<[now: string, Partial<Lesson>, text: string, icon: number | '', mark: string]>([
  ['17:44:59', {}, '未开课', 11, 'right'],
  ['17:45:00', {}, '待上课', 4, 'right'],
  ['18:10:00', { liveStatus: COURSING }, '上课中', 9, 'right'],
  ['19:00:00', { liveStatus: OVER, checkStatus: SIGN }, '签到', 4, 'right'],
  ['19:00:00', { liveStatus: OVER, checkStatus: CUT_CLASSES }, '旷课', 11, 'error'],
  ['19:00:00', { liveStatus: OVER, checkStatus: ASK_FOR_LEAVE, missedLessonStatus: LOST }, '请假', 11, '8'],
  ['19:00:00', { liveStatus: OVER, checkStatus: ASK_FOR_LEAVE, missedLessonStatus: OPEN }, 'AI补课', 9, '8'],
  ['19:00:00', { liveStatus: OVER, checkStatus: NOT_SIGN }, '', '', ''],
])('at %s the class of %j is "%s"', (now, change, text, icon, mark) => {
  itIs(now)
  const look = CardTool.getClassProgressStatus(lesson(change))
  // An attendance that has no look of its own gives empty skins, so an empty name must not become
  // a path.
  const path = (name: string | number) => (name === '' ? '' : `pages/card/icon_${name}.png`)
  expect([look.txt, look.course_skin, look.finish_skin]).toEqual([text, path(icon), path(mark)])
})

test("a child's own explanation is taken until its last second", () => {
  itIs('18:00:00')
  // limitTime counts in seconds, the clock in milliseconds. A limit equal to now is already over;
  // one second more leaves 1000 ms.
  const deadline = new Date('2021-03-05T18:00:00+08:00').getTime() / SECOND
  expect(
    [undefined, {}, { limitTime: deadline }, { limitTime: deadline + 1 }].map(CardTool.getLittleTeacherLimitTime),
  ).toEqual([false, true, false, true])
})

test('parts of the day', () => {
  // Hours outside the day, such as -1 and 30, get the same word as 8.
  expect([0, 5, 6, 8, 12, 13, 14, 18, 24, -1, 30].map(TimeUtil.formatAmorPm).join()).toBe(
    '凌晨,凌晨,早晨,上午,中午,中午,下午,晚上,晚上,上午,上午',
  )
})
