/*
 * Runs the model's requests against a fake host and checks what they return and what stays in the
 * shared lesson data. A test first puts an answer under a service path, then calls the model,
 * which reads it from there. Lessons gather by unit across calls, so the order of the requests
 * within a test matters.
 */
import { beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { isLoading } from '../../core/tools/overlays'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { start } from '../../terrok/testing/start'
import { MyClassConst } from './MyClassConst'
import { MyClassModel } from './MyClassModel'
import { MyclassData } from './MyclassData'

const model = MyClassModel.ins
const UNIT = 5

let host: FakeHost
beforeEach(async () => {
  ;({ host } = await start())
  for (const loading of ['show', 'dismiss']) host.views[`${loading}_loading_animation`] = { returnCode: 0 }
  // The data is one shared instance; without this, lessons of an earlier test would still be in
  // the unit.
  MyclassData.ins.clearSubjectData()
})

const answer = (path: string, data: unknown) => {
  // Some paths in the constants begin with a slash and some don't; the key here has exactly one.
  host.service[`/${path.replace(/^\//, '')}`] = { code: 200, data, time: clock.now() }
}
const lessons = (...ids: number[]) => [
  { subjectId: UNIT, subjectName: '图形', liveList: ids.map((liveId) => ({ liveId })) },
]
/** Asks for a page of a unit with 25 lessons. */
const ask = (page: number, list: object, more = {}) => {
  // `more` comes last so that it can replace the page record, as `page: null` does below.
  answer(MyClassConst.NET_COURSE_LIST, { list, page: { page, limit: 10, total: 25 }, ...more })
  return model.requestCourseList(36, 1, UNIT, page)
}

test('live lessons come first, then camps and evaluations; trial lessons belong to another page', async () => {
  // The first lesson is a trial lesson and drops out, so the list begins with `liveId` 2.
  const list = [{ subjectId: UNIT, liveList: [{ liveId: 1, courseType: 2 }, { liveId: 2 }] }]
  const more = { camp: [{ id: 3 }], subjectList: [{ id: 4 }], stage: [{ id: 5 }], page: null }
  const page = await ask(1, list, more)
  expect(page.list.map(({ myclasstype }) => myclasstype)).toEqual([0, 1, 2, 3])
  expect([page.list[0].liveId, page.isEndPage, page.info?.unionId]).toEqual([2, true, UNIT])
})

// Each answer holds all the unit's lessons so far. Page 3 arrives before page 2, yet its lesson 5
// ends up behind 3 and 4, and asking for page 1 again doubles nothing.
test('pages of a unit follow each other, and one that comes again takes its own place', async () => {
  const ids = async (...asked: Parameters<typeof ask>) => (await ask(...asked)).list.map(({ liveId }) => liveId)
  expect(await ids(1, lessons(1, 2))).toEqual([1, 2])
  expect(await ids(3, lessons(5))).toEqual([1, 2, 5])
  expect(await ids(2, lessons(3, 4))).toEqual([1, 2, 3, 4, 5])
  expect(await ids(1, lessons(1, 2))).toEqual([1, 2, 3, 4, 5])
  expect(MyclassData.ins.getSubjectData(UNIT)).toMatchObject({ isEndPage: true, info: { subjectName: '图形' } })
})

// A page is the last once page times limit reaches the total: 1 × 10 falls short of 25, 3 × 10
// covers it, and so does one page with a limit of 25.
test.each([
  [{ page: 1, limit: 10, total: 0 }, undefined, true],
  [{ page: 1, limit: 10, total: 25 }, undefined, false],
  [{ page: 3, limit: 10, total: 25 }, undefined, true],
  [{ page: 1, limit: 10, total: 25 }, 25, true],
])('whether %j with the limit %s is the end: %s', (page, limit, isEnd) => {
  expect(model.concatCourseCardList(UNIT, { page, limit }, page.page).isEndPage).toBe(isEnd)
})

test('what does not come leaves nobody waiting', async () => {
  // An empty array in place of the record makes the request reject, and the loading display must
  // still end.
  answer(MyClassConst.NET_COURSE_LIST, [])
  await expect(model.requestCourseList(36, 1, UNIT)).rejects.toThrow('卡片列表为空')
  expect(isLoading()).toBe(false)
  expect(await model.requestSubjectList(36)).toBeUndefined()
  answer(MyClassConst.NET_GET_RESERVE_CARD, { courseContent: [] })
  expect(await model.requestNewReserveCard()).toBeUndefined()
  // A card is enough for a result: no course of type 1 leaves `id` undefined, while a missing card
  // above gives no result at all.
  answer(MyClassConst.NET_GET_RESERVE_CARD, {
    courseContent: [{ type: 2, id: 1 }],
    reserveCard: { data: { cardShow: 1 } },
  })
  expect(await model.requestNewReserveCard()).toEqual({ id: undefined, card: { cardShow: 1 } })
})
