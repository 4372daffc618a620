/*
 * Runs the pet model and its box store against a fake host that is started anew before each test.
 * A test puts answers into `park`, calls the pet, then reads its getters, the notices it raised or
 * the host's disk. Where work goes on after the awaited call, `settle` has to come before the
 * reading. The last tests leave the pet aside and drive `BoxStore` with a fixed clock and a chosen
 * child.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { EVENT_RECEIVE_BOX, EVENT_VIOCE_LIST } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import type { FakeHost } from '../../../terrok/testing/fake_host'
import { settle, start } from '../../../terrok/testing/start'
import { BoxStore } from './BoxStore'
import { fade } from './fade'
import { E_SPRITE_STATUS } from './needs'
import { qlInfo } from './qlInfo'

const { OK, JE, QJ } = E_SPRITE_STATUS

let host: FakeHost
let pet: qlInfo
/** What the server answers, by the end of the path. */
let park: Record<string, unknown>

beforeEach(async () => {
  ;({ host } = await start())
  park = host.service
  pet = new qlInfo()
})
afterEach(() => void vi.restoreAllMocks())

const full = { level: 5, hunger: 100, clean: 100, mood: 100, weary: 100 }

// The border is 20 of 100: 20 already counts as a need, 21 does not. Hunger is told before dirt,
// and neither mood nor weariness changes this state, even at 0.
test.each([
  ['hungry at a fifth', { hunger: 20 }, JE],
  ['hungry before dirty', { hunger: 10, clean: 10 }, JE],
  ['dirty at a fifth', { clean: 20 }, QJ],
  ['neither', { hunger: 21, clean: 21, mood: 0, weary: 0 }, OK],
])('a pet is %s', (_, needs, state) => {
  pet.initData(undefined, { ...full, ...needs })
  pet.updateState()
  expect(pet.getState()).toBe(state)
})

test('needs keep within what a level allows, and the server may say more', () => {
  // A limit of 0 reads as 100, while 150 is taken as it is. Clean is then capped from 160 to 150,
  // but the server's own 160 stays readable.
  pet.initData({ hunger: 0, clean: 150 }, { ...full, clean: 160, weary: 50 })
  expect([pet.getAttributeMaxValue('SatietyValue'), pet.getCleanValue(), pet.getSpriteData().cleanValue]).toEqual([
    100, 150, 160,
  ])
  expect([pet.getAttributeIsSame('CleanValue'), pet.getAttributeIsBeyond('CleanValue'), pet.getIsNeedSleep()]).toEqual([
    false,
    true,
    false,
  ])
  for (const value of [-5, 500]) pet.setAttributeValue('MoodValue', value)
  expect(pet.getMoodValue()).toBe(100)
})

// Sixty seconds at 0.1 cost 6 of clean, at 0.2 they cost 12 of hunger. Mood is judged after that
// fall: 22 drops to 16, which is dirty, so mood loses 6. With hunger at 10 as well it loses 0.3 *
// 60 = 18, not 24. Nothing falls below 0.
test.each([
  ['is well', {}, [94, 88, 100]],
  ['is dirty', { clean: 22 }, [16, 88, 94]],
  ['is dirty and hungry: it minds only the hunger', { clean: 22, hunger: 22 }, [16, 10, 82]],
  ['has nothing left', { clean: 2, hunger: 2, mood: 3 }, [0, 0, 0]],
])('a minute costs a pet that %s', async (_, needs, left) => {
  const speed = (speed: number) => ({ speed })
  const propertyRules = { clean: speed(0.1), hunger: speed(0.2), mood: { clean: speed(0.1), hunger: speed(0.3) } }
  park.info = { sprite: { ...full, ...needs }, bag: [], propertyRules }
  await pet.reqBaglist()
  fade(pet)
  expect([pet.getCleanValue(), pet.getSatietyValue(), pet.getMoodValue()]).toEqual(left)
})

