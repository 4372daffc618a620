/*
 * Plays the tournament through its real pages, from the cards and signing up to a play, its result
 * and the rankings. Only the service is replaced: beforeEach fills a table of answers, the spy on
 * xs.reqProto serves them and notes each request, and tests change the table midway to make the
 * service fail or recover. Time moves through clock.advance, mostly by way of pass, which also
 * lets requests and pages settle. Tests then look at what pages show, which pages were asked for
 * and what was sent. Pages, model and notes are set up anew before each test.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../../clock/clock'
import {
  EVENT_CLOSE_TWO_PK,
  EVENT_KING_SKIP_CROSS,
  EVENT_SUDO_CLEAR,
  EVENT_SUDO_CROSS,
  PK_SELT_YES,
} from '../../../../common/playground/game_events'
import { EventNotice } from '../../../../core/event/EventNotice'
import { markArrived } from '../../../../core/request/failures'
import { xs } from '../../../../core/request/xs'
import { CPlayerInfo } from '../../../../core/session/CPlayerInfo'
import { loader } from '../../../../engine/loader/loader'
import type { Node } from '../../../../engine/node'
import { finger } from '../../../../engine/pointer/finger'
import { stage } from '../../../../engine/stage'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import { closeIfOpen } from '../../../../model/open_page'
import { fillRegistry } from '../../../../start/registry'
import { CSDKError, E_SDK_ERROR_TYPE } from '../../../../terrok/base/error'
import { terrok } from '../../../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../../../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../../../testing'
import { king_game_control } from './king_game_control'
import { king_rank } from './king_rank'
import { king_set_score } from './king_set_score'
import { king_sign_tip } from './king_sign_tip'
import { score_report } from './score_report'
import { sudoku_king_main } from './sudoku_king_main'

const { LAYER_3, TIPS } = E_UI_TYPE
const pages = { sudoku_king_main, king_game_control, king_rank, king_set_score, king_sign_tip, score_report }

/** A puzzle of each kind and size but the plain ones of 4, 5 and 6. */
const TEN = [101001, 104001, 102001, 105001, 106001, 107001, 103001, 103062, 101270, 107061]
/**
 * The first stage has status 2 and is over, the second has 1 and is open, the third has 0 and
 * hasn't begun. The third has points as well, to show that a shut card hides them.
 */
const stages = [2, 1, 0].map((status, i) => ({
  code: `gz-pk-sdds-1-cs-${i + 1}`,
  status,
  rank: i ? 0 : 35,
  credit: i ? 80 : 1499.2,
  playStartTime: '2021-07-18 20:00:00',
  playEndTime: '2021-09-10 20:00:00',
}))

let client: Client
/** What the service answers, by the end of the path; a number turns the request down with that code. */
let service: Record<string, unknown>
/**
 * Requests are noted before they are answered, so refused and unanswered ones count too.
 */
let asked: [path: string, body: Record<string, unknown>][]

beforeAll(async () => {
  await stage.open({ width: 2048, height: 1536 })
  fillRegistry()
})
beforeEach(async () => {
  client = await startPages(pages)
  // The model keeps what it knows of the tournament between pages. Without this, one test's
  // sign-up or activity data would reach the next.
  CGameInfo.destroy()
  signIn(1)
  asked = []
  service = {
    getActivityDetail: { totalApplyCount: 202, applied: true, ended: false, activityInfo: stages },
    play: { playId: 9, gameType: 'x', questions: TEN },
    end: { credit: 12.3 },
  }
  // The table is read at each call, so a test can change an answer while a page is open. A promise
  // is awaited first, and one that never settles makes a silent service. An Error is thrown as it
  // is, a number as a refusal with that code. The clone keeps pages from changing the table's own
  // objects. The total of 150 serves the paged ranking.
  vi.spyOn(xs, 'reqProto').mockImplementation(async ({ proto, reqData = {} }) => {
    const path = proto.split('/').pop()!
    asked.push([path, reqData])
    const data = service[path]
    if (data instanceof Promise) await data
    if (data instanceof Error) throw data
    if (typeof data === 'number') throw refused(data)
    return structuredClone({ respData: data, protoData: { code: 200, data, page: { total: 150 } } }) as never
  })
})
afterEach(() => {
  vi.restoreAllMocks()
})

