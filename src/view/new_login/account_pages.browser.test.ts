/*
 * Drives the account pages in a browser against a simulated host, from typed keys and taps to the
 * requests that leave and the sign-in that comes out. Each test opens a page through `client`,
 * sets the host's answers by path in `client.host.service`, and then compares what was sent, what
 * was told and which pages remain. `beforeEach` starts a new client in the Chinese area, so tests
 * about other regions set their area before they open a page. Time moves by the shared `clock`,
 * and `settle` lets the promises that follow an action run before anything is expected.
 */
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { clock } from '../../clock/clock'
import { EVENT_PLAY_ANIMATION } from '../../common/events'
import { AREA_TYPE } from '../../common/region'
import { EventNotice } from '../../core/event/EventNotice'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { failed } from '../../model/new_login/TipTool'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { tips_view } from '../new_main/tips_view'
import { type Client, settle, startPages } from '../testing'
import { binding_phone } from './binding_phone'
import { change_password } from './change_password'
import { sign_in_accounts } from './sign_in_accounts'
import { sign_in_phone } from './sign_in_phone'
import { sign_in_success_tips } from './sign_in_success_tips'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

/**
 * Pages such as `sms_code_select` and `sign_in_tips` are asked for as well, but they are not among
 * these, so the tests know them only by the name that `told` gives.
 */
const pages = { binding_phone, change_password, sign_in_accounts, sign_in_phone, sign_in_success_tips, tips_view }
const PHONE = '13800000000'
const BIND = '/api_index.php/index/account/wxOpenPlatformBind'
const REGISTER = '/api_index.php/index/account/register'
const FIND = '/api_index.php/index/publics/findPassword'
const abroad = (path: string) => `/api/aic-student/client-api/login/${path}`

let client: Client
/** Sign-ins that reached the login page. */
let signedIn: unknown[]
// The listeners of the sign-in event are removed first, so that `signedIn` gets one entry for each
// event. The listener reads the variable when it runs and therefore fills the array of the current
// test.
beforeEach(async () => {
  AreaConfig.instance().areaType = AREA_TYPE.CHINA
  client = await startPages(pages)
  signedIn = []
  EventNotice.instance().RemoveAllNotice(EVENT_PLAY_ANIMATION)
  EventNotice.instance().AddNotice(EVENT_PLAY_ANIMATION, signedIn, (data) => signedIn.push(data))
})

/** The bodies that were sent to a path. */
const sent = (path: string) =>
  (client.host.heard('requestData') as { path: string; param: object }[])
    .filter((asked) => asked.path.endsWith(path))
    .map(({ param }) => param)

/** A child reads a tip to its end. */
async function read() {
  // 3100 ms also outlasts the 2000 ms of the consent reminder and the 1500 ms in which a second
  // binding is turned away, so the next action meets neither.
  clock.advance(3100)
  await settle()
}

/** What the last tip said, or which page was opened last. */
const told = () => {
  // A tip is a page like the others, so the last page asked for answers both questions. It needs
  // at least one page to have been asked for.
  const { page, params } = client.asked.at(-1)!
  return page === 'tips_view' ? (params as { str: string }).str : page
}

/**
 * The final blur matters: on it a phone form cuts the dial code from the number and checks its
 * fields again. Enter can be typed too, as `{Enter}` within the text.
 */
async function type(field: { focus(): void; blur(): void; text: string }, text: string) {
  await read()
  field.text = ''
  field.focus()
  await userEvent.keyboard(text)
  field.blur()
}

/**
 * Waits for earlier tips before the tap and for its promises after it, so a caller can look at the
 * result at once.
 */
async function tap(node: Parameters<typeof finger.tap>[0]) {
  await read()
  finger.tap(node)
  await settle()
}

