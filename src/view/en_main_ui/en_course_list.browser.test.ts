/*
 * Runs the lesson list in a real stage against a host whose answers each test sets by path. A test
 * opens the page through startPages, lets answers arrive with settle and moves time on with
 * clock.advance, then looks at what the strip shows. The stage is opened once for all of them, and
 * an answer has to be set before the request that is to receive it.
 */
import { beforeAll, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { CourseStatus } from '../../common/lessons/english'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { CEnPlayerInfo } from '../../model/en_main_ui/CEnPlayerInfo'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { settle, startPages } from '../testing'
import { en_appraise } from './en_appraise'
import type { en_card_course } from './en_card/en_card_course'
import { en_course_list } from './en_course_list'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

/**
 * Starts fall as the index rises, so the latest lesson first is also the order of courseId.
 */
const lesson = (_: unknown, i: number) => ({
  courseId: i,
  startTime: -i,
  courseStatus: CourseStatus.SIX,
  topic: `${i}`,
})

const path = (name: string) => `/api_index.php/stellan/course/${name}`

test("the home's cards, which come under the same name, neither empty the list nor turn it back", async () => {
  const { host, open } = await startPages({ en_course_list })
  const data = { list: Array.from({ length: 8 }, lesson), page: 1, pageSize: 8, pageTotal: 8 }
  host.service[path('courseList')] = { code: 200, data, msg: '' }
  host.service[path('cardList')] = { code: 200, data: { list: [] }, msg: '' }
  const home = () => CEnPlayerInfo.instance().getEnCardData().reqEnCardList()

  // Holds back the list's own first request while the page opens, so that the home's answer
  // overtakes it. The hold is lifted before home() asks, and the held answer stays back until
  // answerHeld.
  host.holds.add('requestData')
  const page = await open<en_course_list>('en_course_list', E_UI_TYPE.LAYER_1)
  host.holds.clear()
  await home()
  // The home's empty list must not be taken for the child having no lessons: neither the strip nor
  // the empty notice may show yet.
  expect([page.boxNoCourse.visible, page.boxCards.visible]).toEqual([false, false])
  host.answerHeld()
  await settle()
  clock.advance(1000)
  expect([page.boxNoCourse.visible, page.boxCards.visible]).toEqual([false, true])

  page.boxCards.scrollTo(3)
  await home()
  clock.advance(1000)
  // Had the home's message been treated as the list's own first page, the strip would have gone
  // back to 0.
  expect(page.boxCards.startIndex).toBe(3)
})

test('a lesson at the edge of what is asked for again no longer asks to be rated either', async () => {
  const { host, open } = await startPages({ en_course_list, en_appraise })
  // One more than a page of 8 holds, so the lesson with index 8 stands alone on page two.
  const lessons = Array.from({ length: 9 }, lesson)
  const answer = (page: number, list: object[]) => {
    host.service[path('courseList')] = { code: 200, data: { list, page, pageSize: 8, pageTotal: 9 }, msg: '' }
  }
  host.service[path('evaOption')] = host.service[path('evaSubmit')] = { code: 200, data: {}, msg: '' }
  answer(1, lessons.slice(0, 8))
  const { boxCards } = await open<en_course_list>('en_course_list', E_UI_TYPE.LAYER_1)
  await settle()
  answer(2, lessons.slice(8))
  const player = CEnPlayerInfo.instance().getEnCardData()
  await player.reqEnCourseList({ page: 2, courseType: 0 })
  clock.advance(1000)
  // From index 5 the page in view is ceil(5 / 8) = 1. A refresh therefore asks for page one, which
  // does not contain lesson 8, and the answer is set back to that page below.
  boxCards.scrollTo(5)
  answer(1, lessons.slice(0, 8))
  const rates = () => (boxCards.getCell(8)!.children[0] as en_card_course).btnOpinion.visible
  expect(rates()).toBe(true)

  const data = player.getEnCourseList()[8]
  const { boxPerfor, btnSubmit } = await open<en_appraise>('en_appraise', E_UI_TYPE.TIPS, { data })
  await settle()
  clock.advance(1000)
  finger.tap(boxPerfor.children[4])
  finger.tap(btnSubmit)
  await settle()
  clock.advance(1000)
  boxCards.scrollTo(5)
  // Page one brings no news of lesson 8, so the rating must have reached its card in another way
  // than by that answer.
  expect(rates()).toBe(false)
})

test('a lesson that was booked early can be prepared for as soon as the list looks again', async () => {
  const { host, open } = await startPages({ en_course_list })
  // 36 hours ahead is far beyond the three hours at which the card's countdown begins, so only a
  // new answer can turn state one into two.
  const startTime = clock.now() + 36 * 3_600_000
  const has = (courseStatus: CourseStatus) => {
    const list = [{ courseId: 1, startTime, endTime: startTime + 1, courseStatus, courseStatusDesc: '', courseType: 0 }]
    host.service[path('courseList')] = { code: 200, data: { list, page: 1, pageSize: 8, pageTotal: 1 }, msg: '' }
  }
  has(CourseStatus.ONE)
  const page = await open<en_course_list>('en_course_list', E_UI_TYPE.LAYER_1)
  await settle()
  const button = () => (page.boxCards.getCell(0)!.children[0] as en_card_course).labelMid.text
  expect(button()).toBe('已预约')
  has(CourseStatus.TWO)
  // Called by hand in place of the page coming back into view; it asks for the list again.
  page.onPageUnfold()
  await settle()
  expect(button()).toBe('去预习')
})
