/*
 * Makes up data for the cards of the home page and shows one group of them, built by the same
 * CardManger as there. The helpers fill in a usual lesson or topic, and the table changes only
 * what sets a state apart. The query picks a group, or one card of it. What is shown is at first
 * an empty node, which is filled once the atlases are loaded; from then on the cards are made,
 * given their data and placed in rows, one by one.
 */
import {
  CARD_NULL,
  E_EVAL_STATUS,
  GRADEVA_STATUS,
  E_HOME_CARD_TYPE as KIND,
} from '../../../src/common/lessons/home_cards'
import {
  E_COMPLETE_STATUS,
  E_COURSE_STATUS,
  E_DAILY_TIME,
  E_MISSED_COURSE_STATUS,
} from '../../../src/common/lessons/states'
import { E_SUBJECT_TYPE } from '../../../src/common/lessons/subjects'
import { loader } from '../../../src/engine/loader/loader'
import { Node } from '../../../src/engine/node'
import { stage } from '../../../src/engine/stage'
import { HomeData } from '../../../src/model/home/HomeData'
import type { HomeCard, Lesson } from '../../../src/model/home/home_records'
import { CardManger } from '../../../src/view/home/card/parts/CardManger'

const { WAITTING, COURSING, OVER, CANCEL } = E_COURSE_STATUS
const { NOT_SIGN, SIGN, ASK_FOR_LEAVE, CUT_CLASSES } = E_DAILY_TIME
const { No_DISPLAY, NOT_COMPLETE, COMPLETED } = E_COMPLETE_STATUS
const { LOST, OPEN, WAITTING_DATE } = E_MISSED_COURSE_STATUS
const { CHINESE, ART, MATHEMATICS } = E_SUBJECT_TYPE
/**
 * In ms, so that the table can say `lesson(-3 * HOUR)` for a lesson that began three hours ago.
 */
const [MINUTE, HOUR] = [60_000, 3_600_000]

/** A lesson that begins in so many ms. */
function lesson(left: number, change: Partial<Lesson> = {}): HomeCard {
  // toISOString writes UTC, so eight hours are added first to get the wall clock of UTC+8. At
  // 04:00 UTC, a lesson two hours ahead becomes 14:00 of that day. The cut after 16 characters
  // drops the seconds, so the lesson may begin up to a minute sooner than `left` says. The clock
  // is read while the table is built, as the module loads, so a page left open long shows lessons
  // that have moved on.
  const start = new Date(Date.now() + left + 8 * HOUR).toISOString().slice(0, 16).replace('T', ' ')
  // The change is spread last, so it wins over these defaults, even with null: `{ startTime: null
  // }` gives a lesson without a time.
  const cardData: Lesson = {
    liveId: 7,
    liveStatus: WAITTING,
    checkStatus: NOT_SIGN,
    previewStatus: NOT_COMPLETE,
    onlineWorkStatus: NOT_COMPLETE,
    littleTeacherStatus: NOT_COMPLETE,
    aiCourseStatus: NOT_COMPLETE,
    missedLessonStatus: WAITTING_DATE,
    littleTeacher: { limitTime: 0 },
    subject: MATHEMATICS,
    startTime: start,
    courseType: 1,
    chapterName: '图形的认知',
    tips: '认识圆形、方形和三角形',
    knowledgePoint: '观察与分类，找到藏在生活里的图形朋友',
    imgUrl: '/pictures/lessons/shapes.png',
    score: 0,
    ...change,
  }
  return { cardType: KIND.COURSE, cardData }
}

/**
 * Says nothing of the online work and the little teacher, which thus stay NOT_COMPLETE from the
 * defaults until `done` is spread as well.
 */
const present = { liveStatus: OVER, checkStatus: SIGN, previewStatus: COMPLETED, score: 5 }
/**
 * To vary it, write the change after the spread: `{ ...away, liveStatus: CANCEL }` is cancelled,
 * but the other way round OVER would win.
 */
const away = {
  liveStatus: OVER,
  checkStatus: ASK_FOR_LEAVE,
  onlineWorkStatus: No_DISPLAY,
  littleTeacherStatus: No_DISPLAY,
}
const done = { onlineWorkStatus: COMPLETED, littleTeacherStatus: COMPLETED }
const card = (cardType: KIND, cardData: object): HomeCard => ({ cardType, cardData })
/**
 * Null stands for a part that the topic doesn't have, and stays null in the card's data. An
 * evaluation gets a name and courses of its own, which the given fields may override.
 */
const topic = (review: object | null, evaluation: object | null) => ({
  name: '巧算启蒙',
  courses: '凑十法、破十法、数字分一分',
  review,
  evaluation: evaluation && { name: '小小演说家', courses: '自我介绍、讲故事', ...evaluation },
})

