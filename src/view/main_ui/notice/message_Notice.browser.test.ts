/*
 * Drives the message page with a simulated finger and clock, against a host whose service answers
 * are plain objects that a test can exchange. Each test gets its own client and a page that
 * already shows the read messages. Checks look at the nodes on the page as well as at the requests
 * the host has heard.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../../clock/clock'
import { updateIsOther } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { finger } from '../../../engine/pointer/finger'
import { stage } from '../../../engine/stage'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../../testing'
import { message_Notice } from './message_Notice'

beforeAll(() => {
  stage.open({ width: 2048, height: 1536 })
  updateIsOther(false)
})

let client: Client
let page: message_Notice
beforeEach(async () => {
  client = await startPages({ message_Notice })
  client.host.nativeInfo!.platform = 'Android'
  // The rows differ on purpose: the first has a null content and a link that is no web address,
  // the second has no content at all and an https link.
  const rows = [
    {
      messageId: 1,
      pushTitle: '一',
      pushContent: null,
      readStatus: 2,
      action: { type: 3, link: 'javascript:alert(1)' },
    },
    { messageId: 2, pushTitle: '二', readStatus: 2, action: { type: 3, link: 'https://a.test/' } },
  ]
  const list = { code: 200, data: { currentList: rows, totalRecord: 2 } }
  Object.assign(client.host.service, {
    '/api_index.php/student/message/commonList': list,
    '/api_index.php/student/message/handler': { code: 200 },
  })
  page = await client.open<message_Notice>('message_Notice', E_UI_TYPE.LAYER_1, [])
  // Rows can only be drawn aside among the read messages, and the page opens on the unread ones
  // unless told otherwise.
  finger.tap(page.txt_yidu)
  await settle()
})

const slide = (row: number) => page.mc_list.getCell(row)!.childByName('slide')!
const heard = (path: string) =>
  (client.host.heard('requestData') as { path: string; param: object }[]).filter((asked) => asked.path.endsWith(path))
const swipe = (node: Node, by: number) => {
  const from = node.toStage(700, 80)
  finger.swipe(from, { x: from.x + by, y: from.y }, 12)
}

test('a row is drawn aside, asks a second time, and is deleted', async () => {
  const row = slide(0)
  // 40 falls short of the 50 a swipe needs. 200 is enough, and the row then stands at -140 however
  // far the finger went.
  swipe(row, -40)
  expect(row.x).toBe(0)
  swipe(row, -200)
  expect(row.x).toBe(-140)
  const button = row.childByName('img_delete')!
  // Who drums is asked, and deletes nothing.
  finger.drum(button, 5, 500)
  expect(button.width).toBe(190)
  // Second thoughts
  swipe(row, 200)
  expect([row.x, button.width]).toEqual([0, 135])
  swipe(row, -200)
  finger.tap(button)
  // The pause sets the second tap apart from the drumming above, so it counts as a real answer.
  clock.advance(1000)
  finger.again(button)
  await settle()
  expect(heard('message/handler').map(({ param }) => param)).toMatchObject([{ action: 3, messageId: 1 }])
  expect(page.mc_list.length).toBe(1)
})

test('who taps on each second reads one message; the next one is pale until the finger has rested', async () => {
  finger.tap(page.txt_weidu)
  await settle()
  // Five taps fall on the same spot, but the first message leaves the list, and the one that moves
  // under the finger must not be read by the remaining taps.
  finger.drum(slide(0), 5, 1000)
  const next = page.mc_list.getCell(0)!
  expect(next.view.alpha).toBeLessThan(1)
  clock.advance(1500)
  expect(next.view.alpha).toBe(1)
  await settle()
  expect(heard('message/handler').map(({ param }) => param)).toMatchObject([{ action: 1, messageId: 1 }])
})

test('messages that do not come leave no empty board, and come later by themselves', async () => {
  const { service } = client.host
  const LIST = '/api_index.php/student/message/commonList'
  const list = service[LIST]
  service[LIST] = { code: 500, msg: 'x' }
  finger.tap(page.txt_weidu)
  await settle()
  expect([page.img_kong.visible, page.labNothing.text]).toEqual([true, expect.stringContaining('还没有加载出来')])
  service[LIST] = list
  // Nothing is tapped here: the passing of time alone has to bring the second request.
  clock.advance(5000)
  await settle()
  expect([page.img_kong.visible, page.mc_list.length]).toEqual([false, 2])
})

test('messages lead to the web only', async () => {
  for (const i of [0, 1]) finger.tap(slide(i))
  await settle()
  const links = (client.host.heard('requestOpenView') as { param?: { link?: string } }[]).flatMap(
    ({ param }) => param?.link ?? [],
  )
  // Both messages are marked as read, though only one of the links reaches the host.
  expect([links, heard('message/handler').length]).toEqual([['https://a.test/'], 2])
})

test('after a restart the kind that was shown is the chosen one', async () => {
  await page.close()
  // Key 1 holds the kind and key 2 the status, as the page's show writes them; kind 2 is the third
  // title and the button sel2.
  page = await client.open<message_Notice>('message_Notice', E_UI_TYPE.LAYER_1, { 1: 2, 2: 1 })
  expect([page.img_fuwutongzhi.visible, page.selBox.getSelAry()]).toEqual([true, ['sel2']])
})
