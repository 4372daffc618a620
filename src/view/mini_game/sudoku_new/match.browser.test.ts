/*
 * Plays a match on its real page by sending the events of solved puzzles, while the host's answer
 * to the end request is held back. In that gap more events and a tap on the way back arrive, and
 * none may end the match again or change its count. Only then does the test give the answer and
 * look at the settling page.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../clock/clock'
import { EVENT_CLOSE_TWO_PK, EVENT_SUDO_CLEAR, EVENT_SUDO_CROSS } from '../../../common/playground/game_events'
import { E_NEW_SUDOKU_TYPE, E_RANK } from '../../../common/playground/sudoku'
import { EventNotice } from '../../../core/event/EventNotice'
import { stage } from '../../../engine/stage'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { fillRegistry } from '../../../start/registry'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../../testing'
import { soduku_control } from './soduku_control'

const { JUCHI } = E_NEW_SUDOKU_TYPE
const END = '/app/gameSudoku/end'

let client: Client
let answer: (end: unknown) => void

beforeAll(async () => {
  await stage.open({ width: 2048, height: 1536 })
  fillRegistry()
  stage.view.renderable = false
})
beforeEach(async () => {
  client = await startPages({ soduku_control })
  // The promise stays open until a test calls `answer`; each test gets a new one.
  client.host.service[END] = new Promise((resolve) => (answer = resolve))
})
afterEach(() => void vi.restoreAllMocks())

/**
 * Time moves in steps of 100 ms with a pause after each, so that promises settled by one timer can
 * set the next.
 */
async function pass(ms: number) {
  for (let i = 0; i < ms; i += 100) {
    clock.advance(100)
    await settle()
  }
}

const emit = (name: string) => EventNotice.instance().Emit(name)
async function solve(puzzles: number) {
  for (let i = 0; i < puzzles; i++) {
    emit(EVENT_SUDO_CLEAR)
    emit(EVENT_SUDO_CROSS)
    await pass(300)
  }
}
const opened = (page: string) => client.asked.filter((one) => one.page === page).map(({ params }) => params)
const ends = () => client.host.requests.filter(({ path }) => path === END).length

test.each([
  ['all three puzzles', 3],
  ['one', 1],
])('a match ends once after %s, however a child taps while the answer is late', async (_, solved) => {
  const game = { SudokuNewTypeEnumStr: JUCHI, OpenUiPageNum: 4, NewSudoDifEnum: E_RANK.MID }
  const match = await client.open<soduku_control>('soduku_control', E_UI_TYPE.LAYER_3, game)
  await CGameInfo.instance().getNewSoduInfo.checkIsLoadConfig(JUCHI, false)
  await pass(300)
  await solve(solved)
  emit(EVENT_CLOSE_TWO_PK)
  await pass(300)
  // Remembered after the end, to show that the late verdict doesn't count.
  const { customs } = soduku_control
  // A verdict that was on its way, and the way back once more.
  await solve(1)
  match.btnAllBack.event('click', undefined as never)
  emit(EVENT_CLOSE_TWO_PK)
  await pass(300)
  expect([ends(), opened('exit_game'), soduku_control.customs]).toEqual([1, [], customs])
  answer({ credit: 7.2 })
  await pass(300)
  // A credit of 7.2 is shown as 7, and the list must hold exactly one page.
  expect(opened('pk_settle')).toMatchObject([{ numScore: 7, cross: solved }])
})