test('a phone is bound to a WeChat login, which then signs in', async () => {
  const page = await client.open<binding_phone>('binding_phone', E_UI_TYPE.LAYER_1, [{ openid: 'o', unionid: 'u' }, 0])
  // Another child chose its own dial code; the table marks the one that stands here.
  CPlayerInfo.instance().updateCode('852')
  await tap(page.imgCode)
  expect([told(), CPlayerInfo.instance().getCode()]).toEqual(['sms_code_select', '86'])
  await terrok.closeUI({ type: E_UI_TYPE.TIPS })
  await type(page.txtNumber, '138')
  // "138" cannot be a phone number, so the login button stays off, while the button that empties
  // the field shows for whatever was typed.
  expect([page.btnLogin.mouseEnabled, page.btnDeletePhoneNum.visible]).toEqual([false, true])
  await tap(page.btnDeletePhoneNum)
  expect([page.txtNumber.text, page.btnDeletePhoneNum.visible]).toEqual(['', false])
  await type(page.txtNumber, PHONE)
  await type(page.txtAuthCode, '12a3')
  // The field takes digits only, so "12a3" becomes "123". That is too short for a code, which is
  // when the delete button shows, yet the login button is on, since it asks only for some code.
  // The tap below therefore reaches the message about the format.
  expect([page.txtAuthCode.text, page.btnDeleteSMSCode.visible]).toEqual(['123', true])
  await tap(page.btnLogin)
  expect(told()).toBe('验证码格式不正确')
  await type(page.txtAuthCode, '1234')
  client.host.service[BIND] = { code: 500, msg: '验证码错误' }
  await tap(page.btnLogin)
  // A refusal other than a missing account leaves the form filled, so the next tap can send the
  // same number again.
  expect([told(), page.txtNumber.text]).toEqual(['验证码错误', PHONE])
  const data = { id: 7, cookie: { qolo_ol_home_token: 't' } }
  client.host.service[BIND] = { code: 200, data }
  await tap(page.btnLogin)
  // Index 1 is the second request; index 0 is the one that was refused with 500.
  expect(sent(BIND)[1]).toMatchObject({ areaCode: '86', mobile: PHONE, smsCode: '1234', openid: 'o', unionid: 'u' })
  expect(signedIn).toMatchObject([{ data, cookie: data.cookie }])
  expect(client.find('binding_phone')).toBeUndefined()
})

// Both rows end the tip in their own way, by its time or by the host. The further 6000 ms after
// `goes` would bring out a second sign-in from a timer that was still running.
test.each([
  ['was read', () => clock.advance(6000)],
  ['made way for the main page', () => client.host.say('action_return_to_main')],
])('a new account tells of its password first, and signs in once when that %s; no form stays open', async (_, goes) => {
  const page = await client.open<sign_in_accounts>('sign_in_accounts', E_UI_TYPE.LAYER_2)
  await type(page.txtNumber, PHONE)
  await type(page.txtAuthCode, '12')
  // This answer to a sign-in begins the wait for a code as well. The wait is 120 seconds, so after
  // 1000 ms the button shows 119.
  client.host.service[REGISTER] = { code: 11010, msg: '验证码已发送' }
  await tap(page.btnSignIn)
  clock.advance(1000)
  expect([told(), page.labelSMSCode.text, page.btnSMSCode.mouseEnabled]).toEqual([
    '验证码已发送',
    '获取验证码(119s)',
    false,
  ])
  client.host.service[REGISTER] = { code: 200, data: { id: 7 }, cookie: { qolo_ol_home_token: 't' } }
  await tap(page.btnSignIn)
  expect([!!client.find('sign_in_success_tips'), signedIn]).toEqual([true, []])
  goes()
  await settle()
  clock.advance(6000)
  await settle()
  // The service sent only the id, so `is_new_user` was added on the client's side.
  expect(signedIn).toMatchObject([{ data: { id: 7, is_new_user: 1 }, cookie: { qolo_ol_home_token: 't' } }])
  expect([client.find('sign_in_accounts'), client.find('sign_in_success_tips')]).toEqual([undefined, undefined])
})

test.each([
  ['138 0000 0000', '86', PHONE],
  ['＋86 (138) 0000-0000', '86', PHONE],
  ['+65 8123 4567', '65', '81234567'],
])('a phone number can be typed as people write it: %s', async (typed, areaCode, mobile) => {
  const page = await client.open<sign_in_accounts>('sign_in_accounts', E_UI_TYPE.LAYER_2)
  // Typed without `type`, because the kind of keyboard can be read only while the field has the
  // focus. In the form the dial code is cut from the text on blur, so "81234567" below also shows
  // that the field was left by then.
  page.txtNumber.focus()
  expect((document.activeElement as HTMLElement).inputMode).toBe('tel')
  await userEvent.keyboard(typed)
  // A held request counts as heard but gets no answer, which keeps the button in its busy state
  // long enough to look at it.
  client.host.holds.add('requestData')
  await tap(page.btnSMSCode)
  expect([page.labelCode.text, page.txtNumber.text]).toEqual([`+${areaCode}`, mobile])
  expect([page.btnSMSCode.mouseEnabled, sent('/sends')]).toMatchObject([false, [{ areaCode, mobile }]])
  client.host.answerHeld()
})

/** The host begins the client anew, with what its app has kept. */
async function begin() {
  // The copy is made before `startPages` replaces `client` and its host. Pages must be opened
  // after this, or they would find nothing kept.
  const kept = new Map(client.host.app)
  client = await startPages(pages)
  for (const [key, value] of kept) client.host.app.set(key, value)
}

