/*
 * Checks under a faked clock that lesson states follow time and attendance, and that one child's
 * notes don't touch the other's lessons. Both tests start with a new family.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { newFamily } from '../../family'
import { cardsOf } from '../home/cards'
import { lessonsOf, nextLesson } from './lessons'
import { planOf } from './school'

const MINUTE = 60_000
let [girl, boy] = newFamily().children
beforeEach(() => {
  // The clock is faked first, because plans start from the current time: 02:00 UTC is 10:00 for
  // the service, so 2004 with `at` 13 begins at 10:13.
  vi.useFakeTimers({ now: Date.UTC(2026, 4, 4, 2) })
  ;[girl, boy] = newFamily().children
})
afterEach(() => void vi.useRealTimers())

const stateOf = (id: number) => {
  const { liveStatus, checkStatus } = lessonsOf(girl).find(({ liveId }) => liveId === id)!
  return [liveStatus, checkStatus]
}

test('a lesson begins and ends by the clock; a visit ends it at once', () => {
  expect([nextLesson(girl)?.startTime, stateOf(2003), stateOf(2004)]).toEqual(['2026-05-04 10:13', [1, 0], [0, 0]])
  planOf(girl, 2003).attendance = 'leave'
  vi.advanceTimersByTime(13 * MINUTE)
  expect([stateOf(2003), stateOf(2004)]).toEqual([
    [2, 2],
    [1, 0],
  ])
  // Minute 58 is 13 + 45, the very end of 2004, which counts as missed without attendance.
  vi.advanceTimersByTime(45 * MINUTE)
  expect(stateOf(2004)).toEqual([2, 3])
})

test('every subject has its cards, one card stands in the middle, and each child has a day of its own', () => {
  expect(cardsOf(girl).filter(({ isCenter }) => isCenter)).toHaveLength(1)
  expect(cardsOf(girl, 4).map(({ cardType }) => cardType)).toEqual([11])
  // The girl's day has no lesson 3001, so this lands in her own notes and the boy's lesson still
  // waits.
  planOf(girl, 3001).attendance = 'present'
  expect(lessonsOf(boy)[0]).toMatchObject({ liveId: 3001, liveStatus: 0 })
})
