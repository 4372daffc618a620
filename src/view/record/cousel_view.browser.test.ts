/*
 * Plays a child's way through the camp page against a simulated host, service and clock, and
 * checks what is shown, stored and asked for. A typical test sets the service's answer, opens the
 * page, taps a card to leave for a host page, changes the answer, and then comes back. Stars take
 * part in two ways, by the number in the service's answer and by the host's message playStarAni,
 * and many tests vary the order and the repetition of these. Time moves only when a test advances
 * the clock, so waiting for an animation is an explicit step.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { EENTRANCE_TYPE } from '../../common/lessons/lessons'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { updateIsOther } from '../../core/tools/device'
import type { FontClip } from '../../engine/nodes/font_clip'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import type { Chapter } from '../../model/record/chapters'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { CHILD, type Client, settle, startPages } from '../testing'
import { cousel_view } from './cousel_view'

const CHAPTERS = '/api_index.php/index/record/chapterList'
const { AI, RECORD, PARENTS } = EENTRANCE_TYPE

beforeAll(async () => {
  await stage.open({ width: 1920, height: 1000 })
  updateIsOther(true)
})

/**
 * The loading names must be answered like the pages, but hostPages leaves them out, since they are
 * no place the child goes to.
 */
const HOST = `record_preview ai_record_course parent_video_course recordCourse_achievement_center
  show_loading_animation dismiss_loading_animation`.split(/\s+/)

let client: Client
beforeEach(async () => {
  client = await startPages({ cousel_view })
  for (const page of HOST) client.host.views[page] = { returnCode: 0 }
  vi.spyOn(CPlayerInfo.instance(), 'getUpdateCheck').mockReturnValue(true)
})

/**
 * Unlocked, not studied and without further parts unless a test says otherwise. relationId equals
 * chapterId, so a host message about lesson 2 means chapter 2.
 */
const chapter = (chapterId: number, more: Partial<Chapter> = {}): Chapter => ({
  chapterId,
  chapterName: `${chapterId}`,
  coverUrl: 'a.png',
  unlockTime: '2020-01-01 10:00',
  lockStatus: 2,
  studyStatus: 0,
  relationId: chapterId,
  ...more,
})
const parts = { previewId: 5, onlineWorkId: 6 }

/** What the service has from now on. */
const has = (chapterList: Chapter[], more = {}) => {
  // Changes only what later requests get; a page that is already open shows it after it has asked
  // again.
  const data = { id: 1, campId: 2, name: '小营地', presetNum: 9, chapterList, ...more }
  client.host.service[CHAPTERS] = { code: 200, data, time: clock.now() }
}
const open = async (entrance = AI, ...more: boolean[]) => {
  const camp = { id: 1, campId: 2 }
  // The list follows the order that setPageData unpacks: the camp is third, the entrance fourth,
  // and whether the camp is expired fifth.
  const page = await client.open<cousel_view>('cousel_view', E_UI_TYPE.LAYER_3, [null, false, camp, entrance, ...more])
  await settle()
  return page
}
/** The child is back from a page of the host. */
const back = async (page: cousel_view) => {
  // Called without an argument, this asks for the whole camp again and drops any search.
  page.onPageUnfold()
  await settle()
}
const stars = (page: cousel_view, card: number) => page.list.getCell(card)!.childByName<FontClip>('clip')!.value
const hostPages = () =>
  (client.host.heard('requestOpenView') as { subModule: string }[])
    .map(({ subModule }) => subModule)
    .filter((name) => HOST.includes(name) && !name.includes('loading'))
/**
 * The note about the card that the child left through, kept under the campId 2 that all these
 * camps have; undefined once it is forgotten.
 */
const left = () => client.host.app.get(`${CHILD}_2recordCardData`)
const pass = async (ms: number) => {
  clock.advance(ms)
  await settle()
}

