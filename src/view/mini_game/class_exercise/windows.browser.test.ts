/*
 * Drives the exercise windows and the tower in a real browser, against a fake host and server.
 * Each test puts its server answers into `park` or the host's service, opens a page through the
 * client, then taps nodes and moves the clock by hand. Results are read from the nodes, from the
 * pages that were asked for, from the views requested of the host and from the map and completion
 * events in `heard`. A fresh client and a fresh `CGameInfo` before each test keep the state of one
 * from reaching the next.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../clock/clock'
import { E_CLASS_EVENT, E_DAILY_EVENT } from '../../../common/playground/exercise'
import { map_ani } from '../../../component/script/map_ani'
import { EventNotice } from '../../../core/event/EventNotice'
import { Node } from '../../../engine/node'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { Chapter, ClassMap } from '../../../model/mini_game/class_exercise/records'
import { pageRequest } from '../../../model/pages/all'
import { CAniTool, SPEED_LEVEL } from '../../../runtime/CAniTool'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { terrok } from '../../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../../../terrok/ui/open_request'
import { CHILD, type Client, settle, startPages } from '../../testing'
import { null_scene } from './null_scene'
import { reward_win } from './reward_win'
import { select_win } from './select_win'
import { settle_win } from './settle_win'
import { settle_win_daily } from './settle_win_daily'
import { tower } from './tower'

const { TIPS, LAYER_2 } = E_UI_TYPE
const pages = { settle_win, settle_win_daily, reward_win, select_win, null_scene, tower }

let client: Client
/** What the playground's server answers, by path. */
let park: Record<string, unknown>
/**
 * The listeners are added once for the whole run and hold this very array, so it is emptied by its
 * length and never replaced.
 */
const heard: unknown[] = []

beforeAll(async () => {
  await stage.open({ width: 2048, height: 1536 })
  // Only the events that have a map look again or tell of a completed play are recorded, each as
  // its name, a space and its data.
  for (const table of [E_CLASS_EVENT, E_DAILY_EVENT])
    for (const event of [...Object.values(table).filter((name) => /update_map|complete_tip/.test(name))])
      EventNotice.instance().AddNotice<string>(event, heard, (data) => heard.push(`${event} ${data ?? ''}`))
})
beforeEach(async () => {
  await start()
  // What was still open has closed.
  heard.length = 0
  Object.assign(client.host.nativeInfo!, { version: '9.0.0' })
  // `Object.assign` returns its target, so `park` is the service object itself and a later write
  // to it changes what the server answers.
  park = Object.assign(client.host.service, { '/app/settings/flag': 'true' })
  // The models hang on this instance; dropping it makes the next `instance()` start without maps
  // or answers.
  CGameInfo.destroy()
})
afterEach(() => void vi.restoreAllMocks())

/**
 * Moves the clock in steps of at most 50 ms and settles after each, so that work waiting on a
 * promise can set its next timer in time. `pass(130)` advances by 50, 50 and 30.
 */
async function pass(ms: number) {
  for (let i = 0; i < ms; i += 50) {
    clock.advance(Math.min(50, ms - i))
    await settle()
  }
}
const tap = (node: Node) => node.event('click', undefined as never)
/**
 * Leaves out the pages under test and the backgrounds, so an expected list names only what a page
 * has opened beyond them.
 */
const asked = () => client.asked.map(({ page }) => page).filter((page) => !(page in pages) && !/_bg$/.test(page))

/** Pages that the host draws itself, and those of them that were asked for. */
const HOSTED = ['class_exercise_wrong_park', 'open_dailyPractice_park', 'open_video']
const hosted = () =>
  (client.host.heard('requestOpenView') as { subModule: string; param: object }[]).filter(({ subModule }) =>
    HOSTED.includes(subModule),
  )
/**
 * Also called within a test that needs a second client. Each hosted view is granted by default; a
 * test that wants a refusal overrides its entry afterwards.
 */
const start = async () => {
  client = await startPages(pages)
  for (const page of HOSTED) client.host.views[page] = { returnCode: 0, type: 'native' }
}

const FINISHED = '/student/Rurire_online_work/workFinishDetail'
/**
 * Each argument is one answer, 1 for right and 0 for wrong. The total of 83 is in seconds and
 * shows as 00:01:23; `questionIndex` counts from 1, while the ids count from 0.
 */
