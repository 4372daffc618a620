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
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  host.answerHeld()
  await settle()
  read()
  await settle()
  expect(JSON.stringify(host.heard('requestOpenView')).match(/req_agreement_list/g)).toHaveLength(1)
})
