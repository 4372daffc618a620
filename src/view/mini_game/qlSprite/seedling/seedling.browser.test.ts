/*
 * Plays a child's visits to the seedling page and checks what is shown, said, asked of the server
 * and asked of the host. `one`, `limit` and `rewards` stand for the server's memory: the answers
 * read them at each request, so a test sets the scene before it opens the page and can change the
 * world while it stands. Taps go through `finger`, time moves by `pass` or `clock.advance`, and
 * `prolong` holds a figure's clip where the order of events matters. The hook before each test
 * renews all of this state.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../../clock/clock'
import { EVENT_RECEIVE_BOX } from '../../../../common/playground/game_events'
import { EventNotice } from '../../../../core/event/EventNotice'
import { finger } from '../../../../engine/pointer/finger'
import { stage } from '../../../../engine/stage'
import type { QoSkeleton } from '../../../../runtime/QoSkeleton'
import { terrok } from '../../../../terrok/terrok'
import { E_UI_TYPE } from '../../../../terrok/ui/open_request'
import { CHILD, type Client, startPages } from '../../../testing'
import { qlOne } from '../qlOne'
import { openPad, Park, pass } from '../testing'

/**
 * Sunlight and moisture cost different amounts, so the stars left tell which help was paid: 10
 * becomes 8 after sunlight and 7 after moisture.
 */
const PRICE = { sunlight: 2, moisture: 1, health: 3, fertility: 2 }

let park: Park
let client: Client
let one: Record<string, number>
let limit: { startWisdom: number; nextWisdom: number }
let rewards: object | null

beforeAll(openPad)
beforeEach(async () => {
  park = new Park()
  // Of the four needs only sunlight, at 30, is below half and so low; health is full. Tests that
  // want all well or another need low change just these numbers.
  one = { level: 1, wisdom: 50, star: 10, sleep: 0, sunlight: 30, moisture: 60, health: 100, fertility: 80 }
  // Wisdom 50 lies inside this level, and two helps of 15 bring it to 80, still below 100. Growth
  // therefore doesn't interfere unless a test raises the wisdom.
  limit = { startWisdom: 40, nextWisdom: 100 }
  rewards = null
  // A function, so that each request sees the values of that moment; a plain object would freeze
  // the seedling as it was before the test changed it.
  const garden = () => ({ seedling: { ...one, growSpeed: 3, growAttr: 7 }, levelLimit: limit, weather: { weather: 1 } })
  Object.assign(park.answers, {
    index: garden,
    propConf: { price: PRICE },
    // The 25 and the limit of 100 agree with what the panel previews before this answer is drawn,
    // so the gauge doesn't jump when the real values arrive.
    usingProp: ({ prop }: { prop: keyof typeof PRICE }) => {
      one.star -= PRICE[prop]
      one[prop] = Math.min(100, one[prop] + 25)
      one.wisdom += 15
      return { ...one, rewards }
    },
    upgrade: () => {
      one.level++
      // The old end becomes the new start: 40 to 100 turns into 100 to 190, then 190 to 280.
      // Wisdom 200 is thus enough for exactly two levels.
      limit = { startWisdom: limit.nextWisdom, nextWisdom: limit.nextWisdom + 90 }
      return garden()
    },
  })
  client = await startPages({ qlOne })
})
afterEach(() => void vi.restoreAllMocks())

async function open(params: unknown[] = []) {
  const page = await client.open<qlOne>('qlOne', E_UI_TYPE.LAYER_1, params)
  await pass(1500)
  return page
}
/**
 * Counts requests, refused ones too, not helps that succeeded.
 */
const uses = () => park.count('usingProp')

test('needs are met for stars, one after the other; who taps on in one place gets one thing', async () => {
  const page = await open()
  const texts = () => [page.starFont.text, page.levelFont.text, page.bxSke1.visible, page.bxSke2.visible]
  expect(texts()).toEqual(['10', '1', true, false])
  // One height serves for both boxes, as `Care` takes the first box's y as the ground for all
  // four.
  const { y } = page.jsBox
  // The first help now lasts until `end()`, so the moisture has to wait for its turn even after
  // the answer has come.
  const end = prolong(page.gzSke)
  for (const box of [page.gzBox, page.gzBox, page.jsBox, page.jsBox]) finger.tap(box)
  // Both stand out while they wait, one for its answer and one for its turn.
  clock.advance(400)
  expect([page.gzBox.y < y, page.jsBox.y < y]).toEqual([true, true])
  await pass(500)
  // The answer is there, so the first box may sink again, but the second still waits: only one
  // help has been asked for and 10 - 2 stars are left.
  expect([uses(), page.starFont.text, page.jsBox.y < y]).toEqual([1, '8', true])
  end()
  await pass(500)
  expect([uses(), page.starFont.text, page.jsBox.y, page.bxSke1.visible]).toEqual([2, '7', y, false])
  end()
  await pass(3000)
  // Had the repeated taps been queued, a third or fourth request would have followed by now.
  expect(uses()).toBe(2)
})

