/*
 * Buys two things in the mall, one for coins and one for stars, and checks the purse by the labels
 * the child sees. The test is one long path: each purchase changes the balance and closes its
 * windows, so the later steps rely on the earlier ones. The labels are read inside the client by
 * their path and polled until they show the expected words.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../../sandbox/service/family'
import { test } from '../flow'
import { downloaded, openStudy } from '../home_tabs'

/**
 * The balances below belong to the second child of the family.
 */
const disk = { cookie_info: cookieOf(newFamily().children[1]) }

test('a kite for coins and an apple for stars: from the home to the wishes, the bill and back', async ({ open }) => {
  const flow = await open({ disk })
  // The path is completed out here and handed over, as the function in the page can't see node. It
  // expects the label to exist, so the mall must be open.
  const text = (node: string) =>
    flow.client.evaluate(
      (path) =>
        (window as unknown as { client: { find(path: string): { node: { text: string } } } }).client.find(path).node
          .text,
      `nibos_mall_main/${node}`,
    )
  /** Waits for the purse's answer, too. */
  const says = (node: string, words: string) => expect.poll(() => text(node)).toBe(words)
  await openStudy(flow)
  await flow.tap('page_study/btn_nibosMall')
  await downloaded(flow).click()

  // A good waits for the parents' consent, and its coins are gone at once.
  await flow.see('nibos_mall_main/listOne/1')
  // The balance before buying, without which the 800 further down would prove nothing.
  await says('labMyNibosCoin', '860')
  await flow.step(1000)
  await flow.tapFor('nibos_mall_main/listOne/1', 'goods_details/btnGoBuy')
  await flow.step(1000)
  await flow.tapFor('goods_details/btnGoBuy', 'nibos_buy_yes/btnYesChange')
  await flow.step(1000)
  await flow.tapFor('nibos_buy_yes/btnYesChange', 'nibos_buy_success_tip')
  await flow.step(1000)
  await flow.tap('nibos_buy_success_tip/btnKnow')
  await flow.gone('nibos_buy_success_tip')
  await flow.step(1000)
  await flow.tap('goods_details/btnBack')
  await flow.gone('goods_details')
  // The kite took 60 coins: 860 - 60 = 800.
  await says('labMyNibosCoin', '800')
  await says('labNewWish', '最新心愿：彩虹风筝')
  await flow.step(1000)
  await flow.tapFor('nibos_mall_main/imgLookAllNibos', 'wish_goods/box_bubble')
  await flow.step(1000)
  await flow.tapFor('wish_goods/box_bubble', 'bill_page/list_bill/0')
  await flow.step(1000)
  await flow.tap('bill_page/img_close')
  await flow.gone('bill_page')

  // Food for the pet is there at once.
  await flow.step(1000)
  // Changes to the goods that are paid for with stars; the same list then shows other things.
  await flow.tap('nibos_mall_main/boxSelectCustom/1')
  await flow.step(1000)
  await flow.tapFor('nibos_mall_main/listOne/0', 'props_details/btnGoExChange')
  await flow.step(1000)
  await flow.tapFor('props_details/btnGoExChange', 'sprite_buy_success_tip/btnNoAction')
  await flow.step(1000)
  await flow.tap('sprite_buy_success_tip/btnNoAction')
  await flow.gone('sprite_buy_success_tip')
  // Stars are counted apart from coins, in a label of their own.
  await says('labMyStar', '1520')
  await flow.step(1000)
  await flow.tap('nibos_mall_main/btnClose')
  await flow.gone('nibos_mall_main')
  await flow.see('page_study/btn_nibosMall')
})
