/*
 * Plays the opening of pages against a fake host and engine, and checks when `CPopTool` asks the
 * service, announces an activity and reports it as shown. `answer` sets the reply, `open` runs one
 * page opening to its end, and the results are read from the requests heard, the pages seen and
 * the ids in `icons`. The setup signs in child 7 and puts listeners on the bus that take the home
 * page's part.
 */
import { beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { E_PAGE_TYPE } from '../../common/page_types'
import { EventNotice } from '../../core/event/EventNotice'
import { PopManage } from '../../core/pop/PopManage'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { terrok } from '../../terrok/terrok'
import type { FakeEngine } from '../../terrok/testing/fake_engine'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { CPopTool } from './CPopTool'
import type { ActivityPop } from './home_records'

const { HOME_PAGE, ASSESSMENT_CENTER, VIDEO_LESSONS } = E_PAGE_TYPE
const ASK = '/route_student/activity/current_activity'
const SHOWN = '/route_student/activity/pop_show_record'

let host: FakeHost
let engine: FakeEngine
let icons: unknown[]
let view: { parent: object | null }
beforeEach(async () => {
  PopManage.destroy()
  ;({ host, engine } = await start())
  host.received.length = 0
  CPlayerInfo.instance().setPlayerInfo({ id: 7 }, false)
  view = { parent: {} }
  icons = []
  const bus = EventNotice.instance()
  // A listener left by an earlier test would push into the current `icons` too, since the closure
  // reads the variable anew, and ids would appear twice.
  for (const name of ['show_activity_icon', 'popwin_close', 'pop_act_open']) bus.RemoveAllNotice(name)
  bus.AddNotice('show_activity_icon', view, (pop) => icons.push(pop!.id))
  bus.AddNotice('pop_act_open', view, (pop, page) => CPopTool.openActPop(pop, page))
})

const answer = (pop: Partial<ActivityPop> | null = {}) => {
  // A null `pop` stays null, which stands for no activity; otherwise the given fields override the
  // defaults.
  const data = { pop: pop && { id: 7, actId: 70, endTime: 9, imgUrl: 'a.png', showStatus: 1, ...pop } }
  host.service[ASK] = { code: 200, data }
  host.service[SHOWN] = { code: 200, data: {} }
}

async function open(page: E_PAGE_TYPE) {
  // Awaiting the returned promise would not be enough: `reqActivityPop` does not wait for the
  // popup that it starts.
  CPopTool.reqActivityPop(page, view as never)
  await settle()
}

/** How often the service was asked, and told that something was shown. */
const asked = () => {
  const paths = (host.heard('requestData') as { path: string }[]).map(({ path }) => path)
  return [ASK, SHOWN].map((path) => paths.filter((one) => one === path).length)
}
const opened = () =>
  (host.heard('requestOpenView') as { subModule: string; param: unknown }[]).map(({ subModule }) => subModule)

test('a page asks once, and announces each activity once to each child, whoever asks', async () => {
  answer()
  await open(ASSESSMENT_CENTER)
  expect([asked(), engine.seen, icons]).toEqual([[1, 1], 'activity_pop', []])
  await open(ASSESSMENT_CENTER)
  // Another page has no mark yet, so it asks, but id 7 is in the list already: two requests, still
  // one popup.
  await open(VIDEO_LESSONS)
  expect([asked(), opened()]).toEqual([[2, 1], ['activity_pop']])
  // Page marks and announced ids are kept by child, so child 8 has neither, and the same activity
  // is fetched and shown again.
  CPlayerInfo.instance().setPlayerInfo({ id: 8 }, false)
  await terrok.closeUI({ type: E_UI_TYPE.STATIC_TOP })
  clock.advance(1000)
  await open(ASSESSMENT_CENTER)
  expect([asked(), opened()]).toEqual([
    [3, 2],
    ['activity_pop', 'activity_pop'],
  ])
})

test('the home asks each time, has an icon, and waits for its turn', async () => {
  answer()
  await open(HOME_PAGE)
  expect([engine.seen, icons]).toEqual(['', [7]])
  PopManage.instance().ready()
  clock.advance(600)
  await settle()
  expect(engine.seen).toBe('activity_pop')
  // With `showStatus` 0 the new activity gets its icon but is never queued, so the count of shown
  // ones stays at 1.
  answer({ id: 8, showStatus: 0 })
  await open(HOME_PAGE)
  expect([asked(), icons, opened()]).toEqual([[2, 1], [7, 8], ['activity_pop']])
})

test('what could not be shown, or asked for, is tried again', async () => {
  host.service[ASK] = { code: 500, msg: 'down' }
  await open(VIDEO_LESSONS)
  answer()
  // The popup fails after its id was noted, so `openActPop` takes the id out again. This page is
  // marked as asked by now, which is why the home makes the next attempt.
  engine.broken.add('activity_pop')
  await open(VIDEO_LESSONS)
  expect([asked(), engine.seen]).toEqual([[2, 0], ''])
  engine.broken.clear()
  clock.advance(1000)
  await open(HOME_PAGE)
  PopManage.instance().ready()
  clock.advance(600)
  await settle()
  expect([asked(), engine.seen]).toEqual([[3, 1], 'activity_pop'])
})

test('nothing pops up over a page that is gone, without a picture, or without an activity', async () => {
  answer({ imgUrl: '' })
  await open(HOME_PAGE)
  answer()
  // The parent is checked after the answer has come, so the request still counts, but neither icon
  // nor popup follows.
  view.parent = null
  await open(HOME_PAGE)
  answer(null)
  await open(HOME_PAGE)
  expect([asked(), icons, opened()]).toEqual([[3, 0], [], []])
})

test('whoever refused the terms is asked again when the activity stands for them', async () => {
  // `showStatus` 0 leads to `checkAgreeMent`, which goes on only for this pair of type and value,
  // and then only if a refusal is on the device's disk.
  answer({ showStatus: 0, openType: 2, openValue: 32 })
  await open(HOME_PAGE)
  expect(opened()).toEqual([])
  host.disk.set('refuse_agreement', true)
  await open(HOME_PAGE)
  expect(opened()).toEqual(['login_user_agreement'])
})