/** Every kind of card in every state. */
const CARDS: Record<string, HomeCard[]> = {
  before: [
    lesson(26 * HOUR),
    lesson(2 * HOUR, { previewStatus: COMPLETED }),
    lesson(14 * MINUTE),
    lesson(9 * MINUTE),
    lesson(-2 * MINUTE),
    lesson(-10 * MINUTE, { liveStatus: COURSING }),
    lesson(HOUR, { checkStatus: ASK_FOR_LEAVE, previewStatus: COMPLETED }),
    lesson(4 * HOUR, { liveId: 0, courseType: 2 }),
    lesson(0, { startTime: null }),
  ],
  after: [
    lesson(-3 * HOUR, present),
    lesson(-3 * HOUR, { ...present, onlineWorkStatus: COMPLETED }),
    lesson(-3 * HOUR, { ...present, ...done }),
    lesson(-3 * HOUR, away),
    lesson(-3 * HOUR, { ...away, missedLessonStatus: OPEN }),
    lesson(-3 * HOUR, { ...away, missedLessonStatus: LOST }),
    lesson(-3 * HOUR, { ...away, liveStatus: CANCEL }),
    lesson(-3 * HOUR, { liveStatus: OVER, checkStatus: CUT_CLASSES }),
  ],
  subjects: [
    lesson(13 * MINUTE, { subject: CHINESE, chapterName: '会说话的小熊' }),
    lesson(-3 * HOUR, { subject: CHINESE, ...present }),
    lesson(-3 * HOUR, { subject: CHINESE, ...present, ...done }),
    lesson(HOUR, { subject: CHINESE, courseType: 2 }),
    lesson(HOUR, { subject: ART, chapterName: '彩虹小火车' }),
    lesson(-3 * HOUR, { subject: ART, ...present, ...done }),
  ],
  topics: [
    card(KIND.REVIEW_MATH, topic({ unLockStatus: 0 }, { unLockStatus: 0 })),
    card(KIND.REVIEW_MATH, topic({ unLockStatus: 1 }, { unLockStatus: 0 })),
    card(KIND.REVIEW_MATH, topic({ unLockStatus: 1, reviewStatus: 1, status: 2 }, { unLockStatus: 1, status: 1 })),
    card(KIND.REVIEW_MATH, topic(null, { unLockStatus: 1, status: 2 })),
    card(KIND.REVIEW_CN, topic(null, { unLockStatus: 0 })),
    card(KIND.REVIEW_CN, topic(null, { unLockStatus: 1, status: 0 })),
    card(KIND.REVIEW_CN, topic(null, { unLockStatus: 1, status: 2 })),
  ],
  evaluations: [
    ...[GRADEVA_STATUS.NO_EVAL, GRADEVA_STATUS.PROCEED_EVAL, GRADEVA_STATUS.LOOK_REPORT].map((status) =>
      card(KIND.GRADE_EVAL, { status }),
    ),
    ...[1, 0].map((status) => card(KIND.STAGE_EVAL, { name: 'S1 阶段测评', status, step: 1 })),
    card(KIND.GUID, { msg: '欢迎来到青栗世界，预约试听课，开启精彩之旅' }),
  ],
  new: [
    card(KIND.AUDITION, { reserveStatus: 0, courseContentId: 0 }),
    card(KIND.AUDITION, { reserveStatus: 0, courseContentId: 3 }),
    card(KIND.AUDITION, { reserveStatus: 1, courseContentId: 3, startTime: '2026/12/24 18:00' }),
    card(KIND.ENTER_TASK, { evaluation: { status: 0 }, firstClass: { reserved: 0, hasCourse: 0, reserveUrl: '' } }),
    card(KIND.ENTER_TASK, {
      evaluation: { status: E_EVAL_STATUS.COMPLETE },
      firstClass: { reserved: 1, hasCourse: 0 },
    }),
    card(KIND.ENTER_TASK, { evaluation: { status: E_EVAL_STATUS.CONTINUE } }),
    card(KIND.ENTER_TRAIN, { beginner: { finished: 0 }, practice: { finished: 1 } }),
    card(KIND.ENTER_TRAIN, { practice: { finished: 0 } }),
  ],
}

/** Cards by the thousand pixels: `&cards=after` shows one group, `&cards=after&only=2` one card of it as large as life. */
export function show(): Node {
  const query = new URLSearchParams(location.search)
  const isPad = query.get('stage') === 'pad'
  // HomeData is shared, so this is set before fill makes the first card; a card that asks for it
  // then finds the right answer.
  HomeData.instance().isIpad = isPad
  // Returned while still empty, because loading takes time and the caller wants a node at once.
  // The cards join this same node later.
  const all = new Node()
  // As the home page does, so that the cards stand at once.
  Promise.all(['pages/card.atlas', 'pages/card_art.atlas', 'pages/home.atlas'].map((path) => loader.load(path))).then(
    () => fill(all, query, isPad),
  )
  return all
}

function fill(all: Node, query: URLSearchParams, isPad: boolean) {
  // Without `cards` this is the group "before"; a name that isn't in the table gives no cards.
  const group = CARDS[query.get('cards') ?? 'before'] ?? []
  // Counts from 0, so `only=2` is the third card. `only=0` works too, for the text "0" is truthy.
  const only = query.get('only')
  const cards = only ? [group[Number(only)]] : group
  const size = only ? 1 : isPad ? 0.42 : 0.46
  let [x, y] = [0, 0]
  const place = (card: Node) => {
    // Positions are in the node's own units, before scaling: a stage 1920 wide at 0.46 has room
    // for about 4174 of them. A card that would end beyond that, less 60, starts a new row, set
    // lower by its own height and 40.
    if (x + card.width > stage.width / size - 60) [x, y] = [0, y + card.height + 40]
    Object.assign(card, { x, y })
    x += card.width + 40
  }
  all.scale(size)
  for (const data of cards) {
    const card = CardManger.createCard(data)!
    all.addChild(card)
    // Comes before place, which reads the card's width and height, so that a size changed by the
    // data would still count.
    card.initData(data as never)
    place(card)
  }
  // The empty card has no data and so no entry in the table; it follows the others of the group
  // "new", even when `only` picks one.
  if (query.get('cards') !== 'new') return
  const empty = all.addChild(CardManger.createCardNull(CARD_NULL.CLASS))
  // Takes off the centring, so that the x and y from place decide where the card stands.
  empty.centerX = empty.centerY = undefined
  place(empty)
}
