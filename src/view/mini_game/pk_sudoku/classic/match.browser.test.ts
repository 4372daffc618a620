/*
 * Plays sudoku matches from opening to settlement, with finger gestures and a test clock, against
 * a host whose answers the tests choose. `begin` opens a match, `fill` drags digits into the board
 * on top, `confirm` presses its button and `leave` walks through both questions. What comes of it
 * is read from the pages asked for, the requests sent and the names of open pages. The puzzles are
 * got once, before the first test; later calls of `setSudu` do nothing.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { clock } from '../../../../clock/clock'
import { PK_SELT_YES } from '../../../../common/playground/game_events'
import { EventNotice } from '../../../../core/event/EventNotice'
import type { Node } from '../../../../engine/node'
import { finger } from '../../../../engine/pointer/finger'
import { Template } from '../../../../engine/skeleton/template'
import { stage } from '../../../../engine/stage'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import { cellsOf, digitOf, OPEN, piecesOf } from '../../../../model/mini_game/sudoku_new/board'
import { fillRegistry } from '../../../../start/registry'
import { terrok } from '../../../../terrok/terrok'
import { E_UI_TYPE } from '../../../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../../../testing'
import { exit_game } from '../exit_game'
import { jiang_qos } from '../jiang_qos'
import { time_out } from '../time_out'
import { pk_game_main } from './pk_game_main'
import type { sudo4x4_1 } from './sudo4x4_1'

/**
 * Eager, so that the classes are here before the tests start. The merged object has the export
 * names as keys, and by these the match asks for its boards.
 */
const files = import.meta.glob<Record<string, new () => Node>>('./sudo*.ts', { eager: true })
const boards = Object.assign({}, ...Object.values(files)) as Record<string, new () => Node>
type Board = sudo4x4_1

const END = '/app/game/end'

let client: Client

beforeAll(async () => {
  await page.viewport(1024, 768)
  await stage.open({ width: 2048, height: 1536 })
  fillRegistry()
  stage.view.renderable = false
  await CGameInfo.instance().pk.setSudu()
})
beforeEach(async () => {
  // No figure can be had: boards are judged all the same.
  vi.spyOn(Template.prototype, 'load').mockImplementation(async function (this: Template) {
    // The flag, the event and the `false` go together: whoever checks later, listens or awaits
    // learns of the failure.
    this.failed = true
    this.event('failed')
    return false
  })
  client = await startPages({ ...boards, pk_game_main, jiang_qos, exit_game, time_out })
  // The fraction is on purpose: the match rounds down, so the settlement must get 12.
  client.host.service[END] = { credit: 12.7 }
  const { pk } = CGameInfo.instance()
  // Only watched, the real method still runs; `solution` reads its recorded results.
  vi.spyOn(pk, 'getSudoFun')
  // The puzzles are here.
  vi.spyOn(pk, 'setSudu').mockResolvedValue()
})
afterEach(async () => {
  // An open match closes on this notice and stops its clock. That needs time to pass, and comes
  // before the spies are taken away.
  EventNotice.instance().Emit(PK_SELT_YES, false)
  await pass(500)
  vi.restoreAllMocks()
})
afterAll(() => page.viewport(1280, 720))

/**
 * Goes in steps of 100 ms and settles after each, so a timer started by an awaited answer still
 * runs within the same call. Other spans are rounded up: 250 becomes 300.
 */
async function pass(ms: number) {
  for (let i = 0; i < ms; i += 100) {
    clock.advance(100)
    await settle()
  }
}

const begin = async (difLevel: number) => {
  const match = await client.open<pk_game_main>('pk_game_main', E_UI_TYPE.LAYER_2, { difLevel })
  await pass(1100)
  return match
}
const board = () => stage.children.find(({ name }) => name.startsWith('sudo')) as Board | undefined
const isOpen = (name = '') => !!client.find(name)
/** What the match told the server about its end. */
const ends = () => client.host.requests.flatMap(({ path, body }) => (path === END ? [body.result] : []))
const given = (page: string) => client.asked.filter((asked) => asked.page === page).map(({ params }) => params)
/**
 * The last call counts, as the match itself asks for a puzzle before its first board opens.
 */
const solution = () => vi.mocked(CGameInfo.instance().pk.getSudoFun).mock.results.at(-1)!.value!.rightArr
/** The upper one of a digit's free pieces. */
const piece = (digit: number) =>
  piecesOf(board()!)
    .filter((one) => digitOf(one) === digit && !one.getCurDrop())
    .at(-1)!

/** Fills the board's open cells, `but` so many. */
function fill(but = 0) {
  // The index is taken before the filter: it must be the cell's place on the whole board to find
  // its digit in the solution.
  const open = [...cellsOf(board()!).entries()].filter(([, cell]) => cell.group === OPEN)
  for (const [i, cell] of open.slice(but)) finger.swipe(piece(solution()[i]), cell)
}
async function confirm() {
  // Its picture, which gives it its size, doesn't come here.
  finger.tap(Object.assign(board()!.btnOver, { width: 200, height: 90 }))
  // The cup alone flies 300 + 50 + 1500 = 1850 ms; after that its page closes, and the next board
  // needs time to open.
  await pass(3000)
}