test('nobody has to hear it out before helping on, but for the same help again', async () => {
  const page = await open()
  finger.tap(page.scBox)
  await pass(500)
  finger.tap(page.scBox)
  await pass(500)
  // Health is full while sunlight is low, hence the first of the lines about other needs. A second
  // tap that was taken up would have said 'error2'.
  expect([uses(), park.said.at(-1)]).toEqual([0, 'error1'])
  finger.tap(page.gzBox)
  await pass(500)
  expect(uses()).toBe(1)
})

// The price is looked at before the gauge. In the first row sunlight 90 makes all four fine; in
// the second it stays at 30, so the same full need gets another line.
test.each([
  ['is full and all is well', { sunlight: 90 }, 'scBox', 'man'],
  ['is full and another one is low', {}, 'scBox', 'error1'],
  ['costs more than there is', { star: 1 }, 'gzBox', 'nostar'],
] as const)('a need that %s is asked for nothing', async (_, state, box, line) => {
  Object.assign(one, state)
  const page = await open()
  finger.tap(page[box])
  await pass(500)
  expect([uses(), park.said.at(-1)]).toEqual([0, line])
})

test('a refused or lost answer takes nothing, and the child can go on at once', async () => {
  park.answers.usingProp = 14230
  const page = await open()
  finger.tap(page.gzBox)
  await pass(1100)
  // The garden is asked for once on opening and once more after the refusal; the stars shown are
  // still the old ones.
  expect([page.starFont.text, park.count('index')]).toEqual(['10', 2])
  finger.tap(page.gzBox)
  await pass(100)
  expect(uses()).toBe(2)
})

test('a price that has risen is shown before it is paid', async () => {
  const page = await open()
  park.answers.propConf = { price: { ...PRICE, sunlight: 5 } }
  clock.advance(60_000)
  const outcomes = []
  for (let taps = 0; taps < 2; taps++) {
    await pass(1500)
    finger.tap(page.gzBox)
    await pass(1500)
    outcomes.push([uses(), page.mGzFont.text])
  }
  // The first tap finds no price to go by, so it only fetches and shows the new one; the second
  // tap pays it.
  expect(outcomes).toEqual([
    [0, '5'],
    [1, '5'],
  ])
})

/** What the figure does takes until the returned function is called. */
function prolong(figure: QoSkeleton) {
  // Does nothing until a clip has asked to be told of its end.
  let end = () => {}
  // Each new clip replaces the stored callback, and the returned function looks it up only when
  // called. One handle can therefore end several clips in turn.
  vi.spyOn(figure, 'addStopEvent').mockImplementation((owner, fun) => void (end = () => fun.call(owner)))
  return () => end()
}

test('news while it plays with the child keep nobody from looking after it', async () => {
  // With sunlight low the figure would rest in its sad clip, and a tap on it would be ignored.
  one.sunlight = 60
  const page = await open()
  await pass(119_000, 1000)
  const end = prolong(page.idleSke)
  finger.tap(page.upRect)
  expect(page.idleSke.curAniName).toBe('jiaohu01_1')
  await pass(3000)
  // The second request has gone out and the clip still runs, so the news neither cut it short nor
  // took away the callback that frees the page.
  expect([park.count('index'), page.idleSke.curAniName]).toEqual([2, 'jiaohu01_1'])
  end()
  expect(page.idleSke.curAniName).toBe('daiji01_1')
  finger.tap(page.jsBox)
  await pass(100)
  expect(uses()).toBe(1)
})

