import { expect, vi } from 'vitest'
import { cookieOf, newFamily } from '../../sandbox/service/family'
import { type Flow, test } from '../flow'
import { downloaded, openPark } from '../home_tabs'

const [girl] = newFamily().children

/** From the home through the playground into the castle; the first time it begins with a film. */
async function enter(flow: Flow) {
  const button = (name: string) => flow.page.getByRole('button', { name }).click()
  await openPark(flow, 0)
  // What opens the playground lies over it for a while, and takes the first taps.
  const enterCastle = async () => {
    await flow.tap('property/boxClick/0')
    await downloaded(flow).click({ timeout: 4000 })
  }
  await vi.waitFor(enterCastle, { timeout: 30_000 })
  await button('Seen or closed')
  await flow.see('tower/guideFinger')
  await flow.step(2000)
  return button
}

test('over a map from level to level: a box, a result, its wrong questions again, and back to the castle', async ({
  open,
}) => {
  const flow = await open({ disk: { cookie_info: cookieOf(girl) }, host: { device: 'pad' } })
  const button = await enter(flow)
  await flow.tap('tower/btnLevel')
  await button('Seen or closed')
  await flow.see('infant_1/img_box')
  await flow.step(2000)
  // The box that is ready comes first.
  await flow.tap('infant_1/itemBox/2')
  await flow.see('reward_win/btnTake')
  await flow.step(500)
  await flow.tap('reward_win/btnTake')
  await flow.gone('reward_win')
  await flow.step(1200)
  await flow.tap('infant_1/itemBox/4')
  await flow.step(1000)
  await button('One wrong')
  await flow.see('settle_win/list')
  await flow.step(3500)
  await flow.tap('settle_win/btnRedo')
  await button('All right')
  await flow.see('settle_win/list')
  await flow.step(3500)
  await flow.tap('settle_win/btnContinue')
  await flow.gone('settle_win')
  await flow.step(1000)
  await flow.tapFor('infant_1/btnBack', 'tower/btnDailyWork')
  // Who has been on a map is shown the next way.
  await flow.see('tower/guideFinger')
  const plays = (await flow.requests()).filter(({ path }) => path === 'app/Homework/play')
  expect(plays.map(({ body }) => (body as { redo: boolean }).redo)).toEqual([false, true])
})

test('the daily practice: the first visit, a level, its result, and back to the castle', async ({ open }) => {
  const flow = await open({ disk: { cookie_info: cookieOf(girl) }, host: { device: 'phone' } })
  const button = await enter(flow)
  await flow.tap('tower/btnDailyWork')
  await flow.see('daily_map/tipBox')
  await flow.step(1000)
  await flow.tap('daily_map/btnTipClose')
  await flow.gone('daily_map/tipBox')
  // Four levels have hearts; boxes stand between them.
  await flow.tap('daily_map/itemBox/6')
  await flow.step(2000)
  await button('All right')
  await flow.see('settle_win_daily/list')
  await flow.step(3500)
  await flow.tap('settle_win_daily/btnContinue')
  await flow.gone('settle_win_daily')
  await flow.step(1000)
  await flow.tapFor('daily_map/btnBack', 'tower/btnLevel')
})
