/*
 * Plays the feeding and washing pages in a browser with simulated fingers, against a service whose
 * state is just `pet` and `counts`. The `info` and `useItem` answers read those variables, so a
 * test changes them midway and sees how the page follows. Everything is set anew before each test.
 * The tests then compare three things that must agree: what the tray shows, what lies on the
 * plate, and how many things the service was asked to use.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../../clock/clock'
import type { Node } from '../../../../engine/node'
import { finger } from '../../../../engine/pointer/finger'
import { stage } from '../../../../engine/stage'
import type { SpriteInfo } from '../../../../model/mini_game/qlSprite/records'
import { terrok } from '../../../../terrok/terrok'
import { E_UI_TYPE } from '../../../../terrok/ui/open_request'
import { type Client, startPages } from '../../../testing'
import { openPad, Park, pass } from '../testing'
import { cleanMode } from './cleanMode'
import { cleanMode_low } from './cleanMode_low'
import { eatMode } from './eatMode'

const APPLE = 101
const MILK = 104
const SOAP = 201

/** The service's pet and its things. */
let pet: SpriteInfo
/**
 * How many of each thing the service still has, by item id. The tray may show fewer, since a thing
 * on the plate or in the hand is already taken off there.
 */
let counts: Record<number, number>
let isRefusing: boolean
let park: Park
let client: Client

/**
 * Built afresh for each answer from the present counts. Object.entries lists integer keys in
 * ascending order, so the apple (101) comes before the milk (104), and ids from 200 up get type 2.
 */
const bag = () =>
  Object.entries(counts).map(([id, count]) => ({
    rurireItemId: Number(id),
    count,
    iconUrl: `${id}.png`,
    level: 2,
    mood: 5,
    wisdom: 4,
    hunger: 16,
    clean: 16,
    type: Number(id) < 200 ? 1 : 2,
    subType: Number(id) === MILK ? 2 : 1,
    code: '20003',
  }))
/**
 * The pet is copied, so an answer already given doesn't change when a test alters `pet` later.
 */
const info = () => ({ sprite: { ...pet }, levelLimit: { nextWisdom: 900 }, bag: bag() })

/**
 * A refusal, or a thing that has run out, answers with a bare number and changes nothing.
 * Otherwise one is used up and both needs rise by 16 with no upper limit: a `clean` of 95 becomes
 * 111.
 */
function useItem({ item_id }: { item_id: number }) {
  if (isRefusing || !counts[item_id]) return 30022
  counts[item_id]--
  pet.hunger! += 16
  pet.clean! += 16
  return info()
}

beforeAll(openPad)
beforeEach(async () => {
  pet = { level: 5, wisdom: 1, hunger: 50, clean: 50, mood: 50, weary: 90, sleep: 0 }
  counts = { [APPLE]: 3, [MILK]: 1, [SOAP]: 2 }
  isRefusing = false
  park = new Park()
  Object.assign(park.answers, { info, useItem })
  client = await startPages({ eatMode, cleanMode, cleanMode_low })
})
afterEach(() => void vi.restoreAllMocks())

async function open<P extends Node = eatMode>(page: string) {
  const room = await client.open<P>(page, E_UI_TYPE.LAYER_2, [1])
  await pass(500)
  return room
}

type Tray = Pick<eatMode, 'mList'>
const shown = ({ mList }: Tray) => mList.array.map((row) => (row as { count: string }).count)
const cell = ({ mList }: Tray, index: number) => mList.getCell(index)!
const uses = () => park.count('useItem')

test('a tapped thing waits on the plate until the pet is tapped; another one takes its place', async () => {
  const room = await open('eatMode')
  expect(shown(room)).toEqual(['x3', 'x1'])
  finger.tap(cell(room, 1))
  await pass(400)
  // The milk leaves the tray as soon as it flies to the plate, though the service hasn't been
  // asked yet. Its cell stays, at x0.
  expect([shown(room), room.plateImg.skin]).toEqual([['x3', 'x0'], '104.png'])
  // The last one is on the plate: nobody can take it again.
  finger.tap(cell(room, 1))
  finger.tap(cell(room, 0))
  await pass(400)
  // The apple drives the milk back to its cell, x0 to x1, and still nothing has been used.
  expect([shown(room), room.plateImg.skin, uses()]).toEqual([['x2', 'x1'], '101.png', 0])
  finger.tap(room.plateHit.toStage(20, -100))
  await pass(400)
  // The tray stays at x2, because the apple was taken off when it went to the plate; now the
  // service's count has come down to 2 as well.
  expect([shown(room), room.plateImg.skin, uses(), counts[APPLE]]).toEqual([['x2', 'x1'], '', 1, 2])
})

