import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { E_NEW_EVENT } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import { activity_pop } from './activity_pop'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let client: Client
const next = vi.fn()
beforeEach(async () => {
  client = await startPages({ activity_pop })
  next.mockClear()
  EventNotice.instance().AddNotice(E_NEW_EVENT.EVENT_POP_CLOSE, next, next)
})

const open = (pop: object, where = 1) =>
  client.open<activity_pop>('activity_pop', E_UI_TYPE.STATIC_TOP, [{ title: '活动', imgUrl: 'x', ...pop }, where])

interface Report {
  eventKey: string
  param: Record<string, unknown>
}
const report = (key: string) =>
  (client.host.heard('sensorsdata_statistics') as Report[]).find(({ eventKey }) => eventKey === key)?.param

test('a picture alone stands in the middle, with the way out at its corner', async () => {
  const { titleImg, titleLongImg, btnClose, btnOk, lab_content } = await open({ type: 1 })
  expect([titleImg.y, titleImg.scaleX, btnClose.x, btnClose.y]).toEqual([486.5, 1, 975, 61.5])
  expect([titleLongImg, btnOk, lab_content].map(({ visible }) => visible)).toEqual([false, false, false])
})

test('a text and a button below a wide picture', async () => {
  const page = await open({ type: 2, text: '<p>一起&nbsp;玩</p>', btn: { title: '' } }, 20)
  expect([page.titleLongImg.scaleX, page.lab_content.text, page.lab_chakan.text]).toEqual([0.8, '一起玩', '立即查看'])
  expect(report('popWindowSpace')).toMatchObject({ adsName: '活动', page_name: undefined })
})

test('it leads where it should, tells the service, and gives way to the next', async () => {
  const page = await open({ type: 1, openType: 1, openUrl: 'https://u', horizonalShow: 1, actId: 4, endTime: 9 })
  finger.tap(page.titleImg)
  finger.tap(page.titleImg)
  await settle()
  const links = (client.host.heard('requestOpenView') as { subModule: string; param: object }[]).filter(
    ({ subModule }) => subModule === 'open_link',
  )
  expect(links.map(({ param }) => param)).toEqual([{ link: 'https://u', isPortrait: 0 }])
  const clicks = (client.host.heard('requestData') as { path: string; param: object }[]).filter(({ path }) =>
    path.endsWith('pop_click_record'),
  )
  expect(clicks).toHaveLength(1)
  expect([page.destroyed, next.mock.calls.length]).toEqual([true, 1])
})

test('how long the child looked', async () => {
  const page = await open({ type: 1 })
  clock.advance(12_500)
  finger.tap(page.btnClose)
  await settle()
  expect([report('popWindowClosed')?.seeTime, next.mock.calls.length]).toEqual([expect.closeTo(12.5, 1), 1])
})
