import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_ACHIEVEMENT_BY_CLOSE, EVENT_CLOSE_TASK, EVENT_STORE_GO } from '../../common/playground/game_events'
import { E_DAY } from '../../common/playground/playground'
import { EventNotice } from '../../core/event/EventNotice'
import { REG } from '../../core/layout/registry'
import { textures } from '../../engine/loader/textures'
import { Drawing, Pie } from '../../engine/nodes/shapes'
import { stage } from '../../engine/stage'
import { CGameInfo } from '../../model/mini_game/CGameInfo'
import { E_ITEM_TYPE } from '../../model/mini_game/store/CSTORE'
import { terrok } from '../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import { E_BUILD_TYPE } from '../../ui/mini_game/park_buildings'
import { CHILD, type Client, settle, startPages } from '../testing'
import { property } from './property'

REG('Pie', Pie)
REG('Sprite', Drawing)

let client: Client

beforeAll(() => stage.open({ width: 2048, height: 1536 }))
beforeEach(async () => {
  client = await startPages({ property })
  // The game data is a shared instance, and would carry pet, stars and tickets over from the test
  // before.
  CGameInfo.destroy()
  // Defaults for a grown pet with 40 stars and 2 tickets. A test that needs other answers
  // overrides single paths, before `enter` if the map asks for them on opening.
  Object.assign(client.host.service, {
    'sprite/info': { sprite: { level: 5, wisdom: 30, star: 40 }, bag: [{ rurireItemId: 1, count: 2 }] },
    'entry/info': { pkArena: 1 },
    'task/index': { allTaskList: {} },
    'Homework/video': {},
  })
})

/**
 * Goes in steps of 50 ms and lets promises settle after each, so that a timer set by an answer
 * still runs within the same wait. Other lengths are rounded up: 120 would pass 150.
 */
async function pass(ms: number) {
  for (let i = 0; i < ms; i += 50) {
    clock.advance(50)
    await settle()
  }
}

async function enter() {
  const page = await client.open<property>('property', E_UI_TYPE.LAYER_1, [0])
  await settle()
  // Forgets the map's own opening, so `opened` tells only what came after it.
  client.asked.length = 0
  return page
}
/**
 * The map's handler for buildings reads `x`, to ask whether the map was dragged.
 */
const finger = { x: 0, y: 0 } as never
/**
 * A building's type is also its index among the children of `boxClick`.
 */
const building = (page: property, type: E_BUILD_TYPE) => page.boxClick.childAt(type)!
/** Keeps an answer back until it is told. */
function late(path: string) {
  // Set when the service is called, so the page must have asked before the answer is told. A
  // second request would replace the first one's `resolve`.
  let tell: (data: unknown) => void
  client.host.service[path] = () => new Promise((resolve) => (tell = resolve))
  return (data: unknown) => tell(data)
}
/** Pages of which the child sees something. */
const opened = () => client.asked.map(({ page }) => page).filter((page) => !page.includes('loading'))

test('of two quick taps the last one counts', async () => {
  const page = await enter()
  building(page, E_BUILD_TYPE.PAVILION).event('click', finger)
  // Short enough that the pavilion has not opened yet; the button then makes the map forget it.
  await pass(200)
  page.btnTask.event('click', finger)
  await pass(3000)
  expect(opened()).toEqual(['game_task'])
})

test('a board that comes late does not open over what the child chose since', async () => {
  const page = await enter()
  const tell = late('item/listByWeight')
  page.openStore()
  // This button is bound only once the pet is known to be grown, which the default level 5 has
  // settled within `enter`.
  page.btnInfo.event('click', finger)
  await settle()
  tell({ normal: [] })
  await pass(1000)
  expect(opened()).toEqual(['property_info'])
})

test('nothing pops up over a child who is leaving', async () => {
  const page = await enter()
  // The map asks for its messages 1500 ms after opening. At 1400 the answer can still be held
  // back, and the next 100 bring the request, so the child leaves while it is under way.
  await pass(1400)
  const tell = late('message/unreadMessageList')
  await pass(100)
  page.closeThis()
  tell({ achievement: [{ id: 1, message: { achievementId: 3 } }] })
  await pass(3000)
  expect(opened()).toEqual([])
})

test('the map lies over the home until the room stands where the child uses what it has bought', async () => {
  const page = await enter()
  const go = () => EventNotice.instance().Emit(EVENT_STORE_GO, E_ITEM_TYPE.FOOD)
  // The host refuses the room, so the map must stay and take taps again.
  client.host.views.eatMode = { returnCode: 1 }
  go()
  await pass(3000)
  expect([client.find('property') === page, page.mouseEnabled]).toEqual([true, true])

  delete client.host.views.eatMode
  go()
  await pass(3000)
  // The list is not cleared between the two tries, so its last entry is the one that counts.
  expect([client.find('property'), opened().at(-1)]).toEqual([undefined, 'eatMode'])
})