const refused = (code: number) => new CSDKError('', E_SDK_ERROR_TYPE.TIPS, { code, msg: '' })

/** A child who takes lessons, or doesn't. */
function signIn(payStatus: number) {
  CPlayerInfo.instance().setUserInfo(undefined)
  CPlayerInfo.instance().setUserInfo({ code: 200, data: { payStatus, attendClass: 5 } })
}

/**
 * Gives the bodies sent to one path, oldest first, and an empty list if it wasn't asked.
 */
const bodies = (path: string) => asked.flatMap(([one, body]) => (one === path ? [body] : []))
/**
 * Gives the params of each request to open a page, also of pages that have closed since.
 */
const opened = (page: string) => client.asked.filter((one) => one.page === page).map(({ params }) => params)
const tip = () => (opened('tips_view').at(-1) as { str: string } | undefined)?.str
/**
 * Sends the click straight to the node. Where a list has to find out which part was hit,
 * finger.tap is used instead.
 */
const tap = (node: Node) => node.event('click', undefined as never)
const emit = (name: string, data?: unknown) => EventNotice.instance().Emit(name, data)

/** Requests and pages need some turns. */
async function pass(ms = 0) {
  // The clock moves first, so that timers which are due start their work before the turns that let
  // it finish.
  clock.advance(ms)
  for (let i = 0; i < 12; i++) await settle()
}

async function openMain() {
  const page = await client.open<sudoku_king_main>('sudoku_king_main', TIPS)
  await pass(400)
  return page
}

// The page asks again after 8000 ms, which pass(8100) just exceeds. The four doors are the class's
// card and the three stages.
test('before anybody has answered no door is shown, and a lost answer is asked for again', async () => {
  const { getActivityDetail } = service
  service.getActivityDetail = new Error('lost')
  const page = await openMain()
  expect([page.listDoor.array, page.labActivityDate.text]).toEqual([[], ''])
  service.getActivityDetail = getActivityDetail
  await pass(8100)
  expect(page.listDoor.array).toHaveLength(4)
})

/** Waits for what comes next; puzzles are loaded for it. */
const comes = (what: () => unknown) =>
  vi.waitFor(
    async () => {
      // Each try moves the game's clock by 100 ms, while waitFor polls in real time, which loading
      // the puzzles needs.
      await pass(100)
      expect(what()).toBeDefined()
    },
    { timeout: 30_000 },
  )

/** Taps the button of a stage's card. */
async function choose(page: sudoku_king_main, stage: number) {
  // Cell 0 is the class's card, so a stage counted from 1 has its own number as index.
  finger.tap(page.listDoor.getCell(stage)!.childByName('imgStatus')!)
  // A tap can end in a play, a tip or the sign-up page. Any of them ends the wait, so the caller
  // must check which one came.
  await comes(() => client.find('king_game_control') ?? tip() ?? client.find('king_sign_tip'))
}

// The tournament's page

test('the cards tell how each stage stands, and only the open one can be played', async () => {
  const page = await openMain()
  expect([page.labSignNum.text, page.labActivityDate.text]).toEqual(['总报名人数：202', '(活动时间：07-18至09-10)'])
  // Gives false for a hidden part, its text for a visible label, and true for a visible picture,
  // which has no text.
  const seen = [1, 2, 3].map((i) => {
    const part = (name: string) => page.listDoor.getCell(i)!.childByName<Node & { text: string }>(name)!
    return ['imgMask', 'labRanking', 'labPoints', 'imgLock'].map(
      (name) => part(name).visible && (part(name).text ?? true),
    )
  })
  // 1499.2 is rounded up to 1500. The mask needs both place and points, so only the first card has
  // it; the second has points alone, and the third shows just its lock.
  expect(seen).toEqual([
    [true, '第35名', '1500', false],
    [false, false, '80', false],
    [false, false, false, true],
  ])
  // Cell 1 is over and cell 3 hasn't begun; openGame returns for both before it asks for a play.
  for (const i of [1, 3]) finger.tap(page.listDoor.getCell(i)!.childByName('imgStatus')!)
  await pass(100)
  expect(bodies('play')).toEqual([])
})

