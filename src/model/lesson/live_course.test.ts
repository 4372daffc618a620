/*
 * Leads a child into live lessons against a fake host and engine, and checks how many classrooms
 * were asked for and what the child sees instead. `openLiveCourse` remembers the last way in at
 * module level, beyond a single test. Tests that reach the host's door therefore move the clock on
 * by 1000 ms, after which that way ends; otherwise the next tap would join the old one.
 */
import { beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import type { FakeEngine } from '../../terrok/testing/fake_engine'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { openLiveCourse } from './live_course'
import { UIHelper } from './UIHelper'

const NEEDS = '/api_index.php/student/live_video/getCpbUse'
const DETAIL = '/api_index.php/index/my/getCourseDetail'
const card = { liveId: 5, liveStudentId: 50 }

let host: FakeHost
let engine: FakeEngine
beforeEach(async () => {
  ;({ host, engine } = await start())
  // Forgets what the host heard during the start, so that counts concern the test alone.
  host.received.length = 0
  host.views.live_course = { returnCode: 0, type: 'native' }
  host.service[NEEDS] = { code: 200, data: { cpbUse: 1 } }
  host.service[DETAIL] = { code: 200, data: { liveId: 6, liveStatus: 1, CourseStep: 3, catePid: 36, cnId: 9 } }
})

type View = { subModule: string; param: { data: object; studyInfoData: object } }
const classrooms = () => (host.heard('requestOpenView') as View[]).filter((view) => view.subModule === 'live_course')

test('the host gets the lesson, who studies it, and the set-up', async () => {
  // With a `liveId` of 0 the card names no lesson, so `studyInfoData` takes 6 from the service's
  // record.
  await openLiveCourse({ ...card, liveId: 0 }, { setUp: 1 })
  const [{ param }] = classrooms()
  // `status` repeats `liveStatus` and `userLevel` repeats `CourseStep`; the rest of the record
  // passes through as it came.
  expect(param).toEqual({
    data: {
      liveId: 6,
      liveStatus: 1,
      CourseStep: 3,
      catePid: 36,
      cnId: 9,
      cardType: 0,
      status: 1,
      businessCourseware: 2,
      userLevel: 3,
    },
    publicConfig: { setUp: 1 },
    studyInfoData: { userId: 0, catePid: 36, liveId: 6, lectureId: 9 },
  })
  clock.advance(1000)
})

// Needs and abilities are compared bit by bit: 1 & 3 is 1, so the child gets in; 1 & 2 is 0, so
// not. An ability of -1 is replaced by the usual 1, while 0 is taken at its word. A missing
// `cpbUse` becomes NaN, which equals nothing, but a failed request falls back to 1.
test.each([
  // What the lesson needs, what the device can do, and whether the child gets in.
  [{ cpbUse: 1 }, { ability: 3 }, true],
  [{ cpbUse: 1 }, { ability: '2' }, false],
  [{ cpbUse: 0 }, { ability: 0 }, true],
  [{ cpbUse: 1 }, { ability: 0 }, false],
  [{ cpbUse: 1 }, { ability: -1 }, true],
  [{}, { ability: 1 }, false],
  [undefined, undefined, true],
])('a lesson needs %o and the device can do %o', async (needs, ability, getsIn) => {
  host.service[NEEDS] = needs ? { code: 200, data: needs } : { code: 500, msg: 'down' }
  if (ability) host.app.set('abilityToSet', ability)
  expect(await UIHelper.enbleNativeLiveCourse(card)).toBe(getsIn)
  await settle()
  expect([classrooms().length, engine.seen]).toEqual(getsIn ? [1, ''] : [0, 'update_tips'])
  clock.advance(1000)
})

test('two taps open one classroom, and a later one the next', async () => {
  await Promise.all([UIHelper.enbleNativeLiveCourse(card), UIHelper.enbleNativeLiveCourse(card)])
  // Another lesson, yet the clock hasn't moved, so this tap joins the way that is still open and
  // asks for nothing.
  await UIHelper.enbleNativeLiveCourse({ liveId: 7 })
  expect(classrooms()).toHaveLength(1)
  clock.advance(1000)
  await UIHelper.enbleNativeLiveCourse({ liveId: 7 })
  expect(classrooms()).toHaveLength(2)
  clock.advance(1000)
})

test('what goes wrong is told, and the next tap tries again', async () => {
  // An empty record counts as a failure just like an error of the service. Neither needs the clock
  // moved, as a failed way ends at once.
  for (const reply of [
    { code: 500, msg: 'down' },
    { code: 200, data: {} },
  ]) {
    host.service[DETAIL] = reply
    expect(await UIHelper.enbleNativeLiveCourse(card)).toBe(false)
    await settle()
    expect([classrooms().length, engine.seen]).toEqual([0, 'tips_view'])
  }

  host.service[DETAIL] = { code: 200, data: { cnId: 9 } }
  host.views.live_course = { returnCode: 1 }
  expect(await UIHelper.enbleNativeLiveCourse(card)).toBe(false)
  host.views.live_course = { returnCode: 0, type: 'native' }
  // The refusal has already ended that way; this lets its timer run out before the next try.
  clock.advance(1000)
  expect(await UIHelper.enbleNativeLiveCourse(card)).toBe(true)
  // The refused request was heard by the host too, so it counts as the first of the two.
  expect(classrooms()).toHaveLength(2)
  clock.advance(1000)
})
