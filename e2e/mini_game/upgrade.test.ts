/*
 * Takes one level of the challenge from the arena through its old answers, a second play and its
 * credit to the ranking. The same item of the map is tapped twice and leads to different places:
 * first to the answers of the earlier play, then to the draw. There is no expect, so the test
 * rests on the nodes that its steps wait for.
 */
import { cookieOf, newFamily } from '../../sandbox/service/family'
import { enterArena, takePrize } from '../enter_arena'
import { test } from '../flow'

const disk = { cookie_info: cookieOf(newFamily().children[0]) }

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
  await flow.tapFor('upgrade_map/items/2', 'upgrade_draw/btnDraw')
  await flow.step(1000)
  await flow.tap('upgrade_draw/btnDraw')
  // The draw still stands after the tap and leaves during the next five seconds, so it is looked
  // for before them and must be gone after.
  await flow.see('upgrade_draw')
  await flow.step(5000)
  await flow.gone('upgrade_draw')
  await flow.step(1000)
  await flow.tapFor('upgrade_map/btnList', 'upgrade_list/list/0')
})
