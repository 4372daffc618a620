/*
 * Runs the lesson map, the daily map and the tower in a browser against a scripted host and
 * server. Tests set the answers in `park` or on the host, open a page, tap its nodes, and let time
 * pass by hand. What the figure did is read from `walked`, and which pages were asked for from
 * `asked`. To renew a map, a test first changes the answer and then raises an event or has the
 * host speak, since the page asks again only then.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../clock/clock'
import {
  BOX,
  CLASS_RETURN,
  DAILY_RETURN,
  E_CLASS_EVENT,
  E_DAILY_EVENT,
  STATUS,
} from '../../../common/playground/exercise'
import { EventNotice } from '../../../core/event/EventNotice'
import type { Node } from '../../../engine/node'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { ClassMap, DailyMap } from '../../../model/mini_game/class_exercise/records'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { CHILD, type Client, settle, startPages } from '../../testing'
import { map_item } from './base/map_item'
import { directionOf } from './base/Walk'
import { daily_map } from './daily_map'
import { infant_1 } from './infant/infant_1'
import { tower } from './tower'

const { LAYER_2 } = E_UI_TYPE
const { EVENT_MOVE_ONCE, EVENT_MOVE_COMPLETE } = E_CLASS_EVENT

/**
 * Made anew before each test; a test that restarts the pages puts the new one here, so helpers
 * read it at the time of the call.
 */
let client: Client
/** What the playground's server answers, by path. */
let park: Record<string, unknown>
/** How the figure walks. */
const walked: (number | string)[] = []

beforeAll(async () => {
  await stage.open({ width: 2048, height: 1536 })
  // These listeners are added once for the whole run and write into one array, hops as numbers and
  // the arrival as "there".
  EventNotice.instance().AddNotice(EVENT_MOVE_ONCE, walked, (place) => walked.push(place))
  EventNotice.instance().AddNotice(EVENT_MOVE_COMPLETE, walked, () => walked.push('there'))
})
beforeEach(async () => {
  // Emptied in place, because the listeners hold this very array.
  walked.length = 0
  client = await startPages({ infant_1, daily_map, tower })
  // `Object.assign` returns its target, so `park` and the host's `service` are one object: a later
  // write to either changes the next answer. The flag "true" keeps tips from showing; tests that
  // want one set it to an empty text.
  park = Object.assign(client.host.service, { '/app/settings/flag': 'true', '/app/Homework/getChapterList': [] })
  CGameInfo.destroy()
})
afterEach(() => void vi.restoreAllMocks())

/** Lets time pass together with all that waits for answers. */
async function pass(ms: number) {
  // Goes in steps of 100 ms, as an answer or the end of a hop may start something that needs time
  // itself. In one large step such followers would start too late. 250 ms are rounded up to three
  // steps.
  for (let i = 0; i < ms; i += 100) {
    clock.advance(100)
    await settle()
  }
}
/**
 * Handlers get no event data, so this serves only for those that do not read it. A missing node
 * fails the test.
 */
const tap = (node?: Node) => node!.event('click', undefined as never)
/** Pages beside the map. */
const asked = () => client.asked.map(({ page }) => page).filter((page) => !/_bg$|_map$|^infant/.test(page))

/** Four lessons of two levels. */
const map = (marks: number[], boxes: BOX[] = []): ClassMap => ({
  mapCode: 'infant_1',
  step: 3,
  textbookId: 301,
  chapterNumbers: [0, 1, 2, 3].map((lesson) => ({
    levels: [1, 2].map((level) => {
      // Counts levels over all lessons: the second level of lesson 1 gives 1 * 2 + 2 - 1 = 3. This
      // is an index into `marks`, not a place on the map, where boxes and bends lie in between.
      const place = lesson * 2 + level - 1
      // The first level is open, each other one only if the level before it has hearts. Marks [3,
      // 2] give two passed levels, an open third and a locked fourth.
      const isOpen = !place || marks[place - 1]
      // Both levels of a lesson carry the state of its one box.
      return {
        olCnId: 70 + lesson,
        level,
        bestMark: marks[place] ?? 0,
        rewardStatus: boxes[lesson] ?? BOX.SHUT,
        status: marks[place] ? STATUS.PASS : isOpen ? STATUS.UNLOCK : STATUS.LOCK,
      }
    }),
  })),
})

