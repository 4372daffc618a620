import { beforeAll, expect, test } from 'vitest'
import { stage } from '../../engine/stage'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { settle, startPages } from '../testing'
import { en_main_view } from './en_main_view'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

test('parents who sign out in the host are before the login, also from the English home', async () => {
  const client = await startPages({ en_main_view })
  // Only en_main_view is started with code here. The login is merely declared, so the test checks
  // the request for it.
  terrok.addPreDefineUI({ model: 'new_login', page: 'login_view', type: E_UI_TYPE.STATIC_BACK })
  await client.open('en_main_view', E_UI_TYPE.STATIC_BACK)
  client.host.say('login_logoutSuccess')
  await settle()
  expect(client.find('en_main_view')).toBeUndefined()
  expect(client.asked.at(-1)!.page).toBe('login_view')
})
