/*
 * Checks how review lessons read a reward box, keep the detail that was asked for last, and pass
 * on stars. Answers come from the fake host by full path, except where a spy on `terrok` holds
 * them back to choose their order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../clock/clock'
import { EVENT_EXPLORE_DETAIL } from '../../../common/events'
import { EventNotice } from '../../../core/event/EventNotice'
import { terrok } from '../../../terrok/terrok'
import type { FakeHost } from '../../../terrok/testing/fake_host'
import { settle, start } from '../../../terrok/testing/start'
import { CReviewClass } from './CReviewClass'
import { boxOf } from './reward_box'

let host: FakeHost
beforeEach(async () => {
  ;({ host } = await start())
})
afterEach(() => void vi.restoreAllMocks())

const stars = [
  { id: 1, count: 9 },
  { id: 2, count: 30 },
]

// Status 1 means taken. Only the entry with id 2 counts as stars, so 9 of id 1 give 0. An id of 0
// and a missing `userReward` both become -1.
test.each([
  [{ userReward: { id: 15, status: 0, rewards: stars } }, [15, true, false, 30]],
  [{ userReward: { id: 15, status: 1, rewards: stars } }, [15, false, true, 30]],
  [{ userReward: { id: 0, status: 0, rewards: stars.slice(0, 1) } }, [-1, true, false, 0]],
  [{ treasure: { name: '帽' } }, [-1, false, false, 50]],
])('the box of %j', (info, [id, isAward, ratioBoo, klsXing]) => {
  expect(boxOf(info)).toMatchObject({ id, isAward, ratioBoo, klsXing })
})

test('a detail is there when its event is raised; without one the caller learns it', async () => {
  const review = new CReviewClass(() => {})
  // Reads the detail while the event is being raised, which proves that it was stored before.
  const listener = vi.fn(() => review.getExpDetail())
  EventNotice.instance().AddNotice(EVENT_EXPLORE_DETAIL, review, listener)
  const path = '/api_index.php/index/review/getReviewDetailV2'
  host.service[path] = { code: 200, data: { title: '图形', answerList: [] } }
  await review.reqExpDetail(3)
  expect(listener.mock.results[0].value).toEqual({ title: '图形', answerList: null })
  host.service[path] = { code: 200 }
  // An answer without data throws before anything is stored, so the earlier detail stays and no
  // event follows.
  await expect(review.reqExpDetail(4)).rejects.toThrow()
  expect([listener.mock.calls.length, review.getExpDetail()?.title]).toEqual([1, '图形'])

  const late = vi.spyOn(terrok, 'reqProto')
  const arrivals = ['旧', '新'].map((title) => {
    let arrive = () => {}
    late.mockReturnValueOnce(
      new Promise((resolve) => {
        // The promise runs this at once, so `arrive` is already the real one when it is called
        // below.
        arrive = () => resolve({ protoData: { code: 200, data: { title } } } as never)
      }),
    )
    review.reqExpDetail(5)
    return () => arrive()
  })
  // The newer answer comes first; the older one is dropped, so the count rises by one only.
  for (const arrive of arrivals.reverse()) arrive()
  await settle()
  expect([listener.mock.calls.length, review.getExpDetail()?.title]).toEqual([2, '新'])
})

test('the stars of a box are counted only when they were taken', async () => {
  const takeStars = vi.fn()
  const review = new CReviewClass(takeStars)
  const taken = []
  // 30030 is a refusal, which is final and is not sent again.
  for (const answer of [{ currStar: 99 }, 30030]) {
    host.service['/app/adventure/getReward'] = answer
    taken.push(await review.reqGetBao(1))
  }
  expect(taken).toEqual([true, false])
  // A lost line is there again after a while.
  host.service['/app/adventure/getReward'] = undefined
  expect(await review.reqGetBao(1)).toBe(false)
  host.service['/app/adventure/getReward'] = { currStar: 129 }
  // Moves the clock on so that the report kept for later goes out and brings 129.
  clock.advance(10_000)
  await settle()
  expect(takeStars.mock.calls).toEqual([[99], [129]])
})
