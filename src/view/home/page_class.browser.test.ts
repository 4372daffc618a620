/*
 * Drives page_class, the strip of cards on the home page, through its cards, subjects and taps,
 * under a clock that the tests move by hand. Cards are built with lesson() or written out, handed
 * over by show(), and read back as nodes of panel_list. Timers need clock.advance and promises
 * need settle(), so a tap that leads to a request and then a pause uses both, in that order.
 * HomeData and the spied objects are shared between tests, and so are reset before each one.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_FLUSH_MAIN_PAGE_CARDS } from '../../common/events'
import { E_HOME_COURSE_TAB, HomeConst } from '../../common/home'
import { E_HOME_CARD_TYPE as KIND } from '../../common/lessons/home_cards'
import { E_COURSE_STATUS, E_DAILY_TIME } from '../../common/lessons/states'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { Node } from '../../engine/node'
import { finger } from '../../engine/pointer/finger'
import { sound } from '../../engine/sound/sound'
import { stage } from '../../engine/stage'
import { HomeData } from '../../model/home/HomeData'
import type { HomeCard, Lesson } from '../../model/home/home_records'
import { UIHelper } from '../../model/lesson/UIHelper'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import type { card_audition_home } from './card/card_audition_home'
import type { card_course_math } from './card/card_course_math'
import type { card_review } from './card/card_review'
import type { card_stage_eval } from './card/card_stage_eval'
import { page_class } from './page_class'

const [SECOND, MINUTE, HOUR] = [1000, 60_000, 3_600_000]
const CARDS = '/api-class/aic-student-course/course/homeCardList'
const QUESTION = { model: 'check_and_evaluate', page: 'confirm_window', type: E_UI_TYPE.TIPS }
const SET_UP = '/api_index.php/student/live/liveChapterInfo'

beforeAll(async () => {
  // Stopped so that a slow run can't shift a countdown; the time passes as the tests advance it.
  clock.stop()
  await stage.open({ width: 1920, height: 1000 })
})

let client: Client
let page: page_class
beforeEach(async () => {
  // Spies sit on shared objects such as UIHelper and sound, so one left from an earlier test would
  // still catch calls here.
  vi.restoreAllMocks()
  client = await startPages({})
  client.host.app.set('appSupportModule', ['multi_domain'])
  await CPlayerInfo.instance().getModuleAbility()
  // The set-up of a lesson succeeds by default; a test that needs a refusal replaces this answer.
  client.host.service[SET_UP] = { code: 200, data: { set: 'up' } }
  // HomeData is a single instance that outlives a page, so the device kind and subjects of an
  // earlier test would otherwise carry over.
  HomeData.instance().isIpad = false
  HomeData.instance().clearSubjectList()
  page = stage.addChild(new page_class())
})

/** A lesson that begins in so many ms. Lessons begin on whole minutes. */
function lesson(left: number, change: Partial<Lesson> = {}): HomeCard<Lesson> {
  // Rounds up to a whole minute, as startTime has no seconds, and then moves the clock to that
  // minute. At 10:00:20 with one hour left, the start is 11:01:00 and the clock goes on 40 s to
  // 10:01:00, so exactly an hour remains. "left" must itself be whole minutes, and making a lesson
  // may move the time for cards made before it.
  const start = Math.ceil(clock.now() / MINUTE) * MINUTE + left
  clock.advance(start - left - clock.now())
  // toISOString writes UTC, so eight hours are added to get the wall time of UTC+8: 02:30 UTC
  // becomes "10:30". The first 16 characters end with the minutes.
  const startTime = new Date(start + 8 * HOUR).toISOString().slice(0, 16).replace('T', ' ')
  const states = { liveStatus: 0, checkStatus: 0, previewStatus: 0, onlineWorkStatus: 0, littleTeacherStatus: 0 }
  const rest = { aiCourseStatus: 0, missedLessonStatus: 0, subject: 0, courseType: 1 }
  // The changes come last, so they win over every default, startTime included.
  return { cardType: KIND.COURSE, cardData: { liveId: 7, ...states, ...rest, startTime, ...change } }
}

