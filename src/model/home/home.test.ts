/*
 * Tests how the home starts and what it asks for, against a fake host and a clock that is moved by
 * hand. A test puts answers into `host.service` by path, calls the control or the model, lets
 * pending promises run with `settle`, and then checks what the page was told, what the shared data
 * holds or which paths were asked. Control, model and data are singletons taken once for all
 * tests, so what they hold can outlast a test. The later tests cover the lesson reminder, the
 * report of the device's ability, day and night, and the opening of a tab.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { E_HOME_TAB_ITEM } from '../../common/home'
import { E_DAY } from '../../common/playground/playground'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { terrok } from '../../terrok/terrok'
import type { FakeEngine } from '../../terrok/testing/fake_engine'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { HomeControl } from './HomeControl'
import { HomeData } from './HomeData'
import { HomeModel } from './HomeModel'
import type { LiveTask } from './home_records'
import { Yunfanwu_push } from './Yunfanwu_push'

const CONFIG = '/api_index.php/index/publics/app_config'
const USER = '/api_index.php/index/my/info'
const CARDS = '/api-class/aic-student-course/course/homeCardList'
const NOTICES = '/route_student/app_purchase/getNotice'
const CONTENT = '/api_index.php/index/publics/getStudentContent'
const NEEDS = '/api_index.php/student/live_video/getCpbUse'
const ABILITY = '/api_index.php/student/live_video/reportUserCpb'

const control = HomeControl.instance()
const model = HomeModel.instance()
const home = HomeData.instance()

let host: FakeHost
let engine: FakeEngine
beforeEach(async () => {
  ;({ host, engine } = await start())
  // Has to be in place before `getModuleAbility` runs on the next line.
  host.app.set('appSupportModule', ['multi_domain'])
  await CPlayerInfo.instance().getModuleAbility()
  for (const page of ['show', 'dismiss']) host.views[`${page}_loading_animation`] = { returnCode: 0 }
  // Drops what the set-up itself sent, so that `asked` and `times` begin at nothing and
  // `asked()[0]` is the first request of the test.
  host.received.length = 0
})
// Several tests spy on singletons; without this a mocked `getAppConfig` or `getNowDate` would
// still answer in the tests that follow.
afterEach(() => void vi.restoreAllMocks())

const ok = (data: unknown) => ({ code: 200, data })
const asked = () => (host.heard('requestData') as { path: string }[]).map(({ path }) => path)
const times = (path: string) => asked().filter((one) => one === path).length

/** A home page that notes what it is told. */
function view() {
  // The names are kept in the order of the calls, so joining them with spaces checks both what the
  // page was told and in which order.
  const told: string[] = []
  const note = (name: string) => () => void told.push(name)
  return {
    told,
    destroyed: false,
    updateAppConfigUI: note('switches'),
    updateUserInfoUI: note('child'),
    onEnterHomePage: note('enter'),
    refreshPurchaseNotice: note('notices'),
  }
}

const SWITCHES = ok({ module_config: { class_page: { value: 1 } } })
// A row gives the answers of the service and the calls expected. A path left out of the row has no
// answer. An empty `module_config` counts like no switches at all, and a missing child leaves out
// only 'child': the page is still entered and its notices still come.
test.each([
  ['everything', { [CONFIG]: SWITCHES, [USER]: ok({ id: 1 }) }, 'switches child enter notices'],
  ['no switches', { [USER]: ok({ id: 1 }) }, 'child enter notices'],
  ['an empty list of switches', { [CONFIG]: ok({ module_config: {} }), [USER]: ok({ id: 1 }) }, 'child enter notices'],
  ['no child', { [CONFIG]: SWITCHES, [USER]: ok(null) }, 'switches enter notices'],
])('the home starts with %s', async (_, service, told) => {
  Object.assign(host.service, service)
  const page = view()
  // Not awaited yet, because the clock must move while it runs. Inside this test the name hides
  // the imported `start`.
  const start = control.initHomeNetData(page)
  // What fails is asked again.
  for (let i = 0; i < 2; i++) {
    await settle()
    clock.advance(3100)
  }
  await start
  await settle()
  expect(page.told.join(' ')).toBe(told)
  expect(asked()[0]).toBe(CONFIG)
})

