/*
 * Checks buying with stars, task rewards and news by calling the route handlers and the message
 * functions directly. All tests share one girl, so what one test does to her stars is still there
 * in the next.
 */
import { expect, test } from 'vitest'
import { newFamily } from '../../family'
import pet from '../../routes/mini_game/qlSprite'
import store from '../../routes/mini_game/store'
import tasks from '../../routes/mini_game/task'
import { markRead, newsOf, tell } from './messages'

const [girl] = newFamily().children
/**
 * Joins the three route tables and picks a handler by its path. The family is a new one on each
 * call; only the girl carries over.
 */
const ask = (path: string, body: object = {}) =>
  ({ ...store, ...tasks, ...pet })[path]({ child: girl, family: newFamily(), body } as never)

test('stars become tickets and things as long as there are enough', () => {
  girl.stars = 25
  // The answer is the number of tickets she has now. At 10 stars each, two leave 5 of the 25, too
  // few for the next.
  expect(ask('app/order/itemFromStar', { item_id: 1, count: 2 }).data).toBe(14)
  expect(ask('app/order/itemFromStar', { item_id: 1, count: 1 }).code).not.toBe(200)
  const { sprite, bag } = ask('app/sprite/info').data as { sprite: object; bag: { rurireItemId: number }[] }
  expect([sprite, bag.find(({ rurireItemId }) => rurireItemId === 1)]).toMatchObject([{ star: 5 }, { count: 14 }])
  // Two apples go back; there are no more than five.
  expect(ask('app/order/itemToStar', { item_id: 101, count: 2 }).data).toEqual({ star: 13 })
  expect(ask('app/order/itemToStar', { item_id: 101, count: 4 }).code).not.toBe(200)
})

test("a task's reward is given once", () => {
  // Only the difference is compared, because the test above has already changed her stars.
  const before = girl.stars
  const codes = [1, 1, 2].map((task_id) => ask('app/task/getReward', { task_id }).code)
  expect([codes, girl.stars - before]).toEqual([[200, 15000, 15000], 10])
})

test('news are gone once they were read, one by one or by their subject', () => {
  for (const achievementId of [3, 4]) tell(girl, 'achievement', { achievementId })
  const [first] = newsOf(girl, 'achievement') as { id: number }[]
  markRead(girl, [first.id])
  // With no ids, markRead goes by the subject.
  markRead(girl, [], 'task')
  expect(newsOf(girl, ['task', 'achievement'])).toEqual({
    task: [],
    achievement: [{ ...first, id: first.id + 1, message: { achievementId: 4 } }],
  })
})
