/*
 * Plays the end of a stage from the gift through the book and the letter to the shared card, then
 * closes the pages again. The shell's button starts it, and what the client hands to its host is
 * read from the shell's log.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import { test } from './flow'

const disk = { cookie_info: cookieOf(newFamily().children[0]) }

test('the end of a stage: gift, book, letter, and the card that is shared', async ({ open }) => {
  const flow = await open({ disk })
  await flow.see('page_class/panel_list/0')
  await flow.page.getByRole('button', { name: 'Stage done' }).click()
  await flow.see('upgrade_gift/img_gift')
  await flow.step(1000)
  await flow.tapFor('upgrade_gift/img_gift', 'upgrade_book/img_letter')
  await flow.step(1000)

  await flow.tapFor('upgrade_book/img_letter', 'upgrade_letter/btn_save')
  await flow.step(1000)
  await flow.tap('upgrade_letter/btn_share')

  // The photo stays at home.
  await flow.see('upgrade_choice/box_photo')
  await flow.step(1000)
  await flow.tap('upgrade_choice/box_photo')
  await flow.tapFor('upgrade_choice/btn_confirm', 'upgrade_share/btn_wx')
  await flow.step(1000)
  await flow.tap('upgrade_share/btn_wx')
  await flow.page.getByText('save_and_share_by_base64').click()
  // The click before has unfolded the entry in the log, so the first open one holds the card as
  // JSON.
  const card = JSON.parse((await flow.page.locator('details[open] pre').first().textContent())!)
  expect(card).toMatchObject({ sub: 'noPhoto', mode: 2, button_name: '手写信分享按钮', firstTime: '是' })

  // From front to back: the share page lies over the letter, and the letter over the book.
  for (const page of ['upgrade_share', 'upgrade_letter', 'upgrade_book']) {
    await flow.tap(`${page}/btn_close`)
    await flow.step(1000)
    await flow.gone(page)
  }
})
