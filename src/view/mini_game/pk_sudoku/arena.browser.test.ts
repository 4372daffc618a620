import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../clock/clock'
import { EVENT_CHILD_LEFT } from '../../../common/events'
import { E_PK_GAME_TYPE, type MatchResult } from '../../../common/playground/arena'
import { EVENT_OPEN_RANKLIST } from '../../../common/playground/game_events'
import { E_RES_TYPE } from '../../../common/playground/tickets'
import { ONE_DAY_TICK } from '../../../common/time'
import { EventNotice } from '../../../core/event/EventNotice'
import { xs } from '../../../core/request/xs'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getNowTime } from '../../../core/tools/now'
import type { Node } from '../../../engine/node'
import { finger } from '../../../engine/pointer/finger'
import { stage } from '../../../engine/stage'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { CSDKError, E_SDK_ERROR_TYPE } from '../../../terrok/base/error'
import { terrok } from '../../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../../../terrok/ui/open_request'
import { CHILD, type Client, settle, startPages } from '../../testing'
import { exit_game } from './exit_game'
import { jiang_qos } from './jiang_qos'
import { new_pk_rank } from './new_pk_rank'
import { new_pkmain } from './new_pkmain'
import { pk_conversion } from './pk_conversion'
import { pk_settle } from './pk_settle'
import { week_reward } from './week_reward'

const { COUNT, NEWSUDOKU, SUDOKU, WATCH } = E_PK_GAME_TYPE
const { TIPS, LAYER_2, STATIC_TOP } = E_UI_TYPE
const pages = { exit_game, jiang_qos, new_pk_rank, new_pkmain, pk_conversion, pk_settle, week_reward }

let client: Client
/** What the playground's server answers, by the end of its path; a text turns the request down. */
let park: Record<string, unknown>
/** Events on the bus, and paths that the server was asked for, in order. */
let heard: string[]

/**
 * Other events leave no trace, so an empty `heard` speaks for these names and for requests, not
 * for the whole bus.
 */
const EVENTS = ['pk_selt_open', 'pk_selt_yes', 'quit_game', 'show_jb', 'buyafter_open_game', 'buyafter_open_game_tip']