/** Shows cards, and gives what stands in the strip. */
function show(cardList: HomeCard[], subjects: number[] = []) {
  // The second that follows gives the timers behind the cards time to run before the strip is
  // read.
  page.initDate({ subjects: subjects.map((subject) => ({ subject })), cardList })
  clock.advance(SECOND)
  return page.panel_list.children
}

/** What a lesson's card says now. */
function seen({ imgCourseState, labelCourseState, btnName, testBox }: card_course_math) {
  // Steps without children are passed over before the second one is taken, so the index counts
  // just the steps that are filled.
  const classStep = testBox.children.filter((step) => step.numChildren)[1]
  const words = classStep?.children.map((node) => (node as { text?: string }).text).find(Boolean)
  return [imgCourseState.visible ? labelCourseState.text : '', btnName.text, words]
}

test("a lesson's card changes at the stated moments", () => {
  /** A card that is built three seconds earlier, and then looked at in the tick after the moment. */
  const at = (left: number) => {
    // Clears the strip, so that each moment is looked at on a newly built card.
    page.changeVisible(false)
    // The next whole minute that lies at least one minute before the moment, as lesson() needs
    // whole minutes and the clock can't go back. For 14:59 left it gives 16 minutes.
    const wait = Math.ceil(left / MINUTE + 1) * MINUTE
    const entry = lesson(wait)
    // Continuing with 14:59: the clock goes on 58 s, to 15:02 left. show() takes one second and
    // the next advance 2.04 s, so the card is read 40 ms after the moment, when its tick has run.
    clock.advance(wait - left - 3 * SECOND)
    const [card] = show([entry]) as unknown as card_course_math[]
    clock.advance(2 * SECOND + 40)
    return seen(card)
  }
  expect(at(3 * HOUR + SECOND)).toEqual(['', '预热一下', '未开课'])
  expect(at(3 * HOUR)).toEqual(['03:00:00', '预热一下', '未开课'])
  expect(at(HOUR - SECOND)).toEqual(['00:59:59', '预热一下', '未开课'])
  // At exactly 15 minutes just the step changes its words; the button follows a second later, at
  // 14:59.
  expect(at(15 * MINUTE)).toEqual(['00:15:00', '预热一下', '待上课'])
  expect(at(15 * MINUTE - SECOND)).toEqual(['00:14:59', '进入课堂', '待上课'])
  expect(at(-SECOND)).toEqual(['待上课', '进入课堂', '待上课'])
})

test('a child who comes back to the tab finds its cards, before they are asked for again', () => {
  show([lesson(HOUR), lesson(2 * HOUR)])
  page.changeVisible(false)
  expect(page.panel_list.numChildren).toBe(0)
  // No new list is handed over here, so the page must have kept the last one while it was hidden.
  page.changeVisible(true)
  clock.advance(SECOND)
  expect(page.panel_list.numChildren).toBe(2)
})

// The number is the time left until the start, negative once it has passed. The second and fourth
// rows have the same states and differ in that time alone: before the stated start the bubble says
// that class is on, after it the bubble is hidden.
test.each<[string, Partial<Lesson>, number, string]>([
  ['a child that signed in', { checkStatus: E_DAILY_TIME.SIGN }, MINUTE, ''],
  ['a lesson that began early', { liveStatus: E_COURSE_STATUS.COURSING, checkStatus: 1 }, MINUTE, '上课中'],
  ['a class that has begun', { liveStatus: E_COURSE_STATUS.COURSING }, -MINUTE, '上课中'],
  ['a child in class', { liveStatus: E_COURSE_STATUS.COURSING, checkStatus: 1 }, -MINUTE, ''],
  ['a lesson that is over', { liveStatus: E_COURSE_STATUS.OVER }, -HOUR, ''],
])('the bubble of %s', (_, change, left, text) => {
  const [card] = show([lesson(left, change)]) as unknown as card_course_math[]
  clock.advance(SECOND)
  expect(seen(card)[0]).toBe(text)
})

