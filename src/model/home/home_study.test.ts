/*
 * Drives the shared `HomeStudy` against a fake host and checks which packages a room needs, when a
 * download starts, which door the daily practice and the pet lead to, and what becomes of a wish
 * once the child or the client changes. `beforeEach` starts the host and sets region and packages;
 * each test then adds its own answers before it calls the method. Most of these calls aren't
 * awaited, so `settle` has to stand between them and what is expected. Results are read from the
 * pages asked of the host and from the calls of `arrived`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { EVENT_DOWNLOAD_RESOURCE_END } from '../../common/events'
import { E_GAME_PAGE, type GamePage } from '../../common/playground/playground'
import { AREA_TYPE } from '../../common/region'
import { EventNotice } from '../../core/event/EventNotice'
import { AreaConfig } from '../../core/session/AreaConfig'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { ServerReply } from '../../terrok/request/envelope'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { HomeStudy } from './HomeStudy'

const { GAME_MAINCITY, WISDOM_CASTLE, NIBOS_MALL, DAILY_PRACTICE, ORVUS_ENGLISH } = E_GAME_PAGE

let host: FakeHost
/**
 * Both are taken once for all tests. Where a test mocks `CPlayerInfo.instance`, the code under
 * test gets that test's session and not `player`.
 */
const study = HomeStudy.instance()
const player = CPlayerInfo.instance()
/**
 * Is both owner and handler of the notice that a download has ended, so its calls count those
 * notices. It outlives each test and must be cleared before the next.
 */
const arrived = vi.fn()

beforeEach(async () => {
  ;({ host } = await start())
  for (const loading of ['show', 'dismiss']) host.views[`${loading}_loading_animation`] = { returnCode: 0 }
  AreaConfig.instance().areaType = AREA_TYPE.CHINA
  player.setAppConfig(configOf('student_h5_script', 'exercise_h5_res', 'add_h5_resource', 'rurire_h5_res'))
  arrived.mockClear()
  EventNotice.instance().AddNotice(EVENT_DOWNLOAD_RESOURCE_END, arrived, arrived)
})
afterEach(() => void vi.restoreAllMocks())

/**
 * A package's version is its place in the list: the fourth name gets "3". Thus a version tells
 * which entry was picked.
 */
const configOf = (...names: string[]) => ({
  code: 200,
  data: { res_list: names.map((name, i) => ({ name, version: `${i}` })) },
})

interface Opened {
  module: string
  subModule: string
  param?: { res_list?: { name: string; version: string }[] }
}
/** Pages that were opened, but for the loading animation and short texts. */
const opened = () =>
  (host.heard('requestOpenView') as Opened[]).filter(({ subModule }) => !/loading|tips_view|_bg$/.test(subModule))
const pages = () => opened().map(({ subModule }) => subModule)

test.each<[GamePage, string]>([
  [GAME_MAINCITY, 'rurire_h5_res 3, add_h5_resource 2'],
  [NIBOS_MALL, 'rurire_h5_res 3, add_h5_resource 2'],
  [WISDOM_CASTLE, 'exercise_h5_res 1, rurire_h5_res 3, add_h5_resource 2'],
  [DAILY_PRACTICE, 'exercise_h5_res 1, rurire_h5_res 3, add_h5_resource 2'],
  [ORVUS_ENGLISH, 'student_h5_english 5'],
])('%s needs %s', async (target, needed) => {
  // `add_h5_resource` stands at 2 and again at 4; the rows expect version 2, so the first entry
  // counts.
  const names = ['student_h5_script', 'exercise_h5_res', 'add_h5_resource', 'rurire_h5_res', 'add_h5_resource']
  player.setAppConfig(configOf(...names, 'student_h5_english'))
  study.loadPlayGameRes(target)
  await settle()
  const [{ subModule, param }] = opened()
  expect(subModule).toBe('downloadNotNecessaryResource')
  expect(param!.res_list!.map(({ name, version }) => `${name} ${version}`).join(', ')).toBe(needed)
  // The room is remembered while its packages are still on their way, and no end has been
  // announced.
  expect([study.getPageName(), arrived.mock.calls.length]).toEqual([target, 0])
})

