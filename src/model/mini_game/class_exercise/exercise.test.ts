/*
 * Runs the lesson and daily exercise models against a fake host, and checks what they keep, what
 * they answer and which pages they ask the host to open. A test puts the server's answers into
 * `park` by path and the host's replies into `host.views`, calls the model, then reads
 * `host.received` through `pages` and `names`, or the request bodies from `host.requests`. The
 * setup before each test gives a new host and drops the shared `CGameInfo`, so maps and answers
 * kept by one test don't reach the next.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { chapterStatus, STATUS } from '../../../common/playground/exercise'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { terrok } from '../../../terrok/terrok'
import type { FakeHost } from '../../../terrok/testing/fake_host'
import { start } from '../../../terrok/testing/start'
import { E_UI_TYPE, type ParamReqOpenUI } from '../../../terrok/ui/open_request'
import { CGameInfo } from '../CGameInfo'
import { enterMap } from './enter_map'
import { playFilm } from './play_film'
import type { ClassMap, DailyLevel } from './records'
import { toTower } from './ways'

/**
 * Mock factories run before the imports of a module, so the object that they hand out must be
 * hoisted along with them. `music` holds what would be heard now: `playMusic` sets it, `stopAll`
 * clears it.
 */
const sound = vi.hoisted(() => ({
  music: undefined as { path: string } | undefined,
  playMusic: (path: string) => (sound.music = { path }),
  stopAll: () => (sound.music = undefined),
  play: vi.fn(),
  stop: vi.fn(),
  stopEffects: vi.fn(),
  stopMusic: vi.fn(),
}))
vi.mock('../../../engine/sound/sound', () => ({ sound }))
// Reads the real file under `public`, relative to the working directory. The ways to a map below
// therefore depend on that json having a look for `infant_2`.
vi.mock('../../../engine/loader/loader', async () => {
  const { readFileSync } = await import('node:fs')
  return { loader: { fresh: async (path: string) => JSON.parse(readFileSync(`public/${path}`, 'utf8')) } }
})

let host: FakeHost
/** What the playground's server answers, by path. */
let park: Record<string, unknown>

beforeEach(async () => {
  ;({ host } = await start())
  // `loading` and `playFilm` open pages of their own. Answered with 0 they succeed, so a test sets
  // a reply only for the page that it is about.
  for (const page of ['show_loading_animation', 'dismiss_loading_animation', 'open_video'])
    host.views[page] = { returnCode: 0, type: 'native' }
  Object.assign(host.nativeInfo!, { version: '9.0.0' })
  // The same object as the host's, not a copy: an entry written here later in a test is what the
  // next request for that path gets.
  park = host.service
  CGameInfo.destroy()
  CPlayerInfo.instance().setUserId(7)
})
afterEach(() => void vi.restoreAllMocks())

/**
 * Functions rather than constants, because the instance behind them is replaced before each test.
 */
const classes = () => CGameInfo.instance().classInfo
const days = () => CGameInfo.instance().dailyInfo

interface Opened {
  subModule: string
  param?: Record<string, unknown>
}
/**
 * Leaves out the pages that come along with others: names containing `loading`, such as
 * `show_loading_animation`, and names ending in `_bg`.
 */
const pages = () =>
  (host.heard('requestOpenView') as Opened[]).filter(({ subModule }) => !/loading|_bg$/.test(subModule))
const names = () => pages().map(({ subModule }) => subModule)

/**
 * One level per mark, numbered from 1: `lesson(7, 3, 2)` gives the passed levels 7.1 and 7.2,
 * while a mark of 0 makes a level that is unlocked but not passed.
 */
const lesson = (olCnId: number, ...marks: number[]) => ({
  levels: marks.map((bestMark, i) => ({
    olCnId,
    level: i + 1,
    bestMark,
    levelName: `${olCnId}.${i + 1}`,
    status: bestMark ? STATUS.PASS : STATUS.UNLOCK,
  })),
})
const map = (mapCode = 'infant_1', more: ClassMap = {}): ClassMap => ({
  mapCode,
  textbookId: 301,
  step: 3,
  startVideoUrl: 'film',
  chapterNumbers: [lesson(7, 3, 2), lesson(8, 0, 0)],
  ...more,
})

