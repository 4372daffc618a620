/*
 * Looks after a pet in its rooms. The first test feeds it, buys in the shop that opens from
 * eatMode and goes straight on to cleanMode; the second washes it on a slow phone. Both end on the
 * pet's panel.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../../../sandbox/service/family'
import { test } from '../../flow'
import { comeHome, enter, give, sent } from '../../visit_pet'

const disk = { cookie_info: cookieOf(newFamily().children[0]) }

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
  // Exactly one purchase may have been sent; a tap that bought twice would make the list too long.
  expect(await sent(flow, 'itemFromStar')).toHaveLength(1)

  await enter(flow, 'eatMode', 'clean', 'cleanMode')
  await give(flow, 'cleanMode', 2)
  await flow.tapFor('cleanMode/btnBreak', 'mainSprite/panel')
})

test('a slow phone has rooms of its own', async ({ open }) => {
  // With performance 0 the pages end in _low; the first test sets no host and gets the plain
  // names.
  const flow = await open({ disk, host: { device: 'phone', performance: 0 } })
  await comeHome(flow, 'mainSprite_low')
  await enter(flow, 'mainSprite_low', 'clean', 'cleanMode_low')
  await give(flow, 'cleanMode_low', 1)
  await flow.tapFor('cleanMode_low/btnBreak', 'mainSprite_low/panel')
})
