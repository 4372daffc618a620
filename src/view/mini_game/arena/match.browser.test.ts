/*
 * Plays whole matches in a browser against a test client, with a clock that moves only when a test
 * advances it. Each test gets a new `client`, opens a match with `begin`, finds the current
 * question through the model, and reads the outcome from requests, opened pages and stored data.
 * After a test the match is ended and its leftovers dropped before the mocks are restored.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { clock } from '../../../clock/clock'
import { EVENT_CHILD_LEFT } from '../../../common/events'
import { EVENT_CUT_LEVEL, EVENT_CUT_LEVEL_OVER, PK_SELT_YES } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import type { Node } from '../../../engine/node'
import { finger } from '../../../engine/pointer/finger'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { noteBest } from '../../../model/mini_game/arena/best'
import { LEVEL } from '../../../model/mini_game/arena/levels'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { fillControls } from '../../../start/controls'
import { fillRegistry } from '../../../start/registry'
import { terrok } from '../../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, overlap, settle, startPages } from '../../testing'
import { calculate_feedback_win } from '../common_win/calculate_feedback_win'
import { quit_win } from '../common_win/quit_win'
import { ARENA_MUSIC } from '../pk_sudoku/arena_music'
import { calculate } from './calculate'
import { solve } from './testing'

/**
 * Each module found is an object of its exports; merging them gives one record from class name to
 * class, so a new question file needs no entry here.
 */
const files = import.meta.glob<Record<string, new () => Node>>('./gameMode/gameMode*.ts', { eager: true })
const questions = Object.assign({}, ...Object.values(files)) as Record<string, new () => Node>

const END = '/app/game/end'

let client: Client

beforeAll(async () => {
  await page.viewport(1024, 768)
  await stage.open({ width: 2048, height: 1536 })
  fillRegistry()
  fillControls()
  // Drawing would take most of the time.
  stage.view.renderable = false
})
beforeEach(async () => {
  client = await startPages({ ...questions, calculate, calculate_feedback_win, quit_win })
  // By default the server accepts the end of a match; tests about failures put another answer in
  // its place.
  client.host.service[END] = { credit: 1 }
})
afterAll(() => page.viewport(1280, 720))
afterEach(async () => {
  // Leaves a match that a test kept open; the time after it lets the pages close while the test's
  // mocks still hold.
  EventNotice.instance().Emit(PK_SELT_YES, false)
  await pass(500)
  // Nothing of a match is sent again in the next test.
  EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  vi.restoreAllMocks()
})

async function pass(ms: number) {
  // Steps last from 100 to 1000 ms: `pass(400)` takes four of 100, `pass(60_000)` sixty of 1000.
  // Settling after each step lets promises go on and start new timers before time moves again.
  const step = Math.min(1000, Math.max(100, ms / 4))
  for (let i = 0; i < ms; i += step) {
    clock.advance(step)
    await settle()
  }
}

const begin = async (level: number) => {
  const match = await client.open<calculate>('calculate', E_UI_TYPE.LAYER_2, level as never)
  await pass(200)
  return match
}
/**
 * Looked up anew at each call, since the node of an earlier question is of no use after `next`.
 */
const question = () => client.find(CGameInfo.instance().pk.getGameMode())
const given = (page: string) => client.asked.filter((asked) => asked.page === page).map(({ params }) => params)

/** The child is done with a question, and taps the verdict away. */
async function next() {
  finger.tap((question() as unknown as { nextLeveBtn: Node }).nextLeveBtn)
  await pass(400)
  finger.tap(client.find<calculate_feedback_win>('calculate_feedback_win')!.board)
  // Covers both the closing of the verdict and the arrival of the next question, which callers
  // look up right afterwards.
  await pass(1100)
}