const { SHOW, LOCK, LASTONE, NOTSIGN } = chapterStatus
// The model shapes the list that the server gives. Three maps without an end get `LASTONE` as a
// fourth; seven with `LASTONE` in third place are cut to three; `NOTSIGN` in second place leaves
// two, and nothing is added behind it.
test.each([
  ['ends with the promise of more', [SHOW, SHOW, LOCK], [SHOW, SHOW, LOCK, LASTONE]],
  ['ends with what is not there yet', [SHOW, SHOW, LASTONE, SHOW, SHOW, SHOW, SHOW], [SHOW, SHOW, LASTONE]],
  ['ends with what must be signed up for', [SHOW, NOTSIGN, SHOW, SHOW, SHOW], [SHOW, NOTSIGN]],
  ['shows six maps and more whole', [1, 1, 1, 1, 1, 1, 1], [1, 1, 1, 1, 1, 1, 1]],
])('the list of maps %s', async (_, given, shown) => {
  park['/app/Homework/getChapterList'] = given.map((status) => ({ chapterStatus: status }))
  await classes().reqGetChapterListData(3)
  expect(
    classes()
      .getMapListData()
      .map((chapter) => chapter.chapterStatus),
  ).toEqual(shown)
})

test('the grades that a child may look at are those of the server, or all of them where everything is open', async () => {
  host.service['/api_index.php/student/Rurire_online_work/getUserStep'] = {
    code: 200,
    data: { grade: [1, 0, null, 3] },
  }
  // Asked once for both expectations: the role counts when `getUserStep` is called, so a change of
  // it needs no new request. Of the server's grades, 0 and null drop out.
  await classes().reqUserArrStep()
  const { redDocInfo } = CGameInfo.instance()
  redDocInfo.setActiveInfoData({ code: 200, data: { userRole: 0, homework: 1 } })
  expect(classes().getUserStep().grade).toEqual([1, 3])
  redDocInfo.setActiveInfoData({ code: 200, data: { userRole: 1, homework: 1 } })
  expect(classes().getUserStep().grade).toEqual([1, 2, 3, 4, 5, 6, 7])
})

test('boxes stand behind each second level of a lesson map, and at their own places of the daily one', () => {
  const daily = (count: number) => {
    const levels = Array.from({ length: count }, (_, i) => ({ level: i + 1 }) as DailyLevel)
    days().setMapData({ step: 2, levels })
    return days()
      .getMapProgressRewardLevel()
      .map(({ level }) => level - 1)
  }
  // Places from 0. The short map has the first four places of the long one, so the pattern doesn't
  // depend on the length; in the long one the last level has a box too.
  expect(daily(10)).toEqual([1, 3, 6, 8])
  expect(daily(28)).toEqual([1, 3, 6, 8, 10, 13, 15, 17, 20, 22, 24, 27])
  classes().setMapData(map())
  expect(
    classes()
      .getMapProgressRewardLevel()
      .map(({ levelName }) => levelName),
  ).toEqual(['7.2', '8.2'])
  classes().setMapData({})
  // A level that isn't on the map has place -1, which `fieldsOf` turns into stage 0.
  expect([classes().getMapProgressLevel(), classes().sensorsFun(7, 1)?.stage]).toEqual([[], '0'])
})

test.each([
  [1, false],
  [2, false],
  [3, true],
  [9, false],
])('of a daily map with hearts on the first level alone, level %i waits for the one before: %s', (level, waits) => {
  const levels = [3, 0, 0].map((bestMark, i) => ({ level: i + 1, bestMark }) as DailyLevel)
  days().setMapData({ levels })
  // Only the number of the level is given, so its hearts must come from the map. Level 2 is free
  // because level 1 has 3 hearts, level 3 waits because level 2 has none, and level 9 isn't on the
  // map, which doesn't count as waiting.
  expect(days().calculateLevelPlay({ level } as DailyLevel)).toBe(waits)
})

test('the tower has one film for the small and one for the large, and an old one serves while a new one is asked for', async () => {
  expect(classes().getMapVideoData(4)).toBeNull()
  park['/app/Homework/video'] = { nurseryUrl: 'small', primaryUrl: 'large' }
  await classes().reqGetVideoList()
  expect([4, 5].map((grade) => classes().getMapVideoData(grade))).toEqual(['small', 'large'])
  // Never settles. The `await` that follows comes back only because the model doesn't wait for the
  // server once it has an older answer.
  park['/app/Homework/video'] = new Promise(() => {})
  await classes().reqGetVideoList()
  expect(classes().getMapVideoData(5)).toBe('large')
})

