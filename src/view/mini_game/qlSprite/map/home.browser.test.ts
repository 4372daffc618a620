/*
 * Plays whole visits to the pet's home on both pages, with taps, swipes and passing time, and
 * compares what is shown, said, played and asked of the server. Before each test a new park, pet
 * and client are made; the park gives the answers and keeps count of the requests, spoken lines
 * and music. A test sets the pet or the answers first, then opens the home and lets time pass. The
 * waits follow the timers of PetHome, PetLife and PetVoice, so a change to those constants can
 * break them.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../../clock/clock'
import { E_DAY } from '../../../../common/playground/playground'
import { CPlayerInfo } from '../../../../core/session/CPlayerInfo'
import { Node } from '../../../../engine/node'
import { finger } from '../../../../engine/pointer/finger'
import { sound } from '../../../../engine/sound/sound'
import { stage } from '../../../../engine/stage'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import type { SpriteInfo } from '../../../../model/mini_game/qlSprite/records'
import { terrok } from '../../../../terrok/terrok'
import { E_UI_TYPE } from '../../../../terrok/ui/open_request'
import { STOPS } from '../../../../ui/mini_game/qlSprite/map_places'
import { type Client, settle, startPages } from '../../../testing'
import { eatMode } from '../care/eatMode'
import { publicWnd } from '../care/publicWnd'
import { mainSprite } from '../mainSprite'
import { mainSprite_low } from '../mainSprite_low'
import { openPad, Park, pass } from '../testing'

let park: Park
let client: Client
let pet: SpriteInfo
const speed = (speed: number) => ({ speed })

beforeAll(openPad)
beforeEach(async () => {
  park = new Park()
  pet = { level: 5, wisdom: 1, hunger: 80, clean: 80, mood: 80, weary: 90, sleep: 0 }
  const propertyRules = { clean: speed(0.01), hunger: speed(0.02), mood: { clean: speed(0.01), hunger: speed(0.01) } }
  // Reads the pet anew at every request, so a test may change it while the home is open; the page
  // learns of it with its next reqBaglist().
  park.answers.info = () => ({ sprite: pet, levelLimit: { nextWisdom: 900 }, bag: [], propertyRules })
  client = await startPages({ eatMode, mainSprite, mainSprite_low })
})
afterEach(() => void vi.restoreAllMocks())

type Home = mainSprite | mainSprite_low
const open = <P extends Node = mainSprite>(page = 'mainSprite', params: unknown[] = []) =>
  client.open<P>(page, E_UI_TYPE.LAYER_1, params)
const close = (page = 'mainSprite') => terrok.closeUI({ proto: '', model: 'test', page, type: E_UI_TYPE.LAYER_1 })
/**
 * The overlay is known by its zOrder of 9: two would mean that it was attached twice, none that a
 * room has taken it along.
 */
const overlays = (home: Home) => home.children.filter(({ zOrder }) => zOrder === 9).length
const place = ({ qlSpSke: { x, y } }: Home) => ({ x: Math.round(x), y: Math.round(y) })

// The delay is the time from the answer to the overlay. Several requests are pending when the
// answer comes; the first to resume sets isAnswered, and the others must then stop without a
// second greeting or overlay.
test.each([
  ['mainSprite', 3, 1000],
  ['mainSprite_low', 2, 0],
])('%s asks a slow server %d times, and the first answer sets all up once', async (page, times, delay) => {
  park.wait()
  const home = await open<Home>(page)
  await pass(12_000)
  expect([park.count('info'), park.said]).toEqual([times, []])
  await park.answer()
  await pass(delay + 100)
  expect([overlays(home), park.said]).toEqual([1, ['qlSprite']])
  await pass(20_000)
  expect([park.count('info'), overlays(home)]).toEqual([times, 1])
})

test('nothing is shown of a pet that nobody knows, until it is', async () => {
  const { info } = park.answers
  // Without sprite info resetRequest() books another try instead of setting up, so the later
  // answer is found though nothing here asks for it.
  park.answers.info = 500
  const home = await open()
  await pass(7000)
  expect([overlays(home), park.said]).toEqual([0, []])
  park.answers.info = info
  await pass(4000)
  expect([overlays(home), park.said]).toEqual([1, ['qlSprite']])
})

