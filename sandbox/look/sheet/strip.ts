/*
 * Draws the home page's cards from made-up records, to show their states without a service. Small
 * makers build records with common defaults, and `CARDS` sorts them into named groups of a kind
 * and its record. The query picks the way they are shown: `show` either lays out one group itself,
 * making each card from its kind, or hands all groups to the real strip container through
 * `stripOf`. Times are reckoned once, when the module loads, so a page left open drifts out of the
 * states it was meant to show.
 */
import { E_CARD_TYPE as KIND } from '../../../src/common/lessons/cards'
import { E_CARD_WHERE, E_COURSE_STATUS, E_DAILY_TIME } from '../../../src/common/lessons/states'
import { E_SUBJECT_TYPE } from '../../../src/common/lessons/subjects'
import { Node } from '../../../src/engine/node'
import { List } from '../../../src/engine/nodes/list'
import { stage } from '../../../src/engine/stage'
import type { ParamRespOpenUI } from '../../../src/terrok/ui/page_contract'
import { CCardContainer } from '../../../src/view/main_ui/strip/CCardContainer'
import { cardKinds } from '../../../src/view/main_ui/strip/card_kinds'

const { COURSING, OVER } = E_COURSE_STATUS
const { SIGN, ASK_FOR_LEAVE, CUT_CLASSES } = E_DAILY_TIME
const [MINUTE, HOUR] = [60_000, 3_600_000]
const DAY = 24 * HOUR

/** When something begins in so many ms, as the service writes it. */
const inMs = (left: number) => new Date(Date.now() + left + 8 * HOUR).toISOString().slice(0, 16).replace('T', ' ')

/**
 * `left` counts from now, and below zero it lies in the past: -9 * MINUTE began nine minutes ago.
 * `inMs` adds eight hours before writing UTC, so the text is the clock of UTC+8 on any machine: at
 * 10:30 UTC, an hour ahead reads 19:30. Seconds are cut off, so at 10:00:40 a minute ahead is
 * written as 10:01 and only 20 s remain. `change` is spread last and so wins over the defaults.
 */
const lesson = (left: number, change: object = {}): Shown => [
  KIND.COURSE,
  {
    liveId: 7,
    status: 0,
    checkStatus: 0,
    subjectType: E_SUBJECT_TYPE.MATHEMATICS,
    startTime: inMs(left),
    chapterName: '图形的认知',
    coverUrl: '/pictures/lessons/shapes.png',
    courseType: 1,
    prepareLessons: 0,
    onlineWorkId: 1,
    onlineWorkStatus: 0,
    reviewStatus: 1,
    summaryStatus: 1,
    readSummary: 1,
    score: 5,
    ...change,
  },
]
/**
 * Works like `lesson`, with a shorter record: no subject, homework or review fields unless
 * `change` brings them.
 */
const parents = (left: number, change: object = {}): Shown => [
  KIND.PERENTS,
  {
    liveId: 8,
    status: 0,
    checkStatus: 0,
    startTime: inMs(left),
    chapterName: '怎样陪孩子学数学',
    coverUrl: '/pictures/advice/parents.png',
    courseType: 10,
    ...change,
  },
]
/**
 * Spread before a card's own fields, so that those can still override it.
 */
const present = { status: OVER, checkStatus: SIGN, prepareLessons: 1 }
const away = { status: OVER, checkStatus: ASK_FOR_LEAVE }
/**
 * Has no `startTime`: each task adds its own, as that decides the state on show.
 */
const next = { liveId: 7, chapterName: '数字捉迷藏', checkStatus: 0, liveStatus: 0 }
const today = inMs(MINUTE)
/**
 * Makes one course per entry: [1, 0] gives two, with `checkStatus` 1 and then 0. `change` can
 * replace any field, the name included.
 */
const camp = (checks: number[], change: object = {}) => ({
  courseList: checks.map((checkStatus) => ({ checkStatus, chapterName: '图形的认知' })),
  subjectName: '巧算启蒙',
  subjectId: 5,
  mapImg: '/pictures/camps/trail.png',
  getScore: 12,
  ...change,
})
/**
 * Leaves out `unLockStatus`, so the first card that uses it shows the record without one.
 */
const topic = { name: '图形与空间', courseName: '图形的认知、天平的秘密', evaId: 3 }
/**
 * `level(5, 3)` is level 5 with `paperStatus` 3; the four calls below go through the statuses 0 to
 * 3.
 */
const level = (n: number, paperStatus: number) => ({ level: n, levelName: '趣味观察', paperStatus, step: 1 })

/**
 * The record is a plain `object` because each kind has its own fields. The compiler therefore
 * doesn't notice a misspelt field; the card just doesn't get it.
 */
type Shown = [kind: KIND, record: object]

