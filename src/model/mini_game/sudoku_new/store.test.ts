/*
 * Checks how the puzzle store loads banks, hands out puzzles and tells whether a game can start.
 * The loader is replaced by one that answers from the table `files`, and the two start events are
 * gathered in `heard`. Each test makes its own store, awaits `checkIsLoadConfig` for a kind, then
 * compares the requests made, the events heard and the puzzles handed out by kind, rank and size.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { EVENT_START_GAME, EVENT_START_GAME_FAILED } from '../../../common/playground/game_events'
import { E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import { EventNotice } from '../../../core/event/EventNotice'
import { settle, start } from '../../../terrok/testing/start'
import { CSudoInfo, sudoConfigUrlObj } from './CSudoInfo'

const { JUCHI, SHASHOU, THREE, FOUR } = E_NEW_SUDOKU_TYPE

/** What each address answers; nothing is a failure. Those in `late` answer when they are told to. */
const files = vi.hoisted(() => ({
  at: {} as Record<string, unknown>,
  late: {} as Record<string, Promise<void>>,
  asked: [] as string[],
}))
// Vitest moves this call above the imports, so `files` has to come from `vi.hoisted` to exist when
// the factory needs it.
vi.mock('../../../engine/loader/loader', () => ({
  loader: {
    async fresh(path: string) {
      // Noted before the wait, so that a request still under way counts as asked.
      files.asked.push(path)
      await files.late[path]
      return files.at[path] ?? null
    },
  },
}))

/**
 * Texts as in a bank's file: "3,1" is digit 3 in area 1. Cells 3 to 8 are left out and cell 9 is
 * empty; both read as 0.
 */
const sawtooth = (id: string) => ({ uid: `104${id}`, type: '3', rank: '1', id, 1: '3,1', 2: '0,2', 9: '' })
const plain = {
  uid: '101001',
  id: '1',
  rank: '1',
  type: '1',
  question: '1,0,0,0,0,0,0,0,3',
  answer: '1,2,3,2,3,1,3,1,2',
}

let heard: string[]
beforeEach(async () => {
  const { host } = await start()
  for (const loading of ['show', 'dismiss']) host.views[`${loading}_loading_animation`] = { returnCode: 0 }
  // Filled in place, because the replaced loader holds this very object.
  Object.assign(files, {
    at: { 'json/sawtooth.json': [sawtooth('1')], 'json/oldSudo.json': [plain] },
    late: {},
    asked: [],
  })
  // One test points this shared table to another address, so it is set back here.
  sudoConfigUrlObj.sawtooth = 'json/sawtooth.json'
  heard = []
  for (const name of [EVENT_START_GAME, EVENT_START_GAME_FAILED])
    EventNotice.instance().AddNotice(name, files, () => heard.push(name))
})
// The listeners write to whatever list `heard` names at that moment, so one that outlived its test
// would add to the next test's events.
afterEach(() => {
  for (const name of [EVENT_START_GAME, EVENT_START_GAME_FAILED]) EventNotice.instance().RemoveAllNotice(name)
})

test('a bank is loaded once, for all kinds that share it', async () => {
  const store = new CSudoInfo()
  for (const kind of [THREE, FOUR, THREE]) await store.checkIsLoadConfig(kind, true)
  await store.checkIsLoadConfig(JUCHI, false)
  // Three calls for plain kinds make one request, yet every call is answered with an event: three
  // and one make 4.
  expect([files.asked, heard.length]).toEqual([['json/oldSudo.json', 'json/sawtooth.json'], 4])
  expect(store.getOldSudoFun(1, 1)).toMatchObject({ id: '1', rightArr: [1, 2, 3, 2, 3, 1, 3, 1, 2] })
  // The cells are split off so that the rest can be compared exactly: the record's `uid` must not
  // come along.
  const { sudoNodeAry, ...puzzle } = store.getSudoFun(JUCHI, 1, 3)!
  expect(puzzle).toEqual({ id: '1', type: 3, rank: 1 })
  expect(sudoNodeAry.slice(0, 2)).toEqual([
    { row: 1, column: 1, value: 3, area: 1 },
    { row: 1, column: 2, value: 0, area: 2 },
  ])
  expect([sudoNodeAry.length, sudoNodeAry[8].value]).toEqual([9, 0])
})

test('another address adds puzzles, and its failure leaves those that are here', async () => {
  const store = new CSudoInfo()
  await store.checkIsLoadConfig(JUCHI, false)
  sudoConfigUrlObj.sawtooth = 'new.json'
  await store.checkIsLoadConfig(JUCHI, false)
  expect([heard.at(-1), store.getPassData(JUCHI, 1, 3)?.length]).toEqual([EVENT_START_GAME, 1])
  files.at['new.json'] = [sawtooth('2')]
  await store.checkIsLoadConfig(JUCHI, false)
  expect(store.getPassData(JUCHI, 1, 3)?.map(({ id }) => id)).toEqual(['1', '2'])
  // Places count from 1, and one past the end gives the last puzzle: 9 of 2 gives the second.
  for (const [place, id] of [
    [1, '1'],
    [2, '2'],
    [9, '2'],
  ] as const)
    expect(store.getSudoFun(JUCHI, 1, 3, place)?.id).toBe(id)
  expect(['1', '2']).toContain(store.getSudoFun(JUCHI, 1, 3, Number.NaN)?.id)
})

test('a game has no puzzle twice while there are others', async () => {
  files.at['json/sawtooth.json'] = ['1', '2', '3'].map(sawtooth)
  const store = new CSudoInfo()
  for (let game = 0; game < 5; game++) {
    await store.checkIsLoadConfig(JUCHI, false)
    // The fourth draw finds all three used and must still give a puzzle, or reading its `id` would
    // throw.
    const ids = [1, 2, 3, 4].map(() => store.getSudoFun(JUCHI, 1, 3)!.id)
    expect(new Set(ids.slice(0, 3)).size).toBe(3)
  }
})

test('after two more tries the game is told that there is nothing to play', async () => {
  const store = new CSudoInfo()
  await store.checkIsLoadConfig(SHASHOU, false)
  await store.checkIsLoadConfig(SHASHOU, false)
  // Nothing is registered for this kind, so each request gets null; the four requests are those of
  // both calls together.
  expect([files.asked.length, heard]).toEqual([4, [EVENT_START_GAME_FAILED, EVENT_START_GAME_FAILED]])
  expect(store.getSudoFun(SHASHOU, 3, 4)).toBeUndefined()
})

test('what comes late starts no other game', async () => {
  const store = new CSudoInfo()
  let arrive = () => {}
  files.late['json/sawtooth.json'] = new Promise((resolve) => (arrive = resolve))
  const first = store.checkIsLoadConfig(JUCHI, false)
  await settle()
  await store.checkIsLoadConfig(THREE, true)
  // The first bank arrives only after the plain game has started, so a second event would belong
  // to a game already left.
  arrive()
  await first
  await settle()
  expect(heard).toEqual([EVENT_START_GAME])
})
