/*
 * Checks both things that make childIsBusy true: a page of a match on the client's stack, and a
 * payment that hasn't ended. The tests hold the page or the payment back by hand, to look at the
 * moments in between.
 */
import { expect, test } from 'vitest'
import { EVENT_CHILD_LEFT } from '../common/events'
import { EventNotice } from '../core/event/EventNotice'
import { terrok } from '../terrok/terrok'
import { FakeEngine } from '../terrok/testing/fake_engine'
import { page, settle, start } from '../terrok/testing/start'
import { E_UI_TYPE } from '../terrok/ui/open_request'
import { childIsBusy } from './child_is_busy'
import { pay } from './pay'

test('a match is under way from when it stands until it has closed, whatever lies over it', async () => {
  const engine = new FakeEngine()
  await start({ engine })
  const match = page('soduku_control', E_UI_TYPE.LAYER_3)
  // The match is asked for but held back, so it has no mPageNode yet and doesn't count.
  engine.slow.add(match.page)
  const opening = terrok.openUI(match)
  await settle()
  // If it never comes, nothing is lost.
  expect(childIsBusy()).toBe(false)
  engine.arrive()
  await opening
  // The search goes through the pages of all layers, so the match still counts beneath this one.
  await terrok.openUI(page('exit_game', E_UI_TYPE.TIPS))
  expect(childIsBusy()).toBe(true)
  await terrok.closeAllUI()
  expect(childIsBusy()).toBe(false)
})

test('a payment is under way until somebody knows what became of it, or its child has gone', async () => {
  await start()
  let answer = () => {}
  // The payment hangs until answer is called, which works only once pay has called send; hence the
  // settle before it.
  const send = () => new Promise<void>((resolve) => (answer = resolve))
  const order = { name: 'hat', order: 1, look: async () => 0, price: undefined, send }
  const paying = pay(order)
  await settle()
  expect(childIsBusy()).toBe(true)
  answer()
  await paying
  expect(childIsBusy()).toBe(false)
  // This payment is never answered, so only the event can end it.
  pay(order)
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  await settle()
  expect(childIsBusy()).toBe(false)
})
