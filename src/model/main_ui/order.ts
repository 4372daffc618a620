import { CARD_SLOT_USE, E_CARD_TYPE, TICK_3_HOURS } from '../../common/lessons/cards'
import { E_COURSE_STATUS } from '../../common/lessons/states'
import { CTimeTool } from '../../core/tools/CTimeTool'

const KIND = E_CARD_TYPE
const { COURSING, OVER, CANCEL } = E_COURSE_STATUS

/** What the order of a strip depends on. */
export interface Ordered {
  type: E_CARD_TYPE
  /** When a lesson begins, in ms; 0 for all that is no lesson. */
  priority: number
  info: OrderInfo
}

/** The fields of all kinds of records that tell where a card stands. */
export interface OrderInfo {
  status?: number
  liveId?: unknown
  chapterId?: unknown
  /** The lecture; for what is about several, a list of them. */
  cnId?: unknown
  /** The last lesson of an evaluation's topic. */
  lastLiveId?: unknown
  liveTask?: { liveId?: unknown; startTime?: string; liveStatus?: number } | null
}

/** Records by their kind, in the order in which they came. Lessons are sorted by their start. */
export type CardLists<C> = { [K in E_CARD_TYPE]?: C[] }

/** What a paying child sees: its lessons, with all that belongs to each behind it, and the task card at the one that counts now. */
export function orderPaying<C extends Ordered>(lists: CardLists<C>, now: number): C[] {
  const lessons = lists[KIND.COURSE] ?? []
  const follow = new Followers(lists)
  const strip = [
    ...(lists[KIND.EMPTY] ?? []),
    ...openEvaluations(lists),
    ...(lists[KIND.SELF_HELP] ?? []),
    ...(lists[KIND.COURSE_ABC] ?? []),
    ...lessons.flatMap((lesson) => [lesson, ...follow.after(lesson)]),
  ]
  const [task] = lists[KIND.TASK] ?? []
  if (!task) return strip
  const isNear = isCountingDown(task, now)
  const at = !lessons.length ? 0 : isNear ? beforeNext(strip, now) : beforeLast(strip, now)
  // The lesson that the task is about may stand in no list yet.
  if (at === undefined) return strip
  const group = [task, ...(lists[KIND.DEVICE_WARN] ?? []).slice(0, 1)]
  if (at > 0) group.unshift(...(lists[KIND.ACTIVITY_AD] ?? []).slice(0, 1))
  strip.splice(at, 0, ...group)
  return strip
}

/** What others see: a few kinds, one after the other. */
export function orderFree<C extends Ordered>(lists: CardLists<C>): C[] {
  const { EMPTY, ACTIVITY_AD, DEVICE_WARN, COURSE, EVALUATION, QR_COURSE_ORDER, AUDITION, COURSE_INTRO } = KIND
  return [EMPTY, ACTIVITY_AD, DEVICE_WARN, COURSE, EVALUATION, QR_COURSE_ORDER, AUDITION, COURSE_INTRO].flatMap(
    (kind) => lists[kind] ?? [],
  )
}

/**
 * The course centre: lessons that have begun stand together by their series, each behind a card with the series' name,
 * then come the others by their time.
 */
export function orderCentre<C extends Ordered & { serial?: { subjectID: unknown } }>(
  lists: CardLists<C>,
  now: number,
  divider: (first: C) => C,
): C[] {
  const lessons = lists[KIND.COURSE] ?? []
  const follow = new Followers(lists)
  const withFollowers = (lesson: C) => [lesson, ...follow.after(lesson)]
  const series = new Map<unknown, C[]>()
  for (const lesson of lessons) {
    const { subjectID } = lesson.serial ?? {}
    // Of two at one time the later one in the answer stands first here.
    const group = series.get(subjectID) ?? []
    const at = group.findIndex(({ priority }) => priority >= lesson.priority)
    group.splice(at < 0 ? group.length : at, 0, lesson)
    series.set(subjectID, group)
  }
  const begun = [...series.values()]
    .map((group) => group.filter(({ priority }) => priority < now))
    .filter((group) => group.length)
  const strip = [
    ...(lists[KIND.EMPTY] ?? []),
    ...openEvaluations(lists),
    ...(lists[KIND.COURSE_ABC] ?? []),
    ...begun.flatMap((group) => [divider(group[0]), ...group.flatMap(withFollowers)]),
    ...lessons.filter(({ priority }) => priority >= now).flatMap(withFollowers),
  ]
  const [task] = lists[KIND.TASK] ?? []
  if (!task || !strip.length) return strip
  const next = lessons.length && isCountingDown(task, now) ? beforeNext(strip, now) : undefined
  strip.splice(lessons.length ? (next ?? beforeLast(strip, now)) : 0, 0, task)
  return strip
}

/** Which card lies in each place of a strip, by its index; -1 in free places at the end. */
export interface Places {
  slots: number[]
  /** The place that the strip turns to; -1 for none. */
  focus: number
}

