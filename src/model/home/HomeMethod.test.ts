/*
 * Checks where the numbers of the service, the home's activity icon and tapped notifications lead,
 * by reading which views the fake host was asked to open. `opened` is the common probe: it lets
 * pending work finish, closes everything and empties the host's record, so each look covers just
 * what happened since the one before. Playground games go through a replaced loader and are
 * collected by name in `games`. The router, the player and the home's data are singletons shared
 * by the tests, so state set on them has to be reset.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { E_PAGE_TYPE } from '../../common/page_types'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { terrok } from '../../terrok/terrok'
import type { FakeEngine } from '../../terrok/testing/fake_engine'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { messageNoticePublicFunc } from '../main_ui/notice/messageNoticePublicFunc'
import { HomeControl } from './HomeControl'
import { HomeData } from './HomeData'
import { HomeMethod } from './HomeMethod'
import { HomeStudy } from './HomeStudy'
import { COpenPage } from './openers/COpenPage'

const router = HomeMethod.instance()
const player = CPlayerInfo.instance()
const inHost = ['open_link', 'open_applet', 'open_program_view', 'req_agreement_list']

let host: FakeHost
let engine: FakeEngine
let games: unknown[]
beforeEach(async () => {
  ;({ host, engine } = await start())
  host.received.length = 0
  // These views belong to the host and not to the engine, so the fake host needs an answer for
  // them.
  for (const page of inHost) host.views[page] = { returnCode: 0 }
  games = []
  // Replaced so that no game packages are loaded; `void` drops the new length that `push` returns,
  // so the promise resolves with nothing, like the real one's callers may expect.
  vi.spyOn(HomeStudy.instance(), 'loadPlayGameRes').mockImplementation(async (game) => void games.push(game))
  player.setPlayerInfo({ id: 1, attendClass: 4, payStatus: 1 })
  HomeData.instance().payMsgData = []
})

/** What was opened since the last look, with what it was given; it is closed again. */
async function opened() {
  await settle()
  terrok.closeAllUI()
  const views = host.heard('requestOpenView') as { subModule: string; param?: unknown }[]
  // Emptied only after the views were read; `heard` leaves the record as it is, so without this
  // the next look would report the same pages again.
  host.received.length = 0
  clock.advance(1000)
  // Views whose names end in `_bg` come along with a page and are not what a test asks about.
  const pages = views.filter(({ subModule }) => !subModule.endsWith('_bg'))
  // A view without a parameter is given by its name alone, any other as a pair, which is the form
  // the expectations use.
  return pages.map(({ subModule, param }) => (param === undefined ? subModule : [subModule, param]))
}

