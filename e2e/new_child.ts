import { cookieOf, newFamily } from '../sandbox/service/family'
import type { Flow } from './flow'

/** The child that a new number gets. */
const [girl] = newFamily().children
const NEW = cookieOf({ ...girl, record: { ...girl.record, id: 1003 }, token: 'token-1003' })

/** A family with a new number is at home for the first time, and has told who its child is. */
export async function openAsNew(open: (start: object) => Promise<Flow>): Promise<Flow> {
  const flow = await open({ at: '/sandbox/art?filter=nothing', disk: { cookie_info: NEW } })
  await flow.page.request.post('/service/main/api_index.php/index/account/login', {
    data: { loginType: 2, mobile: '13900000000', smsCode: '1234' },
  })
  await flow.page.goto('/')
  await flow.page.getByRole('button', { name: 'All filled in' }).click()
  return flow
}