test.each([
  ['ended the client', () => void terrok.destroy()],
  // Nobody tells the client when its view has crashed.
  ['lost its view', () => {}],
])('parents who come back with their code find the form as it was, after the host has %s', async (_, end) => {
  // In the second row no page is closed, so the form can only have been kept earlier, when the
  // code request told it that the parents may leave.
  AreaConfig.instance().areaType = AREA_TYPE.OVER_SEAS
  const open = () => client.open<sign_in_accounts>('sign_in_accounts', E_UI_TYPE.LAYER_2)
  let page = await open()
  await type(page.txtNumber, '+852 61234567')
  client.host.service[abroad('sendCode')] = { code: 200, data: { verificationCodeToken: 'proof' } }
  await tap(page.btnSMSCode)
  end()
  clock.leap(30_000)
  await begin()
  page = await open()
  await settle()
  const { txtNumber, labelCode, labelSMSCode, btnSMSCode } = page
  expect([txtNumber.text, labelCode.text, btnSMSCode.mouseEnabled]).toEqual(['61234567', '+852', false])
  // With a precision of -1 the value may differ by less than 5, so about 85 to 95 seconds pass.
  // That leaves room for the time the steps themselves take.
  expect(Number(/\d+/.exec(labelSMSCode.text))).toBeCloseTo(120 - 30, -1)
  await type(page.txtAuthCode, '1234')
  await type(page.txtPassword, 'abc123')
  await tap(page.imgUseAgreen)
  await tap(page.btnBindPhone)
  // The token was given to the client before it ended, so it must have come back with the kept
  // form. Without it the code typed now could not be matched.
  expect(sent('/verifyCodeRegister')).toMatchObject([{ verificationCodeToken: 'proof', areaCode: '852' }])
  // Who closes the form begins anew.
  await tap(page.btnClose)
  expect((await open()).txtNumber.text).toBe('')
})

test('a slider of the host that was solved brings its code, also to a client that began anew beneath it', async () => {
  const code = '/api_index.php/index/sms/sendCode'
  const open = () => client.open<sign_in_accounts>('sign_in_accounts', E_UI_TYPE.LAYER_2)
  client.host.service[code] = 1000104
  client.host.views.open_NTVerifyCode_View = { returnCode: 0 }
  // The player info is one instance for all tests, so the spy is taken back even when this test
  // fails.
  const hasSlider = vi.spyOn(CPlayerInfo.instance(), 'getUpdateCheck').mockReturnValue(true)
  onTestFinished(() => hasSlider.mockRestore())
  const page = await open()
  await type(page.txtNumber, PHONE)
  await tap(page.btnSMSCode)
  terrok.destroy()
  await begin()
  // Holds back the kept form, so the slider's answer arrives before the new form knows its number
  // or that it asked for a slider. The form must wait for the reading instead of dropping the
  // answer.
  client.host.holds.add('getLocalData')
  await open()
  client.host.say('back_NTVerify_Code', { result: 1, validate: 'proof' })
  // A slow device.
  clock.advance(8000)
  client.host.answerHeld()
  await settle()
  // Nobody typed into the second form, so the number comes from what was kept. The new host has
  // heard only this one request.
  expect(sent(code)).toMatchObject([{ mobile: PHONE, nECaptchaValidate: 'proof' }])
})

test('the terms of a registration open once, and whoever taps hears if the host refuses', async () => {
  const page = await client.open<sign_in_accounts>('sign_in_accounts', E_UI_TYPE.LAYER_2)
  const terms = () =>
    (client.host.heard('requestOpenView') as { subModule: string }[]).filter(
      ({ subModule }) => subModule === 'req_agreement_list',
    ).length
  client.host.views.req_agreement_list = { returnCode: 0 }
  client.host.service['/api_index.php/index/publics/getRegion'] = { code: 200, data: {} }
  // The held answer keeps the first tap under way while the second arrives; both together may open
  // the terms once.
  client.host.holds.add('requestData')
  await tap(page.labelTips)
  await tap(page.labelTips)
  client.host.answerHeld()
  await settle()
  expect(terms()).toBe(1)
  client.host.views.req_agreement_list = { returnCode: 3 }
  await tap(page.labelPrivacyTips)
  // The count runs on from the first part, so 2 means one more attempt, which the host refused.
  expect([terms(), told()]).toEqual([2, '打开原生界面 (用户协议)'])
})

