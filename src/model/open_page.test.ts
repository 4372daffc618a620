import { expect, test } from 'vitest'
import { clock } from '../clock/clock'
import { taps } from '../engine/pointer/taps'
import { FakeEngine } from '../terrok/testing/fake_engine'
import { page, settle, start } from '../terrok/testing/start'
import { E_UI_TYPE } from '../terrok/ui/open_request'
import { openPage } from './open_page'

test('of two buttons the first one counts until its page stands or takes too long; other pages keep no tap away', async () => {
  const engine = new FakeEngine()
  await start({ engine })
  const open = async (name: string, isTapped: boolean) => {
    engine.slow.add(name)
    taps.isTold = isTapped
    openPage(page(name, E_UI_TYPE.TIPS))
    taps.isTold = false
    await settle()
  }
  const counts = () =>
    taps.counts({ x: 0, y: 0, at: clock.time, ground: { onStage: true, visible: true, seenSince: 0 } })
  await open('prize', false)
  expect(counts()).toBe(true)
  await open('ranking', true)
  expect(counts()).toBe(false)
  engine.arrive()
  await settle()
  expect(counts()).toBe(true)
  await open('rules', true)
  clock.advance(1900)
  expect(counts()).toBe(false)
  clock.advance(100)
  expect(counts()).toBe(true)
})
