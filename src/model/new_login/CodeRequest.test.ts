/*
 * Drives `CodeRequest` against a fake host and checks which request goes out, which page or tip
 * opens and how the wait counts down. `beforeEach` builds a fresh page whose fields are variables
 * that a test may change; `ask` then taps and lets the answers arrive. `sent` and `opened` read
 * the same record of the host, and `sent` empties it, so a test that needs both looks at the pages
 * first.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { E_SMS_CODE_TYPE } from '../../common/login'
import { AREA_TYPE } from '../../common/region'
import { E_ENVIRONMENT_TYPE, servers, setServers } from '../../common/servers'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { isPrivate } from './accounts'
import { CodeRequest } from './CodeRequest'

const NEW = '/api_index.php/index/sms/sendCode'
const OLD = '/api_index.php/index/sms/sends'
const ABROAD = '/api/aic-student/client-api/login/sendCode'

const gate = { park: [], gateway: 'https://gate', mall: '' }
// Replaces one environment and keeps the others, once for all tests and before the first
// `start()`.
setServers({ environments: { ...servers.environments, [E_ENVIRONMENT_TYPE.UAT]: gate } })

let host: FakeHost
let hasSlider: boolean
let form: { phone: string; areaCode: string }
let counted: number[]
let refused: number
let codes: CodeRequest
beforeEach(async () => {
  ;({ host } = await start())
  // Drops what the start itself sent, so that `sent` sees only the requests of the test.
  host.received.length = 0
  // With this answer the slider counts as shown, and the request waits until the test calls
  // `sliderVerifyResp` itself.
  host.views.open_NTVerifyCode_View = { returnCode: 0 }
  hasSlider = true
  // Read anew at each check, so a test can still take the slider away after the page was built.
  vi.spyOn(CPlayerInfo.instance(), 'getUpdateCheck').mockImplementation(() => hasSlider)
  // The instance is shared, and some tests below move it abroad.
  AreaConfig.instance().areaType = AREA_TYPE.CHINA
  form = { phone: '13800000000', areaCode: '86' }
  counted = []
  refused = 0
  codes = new CodeRequest({
    name: '注册账号页面',
    old: { type: E_SMS_CODE_TYPE.REGISTER, apiVersion: '1.0' },
    // Functions, not values: tests replace `form` later, and the next request has to see the new
    // one.
    phone: () => form.phone,
    areaCode: () => form.areaCode,
    counted: (seconds) => counted.push(seconds),
    refuseHome: () => refused++,
  })
})

/** What went out since the last look: the path, and the fields that tell the roads apart. */
function sent() {
  const asked = host.heard('requestData') as { path: string; param: Record<string, unknown> }[]
  host.received.length = 0
  // The 1 after a new path is the kind of message, after the old path what the code is for; a
  // tuple can only be read together with its path.
  return asked.map(({ path, param }) => [
    path,
    param.msgType ?? param.type,
    param.nECaptchaValidate ?? param.slideCaptchaTemp,
  ])
}

/** Pages that were opened since the last look, with what they were given. */
function opened() {
  // Doesn't empty the record, so a second call lists the earlier pages again.
  const views = host.heard('requestOpenView') as { subModule: string; param?: { str?: string } }[]
  return views.map(({ subModule, param }) => param?.str ?? subModule)
}

async function ask(what: () => void) {
  // Moving the clock doesn't shorten the wait for a code; that takes calls of `update`.
  clock.advance(4000)
  what()
  await settle()
}

// A list is the one request expected, a string the tip shown, or "refused". Only dial code 86 asks
// for 11 digits, so "138" goes out with dial code 1.
test.each<[string, object, string, unknown[] | string]>([
  ['a host with a slider', {}, '86', [NEW, 1, undefined]],
  ['an older host', { hasSlider: false }, '86', [OLD, 1, undefined]],
  ['a child abroad', { isAbroad: true }, '65', [ABROAD, 1, undefined]],
  ['a phone at home, abroad', { isAbroad: true }, '86', 'refused'],
  ['a number that is too short', { phone: '138' }, '86', '手机号码不足11位，请检查区号或号码是否正确'],
  ['a short number elsewhere', { phone: '138' }, '1', [NEW, 1, undefined]],
  ['no number', { phone: '' }, '86', '手机号为空'],
])('%s', async (_, about: { hasSlider?: boolean; isAbroad?: boolean; phone?: string }, areaCode, outcome) => {
  hasSlider = about.hasSlider ?? true
  if (about.isAbroad) AreaConfig.instance().areaType = AREA_TYPE.OVER_SEAS
  // `??` lets the empty number through, where `||` would put the default in its place.
  form = { phone: about.phone ?? form.phone, areaCode }
  await ask(() => codes.reqSMSCode())
  if (typeof outcome === 'string') expect([...opened(), ...(refused ? ['refused'] : [])]).toEqual([outcome])
  else expect(sent()).toEqual([outcome])
})