test('the answer about a map that the child has left does not take the place of the one where it is', async () => {
  let late = (_: ClassMap) => {}
  park['/app/Homework/progress'] = new Promise((resolve) => (late = resolve))
  // Must be asked while the entry is still the open promise. It takes turn 1 in `askMap`, the next
  // question takes turn 2, and so the late `infant_1` no longer matches and is dropped.
  const first = classes().reqMapProgress(3, 301)
  park['/app/Homework/progress'] = map('infant_2')
  await classes().reqMapProgress(3)
  late(map('infant_1'))
  await first
  expect(classes().getMapProgress()?.mapCode).toBe('infant_2')
  expect(host.requests.map(({ body }) => body)).toEqual([{ step: 3, textbook_id: 301 }, { step: 3 }])
})

/**
 * `start` refuses a play without `playId`. `courseResourceId` reaches the host under the name
 * `courseKey`.
 */
const play = {
  playId: 5,
  olChapterId: 71,
  chapterInfo: { gameUrl: 'game', courseConfig: { a: 1 }, courseResourceId: 9 },
}

test('a level goes to the host with all that it needs, and the map is kept there meanwhile', async () => {
  park['/app/Homework/play'] = play
  classes().setMapData(map())
  const leave = vi.fn()
  const of = { textbookId: 301, olCnId: 7, level: 2, levelName: 'x', leave }
  // A host that shows nothing leaves the map kept all the same.
  host.views.open_class_exercise_park = { returnCode: 1 }
  // True although the host shows nothing: `start` tells that the host was asked, not that the page
  // opened. The map is saved before the page is opened, hence it is kept here too.
  expect(await classes().playLevel(of)).toBe(true)
  expect([host.app.get('7_backUpData_Class'), leave.mock.calls.length]).toEqual([map(), 1])
  host.views.class_exercise_wrong_park = { returnCode: 0, type: 'native' }
  // `wrongIndex` is what picks the page for wrong questions and sets `redo`. The given chapter 72
  // goes before the 71 of the play, and `fields` are spread among the parameters.
  await classes().playLevel({ ...of, chapterId: 72, again: { wrongIndex: [1], logId: 4, fields: { grade: 'S3' } } })
  const common = { playId: 5, testId: 7, testSort: 2, gameUrl: 'game', testName: 'x', courseConfig: { a: 1 } }
  const ids = { courseKey: 9, courseType: 15, tId: 301, cId: 7 }
  expect(pages().slice(0, 1).concat(pages().slice(-1))).toMatchObject([
    { subModule: 'open_class_exercise_park', param: { ...common, ...ids, wrongIndex: [], chapterId: 71 } },
    { param: { ...common, ...ids, wrongIndex: [1], chapterId: 72, logId: 4, grade: 'S3' } },
  ])
  expect(host.requests.map(({ body }) => body.redo)).toEqual([false, true])
})

// Null and an empty object both arrive as answers and fail for want of a `playId`. `leave` must
// not have run, since it comes after the grant.
test.each([500, null, {}])(
  'a level that is not granted (%j) stays where it is, and the child is told',
  async (answer) => {
    park['/app/DailyWork/play'] = answer
    const leave = vi.fn()
    expect(await days().playLevel({ step: 2, level: 1, leave })).toBe(false)
    expect([names(), leave.mock.calls.length]).toEqual([['tips_view'], 0])
  },
)

test('of two levels that are asked for at once one begins, and none if the child has gone elsewhere meanwhile', async () => {
  park['/app/DailyWork/play'] = play
  host.views.open_dailyPractice_park = { returnCode: 0, type: 'native' }
  const begin = (level: number, isHere = true) => days().playLevel({ step: 2, level, leave: () => isHere })
  // The second call finds the first one still waiting and gives up without asking the server. Once
  // the play is granted the wait ends, so level 3 below is asked for, and stops only at `leave`.
  expect(await Promise.all([begin(1), begin(2)])).toEqual([true, false])
  expect(await begin(3, false)).toBe(false)
  expect(pages().map(({ param }) => param?.testSort)).toEqual([1])
})

test('a daily play names the one before as such, and says how hard it is', async () => {
  park['/app/DailyWork/play'] = play
  host.views.class_dailyPractice_wrong_park = { returnCode: 0, type: 'native' }
  days().setMapData({ step: 4, levels: [{ level: 1, step: 4, status: 2, olChapterId: 8 }] })
  await days().playLevel({ step: 4, level: 1, wrongIndex: [0], preLogId: 3 })
  // `questId` is the `olChapterId` of the level on the map, 8, not that of the play, 71.
  expect(pages()[0].param).toMatchObject({ logId: null, preLogId: 3, step: 4, courseType: 16, stage: '1', questId: 8 })
  expect(pages()[0].param?.difficulty).toBe('挑战')
})

