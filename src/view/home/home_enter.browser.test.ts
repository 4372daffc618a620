/*
 * Opens the home page on a simulated host and checks what a child would see of it: the marked tab,
 * the cards, the head and the page that comes next, along with how often the service is asked. The
 * replies stand in `answers`, which a test may change before the home opens or while it runs. Time
 * passes only as the tests move `clock`, and `settle` lets pending answers arrive in between. Each
 * test gets a new client and new answers, but the singletons of the session and the model live on,
 * so tests set or restore what they need of them.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { E_OPEN_TYPE } from '../../common/app'
import { E_HOME_TAB_ITEM, HomeConst } from '../../common/home'
import { E_HOME_CARD_TYPE } from '../../common/lessons/home_cards'
import { E_DAY } from '../../common/playground/playground'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { getNowTime } from '../../core/tools/now'
import { isLoading } from '../../core/tools/overlays'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { outdateAnswers } from '../../model/ahead'
import { HomeControl } from '../../model/home/HomeControl'
import { HomeData } from '../../model/home/HomeData'
import { HomeModel } from '../../model/home/HomeModel'
import { HomeStudy } from '../../model/home/HomeStudy'
import { loading } from '../../model/loading'
import { messageNoticePublicFunc } from '../../model/main_ui/notice/messageNoticePublicFunc'
import { dayAt } from '../../model/mini_game/scenes'
import { terrok } from '../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import type { card_null } from './card/card_null'
import { home_enter } from './home_enter'
import type { page_class } from './page_class'

const { ADVICE, CLASS, STUDY } = E_HOME_TAB_ITEM
const CONFIG = '/api_index.php/index/publics/app_config'
const USER = '/api_index.php/index/my/info'
const FIRST_TAB = '/api-class/aic-student-course/homePage/positionTab'
const CARDS = '/api-class/aic-student-course/course/homeCardList'
const TASKS = '/api_index.php/index/my/task'
const ADVICE_LIST = '/api-class/aic-student-course/homePage/recommendPage'

const ok = (data: unknown) => ({ code: 200, data })
/**
 * The value 1 is what counts as on: the home reads a key's `value` as a truth value, so 0 and a
 * key that is absent both mean off.
 */
const switches = (...keys: string[]) => ok({ module_config: Object.fromEntries(keys.map((k) => [k, { value: 1 }])) })
const ALL = switches('recommend_tab', 'class_page', 'study_tab', 'tool_case', 'my_course_centre')

beforeAll(async () => {
  await stage.open({ width: 1920, height: 1000 })
  terrok.addPreDefineUI({ model: 'new_login', page: 'login_view', type: E_UI_TYPE.STATIC_BACK })
})

let client: Client
let answers: Record<string, object>
beforeEach(async () => {
  outdateAnswers()
  client = await startPages({ home_enter })
  client.host.app.set('appSupportModule', ['multi_domain'])
  await CPlayerInfo.instance().getModuleAbility()
  // Makes the next home the first one of the run. Only with `isLogin` false does a user who can't
  // be had lead back to the login; tests for later homes set it to true.
  HomeData.instance().isLogin = false
  CPlayerInfo.instance().setMyCookie({ qolo_ol_home_uid: 7, qolo_ol_home_token: 't' })
  answers = {
    [CONFIG]: ALL,
    [USER]: ok({ id: 7, name: '小树同学呀', score: 12 }),
    [FIRST_TAB]: ok({ tabType: STUDY }),
    [CARDS]: ok({ subjects: [], cardList: [] }),
    [ADVICE_LIST]: ok({ list: [] }),
  }
  // Any failure leads the first home back to the login.
  const service = new Proxy(answers, { get: (known, path: string) => known[path] ?? ok({}) })
  // The proxy looks into `answers` at the moment of a request, so an answer that is swapped later
  // serves from then on, and one that is deleted becomes an empty success.
  Object.assign(client.host, { service })
})

