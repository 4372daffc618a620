/*
 * Drives the course list, the lesson page and the sign-in page in a real browser stage, against a
 * host whose answers the tests write themselves. A test first sets answers by path, then opens a
 * page, acts on it by taps, menu choices or pulls, and lets it settle before it looks. What it
 * checks is both what the page shows and what it asked of the service, read back from the host's
 * record by asked. Answers must be in place before the step that asks for them, and time moves by
 * hand through the clock.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import type { Node } from '../../engine/node'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { MyClassConst } from '../../model/myclass/MyClassConst'
import { terrok } from '../../terrok/terrok'
import { E_RESOLUTION_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import type { leafbg } from './leafbg'
import { myclass_child } from './myclass_child'
import { myclass_list } from './myclass_list'
import { myclass_sign } from './myclass_sign'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

/**
 * Replaced before each test; the helpers read it when called, so they speak to the current one.
 * The exact lists expected from asked count on a record that starts empty.
 */
let client: Client
beforeEach(async () => {
  client = await startPages({ myclass_list, myclass_child, myclass_sign })
})

const answer = (path: string, data: unknown) => {
  // Exactly one leading slash, whether or not the constant has one: a/b and /a/b both become /a/b.
  // The answer stands until another is set for the same path.
  client.host.service[`/${path.replace(/^\//, '')}`] = { code: 200, data, time: clock.now() }
}
const lessons = (count: number) => Array.from({ length: count }, (_, i) => ({ liveId: i + 1, chapterName: `${i + 1}` }))
/** What the client has asked for, by one field of its questions. */
const asked = (path: string, field: string) =>
  (client.host.heard('requestData') as { path: string; param: Record<string, unknown> }[])
    .filter((request) => request.path.endsWith(path))
    .map(({ param }) => param[field])

/**
 * The same lessons for whichever unit asks. Without page details a unit counts as complete; with a
 * total of 12 and a limit of 10, a second page is still to come.
 */
const has = (count: number, page: object | null = null) =>
  answer(MyClassConst.NET_COURSE_LIST, { list: [{ liveList: lessons(count) }], page })
/** Opens a page as it looks on phones. */
const open = async <P extends Node>(page: string, params: object) => {
  clock.advance(1100)
  const resolution = E_RESOLUTION_TYPE.RATIO_OTHER
  await terrok.openUI({ model: 'myclass', page, type: E_UI_TYPE.LAYER_3, resolution, params })
  await settle()
  clock.advance(1000)
  return client.find<P>(page)!
}
/**
 * Opens on the first of two grades, so the title reads 数学1 until another is chosen.
 */
const openList = () => {
  const gradeList = [1, 2].map((id) => ({ id, name: `${id}` }))
  const cardInfo = { id: 36, name: '数学', subjectType: 0, gradeList }
  return open<myclass_list>('myclass_list', { cardInfo })
}
const leaves = (page: myclass_list) => page.view_content.children as leafbg[]
/**
 * A step of -1 pulls on towards later lessons and units, 1 back towards earlier units.
 */
const pull = async (page: myclass_list, step: number) => {
  page.view_content.scroll.event('rest', step)
  await settle()
  clock.advance(1000)
}

test('a unit grows with its lessons, and the others make room', async () => {
  answer(
    MyClassConst.NET_SUBJECT_LISTL,
    [1, 2, 3].map((id) => ({ id, name: `单元${id}` })),
  )
  has(10, { page: 1, limit: 10, total: 12 })
  // Ten lessons make a leaf of 475 * 11 + 85 = 5310. Units without lessons yet are 650 wide, so
  // the third begins at 5310 + 650 = 5960.
  const page = await openList()
  // The last lesson lies whole within its leaf.
  expect(leaves(page).map(({ x, width }) => [x, width])).toEqual([
    [0, 5310],
    [5310, 650],
    [5960, 650],
  ])
  const last = leaves(page)[0].children.at(-1)!
  expect(last.x + last.width).toBeLessThan(5310)
  has(2, { page: 2, limit: 10, total: 12 })
  await pull(page, -1)
  // Now 10 + 2 = 12 lessons are there: 475 * 13 + 85 = 6260. That is all of the total, so the next
  // pull goes on to the second unit.
  expect(leaves(page)[0].width).toBe(475 * 13 + 85)
  // Then the next unit, which the menu had not opened yet.
  has(1)
  await pull(page, -1)
  expect(asked(MyClassConst.NET_COURSE_LIST, 'subjectId')).toEqual([1, 1, 2])
  has(10)
  page.list_menu_bottom.selectedIndex = 2
  await settle()
  expect(page.view_content.scroll.value).toBe(leaves(page)[2].x)
  // One whose lessons are here is only turned to.
  page.list_menu_bottom.selectedIndex = 0
  await settle()
  expect(asked(MyClassConst.NET_COURSE_LIST, 'subjectId')).toEqual([1, 1, 2, 3])
  expect(page.view_content.scroll.value).toBe(0)
})

