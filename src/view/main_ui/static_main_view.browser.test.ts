/*
 * Opens the old home against a made-up host and service and checks what is shown, what was
 * requested and what the host heard. Each test changes the answers, opens the home, lets the clock
 * run and then looks at the nodes or the recorded requests. Time moves only by calls to the clock,
 * so what a test expects must be given its seconds first.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { E_HOMEPAGE_MOVE } from '../../common/home'
import { PopManage } from '../../core/pop/PopManage'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { HomeData } from '../../model/home/HomeData'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import { static_main_view } from './static_main_view'

const HOUR = 3_600_000
const CONFIG = '/api_index.php/index/publics/app_config'
const LESSONS = '/api_index.php/student/live/courseList'
const ACTIVITY = '/route_student/activity/current_activity'

const ok = (data: unknown) => ({ code: 200, data })

let client: Client
let answers: Record<string, unknown>

beforeAll(() => stage.open({ width: 1920, height: 1000 }))
beforeEach(async () => {
  // The session and the home's data outlive a single test, so they are set again before the next
  // home opens.
  PopManage.destroy()
  client = await startPages({ static_main_view })
  HomeData.instance().isLogin = false
  CPlayerInfo.instance().setMyCookie({ qolo_ol_home_uid: 7, qolo_ol_home_token: 't' })
  // The text carries no zone. toISOString() writes UTC, so 9 hours ahead reads as one hour ahead
  // on a clock at UTC+8. Seconds are cut off.
  const startTime = new Date(clock.now() + 9 * HOUR).toISOString().slice(0, 16).replace('T', ' ')
  const lesson = { liveId: 5, startTime, status: 0, checkStatus: 0 }
  answers = {
    [CONFIG]: ok({
      module_config: { amusement_park: { value: 1 }, playground_vivo: { value: 0 }, direc_seeding_new: { value: 1 } },
    }),
    '/api_index.php/index/my/info': ok({ id: 7, name: '小树', score: 12, studentType: 1, payStatus: 1 }),
    '/api_index.php/index/my/task': ok({ liveTask: lesson }),
    '/api_index.php/student/live_video/getCpbUse': ok({ cpbUse: 1 }),
    [LESSONS]: ok({ liveList: [lesson] }),
  }
  // A path without an answer gets an empty success, so tests name only what they need. The answers
  // are looked up at each request, which lets a test change them while the home is open.
  client.host.service = new Proxy(answers, { get: (known, path: string) => known[path] ?? ok({}) })
})

/**
 * Goes in steps of 100 ms and settles after each, so that what one answer sets off can start its
 * own timers within the same span.
 */
async function seconds(count: number) {
  for (let i = 0; i < count * 10; i++) {
    clock.advance(100)
    await settle()
  }
}

async function openHome() {
  clock.advance(1100)
  await terrok.openUI({ model: 'main_ui', page: 'static_main_view', type: E_UI_TYPE.STATIC_BACK })
  await seconds(6)
  return client.find<static_main_view>('static_main_view')!
}

/**
 * Compares only the end of the path, so a short name such as "giftPack" will do. It counts from
 * the start of the test.
 */
const asked = (path: string) => client.host.requests.filter((request) => request.path.endsWith(path)).length

test('the host hears of a lesson in an hour as soon as the home stands', async () => {
  await openHome()
  expect(client.host.heard('class_time_off').length).toBe(1)
})

test('who has paid in the app gets the cards of a child who pays', async () => {
  await openHome()
  expect(asked(LESSONS)).toBe(1)
  client.host.say('app_inPurchasingSuccess')
  await seconds(3)
  expect(asked(LESSONS)).toBe(2)
})

test('a refresh that fails leaves all cards, also if there is an activity', async () => {
  // Must be set before the home opens, as the activity should already be there when the refresh
  // fails.
  answers[ACTIVITY] = ok({ course: { list: [{ actId: 1 }] } })
  const home = await openHome()
  const { length } = home.boxCards
  // Makes sure that there are cards to lose; otherwise the comparison below would prove little.
  expect(length).toBeGreaterThan(2)
  answers[LESSONS] = { code: 500, data: null }
  finger.tap(home.btnFlush)
  await seconds(5)
  expect([asked(LESSONS), home.boxCards.length, client.asked.at(-1)?.page]).toEqual([3, length, 'tips_view'])
})

test('an app of the channel 16103 shows the playground by a switch of its own', async () => {
  expect((await openHome()).btnPlayGround.visible).toBe(true)
  // The answers switch the park on and this channel's playground off, so the button can only
  // vanish if the channel's switch has the last word.
  const channel = vi.spyOn(CPlayerInfo.instance(), 'getChannelID').mockReturnValue(16103)
  await terrok.closeUI({ model: 'main_ui', page: 'static_main_view', type: E_UI_TYPE.STATIC_BACK })
  expect((await openHome()).btnPlayGround.visible).toBe(false)
  // The spy sits on a shared session and would change the channel for later tests.
  channel.mockRestore()
})

test('an old home whose service tells nothing for long has the last switches', async () => {
  // This is the only source of the 0: the request for the switches never ends in this test.
  CPlayerInfo.instance().setAppConfig({ code: 200, data: { module_config: { record_centre: { value: 0 } } } })
  // A promise that never settles stands for silence, which is not the same as an answer that
  // fails.
  answers[CONFIG] = answers['/api_index.php/index/publics/getStudentContent'] = new Promise(() => {})
  const home = await openHome()
  await seconds(20)
  expect(home.btnRecord.visible).toBe(false)
})