async function openHome(params: object = {}, more: object = {}) {
  clock.advance(1100)
  // `more` is spread last, so it can replace any field of the request, such as `paramsPassType`,
  // while `params` reaches the page's `setPageData`.
  const request = { ...HomeControl.instance().getHomePageOpenParams(), playTrans: false, params, ...more }
  await terrok.openUI(request)
  await settle()
  await settle()
  // A home that has given up is closed by now, and then this is undefined in spite of the type.
  // Tests that expect the login page don't use the result.
  return client.find<home_enter>('home_enter')!
}

/** The tab whose button is marked, and those that there are. */
const shown = (home: home_enter) => {
  const items = home.box_tab.children as (InstanceType<typeof home_enter>['box_tab'] & { unionId: number })[]
  // Reading the mark moves the clock by 400 ms, which counts towards whatever time limit the
  // calling test is about.
  clock.advance(400)
  return {
    tabs: items.map((item) => item.unionId),
    marked: items.find((item) => (item as never as { bg_select: { visible: boolean } }).bg_select.visible)?.unionId,
  }
}

/**
 * Counts from the start of the test, with the requests of the opening included. Tests about later
 * requests therefore take a count first and compare.
 */
const asked = (path: string) =>
  (client.host.heard('requestData') as { path: string }[]).filter((request) => request.path === path).length

test('the home shows its child, its switches and the tab that the service chose', async () => {
  const home = await openHome()
  expect([home.lab_name.text, home.lab_score.text]).toEqual(['小树同学...', '12'])
  expect(home.box_enter.children.map(({ name }) => name)).toEqual(['TOOLS', 'MYCOURSE'])
  // The tabs stand in the order of the home's own table of switches, and STUDY is marked because
  // no `tabId` was given and the service was asked.
  expect(shown(home)).toEqual({ tabs: [ADVICE, CLASS, STUDY], marked: STUDY })
  expect([home.img_sprite.visible, home.box_cloud.visible]).toEqual([true, true])
})

test.each([
  ['the tab that it was opened with', { tabId: ADVICE }, {}, ADVICE],
  ['the lessons, if nobody knows that tab', { tabId: 9 as never }, {}, CLASS],
  ['after a restart the tab of before', { tabId: ADVICE }, { paramsPassType: E_PARAM_PASS_TYPE.RECOVER }, CLASS],
])('first comes %s', async (_, params, more, tab) => {
  // The disk names CLASS in all three cases, but only a RECOVER request reads it. The unknown tab
  // 9 ends at CLASS by another way: the enum has no such entry, so the home falls back to it.
  client.host.disk.set('key_home_save_tab_id', CLASS)
  const home = await openHome(params, more)
  expect(shown(home).marked).toBe(tab)
  // A tab that is known from the request or the disk makes the question needless, both ahead of
  // time and when the first tab is chosen.
  expect(asked(FIRST_TAB)).toBe(0)
})

test.each([
  ['whose home it is', USER],
  ['which tab comes first', FIRST_TAB],
])('a child who has chosen a tab stays there when it is told late %s', async (_, path) => {
  const { [path]: answer } = answers
  let tell = () => {}
  // The request stays open until the test calls `tell`, so the tap is sure to come before the
  // answer.
  answers[path] = new Promise((resolve) => (tell = () => resolve(path === FIRST_TAB ? ok({ tabType: CLASS }) : answer)))
  const home = await openHome(path === USER ? { tabId: CLASS } : {})
  // The tap goes straight to `switchPage`. When the late answer comes, the home compares the
  // current tab, STUDY, with the one it had before it began to wait; as they differ, it doesn't
  // switch to CLASS.
  home.box_tab.event(HomeConst.EVENT_HOME_TAB_ITEM_CLICK, STUDY)
  tell()
  await settle()
  await settle()
  expect(shown(home).marked).toBe(STUDY)
})