test('the pet comes flying, and comes where the land is tapped or where the child looks', async () => {
  const home = await open()
  // Covers the asking and the 3000 ms of the entry flight, but ends before the pet flies on by
  // itself.
  await pass(4200)
  expect(place(home)).toEqual(STOPS[0])
  finger.tap({ x: 1400, y: 1100 })
  // Turned into a place of the world before time passes, because the camera moves boxBg during the
  // flight.
  const { x } = home.boxBg.fromStage(1400, 1100)
  // A called flight takes 2 ms for each unit of distance and at least 1000, so this is enough for
  // 750 units.
  await pass(1500)
  expect(place(home)).toEqual({ x: Math.round(x), y: 1100 })
  // Above the far line it would be in the sky.
  finger.tap({ x: 900, y: 760 })
  await pass(3000)
  expect(place(home).y).toBe(STOPS[3].y)
  // Dragging to the right shows the start of the world, quarter 0. When the scroll rests, the pet
  // flies to STOPS[quarter + 1], which is STOPS[1].
  finger.swipe({ x: 300, y: 1300 }, { x: 1900, y: 1300 })
  await pass(4500)
  expect(place(home)).toEqual(STOPS[1])
})

test.each([
  ['hungry', { hunger: 15 }, STOPS[2], 'eatMode', '09_elf_hunger', 1635],
  ['dirty', { clean: 15 }, STOPS[1], 'cleanMode', '11_elf_fly', 481],
])(
  'a %s pet goes where it gets help, says so three times and then waits in silence',
  async (...[, how, at, room, line, spot]) => {
    Object.assign(pet, how)
    const home = await open()
    // Two flights of 3000 ms each: the entry to STOPS[0], and from there to the place of the need.
    await pass(9000)
    expect([place(home), home.szTip.visible, home.szTip.x, home.cangYSke.visible]).toEqual([
      at,
      true,
      spot,
      room === 'cleanMode',
    ])
    // A hungry pet calls about 6, 14 and 22 seconds after the set-up, a dirty one after 6, 15 and
    // 24; the rest of the minute shows that no fourth call follows.
    await pass(60_000)
    expect(park.said.filter((name) => name === line)).toHaveLength(3)
    // It comes when it is called, and still waits for help.
    finger.tap({ x: 1600, y: 1200 })
    await pass(4000)
    expect([place(home).y, home.szTip.visible]).toEqual([1200, true])
    home.setSzTipShow(room)
    expect(home.szTip.visible).toBe(false)
  },
)

test('who was fed from the bag is shown no more where the food is', async () => {
  pet.hunger = 15
  const home = await open()
  await pass(9000)
  await client.open('pack_main', E_UI_TYPE.LAYER_2)
  pet.hunger = 60
  // The pet is known to be fed before the home unfolds, so its condition is the same before and
  // after the home's own request. The tip goes because wake() also runs whenever isAlone is false.
  await CGameInfo.instance().getQlInfo.reqBaglist()
  await terrok.closeUI({ proto: '', model: 'test', page: 'pack_main', type: E_UI_TYPE.LAYER_2 })
  await pass(1000)
  expect([home.szTip.visible, home.szClickSke.visible]).toEqual([false, false])
})

test("a hungry pet doesn't call the child away from another page", async () => {
  pet.hunger = 15
  await open()
  // The first plea is due 6000 ms after the set-up, so the other page has to be open by then.
  await pass(5000)
  await client.open('store_mian', E_UI_TYPE.TIPS)
  const calls = () => park.said.filter((name) => name === '09_elf_hunger').length
  await pass(30_000)
  expect(calls()).toBe(0)
  await terrok.closeUI({ proto: '', model: 'test', page: 'store_mian', type: E_UI_TYPE.TIPS })
  // While the home is covered, onQlSpritePlayEnd() books its next try but doesn't count it, so all
  // three calls are still to come.
  await pass(40_000)
  expect(calls()).toBe(3)
})