test.each([1, 2, 3, 4, 5, 6, 7, 8, 9])('a child who knows the answers finishes level %i', async (level) => {
  const match = await begin(level)
  const seen = new Set<string>()
  for (let i = 1; i <= 15; i++) {
    const shown = question()!
    seen.add(shown.name)
    solve(shown, (ms) => clock.advance(ms))
    await next()
    // The name stands on both sides only so that a failure tells which question was answered
    // wrongly.
    expect([shown.name, match.percents.value]).toEqual([shown.name, `${i}/15`])
  }
  // The questions are drawn, so the test asks for no fixed set, just for more than one kind in
  // fifteen rounds.
  expect(seen.size).toBeGreaterThan(1)
  expect(ends()).toEqual([{ finished: true, right_count: 15, wrong_count: 0 }])
  expect(given('pk_settle')).toEqual([{ type: 4, numScore: 140, cross: 15, times: expect.any(Number), dif: level }])
})

/** Shows a question as testers do. */
async function show(level: number, index: number) {
  // The same event that the testers' page sends; it needs a match that is already running.
  EventNotice.instance().Emit(EVENT_CUT_LEVEL, [level, index])
  await pass(300)
  // biome-ignore lint/suspicious/noExplicitAny: each question has other nodes
  return client.find(`gameMode${level}_${index}`) as any
}

test('keyboards are large, and hide neither their cells nor the way on', async () => {
  await begin(9)
  for (const [level, index] of [
    [1, 3],
    [2, 1],
    [2, 2],
    [3, 1],
    [8, 1],
  ]) {
    const { inputBox, nextLeveBtn } = await show(level, index)
    for (const cell of inputBox.children) {
      finger.tap(cell)
      // Keyboards hang directly on the stage, not in the question, so the one that belongs to the
      // tapped cell is found by being visible.
      const keyboard = stage.children.find((node) => node.visible && node.childByName('keysBox'))!
      const keys = keyboard.childByName('keysBox')!
      // Holds the nodes that the keys cover. Comparing this list with an empty one shows the
      // culprits in a failure.
      const hidden = [...inputBox.children, nextLeveBtn].filter((node) => overlap(keys, node))
      expect([level, index, hidden, keyboard.scaleX > 2.2]).toEqual([level, index, [], true])
    }
  }
})

test('ten things to sort or to count are large, and none lies over another', async () => {
  await begin(9)
  for (const index of [1, 2]) {
    const { dv, imgBox1 } = await show(1, index)
    // The two questions keep their things in different boxes, `imgBox1` or `box_drag`.
    const things: Node[] = (imgBox1 ?? dv.childByName('box_drag')).children
    expect(things).toHaveLength(10)
    for (const [i, thing] of things.entries()) {
      // Measured between two corners on the stage, so that the scale of every parent counts.
      expect(thing.toStage(thing.width, 0).x - thing.toStage(0, 0).x).toBeGreaterThan(102)
      // Looking only at later things compares each pair once.
      expect(things.slice(i + 1).filter((other) => overlap(thing, other))).toEqual([])
    }
  }
})

test.each([
  ['a phone', 1920, 887],
  ['a cheap tablet', 1920, 1200],
  ['a pad', 2048, 1536],
])('on %s what is asked has the most room, and covers nothing', async (_, width, height) => {
  await begin(9)
  // The size changes while the match is open, so the questions shown afterwards must fit the new
  // stage. The old size is restored even if an expectation fails.
  stage.size(width, height)
  onTestFinished(() => stage.fill())
  for (const [i, indexes] of LEVEL.entries())
    for (const index of indexes) {
      const question = await show(i + 1, index)
      const { asked } = question
      // Not every question has all four parts, and those it lacks can't be measured.
      const parts = ['head', 'asked', 'answers', 'nextLeveBtn'].filter((name) => question[name])
      const wrong = parts.filter((name, at) => {
        const part: Node = question[name]
        const [from, to] = [part.toStage(0, 0), part.toStage(part.width, part.height)]
        const isOut = from.x < 0 || from.y < 0 || to.x > width || to.y > height
        // A part is wrong if it leaves the stage or overlaps a later one, so a clash is listed
        // once, under the earlier name.
        return isOut || parts.slice(at + 1).some((other) => overlap(part, question[other]))
      })
      // The scale counts twice, for width and for height. On 2048 by 1536 an area of 1000 by 600
      // at scale 1.3 takes 1,014,000 of 3,145,728, about 0.32, which is enough.
      const share = (asked.width * asked.height * asked.scaleX ** 2) / (width * height)
      expect([i + 1, index, wrong, share > 0.27]).toEqual([i + 1, index, [], true])
    }
})

