/*
 * Drives the course list as a child would, with taps on the real page against a service whose
 * answers each test sets. `has` replaces the answer for later requests only, so a test changes it
 * first and then does what makes the page ask again. `settle` has to follow before the result is
 * checked. The tests cover filters and search, refreshing, failed loads, malformed records and
 * recovery after a restart.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_FLUSH_CARD, EVENT_FLUSH_CARD_NOW } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { updateIsOther } from '../../core/tools/device'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { terrok } from '../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import type { card_chinese_evaluation } from '../main_ui/card_chinese_evaluation'
import { details_page } from '../new_main/details_page'
import { type Client, settle, startPages } from '../testing'
import { course_list_v2 } from './course_list_v2'

const CENTRE = '/api_index.php/index/my/courseCenter'

beforeAll(async () => {
  await stage.open({ width: 1920, height: 1000 })
  updateIsOther(true)
})

let client: Client
beforeEach(async () => {
  client = await startPages({ course_list_v2, details_page })
})

/**
 * `liveId` also goes into the start time, which gives each lesson a card key of its own; `more`
 * comes last and so overrides the defaults.
 */
const lesson = (liveId: number, more = {}) => ({
  liveId,
  startTime: `2020-01-01 10:${liveId}`,
  status: 2,
  checkStatus: 1,
  chapterName: `${liveId}`,
  ...more,
})
/** What the service has from now on. */
const has = (...liveList: object[]) => {
  // Without lessons the list is empty, but the years still come, so this is an answer with nothing
  // in it and not a failure.
  const list = liveList.length ? [{ subjectId: 1, subjectName: '图形', liveList }] : []
  client.host.service[CENTRE] = {
    code: 200,
    data: { list, yearList: [{ year: 2020, month: ['01'] }] },
    time: clock.now(),
  }
}
const open = async () => {
  const page = await client.open<course_list_v2>('course_list_v2', E_UI_TYPE.LAYER_2, [null, false, 36])
  await settle()
  return page
}

test('who looks for what is not there can look for something else', async () => {
  has(lesson(11), lesson(12, { courseType: 2 }))
  const page = await open()
  // The name of the series, and its one lesson that is no trial.
  expect([page.labelTitle.text, page.boxCards.length]).toEqual(['数理思维', 2])
  // The page keeps the lessons it has; only the request that the chosen month sets off meets the
  // empty answer.
  has()
  finger.tap(page.btnTimeFilter)
  finger.tap(page.listFilterTime.getCell(0)!)
  await settle()
  expect([page.boxNoCourse.visible, page.boxCards.visible, page.boxFilterTime.visible]).toEqual([true, false, false])
  // The filter buttons stay although there are no cards, because a year is set in the filter.
  expect([page.btnTimeFilter.visible, page.labelTimeFilter.text]).toEqual([true, '2020年01月'])
})

test('a lesson is brought up to date at once, or when the child comes back; one that was cancelled goes', async () => {
  const records = [lesson(11), lesson(12)]
  has(...records)
  const page = await open()
  const name = () =>
    (page.boxCards.getCell(1)!.children[0] as unknown as { labelCourseName: { text: string } }).labelCourseName
  // Made of the kind of card and the start time, so it names lesson 11.
  const key = { cardMapKey: 'card_course_2020-01-01 10:11' }
  has(lesson(11, { chapterName: 'new' }), lesson(12))
  // This event only notes which page of the service has changed, so the old name is still there
  // after settling.
  EventNotice.instance().Emit(EVENT_FLUSH_CARD, key)
  await settle()
  expect(name().text).toBe('11')
  // Coming back asks for the noted page again, and the new name appears.
  page.onPageUnfold()
  await settle()
  expect(name().text).toBe('new')
  // The same for what was done from the lesson's own page.
  const details = await client.open<details_page>('details_page', E_UI_TYPE.LAYER_3, [key, 1])
  has(lesson(11, { chapterName: 'newer' }), lesson(12))
  details.onPageUnfold()
  page.onPageUnfold()
  await settle()
  expect(name().text).toBe('newer')
  has(lesson(11, { status: 3 }), lesson(12))
  // Unlike EVENT_FLUSH_CARD, this one asks again at once, without the page being unfolded.
  EventNotice.instance().Emit(EVENT_FLUSH_CARD_NOW, key)
  await settle()
  // Of three cells two are left, the name of the series and lesson 12, which moves up to cell 1.
  expect([page.boxCards.length, name().text]).toEqual([2, '12'])
})

test('lessons that do not come can be asked for again; a choice that failed is taken back', async () => {
  client.host.service[CENTRE] = { code: 500 }
  const page = await open()
  // Both must be visible, since the button belongs to the box that stands in for the strip.
  const again = () => page.btnAgain.visible && page.boxNoCourse.visible
  expect([again(), page.labNothing.text]).toEqual([true, '没有加载出来，再试一次吧'])
  has(lesson(11))
  finger.tap(page.btnAgain)
  await settle()
  expect([again(), page.boxCards.visible]).toEqual([false, true])
  // This failure comes when lessons are already shown, so the page must keep them and take back
  // only the choice.
  client.host.service[CENTRE] = { code: 500 }
  finger.tap(page.btnTimeFilter)
  finger.tap(page.listFilterTime.getCell(0)!)
  await settle()
  // The label has gone back from the month to all times, and the strip still has its name and one
  // lesson.
  expect([page.labelTimeFilter.text, page.boxCards.length]).toEqual(['全部时间', 2])
  has()
  finger.tap(page.btnTimeFilter)
  finger.tap(page.btnTimeAll)
  await settle()
  // An empty answer isn't a failure: the text differs and there is no button to try again.
  expect([again(), page.labNothing.text]).toEqual([false, '这里还没有课程'])
})