test.each([
  ['Android', '2.2.5', false, false],
  ['Android', '2.2.6', false, true],
  ['Android', '2.2', false, true],
  ['iOS', '2.4.1', false, false],
  ['iOS', '2.4.10', false, true],
  ['iOS', '2.4.1', true, true],
  ['win', '1.0.0', false, true],
])('%s %s, abroad %s, downloads: %s', async (platform, version, isAbroad, downloads) => {
  Object.assign(host.nativeInfo!, { platform, version })
  const session = new CPlayerInfo()
  vi.spyOn(CPlayerInfo, 'instance').mockReturnValue(session)
  if (isAbroad) AreaConfig.instance().areaType = AREA_TYPE.OVER_SEAS
  study.downLoadRes([{ name: 'rurire_h5_res', version: '1' }])
  // An empty list opens no page and announces its end at once. A refused download does the same,
  // hence 0 pages and 2 notices; one that starts leaves 1 page and only this call's notice.
  study.downLoadRes([])
  await settle()
  expect([pages().length, arrived.mock.calls.length]).toEqual(downloads ? [1, 1] : [0, 2])
})

const step = (grade?: number | null): ServerReply => ({ code: 200, data: { grade } })

// Only a grade of null counts as no evaluation; a missing grade leads to the map like 3 does.
// Without any answer nothing opens.
test.each<[string, 0 | 1, ServerReply | undefined, Record<string, unknown>, string[]]>([
  ['nobody pays', 0, step(2), {}, ['common_win']],
  ['somebody has just paid', 0, step(3), { paid: true }, ['daily_map']],
  ['no evaluation yet', 1, step(null), {}, ['select_evaluation']],
  ['no evaluation, and the child said so', 1, step(null), { eva_win_show: 'true' }, ['daily_map']],
  ['a low one', 1, step(1), { low_level: false }, ['low_evaluation']],
  ['a low one, and the child knows', 1, step(1), { low_level: true }, ['daily_map']],
  ['any other', 1, step(3), {}, ['daily_map']],
  ['a step without a grade', 1, { code: 200, data: { other: 1 } }, {}, ['daily_map']],
  ['no answer', 1, undefined, {}, []],
])('daily practice, %s', async (_, payStatus, evaluation, flags, doors) => {
  Object.assign(host.nativeInfo!, { version: '9.0.0' })
  const session = new CPlayerInfo()
  session.setUserInfo({ code: 200, dhash: 1, data: { payStatus } })
  vi.spyOn(CPlayerInfo, 'instance').mockReturnValue(session)
  host.service['/api_index.php/student/Rurire_Daily_Work/getEvaStep'] = evaluation
  host.service['/app/settings/flag'] = ({ name }: { name: string }) => flags[name]
  // In the row with `paid` the session still holds 0 while this answers 1, and the map opens: what
  // is asked anew outweighs what was known.
  host.service['/api_index.php/index/my/info'] = { id: 1, payStatus: flags.paid ? 1 : payStatus }
  study.goDailyWorkJudge()
  await settle()
  expect(pages()).toEqual(doors)
})

test('a door that one child knocked at does not open for the next', async () => {
  host.service['/app/trans/status'] = { status: 2 }
  // State 2 would open `jg_win`, but the child is dropped before the answer is dealt with, so the
  // wish has lapsed.
  study.onOpenZinnySpirit()
  player.setPlayerInfo(undefined)
  await settle()
  expect(pages()).toEqual([])
})

test.each([
  [0, ['mainSprite']],
  [1, ['mainSprite']],
  [2, ['jg_win']],
  [7, []],
  [undefined, []],
])("the pet's state %s opens %s", async (status, doors) => {
  vi.spyOn(player, 'getMachinePerformance').mockReturnValue(2)
  // States 0 and 1 ask for the level before the pet's home opens; if that failed, no page would
  // open.
  host.service['/app/sprite/level'] = { level: 4 }
  if (status !== undefined) host.service['/app/trans/status'] = { status }
  study.onOpenZinnySpirit()
  await settle()
  expect(pages()).toEqual(doors)
})

test('where the child waited to go is known after the host has begun the client anew', async () => {
  CPlayerInfo.instance().setUserId(7)
  study.loadPlayGameRes(NIBOS_MALL)
  await settle()
  // A second instance remembers no room itself, so the wish must come from what was kept outside
  // it. Taking it uses it up: the second call finds nothing.
  const again = new (HomeStudy as unknown as new () => HomeStudy)()
  expect([again.getPageName(), await again.takeOldWish(), await again.takeOldWish()]).toEqual([
    undefined,
    NIBOS_MALL,
    undefined,
  ])
  // Whoever has chosen something else meanwhile is asked for nothing old.
  expect(await study.takeOldWish()).toBeUndefined()
})