const openMap = async (record: ClassMap | null) => {
  // The record has to be in the model before the page opens. With null the page must get its map
  // from the server or the host.
  CGameInfo.instance().classInfo.setMapData(record)
  await CGameInfo.instance().classInfo.book.load()
  const page = await client.open<infant_1>('infant_1', LAYER_2)
  await settle()
  const places = page.itemBox.children
  return { page, places, item: (place: number) => places[place].component(map_item)! }
}

const LAST_ANSWERS = '/api_index.php/student/Rurire_online_work/lastQuestionLog'
/**
 * One answer is enough for the result page to have something to show.
 */
const answers = { code: 200, data: { detail: [{ answer: 1 }] } }

// The places of this map: levels at 0, 1, 3, 4, 7, 8, 10 and 11, boxes at 2, 5, 9 and 13, bends at 6 and 12.

test('the figure walks from place to place, and what waits there begins when it has come', async () => {
  const { page, places } = await openMap(map([3, 2]))
  const { spiritSk } = page
  // Gives -1 while the figure is between two places, as the coordinates must match exactly.
  const at = () => places.findIndex(({ x, y }) => x === spiritSk.x && y === spiritSk.y)
  expect(at()).toBe(1)
  tap(places[3])
  // From place 1 to 3 there are two hops of 800 ms, 1600 in all; the box at 2 is walked over like
  // a level.
  await pass(1700)
  expect([walked, at()]).toEqual([[2, 3, 'there'], 3])
  expect(asked()).toContain('task_win')
  // Back, to where it was played before.
  client.host.service[LAST_ANSWERS] = answers
  tap(places[0])
  // Three hops back take 2400 ms.
  await pass(2500)
  // The first three entries belong to the walk before.
  expect([walked.slice(3), asked().at(-1)]).toEqual([[2, 1, 0, 'there'], 'settle_win'])
})

test('from the beginning of the map the figure goes to the first level; on its way another wish only turns it', async () => {
  const { page, places } = await openMap(map([]))
  // Without hearts no place is found, and the figure stands at the map's point of birth.
  expect([page.spiritSk.x, page.spiritSk.y]).toEqual([147, 614])
  tap(places[0])
  await pass(900)
  expect(walked).toEqual([0, 'there'])
  park['/app/Homework/progress'] = map([1, 1, 1])
  // No lesson has the number 0, so no box is marked as opened and only the new map counts.
  EventNotice.instance().Emit(E_CLASS_EVENT.EVENT_UPDATE_MAP, [0])
  await pass(100)
  // It stands on the third level, at place 3.
  walked.length = 0
  tap(places[4])
  await pass(100)
  // The way back is refused while the figure walks, hence no tower below.
  tap(page.btnBack)
  // Replaces the target in the middle of a hop. The hop to 4 still ends there, then the figure
  // turns: five hops, 4000 ms, of which 100 have passed.
  tap(places[0])
  await pass(4000)
  expect([walked, asked().includes('tower')]).toEqual([[4, 3, 2, 1, 0, 'there'], false])
})

// The columns are marks, boxes, the place that is tapped, and whether the figure goes. In the
// fourth row the boxes at 2 and 5 are ready, and place 4 lies behind only one of them.
test.each<[string, number[], BOX[], number, boolean]>([
  ['a closed level', [3], [], 4, false],
  ['a level behind a box that is ready', [3, 3, 1], [BOX.READY], 3, false],
  ['a level before it', [3, 3, 1], [BOX.READY], 1, true],
  ['a level between two boxes that are ready', [3, 3, 3, 3, 1], [BOX.READY, BOX.READY], 4, true],
  ['a level behind an open box', [3, 3, 1], [BOX.OPENED], 3, true],
])('%s', async (_, marks, boxes, place, goes) => {
  const { places } = await openMap(map(marks, boxes))
  client.host.service[LAST_ANSWERS] = answers
  tap(places[place])
  await pass(4000)
  // Exactly one of the two happens: an arrival without a tip, or a tip without a walk.
  expect([walked.at(-1) === 'there', asked().includes('tips_view')]).toEqual([goes, !goes])
})

test('a level that has closed while the figure was on its way is not played', async () => {
  const { places } = await openMap(map([3, 2]))
  tap(places[3])
  // The new answer takes the hearts of the second level away, which locks the third at place 3.
  // The figure is already under way and must arrive before that is noticed.
  park['/app/Homework/progress'] = map([3])
  EventNotice.instance().Emit(E_CLASS_EVENT.EVENT_UPDATE_MAP, [0])
  await pass(3000)
  expect([walked.at(-1), asked().filter((page) => /win|tips/.test(page))]).toEqual(['there', ['tips_view']])
})