test('after a room that was opened above it, the home has its doors and its music again', async () => {
  const home = await open()
  await pass(5000)
  // Day or night decides which tune this is, so it is remembered and not named.
  const [theirs] = park.music
  await client.open('eatMode', E_UI_TYPE.LAYER_2, [1])
  await pass(2000)
  expect([overlays(home), park.music.at(-1)]).toEqual([0, '03_feed_bgm'])
  await terrok.closeUI({ proto: '', model: 'test', page: 'eatMode', type: E_UI_TYPE.LAYER_2 })
  await pass(100)
  expect([overlays(home), park.music.at(-1)]).toEqual([1, theirs])
})

test('the doors fold when the land is tapped, not when a page above it is', async () => {
  await open()
  await pass(5000)
  const { btnHide } = publicWnd.instance()
  // Lies over the whole stage and lets no tap through; once it is destroyed, the same tap reaches
  // the land.
  const above = stage.addChild(Object.assign(new Node(), { width: 2048, height: 1536, mouseThrough: false }))
  finger.tap({ x: 500, y: 1300 })
  await pass(300)
  expect(btnHide.visible).toBe(true)
  above.destroy()
  finger.tap({ x: 500, y: 1300 })
  await pass(300)
  expect(btnHide.visible).toBe(false)
})

test('the music is loud again when a page closes while the pet speaks', async () => {
  const home = await open()
  await pass(4500)
  finger.tap(home.qlSpSke.toStage(0, -300))
  expect(sound.musicVolume).toBe(0.8)
  // Closing leads through PetLife.end() to PetVoice.end(), which restores the volume at once and
  // doesn't wait for the 6000 ms limit of a line.
  await close()
  expect(sound.musicVolume).toBe(1)
})

test('a home that nobody touches plays on, until the night has other music', async () => {
  const player = CPlayerInfo.instance()
  player.setDayType(E_DAY.DAY)
  // Notes every start of music, so the length of park.music tells whether a tune was begun again.
  vi.mocked(sound.playMusic).mockImplementation((path) => {
    park.music.push(path)
    return { path, destroyed: false } as never
  })
  // Makes a needless wake() visible: for a dirty pet it would fly to STOPS[1] and pull the camera
  // back to the start.
  pet.clean = 15
  const home = await open()
  await pass(9000)
  finger.swipe({ x: 1900, y: 1300 }, { x: 300, y: 1300 })
  await pass(4500)
  // Gives the number of tunes begun and how far the view moved. Unfolding with isAlone set may
  // wake the pet only if its condition has changed, and here it has not.
  const look = async () => {
    const { value } = home.panel.scroll
    home.onPageUnfold(true)
    await pass(500)
    return [park.music.length, home.panel.scroll.value - value]
  }
  expect(await look()).toEqual([1, 0])
  player.setDayType(E_DAY.NIGHT)
  expect(await look()).toEqual([2, 0])
  player.setDayType(E_DAY.DAY)
})

test('minutes cost the pet something, and the server hears of each; a room is part of the visit', async () => {
  await open()
  // Speeds count per second: 600 s at 0.02 take 12 from the hunger value, 80 to 68, and at 0.01
  // take 6 from the clean value, 80 to 74. The extra 1500 ms are for the first answer, from which
  // the minutes are counted.
  await pass(10 * 60_000 + 1500, 1000)
  const own = CGameInfo.instance().getQlInfo
  expect([Math.round(own.getSatietyValue()), Math.round(own.getCleanValue())]).toEqual([68, 74])
  const beats = () => park.bodies('heartbeat') as { enter: boolean; exit: boolean }[]
  const ends = () => beats().filter(({ enter, exit }) => enter || exit)
  // One beat for the entry and one for each of the ten minutes.
  expect([beats().length, ends()]).toEqual([11, [{ enter: true, exit: false }]])
  // Closing the page doesn't end the visit: another beat follows, and opening the home again
  // brings no second entry. The exit is reported only after remove().
  await close()
  await pass(60_000, 1000)
  expect(beats()).toHaveLength(12)
  const home = await open()
  await pass(2000)
  home.remove()
  await pass(200_000, 1000)
  expect(ends()).toEqual([
    { enter: true, exit: false },
    { enter: false, exit: true },
  ])
})

