/*
 * Follows the gift at the end of a stage from its unpacking to the book, the letter, the choice
 * and the card that is shared, and checks a breathing hint besides. Five pages are built for real;
 * others are merely noted in `client.asked`. `next` counts how often a closed pop-up gives way to
 * the next one. Pictures never finish loading here, so what waits for them is either shown by hand
 * or runs into its time limit.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { E_NEW_EVENT } from '../../common/events'
import { E_CALLNATIVE } from '../../common/host_messages'
import { POP_EVENT } from '../../common/pop_ups'
import { NodeMotion } from '../../component/script/NodeMotion'
import { EventNotice } from '../../core/event/EventNotice'
import { PopManage } from '../../core/pop/PopManage'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { Node } from '../../engine/node'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { isUnpacking, type Memento, type StageBook } from '../../model/upgrade/memento'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { HomeEntry } from '../home/comp/HomeEntry'
import { type Client, settle, startPages } from '../testing'
import { upgrade_book } from './upgrade_book'
import { upgrade_choice } from './upgrade_choice'
import { upgrade_gift } from './upgrade_gift'
import { upgrade_letter } from './upgrade_letter'
import { upgrade_share } from './upgrade_share'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

const UNPACK = '/route_student/upgrade/unpack'

let client: Client
const next = vi.fn()
beforeEach(async () => {
  client = await startPages({ upgrade_gift, upgrade_book, upgrade_letter, upgrade_choice, upgrade_share })
  vi.spyOn(CPlayerInfo.instance(), 'getUpdateCheckNew').mockReturnValue(true)
  // Markup inside a name, to see that it is written out as text and not obeyed.
  vi.spyOn(CPlayerInfo.instance(), 'getUserInfo').mockReturnValue({ data: { name: '一二三<b>五六七' } } as never)
  next.mockClear()
  // The notices outlive a client, so without this the listeners of earlier tests would pile up and
  // `next` would be counted more than once.
  EventNotice.instance().RemoveAllNotice(E_NEW_EVENT.EVENT_POP_CLOSE)
  EventNotice.instance().AddNotice(E_NEW_EVENT.EVENT_POP_CLOSE, next, next)
})

const { TIPS } = E_UI_TYPE
const book: StageBook = { title: '完成', prize: { prizeName: '奖' }, letter: { picture: 'a.png' }, vipTime: 3 }
const memento: Memento = { letterUrl: 'a.png', prizeName: '奖', studyDay: 3, isMainEntrance: true, isNew: true }

/** Lets what opens or closes do so, and its buttons hear again. */
async function rest() {
  // Promises first, so that the page exists; then the clock, which has to cover the 550 ms a book
  // takes to fold; then the promises that this set going.
  await settle()
  clock.advance(1200)
  await settle()
}

async function tap(node: Node) {
  finger.tap(node)
  await rest()
}

test('the hand leads a new book from the letter to sharing, until that is done', async () => {
  const page = await client.open<upgrade_book>('upgrade_book', TIPS, { data: book, isNew: true })
  // The box in which the hand stands, or false while it is hidden.
  const hand = () => page.box_tap.visible && page.box_tap.parent
  await rest()
  // The heading allows a width of 12, and Chinese letters count two: 一二三 makes 6, the tag 9, 五 11,
  // and 六 would be too much. The signs of the tag are escaped after the cut.
  expect(page.html_title.innerHTML).toContain('“一二三&#60;b&#62;五...”')
  expect(hand()).toBe(page.box_pos1)
  // The book shows its letter once the picture has loaded or failed, and here neither happens.
  page.img_letter.visible = true
  await tap(page.img_letter)
  expect(hand()).toBe(false)
  await tap(client.find<upgrade_letter>('upgrade_letter')!.btn_close)
  expect(hand()).toBe(page.box_pos2)
  // Stands for a card that was handed to the host; the book hides the hand when it hears this.
  EventNotice.instance().Emit('SHARE_UPGRADE_PNG')
  expect(hand()).toBe(false)
  await tap(page.btn_close)
  expect([page.destroyed, next.mock.calls.length]).toEqual([true, 1])
})

test.each([
  ['without a letter it stands over the share button', { isNew: true }, 'box_pos2'],
  ['an old book has none', { isNew: false }, undefined],
])('%s', async (_, { isNew }, place) => {
  // With no letter to read, the book counts it as opened, so a new one points to sharing straight
  // away.
  const page = await client.open<upgrade_book>('upgrade_book', TIPS, { data: { title: '完成' }, isNew })
  expect(page.box_letter.visible).toBe(false)
  expect(page.box_tap.visible && page.box_tap.parent).toBe(place ? page[place as 'box_pos2'] : false)
})

test('a gift covers the home until its book is there, and is unpacked once', async () => {
  // The service's answer is held back until the test calls this, so that there is time to tap
  // while it is pending.
  let answer = (_: StageBook) => {}
  client.host.service[UNPACK] = new Promise((resolve) => (answer = resolve))
  const page = await client.open<upgrade_gift>('upgrade_gift', E_UI_TYPE.STATIC_TOP, { data: { rewardId: 7 } })
  // Three taps while the first request is still open must not send a second one.
  for (let i = 0; i < 3; i++) await tap(page.img_gift)
  expect([page.destroyed, client.host.requests.filter(({ path }) => path === UNPACK).length]).toEqual([false, 1])
  answer(book)
  await rest()
  expect([page.destroyed, client.find<upgrade_book>('upgrade_book')?.destroyed]).toEqual([true, false])
})

