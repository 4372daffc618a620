/*
 * Tests strips of English cards, and single lesson cards on the stage, against a clock that the
 * tests move. The strip tests offer records with addCard and let flushCards bring them in, then
 * look at the cells of the list. The lesson tests set a card's data once and let time pass, since
 * the card must go through its states without new data. A new client is started before each test,
 * with no pages, as the cards need none.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../../clock/clock'
import { E_EN_CARD_TYPE, E_EN_CARD_WHERE, EN_CARD } from '../../../common/lessons/english'
import { EventNotice } from '../../../core/event/EventNotice'
import { getNowTime } from '../../../core/tools/now'
import { Node } from '../../../engine/node'
import { List } from '../../../engine/nodes/list'
import { stage } from '../../../engine/stage'
import { type Client, settle, startPages } from '../../testing'
import { EnCardContainer } from './EnCardContainer'
import { en_card_course } from './en_card_course'
import type { en_card_task } from './en_card_task'

const { COURSE_END, TASK, COURSE, EMPTY, SPLIT } = E_EN_CARD_TYPE
const [MINUTE, HOUR] = [60_000, 3_600_000]

beforeAll(() => stage.open({ width: 1920, height: 1000 }))
let client: Client
beforeEach(async () => {
  client = await startPages({})
})

/**
 * Makes a lesson that starts `left` milliseconds from now and lasts 25 minutes; -5 * MINUTE gives
 * one with 20 minutes to go. The offset serves as its id too, so different offsets make different
 * lessons.
 */
const lesson = (left: number, more = {}) => {
  const startTime = getNowTime().getTime() + left
  const state = { courseStatus: 3, courseStatusDesc: '待上课', courseType: 0, chineseTeacherAi: 1 }
  return { courseId: left, topic: 'Fruit Time', startTime, endTime: startTime + 25 * MINUTE, ...state, ...more }
}

function strip(where = E_EN_CARD_WHERE.HOME) {
  const list = new List()
  stage.addChild(Object.assign(list, { width: 1500, height: 600, repeatX: 4, repeatY: 1, hScrollBarSkin: '' }))
  list.itemRender = () => Object.assign(new Node(), { width: 455, height: 581 })
  return { list, cards: new EnCardContainer(list, {} as never, false, where) }
}

test('the task can always lie first, whatever few cards follow it, and some records have no card', async () => {
  const { list, cards } = strip()
  cards.addCard(TASK, { type: TASK })
  // SPLIT has no kind of card and is dropped at once. EMPTY has one, but the order of the strip
  // leaves it out.
  for (const kind of [EMPTY, SPLIT]) cards.addCard(kind, {})
  for (const left of [-2, -1]) cards.addCard(COURSE_END, { data: lesson(left * 24 * HOUR, { courseStatus: 6 }) })
  await cards.flushCards()
  // Two finished lessons and the task make three cards. The list has two more places, so that the
  // task at index 2 can be scrolled to the front.
  expect([cards.getCardsCount(), list.length]).toEqual([3, 5])
  cards.setItemScrollToView(false)
  expect(list.startIndex).toBe(2)
})

test('a task card whose answer got lost is filled by the next refresh', async () => {
  const { list, cards } = strip()
  const remain = '/api_index.php/stellan/user/courseRemain'
  const refresh = async () => {
    cards.addCard(TASK, { data: { data: [{ type: 3, title: 'Sing along' }] } })
    await cards.flushCards()
    await settle()
    return list.getCell(0)?.children[0]
  }
  client.host.service[remain] = { code: 500, msg: '' }
  const card = (await refresh()) as en_card_task
  expect(card.btnPlan1.visible).toBe(false)
  client.host.service[remain] = { code: 200, data: { level: 1 }, msg: '' }
  // The refresh in the array runs before `visible` is read. It must bring back the very same card,
  // now filled, and not a new one.
  expect([await refresh(), card.btnPlan1.visible]).toEqual([card, true])
})