test('a child whose first tab nobody names has its lessons before long', async () => {
  answers[FIRST_TAB] = new Promise(() => {})
  const home = await openHome()
  // The home waits 10 seconds at most for the tab, so 11 are enough to see it go on with CLASS.
  await seconds(11)
  expect(shown(home).marked).toBe(CLASS)
})

test('a tab that the service names as a text is that tab', async () => {
  // The home passes the answer through `Number` before it looks it up, so the tab that it shows is
  // the enum's number and not a text.
  answers[FIRST_TAB] = ok({ tabType: `${STUDY}` })
  expect(shown(await openHome()).marked).toBe(STUDY)
})

test('a pet moves once, however often its family agrees, and so does that of who signs in meanwhile', async () => {
  // The move never gets its answer, so the second event finds the first one still on its way. The
  // entry lands in `answers` through the proxy and so serves both homes.
  client.host.service['/app/trans/migrate'] = new Promise(() => {})
  for (const moves of [1, 2]) {
    await openHome()
    for (let i = 0; i < 2; i++) EventNotice.instance().Emit('close_jg_pop', true)
    await settle()
    // The client's list runs on over both homes: two events in the first home make 1, two more in
    // the second make 2. A move left open by the first home must not hold up the second.
    expect(client.host.requests.filter(({ path }) => path === '/app/trans/migrate').length).toBe(moves)
    await client.find<home_enter>('home_enter')!.close()
  }
})

test('who has an account for English now is on its way there before it has read so', async () => {
  await openHome()
  const goes = vi.spyOn(HomeControl.instance(), 'onReadyOpenEnglish').mockReturnValue()
  EventNotice.instance().Emit('receive_english_lesson', '领取成功')
  // There is no `settle` before this check: the call has to happen while the event is being sent.
  expect(goes).toHaveBeenCalledOnce()
  // `HomeControl` is one instance for all tests, so a spy that stayed would swallow this call in
  // later ones.
  goes.mockRestore()
})

test('an activity that is over loses its icon', async () => {
  const home = await openHome({ tabId: STUDY })
  const icons = () => home.box_enter.children.map(({ name }) => name)
  // The activity's end is given in seconds while the clock counts in ms; this one ends a minute
  // from now.
  const endTime = (clock.now() + 60_000) / 1000
  EventNotice.instance().Emit('show_activity_icon', { id: 1, actId: 1, indexIconPath: 'a.png', endTime })
  expect(icons()).toContain('icon_activity')
  clock.leap(3_600_000)
  // After the leap the clock has to run on for a moment, for the home to notice that the end has
  // passed.
  clock.advance(2000)
  await settle()
  expect(icons()).not.toContain('icon_activity')
})

test('a tab is tapped once; a second tap within 800 ms is refused', async () => {
  const home = await openHome({ tabId: STUDY })
  const [advice, lessons] = home.box_tab.children
  finger.tap(lessons)
  // No time passes between the two taps. The refused one shows a tip and must leave both the mark
  // and the requests as they are.
  finger.tap(advice)
  await settle()
  expect([shown(home).marked, client.asked.at(-1)?.page]).toEqual([CLASS, 'tips_view'])
  // `shown` has already moved the clock by 400 ms, so this tap comes 1200 ms after the first.
  clock.advance(800)
  finger.tap(advice)
  await settle()
  expect(shown(home).marked).toBe(ADVICE)
  // The home began with STUDY, which asks for no cards ahead. One request for each list therefore
  // means that each accepted tap asked once and the refused one not at all.
  expect([home.img_sprite.visible, asked(CARDS), asked(ADVICE_LIST)]).toEqual([true, 1, 1])
})

