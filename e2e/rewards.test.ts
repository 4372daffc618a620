/*
 * Three flows around what a child earns: medals and tasks on the map, a unit reviewed at the camp,
 * and a level of the challenge. Each opens a client of its own for the same child, so none builds
 * on what another has won. Within a flow the order counts, as each tap needs the page that the one
 * before has opened.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import { enterArena, takePrize } from './arena'
import { test } from './flow'
import { openPark } from './home_tabs'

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
  // Places count from zero, so this is the sixth card: five stand ready before the task is put
  // into the plan. Another number of ready cards in the sandbox's family moves it.
  await flow.tapFor('game_task/planList/5', 'game_task_reward/btnReward')
  await flow.step(1000)
  await flow.tap('game_task_reward/btnReward')
  await flow.step(1000)
  await flow.gone('game_task_reward')
  // A closed window doesn't prove that the stars were given, so the service's own answer is looked
  // up as well.
  expect((await flow.requests()).some(({ path, code }) => path === 'app/task/getReward' && code === 200)).toBe(true)
})

test('a unit is reviewed at the camp', async ({ open }) => {
  const flow = await open({ disk })
  await openPark(flow, 4)
  await flow.tapFor('property/boxClick/6', 'base_camp/mListDetail/1')
  await flow.step(1000)
  await flow.tap('base_camp/mListDetail/1/btnReviewOrthe')
  // Without `exact` the name would match any button that contains it in either case, such as
  // "Stage done".
  await flow.page.getByRole('button', { name: 'Done', exact: true }).click()
  await flow.see('explore_mian')
})

test('a level of the challenge, from the arena to its answers and the ranking', async ({ open }) => {
  const flow = await open({ disk })
  await enterArena(flow)
  await takePrize(flow)
  await flow.step(1000)
  await flow.tapFor('new_pkmain/btnUpGrade', 'upgrade_judge/btnStart')
  await flow.step(1000)
  await flow.tapFor('upgrade_judge/btnStart', 'upgrade_map/items/2')
  await flow.step(1500)
  // Played before, with mistakes: they are shown, and the level can be played again.
  await flow.tapFor('upgrade_map/items/2', 'upgrade_answer_daily/btnRegame')
  await flow.step(1000)
  await flow.tap('upgrade_answer_daily/btnRegame')
  await flow.page.getByRole('button', { name: 'All right' }).click()
  await flow.see('upgrade_answer_daily/titleIcon')
  await flow.step(1000)
  await flow.tap('upgrade_answer_daily/btnClose')
  await flow.step(1000)
  await flow.gone('upgrade_answer_daily')
  // Without a mistake it brings credit, which the map shows once it knows.
  await flow.see('upgrade_map/items/2/0')
  await flow.step(1000)
  // The cell that opened the answers before now leads to the draw, as the level has been won
  // without a mistake.
  await flow.tapFor('upgrade_map/items/2', 'upgrade_draw/btnDraw')
  await flow.step(1000)
  await flow.tap('upgrade_draw/btnDraw')
  await flow.see('upgrade_draw')
  // Nothing taps this page away: it has to go by itself in the time stepped here.
  await flow.step(5000)
  await flow.gone('upgrade_draw')
  await flow.step(1000)
  await flow.tapFor('upgrade_map/btnList', 'upgrade_list/list/0')
})
