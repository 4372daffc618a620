/*
 * Drives the star store by taps, from the shelves through buying to the bill, with a Park giving
 * the server's answers. Before each test there is a new Park, a balance of 100 stars, and a store
 * with its food shelf chosen. Buying lowers `star` and `info` reports it, so the stars that a page
 * shows and those that were spent come from one count. Time has to pass after a tap before the
 * pages can be looked at.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { EVENT_STORE_GO } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { finger } from '../../../engine/pointer/finger'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, startPages } from '../../testing'
import { openPad, Park, pass } from '../qlSprite/testing'
import { store_bill } from './store_bill'
import { store_details } from './store_details'
import { store_failed } from './store_failed'
import { store_mian } from './store_mian'
import { store_succeed } from './store_succeed'

let park: Park
let client: Client
let shop: store_mian
let star: number

const thing = (id: number, type: number, subType: number, buyPrice = 10) => ({
  id,
  type,
  subType,
  buyPrice,
  name: `第${id}件`,
  iconFileUrl: `${id}.png`,
})
/**
 * Keyed by the type that is asked for. On shelf 1 the things 2 and 3 are of kind 1, so choosing
 * that kind shows '2 3'; nothing is of kind 3, which leaves the shelf empty. Thing 3 is the locked
 * one.
 */
const shelves: Record<number, object> = {
  1: {
    new: [thing(1, 1, 2)],
    normal: [thing(2, 1, 1, 30)],
    locked: [{ ...thing(3, 1, 1), name: null, spriteLevel: 9 }],
  },
  2: { normal: [thing(4, 2, 1)] },
}

beforeAll(openPad)
beforeEach(async () => {
  park = new Park()
  star = 100
  Object.assign(park.answers, {
    info: () => ({ sprite: { star } }),
    listByWeight: ({ type }: { type: number }) => shelves[type],
    itemFromStar({ item_id, count }: { item_id: number; count: number }) {
      // Has to agree with the prices on the shelves: 30 for thing 2, 10 for the others.
      star -= count * (item_id === 2 ? 30 : 10)
      return {}
    },
  })
  client = await startPages({ store_mian, store_details, store_succeed, store_failed, store_bill })
  shop = await client.open('store_mian', E_UI_TYPE.TIPS, 2 as never)
  await pass(800)
  await tap(shop.btnFood)
})
afterEach(() => void vi.restoreAllMocks())

async function tap(at: Parameters<typeof finger.tap>[0], ms = 300) {
  finger.tap(at)
  await pass(ms)
}
const shown = () => shop.itemList.array.map((_, i) => shop.itemList.getCell(i)!.icon.skin.replace('.png', '')).join(' ')

/** Opens the page of a thing on the shelf. */
async function take(index: number) {
  await tap(shop.itemList.getCell(index)!.btnBuy, 2000)
  return client.find<store_details>('store_details')
}

test('the shelf that was chosen last shows, whatever answers first; kinds choose from it', async () => {
  expect(shown()).toBe('1 2 3')
  // The answers are held back until park.answer(), so three requests are open at once. Clean was
  // chosen last, so its thing 4 must show.
  park.wait()
  await tap(shop.btnClean)
  await tap(shop.btnFood)
  await tap(shop.btnClean)
  await tap(shop.tabList.getCell(1)!)
  // A shelf that is still on its way must not be called empty.
  expect(shop.noData.visible).toBe(false)
  await park.answer()
  expect(shown()).toBe('4')
  await tap(shop.btnFood)
  await tap(shop.tabList.getCell(1)!)
  expect(shown()).toBe('2 3')
  await tap(shop.tabList.getCell(3)!)
  expect([shop.itemList.visible, shop.noData.visible]).toEqual([false, true])
  // The open shelf shows all of it again.
  await tap(shop.btnFood)
  expect(shown()).toBe('1 2 3')
  // A second tap asks again for what got lost.
  const { listByWeight } = park.answers
  // With 500 in place of the things the request brings nothing, and the shelf counts as empty.
  park.answers.listByWeight = 500
  await tap(shop.btnClean)
  expect(shop.noData.visible).toBe(true)
  park.answers.listByWeight = listByWeight
  await tap(shop.btnClean)
  expect(shown()).toBe('4')
})