test('the host explains a question by its place, however many parts each has', async () => {
  host.views.class_exercise_analysis_park = { returnCode: 0, type: 'native' }
  // The entry without a `questionList` is left out of `topicArray`, so index 1 there is `{ id: 3
  // }`. The parts of the first question stay together as one entry.
  const detail = [['a', 'b'], undefined, { id: 3 }].map((questionList, i) => ({
    answer: 1,
    questionIndex: i,
    questionList,
  }))
  await classes().explainTo({ detail, testSort: 1 }, 1, { grade: 'S1', topic: '1', stage: '1' })
  expect(pages()[0].param).toMatchObject({ topicArray: [['a', 'b'], { id: 3 }], index: 1, courseType: 15 })
})

test('the next child does not find the map that the host kept', async () => {
  classes().saveBackUpData(map())
  expect((await classes().loadBackUpData()).mapCode).toBe('infant_1')
  CPlayerInfo.instance().setPlayerInfo({ id: 8 }, false)
  await expect(classes().loadBackUpData()).rejects.toThrow()
})

const tower: ParamReqOpenUI = { model: 'mini_game.class_exercise', page: 'tower', type: E_UI_TYPE.LAYER_2 }

// Columns: the server's answer, whether the way starts at the tower, and the pages opened. 30050
// is the `NOT_YET` of `enter_map`; from another map any other refusal stays silent.
test.each<[string, unknown, boolean, string[]]>([
  ['that is there', map('infant_2'), true, ['infant_2', 'open_video']],
  ['that is not online', map('infant_9'), true, ['common_win']],
  ['before the last one is done, from another map', 30050, false, ['tips_view']],
  ['that is turned down, from another map', 500, false, []],
  ['that is turned down, from the tower', 500, true, ['tips_view']],
])('a way to a map %s', async (_, answer, fromTower, opened) => {
  await terrok.openUI(tower)
  // Forgets the opening of the tower itself, so that `names` begins with what the way opens.
  host.received.length = 0
  classes().setMapData(map())
  park['/app/Homework/progress'] = answer
  park['/app/settings/flag'] = ''
  const stands = await enterMap({ from: tower, step: 3, fromTower })
  // `enterMap` doesn't wait for the film, so `open_video` may be heard only after it has returned.
  await vi.waitFor(() => expect(names()).toEqual(opened), 30_000)
  // The child is still on the old map, and so are its questions.
  expect([stands, classes().getMapProgress()?.mapCode]).toEqual(
    opened[0] === 'infant_2' ? [true, 'infant_2'] : [false, 'infant_1'],
  )
})

test('a map that does not open leaves the child where it was', async () => {
  await terrok.openUI(tower)
  host.received.length = 0
  park['/app/Homework/progress'] = map('infant_2')
  host.views.infant_2 = { returnCode: 1 }
  expect(await enterMap({ from: tower, step: 3, fromTower: true })).toBe(false)
  // The map is tried, the child is told, and the tower is opened again.
  expect(names().slice(-3)).toEqual(['infant_2', 'tips_view', 'tower'])
})

test('whoever taps the way back twice comes to the tower, and stays there', async () => {
  const here = { ...tower, page: 'daily_map' }
  await terrok.openUI(here)
  host.received.length = 0
  expect(await Promise.all([toTower(here), toTower(here)])).toEqual([true, false])
  expect(names()).toEqual(['tower'])
})

test.each([
  ['plays', 0, undefined],
  ['does not play', 1, 'tune'],
])('the music rests while a film plays, and only then: one that %s', async (_, returnCode, music) => {
  host.views.open_video = { returnCode, type: 'native' }
  sound.playMusic('tune')
  await playFilm('film')
  // Looks at the state once `playFilm` is done: nothing plays after a film that began, and the
  // tune is there after one that didn't.
  expect(sound.music?.path).toBe(music)
})

test('the grade of a child that has none is the first', () => {
  const session = new CPlayerInfo()
  session.setUserInfo({ code: 200, data: {} })
  vi.spyOn(CPlayerInfo, 'instance').mockReturnValue(session)
  classes().setMapData(map('pupil_2'))
  // Stage counts through the whole map, not within the lesson: 8.2 comes after 7.1, 7.2 and 8.1,
  // so its place is 3 and its stage 4. Topic 2 is the second lesson.
  expect(classes().sensorsFun(8, 2)).toEqual({ grade: 'S1', topic: '2', stage: '4' })
})
