/*
 * Drives the overlays against a fake host and a clock moved by hand, and reads the result from the
 * host's list of requests. Time passes only where a test advances it, so each number of ms is
 * chosen to fall just before or after a limit in `overlays` or `ring`.
 */
import { beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { terrok } from '../../terrok/terrok'
import type { FakeEngine } from '../../terrok/testing/fake_engine'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { page, settle, start } from '../../terrok/testing/start'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { CUtils } from './CUtils'
import { showLoadingFor } from './overlays'
import { untilOpen } from './until_open'

let host: FakeHost
let engine: FakeEngine
beforeEach(async () => {
  // The ring and the cloud live in their module and outlast a test. What the last one left is
  // ended here, before the new host starts; the ring dismisses from a timer, hence the step of the
  // clock.
  CUtils.onHideLoading()
  CUtils.onHideCloud()
  clock.advance(100)
  ;({ host, engine } = await start())
  for (const name of ['loading', 'loading_cloud']) {
    for (const what of ['show', 'dismiss']) host.views[`${what}_${name}_animation`] = { returnCode: 0 }
  }
})

/** What the host was asked for of its own: "show" and "dismiss". */
const asked = () =>
  (host.heard('requestOpenView') as { module: string; subModule: string }[])
    .filter(({ module }) => !module)
    .map(({ subModule }) => subModule.split('_')[0])

/** Lets so many ms pass, and the host answer. */
async function pass(ms: number) {
  // Promises run first, so that timers they set exist before the clock moves.
  await settle()
  clock.advance(ms)
  await settle()
}

test('the loading animation shows when something takes a while, and stays until it is dismissed', async () => {
  CUtils.onShowLoading()
  CUtils.onShowLoading()
  await pass(200)
  // The ring counts as on from the first call, but asks the host only after 300 ms: not at 200,
  // but at 400.
  expect([asked(), CUtils.mLoadingStatus]).toEqual([[], true])
  await pass(200)
  // The host shows it itself, which the framework reports as a failed open.
  expect([asked(), CUtils.mLoadingStatus]).toEqual([['show'], true])
  CUtils.onHideLoading()
  CUtils.onHideLoading()
  await pass(100)
  expect([asked(), CUtils.mLoadingStatus]).toEqual([['show', 'dismiss'], false])
})

test('of several that wait the last one ends it; quick answers show none', async () => {
  const answer: (() => void)[] = []
  const wait = () => showLoadingFor(new Promise<void>((resolve) => answer.push(resolve)))
  wait()
  await pass(200)
  answer.pop()!()
  await pass(1000)
  expect(asked()).toEqual([])
  for (let i = 0; i < 2; i++) wait()
  CUtils.onShowLoading()
  await pass(400)
  // Three wait: two promises and `onShowLoading`. This and one answer leave one, so nothing is
  // dismissed yet.
  CUtils.onHideLoading()
  answer.pop()!()
  await pass(1000)
  expect(asked()).toEqual(['show'])
  // What follows an answer at once keeps it turning.
  answer.pop()!()
  // The clock stands still here, so the timer that would dismiss the ring hasn't fired when the
  // next wait begins.
  await settle()
  wait()
  await pass(1000)
  expect(asked()).toEqual(['show'])
  answer.pop()!()
  await pass(100)
  expect(asked()).toEqual(['show', 'dismiss'])
})

test('nobody keeps it for ever: neither a lost answer nor one that nobody wants any more', async () => {
  const lost = new Promise(() => {})
  let isWanted = true
  showLoadingFor(lost, () => isWanted)
  await pass(5000)
  isWanted = false
  // The ring looks every 250 ms whether its waits are still wanted, so 300 ms are enough for one
  // look.
  await pass(300)
  expect(asked()).toEqual(['show', 'dismiss'])
  showLoadingFor(lost)
  await pass(29_000)
  expect(asked()).toEqual(['show', 'dismiss', 'show'])
  // A wait expires after 30,000 ms; the next look, at 30,250, ends it.
  await pass(2000)
  expect(asked()).toEqual(['show', 'dismiss', 'show', 'dismiss'])
})

test('a dismissal that the host refused, or never heard, is sent again unless the animation is wanted by then', async () => {
  host.views.dismiss_loading_animation = { returnCode: 1 }
  const flash = async () => {
    CUtils.onShowLoading()
    await pass(400)
    CUtils.onHideLoading()
    await pass(100)
  }
  await flash()
  await pass(1100)
  expect(asked()).toEqual(['show', 'dismiss', 'dismiss'])
  await flash()
  CUtils.onShowLoading()
  // The ring is shown again after 300 ms, so the repeat due after 1000 finds it wanted and sends
  // nothing.
  await pass(1100)
  expect(asked().slice(3)).toEqual(['show', 'dismiss', 'show'])
  host.holds.add('requestOpenView')
  CUtils.onHideLoading()
  await pass(100)
  // Silence counts as refusal after 3000 ms. The repeat's timer is set only then, by a promise, so
  // the last second needs a `pass` of its own.
  await pass(3000)
  await pass(1000)
  expect(asked().slice(6)).toEqual(['dismiss', 'dismiss'])
})

test.each([true, false])(
  'the host refuses the animation: it counts as hidden if its caller says so (%s)',
  async (catchHide) => {
    host.views.show_loading_animation = { returnCode: 1 }
    CUtils.onShowLoading(catchHide)
    await pass(400)
    expect(CUtils.mLoadingStatus).toBe(!catchHide)
  },
)

test('the cloud goes after three seconds at the latest', async () => {
  CUtils.onShowCloud()
  CUtils.onHideCloud()
  await settle()
  CUtils.onShowCloud()
  // The early hide cleared the first timer; the second cloud has its full 3000 ms.
  clock.advance(2900)
  expect(asked()).toEqual(['show', 'dismiss', 'show'])
  clock.advance(200)
  expect([asked().at(-1), CUtils.mCloudStatus]).toEqual(['dismiss', false])
  clock.advance(5000)
  expect(asked()).toHaveLength(4)
})

test('a short text ends the loading animation; while it shows, others are dropped', async () => {
  CUtils.onShowLoading()
  CUtils.onShowTips('one', true)
  await settle()
  clock.advance(2000)
  CUtils.onShowTips('two')
  await settle()
  expect([engine.seen, CUtils.mLoadingStatus]).toEqual(['tips_view', false])
  const views = host.heard('requestOpenView').filter((view) => (view as { module: string }).module === 'new_main')
  expect(views).toMatchObject([{ param: { str: 'one', isSuccess: true } }])
})

test('a home that is long on its way is announced once the clouds have opened, until it stands', async () => {
  let stands = () => {}
  untilOpen(() => new Promise<void>((resolve) => (stands = resolve)))
  await pass(9900)
  expect(asked()).toEqual([])
  await pass(100)
  await pass(400)
  // Leaves room for the ring's own 300 ms after the ten seconds.
  expect(asked()).toEqual(['show'])
  stands()
  await pass(100)
  expect(asked()).toEqual(['show', 'dismiss'])
})

test('a login page that still loads keeps nobody waiting who is at home', async () => {
  untilOpen(() => new Promise(() => {}))
  await terrok.openUI(page('home', E_UI_TYPE.STATIC_BACK))
  await pass(10_000)
  // Reaches the same 10,400 ms at which the test before saw "show", in small steps that let
  // promises set their timers.
  for (let i = 0; i < 4; i++) await pass(100)
  expect(asked()).toEqual([])
})
