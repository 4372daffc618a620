/*
 * Checks the two pickers of dial codes, the big page with index and search and the small box, in a
 * real browser with simulated fingers. Each test starts with a fresh client and the code 86, and
 * `told` collects the code that is current whenever `EVENT_SMS_UPDATE` is emitted. An empty `told`
 * therefore proves that nothing was chosen.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { clock } from '../../clock/clock'
import { EVENT_SMS_UPDATE } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { Label } from '../../engine/nodes/label'
import type { List } from '../../engine/nodes/list'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import { sms_code_big } from './sms_code_big'
import { sms_code_select } from './sms_code_select'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let client: Client
let told: string[]
beforeEach(async () => {
  client = await startPages({ sms_code_big, sms_code_select })
  CPlayerInfo.instance().updateCode('86')
  told = []
  // The notices are shared by all tests. A listener left from an earlier one would push into the
  // present `told` as well, and one choice would count twice.
  EventNotice.instance().RemoveAllNotice(EVENT_SMS_UPDATE)
  EventNotice.instance().AddNotice(EVENT_SMS_UPDATE, told, () => told.push(CPlayerInfo.instance().getCode()))
})

/** The names of a list's first rows in view. */
const shown = (list: List, count = 3) =>
  Array.from({ length: count }, (_, i) => list.getCell(list.startIndex + i)?.childByName<Label>('labName')?.text)

/** Every node of a cell that has this text. */
function cellOf(list: List, name: string) {
  // The first row with this name counts, should a region stand in more than one group.
  const index = list.array.findIndex((row) => (row as { labName: { text: string } }).labName.text === name)
  return list.getCell(index)!
}

test('the index leads to a letter; a tap on a region takes its code, one on a title nothing', async () => {
  const page = await client.open<sms_code_big>('sms_code_big', E_UI_TYPE.TIPS)
  expect(shown(page.listArea)).toEqual(['热门国家和地区', '中国', '中途岛'])
  // Cell 0 of the index stands for the popular regions, so the letters begin at cell 1; here cell
  // 11 is L and cell 12 is M.
  finger.press(page.listCh.getCell(12)!)
  expect(shown(page.listArea)).toEqual(['M', '蒙古', '马耳他'])
  // A finger may slide on to another letter.
  finger.move(page.listCh.getCell(11)!, { buttons: 1 })
  // The move carried `buttons: 1`; without a pressed button `fillIndex` ignores an `over`, and the
  // list would still stand at M.
  expect(shown(page.listArea, 1)).toEqual(['L'])
  finger.release(page.listCh.getCell(11)!)
  // A title has no code, so this tap must leave the page open for the next one.
  finger.tap(cellOf(page.listArea, 'L'))
  finger.tap(cellOf(page.listArea, '卢森堡'))
  await settle()
  expect([told, client.find('sms_code_big')]).toEqual([['352'], undefined])
})

test('typing narrows what was found; the cross begins anew; only the button says that nothing was found', async () => {
  const page = await client.open<sms_code_big>('sms_code_big', E_UI_TYPE.TIPS)
  const { findInput, listFind, listArea, boxFindNo } = page
  findInput.focus()
  // The plus sign, the full-width 8 and the trailing space must not hinder the search: it looks
  // for 86.
  await userEvent.keyboard('+８6 ')
  const codes = () => listFind.array.map((row) => (row as { areaCode: string }).areaCode)
  // A code matches wherever 86 stands in it, and the exact one isn't moved to the front.
  expect([codes(), listFind.visible, listArea.visible]).toEqual([['686', '386', '86', '886'], true, false])
  await userEvent.keyboard('x')
  // Nothing matches with the x, yet the four earlier finds stay until the button is tapped.
  expect([codes().length, boxFindNo.visible]).toEqual([4, false])
  finger.tap(page.btnFind)
  expect([listFind.visible, boxFindNo.visible, findInput.focused]).toEqual([false, true, false])
  // The message quotes the input just as it was typed, not the form used for searching.
  expect(page.labfindNo.text).toBe('找不到“+８6 x”相关的内容，请换个搜索词试下吧')
  finger.tap(page.btnClear)
  expect([findInput.text, listArea.visible, boxFindNo.visible]).toEqual(['', true, false])
})

test('the small box stands where it is told; a scroll chooses nothing, a tap beside it closes it', async () => {
  const page = await client.open<sms_code_select>('sms_code_select', E_UI_TYPE.TIPS, { x: 690, y: 435 })
  const { btnCodeBg, listArea } = page
  expect([btnCodeBg.x, btnCodeBg.y, btnCodeBg.visible]).toEqual([690, 435, true])
  // Dragging from the fifth cell to the second moves the list on, so its first row in view is no
  // longer row 0.
  finger.swipe(listArea.getCell(4)!, listArea.getCell(1)!)
  clock.advance(3000)
  expect([listArea.startIndex > 0, told]).toEqual([true, []])
  // This point lies left of and above the box's position of 690, 435.
  finger.tap({ x: 300, y: 300 })
  await settle()
  expect([client.find('sms_code_select'), told]).toEqual([undefined, []])
})