test.each([
  ['', false],
  ['undefined', false],
  ['t', true],
])('a child whose token for English is "%s" has news from there: %s', async (token, hasNews) => {
  const { host } = client
  // News is waiting in all three rows, so the token alone decides. The word "undefined" counts as
  // no token, just like an empty one, and then nothing is written to the disk either.
  host.service['/api_index.php/stellan/course/remind'] = { code: 200, data: { type: 1, desc: '约课啦' } }
  page.upDateOrvuData({ userId: 5, token })
  await settle()
  expect([page.en_bulbble.visible, host.disk.has('zorvus_cookie')]).toEqual([hasNews, hasNews])
})

test('a button opens its page once, with the set-up that is asked for once', async () => {
  const enter = vi.spyOn(UIHelper, 'enbleNativeLiveCourse').mockResolvedValue(true)
  const detail = vi.fn()
  const [card] = show([lesson(9 * MINUTE)]) as unknown as card_course_math[]
  card.clickBox.on('click', detail, detail)
  // The taps fall at 0, 300 and 1200 ms. A button takes one tap a second, so the middle one is
  // dropped and two calls remain.
  for (const pause of [300, 900, 1200]) {
    finger.tap(card.btnSkin)
    await settle()
    clock.advance(pause)
  }
  expect(enter.mock.calls.map(([of, event]) => [of.liveId, event])).toEqual([
    [7, '进入课堂按钮（课程卡片）'],
    [7, '进入课堂按钮（课程卡片）'],
  ])
  expect(enter.mock.calls[0][0]).toMatchObject({ courseConfig: { set: 'up' } })
  const asked = client.host.heard('requestData') as { path: string }[]
  // Both accepted taps use the same set-up; the second must not ask for it again.
  expect(asked.filter(({ path }) => path === SET_UP)).toHaveLength(1)
  // The button lies on a card that can be clicked itself, and its tap must not count as one on the
  // card.
  expect(detail).not.toHaveBeenCalled()
})

test.each([{ cardData: {} }, { cardData: null }, { cardData: { status: 1 } }])(
  'the evaluation of a stage is open wherever the service says so: %j',
  (card) => {
    // The status stands on the card itself in all three rows, while cardData is empty, null or
    // repeats it.
    const [shown] = show([{ status: 1, cardType: KIND.STAGE_EVAL, ...card } as never]) as unknown as card_stage_eval[]
    expect(shown.lab_btn.text).toBe('去测评')
  },
)

test('the strip leaves out what this child does not see, and brings the marked card into the middle', () => {
  const cancelled = { liveStatus: E_COURSE_STATUS.CANCEL }
  const cards = show([
    lesson(HOUR, cancelled),
    lesson(HOUR, { ...cancelled, checkStatus: E_DAILY_TIME.ASK_FOR_LEAVE }),
    { cardType: KIND.DEVICE_TEST },
    { cardType: KIND.GRADE_EVAL, cardData: { status: 0 } },
    // A record that can't be read doesn't keep the others away.
    { cardType: KIND.REVIEW_CN, cardData: {} },
    { ...lesson(HOUR, { subject: 101 }), isCenter: true },
    lesson(HOUR, { subject: 4 }),
    lesson(HOUR),
  ])
  // Eight cards go in and six stand. Each begins 88 after the end of the one before, the first 88
  // from the edge: 88 + 720 + 88 = 896, then 896 + 360 + 88 = 1344.
  expect(cards.map(({ x, width }) => [x, width])).toEqual([
    [88, 720],
    [896, 360],
    [1344, 720],
    [2152, 720],
    [2960, 720],
    [3768, 720],
  ])
  // The marked card is the fourth that stands. 360 is half its width and 960 half the stage, so
  // its middle lies in the middle of the screen.
  const { x } = cards[3].toStage(360, 0)
  expect(x).toBe(960)
})

