/*
 * Buys things and feeds the pet against the sandbox service while payments go astray, and checks
 * that the purse loses no more than it should. The routes are wrapped before each test, so that a
 * test sets `trouble`, pays, and compares the purse with what it held before. The tables `buys`
 * and `uses` give each case as name, payment, purse and price; later tests run through them or
 * take one by its index. Order matters: the next paying request uses `trouble` up, so it is set
 * just before the payment, and `act` has something to do only after a slow request has reached the
 * route.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { type Child, newFamily } from '../../sandbox/service/family'
import mall from '../../sandbox/service/routes/mini_game/nibos_mall'
import pet from '../../sandbox/service/routes/mini_game/qlSprite'
import shop from '../../sandbox/service/routes/mini_game/store'
import { goodsIn } from '../../sandbox/service/state/mini_game/nibos_mall'
import { TICKET } from '../../sandbox/service/state/mini_game/store'
import { countOf, give } from '../../sandbox/service/state/mini_game/wallet'
import { clock } from '../clock/clock'
import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { CPlayerInfo } from '../core/session/CPlayerInfo'
import { terrok } from '../terrok/terrok'
import type { FakeHost } from '../terrok/testing/fake_host'
import { settle, start } from '../terrok/testing/start'
import { CGameInfo } from './mini_game/CGameInfo'
import { numberOrder, placeOrder } from './mini_game/nibos_mall/exchange'
import { orderOnce } from './open_orders'
import { whyUnpaid } from './pay'

const [APPLE, STORY, KITE] = [101, 406, 502]

/**
 * These are shared by the tests and the wrapped routes. The routes read `trouble` and `isCut` at
 * the moment of a request, so a change takes effect on the very next one.
 */
let host: FakeHost
let child: Child
/** What comes of the next payment: it never arrives, its answer gets lost, nobody is heard from then on, or it takes long. */
type Trouble = 'never arrives' | 'is not answered' | 'is the last that arrives' | 'is slow'
let trouble: Trouble | undefined
let isCut: boolean
/** Has a slow server do what it was asked. */
let act: () => void

// A new family gives each test full purses and bags. Both flags are reset too, since a test may
// end with a trouble that no request used up or with the line still cut.
beforeEach(async () => {
  ;({ host } = await start())
  const family = newFamily()
  child = family.children[0]
  trouble = undefined
  isCut = false
  for (const [path, route] of Object.entries({ ...shop, ...pet, ...mall }))
    host.service[path] = (body: never) => {
      // Requests that pay or use something up can meet the trouble; reading the bag or the prices
      // doesn't use it up.
      const now = /itemFromStar|useItem|usingProp|placeOrder/.test(path) ? trouble : undefined
      const answer = () => route({ child, family, body })
      // Cleared before the answer, so one payment is hit and a retry within the same test goes
      // through.
      if (now) trouble = undefined
      // This promise stays open even after `act` has booked the order: the client can learn of the
      // booking only by asking for something else.
      if (now === 'is slow') return new Promise(() => (act = answer))
      // Except for an order that never arrives, the route does its work here, so the purse changes
      // even when the reply is then withheld.
      const reply = isCut || now === 'never arrives' ? undefined : answer()
      // Set after the route has run: this payment is booked, but later requests, reads included,
      // do nothing until a test sets `isCut` back.
      if (now === 'is the last that arrives') isCut = true
      return now ? undefined : reply
    }
  CPlayerInfo.instance().setPlayerInfo(child.record, false)
  CGameInfo.destroy()
})
// The spy on the disk would otherwise last into the next test.
afterEach(() => void vi.restoreAllMocks())

/**
 * A function and not a constant, because tests destroy CGameInfo midway and must then reach the
 * new instance.
 */
const pets = () => CGameInfo.instance().getQlInfo

/**
 * Exchanges coins for the first variant of the kite. `seen` stands in for the price the child was
 * shown; without it the true price is sent, so the order isn't refused for its price.
 */
async function exchange(selNum = 1, seen?: number) {
  const kite = goodsIn(child).find(({ goodsId }) => goodsId === KITE)!
  const [{ skuId, niboPrice }] = kite.skuList
  const wanted = { goodsId: KITE, skuId, goodsName: kite.goodsName, selNum, onePrice: seen ?? niboPrice }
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
  ['a good of the mall', () => exchange(), () => child.coins, 60],
  ['a story', () => pets().reqVioceBuy(STORY), () => child.stars, 15],
]
/**
 * Built like `buys`, so both can run through the same tests; the purse of a meal is the number of
 * apples left.
 */
const uses: typeof buys = [
  ['a meal', () => pets().useItem(APPLE), () => countOf(child, APPLE), 1],
  ['help for a seedling', () => pets().usingProp('sunlight'), () => child.stars, 2],
]