test('it gets what it needs while it grows, and is seen once', async () => {
  one.wisdom = 100
  const page = await open()
  const end = prolong(page.sjSke)
  await pass(2000)
  finger.tap(page.gzBox)
  await pass(1000)
  const seen = () => [page.idleSke, page.gzSke, page.sjSke].map(({ visible }) => visible)
  // During growth `serve` skips its own clip and calls back at once; otherwise two figures would
  // be seen together.
  expect([uses(), seen()]).toEqual([1, [false, false, true]])
  end()
  await pass(1000)
  expect([page.levelFont.text, page.starFont.text, seen()]).toEqual(['2', '8', [true, false, false]])
})

test.each([
  ['seedling', 'index', {}, '', 0],
  ['price', 'propConf', { price: {} }, '10', 0],
  ['stars', 'usingProp', {}, '10', 1],
])('an answer without its %s changes nothing, and is asked for again', async (_, path, answer, stars, used) => {
  const sound = park.answers[path]
  // For 'usingProp' this also replaces the server's bookkeeping, so its record keeps 10 stars and
  // the one good help later leaves 9.
  park.answers[path] = answer
  const page = await open()
  finger.tap(page.jsBox)
  await pass(6000)
  expect([page.starFont.text, uses()]).toEqual([stars, used])
  park.answers[path] = sound
  // Where the price was lacking, this tap only fetches it and the next one pays, hence two taps
  // for one help.
  finger.tap(page.jsBox)
  await pass(1000)
  finger.tap(page.jsBox)
  await pass(1000)
  expect([page.starFont.text, uses()]).toEqual(['9', used + 1])
})

test('after two levels at once the curtains hang where they were', async () => {
  one.wisdom = 200
  const page = await open()
  await pass(8000)
  // The same height as after a single level in the next test, so the second growth started from
  // the curtains' proper place.
  expect([page.levelFont.text, page.upImg.y, page.downImg.bottom]).toEqual(['3', -569, -510])
})

test('it grows when it has learnt enough; a refusal is not asked for again and again', async () => {
  one.wisdom = 100
  const page = await open()
  await pass(4000)
  expect([page.levelFont.text, park.count('upgrade'), page.upImg.y]).toEqual(['2', 1, -569])
  one.wisdom = 300
  park.answers.upgrade = 14200
  await pass(121_000, 1000)
  // One success and one refusal; the next attempt comes only with the next two minutes.
  expect([page.levelFont.text, park.count('upgrade')]).toEqual(['2', 2])
  await pass(120_000, 1000)
  expect(park.count('upgrade')).toBe(3)
})

test.each([
  ['with its fourth level', 3, 100],
  ['if the answer that told of its fourth level got lost', 4, 0],
])('%s it wakes, and only its new home opens', async (_, level, wisdom) => {
  Object.assign(one, { level, wisdom })
  const page = await open([undefined, 1])
  // Polled, because the request leaves only after promises that moving the clock doesn't settle by
  // itself.
  await expect
    .poll(() => client.host.heard('requestOpenView'))
    .toContainEqual(expect.objectContaining({ subModule: 'open_video' }))
  client.host.say('finish_play')
  await pass(1500)
  expect([
    page.destroyed,
    client.asked.map((asked) => asked.page).filter((name) => /Sprite|property/.test(name)),
  ]).toEqual([true, ['mainSprite']])
})

test('a film whose end the host never tells is over for a child who can tap the seedling', async () => {
  client.host.views.open_video = { returnCode: 0, type: 'native' }
  Object.assign(one, { level: 4, wisdom: 0 })
  const page = await open([undefined, 1])
  await expect.poll(() => JSON.stringify(client.host.heard('requestOpenView'))).toContain('kcdh.mp4')
  await pass(1000)
  // About one second after the film began, this tap is too early to prove that the child sees the
  // page. The next one comes after more than three seconds and counts as the film's end.
  finger.tap(page.gzBox)
  await pass(3000)
  expect(page.destroyed).toBe(false)
  finger.tap(page.gzBox)
  await pass(1500)
  expect(page.destroyed).toBe(true)
})

/** The films that the host was asked for, in order. */
const films = () =>
  (client.host.heard('requestOpenView') as { param: { videoUrl?: string } }[]).flatMap(
    ({ param }) => param?.videoUrl?.split('/').at(-1) ?? [],
  )