const answered = (...answers: number[]) => ({
  cnId: 70,
  testSort: 2,
  total: 83,
  chapterId: 5,
  detail: answers.map((answer, i) => ({ answer, questionIndex: i + 1, questionList: { id: i } })),
})
/**
 * Two chapters, 70 and 71, with two levels each. A `bestMark` of 0 stands for a pupil without an
 * earlier success.
 */
const map = (mapCode = 'infant_1', bestMark = 0): ClassMap => ({
  mapCode,
  step: 3,
  textbookId: 301,
  endVideoUrl: 'end',
  chapterNumbers: [70, 71].map((olCnId) => ({
    levels: [1, 2].map((level) => ({ olCnId, level, status: 1, bestMark })),
  })),
})
/**
 * The window takes its answers from the model, so they are fetched before it opens. The kept map
 * is stored under the child's key before `book.load` runs, and is also set directly.
 */
async function openSettle(answers: number[], more: object = {}, kept = map()) {
  const { classInfo } = CGameInfo.instance()
  client.host.service[FINISHED] = { code: 200, data: answered(...answers) }
  client.host.app.set(`${CHILD}_backUpData_Class`, kept)
  await classInfo.book.load()
  classInfo.setMapData(kept)
  await classInfo.reqGetAnswerData(1)
  return client.open<settle_win>('settle_win', TIPS, { backCode: 1, logId: 1, tId: 301, ...more })
}

test('the stars of a play land one by one in the counter; then the buttons take taps, and the counter leaves', async () => {
  const page = await openSettle([1, 0, 1], { star: 3, currStar: 50 })
  const { headBox, starNum, btnContinue, btnRedo, imgBox } = page
  expect([page.timeLong.text, btnContinue.visible]).toEqual(['答题时长:00:01:23', false])
  await pass(1300)
  // The counter starts at 50 - 3 = 47, the stars owned before this play, and rises by one for each
  // that lands.
  expect([headBox.visible, starNum.text, imgBox.children.filter(({ visible }) => visible).length]).toEqual([
    true,
    '47',
    3,
  ])
  await pass(1300)
  expect(starNum.text).toBe('49')
  await pass(200)
  // The button is visible before it listens: a tap during these last 400 ms does nothing.
  expect([starNum.text, btnContinue.visible, btnContinue.hears]).toEqual(['50', true, false])
  await pass(400)
  expect([btnContinue.hears, btnRedo.visible, btnRedo.hears]).toEqual([true, true, true])
  const { y } = headBox
  await pass(3400)
  expect(headBox.y).toBe(y - 800)
})

test('more stars than there are places end the flight all the same', async () => {
  const page = await openSettle([1, 1, 1], { star: 20, currStar: 50 })
  await pass(5000)
  // All answers are right here, so there is nothing to redo and the continue button stands without
  // a neighbour.
  expect([page.starNum.text, page.btnContinue.hears, page.btnContinue.x, page.btnRedo.visible]).toEqual([
    '50',
    true,
    426,
    false,
  ])
})

test('without new stars the buttons are there at once; only the first wrong answer says that it can be explained', async () => {
  const page = await openSettle([1, 0, 0])
  expect([page.aniBox.visible, page.btnContinue.hears, page.btnRedo.visible]).toEqual([false, true, true])
  const rows = page.list.array as { btnJiexi: { visible: boolean }; img: string }[]
  expect(rows.map(({ btnJiexi }) => btnJiexi.visible)).toEqual([false, true, false])
  park['/app/Homework/play'] = { playId: 3 }
  tap(page.btnRedo)
  await pass(100)
  // The wrong questions go to the host by their index from 0: answers 1, 0, 0 give 1 and 2.
  expect(hosted()).toMatchObject([{ subModule: 'class_exercise_wrong_park', param: { wrongIndex: [1, 2], logId: 1 } }])
  // The trailing space belongs to the record: this event carries no data, and the listener writes
  // an empty text after the space.
  expect(heard).toEqual(['complete_tip '])
})

