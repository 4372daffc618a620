/*
 * Checks which cards a strip shows after fills, scrolls, taps and changes of size, and whether the
 * card objects are kept, reused or destroyed. Each test gets a new list on a shared stage; `strip`
 * puts a container around it, `fill` offers lessons and flushes them, and `seen` reads the names
 * back by their position on the stage. Time is moved through `clock`, so no test waits for real
 * hours.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../../clock/clock'
import { E_CARD_TYPE } from '../../../common/lessons/cards'
import { E_CARD_WHERE } from '../../../common/lessons/states'
import { Node } from '../../../engine/node'
import { List } from '../../../engine/nodes/list'
import { finger } from '../../../engine/pointer/finger'
import { stage } from '../../../engine/stage'
import { settle, startPages } from '../../testing'
import type { card_course } from '../card_course'
import type { card_split } from '../card_split'
import type { card_task } from '../card_task'
import { CCardContainer } from './CCardContainer'

const { COURSE, CAMP_BIG, SPLIT, EMPTY, PERENTS, TASK } = E_CARD_TYPE

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let list: List
beforeEach(async () => {
  await startPages({})
  // Four places of 455 fill the width of 1820 exactly; the fifth leaves room for a card that is
  // partly in view during a scroll.
  const made = { width: 1820, height: 600, repeatX: 5, repeatY: 1, hScrollBarSkin: '' }
  list = stage.addChild(Object.assign(new List(), made))
  list.itemRender = () => Object.assign(new Node(), { width: 455, height: 581 })
})

const strip = (release = false) => new CCardContainer(list, {} as never, release, E_CARD_WHERE.TRIAL)
/**
 * Lesson n starts n hours after a fixed midnight in UTC, so a higher number sorts later. `day(8)`
 * ends in 08:00, and `day(-1)` falls on the evening before, at 23:00.
 */
const day = (n: number) => new Date(Date.UTC(2026, 0, 1, n)).toISOString().slice(0, 16).replace('T', ' ')
const lesson = (n: number, more = {}) => ({
  liveId: n,
  startTime: day(n),
  status: 2,
  checkStatus: 1,
  chapterName: `${n}`,
  ...more,
})

/** What a child sees: the name on the card in each place whose middle is on the strip. */
function seen(): string[] {
  const names: string[] = []
  for (let slot = 0; slot < list.length; slot++) {
    const cell = list.getCell(slot)
    // 227 is about the middle of a place 455 wide. A hidden or missing place gets -1, which the
    // next line leaves out.
    const x = cell?.visible ? cell.toStage(227, 0).x : -1
    if (x < 0 || x > 1820) continue
    // Faults show in the text: two cards in one place read as `0+1`, a card without a name as `?`,
    // and an empty place as `-`.
    names.push(cell!.children.map((card) => (card as card_course).labelCourseName?.text ?? '?').join('+') || '-')
  }
  return names
}

/**
 * The records are made anew in each call, so a second fill offers equal records that are not the
 * same objects.
 */
async function fill(cards: CCardContainer, count: number, more = {}) {
  for (let n = 0; n < count; n++) cards.addCard(COURSE, lesson(n, more))
  await cards.flushCards()
}

test('one card stands in the middle and stays there; many begin at the left', async () => {
  const cards = strip()
  await fill(cards, 1)
  cards.gather()
  // The card is centred on the stage and not in the list's own width: (1920 - 455) / 2 is 732.5.
  expect([list.x, list.scroll.max, seen()]).toEqual([(1920 - 455) / 2, 0, ['0']])
  await fill(cards, 9)
  cards.gather()
  expect([list.x, seen()]).toEqual([0, ['0', '1', '2', '3']])
})

test.each([true, false])(
  'however far a strip of 300 cards is scrolled, no place is blank (release: %s)',
  async (release) => {
    const cards = strip(release)
    await fill(cards, 300)
    // The step is no multiple of 455, so the stops fall at changing offsets. At 1333 the quotient
    // is 2.93, and card 3 is the first whose middle is in view.
    for (let value = 0; value < list.scroll.max; value += 1333) {
      list.scroll.value = value
      const first = Math.round(value / 455)
      expect(seen().slice(0, 3)).toEqual([0, 1, 2].map((i) => `${first + i}`))
    }
  },
)

test('a lesson of the next day has its ways in when its day has come', async () => {
  const hour = 3_600_000
  const next = {
    ...lesson(1),
    startTime: new Date(clock.now() + 33 * hour).toISOString().slice(0, 16).replace('T', ' '),
  }
  const cards = strip()
  cards.vip = true
  cards.addCard(COURSE, { ...next, status: 0, checkStatus: 0 })
  cards.addCard(TASK, { liveTask: { ...next, liveStatus: 0, checkStatus: 0 } })
  await cards.flushCards()
  // The task stands in the first place although it was offered after the lesson.
  const { labelAction } = list.getCell(0)!.children[0] as card_task
  const { btnGoCourse } = list.getCell(1)!.children[0] as card_course
  const ways = () => [labelAction.text, btnGoCourse.visible]
  expect(ways()).toEqual(['课前准备', false])
  // Nothing is flushed from here on, so the cards in view must change by themselves. The lesson is
  // then 33 - 24.9 = 8.1 hours away.
  clock.leap(24.9 * hour)
  clock.advance(1000)
  expect(ways()).toEqual(['准备上课', true])
})

