/*
 * Opens the pages for registering and for binding a phone directly in the running client, fills
 * them in and checks what reaches the service. openPage goes through the client's own terrok,
 * write uses the browser's keyboard, and asked reads the latest body. The reply to a request for a
 * code is set before the button that sends it is tapped.
 */
import { expect } from 'vitest'
import type { terrok } from '../../src/terrok/terrok'
import { type Flow, test } from '../flow'

/** The terms were agreed to, so that the host doesn't show them. */
const disk = { is_privacy_policy: 1 }

type ClientWindow = Window & { client: { terrok: typeof terrok } }

/** Opens a page around the login as its links do. */
async function openPage(flow: Flow, page: string, type: number, params: object = {}) {
  // Waiting for the login makes sure that the client has started, as window.client is used next.
  await flow.see('login_view')
  const atlas = ['pages/main_ui/assets.atlas', 'pages/new_login/assets.atlas']
  // The function runs inside the client's page and can't reach this scope, so the whole request is
  // handed over as its argument.
  await flow.client.evaluate((request) => (window as unknown as ClientWindow).client.terrok.openUI(request), {
    model: 'new_login',
    page,
    type,
    atlas,
    params,
  })
}

async function write(flow: Flow, field: string, text: string) {
  // The keyboard types into whatever has the focus, so the tap has to come first.
  await flow.tap(field)
  await flow.page.keyboard.type(text)
}

/** The latest body sent to a path. */
const asked = async (flow: Flow, path: string) =>
  (await flow.requests()).filter((request) => request.path.endsWith(path)).at(-1)?.body

test('a phone is registered with its code, and its password comes by message', async ({ open }) => {
  const flow = await open({ host: { device: 'phone' }, disk })
  await openPage(flow, 'sign_in_accounts', 2)
  await write(flow, 'sign_in_accounts/txtNumber', '13900000000')
  await flow.reply({ path: 'api_index.php/index/sms/sendCode', reply: { code: 200, msg: '验证码已发送' } })
  await flow.tap('sign_in_accounts/btnSMSCode')
  await flow.tap('tips_view')
  await flow.gone('tips_view')
  await write(flow, 'sign_in_accounts/txtAuthCode', '1234')
  await flow.tap('sign_in_accounts/btnSignIn')
  await flow.tap('sign_in_success_tips')
  await flow.gone('sign_in_accounts')
  await flow.page.getByRole('button', { name: 'All filled in' }).click()
  await flow.see('home_enter/box_tab/1')
  // The number shows up masked, so the typed digits can't be compared here. 86 is the area code
  // that stands when none is chosen.
  expect(await asked(flow, 'account/register')).toMatchObject({ mobile: '***', areaCode: '86' })
})

test('abroad a WeChat login gets its phone, a password and consent', async ({ open }) => {
  const flow = await open({ host: { device: 'pc', xregion: 10 }, disk })
  // The openid given here must come back as thirdPartyOpenId when the phone is bound.
  await openPage(flow, 'binding_phone', 1, [{ openid: 'o', unionid: 'u' }, 0])
  await flow.tap('binding_phone/imgCode')
  // Hong Kong, from the box beside the field.
  await flow.tap('sms_code_select/listArea/3')
  await flow.gone('sms_code_select')
  await write(flow, 'binding_phone/txtNumber', '13800000000')
  const data = { verificationCodeToken: 'proof' }
  await flow.reply({ path: 'api/aic-student/client-api/login/sendCode', reply: { code: 200, msg: '已发送', data } })
  await flow.tap('binding_phone/btnSMSCode')
  await flow.tap('tips_view')
  await flow.gone('tips_view')
  await write(flow, 'binding_phone/txtAuthCode', '1234')
  await write(flow, 'binding_phone/txtPassword', 'abc123')
  await flow.tap('binding_phone/imgUseAgreen')
  await flow.tap('binding_phone/btnBindPhone')
  await flow.gone('binding_phone')
  await flow.see('home_enter/box_tab/1')
  // 852 comes from the area picked in the box, not from typing. Fields that aren't named here,
  // such as the password's, go unchecked.
  const sent = { areaCode: '852', mobileCipher: '***', thirdPartyOpenId: 'o' }
  expect(await asked(flow, 'login/wechatBind')).toMatchObject(sent)
})