test('hearts show only where some were won; the arrow prefers a box that can be opened', async () => {
  const { page, places } = await openMap(map([3, 2], [BOX.READY]))
  const hearts = (place: number) =>
    [1, 2, 3].map((i) => {
      // A heart that is hidden has alpha 0 and counts as "-"; otherwise the picture tells a won
      // heart from an empty one.
      const heart = places[place].childByName<Node & { skin: string }>(`heart${i}`)!
      return heart.alpha ? heart.skin.endsWith('img_heart.png') : '-'
    })
  expect([0, 1, 3].map(hearts)).toEqual([
    [true, true, true],
    [true, true, false],
    ['-', '-', '-'],
  ])
  // The next level would be at place 3, but the ready box at 2 comes first.
  expect([page.guideImg.x, page.guideImg.visible]).toEqual([places[2].x, true])
  tap(places[2])
  // No time passes here: a box opens without the figure walking to it.
  await settle()
  expect(client.asked.at(-1)).toMatchObject({ page: 'reward_win', params: { tid: 301, cid: 70, rewardType: 1 } })
})

test('an opened box looks so before the server has said it; a shorter map leaves places that say nothing', async () => {
  const { places, item } = await openMap(map([3, 3], [BOX.READY]))
  // Only the first lesson is left in the answer, so places 3 and 5, a level and a box of the
  // second, become empty.
  park['/app/Homework/progress'] = { ...map([3, 3]), chapterNumbers: map([3, 3]).chapterNumbers!.slice(0, 1) }
  EventNotice.instance().Emit(E_CLASS_EVENT.EVENT_UPDATE_MAP, [70])
  // Checked before anything is awaited, thus before an answer can have come.
  expect(item(2).rewardStates).toBe(BOX.OPENED)
  await pass(100)
  tap(places[3])
  tap(places[5])
  await pass(1000)
  expect([walked, asked()]).toEqual([[], []])
})

test('a map that the host had closed before any play shows the levels that the child has reached', async () => {
  park['/app/Homework/progress'] = map([3])
  const { places } = await openMap(null)
  await pass(300)
  // Place 0 is passed and 1 is open, so both show their number; 3 is still locked.
  expect([0, 1, 3].map((place) => places[place].childByName('number')?.visible)).toEqual([true, true, false])
})

test('without lessons the map is asked for once, and the way back stays open', async () => {
  client.host.app.set(`${CHILD}_backUpData_Class`, map([]))
  // An answer with a map code but no chapters. The host's copy has lessons, and still no second
  // request may follow.
  park['/app/Homework/progress'] = { mapCode: 'infant_1' }
  const { page } = await openMap(null)
  await pass(500)
  const progress = client.host.requests.filter(({ path }) => path === '/app/Homework/progress')
  expect(progress).toHaveLength(1)
  tap(page.btnBack)
  await pass(100)
  expect(asked()).toEqual(['tower'])
})

test.each([
  [1, true],
  [0, false],
])('the child comes back from the host with %i: a result shows: %s', async (backCode, shows) => {
  await openMap(map([3]))
  client.host.app.set(`${CHILD}_backUpData_Class`, map([3]))
  // The result page needs both a `backCode` of 1 and details in this answer.
  client.host.service['/student/Rurire_online_work/workFinishDetail'] = { code: 200, data: { detail: [{ answer: 1 }] } }
  park['/app/Homework/progress'] = map([3, 3, 0])
  client.host.say(CLASS_RETURN, { backCode, logId: 4 })
  await pass(300)
  // The second level's mark proves that the map was renewed, whether or not a result shows.
  expect([asked().includes('settle_win'), CGameInfo.instance().classInfo.getMapProgressLevel()[1].bestMark]).toEqual([
    shows,
    3,
  ])
})

/**
 * Values of `chapterStatus` in the list of maps.
 */