test('what the pet is too young for is not sold', async () => {
  // Index 2 is the locked thing: its tap shows a tip and no store_details.
  expect(await take(2)).toBeUndefined()
})

test('two quick taps buy once; the bill knows it, and the child can use it at once', async () => {
  const details = (await take(0))!
  await tap(details.add)
  // No time passes after this tap, so the next one comes while the first purchase is still
  // running.
  finger.tap(details.btnBuy)
  await tap(details.btnBuy, 3000)
  // One request for two pieces: 100 - 2 × 10 leaves 80.
  expect([park.bodies('itemFromStar'), star]).toEqual([[{ item_id: 1, count: 2, source: '购买道具' }], 80])
  await tap(client.find<store_succeed>('store_succeed')!.btnNot, 1000)
  await tap(details.closeBtn, 1000)
  expect([client.find('store_details'), shop.starFc.value]).toEqual([undefined, '80'])
  await tap(shop.btnBill, 1500)
  const bill = client.find<store_bill>('store_bill')!
  expect([bill.lowBeforFc, bill.lowCostFc, bill.lowLaterFc].map(({ value }) => Number(value))).toEqual([100, 20, 80])
  await tap(bill.lowBtnClose, 1000)

  await tap((await take(0))!.btnBuy, 3000)
  await tap(client.find<store_succeed>('store_succeed')!.btnGo, 3000)
  expect([client.find('store_mian'), client.asked.at(-1)?.page]).toEqual([undefined, 'eatMode'])
})

test('over the playground, the map leads where a thing is used', async () => {
  const map = await client.open('property', E_UI_TYPE.LAYER_1)
  EventNotice.instance().Emit(EVENT_STORE_GO, 1)
  await pass(3000)
  // With `property` open on LAYER_1 the store closes, but does not ask for eatMode itself.
  expect([client.find('store_mian'), client.asked.filter(({ page }) => page === 'eatMode')]).toEqual([undefined, []])
  map?.destroy()
})

test('who leaves the store before a slow server answers hears that it was bought, and has it', async () => {
  const details = (await take(0))!
  park.wait()
  await tap(details.btnBuy)
  await tap(details.closeBtn, 1000)
  await tap(shop.btnClose, 1000)
  await park.answer()
  await pass(1000)
  // One second after the answer the SUSPENSE of 1500 in store_details is still running, so this
  // counts before the purchase is announced. The one `info` more comes after it.
  const before = park.count('info')
  await pass(2000)
  expect([client.asked.at(-1), park.count('info')]).toMatchObject([
    { page: 'tips_view', params: { str: '购买成功！' } },
    before + 1,
  ])
})

test('a thing that has become dearer shows its price, and is bought after another yes', async () => {
  const details = (await take(0))!
  await tap(details.add)
  const { listByWeight } = park.answers
  // Thing 1 now costs 15 instead of 10, so two of them cost 30. The first yes sends no purchase
  // and only brings the new price to the page; the second one buys.
  park.answers.listByWeight = { normal: [thing(1, 1, 2, 15)] }
  await tap(details.btnBuy, 3000)
  expect([details.price, details.totalPrice].map(({ value }) => Number(value))).toEqual([15, 30])
  expect([client.asked.at(-1)?.page, park.count('itemFromStar')]).toEqual(['tips_view', 0])
  await tap(details.btnBuy, 3000)
  expect([!!client.find('store_succeed'), park.count('itemFromStar')]).toEqual([true, 1])
  park.answers.listByWeight = listByWeight
})

test('too few stars buy nothing, and a refusal costs nothing', async () => {
  // 25 stars are too few for thing 2 at 30, so the purchase is not even sent.
  star = 25
  const details = (await take(1))!
  await tap(details.btnBuy, 1500)
  expect([park.count('itemFromStar'), !!client.find('store_failed')]).toEqual([0, true])
  await tap(client.find('store_failed')!, 1000)
  // 50 stars are enough, so this time the request goes out and is refused. The function that
  // lowers `star` has been replaced, and the balance stays at 50.
  star = 50
  park.answers.itemFromStar = 30040
  await tap(details.btnBuy, 3000)
  expect([client.find('store_details'), client.find('store_succeed'), shop.starFc.value]).toEqual([
    undefined,
    undefined,
    '50',
  ])
})
