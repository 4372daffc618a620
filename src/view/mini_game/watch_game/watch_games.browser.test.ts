/*
 * Plays the twenty watch games under their host page on a stage in the browser, with a simulated
 * finger and a clock that is advanced by hand. begin opens a game, answers knows for each number
 * how it is solved, judge presses the button and pass lets time run. What came of it is read from
 * told, from the pages that the client was asked for and from the stubbed sending of the result.
 * The later tests look at the layout on several screens, and at plays that are left, refused or
 * saved late.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, type MockInstance, test, vi } from 'vitest'
import { clock } from '../../../clock/clock'
import { hide } from '../../../clock/testing'
import {
  EVENT_QUIT_CURRENTGAME,
  EVENT_WATCH_GAME_ANI_COMPLETE,
  EVENT_WATCH_GAME_END,
  EVENT_WATCH_GAME_JUDGE,
  EVENT_WATCH_GAME_UPDATE,
  PK_SELT_YES,
} from '../../../common/playground/game_events'
import { E_RES_TYPE } from '../../../common/playground/tickets'
import type { DragView } from '../../../component/script/DragView'
import type { DropObj } from '../../../component/script/DropObj'
import type { SelectBox } from '../../../component/script/SelectBox'
import { EventNotice } from '../../../core/event/EventNotice'
import { updateIsOther } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { finger as anyFinger } from '../../../engine/pointer/finger'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { WatchLevel } from '../../../model/mini_game/pk_sudoku/Standings'
import { topics as shadows } from '../../../model/mini_game/watch_game/topics/game_1'
import { topics as photos } from '../../../model/mini_game/watch_game/topics/game_8'
import { topics as rows } from '../../../model/mini_game/watch_game/topics/game_12'
import { topics as moreRows } from '../../../model/mini_game/watch_game/topics/game_13'
import { WatchStart } from '../../../model/mini_game/watch_game/WatchStart'
import { openPage } from '../../../model/open_page'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { guideFingerRuntime } from '../../../runtime/guideFingerRuntime'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../../testing'
import { quit_win } from '../common_win/quit_win'
import type { game_main } from './game_main'

/**
 * The pattern takes in game_main as well. The exports of all modules are merged into one map by
 * name, also helpers such as bubble of game_10, so two modules must not export the same name: the
 * later one would replace the earlier.
 */
const files = import.meta.glob<Record<string, new () => Node>>('./game_*.ts', { eager: true })
const pages = Object.assign({ quit_win }, ...Object.values(files)) as Record<string, new () => Node>
const { pk } = CGameInfo.instance()
/**
 * The host hands this to topicScore. A quick right answer earns 30 points with it, which isn't yet
 * more than the host's 30 for a finished play; a second one is needed for that.
 */
const cal = { g: 5, tmin: 10, tmax: 120, smin: 5, smax: 30 }

let client: Client
let end: MockInstance<typeof pk.reqWatchGameEnd>
/** What the game and its host told each other. */
let told: string[]

/**
 * Its width stays at 1200 and only the height changes with the device. At 900 the pad has the 4:3
 * of the 2048 by 1536 layout.
 */
const screen = document.createElement('div')
/** Long phones show no more than the middle of what is laid out for pads. */
const HEIGHTS = { pad: 900, tablet: 750, phone: 540, 'low window': 450, 'narrow window': 1000 }
/**
 * The stage is filled last, when both the size and the flag are new. Everything but the pad counts
 * as other, even the narrow window, which is the tallest.
 */
function useDevice(device: keyof typeof HEIGHTS) {
  screen.style.cssText = `width:1200px;height:${HEIGHTS[device]}px`
  updateIsOther(device !== 'pad')
  stage.fill()
}

