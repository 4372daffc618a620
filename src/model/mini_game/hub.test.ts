/*
 * Runs the hub of the playground and its parts against a fake host and engine. Before each test a
 * new hub is made and `park` is bound to the fake host's table of answers, so a test first writes
 * an answer under a path and then makes the request that reads it. A bare number there stands for
 * a failed request, `null` for an answer without data. Requests that nobody awaits, and reads of
 * the host's disk, are finished by `settle`, so checks of late effects come after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { EVENT_UPDATE_TICKETS_NUMBER } from '../../common/playground/game_events'
import { E_RES_TYPE, E_RETURN_PICKET_TYPE } from '../../common/playground/tickets'
import { EventNotice } from '../../core/event/EventNotice'
import { xs } from '../../core/request/xs'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { FakeEngine } from '../../terrok/testing/fake_engine'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import type { AchievementMessage } from './achievement/achievement'
import { CGameInfo } from './CGameInfo'
import { CRedDoc, E_RED_DOC_TYPE } from './CRedDoc'
import { bagItemOf } from './store/bag'
import { E_ITEM_TYPE } from './store/CSTORE'

const { TICKETS } = E_RES_TYPE

let host: FakeHost
let engine: FakeEngine
/** What the playground's server answers, by path. */
let park: Record<string, unknown>
let hub: CGameInfo
/**
 * Serves as both receiver and handler of the ticket event, so its calls count how often the hub
 * announced a change.
 */
const told = vi.fn()

beforeEach(async () => {
  ;({ host, engine } = await start())
  // The same object as the host's, not a copy: what a test assigns here is what the next request
  // gets.
  park = host.service
  CGameInfo.destroy()
  hub = CGameInfo.instance()
  told.mockClear()
  EventNotice.instance().AddNotice(EVENT_UPDATE_TICKETS_NUMBER, told, told)
})
// `CPlayerInfo` and `xs` are shared by the tests; a clock faked on them would otherwise stay for
// the next one.
afterEach(() => void vi.restoreAllMocks())

/** Short texts that the child was shown. */
const tips = () => engine.layers.flat().filter(({ name }) => name === 'tips_view').length

const entry = (rurireItemId: unknown, count: number) => ({ rurireItemId, count })

// The last matching entry wins and nothing is summed: 3 and then 5 give 5, not 8. An id that is
// the text '1' doesn't match the number 1. A list without tickets means 0, but a failure keeps the
// 7 of before. One event is expected in every row, also after a failure.
test.each<[string, unknown, number]>([
  ['the last of two', { bag: [entry(1, 3), entry(2, 9), entry(1, 5)] }, 5],
  ['none under a text', { bag: [entry('1', 3)] }, 0],
  ['none in an empty bag', { bag: [] }, 0],
  ['none in a bag that is no list', { bag: {} }, 0],
  ['as before without an answer', 500, 7],
  ['as before without data', null, 7],
])('tickets: %s', async (_, answer, tickets) => {
  hub.getResource(TICKETS, 7, true)
  park['app/sprite/info'] = answer
  // A failed request may reject; what matters here is the state that it leaves behind.
  await hub.reqSpriteInfo().catch(() => {})
  expect([hub.getResource(TICKETS), hub.checkRes(TICKETS, 1), told.mock.calls.length]).toEqual([
    tickets,
    tickets > 0,
    1,
  ])
})

test('counts and points add up until they are set anew; stars show even before the pet is known', () => {
  hub.getResource(TICKETS, 2, true)
  // Without `true` the number is added: 2 + 3 = 5, then 5 - 1 = 4.
  expect([hub.getResource(TICKETS, 3), hub.getResource(TICKETS, -1)]).toEqual([5, 4])
  // The number 4 and the text '4' share one score, hence 10 + 10 = 20; the last call replaces it
  // by 5.
  expect([hub.getUserScore(4, 10), hub.getUserScore('4', 10), hub.getUserScore(4, 5, true)]).toEqual([10, 20, 5])
  hub.updateStarCount(30)
  expect([hub.getmSpriteInfo()?.star, told.mock.calls.length]).toEqual([30, 1])
})

// The price shown is `bugPrice`, so 30 wins over 7, and without it the price is 0 even if
// `buyPrice` is there. The description repeats the given name, but not the substitute for a
// missing one.
test.each([
  [
    { bugPrice: 30, buyPrice: 7, name: '苹果' },
    { buyPrice: 30, name: '苹果', description: '苹果', type: undefined },
  ],
  [
    { buyPrice: 7, type: 2, count: 0 },
    { buyPrice: 0, name: '道具', description: undefined, type: 2, count: 0 },
  ],
])('the bag shows %j', (given, shown) => expect(bagItemOf(given)).toMatchObject(shown))