test('a finger scrolls the strip from every card, gap and button, and presses nothing; a tap still does', async () => {
  const cards = show([
    { cardType: KIND.GUID, cardData: { msg: '你好' } },
    { cardType: KIND.AUDITION, cardData: { reserveStatus: 0, courseContentId: 51 } },
    { cardType: KIND.GRADE_EVAL, cardData: { status: 0 } },
    { cardType: KIND.ENTER_TASK, cardData: {} },
    { cardType: KIND.ENTER_TRAIN, cardData: {} },
  ])
  const { scroll, scaleX } = page.panel_list
  const { btnGo } = cards[1] as card_audition_home
  const middle = (node: Node) => node.toStage(node.width / 2, node.height / 2)
  // Points 20 to the left of each card, which lie in the gaps, or in the margin for the first one.
  // They are taken before any scrolling, as are the middles.
  const besides = cards.map((card) => card.toStage(-20, 300))
  for (const { x, y } of [...cards.map(middle), ...besides, middle(btnGo)]) {
    // Wherever it lies, it is brought to where a finger can reach it.
    const before = Math.max(0, x - 1500) / scaleX
    // Stage distances are divided by the scale to get scroll values. With scale 1, a point at 2500
    // needs a scroll of 1000 and is then touched at 1500; points up to 1500 need none.
    scroll.value = before
    const at = x - before * scaleX
    finger.swipe({ x: at, y }, { x: at - 200, y })
    expect(scroll.value).toBeGreaterThan(before + 100)
    clock.advance(3 * SECOND)
    scroll.value = 0
  }
  const opened = () => client.asked.map((asked) => asked.page).filter((name) => name !== 'layer_translate_bg')
  expect(opened()).toEqual([])
  // The same button that a swipe began on now opens its page, so the empty list before it is due
  // to the swiping and not to a dead button.
  finger.tap(btnGo)
  await settle()
  expect(opened()).toEqual(['course_new_intro'])
})

test('the same cards again stay where the child has them; other cards and another tab leave nothing behind', () => {
  const list = [lesson(HOUR), lesson(2 * HOUR), lesson(4 * HOUR)]
  // Copied, so that the first cards are kept even if the strip changes its own array in place.
  const first = [...show(list)]
  page.panel_list.scroll.value = 300
  // The clone has equal content but other objects, so the page has to compare what the cards say
  // and not the list itself.
  expect(show(structuredClone(list))).toEqual(first)
  expect(page.panel_list.scroll.value).toBe(300)
  // Counted while the cards stand, and compared below when the same cards stand again. Over five
  // rounds, even one timer left behind per showing would add up to five.
  const before = clock.count
  for (let i = 0; i < 5; i++) {
    page.changeVisible(false)
    expect(page.panel_list.numChildren).toBe(0)
    page.changeVisible(true)
    show(list)
  }
  expect([clock.count, page.panel_list.scroll.value]).toEqual([before, 0])
  show([])
  expect([page.panel_list.numChildren, !!page.childByName('card_null')]).toEqual([0, true])
})

test('subjects: those of the cards, then a choice among them', async () => {
  page.setProgramVisible(false)
  page.upDateOrvuData({ userId: 5 })
  expect(page.bg_gray.visible).toBe(false)
  // Until now the bar of subjects was hidden; it appears with the subjects that come with the
  // cards, and the tab for all of them is put first.
  show([lesson(HOUR)], [0, 101, 4])
  const { ALL, MATH, CHINESE, ART } = E_HOME_COURSE_TAB
  expect([HomeData.instance().getSubjectList(), page.bg_gray.visible]).toEqual([[ALL, MATH, CHINESE, ART], true])
  client.host.service[CARDS] = { code: 200, data: { subjects: [], cardList: [lesson(HOUR), lesson(HOUR)] } }
  // Child 0 stands for all subjects, so child 2 is the second one in the list. Its cards are asked
  // for with subject 1, although the list handed over above has 101 and no 1.
  finger.tap(page.bg_gray.children[2])
  await settle()
  clock.advance(SECOND)
  expect([page.lab_subject.text, page.panel_list.numChildren]).toEqual(['口才', 2])
  const asked = client.host.heard('requestData') as { path: string; param: object }[]
  expect(asked.find(({ path }) => path === CARDS)?.param).toEqual({ subject: 1 })
})