beforeAll(async () => {
  // Attached before the stage opens in it, as a detached element has no size.
  document.body.append(screen)
  await stage.open({ width: 2048, height: 1536 }, screen)
  useDevice('pad')
  // Much time passes here, and nobody looks.
  stage.view.renderable = false
})
beforeEach(async () => {
  client = await startPages(pages)
  vi.spyOn(sound, 'play').mockReturnValue(undefined as never)
  // One entry for each of the twenty games, because the host reads the entry at its level minus 1.
  vi.spyOn(pk, 'getWatchGameProgress').mockReturnValue(Array.from({ length: 20 }, () => ({ cal })) as never)
  vi.spyOn(pk, 'getWatchGameData').mockReturnValue({ playId: 7 } as never)
  end = vi.spyOn(pk, 'reqWatchGameEnd').mockResolvedValue({} as never)
  told = []
  const events = [EVENT_WATCH_GAME_JUDGE, EVENT_WATCH_GAME_ANI_COMPLETE, EVENT_WATCH_GAME_END]
  // Each notice becomes one string: its name and the verdict, or the bare name if it carries none.
  // The array is also the owner of the listeners.
  for (const name of events)
    EventNotice.instance().AddNotice(name, told, (isRight) => told.push(`${name} ${isRight ?? ''}`.trim()))
})
afterEach(() => {
  // The tests don't put the device back themselves, and a failed one couldn't.
  useDevice('pad')
  // The owner of these listeners is replaced before each test, so they are removed by name;
  // otherwise old ones would pile up and write into the new array as well.
  for (const name of [EVENT_WATCH_GAME_JUDGE, EVENT_WATCH_GAME_ANI_COMPLETE, EVENT_WATCH_GAME_END])
    EventNotice.instance().RemoveAllNotice(name)
  vi.restoreAllMocks()
})

/** What lies beyond the screen can't be touched. */
function seen(node: Node) {
  // Only the middle of the node counts, so one that is partly cut off still passes. Throwing makes
  // a test fail that would touch what no child could reach.
  const { x, y } = node.toStage(node.width / 2, node.height / 2)
  if (x < 0 || y < 0 || x > stage.width || y > stage.height) throw new Error(`${node.name} lies at ${x}, ${y}`)
  return node
}
const finger = {
  tap: (node: Node) => anyFinger.tap(seen(node)),
  swipe: (from: Node, to: Node) => anyFinger.swipe(seen(from), seen(to)),
}

/** Nodes that the games have, each some of them. */
interface Parts {
  work: Node
  btnJudge: Node
  selectBox: SelectBox
  dv: DragView
  btnRight: Node
  answerBox: Node
  topicAniBox: Node
  sk: QoSkeleton
  pic1Box: Node
  itemBox: Node
  drop: Node
  fingeTip?: Node
  guideFinger: guideFingerRuntime
}
type Game = Node & Parts & Record<'topic1' | 'topic2' | 'topic3' | 'topic4', Node>

async function pass(ms: number) {
  // Timers run first; settle then gives asynchronous work that they began, such as the host's
  // sending, the chance to go on before a test looks at it.
  clock.advance(ms)
  await settle()
}

/** Opens a game under its host; its introduction is over. */
async function begin(number: number) {
  await openPage('game_main', number)
  await settle()
  const host = client.find<game_main & Node>('game_main')!
  const game = client.find<Game>(`game_${number}`)!
  // Longer than the 3000 ms for which the host waits for pictures at most.
  await pass(3200)
  return { host, game }
}

// What a child does to answer right

async function choose({ selectBox }: Game) {
  // The answer is a list of child names with commas between them: 'a,b' taps a and then b, each
  // once.
  for (const name of selectBox.answerStr!.split(',')) finger.tap(selectBox.childByName(name)!)
}

async function drag({ dv }: Game) {
  const [cells, pieces] = ['box_drop', 'box_drag'].map((name) => dv.childByName(name)!)
  for (const cell of cells.children as DropObj[]) {
    const right = cell.rightDragObjName && pieces.childByName(cell.rightDragObjName)
    // Cells that want no piece are passed over, and so are those that already hold theirs, since a
    // swipe would start where the piece no longer lies.
    if (!right || dv.getDropOnDrag(cell) === right) continue
    finger.swipe(right, cell)
    await pass(600)
  }
}

