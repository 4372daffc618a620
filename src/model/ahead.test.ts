import { expect, test } from 'vitest'
import { clock } from '../clock/clock'
import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { Ahead } from './ahead'

test('an answer that was asked for ahead is taken once, by the same child, as long as it is fresh', async () => {
  let asked = 0
  const answers = new Ahead({ stars: async () => ++asked, level: async () => Promise.reject(new Error('busy')) })
  answers.ask('stars', 'level')
  answers.ask('stars')
  expect([await answers.take('stars'), await answers.take('stars')]).toEqual([1, 2])
  // Who takes a failure hears of it.
  await expect(answers.take('level')).rejects.toThrow('busy')
  answers.ask('stars')
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  expect(await answers.take('stars')).toBe(4)
  answers.ask('stars')
  clock.advance(31_000)
  expect(await answers.take('stars')).toBe(6)
})
