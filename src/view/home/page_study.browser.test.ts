/*
 * Drives the study tab on an open stage with prepared service answers, and checks which entries
 * appear, where they stand and what a tap leads to. The helper `open` applies the switches, builds
 * the tab, runs initAppEnterUI and waits for things to settle before it reads the places. The
 * stage and singletons such as CPlayerInfo and HomeData outlive a single test, so what one test
 * sets there can reach the next unless it is set again; the product link is therefore emptied
 * before each.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { E_OPEN_TYPE } from '../../common/app'
import { EVENT_DOWNLOAD_RESOURCE_END } from '../../common/events'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { finger } from '../../engine/pointer/finger'
import { sound } from '../../engine/sound/sound'
import { stage } from '../../engine/stage'
import { HomeData } from '../../model/home/HomeData'
import { HomeStudy } from '../../model/home/HomeStudy'
import { type Client, settle, startPages } from '../testing'
import { page_study } from './page_study'

const SUBJECTS = '/api-class/aic-student-course/course/subjectOption'
const ENGLISH = '/api_index.php/stellan/user/checkZorvuUser'
const PROGRAMMING = '/route_student/qingli_program/check_user'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let client: Client
beforeEach(async () => {
  client = await startPages({})
  client.host.app.set('appSupportModule', ['multi_domain'])
  await CPlayerInfo.instance().getModuleAbility()
  HomeData.instance().yunfanwuLink = ''
})

const ok = (data: unknown) => ({ code: 200, data })

/** Opens the tab with switches, and names its further entries with their places. */
async function open(switches: Record<string, unknown>) {
  // Wraps each plain value the way initAppEnterUI reads it: `{ spirits_centre: 0 }` becomes `{
  // spirits_centre: { value: 0 } }`.
  const modules = Object.fromEntries(Object.entries(switches).map(([key, value]) => [key, { value }]))
  CPlayerInfo.instance().setAppConfig({ code: 200, data: { module_config: modules, res_list: [] } })
  HomeData.instance().enterConfig = modules
  const tab = stage.addChild(new page_study())
  tab.initAppEnterUI()
  await settle()
  // createItem gives its boxes a name, which tells them from the unnamed children of the frame.
  const entries = tab.sideFrame.children.filter(({ name }) => name)
  return { tab, entries, places: entries.map(({ name, x, y }) => `${name} ${x} ${y}`) }
}

test('all that a child can have, in its order', async () => {
  HomeData.instance().yunfanwuLink = 'https://x'
  Object.assign(client.host.service, {
    [SUBJECTS]: ok({ list: [{ subject: 101 }, { subject: 1 }] }),
    [ENGLISH]: ok({ userId: 5 }),
    [PROGRAMMING]: ok({ status: 1 }),
  })
  const { tab, places } = await open({ programmingEntrance: 1, English_entrance: 1, my_course_centre: 0 })
  // Entries fill a column of two before the next one starts: the third (index 2) stands at 247 +
  // 286 = 533, the fifth (index 4) at 247 + 2 * 286 = 819, back in the upper row.
  expect(places).toEqual(['云帆屋 247 225', '口才与表达 247 565', '编程 533 225', '英语 533 565', '青栗精灵 819 225'])
  // A switch that the service doesn't know leaves its door as it is.
  expect([tab.btn_course.visible, tab.btn_playGround.visible, tab.sideFrame.visible]).toEqual([false, true, true])
  // The next one has its place.
  expect(tab.btn_evaluation.x - tab.btn_evaluation.pivotX).toBeLessThan(100)
})

test('a question that fails costs only its own entry; without any the frame goes', async () => {
  Object.assign(client.host.service, { [SUBJECTS]: { code: 500 }, [ENGLISH]: ok({ userId: 5 }) })
  expect((await open({ English_entrance: 1 })).places).toEqual(['英语 247 225', '青栗精灵 247 565'])
  // The service still answers for English here, but this time no switch for it is given, and the
  // pet's is 0, so nothing is left to place.
  const { tab } = await open({ spirits_centre: 0 })
  expect(tab.sideFrame.destroyed).toBe(true)
})

test('evaluations and recorded lessons are timed from the tap that leads there', async () => {
  const { tab } = await open({})
  for (const [door, left] of [
    [tab.btn_evaluation, EVENT_KEY.IN_TEST],
    [tab.btn_record, EVENT_KEY.IN_RECORD],
  ] as const) {
    finger.tap(door)
    // The clock runs in milliseconds and the report in seconds, as a string: 90_000 becomes '90'.
    clock.advance(90_000)
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.THREE, left)
    expect(client.host.heard('data_statistics').at(-1)).toMatchObject({ eventKey: left, param: { timelong: '90' } })
  }
})

test("the pet's home opens in its hours only; else the child hears why", async () => {
  const arrived = vi.fn()
  EventNotice.instance().AddNotice(EVENT_DOWNLOAD_RESOURCE_END, arrived, arrived)
  const play = vi.spyOn(sound, 'play')
  const { entries } = await open({})
  const [pet] = entries
  finger.tap(pet)
  await settle()
  expect([HomeStudy.instance().getPageName(), arrived.mock.calls.length]).toEqual(['onOpenZinnySpirit', 1])
  CPlayerInfo.instance().setSpriteHomeInfo({ openType: E_OPEN_TYPE.CLOSE })
  // Forgets the name left by the first tap, so that `undefined` below proves that the second one
  // opened nothing.
  HomeStudy.instance().setPageName()
  clock.advance(1100)
  finger.tap(pet)
  await settle()
  expect([HomeStudy.instance().getPageName(), play.mock.lastCall?.[0]]).toEqual([
    undefined,
    './pages/audio/mainui_zinnySprite.wav',
  ])
  // The player's info is shared, so the hours are opened again for whatever runs after this.
  CPlayerInfo.instance().setSpriteHomeInfo({ openType: E_OPEN_TYPE.ALL })
})