beforeAll(async () => {
  await stage.open({ width: 2048, height: 1536 })
  // The listeners are added once for the whole run. They look `heard` up when they are called, so
  // the fresh list of each test receives the events.
  for (const event of EVENTS)
    EventNotice.instance().AddNotice(event, pages, (data) =>
      heard.push(data === undefined ? event : `${event} ${data}`),
    )
})
beforeEach(async () => {
  heard = []
  // Built anew, because tests add and delete answers and these must not reach the next test.
  park = { 'entry/info': { userRole: 0 }, 'sprite/info': { bag: [] } }
  client = await startPages(pages)
  // Nobody looks any more for what an earlier one has ordered.
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  // A path without an entry in `park` still succeeds, with undefined as its data; a refusal has to
  // be asked for with a text.
  vi.spyOn(xs, 'reqProto').mockImplementation(async ({ proto, reqData }) => {
    const path = proto.replace(/^\/?app\//, '')
    // Values are joined without their keys and lists are flattened, so a request to
    // `app/game/rank` with the type 4 reads `game/rank 4`. It is noted before the answer is looked
    // up, so refused requests are heard too.
    heard.push([path, ...Object.values(reqData ?? {}).flat()].join(' '))
    const data = park[path]
    if (typeof data === 'string') throw new CSDKError('', E_SDK_ERROR_TYPE.TIPS, { code: 500, msg: data })
    // The copy keeps `park` as the test wrote it, whatever a page does to its answer.
    return structuredClone({ respData: data, protoData: { code: 200, data } }) as never
  })
})
afterEach(() => {
  vi.restoreAllMocks()
})

/**
 * Goes in steps of 50 ms and settles after each, so that a timer started by a promise still runs
 * within the same call. Other lengths are rounded up: 120 would take three steps, 150 ms.
 */
async function pass(ms: number) {
  for (let i = 0; i < ms; i += 50) {
    clock.advance(50)
    await settle()
  }
}
/**
 * The click is emitted at the node itself, so it arrives even if the node is hidden or covered.
 * Handlers get undefined as their event.
 */
const tap = (node: Node) => node.event('click', undefined as never)
/**
 * Pages that the test opens itself are in this list as well, and so are backgrounds, whose names
 * end in `_bg`.
 */
const opened = () => client.asked.map(({ page }) => page)
/**
 * Compares beginnings: `game` also finds `gameSudoku/rank` and `gameObserve/rank`, and events are
 * found like requests.
 */
const asked = (path: string) => heard.filter((line) => line.startsWith(path))

// The end of a match

test.each<[MatchResult, object]>([
  [
    { type: COUNT, numScore: 35, cross: 12, times: 95 },
    { score: '35分', count: '通过:12题', time: '用时:95秒', ranked: true },
  ],
  [
    { type: WATCH, numScore: 20, times: 61.5 },
    { score: '20分', count: '通过:0题', time: '用时:61.5秒', ranked: true },
  ],
  [
    { type: NEWSUDOKU, numScore: 0, cross: 1 },
    { score: undefined, count: '通过:1题', time: '用时:0秒', ranked: false },
  ],
  [
    { type: NEWSUDOKU, cross: 3, times: 70 },
    { score: '太棒了！', count: '通过:3题', time: '用时:70秒', ranked: false },
  ],
  [
    { type: SUDOKU, numScore: 'none' },
    { score: undefined, count: '通过:0题', time: '用时:0秒', ranked: false },
  ],
])('a result: %j', async (result, shown) => {
  const page = await client.open<pk_settle>('pk_settle', STATIC_TOP, result)
  const { labFen, imgAgain, labCount, labTime, btnLookRa, btnGet } = page
  // The score is counted up over twenty frames; read earlier, 35 points would still show a smaller
  // number.
  for (let i = 0; i < 20; i++) clock.advance(16)
  expect(heard[0]).toBe('pk_selt_open')
  expect({
    score: labFen.visible ? labFen.text : undefined,
    count: labCount.text,
    time: labTime.text,
    ranked: btnLookRa.visible,
  }).toEqual(shown)
  // The picture stands in when there is no score to show. The button lies at 591 beside the one
  // for the rankings, and at 407 when it is alone.
  expect([imgAgain.visible, btnGet.x]).toEqual([!labFen.visible, btnLookRa.visible ? 591 : 407])
})

test('a score is counted up in twenty steps, to its last point', async () => {
  const { labFen } = await client.open<pk_settle>('pk_settle', STATIC_TOP, { type: COUNT, numScore: 45 })
  const seen = Array.from({ length: 22 }, () => {
    clock.advance(16)
    return labFen.text
  })
  // Each step adds whole points, here 45 / 20 cut to 2. Nineteen steps make 38, and the twentieth
  // sets the full 45 instead of 40; later frames leave it there.
  expect([seen[0], seen[18], seen[19], seen[21]]).toEqual(['2分', '38分', '45分', '45分'])
})

test.each<['btnGet' | 'btnLookRa', string, string[]]>([
  ['btnGet', 'pk_selt_yes false', []],
  ['btnLookRa', 'pk_selt_yes true', ['new_pk_rank']],
])('the game closes before the result does: %s', async (button, event, next) => {
  const page = await client.open<pk_settle>('pk_settle', STATIC_TOP, { type: COUNT, numScore: 5 })
  tap(page[button])
  // A second tap while the result is closing must not answer again: another `pk_selt_yes` would
  // push `sprite/info` from third place.
  tap(page.btnGet)
  await settle()
  expect(heard.slice(0, 3)).toEqual(['pk_selt_open', event, 'sprite/info'])
  expect([client.find('pk_settle'), opened().slice(2)]).toEqual([undefined, next])
})

// A ticket for stars

test.each<[string, object, string | undefined, string[]]>([
  ['from its own button', {}, undefined, []],
  ['for a game', { isOpGm: true }, undefined, ['buyafter_open_game']],
  ['for a game of the challenge', { isOpGm: true, isTipAgain: true }, undefined, ['buyafter_open_game_tip']],
  ['for a game, but the stars do not suffice', { isOpGm: true }, '星星不够', []],
])('a ticket is bought %s', async (_, params, refusal, events) => {
  // A refusal is a text, so the purchase throws; otherwise the server answers 1.
  park['order/itemFromStar'] = refusal ?? 1
  CGameInfo.instance().getResource(E_RES_TYPE.TICKETS, 0, true)
  const page = await client.open<pk_conversion>('pk_conversion', TIPS, params)
  await pass(350)
  expect(page.topic.text).toBe('挑战券不足,使用星星兑换么?')
  tap(page.btnOne)
  await pass(100)
  // The game may start only after this window has gone, so 100 ms after the tap nothing has been
  // told yet. After 400 ms more the window is closed and the event is there.
  expect(heard.filter((line) => line.startsWith('buyafter'))).toEqual([])
  await pass(400)
  expect([client.find('pk_conversion'), heard.filter((line) => line.startsWith('buyafter'))]).toEqual([
    undefined,
    events,
  ])
  // The window closes after a refusal too, and a tip takes the place of the event.
  expect(opened().includes('tips_view')).toBe(!!refusal)
})

test('a ticket that has become dearer shows its price, and is bought after another yes', async () => {
  Object.assign(park, {
    'order/itemFromStar': 3,
    'sprite/info': { bag: [{ rurireItemId: 1, count: 2, bugPrice: 12 }] },
  })
  const page = await client.open<pk_conversion>('pk_conversion', TIPS, {})
  await pass(350)
  // At first the usual picture stands where the price would be; the price of 12 becomes known to
  // the page after the first yes.
  expect(page.imgUsual.visible).toBe(true)
  tap(page.btnOne)
  await pass(400)
  // The first yes brought the new price and no order. The order goes out with the second, so the
  // child has seen what it pays.
  expect([page.imgUsual.visible, page.labPrice.text, asked('order')]).toEqual([false, '12颗星星换一张', []])
  tap(page.btnOne)
  await pass(500)
  expect([client.find('pk_conversion'), asked('order').length]).toEqual([undefined, 1])
})

test('who closes the window while a ticket is being bought has the ticket, and starts no game', async () => {
  let answer = (_: unknown) => {}
  Object.assign(park, { 'order/itemFromStar': 3, 'sprite/info': { bag: [{ rurireItemId: 1, count: 3 }] } })
  const page = await client.open<pk_conversion>('pk_conversion', TIPS, { isOpGm: true })
  await pass(350)
  vi.mocked(xs.reqProto).mockReturnValueOnce(new Promise((resolve) => (answer = resolve)) as never)
  tap(page.btnOne)
  tap(page.btnClose)
  await pass(100)
  // Comes after the window was told to close, with a bag of 2 tickets.
  answer({ respData: { bag: [{ rurireItemId: 1, count: 2 }] } })
  await settle()
  // It is 3 and not the 2 of the late answer, so the purchase was carried through although the
  // window had been closed.
  expect(CGameInfo.instance().getResource(E_RES_TYPE.TICKETS)).toBe(3)
  await pass(400)
  // `isOpGm` was set, yet no game is announced, because the child closed the window.
  expect([client.find('pk_conversion'), asked('buyafter')]).toEqual([undefined, []])
})

// Last week's stars

const reward = (id: number, rank: number) => ({
  id,
  message: { rank, gameName: '运算达人', gameId: 4, items: [{ itemValue: 60 + id }, { itemValue: 1 }] },
})

test('stars for last week come one after the other, and count as read when they show', async () => {
  CGameInfo.instance().pk.setNewPKWeekReward([reward(1, 3), reward(2, 9999)])
  const page = await client.open<week_reward>('week_reward', TIPS)
  // Later news must not take the child's way out.
  CGameInfo.instance().pk.setNewPKWeekReward([])
  const shown = () => [page.fcScore.value, page.imgRank.visible && page.imgRank.text, page.wei.visible]
  // The stars are 60 plus the id, so the first reward shows 61. A rank of 3 is written out, while
  // 9999 in the next one hides the place and shows `wei` instead.
  expect(shown()).toEqual(['61', '上周排行:3', false])
  tap(page.btnSure)
  expect(shown()).toEqual(['62', false, true])
  // The second message is already reported as read here, before its own button was tapped: showing
  // it is what counts.
  expect(heard).toEqual([1, 2].map((id) => `message/readMessage ${id} game_pk_weekly_ranking`))
  tap(page.btnSure)
  await pass(300)
  expect(client.find('week_reward')).toBeUndefined()
  // Whoever shows the child's stars shows these, too.
  expect(heard.at(-1)).toBe('sprite/info')
})

test("a drum takes the first game's stars, and the next ones stay until the child has seen them", async () => {
  CGameInfo.instance().pk.setNewPKWeekReward([reward(1, 3), reward(2, 4)])
  const page = await client.open<week_reward>('week_reward', TIPS)
  await pass(1000)
  // Two clicks emitted directly, as in the test before, both count even with no time between them.
  // This goes through the finger, where eight quick taps take one reward and the second stays.
  finger.drum(page.btnSure, 8, 200)
  await pass(400)
  expect([client.find('week_reward'), page.fcScore.value]).toEqual([page, '62'])
  finger.tap(page.btnSure)
  await pass(300)
  expect(client.find('week_reward')).toBeUndefined()
})

test('without any the window still closes', async () => {
  const page = await client.open<week_reward>('week_reward', TIPS)
  tap(page.btnSure)
  await pass(300)
  expect(client.find('week_reward')).toBeUndefined()
})

// In a sudoku

test.each<['btnYes' | 'btnNo', string[]]>([
  ['btnYes', ['quit_game false', 'sprite/info']],
  ['btnNo', []],
])('leaving a sudoku: %s', async (button, events) => {
  const page = await client.open<exit_game>('exit_game', TIPS)
  tap(page[button])
  // The tap only starts the closing. What follows a yes comes once the page has gone, so nothing
  // may be heard in the same moment.
  expect(heard).toEqual([])
  await settle()
  expect([client.find('exit_game'), heard]).toEqual([undefined, events])
})

test.each([{ pos: { x: 1700, y: 120 } }, {}])('a cup flies to %j, then its place is told', async (params) => {
  const page = await client.open<jiang_qos>('jiang_qos', STATIC_TOP, params)
  const cup = page.boxBigOne
  // The cup's position is relative to its parent, so the parent converts it. It is measured before
  // the flight, since without a `pos` the cup has to end where it began.
  const start = cup.parent!.toStage(cup.x, cup.y)
  await pass(1800)
  expect(heard).toEqual([])
  // The next board lies beneath.
  expect(page.mouseThrough).toBe(true)
  // `pass` would round this up to 50. At 1849 ms the cup has arrived and its page still stands;
  // within the next 50 ms the page closes and tells the place.
  clock.advance(49)
  const { x, y } = cup.parent!.toStage(cup.x, cup.y)
  const goal = params.pos ?? start
  expect(Math.hypot(x - goal.x, y - goal.y)).toBeLessThan(1)
  await pass(50)
  expect([client.find('jiang_qos'), heard]).toEqual([undefined, ['show_jb']])
})

// Rankings

const entry = (rank: number, name?: string) => ({ user: name === undefined ? undefined : { name }, rank, credit: 90 })
/**
 * Times are in seconds, and the activity runs from 100 seconds ago to 100 seconds ahead. `more` is
 * spread last, so it can replace them.
 */
const activity = (code: string, more: object = {}) => {
  const now = getNowTime().getTime() / 1000
  return { code, startAt: now - 100, endAt: now + 100, ...more }
}
const TOURNAMENT = 'gz-pk-sdds-1'
const CHALLENGE = 'gz-pk-ysxtzs-3'

/**
 * Without a type the page asks for `gameSudoku/rank`. After settling, the first answer has
 * arrived.
 */
async function openRankings(type?: number) {
  const page = await client.open<new_pk_rank>('new_pk_rank', TIPS, { type })
  await settle()
  return page
}

test('a ranking: medals for three, names of eight characters, and the child below', async () => {
  // Eight characters fit and a ninth turns into dots. An empty name stays empty, whereas an entry
  // without a user shows dashes.
  const top = [entry(1, '一二三四五六七八'), entry(3, '一二三四五六七八九'), entry(4, ''), entry(0)]
  park['gameSudoku/rank'] = {
    top,
    nearby: [entry(4, '')],
    my: { name: '乐乐', rank: 4, credit: 90, leastTime: 59_999 },
  }
  const page = await openRankings()
  const rows = page.rankList.array as { name: string; rank: { visible: boolean }; icon: { skin: string } }[]
  // The slice takes the character before a three-letter extension, which is the medal's number;
  // rows without a medal have an empty skin and show their rank. The fifth row is the one from
  // `nearby`.
  expect(rows.map(({ name, rank, icon }) => [name, rank.visible, icon.skin.slice(-5, -4)])).toEqual([
    ['一二三四五六七八', false, '1'],
    ['一二三四五六七八...', false, '3'],
    ['', true, ''],
    ['----', false, ''],
    ['', true, ''],
  ])
  const { labMyRank, labFastTime, labChangeTime, labNull } = page
  // 59,999 ms is cut to 59 seconds, not rounded up to a minute. A number of attempts that the
  // server leaves out counts as 0.
  expect([labMyRank.text, labFastTime.text, labChangeTime.text, labNull.visible]).toEqual([
    '4',
    '最快时间:0分59秒',
    '挑战次数:0',
    false,
  ])
})

test('an empty ranking says so, and so does the place of who is not in it', async () => {
  // `nearby` is null and `my` is missing, and the page has to bear both.
  park['game/rank'] = { top: [], nearby: null }
  const { rankList, imgNull, labNull, labMyName } = await openRankings(COUNT)
  expect([rankList, imgNull, labNull, labMyName].map(({ visible }) => visible)).toEqual([false, true, true, false])
})

test('a board whose first ranking fails says so, and asks again', async () => {
  park['game/rank'] = '请稍后再试'
  const page = await openRankings(COUNT)
  const said = () => [page.boxFailed.visible, page.btnAgain.visible]
  expect(said()).toEqual([true, true])
  park['game/rank'] = { top: [entry(1, '运算')] }
  // The failure box goes away only because the second answer brings a ranking. With one already on
  // the board, a refusal is told by a tip instead, as a later test shows.
  page.btnAgain.event('click', undefined as never)
  await settle()
  expect([page.rankList.array.length, page.boxFailed.visible]).toEqual([1, false])
})

test('while the tournament runs, sudoku has no ranking, and its tab says why', async () => {
  park['notice/getPkGameActivityList'] = [activity(TOURNAMENT)]
  const page = await openRankings(WATCH)
  // Opened for WATCH, it still starts with the calculation while the tournament runs. As `game`
  // matches the other rankings' paths too, this also proves that they were not asked for.
  expect([asked('game'), page.btnCalculate.isSelected, page.btnSodoku.hears]).toEqual([['game/rank 4'], true, false])
  // The sudoku tab hears nothing now, so a node of its own takes the tap and explains.
  tap(page.btntid)
  await settle()
  expect(client.asked.at(-1)).toEqual({
    page: 'common_win',
    params: '"zevaz"比赛期间,数独天才的周排行榜暂不显示',
  })
})

test('a ranking that comes late does not show under another tab', async () => {
  let late = (_: unknown) => {}
  const page = await openRankings()
  // The calculation's request hangs while the one for watching is answered, so the answers arrive
  // in reverse order.
  vi.mocked(xs.reqProto).mockReturnValueOnce(new Promise((resolve) => (late = resolve)) as never)
  park['gameObserve/rank'] = { top: [entry(1, '观察')] }
  page.btnCalculate.event('click', { stop() {} } as never)
  page.btnWatch.event('click', { stop() {} } as never)
  await settle()
  late({ respData: { top: [entry(1, '运算'), entry(2, '运算')] } })
  await settle()
  // The late answer had two rows; had it been drawn, they would have replaced this one.
  expect(page.rankList.array).toMatchObject([{ name: '观察' }])
})

test('a tab that is tapped again while its ranking is on its way asks for it once', async () => {
  const page = await openRankings()
  for (let i = 0; i < 3; i++) page.btnCalculate.event('click', { stop() {} } as never)
  await settle()
  expect(asked('game/rank')).toHaveLength(1)
})

test("the old sudoku's ranking stands under the first tab", async () => {
  const page = await openRankings(SUDOKU)
  // SUDOKU is asked for as type 3 of `game/rank`, not at `gameSudoku/rank`, but shares that tab.
  expect([asked('game/rank'), page.btnSodoku.isSelected]).toEqual([['game/rank 3'], true])
})

test('a ranking that is refused leaves the one before, and its tab', async () => {
  park['game/rank'] = 'busy'
  park['gameSudoku/rank'] = { top: [entry(1, '数独')] }
  const page = await openRankings()
  page.btnCalculate.event('click', { stop() {} } as never)
  await settle()
  expect(page.rankList.array).toMatchObject([{ name: '数独' }])
  // The selection goes back along with the list, so tab and rows still belong together.
  expect([page.btnSodoku.isSelected, page.btnCalculate.isSelected, opened().at(-1)]).toEqual([true, false, 'tips_view'])
})

// The hub

const DAY = ONE_DAY_TICK / 1000
/**
 * Writes a time as the server does, on a clock eight hours ahead of UTC: 02:00 UTC becomes 10:00.
 * Seconds are cut off, so the result may lie up to a minute earlier than asked.
 */
const written = (inSeconds: number) =>
  new Date(getNowTime().getTime() + (inSeconds + 8 * 3600) * 1000).toISOString().slice(0, 16).replace('T', ' ')

/** As after a restart: nobody has asked yet what is open. */
async function openHub(params?: object) {
  const page = await client.open<new_pkmain>('new_pkmain', LAYER_2, params)
  // Long enough for the light to pass the first gate, which takes 1000 ms; the second one is lit
  // when this returns.
  await pass(1050)
  return page
}

test.each<[string, number, number, string]>([
  ['not begun', 1, 3 * DAY, '活动未开始'],
  ['30 hours left', -DAY, 1.25 * DAY, '剩余:1天'],
  ['5 hours left', -DAY, DAY / 5, '即将结束!'],
  ['over', -DAY, -100, '活动已结束!'],
])('the challenge says how long it runs: %s', async (_, start, end, text) => {
  // The start is stretched by 120 because `written` drops the seconds: a start one second ahead
  // could fall into the past, two minutes ahead cannot. The end is taken as it is.
  const window = { playStartTime: written(start * 120), playEndTime: written(end) }
  // Two other activities come first in the list, to show that the code decides and not the place.
  park['notice/getPkGameActivityList'] = [activity('gz-pk-hjbtzs'), activity('else'), activity(CHALLENGE, window)]
  const page = await openHub()
  expect([page.labDay.text, page.btnUpGrade.visible, page.btnUpGrade.top]).toEqual([text, true, 420])
  expect(page.btnSudoKing.visible).toBe(false)
  // Answers yes in each row, so that the dates alone make the difference below.
  vi.spyOn(CPlayerInfo.instance(), 'getUpdateCheck').mockReturnValue(true)
  tap(page.btnUpGrade)
  await settle()
  // A challenge that has not begun already asks for its details; one that is over does not.
  expect(asked('UpgradePrimarySchool/getActivityDetail')).toHaveLength(end > 0 ? 1 : 0)
})

test('an arena that is open for days counts them', async () => {
  // `endAt` replaces the usual 100 seconds, or the activity itself would have ended after the
  // first leap. Three and a half days are shown as 3, whole days only.
  const window = { playStartTime: written(-DAY), playEndTime: written(3.5 * DAY), endAt: 4e9 }
  park['notice/getPkGameActivityList'] = [activity(CHALLENGE, window)]
  const page = await openHub()
  const days = [page.labDay.text]
  for (let day = 0; day < 2; day++) {
    clock.leap(ONE_DAY_TICK)
    // The page is unfolded after each leap, and the label is read after that.
    page.onPageUnfold()
    days.push(page.labDay.text)
  }
  expect(days).toEqual(['剩余:3天', '剩余:2天', '剩余:1天'])
})

test.each<[string, object, number | undefined, string | undefined]>([
  ['never yet', {}, undefined, 'PK竞技场自动弹出'],
  ['three days ago', {}, 3, undefined],
  ['eight days ago', {}, 8, 'PK竞技场自动弹出'],
  ['from its notice', { openSudoKing: 222 }, 3, '学生端活动页面及弹窗'],
  ['from the playground', { openSudoKing: true }, 3, '游乐园活动入口'],
])('the tournament opens by itself once a week: %s', async (_, params, daysAgo, openType) => {
  const before = daysAgo && getNowTime().getTime() - daysAgo * ONE_DAY_TICK
  // The mark is kept for each child. Without one the tournament counts as never opened.
  if (before) client.host.disk.set(`${CHILD}_SUDO_KING_OPENTIME`, before)
  park['notice/getPkGameActivityList'] = [activity(TOURNAMENT)]
  await openHub(params)
  const king = client.asked.find(({ page }) => page === 'sudoku_king_main')
  expect(king?.params).toEqual(openType && { openType })
  // Only opening by itself renews the mark; coming from the notice or the playground leaves the
  // week running.
  expect(client.host.disk.get(`${CHILD}_SUDO_KING_OPENTIME`) !== before).toBe(openType === 'PK竞技场自动弹出')
})

test('neither stars nor the tournament come over a match that has begun', async () => {
  const { pk } = CGameInfo.instance()
  pk.setNewPKWeekReward([reward(1, 3)])
  let answer = () => {}
  // Keeps the hub waiting for its messages until the match is open. Answered any sooner, the hub
  // could show its windows before there was a match to cover.
  vi.spyOn(pk, 'unReadMessage').mockReturnValue(new Promise((resolve) => (answer = () => resolve(undefined as never))))
  park['notice/getPkGameActivityList'] = [activity(TOURNAMENT)]
  await openHub({ openSudoKing: 222 })
  await terrok.openUI({ model: 'mini_game.arena', page: 'calculate', type: LAYER_2 })
  answer()
  await pass(1000)
  // Both windows had a reason to open, a reward and a tournament called for by the notice, and
  // neither did.
  expect(opened().filter((page) => !page.endsWith('_bg'))).toEqual(['new_pkmain', 'calculate'])
})

test.each([
  [16_000, '一等奖'],
  [15_999, '二等奖'],
  [499, '参与奖'],
])("the challenge's prize for %d points is taken once, however often the child taps", async (credit, prize) => {
  park['UpgradePrimarySchool/checkReward'] = { status: 0, star: 30, credit, id: 7 }
  const { drawUpgradeReward, rankIcon, reward, btnDraw } = await openHub()
  // The limits belong to the better prize: 16,000 is still the first, and one point less is the
  // second.
  expect([drawUpgradeReward.visible, rankIcon.text, reward.value]).toEqual([true, prize, '30'])
  // All three taps come before the first claim is answered, so the page itself has to hold back
  // the other two.
  for (let i = 0; i < 3; i++) tap(btnDraw)
  await settle()
  expect([drawUpgradeReward.visible, asked('UpgradePrimarySchool/takeReward')]).toEqual([
    false,
    ['UpgradePrimarySchool/takeReward 7'],
  ])
})

test('levels that were chosen open when all prizes were taken, not over them', async () => {
  park['UpgradePrimarySchool/checkReward'] = { status: 0, star: 30, credit: 500, id: 7 }
  park['message/unreadMessageList'] = { gamePkWeeklyRanking: [reward(1, 3)] }
  park['game/progress'] = [{ status: 1 }]
  const { btnDraw, btnCalculate } = await openHub()
  const windows = () => opened().filter((page) => ['difficult_win', 'week_reward'].includes(page))
  expect(windows()).toEqual(['week_reward'])
  tap(btnCalculate)
  await pass(500)
  tap(client.find<week_reward>('week_reward')!.btnSure)
  await pass(500)
  // The weekly stars are gone, but the prize of the challenge still waits, and so do the levels
  // chosen earlier.
  expect(windows()).toEqual(['week_reward'])
  tap(btnDraw)
  await pass(500)
  expect(windows()).toEqual(['week_reward', 'difficult_win'])
})

test.each([
  ['still waits', { status: 0 }, '领取失败', true],
  ['has come all the same', { status: 1 }, undefined, false],
  ['is unknown', 'busy', '网络不太好，下次再来看看吧', false],
])('a prize whose claim fails %s: only one that waits is offered again', async (_, now, told, isOffered) => {
  park['UpgradePrimarySchool/checkReward'] = { status: 0, star: 30, credit: 500, id: 7 }
  park['UpgradePrimarySchool/takeReward'] = 'busy'
  const { drawUpgradeReward, btnDraw } = await openHub()
  // Changed after the hub has opened: the prize was offered by the first answer, and this one is
  // what the page learns after the failed claim.
  park['UpgradePrimarySchool/checkReward'] = now
  tap(btnDraw)
  await settle()
  const tips = client.asked
    .filter(({ page }) => page === 'tips_view')
    .map(({ params }) => (params as { str: string }).str)
  expect([drawUpgradeReward.visible, tips]).toEqual([isOffered, told ? [told] : []])
  // Without an entry the claim succeeds, so the second tap shows whether the prize can still be
  // had.
  delete park['UpgradePrimarySchool/takeReward']
  heard = []
  tap(btnDraw)
  await settle()
  // The click reaches the button even when the prize is hidden, so the handler has to ignore it;
  // otherwise there would be a request in the last two cases.
  expect([drawUpgradeReward.visible, asked('UpgradePrimarySchool/takeReward').length]).toEqual([
    false,
    isOffered ? 1 : 0,
  ])
})

test('stars and tickets show at once; the light passes all gates, then rests', async () => {
  park['sprite/info'] = { sprite: { star: 100_000 }, bag: [{ rurireItemId: 1, count: 12 }] }
  const page = await openHub()
  // The six digits of the stars are set in 28 to fit, the two of the tickets in 32.
  expect([page.starNum.text, page.starNum.fontSize, page.ticketNum.text, page.ticketNum.fontSize]).toEqual([
    '100000',
    28,
    '12',
    32,
  ])
  const gates = [page.btnSodoku, page.btnObserve, page.btnCalculate, page.btnMemory]
  const lit = () => gates.map((gate) => gate.childByName('aniBox')!.visible)
  // Each gate takes 1000 ms, so at 1050 the light is at the second. At 4050 it has passed the
  // fourth and rests for at least ten seconds.
  expect(lit()).toEqual([false, true, false, false])
  await pass(3000)
  expect(lit()).toEqual([false, false, false, false])
})

test("the calculation's rankings open when its match says nothing of its game", async () => {
  await openHub()
  // Carries no data, and the rankings then open with the calculation, type 4.
  EventNotice.instance().Emit(EVENT_OPEN_RANKLIST)
  await settle()
  expect(client.find<new_pk_rank>('new_pk_rank')).toBeDefined()
  expect(asked('game/rank')).toEqual(['game/rank 4'])
  await terrok.closeUI({ model: 'mini_game.pk_sudoku', page: 'new_pk_rank', type: TIPS })
})

test.each(['btnObserve', 'btnCalculate'] as const)(
  'levels of which the server says nothing stay away, and the child hears of it: %s',
  async (gate) => {
    // An empty list and an empty object both mean that there are no levels.
    Object.assign(park, { 'gameObserve/progress': [], 'game/progress': {} })
    const page = await openHub()
    // The hub has opened pages of its own by now, and only what the tap adds is of interest.
    const before = opened().length
    tap(page[gate])
    await settle()
    expect(opened().slice(before)).toEqual(['tips_view'])
  },
)

test('a gate that is tapped twice opens once', async () => {
  const page = await openHub()
  tap(page.btnObserve)
  tap(page.btnObserve)
  await settle()
  expect(asked('gameObserve/progress')).toHaveLength(1)
})

test('the watch games open when their pictures are here, although the host has begun the client anew meanwhile', async () => {
  // The wish lies with the host and not in the client, so it outlives a restart of the client. Its
  // time is that of the test's clock.
  client.host.app.set(`${CHILD}_fetch_wish`, { what: 'watch_game_h5_res', at: clock.now() })
  const hub = { model: 'mini_game.pk_sudoku', page: 'new_pkmain', type: LAYER_2 }
  await terrok.openUI({ ...hub, paramsPassType: E_PARAM_PASS_TYPE.RECOVER })
  await pass(200)
  // The hub has waited for this word; it then goes on to the watch games as if their gate had been
  // tapped, and asks for their levels once.
  client.host.say('downloadNotNecessaryResourceEnd')
  await pass(200)
  expect(asked('gameObserve/progress')).toHaveLength(1)
})
