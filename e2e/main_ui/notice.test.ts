/*
 * Follows two long ways from the home: parents who read and delete messages, and a new family from
 * its login to its first claimed lesson. Both go through the client's nodes as a user would, and
 * the first also counts the requests the service has answered. Steps between the taps let the
 * client's time pass before the next window is used.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../../sandbox/service/family'
import { type Flow, test } from '../flow'

const disk = { cookie_info: cookieOf(newFamily().children[0]) }

async function openMessages(flow: Flow) {
  await flow.tapFor('home_enter/box_enter/TOOLS', 'home_enter/list_tool/2')
  await flow.step(300)
  await flow.tapFor('home_enter/list_tool/2', 'message_Notice/mc_list/0')
}

/**
 * Counts just the requests that ended with code 200, so a refused attempt doesn't pass for a
 * deletion.
 */
const asked = async (flow: Flow, end: string) =>
  (await flow.requests()).filter(({ path, code }) => path.endsWith(end) && code === 200).length

test('parents read a message, and delete another one after they were asked', async ({ open }) => {
  const flow = await open({ disk, host: { device: 'pc' } })
  await flow.see('page_class/panel_list/0')
  await openMessages(flow)
  await flow.step(1000)
  // Its lesson is at home, so it leads back there.
  await flow.tap('message_Notice/mc_list/0')
  await flow.gone('message_Notice')
  // Reading the first message closed the list, so it has to be opened again from the home.
  await openMessages(flow)
  await flow.step(1000)
  await flow.tap('message_Notice/txt_yidu')
  await flow.step(1000)
  await flow.tapFor('message_Notice/mc_list/0/slide/img_delete_pc', 'general_tips/btn_quren')
  await flow.step(1000)
  await flow.tap('general_tips/btn_quren')
  await flow.gone('general_tips')
  // The tips may be gone before the service has answered, hence the polling.
  await expect.poll(() => asked(flow, 'olStudentNews/delete')).toBe(1)
  // Exactly one: neither opening the list again nor deleting a message reports another as read.
  expect(await asked(flow, 'olStudentNews/read')).toBe(1)
})

test('a new family reads what the course is, and claims its first lesson', async ({ open }) => {
  // No cookie on the disk, so the client begins at the login.
  const flow = await open({ disk: { is_privacy_policy: 1 } })
  for (const [field, text] of [
    ['txtNumber', '13900000001'],
    ['txtAuthCode', '1234'],
  ]) {
    // The tap gives the field the focus; the keyboard then types into whatever holds it.
    await flow.tap(`login_view/${field}`)
    await flow.page.keyboard.type(text)
  }
  await flow.tap('login_view/btnLogin')
  await flow.page.getByRole('button', { name: 'All filled in' }).click()
  // Beside the mascot
  await flow.see('page_class/panel_list/1/btnGo')
  await flow.step(2000)
  await flow.tapFor('page_class/panel_list/1/btnGo', 'course_new_intro/boxSelOne/1')
  await flow.step(1000)
  await flow.tap('course_new_intro/boxSelOne/1')
  await flow.step(1000)
  await flow.tapFor('course_new_intro/btnLing', 'course_intro_success/btnYes')
  await flow.step(1000)
  await flow.tap('course_intro_success/btnYes')
  await flow.gone('course_intro_success')
  await flow.see('course_new_intro/btnEndLing')
  await flow.step(1000)
  await flow.tap('course_new_intro/btnBack')
  await flow.gone('course_new_intro')
  await flow.see('page_class/panel_list/1/btnReady')
})
