/*
 * Checks the boxes by themselves first, then the strip in an opened page. The box tests build
 * nodes straight from records, without any request. The last test sets the service's answer by
 * hand, opens the page, takes the answer away and reloads.
 */
import { beforeAll, expect, test } from 'vitest'
import type { Node } from '../../../engine/node'
import type { Image } from '../../../engine/nodes/image'
import { stage } from '../../../engine/stage'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { settle, startPages } from '../../testing'
import { en_month_list } from './en_month_list'
import { monthBox } from './month_boxes'
import { stageBox } from './stage_boxes'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

/**
 * Only status and lesson count decide which parts of a box are seen, so the rest is fixed.
 */
const month = (status: number, finishClassNumber = 0) => ({ id: 1, year: 2026, month: 9, status, finishClassNumber })

/** The named nodes of a box that can be seen, of those that change with its state. */
function shown(box: Node, ...names: string[]) {
  const nodes = box as unknown as Record<string, Node | undefined>
  // A name that the box doesn't have counts as not seen, so one list of names serves both kinds of
  // box. The result keeps the order of the names given, and expected rows must follow it.
  return names.filter((name) => nodes[name]?.visible)
}

// Each row is status, finished lessons and the nodes seen. With status 0, one lesson still waits
// and three are enough; with status 3 even three lessons change nothing.
test.each([
  [1, 0, ['labTime', 'btnEvalation']],
  [2, 0, ['labTime', 'btnLookReport', 'imgLight1']],
  [3, 3, ['imgLevel7']],
  [0, 1, ['labTime', 'boxText', 'boxThree']],
  [0, 3, ['labTime', 'labDetail', 'imgSuccess', 'imgLight1']],
])('a month in state %i with %i lessons', (status, lessons, nodes) => {
  const all = ['labTime', 'btnEvalation', 'btnLookReport', 'boxText', 'boxThree', 'labDetail', 'imgSuccess']
  expect(shown(monthBox(month(status, lessons)), ...all, 'imgLight1', 'imgLevel7')).toEqual(nodes)
})

test('a month counts its lessons', () => {
  // monthBox gives one of two classes; the cast picks the one with boxThree, which status 0 leads
  // to.
  const box = monthBox(month(0, 1)) as Extract<ReturnType<typeof monthBox>, { boxThree: unknown }>
  const lit = (box.boxThree.children as Image[]).map(({ skin }) => skin.endsWith('img_qo.png'))
  expect([box.labNum.text, lit]).toEqual(['2节', [true, false, false]])
})

test('a stage shows whether its test was taken', () => {
  const look = (type: number, state: number) => {
    const { bgImg, btnGo, light1 } = stageBox({ id: 1, name: '', type, state })
    // Takes the bare file name from a skin's path, so that a path ending in img_22.png gives
    // img_22.
    return [...[bgImg, btnGo].map(({ skin }) => /\w+(?=\.png)/.exec(skin)![0]), light1.visible]
  }
  expect([look(0, 1), look(0, 0), look(1, 1), look(1, 0)]).toEqual([
    ['img_22', 'img_15', true],
    ['img_32', 'img_21', false],
    ['img_4', 'img_5', true],
    ['img_33', 'img_11', false],
  ])
})

test('boxes stand side by side, and stay when a reload is lost', async () => {
  const client = await startPages({ en_month_list })
  const path = '/api_index.php/stellan/evaluation/monthTestList'
  // The null entry gets no box: the 4 children counted below are two boxes and two nodes that the
  // panel has anyway.
  client.host.service[path] = { code: 200, data: { list: [month(2), null, month(0)] }, msg: '' } as never
  const page = await client.open<en_month_list>('en_month_list', E_UI_TYPE.LAYER_3)
  const { imgOctopus, boxPanelEnd, panOne } = page
  await settle()
  const start = imgOctopus.x + imgOctopus.width
  // 419 is the width of the taken month's box and 461 that of the waiting one. The 700 includes
  // the 300 of room added behind tests.
  expect([panOne.numChildren, boxPanelEnd.x - start, boxPanelEnd.width]).toEqual([4, 419 + 461, 700])
  // Without an answer the reload fails, and the boxes must outlast it.
  client.host.service[path] = undefined
  page.onPageUnfold()
  await settle()
  expect(panOne.numChildren).toBe(4)
})