test('the old home asks once for a gift, and tells the host that maths is back', async () => {
  await openHome()
  expect(asked('giftPack')).toBe(1)
  expect(client.host.heard('switch_main_view')).toEqual([{ curPageName: 0 }])
})

test('very many stars end before the bell', async () => {
  answers['/api_index.php/index/my/info'] = ok({ id: 7, name: '小树', score: 123_456_789 })
  const { labelUserStar, img_message_notice: bell } = await openHome()
  expect(labelUserStar.text).toBe('123456789')
  // Both ends are taken to the stage, since positions within different parents can't be compared.
  const end = labelUserStar.toStage(labelUserStar.textWidth, 0).x
  expect(end).toBeLessThan(bell.toStage(0, 0).x)
})

test('who pays meanwhile can sign up for the large lesson at once', async () => {
  const user = { id: 7, name: '小树', studentType: 0, payStatus: 0 }
  answers['/api_index.php/index/my/info'] = ok(user)
  answers['/api_index.php/student/active/bigLiveStatus'] = ok({ isShow: 1 })
  const home = await openHome()
  expect(home.btnBigLive.visible).toBe(false)
  // The same child with only its payment changed, so that nothing else can explain the button.
  answers['/api_index.php/index/my/info'] = ok({ ...user, studentType: 1, payStatus: 1 })
  client.host.say('app_inPurchasingSuccess')
  await seconds(3)
  expect(home.btnBigLive.visible).toBe(true)
})

// Each row holds what is sent along with the event and how many new requests for checkHomeCard
// should follow.
test.for([
  [undefined, 0],
  [true, 1],
])('told to refresh with %s, it asks anew for what may be kept: %i', async ([data, times]) => {
  terrok.activeProtoCache()
  answers['/api_index.php/index/check_device/checkHomeCard'] = { ...ok({}), time: clock.now() }
  await openHome()
  // This count starts after the opening, while that of the lessons includes it: 2 there means one
  // for the opening and one for the refresh.
  const before = asked('checkHomeCard')
  client.host.say('event_static_main_view_flash', data)
  await seconds(3)
  expect([asked(LESSONS), asked('checkHomeCard') - before]).toEqual([2, times])
})

test('the strip can be turned from outside', async () => {
  const { liveList } = (answers[LESSONS] as { data: { liveList: object[] } }).data
  const [lesson] = liveList
  // Twelve copies with ids from 0 to 11 give the strip enough length to turn.
  answers[LESSONS] = ok({ liveList: Array.from({ length: 12 }, (_, liveId) => ({ ...lesson, liveId })) })
  const home = await openHome()
  const { startIndex } = home.boxCards
  home.onItemMove(E_HOMEPAGE_MOVE.LEFT)
  await seconds(1)
  expect([home.boxCards.startIndex > startIndex, home.btnFlush.disabled]).toEqual([true, true])
  home.onItemMove(E_HOMEPAGE_MOVE.RIGHT)
  home.onItemMove(E_HOMEPAGE_MOVE.SHOW)
  await seconds(1)
  expect([home.boxCards.startIndex, home.btnFlush.disabled]).toEqual([startIndex, false])
})

test('in the morning the strip has moved on to the lesson that comes next', async () => {
  // The 8 hours are the zone again: startsIn(1) reads as an hour from now.
  const startsIn = (hours: number) =>
    new Date(clock.now() + (8 + hours) * HOUR).toISOString().slice(0, 16).replace('T', ' ')
  /** All lessons are a day apart, and the next one is in an hour. */
  const tell = (next: number) => {
    // With next at 6, the lesson at index 6 starts in 1 hour, the one before it began 23 hours ago
    // and the one after it comes in 25. The first six have status 2.
    const lessons = Array.from({ length: 12 }, (_, i) => ({
      liveId: i + 1,
      startTime: startsIn(1 + (i - next) * 24),
      status: i < next ? 2 : 0,
    }))
    answers[LESSONS] = ok({ liveList: lessons })
    answers['/api_index.php/index/my/task'] = ok({ liveTask: lessons[next] })
  }
  tell(0)
  const { boxCards } = await openHome()
  expect(boxCards.startIndex).toBe(0)
  // Six days match six lessons, so the ids and times told next are the same as before; only the
  // states and the next lesson differ.
  clock.leap(6 * 24 * HOUR)
  tell(6)
  await seconds(4)
  expect(boxCards.startIndex).toBe(6)
  // Turned away from the next lesson on purpose. Half an hour later the list is asked for a third
  // time, but the next lesson is still the same, so the strip must stay at 3.
  boxCards.scrollTo(3)
  clock.leap(HOUR / 2)
  await seconds(4)
  expect([asked(LESSONS), boxCards.startIndex]).toEqual([3, 3])
})

test('a faulty app on an iPhone is told to update', async () => {
  const version = vi.spyOn(CPlayerInfo.instance(), 'getNativeVersion').mockReturnValue('2.8.2')
  // Both are needed before the opening, as the version is only looked up on iOS.
  client.host.nativeInfo = { ...client.host.nativeInfo, platform: 'iOS' } as never
  await openHome()
  expect(client.asked).toContainEqual({ page: 'update_tips', params: expect.objectContaining({ warntip: true }) })
  version.mockRestore()
})
