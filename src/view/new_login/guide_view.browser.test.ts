import { beforeAll, expect, test } from 'vitest'
import { E_HOME_TAB_ITEM } from '../../common/home'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { settle, startPages } from '../testing'
import { guide_view } from './guide_view'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

test('a new child comes home once, to its classes, however often the host says that it can', async () => {
  const client = await startPages({ guide_view })
  client.host.views.login_newUser = { returnCode: 0 }
  await client.open('guide_view', E_UI_TYPE.STATIC_BACK)
  await settle()
  client.asked.length = 0
  for (const _ of 'ab') client.host.say('login_newUserSuccess')
  await settle()
  expect(client.asked).toEqual([{ page: 'home_enter', params: { tabId: E_HOME_TAB_ITEM.CLASS } }])
  expect(client.find('guide_view')).toBeUndefined()
})