test('a list that did not come in the evening is whole in the morning, with its menus', async () => {
  client.host.service[CENTRE] = { code: 500 }
  const page = await open()
  has(lesson(11))
  // As nothing has been shown yet, unfolding starts a full load instead of a refresh, and that
  // also fills the menus.
  page.onPageUnfold()
  await settle()
  expect([page.boxCards.visible, page.btnSearch.visible]).toEqual([true, true])
  finger.tap(page.btnTimeFilter)
  expect(page.listFilterTime.length).toBeGreaterThan(0)
})

test('who takes the word away that was searched for sees all lessons again', async () => {
  has(lesson(11))
  const page = await open()
  const keyword = () => {
    const asked = client.host.heard('requestData') as { path: string; param: { keyword?: string } }[]
    // Other requests are heard too, so this takes the latest one to the course centre.
    return asked.findLast(({ path }) => path === CENTRE)!.param.keyword
  }
  finger.tap(page.btnSearch)
  page.textSearch.text = '图形'
  finger.tap(page.textSearch)
  // The tap on the field must not reach the box around it, which would close the search.
  expect(page.boxSearch.visible).toBe(true)
  finger.tap(page.btnConfirmSearch)
  await settle()
  expect(keyword()).toBe('图形')
  clock.advance(1100)
  finger.tap(page.btnSearch)
  finger.tap(page.btnClearSearch)
  // A tap beside the field closes the search. The field is empty while the filter still has its
  // word, so this also asks again without it.
  finger.tap({ x: 960, y: 900 })
  await settle()
  expect([keyword(), page.boxSearch.visible]).toEqual([undefined, false])
})

test('records that make no sense cost none of the others', async () => {
  // Broken in different ways: null entries, a lesson with only an id, a subject without lessons,
  // and values that aren't lists where lists belong.
  const data = {
    list: [
      null,
      { subjectId: 1, subjectName: '图形', liveList: [null, 'x', { liveId: 5 }, lesson(11)] },
      { subjectId: 2 },
    ],
    camp: {},
    subjectList: [null],
    chineseSubject: 3,
    stage: [{}],
    yearList: [{ year: 2020 }],
    cateList: 'x',
  }
  client.host.service[CENTRE] = { code: 200, data, time: clock.now() }
  client.host.service['my/task'] = 'x'
  const page = await open()
  expect([page.boxNoCourse.visible, page.boxCards.length]).toEqual([false, 3])
  // The only year has no months, and the menu must open all the same.
  finger.tap(page.btnTimeFilter)
  expect(page.boxFilterTime.visible).toBe(true)
})

test('a topic that was explored offers its report when the child comes back', async () => {
  const explored = (status: number) => {
    has(lesson(11))
    const { data } = client.host.service[CENTRE] as { data: object }
    // Adds the topic to the very object that `has` has just put into the service.
    Object.assign(data, { chineseSubject: [{ evaId: 3, lastLiveId: 11, unLockStatus: 1, name: '故事', status }] })
  }
  explored(0)
  const page = await open()
  // Looked up at each call, so that the last check doesn't rest on a cell from before the refresh.
  const card = () => page.boxCards.getCell(2)!.children[0] as unknown as card_chinese_evaluation
  // The strip glides to its first card.
  clock.advance(600)
  finger.tap(card().btnEvaluation)
  // Changed before unfolding, because unfolding is what asks again.
  explored(2)
  page.onPageUnfold()
  await settle()
  expect([card().btnEvaluation.visible, card().btnReport.visible]).toEqual([false, true])
})

test('after a restart the menu of months opens at the year that the family has chosen', async () => {
  const filterParam = { catePid: 36, page: 1, year: 2019, month: 3 }
  // The key under which the list page keeps its saved state, filled here as if an earlier run had
  // left it.
  client.host.app.set('course_list_v2_filter_param', JSON.stringify({ filterParam }))
  // Without the saved year the menu would open at 2021, the latest, so 2019 can only come from the
  // filter.
  const yearList = [2021, 2020, 2019].map((year) => ({ year, month: ['03'] }))
  client.host.service[CENTRE] = { code: 200, data: { list: [], yearList }, time: clock.now() }
  clock.advance(1100)
  const list = { model: 'test', page: 'course_list_v2', type: E_UI_TYPE.LAYER_2, params: [null, false, 36] }
  // RECOVER makes the page read the saved filter before its first request.
  await terrok.openUI({ ...list, paramsPassType: E_PARAM_PASS_TYPE.RECOVER })
  await settle()
  const page = client.find<course_list_v2>('course_list_v2')!
  finger.tap(page.btnTimeFilter)
  expect(page.labelTimeYear.text).toBe('2019')
})
