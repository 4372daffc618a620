/*
 * Checks that the terms of use open although the request for the region is held back, while a fake
 * host records what it is asked and the clock is moved by hand.
 */
import { expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_CHILD_LEFT } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { settle, start } from '../../terrok/testing/start'
import { LoginControl } from './LoginControl'

test('a stored login that fails while the terms are on their way keeps nobody from reading them', async () => {
  const { host } = await start()
  host.service['/api_index.php/index/publics/getRegion'] = { isChina: true }
  const read = () => LoginControl.instance().openTermsOfRegistration('用户协议')
  host.holds.add('requestData')
  read()
  clock.advance(100)
  // The child leaves while the region's answer is still held, so that answer arrives only
  // afterwards.
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  host.answerHeld()
  await settle()
  read()
  await settle()
  // Both reads together must open the terms exactly once.
  expect(JSON.stringify(host.heard('requestOpenView')).match(/req_agreement_list/g)).toHaveLength(1)
})

test('terms whose region nobody tells are asked for once more, and then come all the same', async () => {
  const { host } = await start()
  const terms = () => JSON.stringify(host.heard('requestOpenView')).includes('req_agreement_list')
  host.holds.add('requestData')
  LoginControl.instance().openNativeUserAgreement()
  clock.advance(8000)
  await settle()
  // After 8 seconds without an answer a second request is out, and the terms still wait; at 15
  // seconds in all they open without a region.
  expect([host.heard('requestData').length, terms()]).toEqual([2, false])
  clock.advance(7000)
  await settle()
  expect(terms()).toBe(true)
})