test.each([
  ['eatMode', -100],
  ['cleanMode', 20],
])('in the morning the pet in the %s is up, and needs something again', async (name, y) => {
  Object.assign(pet, { hunger: 100, clean: 100, sleep: 1 })
  const room = await open(name)
  expect(room.qlSke.visible).toBe(false)
  // The service's pet wakes up first, then the page unfolds. In the other order the page could
  // still hear of a sleeping pet.
  Object.assign(pet, { hunger: 30, clean: 30, sleep: 0 })
  room.onPageUnfold()
  await pass(500)
  finger.tap(cell(room, 0))
  await pass(700)
  finger.tap(room.plateHit.toStage(20, y))
  await pass(400)
  expect([room.qlSke.visible, uses()]).toEqual([true, 1])
})

test('a thing is eaten from the hand; let go elsewhere, it glides back', async () => {
  const room = await open('eatMode')
  // This ends away from `plateHit`, so `takes` says no; the next swipe ends on it.
  finger.swipe(cell(room, 0), { x: 1500, y: 700 })
  await pass(600)
  expect([shown(room), uses(), room.plateImg.skin]).toEqual([['x3', 'x1'], 0, ''])
  finger.swipe(cell(room, 0), { x: 1010, y: 700 })
  await pass(600)
  expect([shown(room), uses()]).toEqual([['x2', 'x1'], 1])
  // Out of the room with it, and back again: it is no longer held.
  finger.press(cell(room, 0))
  for (const [x, y] of [
    [1010, 1000],
    [1010, 100],
    [1010, 700],
  ])
    finger.move({ x, y })
  finger.release({ x: 1010, y: 700 })
  await pass(600)
  expect([shown(room), uses()]).toEqual([['x2', 'x1'], 1])
  // The system takes the finger away: the pet gets nothing.
  for (const place of [cell(room, 0), { x: 1010, y: 700 }]) {
    // The finger is cancelled once over the tray and once over the pet. The second place would
    // feed it if the finger were lifted there.
    finger.press(cell(room, 0))
    finger.move(place)
    finger.cancel()
    await pass(600)
    expect([shown(room), uses(), room.plateImg.skin, room.dragImg.visible]).toEqual([['x2', 'x1'], 1, '', false])
  }
})

test('a finger that slips a little while it taps taps all the same', async () => {
  const room = await open('eatMode')
  const { x, y } = cell(room, 0).toStage(60, 60)
  finger.swipe({ x, y }, { x: x + 30, y: y + 8 })
  await pass(400)
  expect(room.plateImg.skin).toBe('101.png')
})

test('a hand shows the way to the shop on an empty tab, long after the last tap on one', async () => {
  const { selBox, tipImg1, tipImg2 } = await open('eatMode')
  const hands = () => [tipImg1.visible, tipImg2.visible]
  const tab = selBox.children[2]
  // Taps come after 9 and 18 seconds, and at 27 there is still no hand, so each tap starts the
  // wait again. It shows by 10.5 seconds after the last tap.
  await pass(9000)
  finger.tap(tab)
  await pass(9000)
  finger.tap(tab)
  await pass(9000)
  expect(hands()).toEqual([false, false])
  await pass(1500)
  expect(hands()).toEqual([true, false])
  finger.tap(selBox.children[0])
  expect(hands()).toEqual([false, false])
  await pass(10_500)
  expect(hands()).toEqual([false, true])
})

test('no refused or late answer takes a thing, or gives one too many', async () => {
  const room = await open('eatMode')
  isRefusing = true
  // The apple is taken off the tray for this, and must be put back when the service answers with
  // its refusal.
  finger.swipe(cell(room, 0), { x: 1010, y: 700 })
  await pass(600)
  expect([shown(room), counts[APPLE]]).toEqual([['x3', 'x1'], 3])

  // The answer comes while the next one is in the hand.
  isRefusing = false
  park.wait()
  finger.swipe(cell(room, 0), { x: 1010, y: 700 })
  await pass(3000)
  // Nothing has been answered for three seconds, yet the tray already counts the apple as eaten.
  expect(shown(room)).toEqual(['x2', 'x1'])
  finger.press(cell(room, 0))
  finger.move({ x: 1400, y: 1000 })
  finger.move({ x: 1400, y: 900 })
  await park.answer()
  // The answer says two apples are left, but one of them is in the hand, so the tray must show 2 -
  // 1 = x1. Taking the answer as it stands would give one too many once the held apple goes back.
  expect(shown(room)).toEqual(['x1', 'x1'])
  finger.release({ x: 1400, y: 900 })
  await pass(600)
  expect([shown(room), counts[APPLE]]).toEqual([['x2', 'x1'], 2])
})