test('each number of the service opens its page', async () => {
  const pages: Partial<Record<E_PAGE_TYPE, unknown>> = {
    [E_PAGE_TYPE.ASSESSMENT_CENTER]: 'assessment_center',
    [E_PAGE_TYPE.GRADING_EVALUATION]: ['sudoku_score_assess', { type: 36 }],
    [E_PAGE_TYPE.PROJECT_EVALUATION]: ['topic_assessment_fold', { _type: 36, _lableTip: '青栗益智专题探索', step: 4 }],
    [E_PAGE_TYPE.MY_COURSES]: ['myclass_main', { subject: 0 }],
    [E_PAGE_TYPE.VIDEO_LESSONS]: 'record_selview',
    [E_PAGE_TYPE.BOUTIQUE_VIDEO_CLASS]: ['ai_view', [null, false, 2]],
    [E_PAGE_TYPE.NIBO_MIND]: ['ai_view', [null, false, 3]],
    [E_PAGE_TYPE.INTERACTIVITY_CLASS]: ['ai_view', [null, false, 1]],
    [E_PAGE_TYPE.PARENT_CLASS]: ['parents_class', [null, false, 4]],
    [E_PAGE_TYPE.USER_AGREEMENT]: ['req_agreement_list', { protoStr: '用户协议', isChina: 1 }],
    [E_PAGE_TYPE.MY_MISSIONS]: 'missedlessons',
    [E_PAGE_TYPE.TEST_MISSIONS]: ['experience_couse_list_v2', 2],
    [E_PAGE_TYPE.STAGE_EVAL_LIST]: ['stage_assess', 4],
    [E_PAGE_TYPE.EN_DESC_PAGE]: 'en_registed',
    [E_PAGE_TYPE.CAMP_SUMMARY_PAGE]: ['assess_mathe_finish', {}],
    [E_PAGE_TYPE.MSG_CENTER]: ['message_Notice', [[]]],
    [E_PAGE_TYPE.AGREEMENT_AUTHORIZE]: 'login_user_agreement',
  }
  // Object keys come back as text, and the router does not take a number's text, as '12' shows in
  // the next test; hence `Number(id)`.
  for (const [id, page] of Object.entries(pages)) {
    router.openH5View(Number(id))
    expect(await opened()).toEqual([page])
  }
  // These numbers lead to games, so they end in the replaced loader and show up in `games`, in the
  // order of the calls, instead of among the opened views.
  for (const id of [12, 13, 23, 24, 25]) router.openH5View(id)
  expect(games).toEqual(['onOpenPlayGround', 'onOpenZinnySpirit', 'pkSudoMain', 'openTower', 'openNibosMall'])
  expect(HomeData.instance().isPageAdviceToCastle).toBe(true)
})

test('a number that names no page says so', async () => {
  // 11 and 33 have no page, and '12' fails although the number 12 is known, so the type of the id
  // matters.
  for (const id of [11, 33, '12']) {
    router.openH5View(id)
    expect(await opened()).toEqual([['tips_view', expect.objectContaining({ str: `跳转未配置！id${id}` })]])
  }
  // These are passed over without a page and without the tip; one look after the loop covers all
  // five.
  for (const id of [0, null, undefined, 14, 15]) router.openH5View(id)
  expect(await opened()).toEqual([])
})

test.each([
  ['leads to its lessons', 1, 'myclass_main'],
  ['presents them', 0, 'course_new_intro'],
])('the way to the lessons of a child that had none %s, if payStatus is %d by now', async (_, payStatus, page) => {
  // Overrides the `payStatus` 1 of the setup, so the child is known to have no lessons. The
  // service's answer below then decides: 1 leads to `myclass_main`, 0 to `course_new_intro`.
  player.setUserInfo({ code: 200, dhash: 1, data: { payStatus: 0 } })
  host.service['/api_index.php/index/my/info'] = { id: 1, payStatus }
  host.service['/api_index.php/student/live/getReserveCard'] = {}
  HomeControl.instance().openMycourseView()
  const views = (await opened()).map((view) => (Array.isArray(view) ? view[0] : view))
  // Loading views may appear while the answer is awaited, and they are left out of the comparison.
  expect(views.filter((view) => !/loading/.test(`${view}`))).toEqual([page])
})

test('a tab of the home comes with nothing over it', async () => {
  const switchPage = vi.fn()
  engine.scripts.home_enter = { switchPage } as never
  HomeControl.instance().openHomeView()
  await settle()
  // `openHomeViewByTab` looks for a standing home only while these parameters are set. Without
  // them it would open the page anew and `switchPage` would not be called.
  HomeControl.instance().setmParamUI({} as never)
  HomeControl.instance().openRecordAIView(1)
  await settle()
  HomeControl.instance().openLeaveTip()
  await settle()
  expect(engine.seen).toBe('ai_view leave_remind_tip')
  router.openH5View(E_PAGE_TYPE.HOME_CLASS)
  await settle()
  expect(engine.seen).toBe('home_enter')
  expect(switchPage).toHaveBeenCalledExactlyOnceWith(2)
  // `HomeControl` outlives the test and would go on taking the home for open.
  HomeControl.instance().setmParamUI(undefined)
})

