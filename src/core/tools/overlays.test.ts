import { beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import type { FakeEngine } from '../../terrok/testing/fake_engine'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { CUtils } from './CUtils'

let host: FakeHost
let engine: FakeEngine
beforeEach(async () => {
  CUtils.onHideLoading()
  CUtils.onHideCloud()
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

test('the loading animation stays until it is dismissed, however often it is asked for', async () => {
  CUtils.onShowLoading()
  CUtils.onShowLoading()
  await settle()
  // The host shows it itself, which the framework reports as a failed open.
  expect([asked(), CUtils.mLoadingStatus]).toEqual([['show'], true])
  CUtils.onHideLoading()
  CUtils.onHideLoading()
  await settle()
  expect([asked(), CUtils.mLoadingStatus]).toEqual([['show', 'dismiss'], false])
})

test('requests that follow each other fast leave no animation behind', async () => {
  for (let i = 0; i < 3; i++) {
    CUtils.onShowLoading()
    await settle()
    CUtils.onHideLoading()
    await settle()
  }
  clock.advance(2000)
  expect(asked()).toEqual(['show', 'dismiss', 'show', 'dismiss', 'show', 'dismiss'])
})

test('a dismissal that the host refused is sent again, unless the animation is wanted by then', async () => {
  host.views.dismiss_loading_animation = { returnCode: 1 }
  CUtils.onShowLoading()
  CUtils.onHideLoading()
  await settle()
  clock.advance(1100)
  await settle()
  expect(asked()).toEqual(['show', 'dismiss', 'dismiss'])
  CUtils.onShowLoading()
  CUtils.onHideLoading()
  await settle()
  CUtils.onShowLoading()
  clock.advance(1100)
  expect(asked().slice(3)).toEqual(['show', 'dismiss', 'show'])
})

test.each([true, false])(
  'the host refuses the animation: it counts as hidden if its caller says so (%s)',
  async (catchHide) => {
    host.views.show_loading_animation = { returnCode: 1 }
    CUtils.onShowLoading(catchHide)
    await settle()
    expect(CUtils.mLoadingStatus).toBe(!catchHide)
  },
)

test('the cloud goes after three seconds at the latest', async () => {
  CUtils.onShowCloud()
  CUtils.onHideCloud()
  await settle()
  CUtils.onShowCloud()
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