test('the home asks for everything at once, and shows it in its order whatever comes first', async () => {
  const late: Record<string, (answer: object) => void> = {}
  // Leaves a request open: the resolver lands in `late` when the path is asked, and the test
  // answers it when it likes.
  const wait = (path: string) => (host.service[path] = () => new Promise((resolve) => (late[path] = resolve)))
  wait(CONFIG)
  wait(USER)
  const page = view()
  control.initHomeNetData(page)
  // Checked before any `settle`, so both requests must leave within the call itself; asking for
  // the child only after the switches came would give [1, 0].
  expect([CONFIG, USER].map(times)).toEqual([1, 1])
  late[USER](ok({ id: 1 }))
  await settle()
  // The child's answer is here, but the page hears nothing until the switches have come too.
  expect(page.told).toEqual([])
  late[CONFIG](SWITCHES)
  await settle()
  // The count of 1 shows that the early answer is used later on and not asked for a second time.
  expect([page.told.join(' '), times(USER)]).toEqual(['switches child enter notices', 1])
})

test.each([
  ['list of switches', CONFIG, 'child enter notices'],
  ['name', USER, 'switches enter notices'],
])('a %s that nobody tells keeps the home of a known child waiting for 15 seconds at most', async (_, path, told) => {
  // The child must be known beforehand, as the limit of 15 seconds is tested here for a home that
  // can open with what it has.
  CPlayerInfo.instance().setPlayerInfo({ id: 1 }, false)
  // The computed `[path]` stands last, so its promise that never settles replaces the good answer
  // of the same path.
  Object.assign(host.service, { [CONFIG]: SWITCHES, [USER]: ok({ id: 1 }), [path]: () => new Promise(() => {}) })
  const page = view()
  control.initHomeNetData(page)
  await settle()
  clock.advance(15_000)
  await settle()
  // Only the call that belongs to the silent path is missing from `told`; the rest follows in the
  // usual order and the child stays signed in.
  expect([page.told.join(' '), home.isLogin]).toEqual([told, true])
})

test('who has come back after a shutdown stays at home though nobody tells who it is', async () => {
  // No child is in memory, but the cookie still carries a uid and a token. That alone must be
  // enough for `isLogin` to turn true again.
  CPlayerInfo.instance().setPlayerInfo(undefined)
  terrok.setCookieSyn({ uid: '1', token: 'token' })
  home.isLogin = false
  Object.assign(host.service, { [CONFIG]: SWITCHES, [USER]: () => new Promise(() => {}) })
  const page = view()
  control.initHomeNetData(page)
  await settle()
  clock.advance(15_000)
  await settle()
  expect([page.told.join(' '), home.isLogin]).toEqual(['switches enter notices', true])
})

test('a home that gives up reports no device: parents at the login would read that it failed', async () => {
  Object.assign(host.service, { [CONFIG]: SWITCHES, [USER]: ok(null) })
  const giveUp = vi.fn(() => CPlayerInfo.instance().giveUpSignIn(undefined))
  // The spread comes first, so `giveUp` takes the place of the page's own `onEnterHomePage`.
  control.initHomeNetData({ ...view(), onEnterHomePage: giveUp })
  // Goes in steps of a second with a `settle` in each, so that whatever one step sets off can run
  // before the clock moves on.
  for (let s = 0; s < 5; s++) {
    await settle()
    clock.advance(1000)
  }
  await settle()
  expect([giveUp.mock.calls.length, times(ABILITY)]).toEqual([1, 0])
})