test('the icon of an activity leads where the activity says', async () => {
  const activity = { id: 1, actId: 1, endTime: 1, openUrl: 'https://x', openValue: 10, appletAppid: 'a' }
  // The type counts as text and as a number alike. `horizonalShow` 1 turns `isPortrait` to 0, and
  // type 2 takes `openValue` 10 as a page number, with the same result as the parents' class in
  // the first test.
  const cases: [object, unknown][] = [
    [{ openType: '1' }, ['open_link', { link: 'https://x', isPortrait: 1 }]],
    [{ openType: 1, horizonalShow: 1 }, ['open_link', { link: 'https://x', isPortrait: 0 }]],
    [{ openType: 2 }, ['parents_class', [null, false, 4]]],
    [{ openType: 4 }, ['open_applet', { appletAppid: 'a' }]],
    [{ openType: 3 }, ['activity_pop', [expect.objectContaining({ id: 1 }), 1]]],
  ]
  for (const [more, page] of cases) {
    HomeData.instance().popInfo = { ...activity, ...more }
    router.openActivityView()
    expect(await opened()).toEqual([page])
  }
})

test('a stage without a letter is shared as it is', async () => {
  COpenPage.openUpgradeChoicePop({ letterUrl: '' })
  expect(await opened()).toEqual([['upgrade_share', { data: { letterUrl: '' }, mode: 'noLetter' }]])
})

test('a host that shows the programming course itself leaves the home where it is', async () => {
  // Stubbed as well as watched, so a call would be counted without closing anything.
  const close = vi.spyOn(HomeControl.instance(), 'closeHomeView').mockImplementation(() => {})
  const can = vi.spyOn(player, 'getUpdateCheckNew').mockReturnValue(false)
  HomeControl.instance().openProgram()
  expect(await opened()).toEqual([])
  can.mockReturnValue(true)
  HomeControl.instance().openProgram()
  expect(await opened()).toEqual(['open_program_view'])
  expect(close).not.toHaveBeenCalled()
  // Gives the singletons their real methods back for the tests that follow; the setup replaces the
  // game loader again before each.
  vi.restoreAllMocks()
})

test('a tapped notification is reported, opens its page and lifts the cover, also when the page fails', async () => {
  const jumps = messageNoticePublicFunc.instance()
  // Gives the last part of each requested path, and how often the host was told to lift the cover.
  const heard = () => {
    const paths = (host.heard('requestData') as { path: string }[]).map(({ path }) => path.split('/').at(-1))
    return [paths, host.heard('remove_trans_anmation').length]
  }
  // Puts a tip on the screen first, so that the empty tips layer below proves that the jump
  // cleared it.
  HomeControl.instance().openLeaveTip()
  await settle()
  jumps.openPageView('push', 0, 2, 4)
  await settle()
  expect([heard(), engine.getLength(E_UI_TYPE.TIPS)]).toEqual([[['handler'], 1], 0])
  // The tip opened above is still in the record, so the page is looked for among several views.
  expect(await opened()).toContainEqual(['topic_assessment_fold', expect.objectContaining({ step: 4 })])

  // The page cannot open now, yet the cover must still be lifted once. With an empty first
  // argument nothing is reported, so the list of requests stays empty.
  engine.broken.add('my_live_couse')
  jumps.openPageView('', 0, 2, 5)
  await settle()
  expect(heard()).toEqual([[], 1])
  jumps.openPageView('push', 0, 2, 12)
  expect(games).toEqual(['onOpenPlayGround'])
  await opened()

  jumps.openPageView('', 0, 3, 0, 'https://a.test/', 'chEvaReport')
  expect(await opened()).toEqual([['open_link', { link: 'https://a.test/', isPortrait: 1, type: 'chEvaReport' }]])
  // None of these pairs opens anything, not even the last, where type and event are both
  // undefined.
  for (const [type, event] of [[1], [2, 1], [2, 11], [4, 2], []]) jumps.openPageView('', 0, type, event)
  expect(await opened()).toEqual([])
})