// The clue needs three things at once: a pupil's map, at least one right answer and no earlier
// mark. The last three rows each break one of them.
test.each<[string, number[], ClassMap, string[]]>([
  ['the first success of a pupil', [1, 0, 0], map('pupil_1'), ['reRead_win']],
  ['a later one', [1, 1, 1], map('pupil_1', 1), []],
  ['no success', [0, 0, 0], map('pupil_1'), []],
  ['a small child', [1, 1, 1], map('infant_1'), []],
])('a clue is found by %s', async (_, answers, kept, opened) => {
  const page = await openSettle(answers, {}, kept)
  tap(page.btnContinue)
  await pass(200)
  expect([asked(), client.find('settle_win')]).toEqual([opened, undefined])
})

test('an old result can be played again or closed, and celebrates nothing', async () => {
  const { classInfo } = CGameInfo.instance()
  client.host.service['/api_index.php/student/Rurire_online_work/lastQuestionLog'] = {
    code: 200,
    data: answered(1, 0, 1),
  }
  classInfo.setMapData(map())
  await classInfo.reqAnswerDetil(70, 5, 2)
  // Opened without parameters, which is what makes it an old result.
  const page = await client.open<settle_win>('settle_win', TIPS)
  const { btnrePlay, btnClose, btnRedo, btnContinue, detilTitle, aniBox } = page
  expect([btnrePlay, btnClose, btnRedo, btnContinue, detilTitle, aniBox].map(({ visible }) => visible)).toEqual([
    true,
    true,
    false,
    false,
    true,
    false,
  ])
  // Turned down: the window stays, and can be used again.
  tap(btnrePlay)
  await pass(100)
  // No answer for a play is set up in this test, so the request fails and the child gets a tip.
  expect([asked(), client.find('settle_win')]).toEqual([['tips_view'], page])
  tap(btnClose)
  await pass(100)
  // Closing an old result must not tell the map that a level was completed.
  expect(heard).toEqual([])
})

test('an old daily result offers its wrong questions beside the whole level', async () => {
  const { dailyInfo } = CGameInfo.instance()
  client.host.service['/api_index.php/student/Rurire_Daily_Work/lastQuestionLog'] = {
    code: 200,
    data: answered(1, 0, 1),
  }
  await dailyInfo.reqAnswerDetil(2, 2)
  const page = await client.open<settle_win_daily>('settle_win_daily', TIPS)
  // 442 is the `alone` place that `settle_win_daily` passes on; the replay button stands further
  // right because a wrong answer brings the redo button beside it.
  expect([page.btnrePlay.visible, page.btnRedo.visible, page.btnrePlay.x > 442]).toEqual([true, true, true])
  park['/app/DailyWork/progress'] = { step: 2, levels: [] }
  let grant = (_: object) => {}
  // The answer is held back until both taps are done, so the second one falls into the time when
  // the first is still asking.
  park['/app/DailyWork/play'] = new Promise((resolve) => (grant = resolve))
  // The second tap asks for no second play.
  tap(page.btnrePlay)
  tap(page.btnrePlay)
  await pass(100)
  grant({ playId: 3 })
  await pass(100)
  expect(hosted()).toHaveLength(1)
})

// Each row names a window, the path that returns its answers and the parameters of a fresh result.
// The daily window wraps these in `bData`, the other takes them flat.
test.each([
  ['settle_win', FINISHED, { backCode: 1, logId: 1 }],
  ['settle_win_daily', '/api_index.php/student/Rurire_Daily_Work/finishDetail', { bData: { backCode: 1, logId: 1 } }],
])('after a restart %s shows what the child has answered; an old result closes', async (name, path, end) => {
  client.host.service[path] = { code: 200, data: answered(1, 1, 1) }
  const reopen = async (params: object) => {
    clock.advance(1100)
    const paramsPassType = E_PARAM_PASS_TYPE.RECOVER
    await terrok.openUI({ model: 'test', page: name, type: TIPS, params, paramsPassType })
    await pass(100)
    return client.find<settle_win>(name)
  }
  const page = await reopen(end)
  expect([page?.list.array.length, page?.btnRedo.visible]).toEqual([3, false])
  // Closed first, or the next search would find this window instead of the reopened one.
  await terrok.closeUI({ model: 'test', page: name, type: TIPS })
  expect(await reopen({})).toBeUndefined()
})

const star = { name: '星星', count: 5, iconFileUrl: 'x' }