/** Every kind of card of a strip, in every state. */
const CARDS: Record<string, Shown[]> = {
  before: [
    lesson(26 * HOUR),
    lesson(23 * HOUR, { subjectType: E_SUBJECT_TYPE.ENGLISH, isPrepareStatus: 0 }),
    lesson(2 * HOUR, { subjectType: E_SUBJECT_TYPE.CHINESE, chapterName: '会说话的小熊讲故事给大家听' }),
    lesson(14 * MINUTE),
    lesson(-MINUTE, { prepareLessons: 1 }),
    lesson(-9 * MINUTE, { status: COURSING, prepareLessons: 1 }),
    lesson(HOUR, { checkStatus: ASK_FOR_LEAVE }),
    lesson(10 * MINUTE, { checkStatus: ASK_FOR_LEAVE }),
  ],
  after: [
    lesson(-DAY, present),
    lesson(-DAY, { ...present, onlineWorkStatus: 1, reviewStatus: 0, isEvaluate: 1 }),
    lesson(-DAY, { ...present, onlineWorkStatus: 1, playback: { data: { status: 4 } } }),
    lesson(-90 * DAY, { ...present, onlineWorkStatus: 1, courseType: 2, isOnlineWorkStatus: 0 }),
    lesson(-DAY, { ...present, subjectType: 1, littleTeacher: { littleTeacherStatus: 1, userLittleTeacherStatus: 0 } }),
    lesson(-DAY, { ...away, missedLessonStatus: 0 }),
    lesson(-DAY, { ...away, missedLessonStatus: 2 }),
    lesson(-DAY, { status: OVER, checkStatus: CUT_CLASSES, onlineWorkStatus: 1 }),
  ],
  tasks: [
    [KIND.TASK, {}],
    [KIND.TASK, { liveTask: { ...next, startTime: inMs(DAY) }, prepareLessonsTask: { id: 1, startTime: inMs(DAY) } }],
    [
      KIND.TASK,
      {
        liveTask: { ...next, startTime: inMs(50 * MINUTE) },
        onlineWorkTask: { liveId: 3, startTime: inMs(-DAY), onlineWorkStatus: 0 },
        subjectEvaTask: { evaId: 4, startTime: today },
        recordBeginner: { campId: 1, recordCid: 2 },
      },
    ],
    [KIND.TASK, { liveTask: { ...next, startTime: inMs(9 * MINUTE) } }],
    [KIND.TASK, { liveTask: { ...next, startTime: inMs(MINUTE), checkStatus: ASK_FOR_LEAVE } }],
    [KIND.TASK, { rurireWorkTaskSwitch: 1 }],
    [
      KIND.TASK,
      { rurireWorkTaskSwitch: 1, rurireWorkTask: { levels: [level(5, 3), level(6, 1), level(7, 2), level(8, 0)] } },
    ],
    [KIND.SPLIT, { tips: '数理思维 第三阶段' }],
  ],
  parents: [
    parents(DAY),
    parents(HOUR),
    parents(10 * MINUTE),
    parents(-MINUTE, { status: COURSING }),
    parents(-DAY, { status: OVER, checkStatus: SIGN, isEvaluate: 1 }),
    parents(-DAY, { status: OVER, checkStatus: ASK_FOR_LEAVE }),
    parents(-DAY, { status: OVER, checkStatus: CUT_CLASSES }),
  ],
  evaluations: [
    [KIND.EVALUATION, { status: 0 }],
    [KIND.EVALUATION, { status: 2 }],
    [KIND.EVALUATION_PRO, topic],
    [KIND.EVALUATION_PRO, { ...topic, unLockStatus: 1, status: 0 }],
    [KIND.EVALUATION_PRO, { ...topic, unLockStatus: 1, status: 2 }],
    [KIND.CHINESE_EVALUATION, { ...topic, name: '我会讲故事', unLockStatus: 1 }],
    [KIND.CHINESE_EVALUATION, { ...topic, name: '我会讲故事', unLockStatus: 1, status: 2, reportGenerateStatus: 0 }],
    [KIND.STAGE_EVALUATION, { name: '第一阶段', status: 0, step: 1 }],
    [KIND.STAGE_EVALUATION, { name: '第一阶段', status: 2, step: 1 }],
  ],
  camps: [
    [KIND.CAMP, camp([1, 0])],
    [KIND.CAMP, camp([1, 2])],
    [KIND.CAMP, camp([1, 1], { reviewStatus: 1 })],
    [KIND.CAMP_BIG, camp([1, 0])],
    [KIND.CAMP_BIG, camp([1, 1], { subjectName: '神奇的图形与空间' })],
    [KIND.CAMP_BIG, camp([1, 1], { reviewStatus: 1 })],
  ],
  offers: [
    [
      KIND.ACTIVITY_AD,
      {
        duration: 5,
        list: ['park', 'castle', 'videos'].map((name, id) => ({ id, imgUrl: `/pictures/advice/${name}.png` })),
      },
    ],
    [KIND.AUDITION, { data: { reserveButtonAvailable: 1, iconShow: 1 } }],
    [KIND.AUDITION, { data: { reserveButtonAvailable: 0, lessonTitle: '数理思维启蒙体验课（第一节）' } }],
    [
      KIND.COURSE_INTRO,
      {
        id: 1,
        type: 1,
        title: '数理思维',
        coverUrl: '/pictures/lessons/scales.png',
        videoUrl: 'x',
        courseDetail: ['', '年龄：', '人数：', '时长：'].map((title, i) => ({ title, value: `${i * 5}` })),
      },
    ],
    [
      KIND.COURSE_INTRO,
      {
        id: 2,
        type: 2,
        title: '护眼小课堂',
        coverUrl: '/pictures/advice/eyes.png',
        videoIntroduction: '跟着音乐，让眼睛休息一下',
      },
    ],
    [KIND.SELF_HELP, { qrCodeUrl: '/pictures/code.png', isAppointment: 0 }],
    [KIND.QR_COURSE_ORDER, { url: '/pictures/code.png', content: '<p>微信扫码，免费预约一节体验课</p>' }],
    [KIND.COURSE_ABC, { name: '入门课', chapterCount: 12, studyCount: 4, recordCid: 1, campId: 2 }],
    [KIND.DEVICE_WARN, { isShowCard: true }],
    [KIND.NO_COURSE, {}],
  ],
}

