/*
 * Runs the openers of the playground, the pet's home, the task board and the lessons against a
 * fake host, and checks which pages they ask for, with which parameters and pictures. Before each
 * test a new host starts and the game state is dropped. A test then sets the clock, the device
 * class, the pet or the server's answers, calls an opener, and reads the result from the host's
 * record of opened views or from a spy on `terrok.openUI`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { EVENT_OPEN_RURIRE } from '../../../common/events'
import { E_DAY } from '../../../common/playground/playground'
import { EventNotice } from '../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import type { FakeHost } from '../../../terrok/testing/fake_host'
import { settle, start } from '../../../terrok/testing/start'
import { CGameInfo } from '../CGameInfo'
import { getCloseQlSpriteParam, getOpenSpriteWnd, openCleanMode } from '../qlSprite/openers'
import { showGlobalTouchLayer, viewResults } from './lessons'
import { openPlayGround, openTask } from './park'

// Loaded late, it could come when the test is over.
vi.mock('../../../core/sound/say_alone', () => ({ sayAlone: vi.fn() }))

const player = CPlayerInfo.instance()

let host: FakeHost
/** What the playground's server answers, by path. */
let park: Record<string, unknown>

// `park` is the host's own `service` object, so an answer that a test writes there reaches the
// requests. `CGameInfo` is destroyed because tests put their own functions on its members, which
// `restoreAllMocks` would not undo.
beforeEach(async () => {
  ;({ host } = await start())
  for (const loading of ['show', 'dismiss']) host.views[`${loading}_loading_animation`] = { returnCode: 0 }
  park = host.service
  CGameInfo.destroy()
})
afterEach(() => void vi.restoreAllMocks())

interface Opened {
  subModule: string
  param?: unknown
}
/**
 * Drops views with "loading" anywhere in their name or `_bg` at its end, so that lists of expected
 * pages name only what the opener itself was meant to show.
 */
const opened = () =>
  (host.heard('requestOpenView') as Opened[]).filter(({ subModule }) => !/loading|_bg$/.test(subModule))
const pages = () => opened().map(({ subModule }) => subModule)

// The times lie just outside the day: 05:59 is still night, 18:01 is night again. Class 0 gets the
// static map with 7 pictures at either time.
test.each<[string, number, E_DAY, string, number]>([
  ['05:59', 2, E_DAY.NIGHT, 'night/map_cb_night', 14],
  ['12:00', 2, E_DAY.DAY, 'day/map_cb', 13],
  ['12:00', 0, E_DAY.DAY, 'map_day_1024_2_static_v2', 7],
  ['18:01', 0, E_DAY.NIGHT, 'map_night_1024_2_static_v2', 7],
])('the playground at %s on a device of class %d', async (time, performance, day, first, count) => {
  // Without a zone the text is read as local time, so the hour is the same wherever the test runs.
  vi.spyOn(player, 'getNowDate').mockReturnValue(new Date(`2024-05-06T${time}:00`))
  vi.spyOn(player, 'getMachinePerformance').mockReturnValue(performance)
  const { terrok } = await import('../../../terrok/terrok')
  const open = vi.spyOn(terrok, 'openUI')
  let enter: (() => unknown) | undefined
  // Plays the home page's part: `openPlayGround` only emits an opener, and nothing may open until
  // that is called.
  EventNotice.instance().AddNotice(EVENT_OPEN_RURIRE, test, (opener) => (enter = opener))
  openPlayGround()
  expect(open).not.toHaveBeenCalled()
  await enter!()
  const { page, params, image = [] } = open.mock.calls[0][0]
  expect([page, params, image.length]).toEqual(['property', [day, false, undefined], count])
  expect(image[0]).toContain(first)
})

// Level 3 gets `qlOne`, unless the child is a tester, the device is slow or `whole` is given. An
// unknown level counts as grown.
test.each<[string, number | undefined, number, boolean, string | undefined, string, number]>([
  ['a seedling', 3, 2, false, undefined, 'qlOne', 20],
  ['a grown pet', 4, 2, false, undefined, 'mainSprite', 23],
  ['a slow device', 4, 0, false, undefined, 'mainSprite_low', 9],
  ['a tester', 2, 1, true, undefined, 'mainSprite', 23],
  ["a seedling's first day as a pet", 3, 2, false, 'noSound', 'mainSprite', 23],
  ['the same on a slow device', 3, 0, false, 'noSound', 'mainSprite_low', 9],
  ['a pet not known yet', undefined, 2, false, undefined, 'mainSprite', 23],
])("the pet's home: %s", (_, level, performance, isAdmin, whole, page, pictures) => {
  const { getQlInfo, redDocInfo } = CGameInfo.instance()
  getQlInfo.getLevel = () => level
  redDocInfo.isAdmin = () => isAdmin
  vi.spyOn(player, 'getMachinePerformance').mockReturnValue(performance)
  player.setDayType(E_DAY.NIGHT)
  const request = getOpenSpriteWnd(whole)
  expect([request.page, request.image!.length]).toEqual([page, pictures])
  expect(request.image!.every((path) => !path.includes('_day_'))).toBe(true)
})

// The device turns slow after the home opened. Choosing the page afresh would give
// `mainSprite_low` and leave `mainSprite` standing.
test('the home that is open is the one that closes', async () => {
  const performance = vi.spyOn(player, 'getMachinePerformance').mockReturnValue(2)
  const { terrok } = await import('../../../terrok/terrok')
  await terrok.openUI(getOpenSpriteWnd('noSound'))
  performance.mockReturnValue(0)
  expect(getCloseQlSpriteParam().page).toBe('mainSprite')
})

// The first call comes before the pet's data and opens the washing. The second finds `sleep: 1`
// and opens the home with a message instead.
test('a pet that sleeps is shown, not washed', async () => {
  const { getQlInfo } = CGameInfo.instance()
  openCleanMode()
  getQlInfo.initData(undefined, { level: 5, sleep: 1 })
  openCleanMode()
  await settle()
  expect(pages()).toEqual(['cleanMode', 'mainSprite', 'common_win'])
})

// `openTask` is awaited before `pages()` is read, as array items are evaluated in order. Without
// tasks the board stays shut and a tip shows.
test.each([
  [{ allTaskList: [] }, true, ['game_task']],
  [undefined, false, ['tips_view']],
])('the task board with %j', async (tasks, stands, shown) => {
  park['app/task/index'] = tasks
  expect([await openTask(), pages()]).toEqual([stands, shown])
})

// `toMatchObject` also compares the length of arrays, so a touch layer opened for the empty event
// name would fail here.
test('what the host shows gets all that is known about it; nothing waits for a tap that no one hears', async () => {
  host.views.open_chinese_evaluation_result = { returnCode: 0 }
  viewResults({ score: 9 }, 7)
  showGlobalTouchLayer('')
  await settle()
  expect(opened()).toMatchObject([
    { subModule: 'open_chinese_evaluation_result', param: { score: 9, evaId: 7, categoryId: 2 } },
  ])
})