test('a child whose very first switches take long waits for them, and is not sent back to the login', async () => {
  // An earlier test may have left switches in the shared player; with this the home has none to
  // fall back on.
  vi.spyOn(CPlayerInfo.instance(), 'getAppConfig').mockReturnValue(undefined)
  let tell = (_: object) => {}
  const late = new Promise<object>((resolve) => (tell = resolve))
  Object.assign(host.service, { [CONFIG]: () => late, [USER]: ok({ id: 1 }) })
  const page = view()
  control.initHomeNetData(page)
  // 20 seconds are more than the 15 after which a known child's home goes on without an answer.
  // Here it must still be waiting, and `tell` then brings all four calls.
  clock.advance(20_000)
  await settle()
  tell(SWITCHES)
  await settle()
  expect(page.told.join(' ')).toBe('switches child enter notices')
})

test('nothing is asked for a child who has left while its home waited for the switches', async () => {
  // Switches are fetched once for real, so the home that follows has some to fall back on and
  // would go on after 15 seconds.
  host.service[CONFIG] = SWITCHES
  await model.reqAppConfig(true)
  CPlayerInfo.instance().setPlayerInfo({ id: 1 }, false)
  host.service[CONFIG] = () => new Promise(() => {})
  control.initHomeNetData(view())
  await settle()
  CPlayerInfo.instance().setPlayerInfo(undefined)
  // Counted after the child has left, so that the requests of the start itself don't matter.
  const before = asked().length
  clock.advance(15_000)
  await settle()
  expect(asked().slice(before)).toEqual([])
})

test('switches that come without any leave the last ones in place', async () => {
  host.service[CONFIG] = SWITCHES
  await model.reqAppConfig(true)
  host.service[CONFIG] = ok({ res_list: [] })
  // The answer has code 200 but no `module_config`: the promise rejects with undefined, and the
  // switches stored before are left untouched.
  await expect(model.reqAppConfig(true)).rejects.toBeUndefined()
  expect(CPlayerInfo.instance().getAppConfig()?.data?.module_config).toEqual({ class_page: { value: 1 } })
})

test('a slow clock is set right by an answer that brings nothing else that is new', async () => {
  terrok.activeProtoCache()
  // Moves to a full second, because the service gives its time in seconds: `clock.now() / 1000` is
  // then a whole number.
  clock.advance(1000 - (clock.now() % 1000))
  // How many ms the service is ahead in each round: level, 40 minutes, level again. The child's
  // data is the same every time, so the time is the one thing that differs.
  const behind = [0, 2_400_000, 0]
  const learnt = []
  for (const ms of behind) {
    host.service[USER] = { ...ok({ id: 5 }), time: (clock.now() + ms) / 1000 }
    await model.reqUserInfo(true)
    await settle()
    learnt.push(CPlayerInfo.instance().getNowDate().getTime() - clock.now())
  }
  expect(learnt).toEqual(behind)
})

// Both taps fall into one visit and carry the same `seq`, so the two requests are alike. Even with
// the cache active the second must go out.
test('every tap on the linked product is reported', async () => {
  terrok.activeProtoCache()
  const path = '/api-class/aic-student-course/v1/event/clickSail'
  host.service[path] = { ...ok({}), time: clock.now() / 1000 }
  for (const _ of 'ab') {
    Yunfanwu_push.instance.pushYunfanwu('学习页-云帆屋')
    await settle()
  }
  expect(times(path)).toBe(2)
})

// An empty list in place of a child makes the request fail, and the child with id 5 stays in
// memory.
test('an answer without a child signs nobody out', async () => {
  host.service[USER] = ok({ id: 5, name: '乐乐', isNewUser: 1 })
  await model.reqUserInfo(true)
  host.service[USER] = ok([])
  await expect(model.reqUserInfo(true)).rejects.toThrow()
  expect(CPlayerInfo.instance().getPlayerInfo()).toMatchObject({ id: 5 })
})

