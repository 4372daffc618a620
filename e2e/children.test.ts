/*
 * Signs one child out and another in on the same device, then searches what the client has kept
 * and sent for traces of the first. The disk, the host's state and the later requests are each
 * turned into text and held against the first child's name, token and number.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import { test } from './flow'

const [girl, boy] = newFamily().children

type ClientWindow = Window & { client: { find(path: string): { node: { text: string } } | undefined } }

test('the next child on a device sees nothing of the one before', async ({ open }) => {
  const flow = await open({ disk: { cookie_info: cookieOf(boy), is_privacy_policy: 1 } })
  const name = () =>
    flow.client.evaluate(() => (window as unknown as ClientWindow).client.find('home_enter/lab_name')?.node.text)
  await expect.poll(name).toBe(boy.record.name)
  await flow.see('home_enter/page_class/panel_list/0')
  await flow.tap('home_enter/box_enter/TOOLS')
  await flow.step(1000)
  await flow.tap('home_enter/list_tool/3')
  await flow.page.getByRole('button', { name: 'Sign out' }).click()
  await flow.tap('login_view/txtNumber')
  // Marks where the second child's requests begin. Those before it, signing out included, may
  // rightly name the first child.
  const before = (await flow.requests()).length
  await flow.page.keyboard.type('13800000000')
  await flow.tap('login_view/txtAuthCode')
  await flow.page.keyboard.type('1234')
  await flow.tap('login_view/btnLogin')
  await expect.poll(name).toBe(girl.record.name)
  await flow.see('home_enter/page_class/panel_list/0')

  const { disk, app } = await flow.page.evaluate(() => ({ disk: window.sandbox.disk, app: window.sandbox.app }))
  // Whole words only: the time may end like the child's number.
  const traces = new RegExp(`"(${boy.record.name}|${cookieOf(boy).qolo_ol_home_token})"|\\b${boy.record.id}\\b`)
  // Each request stays a text of its own, so a failure shows which one carried the trace.
  const later = [disk, app, ...(await flow.requests()).slice(before)].map((one) => JSON.stringify(one))
  expect(later.filter((one) => traces.test(one))).toEqual([])
})