test('a stage whose state comes as a text can be played, too', async () => {
  // The page compares the status strictly with OPEN, so '1' has to become a number first.
  const activityInfo = stages.map((one) => ({ ...one, status: `${one.status}` }))
  service.getActivityDetail = { applied: true, activityInfo }
  const page = await openMain()
  finger.tap(page.listDoor.getCell(2)!.childByName('imgStatus')!)
  await pass(100)
  expect(bodies('play')).toMatchObject([{ code: stages[1].code }])
})

test('the page may open over another game of sudoku, whose boards stay its own', async () => {
  // The flag is static and outlives a page, so the test sets it itself. Opening the tournament's
  // page must leave it alone; only a play may turn it on.
  king_game_control.mIsKingSud = false
  await openMain()
  expect(king_game_control.mIsKingSud).toBe(false)
  await startPlay()
  expect(king_game_control.mIsKingSud).toBe(true)
})

test('a play starts whatever puzzles it has and whichever are here, and takes the place of the page', async () => {
  // One kind is brought in beforehand, so the play has to cope with puzzles that are only partly
  // loaded.
  await CGameInfo.instance().getNewSoduInfo.bring('sawtooth')
  await choose(await openMain(), 2)
  await pass(100)
  expect(bodies('play')).toMatchObject([{ code: 'gz-pk-sdds-1-cs-2' }])
  // The order counts as well: the play must keep the puzzles as the service listed them.
  expect([king_game_control.mKingConfigList.map(({ uid }) => Number(uid)), client.find('sudoku_king_main')]).toEqual([
    TEN,
    undefined,
  ])
})

// In the first case nine puzzles are known and one isn't, and still the whole play is refused
// rather than shortened. No request to end follows, as nothing has begun.
test.each([
  ['an unknown puzzle', [...TEN.slice(1), 104999]],
  ['an unknown kind', [999001]],
  ['no puzzle', null],
  ['something senseless', { a: 1 }],
])('%s keeps a play from starting, and costs nothing', async (_, questions) => {
  service.play = { playId: 9, questions }
  await choose(await openMain(), 2)
  expect([tip(), client.find('king_game_control'), bodies('end')]).toEqual([
    '题目还没有准备好，稍后再试吧',
    undefined,
    [],
  ])
})

// Signing up

test('who has not signed up is asked to, and then plays what is open', async () => {
  service.getActivityDetail = { totalApplyCount: 0, applied: false, activityInfo: stages }
  await choose(await openMain(), 2)
  tap(client.find<king_sign_tip>('king_sign_tip')!.btnSign)
  // Nobody taps the card again: after the sign-up the tournament's page, still open below, picks
  // the open stage itself.
  await comes(() => client.find('king_game_control'))
  expect([bodies('apply')[0].channel, bodies('play')[0].code, client.find('king_sign_tip')]).toEqual([
    'rurire',
    'gz-pk-sdds-1-cs-2',
    undefined,
  ])
})

test('who signs up between two stages hears only that', async () => {
  // Without the stage of status 1 the page finds nothing to start and stays silent, so the one tip
  // is that of the sign-up.
  service.getActivityDetail = { applied: false, activityInfo: stages.filter(({ status }) => status !== 1) }
  await openMain()
  tap((await client.open<king_sign_tip>('king_sign_tip', TIPS)).btnSign)
  await pass(100)
  expect([opened('tips_view').length, tip(), bodies('play')]).toEqual([1, '报名成功', []])
})

// The columns are payStatus, the code that refuses the sign-up, the tip, and whether the page
// stays. Code 30100 gives no tip but opens king_setting instead.
test.each([
  ['who takes no lessons', 0, 0, '只有正式学员才能报名参赛，快让爸爸妈妈去联系班主任吧。', true],
  ['a bad network', 1, 0, '请检查您的网络!', false],
  ['another refusal', 1, 404, '报名失败,稍后再试吧', false],
  ['missing data', 1, 30100, undefined, false],
])('signing up fails for %s, and tells why', async (_, payStatus, code, text, stays) => {
  signIn(payStatus)
  Object.assign(service, { apply: code, getActivityDetail: { applied: false } })
  const page = await client.open<king_sign_tip>('king_sign_tip', TIPS)
  tap(page.btnSign)
  await pass()
  expect([tip(), !!client.find('king_sign_tip'), opened('king_setting').length]).toEqual([text, stays, text ? 0 : 1])
  expect(CGameInfo.instance().getSudoKingProto.mSoduKingIsSign).toBe(false)
})