test('the first home leads back to the login when it gets no switches or no child, and keeps the login', async () => {
  const none = { code: 500, data: null }
  for (const [missing, reply] of [
    [CONFIG, none],
    [CONFIG, ok({ module_config: {} })],
    [USER, none],
  ] as const) {
    const { [missing]: answer } = answers
    // Switches of an earlier home would serve again if these can't be had, and the home would stay
    // open. Only without them does it give up.
    Object.assign(CPlayerInfo.instance(), { appConfig: undefined })
    HomeData.instance().isLogin = false
    // Giving up must leave this entry alone, unlike the sign-out after an expired login, which
    // removes it.
    client.host.disk.set('cookie_info', { qolo_ol_home_uid: 7 })
    answers[missing] = reply
    await openHome()
    // What fails is asked again.
    for (const ms of [3100, 1000]) {
      clock.advance(ms)
      await settle()
    }
    expect([missing, !!client.find('home_enter'), client.asked.at(-1)?.page]).toEqual([missing, false, 'login_view'])
    expect(client.host.disk.get('cookie_info')).toMatchObject({ qolo_ol_home_uid: 7 })
    answers[missing] = answer
    // The login page of this round is put away, so that the next home opens without it.
    await terrok.closeUI({ model: 'new_login', page: 'login_view', type: E_UI_TYPE.STATIC_BACK })
    // Later homes do with what is known.
    CPlayerInfo.instance().setMyCookie({ qolo_ol_home_uid: 7, qolo_ol_home_token: 't' })
  }
})

test('who has won very many stars sees all of them on their plate', async () => {
  answers[USER] = ok({ id: 7, name: '小树同学呀', score: 1_234_567 })
  const { lab_score, icon_pay } = await openHome()
  expect(lab_score.text).toBe('1234567')
  // A long name is cut, but the stars are shown in full, so their text has to end before the icon
  // beside it begins.
  expect(lab_score.x + lab_score.textWidth).toBeLessThanOrEqual(icon_pay.x)
})

test.each([
  ['the first home', false],
  ["a sister's home", true],
])("%s has nobody's name and stars, until it is known whose it is", async (_, isLogin) => {
  // As each start does: else a request that fails counts as a lost network.
  terrok.activeProtoCache()
  HomeData.instance().isLogin = isLogin
  // The session still holds child 8 while the cookie belongs to child 7. Nothing of that record
  // may fill the head before the service has answered.
  CPlayerInfo.instance().setPlayerInfo({ id: 8 }, false)
  const { [USER]: user } = answers
  answers[USER] = { code: 500, data: null }
  const home = await openHome()
  clock.advance(3100)
  await settle()
  const head = () => [home.lab_name.text, home.lab_score.text]
  expect(head()).toEqual(['', ''])
  answers[USER] = user
  // The answer is there again, but nobody opens or taps anything: the home has to ask once more by
  // itself within this time.
  clock.advance(10_000)
  await settle()
  expect(head()).toEqual(['小树同学...', '12'])
})

test('a login that expired signs out once, however many answers say so, and nothing more is asked', async () => {
  await openHome()
  // Two pages lie over the home, on different layers, and the login has to end up on top in spite
  // of them.
  await client.open('activity_pop', E_UI_TYPE.LAYER_2)
  await client.open('activity_pop', E_UI_TYPE.STATIC_TOP)
  const before = asked(USER)
  for (let i = 0; i < 3; i++) client.host.say('event_cookie_outdata')
  await settle()
  clock.advance(1000)
  await settle()
  expect(terrok.debugGetUIManager().getTopPage()?.mParamReqOpenUI.page).toBe('login_view')
  // Closing what lies above can uncover the home, and its `onPageUnfold` would ask for the user
  // again if it didn't look at `isLogin` first.
  expect(asked(USER)).toBe(before)
  expect(client.host.heard('error_loginOut').length).toBe(1)
  expect(client.host.app.get('enter_homepage')).toEqual({ bool: 1 })
  expect(client.host.disk.has('cookie_info')).toBe(false)
})

