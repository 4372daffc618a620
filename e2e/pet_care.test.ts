import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import { type Flow, test } from './flow'
import { seen, visitPet } from './visit_pet'

const disk = { cookie_info: cookieOf(newFamily().children[0]) }

/** What was used or bought, by its number in the store. */
const sent = async (flow: Flow, path: string) =>
  (await flow.requests())
    .filter((one) => one.path.endsWith(path))
    .map(({ body }) => (body as { item_id: number }).item_id)

/** Visits the pet for the first time, with the film that greets a child then. */
async function comeHome(flow: Flow, home: string) {
  await visitPet(flow, `${home}/panel`)
  await flow.step(1100)
  await seen(flow)
  await flow.step(4500)
}

/** Opens a room of the pet's by its door. */
async function enter(flow: Flow, from: string, door: string, room: string) {
  await flow.step(1500)
  await flow.tapFor(`${from}/${door}`, `${room}/mList/0`)
  await flow.step(1500)
}

/** Lays the first thing of the tray on the plate, and gives it to the pet. */
async function give(flow: Flow, room: string, times: number) {
  await flow.tap(`${room}/mList/0`)
  await flow.step(1500)
  await flow.tap(`${room}/plateHit`)
  await expect.poll(async () => (await sent(flow, 'useItem')).length).toBe(times)
  for (let i = 0; i < 5; i++) await flow.step(2000)
}

test('a hungry pet eats and is washed; what runs short is bought on the way', async ({ open }) => {
  const flow = await open({ disk })
  await comeHome(flow, 'mainSprite')
  await enter(flow, 'mainSprite', 'eat', 'eatMode')
  await give(flow, 'eatMode', 1)

  await flow.tapFor('eatMode/btnShop', 'store_mian/itemList/0')
  await flow.step(1000)
  await flow.tapFor('store_mian/itemList/0/btnBuy', 'store_details/btnBuy')
  await flow.step(1000)
  await flow.tapFor('store_details/btnBuy', 'store_succeed/btnGo')
  await flow.step(1000)
  await flow.tap('store_succeed/btnGo')
  await flow.gone('store_mian')
  expect(await sent(flow, 'itemFromStar')).toHaveLength(1)

  await enter(flow, 'eatMode', 'clean', 'cleanMode')
  await give(flow, 'cleanMode', 2)
  await flow.tapFor('cleanMode/btnBreak', 'mainSprite/panel')
})

test('a slow phone has rooms of its own', async ({ open }) => {
  const flow = await open({ disk, host: { device: 'phone', performance: 0 } })
  await comeHome(flow, 'mainSprite_low')
  await enter(flow, 'mainSprite_low', 'clean', 'cleanMode_low')
  await give(flow, 'cleanMode_low', 1)
  await flow.tapFor('cleanMode_low/btnBreak', 'mainSprite_low/panel')
})
