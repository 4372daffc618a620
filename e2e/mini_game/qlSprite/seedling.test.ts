import { expect } from 'vitest'
import { cookieOf, newFamily } from '../../../sandbox/service/family'
import { type Flow, test } from '../../flow'
import { downloaded } from '../../home_tabs'
import { openAsNew } from '../../new_child'
import { seen, visitPet } from '../../visit_pet'

const needs = ['gzBox', 'jsBox', 'scBox', 'sfBox']

const asked = async (flow: Flow, path: string) =>
  (await flow.requests()).filter((one) => one.path.endsWith(path)).length

/** A second later, does the pet lie in its hammock, fast asleep? */
async function dozes(flow: Flow) {
  await flow.step(1000)
  return flow.client.evaluate(() => {
    const { find } = (window as unknown as { client: { find(path: string): { node: { curAniName: string } } } }).client
    return /stand[34]_/.test(find('sleepMode/qlSke').node.curAniName)
  })
}

// Days pass here at once, which a busy machine may not answer in time.
const WAKING = { timeout: 180_000 }
test('a seedling is looked after until it wakes, and then has a home and a bed', WAKING, async ({ open }) => {
  const flow = await openAsNew(open)
  await visitPet(flow, 'qlOne/map')
  await flow.step(1200)
  // It arrives with three films, a touch and one more.
  for (let i = 0; i < 3; i++) {
    await seen(flow)
    await flow.step(1200)
  }
  await flow.tap('qlOne/szTip')
  await seen(flow)

  // Each day it gets what it lacks, until the film of its waking begins.
  const film = flow.page.getByRole('button', { name: 'Seen or closed' })
  for (let days = 0; days < 8 && !(await film.isVisible()); days++) {
    for (const need of [...needs, ...needs]) {
      await flow.tap(`qlOne/${need}`)
      await flow.answered()
      await flow.step(9000)
    }
    await flow.page.request.post('/sandbox/later', { data: `${6 * 3_600_000}` })
    await flow.step(121_000)
    await flow.answered()
    await flow.step(5000)
    await flow.answered()
  }
  await film.click()
  await flow.see('mainSprite/panel')

  // The home greets it with a film of its own.
  await flow.step(1100)
  await film.click()
  await flow.step(4500)
  await flow.tapFor('mainSprite/sleep', 'sleepMode/plateHit')
  // It can be woken and put to bed once its data are here.
  await flow.answered()
  await flow.step(2000)
  await flow.answered()
  await flow.tap('sleepMode/plateHit')
  await flow.answered()
  await expect.poll(() => dozes(flow), { timeout: 20_000 }).toBe(true)
  await flow.tapFor('sleepMode/btnBreak', 'mainSprite/panel')
  await flow.step(6000)
  await flow.gone('mainSprite/qlSpSke')
  await flow.tapFor('mainSprite/btnBreak', 'property/boxClick/5')
})

test('on a slow phone the pet is called, fed and washed, and the way leads back to the playground', async ({
  open,
}) => {
  const flow = await open({
    disk: { cookie_info: cookieOf(newFamily().children[0]) },
    host: { device: 'phone', performance: 0 },
  })
  await visitPet(flow, 'mainSprite_low/panel')
  await flow.step(1100)
  await seen(flow)
  await flow.step(4500)
  await flow.tapFor('mainSprite_low/eat', 'eatMode/mList/0')
  await flow.step(2000)
  await flow.tap('eatMode/mList/0')
  await flow.step(1000)
  await flow.tap('eatMode/plateHit')
  await expect.poll(() => asked(flow, 'item/useItem')).toBe(1)
  await flow.step(6000)
  await flow.tapFor('eatMode/clean', 'cleanMode_low/mList/0')
  await flow.step(2000)
  await flow.tapFor('cleanMode_low/btnBreak', 'mainSprite_low/panel')
  await flow.step(6000)
  await flow.tap('mainSprite_low/btnBreak')
  // The home looks after the packages once more.
  await downloaded(flow).click()
  await flow.see('property/boxClick/5')
}, 120_000)
