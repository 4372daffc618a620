/*
 * Runs the booking of a make-up lesson through its real pages, while the answers of the service
 * are set by path in client.host.service. The first two tests begin in the middle of the way, as
 * after a restart, so the pages have only their params to go by. The last one begins at the list
 * of missed lessons. Before a tap on a moving board the clock is advanced past its tween, and
 * settle() runs before the results are checked.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_REFRESH_MISSEDLESSON } from '../../common/events'
import { E_MISSED_COURSE_STATUS } from '../../common/lessons/states'
import { EventNotice } from '../../core/event/EventNotice'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { settle, startPages } from '../testing'
import { missedlessons } from './missedlessons'
import { missedlessons_pop_win } from './missedlessons_pop_win'
import { missedlessons_second } from './missedlessons_second'
import { successorfailure_win } from './successorfailure_win'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

test('a lesson that was booked before a restart is not offered again', async () => {
  const client = await startPages({ missedlessons_second, successorfailure_win })
  const refresh = vi.fn()
  EventNotice.instance().AddNotice(EVENT_REFRESH_MISSEDLESSON, {}, refresh)
  // No missedlessons_pop_win is open in between, so only the event sent by the result window can
  // set `apply`.
  await client.open('missedlessons_second', E_UI_TYPE.TIPS, { nums: { liveId: 3 }, states: 1, classify: 2 })
  const told = await client.open<successorfailure_win>('successorfailure_win', E_UI_TYPE.TIPS, { status: true })
  finger.tap(told.btn_known)
  await settle()
  // The values are states, classify and apply: 1 and 2 come back unchanged from the params, true
  // says that a booking may have been made.
  expect([client.find('missedlessons_second'), refresh.mock.calls]).toEqual([undefined, [[1, 2, true]]])
})

test.each([
  [E_MISSED_COURSE_STATUS.OPEN, 0],
  [E_MISSED_COURSE_STATUS.WAITTING_DATE, 1],
])(
  'a booking that nobody has answered is sent again only if the list lacks it: %s',
  async (missedLessonStatus, times) => {
    const client = await startPages({ missedlessons_pop_win })
    // The list holds liveId as the string '3', the booking below as the number 3; the row with no
    // request passes only if the two are matched all the same.
    const lesson = { liveId: '3', startTime: '2020-01-01 10:00', missedLessonStatus }
    client.host.service['/api_index.php/index/missed_lesson/list'] = { code: 200, data: [lesson], time: clock.now() }
    const book = vi.fn(() => ({ code: 200, data: {}, time: clock.now() }))
    client.host.service['/api_index.php/index/missed_lesson/reserveMissedLesson'] = book
    const data = { liveId: 3, remedialTeachChapterId: 4, consumeHourFloat: 1, startTime: '2020-01-01 10:00' }
    // So the page comes back if the client has ended before the answer.
    const params = { data, cardData: {}, isSent: true }
    const page = await client.open<missedlessons_pop_win>('missedlessons_pop_win', E_UI_TYPE.TIPS, params)
    // dropIn needs 400 ms for the board and 500 ms for the dark, so by now the button has reached
    // its place.
    clock.advance(1100)
    finger.tap(page.btn_sure)
    await settle()
    expect(book).toHaveBeenCalledTimes(times)
    expect(client.asked.at(-1)).toMatchObject({ page: 'successorfailure_win', params: { status: true } })
  },
)

test('who wants to make up for a lesson is counted once, also if the lesson cannot be had', async () => {
  const client = await startPages({ missedlessons })
  const lesson = { liveId: 3, startTime: '2020-01-01 10:00', missedLessonStatus: 2 }
  client.host.service['/api_index.php/index/missed_lesson/list'] = { code: 200, data: [lesson], time: clock.now() }
  client.host.service['/api_index.php/index/missed_lesson/liveInfo'] = { code: 500 }
  const page = await client.open<missedlessons>('missedlessons', E_UI_TYPE.LAYER_3)
  await settle()
  clock.advance(1100)
  finger.tap(page.list.getCell(0)!.btn_click)
  await settle()
  const counted = client.host.heard('sensorsdata_statistics') as { eventKey: string }[]
  // Exactly one: the failed request neither swallows the report nor causes a second one.
  expect(counted.filter(({ eventKey }) => eventKey === 'doMakeup_classCard')).toHaveLength(1)
})