const { SHOW, LOCK } = { SHOW: 1, LOCK: 2 }
test.each([
  ['another map waits', [[SHOW, 0, 1]], true],
  ['all is done', [[SHOW, 9, 2]], false],
  ['a lesson is needed', [[LOCK, 0, 0]], false],
])('a whole map is praised once; %s', async (_, others, goesOn) => {
  // Hearts on all eight levels, so that nothing is left to play on this map.
  const { page } = await openMap({ ...map([3, 3, 3, 3, 3, 3, 3, 3]), status: 2 })
  expect(page.btnVideoXia.visible).toBe(true)
  EventNotice.instance().Emit(E_CLASS_EVENT.EVENT_COMPLETE_TIP)
  await pass(100)
  // The flag is still "true" here, so the same event shows nothing until the flag is emptied
  // below.
  expect(page.tipBox.visible).toBe(false)
  park['/app/settings/flag'] = ''
  park['/app/Homework/getChapterList'] = others.map(([state, totalMark, status]) => {
    return { chapterStatus: state, totalMark, status, mapCode: 'infant_2' }
  })
  EventNotice.instance().Emit(E_CLASS_EVENT.EVENT_COMPLETE_TIP)
  await pass(100)
  expect([page.tipBox.visible, page.btnPlayNext.visible]).toEqual([true, goesOn])
  page.bogBg.event('press', undefined as never)
  expect(page.tipBox.visible).toBe(false)
})

// In the first two rows the way down is longer than the way aside, and aside still decides.
test.each([
  [{ x: 0, y: 0 }, { x: -1, y: 9 }, 0],
  [{ x: 0, y: 0 }, { x: 1, y: 9 }, 1],
  [{ x: 0, y: 0 }, { x: 0, y: 9 }, 2],
  [{ x: 0, y: 0 }, { x: 0, y: -9 }, 3],
  [{ x: 0, y: 0 }, { x: 0, y: 0 }, undefined],
])('from %j to %j the figure looks %s', (from, to, way) => expect(directionOf(from, to)).toBe(way))

// The daily practice

const daily = (count: number, marks: number[] = [], step = 2): DailyMap => ({
  step,
  levels: Array.from({ length: count }, (_, i) => {
    // The level right after the given marks is the one to play now: marks [3, 3] pass levels 1 and
    // 2, make 3 current and lock the rest.
    const bestMark = marks[i] ?? 0
    return {
      level: i + 1,
      step,
      bestMark,
      status: bestMark ? STATUS.PASS : i === marks.length ? STATUS.NOW : STATUS.LOCK,
    }
  }),
})
const grade = (value: number | null) => {
  client.host.service['/api_index.php/student/Rurire_Daily_Work/getEvaStep'] = { code: 200, data: { grade: value } }
}
const openDaily = async (isPlay = false) => {
  const page = await client.open<daily_map>('daily_map', LAYER_2, { isPlay })
  await pass(700)
  return page
}

test('a child without a map or a grade chooses; the map then shows its welcome once, and who goes with it', async () => {
  grade(null)
  park['/app/DailyWork/progress'] = null
  park['/app/settings/flag'] = ''
  const page = await openDaily(true)
  expect(client.asked.at(-1)).toMatchObject({ page: 'diff_select', params: { show: -1 } })
  park['/app/DailyWork/progress'] = daily(28, [3, 2], 4)
  // Stands in for the choice on `diff_select`: index 1 asks for the hard step, whose figure is the
  // flying one.
  EventNotice.instance().Emit(E_DAILY_EVENT.EVENT_CUT_DIF, [1])
  await pass(700)
  expect([page.tipBox.visible, page.spiritSk.url.includes('jingling'), page.labDif.text]).toEqual([true, true, '挑战'])
  page.bogBg.event('press', undefined as never)
  const marks = client.host.requests.map(({ body }) => body.name)
  expect(marks).toContain('firstShowTip4')
})

test.each([887, 1200])('on %d rows the daily map shows the figure in its middle', async (rows) => {
  stage.size(1920, rows)
  grade(2)
  // Seventeen played levels put the figure far from both ends, where the scroll is not held back
  // by the map's edge.
  park['/app/DailyWork/progress'] = daily(28, Array(17).fill(3))
  const page = await openDaily()
  // The scroll begins some ticks after the map is drawn and then takes 500 ms.
  await pass(1000)
  // Half of the 1920 columns, measured on the stage and therefore after scrolling and scaling.
  expect(page.spiritSk.toStage(0, 0).x).toBeCloseTo(960, 0)
  stage.fill()
})

test.each<[string, unknown]>([
  ['no answer', undefined],
  ['no levels', daily(0)],
  ['more levels than there is room for', daily(29)],
])('a daily map with %s leads back to the tower', async (_, answer) => {
  grade(3)
  // Without an entry the server has no answer for this path. The row with 29 levels is one above
  // what the way can hold.
  if (answer) park['/app/DailyWork/progress'] = answer
  await openDaily()
  expect(asked()).toEqual(['tips_view', 'tower'])
})