test('a ticket comes back only for a match that the server still has open', async () => {
  const ask = () => hub.reqPkPicketIsReturn(E_RETURN_PICKET_TYPE.PK, { playId: 9, gameType: 5 })
  // A `sourceId` that is 0 or missing must reject just like a failed request, since callers take a
  // resolved promise as leave to give the ticket back.
  for (const answer of [{ sourceId: 0 }, { sourceId: '' }, {}, null, 500]) {
    park['app/unexpect/check'] = answer
    await expect(ask()).rejects.toThrow()
  }
  park['app/unexpect/check'] = { sourceId: 9, sourceType: 5 }
  expect((await ask()).protoData.data).toEqual({ sourceId: 9, sourceType: 5 })
  // The play's fields travel under other names: `playId` 9 as `source_id`, `gameType` 5 as
  // `source_type`.
  expect(host.requests.at(-1)).toEqual({
    path: '/app/unexpect/check',
    body: { game_type: 'rurire_user_game_log', source_type: 5, source_id: 9 },
  })
})

test('another child gets a hub of its own, and no answer that was meant for the first', async () => {
  park['app/sprite/info'] = { bag: [entry(1, 3)] }
  // Not awaited on purpose: the answer with 3 tickets must still be under way when the child
  // changes.
  hub.reqSpriteInfo()
  CPlayerInfo.instance().setPlayerInfo(undefined)
  await settle()
  expect(CGameInfo.instance()).not.toBe(hub)
  expect([hub.getResource(TICKETS), CGameInfo.instance().getResource(TICKETS)]).toEqual([0, 0])
})

// Red dots and switches

const switchesOf = (doc: CRedDoc) => [doc.getPK(), doc.getRole(), doc.getNotice(), doc.getUpgrade()]

// The columns are arena, role, notice and upgrade. Until data came the first two are open;
// afterwards only the number 1 opens a door, not the text '1'. Upgrade has a third state, `null`,
// for as long as it wasn't told.
test.each<[string, Record<string, unknown> | null | undefined, unknown[]]>([
  ['nothing known', undefined, [true, true, false, null]],
  ['an answer without data', null, [true, true, false, null]],
  ['none of them sent', {}, [false, false, false, null]],
  ['texts', { pkArena: '1', gzPkYsxtzs: '1' }, [false, false, false, false]],
  ['numbers', { pkArena: 1, userRole: 1, notice: 1, gzPkYsxtzs: 1 }, [true, true, true, true]],
])('doors: %s', (_, data, open) => {
  const doc = new CRedDoc()
  if (data !== undefined) doc.setActiveInfoData({ code: 200, data })
  expect(switchesOf(doc)).toEqual(open)
})

test('dots that were cleared stay so after a restart; a slow store overwrites nothing', async () => {
  CPlayerInfo.instance().setUserId(7)
  host.disk.set('7_red_doc', [true, false, true])
  const doc = new CRedDoc()
  doc.setActiveInfoData({ code: 200, data: { notice: 1 } })
  // Happens before the disk was read. A load that simply replaced all dots would undo it.
  doc.updateRedDocStatus(E_RED_DOC_TYPE.TOWER, false)
  await settle()
  doc.updateRedDocStatus(E_RED_DOC_TYPE.TASK, true)
  const { TOWER, MUSHROOM, TASK, NOTICE } = E_RED_DOC_TYPE
  // The method is handed over without its object, so it has to work without a `this` from the
  // call.
  expect([TOWER, MUSHROOM, TASK, NOTICE].map(doc.getRedDocStatus)).toEqual([false, true, true, true])
  doc.updateRedDocStatus(NOTICE, false)
  // Gets no answer from the server, so the cleared notice can only come from the disk.
  const next = new CRedDoc()
  await settle()
  expect([TOWER, MUSHROOM, TASK, NOTICE].map(next.getRedDocStatus)).toEqual([false, true, true, false])
})

test('a tester may go everywhere, but not where children play', async () => {
  host.disk.set('game_admin', true)
  const doc = new CRedDoc()
  await settle()
  // The two values are used up in turn: the first call finds no release, the second finds one,
  // where the tester's flag no longer counts.
  vi.spyOn(xs, 'getIsRelease').mockReturnValueOnce(false).mockReturnValueOnce(true)
  expect([doc.getUnLockStatus('adventure'), doc.getUnLockStatus('adventure')]).toEqual([true, false])
})

// Store and tasks