/** Nobody orders these again before it is known what became of the last time. */
const waitedFor = [...buys, ...uses].filter(([name]) => !['a good of the mall', 'a meal'].includes(name))

test.each(buys)(
  '%s that is ordered once more while the order is on its way is had once',
  async (_, pay, purse, price) => {
    // The second call starts before the first has ended. Two tickets would cost 20 stars; the pair
    // must cost 10.
    const before = purse()
    await Promise.all([pay(), pay()])
    expect(before - purse()).toBe(price)
  },
)

/** Steps the clock until the child hears what became of it. */
async function heard(paying: Promise<unknown>): Promise<string> {
  // An empty outcome means that nothing was heard, even after 40 steps of a second.
  let outcome = ''
  // Some refusals are already words for the child and are kept as they are; other errors are put
  // into words by `whyUnpaid`.
  paying.then(
    () => (outcome = 'paid'),
    (error) => (outcome = typeof error === 'string' ? error : whyUnpaid(error)),
  )
  // Whatever ends without waiting is caught here, before the clock moves. The test of quick meals
  // relies on that when it expects 0 milliseconds to have passed.
  await settle()
  for (let s = 0; !outcome && s < 40; s++) {
    clock.advance(1000)
    await settle()
  }
  return outcome
}

/**
 * With the first, it is still open what became of the earlier order. With the second, that order
 * has arrived and this attempt buys nothing, but the next one does. The third ends an attempt that
 * got no answer.
 */
const NO_NEWS = '刚才的还没有消息，过一会儿再来看看吧'
const HAS_IT = '已经有啦！还要的话，再买一次吧'
const NO_NETWORK = '网络不太好，请稍后再试一次吧'

test.each(waitedFor)(
  '%s that a slow server books late is paid for once, however often the child tries',
  async (_, pay, purse, price) => {
    await pets().reqBaglist()
    await pets().reqIndex()
    const before = purse()
    const began = clock.now()
    trouble = 'is slow'
    expect(await heard(pay())).toBe(NO_NETWORK)
    // For 65 seconds after the first attempt the child is put off, and no second payment may go
    // out.
    while (clock.now() - began < 65_000) expect(await heard(pay())).toBe(NO_NEWS)
    // The trouble is used up, so a payment sent by this attempt would be booked at once. Settling
    // before `act` gives it the chance: had it paid by itself, the price would be gone twice.
    const last = pay()
    await settle()
    act()
    expect([await heard(last), before - purse()]).toEqual(['paid', price])
  },
)

test.each(waitedFor)('%s that was under way when the client ended is paid for once', async (_, pay, purse, price) => {
  const begin = async () => {
    await pets().reqBaglist()
    await pets().reqIndex()
  }
  await begin()
  const before = purse()
  trouble = 'is slow'
  // Not awaited, since its client is about to end. Settling lets the request reach the route,
  // which sets `act`.
  pay()
  await settle()
  // Nobody hears what became of it.
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  CGameInfo.destroy()
  await begin()
  const again = pay()
  await settle()
  act()
  expect([await heard(again), before - purse()]).toEqual(['paid', price])
})

test('each of several quick meals is counted, and one that the server keeps silent about holds up no later one', async () => {
  const [, feed, rest] = uses[0]
  await pets().reqBaglist()
  const before = rest()
  // Unlike orders, two meals at once are two meals. In the next pair one answer gets lost, yet the
  // count goes from 2 to 4: the lost one is neither dropped nor repeated.
  await Promise.all([feed(), feed()])
  expect(before - rest()).toBe(2)
  trouble = 'is not answered'
  await Promise.all([feed(), feed()])
  expect(before - rest()).toBe(4)
  trouble = 'is slow'
  expect(await heard(feed())).toBe(NO_NETWORK)
  const began = clock.now()
  // The slow meal is still not booked, as `act` isn't called. So five are gone and not six, and
  // the fifth didn't wait for it.
  expect([await heard(feed()), clock.now() - began, before - rest()]).toEqual(['paid', 0, 5])
})

test('what the child has seen arrive late holds up no further use of it', async () => {
  const [, feed, rest, one] = uses[0]
  await pets().reqBaglist()
  const before = rest()
  trouble = 'is slow'
  expect(await heard(feed())).toBe(NO_NETWORK)
  act()
  // Reading the bag again shows the late meal as eaten, which settles the open question before the
  // next one.
  await pets().reqBaglist()
  expect([await heard(feed()), before - rest()]).toEqual(['paid', 2 * one])
})