/** What the match told the server about its end. */
const ends = () => client.host.requests.flatMap(({ path, body }) => (path === END ? [body.result] : []))
const isOpen = (name: string) => !!client.find(name)
const disk = () => client.host.heard('setLocalData').map((sent) => (sent as { value: unknown }).value)
/** Pages that can't be opened. */
const breakPages = (...names: string[]) => {
  // Taken from the prototype because `terrok` itself may already carry a spy from an earlier call.
  // Passing requests on to that spy would make the mock call itself without end.
  const { openUI } = Object.getPrototypeOf(terrok) as typeof terrok
  return vi
    .spyOn(terrok, 'openUI')
    .mockImplementation((request) =>
      names.includes(request.page!) ? Promise.reject(new Error('broken')) : openUI.call(terrok, request),
    )
}

test('who leaves in the middle has its answers counted, wrong ones too, and nothing stays open', async () => {
  const match = await begin(9)
  solve(question()!, (ms) => clock.advance(ms))
  await next()
  // This question is passed on without an answer, which counts as a wrong one: two are done, one
  // is right.
  await next()
  expect([match.schedule.value, match.percents.value]).toEqual(['2/15', '1/15'])
  finger.tap(match.closeBtn)
  await pass(400)
  finger.tap(client.find<quit_win>('quit_win')!.btn_sure)
  await pass(1000)
  expect(ends()).toEqual([{ finished: false, right_count: 1, wrong_count: 1 }])
  expect(disk()).toEqual([{ cal: { maxLevel: 9, currentScore: 1 } }])
  expect([isOpen('calculate'), !!question(), isOpen('quit_win')]).toEqual([false, false, false])
})

test('no match has the arena’s music, which comes back with the arena, also after a restart', async () => {
  await client.open('new_pkmain', E_UI_TYPE.LAYER_2)
  await begin(8)
  expect(sound.music).toBeUndefined()
  EventNotice.instance().Emit(PK_SELT_YES, false)
  await pass(500)
  expect(sound.music?.path).toBe(ARENA_MUSIC)
  // Silence first, so that music heard at the end must have been started by the recovered page.
  sound.stopMusic()
  const paramsPassType = E_PARAM_PASS_TYPE.RECOVER
  await terrok.openUI({ model: 'mini_game.arena', page: 'calculate', type: E_UI_TYPE.LAYER_2, paramsPassType })
  await pass(500)
  expect([isOpen('calculate'), sound.music?.path]).toEqual([false, ARENA_MUSIC])
})

test('when time is up the result comes, and the question whether to leave goes', async () => {
  const match = await begin(8)
  finger.tap(match.closeBtn)
  await pass(400)
  expect(isOpen('quit_win')).toBe(true)
  await pass(176_000)
  // Shortly before the end no result may have been asked for; the next few seconds must then bring
  // it and close the open question.
  expect([match.minFc.value, match.secFc.value, given('pk_settle').length]).toEqual(['00', '04', 0])
  await pass(3000)
  expect(given('pk_settle')).toEqual([{ type: 4, numScore: 0, cross: 0, times: 180, dif: 8 }])
  expect([isOpen('quit_win'), ends()]).toEqual([false, [{ finished: false, right_count: 0, wrong_count: 0 }]])
})

test('the clock stands still while the child looks at the verdict', async () => {
  const match = await begin(8)
  await pass(5000)
  finger.tap((question() as unknown as { nextLeveBtn: Node }).nextLeveBtn)
  await pass(60_000)
  // Five seconds of play leave 2:55, and the minute spent on the verdict takes nothing from it.
  expect(match.secFc.value).toBe('55')
})