test('the store lists what is new first and what is locked last, and says why nothing was bought', async () => {
  const [a, b, c, d] = [1, 2, 3, 4].map((id) => ({ id }))
  park['app/item/listByWeight'] = { normal: [b, c], locked: [d], new: [a] }
  await hub.store.reqNewStoreData(E_ITEM_TYPE.FOOD)
  expect(hub.store.getNewStoreList()).toEqual([{ ...a, new: true }, b, c, { ...d, isLocked: true }])
  park['app/sprite/info'] = { bag: [] }
  // The order matters, because `tips` counts all texts since the start: none after the first code,
  // one after the second.
  for (const [code, shown] of [
    [30040, 0],
    [30011, 1],
  ]) {
    park['app/order/itemFromStar'] = code
    await expect(hub.store.reqBuyItem({ item_id: 1, count: 1, source: '购买道具' })).rejects.toThrow()
    await settle()
    expect(tips()).toBe(shown)
  }
})

test('tasks are sorted by their kind, and stay when an answer has none', async () => {
  const tasks = [1, 2, 1, 3].map((taskType, id) => ({ id, taskType, state: 0 }))
  // Every task has state 0, so the reward that `hasReward` finds comes from the plan.
  park['app/task/index'] = { allTaskList: tasks, planList: [{ taskType: 1, state: 1 }] }
  await hub.task.reqTaskData()
  park['app/task/index'] = null
  await hub.task.reqTaskData()
  const { task } = hub
  const lists = [task.getmCourseTaskData(), task.getmDailyTaskData(), task.getmAllTaskData()]
  expect([...lists.map((list) => list?.length), task.hasReward()]).toEqual([2, 1, 4, true])
})

// Achievements

const about = (id: number, achievementId?: number, event = ''): AchievementMessage => ({
  id,
  message: { achievementId, event },
})

test('finished stages are kept apart from other achievements', async () => {
  const stage = 'user.course.upgrade'
  // Number 4 has no message at all and must land among the other achievements, not get lost.
  park['app/message/unreadMessageList'] = [about(1, 1, stage), about(2, 1, stage), about(3, 1, 'task'), { id: 4 }]
  await hub.achievement.reqUnreadCount()
  const ids = (messages: AchievementMessage[]) => messages.map(({ id }) => id)
  expect(ids(hub.achievement.getmAchievementMessageData())).toEqual([3, 4])
  expect(ids(hub.achievement.getmStudentUpgradeAchievementMessageData())).toEqual([1, 2])
})

test('news about medals are found by the medal, and forgotten by their ids', () => {
  const { achievement } = hub
  // `null` means that no news has come yet; an empty list, as for medal 1 below, means that there
  // is none for that medal.
  expect(achievement.getAchievementID(5)).toBeNull()
  achievement.setmAchievementBadgeData([about(7, 5), about(8, 6), { id: 9 }])
  expect([achievement.getAchievementID(5), achievement.getAchievementID(1)]).toEqual([[7], []])
  const ids = [7, 9]
  achievement.deleteBadgeData(ids)
  // The caller's own array is changed: 7 is forgotten and taken out of it, while 9, whose entry
  // names no medal, stays in both lists.
  expect([ids, achievement.getmAchievementBadgeData().map(({ id }) => id)]).toEqual([[9], [8, 9]])
  expect(achievement.getNewUserMedieIDArr([about(1, 4), about(2, 0), { id: 3 }])).toEqual([4])
})

// Parts of an hour are dropped, and days appear only above 24 hours: 50 is 2 × 24 + 2, but 24
// stays hours. Past the end it stops at 0.
test.each([
  [25.5, '1天1小时'],
  [24, '24小时'],
  [50, '2天2小时'],
  [3, '3小时'],
  [-5, '0小时'],
])('%d hours before its end an activity has %s left', (hours, text) => {
  // `endTime` names no time zone and is read as UTC+8, where 10:00 UTC is 18:00. Month 11 is
  // December.
  const end = new Date(Date.UTC(2021, 11, 24, 10))
  vi.spyOn(CPlayerInfo.instance(), 'getNowDate').mockReturnValue(new Date(end.getTime() - hours * 3_600_000))
  hub.activityInfo.setDetail({ endTime: '2021-12-24 18:00' })
  expect(hub.activityInfo.getRemainTime()).toBe(text)
  hub.redDocInfo.setActiveInfoData({ code: 200, data: {} })
  expect(hub.activityInfo.getIsActiveEnd()).toBe(hours <= 0)
})

test('only the first three have a cup', () => {
  const { activityInfo } = hub
  // Rank 0 means unranked and is shown as a text; missing likes become 0.
  activityInfo.setMyVideo({ allRank: 0, groupRank: 4 })
  expect([activityInfo.getMyVideo(), activityInfo.getRankImgUrl()]).toEqual([
    { likeNum: 0, allRank: '未上榜', groupRank: 4 },
    null,
  ])
  activityInfo.setMyVideo({ allRank: 2 })
  expect(activityInfo.getRankImgUrl()).toMatch('icon_jiangbei2.png')
})
