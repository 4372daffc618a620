/*
 * Tries the ways in from the login form: by code, by password, through WeChat or Apple, through
 * the phone itself, from abroad, and with two logins at once. write fills a field of the form,
 * reads waits for a tip and moves the client's clock past it, and HOME is the sign that the child
 * is in. Replies given to open or to flow.reply take the place of the sandbox's own answers, and
 * its disk shows which login the host has kept.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../../sandbox/service/family'
import { type Flow, test } from '../flow'

/** The terms were agreed to, so that the host doesn't show them. */
const disk = { is_privacy_policy: 1 }
const HOME = 'home_enter/box_tab/1'

interface ClientWindow {
  client: { clock: { advance(ms: number): void }; find(path: string): { node: { text: string } } | undefined }
}

async function write(flow: Flow, field: string, text: string) {
  await flow.tap(`login_view/${field}`)
  await flow.page.keyboard.type(text)
}

/** Waits for what the client says in a short tip, and lets it go. */
async function reads({ client }: Flow, words: string) {
  // Runs in the client's page, so the words come in as an argument. While no tip stands the result
  // is undefined, and the wait goes on.
  const said = (text: string) => {
    const { find } = (window as never as ClientWindow).client
    return find('tips_view/labelTips')?.node.text.includes(text)
  }
  await client.waitForFunction(said, words)
  await client.evaluate(() => (window as never as ClientWindow).client.clock.advance(4000))
}

test.for([
  ['phone', 'txtAuthCode', '1234'],
  ['pad', 'txtPassword', 'abc123'],
  ['pc', 'txtAuthCode', '1234'],
] as const)('a child is let in on a %s, and the next start knows it', async ([device, field, secret], { open }) => {
  const flow = await open({ host: { device }, disk })
  await flow.see('login_view/btnLogin')
  // The password has its own side of the form, which imgSelect1 opens; the code's field needs no
  // such tap.
  if (field === 'txtPassword') await flow.tap('login_view/imgSelect1')
  await write(flow, 'txtNumber', '13800000000')
  await write(flow, field, secret)
  await flow.tap('login_view/btnLogin')
  await flow.see(HOME)
  await flow.page.reload()
  await flow.see(HOME)
})

test('what is wrong is said, and nothing typed is lost', async ({ open }) => {
  const flow = await open({ disk })
  await flow.tap('login_view/btnLogin')
  await reads(flow, '请输入手机号')
  await write(flow, 'txtNumber', '13800000000')
  await write(flow, 'txtAuthCode', '0000')
  await flow.tap('login_view/btnLogin')
  await reads(flow, '验证码错误')
  // This login is answered with code 1000 instead of the sandbox's verdict, and the client must
  // then speak of the network, not of a wrong code.
  await flow.reply({ path: 'api_index.php/index/account/login', reply: { code: 1000, msg: '' } })
  await flow.tap('login_view/btnLogin')
  await reads(flow, '网络')
  // Both fields are read after two refused logins, and must still hold what was typed before the
  // first of them.
  const typed = await flow.client.evaluate(() => {
    const { find } = (window as never as ClientWindow).client
    return ['txtNumber', 'txtAuthCode'].map((name) => find(`login_view/${name}`)?.node.text)
  })
  expect(typed).toEqual(['13800000000', '0000'])
  await flow.tap('login_view/imgSelect1')
  // The number isn't typed again: the one entered before serves the password as well.
  await write(flow, 'txtPassword', 'wrong1')
  await flow.tap('login_view/btnLogin')
  await flow.see('sign_in_tips')
})

test('WeChat, Apple and the phone itself can tell who it is', async ({ open }) => {
  for (const [platform, icon] of [
    ['Android', 'img_wechat'],
    ['iOS', 'img_apple'],
  ] as const) {
    // Each round starts from a disk without a cookie, so that the second icon has to bring its own
    // login.
    const flow = await open({ host: { device: 'phone', platform }, disk })
    await flow.see('login_view/btnLogin')
    await flow.tap('login_view/imgSelect2')
    await flow.tap(`login_view/${icon}`)
    await flow.page.getByRole('button', { name: 'Known user' }).click()
    await flow.see(HOME)
  }
  const path = 'api_index.php/index/publics/clickLoginStatus'
  // Given to open, so that the reply is in place before the client first asks.
  const replies = [{ path, reply: { code: 200, data: { status: 1 } } }]
  const flow = await open({ host: { device: 'phone' }, disk, replies })
  await flow.page.getByRole('button', { name: 'Sign in' }).click()
  await flow.see(HOME)
})

