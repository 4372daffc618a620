/*
 * Lays out a child's English lessons as minute offsets from a starting moment and works out their
 * status from the clock at every reading, so nothing has to move a lesson on. The exported readers
 * go through `courseOf`, which replaces a plan that is too old before it hands out the child's
 * kept record. `lessonOf` then turns planned lessons into the records that the cards, the list and
 * the lookup by start time share. `noteDone` writes into that same kept record, so its marks show
 * at the next reading and last until the plan is renewed.
 */
import { CourseStatus, E_EN_CARD_TYPE, E_EN_COURSE_TYPE } from '../../../../src/common/lessons/english'
import type { CardRecord, CourseRemain, EnglishLesson, LessonFilter } from '../../../../src/model/en_main_ui/records'
import { type Child, isNew, kept } from '../../family'

const { ONE, TWO, THREE, FOUR, FIVE, SIX } = CourseStatus
const MINUTE = 60_000
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR
const LENGTH = 25 * MINUTE
/** After that the child has another day, with lessons about to begin. */
const LONGEST = 3 * HOUR

export type Done = 'preview' | 'review' | 'joinClass' | 'evaluated'

interface Planned extends Pick<EnglishLesson, 'courseType' | 'chineseTeacherAi' | 'certificate'> {
  courseId: number
  /** Minutes after the day's beginning. */
  at: number
  topic: string
  picture: string
  level: number
  stage: number
  done: Partial<Record<Done, boolean>>
}

interface Course {
  /** In ms. */
  begun: number
  lessons: Planned[]
  /** 0 until somebody has found it. */
  level: number
  /** The videos that were seen, by their codes. */
  seen: number[]
  remain: { main: number; topic: number }
}

const topics = [
  ['Fruit Time', 'fruit'],
  ['At the Zoo', 'zoo'],
  ['Sunny Days', 'weather'],
  ['My Family', 'family'],
  ['Colours', 'colours'],
  ['Toys and Games', 'toys'],
  ['On the Farm', 'farm'],
  ['In the Sea', 'sea'],
  ['Happy Birthday', 'birthday'],
  ['Let us Dance', 'dance'],
] as const

/**
 * `more` is spread last, so it can replace the defaults. `about` wraps round the topics: 26 % 10
 * is 6, 'On the Farm'. The stage follows from the id: 4003 % 4 is 3, which makes stage 4.
 */
const planned = (courseId: number, at: number, about: number, more: Partial<Planned> = {}): Planned => ({
  courseId,
  at,
  level: 3,
  stage: 1 + (courseId % 4),
  courseType: E_EN_COURSE_TYPE.MAIN_COURSE,
  done: {},
  topic: topics[about % topics.length][0],
  picture: topics[about % topics.length][1],
  chineseTeacherAi: 1,
  ...more,
})

/**
 * One object shared by the girl's older lessons. It has all four marks already, so `noteDone`
 * changes nothing in it; with a false among them, a mark on one lesson would show on the others.
 */
const all = { preview: true, review: true, joinClass: true, evaluated: true }

/** One lesson in each state that a card can show, and half a year of those before. */
const girl = (): Planned[] => [
  ...Array.from({ length: 22 }, (_, i) =>
    planned(4100 + i, (-7 * (i + 1) - 3) * 24 * 60, i + 5, {
      done: all,
      certificate: i % 2 === 0,
      level: i < 12 ? 3 : 2,
    }),
  ),
  planned(4001, -3 * 24 * 60, 4, { done: all, certificate: true }),
  planned(4002, -100, 3, { done: { preview: true, joinClass: true }, certificate: true, chineseTeacherAi: 3 }),
  planned(4003, 12, 0, { done: { preview: true } }),
  planned(4004, 150, 1),
  planned(4005, 22 * 60, 9),
  planned(4006, 3 * 24 * 60, 2),
  ...Array.from({ length: 8 }, (_, i) =>
    planned(4200 + i, (i - 5) * 5 * 24 * 60 - 60, i + 6, { courseType: E_EN_COURSE_TYPE.SUBJECT_COURSE }),
  ),
]