const move = (topics: typeof rows) => async (game: Game, topic: number) => {
  // The answer is a place counted from 1, and the frame is taken to start at the first: place 4
  // needs three presses, place 1 none.
  for (let place = 1; place < topics[topic - 1].topicDropAnswerName; place++) {
    finger.tap(game.btnRight)
    await pass(1100)
  }
}

async function tapPhotos({ answerBox }: Game, topic: number) {
  // Relies on the card changing its skin within the tap itself. The right photo must be in the
  // same cycle as the one that the card begins with, or the loop wouldn't end.
  for (const [i, { rightAnswerUrl }] of photos[topic - 1].entries())
    while ((answerBox.children[i] as CZinnyImage).skin !== rightAnswerUrl) finger.tap(answerBox.children[i])
}

/** Taps three who look out: those who are looked for, or others. */
const hit = (isRight: boolean) => async (game: Game) => {
  const figureIn = (hole: Node) => hole.childByName('box')!.childByName<QoSkeleton>('sk')!
  // A topic's three minutes begin when it is shown: nothing may pass of them while the figures' file is being drawn.
  await vi.waitFor(() => expect(game.selectBox.children.every((hole) => figureIn(hole).getSke())).toBe(true), 30_000)
  // Looks again every 100 ms. A round counts as a wait only if somebody is up but nobody fits; at
  // the 20th, after about two seconds, the first one up is tapped, which isn't counted as a hit.
  for (let hits = 0, waits = 0; hits < 3; ) {
    const up = game.selectBox.children.filter((hole) => figureIn(hole).visible && figureIn(hole).curAniName === 'idle')
    // Comparing the match with isRight serves both cases: with true it finds a figure of the
    // wanted skin, with false one of another skin.
    const wanted = up.find((hole) => (figureIn(hole).skinName === game.sk.skinName) === isRight)
    if (wanted) {
      finger.tap(wanted)
      hits++
    }
    // Only one that is hit brings others up.
    else if (up.length && ++waits % 20 === 0) finger.tap(up[0])
    await pass(100)
  }
}

async function link({ itemBox }: Game) {
  const skinOf = (card: Node) => card.childByName<CZinnyImage>('item')!.skin
  for (const card of itemBox.children) {
    const other = itemBox.children.find((other) => other !== card && skinOf(other) === skinOf(card))!
    // Each pair is met twice but tapped once, from its earlier card: with partners at 2 and 5,
    // card 2 taps both, and card 5 is skipped because 2 < 5.
    if (itemBox.childIndex(other) < itemBox.childIndex(card)) continue
    finger.tap(card)
    finger.tap(other)
    await pass(100)
  }
  await pass(4300)
}

async function dragFriend(game: Game, topic: number) {
  // The cast is for the type checker alone, which then sees the key 'topic1'; at run time topic
  // goes from 1 to 4.
  const box = game[`topic${topic as 1}`]
  // answerArray counts from 1: a 3 means children[2].
  finger.swipe(box.children[shadows[topic - 1].answerArray - 1], game.drop)
}

/** How each game is answered right; after that its button is pressed, if it has one. */
const answers: Record<number, (game: Game, topic: number) => Promise<void>> = {
  1: dragFriend,
  8: tapPhotos,
  12: move(rows),
  13: move(moreRows),
  15: hit(true),
  // The first child is left out, as it isn't one of the marks to be tapped.
  19: async ({ pic1Box }) => {
    for (const mark of pic1Box.children.slice(1)) finger.tap(mark)
  },
  20: link,
  ...Object.fromEntries([2, 5, 11, 17].map((game) => [game, drag])),
  ...Object.fromEntries([3, 4, 6, 7, 9, 10, 14, 16, 18].map((game) => [game, choose])),
}
const judge = ({ btnJudge }: Game) => btnJudge && finger.tap(btnJudge)
/**
 * What the host handed to the result page when it first asked for it, or undefined if it never
 * did.
 */
const result = () => client.asked.find(({ page }) => page === 'pk_settle')?.params
const all = Array.from({ length: 20 }, (_, i) => i + 1)