test('a thing that can not be used brings the true bag back', async () => {
  const bag = [
    { rurireItemId: 102, count: 1, type: 1, subType: 2 },
    { rurireItemId: 101, count: 2, type: 1, subType: 1 },
    { rurireItemId: 201, count: 0, type: 2 },
  ]
  Object.assign(park, { info: { sprite: full, bag }, useItem: 30022 })
  await expect(pet.useItem(101)).rejects.toThrow()
  // The failed use asks for the bag without waiting for it, so the bag is there only after this.
  await settle()
  expect(pet.getSubTypeList(1, 0).map(({ rurireItemId }) => rurireItemId)).toEqual([101, 102])
  // Things with a count of 0 are dropped when the bag is taken in, so 201 isn't found.
  expect([pet.getSubTypeList(1, 2).length, pet.getBagList().length, pet.getPropInfoByItemId(201)]).toEqual([1, 2, null])
  // An answer without the pet changes nothing about it.
  park.info = { bag: [] }
  await pet.reqBaglist()
  expect([pet.getLevel(), pet.getBagList()]).toEqual([5, []])
})

// `told` is what the notice carries: the box's number and whether it is gone for good or taken.
// With 30030 the code stands in place of the number.
test.each([
  ['taken', null, [7, true]],
  ['refused for a while: it comes back', 10010, [7, false]],
  ['one too many today', 30030, [30030, false]],
  // After this one a refusal would mean that it was taken.
  ['not taken, as the server broke down: it comes back', 500, [7, false]],
])("a seedling's box is %s", async (_, reply, told) => {
  const heard = vi.fn()
  EventNotice.instance().AddNotice(EVENT_RECEIVE_BOX, heard, heard)
  park.getBoxReward = reply
  await pet.getBoxReward(7).catch(() => {})
  expect(heard.mock.calls).toEqual([told])
})

test('stories of the category that was chosen last are shown, whatever comes first', async () => {
  const heard = vi.fn()
  EventNotice.instance().AddNotice(EVENT_VIOCE_LIST, heard, heard)
  const answers: ((rows: object[]) => void)[] = []
  const late = () => new Promise((done) => answers.push(done))
  park.list = late()
  pet.reqVioceList(1)
  // Lets the first question pick up its own promise before `park.list` is replaced.
  await settle()
  park.list = late()
  pet.reqVioceList(2, true)
  await settle()
  // The later question is answered first; the older answer must then neither replace the list nor
  // raise a second event.
  answers[1]([{ id: 2, count: 3 }])
  answers[0]([{ id: 1, count: 0 }])
  await settle()
  expect([pet.getVioceList().map(({ id, count }) => [id, count]), heard.mock.calls]).toEqual([[[2, true]], [[true]]])
})

// Boxes that wait on the device

const box = (boxId: number) => ({ boxId, items: [{ itemValue: 1 }] })
/**
 * A time without a zone is read as local, so five o'clock is the same hour wherever this runs.
 */
const at = (time: string) => vi.spyOn(CPlayerInfo.instance(), 'getNowDate').mockReturnValue(new Date(time))
const as = (id: string) => vi.spyOn(CPlayerInfo.instance(), 'getUserId').mockReturnValue(id)
const ids = (boxes: { boxId: number }[]) => boxes.map(({ boxId }) => boxId)

// The day of a box lasts until 05:00 of the next date, also across the end of a month.
test.each([
  ['on the same day', '2024-03-31', '2024-03-31T23:00:00', [1]],
  ['in the night after the last of a month', '2024-02-29', '2024-03-01T04:59:00', [1]],
  ['after dawn', '2024-02-29', '2024-03-01T05:00:00', []],
])('boxes %s', async (_, time, now, left) => {
  as('9')
  at(now)
  host.disk.set('9_BOX_COUNT', { time, IdAry: [box(1)], count: 1 })
  expect(ids(await new BoxStore().restore())).toEqual(left)
  await settle()
  expect(host.disk.get('9_BOX_COUNT')).toMatchObject({ count: left.length, time: left.length ? time : '2024-03-01' })
})

test('quick changes all count, and sisters and brothers keep their own', async () => {
  at('2024-03-01T12:00:00')
  as('9')
  const mine = new BoxStore()
  // Neither `add` is awaited, so the changes overlap; box 2 must outlive the removal of box 1.
  mine.add(box(1), [])
  mine.add(box(2), [])
  await mine.remove(1)
  as('10')
  const theirs = new BoxStore()
  expect(await theirs.restore()).toEqual([])
  await theirs.add(box(3), [])
  as('9')
  // A new store has nothing in memory, so this shows what was really kept for child 9.
  expect(ids(await new BoxStore().restore())).toEqual([2])
})