test('however much is in a box, all of it lies above the button', async () => {
  for (const count of [3, 4, 5, 8]) {
    // `cid` takes the count as well, so each round opens a different box.
    park['/app/Homework/getReward'] = { rewards: Array(count).fill(star) }
    const { rewardList: list, btnTake } = await client.open<reward_win>('reward_win', TIPS, { tid: 301, cid: count })
    await pass(100)
    const last = list.getCell(count - 1)!
    // Cells are measured inside the list, so their lower edge is scaled before the list's own
    // place is added. The last cell may reach 20 units past the line at which the button starts.
    expect(list.y + (last.y + last.height) * list.scaleY).toBeLessThan(btnTake.y - btnTake.height / 2 + 20)
    await terrok.closeUI({ model: 'test', page: 'reward_win', type: TIPS })
  }
})

// One thing is moved to 317, whereas an empty list stays at 37 with its box hidden and a tip
// shown.
test.each<[string, unknown, number, string[]]>([
  ['one thing', [star], 317, []],
  ['nothing', [], 37, ['tips_view']],
])('a box with %s', async (_, rewards, x, tips) => {
  park['/app/Homework/getReward'] = { rewards }
  const page = await client.open<reward_win>('reward_win', TIPS, { rewardType: 1, tid: 301, cid: 70 })
  await pass(100)
  expect([page.rewardList.x, page.rewardBox.visible, asked()]).toEqual([x, !tips.length, tips])
  tap(page.btnBack)
  await pass(100)
  // Both rows end alike: leaving the box has the map look again at chapter 70, even if nothing was
  // in it.
  expect(heard).toEqual(['update_map 70', 'update_map_D 70'])
})

test('a box that the child has left too early is opened once, and shows at the next tap what was in it', async () => {
  let open = (_: unknown) => {}
  // The first request gets the pending promise, a second one would get an empty box. One entry
  // left at the end proves that the server was asked only once.
  const answers = [new Promise((resolve) => (open = resolve)), { rewards: [] }]
  park['/app/Homework/getReward'] = () => answers.shift()
  const box = () => client.open<reward_win>('reward_win', TIPS, { rewardType: 1, tid: 301, cid: 70 })
  tap((await box()).btnBack)
  await pass(100)
  open({ rewards: [{ name: '星星', count: 5, iconFileUrl: 'x' }] })
  await pass(100)
  const page = await box()
  await pass(100)
  expect([page.rewardBox.visible, page.rewardList.length, answers.length]).toEqual([true, 1, 1])
})

test('a box that could not be opened has the map look again', async () => {
  await client.open('reward_win', TIPS, { rewardType: 2, step: 2, level: 4 })
  await pass(200)
  // A box of type 2 is told to the map by its level, here 4, where the boxes of type 1 above were
  // told by their `cid`.
  expect([asked(), client.find('reward_win'), heard]).toEqual([
    ['tips_view'],
    undefined,
    ['update_map 4', 'update_map_D 4'],
  ])
})

/**
 * By default the map code follows from the parity of the id: 301 and 303 give `infant_1`, 302
 * gives `infant_2`. `more` is spread last and so wins over any default.
 */
const chapter = (textbookId: number, chapterStatus: number, more: Partial<Chapter> = {}): Chapter => ({
  textbookId,
  chapterStatus,
  textbookName: '一二三四五六七八九',
  storyName: '一二三四五六七',
  point: ['一二三四五六七八'],
  mapCode: `infant_${textbookId % 2}`,
  storyIconUrl: '',
  totalMark: 12,
  isFinish: 0,
  status: 1,
  ...more,
})