test('a camp whose lessons never came closes; one that is known stays', async () => {
  client.host.service[CHAPTERS] = 500
  // With no camp shown yet, a failed request closes the page. Further down the same failure meets
  // a camp that is already drawn, which therefore stays.
  expect((await open()).destroyed).toBe(true)
  has([chapter(1)])
  await pass(2000)
  const page = await open()
  client.host.service[CHAPTERS] = 500
  await back(page)
  expect([page.destroyed, page.box_s.visible]).toEqual([false, true])
})

test('new stars are counted up when the child comes back, and stay', async () => {
  has([chapter(1, { ...parts, getStarNum: 0 }), chapter(2, { ...parts, studyStatus: 2, getStarNum: 3 })])
  const page = await open()
  finger.tap(page.list.getCell(1)!.btn_yx)
  await settle()
  expect(hostPages()).toEqual(['record_preview'])
  expect(left()).toEqual({ index: 1, starNumber: 3, sign: 'yx' })
  has([chapter(1, parts), chapter(2, { ...parts, studyStatus: 2, prepareStatus: true, getStarNum: 6 })])
  await back(page)
  // The service already says 6, but the note left with sign yx holds 3, and the card keeps that
  // old number until the host's message starts the count.
  expect([page.list.startIndex, stars(page, 1)]).toEqual([1, '3'])
  client.host.say('playStarAni')
  await settle()
  // The 3 in the text is the difference between the new 6 and the noted 3. Taps are shut off while
  // the stars are counted.
  expect([page.jlLab.text, page.mouseEnabled]).toEqual(['课前预习完成啦，获得3颗星星奖励', false])
  await pass(3100)
  await pass(1000)
  expect([stars(page, 1), page.mouseEnabled, page.tipBox.visible]).toEqual(['6', true, false])
  await back(page)
  expect(stars(page, 1)).toBe('6')
  finger.tap(page.btn_break)
  await settle()
  expect(left()).toBeUndefined()
})

test('a part that is done after a look at the details shows so, also if the host told nothing of their end', async () => {
  // Lets the look at the details succeed, so that the page remembers this visit. The preview is a
  // later visit, so the return from it must not be taken for the end of that look, which would
  // skip the request for new chapters.
  client.host.views.open_link = { returnCode: 0 }
  const details = { moreDetailStatus: 1, moreDetailUrl: 'https://a.test' }
  has([chapter(1, parts)], details)
  const page = await open()
  finger.tap(page.imgTypeChange)
  await pass(1000)
  finger.tap(page.list.getCell(0)!.btn_yx)
  await settle()
  // open_link isn't among the HOST names, so the look at the details doesn't appear here.
  expect(hostPages()).toEqual(['record_preview'])
  has([chapter(1, { ...parts, prepareStatus: true })], details)
  await back(page)
  expect(page.list.getCell(0)!.yxlab.text).toBe('已预习')
})

// At 0 the second message follows the first at once. At 4500 the loop takes 9 steps of 500, longer
// than the 4100 ms after which the test of new stars finds its count finished.
test.each([0, 4500])('stars that the host tells of twice, %d ms apart, are counted once', async (ms) => {
  has([chapter(1, { ...parts, getStarNum: 0 })])
  const page = await open()
  finger.tap(page.list.getCell(0)!.btn_yx)
  await settle()
  has([chapter(1, { ...parts, prepareStatus: true, getStarNum: 3 })])
  await back(page)
  client.host.say('playStarAni')
  for (let i = 0; i < ms; i += 500) await pass(500)
  client.host.say('playStarAni')
  for (let i = 0; i < 10; i++) await pass(500)
  await back(page)
  // Time enough for a second count to show itself, if the return had wrongly started one.
  for (let i = 0; i < 10; i++) await pass(500)
  expect([stars(page, 0), page.mouseEnabled]).toEqual(['3', true])
})