test('what was asked for one child never reaches the next', async () => {
  host.service[USER] = ok({ id: 5 })
  // Holds the answer back until `answerHeld`, so that the child can leave while the request is
  // under way.
  host.holds.add('requestData')
  const page = view()
  control.updateUserInfo(page)
  CPlayerInfo.instance().setPlayerInfo(undefined)
  host.answerHeld()
  await settle()
  // The late answer names child 5, yet the user id stays '0', that of nobody, and the page isn't
  // told.
  expect([CPlayerInfo.instance().getUserId(), page.told]).toEqual(['0', []])
})

test('cards are asked for once while the first answer is on its way, and again after a second', async () => {
  host.service[CARDS] = ok({ subjects: [], cardList: [] })
  host.holds.add('requestData')
  const first = model.reqCardListInfo()
  // The second call comes after 300 ms, with the first still open, and gets undefined without a
  // request. After 700 ms more a full second has passed, and the third call asks again: two
  // requests so far.
  clock.advance(300)
  expect(await model.reqCardListInfo()).toBeUndefined()
  clock.advance(700)
  const third = model.reqCardListInfo(1)
  await settle()
  host.answerHeld()
  expect([await first, await third, times(CARDS)]).toEqual([expect.anything(), expect.anything(), 2])
  // The clock hasn't been moved since the third call. This one is sent all the same, as no answer
  // is outstanding any more.
  await model.reqCardListInfo()
  expect(times(CARDS)).toBe(3)
})

test('the last notice that is still valid says where to pay; those without a mark are unread', async () => {
  const now = clock.now() / 1000
  const list = [
    { expireTime: now + 10, payLink: 'first' },
    { expireTime: now + 10, payLink: 'last', noticeStatus: 1 },
    { expireTime: now - 10, payLink: 'over', noticeStatus: 0 },
  ]
  host.service[NOTICES] = ok({ list })
  await model.updatePurchaseNotice()
  expect([home.payMsgLink, home.payMsgNum, home.payMsgData]).toEqual(['last', 2, list])
  // 'first' and 'last' are both valid, so the later one gives the link. Unread are 'first', which
  // has no mark, and 'over', whose mark is 0: an expired notice still counts, which makes 2. An
  // empty list then sets the number to 0 but keeps the link.
  host.service[NOTICES] = ok({ list: [] })
  await model.updatePurchaseNotice()
  expect([home.payMsgLink, home.payMsgNum]).toEqual(['last', 0])
})

test('a link is kept when the service has no text, and dropped when it fails', async () => {
  const links = []
  for (const answer of [ok({ content: '<p>https://sail</p>' }), ok({ content: '' }), undefined]) {
    host.service[CONTENT] = answer
    links.push([await model.reqYunFanWuLink('title'), home.yunfanwuLink])
  }
  // Each pair is what the call returned and what the home holds afterwards. The tags around the
  // address are taken off; an empty text returns '' but leaves the stored link, while a failure
  // empties both.
  expect(links).toEqual([
    ['https://sail', 'https://sail'],
    ['', 'https://sail'],
    ['', ''],
  ])
})

// The host is told of the next lesson

const HOUR = 3_600_000
/** A time as the service writes it. */
const textOf = (ms: number) => new Date(ms + 8 * HOUR).toISOString().slice(0, 16).replace('T', ' ')