test.each([
  ['has gone', read],
  ['made way for the main page', () => client.host.say('action_return_to_main')],
])('a new password signs in when its tip %s', async (_, goes) => {
  const page = await client.open<change_password>('change_password', E_UI_TYPE.LAYER_2)
  await type(page.txtNumber, PHONE)
  await type(page.txtAuthCode, '1234')
  await type(page.txtPassword, 'abc12')
  await tap(page.btnChange)
  expect(told()).toBe('密码格式不正确')
  await type(page.txtPassword, 'abc123')
  client.host.service[FIND] = { code: 201, msg: '对不起，当前手机暂无注册账号，无法找回密码。' }
  await tap(page.btnChange)
  expect(told()).toBe('sign_in_tips')
  const cookie = { qolo_ol_home_uid: '7', qolo_ol_home_time: '1', qolo_ol_home_token: 'token' }
  client.host.service[FIND] = { code: 200, msg: '修改成功', data: { id: 7, cookie } }
  await tap(page.btnChange)
  // The password "abc12" was stopped on the page, so index 0 is the request refused with 201 and
  // index 1 the one that succeeded.
  expect(sent(FIND)[1]).toMatchObject({ mobile: PHONE, password: 'abc123', smsCode: '1234', areaCode: '86' })
  // A next start would find the login already.
  expect([told(), signedIn, client.host.disk.get('cookie_info')]).toEqual(['修改成功', [], cookie])
  await goes()
  await settle()
  expect([signedIn.length, client.find('change_password')]).toEqual([1, undefined])
})

test('abroad nothing is sent without consent, neither by the button nor by the keyboard', async () => {
  AreaConfig.instance().areaType = AREA_TYPE.OVER_SEAS
  const phone = { areaCode: '65', mobileCipher: '81234567' }
  // The page's own parameters carry only the phone. The code, its token and the source are
  // expected in the registration below and come from this shared record of the failed sign-in.
  failed.request = { ...phone, smsCodeCipher: '1234', verificationCodeToken: 'token', source: 5 }
  const page = await client.open<sign_in_phone>('sign_in_phone', E_UI_TYPE.LAYER_2, phone)
  expect(page.labPhone.text).toBe('+65  81234567')
  page.txtPassword.focus()
  await userEvent.keyboard('abc123{Enter}')
  expect(page.imgNoUsetip.visible).toBe(true)
  // Just beyond the 2000 ms for which the reminder shows.
  clock.advance(2100)
  expect(page.imgNoUsetip.visible).toBe(false)
  await tap(page.btnBindPhone)
  expect([page.imgNoUsetip.visible, sent('/isRegistered')]).toEqual([true, []])
  await tap(page.imgUseAgreen)
  expect(page.imgNoUsetip.visible).toBe(false)
  client.host.service[abroad('isRegistered')] = { code: 200, data: { isRegistered: true } }
  await tap(page.btnBindPhone)
  // A phone that has an account already ends the attempt before a registration is sent.
  expect([told(), sent('/verifyCodeRegister')]).toEqual(['该账号已注册，可以直接登录！', []])
  client.host.service[abroad('isRegistered')] = { code: 200, data: {} }
  await type(page.txtPassword, 'abc12{Enter}')
  // Enter submits within `type`, which does not wait for what follows.
  await settle()
  expect([told(), sent('/verifyCodeRegister')]).toEqual(['密码格式不正确', []])
  await type(page.txtPassword, 'abc123')
  client.host.service[abroad('verifyCodeRegister')] = { code: 200, data: { id: 7 } }
  await tap(page.btnBindPhone)
  const account = { mobileCipher: '81234567', smsCodeCipher: '1234', verificationCodeToken: 'token', source: 5 }
  expect(sent('/verifyCodeRegister')).toMatchObject([{ ...account, passwordCipher: 'abc123' }])
  expect([signedIn.length, client.find('sign_in_phone')]).toEqual([1, undefined])
})

test('abroad a registration goes out also if nobody tells whether its phone has an account', async () => {
  AreaConfig.instance().areaType = AREA_TYPE.OVER_SEAS
  const phone = { areaCode: '65', mobileCipher: '81234567' }
  const page = await client.open<sign_in_phone>('sign_in_phone', E_UI_TYPE.LAYER_2, phone)
  await type(page.txtPassword, 'abc123')
  await tap(page.imgUseAgreen)
  client.host.holds.add('requestData')
  await tap(page.btnBindPhone)
  expect(sent('/verifyCodeRegister')).toEqual([])
  // The question about the account is never answered here. After at most 4000 ms the page stops
  // waiting and registers.
  clock.advance(4000)
  await settle()
  expect(sent('/verifyCodeRegister')).toMatchObject([phone])
})