/** The old home's strip as a child sees it who pays, or doesn't: all kinds of cards, put in order by it. */
function stripOf(isPaying: boolean, isPad: boolean): Node {
  // Both screens get a list 1820 wide: 650 × 2.8 and 455 × 4. The smaller cell is 0.7 of the
  // larger in both directions.
  const cell = isPad ? { width: 650, height: 830 } : { width: 455, height: 581 }
  const list = Object.assign(new List(), { width: cell.width * (isPad ? 2.8 : 4), height: cell.height })
  Object.assign(list, { repeatX: isPad ? 3 : 5, repeatY: 1, hScrollBarSkin: '' })
  // Gives the list blank nodes of the cell's size; the cards come from the container.
  list.itemRender = () => Object.assign(new Node(), cell)
  const strip = new CCardContainer(list, open, false, E_CARD_WHERE.HOME)
  strip.vip = isPaying
  // `flat` opens one level only: the groups vanish, while each pair of kind and record stays
  // whole. The container gets the cards in the order of `CARDS`.
  for (const [kind, record] of Object.values(CARDS).flat()) strip.addCard(kind, record)
  // Scrolls only after the cards have been flushed. Nobody waits for this, so the list is returned
  // before it is done.
  strip.flushCards().then(() => strip.setItemScrollToView(true, undefined, -1))
  return list
}

/**
 * Stands in for the page's opener with just this one function, which hands the address back
 * unchanged. The cast hides the rest of the interface, so a card that calls another member needs
 * it added here. `stripOf` may use it from above, since it runs only after the module has loaded.
 */
const open = { loadURLImage: async (url: string) => url } as ParamRespOpenUI

/**
 * All of a group: `&cards=after`; `&only=2` shows one card as large as life. `&cards=paying` and `&cards=free` are the
 * old home's strip.
 */
export function show(): Node {
  const query = new URLSearchParams(location.search)
  const strip = query.get('cards')
  // Decided before any group is looked up, so `only` has no effect on the strips.
  if (strip === 'paying' || strip === 'free') return stripOf(strip === 'paying', query.get('stage') === 'pad')
  // Without `cards` the group is 'before'; a name that isn't in `CARDS` gives an empty node.
  const group = CARDS[query.get('cards') ?? 'before'] ?? []
  // Kept as text, because '0' is truthy where the number 0 isn't: `&only=0` shows the first card.
  // It has to be an index within the group.
  const only = query.get('only')
  const size = only ? 1 : query.get('stage') === 'pad' ? 0.6 : 0.66
  const all = new Node()
  all.scale(size)
  let [x, y] = [0, 0]
  for (const [kind, record] of only ? [group[Number(only)]] : group) {
    const card = all.addChild(cardKinds[kind].out())
    // The data goes in first, so the width and height read below are those of a filled card.
    card.setData(E_CARD_WHERE.HOME, record, open)
    // Positions are in units before scaling, hence the division: a stage 1920 wide at 0.66 has
    // 2909, less 60 is 2849. Cards 455 wide would fit six times (2730), and the seventh would
    // start a row. The step down is the height of the card that starts the row, which suits groups
    // of equal height.
    if (x + card.width > stage.width / size - 60) [x, y] = [0, y + card.height]
    card.pos(x, y)
    x += card.width
  }
  return all
}
