/*
 * Goes from the playground into the camp and reviews the second entry of its list; once the review
 * is ended with Done, explore_mian must appear.
 */
import { cookieOf, newFamily } from '../../sandbox/service/family'
import { test } from '../flow'
import { openPark } from '../home_tabs'

const disk = { cookie_info: cookieOf(newFamily().children[0]) }

test('a unit is reviewed at the camp', async ({ open }) => {
  const flow = await open({ disk })
  await openPark(flow, 4)
  await flow.tapFor('property/boxClick/6', 'base_camp/mListDetail/1')
  await flow.step(1000)
  await flow.tap('base_camp/mListDetail/1/btnReviewOrthe')
  await flow.page.getByRole('button', { name: 'Done', exact: true }).click()
  await flow.see('explore_mian')
})