/** Gives the cards their places, and free ones after them, so that the focus can be scrolled to the left edge. */
export function placesOf(cards: readonly Ordered[], visible: number, isLong = true): Places {
  const slots = cards.flatMap(({ type }, i) => Array<number>(CARD_SLOT_USE[type]).fill(i))
  const last = (kind: E_CARD_TYPE) => slots.indexOf(cards.findLastIndex(({ type }) => type === kind))
  const activity = cards.some(({ type }) => type === KIND.ACTIVITY_AD) ? last(KIND.ACTIVITY_AD) : -1
  const focus = activity > 0 ? activity : cards.some(({ type }) => type === KIND.TASK) ? last(KIND.TASK) : -1
  return isLong ? withRoom(slots, focus, visible) : { slots, focus }
}

/** Adds free places, as far as the focus needs them to lie at the left edge. */
export function withRoom(slots: number[], focus: number, visible: number): Places {
  const free = focus >= 0 ? visible - (slots.length - focus) - 1 : 0
  return { slots: [...slots, ...Array<number>(Math.max(0, free)).fill(-1)], focus }
}

/** A grade that was found needs no card, unless there is nothing else. */
function openEvaluations<C extends Ordered>(lists: CardLists<C>): C[] {
  const evaluations = lists[KIND.EVALUATION] ?? []
  return lists[KIND.COURSE]?.length && evaluations[0]?.info.status === DONE ? [] : evaluations
}

const DONE = 2

/** Whether the task's lesson begins soon, or runs. */
function isCountingDown({ info: { liveTask } }: Ordered, now: number): boolean {
  if (!liveTask?.liveId) return false
  const { liveStatus, startTime = '' } = liveTask
  const left = CTimeTool.createTimeFromLocalTime(startTime).getDate().getTime() - now
  if (left > 0) return left < TICK_3_HOURS || liveStatus === COURSING
  return liveStatus !== OVER && liveStatus !== CANCEL
}

/** Before the lesson that begins soon, or runs. */
function beforeNext(strip: readonly Ordered[], now: number): number | undefined {
  const at = strip.findIndex(({ type, priority, info: { status } }) => {
    const left = priority - now
    return type === KIND.COURSE && left <= TICK_3_HOURS && (left > 0 || (status !== OVER && status !== CANCEL))
  })
  return at < 0 ? undefined : at
}

/** Before the lesson that was over last; without one, where the lessons begin. */
function beforeLast(strip: readonly Ordered[], now: number): number {
  const over = strip.findLastIndex(({ type, info }) => type === KIND.COURSE && info.status === OVER)
  if (over >= 0) return over
  const at = strip.findIndex(
    ({ type, priority }) =>
      type === KIND.EVALUATION || type === KIND.COURSE_ABC || (type === KIND.COURSE && priority > now),
  )
  if (at < 0) return strip.length
  return strip[at].type === KIND.EVALUATION ? at + 1 : at
}

/** Whether a card is about a lesson, for each kind that stands behind one. */
const BELONGS: [kind: E_CARD_TYPE, isAbout: (card: OrderInfo, lesson: OrderInfo) => boolean][] = [
  [KIND.CAMP, covers],
  [KIND.CAMP_BIG, covers],
  [KIND.EVALUATION_PRO, covers],
  [KIND.CHINESE_EVALUATION, ({ lastLiveId }, { liveId }) => !!lastLiveId && lastLiveId === liveId],
  // The service sends some ids as numbers and others as their text.
  [KIND.STAGE_EVALUATION, ({ cnId }, lesson) => !!cnId && `${cnId}` === `${lesson.cnId}`],
]

function covers({ cnId }: OrderInfo, lesson: OrderInfo): boolean {
  return Array.isArray(cnId) && cnId.includes(lesson.cnId)
}

/** Reviews and evaluations, each behind the last lesson that it is about. */
class Followers<C extends Ordered> {
  private readonly byChapter = new Map<E_CARD_TYPE, Map<unknown, C>>()

  constructor(lists: CardLists<C>) {
    const lessons = lists[KIND.COURSE] ?? []
    for (const [kind, isAbout] of BELONGS) {
      const chapters = new Map<unknown, C>()
      for (const card of lists[kind] ?? []) {
        const lesson = lessons.findLast((each) => isAbout(card.info, each.info))
        if (lesson) chapters.set(lesson.info.chapterId, card)
      }
      this.byChapter.set(kind, chapters)
    }
  }

  /** Those behind this lesson, each of them once. Of two reviews it is the small one. */
  after({ info: { chapterId } }: C): C[] {
    const take = (kind: E_CARD_TYPE) => {
      const card = this.byChapter.get(kind)?.get(chapterId)
      this.byChapter.get(kind)?.delete(chapterId)
      return card
    }
    const cards = [
      take(KIND.CAMP) ?? take(KIND.CAMP_BIG),
      ...[KIND.EVALUATION_PRO, KIND.CHINESE_EVALUATION, KIND.STAGE_EVALUATION].map(take),
    ]
    return cards.filter((card) => card !== undefined)
  }
}