test.each([
  [1, 'sudo3x3_1 sudo3x3_2 sudo3x3_3'],
  [2, 'sudo4x4_1 sudo4x4_2 sudo4x4_3'],
  [3, 'sudo5x5_1 sudo5x5_2 sudo5x5_3'],
  [4, 'sudo6x6_1 sudo6x6_2 sudo6x6_3'],
  [5, 'sudo9x9 sudo9x9 sudo9x9'],
])('three boards of size %i are solved by a finger, and the result comes', async (size, names) => {
  const match = await begin(size)
  const seen: string[] = []
  for (let i = 0; i < 3; i++) {
    seen.push(board()!.name)
    fill()
    await confirm()
  }
  expect(seen.join(' ')).toBe(names)
  // The cups are lit by the notice that `jiang_qos` sends once it has closed.
  expect(match.ImgXinAdd.children.slice(0, 3).every((cup) => cup.childByName('bg')!.visible)).toBe(true)
  expect(ends()).toEqual([{ finished: true, times: Array(3).fill(expect.any(Number)) }])
  expect(given('pk_settle')).toEqual([{ type: 3, numScore: 12, cross: 3, times: expect.any(Number), dif: size }])
})

test('an open cell or a wrong digit keeps the board as it is; digits change places and go back', async () => {
  await begin(2)
  const [first, second] = cellsOf(board()!).filter((cell) => cell.group === OPEN)
  fill(1)
  await confirm()
  const digits = () => [first, second].map((cell) => digitOf(board()!.viewDrag.getDropOnDrag(cell)!))
  const [other, right] = [
    digitOf(board()!.viewDrag.getDropOnDrag(second)!),
    solution()[cellsOf(board()!).indexOf(first)],
  ]
  // Usually the neighbour's digit is wrong here. If it happens to be right, the next one of 1 to 4
  // is taken: 2 gives 3, and 4 gives 4 % 4 + 1 = 1.
  const wrong = right === other ? (other % 4) + 1 : other
  finger.swipe(piece(wrong), first)
  await confirm()
  expect([board()!.name, digits()]).toEqual(['sudo4x4_1', [wrong, other]])
  // The cell is taken, so the two pieces swap.
  finger.swipe(board()!.viewDrag.getDropOnDrag(first)!, second)
  expect(digits()).toEqual([other, wrong])
  finger.tap(Object.assign(board()!.btnReset, { width: 200, height: 90 }))
  expect(board()!.viewDrag.getDropOnDrag(first)).toBeUndefined()
  fill()
  await confirm()
  expect(board()!.name).toBe('sudo4x4_2')
})

/** The child wants to leave, and says so twice. */
async function leave(match: pk_game_main) {
  finger.tap(Object.assign(match.btnAllBack, { width: 90, height: 90 }))
  await pass(1100)
  // This page closes first and then notifies the match, which opens `time_out`; hence the wait
  // before the next tap.
  finger.tap(client.find<exit_game>('exit_game')!.btnYes)
  await pass(1100)
  finger.tap(client.find<time_out>('time_out')!.btnYes)
  await pass(500)
}

test('who leaves has the solved boards counted, and sees a result only if there are some', async () => {
  await leave(await begin(1))
  // Without a solved board the match reports its end and closes by itself, with no settlement.
  expect([ends(), given('pk_settle')]).toEqual([[{ finished: false, times: [] }], []])
  expect([isOpen(board()?.name), isOpen('pk_game_main')]).toEqual([false, false])
  const match = await begin(1)
  fill()
  await confirm()
  await leave(match)
  // The host keeps the requests of both matches, so the second is at index 1. `{}` asks only that
  // there is one time, whatever its value.
  expect([ends()[1], given('pk_settle')]).toMatchObject([{ finished: false, times: [{}] }, [{ cross: 1 }]])
  expect(isOpen(board()?.name)).toBe(false)
})

test('a solved board that could not be closed counts once, and the next press goes on', async () => {
  await begin(1)
  fill()
  // Set after the filling, so that the failure falls into the confirmation; later calls close as
  // usual.
  vi.spyOn(terrok, 'closeUI').mockRejectedValueOnce(new Error('busy'))
  await confirm()
  expect(board()!.name).toBe('sudo3x3_1')
  await confirm()
  // The board's number is the count of solved ones plus 1: counted once, 2 follows; counted twice,
  // it would be `sudo3x3_3`.
  expect([board()!.name, given('jiang_qos').length]).toEqual(['sudo3x3_2', 1])
  fill()
  await confirm()
  expect(board()!.name).toBe('sudo3x3_3')
})

test('a result that is refused closes the match, and a match without puzzles costs nothing', async () => {
  client.host.service[END] = 14301
  const match = await begin(1)
  fill()
  await confirm()
  await leave(match)
  expect([isOpen(board()?.name), isOpen('pk_game_main')]).toEqual([false, false])
  vi.mocked(CGameInfo.instance().pk.getSudoFun).mockReturnValue(undefined)
  // No `difLevel` leaves the match at its default size; the missing puzzle makes it empty.
  const empty = await client.open<pk_game_main>('pk_game_main', E_UI_TYPE.LAYER_2, {})
  await pass(1100)
  finger.tap(Object.assign(empty.btnAllBack, { width: 90, height: 90 }))
  await pass(200)
  // The back button closes an empty match without a question, and the one request is still that of
  // the match before.
  expect([ends().length, isOpen('pk_game_main')]).toEqual([1, false])
})
