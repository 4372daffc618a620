/*
 * Plays matches, rankings, news and statistics through the `CGameInfo` hub against the sandbox's
 * own routes, and judges them by what leaves the hub: requests sent, events raised, tips shown and
 * what the disk keeps. `host`, `engine`, `hub` and `raised` are shared by the tests and set anew
 * before each one. Single tests then swap a route in `host.service` to play a server that is slow,
 * refuses or says nothing. Time moves only as far as `clock.advance` takes it, and `settle` lets
 * pending work finish before anything is compared.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { newFamily } from '../../../../sandbox/service/family'
import park from '../../../../sandbox/service/routes/mini_game/park'
import arena from '../../../../sandbox/service/routes/mini_game/pk_sudoku'
import pet from '../../../../sandbox/service/routes/mini_game/qlSprite'
import store from '../../../../sandbox/service/routes/mini_game/store'
import { clock } from '../../../clock/clock'
import { EVENT_CHILD_LEFT } from '../../../common/events'
import { E_PK_GAME_TYPE } from '../../../common/playground/arena'
import { EVENT_END_SUDO_PK, EVENT_PEN_RANK_PK, PK_SELT_YES } from '../../../common/playground/game_events'
import {
  E_LOAD_PICKET_TYPE,
  E_RES_TYPE,
  E_RETURN_PICKET_TYPE,
  type PlayRecord,
} from '../../../common/playground/tickets'
import { EventNotice } from '../../../core/event/EventNotice'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import type { FakeEngine } from '../../../terrok/testing/fake_engine'
import type { FakeHost } from '../../../terrok/testing/fake_host'
import { settle, start } from '../../../terrok/testing/start'
import { CGameInfo } from '../CGameInfo'
import { sudokuGame } from '../sudoku_new/running_game'

const { COUNT, NEWSUDOKU, SUDOKU, WATCH } = E_PK_GAME_TYPE
const { PK } = E_RETURN_PICKET_TYPE
const CHILD = 1001

let host: FakeHost
let engine: FakeEngine
let hub: CGameInfo
/** Names and data of what was raised on the bus. */
let raised: unknown[][]

// The order counts: routes need the host that `start` returns, and the child's id and the routes
// must stand before the first request. That request comes last and fills the ticket count that
// `tickets` reads.
beforeEach(async () => {
  ;({ host, engine } = await start())
  // A new family for each test, so tickets spent in one don't lower the count in the next.
  const family = newFamily()
  const [child] = family.children
  for (const [path, route] of Object.entries({ ...arena, ...park, ...pet, ...store }))
    host.service[`/${path}`] = (body: never) => route({ child, family, body })
  CPlayerInfo.instance().setUserId(CHILD)
  CGameInfo.destroy()
  hub = CGameInfo.instance()
  raised = []
  for (const name of [EVENT_END_SUDO_PK, PK_SELT_YES, EVENT_PEN_RANK_PK])
    EventNotice.instance().AddNotice(name, raised, (...data) => void raised.push([name, ...data]))
  await hub.reqSpriteInfo()
})
afterEach(() => {
  // Nothing of a match is sent again in the next test.
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  // The callbacks look up `raised` when they run, so one left behind would write into the next
  // test's list.
  for (const name of [EVENT_END_SUDO_PK, PK_SELT_YES, EVENT_PEN_RANK_PK]) EventNotice.instance().RemoveAllNotice(name)
  vi.restoreAllMocks()
})

const tickets = () => hub.getResource(E_RES_TYPE.TICKETS)
const lastPlay = () => host.disk.get(`${CHILD}_${E_LOAD_PICKET_TYPE.PK}`) as PlayRecord
/**
 * Matches the end of the path, so 'rank' finds the rankings of all games. Each body is wrapped in
 * a list, as `flatMap` would otherwise take apart a body that is a list itself.
 */
const sent = (path: string) => host.requests.flatMap((asked) => (asked.path.endsWith(path) ? [asked.body] : []))
/** Short texts that the child was shown. */
const tips = () => engine.layers.flat().filter(({ name }) => name === 'tips_view').length

test('a match costs a ticket, and its end tells what it brought', async () => {
  const before = tickets()
  await hub.pk.reqGamePlay(COUNT, 2, false)
  expect([tickets(), sent('/play')]).toEqual([
    before - 1,
    [{ sub_game_type: null, game_id: 4, level: 2, use_unexpect: null }],
  ])
  await hub.pk.reqGameEnd(COUNT, { right_count: 15, wrong_count: 1 }, true, false)
  const { playId } = lastPlay()
  expect(sent('game/end')).toEqual([{ play_id: playId, result: { finished: true, right_count: 15, wrong_count: 1 } }])
  expect(raised).toEqual([[EVENT_END_SUDO_PK, 140]])
  // It has ended: no ticket comes back for it.
  await expect(hub.reqPkPicketIsReturn(PK, { playId, gameType: COUNT })).rejects.toThrow()
})

