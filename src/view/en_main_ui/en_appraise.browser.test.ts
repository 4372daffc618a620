/*
 * Rates a lesson through the real page, with the service's answers set by each test. `rate` opens
 * the page, picks five stars and a tag for the teacher, and leaves the submitting to the test. The
 * tests then look at the requests that went out and at whether the page has closed. They cover
 * late, lost and missing answers, and a draft that outlives its client.
 */
import { beforeAll, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { settle, startPages } from '../testing'
import { en_appraise } from './en_appraise'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

const path = (name: string) => `/api_index.php/stellan/course/${name}`
const data = { startTime: 1000, courseType: 0, topic: 'Zoo' }
/**
 * Only five stars for the teacher have tags here, two of them; `rate` taps the fifth star and then
 * the second tag, '很有趣'.
 */
const opinions = { teacher: { category: [{ score: [5], tags: ['有耐心', '很有趣'] }] } }

async function rate(answers: { evaSubmit: unknown; courseList?: unknown }) {
  const { host, open } = await startPages({ en_appraise })
  host.service[path('evaOption')] = { code: 200, data: opinions, msg: '' }
  host.service[path('evaSubmit')] = answers.evaSubmit
  host.service[path('courseList')] = { code: 200, data: { list: answers.courseList ?? [] }, msg: '' }
  // A copy, since the page writes `evaluated` into the record it is given, and other tests use the
  // same `data`.
  const params = { data: { ...data } }
  const page = await open<en_appraise>('en_appraise', E_UI_TYPE.TIPS, params)
  await settle()
  clock.advance(1000)
  finger.tap(page.boxPerfor.children[4])
  clock.advance(1000)
  finger.tap(page.boxTagOne.children[1])
  clock.advance(1000)
  const sent = () => host.requests.filter((one) => one.path === path('evaSubmit'))
  return { host, page, params, sent }
}

test('a drumming finger sends one rating, also while its answer is late', async () => {
  const { page, sent, host } = await rate({ evaSubmit: { code: 200, data: {}, msg: '' } })
  // From here on answers are held back, so that the drumming and the later tap both fall into the
  // time of waiting.
  host.holds.add('requestData')
  finger.drum(page.btnSubmit, 10, 200)
  clock.advance(2000)
  finger.tap(page.btnSubmit)
  host.answerHeld()
  await settle()
  clock.advance(1000)
  expect(sent().map(({ body }) => [body.teacherScore, body.teacherTags])).toEqual([[5, ['很有趣']]])
  expect(page.destroyed).toBe(true)
})

test.each([
  ['arrived, though its answer got lost', [{ startTime: 1000, evaluated: true }], true],
  ['got lost', [{ startTime: 1000, evaluated: false }], false],
])('a rating that %s', async (_, courseList, isThere) => {
  // Sending fails with 500 in both cases. Whether the rating counts is then read from the course
  // list, by the lesson that starts at 1000.
  const { page, sent } = await rate({ evaSubmit: 500, courseList })
  finger.tap(page.btnSubmit)
  await settle()
  clock.advance(1000)
  await settle()
  // One request in either case: a lost answer must not lead to the rating being sent twice.
  expect([sent().length, page.destroyed]).toEqual([1, isThere])
})

test('what can be said is asked for again if it did not come', async () => {
  const { host, open } = await startPages({ en_appraise })
  host.service[path('evaOption')] = 500
  const page = await open<en_appraise>('en_appraise', E_UI_TYPE.TIPS, { data })
  await settle()
  clock.advance(1000)
  expect([page.btnAgain.visible, page.btnSubmit.visible]).toEqual([true, false])
  host.service[path('evaOption')] = { code: 200, data: opinions, msg: '' }
  finger.tap(page.btnAgain)
  await settle()
  clock.advance(1000)
  finger.tap(page.boxPerfor.children[4])
  expect([page.btnAgain.visible, page.boxTagOne.children.length]).toEqual([false, 2])
})

test('a rating that is half filled in when the host ends the client is there again', async () => {
  const { page, params } = await rate({ evaSubmit: 500 })
  page.inputText.text = '很好'
  // The tap on the third star also makes the page note its whole form in `params`, the comment
  // included.
  finger.tap(page.boxNet.children[2])
  const { host, open } = await startPages({ en_appraise })
  host.service[path('evaOption')] = { code: 200, data: opinions, msg: '' }
  // Going through JSON leaves only plain data, as when the host keeps the params and hands them to
  // a new client.
  const again = await open<en_appraise>('en_appraise', E_UI_TYPE.TIPS, JSON.parse(JSON.stringify(params)))
  await settle()
  clock.advance(1000)
  finger.tap(again.btnSubmit)
  await settle()
  expect(host.requests.find((one) => one.path === path('evaSubmit'))?.body).toMatchObject({
    teacherScore: 5,
    teacherTags: ['很有趣'],
    teacherComment: '很好',
    networkScore: 3,
  })
})

test('a host that keeps silent about what can be said leaves no deaf stars', async () => {
  const { host, open } = await startPages({ en_appraise })
  host.holds.add('requestData')
  const page = await open<en_appraise>('en_appraise', E_UI_TYPE.TIPS, { data })
  // Half a minute without an answer is more than the page waits, so it must offer to ask again.
  clock.advance(30_000)
  await settle()
  expect([page.btnAgain.visible, page.btnSubmit.visible]).toEqual([true, false])
})