test('who breaks a lesson off hears of no stars, also if the host told twice of the last ones', async () => {
  const second = chapter(2, { ...parts, getStarNum: 0 })
  has([chapter(1, { ...parts, getStarNum: 0 }), second])
  const page = await open()
  finger.tap(page.list.getCell(0)!.btn_yx)
  await settle()
  has([chapter(1, { ...parts, prepareStatus: true, getStarNum: 3 }), second])
  await back(page)
  // The surplus message must not be kept for later, or the next return would announce stars for a
  // lesson that was broken off.
  for (let i = 0; i < 2; i++) client.host.say('playStarAni')
  for (let i = 0; i < 10; i++) await pass(500)
  finger.tap(page.list.getCell(1)!.btn_yx)
  await settle()
  expect(left()).toMatchObject({ index: 1 })
  await back(page)
  expect([page.tipBox.visible, page.mouseEnabled]).toEqual([false, true])
})

test('stars that the child has seen are not taken back, however late the host speaks of them', async () => {
  has([chapter(1, { studyStatus: 0, getStarNum: 6 })])
  const page = await open()
  finger.tap(page.list.getCell(0)!.btn_jrkt)
  await settle()
  expect(left()).toMatchObject({ sign: 'stu', starNumber: 6 })
  has([chapter(1, { studyStatus: 2, getStarNum: 9 })])
  await back(page)
  // A note with sign stu doesn't hold the old number back unless a reward is already waiting, so
  // the 9 shows at once instead of the noted 6.
  expect(stars(page, 0)).toBe('9')
  client.host.say('playStarAni')
  await settle()
  await pass(3100)
  expect(stars(page, 0)).toBe('9')
  // Without anybody who was away there is nothing to count, and nothing to wait for.
  client.host.app.clear()
  client.host.say('playStarAni')
  await settle()
  expect(page.mouseEnabled).toBe(true)
})

test('a camp that nobody touches stays where it is, and shows what was searched for', async () => {
  // The keyword of the latest request; the page leaves the field out altogether when it asks for
  // the whole camp.
  const asked = () => (client.host.heard('requestData').at(-1) as { param: { keyword?: string } }).param.keyword
  has(Array.from({ length: 9 }, (_, i) => chapter(i)))
  const page = await open()
  page.inputSearch.text = '课'
  finger.tap(page.btnSearch)
  finger.tap(page.btnSearch2)
  await settle()
  page.list.scrollTo(4)
  // With true the row keeps its place and the request repeats the last keyword. The plain return
  // below goes back to card 0 and to the whole camp.
  page.onPageUnfold(true)
  await settle()
  expect([page.list.startIndex, page.btnShowAll.visible, asked()]).toEqual([4, true, '课'])
  await back(page)
  expect([page.list.startIndex, page.btnShowAll.visible, asked()]).toEqual([0, false, undefined])
})

test('a lesson that was found by a search is known by its place in the whole camp', async () => {
  const all = [chapter(1), chapter(2), chapter(3, parts)]
  has(all)
  const page = await open()
  page.inputSearch.text = '3'
  has([all[2]])
  finger.tap(page.btnSearch)
  finger.tap(page.btnSearch2)
  await settle()
  // The row has one cell more than there are chapters: 1 found chapter gives 2 here, and the 3 of
  // the whole camp give 4 at the end.
  expect([page.list.length, page.btnShowAll.visible, page.page_lab.visible]).toEqual([2, true, false])
  expect(client.host.disk.get(`${CHILD}_recordSearchHistory`)).toBe('["3"]')
  finger.tap(page.list.getCell(0)!.btn_yx)
  await settle()
  // The tapped card was number 0 among the results, but the note holds 2, its place in the whole
  // camp. That is why the row can start at the right card once all chapters are back.
  expect(left()).toMatchObject({ index: 2 })
  has(all)
  await back(page)
  expect([page.list.startIndex, page.btnShowAll.visible, page.inputSearch.text]).toEqual([2, false, '3'])
  // A search that fails leaves all as it is.
  client.host.service[CHAPTERS] = undefined
  await pass(1100)
  finger.tap(page.btnSearch)
  finger.tap(page.btnSearch2)
  await settle()
  expect([page.list.length, client.asked.at(-1)]).toMatchObject([4, { page: 'tips_view' }])
})

