/*
 * Opens the login page against a simulated host and service and checks what it shows, which page
 * it asks for next and whom it lets in. Every test begins with fresh pages and the area set to
 * overseas; the tests for home change the area before they open the page. Answers are laid into
 * client.host before the step that needs them, or are held back so that the time in between can be
 * seen. The tests move time by hand with clock.advance and then call settle, so that promises
 * woken by the clock can run before anything is expected.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_SMS_UPDATE } from '../../common/events'
import { AREA_TYPE } from '../../common/region'
import { EventNotice } from '../../core/event/EventNotice'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { loader } from '../../engine/loader/loader'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { failed } from '../../model/new_login/TipTool'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import { common_tips } from './common_tips'
import { login_view } from './login_view'

beforeAll(async () => {
  await stage.open({ width: 1920, height: 1000 })
  // The figures around the form are always on their way.
  vi.spyOn(loader, 'load').mockReturnValue(new Promise(() => {}))
})

const abroad = (path: string) => `/api/aic-student/client-api/login/${path}`

let client: Client
beforeEach(async () => {
  AreaConfig.instance().areaType = AREA_TYPE.OVER_SEAS
  client = await startPages({ login_view, common_tips })
  // The page opens the host's user agreement if this note is missing or '0', so it is set before a
  // page opens.
  client.host.disk.set('is_privacy_policy', 1)
})

async function open() {
  clock.advance(1100)
  await terrok.openUI({ model: 'new_login', page: 'login_view', type: E_UI_TYPE.STATIC_BACK })
  clock.advance(2000)
  await settle()
  return client.find<login_view>('login_view')!
}

/**
 * The event carries no code itself, so the new one has to be in CPlayerInfo before the event goes
 * out.
 */
function chooseHongKong() {
  CPlayerInfo.instance().updateCode('852')
  EventNotice.instance().Emit(EVENT_SMS_UPDATE)
}

/**
 * Time passes before the tap, not after it: a test that advances the clock next counts from the
 * moment of the tap.
 */
async function tap(node: Parameters<typeof finger.tap>[0]) {
  clock.advance(4000)
  await settle()
  finger.tap(node)
  await settle()
}

test.each([
  ['nobody has begun', () => {}, '+1'],
  ['parents have chosen another one', chooseHongKong, '+852'],
])('the dial code of the place is taken if %s', async (_, choose, code) => {
  client.host.service[abroad('ipInfo')] = { code: 200, data: { areaCode: '1' } }
  // Holding the answer back leaves a moment in which +65 still stands and parents can choose
  // another code.
  client.host.holds.add('requestData')
  const page = await open()
  expect(page.labelCode.text).toBe('+65')
  choose()
  client.host.answerHeld()
  await settle()
  expect(page.labelCode.text).toBe(code)
})

test.each([
  ['a code gets its account with that code', 0, 'sign_in_phone'],
  ['a password is asked for everything', 1, 'sign_in_accounts'],
])('a phone without an account that was tried with %s', async (_, tab, registration) => {
  const { host } = client
  host.service[abroad('sendCode')] = { code: 200, data: { verificationCodeToken: 'proof' } }
  // Both ways of signing in get the same refusal, so the page that opens next depends on the tab
  // alone.
  host.service[abroad('verifyCodeLogin')] = host.service[abroad('passwordLogin')] = { code: 204, msg: '' }
  const page = await open()
  page.txtNumber.text = '81234567'
  // Abroad a form with a code is not sent without the token that this tap fetches.
  await tap(page.btnSMSCode)
  page.txtAuthCode.text = '1234'
  page.txtPassword.text = 'abc123'
  await tap([page.imgSelect0, page.imgSelect1][tab])
  await tap(page.btnLogin)
  await tap(client.find<common_tips>('common_tips')!.btnRight)
  const { page: next, params } = client.asked.at(-1)!
  expect(next).toBe(registration)
  // The details of the attempt may travel as page parameters or in failed.request; merging the two
  // accepts either place.
  if (tab === 0)
    expect({ ...(params as object), ...failed.request }).toMatchObject({
      verificationCodeToken: 'proof',
      source: AreaConfig.instance().channelId,
    })
})