test('a late answer knows nothing of a ticket that was bought since', async () => {
  // Built before the purchase, so it holds the old count.
  const data = { bag: [{ rurireItemId: E_RES_TYPE.TICKETS, count: tickets() }] }
  let answer = (_: unknown) => {}
  const late = new Promise((resolve) => (answer = resolve))
  host.answerNext('/app/sprite/info', late)
  const asking = hub.reqSpriteInfo()
  const owned = await hub.pk.reqOrderItemFromStar(1)
  // Released only after the purchase is through. `asking` is awaited next, so the old count has
  // had its chance to overwrite the new one.
  answer(data)
  await asking
  expect(tickets()).toBe(owned)
})

test("every sudoku ends with its boards' times", async () => {
  // The last argument arrives as `sub_game_type`. The match begins as `NEWSUDOKU` and ends as
  // `SUDOKU`, yet both requests go to the `gameSudoku` paths.
  await hub.pk.reqGamePlay(NEWSUDOKU, 1, true, undefined, undefined, undefined, 1)
  await hub.pk.reqGameEnd(SUDOKU, { times: [61_000, 42_000] }, false, true)
  expect(sent('gameSudoku/play')).toMatchObject([{ sub_game_type: 1, game_id: 5 }])
  expect(sent('gameSudoku/end')).toMatchObject([{ result: { times: [61_000, 42_000], finished: false } }])
})

// With 10 tickets at first: the broken match leaves 9, the next one is paid by its refund and
// leaves 9, and a second use of that refund is refused. Another broken match leaves 8, the first
// rollback makes it 9, and the repeated one changes nothing.
test('a match that broke off pays for the next one, or gives its ticket back, once', async () => {
  const before = tickets()
  const broken = async () => {
    await hub.pk.reqGamePlay(COUNT, 1, false)
    const { respData } = await hub.reqPkPicketIsReturn(PK, lastPlay())
    return respData
  }
  const first = await broken()
  const again = () => hub.pk.reqGamePlay(COUNT, 1, false, PK, first.sourceType, first.sourceId)
  await again()
  expect(tickets()).toBe(before - 1)
  await expect(again()).rejects.toThrow()
  const second = await broken()
  for (let i = 0; i < 2; i++) await hub.reqPkPicketRollBack(PK, second.sourceType, second.sourceId)
  expect(tickets()).toBe(before - 1)
})

test('a result of which a busy server has not heard is sent again until it is taken; nobody is told to try again', async () => {
  await hub.pk.reqGamePlay(COUNT, 1, false)
  const take = host.service['/app/game/end']
  host.service['/app/game/end'] = { code: 500, msg: '[500]' }
  // Not awaited: the test has to move the clock while the result is still undelivered.
  hub.pk.reqGameEnd(COUNT, { right_count: 3 }, false, false).catch(() => {})
  await settle()
  clock.advance(10_000)
  await settle()
  expect(engine.notices).toEqual([])
  // Counted before the route works again, so the sum below proves that exactly one more request
  // was sent and that sending stopped once it was taken.
  const tries = sent('game/end').length
  host.service['/app/game/end'] = take
  // Small steps with a `settle` after each, so that a timer set in answer to one step can still
  // run out in a later one.
  for (let s = 0; s < 100; s += 10) {
    clock.advance(10_000)
    await settle()
  }
  expect([tips(), sent('game/end').length]).toEqual([1, tries + 1])
})

const refusal = { code: 14301, msg: '这场挑战已经结束啦' }

// Each row has a name, the server's answers in order, the one event expected and the number of
// tips. Once the list is used up, `shift` gives undefined, which stands for no answer; so the
// empty list never answers at all. In the third row the first try may have arrived unheard, so the
// refusals after it don't count as a loss.
test.each<[string, unknown[], unknown[], number]>([
  ['a refusal, twice', [refusal, refusal], [PK_SELT_YES, false], 1],
  ['a refusal, and is taken then', [refusal, { credit: 30 }], [EVENT_END_SUDO_PK, 30], 0],
  ['a refusal, as it had arrived before', [undefined, refusal, refusal], [EVENT_END_SUDO_PK], 0],
  ['no answer', [], [EVENT_END_SUDO_PK], 1],
  ['no answer yet', [new Promise(() => {})], [EVENT_END_SUDO_PK], 0],
])(
  'a result that meets %s: only a refusal closes its pages, and the child hears what got lost',
  async (_, answers, event, told) => {
    await hub.pk.reqGamePlay(COUNT, 1, false)
    const isOut = answers[0] instanceof Promise
    host.service['/app/game/end'] = () => answers.shift()
    hub.pk.reqGameEnd(COUNT, { right_count: 3 }, false, false).catch(() => {})
    await settle()
    // While the first request is still open, nothing may be raised before the clock moves; the
    // pages go on within the 16.1 seconds that follow.
    if (isOut) expect(raised).toEqual([])
    clock.advance(16_100)
    await settle()
    expect([raised, tips()]).toEqual([[event], told])
    // Until the server has it, the ticket can come back.
    await hub.reqPkPicketIsReturn(PK, lastPlay())
  },
)