// The refusal is the same code 0 as for the bad network above. The difference is that the
// activity's data says applied, and that is what counts.
test('who is signed up although nobody answered hears that, and plays', async () => {
  service.getActivityDetail = { applied: true, activityInfo: stages }
  service.apply = 0
  const page = await client.open<king_sign_tip>('king_sign_tip', TIPS)
  tap(page.btnSign)
  await pass()
  expect([tip(), CGameInfo.instance().getSudoKingProto.mSoduKingIsSign]).toEqual(['报名成功', true])
})

// A play

async function newPlay() {
  const king = CGameInfo.instance().getSudoKingProto
  // puzzlesOf looks the puzzles up in the loaded configuration, so loading has to come first, as
  // in the page's own startPlay.
  await king.checkIsLoadConfig()
  return { gameConfigList: king.puzzlesOf(TEN), gamePlayId: 9, gamePlayType: 'x' }
}
const startPlay = async () => client.open<king_game_control>('king_game_control', LAYER_3, await newPlay())

/**
 * A cross without data counts as solved. With true, as used further down, it moves on to the next
 * puzzle without counting.
 */
const solve = () => {
  emit(EVENT_SUDO_CLEAR)
  emit(EVENT_SUDO_CROSS)
}

test('the next board is whole when it comes: its pictures are unpacked while the one before is solved', async () => {
  const woken = vi.spyOn(loader, 'wake')
  await startPlay()
  // Regions, in one of their three worlds.
  expect(woken).toHaveBeenCalledWith(expect.stringMatching(/config_[1-3]\.atlas$/))
})

// customs is the number of the current puzzle, from 1. Solving the first makes it 2, three skips
// make it 5, five crosses with true make it 10, and solving the tenth ends the play.
test('a play counts what was solved, with the seconds, and shows its result', async () => {
  const page = await startPlay()
  clock.advance(12_400)
  solve()
  // The second tap was meant for the puzzle before.
  emit(EVENT_KING_SKIP_CROSS)
  expect([king_game_control.customs, page.labEnm.text]).toEqual([2, '1'])
  // Nor is a board left whose verdict is on its way.
  clock.advance(1100)
  const judged = page.map.childAt(0) as Node & { btnOver: Node; btnSkip: Node }
  tap(judged.btnOver)
  tap(judged.btnSkip)
  await pass()
  expect(king_game_control.customs).toBe(2)
  for (let i = 0; i < 3; i++) {
    // A skip right after a change of puzzle is ignored, as seen above, so each one waits 1100 ms.
    clock.advance(1100)
    emit(EVENT_KING_SKIP_CROSS)
  }
  const board = page.map.childAt(0) as Node & { btnSkip: Node; labSkipNum: { text: string } }
  expect([king_game_control.customs, board.labSkipNum.text]).toEqual([5, '0'])
  tap(board.btnSkip)
  await pass()
  expect([tip(), king_game_control.customs]).toEqual(['只有三次跳关机会哦', 5])
  for (let i = 0; i < 5; i++) emit(EVENT_SUDO_CROSS, true)
  clock.advance(30_900)
  solve()
  await pass()
  const [{ play_id, game_type, result }] = bodies('end') as { play_id: number; game_type: string; result: object[] }[]
  // There is an entry for each of the ten puzzles, but only the two solved ones are filled.
  expect([play_id, game_type, result.filter((one) => one).length, result.length]).toEqual([9, 'x', 2, 10])
  expect([result[0], result[9]]).toMatchObject([
    { question_id: '101001', level: 1, sub_game_type: 1, time: 12.4 },
    { question_id: 107061, sub_game_type: 6, time: 30.9 },
  ])
  // Only the seconds of solved puzzles add up: 12.4 and 30.9 make 43.3, shown as 43, though more
  // time has passed on the clock.
  expect(opened('king_set_score')).toEqual([{ score: 12.3, cross: 2, time: 43 }])
  emit(PK_SELT_YES, 'king_rank')
  await pass()
  expect([client.find('king_game_control'), !!client.find('king_rank')]).toEqual([undefined, true])
})

