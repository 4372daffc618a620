/*
 * Checks what `CDataStatistics` tells the host and how it takes times. Reports go through the
 * shared session, which supplies the user and grade, and the fake host collects them. Times are
 * moved on with the clock, and a restart is imitated by putting a start time straight into the
 * host's store, where the page's own memory knows nothing of it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { E_PARAM_PASS_TYPE } from '../../terrok/ui/open_request'
import { CPlayerInfo } from '../session/CPlayerInfo'
import { CDataStatistics, E_DATA_TYPE } from './CDataStatistics'
import { EVENT_KEY } from './event_keys'
import { E_STATISTICS_VALUE } from './event_values'

const { ONE, TWO, THREE, FOUR } = E_DATA_TYPE
/**
 * It can be called without its class, as it names `CDataStatistics` instead of using `this`.
 */
const report = CDataStatistics.reqDataStatistics
const session = CPlayerInfo.instance()

let host: FakeHost
const told = () => host.heard('data_statistics') as { eventValue?: string; param: Record<string, unknown> }[]

beforeEach(async () => {
  host = (await start()).host
  session.setUserId(7)
  session.setUserStep(2)
})
// The session is one for all tests, so the user must not stay signed in.
afterEach(() => session.setUserId(0))

// The reporter's fields are spread last: its `uid` 9 replaces the session's '7' but keeps its
// place among the keys. A report about a course takes its `step` from `courseStep`, here 3 instead
// of the grade '2'.
test('each report says when, who and in which grade, then what its reporter adds', () => {
  report(ONE, EVENT_KEY.LOGIN_USER)
  report(ONE, EVENT_KEY.TEST_TAP, undefined, { uid: 9, more: 'x' })
  report(FOUR, EVENT_KEY.REDO_CLASS, undefined, { courseStep: 3 })
  const date = expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/)
  expect(told()).toEqual([
    { eventKey: 'loginUser', eventValue: 'tap_loginUser', param: { date, uid: '7', step: '2' } },
    { eventKey: 'TestTap', eventValue: 'TestTap', param: { date, uid: 9, step: '2', more: 'x' } },
    { eventKey: 'redoClass', eventValue: 'tap_redoClass', param: { date, uid: '7', step: 3, courseStep: 3 } },
  ])
  expect(Object.keys(told()[1].param)).toEqual(['date', 'uid', 'step', 'more'])
})

test('every key has its value', () => {
  expect(Object.values(EVENT_KEY).filter((key) => !E_STATISTICS_VALUE[key])).toEqual([])
})

// The start is kept under the event that ends the stretch, so coming in and leaving have different
// keys. An end without a start gives '0', and the time is a text with its fraction: 12,500 ms is
// '12.5'.
test('a stretch is timed from coming in to leaving, also over a restart of the page', async () => {
  report(THREE, EVENT_KEY.IN_RECORD)
  report(TWO, EVENT_KEY.MY_CLASS_ENTER)
  clock.advance(12_500)
  report(THREE, EVENT_KEY.IN_MY_CLASS)
  expect(told().map(({ param }) => param.timelong)).toEqual(['0', undefined, '12.5'])

  // What an earlier page left with the host.
  host.app.set(EVENT_KEY.TEST_ENTER, clock.now() - 90_000)
  // Recovering sends no report, so the count below is 4, not 5. The start is read asynchronously:
  // without settling, the end would still find none.
  report(TWO, EVENT_KEY.TEST_ENTER, E_PARAM_PASS_TYPE.RECOVER)
  await settle()
  report(THREE, EVENT_KEY.IN_TEST)
  expect(told()).toHaveLength(4)
  expect(told()[3]).toMatchObject({ eventValue: 'tap_inTest', param: { timelong: '90' } })
})

test('a visit is timed in whole seconds, also over a restart of the page', async () => {
  const { PARK_VISITSEVA_ELF: elf, PARK_VISITSEVA_STUDENT: student } = EVENT_KEY
  CDataStatistics.updateTimeByKey(elf)
  clock.advance(2900)
  expect(await CDataStatistics.getTimeLong(elf)).toBe(2)
  expect(await CDataStatistics.getTimeLong(student)).toBe(0)
  host.app.set(student, clock.now() - 125_600)
  expect(await CDataStatistics.getTimeLong(student)).toBe(125)
})

test('without a host nothing is counted', () => {
  host.nativeInfo!.platform = 'H5'
  // All messages are counted here, not just the statistics.
  const before = host.received.length
  report(TWO, EVENT_KEY.RECORD_ENTER)
  expect(host.received).toHaveLength(before)
})
