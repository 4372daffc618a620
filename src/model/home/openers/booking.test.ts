import { expect, test, vi } from 'vitest'
import { start } from '../../../terrok/testing/start'
import { openBooking } from './booking'
import { COpenPage } from './COpenPage'

const TOKEN = '/api_index.php/student/info/getTempToken'

test('parents are let in by a token that arrives whole; without one nothing opens', async () => {
  const { host } = await start()
  const open = vi.spyOn(COpenPage, 'openLinkView').mockResolvedValue(true)
  const answers = [{ code: 200, data: { tempToken: 'a&b#c=d' } }, { code: 200, data: null }, { code: 500 }]
  const told: boolean[] = []
  for (const answer of answers) {
    host.service[TOKEN] = answer
    told.push(await openBooking('https://book.test/?id=1'))
  }
  told.push(await openBooking())
  expect(told).toEqual([true, false, false, false])
  expect(open.mock.calls).toEqual([['https://book.test/?id=1&token=a%26b%23c%3Dd', 1]])
})
