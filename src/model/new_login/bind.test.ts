/*
 * Runs bindings against a scripted host and checks what each outcome leaves behind: the data kept
 * for the home page, the entry for the log server and the word about the code. At home a table
 * pairs both kinds of login with three service codes; abroad a failed binding must leave all three
 * empty.
 */
import { expect, test, vi } from 'vitest'
import { BINDING_TYPE } from '../../common/login'
import { AREA_TYPE } from '../../common/region'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { settle, start } from '../../terrok/testing/start'
import { bind, bindRequest } from './bind'

const { WECHAT, APPLE } = BINDING_TYPE

// Code 204 is the unknown phone that reportFailure exempts, so its last list stays empty although
// 失败 is kept; 500 gets no such exemption and yields 不成功.
test.each([
  // What the home reports later, what the log server hears, and what is said of the code.
  [WECHAT, 200, ['成功'], [1], ['成功']],
  [WECHAT, 204, ['失败'], [0], []],
  [WECHAT, 500, ['失败'], [0], ['不成功']],
  [APPLE, 200, ['成功'], [], []],
  [APPLE, 204, ['失败'], [], []],
  [APPLE, 500, ['失败'], [], ['不成功']],
])('a binding of kind %i that ends with %i is reported', async (type, code, kept, logged, said) => {
  const { host } = await start()
  AreaConfig.instance().areaType = AREA_TYPE.CHINA
  // The player is a singleton and a repeated spyOn returns the same spy, so calls from an earlier
  // row would be counted here if they weren't cleared.
  const keep = vi.spyOn(CPlayerInfo.instance(), 'setLoginSensorData').mockClear()
  const identity = { openid: 'o', unionid: 'u', thirdPartyOpenId: 'o' }
  // Built after the region is set, because bindRequest reads it to choose path and form.
  const request = bindRequest(type, identity, { areaCode: '86', phone: '13800000000', code: '1234' })
  host.service[`/${request.proto}`] = { code, msg: 'why', data: { id: 7 } }
  await bind(type, request).catch(() => {})
  await settle()
  const heard = (name: string) => host.heard(name) as { eventKey?: string; param: Record<string, unknown> }[]
  expect(keep.mock.calls.map(([data]) => (data as Record<string, unknown>).Isitsuccessful)).toEqual(kept)
  expect(heard('alilogdata_statistics').map(({ param }) => param.state)).toEqual(logged)
  const codes = heard('sensorsdata_statistics').filter(({ eventKey }) => eventKey === 'voice_code')
  expect(codes.map(({ param }) => param.test_codeacquire)).toEqual(said)
})

test('abroad a binding that failed is reported nowhere', async () => {
  const { host } = await start()
  AreaConfig.instance().areaType = AREA_TYPE.OVER_SEAS
  const keep = vi.spyOn(CPlayerInfo.instance(), 'setLoginSensorData').mockClear()
  const phone = { areaCode: '65', phone: '81234567', code: '1234', verificationCodeToken: 'token' }
  await expect(bind(WECHAT, bindRequest(WECHAT, { openid: 'o' }, phone))).rejects.toThrow()
  expect([keep.mock.calls, host.heard('alilogdata_statistics'), host.heard('sensorsdata_statistics')]).toEqual([
    [],
    [],
    [],
  ])
})
