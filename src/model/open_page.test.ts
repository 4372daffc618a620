import { expect, test } from 'vitest'
import { clock } from '../clock/clock'
import { presentTap } from '../engine/pointer/present_tap'
import { FakeEngine } from '../terrok/testing/fake_engine'
import { page, settle, start } from '../terrok/testing/start'
import { E_UI_TYPE } from '../terrok/ui/open_request'
import { openPage } from './open_page'

const open = (name: string, tap: number) => {
  presentTap.number = tap
  const isOpen = openPage(page(name, E_UI_TYPE.TIPS))
  presentTap.number = 0
  return isOpen
}

test('of two buttons the first one counts until its page stands, or takes too long', async () => {
  const engine = new FakeEngine()
  await start({ engine })
  engine.slow.add('ranking')
  open('ranking', 1)
  open('rules', 2)
  // Opened by the same tap, and by nobody.
  open('companion', 1)
  open('prize', 0)
  await settle()
  expect(engine.seen).toBe('companion prize')
  engine.arrive()
  await settle()
  open('rules', 3)
  await settle()
  expect(engine.seen).toBe('companion prize ranking rules')

  engine.slow.add('lost')
  open('lost', 4)
  clock.advance(5000)
  open('results', 5)
  await settle()
  expect(engine.seen).toContain('results')
})