test('the next question hears the finger as soon as it is seen, while the verdict still closes', async () => {
  await begin(8)
  finger.tap((question() as unknown as { nextLeveBtn: Node }).nextLeveBtn)
  await pass(400)
  const verdict = client.find<calculate_feedback_win>('calculate_feedback_win')!
  finger.tap(verdict.board)
  // Long enough for the next question to show, too short for the verdict to be gone; the last
  // expectation checks both halves.
  clock.advance(500)
  await settle()
  // It lies on a higher layer.
  stage.addChild(verdict)
  const { nextLeveBtn } = question() as unknown as { nextLeveBtn: Node }
  const hear = vi.fn()
  nextLeveBtn.on('press', nextLeveBtn, hear)
  finger.press(nextLeveBtn)
  expect([verdict.onStage, hear.mock.calls.length]).toEqual([true, 1])
})

test('every tap on a bead frame counts, and its beads rest before the verdict', async () => {
  await begin(9)
  const { fcge, fcshi, geBox, shiBox, btnGe, btnShi, nextLeveBtn } = await show(6, 2)
  const [ones, tens] = [fcge, fcshi].map(({ text }) => Number(text))
  // One too many is taken off again.
  finger.tap(btnShi)
  finger.tap(shiBox)
  for (const [digit, add] of [
    [ones, btnGe],
    [tens, btnShi],
  ])
    for (let i = 0; i < digit; i++) {
      finger.tap(add)
      // A bead needs 100 + 80 + 200 ms to come to rest, so each further tap falls while earlier
      // beads still move.
      clock.advance(50)
    }
  finger.tap(nextLeveBtn)
  await settle()
  expect(isOpen('calculate_feedback_win')).toBe(false)
  await pass(400)
  expect(client.find<calculate_feedback_win>('calculate_feedback_win')!.pic.skin).toContain('win')
  for (const [digit, rod] of [
    [ones, geBox],
    [tens, shiBox],
  ]) {
    const beads: Node[] = rod.children.filter(({ visible }: Node) => visible)
    const [first] = beads
    // Each bead lies its height less the overlap of 3 above the one before. For a digit of 0 both
    // lists are empty.
    expect(beads.map(({ y }) => first.y - y)).toEqual(Array.from({ length: digit }, (_, i) => i * (first.height - 3)))
  }
})

test('time that passes while the client is hidden stays charged', async () => {
  const match = await begin(8)
  await pass(5000)
  const now = clock.at()
  // Only `at` jumps by a minute, while the clock's own time goes on in steps, as when no frames
  // run.
  const hidden = vi.spyOn(clock, 'at').mockReturnValue(now + 60_000)
  await pass(1000)
  // Five seconds, the hidden minute and one more second are charged: 180 - 66 leaves 114 s, shown
  // as 01 and 54.
  expect([match.minFc.value, match.secFc.value]).toEqual(['01', '54'])
  await next()
  hidden.mockReturnValue(now + 61_000)
  await pass(1000)
  expect([match.minFc.value, match.secFc.value]).toEqual(['01', '54'])
})

test('a match without a result page lets the child go', async () => {
  breakPages('pk_settle')
  await begin(8)
  // Two seconds more than a match lasts, which leaves time for the end to be reported and the
  // result page to fail.
  await pass(182_000)
  expect([ends().length, isOpen('calculate')]).toEqual([1, false])
})

test.each([
  // After one that got lost the refusal would mean that it had arrived.
  ['refused twice closes the match', 14301, [2, false]],
  ['lost is sent once more, and shown', undefined, [2, true]],
])('a result that is %s', async (_, answer, outcome) => {
  client.host.service[END] = answer
  await begin(8)
  await pass(182_000)
  // The outcome holds how often the end was sent and whether the match is still open.
  expect([ends().length, isOpen('calculate')]).toEqual(outcome)
  expect(given('pk_settle')).toHaveLength(1)
})