test('without an answer the map that the host kept serves; after a play the new hearts show', async () => {
  // No progress is set in `park`, so the request fails and this copy is what gets drawn.
  client.host.app.set(`${CHILD}_backUpData_Daily`, daily(28, [3, 3]))
  const page = await openDaily()
  const open = () => page.itemBox.children.filter((place) => place.childByName('number')?.visible).length
  // Two passed levels and the current one show their number.
  expect(open()).toBe(3)
  park['/app/DailyWork/progress'] = daily(28, [3, 3, 1])
  client.host.say(DAILY_RETURN, { backCode: 0 })
  await pass(700)
  expect(open()).toBe(4)
  // The fourth level waits for nothing; the fifth does.
  tap(page.itemBox.children[6])
  await pass(300)
  expect([walked, asked()]).toEqual([[], ['tips_view']])
})

test.each([null, {}, { levels: 'none' }])('after a play %j as an answer leaves the map as it was', async (answer) => {
  grade(3)
  park['/app/DailyWork/progress'] = daily(28, [3, 3])
  await openDaily()
  const { page: lessons } = await openMap(map([3]))
  // Both maps get the same unusable answer, as both pages are open and each is told of a return.
  park['/app/DailyWork/progress'] = park['/app/Homework/progress'] = answer
  client.host.app.set(`${CHILD}_backUpData_Class`, map([3]))
  for (const back of [DAILY_RETURN, CLASS_RETURN]) client.host.say(back, { backCode: 0 })
  await pass(700)
  const { dailyInfo, classInfo } = CGameInfo.instance()
  // 28 daily levels and four lessons of two are still in the models.
  expect([dailyInfo.getMapProgressLevel().length, classInfo.getMapProgressLevel().length]).toEqual([28, 8])
  // Neither a tip nor the tower was asked for, so the child sees nothing of the failed renewal.
  expect([lessons.destroyed, asked()]).toEqual([false, []])
})

test.each([
  ['infant_1', CLASS_RETURN],
  ['daily_map', DAILY_RETURN],
  ['tower', 'finish_play'],
])('%s plays on after a call, and again after a film or an exercise of the host', async (name, back) => {
  CGameInfo.instance().classInfo.setMapData(map([]))
  await CGameInfo.instance().classInfo.book.load()
  grade(3)
  park['/app/DailyWork/progress'] = daily(28, [3])
  await client.open(name, LAYER_2)
  await pass(700)
  const tune = sound.music
  expect(tune?.path).toMatch(/mp3$/)
  for (const action of ['action_hide_ui', 'action_show_ui']) client.host.say(action)
  await settle()
  // The same object, not just the same tune: hiding and showing must not start the music again.
  expect(sound.music).toBe(tune)
  for (const end of ['finish_play', 'action_flush_top_ui', back]) {
    // Plays the part of the host's film, which leaves the page silent. Afterwards only the path is
    // compared, as the music was started anew.
    sound.stopMusic()
    client.host.say(end, { backCode: 0 })
    await settle()
    expect([end, sound.music?.path]).toEqual([end, tune!.path])
  }
})

test('a map that closes leaves nothing behind', async () => {
  // Timers and listeners that are still registered.
  const alive = () => [clock.count, EventNotice.instance().listenerCount]
  const once = async () => {
    const { page } = await openMap(map([3, 3], [BOX.READY]))
    tap(page.itemBox.children[1])
    await pass(300)
    tap(page.btnBack)
    await pass(900)
    tap(page.btnBack)
    await pass(12_000)
    client = await startPages({ infant_1, daily_map })
    await pass(3000)
  }
  // The first round is not measured, since it may set up things that stay for good. Two more must
  // then add nothing.
  await once()
  const before = alive()
  await once()
  await once()
  expect(alive()).toEqual(before)
})

test('a map that the child has chosen is still that one after a restart, not the latest', async () => {
  // An answer may be a function, which lets the test see what was asked for.
  const progress = vi.fn(() => map([3]))
  park['/app/Homework/progress'] = progress
  await client.open('infant_1', LAYER_2, { isPlay: false, textbookId: 205 })
  await pass(300)
  // The model was dropped before the test, so the number can only come from what the page was
  // opened with.
  expect(progress).toHaveBeenCalledWith(expect.objectContaining({ textbook_id: 205 }))
})