test('after a code the next has to wait two minutes; a refusal starts no wait', async () => {
  await ask(() => codes.reqSMSCode())
  // After the refusal `smsCodeNum` is still undefined, so this second counts nothing.
  codes.update()
  expect(counted).toEqual([])
  host.service[NEW] = { code: 200, msg: '发送成功' }
  await ask(() => codes.reqSMSCode())
  // The wait of 120 seconds reports 119 down to 0; the ten calls left over find 0 and report
  // nothing.
  for (let i = 0; i < 130; i++) codes.update()
  expect([counted.length, counted[0], counted.at(-1)]).toEqual([120, 119, 0])
})

test('parents never read the status of a gateway', async () => {
  // The tip has to be the general text, so `refusalOf` may give no message for such a reply.
  host.service[NEW] = { code: 502, msg: '[502]' }
  await ask(() => codes.reqSMSCode())
  expect(opened()).toContain('网络请求错误')
})

test('however often somebody taps on a slow line, one code is sent', async () => {
  host.service[NEW] = { code: 200 }
  host.holds.add('requestData')
  // The first tap leaves `isAsking` set while its answer is held back, and the other taps, the
  // call among them, return at once.
  for (const _ of 'abcd') await ask(() => codes.reqSMSCode())
  await ask(() => codes.onVoiceCode())
  // From here on it is the wait begun by `sent` that stops the next tap, no longer `isAsking`.
  host.answerHeld()
  await settle()
  // The button shows the wait with the next second only.
  await ask(() => codes.reqSMSCode())
  // The service said nothing about it, so there is nothing to show.
  expect(opened().filter((page) => !page.includes('loading'))).toEqual([])
  expect(sent()).toEqual([[NEW, 1, undefined]])
})

test('the service wants the slider first: the code is asked for once more with its proof', async () => {
  // One of the two codes that open the slider in place of a tip.
  host.service[NEW] = { code: 1000104, msg: '' }
  await ask(() => codes.onVoiceCode())
  expect([sent(), opened()]).toEqual([[[NEW, 2, undefined]], []])
  host.service[NEW] = { code: 200 }
  codes.sliderVerifyResp({ result: 1, validate: 'proof' })
  // The first answer ended the waiting, so this one is dropped; otherwise a second code would go
  // out.
  codes.sliderVerifyResp({ result: 1, validate: 'again' })
  await settle()
  // Still 2: the repeated request stays a call, as the kind is remembered while the slider is
  // open.
  expect(sent()).toEqual([[NEW, 2, 'proof']])
})

test('a slider that does not work leads to the puzzle, abroad to one more try and then the reason', async () => {
  host.service[NEW] = { code: 1000103 }
  // This code makes the old road open the puzzle.
  host.service[OLD] = { code: 11008, msg: 'hello' }
  await ask(() => codes.reqSMSCode())
  host.received.length = 0
  codes.sliderVerifyResp({ result: 0, message: 'closed' })
  await settle()
  expect(opened()).toEqual(['login_verify'])
  expect(sent()).toEqual([[OLD, 1, undefined]])

  AreaConfig.instance().areaType = AREA_TYPE.OVER_SEAS
  form.areaCode = '65'
  host.service[ABROAD] = { code: 1000103, msg: '请完成验证' }
  // A new tap forgets that the slider was broken, so it is tried once more.
  await ask(() => codes.reqSMSCode())
  host.received.length = 0
  // No result counts as broken too. Abroad the old road leads back to the new request, and the
  // same refusal now ends in a tip, not in another slider.
  codes.sliderVerifyResp({})
  await settle()
  expect(opened()).toEqual(['请完成验证'])
  expect(sent()).toEqual([[ABROAD, 1, undefined]])
})

test('abroad the proof of a code is kept for the request that uses it', async () => {
  AreaConfig.instance().areaType = AREA_TYPE.OVER_SEAS
  form.areaCode = '65'
  // A success without a token is thrown before the wait begins, which is why the next tap below
  // isn't held up.
  host.service[ABROAD] = { code: 200, data: null }
  await ask(() => codes.reqSMSCode())
  // Without one the code is good for nothing: parents hear so, and needn't wait for the next.
  expect(opened()).toContain('网络请求错误')
  host.service[ABROAD] = { code: 200, data: { verificationCodeToken: 'token' } }
  await ask(() => codes.reqSMSCode())
  expect(codes.mVerificationCodeToken).toBe('token')
})

// Plain http is refused for another host but accepted for the origin of the second argument; a
// bare path or no address is fine as well.
test.each([
  ['https://a.com/x', true],
  ['http://a.com/x', false],
  ['http://localhost:5173/service', true],
  ['/service/main', true],
  [undefined, true],
])('codes and passwords go to %s: %s', (address, isFine) => {
  expect(isPrivate(address, 'http://localhost:5173/client.html')).toBe(isFine)
})
