/*
 * Checks which order the strip functions give the cards, by comparing the names of the result
 * joined into one string. The helpers build small records around a fixed `NOW`, so that a table
 * row tells its whole case in hours before or after it. `lists` sorts the cards by kind, one of
 * the order functions puts them into a strip, and `names` makes it readable. `placesOf` is checked
 * last, on a hand-made row of cards.
 */
import { expect, test } from 'vitest'
import { E_CARD_TYPE as KIND } from '../../common/lessons/cards'
import { E_COURSE_STATUS } from '../../common/lessons/states'
import { type CardLists, type Ordered, orderCentre, orderFree, orderPaying, placesOf } from './order'

const { WAITTING, COURSING, OVER } = E_COURSE_STATUS
const HOUR = 3_600_000
const NOW = Date.UTC(2026, 4, 4, 2)
/**
 * Gives the wall clock eight hours ahead of UTC, cut to the minute. The fractions of an hour used
 * below are whole minutes (2.9 hours are 174), so the cut loses nothing.
 */
const textOf = (ms: number) => new Date(ms + 8 * HOUR).toISOString().slice(0, 16).replace('T', ' ')

interface Card extends Ordered {
  name: string
  serial?: { subjectID: unknown }
}

/** A lesson so many hours from now; its chapter and lecture are named like itself. */
const lesson = (name: string, hours: number, status = hours < 0 ? OVER : WAITTING, serial = 'S'): Card => ({
  name,
  type: KIND.COURSE,
  priority: NOW + hours * HOUR,
  info: { status, liveId: name, chapterId: name, cnId: name },
  serial: { subjectID: serial },
})
const card = (type: KIND, name: string, info = {}): Card => ({ name, type, priority: 0, info })
/**
 * Its `liveId` only has to be truthy. The place of the task card comes from the times and states
 * of the lessons, not from a matching id.
 */
const task = (hours: number, liveStatus = WAITTING) =>
  card(KIND.TASK, 'task', { liveTask: { liveId: 1, startTime: textOf(NOW + hours * HOUR), liveStatus } })

/**
 * Keeps the given order within a kind and sorts nothing, so lessons have to be passed by their
 * start.
 */
const lists = (...cards: Card[]) => {
  const all: CardLists<Card> = {}
  for (const each of cards) (all[each.type] ??= []).push(each)
  return all
}
const names = (cards: Card[]) => cards.map(({ name }) => name).join(' ')
const around = [card(KIND.ACTIVITY_AD, 'ad'), card(KIND.DEVICE_WARN, 'warn')]

// With `c` two hours away the task counts down and goes to index 2, and the advertisement comes
// along as that is above 0. At 24 hours it doesn't count down, so it goes before the last lesson
// that is over. Where a near task finds no near lesson, its whole group is left out, with the
// warning and the advertisement.
test.each<[string, Card[], string]>([
  ['without lessons the task comes first, and no advertisement', [task(1), ...around], 'task warn'],
  [
    'before the lesson that begins soon',
    [lesson('a', -50), lesson('b', -20), lesson('c', 2), task(2), ...around],
    'a b ad task warn c',
  ],
  ['before the last one that is over', [lesson('a', -5), lesson('b', 24), task(24)], 'task a b'],
  [
    'behind the evaluation that is still to do',
    [lesson('a', 5), task(5), card(KIND.EVALUATION, 'eva', { status: 0 }), ...around],
    'eva ad task warn a',
  ],
  ['a grade that was found has no card', [lesson('a', 5), card(KIND.EVALUATION, 'eva', { status: 2 })], 'a'],
  ['before the lesson that runs', [lesson('a', -9), lesson('b', -0.1, COURSING), task(-0.1, COURSING)], 'a task b'],
  ['nowhere while the lesson that it is about is in no list', [lesson('a', 5), task(1), ...around], 'a'],
  ['a lesson exactly three hours away is near enough', [lesson('a', 3), task(2.9)], 'task a'],
])('paying: the task card stands %s', (_, cards, order) => {
  expect(names(orderPaying(lists(...cards), NOW))).toBe(order)
})

// `old` and `camp` both end at lesson `b`, where the later record replaces the earlier one. `none`
// is about no listed lesson and vanishes. `topic` covers `a` and `b` but stands only behind `b`,
// the later one.
test('what follows a topic stands behind the latest lesson that it is about, once', () => {
  const about = (...cnId: string[]) => ({ cnId })
  const cards = [
    ...[lesson('a', -9), lesson('b', -8), lesson('c', -7)],
    ...[
      card(KIND.CAMP, 'old', about('a', 'b')),
      card(KIND.CAMP, 'camp', about('b')),
      card(KIND.CAMP, 'none', about('x')),
    ],
    ...[card(KIND.CAMP_BIG, 'big', about('c')), card(KIND.EVALUATION_PRO, 'topic', about('a', 'b'))],
    ...[card(KIND.CHINESE_EVALUATION, 'cn', { lastLiveId: 'b' }), card(KIND.STAGE_EVALUATION, 'stage', { cnId: 'b' })],
  ]
  expect(names(orderPaying(lists(...cards), NOW))).toBe('a b camp topic cn stage c big')
})

test('others see a few kinds in a fixed order', () => {
  const cards = [card(KIND.COURSE_INTRO, 'intro'), card(KIND.AUDITION, 'free'), lesson('a', 1), task(1), ...around]
  expect(names(orderFree(lists(...cards)))).toBe('ad warn a free intro')
})

// `c1` begins exactly at `NOW`, which counts as still to come, so series C gets no divider. The
// task is five hours away and goes before the last finished lesson by its place in the strip: that
// is `b1`, although `a2` began later.
test('the course centre: series that have begun, each behind its name, then all that is to come', () => {
  const cards = [
    ...[lesson('a1', -90, OVER, 'A'), lesson('b1', -80, OVER, 'B'), lesson('a2', -70, OVER, 'A')],
    ...[lesson('c1', 0, WAITTING, 'C'), lesson('b2', 5, WAITTING, 'B'), lesson('a3', 9, WAITTING, 'A'), task(5)],
  ]
  const divider = (first: Card) => card(KIND.SPLIT, `[${first.serial!.subjectID}]`)
  expect(names(orderCentre(lists(...cards), NOW, divider))).toBe('[A] a1 a2 [B] task b1 c1 b2 a3')
  // Without any other card the centre stays empty, while a paying child's strip would show the
  // task alone.
  expect(orderCentre(lists(task(1)), NOW, divider)).toEqual([])
})

test('large cards take two places, and free ones let the task card reach the left edge', () => {
  const cards = [lesson('a', 1), card(KIND.CAMP_BIG, 'big'), task(1), lesson('b', 1)]
  // The task has index 2 but lies in place 3, behind the two places of `big`. Two places are taken
  // from there on, so 5 - (5 - 3) - 1 = 2 free ones follow.
  expect(placesOf(cards, 5)).toEqual({ slots: [0, 1, 1, 2, 3, -1, -1], focus: 3 })
  expect(placesOf(cards, 5, false).slots).toHaveLength(5)
  expect(placesOf([lesson('a', 1)], 5)).toEqual({ slots: [0], focus: -1 })
})
