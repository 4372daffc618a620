/*
 * Visits two pages of the playground in one run. A medal's window is opened and closed, then a
 * finished task is moved into the plan, where its card leads to the reward. The steps count by the
 * nodes that come and go; the reward is also looked up among the requests.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../../sandbox/service/family'
import { test } from '../flow'
import { openPark } from '../home_tabs'

const disk = { cookie_info: cookieOf(newFamily().children[0]) }

test('a medal with its levels, and a finished task that goes through the plan', async ({ open }) => {
  const flow = await open({ disk })
  await openPark(flow, 4)
  await flow.tapFor('property/boxClick/4', 'achievement_main/iconList/0')
  await flow.step(1000)
  await flow.tapFor('achievement_main/iconList/0', 'achievement_win/btnClose')
  await flow.step(1000)
  await flow.tap('achievement_win/btnClose')
  await flow.step(1000)
  await flow.gone('achievement_win')
  await flow.tap('achievement_main/btnClose')
  await flow.gone('achievement_main')

  // A finished task is put into the plan, and brings its stars there.
  await flow.step(1000)
  await flow.tapFor('property/btnTask', 'game_task/taskList/0')
  await flow.step(1000)
  await flow.tap('game_task/taskList/0/btnPlan')
  // Its card is the last of those that stood ready.
  await flow.see('game_task/planList/5')
  await flow.step(1000)
  // Indexes start at 0, so this is the sixth card, and the tap relies on five others standing
  // before it.
  await flow.tapFor('game_task/planList/5', 'game_task_reward/btnReward')
  await flow.step(1000)
  await flow.tap('game_task_reward/btnReward')
  await flow.step(1000)
  await flow.gone('game_task_reward')
  expect((await flow.requests()).some(({ path, code }) => path === 'app/task/getReward' && code === 200)).toBe(true)
})
