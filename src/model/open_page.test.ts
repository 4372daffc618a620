/*
 * Checks how pages open while their files are late, missing or broken. The fake engine holds back
 * whatever is in `slow` until `arrive`, and fails for what is in `broken`; time passes by
 * `clock.advance`. The tests then compare what `openRequest` returns, what the engine shows,
 * whether the loading ring turns and whether another tap would count.
 */
import { expect, test } from 'vitest'
import { clock } from '../clock/clock'
import type { PageRequest } from '../core/layout/opens'
import { endLoading, isLoading } from '../core/tools/overlays'
import { taps } from '../engine/pointer/taps'
import { terrok } from '../terrok/terrok'
import { FakeEngine } from '../terrok/testing/fake_engine'
import { page as requestFor, settle, start } from '../terrok/testing/start'
import { E_UI_TYPE, type ParamReqOpenUI } from '../terrok/ui/open_request'
import { askFor, openRequest } from './open_page'

const page = (...asked: Parameters<typeof requestFor>) => requestFor(...asked) as PageRequest

test('of two buttons the first one counts until its page stands or takes too long; other pages keep no tap away', async () => {
  const engine = new FakeEngine()
  await start({ engine })
  // The opening isn't awaited, since a slow page would keep the test waiting until `arrive`.
  const open = async (name: string, isTapped: boolean) => {
    engine.slow.add(name)
    // The mark is needed only during the call itself: `openRequest` reaches `taps.hold` before its
    // first await, so it can be taken away right after.
    taps.isTold = isTapped
    openRequest(page(name, E_UI_TYPE.TIPS))
    taps.isTold = false
    await settle()
  }
  // The ground is visible and has been seen since 0, so only a page on its way can make this tap
  // not count.
  const counts = () =>
    taps.counts({ x: 0, y: 0, at: clock.time, ground: { onStage: true, visible: true, seenSince: 0 } })
  await open('prize', false)
  expect(counts()).toBe(true)
  await open('ranking', true)
  expect(counts()).toBe(false)
  engine.arrive()
  await settle()
  expect(counts()).toBe(true)
  // This page never arrives. The tap is still kept away after 900 ms and counts again at 1000, so
  // a page that hangs can't block the buttons for good.
  await open('rules', true)
  clock.advance(900)
  expect(counts()).toBe(false)
  clock.advance(100)
  expect(counts()).toBe(true)
})

test('the ring shows for a window of a match, too, but not for a companion that comes by itself', async () => {
  const engine = new FakeEngine()
  await start({ engine })
  const { TIPS, STATIC_TOP } = E_UI_TYPE
  for (const type of [TIPS, STATIC_TOP]) {
    // Clears the ring of the round before, which would otherwise be taken for this one's.
    endLoading()
    engine.slow.add(`part${type}`)
    const stands = openRequest({ ...page(`part${type}`, type), isPart: true })
    // Read before the files arrive, and without waiting: the ring is asked for in the synchronous
    // part of `openRequest`. Both requests are parts, so only the type makes the difference.
    expect(isLoading()).toBe(type === TIPS)
    engine.arrive()
    await stands
  }
})

test('a page that comes when the child has gone back stays away', async () => {
  const engine = new FakeEngine()
  await start({ engine })
  for (const name of ['home', 'room'])
    await openRequest(page(name, name === 'home' ? E_UI_TYPE.STATIC_BACK : E_UI_TYPE.LAYER_1))
  engine.slow.add('store')
  const stands = openRequest(page('store', E_UI_TYPE.TIPS))
  clock.advance(100)
  // Leaving the room while the store is loading ends the wish that `openRequest` took when it was
  // called. The files still arrive, but the store isn't shown and the result is false.
  await terrok.closeUI(page('room', E_UI_TYPE.LAYER_1))
  engine.arrive()
  expect([await stands, engine.seen]).toEqual([false, 'home'])
})

test("a page's pictures come while it is asked what it shows, and the ring turns until both are here", async () => {
  const engine = new FakeEngine()
  await start({ engine })
  // Pages of other tests never came.
  endLoading()
  const medals = page('medals', E_UI_TYPE.TIPS, { atlas: ['a', 'b'] })
  engine.slow.add('b')
  // Only a placeholder. The promise below runs its function at once and puts its own `resolve`
  // here before anybody answers.
  let answer = (_: number) => {}
  const asking = askFor(medals, new Promise<number>((resolve) => (answer = resolve)))
  await settle()
  // The pictures are the names of one letter, which keeps the page's script out of the list.
  const pictures = () => engine.loaded.filter((path) => path.length === 1)
  expect([pictures(), isLoading()]).toEqual([['a'], true])
  // The answer alone doesn't end `askFor`, as picture b is still missing.
  answer(3)
  // Who opens it before all of them are here waits for the rest.
  const stands = openRequest(medals)
  await settle()
  expect([engine.seen, isLoading()]).toEqual(['', true])
  engine.arrive()
  expect([await asking, await stands, engine.seen]).toEqual([3, true, 'medals'])
  await settle()
  expect(isLoading()).toBe(false)
  // Longer than the 10 seconds for which `bring` keeps its files. After that only the open page
  // holds the pictures, and closing it lets them go.
  clock.advance(11_000)
  await terrok.closeUI(medals)
  expect(pictures()).toEqual([])
})

const { TIPS, STATIC_TOP } = E_UI_TYPE
// Every row ends with false; the last value says whether the child is told. Silence is right for
// pages that no tap asked for, and for the twin, because the child has that page in front of it.
test.each<[string, Partial<ParamReqOpenUI>, (engine: FakeEngine) => unknown, boolean]>([
  ['script is missing', {}, ({ broken }) => broken.add('store'), true],
  ['pictures are missing', { atlas: ['shelves'] }, ({ broken }) => broken.add('shelves'), true],
  ['own code breaks', {}, ({ scripts }) => (scripts.store = { setPageData: undefined }), true],
  ['script is missing, and no tap asked for it', { comesByItself: true }, ({ broken }) => broken.add('store'), false],
  ['companion is missing', { isPart: true, type: STATIC_TOP }, ({ broken }) => broken.add('store'), false],
  ['twin stands already', {}, () => openRequest(page('store', TIPS)), false],
])('a page doesn’t stand, and the child hears of it if it looks for it: its %s', async (_, more, prepare, isTold) => {
  const engine = new FakeEngine()
  await start({ engine })
  await prepare(engine)
  clock.advance(1100)
  // `more` comes last, so a row can replace the type: the companion is `STATIC_TOP` instead of
  // `TIPS`.
  expect(await openRequest({ ...page('store', TIPS), ...more })).toBe(false)
  await settle()
  // The notice is a page of its own, so it shows up in what the engine has on screen.
  expect(engine.seen.includes('tips_view')).toBe(isTold)
})