test('the child knows better whether it wants another one when it has got one long since', async () => {
  const [, pay, purse, price] = buys[0]
  const before = purse()
  trouble = 'is the last that arrives'
  expect(await heard(pay())).toBe(NO_NETWORK)
  isCut = false
  clock.advance(7 * 86_400_000)
  // The first order was booked, so a week later the first try costs nothing and the second buys
  // another ticket: 20 stars in all, not 30.
  expect([await heard(pay()), await heard(pay()), before - purse()]).toEqual([HAS_IT, 'paid', 2 * price])
})

test.each([
  ['while the client runs on', () => clock.advance(20_000)],
  [
    'and a restart',
    async () => {
      EventNotice.instance().Emit(EVENT_CHILD_LEFT)
      clock.advance(20_000)
      await CGameInfo.instance().reqSpriteInfo()
    },
  ],
])('an order that never arrived is no earlier one when the child has got the same as a gift: %s', async (_, pass) => {
  const [, pay, purse, price] = buys[0]
  const before = purse()
  trouble = 'never arrives'
  expect(await heard(pay())).toBe(NO_NETWORK)
  await pass()
  await settle()
  // A gift raises the number of tickets just as the lost order would have. It comes after the 20
  // seconds, and must not be taken for that order.
  give(child, TICKET)
  clock.advance(5 * 3_600_000)
  expect([await heard(pay()), before - purse()]).toEqual(['paid', price])
})

test('an order that was seen to arrive is not paid for again, although the child has used it up', async () => {
  const [, pay, purse, price] = buys[0]
  const before = purse()
  trouble = 'is slow'
  expect(await heard(pay())).toBe(NO_NETWORK)
  act()
  clock.advance(90_000)
  await settle()
  // The number of tickets is back where it began, so counting them now can't show that the order
  // arrived. It has to be known from the 90 seconds before.
  give(child, TICKET, -1)
  clock.advance(5 * 3_600_000)
  expect([await heard(pay()), before - purse()]).toEqual([HAS_IT, price])
})

test('a ticket that was seen to arrive is still there for whoever tries again', async () => {
  const [, pay] = buys[0]
  trouble = 'is slow'
  expect(await heard(pay())).toBe(NO_NETWORK)
  act()
  await CGameInfo.instance().reqSpriteInfo()
  await settle()
  await pay()
  expect(CGameInfo.instance().tickets).toBe(countOf(child, TICKET))
})

const store = () => CGameInfo.instance().store
const apple = { item_id: APPLE, count: 2, source: '购买道具' }
// Each price seen is one below the true one. For food it is the price of one piece: two apples
// cost 16 stars, but the words name 8.
test.each<[string, () => Promise<unknown>, () => number, string]>([
  [
    'food',
    () => store().reqBuyItem(apple, { price: 7, type: 1 }),
    () => child.stars,
    '现在要8颗星星啦！还要的话，再点一次吧',
  ],
  [
    'a ticket',
    () => CGameInfo.instance().pk.reqOrderItemFromStar(1, 9),
    () => child.stars,
    '现在要10颗星星啦！还要的话，再点一次吧',
  ],
  ['a story', () => pets().reqVioceBuy(STORY, 14), () => child.stars, '现在要15颗星星啦！还要的话，再点一次吧'],
  ['a good of the mall', () => exchange(1, 59), () => child.coins, '现在要60青栗币啦！还要的话，再点一次吧'],
])('%s that costs more than the child has seen is not paid for', async (_, pay, purse, words) => {
  const before = purse()
  expect([await heard(pay()), before - purse()]).toEqual([words, 0])
})

test('what costs stars is not paid for as long as nobody tells the price, and the child hears so in time', async () => {
  const before = child.stars
  // The price list doesn't answer. The child has seen the right price, 8, and still nothing is
  // paid, because nobody confirms it.
  host.service['app/item/listByWeight'] = () => new Promise(() => {})
  const outcome = await heard(store().reqBuyItem(apple, { price: 8, type: 1 }))
  expect([outcome, before - child.stars]).toEqual([NO_NETWORK, 0])
})

// Neither order is booked, since `act` isn't called for the slow one. After silence a new order is
// free once 65 more seconds have passed, after a broken line at once.
test.each<[string, Trouble, number]>([
  ['silence', 'is slow', 65_000],
  ['a broken line', 'never arrives', 0],
])('an order that never arrived holds nobody up for longer than it might: after %s', async (_, what, pause) => {
  const [, pay, purse, price] = buys[0]
  const before = purse()
  trouble = what
  expect(await heard(pay())).toBe(NO_NETWORK)
  clock.advance(pause)
  expect([await heard(pay()), before - purse()]).toEqual(['paid', price])
})