/**
 * A function, so that a renewed plan starts with fresh lessons and empty `done` marks. The first
 * lesson, 40 minutes ahead, is THREE; the second, 1560 minutes ahead, is beyond the 1435 of
 * `stateOf` and so still ONE.
 */
const boy = (): Planned[] => [planned(5001, 40, 5, { level: 1 }), planned(5002, 26 * 60, 6, { level: 1 })]

const plans: Record<number, () => Planned[]> = { 1001: girl, 1002: boy }
/**
 * Cut to the full minute, so that start times are whole minutes too; `lessonAt` compares them
 * exactly.
 */
const today = () => Math.floor(Date.now() / MINUTE) * MINUTE

const stored = kept('english', (child: Child): Course => {
  const { record } = child
  if (isNew(child)) return { begun: today(), lessons: [], level: 0, seen: [], remain: { main: 0, topic: 0 } }
  const isFar = record.id === 1001
  return {
    begun: today(),
    lessons: plans[record.id]?.() ?? [],
    level: isFar ? 3 : 0,
    seen: isFar ? [8, 10] : [10],
    remain: isFar ? { main: 36, topic: 4 } : { main: 12, topic: 0 },
  }
})

/** What the English servers know of a child. */
export function courseOf(child: Child): Course {
  const course = stored(child)
  // The record is changed in place: level, seen videos and remaining lessons stay, while marks on
  // the old lessons go with them.
  if (Date.now() - course.begun > LONGEST) {
    course.begun = today()
    course.lessons = plans[child.record.id]?.() ?? []
  }
  return course
}

/**
 * The limits rise from case to case and the first that fits wins, so moving one past the next
 * would hide a case. With 12 minutes left it is THREE, two minutes later FOUR, at 0 FIVE; 22 hours
 * give TWO, three days ONE.
 */
function stateOf(left: number, isOver: boolean): [CourseStatus, string] {
  if (isOver) return [SIX, '已完课']
  if (left <= 0) return [FIVE, '上课中']
  if (left <= 10 * MINUTE) return [FOUR, '去热身']
  if (left <= 3 * HOUR) return [THREE, '待上课']
  return left <= DAY - 5 * MINUTE ? [TWO, '待上课'] : [ONE, '已预约']
}

function lessonOf({ at, picture, done, ...more }: Planned, begun: number): EnglishLesson {
  const startTime = begun + at * MINUTE
  const now = Date.now()
  // Who has been there to the end is done with it.
  const isOver = !!done.joinClass || now >= startTime + LENGTH
  const [courseStatus, courseStatusDesc] = stateOf(startTime - now, isOver)
  // `certificate` comes in with `more`, after these flags, so the false here stands where the plan
  // leaves it out.
  const flags = { preview: false, review: false, joinClass: false, evaluated: false, certificate: false, ...done }
  return {
    ...flags,
    ...more,
    courseStatus,
    courseStatusDesc,
    startTime,
    endTime: startTime + LENGTH,
    picture: `/pictures/english/${picture}.png`,
    teacherId: 70 + (more.courseId % 3),
    unit: 2,
    lesson: 4,
  }
}

/** All lessons, the earliest first. */
const lessonsOf = (child: Child): EnglishLesson[] => {
  const { lessons, begun } = courseOf(child)
  // `map` gives a new array, so sorting leaves the kept plan alone. It is needed because the
  // girl's older lessons are planned latest first.
  return lessons.map((each) => lessonOf(each, begun)).sort((a, b) => a.startTime - b.startTime)
}

/**
 * An unknown id is passed over silently. Noting `joinClass` also ends the lesson at the next
 * reading, even before its 25 minutes are up.
 */
export function noteDone(child: Child, courseId: number, what: Done) {
  const lesson = courseOf(child).lessons.find((each) => each.courseId === courseId)
  if (lesson) lesson.done[what] = true
}

