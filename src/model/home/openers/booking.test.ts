/*
 * Runs `openBooking` with three answers for the token and once without an address, and checks what
 * it tells and what the host opens.
 */
import { expect, test } from 'vitest'
import { start } from '../../../terrok/testing/start'
import { openBooking } from './booking'

const TOKEN = '/api_index.php/student/info/getTempToken'

test('parents are let in by a token that arrives whole; without one nothing opens', async () => {
  const { host } = await start()
  host.views.open_link = { returnCode: 0 }
  const answers = [{ code: 200, data: { tempToken: 'a&b#c=d' } }, { code: 200, data: null }, { code: 500 }]
  const told: boolean[] = []
  for (const answer of answers) {
    host.service[TOKEN] = answer
    told.push(await openBooking('https://book.test/?id=1'))
  }
  told.push(await openBooking())
  expect(told).toEqual([true, false, false, false])
  // `a&b#c=d` is encoded to remain one parameter; as the address already has a `?`, `&` joins it.
  const param = { link: 'https://book.test/?id=1&token=a%26b%23c%3Dd', isPortrait: 1 }
  expect(host.heard('requestOpenView').slice(1)).toEqual([expect.objectContaining({ subModule: 'open_link', param })])
})