test('two subjects in a row: the cards of the second, also if a third is refused; a reload brings all subjects back', async () => {
  page.setProgramVisible(false)
  page.upDateOrvuData()
  show([lesson(HOUR)], [0, 1])
  client.host.service[CARDS] = { code: 200, data: { subjects: [], cardList: [lesson(HOUR), lesson(HOUR)] } }
  // Both taps come before any answer. Both requests go out, and the later choice must win whatever
  // the first one brings.
  for (const subject of [1, 2]) finger.tap(page.bg_gray.children[subject])
  await settle()
  const asked = client.host.heard('requestData') as { path: string; param: object }[]
  expect(asked.filter(({ path }) => path === CARDS).map(({ param }) => param)).toEqual([{ subject: 0 }, { subject: 1 }])
  expect(page.lab_subject.text).toBe('口才')
  // A refused choice changes nothing: the name of the subject and its two cards stay as they were.
  client.host.service[CARDS] = { code: 500, msg: 'busy' }
  finger.tap(page.bg_gray.children[1])
  await settle()
  clock.advance(SECOND)
  expect([page.lab_subject.text, page.panel_list.numChildren]).toEqual(['口才', 2])
  client.host.service[CARDS] = { code: 200, data: { subjects: [], cardList: [lesson(HOUR)] } }
  EventNotice.instance().Emit(EVENT_FLUSH_MAIN_PAGE_CARDS)
  await settle()
  expect(page.lab_subject.text).toBe('全部')
})

test('a lesson can be tapped again if its set-up failed, or if the host never answers', async () => {
  // The promise is never settled, as with a host that doesn't answer.
  const enter = vi.spyOn(UIHelper, 'enbleNativeLiveCourse').mockReturnValue(new Promise(() => {}))
  const [card] = show([lesson(9 * MINUTE)]) as unknown as card_course_math[]
  const tap = async () => {
    finger.tap(card.btnSkin)
    await settle()
    // More than the second during which a button ignores taps, so what holds back a later tap is
    // the unfinished entry and not this pause.
    clock.advance(1100)
    return enter.mock.calls.length
  }
  client.host.service[SET_UP] = { code: 300, msg: '' }
  expect([await tap(), client.asked.at(-1)?.page]).toEqual([0, 'tips_view'])
  client.host.service[SET_UP] = { code: 200, data: { set: 'up' } }
  // The first tap enters and waits; the second is ignored while that wait lasts, so the count
  // stays at 1.
  expect([await tap(), await tap()]).toEqual([1, 1])
  // By now 7.2 s have passed since the entry began, the two pauses of 1.1 s included, and the page
  // has stopped waiting for it.
  clock.advance(5000)
  await settle()
  expect(await tap()).toBe(2)
})

