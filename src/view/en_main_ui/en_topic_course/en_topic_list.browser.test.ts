/*
 * Drives the topic list and the lessons of one topic against served answers: changing tabs,
 * booking, and loading page by page. `answer` replaces what a path gives from then on, so each
 * step sets its answer before the tap or event that asks for it. The expectations cover late, lost
 * and senseless answers as well, after which the old cards have to stay.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../../clock/clock'
import { finger } from '../../../engine/pointer/finger'
import { stage } from '../../../engine/stage'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../../testing'
import { en_topic_detail_list } from '../en_topic_detail_list'
import type { box_topic_type } from './box_topic_type'
import { en_topic_list } from './en_topic_list'

const path = (name: string) => `/api_index.php/stellan/index/get/yosemite/mar/voly/${name}`
/**
 * The type stands as `unit` too, so the parameters of an opened page tell which course was tapped.
 * In these tests type 1 opens its lessons, and type 2 is booked.
 */
const course = (znName: string, specialSpType: number) => ({
  znName,
  categoryName: 'STEAM',
  level: 3,
  unit: specialSpType,
  recommendLevel: ['Level3'],
  coursewareSpStatus: { specialSpType, courseRecord: specialSpType === 1 ? 1 : 0 },
})
/**
 * Each argument holds the courses of one category, and its position is the id. The first one thus
 * has id 0, with which the page starts.
 */
const categories = (...courses: (object | null)[][]) =>
  courses.map((categorySpecial, categoryId) => ({ categoryId, categoryName: `类${categoryId}`, categorySpecial }))

let client: Client
const answer = (name: string, data: unknown) => {
  client.host.service[path(name)] = { code: 200, data, msg: '' } as never
}
/**
 * The end row has no course name, so a filled list ends with undefined here.
 */
const names = ({ listOne }: en_topic_list) =>
  listOne.array.map((row) => (row as { labCourseName?: { text?: string } }).labCourseName?.text)

beforeAll(() => stage.open({ width: 1920, height: 1000 }))
beforeEach(async () => {
  client = await startPages({ en_topic_list, en_topic_detail_list })
})

async function open() {
  // The nulls among categories and courses have to be dropped: the list below holds two courses
  // and the end row, with no gap.
  answer('special/category', [null, ...categories([course('火箭', 1), null, course('彩虹', 2)], [])])
  const page = await client.open<en_topic_list>('en_topic_list', E_UI_TYPE.LAYER_1)
  await settle()
  return page
}
const tap = async (node: Parameters<typeof finger.tap>[0]) => {
  clock.advance(1100)
  finger.tap(node)
  await settle()
}

test('a tab shows its courses; of two that were tapped the later one counts', async () => {
  const page = await open()
  expect(names(page)).toEqual(['火箭', '彩虹', undefined])
  const [first, second] = page.panOne.children
  answer('special/category', categories([], []))
  await tap(second)
  expect([page.listOne.visible, page.imgNoCourse.visible]).toEqual([false, true])

  // Both requests are held back and answered together. The second tab was tapped last, so its 单词
  // has to be shown and not 字母.
  client.host.holds.add('requestData')
  answer('special/category', categories([course('字母', 1)], [course('单词', 1)]))
  finger.tap(first)
  finger.tap(second)
  client.host.answerHeld()
  await settle()
  expect(names(page)).toEqual(['单词', undefined])

  // Lost on its way, or without sense: the tab of what is still shown is marked.
  const marked = () => (page.panOne.children as box_topic_type[]).map(({ imgSel }) => imgSel.visible)
  client.host.service[path('special/category')] = undefined
  // The tap marks the first tab at once; when the answer is lost, the mark has to go back to the
  // second, whose 单词 is still shown.
  await tap(first)
  expect([names(page)[0], marked()]).toEqual(['单词', [false, true]])
  // An empty list of categories counts as lost, too, unlike a category without courses, which
  // shows the empty picture.
  for (const nonsense of [null, [], 'busy']) {
    answer('special/category', nonsense)
    await tap(first)
    expect([names(page)[0], marked()]).toEqual(['单词', [false, true]])
  }
})

test('a course is booked with a code, if there are lessons left', async () => {
  const page = await open()
  // The second card is 彩虹, of type 2, so its button asks for a booking code.
  const book = () => tap(page.listOne.getCell(1)!.imgBtnCenter)
  answer('special/click/status', { qrcode: 'code.png' })
  await book()
  // The same tap without a code has to end in the message, not in a page with an empty picture.
  answer('special/click/status', { qrcode: '' })
  await book()
  expect(client.asked.slice(-2)).toEqual([
    { page: 'en_small_qrcode', params: 'code.png' },
    { page: 'en_un_topic', params: { text: '当前没有主课/专题课课时哦，请联系课程顾问购买课时' } },
  ])
  await tap(page.listOne.getCell(0)!.imgBtnCenter)
  expect(client.asked).toContainEqual({ page: 'en_topic_detail_list', params: { level: 3, unit: 1 } })
  // Meanwhile the other one was booked elsewhere, and this one withdrawn.
  answer('special/category', categories([course('彩虹', 1)], []))
  // Coming back to the page asks again. The answer differs from the one on show, so the cards are
  // drawn anew: 彩虹 and the end row.
  page.onPageUnfold()
  await settle()
  expect(names(page)).toEqual(['彩虹', undefined])
})

test('more lessons of a topic come at the end of its strip, and stay when a reload is lost', async () => {
  // `lessons(7, 2)` gives the ids 7 and 8, starting at -7 and -8: the higher the id, the earlier
  // the lesson.
  const lessons = (from: number, count: number) =>
    Array.from({ length: count }, (_, i) => ({ courseId: from + i, startTime: -(from + i), courseStatus: 6 }))
  // There is one answer for the path, whichever page is asked for. With 8 lessons at 6 a page, the
  // second page is the last.
  const special = (page: number, list: object[]) =>
    answer('course/list/special', { list, page, pageSize: 6, pageTotal: 8 })
  special(1, lessons(1, 6))
  const page = await client.open<en_topic_detail_list>('en_topic_detail_list', E_UI_TYPE.LAYER_2, { level: 3, unit: 1 })
  await settle()
  clock.advance(600)
  // The page numbers of the list requests so far, in the order in which they were heard.
  const pages = () =>
    (client.host.heard('requestData') as { path: string; param: { page: number } }[])
      .filter(({ path }) => path.endsWith('course/list/special'))
      .map(({ param }) => param.page)
  const toEnd = async () => {
    page.boxCards.scroll.value = page.boxCards.scroll.max
    page.boxCards.scroll.event('rest', -1)
    await settle()
  }
  special(2, lessons(7, 2))
  await toEnd()
  expect([page.boxCards.length, pages()]).toEqual([8, [1, 2]])
  // All eight lessons are there, so reaching the end again must not ask for a third page.
  await toEnd()
  expect(pages()).toEqual([1, 2])
  // A reload that is lost has to leave the eight cards in sight.
  client.host.service[path('course/list/special')] = undefined
  page.onPageUnfold()
  await settle()
  expect([page.boxCards.length, page.boxCards.visible]).toEqual([8, true])
  // One was booked since the first page came: the last one of that is on the second now.
  special(2, lessons(6, 3))
  page.onPageUnfold()
  await settle()
  // Lessons 6 to 8 are among the eight already held, so the count stays at 8 instead of growing to
  // 11.
  expect(page.boxCards.length).toBe(8)
})
