import { beforeAll, expect, test } from 'vitest'
import { stage } from '../../../engine/stage'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { settle, startPages } from '../../testing'
import { en_month_list, monthBox } from './en_month_list'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

const month = (status: number, finishClassNumber = 0) => ({ id: 1, year: 2026, month: 9, status, finishClassNumber })

test('a month tells how its test stands', () => {
  const said = (status: number, done?: number) => {
    const { kind, detail, isTaken, open } = monthBox(month(status, done))
    return [kind, detail, isTaken, !!open]
  }
  expect([said(1), said(2), said(0, 1), said(0, 3)]).toEqual([
    ['unlock', '', false, true],
    ['unlock', '', true, true],
    ['lock', '本月完成2节课\n下月1日解锁哦', false, false],
    ['lock', '下月1日解锁哦', false, false],
  ])
})

test('boxes stand side by side, and stay when a reload is lost', async () => {
  const client = await startPages({ en_month_list })
  const path = '/api_index.php/stellan/evaluation/monthTestList'
  client.host.service[path] = { code: 200, data: { list: [month(2), month(0)] }, msg: '' } as never
  const page = await client.open<en_month_list>('en_month_list', E_UI_TYPE.LAYER_3)
  await settle()
  const { imgOctopus, boxPanelEnd, panOne } = page
  const start = imgOctopus.x + imgOctopus.width
  expect([panOne.numChildren, boxPanelEnd.x - start, boxPanelEnd.width]).toEqual([4, 419 + 461, 360])
  client.host.service[path] = undefined
  page.onPageUnfold()
  await settle()
  expect(panOne.numChildren).toBe(4)
})
