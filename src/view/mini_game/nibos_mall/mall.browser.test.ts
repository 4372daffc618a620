/*
 * Runs the mall's pages in a browser against a pretended service and checks what the child would
 * see. Before each test startPages opens a fresh client; client.host.service maps a path to its
 * answer, and client.host.requests records what was asked. Time moves by hand through pass, so a
 * test sets the answers, opens a page, lets time go by and then looks at the page or the model.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../clock/clock'
import { loader } from '../../../engine/loader/loader'
import type { Label } from '../../../engine/nodes/label'
import { paint } from '../../../engine/testing'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { NibosMallModel } from '../../../model/mini_game/nibos_mall/NibosMallModel'
import { terrok } from '../../../terrok/terrok'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../../testing'
import { openPad } from '../qlSprite/testing'
import { bill_page } from './bill_page'
import { convert_rule } from './convert_rule'
import { goods_details } from './goods_details'
import { nibos_buy_yes } from './nibos_buy_yes'
import { nibos_mall_main } from './nibos_mall_main'
import { props_details } from './props_details'
import { wish_goods } from './wish_goods'

let client: Client

beforeAll(openPad)
beforeEach(async () => {
  client = await startPages({
    goods_details,
    nibos_buy_yes,
    props_details,
    bill_page,
    convert_rule,
    nibos_mall_main,
    wish_goods,
  })
})
// The models are singletons, so a spy left on one of them would reach into the next test.
afterEach(() => void vi.restoreAllMocks())

/**
 * Moves the clock first and then lets the work settle that this has set off. A step that waits for
 * an answer and then for a timer needs two calls.
 */
async function pass(ms: number) {
  clock.advance(ms)
  await settle()
}

test('pictures that a good had on its page before stand below each other again', async () => {
  const file = await paint(30, 40).convertToBlob()
  // Answers one single fetch with a painted picture, 30 wide and 40 high.
  vi.spyOn(window, 'fetch').mockResolvedValueOnce(new Response(file))
  // Loaded ahead, so the page finds the picture there already, and its events come as soon as the
  // skin is set.
  await loader.load('a.png')
  const good = { goodsName: '风筝', img: [], skuList: [{ niboPrice: 1 }], detailsMedia: ['a.png', 'a.png'] }
  client.host.service['physicalGoods/detail'] = good
  const page = await client.open<goods_details>('goods_details', E_UI_TYPE.LAYER_3, { goodsId: 1 })
  await pass(100)
  // The second picture starts where the first, 40 high, ends. Both would stay at 0 if the page
  // listened too late.
  expect(page.boxAddImg.children.map(({ y }) => y)).toEqual([0, 40])
})

test('after a restart as many pieces are chosen as before', async () => {
  client.host.service['physicalGoods/detail'] = { goodsName: '风筝', skuList: [{ niboPrice: 30, nowStock: 9 }] }
  const thing = { data: { type: 1, name: '苹果', buyPrice: 8 } }
  const good = { goodsId: 1 }
  const tap = undefined as never
  const goods = await client.open<goods_details>('goods_details', E_UI_TYPE.LAYER_3, good)
  const props = await client.open<props_details>('props_details', E_UI_TYPE.TIPS, thing)
  await pass(100)
  // One tap each raises the number from 1 to 2.
  goods.btnAdd.event('click', tap)
  props.imgAddNum.event('click', tap)
  const [model, proto] = ['test', '']
  await terrok.closeUI({ proto, model, page: 'goods_details', type: E_UI_TYPE.LAYER_3 })
  await terrok.closeUI({ proto, model, page: 'props_details', type: E_UI_TYPE.TIPS })
  // The copies share no object with the closed pages, so the number can come back only through the
  // saved parameters.
  const saved = structuredClone([good, thing])
  const again = await client.open<goods_details>('goods_details', E_UI_TYPE.LAYER_3, saved[0])
  const other = await client.open<props_details>('props_details', E_UI_TYPE.TIPS, saved[1])
  await pass(100)
  // Two pieces each: 2 × 30 and 2 × 8.
  expect([again.labPriceAll.text, other.labAllPrice.text]).toEqual(['60', '16'])
})

test('a price of five digits leaves room for its coin', async () => {
  const page = await client.open<nibos_mall_main>('nibos_mall_main', E_UI_TYPE.LAYER_2, { entrance: 0, jump: 0 })
  await pass(1000)
  // The row goes straight into the list, so the width is tested without a good from the service.
  page.listOne.array = [{ labNibosPrice: '12800', starBox: { labNibosPrice: '12800' } }] as never
  const card = page.listOne.getCell(0)!
  for (const place of [card, card.childByName('starBox')!]) {
    const price = place.childByName<Label>('labNibosPrice')!
    expect(price.textWidth).toBeLessThanOrEqual(price.width)
  }
})

