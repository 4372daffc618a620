import { beforeAll, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_FLUSH_CARD_NOW } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { base_camp } from '../mini_game/review_class/base_camp'
import { settle, startPages } from '../testing'
import { experience_couse_list_v2 } from './experience_couse_list_v2'
import { my_live_couse } from './my_live_couse'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

const many = <T>(make: (i: number) => T) => Array.from({ length: 20 }, (_, i) => make(i))

test('units of the camp stay where they are when they come anew, and begin at the top when the child chooses others', async () => {
  const { host, open } = await startPages({ base_camp })
  const generalList = many((i) => ({ subjectId: i, chapterName: `${i}`, reviewStatus: i % 2 }))
  host.service['/api_index.php/index/review/adventureListV2'] = { code: 200, data: { generalList }, msg: '' }
  const page = await open<base_camp>('base_camp', E_UI_TYPE.LAYER_2)
  await settle()
  const { mListDetail: list } = page
  finger.tap(page.selWait)
  list.scroll.value = 300
  page.onPageUnfold()
  await settle()
  expect([list.length, list.scroll.value]).toEqual([10, 300])
  finger.tap(page.selAll)
  expect([list.length, list.scroll.value]).toEqual([20, 0])
})

test('trial lessons stay where they are when they come anew', async () => {
  const { host, open } = await startPages({ experience_couse_list_v2 })
  const list = many((i) => ({ liveId: i + 1, startTime: `2020-01-${i + 10} 10:00`, status: 2, checkStatus: 1 }))
  host.service['/api_index.php/index/my/newcourselist'] = { code: 200, data: { list }, time: clock.now(), msg: '' }
  const page = await open<experience_couse_list_v2>('experience_couse_list_v2', E_UI_TYPE.LAYER_3, 2 as never)
  await settle()
  clock.advance(1000)
  page.boxCards.scroll.value = 1400
  EventNotice.instance().Emit(EVENT_FLUSH_CARD_NOW)
  await settle()
  clock.advance(1000)
  expect(page.boxCards.scroll.value).toBe(1400)
})

test('after a restart the doors to all lessons are there before anybody knows the child', async () => {
  const { open } = await startPages({ my_live_couse })
  const page = await open<my_live_couse>('my_live_couse', E_UI_TYPE.LAYER_1, { courseCount: 0 })
  expect([page.box_c.visible, page.lab_noC.visible]).toEqual([true, false])
})