test.each([[[]], ['wrong'], [{}]])('an answer that names nobody lets nobody in: %j', async (data) => {
  // The page reads the area once, while it is constructed, so this has to come before open().
  AreaConfig.instance().areaType = AREA_TYPE.CHINA
  client.host.service['/api_index.php/index/account/login'] = { code: 200, data }
  const page = await open()
  page.txtNumber.text = '13800000000'
  page.txtAuthCode.text = '1234'
  await tap(page.btnLogin)
  expect([client.find('login_view'), page.labelLoain.text, page.imgNoThrough.visible]).toEqual([
    page,
    '登录/注册',
    false,
  ])
})

test('a WeChat login that the host knows only by its account goes in as the user that the service names, once that opens', async () => {
  const { host } = client
  // With this entry in place guide_view does not open; three seconds after the success label it
  // must still be absent from the pages asked for.
  host.views.guide_view = { returnCode: 5 }
  host.service['/api/aic-student/client-api/user/info'] = { code: 200, data: { id: 7, isNewUser: 1 } }
  const page = await open()
  const cookie = { qolo_ol_home_uid: '7', qolo_ol_home_token: 'token' }
  host.say('wechat_loginSuccess', { param: { data: { cookie, unificationInfo: { unificationId: 3 } } } })
  await settle()
  expect(page.labelLoain.text).toBe('登录成功')
  clock.advance(3000)
  await settle()
  expect(client.asked.map(({ page }) => page)).not.toContain('guide_view')
  delete host.views.guide_view
  clock.advance(2100)
  await settle()
  expect([client.asked.at(-1)!.page, CPlayerInfo.instance().getUserId()]).toEqual(['guide_view', '7'])
})

test('parents hear when WeChat has told nothing: no phone could be bound to that', async () => {
  await open()
  client.host.say('wechat_loginSuccess', { param: { data: null } })
  await settle()
  expect(client.asked.at(-1)).toMatchObject({ page: 'tips_view', params: { str: '微信登录失败，请再试一次' } })
})

test('late news about a child who has left let nobody in', async () => {
  // Without a player there is no cookie, and the page ignores the message about a new user then.
  CPlayerInfo.instance().setPlayerInfo(undefined)
  const page = await open()
  client.host.say('login_newUserSuccess')
  await settle()
  expect(client.find('login_view')).toBe(page)
})

/** A child at home waits for the answer to its form. */
async function sendForm() {
  AreaConfig.instance().areaType = AREA_TYPE.CHINA
  const page = await open()
  page.txtNumber.text = '13800000000'
  page.txtAuthCode.text = '1234'
  client.host.service['/api_index.php/index/account/login'] = { code: 200, data: { id: 7, sex: 1 } }
  // Held only after the page has opened, so that its opening requests are answered and just the
  // login stays without an answer.
  client.host.holds.add('requestData')
  await tap(page.btnLogin)
  return page
}
const FAILED = expect.objectContaining({ params: expect.objectContaining({ str: '登录失败, 请检查网络' }) })

test('a form that nobody answers is free again soon, and whoever is answered later still comes in', async () => {
  const page = await sendForm()
  expect(page.imgNoThrough.visible).toBe(true)
  clock.advance(15_000)
  await settle()
  expect([client.asked.at(-1), page.imgNoThrough.visible]).toEqual([FAILED, false])
  // The form has already been given up and freed here; the late answer must still lead to the
  // success label.
  client.host.answerHeld()
  await settle()
  expect(page.labelLoain.text).toBe('登录成功')
})

test('whoever came in another way hears no more of a form that nobody answers', async () => {
  await sendForm()
  const cookie = { qolo_ol_home_uid: '8', qolo_ol_home_token: 'token' }
  client.host.say('resp_login_result', { status: 1, cookie, data: { id: 8 } })
  // Three rounds of 5000 ms make up the same 15 seconds after which an unanswered form fails in
  // the test above.
  for (const _ of 'abc') {
    clock.advance(5000)
    await settle()
  }
  expect(client.asked).toContainEqual(expect.objectContaining({ page: 'home_enter' }))
  expect(client.asked).not.toContainEqual(FAILED)
})

test('who can only sign in by WeChat finds it also after the service has failed at first', async () => {
  const config = '/api_index.php/index/publics/app_config'
  client.host.service[config] = { code: 500, msg: '' }
  const page = await open()
  expect(page.imgSelect2.visible).toBe(false)
  // The page is not opened again: it has to ask a second time by itself within the next five
  // seconds.
  client.host.service[config] = { code: 200, data: { module_config: { webchatboard: { value: 1 } } } }
  clock.advance(5000)
  await settle()
  expect(page.imgSelect2.visible).toBe(true)
})