test('a shelf that nobody touches stays where it is, also if the mall does not answer', async () => {
  const list = Array.from({ length: 30 }, (_, i) => ({
    goodsId: i,
    goodsName: `${i}`,
    skuList: [{ niboPrice: 1, nowStock: 9 }],
  }))
  client.host.service['physicalGoods/list'] = { list, total: 30 }
  const page = await client.open<nibos_mall_main>('nibos_mall_main', E_UI_TYPE.LAYER_2, { entrance: 0, jump: -1 })
  await pass(1000)
  await pass(1000)
  page.listOne.scroll.value = 500
  // Unfolds the page and gives it time for a request and what follows, then tells whether the list
  // is visible and where it stands.
  const look = async (isAlone?: boolean) => {
    page.onPageUnfold(isAlone)
    await pass(100)
    await pass(1000)
    return [page.listOne.visible, page.listOne.scroll.value]
  }
  expect(await look(true)).toEqual([true, 500])
  // This 500 is the failing answer of the service and has nothing to do with the scroll's place of
  // 500.
  client.host.service['physicalGoods/list'] = 500
  expect(await look(true)).toEqual([true, 500])
  client.host.service['physicalGoods/list'] = { list, total: 30 }
  // Unfolded without the flag, the shelf does go back to its start, which shows that the flag is
  // what kept it in place.
  expect(await look()).toEqual([true, 0])
})

test('what didn’t come isn’t shown as nothing, and can be asked for again', async () => {
  const page = await client.open<wish_goods>('wish_goods', E_UI_TYPE.LAYER_2)
  await pass(100)
  // No answer has been set for the list yet, so the first request fails and the button is offered.
  expect(page.btnAgain.visible).toBe(true)
  client.host.service['physicalGoods/list'] = { list: [], total: 0 }
  page.btnAgain.event('click', undefined as never)
  await pass(100)
  // An empty list is an answer: the button goes, and the notice may now speak of 0 pieces.
  expect([page.btnAgain.visible, page.lab_notice.text]).toEqual([false, expect.stringContaining('0件')])
})

test('who asks again after a bad start gets the purse and the tabs, too', async () => {
  const { service } = client.host
  // Makes the purse unknown whatever the model holds, so the page has to ask for it.
  vi.spyOn(NibosMallModel.getInstance(), 'getUserWallet').mockReturnValue(undefined)
  const page = await client.open<nibos_mall_main>('nibos_mall_main', E_UI_TYPE.LAYER_2, { entrance: 0, jump: -1 })
  await pass(1000)
  const tabs = () => page.boxSelectCustom.children.filter(({ visible }) => visible).length
  expect([page.btnAgain.visible, page.labMyStar.text, tabs()]).toEqual([true, '---', 1])
  // Set up after the page has opened, so it counts the requests of the second try alone. The real
  // method still runs.
  const asking = vi.spyOn(NibosMallModel.getInstance(), 'reqUserWallet')
  service['/app/sprite/info'] = { sprite: { level: 5 }, bag: [] }
  page.btnAgain.event('click', undefined as never)
  await pass(1000)
  expect([asking.mock.calls.length, tabs()]).toEqual([1, 4])
  // Another tab isn't empty as long as nobody knows.
  expect(page.imgNoListShow.visible).toBe(true)
  page.setLocationTo(1)
  expect(page.imgNoListShow.visible).toBe(false)
})

// Each row is a list of arguments, hence the double brackets: [[]] hands over an empty list.
test.each([[null], [[]], [{}], [''], [500]])(
  'a good of which the mall says %j comes later by itself',
  async (senseless) => {
    client.host.service['physicalGoods/detail'] = senseless
    const page = await client.open<goods_details>('goods_details', E_UI_TYPE.LAYER_3, { goodsId: 1 })
    await pass(100)
    // The name is still blank, and the child has been told exactly once.
    expect([page.labGoodsName.text, client.asked.filter((one) => one.page === 'tips_view')]).toEqual([
      '',
      [expect.anything()],
    ])
    client.host.service['physicalGoods/detail'] = { goodsName: '风筝', skuList: [{ niboPrice: 1 }] }
    // As long as goods_details waits before it asks again; the shorter pass after it lets the
    // answer be drawn.
    await pass(8000)
    await pass(100)
    expect(page.labGoodsName.text).toBe('风筝')
  },
)

test('a purse that the mall doesn’t tell leaves the one that is known, and texts are numbers', async () => {
  const model = NibosMallModel.getInstance()
  // Amounts come as texts here, while the model is expected to hold the numbers 120 and 30.
  client.host.service['StarShop/credits'] = { qlb: '120', star: '30' }
  await model.reqUserWallet()
  for (const senseless of [null, [], {}, '']) {
    client.host.service['StarShop/credits'] = senseless
    // The request may reject such an answer; what counts is that the purse from before survives
    // it.
    await model.reqUserWallet().catch(() => {})
  }
  expect(model.getUserWallet()).toMatchObject({ qlb: 120, star: 30 })
})