test('a window that gets wider shows more cards', async () => {
  await fill(strip(), 9)
  // Room for a sixth place, which the list didn't have with `repeatX` 5.
  list.width = 6 * 455
  stage.size(1920, 800)
  expect(list.getCell(5)!.children.length).toBe(1)
  // The stage is opened once for all tests, so its size is put back for the next one.
  stage.size(1920, 1000)
})

test('a strip that gets shorter while its end is in view shows what is left, and later all of it again', async () => {
  const cards = strip()
  await fill(cards, 30)
  cards.setItemScrollToView(false, 29)
  await fill(cards, 6)
  // Of six cards the last four fill the width, which leaves 2 to 5 in view.
  expect(seen()).toEqual(['2', '3', '4', '5'])
  await fill(cards, 30)
  expect(seen().every((name) => Number(name) >= 0)).toBe(true)
})

test('a card stays as long as its record does, and is told only what changed', async () => {
  const cards = strip()
  await fill(cards, 3)
  expect(await cards.flushCards({})).toEqual({})
  const card = list.getCell(1)!.children[0] as card_course
  // A marker set by hand: it survives equal records, because the card isn't told again. The new
  // score changes the record, and the same card then writes its name anew.
  card.labelCourseName.text = 'untouched'
  await fill(cards, 3)
  expect(list.getCell(1)!.children).toEqual([card])
  expect(card.labelCourseName.text).toBe('untouched')
  await fill(cards, 3, { score: 3 })
  expect([list.getCell(1)!.children[0] === card, card.labelCourseName.text]).toEqual([true, '1'])
  // A lesson for parents has another kind of card, although it is the same lesson.
  cards.addCard(PERENTS, lesson(1))
  expect(await cards.flushCards({})).toEqual({ isFlushCard: true })
  expect(list.getCell(0)!.children[0]).not.toBe(card)
  expect(cards.getCardsCount()).toBe(1)
})

test('a card that makes room for a new one leaves no place to both', async () => {
  const cards = strip()
  await fill(cards, 9)
  cards.addCard(COURSE, lesson(-1))
  await fill(cards, 9)
  expect(seen()).toEqual(['-1', '0', '1', '2'])
  // Counts the cards in all places, including those out of view, which `seen` leaves out.
  const hung = [...Array(list.length).keys()].map((slot) => list.getCell(slot)?.children.length ?? 0)
  expect(Math.max(...hung)).toBe(1)
})

test('a large card is seen whole as long as one of its places is in view', async () => {
  const cards = strip()
  cards.vip = true
  cards.addCard(CAMP_BIG, { subjectId: 1, cnId: [5] })
  for (let n = 0; n < 8; n++) cards.addCard(COURSE, lesson(n, { cnId: n === 0 ? 5 : 0, chapterId: n }))
  await cards.flushCards()
  const camp = list.getCell(1)!.children[0]
  expect(camp.toStage(0, 0).x).toBe(455)
  // The camp covers places 1 and 2. Scrolled by 910, place 1 is out of view, so the camp hangs on
  // place 2 and starts at 455 - 910 = -455.
  list.scroll.value = 2 * 455
  expect([camp.parent === list.getCell(2), Math.round(camp.toStage(0, 0).x)]).toEqual([true, -455])
  list.scroll.value = 3 * 455
  expect(camp.parent).toBeNull()
})

test('the card that was tapped is found again after a refresh', async () => {
  const cards = strip()
  await fill(cards, 20)
  expect(cards.getSelectCardTag()).toBe('')
  cards.setItemScrollToView(false, 7)
  // Card 7 stands at the left edge, so x 485 falls on the second place, which holds card 8.
  finger.tap({ x: 455 + 30, y: 300 })
  const tag = cards.getSelectCardTag()
  expect(tag).toBe(`card_course_${day(8)}`)
  // The tag names the kind of card and its start, not a place, so it still fits after all cards
  // were taken away.
  cards.clearCards()
  await fill(cards, 20)
  cards.setItemScrollToCard(true, tag)
  clock.advance(600)
  expect(seen()[0]).toBe('8')
})

test('cards that nobody shows serve other strips, until one is disposed of', async () => {
  const cards = strip(true)
  cards.addCard(EMPTY, {})
  cards.addCard(SPLIT, { tips: 'never shown here' })
  await fill(cards, 1)
  const card = list.getCell(1)!.children[0] as unknown as card_split
  cards.clearCards()
  expect([list.length, card.parent]).toEqual([0, null])
  await fill(cards, 1)
  // The same object serves the new lesson, so clearing the strip had kept it.
  expect(list.getCell(0)!.children[0]).toBe(card)
  cards.dispose()
  await settle()
  expect(card.destroyed).toBe(true)
})