test('a login page that does not open at once is tried again: a child never stands before an empty sky', async () => {
  await openHome()
  // This code makes the login view fail to open. By then the home is gone as well, which is why
  // there is no top page until a later try succeeds.
  client.host.views.login_view = { returnCode: 3 }
  client.host.say('event_cookie_outdata')
  await settle()
  expect(terrok.debugGetUIManager().getTopPage()).toBe(undefined)
  delete client.host.views.login_view
  clock.advance(2100)
  await settle()
  expect(client.asked.at(-1)?.page).toBe('login_view')
})

const HOUR = 3_600_000
const TEN_MINUTES = 600_000

/** The class tab with lessons. `news` tells how often the home has asked for them since, after some more seconds. */
async function openLessons() {
  answers[CARDS] = dayOf('昨天')
  const home = await openHome({ tabId: CLASS })
  // Lets the requests of the opening run out, so that `before` doesn't miss one that would later
  // pass for news.
  await seconds(3)
  const before = asked(CARDS)
  // The result adds up from `before` and not from the last call: where one more request follows a
  // first one, the calls return 1 and then 2.
  const news = async (count = 2) => {
    await seconds(count)
    return asked(CARDS) - before
  }
  return { home, news, strip: (home.page_class.children[0] as page_class).panel_list }
}

async function seconds(count: number) {
  for (let i = 0; i < count; i++) {
    // Settling after every second lets answers arrive in between, so that a timer they start can
    // run out within the seconds that follow.
    clock.advance(1000)
    await settle()
  }
}

const dayOf = (name: string) => {
  const cardData = { liveId: name, chapterName: name, liveStatus: 1, subject: 0 }
  // The five entries are one and the same object, and two days of the same name are equal in
  // content. This is how a test gives an answer that says nothing new.
  return ok({ subjects: [{ subject: 0 }], cardList: Array(5).fill({ cardType: E_HOME_CARD_TYPE.COURSE, cardData }) })
}

const say =
  (...names: string[]) =>
  () => {
    for (const name of names) client.host.say(name)
  }

test.each([
  ['a night has passed', () => clock.leap(9 * HOUR), 1],
  ['the clock was set back by a day', () => clock.leap(-24 * HOUR), 1],
  ['a moment has passed', () => {}, 0],
  ['the host shows the client', say('action_show_ui'), 1],
  [
    'the host tells of one return in three ways',
    say('action_show_ui', 'event_static_main_view_flash', 'action_flush_top_ui'),
    1,
  ],
  [
    'the host takes its time to tell of one return',
    async () => {
      say('action_show_ui')()
      await settle()
      // The second message comes 900 ms after the first, when that one has long been acted on, and
      // still counts as the same return.
      clock.advance(900)
      say('action_flush_top_ui')()
    },
    1,
  ],
  ['the same, the other way round', say('action_flush_top_ui', 'action_show_ui'), 1],
])('when %s the home asks so often by itself', async (_, happens, times) => {
  const { news } = await openLessons()
  await happens()
  // Five seconds leave room for a second request that comes with a delay, which would make the
  // count 2.
  expect(await news(5)).toBe(times)
})

test('who comes back from a lesson isn’t told to wait for the new cards', async () => {
  await openLessons()
  // Holding the request keeps it open while `isLoading` is read; an answer that came at once would
  // prove nothing.
  client.host.holds.add('requestData')
  say('event_static_main_view_flash')()
  await settle()
  expect(isLoading()).toBe(false)
  client.host.answerHeld()
  await settle()
})

test('what says nothing new leaves all where the child has it; new lessons are shown', async () => {
  const { strip, news } = await openLessons()
  const before = [...strip.children]
  // Cards that were built anew would lose this place, so both the card objects and the scroll
  // value are compared.
  strip.scroll.value = 300
  clock.leap(TEN_MINUTES)
  expect(await news()).toBe(1)
  expect([strip.children.every((card, i) => card === before[i]), strip.scroll.value]).toEqual([true, 300])
  answers[CARDS] = dayOf('今天')
  clock.leap(TEN_MINUTES)
  expect(await news()).toBe(2)
  expect(before.every(({ destroyed }) => destroyed)).toBe(true)
  expect((strip.children[0] as never as { labelCourseName: { text: string } }).labelCourseName.text).toBe('今天')
})

