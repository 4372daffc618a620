/*
 * Puts two lesson pages through a failed first answer and two taps on the button that asks again,
 * with the service answered from a table in memory. One test serves both pages; each row names the
 * page, its path, the node that tells of an empty list, and the data.
 */
import { beforeAll, expect, test } from 'vitest'
import { clock } from '../../../clock/clock'
import type { Node } from '../../../engine/node'
import { finger } from '../../../engine/pointer/finger'
import { stage } from '../../../engine/stage'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { missedlessons } from '../../homepage/missedlessons'
import { experience_couse_list_v2 } from '../../live_lesson/experience_couse_list_v2'
import { settle, startPages } from '../../testing'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

const lesson = { liveId: 1, startTime: '2020-01-01 10:00', status: 2, checkStatus: 2, missedLessonStatus: 0 }
const TRIALS = '/api_index.php/index/my/newcourselist'
const MISSED = '/api_index.php/index/missed_lesson/list'

test.each([
  { page: 'experience_couse_list_v2', path: TRIALS, box: 'boxNoCourse', data: { list: [null, lesson] } },
  { page: 'missedlessons', path: MISSED, box: 'img_none', data: [null, lesson] },
] as const)('a list that does not come says so, and comes with a tap: $page', async ({ page, path, box, data }) => {
  const { host, open } = await startPages({ missedlessons, experience_couse_list_v2 })
  const has = (answer: object) => (host.service[path] = { code: 200, time: clock.now(), ...answer })
  // Set before the page opens, so that what it asks for at first meets a failure.
  has({ code: 500 })
  const list = await open<Node & Record<'btnAgain' | 'boxNoCourse' | 'img_none', Node>>(
    page,
    E_UI_TYPE.LAYER_3,
    2 as never,
  )
  await settle()
  const again = async (answer: object) => {
    has(answer)
    clock.advance(1100)
    finger.tap(list.btnAgain)
    await settle()
    return [list[box].visible, list.btnAgain.visible]
  }
  // Null in place of the list still counts as not having come, so the button stays; a lesson
  // beside a null entry is enough for both to go.
  expect(await again({ data: null })).toEqual([true, true])
  expect(await again({ data })).toEqual([false, false])
})