test('medals wait for a child on its way into the tower', async () => {
  const page = await enter()
  const tell = late('settings/flag')
  page.judgeTowerWorldAni()
  page.openTip([{ id: 1 }] as never)
  await settle()
  expect(opened()).toEqual([])
  tell(null)
  await pass(1000)
  expect(opened()).toContain('tower')
  expect(opened()).not.toContain('achievement_tip')
})

test('a seedling is found in its garden, although its data got lost on the way here', async () => {
  // The level comes only from the second path, so reaching `qlOne` shows that the map asked there.
  Object.assign(client.host.service, { 'sprite/info': null, 'sprite/level': { level: 2 } })
  const page = await enter()
  page.switchUI()
  await pass(3000)
  expect(opened()).toEqual(['qlOne'])
})

test.each([EVENT_CLOSE_TASK, EVENT_ACHIEVEMENT_BY_CLOSE])('stars that were won show after %s', async (closed) => {
  const page = await enter()
  const purse = () => [page.labStars.text, page.labTickets.text]
  expect(purse()).toEqual(['40', '2'])
  // Changed after the first look, so 90 and 3 can come only from a request that the event set off.
  client.host.service['sprite/info'] = { sprite: { level: 5, star: 90 }, bag: [{ rurireItemId: 1, count: 3 }] }
  EventNotice.instance().Emit(closed)
  await settle()
  expect(purse()).toEqual(['90', '3'])
})

test('twenty visits leave nothing behind', async () => {
  const left = () => textures.count + clock.count + stage.listenerCount
  const visit = async () => {
    const page = await enter()
    // Leaves well before the 1500 ms timer for messages is due, so that timer has to go with the
    // page, too.
    await pass(300)
    page.btnBack.event('click', finger)
    await pass(300)
  }
  // One visit beforehand loads what may stay. After that, a single timer or listener left behind
  // by each visit would add 20 to the sum.
  await visit()
  // The host has heard a second time that a page stands.
  await pass(5000)
  const before = left()
  for (let i = 0; i < 20; i++) await visit()
  expect([client.find('property'), left()]).toEqual([undefined, before])
})

test("the pet's level shows as this device has kept it, until the server tells", async () => {
  // Must be on the disk before the map opens, as it is read once then.
  client.host.disk.set(`${CHILD}_spirit_level`, 7)
  const tell = late('sprite/info')
  const page = await enter()
  const shown = () => [page.lv.visible, page.level.visible && page.level.value]
  expect(shown()).toEqual([true, '7'])
  tell({ sprite: { level: 8 }, bag: [] })
  await settle()
  expect(shown()).toEqual([true, '8'])
})

test('a map that comes back after a restart shows the sky of this hour, and no old news', async () => {
  client.host.service['trans/migrateLog'] = { star: 5 }
  const open = async (paramsPassType?: E_PARAM_PASS_TYPE) => {
    client.asked.length = 0
    // The parameters say day each time, so a sky taken from them would give `day` twice.
    const params = [E_DAY.DAY, false, null, null, true]
    await terrok.openUI({ model: 'mini_game', page: 'property', type: E_UI_TYPE.LAYER_1, params, paramsPassType })
    await settle()
    const page = client.find<property>('property')!
    const sky = /day|night/.exec(page.imgBgLeft.skin)?.[0]
    page.btnBack.event('click', finger)
    await pass(1100)
    return [sky, opened().includes('version_move')]
  }
  const skies = []
  for (let half = 0; half < 2; half++) {
    // Two openings 12 hours apart see one day and one night. Which comes first depends on the hour
    // at which the test runs, hence the sorting.
    clock.leap(12 * 3_600_000)
    skies.push((await open(E_PARAM_PASS_TYPE.RECOVER))[0])
  }
  expect(skies.sort()).toEqual(['day', 'night'])
  expect([(await open(E_PARAM_PASS_TYPE.RECOVER))[1], (await open())[1]]).toEqual([false, true])
})

test('a map that is open over night shows the morning', async () => {
  const page = await enter()
  const seen = page.imgBgLeft.skin
  await pass(1000)
  expect(page.imgBgLeft.skin).toBe(seen)
  const skies = []
  for (let half = 0; half < 2; half++) {
    clock.leap(12 * 3_600_000)
    // Covers the look at the hour, once a second, and the wait of at most 3000 ms for the new
    // pictures.
    await pass(5000)
    skies.push(/day|night/.exec(page.imgBgLeft.skin)![0])
  }
  expect(skies.sort()).toEqual(['day', 'night'])
})