test('a list has the latest lesson first, keeps the cards of those that stay, and can become empty', async () => {
  const { list, cards } = strip(E_EN_CARD_WHERE.MY_COURSE)
  const shown = () => [0, 1, 2].map((i) => list.getCell(i)?.children[0] as en_card_course | undefined)
  const [near, far] = [lesson(HOUR, { topic: 'near' }), lesson(9 * HOUR, { topic: 'far' })]
  for (const each of [near, far]) cards.addCard(COURSE, each)
  await cards.flushCards()
  const before = shown()
  // The one in nine hours has the later start, so it precedes the one in an hour although it was
  // offered second.
  expect(before.map((card) => card?.labelCourseName.text)).toEqual(['far', 'near', undefined])
  // Only this lesson is offered again. The other goes, and the card that stays moves to the first
  // place as the same object.
  cards.addCard(COURSE, near)
  await cards.flushCards()
  expect(shown()).toEqual([before[1], undefined, undefined])
  // Nothing has been offered since the last refresh, so this one must clear the strip.
  cards.cardDirty = true
  await cards.flushCards()
  expect([list.length, cards.getCardsCount()]).toEqual([0, 0])
})

test.each([
  ['before it began', 10 * MINUTE],
  ['while it went on', -5 * MINUTE],
])('a tablet that fell asleep %s and slept through the lesson says that it is over', async (_, left) => {
  const card = stage.addChild(new en_card_course())
  const state = left < 0 ? { courseStatus: 5, courseStatusDesc: '上课中' } : {}
  await card.setData(E_EN_CARD_WHERE.HOME, { data: lesson(left, state) } as never)
  clock.advance(1000)
  // One jump in place of many ticks. The lesson is over after 35 minutes at the latest, so the
  // card never sees its beginning or end pass.
  clock.leap(9 * HOUR)
  clock.advance(1100)
  expect(card.labelCourseState.text).toBe('已完课')
  card.destroy()
})

test('a lesson goes from its countdown through the open door to its end by itself', async () => {
  const card = stage.addChild(new en_card_course())
  // Five seconds more than ten minutes: after one second the countdown shows 00:10:04, and after
  // five more, with 9:59 left, the classroom can be entered.
  const record = lesson(10 * MINUTE + 5000)
  await card.setData(E_EN_CARD_WHERE.HOME, { data: record } as never)
  const looks = () => {
    const buttons = [card.btnLeft, card.btnMid, card.btnRight].filter(({ visible }) => visible)
    return [
      card.labelCourseState.text,
      ...buttons.map((button) => (button.childByName('caption') as never as { text: string }).text),
    ]
  }
  expect(looks()).toEqual(['待上课', '去预习'])
  clock.advance(1000)
  expect(looks()).toEqual(['倒计时\n00:10:04', '去预习'])
  clock.advance(5000)
  expect(looks()).toEqual(['去热身', '去预习', '进入教室'])
  // Nothing is drawn from here on, yet the card has to keep up. Ten minutes later the lesson has
  // been running for one second.
  stage.view.renderable = false
  clock.advance(10 * MINUTE)
  expect(looks()).toEqual(['上课中', '进入教室'])
  // Counts how often the card asks the main view to refresh; the end of the lesson must do so
  // exactly once.
  let news = 0
  const told = () => news++
  EventNotice.instance().AddNotice(EN_CARD.FLUSH_MAIN_VIEW, card, told)
  // The lesson lasts 25 minutes, so this ends one second after it is over.
  clock.advance(25 * MINUTE)
  stage.view.renderable = true
  EventNotice.instance().RemoveNotice(EN_CARD.FLUSH_MAIN_VIEW, card, told)
  expect([...looks(), news, card.btnOpinion.visible]).toEqual(['已完课', '去练习', '查看课件', 1, true])
})

test('a lesson that the server still takes for running is over with the next frame', async () => {
  const card = stage.addChild(new en_card_course())
  const running = { courseStatus: 5, courseStatusDesc: '上课中' }
  // Started an hour ago, it ended 35 minutes ago, whatever its status says; the card must go by
  // the time.
  await card.setData(E_EN_CARD_WHERE.HOME, { data: lesson(-HOUR, running) } as never)
  clock.advance(1000 / clock.rate)
  expect(card.labelCourseState.text).toBe('已完课')
  card.destroy()
})