test('a lesson asks for its preview first; a locked one says why it stays closed', async () => {
  has([chapter(1, parts), chapter(2, { lockStatus: 1 }), chapter(3, { ...parts, prepareStatus: true })])
  const page = await open()
  const [first, locked, ready] = [0, 1, 2].map((i) => page.list.getCell(i)!)
  finger.tap(first.btn_study1)
  finger.tap(locked.btn_jrkt)
  await settle()
  // Both taps end in a page of the app: the first lesson has a preview that isn't done, the second
  // has lockStatus 1. The third, with prepareStatus set, goes straight to the host.
  expect(client.asked.slice(-2)).toMatchObject([
    { page: 'pop_pre', params: { text: '确定上课', campId: 2, index: 0, data: { chapterList: [{ chapterId: 1 }] } } },
    { page: 'pop_lock', params: ['课程还未开放', expect.any(String)] },
  ])
  expect(hostPages()).toEqual([])
  finger.tap(ready.btn_study1)
  await settle()
  expect(hostPages()).toEqual(['ai_record_course'])
})

test('a camp that is over says so wherever a card is tapped', async () => {
  has([chapter(1, parts)])
  // The same unprepared lesson would otherwise bring up pop_pre; the expiry is checked ahead of
  // that.
  const page = await open(AI, true)
  finger.tap(page.list.getCell(0)!.btn_study1)
  await settle()
  expect(client.asked.at(-1)).toMatchObject({ page: 'pop_lock', params: ['课程已过期', expect.any(String)] })
})

test('when the last lesson of a new camp ends, the child may look at what it has achieved', async () => {
  // The end is told only for a camp with newRole 1 and no campEvalId. Chapter 1 is already
  // studied, so the message about relationId 2 completes the camp.
  has([chapter(1, { studyStatus: 2 }), chapter(2)], { newRole: 1 })
  const page = await open(RECORD)
  client.host.say('recordClassEnd', { relationId: 2 })
  expect(page.boxEndReport.visible).toBe(true)
  finger.tap(page.btnLookEndReport)
  await settle()
  expect([hostPages(), page.boxEndReport.visible]).toEqual([['recordCourse_achievement_center'], false])
})

test('the end of a camp is told after the stars of its last lesson', async () => {
  has([chapter(1)], { newRole: 1 })
  const page = await open()
  finger.tap(page.list.getCell(0)!.btn_jrkt)
  await settle()
  // This comes while the child is still away, so the news of the end has to wait until the stars
  // have been counted.
  client.host.say('recordClassEnd', { relationId: 1 })
  has([chapter(1, { studyStatus: 2, getStarNum: 3 })], { newRole: 1 })
  await back(page)
  client.host.say('playStarAni')
  await settle()
  expect([page.tipBox.visible, page.boxEndReport.visible]).toEqual([true, false])
  await pass(3100)
  await pass(1000)
  expect([stars(page, 0), page.boxEndReport.visible]).toEqual(['3', true])
})

test('parents get the video at once, and its stars by what the host says', async () => {
  has([chapter(1), chapter(2, { getStarNum: 0 })])
  const page = await open(PARENTS)
  expect(page.btn_hz.visible).toBe(false)
  finger.tap(page.list.getCell(1)!.btn_jrkt)
  await settle()
  expect([hostPages(), left()]).toEqual([['parent_video_course'], { index: 1, starNumber: 0, sign: 'jzkt' }])
  has([chapter(1), chapter(2, { studyStatus: 2, getStarNum: 3 })])
  // Not the helper back, which would let the chapters arrive first: here the host's message comes
  // while they are still being asked for. For parents it also makes the page ask once more.
  page.onPageUnfold()
  client.host.say('playStarAni', { index: 1, starNum: 0 })
  await settle()
  // A note with sign jzkt would normally let the new number show at once. The waiting reward keeps
  // the old 0 on the card until 3 stars have been counted.
  expect([page.jlLab.text, stars(page, 1)]).toEqual(['课程观看完成啦，获得3颗星星奖励', '0'])
  await pass(3100)
  await pass(1000)
  expect(stars(page, 1)).toBe('3')
})