test('cards tell how far the child is; a tap goes there, or says why not', async () => {
  const { classInfo } = CGameInfo.instance()
  await classInfo.book.load()
  classInfo.setMapData(map())
  // The last one comes with gaps.
  const gaps = { textbookName: null, storyName: null, storyIconUrl: null, point: [null], totalMark: null } as never
  park['/app/Homework/getChapterList'] = [chapter(301, 1), chapter(302, 1, { totalMark: 0 }), chapter(303, 2, gaps)]
  await classInfo.reqGetChapterListData(3)
  const page = await client.open<select_win>('select_win', TIPS, { mapCode: 'infant_1', isAni: true })
  const card = (index: number) => page.cardList.getCell(index)!
  // Forgets the earlier requests first, so the result lists only what this tap has opened.
  const touch = async (index: number) => {
    client.asked.length = 0
    page.cardList.event('click', { type: 'click', target: card(index) } as never)
    await pass(1200)
    return asked()
  }
  // A title of nine characters is cut to seven and dots, while a story name of exactly seven stays
  // whole.
  expect([card(0).title.text, card(0).imgTitle.text, card(0).l1.text, card(0).labProgress.text]).toEqual([
    '一二三四五六七...',
    '一二三四五六七',
    '一二三四五六七八...',
    '12/24',
  ])
  // Three chapters make four cards, and the extra one at the end lies under clouds. Card 1 is
  // clouded at first because its chapter has a total mark of 0.
  expect([0, 1, 2, 3].map((i) => card(i).cloudMask.visible)).toEqual([false, true, false, true])
  // Chapter 301 is the one whose map was set above, so the tap yields only a tip.
  expect(await touch(0)).toEqual(['tips_view'])
  await pass(2000)
  // The clouds have cleared from the new map.
  expect(card(1).cloudMask.visible).toBe(false)
  // From here on the server places the child in textbook 302, the chapter of card 1.
  park['/app/Homework/progress'] = { ...map('infant_2'), textbookId: 302 }
  // The map that the child was on has closed meanwhile: nothing opens over where it is now.
  expect(await touch(1)).toEqual([])
  await terrok.openUI({ model: 'mini_game.class_exercise.infant', page: 'infant_1', type: LAYER_2 })
  // Of two quick taps only one goes there.
  page.cardList.event('click', { type: 'click', target: card(1) } as never)
  expect(await touch(1)).toEqual(['infant_2'])
  // Going there closes the window and stores the grade, 3, on the disk.
  expect([client.find('select_win'), client.host.disk.get(`${CHILD}_userInfoAttendClass`)]).toEqual([undefined, 3])
  expect(CGameInfo.instance().classInfo.getMapProgress()?.textbookId).toBe(302)
})

test('the maps of the grade that was tapped last show, also if those of another one come after them', async () => {
  const LIST = '/app/Homework/getChapterList'
  const { classInfo } = CGameInfo.instance()
  client.host.service['/api_index.php/student/Rurire_online_work/getUserStep'] = { code: 200, data: { grade: [2, 3] } }
  const page = await client.open<select_win>('select_win', TIPS, {})
  await pass(100)
  // Taps both grades while their lists are pending and keeps a function that delivers each list.
  // The loop below runs them in reverse, so the list of grade 3 arrives first and that of grade 2
  // comes late.
  const answers = [2, 3].map((step, i) => {
    let arrive = () => {}
    park[LIST] = new Promise((resolve) => {
      arrive = () => resolve([chapter(step, 1)])
    })
    page.tabList.event('click', { type: 'click', target: page.tabList.getCell(i) } as never)
    return () => arrive()
  })
  for (const arrive of answers.reverse()) {
    arrive()
    await pass(100)
  }
  // The late list must not replace the model's data. One chapter again makes two cards.
  expect([classInfo.getMapListData()[0].textbookId, page.cardList.array.length]).toEqual([3, 2])
  expect([0, 1].map((i) => page.tabList.getCell(i)!.di.skin.includes('select'))).toEqual([true, false])
})

// The factor before 60 is twice the count plus two: 3 gives 8 and 510 ms, 20 gives 42 and 2550 ms.
test.each([
  [3, 0, 8 * 60 + 30],
  [20, 10, 42 * 60 + 30],
])('a picture rocks %i times and once more, and again after %i s if it shall', async (count, pause, ms) => {
  const picture = stage.addChild(new Node())
  CAniTool.share(picture, SPEED_LEVEL.medium, 8, undefined, count, pause)
  clock.advance(ms / 2)
  expect(Math.abs(picture.rotation)).toBeGreaterThan(0)
  clock.advance(ms / 2 + 400)
  expect(picture.rotation).toBeCloseTo(0)
  clock.advance(pause * 1000 + 100)
  // With a pause of 0 only 100 ms pass here and the picture must stay at rest; with 10 it must be
  // rocking again after 10.1 s.
  expect(picture.rotation !== 0).toBe(!!pause)
  CAniTool.still()
  picture.destroy()
})