test.each([[null], [[]]])(
  'a day with %j for its lessons says so, and they are asked for again soon',
  async (nothing) => {
    answers[CARDS] = ok(nothing)
    const home = await openHome({ tabId: CLASS })
    const lessons = home.page_class.children[0] as page_class
    // Counted while the notice about missing cards is there. Once the five lessons have come it
    // must be gone, which leaves one child less.
    const { numChildren } = lessons
    // Nobody knows that there are none.
    expect(lessons.childByName<card_null>('card_null')!.lab_desc.text).toContain('还没有加载出来')
    answers[CARDS] = dayOf('今天')
    await seconds(12)
    expect([lessons.panel_list.numChildren, lessons.numChildren]).toEqual([5, numChildren - 1])
  },
)

test('lessons that got lost are asked for again, also by a home that learns meanwhile whose it is', async () => {
  // As this isn't the first home of the run, a user who can't be had doesn't lead to the login,
  // and the home stays open to try again.
  HomeData.instance().isLogin = true
  answers[USER] = { code: 500, msg: '' }
  // All requests share this promise. The first waits 3 seconds for its failure, and later ones
  // fail at once until the entry is replaced.
  answers[CARDS] = new Promise((resolve) => clock.once(3000, {}, () => resolve({ code: 500, msg: '' })))
  const home = await openHome({ tabId: CLASS })
  await seconds(4)
  answers[USER] = ok({ id: 7, name: '小树同学呀', score: 12 })
  await seconds(8)
  answers[CARDS] = dayOf('今天')
  await seconds(30)
  expect((home.page_class.children[0] as page_class).panel_list.numChildren).toBe(5)
})

test('a name that got lost is asked for again soon, also if the child turns to another tab meanwhile', async () => {
  HomeData.instance().isLogin = true
  CPlayerInfo.instance().setPlayerInfo({ id: 8 }, false)
  const { [USER]: user } = answers
  answers[USER] = { code: 500, msg: '' }
  const home = await openHome({ tabId: CLASS })
  await seconds(20)
  // Leaving the tab in the middle of the failures must not end the tries for the name, which
  // belongs to the head and not to a tab.
  home.box_tab.event(HomeConst.EVENT_HOME_TAB_ITEM_CLICK, STUDY)
  answers[USER] = user
  await seconds(30)
  expect(home.lab_name.text).toBe('小树同学...')
})

test('a tablet that wakes without a network asks again soon, and tells nobody', async () => {
  const { strip, news } = await openLessons()
  answers[CARDS] = { code: 500, msg: '' }
  const { length } = client.asked
  clock.leap(9 * HOUR)
  // One request goes out within 2 seconds of waking and fails. Five seconds later there is still
  // no second one, and it follows within the next five, when the network is back.
  expect([await news(), await news(5)]).toEqual([1, 1])
  answers[CARDS] = dayOf('今天')
  expect(await news(5)).toBe(2)
  // The five cards outlast the failure, and the unchanged number of pages asked for shows that no
  // message was opened.
  expect([strip.numChildren, client.asked.length]).toEqual([5, length])
})

test('a service that is down hears of a home ever more rarely', async () => {
  const { news } = await openLessons()
  answers[CARDS] = answers[USER] = { code: 500, msg: '' }
  clock.leap(9 * HOUR)
  // Each round takes 10 seconds, one that runs and nine that are leapt over, so this makes ten
  // minutes. Asking every 10 seconds would come to about 60 requests.
  for (let i = 0; i < 60; i++) {
    await seconds(1)
    clock.leap(9000)
  }
  expect(await news(0)).toBeLessThan(12)
})

