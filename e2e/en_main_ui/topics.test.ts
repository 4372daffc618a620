/*
 * Takes one child through its first steps in the English course and another through a monthly
 * test. The first test needs answers ordered in advance, so that the service treats the boy as new
 * to the course; the second uses the girl as she is. Between taps the client's time is moved on,
 * so that windows have come to rest before the next one.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../../sandbox/service/family'
import { test } from '../flow'
import { downloaded } from '../home_tabs'

const [girl, boy] = newFamily().children
const disk = { cookie_info: cookieOf(boy) }
/** He has neither an account of the English course nor an English name. */
const replies = [
  { path: 'api_index.php/stellan/user/checkZorvuUser', reply: { code: 200, data: { userId: 0, leadsEnable: -1 } } },
  {
    path: 'api_index.php/index/my/info',
    reply: { code: 200, data: { ...boy.record, englishNickName: '' } },
    times: 9,
  },
]

test('the first English lesson is claimed, a name chosen, and a topic looked into', async ({ open }) => {
  // The ordered answers are in place before the client loads, so its very first questions already
  // get them.
  const flow = await open({ host: { device: 'pc' }, disk, replies })
  await flow.see('page_class/panel_list/0')
  await flow.step(1000)
  // A parent has proved to be one.
  await flow.page.evaluate(() =>
    window.sandbox.send('resp_verify_result', { moduleName: 'english_entrnce', result: true }),
  )
  await flow.tapFor('en_registed/btnLing', 'tips_view')
  await flow.gone('en_registed')
  await flow.step(3000)
  await downloaded(flow).click()

  // The English home asks who he is.
  await flow.see('en_get_userinfo/btnSelName')
  await flow.step(1000)
  // The name is picked in a window of its own, which must close before the questions beneath it
  // can be answered.
  await flow.tapFor('en_get_userinfo/btnSelName', 'en_set_stellan_name/listSelName/1')
  await flow.tap('en_set_stellan_name/listSelName/1')
  await flow.tap('en_set_stellan_name/btnSave')
  await flow.gone('en_set_stellan_name')
  await flow.step(1000)
  await flow.tap('en_get_userinfo/listStr/0')
  await flow.tap('en_get_userinfo/btnSubmit')
  await flow.gone('en_get_userinfo')
  // The video about lessons.
  await flow.page.getByRole('button', { name: 'Back' }).click()
  const saved = (await flow.requests()).find(({ path }) => path.endsWith('stellan/user/edit'))
  // The name at index 1 of the list is the one that must reach the service.
  expect(saved?.body).toMatchObject({ nickName: 'Tom' })

  // Topics
  await flow.step(3000)
  await flow.tapFor('en_main_view/btnRecord', 'en_topic_list/listOne/0/imgBtnCenter')
  await flow.step(1000)
  await flow.tapFor('en_topic_list/listOne/0/imgBtnCenter', 'en_topic_detail_list/btnClose')
})

test('a month’s test is taken at the host, and its report can be seen', async ({ open }) => {
  const flow = await open({ host: { device: 'pc' }, disk: { cookie_info: cookieOf(girl) } })
  await flow.see('home_enter/page_class/panel_list')
  await flow.tap('home_enter/box_english')
  await downloaded(flow).click()
  await flow.see('en_main_view/boxCards/2')
  await flow.step(3000)
  await flow.tapFor('en_main_view/btnEvaluation', 'en_assessment_center/btnMonth')
  await flow.step(1500)
  // The last month's; before it stand those that were taken.
  const month = 'en_month_list/panOne/4'
  await flow.tapFor('en_assessment_center/btnMonth', `${month}/btnEvalation`)
  await flow.step(1500)
  // Draws the strip 250 pixels to the left by its third card, which brings the fifth within reach
  // of a tap.
  await flow.swipe('en_month_list/panOne/2', -250)
  await flow.step(1500)
  await flow.tap(`${month}/btnEvalation`)
  await flow.page.getByRole('button', { name: 'Done', exact: true }).click()
  // Once the test is done at the host, the same card offers its report.
  await flow.see(`${month}/btnLookReport`)
})
