/*
 * Checks that the host's environment number picks the servers, and that an app config can then
 * replace the one `xs` uses.
 */
import { expect, test } from 'vitest'
import { servers, setServers } from '../common/servers'
import { HttpUtils } from '../core/request/HttpUtils'
import { xs } from '../core/request/xs'
import { CPlayerInfo } from '../core/session/CPlayerInfo'
import { start } from '../terrok/testing/start'
import { connectSession } from './session'

test('the host decides which servers the request clients talk to', async () => {
  const live = { park: ['https://park'], gateway: 'https://gateway', mall: 'https://mall' }
  setServers({ environments: { ...servers.environments, 4: live } })
  const { host } = await start()
  host.nativeInfo!.environmentType = 4
  connectSession()
  CPlayerInfo.instance().updatePlatform()
  expect([xs.mDomain, HttpUtils.ins().mDomain]).toEqual(['https://park', 'https://gateway'])
  CPlayerInfo.instance().setAppConfig({ code: 200, data: { module_config: { rurire_marvoly_cn: { value: ['b'] } } } })
  expect(xs.mDomain).toBe('b')
})