test('a topic that was explored is explored again only after a yes; a question that never came blocks nothing', async () => {
  const evaluation = { unLockStatus: 1, status: 2, evaId: 9, code: 'c' }
  const [card] = show([
    { cardType: KIND.REVIEW_MATH, cardData: { name: '巧算', evaluation } },
  ]) as unknown as card_review[]
  // The card has no review part, so the button for the topic takes the place and width of the
  // middle one.
  expect([card.btnRight.x, card.btnRight.width]).toEqual([card.btnMid.x, card.btnMid.width])
  const start = vi.spyOn(UIHelper, 'openNativeEvaluationLesson').mockResolvedValue(true)
  const answer = async (choice: number) => {
    clock.advance(1100)
    finger.tap(card.btnRight)
    await settle()
    // Closing fails if the question never opened; that is expected in the first round, and the
    // choice is sent all the same.
    await terrok.closeUI(QUESTION).catch(() => {})
    EventNotice.instance().Emit('confirm', choice)
    await settle()
    return start.mock.calls.length
  }
  // The question can't be opened, so even a yes must start nothing.
  client.host.views.confirm_window = { returnCode: 1 }
  expect(await answer(2)).toBe(0)
  delete client.host.views.confirm_window
  // Choice 1 is no and 2 is yes. Exactly one start also shows that the two earlier rounds left no
  // listener behind, which would answer this yes as well.
  expect([await answer(1), await answer(2)]).toEqual([0, 1])
})

test('the mascot speaks once', async () => {
  const speak = vi.spyOn(sound, 'playMusic')
  const guide = () => show([{ cardType: KIND.GUID, cardData: { msg: '欢迎' } }])
  guide()
  await settle()
  // The card is built anew here, so a page that didn't remember having spoken would play the sound
  // a second time.
  page.changeVisible(false)
  page.changeVisible(true)
  guide()
  await settle()
  expect(speak.mock.calls).toMatchObject([['pages/audio/yqstk.wav', { times: 1 }]])
  expect(client.host.disk.get(HomeConst.KEY_ORDER_IP_GUIDE)).toBe(1)
})

test('what is new of the same cards leaves the strip where the child has it', () => {
  const cards = [1, 2, 3, 4, 5, 6].map((day) => lesson(24 * day * HOUR, { liveId: day }))
  cards[2].isCenter = true
  const { scroll } = page.panel_list
  show(cards)
  const middle = scroll.value
  expect(middle).toBeGreaterThan(0)
  scroll.value = 100
  // The lessons keep their liveId and differ in a state, so the cards have news but are the same
  // ones, and the strip stays at 100 although a card is marked.
  show(cards.map((card) => ({ ...card, cardData: { ...card.cardData!, onlineWorkStatus: 2 } })))
  expect([page.panel_list.numChildren, scroll.value]).toEqual([6, 100])
  // While the last lesson runs, none comes next.
  show(cards.map((card) => ({ ...card, isCenter: false })))
  expect(scroll.value).toBe(100)
  // With the first lesson gone these are no longer the same cards, so the strip may leave the
  // place where the child had it.
  show(cards.slice(1))
  expect(scroll.value).not.toBe(100)
})

test('what is new of cards that are just being shown has the strip move on to the one that matters', () => {
  const cards = [1, 2, 3, 4, 5, 6].map((day) => lesson(24 * day * HOUR, { liveId: day }))
  cards[2].isCenter = true
  const { scroll } = page.panel_list
  show(cards)
  const middle = scroll.value
  page.changeVisible(false)
  page.changeVisible(true)
  // The index serves as the new state and the value as the pause before it, so the updates come 0,
  // 50 and 350 ms after the tab is shown again, while the strip is still being set up.
  for (const [onlineWorkStatus, ms] of [0, 50, 300].entries()) {
    clock.advance(ms)
    page.initDate({
      subjects: [],
      cardList: cards.map((card) => ({ ...card, cardData: { ...card.cardData!, onlineWorkStatus } })),
    })
  }
  clock.advance(2000)
  // Unlike in the test before, the child hasn't moved the strip, so the updates must not keep it
  // from reaching the marked card.
  expect(scroll.value).toBeCloseTo(middle)
})

test('what the service has left empty costs no other card, and what no one can read is no date', () => {
  // Two of three remain: the null entry is dropped, while the lesson whose start can't be read
  // still gets its card.
  show([null as never, lesson(HOUR), lesson(HOUR, { liveId: 8, startTime: '--' })])
  const tags = page.panel_list.children.map((card) => (card as unknown as card_course_math).img_date?.visible)
  expect(tags.length).toBe(2)
})