test('two hours with the pet: it gets hungry in its time, and nothing piles up', async () => {
  const HOUR = 3_600_000
  // From 80 to a fifth in an hour and a half.
  park.answers.info = () => ({ sprite: pet, bag: [], propertyRules: { hunger: speed(0.0111) } })
  const home = await open()
  await pass(HOUR, 20_000)
  const own = CGameInfo.instance().getQlInfo
  const [timers, listeners] = [clock.count, stage.listenerCount]
  // An hour costs 3600 × 0.0111, about 40 points, which leaves 40; the second hour takes nearly
  // all the rest.
  expect([own.getIsHungryStats(), home.szTip.visible]).toEqual([false, false])
  await pass(HOUR, 20_000)
  expect([own.getIsHungryStats(), home.szTip.visible, place(home)]).toEqual([true, true, STOPS[2]])
  // A pet in need books no more flights of its own, so there may be fewer timers than an hour
  // before, but the listeners must be the same.
  expect([clock.count <= timers, stage.listenerCount]).toEqual([true, listeners])
  expect(park.count('heartbeat')).toBe(121)
})

test.each([
  ['the page beneath', 1, undefined],
  ['the mall', 'nibosMall', 'nibos_mall_main'],
  ['the playground', undefined, 'property'],
])('the way back leads to %s', async (_, origin, page) => {
  const home = await open('mainSprite', ['', origin])
  await pass(3000)
  finger.tap(home.btnBreak)
  await pass(1000)
  // Only the names of the two possible destinations are kept, as other pages may be asked for as
  // well; for the page beneath none may be.
  expect([client.asked.map((one) => one.page).filter((name) => /property|mall/.test(name)), home.destroyed]).toEqual([
    page ? [page] : [],
    true,
  ])
})

test('a pet that sleeps lies in its hammock, and nothing else is done with it', async () => {
  pet.sleep = 1
  const home = await open()
  await pass(5000)
  expect([home.qlSpSke.visible, home.qlSke.curAniName]).toEqual([false, expect.stringContaining('shuixia_stand3_')])
  // A sleeping pet's door to the food must end in showSleepTip(), which is heard as a spoken line,
  // and not in the room.
  finger.tap(home.doorEat.toStage(700, 200))
  await vi.waitFor(() => expect(park.said.at(-1)).toBe('41_elf_sleep'), 30_000)
  expect(client.asked.some(({ page }) => page === 'eatMode')).toBe(false)
})

test('the first visit begins with a film, and only once', async () => {
  client.host.views.open_video = { returnCode: 0 }
  // The flags have to be known and isFirst unset, or isFirstVisit() is false and no film is shown.
  CGameInfo.instance().redDocInfo.setActiveInfoData({ code: 200, data: { flags: { isFirst: null } } })
  const home = await open()
  await pass(8000)
  const films = () =>
    client.host.heard('requestOpenView').filter((one) => (one as { subModule: string }).subModule === 'open_video')
  await vi.waitFor(() => expect(films()).toHaveLength(1), 30_000)
  // During the film the set-up waits: no greeting, and the pet is still where it was placed. The
  // host's finish_play then runs the stored begin().
  expect([park.said, home.qlSpSke.x]).toEqual([[], 2003])
  client.host.say('finish_play')
  await pass(4000)
  expect(place(home)).toEqual(STOPS[0])
  await close()
  await open()
  await pass(5000)
  expect(films()).toHaveLength(1)
})

test('twenty visits leave nothing behind', async () => {
  const count = () => [clock.count, stage.listenerCount, stage.pointer.listenerCount, stage.numChildren]
  const visit = async (page: string) => {
    const home = await open<Home>(page)
    await pass(2500)
    // A called flight lasts at least 1000 ms, so the page is left 500 ms later with the pet still
    // in the air.
    finger.tap({ x: 1200, y: 1200 })
    await pass(500)
    home.remove()
    await pass(1500)
    await settle()
  }
  // The first visit isn't measured, since it also makes what is created once and stays.
  await visit('mainSprite')
  // What a visit has begun beside the page has ended.
  await pass(20_000)
  const before = count()
  for (let i = 0; i < 10; i++) for (const page of ['mainSprite', 'mainSprite_low']) await visit(page)
  await pass(20_000)
  expect(count()).toEqual(before)
})