test('the rest of a unit comes when the child is back there, whatever it has looked at since', async () => {
  answer(
    MyClassConst.NET_SUBJECT_LISTL,
    [1, 2, 3].map((id) => ({ id })),
  )
  has(10, { page: 1, limit: 10, total: 12 })
  const page = await openList()
  has(10)
  // Both choices are made before any answer has come: the third unit is asked for, then the first,
  // which has its lessons, is only turned to.
  for (const unit of [2, 0]) page.list_menu_bottom.selectedIndex = unit
  await settle()
  await pull(page, -1)
  page.list_menu_bottom.selectedIndex = 2
  await pull(page, 1)
  // First page of unit 1, unit 3 by the menu, then the rest of unit 1, although unit 3 was
  // answered in between. The last is unit 2, pulled in backwards from unit 3.
  expect(asked(MyClassConst.NET_COURSE_LIST, 'subjectId')).toEqual([1, 3, 1, 2])
})

test('another grade has other units, also after one without any', async () => {
  answer(MyClassConst.NET_SUBJECT_LISTL, [])
  has(1)
  const page = await openList()
  const shown = () => [page.lab_title.text, page.list_menu_bottom.visible]
  expect(shown()).toEqual(['数学1', false])
  answer(MyClassConst.NET_SUBJECT_LISTL, [{ id: 5 }, { id: 6 }])
  finger.tap(page.box_title_vip)
  finger.tap(page.list_type.getCell(1)!)
  await settle()
  // The list of grades closes after the choice, and the two new units have a leaf each.
  expect([page.box_list_desc.visible, leaves(page).length]).toEqual([false, 2])
  expect(shown()).toEqual(['数学2', true])
  expect(asked(MyClassConst.NET_SUBJECT_LISTL, 'grade')).toEqual([1, 2])
})

test('a grade that is chosen while more lessons of another come can be pulled on, too', async () => {
  answer(MyClassConst.NET_SUBJECT_LISTL, [{ id: 1 }])
  has(10, { page: 1, limit: 10, total: 12 })
  const page = await openList()
  // The second page of unit 1 never arrives, so that request is still open when the grade changes.
  client.host.answerNext(`/${MyClassConst.NET_COURSE_LIST.replace(/^\//, '')}`, new Promise(() => {}))
  await pull(page, -1)
  answer(MyClassConst.NET_SUBJECT_LISTL, [{ id: 5 }])
  finger.tap(page.box_title_vip)
  finger.tap(page.list_type.getCell(1)!)
  await settle()
  await pull(page, -1)
  // The open request for unit 1 must not block unit 5, which gets its first page and, on the pull,
  // its second.
  expect(asked(MyClassConst.NET_COURSE_LIST, 'subjectId')).toEqual([1, 1, 5, 5])
})

test('missed lessons are those that wait, until the child turns to the others', async () => {
  answer(MyClassConst.NET_MISS_LESSON_DATA, lessons(3))
  const page = await open<myclass_child>('myclass_child', { viewType: 0 })
  // Cards stand 449 apart: 59, 508, 957.
  expect(page.view_content.children.map(({ x }) => x)).toEqual([59, 508, 957])
  answer(MyClassConst.NET_MISS_LESSON_DATA, [])
  for (const side of [page.lab_right, page.lab_right, page.lab_left]) finger.tap(side)
  await settle()
  // The opening asks for status 1 and the first tap on the right for 2; the second tap there
  // changes nothing and asks nothing; the left asks for 1 again.
  expect(asked(MyClassConst.NET_MISS_LESSON_DATA, 'missedLessonStatus')).toEqual([1, 2, 1])
  // Without lessons a single node stands where the cards were.
  expect(page.view_content.numChildren).toBe(1)
})

test('a search says how much it has found; without words nothing is asked', async () => {
  const page = await open<myclass_child>('myclass_child', { viewType: 2, catePid: 36, grade: 1 })
  finger.tap(page.img_search)
  await settle()
  expect(asked(MyClassConst.NET_SEARCH_LESSON, 'keyword')).toEqual([])
  answer(MyClassConst.NET_SEARCH_LESSON, { list: lessons(3) })
  page.input_search.text = ' 图形'
  clock.advance(1100)
  finger.tap(page.img_search)
  await settle()
  clock.advance(1000)
  expect([page.lab_result.text, page.view_content.numChildren]).toEqual(['共搜索到课程3节', 3])
  // The words go out as typed, with the leading space.
  expect(asked(MyClassConst.NET_SEARCH_LESSON, 'keyword')).toEqual([' 图形'])
})

test('how often the child was there: what is not counted is 0', async () => {
  // Type 5 has no label and must leave the others alone; types 2 and 3 are absent and must read 0.
  const signInfo = [
    { type: 1, count: 12 },
    { type: 5, count: 7 },
    { type: 4, count: 2 },
  ]
  const page = await open<myclass_sign>('myclass_sign', { signInfo })
  const { lab_sign, lab_lose, lab_sick, lab_miss } = page
  expect([lab_sign, lab_lose, lab_sick, lab_miss].map(({ text }) => text)).toEqual(['12', '0', '0', '2'])
  finger.tap(page.img_close)
  await settle()
  expect(!!client.find('myclass_sign')).toBe(false)
})
