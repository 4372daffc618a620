/*
 * Opens the main page against a service whose answers the tests set, and checks the row of
 * courses, the tabs, the note about missed lessons, the retry box and which pages are asked for.
 * `has` sets the answer and must come before `open`, since the page asks while it opens. Area,
 * switches and storage are shared between pages, so they are put back before each test. Time moves
 * only by hand here: `open` waits for the answer and then advances the clock, so that the page is
 * complete when a test looks at it.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { E_SUBJECT_TYPE } from '../../common/lessons/subjects'
import { AREA_TYPE } from '../../common/region'
import { MISSED_NOTE_CLOSED } from '../../common/storage_keys'
import { AreaConfig } from '../../core/session/AreaConfig'
import { HomeSwitch } from '../../core/session/HomeSwitch'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { storage } from '../../engine/storage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import { myclass_main } from './myclass_main'
import type { title_tag } from './title_tag'
import { vip_card } from './vip_card'

const COURSES = '/route_student/course/getCourseCategoryList'
const { MATHEMATICS, CHINESE, ART } = E_SUBJECT_TYPE

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let client: Client
beforeEach(async () => {
  client = await startPages({ myclass_main })
  storage.remove(MISSED_NOTE_CLOSED)
  AreaConfig.instance().areaType = AREA_TYPE.CHINA
  // An empty config takes back the speech switch that an earlier test may have set.
  HomeSwitch.instance().setAppConfig({ code: 200, data: {} } as never)
})

const course = (name: string, subjectType: unknown, type = 1) => ({ id: 36, name, subjectType, type })
const has = (missedLessonCount: number, ...list: object[]) => {
  // Replaces the whole answer, so a second call within a test changes what the next request gets.
  client.host.service[COURSES] = { code: 200, data: { list, missedLessonCount }, time: clock.now() }
}
const open = async (params: object = {}) => {
  const page = await client.open<myclass_main>('myclass_main', E_UI_TYPE.LAYER_1, params)
  await settle()
  clock.advance(1000)
  return page
}
/** What stands in the row, from the left. */
const row = (page: myclass_main) =>
  page.content_vip.children.flatMap((each) => {
    // A child of the row is either a card or a group that holds a title and cards. Both end up in
    // one flat list, and a part without a title label shows as '-'.
    const parts = each instanceof vip_card ? [each] : each.children
    return parts.map((part) => (part as vip_card | title_tag).lab_title?.text ?? '-')
  })

test('courses stand below their subjects, with a title before the first of each kind', async () => {
  // Each course stands for a case. The one with type 2 gets its own title and comes first, the one
  // with subject 100 comes last although it is listed first, and the one whose subject is the text
  // '0' instead of a number is expected nowhere.
  const maths = [course('更多', 100), course('扩展', 0, 2), course('一', 0), course('二', 0), course('文字', '0')]
  has(0, ...maths, course('说', 1))
  const page = await open()
  expect(row(page)).toEqual(['扩展课', '扩展', '主修课', '一', '二', '更多'])
  finger.tap(page.select.getCell(1)!)
  clock.advance(1000)
  expect(row(page)).toEqual(['主修课', '说'])
  // No course in the answer has the third subject.
  finger.tap(page.select.getCell(2)!)
  clock.advance(1000)
  // Somebody who says that there are none.
  expect(page.content_vip.numChildren).toBe(1)
  finger.tap(page.select.getCell(0)!)
  clock.advance(1000)
  // The first group has its title at 0 and its first card at 1. That card is the course of type 2,
  // which is why `maths[1]` is expected below.
  finger.tap((page.content_vip.children[0].children[1] as vip_card).img_bg)
  await settle()
  expect(client.asked.at(-1)).toEqual({ page: 'course_list_v2', params: [maths[1], false, 36] })
})

// In order: the subject asked for, the speech switch, the area, the names on the tabs and the
// chosen index. Without speech its tab is missing, so art moves from 2 to 1, and a page opened for
// Chinese falls back to 0.
test.each([
  [null, true, AREA_TYPE.CHINA, ['益智', '口才', '美术'], 0],
  [ART, true, AREA_TYPE.OVER_SEAS, ['益智', '中文', '美术'], 2],
  [CHINESE, false, AREA_TYPE.CHINA, ['益智', '美术'], 0],
  [ART, false, AREA_TYPE.OVER_SEAS, ['益智', '美术'], 1],
])('opened for %s, with speech: %s, in %s', async (subject, hasSpeech, area, names, chosen) => {
  AreaConfig.instance().areaType = area
  const module_config = { yuwen_entrance: { value: hasSpeech } }
  HomeSwitch.instance().setAppConfig({ code: 200, data: { module_config } } as never)
  has(0, course('一', MATHEMATICS))
  const page = await open({ subject })
  expect(names.map((_, i) => page.select.getCell(i)!.lab.text)).toEqual(names)
  // The length is checked too, since comparing the names alone would miss a tab too many.
  expect([page.select.length, page.select.selectedIndex]).toEqual([names.length, chosen])
})

test('missed lessons are counted until the child closes the note, which leads to them', async () => {
  has(3, course('一', 0))
  const page = await open()
  expect([page.box_bk_count.visible, page.lab_count.text]).toEqual([true, '3节待补课程'])
  const isLed = () => client.asked.some(({ page }) => page === 'missedlessons')
  finger.tap(page.img_close)
  await settle()
  // Closing the note must not count as a tap on the note itself, which would lead to the missed
  // lessons.
  expect([page.box_bk_count.visible, isLed()]).toEqual([false, false])
  // Closing has hidden the note, so it is shown by hand for the tap on its text.
  page.box_bk_count.visible = true
  clock.advance(1000)
  finger.tap(page.lab_count)
  await settle()
  expect(isLed()).toBe(true)
  page.destroy()
  // A new client, but the storage isn't cleared as it is before each test. The note has to stay
  // away although three lessons are missed again.
  client = await startPages({ myclass_main })
  has(3, course('一', 0))
  expect((await open()).box_bk_count.visible).toBe(false)
})

test('courses that do not come can be asked for again', async () => {
  // Nothing has set an answer for the courses yet, so this first request fails.
  const page = await open()
  expect([page.box_failed.visible, page.box_select_top.visible]).toEqual([true, false])
  has(0, course('一', 0))
  finger.tap(page.btnAgain)
  await settle()
  clock.advance(1000)
  expect([page.box_failed.visible, ...row(page)]).toEqual([false, '主修课', '一'])
})

test('quick taps open one page', async () => {
  has(0, course('一', 0))
  const page = await open()
  finger.tap(page.trylesson)
  // No time passes between the two taps, so only the first may open its page.
  finger.tap(page.misslesson)
  await settle()
  const asked = client.asked.map(({ page }) => page)
  expect([asked.at(-1), asked.includes('missedlessons')]).toEqual(['experience_couse_list_v2', false])
})