describe.each(all)('game %d', (number) => {
  test('four right answers win it, also on a long phone', async () => {
    useDevice('phone')
    const { game } = await begin(number)
    expect(game.coversStage).toBe(true)
    for (let topic = 1; topic <= 4; topic++) {
      await answers[number](game, topic)
      // These two judge by themselves once the last hit or pair is made; the notices expected
      // below are the same for them.
      if (number !== 15 && number !== 20) judge(game)
      await pass(8000)
    }
    // told listens on its own, whatever the host removes. That nothing but the end follows the
    // fourth verdict therefore shows that the game itself doesn't go on to another topic.
    expect(told).toEqual([
      ...[1, 2, 3].flatMap(() => [`${EVENT_WATCH_GAME_JUDGE} true`, EVENT_WATCH_GAME_ANI_COMPLETE]),
      `${EVENT_WATCH_GAME_JUDGE} true`,
      EVENT_WATCH_GAME_END,
    ])
    expect(end.mock.lastCall![0]).toMatchObject({ play_id: 7, result: { finished: true } })
    expect(result()).toMatchObject({ cross: 4, dif: number })
  })

  test('three lost topics end it', async () => {
    const { game } = await begin(number)
    // By chance so many of those who are looked for may come up that nobody else is left to be hit.
    let draw = 0
    // Gives the same spread draws in each run: 0.37, 0.74, 0.11, 0.48 and so on.
    if (number === 15) vi.spyOn(Math, 'random').mockImplementation(() => (draw = (draw + 0.37) % 1))
    for (let topic = 1; topic <= 3; topic++) {
      // Three ways to lose: wrong hits in 15, the full three minutes in 20, and in the others the
      // button pressed before anything was answered.
      if (number === 15) await hit(false)(game)
      else if (number === 20) await pass(180_000)
      else judge(game)
      await pass(8000)
    }
    // The times sent are those of right answers alone, so here the list is empty although three
    // topics were timed.
    expect(end.mock.lastCall).toEqual([{ play_id: 7, result: { finished: false, times: [] } }])
    expect(result()).toMatchObject({ numScore: 0, cross: 0 })
  })
})

test.each([1, 2, 3, 4, 5, 6, 7, 9, 11, 17])('the finger shows something right: game %d', async (number) => {
  const { game } = await begin(number)
  const { selectBox, dv, drop, fingeTip = drop, guideFinger } = game
  // Where something is chosen, the finger hangs in one of the choices, and that one must be named
  // in the answer. In the other games the swipe that it shows is really made, and has to bring
  // something to its right place.
  if (selectBox) return expect(selectBox.answerStr).toContain(guideFinger.parent!.name)
  guideFinger.resetPos()
  // A node's x and y count within its parent, so the parent converts them. Games without a
  // fingeTip end the swipe at drop.
  const [from, to] = [guideFinger, fingeTip].map((node) => node.parent!.toStage(node.x, node.y))
  anyFinger.swipe(from, to)
  await pass(600)
  if (!dv) return expect(game).toMatchObject({ answerNumber: shadows[0].answerArray })
  const cells = dv.childByName('box_drop')!.children as DropObj[]
  expect(cells.some((cell) => cell.rightDragObjName && dv.getDropOnDrag(cell)?.name === cell.rightDragObjName)).toBe(
    true,
  )
})

test('who hides the client to think pays for it with the time of the topic', async () => {
  const { host } = await begin(1)
  const before = host.countDown.text
  hide(60_000)
  expect([before, host.countDown.text]).toEqual(['00:00', '01:00'])
  // 60 seconds are used already; 600 more would make 660, but the host stops counting at the 180
  // of a topic.
  hide(600_000)
  expect(host.countDown.text).toBe('03:00')
})