test('after a restart a play goes on where it was, or shows its result; nobody is asked to sign up again', async () => {
  const page = 'king_game_control'
  const play = { model: 'test', page, type: LAYER_3, params: await newPlay() }
  await terrok.openUI(play)
  const restart = async () => {
    // The trip through JSON keeps only what can be stored, so the play must hold its progress in
    // its params as plain data. The copy then becomes the play's params, and the second restart
    // builds on the first.
    const params = JSON.parse(JSON.stringify(play.params))
    await terrok.closeUI(play)
    clock.advance(1100)
    await terrok.openUI({ ...play, params, paramsPassType: E_PARAM_PASS_TYPE.RECOVER })
    Object.assign(play, { params })
    await pass()
  }
  solve()
  clock.advance(1100)
  emit(EVENT_KING_SKIP_CROSS)
  await restart()
  const { labEnm } = client.find<king_game_control>(page)!
  expect([king_game_control.customs, king_game_control.mAllCrossNum, labEnm.text]).toEqual([3, 2, '1'])
  // The play stands at puzzle 3, so seven crosses lead to the tenth and the eighth ends it.
  for (let i = 0; i < 8; i++) emit(EVENT_SUDO_CROSS, true)
  await pass()
  await closeIfOpen('king_set_score')
  await restart()
  const results = opened('king_set_score')
  // The result is shown a second time with the same params, yet the end was sent only once.
  expect([results.length, results[1], bodies('end').length]).toEqual([2, results[0], 1])
  emit(PK_SELT_YES, 'king_rank')
  await pass()
  // The activity's data says applied, so the ranking has no reason to offer the sign-up.
  expect(client.find<king_rank>('king_rank')!.btnSign.visible).toBe(false)
})

// The columns are the number of solved puzzles, the params of the result page, and how the request
// to end fails. In the last case the error is marked as arrived, so the result is shown, with its
// score undefined.
test.each([
  ['without a solved puzzle, there is no result', 0, [], undefined],
  ['after a solved one, there is', 1, [{ score: 12.3, cross: 1, time: 5 }], undefined],
  ['also if only its answer got lost', 1, [{ score: undefined, cross: 1, time: 5 }], markArrived(refused(30_113))],
])('leaving ends the play on the server; %s', async (_, solved, result, failure) => {
  if (failure) service.end = failure
  await startPlay()
  clock.advance(5000)
  for (let i = 0; i < solved; i++) solve()
  emit(EVENT_CLOSE_TWO_PK)
  await pass()
  await pass(3000)
  // With a result on show the game stays open beneath it; without one it is gone. Only puzzles up
  // to the last solved one are sent here.
  expect([(bodies('end')[0].result as []).length, opened('king_set_score'), !client.find('king_game_control')]).toEqual(
    [solved, result, !solved],
  )
})

test('who wants to leave can do so in the end, although the service never answers', async () => {
  service.end = 500
  const page = await startPlay()
  // The first two tries to leave keep the game open, and the third lets the child go.
  for (const stays of [true, true, false]) {
    emit(EVENT_CLOSE_TWO_PK)
    await pass()
    expect(!!client.find('king_game_control')).toBe(stays)
  }
  expect([page.destroyed, tip()]).toEqual([true, '结算失败，稍后再试吧'])
  // Its result goes on trying, alone.
  const tries = bodies('end').length
  service.end = { credit: 5 }
  await pass(10_000)
  await pass(100_000)
  // Over both waits exactly one more request goes out: once it is answered, the result isn't sent
  // again.
  expect(bodies('end').length).toBe(tries + 1)
})

test.each([
  ['a busy server', 500],
  ['a silent one', new Promise(() => {})],
])('the result of a whole play waits for no answer of %s; its points come when they are known', async (_, end) => {
  service.end = end
  await startPlay()
  // Ten crosses with true finish the play with nothing solved. Unlike leaving early, this still
  // shows a result.
  for (let i = 0; i < 10; i++) emit(EVENT_SUDO_CROSS, true)
  await pass()
  await pass(16_100)
  const points = () => client.find<king_set_score>('king_set_score')?.labFen.text
  expect([tip(), points()]).toEqual(['成绩还没有送到，过一会儿会再送一次', '太棒了！'])
  // A promise that never settles can't recover, so the silent service is only checked up to here.
  if (end !== 500) return
  service.end = { credit: 5 }
  await pass(10_000)
  await pass(100_000)
  expect(points()).toBe('5分')
})