test.each([
  ['is full', { hunger: 98 }, '40_eat_full'],
  ['sleeps', { sleep: 1 }, '41_elf_sleep'],
])('a pet that %s takes nothing and says why', async (_, how, line) => {
  Object.assign(pet, how)
  const room = await open('eatMode')
  // Forgets what was said while the page opened, so that just the tap's own lines are compared.
  park.said.length = 0
  finger.tap(cell(room, 0))
  await pass(600)
  expect([shown(room), park.said, uses()]).toEqual([['x3', 'x1'], ['33_click_food', line], 0])
})

test('foam sticks where the soap was, and the shower comes when it is let go or has rubbed enough', async () => {
  const room = await open<cleanMode>('cleanMode')
  const bubbles = () => room.tmpBox.children.filter(({ visible }) => visible).length
  expect(park.count('info')).toBe(1)
  finger.press(cell(room, 0))
  for (const y of [1200, 950, 750, 700]) finger.move({ x: 1000, y })
  // Cancelling while it rubs must make the foam vanish and give the soap back, with no wash.
  finger.cancel()
  await pass(2000)
  expect([bubbles(), uses(), shown(room)]).toEqual([0, 0, ['x2']])
  finger.press(cell(room, 0))
  for (const y of [1200, 950, 750, 700]) finger.move({ x: 1000, y })
  const rubbed = bubbles()
  expect([rubbed > 0, rubbed < 20, uses()]).toEqual([true, true, 0])
  // The finger stays down. The 5000 ms run from its first touch on the pet, so 4900 is too early
  // and 200 more is enough.
  await pass(4900)
  expect(uses()).toBe(0)
  await pass(200)
  expect([uses(), shown(room)]).toEqual([1, ['x1']])
  // All foam has gone, and the pet can be washed again.
  await pass(5000)
  expect([bubbles(), room.isBusy]).toEqual([0, false])
  // The tray let go by itself long ago, so lifting the finger now must not use a second soap.
  finger.release({ x: 1000, y: 700 })
  await pass(600)
  expect(uses()).toBe(1)
})

test('a pet that has just been tapped and is glad of it can be washed', async () => {
  pet.clean = 95
  const room = await open<cleanMode>('cleanMode')
  finger.tap(room.qlHit)
  expect([room.ql2Ske.visible, room.qlSke.visible]).toEqual([true, false])
  finger.swipe(cell(room, 0), { x: 1000, y: 700 })
  await pass(100)
  // The glad figure gives way as soon as the wash starts, without waiting for its clip to end.
  expect([uses(), room.ql2Ske.visible, room.qlSke.visible]).toEqual([1, false, true])
})

test('a slow server is asked for the bag a second time, and the first answer counts', async () => {
  park.wait()
  const room = await open<cleanMode>('cleanMode_low')
  // With the 500 ms from `open` this makes 2500, just past the second ask at 2300.
  await pass(2000)
  expect(park.count('info')).toBe(2)
  await park.answer()
  expect(shown(room)).toEqual(['x2'])
  expect(room.children.filter(({ zOrder }) => zOrder === 9)).toHaveLength(1)
})

test('twenty visits leave nothing behind', async () => {
  // Running timers, listeners and nodes on the stage: whatever a closed page fails to give back
  // makes one of these numbers grow.
  const count = () => [clock.count, stage.listenerCount, stage.pointer.listenerCount, stage.numChildren]
  const visit = async (page: string) => {
    const room = await open(page)
    // The page is closed 300 ms after this, when a shower can't be over yet, as the soak alone
    // takes 1000. So closing has to clear up work that is still under way.
    finger.swipe(cell(room, 0), { x: 1010, y: 700 })
    await pass(300)
    await terrok.closeUI({ proto: '', model: 'test', page, type: E_UI_TYPE.LAYER_2 })
    await pass(1500)
  }
  await visit('eatMode')
  // The host has heard a second time that a page stands.
  await pass(5000)
  // Counted after one whole visit, so that what is set up once and then stays isn't taken for a
  // leak.
  const before = count()
  // Ten visits to each room use at most ten of each, so 30 can't run out.
  counts = { [APPLE]: 30, [SOAP]: 30 }
  for (let i = 0; i < 10; i++) for (const page of ['eatMode', 'cleanMode']) await visit(page)
  expect(count()).toEqual(before)
})