test('a friend that is let go over one of the host’s buttons stays behind', async () => {
  const { host, game } = await begin(1)
  anyFinger.press(seen(game.topic1.children[0]))
  anyFinger.move(game.drop)
  const { drag } = game as unknown as { drag: Node }
  expect(drag.visible).toBe(true)
  anyFinger.move(host.btnBack)
  anyFinger.release(host.btnBack)
  expect(drag.visible).toBe(false)
  // The system takes the finger away while it is over the screen: that is no answer.
  anyFinger.press(seen(game.topic1.children[0]))
  anyFinger.move(game.drop)
  anyFinger.cancel()
  // 0 means that no friend was dropped, since answers count from 1.
  expect([drag.visible, game]).toMatchObject([false, { answerNumber: 0 }])
})

test.each([
  // Where the judge button is: beside what the child works with, or below it.
  ['phone', 11, 'beside'],
  ['tablet', 11, 'beside'],
  ['tablet', 12, 'below'],
  ['pad', 3, 'beside'],
  ['pad', 6, 'below'],
] as const)('the work has the room that a %s has: game %d', async (device, number, place) => {
  useDevice(device)
  const { host, game } = await begin(number)
  // Two corners of each node in stage coordinates: host and game have different parents and the
  // work is scaled, so their own x and y couldn't be compared.
  const [work, button, hearts] = [game.work, game.btnJudge, host.heartBox].map((node) => {
    const [from, to] = [node.toStage(0, 0), node.toStage(node.width, node.height)]
    return { left: from.x, top: from.y, right: to.x, bottom: to.y }
  })
  expect(game.work.scaleX).toBeGreaterThan(1.1)
  expect(work.top).toBeGreaterThan(hearts.bottom)
  expect([work.left >= 0, work.right <= stage.width, work.bottom <= stage.height]).toEqual([true, true, true])
  expect(place === 'beside' ? work.right <= button.left : work.bottom <= button.top).toBe(true)
})

test.each([8, 15, 19])('a low window shows all of it, and it comes back: game %d', async (number) => {
  useDevice('phone')
  const { game } = await begin(number)
  const { work, btnJudge } = game
  // Three numbers for each node; a game without a judge button gives those of its work alone.
  const places = () => [work, btnJudge].flatMap((node) => (node ? [node.x, node.y, node.scaleX] : []))
  const before = places()
  useDevice('low window')
  for (const node of btnJudge ? [work, btnJudge] : [work]) {
    expect(node.toStage(0, 0).y).toBeGreaterThanOrEqual(0)
    // Some have a border that lies at the edge on phones, too.
    expect(node.toStage(0, node.height).y).toBeLessThanOrEqual(stage.height + 20)
  }
  useDevice('phone')
  // Exact equality: a layout worked out from the previous one instead of from the original places
  // would drift and fail here.
  expect(places()).toEqual(before)
})

test.each([
  ['narrow window', 3],
  ['narrow window', 11],
  ['narrow window', 12],
  ['pad', 12],
] as const)('on a %s nothing runs out at the side: game %d', async (device, number) => {
  useDevice(device)
  const { game } = await begin(number)
  // The frame that is moved takes its arrows along.
  if (number === 12) for (let i = 0; i < 3; i++) game.btnRight.event('click', undefined as never)
  await pass(600)
  for (const node of [game.work, game.btnJudge, ...(number === 12 ? [game.btnRight] : [])]) {
    // The corner at 0 lies on the right if a node is mirrored, so the two are put in order. The
    // comparison function is needed because sort would otherwise compare numbers as text, with
    // 1000 before 200.
    const [from, to] = [node.toStage(0, 0).x, node.toStage(node.width, 0).x].sort((a, b) => a - b)
    expect([from >= 0, to <= stage.width]).toEqual([true, true])
  }
})

test('each thought is nearest to the friend who has it', async () => {
  const { game } = await begin(2)
  const friends = game.topicAniBox.children.map(({ x }) => x)
  const nearest = game.answerBox.children.map(({ x, width }) => {
    // Measured from the middle of the thought to the friend's x, which takes both boxes to start
    // at the same place. The index of the shortest way is the friend's.
    const ways = friends.map((friend) => Math.abs(x + width / 2 - friend))
    return ways.indexOf(Math.min(...ways))
  })
  expect(nearest).toEqual([0, 1, 2])
})