// Rankings and points

const places = (from: number, count: number) =>
  Array.from({ length: count }, (_, i) => ({ rank: from + i, userName: '朵朵', credit: 9, statusCs: 1 }))

test('a ranking comes a hundred places at a time, and tells its end', async () => {
  // Without a sign-up the page would show how to sign up and not ask for a ranking.
  CGameInfo.instance().getSudoKingProto.mSoduKingIsSign = true
  service.riseRank = { list: places(1, 100), my: { rank: 3, credit: 2.1 } }
  const page = await client.open<king_rank>('king_rank', TIPS, { personNum: '--' })
  await pass()
  expect([page.labPersonNum.text, page.labScore.text, page.btnSign.visible]).toEqual(['所有赛区总人数：--', '3', false])
  const { scroll } = page.listRank
  service.riseRank = { list: places(101, 50) }
  scroll.value = scroll.max
  await pass()
  // The second answer has no row of the child's own, so the first one's 2.1, rounded up to 3, must
  // stay.
  expect([page.listRank.length, bodies('riseRank').at(-1)?.page, page.labScore.text]).toEqual([150, 2, '3'])
  scroll.value = scroll.max
  await pass()
  // 150 rows reach the total that the service named, so scrolling on gives a tip instead of a
  // third request.
  expect([bodies('riseRank').length, tip()]).toEqual([2, '到底啦'])
  service.popularRank = { list: places(1, 2), my_rank: { rank: 12, credit: 5 } }
  finger.tap(page.tabVote)
  await pass()
  expect([page.listRank.length, page.labScore.text, page.labTotalScore.text]).toEqual([2, '5', '人气'])
})

test('a ranking that is refused leaves the one before, and its tab; others can still be chosen', async () => {
  CGameInfo.instance().getSudoKingProto.mSoduKingIsSign = true
  service.riseRank = { list: places(1, 3), my: { rank: 3, credit: 2.1 } }
  service.weekRank = 500
  service.popularRank = { list: places(1, 2), my_rank: { rank: 12, credit: 5 } }
  const page = await client.open<king_rank>('king_rank', TIPS, { personNum: '--' })
  await pass()
  const shown = () => [page.tabRise, page.tabWeek, page.tabVote].map(({ isSelected }) => isSelected)
  finger.tap(page.tabWeek)
  await pass()
  // The week's tab isn't marked before its list arrives; after the refusal rows, points and tab
  // still belong together.
  expect([page.listRank.length, page.labScore.text, shown()]).toEqual([3, '3', [true, false, false]])
  finger.tap(page.tabVote)
  await pass()
  expect([page.listRank.length, shown()]).toEqual([2, [false, false, true]])
})

test('who has not signed up sees how to instead of a ranking; after the end it is too late', async () => {
  const open = () => client.open<king_rank>('king_rank', TIPS, {})
  const page = await open()
  await pass()
  expect([page.imgSign.visible, page.btnSign.hears, bodies('riseRank').length]).toEqual([true, true, 0])
  tap(page.btnClose)
  await pass()
  service.getActivityDetail = { totalApplyCount: 2, applied: false, ended: true }
  service.rank = service.popularRank = { list: places(1, 3) }
  // The page goes by what the model already knows, so the new state is fetched before the page
  // opens again.
  await CGameInfo.instance().getSudoKingProto.reqKingMain()
  const late = await open()
  await pass()
  expect([late.imgSign.visible, late.btnSign.gray, late.listRank.length]).toEqual([false, true, 3])
  finger.tap(late.boxSelectAll.childAt(1)!)
  await pass()
  expect([late.btnSign.visible, bodies('popularRank').length]).toEqual([false, 1])
})

// Credit and number of plays are missing here too, and both are shown as 0.
test('points by kind: what was never solved has none', async () => {
  service.score = { questions: [{ title: '锯齿数独', count: 4 }, { title: '九宫数独' }] }
  const page = await client.open<score_report>('score_report', TIPS)
  await pass()
  expect([page.labAllScore.text, page.labAllPlay.text, page.listScore.array]).toMatchObject([
    '0',
    '0次',
    [{ labRight: { text: '答对4题' } }, { labRight: { text: '----' } }],
  ])
})
