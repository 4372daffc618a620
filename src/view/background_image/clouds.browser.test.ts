/*
 * Plays the cloud page in a browser, with a clock moved by hand and a test host, for clouds of its
 * own and for those a host draws. The helper reads the host's abilities into the session before it
 * adds the page, which looks at them once its set-up delay is over. The tests then send the enter
 * and exit events and count who was told, and when.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { REG } from '../../core/layout/registry'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { updateIsOther } from '../../core/tools/device'
import { Node } from '../../engine/node'
import { Label } from '../../engine/nodes/label'
import { stage } from '../../engine/stage'
import { openTestStage, pixel } from '../../engine/testing'
import { settle, start } from '../../terrok/testing/start'
import { layer_translate_bg } from './layer_translate_bg'

beforeAll(async () => {
  await openTestStage()
  for (const [key, kind] of Object.entries({ View: Node, Box: Node, Sprite: Node, Label })) REG(key, kind)
  // The page picks its clips while it is constructed, so this has to be set before; with true it
  // plays the wide ones.
  updateIsOther(true)
})
afterEach(() => stage.removeChildren(true))

async function clouds(abilities: string[] = []) {
  const { host } = await start()
  host.app.set('appSupportModule', abilities)
  await CPlayerInfo.instance().getModuleAbility()
  const page = stage.addChild(new layer_translate_bg())
  return { page, host }
}

async function readyClouds() {
  const { page } = await clouds()
  // Goes past the set-up delay of 100 ms, so the page begins to load its skeleton; the poll waits
  // until that is built.
  clock.advance(150)
  await expect.poll(() => page.sprContainer.numChildren).toBe(1)
  return page
}

test('the clouds close over the whole screen, then tell it, and open again', async () => {
  const page = await readyClouds()
  const covered = vi.fn()
  page.event('enter_anima', covered)
  // After 200 ms the cover clip still runs, by 300 it has stopped, and that stop tells those who
  // wait.
  clock.advance(200)
  expect([page.visible, covered.mock.calls.length]).toEqual([true, 0])
  clock.advance(100)
  expect(covered).toHaveBeenCalledOnce()
  for (const x of [0, 0.3, 0.5, 0.7, 0.999])
    for (const y of [0, 0.5, 0.999]) expect(pixel(innerWidth * x, innerHeight * y)).not.toBe('')
  page.event('exit_anima')
  clock.advance(300)
  expect([page.visible, covered.mock.calls.length]).toEqual([false, 1])
})

test('everybody who waits for the clouds is told once, whatever comes in between', async () => {
  const page = await readyClouds()
  const waiting = [vi.fn(), vi.fn(), vi.fn()]
  const calls = () => waiting.map((covered) => covered.mock.calls.length)
  page.event('enter_anima', waiting[0])
  clock.advance(100)
  page.event('enter_anima', waiting[1])
  // Opening the clouds early tells both at once, as this cover will not be completed.
  page.event('exit_anima')
  expect(calls()).toEqual([1, 1, 0])
  clock.advance(100)
  page.event('enter_anima', waiting[2])
  clock.advance(300)
  expect([calls(), page.visible]).toEqual([[1, 1, 1], true])
  // The first one's second call comes from the destruction; the later 1000 ms add none.
  page.event('enter_anima', waiting[0])
  page.destroy()
  clock.advance(1000)
  expect(calls()).toEqual([2, 1, 1])
})

test('a host that draws clouds is given its time', async () => {
  const { page, host } = await clouds(['loading_cloud'])
  const covered = vi.fn()
  // Nobody waits for clouds that aren't there yet.
  page.event('enter_anima', covered)
  expect(covered).toHaveBeenCalledOnce()
  clock.advance(100)
  page.event('enter_anima', covered)
  // 950 ms fall short of the 1000 that the page gives a host; the next 100 go past them.
  clock.advance(950)
  expect(covered).toHaveBeenCalledOnce()
  clock.advance(100)
  page.event('exit_anima')
  await settle()
  expect([covered.mock.calls.length, page.visible]).toEqual([2, false])
  const asked = host.heard('requestOpenView').map((view) => (view as { subModule: string }).subModule)
  // Those of a client that was killed behind them would never go.
  const [show, dismiss] = ['show_loading_cloud_animation', 'dismiss_loading_cloud_animation']
  // The first dismissal comes from the set-up, the other two requests from entering and leaving.
  expect(asked.slice(-3)).toEqual([dismiss, show, dismiss])
})