test('a toy answers a touch once, then goes on as before', () => {
  const toy = new QoSkeleton()
  const ani = Object.assign(new map_ani(), { isClick: true })
  const played = vi.spyOn(toy, 'play')
  const ended = vi.spyOn(toy, 'addStopEvent')
  toy.addComponent(ani)
  stage.addChild(toy)
  tap(toy)
  // The toy is deaf while its click animation runs, so a second touch cannot restart it.
  expect([played.mock.calls, toy.hears]).toEqual([[['idle', true], ['click']], false])
  const [caller, fun] = ended.mock.calls[0]
  // The end of the animation is played by hand: the handler that the component gave to
  // `addStopEvent` is called with the caller it named.
  fun.call(caller)
  expect([played.mock.calls.at(-1), toy.hears]).toEqual([['idle', true], true])
  toy.destroy()
})

test('the clouds over a map that changes open after a second, and are gone half a second later', async () => {
  await client.open('null_scene', TIPS)
  await pass(1400)
  // The whole takes about 1500 ms, so the page is looked for shortly before and shortly after.
  expect(client.find('null_scene')).toBeDefined()
  await pass(200)
  expect(client.find('null_scene')).toBeUndefined()
})

// The tower

const openTower = (params: object) => client.open<tower>('tower', LAYER_2, params)

test('the tower waits for the end of its film; if there is none to see, it begins at once', async () => {
  // Music is the sign that the page has begun, since `begin` starts it. The spy outlives each new
  // `start`, so its count runs on from 1 to 3 over the three cases.
  const music = vi.spyOn(sound, 'playMusic')
  await openTower({ isPlay: true, videoUrl: 'film', closeSelf: true })
  await pass(300)
  // It is asked for through a module that comes late.
  await vi.waitFor(() => expect(hosted()).toHaveLength(1), 30_000)
  expect(music).not.toHaveBeenCalled()
  client.host.say('finish_play')
  expect(music).toHaveBeenCalledOnce()

  await start()
  // The host refuses the film, so no end message will come and the tower has to begin by itself.
  client.host.views.open_video = { returnCode: 1 }
  await openTower({ isPlay: true, videoUrl: 'film' })
  await pass(300)
  await vi.waitFor(() => expect(music).toHaveBeenCalledTimes(2), 30_000)

  // The host has ended the client under the film.
  await start()
  const params = { isPlay: true, videoUrl: 'film' }
  // The parameters still ask for the film, but a recovered page skips it and begins at once.
  await terrok.openUI({ ...pageRequest('tower', params), paramsPassType: E_PARAM_PASS_TYPE.RECOVER })
  await pass(300)
  expect(music).toHaveBeenCalledTimes(3)
})

// The first door is shut for everyone, so payment does not matter there; the second is open and
// fails only on the missing lessons.
test.each<[string, { homework: number }, number, string]>([
  ['that is not open yet', { homework: 0 }, 1, '小朋友，该功能还没有开放哦。'],
  ['of a child that has no lessons', { homework: 1 }, 0, '小朋友,上完正课才能开始冒险哦,快让爸爸妈妈先去预约课程吧!'],
])('a door %s says so', async (_, doors, payStatus, text) => {
  const { redDocInfo } = CGameInfo.instance()
  redDocInfo.setActiveInfoData({ code: 200, data: doors })
  const { CPlayerInfo } = await import('../../../core/session/CPlayerInfo')
  vi.spyOn(CPlayerInfo.instance(), 'getStudentPayStatus').mockReturnValue(!!payStatus)
  const page = await openTower({})
  tap(page.btnLevel)
  await pass(100)
  expect(client.asked.at(-1)).toMatchObject({ page: 'common_win', params: text })
})

test.each([
  ['the page beneath', { closeSelf: true }, []],
  ['the playground', {}, ['property']],
])('the way out of the tower leads to %s, also after a map', async (_, params, opened) => {
  await openTower(params)
  await pass(100)
  client.find('tower')!.event('unused')
  const { terrok } = await import('../../../terrok/terrok')
  await terrok.closeUI({ model: 'test', page: 'tower', type: LAYER_2 })
  // Without `closeSelf` this time: the way out must follow what the first opening stored.
  const again = await openTower({ backSave: true })
  await pass(100)
  tap(again.btnBack)
  await pass(100)
  expect([asked().filter((page) => page === 'property'), client.find('tower')]).toEqual([opened, undefined])
})
