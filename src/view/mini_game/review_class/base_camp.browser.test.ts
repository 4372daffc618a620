/*
 * Opens the real camp page on a stage in the browser, with prepared answers in place of the
 * server, and works it by finger taps. The tests cover a first load that brings nothing usable,
 * and a choice of class and filter that must survive a restart.
 */
import { beforeAll, expect, test } from 'vitest'
import { finger } from '../../../engine/pointer/finger'
import { stage } from '../../../engine/stage'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { settle, startPages } from '../../testing'
import { base_camp } from './base_camp'

const LIST = '/api_index.php/index/review/adventureListV2'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

test.each([
  ['nobody answers', 500],
  ['the answer says nothing', []],
])('when %s, the camp can be asked again, and claims nothing', async (_, answer) => {
  const { host, open } = await startPages({ base_camp })
  host.service[LIST] = answer
  const page = await open<base_camp>('base_camp', E_UI_TYPE.LAYER_2)
  await settle()
  expect([page.labNone.text, page.btnRetry.visible]).toEqual(['没有加载出来，再试一次吧', true])
  // A single general unit is enough to take the empty notice away and leave one row.
  host.service[LIST] = { generalList: [{ subjectId: 1, chapterName: '1' }], winterList: [] }
  finger.tap(page.btnRetry)
  await settle()
  expect([page.imgListMask.visible, page.mListDetail.length]).toEqual([false, 1])
})

test('after a restart the winter camp shows what waits there, as the child had chosen', async () => {
  const { host, open } = await startPages({ base_camp })
  const units = [{ subjectId: 1, reviewStatus: 1 }, { subjectId: 2 }]
  host.service[LIST] = { generalList: [], winterList: units }
  const saved = {}
  const before = await open<base_camp>('base_camp', E_UI_TYPE.LAYER_2, saved)
  await settle()
  finger.tap(before.btnHjb)
  finger.tap(before.selWait)
  await before.close()
  // The trip through JSON gives the second page a fresh plain object, so it can only know the
  // choice from saved values.
  const page = await open<base_camp>('base_camp', E_UI_TYPE.LAYER_2, JSON.parse(JSON.stringify(saved)))
  await settle()
  expect([page.labFuxiType.text, page.selWait.isSelected, page.selAll.isSelected]).toEqual([
    '寒假班复习课',
    true,
    false,
  ])
  // Of the two units the first has reviewStatus 1 and is filtered out, which leaves one.
  expect(page.mListDetail.length).toBe(1)
})