test('what comes of a match that the child has left disturbs nobody', async () => {
  for (const reply of [{ credit: 3 }, undefined]) {
    host.service['/app/gameSudoku/end'] = reply
    await hub.pk.reqGameEnd(SUDOKU, { times: [] }, false, true, true).catch(() => {})
  }
  // Gives late effects time to show, or the empty lists would prove little.
  await settle()
  expect([raised, tips()]).toEqual([[], 0])
})

test('watch games have a record for each child', async () => {
  expect(await hub.pk.abnormalTicket()).toBeUndefined()
  await hub.pk.reqWatchGamePlay({ sub_game_type: 1, level: 1, use_unexpect: null })
  const record = await hub.pk.abnormalTicket()
  expect(record).toMatchObject({ playId: hub.pk.getWatchGameData()?.playId, gameType: WATCH })
  await hub.pk.reqPkPicketIsReturn(PK, record!)
})

// The second and fourth calls are served from what is kept and raise nothing, hence two requests
// and two events. The forced `COUNT` is asked for again because `NEWSUDOKU` was fetched last.
test('a ranking is asked for once, until another game was fetched or all is forgotten', async () => {
  const asked = () => sent('rank').map((body) => body?.game_id)
  await hub.pk.reqGameRankNew(COUNT, true)
  await hub.pk.reqGameRankNew(COUNT, true)
  await hub.pk.reqGameRankNew(NEWSUDOKU, false)
  await hub.pk.reqGameRankNew(COUNT, false)
  expect([asked(), raised.length]).toEqual([[COUNT, NEWSUDOKU], 2])
  await hub.pk.reqGameRankNew(COUNT, true)
  expect(asked()).toHaveLength(3)
  const late = hub.pk.reqGameRankNew(WATCH, true)
  // The request is already out and its answer goes into the map that is dropped here, so the later
  // `WATCH` call asks a fifth time even without force. What pages read stays, so `COUNT` still has
  // its ten.
  hub.pk.setRankTypeNull()
  await late
  expect(hub.pk.getNewPKRank(COUNT)?.top).toHaveLength(10)
  await hub.pk.reqGameRankNew(WATCH, false)
  expect(asked()).toHaveLength(5)
})

test('news are handed to those who show them; what was not asked for counts as none', async () => {
  const about = (id: number, event = '') => ({ id, message: { event } })
  const stage = 'user.course.upgrade'
  const ask = async (news: unknown) => {
    host.service['/app/message/unreadMessageList'] = news
    await hub.pk.unReadMessage(['task'])
    const { task, achievement, pk } = hub
    const stages = achievement.getmStudentUpgradeAchievementMessageData()
    const lists = [achievement.getmAchievementMessageData(), stages, pk.getNewPKWeekReward()]
    return [task.getmUureadCount(), ...lists.map((list) => list?.map(({ id }) => id))]
  }
  const achievements = [about(1, stage), about(2, stage), about(3), { id: 4 }]
  expect(await ask({ task: [1, 2], achievement: achievements })).toEqual([2, [3, 4], [1, 2], []])
  expect(await ask(null)).toEqual([2, [3, 4], [1, 2], []])
  // Tasks and other achievements missing from an answer are emptied, but the stages 1 and 2 stay.
  // An answer of null, as above, changes nothing.
  expect(await ask({ gamePkWeeklyRanking: [{ id: 7 }] })).toEqual([0, [], [1, 2], [7]])
})

// A 0 for `parent` isn't enough: with -1 for `rurire` nothing waits.
test.each([
  [{ rurire: 0, parent: 0 }, true],
  [{ rurire: 1, parent: 0 }, true],
  [{ rurire: 1, parent: 1 }, false],
  [{ rurire: -1, parent: 0 }, false],
  [undefined, false],
])('gifts %j wait: %s', async (answer, waits) => {
  host.service['/app/studentUpgradeGift/status'] = answer
  await hub.pk.studentUpgradeStatus()
  expect(hub.pk.getmStudentUpgradeGiftsStatus()).toBe(waits)
})

test("the challenge's map has ten places", async () => {
  const levels = Array.from({ length: 12 }, (_, i) => ({ level: i + 1 }))
  host.service['/app/UpgradePrimarySchool/progress'] = { levels }
  await hub.pk.reqUpgradeMap()
  expect(hub.pk.getmUpgradeMapData()?.levels).toEqual(levels.slice(0, 10))
})

test('statistics name each match', () => {
  // This object outlives a test, and the sudoku's name is read from it; without a kind the name is
  // empty.
  sudokuGame.newSudoType = undefined
  const names = ([COUNT, WATCH, NEWSUDOKU, SUDOKU] as const).map((game) => [
    hub.pk.getGameMold(game, 2),
    hub.pk.getGameStage(game, 2),
  ])
  expect(names).toEqual([
    ['10以内数的加减法', 0],
    ['找不同', 2],
    ['', '中级'],
    [undefined, undefined],
  ])
  // Level 10 lies past the nine topics and gives an empty text, while difficulty 0 gives
  // undefined.
  expect([hub.pk.calculateMold(10), hub.pk.getStrDifByDifNum(0)]).toEqual(['', undefined])
})