test('a host that says twice that a film is over skips neither the next one nor the touch', async () => {
  client.host.views.open_video = { returnCode: 0, type: 'native' }
  one.isNew = 1
  const page = await open([undefined, 1])
  const arrival = ['xuanchuan01.mp4', 'daojishiED.mp4', 'chuansuo.mp4']
  for (let seen = 1; seen <= arrival.length; seen++) {
    await expect.poll(films).toEqual(arrival.slice(0, seen))
    await pass(1500)
    // The second message comes 500 ms after the first, within the second in which `closed` ignores
    // a repeat. Taken seriously, it would use up the next step, and at the end the touch.
    for (let i = 0; i < 2; i++) {
      client.host.say('finish_play')
      await pass(500)
    }
    await pass(1000)
  }
  expect([films(), page.szTip.visible]).toEqual([arrival, true])
})

test('where the host ends the client under each film, all are seen once, and the seedling wakes', async () => {
  let params: unknown[] = [undefined, 1]
  const restart = async () => {
    client = await startPages({ qlOne })
    client.host.views.open_video = { returnCode: 0, type: 'native' }
    // Only what survives as JSON outlives the client. The films still to come are in there, and
    // each is struck off before it is shown, so a restart goes on with the next one.
    params = JSON.parse(JSON.stringify(params))
    return open(params)
  }
  one.isNew = 1
  await restart()
  await expect.poll(films).toEqual(['xuanchuan01.mp4'])
  // The server has said so once.
  one.isNew = 0
  await restart()
  await expect.poll(films).toEqual(['daojishiED.mp4'])
  one.level = 4
  params = []
  await restart()
  await expect.poll(films).toEqual(['kcdh.mp4'])
  const page = await restart()
  await pass(1500)
  // The waking film was the only one and is already struck off, so the page finishes at once; the
  // new client was asked for no film.
  expect([page.destroyed, films()]).toEqual([true, []])
})

test('a box comes for good care, and again if nobody could take it', async () => {
  rewards = { boxId: 7, items: [{ itemValue: 2 }] }
  const page = await open()
  finger.tap(page.gzBox)
  await pass(1500)
  expect([page.bx1.visible, page.bx1.x]).toEqual([true, 273])
  finger.tap(page.bx1)
  await pass(500)
  expect([page.bx1.visible, client.asked.at(-1)]).toEqual([
    false,
    { page: 'box_reward', params: { boxId: 7, index: 0 } },
  ])
  // False means nobody took the box, so its picture returns; true below removes it from the store.
  EventNotice.instance().Emit(EVENT_RECEIVE_BOX, [7, false])
  expect(page.bx1.visible).toBe(true)
  EventNotice.instance().Emit(EVENT_RECEIVE_BOX, [7, true])
  await pass(100)
  expect(client.host.disk.get(`${CHILD}_BOX_COUNT`)).toMatchObject({ count: 0 })
})

test.each<[string, (page: qlOne) => unknown]>([
  ['with the next news', () => pass(120_000, 10_000)],
  ['as soon as the tablet is taken up again', (page) => page.onPageUnfold()],
])('one that sleeps is left alone, and wakes up on the same page %s', async (_, look) => {
  one.sleep = 1
  const page = await open()
  finger.tap(page.gzBox)
  await pass(500)
  expect([uses(), page.imgBox.gray, client.asked.at(-1)?.page]).toEqual([0, true, 'common_win'])
  one.sleep = 0
  await look(page)
  await pass(500)
  finger.tap(page.gzBox)
  await pass(500)
  expect([uses(), page.imgBox.gray]).toEqual([1, false])
})

test('twenty visits leave nothing behind', async () => {
  const count = () => [clock.count, stage.listenerCount, stage.pointer.listenerCount, stage.numChildren]
  const visit = async () => {
    // Each visit spends 2 stars, so without this the stars would run out after five visits and
    // later taps would start nothing.
    one = { ...one, star: 10, sunlight: 30 }
    const page = await open()
    finger.tap(page.gzBox)
    await pass(700)
    // The stars that fly up after a purchase take 1200 ms, so a page closed after 700 ms must also
    // clear away what is still moving.
    await terrok.closeUI({ proto: '', model: 'test', page: 'qlOne', type: E_UI_TYPE.LAYER_1 })
    await pass(1500)
  }
  // A first visit goes uncounted, so that what is set up once and kept doesn't look like something
  // left behind.
  await visit()
  // The host has heard a second time that a page stands.
  await pass(5000)
  const before = count()
  for (let i = 0; i < 20; i++) await visit()
  expect(count()).toEqual(before)
})