test.each([
  ['once, it is asked for again', 1, [true, false]],
  ['for good, the gift comes again with the next home', 9, [false, true]],
])('if the book gets lost %s', async (_, losses, outcome) => {
  let left = losses
  // An undefined answer is one that got lost. With `left` at 1 the first request gets nothing and
  // the second the book; with 9 the losses outlast the asking.
  client.host.service[UNPACK] = () => (left-- > 0 ? undefined : book)
  const gift = { rewardId: 7, upgradeRecordId: 81 }
  const page = await client.open<upgrade_gift>('upgrade_gift', E_UI_TYPE.STATIC_TOP, { data: { ...gift, status: 1 } })
  await tap(page.img_gift)
  // The service no longer reports a gift to unpack, so an offer at the next home must come from
  // what the client remembered itself.
  client.host.service['/route_student/upgrade/giftPack'] = { ...gift, status: false }
  const pushed = vi.spyOn(PopManage.instance(), 'push')
  new HomeEntry().enter(stage)
  await rest()
  const isOffered = pushed.mock.calls.some(([notice]) => notice === POP_EVENT.UpgradeGift)
  expect([!!client.find('upgrade_book'), isOffered]).toEqual(outcome)
  pushed.mockRestore()
})

test('a gift that cannot be unpacked says so, and the next pop-up has its turn', async () => {
  // A refusal, unlike a lost answer: the gift closes at once, shows the message and lets the next
  // pop-up come.
  client.host.service[UNPACK] = { code: 400, msg: '还没有礼物哦' }
  const gift = { rewardId: 7, upgradeRecordId: 81 }
  const isOffered = []
  for (let i = 1; i <= 3; i++) {
    const page = await client.open<upgrade_gift>('upgrade_gift', E_UI_TYPE.STATIC_TOP, { data: { ...gift, status: 1 } })
    await tap(page.img_gift)
    expect([page.destroyed, next.mock.calls.length]).toEqual([true, i])
    // Each refusal counts: after the first and second the gift is still remembered, after the
    // third it is given up and nothing of it stays on the disk.
    isOffered.push(await isUnpacking(gift))
    await rest()
  }
  const tip = client.asked.find(({ page }) => page === 'tips_view')
  expect(tip).toMatchObject({ params: { str: '还没有礼物哦' } })
  // The service may only be busy, but it isn't offered again and again.
  expect([isOffered, client.host.disk.size]).toEqual([[true, true, false], 0])
})

// A tap takes a part off the card and a second tap puts it back, as the last row shows. Without
// the trophy the card is 480 lower and without the photo 540, but without both 1000, not 1020, so
// the heights can't simply be added up.
test.each([
  [[], 'allShare', 3020],
  [['box_trophy'], 'noTrophy', 2540],
  [['box_photo'], 'noPhoto', 2480],
  [['box_photo', 'box_trophy'], 'letter', 2020],
  [['box_photo', 'box_photo'], 'allShare', 3020],
] as const)('without %j the card is "%s", %i high', async (taps, sub, height) => {
  const choice = await client.open<upgrade_choice>('upgrade_choice', TIPS, { data: memento })
  for (const name of taps) await tap(choice[name])
  await tap(choice.btn_confirm)
  expect(choice.destroyed).toBe(true)
  const sent = vi.spyOn(terrok, 'sendMessageSyn')
  const card = client.find<upgrade_share>('upgrade_share')!
  expect(card.mBox.height).toBe(height)
  // Its pictures never come here, and it doesn't wait for them for ever.
  finger.tap(card.btn_wx)
  // Just over the 5000 ms that `Keepsake` waits for pictures that are still coming.
  clock.advance(5100)
  // Other messages go to the host by the same call, so they are sifted out.
  const given = () =>
    sent.mock.calls.map(([message]) => message).filter((m) => m.messageName === E_CALLNATIVE.SAVE_SHARE_BASE64)
  // Drawing the picture takes real time, which `clock.advance` doesn't move.
  await vi.waitFor(() => expect(given()).toHaveLength(1), 30_000)
  await tap(card.btn_cricle)
  const [first, second] = given().map(({ data }) => data as { base64: string; mode: number })
  expect(first).toMatchObject({ mode: 2, sub, firstTime: '是', button_name: '详情页分享按钮', unlog: true })
  // The same `base64` again, and a different mode: the card was drawn once and kept for the second
  // button.
  expect(second).toEqual({ ...first, mode: 3 })
  // The data is decoded again to see that the whole card was drawn, not just the part that fits
  // the stage.
  const size = await createImageBitmap(await (await fetch(first.base64)).blob())
  expect([size.width, size.height]).toEqual([750, height])
  sent.mockRestore()
})

test('a hint comes, breathes and goes, over and over', () => {
  const hint = stage.addChild(new Node())
  // The settings are put on the component before it is added to the node.
  hint.addComponent(Object.assign(new NodeMotion(), { mStart: 'true', mHideTime: 2000 }))
  // Between two ticks the values may differ a little.
  const look = () => [hint.visible, Math.round(hint.alpha * 10) / 10, Math.round(hint.scaleX * 100) / 100]
  // The steps add up to 150, 500, 1000, 2150, 2300 and 4000 ms. So the hint is half there at 150,
  // starts to fade after its 2000 ms, is half gone at 2150 and hidden by 2300.
  const seen = [150, 350, 500, 1150, 150, 1700].map((ms) => {
    clock.advance(ms)
    return look()
  })
  expect(seen.map(([visible, alpha]) => [visible, alpha])).toEqual([
    [true, 0.5],
    [true, 1],
    [true, 1],
    [true, 0.5],
    [false, 0],
    [false, 0],
  ])
  // The breathing, seen at 500 and 1000 ms: once a little smaller than its true size, once a
  // little larger.
  expect([seen[1][2], seen[2][2]]).toEqual([0.95, 1.05])
})
