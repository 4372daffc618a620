/*
 * Checks the rules of the mall's two singletons: what the purse allows, how old wishes are
 * counted, and where the way back from the pet leads. Spies stand in for the server or the opening
 * page. As the singletons outlive a test, the child is made to leave after each one, which empties
 * the purse.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { EVENT_CHILD_LEFT } from '../../../common/events'
import {
  E_GOODS_TYPE_LIST_VALUE,
  E_NIBOS_EVENT,
  E_OPEN_MALL_TYPE,
  E_SALE_STATUS,
} from '../../../common/playground/mall'
import { EventNotice } from '../../../core/event/EventNotice'
import { nibos_proto } from '../../../core/request/service_client'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { start } from '../../../terrok/testing/start'
import { NibosMallControl } from './NibosMallControl'
import { NibosMallModel } from './NibosMallModel'

const { NORMAL, SELLOUT, LACKMONEY } = E_SALE_STATUS

const forget = () => EventNotice.instance().Emit(EVENT_CHILD_LEFT)

afterEach(() => {
  vi.restoreAllMocks()
  forget()
})

test('What can be had depends on the purse, which is nobody else’s', async () => {
  const control = NibosMallControl.getInstance()
  const state = (stock: number, price: number) => control.getGoodSaleState(stock, price)
  // The purse is still unknown, so even a price of 999 is for sale; only stock counts.
  expect([state(1, 999), state(0, 1)]).toEqual([NORMAL, SELLOUT])
  const purse = { respData: { qlb: 50, star: 50 } }
  vi.spyOn(nibos_proto, 'reqProto').mockResolvedValue(purse as never)
  const heard: string[] = []
  EventNotice.instance().AddNotice(E_NIBOS_EVENT.EVENT_FLUSH_WALLET, heard, () => heard.push('event'))
  // `heard` is also the receiver, without which the callback would be skipped.
  await NibosMallModel.getInstance().reqUserWallet(heard, () => heard.push('callback'))
  expect(heard).toEqual(['callback', 'event'])
  // Exactly 50 coins suffice for a price of 50. Stock is looked at first, so a sold-out good never
  // reports missing coins.
  expect([state(1, 50), state(1, 51), state(0, 51)]).toEqual([NORMAL, LACKMONEY, SELLOUT])
  forget()
  expect(NibosMallModel.getInstance().getUserWallet()).toBeUndefined()
})

test('a wish whose good is gone keeps no child from another exchange', async () => {
  const list = [{ goodsInfo: null }, { goodsInfo: { name: '风筝' } }]
  vi.spyOn(nibos_proto, 'reqProto').mockResolvedValue({ respData: { list, total: 2 } } as never)
  expect(await NibosMallModel.getInstance().countWishes('风筝')).toBe(1)
})

test('the way back from the pet leads to the tab of before, also after a restart', async () => {
  await start()
  CPlayerInfo.instance().setUserId(1)
  const control = NibosMallControl.getInstance()
  control.setEntranceView(E_OPEN_MALL_TYPE.RURIRE)
  control.openSpriteHome(E_GOODS_TYPE_LIST_VALUE.SPRITE_FOOD)
  // Plays the restart: the next instance begins with its default entrance and tab, so the expected
  // ones can only come from what `openSpriteHome` wrote.
  Reflect.set(NibosMallControl, 'one', undefined)
  const open = vi.spyOn(NibosMallControl.getInstance(), 'openNibosMainView').mockResolvedValue()
  await NibosMallControl.getInstance().comeBack()
  expect(open).toHaveBeenCalledWith(E_OPEN_MALL_TYPE.RURIRE, E_GOODS_TYPE_LIST_VALUE.SPRITE_FOOD)
})