test('in each row the hats belong to those who wear them', async () => {
  const { game } = await begin(15)
  const holes = game.selectBox.children
  const heard: number[] = []
  for (const [i, hole] of holes.entries()) hole.on('click', heard, () => heard.push(i))
  // 20 above the upper edge, where the hat sticks out of the hole. Each tap must be heard by its
  // own hole and not by one of the row behind.
  for (const hole of holes) anyFinger.tap(hole.toStage(hole.width / 2, -20))
  expect(heard).toEqual([...holes.keys()])
})

describe('a play', () => {
  /** Four right answers of the first game that needs only taps. */
  async function win(last = 4000) {
    const { game } = await begin(10)
    for (let topic = 1; topic <= 4; topic++) {
      await choose(game)
      judge(game)
      await settle()
      // A test can cut the last wait short: after 100 ms the play is over, but the 3000 after
      // which the host shows the result without an answer aren't.
      await pass(topic < 4 ? 4000 : last)
    }
  }
  const isOpen = () => ['game_main', 'game_10'].map((page) => !!client.find(page))

  test('loses one topic at most to a finger that drums on the green button', async () => {
    const { game } = await begin(10)
    anyFinger.drum(seen(game.btnJudge), 12, 300)
    await pass(100)
    expect(told.filter((event) => event.startsWith(EVENT_WATCH_GAME_JUDGE))).toHaveLength(1)
  })

  test('loses a topic that takes three minutes, and goes on', async () => {
    const { host, game } = await begin(10)
    // The time for loading isn't the child's.
    expect(host.countDown.text).toBe('00:00')
    await pass(180_000)
    expect(host.countDown.text).toBe('03:00')
    // Heart i is lit while the lives left are more than i: with 2 left these are 0 and 1, so the
    // last heart goes out first.
    expect(host.heartBox.children.map((heart) => (heart as CZinnyImage).skin.includes('light'))).toEqual([
      true,
      true,
      false,
    ])
    await pass(4000)
    await choose(game)
    judge(game)
    // A time-out comes as the host's call for the next topic, not as a verdict, so the first entry
    // is already the game's readiness for topic two.
    expect(told).toEqual([EVENT_WATCH_GAME_ANI_COMPLETE, `${EVENT_WATCH_GAME_JUDGE} true`])
    expect(host.score.text).toBe('30')
  })

  test('sends its result again if nobody answers, and shows it meanwhile', async () => {
    end.mockRejectedValueOnce(new Error('offline'))
    await win()
    // The failed sending is repeated after 3000 ms, and the result page opens after the same time
    // without an answer. When the second sending succeeds, the host wants to open the page again,
    // and isShown holds it back.
    await pass(3000)
    expect([end.mock.calls.length, result()]).toMatchObject([2, { cross: 4 }])
    expect(client.asked.filter(({ page }) => page === 'pk_settle')).toHaveLength(1)
  })

  test.each([
    ['its ticket is used', 7, 1],
    ['the ticket of the next play stays', 8, 0],
  ])('whose result arrives after the child has left opens the next level, and %s', async (_, latest, forgotten) => {
    const forget = vi.spyOn(pk, 'clearLoadGameData').mockResolvedValue()
    const updated = vi.fn()
    let arrive = (_: never) => {}
    end.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)))
    await win()
    EventNotice.instance().Emit(EVENT_QUIT_CURRENTGAME, [false])
    await settle()
    // The host noted play 7 when it began to send. Only if that is still the current record may it
    // be cleared; with 8 it belongs to the next play.
    vi.mocked(pk.getWatchGameData).mockReturnValue({ playId: latest } as never)
    // Added only now, because closing the page has already told the menu once; what is counted is
    // the notice that follows the late answer.
    EventNotice.instance().AddNotice(EVENT_WATCH_GAME_UPDATE, updated, updated)
    arrive({} as never)
    await settle()
    expect([isOpen(), updated.mock.calls.length, forget.mock.calls.length]).toEqual([[false, false], 1, forgotten])
    // afterEach doesn't know this name, so it is cleared here.
    EventNotice.instance().RemoveAllNotice(EVENT_WATCH_GAME_UPDATE)
  })

  test('keeps its ticket when the server turns its result down, and closes', async () => {
    const forget = vi.spyOn(pk, 'clearLoadGameData')
    // An error with a code in its data counts as a refusal, unlike the plain one above: the host
    // doesn't send again but quits, and as the play is still unsaved, closing leaves the record
    // alone.
    end.mockRejectedValue(Object.assign(new Error('no'), { data: { code: 14301, msg: '不行' } }))
    await win()
    expect([isOpen(), forget.mock.calls.length, result()]).toEqual([[false, false], 0, undefined])
  })

  test.each([
    ['while its game loads', 0],
    ['during a topic', 5000],
  ])('that is left %s leaves nothing behind', async (_, ms) => {
    const forget = vi.spyOn(pk, 'clearLoadGameData').mockResolvedValue()
    // Counted before the page opens, so that a listener left behind by host or game makes a
    // difference at the end.
    const before = EventNotice.instance().listenerCount
    await client.open('game_main', E_UI_TYPE.STATIC_TOP, 10 as never)
    if (ms) await pass(ms)
    EventNotice.instance().Emit(EVENT_QUIT_CURRENTGAME, [false])
    await pass(3000)
    // A play left before its end sends no result, yet its record is cleared, once.
    expect([isOpen(), forget.mock.calls.length, end.mock.calls.length]).toEqual([[false, false], 1, 0])
    expect(EventNotice.instance().listenerCount).toBe(before)
  })

  test.each([
    ['while its game loads', () => void openPage('game_main', 10)],
    ['during a topic', () => begin(10)],
    ['while its result is on the way', () => win(100)],
  ])('goes as a whole when the host returns to the first page %s', async (_, play) => {
    let arrive = () => {}
    // The answer is held back until arrive is called, after the pages have gone; neither it nor
    // the timers of the next 8000 ms may open the result.
    end.mockReturnValue(new Promise<never>((resolve) => (arrive = () => resolve({} as never))))
    await play()
    client.host.say('action_return_to_main')
    await settle()
    arrive()
    await pass(8000)
    expect([isOpen(), result()]).toEqual([[false, false], undefined])
  })

  test('asks above its game whether the child wants to leave, also when the game comes later', async () => {
    const window = await client.open<quit_win>('quit_win', E_UI_TYPE.TIPS)
    const { host } = await begin(10)
    finger.tap(window.btn_sure)
    await pass(1000)
    // The tap reaches the button only if the window lies above the game that was opened after it;
    // the host being gone proves that it did.
    expect([host.destroyed, ...isOpen()]).toEqual([true, false, false])
  })

  test('no longer asks that when it is over', async () => {
    await begin(10)
    await openPage('quit_win')
    // 180 000 ms use up the topic, and 4000 more let the verdict pass and the next topic begin.
    for (let topic = 1; topic <= 3; topic++) await pass(184_000)
    expect([!!client.find('quit_win'), !!result()]).toEqual([false, true])
  })

  test('that the server only seems to begin costs nothing, and the child is told', async () => {
    const hub = CGameInfo.instance()
    hub.getResource(E_RES_TYPE.TICKETS, 1, true)
    // The server answers without a play. That must not pass for a begun one: a tip opens instead
    // of the game, and the count of tickets is 1 afterwards.
    client.host.service['/app/gameObserve/play'] = null
    await new WatchStart(() => {}).start(1, { subGameType: 1, level: 1 } as WatchLevel)
    await settle()
    const opened = ['game_main', 'tips_view'].map((name) => client.asked.some(({ page }) => page === name))
    expect([hub.getResource(E_RES_TYPE.TICKETS), ...opened]).toEqual([1, false, true])
  })

  test('closes once its result was seen', async () => {
    vi.spyOn(pk, 'clearLoadGameData').mockResolvedValue()
    await win()
    // false says that the child doesn't go on to the rankings, so the host just closes.
    EventNotice.instance().Emit(PK_SELT_YES, [false])
    await settle()
    expect(isOpen()).toEqual([false, false])
  })
})
