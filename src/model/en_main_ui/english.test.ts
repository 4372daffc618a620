/*
 * Runs the English model against a fake host whose service gives the answers that a test lays down
 * by path. Cards and lessons are checked on the current child's card record, the level on the
 * player, and opened pages by what the host has heard. Time passes only as a test moves the clock,
 * with `settle` in between so that pending promises can run. The player and what is kept of a
 * child outlive a single test, so they are emptied before the next one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_CHILD_LEFT } from '../../common/events'
import { E_EN_CARD_TYPE, EN_CARD } from '../../common/lessons/english'
import { EventNotice } from '../../core/event/EventNotice'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { CEnOpenPage } from './CEnOpenPage'
import { CEnPlayerInfo } from './CEnPlayerInfo'
import { CEnReqProto } from './CEnReqProto'
import type { EnglishLesson, LessonPage } from './records'

const { COURSE, TASK } = E_EN_CARD_TYPE
const path = (name: string) => `/api_index.php/stellan/${name}`

let host: FakeHost
beforeEach(async () => {
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  ;({ host } = await start())
})

const answer = (name: string, data: unknown) => {
  host.service[path(name)] = { code: 200, data, msg: '' }
}
/**
 * Fetched anew at each use: when a child leaves, the player puts a new record in place of the old,
 * and a held one would still show the former child.
 */
const cards = () => CEnPlayerInfo.instance().getEnCardData()
const lessons = (...topics: string[]) => topics.map((topic) => ({ topic }) as EnglishLesson)
const page = (at: number, ...topics: string[]): LessonPage => ({
  list: lessons(...topics),
  page: at,
  pageSize: 2,
  pageTotal: 9,
})
const seen = () =>
  cards()
    .getEnCourseList()
    .map(({ topic }) => topic)

test('the host hears of the next lessons, unless the cards are only shown again', async () => {
  const next = { type: COURSE, data: lessons('b') }
  // Of the two records of lessons the first is empty, so the host must be told of `next`.
  answer('course/cardList', { list: [{ type: COURSE, data: [] }, next, { type: TASK }], currentTimestamp: 5 })
  await cards().reqEnCardList()
  const told = () => host.heard(EN_CARD.CARD_SUCCESS_TIME) as { courseData?: unknown }[]
  expect(told()).toEqual([expect.objectContaining({ courseData: next, currentTimestamp: 5 })])
  answer('course/cardList', undefined)
  await cards().reqEnCardList(false)
  expect([told().length, cards().getEnCardList()]).toEqual([1, []])
})

test("the home's cards are asked for again if the answer gets lost", async () => {
  answer('course/cardList', { list: [{ type: TASK }] })
  // Only the first call hangs; the repeated one finds the answer laid down above.
  host.answerNext(path('course/cardList'), new Promise(() => {}))
  cards().reqEnCardList()
  await settle()
  clock.advance(8000)
  await settle()
  expect(cards().getEnCardList()).toEqual([{ type: TASK }])
})

test('pages of lessons stand in their order, whichever came first, until the child chooses others', async () => {
  const ask = async (data: LessonPage, isOther?: boolean) => {
    answer('course/courseList', data)
    await cards().reqEnCourseList({ page: 1, courseType: 0 }, isOther)
  }
  // The request says page 1 each time, so the place comes from the page number in the answer. Page
  // 2 brings c, page 1 puts a and b before it, and the second page 2 replaces c with d.
  await ask(page(2, 'c'))
  await ask(page(1, 'a', 'b'))
  await ask(page(2, 'd'))
  expect(seen()).toEqual(['a', 'b', 'd'])
  await ask(page(1, 'x'), true)
  expect(seen()).toEqual(['x'])

  // What was asked for before the choice comes late.
  let comeLate = (_: LessonPage) => {}
  const late = new Promise<LessonPage>((come) => {
    comeLate = come
  })
  // The first call gets the late page and the second the chosen one, so `more` must be asked for
  // first. After these two the real method answers again, which later tests need.
  vi.spyOn(CEnReqProto, 'reqCourseList').mockReturnValueOnce(late).mockResolvedValueOnce(page(1, 'chosen'))
  const more = cards().reqEnCourseList({ page: 2, courseType: 0 })
  await cards().reqEnCourseList({ page: 1, courseType: 0, level: 2 }, true)
  comeLate(page(2, 'late'))
  await more
  expect(seen()).toEqual(['chosen'])
})

// Each row is spread into arguments, hence the extra brackets around the second list.
test.each([['no list'], [[null, 'no record']]])('%j in the place of cards and lessons is none', async (list) => {
  answer('course/cardList', { list })
  answer('course/courseList', { ...page(1), list })
  await Promise.all([cards().reqEnCardList(), cards().reqEnCourseList({ page: 1, courseType: 0 }, true)])
  expect([cards().getEnCardList(), cards().getEnCourseList()]).toEqual([[], []])
})

test('cards and lessons that nobody tells of are asked for once more, and then count as lost', async () => {
  host.holds.add('requestData')
  const lost: string[] = []
  cards()
    .reqEnCardList()
    .then(() => cards().isCardListLost && lost.push('cards'))
  cards()
    .reqEnCourseList({ page: 1, courseType: 0 }, true)
    .then(() => cards().isCourseListLost && lost.push('lessons'))
  CEnReqProto.reqStellanTopicDetailList(1, 1, 1).then(({ list }) => list ?? lost.push('topic'))
  // Second by second, because the repeated request starts its own wait only after the first has
  // been given up. Three requests, each sent twice, make the six.
  for (let second = 0; second <= 30; second++) {
    await settle()
    clock.advance(1000)
  }
  await settle()
  expect([host.heard('requestData').length, lost.sort()]).toEqual([6, ['cards', 'lessons', 'topic']])
})

test('an answer without sense takes no level away, and a child without one is known by the rest', async () => {
  answer('user/courseRemain', { level: 3 })
  await CEnReqProto.reqCourseRemain()
  for (const nonsense of [null, [], 'busy', {}]) {
    answer('user/courseRemain', nonsense)
    expect(await CEnReqProto.reqCourseRemain()).toBeUndefined()
  }
  expect(CEnPlayerInfo.instance().getUserLevelStage()).toBe('Level3')
  // A zero counts as told, so this answer is taken although it has no level.
  answer('user/courseRemain', { mainRemain: 0 })
  expect(await CEnReqProto.reqCourseRemain()).toEqual({ mainRemain: 0 })
})

test('the next child sees nothing of the one before, also not what comes late', async () => {
  answer('user/courseRemain', { level: 3 })
  answer('course/cardList', { list: [{ type: TASK }] })
  await Promise.all([CEnReqProto.reqCourseRemain(), cards().reqEnCardList()])
  const player = CEnPlayerInfo.instance()
  expect(player.getUserLevelStage()).toBe('Level3')
  host.holds.add('requestData')
  CEnReqProto.reqCourseRemain()
  // The request must have reached the host before the child leaves, or there would be no late
  // answer to hold back.
  await settle()
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  host.answerHeld()
  await settle()
  expect([player.getUserLevelStage(), cards().getEnCardList()]).toEqual(['', []])
})

test.each([
  ['an outline', { pages: 3 }, 'en_open_preReview'],
  ['none yet', null, 'en_preview_tip'],
])('a lesson to prepare with %s leads somewhere', async (_, outline, opened) => {
  answer('preview/info', outline)
  await CEnOpenPage.openPreReviewCourse(lessons('a')[0])
  await settle()
  const asked = host.heard('requestOpenView') as { subModule: string }[]
  expect(asked.map(({ subModule }) => subModule)).toContain(opened)
})