test('a home beneath a game is still, and asks when it is seen again', async () => {
  const { home, news } = await openLessons()
  await client.open('game', E_UI_TYPE.LAYER_2)
  expect(home.visible).toBe(false)
  clock.leap(9 * HOUR)
  client.host.say('action_show_ui')
  expect(await news(30)).toBe(0)
  // Uncovering calls the home's `onPageUnfold`, which looks for news. Until then neither the night
  // nor the host's message may cause a request.
  await terrok.closeUI({ model: 'test', page: 'game', type: E_UI_TYPE.LAYER_2 })
  expect(await news()).toBe(1)
})

test('a page over the home looks for news after a night, as soon as there is a network, but not under a finger', async () => {
  await openLessons()
  await client.open('camp', E_UI_TYPE.LAYER_2)
  const told = vi.spyOn(terrok.debugGetUIManager().getTopPage()!.mPageNode!, 'onPageUnfold')
  for (let i = 0; i < 2; i++) {
    // Two leaps of nine minutes exceed ten minutes together, but the tap after each starts the
    // quiet time anew, so the page isn't told.
    clock.leap(TEN_MINUTES * 0.9)
    finger.tap(stage)
    await seconds(2)
  }
  expect(told).toHaveBeenCalledTimes(0)
  answers[TASKS] = { code: 500, msg: '' }
  clock.leap(9 * HOUR)
  const hour = dayAt(getNowTime())
  // Sets the wrong time of day on purpose. The last check can then only pass if the home has put
  // it right.
  CPlayerInfo.instance().setDayType(hour === E_DAY.DAY ? E_DAY.NIGHT : E_DAY.DAY)
  await seconds(2)
  finger.tap(stage)
  delete answers[TASKS]
  expect(told).toHaveBeenCalledTimes(0)
  // However long that takes, no ring turns for it.
  told.mockImplementation(() => void loading(new Promise(() => {})))
  await seconds(20)
  expect([told.mock.calls, isLoading()]).toEqual([[[true]], false])
  expect(CPlayerInfo.instance().getDayType()).toBe(hour)
})

test('a page over the home looks for news in the morning, also if something has the home ask first', async () => {
  await openLessons()
  await client.open('camp', E_UI_TYPE.LAYER_2)
  const told = vi.spyOn(terrok.debugGetUIManager().getTopPage()!.mPageNode!, 'onPageUnfold')
  clock.leap(9 * HOUR)
  // The host's message makes the home ask for its cards first. That must not use up the news for
  // the page above, which is told once all the same.
  const before = asked(CARDS)
  client.host.say('event_static_main_view_flash')
  await settle()
  expect(asked(CARDS)).toBe(before + 1)
  await seconds(2)
  expect(told).toHaveBeenCalledTimes(1)
})

test('the host hears of the next lesson also if the child begins on another tab', async () => {
  await openHome({ tabId: STUDY })
  expect([asked(TASKS), asked(CARDS)]).toEqual([1, 0])
  // After a night, too, as soon as there is a network.
  answers[TASKS] = { code: 500, msg: '' }
  clock.leap(9 * HOUR)
  await seconds(2)
  delete answers[TASKS]
  await seconds(20)
  // One request came with the opening, one failed after the night and one succeeded. None may
  // follow in the rest of the 20 seconds.
  expect(asked(TASKS)).toBe(3)
})

test('tools that the service switched off are gone, and the box is as long as the rest', async () => {
  answers[CONFIG] = ok({ module_config: { tool_case: { value: 1 }, renovate: { value: 0 } } })
  const home = await openHome()
  finger.tap(home.box_enter.children[0])
  clock.advance(250)
  // Three tools are left, so the box measures 200 + 3 × 115 = 545. The 250 ms before this let it
  // finish unfolding.
  expect([home.box_tools.visible, home.list_tool.length, home.box_tools.height]).toEqual([true, 3, 200 + 3 * 115])
  finger.tap(home.btn_fold)
  clock.advance(250)
  expect(home.box_tools.visible).toBe(false)
})