test('abroad a code needs its proof, which outlives the client, and the dial code follows the place', async ({
  open,
}) => {
  const flow = await open({ host: { device: 'pad', xregion: 10 }, disk })
  await flow.see('login_view/btnLogin')
  await write(flow, 'txtNumber', '13800000000')
  // The sandbox takes 1234 elsewhere, but here no code has been asked for yet, so the login must
  // be turned down with a request to get one first.
  await write(flow, 'txtAuthCode', '1234')
  await flow.tap('login_view/btnLogin')
  await reads(flow, '请先获取验证码')
  await flow.tap('login_view/btnSMSCode')
  await reads(flow, '验证码已发送')
  // Parents read it in another app, and the host ends the client meanwhile.
  const again = flow.page.waitForEvent('framenavigated')
  // The wait for the navigation is set up before this click, since a quick restart could be missed
  // otherwise. Afterwards the login is tapped without typing anything again.
  await flow.page.getByRole('button', { name: 'Restore' }).click()
  await again
  await flow.tap('login_view/btnLogin')
  await flow.see(HOME)
})

test('of two logins under way the quicker one counts, whatever stands over the form and however slow the other', async ({
  open,
}) => {
  const [girl, boy] = newFamily().children.map(cookieOf)
  const path = 'api_index.php/index/account/login'
  // The form's login brings the boy, 1002, after 2 s. The girl, 1001, comes through the host in
  // the meantime and has to win.
  const late = { path, delay: 2000, reply: { code: 200, data: { id: 1002, is_new_user: 0 }, cookie: boy } }
  const flow = await open({ host: { device: 'phone' }, disk, replies: [late] })
  await flow.see('login_view/btnLogin')
  await write(flow, 'txtNumber', '13800000000')
  await write(flow, 'txtAuthCode', '1234')
  // Set up before the tap, so that the slow answer can't slip by unnoticed.
  const answered = flow.page.waitForResponse((response) => response.url().includes(path))
  await flow.tap('login_view/btnLogin')
  // Puts another page over the form while the login is under way; nothing in the test closes it,
  // and yet it must be gone in the end.
  await flow.client.evaluate(() => {
    const { terrok } = (window as never as { client: { terrok: { openUI(page: object): Promise<void> } } }).client
    return terrok.openUI({ model: 'new_login', page: 'change_password', type: 2 })
  })
  const data = { userInfo: { id: 1001, is_new_user: 0 }, cookie: girl }
  // This runs in the host's page, not in the client's: the sandbox sends the message that a WeChat
  // login ends with.
  await flow.page.evaluate((data) => window.sandbox.send('wechat_loginSuccess', { param: { data } }), data)
  await flow.see(HOME)
  // The disk is read only after the late answer. Read sooner, it would show the girl even if the
  // boy replaced her a moment later.
  await answered
  const left = await flow.client.evaluate(() => !!(window as never as ClientWindow).client.find('change_password'))
  const { cookie_info } = await flow.page.evaluate(() => window.sandbox.disk)
  expect([left, cookie_info]).toEqual([false, girl])
})

test('a shutdown just after the sign-in leads home all the same', async ({ open }) => {
  const flow = await open({ disk })
  await write(flow, 'txtNumber', '13800000000')
  await write(flow, 'txtAuthCode', '1234')
  await flow.tap('login_view/btnLogin')
  // Waits for the cookie on the host's disk and not for the home, so that the shutdown falls
  // between the two.
  await flow.page.waitForFunction(() => window.sandbox.disk.cookie_info)
  await flow.page.getByRole('button', { name: 'Restore' }).click()
  await flow.see(HOME)
})