test('who is refused a good sees how many coins are left: they may be gone on another device', async () => {
  const { service } = client.host
  // The good costs 60 and the service knows of 20 coins, so the order is refused and the purse has
  // to be read anew.
  Object.assign(service, {
    createOrderNo: { orderNumber: '1', sign: '1' },
    'my/physicalGoods/list': { list: [], total: 0 },
    'physicalGoods/detail': { skuList: [{ skuId: 1, niboPrice: 60 }] },
    placeOrder: 41003,
    'StarShop/credits': { qlb: 20, star: 3 },
  })
  const buyData = { goodsName: '风筝', selNum: 1, onePrice: 60, goodsId: 1, skuId: 1 }
  const page = await client.open<nibos_buy_yes>('nibos_buy_yes', E_UI_TYPE.TIPS, { buyData })
  await pass(100)
  page.btnYesChange.event('click', undefined as never)
  await pass(100)
  expect(NibosMallModel.getInstance().getUserWallet()?.qlb).toBe(20)
})

test('the mall shows what a thing has cost while the thanks for it still load', async () => {
  const page = await client.open<props_details>('props_details', E_UI_TYPE.TIPS, { data: { type: 1, buyPrice: 8 } })
  vi.spyOn(CGameInfo.instance().store, 'reqBuyItem').mockResolvedValue({ count: 1 } as never)
  // The page of thanks stays pending for good. If the purse were asked for after it, the 7 stars
  // below would not arrive.
  vi.spyOn(terrok, 'openUI').mockReturnValue(new Promise(() => {}))
  client.host.service['StarShop/credits'] = { qlb: 20, star: 7 }
  page.btnGoExChange.event('click', undefined as never)
  await pass(100)
  expect(NibosMallModel.getInstance().getUserWallet()?.star).toBe(7)
})

test('a large amount stays on its plate on the bill', async () => {
  const line = { tranReasonName: '上课', getTime: '', count: 999_999 }
  client.host.service['qlb/income'] = { list: [line], total: 1 }
  const { list_bill } = await client.open<bill_page>('bill_page', E_UI_TYPE.LAYER_2, {})
  await pass(100)
  const row = list_bill.getCell(0)!
  const amount = row.childByName<Label>('lab_count')!
  expect(amount.text).toBe('+999999')
  // Compares the right end of the text with the row's width less a margin, since the text may be
  // wider than its label.
  expect(amount.x + amount.textWidth).toBeLessThan(row.width - 26)
})

test.each([[undefined], [{ qlb: 20, star: 3 } as never]])(
  'a bill has no empty notice: the purse is %j',
  async (purse) => {
    vi.spyOn(NibosMallModel.getInstance(), 'getUserWallet').mockReturnValue(purse)
    // The request for the purse fails in both cases, so the notice can come only from a purse that
    // is known already.
    client.host.service['StarShop/credits'] = 500
    const { box_notice } = await client.open<bill_page>('bill_page', E_UI_TYPE.LAYER_2, {})
    await pass(100)
    expect(box_notice.visible).toBe(!!purse)
  },
)

test('a bill whose next page fails asks for it once at each pull', async () => {
  const line = { tranReasonName: '上课', getTime: '', count: 1 }
  // 12 of 20 entries leave more to ask for, so reaching the end starts a request.
  const first = { list: Array(12).fill(line), total: 20 }
  client.host.service['qlb/income'] = first
  const { list_bill } = await client.open<bill_page>('bill_page', E_UI_TYPE.LAYER_2, {})
  await pass(100)
  // From here on the path has no answer, and each further page fails.
  delete client.host.service['qlb/income']
  const { scroll } = list_bill
  for (let pull = 1; pull < 3; pull++) {
    scroll.event('start')
    // Reaches the end twice within one pull. The first time asks and fails, the second must stay
    // quiet.
    for (const back of [5, 0, 3, 0]) {
      scroll.value = scroll.max - back
      await pass(50)
    }
    // The page that came, plus one request for each pull: 2 after the first, 3 after the second.
    expect(client.host.requests.filter(({ path }) => path.endsWith('qlb/income'))).toHaveLength(1 + pull)
  }
})

test('a rule that opens at the lower edge, or below a long one that shuts, can be read', async () => {
  // Each text is long enough that an opened rule changes the places of those below by a lot.
  const qlb = Array.from({ length: 12 }, () => ({ title: '青栗币', content: '每一枚可以保存一年。'.repeat(20) }))
  client.host.service['StarShop/rules'] = { qlb, starPictureUrl: '' }
  const { rulelist } = await client.open<convert_rule>('convert_rule', E_UI_TYPE.TIPS, { type: 1 })
  await pass(100)
  // Opening 5 shuts 4, which stands above it, so row 5 moves up while its own text unfolds.
  for (const index of [4, 5]) {
    const row = rulelist.getCell(index)!
    row.btn_open.event('click', undefined as never)
    // Outlasts the 200 ms in which the list scrolls to the opened rule.
    await pass(500)
    const { value } = rulelist.scroll
    expect(row.y).toBeGreaterThanOrEqual(value)
    expect(row.y + row.lab_content.y + row.lab_content.height).toBeLessThanOrEqual(value + rulelist.height)
    // Scrolls down into the open rule, so that in the next round row 5 can end up above the
    // visible part once rule 4 is shut.
    rulelist.scroll.value = row.y + 400
  }
})