/** The lesson that began then. */
export const lessonAt = (child: Child, startTime: number) =>
  lessonsOf(child).find((lesson) => lesson.startTime === startTime)

/** The cards of the English home. */
export function cardsOf(child: Child): CardRecord[] {
  const { level, seen } = courseOf(child)
  const lessons = lessonsOf(child).filter(({ courseType }) => courseType === E_EN_COURSE_TYPE.MAIN_COURSE)
  const over = lessons.filter(({ courseStatus }) => courseStatus === SIX)
  // Both halves keep the order by start, so `over.slice(-2)` holds the two latest and `next[0]` is
  // the nearest lesson, or the one under way.
  const next = lessons.filter(({ courseStatus }) => courseStatus !== SIX)
  const test = { url: '/english/grading', title: '定级自评', topic: '英语能力自评', type: 0 }
  return [
    { type: E_EN_CARD_TYPE.COURSE_END, desc: '已完课', data: over.slice(-2) },
    { type: E_EN_CARD_TYPE.TASK, data: { title: '学习任务', data: tasksOf(over.at(-1), next[0]) } },
    ...(level ? [] : [{ type: E_EN_CARD_TYPE.EVALUATION, desc: '定级自评', data: test }]),
    ...(seen.includes(8)
      ? []
      : [{ type: E_EN_CARD_TYPE.COURSE_INTRO, desc: '上课指导', data: { topic: '', desc: '' } }]),
    { type: E_EN_CARD_TYPE.COURSE, desc: '待上课', data: next },
  ]
}

/** Who has had no lesson yet should book one. */
const tasksOf = (last: EnglishLesson | undefined, next: EnglishLesson | undefined) =>
  last
    ? [
        { type: 3, title: '课前预习', desc: '', data: next && !next.preview ? next : {} },
        { type: 4, title: '课后练习', desc: '', data: last.review ? {} : last },
        { type: 5, title: '阶段测试', desc: '', data: { value: '/english/phase/1' } },
        { type: 6, title: '月度测试', desc: '', data: { value: '/english/month/1' } },
      ]
    : [{ type: 1, title: '约课', desc: '试听', data: {} }]

export function remainOf(child: Child): CourseRemain {
  const { level, remain } = courseOf(child)
  return {
    level,
    levelStage: level ? `Level ${level} Stage 1` : '未定级',
    user: `138****${child.record.id}`,
    mainRemain: remain.main,
    campRemain: 1,
    intensiveRemain: remain.topic,
    rankLevel: '/english/grading',
  }
}

const PAGE = 8

/** The child's lessons as its list asks for them, the latest first. */
export function listOf(child: Child, { page, courseType, topic, ...filter }: LessonFilter) {
  const { lessons } = courseOf(child)
  const stages = new Map(lessons.map(({ courseId, stage }) => [courseId, stage]))
  const found = lessonsOf(child)
    .filter((lesson) => {
      // The year and month are those of the process's own time zone.
      const start = new Date(lesson.startTime)
      // 0, null and undefined mean that nothing was asked for, so the lesson passes.
      const is = (wanted: number | null | undefined, value?: number) => !wanted || wanted === value
      return (
        lesson.courseType === courseType &&
        is(filter.level, lesson.level) &&
        is(filter.stage, stages.get(lesson.courseId as number)) &&
        // A year alone says nothing yet.
        (!filter.month || (is(filter.year, start.getFullYear()) && filter.month === start.getMonth() + 1)) &&
        (!topic || lesson.topic!.toLowerCase().includes(topic.toLowerCase()))
      )
    })
    .reverse()
  // The list that stands at its beginning asks for page 0.
  const at = Math.max(1, page)
  // `pageTotal` counts lessons, not pages. The girl's 28 main lessons, with no further filter,
  // make page 4 `slice(24, 32)`, which holds four; a page beyond the end is empty.
  return { list: found.slice((at - 1) * PAGE, at * PAGE), page: at, pageSize: PAGE, pageTotal: found.length }
}
