/*
 * Checks that a tap whose page depends on a server's answer opens nothing if another page has come
 * up meanwhile, and that the same tap works afterwards. Each row of `WAYS` gives the page
 * expected, the tap and the data the service sends; one test at the end runs them all.
 * `answerLate` holds back the answers and leaves in `answer` the function that releases them, so
 * it has to run before the tap.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../clock/clock'
import type { PageRequest } from '../core/layout/opens'
import { CPlayerInfo } from '../core/session/CPlayerInfo'
import { terrok } from '../terrok/terrok'
import type { FakeHost } from '../terrok/testing/fake_host'
import { page, settle, start } from '../terrok/testing/start'
import { E_UI_TYPE } from '../terrok/ui/open_request'
import { openChineseResult } from './check_and_evaluate/chinese_result'
import { CEnOpenPage } from './en_main_ui/CEnOpenPage'
import { HomeModel } from './home/HomeModel'
import { HomeStudy } from './home/HomeStudy'
import { openBooking } from './home/openers/booking'
import { UIHelper } from './lesson/UIHelper'
import { openBigLive } from './main_ui/big_live'
import { CGameInfo } from './mini_game/CGameInfo'
import { goDailyWorkJudge, openDailyMap } from './mini_game/class_exercise/daily_gate'
import { enterMap } from './mini_game/class_exercise/enter_map'
import { getInterfaceData } from './mini_game/openers/lessons'
import { openOldStore, openTask } from './mini_game/openers/park'
import { openSpriteWnd } from './mini_game/qlSprite/openers'
import { MyClassControl } from './myclass/MyClassControl'
import { openRequest } from './open_page'

vi.mock('../engine/sound/sound', () => ({ sound: { stopAll: vi.fn(), play: vi.fn(), playMusic: vi.fn() } }))
vi.mock('../engine/loader/loader', async () => {
  // Imported inside the factory because Vitest hoists `vi.mock` above the file's own imports.
  const { readFileSync } = await import('node:fs')
  // Reads the real files, with a path relative to the working directory: the tests must be started
  // from the folder that holds `public`.
  return { loader: { fresh: async (path: string) => JSON.parse(readFileSync(`public/${path}`, 'utf8')) } }
})

const here = page('here', E_UI_TYPE.LAYER_2)
const study = () => HomeStudy.instance()
/**
 * Looked up at each tap, since the instance is destroyed before every test and a stored one would
 * be stale.
 */
const games = () => CGameInfo.instance()

/** Ways that ask the server first: what the child taps, where it leads, and what the servers say, whichever is asked. */
const WAYS: [page: string, tap: () => unknown, answer?: object][] = [
  ['big_live_sign', () => openBigLive()],
  ['open_link', () => openBooking('https://book.test'), { tempToken: 'a' }],
  ['type_guide', () => HomeModel.instance().reqStageEvaInfo(), { evaInfo: {} }],
  ['en_registed', () => HomeModel.instance().reqLockOrvuUser()],
  ['en_open_preReview', () => CEnOpenPage.openPreReviewCourse({} as never)],
  ['en_open_video', () => CEnOpenPage.openClassGuideVideo(), { url: 'film' }],
  ['open_chinese_evaluation_result', () => openChineseResult(1)],
  ['open_chinese_evaluation_result', () => getInterfaceData(1)],
  ['live_course', () => UIHelper.enbleNativeLiveCourse({ liveId: 1 }), { cpbUse: 1 }],
  ['makeup_missed_lesson', () => UIHelper.enableLearnAICourse({}), { courseConfig: { recordChapterConfig: {} } }],
  ['course_new_intro', () => MyClassControl.ins().openCourseDescPage(), { courseContent: [], reserveCard: {} }],
  ['myclass_sign', () => MyClassControl.ins().openMyClassSignTip(1), []],
  ['tower', () => study().judgeTowerWorldAni()],
  ['mainSprite', () => study().onOpenZinnySpirit(), { status: 0, level: 5 }],
  ['mainSprite', () => openSpriteWnd(), { level: 5 }],
  ['game_task', () => openTask()],
  ['store_mian', () => openOldStore(1), { normal: [] }],
  ['daily', () => goDailyWorkJudge(() => openRequest(page('daily', E_UI_TYPE.LAYER_2) as PageRequest)), { grade: 2 }],
  ['daily_map', () => openDailyMap(openRequest)],
  ['infant_1', () => enterMap({ from: here, step: 3 }), { mapCode: 'infant_1' }],
  ['open_dailyPractice_park', () => games().dailyInfo.playLevel({ step: 2, level: 1 }), { playId: 5 }],
]

let host: FakeHost
let answer: () => void

beforeEach(async () => {
  ;({ host } = await start())
  // These checks say yes whatever the child's record holds, so the outcome turns on the page that
  // comes between.
  vi.spyOn(CPlayerInfo.instance(), 'getStudentPayStatus').mockReturnValue(true)
  vi.spyOn(CPlayerInfo.instance(), 'getUpdateCheck').mockReturnValue(true)
  vi.spyOn(CPlayerInfo.instance(), 'getUpdateCheckNew').mockReturnValue(true)
  CGameInfo.destroy()
  await terrok.openUI(here)
  clock.advance(1000)
})
afterEach(() => void vi.restoreAllMocks())

/**
 * Drops names with "loading" anywhere or "_bg" at the end: `show_loading_animation` goes,
 * `daily_map` stays.
 */
const opened = () =>
  (host.heard('requestOpenView') as { subModule: string }[])
    .map(({ subModule }) => subModule)
    .filter((name) => !/loading|_bg$/.test(name))

function answerLate(data: object) {
  const arrival = new Promise<void>((arrive) => (answer = arrive))
  // The proxy gives the same handler for any path, so a row needn't say which service its way
  // asks.
  host.service = new Proxy({}, { get: () => () => arrival.then(() => ({ code: 200, data, msg: '' })) })
}

test.each(WAYS)('%s does not open over another page, and the next tap leads there', async (name, tap, data = {}) => {
  const elsewhere = page('elsewhere', E_UI_TYPE.LAYER_3)
  const go = async (meanwhile = async () => {}) => {
    answerLate(data)
    // Forgets what was opened before, `here` included, so that `opened` tells of this run alone.
    host.received.length = 0
    // Some also tell their caller that nobody has seen it.
    Promise.resolve(tap()).catch(() => {})
    clock.advance(100)
    // Has to come before the answer: the other page must be standing when the way learns what it
    // asked for.
    await meanwhile()
    answer()
    await settle()
    return opened()
  }
  // Exactly one page, the one opened in between. The second run only has to contain the expected
  // name, as a way may open something else besides.
  expect(await go(() => terrok.openUI(elsewhere))).toEqual(['elsewhere'])
  // Puts `here` on top again, so the second tap starts from where the first did.
  await terrok.closeUI(elsewhere)
  expect(await go()).toContain(name)
})