// The columns are the offset of the start, changes to the task, the device's ability, what the
// lesson needs, and whether the host is told. Exactly 24 hours still counts, a minute more
// doesn't, and a start in the past is told with its negative time. Ability 3 covers a need of 1,
// ability 2 doesn't.
test.each([
  ['in a day', 24 * HOUR, {}, 1, 1, true],
  ['in a day and a minute', 24 * HOUR + 60_000, {}, 1, 1, false],
  ['ten minutes ago', -600_000, {}, 1, 1, true],
  ['soon, but the child is on leave', HOUR, { checkStatus: 2 }, 1, 1, false],
  ['at a time that nobody has set', HOUR, { startTime: undefined }, 1, 1, false],
  ['at a time that is no text', HOUR, { startTime: 7 }, 1, 1, false],
  ['soon, but the device can do something else', HOUR, {}, 2, 1, false],
  ['soon, on a device that can do more', HOUR, {}, 3, 1, true],
  ['soon, on a device that says nothing', HOUR, {}, undefined, 1, true],
  ['soon, and nobody says what it needs', HOUR, {}, 3, undefined, false],
])('a lesson begins %s', async (_, ms, more, ability, cpbUse, isTold) => {
  // `textOf` drops seconds, so the clock is first moved up to a full minute; otherwise `time`
  // would differ from `ms` by the part cut off.
  const now = Math.ceil(clock.now() / 60_000) * 60_000
  clock.advance(now - clock.now())
  const task = { status: 0, checkStatus: 0, startTime: textOf(now + ms), liveId: 7, cnId: 9, ...more } as LiveTask
  if (ability) host.app.set('abilityToSet', { ability })
  host.service[NEEDS] = cpbUse ? ok({ cpbUse }) : undefined
  home.taskProto = { code: 200, data: { liveTask: task } }
  control.checkClassRemind()
  await settle()
  const told = host.heard('class_time_off')
  expect(told).toEqual(isTold ? [expect.objectContaining({ time: ms })] : [])
  // Takes back what the row has set, so that a row without an ability doesn't find that of the row
  // before.
  host.app.delete('abilityToSet')
})

// An ability of 0 counts as the host's own answer and nothing is reported; -1 is treated like
// none, and the report is sent once.
test.each([
  [undefined, 1],
  [{ ability: 2 }, 0],
  [{ ability: 0 }, 0],
  [{ ability: -1 }, 1],
])('a host that keeps %o has the usual ability reported %d times', async (kept, count) => {
  if (kept) host.app.set('abilityToSet', kept)
  host.service[USER] = ok({ id: 1 })
  host.service[ABILITY] = ok({})
  await control.updateUserInfo(view())
  await settle()
  expect(times(ABILITY)).toBe(count)
})

// Day runs from 6 to 18 o'clock. The rows lie one ms before and one ms after each change.
test.each([
  [[5, 59, 59, 999], E_DAY.NIGHT],
  [[6, 0, 0, 1], E_DAY.DAY],
  [[17, 59, 59, 999], E_DAY.DAY],
  [[18, 0, 0, 1], E_DAY.NIGHT],
])('at %j it is %s', (time, type) => {
  // The row is spread into hour, minute, second and ms; months count from 0, so 4 is May.
  const at = new Date(2026, 4, 4, ...(time as [number]))
  vi.spyOn(CPlayerInfo.instance(), 'getNowDate').mockReturnValue(at)
  control.setDayType()
  expect(CPlayerInfo.instance().getDayType()).toBe(type)
})

test('a tab of the open home is shown; a closed home opens on it', async () => {
  const { STUDY } = E_HOME_TAB_ITEM
  control.openHomeViewByTab(STUDY)
  // No page is registered with the control yet, so the tab travels as `tabId` in the request that
  // opens the home.
  await settle()
  expect(engine.seen).toBe('home_enter')
  const home = { module: 'home', subModule: 'home_enter', param: { tabId: STUDY } }
  expect(host.heard('requestOpenView')).toContainEqual(expect.objectContaining(home))
  const switchPage = vi.fn()
  vi.spyOn(engine, 'getUIByName').mockReturnValue({ switchPage } as never)
  // Once a page is set, the same call goes to `switchPage` of the open view instead of opening
  // another.
  control.setmParamUI({} as never)
  control.openHomeViewByTab(STUDY)
  expect(switchPage).toHaveBeenCalledWith(STUDY)
  // The control is shared by all tests; left in place, this page would make it believe that a home
  // is open.
  control.setmParamUI(undefined)
})
