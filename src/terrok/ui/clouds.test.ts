/*
 * Runs the whole framework against a fake host and a fake engine, and checks when the transition
 * covers the screen and when it opens again. The tests start afresh, script how a page behaves,
 * open it with `playTrans`, and then read the engine's log or the host's messages. Promises are
 * run on by `settle`, while time limits pass only through `clock.advance`.
 */
import { expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { terrok } from '../terrok'
import { FakeEngine } from '../testing/fake_engine'
import { page, settle, start } from '../testing/start'
import { E_UI_TYPE } from './open_request'

const { STATIC_BACK, LAYER_1, LAYER_2 } = E_UI_TYPE
/**
 * Must equal the skeleton path that the background table builds for `TRANSLATE`, or the test of
 * the lost file loses nothing.
 */
const CLOUDS = 'pages/main_ui/spine/zcdh.sk'

/**
 * One string shows both number and order, so a second opening of the clouds would fail the
 * comparison too; it is empty if they never played.
 */
const clouds = (engine: FakeEngine) => engine.log.filter((line) => line.endsWith('_anima')).join(' ')

test('clouds cover a page until it reports, and only its first report counts', async () => {
  const { engine } = await start()
  let ready = () => {}
  engine.scripts.a = { setPageData: (response) => void (ready = response.pagePrepared) }
  await terrok.openUI(page('a', LAYER_1, { playTrans: true }))
  expect(clouds(engine)).toBe('enter_anima')
  ready()
  ready()
  expect(clouds(engine)).toBe('enter_anima exit_anima')
})

test.each([
  ['at once', 0, 1],
  ['never', 0, 0],
] as const)('what a page awaits counts: one that is ready %s', async (ready, before, after) => {
  const { host, engine } = await start()
  let fill = () => {}
  engine.scripts.a = { ready, setPageData: () => new Promise<void>((resolve) => (fill = resolve)) }
  const reports = () => host.heard('action_page_prepared').length
  // Counted from here, so that reports made during the start don't matter.
  const reported = reports()
  await terrok.openUI(page('a', LAYER_1, { playTrans: true }))
  expect(reports() - reported).toBe(before)
  fill()
  // The report hangs on the promise of `setPageData`, so it comes some microtasks after `fill`.
  await settle()
  expect(reports() - reported).toBe(after)
})

test.each(['at once', 'later'] as const)(
  'the clouds open when what a page awaits fails: one that is ready %s',
  async (ready) => {
    const { host, engine } = await start()
    const reported = host.heard('action_page_prepared').length
    // `fillPage` reports after a rejection unless the page is ready `never`, so `later` gives one
    // report here as well.
    engine.scripts.a = { ready, setPageData: () => Promise.reject(new Error('broken')) }
    await terrok.openUI(page('a', LAYER_1, { playTrans: true }))
    await settle()
    expect([host.heard('action_page_prepared').length - reported, clouds(engine)]).toEqual([
      1,
      'enter_anima exit_anima',
    ])
  },
)

test('a page that fails, or reports late, leaves the clouds to the one that came after it', async () => {
  const { engine } = await start()
  let lateReport = () => {}
  engine.scripts.a = { setPageData: (response) => void (lateReport = response.pagePrepared) }
  await terrok.openUI(page('a', LAYER_1, { playTrans: true }))
  engine.broken.add('b')
  // Caught at once, since it may reject while the next page is still being awaited.
  const failing = terrok.openUI(page('b', LAYER_1, { playTrans: true })).catch(() => {})
  await terrok.openUI(page('c', LAYER_2, { playTrans: true }))
  await failing
  lateReport()
  expect(clouds(engine)).toBe('enter_anima')
  // The third page has never reported, so it is its closing that opens the clouds.
  await terrok.closeUI(page('c', LAYER_2))
  expect(clouds(engine)).toBe('enter_anima exit_anima')
})

test('clouds never stay: not for a page that is silent, nor when their own signal is lost', async () => {
  const { engine } = await start()
  engine.onEnter = () => {}
  // Not awaited yet: with the signal lost, it goes on only when the clock moves.
  const opening = terrok.openUI(page('a', LAYER_1, { playTrans: true }))
  await settle()
  expect(engine.seen).toBe('')
  clock.advance(2000)
  await opening
  expect(engine.seen).toBe('a')
  clock.advance(8000)
  expect(clouds(engine)).toBe('enter_anima exit_anima')
})

test('without their file the client starts all the same, and pages change without clouds', async () => {
  for (const lost of ['broken', 'slow'] as const) {
    const engine = new FakeEngine()
    engine[lost].add(CLOUDS)
    await start({ engine })
    await terrok.openUI(page('a', LAYER_1, { playTrans: true }))
    expect([engine.seen, clouds(engine)]).toEqual(['a', ''])
  }
})

test('a switch happens behind the clouds, even if the old page is not open', async () => {
  const { engine } = await start()
  await terrok.openUI(page('old', STATIC_BACK))
  let covered = () => {}
  engine.onEnter = (callback) => void (covered = callback)
  const change = () => terrok.switchUI(page('old', STATIC_BACK), page('new', STATIC_BACK, { playTrans: true }))
  const switching = change()
  // Same request while the first is still under way: it is refused, and its message kept for the
  // check below.
  const secondTap = change().catch((error: Error) => error.message)
  await settle()
  expect(engine.seen).toBe('old')
  covered()
  await switching
  expect(await secondTap).toBe('请不要快速连点同一个UI打开')
  expect([engine.seen, clouds(engine)]).toEqual(['new', 'enter_anima exit_anima'])
  engine.onEnter = (callback) => callback()
  // The old page went with the first switch; the new one still opens, and hides the layer beneath.
  await terrok.switchUI(page('old', STATIC_BACK), page('next', LAYER_1))
  expect(engine.seen).toBe('next')
})
