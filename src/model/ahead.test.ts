/*
 * Drives `Ahead` through its whole life by hand-moved clock, with counters as answers, so that
 * each number tells which request it came from.
 */
import { expect, test } from 'vitest'
import { clock } from '../clock/clock'
import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { settle } from '../terrok/testing/start'
import { Ahead } from './ahead'

test('an answer that was asked for ahead is taken once, by the same child, as long as it is fresh', async () => {
  let asked = 0
  let isBusy = true
  const level = async () => (isBusy ? Promise.reject(new Error('busy')) : 5)
  const answers = new Ahead({ stars: async () => ++asked, level })
  answers.ask('stars', 'level')
  answers.ask('stars')
  expect([await answers.take('stars'), await answers.take('stars')]).toEqual([1, 2])
  // What failed before anybody wanted it may be had by now.
  await settle()
  isBusy = false
  // The first try failed at once; its repeat is due after 3000 ms, so 3100 brings the 5 without a
  // new question.
  clock.advance(3100)
  expect(await answers.take('level')).toBe(5)
  answers.ask('stars')
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  // Request 3 went out before the child left, so it is stale and a fourth is made.
  expect(await answers.take('stars')).toBe(4)
  answers.ask('stars')
  await settle()
  // Past the 30,000 ms for which an untaken answer counts: 5 is dropped.
  clock.advance(31_000)
  expect(await answers.take('stars')).toBe(6)
})

test('what nobody answers is asked once more, unless the child has left', async () => {
  let asked = 0
  const answers = new Ahead({ cards: () => (++asked % 2 ? new Promise<number>(() => {}) : Promise.resolve(asked)) })
  const cards = answers.take('cards')
  clock.advance(9000)
  expect(await cards).toBe(2)
  clock.advance(60_000)
  expect(asked).toBe(2)
  answers.take('cards')
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  // The repeat due at 8000 ms finds nobody waiting, so the count stays 3.
  clock.advance(60_000)
  expect(asked).toBe(3)
})
