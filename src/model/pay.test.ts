import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { type Child, newFamily } from '../../sandbox/service/family'
import { goodsIn } from '../../sandbox/service/playground/mall'
import { TICKET } from '../../sandbox/service/playground/shop'
import { countOf, give } from '../../sandbox/service/playground/wallet'
import mall from '../../sandbox/service/routes/playground/mall'
import park from '../../sandbox/service/routes/playground/park'
import pet from '../../sandbox/service/routes/playground/pet'
import { clock } from '../clock/clock'
import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { nibos_proto } from '../core/request/service_client'
import { xs } from '../core/request/xs'
import { CPlayerInfo } from '../core/session/CPlayerInfo'
import { CSDKError, E_SDK_ERROR_TYPE } from '../terrok/base/error'
import type { FakeHost } from '../terrok/testing/fake_host'
import { settle, start } from '../terrok/testing/start'
import { CGameInfo } from './game/CGameInfo'
import { numberOrder, placeOrder } from './mall/exchange'

const [APPLE, STORY, KITE] = [101, 406, 502]

let host: FakeHost
let child: Child
/** What comes of the next payment: it never arrives, its answer gets lost, or nobody is heard from then on. */
type Trouble = 'never arrives' | 'is not answered' | 'is the last that arrives'
let trouble: Trouble | undefined
let isCut: boolean

beforeEach(async () => {
  ;({ host } = await start())
  const family = newFamily()
  child = family.children[0]
  trouble = undefined
  isCut = false
  const ask = async ({ proto, reqData }: { proto: string; reqData?: object }) => {
    const path = proto.replace(/^\//, '')
    const now = /itemFromStar|useItem|usingProp|placeOrder/.test(path) ? trouble : undefined
    const isHeard = !isCut && now !== 'never arrives'
    const reply = isHeard && { ...park, ...pet, ...mall }[path]({ child, family, body: reqData ?? {} } as never)
    if (now) trouble = undefined
    if (now === 'is the last that arrives') isCut = true
    // What the framework makes of a silent host.
    if (now || !reply) throw new CSDKError('', E_SDK_ERROR_TYPE.TIPS, { code: 404 })
    if (reply.code !== 200) throw new CSDKError('', E_SDK_ERROR_TYPE.TIPS, reply)
    return structuredClone({ respData: reply.data, protoData: reply }) as never
  }
  vi.spyOn(xs, 'reqProto').mockImplementation(ask)
  vi.spyOn(nibos_proto, 'reqProto').mockImplementation(ask)
  CPlayerInfo.instance().setPlayerInfo(child.record, false)
  CGameInfo.destroy()
})
afterEach(() => void vi.restoreAllMocks())

const pets = () => CGameInfo.instance().getQlInfo

async function exchange(selNum = 1) {
  const kite = goodsIn(child).find(({ goodsId }) => goodsId === KITE)!
  const wanted = { goodsId: KITE, skuId: kite.skuList[0].skuId, goodsName: kite.goodsName, selNum }
  await placeOrder(wanted, await numberOrder(wanted))
}

/** What children buy: what they do, what they pay with, and what it costs. Then what they use up for the pet. */
const buys: [string, () => Promise<unknown>, () => number, number][] = [
  ['a ticket', () => CGameInfo.instance().pk.reqOrderItemFromStar(1), () => child.stars, 10],
  [
    'food from a store',
    () => CGameInfo.instance().store.reqBuyItem({ item_id: APPLE, count: 2, source: '购买道具' }),
    () => child.stars,
    16,
  ],
  ['a good of the mall', exchange, () => child.coins, 60],
  ['a story', () => pets().reqVioceBuy(STORY), () => child.stars, 15],
]
const uses: typeof buys = [
  ['a meal', () => pets().useItem(APPLE), () => countOf(child, APPLE), 1],
  ['help for a seedling', () => pets().usingProp('sunlight'), () => child.stars, 2],
]

test.each(buys)(
  '%s that is ordered once more while the order is on its way is had once',
  async (_, pay, purse, price) => {
    const before = purse()
    await Promise.all([pay(), pay()])
    expect(before - purse()).toBe(price)
  },
)

test('a ticket that comes as a gift is not taken for one that was never bought', async () => {
  const [, pay, purse, price] = buys[0]
  const before = purse()
  trouble = 'never arrives'
  await expect(pay()).rejects.toThrow()
  clock.advance(61_000)
  give(child, TICKET)
  await pay()
  expect(before - purse()).toBe(price)
})

test('an answer that tells nothing is no empty bag: the child has not bought what it had before', async () => {
  const [, pay, purse, price] = buys[0]
  const before = purse()
  vi.mocked(xs.reqProto).mockResolvedValueOnce({ respData: {}, protoData: { code: 200, data: {} } } as never)
  trouble = 'never arrives'
  await expect(pay()).rejects.toThrow()
  trouble = undefined
  await pay()
  expect(before - purse()).toBe(price)
})

test('what a child has ordered is no business of the next one', async () => {
  const ask = vi.mocked(xs.reqProto).getMockImplementation()!
  // What she has is never heard again.
  let asked = 0
  vi.mocked(xs.reqProto).mockImplementation((request) => (++asked > 2 ? new Promise(() => {}) : ask(request)))
  trouble = 'is not answered'
  const paying = buys[0][1]()
  await settle()
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  CPlayerInfo.instance().setUserId(1002)
  clock.advance(10_000)
  await settle()
  expect([...host.disk.keys()].filter((key) => key.startsWith('1002_'))).toEqual([])
  expect(await Promise.race([paying, 'nobody waits'])).toBe('nobody waits')
})

describe.each([...buys, ...uses])('%s is paid for once', (name, pay, purse, price) => {
  test.each<[Trouble | undefined, string[]]>([
    [undefined, ['paid']],
    ['never arrives', ['failed', 'paid']],
    ['is not answered', ['paid']],
    ['is the last that arrives', ['failed', 'paid']],
  ])('if the payment %s', async (what, outcomes) => {
    await pets().reqBaglist()
    await pets().reqIndex()
    const before = purse()
    trouble = what
    for (const outcome of outcomes) {
      const paying = pay().then(
        () => 'paid',
        () => 'failed',
      )
      expect(await paying).toBe(outcome)
      await settle()
      isCut = false
      // Purchases outlive the client. The pet's pages ask anew what there is.
      if (buys.some(([one]) => one === name)) CGameInfo.destroy()
    }
    expect(before - purse()).toBe(price)
    if (name === 'a story') return
    // Another one is another one.
    await pay()
    expect(before - purse()).toBe(2 * price)
  })
})