test('a host that keeps nothing holds up no purchase', async () => {
  vi.spyOn(terrok, 'loadJsonDataFromHardDisk').mockReturnValue(new Promise(() => {}))
  const paying = buys[0][1]()
  clock.advance(16_000)
  await settle()
  // If the purchase were still waiting for the disk, the race would yield the words instead of the
  // number of tickets.
  expect(await Promise.race([paying, 'nothing yet'])).toBe(countOf(child, TICKET))
})

test('a device that is slow to tell of an order has nobody pay for it twice', async () => {
  const [, pay, purse, price] = buys[0]
  const before = purse()
  trouble = 'is the last that arrives'
  expect(await heard(pay())).toBe(NO_NETWORK)
  isCut = false
  host.holds.add('getLocalData')
  const again = pay()
  await settle()
  clock.advance(6000)
  await settle()
  // The device answers only after six seconds, while the second attempt is under way. That attempt
  // must end as paid by the first booking, with 10 stars gone and not 20.
  host.answerHeld()
  expect([await heard(again), before - purse()]).toEqual(['paid', price])
})

test('an order of which the device says nothing for once is still known when the child tries again', async () => {
  const [, pay, purse, price] = buys[0]
  const before = purse()
  trouble = 'is the last that arrives'
  expect(await heard(pay())).toBe(NO_NETWORK)
  isCut = false
  host.holds.add('getLocalData')
  await pets().reqBaglist()
  // For 20 seconds the device keeps silent about the noted order. That silence must not count as
  // there being none, or the next try would buy a second ticket.
  for (let s = 0; s < 20; s++) {
    clock.advance(1000)
    await settle()
  }
  host.holds.clear()
  expect([await heard(pay()), before - purse()]).toEqual([HAS_IT, price])
})

test('an answer that tells nothing is no empty bag: the child has not bought what it had before', async () => {
  const [, pay, purse, price] = buys[0]
  const before = purse()
  // Were this empty answer read as a bag without tickets, those the child already had would later
  // look like the lost order, and the second attempt would buy nothing.
  host.answerNext('app/sprite/info', {})
  trouble = 'never arrives'
  await expect(pay()).rejects.toThrow()
  trouble = undefined
  await pay()
  expect(before - purse()).toBe(price)
})

test('what a child has ordered is no business of the next one', async () => {
  const [, pay, purse, price] = buys[0]
  trouble = 'is slow'
  const paying = pay()
  await settle()
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  CPlayerInfo.instance().setUserId(1002)
  clock.advance(20_000)
  await settle()
  // The first child's order may leave no note under the next one's number, even though its time
  // runs out after the change.
  expect([...host.disk.keys()].filter((key) => key.startsWith('1002_'))).toEqual([])
  expect(await Promise.race([paying, 'nobody waits'])).toBe('nobody waits')
  const before = purse()
  await pay()
  expect(before - purse()).toBe(price)
})

test("the end of a child's order ends no order of the next one", async () => {
  const end: ((value: string) => void)[] = []
  const order = vi.fn(() => new Promise<string>((resolve) => end.push(resolve)))
  const hers = orderOnce('ticket', order)
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  orderOnce('ticket', order)
  // Ending the first order must leave the second in place. If it removed whatever is noted under
  // `ticket`, the third call would start an order of its own and the count would be 3.
  end[0]('hers')
  await hers
  orderOnce('ticket', order)
  expect(order).toHaveBeenCalledTimes(2)
})

describe.each([...buys, ...uses])('%s is paid for once', (name, pay, purse, price) => {
  test.each<[Trouble | undefined, string[], number]>([
    [undefined, ['paid'], 0],
    ['never arrives', ['failed', 'paid'], 16_000],
    ['is not answered', ['paid'], 0],
    ['is the last that arrives', ['failed', 'paid'], 0],
  ])('if the payment %s', async (what, outcomes, pause) => {
    await pets().reqBaglist()
    await pets().reqIndex()
    const before = purse()
    trouble = what
    for (const outcome of outcomes) {
      // The clock stands still here, so these troubles must show their outcome without any
      // waiting; the pause comes after.
      const paying = pay().then(
        () => 'paid',
        () => 'failed',
      )
      expect(await paying).toBe(outcome)
      await settle()
      isCut = false
      clock.advance(pause)
      // Purchases outlive the client. The pet's pages ask anew what there is.
      if (buys.some(([one]) => one === name)) CGameInfo.destroy()
    }
    // However many attempts it took, one price is gone. A payment whose answer got lost counts as
    // paid at the first attempt.
    expect(before - purse()).toBe(price)
    // The story is left out of the second purchase that follows.
    if (name === 'a story') return
    // Another one is another one.
    await pay()
    expect(before - purse()).toBe(2 * price)
  })
})