test('what the child asked for opens once its packages are here, and only once', async () => {
  await openHome()
  const study = HomeStudy.instance()
  const practice = vi.spyOn(study, 'goDailyWorkJudge').mockResolvedValue()
  study.setPageName('dailyPractice')
  // The first message takes the page's name and clears it, so the second finds nothing to open.
  for (let i = 0; i < 2; i++) client.host.say('downloadNotNecessaryResourceEnd')
  await settle()
  expect([practice.mock.calls.length, study.getPageName()]).toEqual([1, undefined])
})

const push = { actionType: '1', actionEvent: '8', customMessageId: 'm' }
// A row holds the host's message and its data, then the method that may react and how often. Most
// messages come twice, once with data that counts and once with data that must be ignored.
test.each([
  ['reciveJpushMessage', { type: 'JPush', param: push }, messageNoticePublicFunc.instance(), 'openPageView', 1],
  ['reciveJpushMessage', { type: 'Umeng', param: push }, messageNoticePublicFunc.instance(), 'openPageView', 0],
  ['resp_verify_result', { moduleName: 'english_entrnce', result: 1 }, HomeModel.instance(), 'reqLockOrvuUser', 1],
  ['resp_verify_result', { moduleName: 'other', result: 1 }, HomeModel.instance(), 'reqLockOrvuUser', 0],
  ['updateAuthorIzation', 'token', CPlayerInfo.instance(), 'setAuthorIzation', 1],
  ['updateAuthorIzation', '', CPlayerInfo.instance(), 'setAuthorIzation', 0],
  ['daily_exercise_returnH5_park', { backCode: 1, logId: 3 }, HomeModel.instance(), 'reqGetAnswerData', 1],
  ['daily_exercise_returnH5_park', { backCode: 2, logId: 3 }, HomeModel.instance(), 'reqGetAnswerData', 0],
  ['homePage_userInfoSuccess', undefined, HomeControl.instance(), 'updateUserInfo', 1],
  ['event_network_error', 'late', terrok, 'switchUI', 0],
] as const)('the host says %s %j', async (message, data, who, what, times) => {
  await openHome()
  // The spy also replaces the method, so nothing behind it runs. These objects are shared by all
  // tests, which is why it is taken off again at the end.
  const done = vi.spyOn(who as never as Record<string, () => unknown>, what).mockResolvedValue(undefined)
  client.host.say(message, data)
  await settle()
  expect(done.mock.calls.length).toBe(times)
  done.mockRestore()
})

test.each([
  ['with questions', [{}], [], ['settle_win_daily']],
  ['without any', [], [], []],
  ['begun on its map, which shows it itself', [{}], ['daily_map'], []],
])('the result of a daily practice %s', async (_, detail, open, shown) => {
  await openHome()
  for (const page of open) await terrok.openUI({ model: 'test', page, type: E_UI_TYPE.LAYER_2 })
  client.host.service['/api_index.php/student/Rurire_Daily_Work/finishDetail'] = { code: 200, data: { detail } }
  // Forgets the pages opened so far, the map included, so that the list below holds only what the
  // result itself brings up.
  client.asked.length = 0
  client.host.say('daily_exercise_returnH5_park', { backCode: 1, logId: 3 })
  await settle()
  expect(client.asked.map(({ page }) => page)).toEqual(shown)
})

test("a pet's home that parents have closed is closed after a restart, too", async () => {
  client.host.app.set('sprite_switch_data', { openType: E_OPEN_TYPE.CLOSE })
  await openHome()
  expect(CPlayerInfo.instance().getSpriteHome()).toBe(false)
  // `CPlayerInfo` outlives this test, so the closed state is taken back.
  CPlayerInfo.instance().setSpriteHomeInfo({ openType: E_OPEN_TYPE.ALL })
})
