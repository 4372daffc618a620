/*
 * Drives the sleepMode page in a browser through taps and simulated waiting, against a Park that
 * plays the server. Each test opens the room with open(), taps it, lets time go by with pass(),
 * then compares three things: what the page shows, what the shared pet model holds and what the
 * server was asked. park.wait() holds answers back and park.answer() lets them go, which is how
 * the tests put late answers and early taps in a chosen order.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../../clock/clock'
import { EVENT_VOICE_LITTLE } from '../../../../common/playground/game_events'
import { E_DAY } from '../../../../common/playground/playground'
import { EventNotice } from '../../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../../core/session/CPlayerInfo'
import { finger } from '../../../../engine/pointer/finger'
import { stage } from '../../../../engine/stage'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import { terrok } from '../../../../terrok/terrok'
import { E_UI_TYPE } from '../../../../terrok/ui/open_request'
import { type Client, startPages } from '../../../testing'
import { vioce_box } from '../care/stories/vioce_box'
import { sleepMode } from '../sleepMode'
import { openPad, Park, pass } from '../testing'

let park: Park
let client: Client
let pet: Record<string, number>

beforeAll(openPad)
beforeEach(async () => {
  park = new Park()
  pet = { level: 5, hunger: 80, clean: 80, mood: 80, weary: 40, sleep: 0 }
  // info is a function, so it reads pet at each request: a test that changes pet.sleep later
  // changes the next answer too. The sleep and wakeup answers are fixed objects.
  Object.assign(park.answers, { info: () => ({ sprite: pet, bag: [] }), sleep: { weary: 41 }, wakeup: { weary: 60 } })
  client = await startPages({ sleepMode })
})
afterEach(() => void vi.restoreAllMocks())

async function open(params: unknown[] = [1]) {
  const room = await client.open<sleepMode>('sleepMode', E_UI_TYPE.LAYER_2, params)
  await pass(300)
  return room
}
const own = () => CGameInfo.instance().getQlInfo

test('a tap puts the pet to bed, another one wakes it', async () => {
  const room = await open()
  expect(room.qlSke.curAniName).toMatch(/spirit_sleep_idle_sit_/)
  finger.tap(room.plateHit)
  await pass(500)
  expect([own().getSpiteIsSleep(), room.qlSke.curAniName, room.mouseEnabled]).toEqual([
    true,
    expect.stringMatching(/shuixia_stand[34]_/),
    true,
  ])
  finger.tap(room.plateHit)
  await pass(500)
  expect([own().getSpiteIsSleep(), room.qlSke.curAniName, room.hdSke.visible]).toEqual([
    false,
    expect.stringMatching(/spirit_sleep_idle_sit_/),
    false,
  ])
  // The strength must end at 60, the weary of the wakeup answer, and not at the 41 that came with
  // sleep.
  expect([park.count('sleep'), park.count('wakeup'), own().getStrengthValue()]).toEqual([1, 1, 60])
})

// Both codes leave the pet awake, but 30020 also fills its strength to 100 and opens common_win,
// while 500 leaves the 40 it started with. The second round shows that a refusal does not block
// the next request.
test.each([
  ['is rested', 30020, 100, 'common_win'],
  ['may not', 500, 40, undefined],
])('a pet that %s stays up, and can be asked again', async (_, code, strength, told) => {
  park.answers.sleep = code
  const room = await open()
  for (const times of [1, 2]) {
    finger.tap(room.plateHit)
    await pass(500)
    expect([own().getSpiteIsSleep(), own().getStrengthValue(), park.count('sleep')]).toEqual([false, strength, times])
  }
  expect(client.asked.some(({ page }) => page === 'common_win')).toBe(!!told)
})

test('a slow server keeps nobody in the room', async () => {
  const room = await open()
  park.wait()
  finger.tap(room.plateHit)
  await pass(3200)
  finger.tap(room.plateHit)
  finger.tap(room.btnBreak)
  await pass(1500)
  // One request in spite of two taps: the second is ignored while the first is unanswered, yet the
  // way out still works.
  expect([park.count('sleep'), room.destroyed]).toEqual([1, true])
})

test('a pet that was put to bed sleeps on, whatever is heard of it before the server has done so', async () => {
  const room = await open()
  park.wait()
  finger.tap(room.plateHit)
  await pass(500)
  // That answer never comes, others do.
  park.wait()
  await park.answer()
  await own().reqBaglist()
  // The info answer still says sleep 0, so true here means that the child's tap outweighs older
  // news.
  expect(own().getSpiteIsSleep()).toBe(true)
})

test('a finger shows a tired pet its bed, and goes with any tap', async () => {
  const room = await open()
  await pass(10_000)
  expect(room.tipImg1.visible).toBe(true)
  finger.tap({ x: 1000, y: 1500 })
  expect(room.tipImg1.visible).toBe(false)
  // At strength 40 the finger came within ten seconds; at 50 it must stay away even after eleven,
  // so the longer wait rules out that it is merely late.
  own().setAttributeValue('StrengthValue', 50)
  await pass(11_000)
  expect(room.tipImg1.visible).toBe(false)
})

test('while a story is told, the way out asks first', async () => {
  const room = await open()
  EventNotice.instance().Emit(EVENT_VOICE_LITTLE)
  finger.tap(room.btnBreak)
  await pass(1500)
  expect([room.destroyed, client.asked.at(-1)]).toEqual([false, { page: 'exit_vioce', params: { exitType: 'back' } }])
})

test('a story box that stands only when the child has left goes with the room', async () => {
  client = await startPages({ sleepMode, vioce_box })
  const room = await open()
  // Nothing is awaited between these two taps, so the room is already being left when the box gets
  // to open.
  finger.tap(room.btnTv)
  finger.tap(room.btnBreak)
  await pass(2500)
  expect(client.asked.some(({ page }) => page === 'vioce_box')).toBe(true)
  expect([room.destroyed, client.find('vioce_box'), own().getChangeVioceOpen()]).toEqual([true, undefined, false])
})

test.each([
  ['is up', 0, 'spirit_sleep_idle_sit_'],
  ['sleeps on', 1, 'shuixia_stand'],
])('a pet that slept here over night %s in the light of the morning', async (_, sleep, clip) => {
  const player = CPlayerInfo.instance()
  player.setDayType(E_DAY.NIGHT)
  pet.sleep = 1
  const room = await open()
  expect([room.night.visible, room.qlSke.curAniName]).toEqual([true, expect.stringMatching(/^shuixia_stand.*night$/)])
  player.setDayType(E_DAY.DAY)
  pet.sleep = sleep
  // Called directly in place of the host bringing the page back; the day type and pet.sleep have
  // to be changed before it.
  room.onPageUnfold()
  await pass(500)
  expect([room.night.visible, room.day.visible]).toEqual([false, true])
  expect(room.qlSke.curAniName).toMatch(new RegExp(`^${clip}.*day$`))
})

test('a story box that came back before the pet was known is not disturbed', async () => {
  client = await startPages({ sleepMode, vioce_box })
  pet.sleep = 1
  park.wait()
  await open()
  await client.open('vioce_box', E_UI_TYPE.TIPS)
  await park.answer()
  await pass(12_000)
  // That the pet is known to sleep proves the held answer arrived, so the empty lists of music and
  // speech are real silence and not a lack of news.
  expect([own().getSpiteIsSleep(), park.music, park.said]).toEqual([true, [], []])
})

test('twenty visits leave nothing behind', async () => {
  const count = () => [clock.count, stage.listenerCount, stage.pointer.listenerCount, stage.numChildren]
  const visit = async () => {
    const room = await open()
    finger.tap(room.plateHit)
    await pass(500)
    await terrok.closeUI({ proto: '', model: 'test', page: 'sleepMode', type: E_UI_TYPE.LAYER_2 })
    await pass(1500)
  }
  // The first visit is left out of the count, since it may set up things that are meant to last;
  // the twenty after it must add nothing.
  await visit()
  // The host has heard a second time that a page stands.
  await pass(5000)
  const before = count()
  for (let i = 0; i < 20; i++) await visit()
  expect(count()).toEqual(before)
})

test('a room that closes takes its open story box along, and plays no music any more', async () => {
  client = await startPages({ sleepMode, vioce_box })
  const room = await open()
  finger.tap(room.btnTv)
  await pass(1000)
  expect(client.find('vioce_box')).toBeDefined()
  // Empties the record in place, so that what is compared below was played after the room began to
  // close.
  park.music.length = 0
  await terrok.closeUI({ proto: '', model: 'test', page: 'sleepMode', type: E_UI_TYPE.LAYER_2 })
  await pass(2500)
  expect([client.find('vioce_box'), park.music]).toEqual([undefined, []])
})