test('a question that cannot be had is replaced; without any the child can leave', async () => {
  // Makes each draw the same in every run, so the result doesn't depend on luck.
  vi.spyOn(Math, 'random').mockReturnValue(0)
  breakPages('gameMode8_1')
  await begin(8)
  expect(isOpen('gameMode8_2')).toBe(true)
  EventNotice.instance().Emit(PK_SELT_YES, false)
  await pass(500)
  // The second call replaces the first mock, so now neither question of this level can be opened.
  breakPages('gameMode8_1', 'gameMode8_2')
  const match = await begin(8)
  await pass(1100)
  finger.tap(match.closeBtn)
  await pass(400)
  expect(isOpen('quit_win')).toBe(true)
})

test('who doesn’t want to wait for a question that hangs can leave', async () => {
  const { openUI } = Object.getPrototypeOf(terrok) as typeof terrok
  vi.spyOn(terrok, 'openUI').mockImplementation((request) =>
    request.page!.startsWith('gameMode') ? new Promise(() => {}) : openUI.call(terrok, request),
  )
  const match = await begin(8)
  finger.tap(match.closeBtn)
  await pass(6000)
  // The first tap, made while the question is still awaited, neither closes the match nor opens
  // the question whether to leave. A second tap then closes it directly.
  expect([isOpen('calculate'), isOpen('quit_win')]).toEqual([true, false])
  finger.tap(match.closeBtn)
  await pass(500)
  expect([isOpen('calculate'), ends()]).toEqual([false, [{ finished: false, right_count: 0, wrong_count: 0 }]])
})

test('a tester sees any question, and the first one in place of one that is not there', async () => {
  const told: unknown[][] = []
  // The array serves both as the listener's owner and as the list of what was heard. No page
  // closes for it, so the test removes the listener itself at the end.
  EventNotice.instance().AddNotice(EVENT_CUT_LEVEL_OVER, told, (...of) => told.push(of))
  const match = await begin(3)
  EventNotice.instance().Emit(EVENT_CUT_LEVEL, [9, 2])
  await pass(300)
  // The match began on level 3, so the background must have followed the jump to level 9.
  expect([isOpen('gameMode9_2'), match.bg.skin]).toEqual([true, expect.stringContaining('heiban')])
  breakPages('gameMode3_4')
  EventNotice.instance().Emit(EVENT_CUT_LEVEL, [3, 4])
  await pass(300)
  expect([isOpen('gameMode1_1'), told]).toEqual([
    true,
    [
      [true, 9, 2],
      [false, 3, 4],
    ],
  ])
  EventNotice.instance().RemoveAllNotice(EVENT_CUT_LEVEL_OVER)
})

// Each row gives what was stored, the level and count of the new match, and what must be written,
// if anything. A higher level wins even with fewer right answers: [4, 0] replaces level 3 with 9.
// Data of other games in the same record is kept.
test.each([
  ['nothing', undefined, [3, 0], { cal: { maxLevel: 3, currentScore: 0 } }],
  ['another game', { soduku: 1 }, [3, 0], { soduku: 1, cal: { maxLevel: 3, currentScore: 0 } }],
  ['as many', { cal: { maxLevel: 3, currentScore: 9 } }, [3, 9], undefined],
  ['fewer', { cal: { maxLevel: 3, currentScore: 9 } }, [3, 10], { cal: { maxLevel: 3, currentScore: 10 } }],
  ['a lower level', { cal: { maxLevel: 3, currentScore: 9 } }, [4, 0], { cal: { maxLevel: 4, currentScore: 0 } }],
  ['a higher level', { cal: { maxLevel: 6, currentScore: 1 } }, [5, 15], undefined],
] as const)('the best match is kept where %s was', async (_, kept, [level, count], written) => {
  const load = vi.spyOn(terrok, 'loadJsonDataFromHardDisk')
  if (kept) load.mockResolvedValue({ key: '', value: kept })
  const noted = noteBest(level, count)
  // Time passes before the promise is awaited, because the clock would stand still during the
  // wait.
  await pass(100)
  await noted
  expect(disk()).toEqual(written ? [written] : [])
})
