/*
 * Drives the sudoku menu in a browser, with a faked service and a clock that the tests push on
 * themselves. Stage and registry are set up once; the client, its answers and the spies are new
 * for each test. A test changes answers in `client.host.service`, before `begin` if the menu's
 * first request is to meet them, lets time go by with `pass`, and then reads the list's cells or
 * the pages that the client was asked for.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { clock } from '../../../clock/clock'
import { EVENT_UPDATE_TICKETS_NUMBER } from '../../../common/playground/game_events'
import { SUDOKU_KINDS } from '../../../common/playground/sudoku'
import { EventNotice } from '../../../core/event/EventNotice'
import { isLoading } from '../../../core/tools/overlays'
import { finger } from '../../../engine/pointer/finger'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { fillRegistry } from '../../../start/registry'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../../testing'
import { nsudo_main } from './nsudo_main'

/**
 * Every difficulty open and without stars. `subGameType` counts from 1, so row 3 of the menu is
 * kind 4; the level is simply the rank.
 */
const open = SUDOKU_KINDS.flatMap(({ entries }, row) =>
  entries.map(({ rank }) => ({ subGameType: row + 1, status: 1, bestMark: 0, level: rank })),
)

const [LEVELS, PLAY] = ['/app/gameSudoku/progress', '/app/gameSudoku/play']

let client: Client

beforeAll(async () => {
  await page.viewport(1024, 768)
  await stage.open({ width: 2048, height: 1536 })
  fillRegistry()
  stage.view.renderable = false
})
beforeEach(async () => {
  client = await startPages({ nsudo_main })
  Object.assign(client.host.service, { [LEVELS]: open, [PLAY]: { playId: 1, gameType: 5, remainTicket: 3 } })
  vi.spyOn(CGameInfo.instance(), 'checkRes').mockReturnValue(true)
  vi.spyOn(sound, 'play')
})
afterEach(() => void vi.restoreAllMocks())
afterAll(() => page.viewport(1280, 720))

/**
 * Steps of 100 ms with a `settle` after each, so that a timer started by an answer can still run
 * within the same wait. 250 would become 300, and 0 moves nothing.
 */
async function pass(ms: number) {
  for (let i = 0; i < ms; i += 100) {
    clock.advance(100)
    await settle()
  }
}
const begin = async () => {
  const menu = await client.open<nsudo_main>('nsudo_main', E_UI_TYPE.LAYER_2)
  await pass(1000)
  return menu
}
test.each([
  ['taps on comes to that game alone', (menu: nsudo_main) => [menu.btnHelp, menu.btnOpenGrade], ['soduku_control']],
  ['leaves gets none', (menu: nsudo_main) => [menu.btnClose], []],
])('whoever chooses a game and %s', async (_, buttons, games) => {
  const menu = await begin()
  let answer = (_play: unknown) => {}
  const play = client.host.service[PLAY]
  // The play is held back until `answer` is called, so the buttons are tapped while it is still on
  // its way. The promise sets `answer` at once, before the first tap.
  client.host.service[PLAY] = new Promise((resolve) => (answer = resolve))
  finger.tap(menu.mList.getCell(3)!.listAll.getCell(0)!.button)
  await pass(300)
  for (const button of buttons(menu)) {
    finger.tap(Object.assign(button, { width: 90, height: 90 }))
    await pass(300)
  }
  answer(play)
  await pass(300)
  const opened = client.asked.map((one) => one.page).filter((name) => !/^layer/.test(name))
  expect(opened).toEqual(['nsudo_main', ...games])
  expect(isLoading()).toBe(false)
})

test('a menu that looks for news by itself, and finds none, stays in the hand that has just come', async () => {
  const menu = await begin()
  const { array, scroll } = menu.mList
  scroll.value = 30
  menu.onPageUnfold(true)
  await pass(600)
  expect([menu.mList.array === array, scroll.value]).toEqual([true, 30])
})

test.each([
  ['late', () => pass(0).then(() => open)],
  ['senseless', () => ({ 1: 'x' })],
  ['lost', () => 500],
])('levels whose answer is %s leave the menu as it is, silent under a game', async (_, answer) => {
  const menu = await begin()
  const rows = menu.mList.array
  client.host.service[LEVELS] = answer()
  menu.onPageUnfold()
  // There is no await since the unfolding, so the menu is folded again before even the quickest
  // answer can arrive.
  menu.onPageFold()
  vi.mocked(sound.play).mockClear()
  await pass(30_000)
  expect([menu.mList.array === rows, vi.mocked(sound.play).mock.calls]).toEqual([true, []])
})

test.each([false, true])('a difficulty that was won opens, also if the child drags the list (%s)', async (drags) => {
  const won = open.findLast(({ subGameType }) => subGameType === 4)!
  client.host.service[LEVELS] = open.map((one) => (one === won ? { ...one, status: 0 } : one))
  const menu = await begin()
  client.host.service[LEVELS] = open
  menu.onPageUnfold()
  await pass(700)
  // Looked up at each use, so that every check reads the cell the list holds at that moment.
  const entry = () => menu.mList.getCell(3)!.listAll.getCell(SUDOKU_KINDS[3].entries.length - 1)!
  expect([entry().imgLock.visible, entry().imgLock.rotation !== 0]).toEqual([true, true])
  if (drags) finger.swipe(entry(), { x: 900, y: 500 })
  else await pass(2000)
  expect([entry().imgLock.visible, entry().imgMask.visible]).toEqual([false, false])
  await pass(600)
  finger.tap(entry().button)
  await pass(300)
  expect(client.asked.at(-1)!.page).toBe('soduku_control')
})

test.each([
  [120, 1],
  [1288, 0.875],
  [12880, 0.7],
])('%d tickets stand between the ticket and the plus', async (tickets, scale) => {
  vi.spyOn(CGameInfo.instance(), 'tickets', 'get').mockReturnValue(tickets)
  const { fontQosNum } = await begin()
  EventNotice.instance().Emit(EVENT_UPDATE_TICKETS_NUMBER)
  expect([fontQosNum.value, fontQosNum.scaleX]).toEqual([`${tickets}`, scale])
})

test('a menu that got no levels asks until it has some', async () => {
  client.host.service[LEVELS] = 500
  const menu = await begin()
  // From here on the service has levels, but nobody tells the menu: the rows can come only from
  // its own asking.
  client.host.service[LEVELS] = open
  expect(menu.mList.array).toHaveLength(0)
  await pass(8000)
  expect(menu.mList.array).toHaveLength(SUDOKU_KINDS.length)
})
